#include "communications/clsIntranet.h"
#include "core/Functions.h"
#include "core/campos.h"
#include "core/sessao.h"
#include "platform/Caminhos.h"
#include "platform/clsArquivoTexto.h"
#include "platform/queda.h"
#include <QScopeGuard>

using namespace Comunicacao;

static void GeraLogIntranet(Ato ato, qint64 numero, const QString &movimento)
{
    clsBaseRc(livro(ato).banco)
        .ExeCommand(QString("INSERT INTO %1 (id_intranet, dt_movto, nome_movto) VALUES (?, ?, ?)").arg(livro(ato).log),
                    {numero, Estacao::agora(),
                     QStringList{movimento.trimmed(), Config.Usuario.trimmed(), Config.Micro.trimmed()}.join(" - ")});
}

/// Numbers one notice, stamps and logs it, and gives its line.
static QString SbCriaTXT_Intranet(Ato ato, const Linha &registro, const Destino &destino)
{
    const qint64 numero = proximoNumero(Banco::RC, "SISTEMA_CONFIG", "NU_COMUNIC_INTRANET");
    carimba(ato, numeroDe(registro, "chave"), destino.numeroDoAviso, numero, "dt_intranet_comunic");
    const QString qual =
        QString("cartório nº: %1 - Tipo: %2 - T: %3 - L: %4 - F: %5")
            .arg(registro[destino.nacional], destino.noLog, registro[ato == Ato::Casamento ? "nu_sequencia" : "nu_registro"],
                 registro["nu_livro"], registro["nu_folha"]);
    GeraLogIntranet(ato, numero, "Comunicação via Intranet para " + qual);
    GeraLogIntranet(ato, numero + 1, "Comunicação via Intranet para o " + qual);
    return Aviso::linha(ato, registro, destino, codigoNaIntranet());
}

/// The next name that no waiting file has: after a restored backup the counter lags behind the outbox.
static QString proximoArquivo(Ato ato, qint64 destinatario)
{
    for (;;) {
        const qint64 sequencia = proximoNumero(Banco::RC, "SISTEMA_CONFIG", "NU_ARQUIVOS");
        QString caminho = pastaDeSaida(ato) + NomeDoAviso::nosso(ato, destinatario, sequencia).texto();
        if (!sequencia || !Caminhos::existe(caminho)) return caminho;
    }
}

/// Whatever was corrected since. Two acts may share a place, so a name must agree, too. Only a marriage's notice has its key.
static bool mesmoAto(const Aviso &um, const Aviso &outro)
{
    const auto igual = [&](QString Aviso::*campo) { return um.*campo == outro.*campo; };
    const auto mesmo = [&](QString Aviso::*campo) { return igual(campo) && !(um.*campo).isEmpty(); };
    const bool mesmoLugar = igual(&Aviso::termoDoAto) && igual(&Aviso::livroDoAto) && igual(&Aviso::folhaDoAto);
    const bool mesmoNome = mesmo(&Aviso::noivo) || mesmo(&Aviso::noiva) || mesmo(&Aviso::falecido) || mesmo(&Aviso::mae);
    const bool mesmaMorte = mesmo(&Aviso::falecido) && mesmo(&Aviso::mae) && mesmo(&Aviso::dataDoAto);
    return mesmaMorte || (mesmoNome && (mesmoLugar || mesmo(&Aviso::chave)));
}

/// Takes lines out of the files that wait.
static void tiraDaSaida(Ato ato, const std::function<bool(qint64 destinatario, const QString &linha, const Aviso &aviso)> &sai)
{
    for (const QString &nome : Caminhos::lista(pastaDeSaida(ato) + '*')) {
        const auto arquivo = NomeDoAviso::le(nome);
        if (!arquivo) continue;
        const QString caminho = pastaDeSaida(ato) + nome;
        QStringList linhas = clsArquivoTexto(caminho, clsArquivoTexto::Le).leLinhas();
        const auto tira = [&](const QString &linha) {
            const auto aviso = Aviso::le(ato, linha);
            return aviso && sai(arquivo->destinatario, linha, *aviso);
        };
        if (!linhas.removeIf(tira)) continue;
        linhas.removeAll("");
        if (linhas.isEmpty())
            Functions::ApagaArquivo(caminho);
        else
            gravaArquivo(caminho, linhas);
    }
}

using PorCartorio = std::map<qint64, QStringList>; ///< an addressee's notices

/// An act that was corrected is told anew. What still waits from before, and says something else, would be noted beside that.
static void tiraSuperados(Ato ato, const PorCartorio &novos)
{
    QList<Aviso> avisos;
    for (const auto &[codigo, linhas] : novos)
        for (const QString &linha : linhas)
            if (const auto aviso = Aviso::le(ato, linha)) avisos << *aviso;
    tiraDaSaida(ato, [&](qint64 destinatario, const QString &linha, const Aviso &antes) {
        const auto deste = novos.find(destinatario);
        const bool repetida = deste != novos.end() && deste->second.contains(linha);
        return !repetida && std::ranges::any_of(avisos, [&](const Aviso &aviso) { return mesmoAto(antes, aviso); });
    });
}

/// Whether the act stands cancelled in our book, and not once more in force. One that is not found may have moved.
static bool cancelado(Ato ato, const Aviso &aviso)
{
    const Condicao doAviso{"nu_registro = ? OR chave = ?", {Functions::Valor(aviso.termoDoAto), Functions::Valor(aviso.chave)}};
    bool achado = false;
    for (const auto &registro : seleciona(ato, Situacao::Qualquer, {doAviso})) {
        const auto agora = Aviso::le(ato, Aviso::linha(ato, registro, destinos(ato).first(), codigoNaIntranet()));
        if (!agora || !mesmoAto(aviso, *agora)) continue;
        const bool temTermo = numeroDe(registro, "nu_registro") > 0; // a couple whose term was annulled waits for another
        if (temTermo && !numeroDe(registro, livro(ato).situacao)) return false;
        achado = true;
    }
    return achado;
}

void clsIntranet::tiraCancelados(Ato ato)
{
    tiraDaSaida(ato, [ato](qint64, const QString &, const Aviso &aviso) { return cancelado(ato, aviso); });
}

static bool recusa(Erro numero, const QString &descricao)
{
    mensagem(QString("Ocorreu um erro na geração das comunicações. Num: %1 Descrição: ").arg(numero) + descricao, Icone::Critico);
    return false;
}

bool clsIntranet::sbGeraTXT_Intranet(const QList<qint64> &chaves, Ato ato, QProgressBar *barra)
{
    if (chaves.isEmpty()) return recusa(SemLista, "Nenhum registro foi pesquisado.");
    if (!preparaPastas()) return false;
    QStringList escritos;
    auto apagaEscritos = qScopeGuard([&] {
        for (const QString &caminho : escritos) Functions::ApagaArquivo(caminho);
    });

    clsTransacao t({Banco::RC, livro(ato).banco});
    // Read again: a record may have been corrected or cancelled since the search.
    const clsRegistros registros = seleciona(ato, Situacao::EmVigor, {entreAsChaves("chave", chaves)});
    if (barra) barra->setRange(0, std::max(1, registros.RecordCount()));
    PorCartorio porCartorio;
    for (const auto &registro : registros) {
        for (const Destino &destino : destinos(ato))
            if (const qint64 codigo = numeroDe(registro, destino.nacional); outroCartorio(codigo))
                porCartorio[codigo] << SbCriaTXT_Intranet(ato, registro, destino);
        if (barra) barra->setValue(registro.n + 1);
    }
    for (const auto &[codigo, linhas] : porCartorio) {
        const QString caminho = proximoArquivo(ato, codigo);
        if (!t.aberta()) return false;
        if (!gravaArquivo(caminho, linhas)) {
            desfazTransacao();
            return recusa(ArquivoNaoGravado, naoGravado(caminho));
        }
        escritos << caminho;
    }
    const bool gravado = t.grava();
    if (gravado || queda::talvezGravado()) apagaEscritos.dismiss();
    if (gravado) tiraSuperados(ato, porCartorio);
    return gravado;
}
