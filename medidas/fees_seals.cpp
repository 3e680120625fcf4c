#include "fees_seals/cobranca.h"
#include "fees_seals/lotes.h"
#include "medidas.h"
#include "platform/Estacao.h"
#include "platform/clsLigacao.h"
#include "platform/mensagens.h"

static void cobra(int vezes)
{
    Cobranca c;
    c.termo = "12";
    c.livro = "012 A";
    c.folha = "034";
    c.dtLancto = Estacao::hoje();
    c.ato = 63;
    c.quantidade = 10;
    respondeSemTela = [](const QString &texto) -> QVariant { qFatal("%s", qPrintable(texto)); }; // nobody would answer
    while (vezes--)
        if (!c.grava()) qFatal("not charged");
}

MEDIDA("ten seals charged : the same statements, prepared once", 1.3)
{
    clsBaseRc base(Banco::FI);
    QString motivo;
    if (!gravaLote({{"cd_lote", 7},
                    {"ano_cad", "19"},
                    {"cd_ccl", "ABC"},
                    {"CD_TIPO", 4},
                    {"cd_situacao", 0},
                    {"selo_inicial", 0},
                    {"selo_final", 99999}},
                   motivo))
        qFatal("%s", qPrintable(motivo));
    base.ExeCommand("UPDATE SE_ATOS SET VALOR_EMOL = 16.57, valor_ato = 20.72, tipo_selo = 4 WHERE cd_ato = 63");
    cobra(1); // the statements are ready
    base.ExeCommand("UPDATE CONTADOR SET ID_LANCTO = 700000001, ID_NOTA_XML = 800000000");
    base.ExeCommand("UPDATE SISTEMA_CONFIG SET ID_Ticket = 900000001");
    const auto comVez = [](QString sql) {
        return sql.replace(QRegularExpression("'ABC0*(\\d+)'"), "printf('ABC%05d', 10 * ?1 + \\1)")
            .replace(QRegularExpression("\\b([78]000000\\d\\d)\\b"), "(10 * ?1 + \\1)")
            .replace(QRegularExpression("\\b(9000000\\d\\d)\\b"), "(?1 + \\1)");
    };
    const double r = razaoDosComandos(cobra, 20, comVez, [&] {
        return base.Executa("SELECT (ID_LANCTO - 700000001) / 10 AS n FROM CONTADOR").valor("n").toLongLong();
    });
    if (base.Executa("SELECT (SELECT count(*) FROM SE_SELOS WHERE CD_SITUACAO = 1) - (SELECT count(*) FROM SE_LANCAMENTO) AS n")
            .valor("n")
            .toInt())
        qFatal("the statements did not do the same");
    return r;
}
