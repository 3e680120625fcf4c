#include "core/records/observacoes.h"
#include "core/serventia.h"
#include "platform/ctlData.h"
#include <QRegularExpression>

QString observacoesDoCasamento(const std::function<QString(const char *coluna)> &guardado)
{
    QString juntas;
    for (const QString &coluna : colunasDaObservacao) {
        const QString trecho = guardado(qPrintable(coluna));
        juntas += trecho.endsWith(' ') ? trecho.chopped(1) : trecho;
    }
    QString daqui = guardado("no_obs").trimmed(), outra = juntas.trimmed();
    if (!Serventia::aceitaObservacoesLongas()) daqui.swap(outra);
    return daqui.isEmpty() ? outra : daqui;
}

void juntaObservacao(QVariantMap &ato)
{
    const QString texto = observacoesDoCasamento([&](const char *coluna) { return ato.value(coluna).toString(); });
    if (texto != ato.value("no_obs").toString().trimmed()) ato["no_obs"] = texto;
}

QString celebradoEm(QDate dia) { return dia.isValid() ? "Casamento celebrado em: " + textoData(dia) : QString(); }

QString comOutraCelebracao(const QString &observacao, QDate antes, QDate agora)
{
    const QString frase = celebradoEm(antes);
    // The wedding itself writes "Celebrado".
    const qsizetype onde = frase.isEmpty() ? -1 : observacao.indexOf(frase, 0, Qt::CaseInsensitive);
    if (onde < 0) return observacao;
    const qsizetype fim = onde + frase.size();
    if (agora.isValid()) return observacao.left(fim - textoData(antes).size()) + textoData(agora) + observacao.mid(fim);
    static const QRegularExpression pontuacao("^[.,;]?\\s*"); // it belonged to the sentence
    return (observacao.left(onde) + observacao.mid(fim).remove(pontuacao)).trimmed();
}

void juntaTestemunhas(QVariantMap &linha)
{
    const QString resto = linha.value("compl_qualif_testemunhas").toString();
    if (resto.trimmed().isEmpty()) return;
    linha["qualif_testemunhas"] = linha["qualif_testemunhas"].toString() + resto;
    linha["compl_qualif_testemunhas"] = QString("");
}
