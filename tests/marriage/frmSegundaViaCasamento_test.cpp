#include "core/frmCodCRC.h"
#include "core/globais.h"
#include "core/sessao.h"
#include "escritorio.h"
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
    Altera2ViaCa = "N";
    ObrigaMarcarSelo = 2;
    const auto j = processo();
    EXPECT_TRUE(!j->cmdGravar->isEnabled() && !j->txtNoNoiva->isEnabled() && j->lstSelo->isEnabled());
    tecla(Qt::Key_2, Qt::AltModifier);
    EXPECT_EQ(j->SSTab1->currentIndex(), 1); // she may read the bride's page
    const auto imprime = [&] {
        espera("ATENÇÃO: As informações constantes na composição do número de matrícula são de inteira responsabilidade do "
               "oficial.\nALGUMAS RECOMENDAÇÕES:\n\nVerificar se na MATRÍCULA consta: CADASTRO SERVENTIA, ACERVO, TIPO DE "
               "ATRIBUIÇÃO, ANO DO REGISTRO, TIPO DE LIVRO, LIVRO, FOLHAS, TERMO e DIGITOS VERIFICADORES.");
        if (fabricas.contains("frmConsumoPapel")) espera("Deseja informar o Número do papel de Segurança?", false);
        espera("Ativa Selo?", false);
    };
    imprime();
    espera("Marque o(s) selo(s) a ser(em) impresso(s)!");
    j->cmdImprimeModelos->click();
    j->lstSelo->marca(0);
    imprime();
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
