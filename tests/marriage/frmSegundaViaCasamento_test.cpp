#include "core/globais.h"
#include "core/records/frmCodCRC.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "fees_seals/frmSelos.h"
#include "marriage/frmRegimeSegundaVia.h"
#include "marriage/frmSegundaViaCasamento.h"
#include "models/frmIndicaTermos.h"

class SegundaViaCasamento : public Escritorio {
protected:
    SegundaViaCasamento()
    {
        CodigoServentiaCNJ = "12345";
        Acesso.CaAlteraRegistros = Acesso.CaImpriCertidao = "S";
    }
    static void campos(const QStringList &textos)
    {
        for (const QString &texto : textos) {
            digita(texto);
            tecla(Qt::Key_Return);
        }
    }
    static std::shared_ptr<frmSegundaViaCasamento> novo()
    {
        const auto j = janela<frmSegundaViaCasamento>();
        j->prepara(AcaoRegistro::Novo);
        mostra(j.get());
        campos({"77", "3 b", "045", "10052004"});
        return j;
    }
    std::shared_ptr<frmSegundaViaCasamento> processo()
    {
        le("INSERT INTO CASAMENTO (nu_sequencia, nu_processo, cd_tipo_cas, nu_registro, nu_livro, nu_folha, dt_casamento, "
           "dt_inscr_religioso, nu_edital, no_noivo, no_noiva, dt_geracao_crc, status_crc, tela, nu_matriculaCNJ) VALUES (5, 12, "
           "4, 77, '3.B', '045', '2004-05-10', '2004-05-01', 9, 'JOSE', 'EVA', '2019-01-01', 'I', 0, "
           "'0123450155 2004 2 00003 045 0000077 51')");
        le("INSERT INTO CA_PAIS (nu_sequencia, no_pai_noivo, profiss_pai_noivo) VALUES (5, printf('%.80c', 'P'), 'pedreiro')");
        le("INSERT INTO CA_TESTEMUNHAS VALUES (5, printf('%.700c', 'T'), ' ')");
        const auto j = janela<frmSegundaViaCasamento>();
        EXPECT_TRUE(j->carrega(5));
        mostra(j.get());
        return j;
    }
};

TEST_F(SegundaViaCasamento, isTypedStoredAndAltered)
{
    le("UPDATE CA_SISTEMA SET nu_sequencia = 120");
    le("INSERT INTO CASAMENTO (nu_sequencia) VALUES (120), (121)");
    const auto j = novo();
    espera("Selecione o Tipo de Casamento: Civil, Religioso ou Conversão de União Estável");
    tecla(Qt::Key_G, Qt::AltModifier);
    j->cmbTipoCasamento->setTexto("Conversão de União Estável");
    campos({"", ""}); // no religious date: nothing is noted
    atende<frmRegimeSegundaVia>([](frmRegimeSegundaVia &) { tecla(Qt::Key_Return); });
    tecla(Qt::Key_F2);
    QApplication::processEvents();
    EXPECT_EQ(j->txtNoRegime->texto(), "Comunhão Parcial de Bens");
    clsJanela::foca(j->txtNoNoivo);
    campos({"jose", "", "pedreiro", "", "", "", "", "", "", "rui", "lia", "", "eva"});
    j->txtQualifTestemunhas->setText(QString(199, 'A') + "\nB");
    fotografa(j.get(), "frmSegundaViaCasamento-digitado");
    espera("Confirma cadastro de Segunda Via?");
    tecla(Qt::Key_G, Qt::AltModifier);
    const QString gravado = "SELECT nu_sequencia, nu_matriculaCNJ, status_crc, nu_processo, trim(no_noivo || no_noiva || no_obs) "
                            "FROM CASAMENTO WHERE nu_registro = 77";
    EXPECT_EQ(le(gravado), "122|0123450155 2004 3 00003 045 0000077 12|I|0|JOSE EVA");
    EXPECT_EQ(le("SELECT nu_sequencia FROM CA_SISTEMA"), "123");
    EXPECT_EQ(j->txtQualifTestemunhas->texto().right(3), "A B");
    EXPECT_EQ(le("SELECT no_login, no_micro FROM SISTEMA_CONECTADO"), "2122|122");

    for (const auto &[nome, adotado, antes, fica] :
         {std::tuple(j->txtNoNoivo, j->txtNomeAdotadoNoivo, "JOSE  (SEM ALTERAÇÃO)", "JOSUE  (SEM ALTERAÇÃO)"),
          {j->txtNoNoivo, j->txtNomeAdotadoNoivo, "JOSUE LIMA", "JOSUE LIMA"},
          {j->txtNoNoiva, j->txtNomeAdotado, "EVA", "JOSUE"}}) {
        adotado->setText(antes);
        clsJanela::foca(nome);
        campos({"josue"});
        EXPECT_EQ(adotado->texto(), fica);
    }
    clsJanela::foca(j->txtNoNoivo);
    campos({"jose"});
    clsJanela::foca(j->txtNoNoiva);
    campos({"eva"});

    j->cmbTipoCasamento->setTexto("Somente Civil");
    EXPECT_FALSE(habilitado(j->mskDtInscricao));
    espera("Confirma alteração de Segunda Via?");
    j->cmdGravar->click();
    EXPECT_EQ(le(gravado), "122|0123450155 2004 2 00003 045 0000077 51|I|0|JOSE EVA");
    EXPECT_EQ(le("SELECT cd_registro, trim(no_movim) FROM CA_LOG"), "77|INCLUSÃO 2a.VIA CAS. 77|ALTERAÇÃO 2a.VIA CAS.");
}

TEST_F(SegundaViaCasamento, warnsOnceOfTheSameTermAndDay)
{
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, dt_casamento, no_noivo, no_noiva) "
       "VALUES (9, 77, '2004-05-10', 'RUI', 'LIA')");
    espera("Casamento já cadastrado!\n\nRUI com \nLIA");
    const auto j = novo();
    QApplication::processEvents();
    EXPECT_EQ(j->focusWidget(), j->txtCdRegistro);
    campos({"", "", "", "", "", "01052004"});
    EXPECT_EQ(j->txtObs->texto(), "Casamento celebrado em: 01/05/2004");
    clsJanela::foca(j->mskDtInscricao);
    campos({"02052004"});
    EXPECT_EQ(j->txtObs->texto(), "Casamento celebrado em: 02/05/2004");
    for (const char *tipo : {"Conversão de União Estável", "Somente Civil"}) {
        j->cmbTipoCasamento->setTexto(tipo);
        EXPECT_EQ(j->txtObs->texto(), "");
    }
    j->cmbTipoCasamento->setTexto("Religioso com efeito Civil"); // one arrow key too many, and back
    EXPECT_EQ(j->txtObs->texto(), "Casamento celebrado em: 02/05/2004");
}

TEST_F(SegundaViaCasamento, asksBeforeWhatWasTypedGoes)
{
    Altera2ViaCa = "S";
    const auto j = processo();
    for (int campo = 0; campo < 12; ++campo) tecla(Qt::Key_Return); // their rules may tidy what was stored
    clsJanela::foca(j->txtNoNoivo);
    digita("RUI");
    espera("Confirma o Retorno? Todos os dados digitados serão ignorados.", false);
    j->cmdRetornar->click();
    EXPECT_TRUE(j->isVisible());
    clsJanela::foca(j->txtNoNoivo);
    digita("JOSE"); // as it was
    QTest::mouseClick(j->txtObs->viewport(), Qt::LeftButton);
    j->txtObs->insertPlainText("Divorciados"); // pasted by the mouse
    espera("Confirma o Retorno? Todos os dados digitados serão ignorados.", false);
    j->cmdRetornar->click();
    j->txtObs->clear();
    j->cmdRetornar->click();
    EXPECT_FALSE(j->isVisible());
}

TEST_F(SegundaViaCasamento, leavesTheRestOfAProcessAlone)
{
    Altera2ViaCa = "S";
    const auto j = processo();
    const QString tudo = "SELECT * FROM CASAMENTO JOIN CA_PAIS USING (nu_sequencia) JOIN CA_TESTEMUNHAS USING (nu_sequencia)";
    const QString antes = le(tudo);
    for (int i = 0; i < 60 && j->focusWidget() != j->cmdGravar; ++i) tecla(Qt::Key_Tab);
    j->txtProfissNoivo->setText("ator");
    espera("Confirma alteração de Segunda Via?");
    atende<frmCodCRC>([](frmCodCRC &motivo) {
        motivo.Option1[40]->click();
        motivo.Command2->click();
    });
    j->cmdGravar->click();
    EXPECT_EQ(le("SELECT profissao_noivo, status_crc, cod_alteracao_crc > 0 FROM CASAMENTO"), "ator|A|1");
    le("UPDATE CASAMENTO SET profissao_noivo = NULL, status_crc = 'I', cod_alteracao_crc = NULL, dt_geracao_crc = '2019-01-01'");
    EXPECT_EQ(le(tudo), antes);

    le("UPDATE CASAMENTO SET dt_geracao_crc = NULL");
    j->txtQualifTestemunhas->setText(QString(699, 'T') + 'X');
    espera("Confirma alteração de Segunda Via?");
    j->cmdGravar->click();
    EXPECT_EQ(j->txtQualifTestemunhas->texto(), QString(699, 'T') + 'X');
    EXPECT_EQ(j->txtPaiNoivo->texto().size(), 80);
}

TEST_F(SegundaViaCasamento, followsTheRightsAndTheRuleOnSeals)
{
    le("INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, NU_TERMO, NU_LIVRO) "
       "VALUES ('ABC00003', '19', 7, 1, '000077', '3.B')");
    le("INSERT INTO AV_CADASTRO (ID, CD_DESTINO, id_destino, NOME_AVB, TEXTO_AVB) VALUES (1, 2, 5, 'Divórcio', 'Divorciados.')");
    Altera2ViaCa = "N";
    ObrigaMarcarSelo = 2;
    const auto j = processo();
    clsJanela::foca(j->lstTipoAvb);
    j->lstTipoAvb->setIndice(0);
    EXPECT_TRUE(j->txtTextoAvb->texto() == "Divorciados." && j->txtTextoAvb->isReadOnly());
    espera("Você não tem permissão para esta opção!");
    tecla(Qt::Key_F3);
    EXPECT_EQ(j->averbacoes.marcadas(), QStringList("Divorciados.")); // a certificate tells it unless she takes it out
    EXPECT_TRUE(!j->cmdGravar->isEnabled() && !j->txtNoNoiva->isEnabled() && j->lstSelo->isEnabled());
    tecla(Qt::Key_2, Qt::AltModifier);
    EXPECT_EQ(j->SSTab1->currentIndex(), 1); // she may read the bride's page
    const auto imprime = [&] {
        espera("ATENÇÃO: As informações constantes na composição do número de matrícula são de inteira responsabilidade do "
               "oficial.\nALGUMAS RECOMENDAÇÕES:\n\nVerificar se na MATRÍCULA consta: CADASTRO SERVENTIA, ACERVO, TIPO DE "
               "ATRIBUIÇÃO, ANO DO REGISTRO, TIPO DE LIVRO, LIVRO, FOLHAS, TERMO e DIGITOS VERIFICADORES.");
        espera("Ativa Selo?", false);
    };
    imprime();
    espera("Marque o(s) selo(s) a ser(em) impresso(s)!");
    j->cmdImprimeModelos->click();
    j->lstSelo->marca(0);
    imprime();
    espera("Deseja informar o Número do papel de Segurança?", false);
    atende<frmIndicaTermos>([](frmIndicaTermos &modelos) { modelos.descarrega(); });
    j->cmdImprimeModelos->click();

    Acesso.CaImpriCertidao = "N";
    j->carrega(5);
    EXPECT_FALSE(j->cmdImprimeModelos->isEnabled());
    Acesso.CaImpriCertidao = Altera2ViaCa = "S";
    le("UPDATE CASAMENTO SET cd_situacao_termo = 1");
    j->carrega(5);
    EXPECT_TRUE(visivel(j->lblRegistroCancelado));
    for (const QPushButton *botao : {j->cmdGravar, j->cmdImprimeModelos, j->cmdRegistraAto}) EXPECT_FALSE(botao->isEnabled());
}

TEST_F(SegundaViaCasamento, aRefusedRowLeavesNothingBehind)
{
    le("CREATE TEMP TRIGGER cheio BEFORE INSERT ON CA_PAIS BEGIN SELECT RAISE(ABORT, 'disco cheio'); END");
    const QString tudo = "SELECT nu_sequencia, (SELECT count(*) FROM CASAMENTO), (SELECT count(*) FROM CA_LOG) FROM CA_SISTEMA";
    const QString antes = le(tudo);
    const auto j = novo();
    j->cmbTipoCasamento->setTexto("Somente Civil");
    int avisos = 0;
    respondeSemTela = [&, roteiro = respondeSemTela](const QString &texto) {
        if (!texto.contains("disco cheio")) return roteiro(texto);
        ++avisos;
        return QVariant(true);
    };
    espera("Confirma cadastro de Segunda Via?");
    espera("Erro alterando tabela dos Pais !!\nErro gravando DADOS");
    j->cmdGravar->click();
    EXPECT_EQ(avisos, 1);
    EXPECT_EQ(le(tudo), antes);
    EXPECT_EQ(j->id(), 0);

    le("DROP TRIGGER cheio");
    espera("Confirma cadastro de Segunda Via?");
    j->cmdGravar->click();
    EXPECT_EQ(le("SELECT nu_registro FROM CASAMENTO"), "77");
}

TEST_F(SegundaViaCasamento, isChargedOnlyOnceStored)
{
    const auto j = novo();
    espera("Você não pode registrar um ato sem antes confirmar o cadastro.");
    j->cmdRegistraAto->click();
    j->cmbTipoCasamento->setTexto("Somente Civil");
    espera("Confirma cadastro de Segunda Via?");
    j->cmdGravar->click();
    atende<frmSelos>([this](frmSelos &cobranca) {
        EXPECT_EQ(cobranca.txtNuTermo->texto() + '|' + cobranca.txtNuLivro->texto(), "77|3 B");
        le("INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, NU_TERMO, NU_LIVRO, DT_LANCTO) "
           "VALUES ('ABC00003', '19', 7, 1, '000077', '3 B', '2024-03-05')");
        cobranca.descarrega();
    });
    j->cmdRegistraAto->click();
    EXPECT_EQ(j->selos.marcados().size(), 1);
}

TEST_F(SegundaViaCasamento, isDeletedOnlyWithTheRight)
{
    Acesso.CaCancela = "N";
    const auto j = processo();
    j->cmdExcluir->click();
    Acesso.CaCancela = "S";
    j->carrega(5);
    EXPECT_FALSE(visivel(j->cmdExcluir));
    espera("Confirma exclusão?");
    j->cmdExcluir->click();
    EXPECT_EQ(le("SELECT 1 FROM CASAMENTO UNION SELECT 2 FROM CA_PAIS UNION SELECT 3 FROM CA_TESTEMUNHAS"), "");
    EXPECT_EQ(le("SELECT cd_registro, trim(no_movim) FROM CA_LOG"), "77|EXCLUSAO");
}

TEST_F(SegundaViaCasamento, oneOfficeCopiesOnlyItsOldTerms)
{
    Config.CodServentia = 5626;
    const auto j = janela<frmSegundaViaCasamento>();
    j->prepara(AcaoRegistro::Novo);
    mostra(j.get());
    espera("Casamento já cadastrado!");
    campos({"15000"});
    QApplication::processEvents();
    EXPECT_EQ(j->focusWidget(), j->txtCdRegistro);
    j->txtCdRegistro->clear();
    campos({"14999"});
    EXPECT_EQ(j->focusWidget(), j->txtNuLivro);
    EXPECT_EQ(j->txtMaeNoiva->maxLength(), 200);
}

TEST_F(SegundaViaCasamento, oneOfficeTypesTheBannsAndNoAddresses)
{
    Config.CodServentia = 5627;
    const auto j = novo();
    j->cmbTipoCasamento->setTexto("Somente Civil");
    campos({"", "", "", "01042004", "jose", "", "", "", "Serra"});
    fotografa(j.get(), "frmSegundaViaCasamento-comEdital");
    espera("Confirma cadastro de Segunda Via?");
    j->cmdGravar->click();
    EXPECT_EQ(le("SELECT date(dt_edital), trim(naturalidade_noivo) FROM CASAMENTO"), "2004-04-01|Serra");
}
