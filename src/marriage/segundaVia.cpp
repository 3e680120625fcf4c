#include "marriage/segundaVia.h"
#include "core/records/codigos.h"
#include "core/records/ligacao.h"
#include "core/records/paginas.h"
#include "marriage/casamento_linhas.h"
#include "marriage/classCas.h"
#include "platform/clsBaseRc.h"
#include <QRegularExpression>

QString testemunhasDoAto(const Casamento &c)
{
    const QVariantMap linha = c.tabelas["CA_TESTEMUNHAS"];
    // Joined before they are trimmed: the cut between the columns may fall beside a blank.
    return (linha["qualif_testemunhas"].toString() + linha["compl_qualif_testemunhas"].toString()).trimmed();
}

QVariantMap linhaDasTestemunhas(QString texto)
{
    static const QRegularExpression quebras("[\r\n]+");
    constexpr int naPrimeira = 200;
    texto = texto.trimmed().replace(quebras, " ");
    return {{"qualif_testemunhas", texto.isEmpty() ? " " : texto.left(naPrimeira)},
            {"compl_qualif_testemunhas", texto.mid(naPrimeira) + ' '}};
}

bool incluiSegundaVia(Casamento &c)
{
    QVariantMap &ato = c.tabelas["CASAMENTO"];
    ato.insert({{"nu_processo", 0}, {"status_crc", "I"}, {"cd_situacao_termo", registroEmVigor}, {"tela", telaCompleta}});
    ato["nu_matriculaCNJ"] = novaMatricula(livroCasamentos(), ato);
    return incluiTermo(c, "INCLUSÃO 2a.VIA CAS.");
}

bool alteraSegundaVia(const Casamento &c, TabelasRegistro antes, const std::function<void()> &junto)
{
    LivroRegistro livro = livroCasamentos();
    livro.numeroNoLog = nullptr; // the term: there may be no process
    // A process keeps all its witnesses in the first column, so the two are written together.
    if (antes["CA_TESTEMUNHAS"] != c.tabelas["CA_TESTEMUNHAS"]) antes.remove("CA_TESTEMUNHAS");
    Casamento novo = c;
    const Casamento gravado = leCasamento(c.id);
    // A remark that stands in five columns must be altered there, or the old one would return.
    const bool observacaoRepartida = !gravado.texto("no_observacao").isEmpty();
    const TabelasRegistro muda = observacaoRepartida ? mudancasDoCasamento(novo, antes) : mudancas(livro, novo.tabelas, antes);
    if (!podeDarTermo(gravado.tabelas["CASAMENTO"], muda)) return false;
    // The year of a process's banns stands in their registration number.
    const bool mudaEdital = gravado["nu_edital"].toLongLong() > 0 && muda["CASAMENTO"].contains("dt_edital");
    const Casamento corrigido = gravado.com(muda);
    const AnotacoesDoAto anotacoes = corrigeAnotacoes(gravado, corrigido);
    const NovasAnotacoes novas = NovasAnotacoes::corrigido(gravado, corrigido, anotacoes);
    return alteraRegistro(livro, c.id, novo.tabelas["CASAMENTO"], muda, "ALTERAÇÃO 2a.VIA CAS.", [&] {
        anotacoes.grava();
        const QVariantMap ato = gravado.tabelas["CASAMENTO"];
        if (mudaEdital && !acompanhaEdital(c.id, ato)) return false;
        if (!mudaEdital) acompanhaProcesso(ato, leLinha("CASAMENTO", c.id, livro.chave));
        junto();
        return novas.grava(corrigido);
    });
}

bool excluiSegundaVia(const Casamento &c)
{
    const AnotacoesDoAto anotacoes = AnotacoesDoAto::desfaz(Averbacao::Destino::Casamento, c.id);
    clsTransacao t({Banco::CA, Banco::FI, Banco::LivroE});
    const QVariantMap ato = leLinha("CASAMENTO", c.id, livroCasamentos().chave);
    for (const auto &tabela : livroCasamentos().tabelas)
        clsBaseRc(Banco::CA).ExeCommand(QString("DELETE FROM %1 WHERE nu_sequencia = ?").arg(tabela.nome), {c.id});
    devolvePaginas(livroCasamentos(), ato);
    anotacoes.grava();
    classCas::GravaLog(c.termo(), "EXCLUSAO");
    return t.grava();
}

QString casamentoJaCadastrado(qint64 termo, QDate dia)
{
    const clsRegistros outro = clsBaseRc(Banco::CA).Executa(
        "SELECT no_noivo, no_noiva FROM CASAMENTO WHERE nu_registro = ?1 AND (?2 IS NULL OR date(dt_casamento) = ?2) LIMIT 1",
        {termo, dia.isValid() ? QVariant(dia) : QVariant()});
    if (!outro.RecordCount()) return {};
    return "Casamento já cadastrado!\n\n" + outro["no_noivo"] + " com \n" + outro["no_noiva"];
}
