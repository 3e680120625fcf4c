#include "escritorio.h"
#include "upgrade/taxas.h"

class Taxas : public Escritorio {
protected:
    Taxas()
    {
        for (const char *tabela : {"SE_ATOS", "SE_ATOS_GRUPO", "CONTADOR"}) le(QString("DELETE FROM ") + tabela);
        le("INSERT INTO CONTADOR (nu_ato) VALUES (112)");
    }
    static void roda(const QList<void (*)()> &passos)
    {
        clsTransacao t({Banco::RC, Banco::FI});
        for (const auto passo : passos) passo();
        EXPECT_TRUE(t.grava());
    }
    QString ato(int ano, int numero)
    {
        const QString tabela = ano ? QString("SE_ATOS_%1").arg(ano) : "SE_ATOS";
        return le(QString("SELECT VALOR_EMOL, VR_RUDAVEL, VALOR_ATO FROM %1 WHERE CD_ATO = %2").arg(tabela).arg(numero));
    }
};

TEST_F(Taxas, primeiraTabela)
{
    roda({Eventual::carregaTabelaAtos});
    EXPECT_EQ(le("SELECT count(*), count(DISTINCT CD_ATO), min(DT_VALFIN), sum(QTDE_SELO) FROM SE_ATOS"),
              "110|110|9999-12-31|110");
    EXPECT_EQ(le("SELECT count(*), count(DISTINCT ID), count(DISTINCT CD_GRUPO), min(DT_VALFIN) FROM SE_ATOS_GRUPO"),
              "146|146|65|9999-12-31");
    EXPECT_EQ(le("SELECT count(*) FROM SE_ATOS WHERE TABELA > 0 AND VALOR_ATO = 0 AND CD_ATO <> 77"), "66");
    EXPECT_EQ(ato(0, 54), "4681,08|40,85|5892,19");
    EXPECT_EQ(le("SELECT nu_ato FROM CONTADOR"), "113");
}

TEST_F(Taxas, degrausGuardamOQueOCartorioTem)
{
    le("INSERT INTO SE_ATOS (CD_ATO, NO_DESCRICAO, CD_CORREGEDORIA, TABELA, VALOR_EMOL, VALOR_ATO, DT_VALFIN) VALUES"
       " (1, 'Minha certidão', '1', 3, 5, 6, '2020-01-01'), (2, 'Folha', '2', 3, 7, 8, '2020-01-01'),"
       " (81, 'Ato nosso', '99', 3, 9, 10, '2020-01-01'), (112, 'Ato velho', '98', 3, 9, 10, '2012-12-31')");
    le("INSERT INTO SE_ATOS_GRUPO (ID, CD_GRUPO, CD_ATO, NOME_GRUPO, DT_VALFIN) VALUES (1, 57, 2, 'Grupo nosso', '2020-01-01')");
    for (int i = 0; i < 2; ++i) { // a step cut short runs again
        roda({Eventual::AtualizaVersao105, Eventual::AtualizaVersao106});
        EXPECT_EQ(ato(0, 1), "8,28|0|9,52");
        roda({Eventual::AtualizaVersao108, Eventual::AtualizaVersao111});
        EXPECT_EQ(ato(0, 1), "9,34|0|11,21");
    }
    EXPECT_EQ(ato(2011, 61), "117,04|7,29|151,88");
    EXPECT_EQ(ato(2012, 20), "62,61|9,76|81,76");
    EXPECT_EQ(ato(2013, 20), "66,02|10,29|86,21");
    EXPECT_EQ(ato(2014, 20), "69,87|10,89|94,73");
    const char *linhas[] = {"77 146", "107 146", "107 146", "108 146"};
    for (int ano = 2011; ano <= 2014; ++ano)
        EXPECT_EQ(le(QString("SELECT count(*) FROM SE_ATOS_%1 UNION ALL SELECT count(*) FROM SE_ATOS_GRUPO_%1").arg(ano)),
                  linhas[ano - 2011]);

    roda({Eventual::AtualizaTabelaAtos2016, Eventual::CorrigeValorAto2016, Eventual::RecarregaTabelaAtos2016,
          Eventual::AtualizaTabelaAtos2017, Eventual::CorrigeTabelaAtos2017});
    EXPECT_EQ(ato(2015, 1), "9,34|0|11,21");
    EXPECT_EQ(ato(2016, 1), "10,27|0|12,83");
    EXPECT_EQ(ato(0, 1), "11,08|0|13,84");
    EXPECT_EQ(ato(0, 2), "7|0|8");
    EXPECT_EQ(le("SELECT CD_ATO, NO_DESCRICAO FROM SE_ATOS WHERE CD_ATO IN (1, 81, 112)"),
              "1|Minha certidão 81|Ato nosso 112|Ato velho");
    EXPECT_EQ(le("SELECT CD_ATO, CD_CORREGEDORIA FROM SE_ATOS WHERE CD_ATO > 112"), "113|RQMP 114|EQLG31");
    EXPECT_EQ(le("SELECT CD_ATO FROM SE_ATOS WHERE DT_VALFIN < '9999-12-31'"), "112");
    EXPECT_EQ(le("SELECT nu_ato FROM CONTADOR"), "115");
    EXPECT_EQ(le("SELECT count(*), count(DISTINCT CD_GRUPO), total(CD_GRUPO = 57) FROM SE_ATOS_GRUPO"), "145|65|1");
}
