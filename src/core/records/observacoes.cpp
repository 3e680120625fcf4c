#include "core/records/observacoes.h"
#include "core/serventia.h"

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

void juntaTestemunhas(QVariantMap &linha)
{
    const QString resto = linha.value("compl_qualif_testemunhas").toString();
    if (resto.trimmed().isEmpty()) return;
    linha["qualif_testemunhas"] = linha["qualif_testemunhas"].toString() + resto;
    linha["compl_qualif_testemunhas"] = QString("");
}
