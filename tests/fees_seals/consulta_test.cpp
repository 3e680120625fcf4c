#include "escritorio.h"
#include "fees_seals/frmConsultaSelos.h"

TEST_F(Escritorio, consultaDeSelos)
{
    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa) VALUES (901, 12, '012 A', '034', 'ANA "
       "D''AVILA'), "
       "(902, 12, '011 A', '034', 'OUTRA')");
    le("INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, CD_ATO, NU_TERMO, NU_LIVRO, NU_FOLHA, DT_LANCTO, "
       "no_observacao, usuario_lancto, no_motivo) VALUES "
       "('ABC00001', '24', 7, 1, 1, '000012', '012 A', '034', '2024-03-05', '', 'ADMIN', NULL), "
       "('ABC00002', '24', 7, 1, 1, '000012', '012 A', '034', '2024-03-05', '', 'ADMIN', NULL), "
       "('ABC00003', '24', 7, 2, 1, '000012', '012 A', '034', '2024-03-05', '', 'ADMIN', 'Rasgou'), "
       "('ABC00004', '24', 7, 0, 0, NULL, NULL, NULL, NULL, NULL, NULL, NULL), "
       "('ABC00005', '24', 7, 1, 1, '000000', '', '', '2024-03-04 09:30:00', 'Procuração de JOSÉ', 'ADMIN', NULL), "
       "('ABC00006', '24', NULL, 1, 1, '000012', '012 A', '034', '2024-03-01', '', 'ADMIN', NULL), "
       "('ABC00007', '24', 7, 1, 1, '', '', '', '2024-03-05', 'Firma de' || char(13, 10) || 'RUI', 'ADMIN', NULL), "
       "('ABC00008', '24', 7, 1, 1, '', '', '', '2024-03-05', 'Firma de' || char(13, 10) || 'RUI', 'ADMIN', NULL), "
       "('ABC00009', '24', 7, 1, 1, '', '', '', '2024-03-05', 'Firma de EVA', 'ADMIN', NULL)");
    le("UPDATE SE_ATOS SET no_descricao = 'Ato A' WHERE cd_ato = 1");
    const auto f = nova<frmConsultaSelos>();
    mostra(f.get());
    QTest::keyClicks(f->txtSeloInicial, "abc00001");
    QTest::keyClicks(f->txtSeloFinal, "abc0009");
    espera("Selos incorretos!");
    f->cmdPesquisar->click();
    f->txtSeloFinal->setText("ABC00009");
    f->cmdPesquisar->click();
    EXPECT_EQ(f->txtEncontrados->texto(), "8"); // the free one, too, but none without a lot
    f->DataGrid1->setLinha(2);
    EXPECT_EQ(f->txtCancelamento->texto() + '|' + f->txtDataLancto->texto(), "Rasgou|05/03/2024");
    fotografa(f.get(), "frmConsultaSelos-selos");

    f->Command1->click();
    const QString folha = papel.join('\n');
    for (const char *linha :
         {"Emitido em : 05/03/2024      Selo: ABC00001 até ABC00009",
          "001 |05/03/2024|012 A    |034    | 000012 |Ato A                          |ANA D`AVILA                    | "
          "ABC00001 a ABC00002     |ADMIN",
          "    |05/03/2024|012 A", "Rasgou", "003 |04/03/2024|         |       | 000000 |Ato A",
          "|Firma de RUI                   | ABC00007 a ABC00008     |", "|Firma de EVA                   | ABC00009  "})
        EXPECT_TRUE(folha.contains(linha)) << linha << "\n" << qPrintable(folha);

    f->optData->click();
    espera("Datas incorretas!");
    f->cmdPesquisar->click();
    f->mskDtInicial->setText("01/03/2024");
    f->mskDtFinal->setText("04/03/2024");
    f->cmdPesquisar->click();
    EXPECT_EQ(f->txtEncontrados->texto(), "2");
    f->optSelo->click(); // and back
    EXPECT_TRUE(f->txtSeloInicial->isEnabled() && !f->mskDtInicial->isEnabled());
    f->chkMostraCancelados->click();
    f->cmdPesquisar->click();
    EXPECT_FALSE(f->cmdCancelaSelos->isEnabled());
}
