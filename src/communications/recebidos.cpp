#include "communications/recebidos.h"
#include "annotations/livros.h"
#include "communications/cartas.h"
#include "core/Functions.h"
#include "core/extenso.h"
#include "core/printing/TextoImpresso.h"
#include "core/printing/redacao.h"
#include "core/records/codigos.h"
#include "core/records/sinais.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "platform/clsImpressora.h"
#include "platform/ctlData.h"

namespace Comunicacao {
namespace {
/// A record of ours that fits a notice.
struct Achado {
    qint64 id;
    Averbacao::Quem quem;
    bool noivaDoAviso; ///< it was found by the name of the notice's bride
    bool noLugar;      ///< it stands in the notice's book and page
};

const QString nascimentos = "SELECT ID AS chave, nu_livro, nu_folha FROM NASCIMENTO "
                            "WHERE cd_registro = ?1 AND no_pessoa = ?2 COLLATE PT AND " +
                            Onde::emVigor;
const QString casamentos =
    "SELECT nu_sequencia AS chave, nu_livro, nu_folha, ?2 COLLATE PT IN (no_noivo, no_noivo_casado) AS ele "
    "FROM CASAMENTO LEFT JOIN CA_COMPLEMENTO USING (nu_sequencia) WHERE nu_registro = ?1 "
    "AND ?2 COLLATE PT IN (no_noivo, no_noivo_casado, no_noiva, no_noiva_casada) AND " +
    Onde::casamentoEmVigor;

/// Record and notice both give a number, and not the same.
bool difere(const clsRegistros::Linha &registro, const char *coluna, const QString &doAviso)
{
    const qint64 nosso = numeroDe(registro, coluna), dele = Functions::Valor(doAviso);
    return nosso > 0 && dele > 0 && nosso != dele;
}

std::optional<Achado> procura(const Recebido &recebido)
{
    using enum Averbacao::Quem;
    const Aviso &aviso = recebido.aviso;
    const qint64 termo = aviso.termo.toLongLong();
    if (termo <= 0) return {};
    const bool nascimento = aviso.letra == "N";
    QList<Achado> achados;
    for (const bool noiva : {false, true}) {
        const QString nome = noiva ? aviso.noiva : recebido.nome();
        if (nome.isEmpty()) continue;
        const clsRegistros registros =
            leituraExigida(nascimento ? Banco::NA : Banco::CA, nascimento ? nascimentos : casamentos, {termo, nome});
        for (const auto &r : registros) {
            if (difere(r, "nu_livro", aviso.livro) || difere(r, "nu_folha", aviso.folha)) continue; // a namesake's
            const qint64 id = numeroDe(r, "chave");
            if (std::ranges::count(achados, id, &Achado::id)) continue; // a couple that marries again
            const bool noLugar = numeroDe(r, "nu_livro") == Functions::Valor(aviso.livro) &&
                                 numeroDe(r, "nu_folha") == Functions::Valor(aviso.folha);
            const auto conjuge = [&] { return numeroDe(r, "ele") ? Noivo : Noiva; };
            achados << Achado{id, nascimento ? Registrando : conjuge(), noiva, noLugar};
        }
    }
    if (nascimento && achados.isEmpty())
        for (const bool noiva : {false, true}) {
            const QString nome = noiva ? aviso.noiva : recebido.nome();
            const qint64 id = nascimentoDeOutroNome(nome, termo, aviso.livro, aviso.folha, leData(aviso.data));
            if (id) achados << Achado{id, Registrando, noiva, true};
        }
    if (achados.size() > 1) achados.removeIf([](const Achado &achado) { return !achado.noLugar; });
    if (achados.size() != 1) return {};
    return achados.first();
}

// The notes up to the sender's name.

QString textoDoCasamento(const Recebido &recebido, bool noivaPrimeiro)
{
    const Aviso &a = recebido.aviso;
    const auto nome = [&](bool noiva) { return noiva ? a.noiva : a.noivo; };
    const auto adotado = [&](bool noiva) { return nomeAtual(noiva ? a.noivaCasada : a.noivoCasado, nome(noiva)); };
    return QString("%1, deste assento casou-se no dia %2  passando a assinar : %3 com %4 passando a assinar : %5 "
                   ", conforme consta no Livro: %6, Folha: %7 sob o Nro: %8, no ")
        .arg(nome(noivaPrimeiro), a.dataDoAto, adotado(noivaPrimeiro), nome(!noivaPrimeiro), adotado(!noivaPrimeiro),
             a.livroDoAto, a.folhaDoAto, a.termoDoAto);
}

QString textoDoObito(const Recebido &recebido)
{
    const Aviso &a = recebido.aviso;
    return QString("%1, faleceu %2, conforme termo %3, fls.%4 do livro %5, no ")
        .arg(a.falecido, noDia(a.dataDoAto), a.termoDoAto, a.folhaDoAto, a.livroDoAto);
}

/// All that the clerk needs to find our record and to word its note. The table above it cuts long names.
QList<std::pair<QString, QString>> paraAnotar(const Recebido &recebido)
{
    const Aviso &a = recebido.aviso;
    QList<std::pair<QString, QString>> linhas{{"Anotar no registro de", a.letra == "N" ? "NASCIMENTO" : "CASAMENTO"},
                                              {"Termo", a.termo},
                                              {"Livro", a.livro},
                                              {"Folha", a.folha},
                                              {"Data do registro", a.data}};
    if (recebido.arquivo.ato == Ato::Casamento)
        linhas << QList<std::pair<QString, QString>>{{"Nome do noivo", a.noivo},
                                                     {"Passou a assinar", nomeAtual(a.noivoCasado, a.noivo)},
                                                     {"Nome da noiva", a.noiva},
                                                     {"Passou a assinar", nomeAtual(a.noivaCasada, a.noiva)},
                                                     {"Data do casamento", a.dataDoAto}};
    else
        linhas << QList<std::pair<QString, QString>>{{"Nome do falecido", a.falecido}, {"Data do óbito", a.dataDoAto}};
    return linhas << std::pair<QString, QString>{"Cartório de origem", recebido.origem};
}

/// Whether a note of that record has the text. The clerk may have added to it, and the sender may have another name by now.
bool jaAnotado(Averbacao::Destino destino, qint64 id, const QString &texto)
{
    const QString procurado = Functions::LimpaTextoSql(texto).simplified();
    for (const auto &nota : leituraExigida(Banco::FI, "SELECT TEXTO_AVB FROM AV_CADASTRO WHERE id_destino = ? AND CD_DESTINO = ?",
                                           {id, int(destino)}))
        if (nota["TEXTO_AVB"].simplified().contains(procurado, Qt::CaseInsensitive)) return true;
    return false;
}
} // namespace

Anotacao anota(const Recebido &recebido)
{
    const auto achado = procura(recebido);
    if (!achado) return Anotacao::SemRegistro;
    const bool casamento = recebido.arquivo.ato == Ato::Casamento;
    const QString texto = casamento ? textoDoCasamento(recebido, achado->noivaDoAviso) : textoDoObito(recebido);
    const Averbacao averbacao{recebido.aviso.letra == "N" ? Averbacao::Destino::Nascimento : Averbacao::Destino::Casamento,
                              achado->id, achado->quem, casamento ? comunicacaoDeCasamento : comunicacaoDeFalecimento,
                              texto + recebido.origem + (casamento ? "." : ".,Para constar fiz esta anotação.")};
    clsTransacao t({Banco::FI});
    const bool anotada = jaAnotado(averbacao.destino, averbacao.id, texto) || gravaAverbacao(averbacao);
    return anotada && t.grava() ? Anotacao::Feita : Anotacao::Falhou;
}

void imprimeParaAnotar(const Recebido &recebido)
{
    const Aviso &a = recebido.aviso;
    const bool casamento = recebido.arquivo.ato == Ato::Casamento;
    constexpr int colunas = 121;
    const QString margem(5, ' '), tracos = margem + QString(colunas, '-'), entre(10, ' ');
    const auto nomes = [&](const QString &primeiro, const QString &segundo) {
        return margem + primeiro.leftJustified(50, ' ', true) + "  " + segundo.leftJustified(30, ' ', true) + "  ";
    };
    const QStringList linhas{"",
                             "",
                             "",
                             brancos(45) + "DADOS PARA LANÇAMENDO DA COMUNICAÇÃO",
                             "",
                             margem + Config.NoCartorio + ' ' + Config.NoCidade,
                             margem + "Emitido em " + Estacao::agora().toString("dd/MM/yyyy HH:mm") + brancos(85) + "Pag.: 001",
                             tracos,
                             (casamento ? nomes("NOME DO NOIVO", "NOME DA NOIVA") : nomes("NOME DA PESSOA", "DATA DO ÓBITO")) +
                                 "TERMO         LIVRO        FOLHA  ",
                             tracos,
                             nomes(recebido.nome(), casamento ? a.noiva : a.dataDoAto) + numeroComZeros(a.termoDoAto, 3) + entre +
                                 a.livroDoAto + entre + a.folhaDoAto};
    QStringList porExtenso{""};
    for (const auto &[rotulo, valor] : paraAnotar(recebido))
        if (!valor.isEmpty())
            for (const QString &linha : quebraLinhas(rotulo + ": " + valor, colunas)) porExtenso << margem + linha;
    const FolhaComum folha;
    Impressora.tamanho = 7;
    Impressora.negrito = true;
    imprimeLinhas(linhas + porExtenso);
    Impressora.encerra();
}
} // namespace Comunicacao
