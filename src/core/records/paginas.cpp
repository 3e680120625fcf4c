#include "core/records/paginas.h"
#include "core/Functions.h"
#include "core/mdFuncoes.h"
#include "platform/clsBaseRc.h"

using mdFuncoes::ChaveImagem, mdFuncoes::ChavePropria;

AtosDigitalizados::AtosDigitalizados(const LivroRegistro &livro)
    : imagens(QString("IMA_") + livro.tabela()), tabela(livro.tabela()), id(livro.chave), termo(livro.termo), livro("nu_livro"),
      folha("nu_folha"), situacao(livro.situacao)
{
}

AtosDigitalizados::AtosDigitalizados(const DadosLivroE &tipo)
    : imagens(tipo.imagens), tabela(tipo.tabela), id(tipo.id), termo(tipo.termo), livro(tipo.livro), folha(tipo.folha)
{
}

QList<AtoNoTermo> atosNoTermo(const AtosDigitalizados &atos, const QString &termo, const QString &livro)
{
    if (Functions::Valor(termo) <= 0) return {}; // all that wait for their term have none
    const QString sql = QString("SELECT %1 AS id, %2 AS termo, %3 AS livro, %4 AS folha, coalesce(%6, 0) = 0 AS vigora FROM %5 "
                                "WHERE %2 IN (?, ?, ?, ?) ORDER BY vigora, %1")
                            .arg(atos.id, atos.termo, atos.livro, atos.folha, atos.tabela, atos.situacao);
    QList<AtoNoTermo> achados;
    for (const auto &ato : leituraExigida(Banco::LivroE, sql, grafiasDoTermo(termo)))
        if (ChaveImagem(ato["termo"], ato["livro"]) == ChaveImagem(termo, livro))
            achados << AtoNoTermo{ato["id"].toLongLong(), ato["termo"], ato["livro"], ato["folha"], ato["vigora"] == "1"};
    return achados;
}

void mudaPaginas(const QString &imagens, qint64 de, qint64 para)
{
    for (const char *lado : {"CD_IMA_FRENTE", "CD_IMA_VERSO"})
        clsBaseRc(Banco::LivroE)
            .ExeCommand(QString("UPDATE %1 SET %2 = ?1 WHERE %2 = ?2 AND coalesce(FOLHA, '') = '' "
                                "AND NOT EXISTS (SELECT 1 FROM %1 WHERE %2 = ?1)")
                            .arg(imagens, lado),
                        {para, de});
}

/// What was scanned for an act's own page is not that of one that comes to another page.
static void reconhecePaginas(const AtosDigitalizados &atos, const AtoNoTermo &dono, const QVariantMap &lugar)
{
    const qint64 folha = Functions::Valor(dono.folha);
    if (lugar[atos.id].toLongLong() == dono.id || Functions::Valor(lugar[atos.folha].toString()) == folha) return;
    clsBaseRc(Banco::LivroE)
        .ExeCommand(QString("UPDATE %1 SET FOLHA = NULL WHERE (CD_IMA_FRENTE = ?1 OR CD_IMA_VERSO = ?1) "
                            "AND CAST(FOLHA AS INTEGER) = ?2")
                        .arg(atos.imagens),
                    {ChaveImagem(dono.termo, dono.livro), folha});
}

void fixaPaginas(const AtosDigitalizados &atos, const QVariantMap &lugar)
{
    const QString termo = lugar[atos.termo].toString(), livro = lugar[atos.livro].toString();
    const QList<AtoNoTermo> donos = atosNoTermo(atos, termo, livro);
    if (donos.size() != 1) return;
    reconhecePaginas(atos, donos[0], lugar);
    mudaPaginas(atos.imagens, ChaveImagem(termo, livro), ChavePropria(donos[0].id));
}

void devolvePaginas(const AtosDigitalizados &atos, const QVariantMap &excluido)
{
    const QString termo = excluido[atos.termo].toString(), livro = excluido[atos.livro].toString();
    if (Functions::Valor(termo) <= 0 || !atosNoTermo(atos, termo, livro).isEmpty()) return;
    mudaPaginas(atos.imagens, ChavePropria(excluido[atos.id].toLongLong()), ChaveImagem(termo, livro));
}
