#include "core/globais.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "fees_seals/frmConsultaSelos.h"
#include "fees_seals/frmEstampaSelos.h"
#include "fees_seals/frmManutencaoSelos.h"
#include "fees_seals/frmQualPesquisaReutilizaSelo.h"

namespace {
std::shared_ptr<frmManutencaoSelos> abre(frmManutencaoSelos::Modo modo)
{
    const auto f = nova<frmManutencaoSelos>();
    f->prepara(modo);
    f->show();
    f->txtAnoCad->setText("19");
    return f;
}
const char *const selos = "SELECT NU_SELO, ANO_CAD, CD_SITUACAO, cd_grupo, coalesce(id_lancto, 'nada') FROM SE_SELOS ORDER BY "
                          "NU_SELO, ANO_CAD";
} // namespace

/// Two seals of one ticket, one of last year with the same number, a free one.
class Selos : public Escritorio {
protected:
    Selos()
    {
        Config.ReterFARPEN = 1;
        CodigoServentiaCNJ = "12345";
        le("INSERT INTO SE_LOTES (cd_lote, ano_cad, CD_TIPO, cd_situacao) VALUES (7, '19', 4, 0), (7, '18', 4, 0), (8, '19', 5, "
           "0)");
        le("INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, CD_ATO, cd_grupo, id_lancto, NU_TERMO, NU_LIVRO, "
           "NU_FOLHA, "
           "DT_LANCTO, qtde_ocorrencia, id_nota_xml, TIPO_SERVICO) VALUES "
           "('ABC00001', '19', 7, 1, 2, 40, 501, '000000', '', '', '2019-05-15', 2, 11, 'TN'), "
           "('ABC00002', '19', 7, 1, 2, 40, 502, '000000', '', '', '2019-05-15', 2, 12, 'TN'), "
           "('ABC00001', '18', 7, 1, 63, 0, 400, '000012', '012 A', '034', '2018-05-15', 1, 5, 'RCPN'), "
           "('ABC00003', '19', 7, 0, 0, 0, NULL, '', '', '', NULL, 1, 0, ''), "
           "('DEF00001', '19', 8, 1, 2, 0, 0, '', '', '', NULL, 1, 0, '')");
        le("INSERT INTO SE_LANCAMENTO (ID, VR_RECOLHER, VR_RECOMPE, VR_EMOLUMENTOS, ID_TICKET) VALUES (501, 4, 5.5, 40.03, 90), "
           "(502, 4, 5.5, 40.03, 90), (400, 1, 1, 10, 80)");
        le("INSERT INTO SE_LANCAMENTO_DETALHE (ID_LANCTO, COD_ATO, VR_RECOLHER) VALUES (501, 2, 4), (502, 2, 4)");
        le("INSERT INTO SE_CAIXA (VALOR, ID_TICKET) VALUES (111.12, 90), (20, 80), (33, 0)");
    }
};

TEST_F(Selos, estornaECancela)
{
    auto f = abre(frmManutencaoSelos::Modo::Estorno);
    QTest::keyClicks(f->txtNumSelo1, "abc00001");
    f->cmdPesquisar->click();
    EXPECT_TRUE(f->btnConfirmar->isEnabled());
    fotografa(f.get(), "frmManutencaoSelos-estorno");
    f->txtAnoCad->setText("18"); // another seal: it has to be looked up again
    EXPECT_FALSE(f->btnConfirmar->isEnabled());
    f->txtAnoCad->setText("19");
    f->cmdPesquisar->click();
    espera("Confirma o estorno do lançamento? Selo nº ABC00001");
    espera("O Selo nº ABC00001 foi estornado com sucesso !");
    f->btnConfirmar->click();
    EXPECT_EQ(le(selos), "ABC00001|18|1|0|400 ABC00001|19|3|0|nada ABC00002|19|1|40|502 ABC00003|19|0|0|nada DEF00001|19|1|0|0");
    EXPECT_EQ(le("SELECT ID FROM SE_LANCAMENTO"), "400 502");
    EXPECT_EQ(le("SELECT ID_LANCTO FROM SE_LANCAMENTO_DETALHE"), "502");
    EXPECT_EQ(le("SELECT VALOR FROM SE_CAIXA"), "55,56 20 33");
    EXPECT_EQ(le("SELECT no_movim FROM SISTEMA_LOG"), "ESTORNO SELO T.000000,L.,F.");

    espera("Este Selo já foi estornado anteriormente !");
    f->cmdPesquisar->click();
    f->txtNumSelo1->setText("ABC00003");
    espera("Este selo ainda não foi usado !");
    f->cmdPesquisar->click();
    f->txtNumSelo1->setText("DEF00001"); // charged without a launch
    f->cmdPesquisar->click();
    espera("Confirma o estorno do lançamento? Selo nº DEF00001");
    espera("O Selo nº DEF00001 foi estornado com sucesso !");
    f->btnConfirmar->click();
    EXPECT_EQ(le("SELECT VALOR FROM SE_CAIXA"), "55,56 20 33");

    f = abre(frmManutencaoSelos::Modo::Cancela);
    f->txtNumSelo1->setText("ABC00002");
    f->cmdPesquisar->click();
    espera("Confirma o cancelamento do selo nº ABC00002 ?");
    espera("Digite o motivo do cancelamento:", " ");
    espera("Não é possivel cancelar o selo sem digitar o motivo !");
    f->btnConfirmar->click();
    espera("Confirma o cancelamento do selo nº ABC00002 ?");
    espera("Digite o motivo do cancelamento:", "caiu n'água");
    espera("O Selo foi cancelado com sucesso !");
    f->btnConfirmar->click();
    EXPECT_TRUE(le("SELECT CD_SITUACAO || no_motivo, DT_CANCEL, id_lancto FROM SE_SELOS WHERE NU_SELO = 'ABC00002'")
                    .endsWith(" em 05/03/2024 14:35, escreveu: caiu n`água|05/03/2024|502"));
    f->txtNumSelo1->setText("ABC00002");
    f->cmdPesquisar->click();
    espera("Este selo já está cancelado !");
    f->btnConfirmar->click();
}

TEST_F(Selos, trocaDoisSelos)
{
    const char *const tudo = "SELECT * FROM SE_SELOS ORDER BY NU_SELO, ANO_CAD";
    const auto f = abre(frmManutencaoSelos::Modo::Troca);
    const auto acha = [&](const char *um, const char *outro) {
        f->txtNumSelo1->setText(um);
        f->cmdPesquisaSelo1->click();
        f->txtNumSelo2->setText(outro);
        f->cmdPesquisaSelo2->click();
    };
    espera("O 2º selo não pode ser igual ao primeiro !");
    acha("ABC00001", "ABC00001");
    espera("O tipo do lote do 1º Selo não corresponde ao do 2º !");
    acha("ABC00001", "DEF00001");
    espera("Este selo não foi ativado ou está cancelado !");
    acha("ABC00001", "ABC00003");
    le("UPDATE SE_SELOS SET NU_SELO = 'ABC00009' WHERE ANO_CAD = '18'"); // of another year
    const QString antes = le(tudo);
    acha("ABC00001", "ABC00009");
    fotografa(f.get(), "frmManutencaoSelos-troca");
    EXPECT_EQ(f->txtNuLivro2->texto() + '|' + f->txtCodAto1->texto(), "012 A|2");
    EXPECT_TRUE(f->optAtoIndividual1->isChecked());
    espera("O Selo foi trocado com sucesso !");
    f->btnConfirmar->click();
    EXPECT_EQ(le("SELECT cd_grupo, CD_ATO, id_lancto, NU_TERMO, qtde_ocorrencia, id_nota_xml FROM SE_SELOS WHERE NU_SELO IN "
                 "('ABC00001', 'ABC00009') ORDER BY NU_SELO"),
              "0|63|400|000012|1|11 40|2|501|000000|2|5");
    acha("ABC00001", "ABC00009");
    espera("O Selo foi trocado com sucesso !");
    f->btnConfirmar->click();
    EXPECT_EQ(le(tudo), antes);
    acha("ABC00001", "ABC00009");
    f->txtCodAto1->setText("65"); // corrected: no longer the group
    espera("O Selo foi trocado com sucesso !");
    f->btnConfirmar->click();
    EXPECT_EQ(le("SELECT cd_grupo, CD_ATO FROM SE_SELOS WHERE NU_SELO = 'ABC00009'"), "0|65");
}

TEST_F(Selos, reutilizaUmSelo)
{
    le("UPDATE SE_ATOS SET VALOR_EMOL = 100, VALOR_FISCALIZACAO = 10, VR_RUDAVEL = 5, valor_ato = 130, TABELA = 7 WHERE cd_ato = "
       "30");
    auto f = abre(frmManutencaoSelos::Modo::Reutiliza);
    f->txtNumSelo1->setText("ABC00001");
    espera("Este selo não pode ser reutilizado, está cancelado ou ativo !");
    f->cmdPesquisar->click();
    f->txtNumSelo1->setText("ABC00003");
    espera("Selecione o registro para ativar o selo !");
    f->cmdPesquisar->click();
    f->txtNuTermo1->setText("12"); // of a record that was chosen first
    atende<frmQualPesquisaReutilizaSelo>([](frmQualPesquisaReutilizaSelo &q) { q.cmdOutros->click(); });
    f->cmdPesquisaSelo1->click();
    f->mskDtLancto1->setText("31/02/2024");
    espera("O campo Data de Lançamento é obrigatório !");
    f->btnConfirmar->click();
    f->mskDtLancto1->setText("05/03/2024");
    f->txtCodAto1->setText("30");
    espera("Deseja informar a quantidade de ocorrências?", false);
    espera("Favor informar o Valor de Referência para o emolumento.");
    f->cmdPesquisaAto1->click();
    fotografa(f.get(), "frmManutencaoSelos-reutiliza");
    espera("O campo Valor de Referência é obrigatório !");
    f->btnConfirmar->click();
    f->txtValorRef->setText("5000.00");
    espera("O Selo foi reutilizado com sucesso !");
    espera("Deseja gerar a Estampa do Selo?");
    atende<frmEstampaSelos>([](frmEstampaSelos &e) {
        EXPECT_EQ(e.lblSeloDigitalEstampa->text() + e.lblEmolEstampa->text(),
                  "012345.ABC1907.00003Emol.: R$100,00   Encargos: R$30,00   Total: R$130,00");
        e.cmdRetornar->click();
    });
    f->btnConfirmar->click();
    EXPECT_EQ(le("SELECT CD_SITUACAO, CD_ATO, VALOR_REF, TIPO_SERVICO, NU_TERMO FROM SE_SELOS WHERE NU_SELO = 'ABC00003'"),
              "1|30|5000|TN|");
    EXPECT_EQ(le("SELECT VR_RECOLHER, VR_RECOMPE, VR_EMOLUMENTOS, VALOR FROM SE_LANCAMENTO L JOIN SE_CAIXA C ON C.ID_TICKET = "
                 "L.ID_TICKET JOIN SE_SELOS S ON S.id_lancto = L.ID WHERE NU_SELO = 'ABC00003'"),
              "10|5|100|130");

    le("UPDATE SE_SELOS SET CD_SITUACAO = 3 WHERE NU_SELO = 'ABC00002'");
    const QString caixa = le("SELECT count(*), sum(VALOR), (SELECT count(*) FROM SE_LANCAMENTO) FROM SE_CAIXA");
    f = abre(frmManutencaoSelos::Modo::Reutiliza);
    f->txtNumSelo1->setText("ABC00002");
    espera("Selecione o registro para ativar o selo !");
    f->cmdPesquisar->click();
    f->reutilizaEm("NA", {}); // the birth search hands its record over
    f->txtNuTermo1->setText("12");
    f->txtNuLivro1->setText("012 A");
    f->txtNuFolha1->setText("034");
    f->mskDtLancto1->setText("05/03/2024");
    f->txtCodAto1->setText("63");
    espera("Deseja informar a quantidade de ocorrências?", false);
    f->cmdPesquisaAto1->click();
    f->chkAtoGratuito->click();
    espera("O campo Observação do Ato Gratuito é obrigatório !");
    f->btnConfirmar->click();
    f->cboAtosGratuitos->setIndice(f->cboAtosGratuitos->findText("4.737", Qt::MatchContains));
    espera("O Selo foi reutilizado com sucesso !");
    espera("Deseja gerar a Estampa do Selo?", false);
    f->btnConfirmar->click();
    EXPECT_EQ(le("SELECT CD_SITUACAO, NU_TERMO, NU_LIVRO, CERTIDAO_TIPO, ATO_GRATUITO, OBS_ATO, cd_grupo FROM SE_SELOS WHERE "
                 "NU_SELO = 'ABC00002'"),
              "1|000012|012 A|N|1|Lei 4.737/65 (Código Eleitoral)|0");
    EXPECT_EQ(le("SELECT count(*), sum(VALOR), (SELECT count(*) FROM SE_LANCAMENTO) FROM SE_CAIXA"), caixa);
}

TEST_F(Selos, corrigeVariosSelos)
{
    const auto f = nova<frmConsultaSelos>();
    const auto acha = [&](const char *de, const char *ate) {
        f->txtSeloInicial->setText(de);
        f->txtSeloFinal->setText(ate);
        f->cmdPesquisar->click();
    };
    le("DELETE FROM SE_SELOS WHERE ANO_CAD = '18'");
    acha("ABC00001", "ABC00001");
    espera("Confirma o estorno de 1 selo(s)");
    espera("Já foi usado mais SELOS! Não é possivel estornar");
    f->cmdEstornar->click();
    acha("ABC00002", "ABC00003");
    espera("Confirma o estorno de 2 selo(s)");
    f->cmdEstornar->click();
    EXPECT_EQ(le(selos), "ABC00001|19|1|40|501 ABC00002|19|0|0|nada ABC00003|19|0|0|nada DEF00001|19|1|0|0");
    EXPECT_EQ(le("SELECT VALOR FROM SE_CAIXA"), "55,56 20 33");
    le("INSERT INTO SE_SELOS (NU_SELO, CD_SITUACAO, DT_LANCTO) VALUES ('SEM SELO', 1, '2019-05-15')");
    f->optData->click();
    for (ctlMascara *data : {f->mskDtInicial, f->mskDtFinal}) data->setText("15/05/2019");
    f->cmdPesquisar->click();
    espera("Exclui o(s) 1  Selos?", false);
    f->cmdExcluir->click();
    le("DELETE FROM SE_SELOS WHERE NU_SELO = 'SEM SELO'");
    f->optSelo->click();

    acha("ABC00001", "ABC00002");
    for (int vez = 0; vez < 2; ++vez) { // the second time changes nothing
        f->cmdCancelaSelos->setEnabled(true);
        espera("Confirma o cancelamento de 2 selo(s)?");
        espera("Tem Certeza que deseja cancelar este(s) selo(s)!!");
        espera("Digite o motivo do cancelamento:", "Rasgou");
        espera("Selo(s) cancelado(s)!!");
        f->cmdCancelaSelos->click();
    }
    EXPECT_EQ(le("SELECT ID FROM SE_LANCAMENTO") + '|' + le("SELECT VALOR FROM SE_CAIXA"), "400|55,56 20 33");
    espera("Exclui o(s) 2  Selos?");
    espera("O sistema irá excluir definitivamente o(s) selo(s) do Banco de Dados. Confirma?");
    f->cmdExcluir->click();
    EXPECT_EQ(le("SELECT NU_SELO FROM SE_SELOS"), "ABC00003 DEF00001");
}
