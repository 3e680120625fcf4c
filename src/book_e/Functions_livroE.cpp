// The place test. It stands with book E, whose kinds it must know.
#include "book_e/atoLivroE.h"
#include "core/Functions.h"
#include "platform/clsBaseRc.h"
#include "platform/mensagens.h"

/// One statement for all kinds, in the order in which the clerk is told of them. The index finds the term in the spellings
/// that are stored; book and page are compared by number: "003" is "3 E".
static QString consultaDoLugar()
{
    using enum TipoLivroE;
    QStringList partes;
    for (const TipoLivroE tipo : {Emancipacao, Interdicao, Ausencia, TranscricaoNascimento, TranscricaoCasamento,
                                  TranscricaoObito, OpcaoNacionalidade, TranscricaoEstadoCivil}) {
        const DadosLivroE &t = dadosLivroE(tipo);
        partes << QString("SELECT * FROM (SELECT %1 AS tipo, %2 AS id, %3 AS nome FROM %4 WHERE %5 IN (?1, ?2, ?3, ?4) "
                          "AND CAST(%6 AS INTEGER) = ?5 AND CAST(%7 AS INTEGER) = ?6 LIMIT 1)")
                      .arg(int(tipo))
                      .arg(t.id, t.nome, t.tabela, t.termo, t.livro, t.folha);
    }
    return partes.join(" UNION ALL ");
}

QList<Functions::AtoLivroE> Functions::AtosLivroE(const QString &termo, const QString &livro, const QString &folha,
                                                  const QString &menosJanela)
{
    if (Valor(termo) <= 0) return {};
    static const QString sql = consultaDoLugar();
    // A place that could not be tested is not free.
    const clsRegistros achados = leituraExigida(Banco::LivroE, sql, grafiasDoTermo(termo) << Valor(livro) << Valor(folha));
    QList<AtoLivroE> atos;
    for (const auto &achado : achados) {
        const DadosLivroE &t = tiposLivroE[achado.valor("tipo").toUInt()];
        if (menosJanela != t.janela) atos << AtoLivroE{t.janela, t.titulo, achado["nome"], achado.valor("id").toLongLong()};
    }
    return atos;
}

Functions::AtoLivroE Functions::ExisteTermoLivroE(const QString &termo, const QString &livro, const QString &folha,
                                                  const QString &menosJanela)
{
    AtoLivroE ultimo;
    for (const AtoLivroE &ato : AtosLivroE(termo, livro, folha, menosJanela)) {
        mensagem("Termo/ Livro/ Folha foi utilizado em: (" + ato.legenda + ") \n Registro: (" + ato.nome +
                     ")!\n Favor informar outro.",
                 Icone::Critico);
        ultimo = ato;
    }
    return ultimo;
}
