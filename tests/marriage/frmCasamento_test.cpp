#include "PeloTeclado.h"
#include "arquivos.h"
#include "fees_seals/frmSelos.h"
#include "marriage/banns/frmAgendaCA.h"
#include "marriage/frmAnulaTermoCA.h"
#include "marriage/frmCasamento.h"
#include "marriage/frmComunicNoivo.h"
#include "marriage/frmPactoNupcial.h"
#include "marriage/frmRegime.h"
#include "marriage/frmTestemunhasDoProcesso.h"
#include "marriage/inclusao.h"
#include "marriage/papers/frmDocCasamento.h"
#include "marriage/segundaVia.h"
#include "models/copiaModelos.h"
#include "models/frmIndicaTermos.h"
#include "platform/Caminhos.h"
#include "platform/clsArquivoTexto.h"
#include "processos.h"
#include "reference/frmQualPesquisa.h"
#include "search/frmPesquisa.h"
#include <QFile>

static const char *const separacao = "Do Regime de Separação de Bens";
static const char *const avisoDaSeparacao = "Regime de Separação de Bens é obrigatório";

class JanelaCasamento : public PeloTeclado<Processos, Qt::Key_Tab> {
protected:
    JanelaCasamento()
    {
        Config.NoCidade = "Vitória";
        Config.NoEstado = "ES";
        for (QString *direito : {&Acesso.CaIncluiNovo, &Acesso.CaAlteraRegistros, &Acesso.CaEfetiva, &Acesso.CaImpriCertidao})
            *direito = "S";
    }
    static std::shared_ptr<frmCasamento> abre(AcaoRegistro acao = AcaoRegistro::Novo)
    {
        const auto f = janela<frmCasamento>();
        f->prepara(acao);
        mostra(f.get());
        return f;
    }
    static std::shared_ptr<frmCasamento> carregado(qint64 id)
    {
        const auto f = nova<frmCasamento>();
        EXPECT_TRUE(f->carrega(id));
        return f;
    }
    static Casamento completo(QVariantMap mais = {})
    {
        mais.insert({{"sexo1", 0}, {"sexo2", 1}});
        return processo(mais);
    }
    /// What no process can do without.
    static void oMinimo(frmCasamento &f)
    {
        f.txtNoNoivo->setText("JOSE LIMA");
        f.txtNoNoiva->setText("ANA REIS");
        f.cmbSexo1->setIndice(0);
        f.cmbSexo2->setIndice(1);
        f.txtDtCasamento->setText("15/06/2019");
        f.cmbTipoCasamento->setIndice(int(TipoCasamento::Civil));
    }
    /// A modal window has closed: the keys belong to this one again.
    static void volta(frmCasamento &f)
    {
        f.activateWindow();
        EXPECT_TRUE(QTest::qWaitForWindowActive(&f));
    }
    void fechaCobranca()
    {
        atende<frmSelos>([](frmSelos &s) { s.descarrega(); });
    }
    void fechaModelos()
    {
        espera(recomendacoes);
        espera("Deseja informar o Número do papel de Segurança?", false);
        atende<frmIndicaTermos>([](frmIndicaTermos &m) { m.descarrega(); });
    }
};

TEST_F(JanelaCasamento, UmProcessoNovoSoPeloTeclado)
{
    Config.Juiz = "RUI PAZ";
    // On another workstation, since this one started.
    executa("UPDATE SISTEMA_CONFIG SET no_cartorio = 'SERRA', no_cep = '29160-000', "
            "no_juiz = 'LIA LUZ ', no_titular = 'EVA SÁ '");
    atende<frmCasamento>([this](frmCasamento &f) {
        volta(f);
        EXPECT_TRUE(f.cmbTipoCasamento->hasFocus());
        EXPECT_FALSE(f.cmdEfetiva->isEnabled() || f.cmdDocumentos->isEnabled());
        preenche(f.txtNoRegime);
        tecla(Qt::Key_Down);
        preenche(f.txtDtCasamento, "150619");
        preenche(f.txtHoraCerimonia, "1000");
        preenche(f.txtNoNoivo, "jose lmia");
        preenche(f.cmbSexo1, "M");
        f.foca(f.txtNoNoivo);
        digita("jose lima"); // his name after the marriage follows
        segue();
        preenche(f.txtDtNasNoivo, "16051990");
        preenche(f.cmbEstCivilNoivo, "s");
        preenche(f.txtUfNaturalNoivo, "es");
        fotografa(&f, "frmCasamento_noivo");
        preenche(f.txtPaiNoivo, "rui d'avila");
        preenche(f.txtEnderPaiNoivo, "Rua A");
        espera("O endereço da mãe é o mesmo do Pai?");
        preenche(f.txtEnderMaeNoivo);
        f.foca(f.txtEnderPaiNoivo);
        digita("Rua B");
        espera("O endereço da mãe é o mesmo do Pai?", false);
        preenche(f.cmbSituacaoMaeNoivo, "F");
        EXPECT_TRUE(f.txtTempoMaeNoivo->hasFocus());
        preenche(f.txtOndeMaeNoivo, "Serra");
        fotografa(&f, "frmCasamento_pais");
        preenche(f.txtNoNoiva, "ana reis");
        preenche(f.txtNomeAdotado, "ana reis lima");
        preenche(f.cmbSexo2, "F");
        preenche(f.cmbEstCivilNoiva, "s");
        espera("A noiva e natural de outro País?\nOU\nNacionalidade adquirida?");
        preenche(f.cmbSituacaoMaeNoiva);
        espera("Abre tela Dados Adicionais?");
        segue();
        EXPECT_TRUE(f.cmdEscrituraPacto->hasFocus());
        fotografa(&f, "frmCasamento_adicionais");

        espera("Confirma inclusão de Casamento?");
        atende<frmSelos>([](frmSelos &s) {
            EXPECT_TRUE(s.optSomenteDae->isChecked());
            s.descarrega();
        });
        espera("101");
        fechaModelos();
        atalho(Qt::Key_C);
        EXPECT_EQ(f.lblMatriculaEdital->text(), "0123450155 2019 6 00003 045 0000321 87");
        EXPECT_EQ(f.txtNuEdital->texto() + f.lblSemana->text(), "321Sáb");
        EXPECT_TRUE(f.cmdEfetiva->isEnabled());
        volta(f);
        espera("Não é possível a criação de averbação com o termo = 0");
        atalho(Qt::Key_4);
        fotografa(&f, "frmCasamento_averbacoes");
        atalho(Qt::Key_R);
    });
    caCadastro_Click();
    EXPECT_EQ(le("SELECT nu_sequencia, nu_processo, no_noivo, no_noiva_casada, idade_noivo, uf_natural_noiva, ho_casamento, "
                 "regime_casamento, no_juiz_paz, no_escrivao FROM CASAMENTO"),
              "10|101|JOSE LIMA|ANA REIS LIMA|28|ET|10:00|Do Regime de Comunhão Parcial de Bens|LIA LUZ|EVA SÁ");
    EXPECT_EQ(Config.NoCep, "29160-000"); // stands beside the address on letters
    EXPECT_EQ(le("SELECT no_pai_noivo, ender_mae_noivo, no_onde_mae_noivo, no_noivo_casado, cd_sep_bens_obri FROM CA_PAIS "
                 "JOIN CA_COMPLEMENTO USING (nu_sequencia)"),
              "RUI D´AVILA|Rua B|Serra|JOSE LIMA|0");
}

TEST_F(JanelaCasamento, OQueNaoPassaNaoEGravadoEFicaNaTela)
{
    const auto f = abre();
    f->txtIdadePaiNoivo->setText("20");
    espera("Idade do pai do noivo está incorreta!\nErro na data do casamento!\n\nDigite a data do Casamento!\n"
           "Selecione o sexo do primeiro contraente\nSelecione o sexo do segundo contraente");
    f->cmdConfirma->click();
    for (const auto &[dia, recusa] : {std::pair("29082019", "A data ultrapassa os 105 dias!"),
                                      {"14052019", "Data do Casamento menor que a data de hoje!!"},
                                      {"28082019", ""}}) {
        EXPECT_TRUE(f->txtDtCasamento->hasFocus());
        digita(dia);
        if (*recusa) espera(recusa);
        segue();
    }
    digita("2500");
    espera("Informe a hora corretamente!");
    segue();
    espera("Confirma o Retorno? Todos os dados digitados serão ignorados.", false);
    atalho(Qt::Key_R); // a refused field lets her reach this button
    EXPECT_TRUE(f->isVisible());
    EXPECT_EQ(le("SELECT count(*) FROM CASAMENTO"), "0");
}

TEST_F(JanelaCasamento, RealizaComOQueEstaNaTela)
{
    const qint64 id = completo({{"dt_casamento", QDate(2019, 6, 15)}, {"cd_cart_noiva", 7}, {"nu_regnasci_noiva", 5}}).id;
    const auto f = carregado(id), atrasada = carregado(id);
    f->txtTelNoivo->setText("3322");
    EXPECT_EQ(f->atual().texto("nu_tel_noivo") + f->atual().texto("nu_sequencia"), "332210");
    const auto responde = [this] {
        espera("** Este casamento não está marcado para hoje! **\n\nDeseja mudar a data do casamento para 15/05/2019 ?");
        espera("Confirma realização do casamento do tipo Somente Civil?");
    };
    responde();
    espera("Casamento realizado com sucesso!");
    fechaCobranca();
    f->cmdEfetiva->click();
    EXPECT_EQ(f->txtNuLivro->texto() + '|' + f->txtNumeroMatricula->texto(), "012 B|0123450155 2019 2 00012 045 0000678 13");
    EXPECT_FALSE(f->cmdEfetiva->isEnabled());
    EXPECT_EQ(le("SELECT nu_registro, nu_tel_noivo, nu_comunicnoiva FROM CASAMENTO JOIN CA_COMPLEMENTO USING (nu_sequencia)"),
              "678|3322|40");
    responde();
    espera("Casamento já realizado!!");
    atrasada->cmdEfetiva->click();
}

TEST_F(JanelaCasamento, OReligiosoGuardaADataDaCerimonia)
{
    const auto f = carregado(completo({{"cd_tipo_cas", int(TipoCasamento::Religioso)}}).id);
    f->txtNoRegime->setIndice(0);
    mostra(f.get());
    atalho(Qt::Key_3);
    espera(pedeDataReligiosa);
    atalho(Qt::Key_Z);
    EXPECT_TRUE(f->mskDtInscrReligioso->hasFocus());
    preenche(f->mskDtInscrReligioso, "100519");
    espera("Confirma realização do casamento do tipo Religioso com efeito Civil?\nCelebrado em 10/05/2019.");
    espera("Casamento realizado com sucesso!");
    fechaCobranca();
    atalho(Qt::Key_Z);
    EXPECT_EQ(f->txtCdRegistro->texto() + '|' + f->txtNuLivro->texto(), "000055|002 B AUX");
    EXPECT_EQ(le("SELECT dt_inscr_religioso, no_obs FROM CASAMENTO"), "10/05/2019|Casamento celebrado em: 10/05/2019");

    f->txtObs->setText("Assinado a rogo. Casamento Celebrado em: 10/05/2019. Lido em 10/05/2019."); // as a wedding words it
    f->foca(f->mskDtInscrReligioso);
    digita("11052019");
    espera("Confirma Alteração de Casamento?");
    atalho(Qt::Key_C); // which leaves the date
    EXPECT_EQ(le("SELECT no_obs FROM CASAMENTO"), "Assinado a rogo. Casamento Celebrado em: 11/05/2019. Lido em 10/05/2019.");
    f->cmbTipoCasamento->setIndice(int(TipoCasamento::Civil));
    EXPECT_EQ(f->txtObs->texto(), "Assinado a rogo. Lido em 10/05/2019.");
    f->cmbTipoCasamento->setIndice(int(TipoCasamento::Religioso)); // one arrow key too many, and back
    EXPECT_EQ(f->txtObs->texto(), "Assinado a rogo. Casamento Celebrado em: 11/05/2019. Lido em 10/05/2019.");

    f->mskDtInscrReligioso->clear();
    espera("Confirma Alteração de Casamento?");
    atalho(Qt::Key_C);
    EXPECT_EQ(le("SELECT no_obs FROM CASAMENTO"), "Assinado a rogo. Lido em 10/05/2019.");
}

TEST_F(JanelaCasamento, aCivilMarriageTellsNoDayInChurchAndNoOfficeOfOrigin)
{
    Config.CodServentia = 6000;
    const auto f = abre();
    f->txtDtCasamento->setText("15/05/2019");
    atalho(Qt::Key_3);
    preenche(f->mskDtInscrReligioso, "180519");
    EXPECT_EQ(f->txtObs->texto(), "");

    f->cmbTipoCasamento->setIndice(int(TipoCasamento::EditalDeFora));
    f->txtNoCartorioFora->setText("Ofício de Colatina");
    f->cmbTipoCasamento->setIndice(int(TipoCasamento::Civil));
    EXPECT_EQ(f->atual().tabelas["CA_COMPLEMENTO"]["no_cartorio_fora"], " ");
    f->cmbTipoCasamento->setIndice(int(TipoCasamento::HabilitacaoDeFora)); // she was only passing by
    EXPECT_EQ(f->txtNoCartorioFora->texto(), "Ofício de Colatina");
}

TEST_F(JanelaCasamento, TrocarDeAbaSoConfereOCampoQueElaDeixou)
{
    const auto f = abre();
    f->foca(f->txtNoNoivo);
    espera("Nome do Noivo Obrigatório!");
    atalho(Qt::Key_2);
    EXPECT_TRUE(f->txtNoNoivo->hasFocus());
    digita("jose");
    atalho(Qt::Key_7);
    preenche(f->cmbSituacaoMaeNoivo); // the page's last field
    atalho(Qt::Key_3);
    EXPECT_TRUE(f->cmdEscrituraPacto->hasFocus());
    atalho(Qt::Key_1);
    EXPECT_TRUE(f->txtNoNoivo->hasFocus());
    atalho(Qt::Key_7);
    EXPECT_TRUE(f->txtPaiNoivo->hasFocus());
}

TEST_F(JanelaCasamento, AEscolhaDeUmNaoDesfazAsRespostasDoOutro)
{
    const auto f = abre();
    f->txtNoRegime->setIndice(0);
    const QString escolhido = f->txtNoRegime->texto();
    f->txtIdadeNoivo->setText("72");
    espera("O Noivo tem 70 anos ou mais.\nConfirma Regime de Separação de Bens?");
    espera("Confirmado Regime de Separação de Bens obrigatório!");
    f->cmbEstCivilNoivo->setTexto("viúvo");
    f->txtIdadeNoiva->setText("40");
    f->cmbEstCivilNoiva->setTexto("solteira");
    EXPECT_EQ(f->txtNoRegime->texto(), separacao);
    EXPECT_TRUE(f->SepBensObrig() && !f->txtNoRegime->isEnabled() && f->txtObsSepBens->texto().contains("1.641"));

    f->txtIdadeNoivo->setText("62"); // it was a slip
    f->cmbEstCivilNoivo->setTexto("solteiro");
    EXPECT_TRUE(!f->SepBensObrig() && f->txtNoRegime->isEnabled() && f->txtObsSepBens->texto().isEmpty());
    EXPECT_EQ(f->txtNoRegime->texto(), escolhido);

    for (const auto &[idade, estadoCivil, solteiro] :
         {std::tuple(f->txtIdadeNoivo, f->cmbEstCivilNoivo, "solteiro"), {f->txtIdadeNoiva, f->cmbEstCivilNoiva, "solteira"}}) {
        idade->setText("15");
        estadoCivil->setIndice(-1);
        espera(avisoDaSeparacao);
        estadoCivil->setTexto(solteiro);
    }
    f->cmbEstCivilNoivo->setIndice(-1); // as when he has no judge's leave
    EXPECT_TRUE(f->txtNoRegime->texto() == separacao && !f->txtNoRegime->isEnabled());
    f->cmbEstCivilNoiva->setIndice(-1);
    EXPECT_TRUE(f->txtNoRegime->texto() == escolhido && f->txtNoRegime->isEnabled());
}

TEST_F(JanelaCasamento, OutraDataDeNascimentoRefazAsRegrasDaIdade)
{
    const auto f = abre();
    f->txtNoRegime->setIndice(0);
    const QString parcial = f->txtNoRegime->texto();
    f->foca(f->txtDtNasNoivo);
    digita("10051990");
    segue();
    f->cmbEstCivilNoivo->setTexto("solteiro");
    f->txtNoFilhosNoivo->setText("Um filho");
    const auto corrige = [&](const QString &nascimento) {
        f->foca(f->txtDtNasNoivo);
        digita(nascimento);
        segue();
    };
    espera(avisoDaSeparacao);
    corrige("10052009");
    EXPECT_TRUE(f->cmbSupriIdadeNoivo->isEnabled() && !f->txtNoRegime->isEnabled());
    EXPECT_EQ(f->txtNoRegime->texto(), separacao);
    f->foca(f->cmbEstCivilNoivo);
    const QPoint filhos = f->txtNoFilhosNoivo->mapTo(f.get(), QPoint(6, 6));
    QTest::mouseClick(f->windowHandle(), Qt::LeftButton, {}, filhos); // Enter would lead to the judge's leave
    QApplication::processEvents();
    EXPECT_TRUE(f->txtNoFilhosNoivo->hasFocus());
    corrige("10051989"); // the first one was nearly right
    EXPECT_TRUE(!f->cmbSupriIdadeNoivo->isEnabled() && f->txtNoRegime->isEnabled());
    EXPECT_EQ(f->txtNoRegime->texto() + '|' + f->txtNoFilhosNoivo->texto(), parcial + "|Um filho");

    f->cmbEstCivilNoivo->setTexto("divorciado");
    f->txtJuizCerimoniaNoivo->setText("RUI PAZ");
    espera("O Noivo tem 70 anos ou mais.\nConfirma Regime de Separação de Bens?");
    espera("Confirmado Regime de Separação de Bens obrigatório!");
    corrige("10051939");
    EXPECT_TRUE(f->SepBensObrig());
    corrige("10051959");
    EXPECT_TRUE(!f->SepBensObrig() && f->txtNoRegime->isEnabled());
    EXPECT_EQ(f->txtNoRegime->texto() + '|' + f->txtJuizCerimoniaNoivo->texto(), parcial + "|RUI PAZ");
}

TEST_F(JanelaCasamento, AIdadeQueSeSabeDepoisTambemPedeSuprimento)
{
    const auto f = abre();
    oMinimo(*f);
    f->cmbEstCivilNoiva->setTexto("solteira");
    f->foca(f->txtDtNasNoiva);
    espera(avisoDaSeparacao);
    digita("10052005");
    segue();
    EXPECT_TRUE(f->cmbSupriIdadeNoiva->isEnabled());
    for (const int estado : {f->cmbEstCivilNoiva->indice(), -1}) {
        f->cmbEstCivilNoiva->setIndice(estado);
        espera("A noiva é menor de 16, solteira e não possui Suprimento de Idade.");
        f->cmdConfirma->click();
    }
}

TEST_F(JanelaCasamento, AIdadeSegueADataCorrigidaNoProcessoSemTermo)
{
    const Casamento c = completo({{"dt_processo", QDate(2019, 5, 15)},
                                  {"regime_casamento", separacao},
                                  {"estcivil_noivo", "viúvo"},
                                  {"estcivil_noiva", "solteira"},
                                  {"dt_nasc_noivo", QDate(1945, 1, 1)},
                                  {"dt_nasc_noiva", QDate(1992, 6, 20)},
                                  {"idade_noivo", 74},
                                  {"idade_noiva", 25}}); // the couple had said so
    executa("UPDATE CA_COMPLEMENTO SET cd_sep_bens_obri = 1");
    const auto f = carregado(c.id);
    mostra(f.get());
    const auto corrige = [&](ctlData *data, const QString &nascimento) {
        f->foca(data);
        digita(nascimento);
        segue();
    };
    corrige(f->txtDtNasNoivo, "01011965");
    EXPECT_EQ(f->txtIdadeNoivo->texto() + '|' + f->txtNoRegime->texto(), "54|"); // which only his age had imposed
    EXPECT_FALSE(f->SepBensObrig());
    f->txtNoRegime->setIndice(0);
    const QString escolhido = f->txtNoRegime->texto();

    espera(avisoDaSeparacao);
    corrige(f->txtDtNasNoiva, "20062004");
    EXPECT_EQ(f->txtIdadeNoiva->texto() + '|' + f->txtNoRegime->texto(), "14|" + QString(separacao));
    EXPECT_TRUE(f->cmbSupriIdadeNoiva->isEnabled());
    espera("A noiva é menor de 16, solteira e não possui Suprimento de Idade.");
    f->cmdConfirma->click();
    corrige(f->txtDtNasNoiva, "20061992"); // as it was
    EXPECT_EQ(f->txtIdadeNoiva->texto() + '|' + f->txtNoRegime->texto(), "25|" + escolhido);
}

TEST_F(JanelaCasamento, ORegimeImpostoAQuemNaoEMenorEPedidoDeNovo)
{
    const Casamento c = completo({{"dt_processo", QDate(2019, 5, 15)},
                                  {"regime_casamento", separacao},
                                  {"estcivil_noiva", "solteira"},
                                  {"dt_nasc_noiva", QDate(2002, 5, 1)},
                                  {"idade_noiva", 17}});
    for (const char *resposta : {"consenti_noiva = 0, supri_con_noiva = 1, cd_sep_bens_obri = 0",
                                 "consenti_noiva = 2, no_tutor_noiva = 'IVO SÁ', cd_sep_bens_obri = 1"}) {
        executa(QString("UPDATE CA_COMPLEMENTO SET ") + resposta);
        const auto f = carregado(c.id);
        mostra(f.get());
        f->foca(f->txtDtNasNoiva);
        digita("01051992");
        segue();
        EXPECT_EQ(f->txtIdadeNoiva->texto() + '|' + f->txtNoRegime->texto(), "27|") << resposta;
        EXPECT_FALSE(f->SepBensObrig()) << resposta;
    }

    const auto novo = abre();
    oMinimo(*novo);
    novo->txtNoRegime->setIndice(0);
    const QString escolhido = novo->txtNoRegime->texto();
    novo->txtDtNasNoiva->setText("01052002");
    novo->txtIdadeNoiva->setText("17");
    novo->cmbEstCivilNoiva->setTexto("solteira");
    novo->cmbEmancipada->setTexto("Não");
    novo->cmbConsentimentoNoiva->setTexto("Tutor");
    novo->txtNoTutorNoiva->setText("IVO SÁ");
    espera(avisoDaSeparacao);
    novo->foca(novo->txtDocTutorNoiva);
    EXPECT_TRUE(novo->txtNoRegime->texto() == separacao && novo->txtNoRegime->isEnabled());
    novo->foca(novo->txtDtNasNoiva);
    digita("01051992");
    segue();
    EXPECT_EQ(novo->txtNoRegime->texto(), escolhido);
}

TEST_F(JanelaCasamento, MenoresPrecisamDeSuprimentoOuConsentimento)
{
    const auto f = abre();
    oMinimo(*f);
    f->txtIdadeNoiva->setText("15");
    f->foca(f->txtNoNoiva);
    espera(avisoDaSeparacao);
    preenche(f->cmbEstCivilNoiva, "s");
    EXPECT_TRUE(f->SepBensObrig());
    preenche(f->cmbSupriIdadeNoiva, "N");
    espera("Não é possível prosseguir com o cadastro deste processo!\n"
           "A noiva é menor de 16, solteira e não possui Suprimento de Idade.");
    segue();
    EXPECT_TRUE(f->txtNoNoiva->hasFocus());
    EXPECT_EQ(f->cmbEstCivilNoiva->indice(), -1);
    QTest::mouseClick(f->Label46, Qt::LeftButton);
    EXPECT_TRUE(f->txtNoRegime->isEnabled());

    f->txtIdadeNoiva->setText("17");
    preenche(f->cmbEstCivilNoiva, "s");
    preenche(f->cmbEmancipada, "N");
    preenche(f->cmbConsentimentoNoiva, "N");
    preenche(f->cmbSupriConsentimentoNoiva, "S");
    espera(avisoDaSeparacao);
    segue();
    EXPECT_TRUE(!f->txtNoRegime->isEnabled() && !f->SepBensObrig());
}

TEST_F(JanelaCasamento, AlterarNaoMudaMaisNada)
{
    Config.CodServentia = 5599;
    const auto especial = abre(AcaoRegistro::Especial);
    oMinimo(*especial);
    especial->cmbTipoCasamento->setIndice(-1);
    espera("Selecione o Tipo de Casamento!!");
    especial->cmdConfirma->click();
    especial->cmbTipoCasamento->setIndice(int(TipoCasamento::Civil));
    espera("O nro. do Processo não pode ser zero!");
    especial->cmdConfirma->click();
    for (const auto &[campo, texto] :
         std::initializer_list<std::pair<QWidget *, QString>>{{especial->txtNuProcesso, "1.234"},
                                                              {especial->txtCdRegistro, "9"},
                                                              {especial->txtNuLivro, "001 B"},
                                                              {especial->txtNuFolha, "002"},
                                                              {especial->cmbTipoCasamento, "Somente Civil"},
                                                              {especial->txtNoRegime, "Não consta"},
                                                              {especial->txtDtNasNoivo, "01/02/1950"},
                                                              {especial->cmbEstCivilNoivo, "solteiro"},
                                                              {especial->cmbEstCivilNoiva, "solteira"},
                                                              {especial->txtObs, QString("texto ").repeated(75)},
                                                              {especial->txtEnderPaiNoivo, "Rua A"},
                                                              {especial->txtMaeNoivo, QString(70, 'M')},
                                                              {especial->txtNoProfissPaiNoiva, "pedreiro"}})
        escreve(campo, texto);
    espera("Confirma Inclusão de Casamento Especial?");
    espera("Casamento Especial cadastrado com sucesso");
    especial->cmdConfirma->click();
    especial->descarrega();
    executa("UPDATE CA_PAIS SET pai_noiva_falecido = 2");
    executa("UPDATE CASAMENTO SET idade_noiva = 17, estcivil_noivo = 'Solteiro,'");
    executa("UPDATE CA_COMPLEMENTO SET consenti_noiva = NULL, consenti_noivo = 2, no_tutor_noivo = 'IVO'");
    executa("UPDATE CA_TESTEMUNHAS_PROCESSO SET no_testemunha1 = 'LEO', idade1 = 30, no_testemunha2 = 'TOM', idade2 = 30");
    Casamento esperado = leCasamento(10);
    EXPECT_EQ(esperado.processo(), 1234);

    const auto f = carregado(10);
    mostra(f.get());
    EXPECT_EQ(f->txtMaeNoivo->texto().size(), 70);
    EXPECT_FALSE(f->SepBensObrig());
    preenche(f->txtTelNoiva, "3322");
    espera("Abre tela Dados Adicionais?");
    preenche(f->cmdTestProcesso);
    atende<frmTestemunhasDoProcesso>([](auto &t) { t.close(); });
    segue();
    volta(*f);
    preenche(f->cmdConfirma);
    executa("UPDATE CA_COMPLEMENTO SET dt_envio_promotor = '2019-05-14'"); // another workstation, meanwhile
    espera("Confirma Alteração de Casamento?");
    segue();
    esperado.tabelas["CASAMENTO"]["nu_tel_noiva"] = "3322 ";
    esperado.tabelas["CA_COMPLEMENTO"]["dt_envio_promotor"] = QDate(2019, 5, 14);
    const Casamento gravado = leCasamento(10);
    for (const auto &[tabela, linha] : gravado.tabelas.asKeyValueRange())
        for (const auto &[coluna, valor] : linha.asKeyValueRange())
            EXPECT_EQ(valor.toString(), esperado.tabelas[tabela][coluna].toString()) << qPrintable(coluna);
}

TEST_F(JanelaCasamento, HabilitacaoDeForaPorEnganoGanhaOsNumerosDaqui)
{
    const auto f = carregado(completo({{"cd_tipo_cas", 4}}).id);
    f->cmbTipoCasamento->setTexto("Somente Civil");
    espera("Confirma Alteração de Casamento?");
    f->cmdConfirma->click();
    EXPECT_EQ(f->txtNuProcesso->texto() + '|' + f->txtNuEdital->texto(), "101|321");
}

TEST_F(JanelaCasamento, UmaAlteracaoRecusadaNaoFechaAJanela)
{
    const auto f = carregado(completo().id);
    f->show();
    f->txtIdadeMaeNoiva->setText("111");
    espera("Confirma Alteração de Casamento?");
    espera("Idade da mãe da noiva está incorreta!");
    f->cmdRetorna->click();
    EXPECT_TRUE(f->isVisible());
    f->descarrega();
}

TEST_F(JanelaCasamento, NemRetornarGravaOQueOCampoRecusa)
{
    const auto f = carregado(completo({{"dt_nasc_noivo", QDate(1990, 3, 2)}}).id);
    mostra(f.get());
    const auto recusa = [&](QWidget *campo, const char *digitado, const QStringList &avisos) {
        clsJanela::foca(campo);
        digita(digitado);
        for (const QString &aviso : avisos) espera(aviso);
        atalho(Qt::Key_R);
        EXPECT_TRUE(f->isVisible() && campo->hasFocus()) << qPrintable(campo->objectName());
    };
    const QDate dia = f->txtDtCasamento->data();
    const QString antes = le("SELECT * FROM CASAMENTO JOIN CA_PAIS USING (nu_sequencia)");
    recusa(f->txtDtCasamento, "31022019", {"Informe uma data de casamento válida!"});
    f->txtDtCasamento->setData(dia);
    recusa(f->mskDtNasciPais[0], "31021960", {"Data de Nascimento inválida!!!"});
    recusa(f->txtDtNasNoivo, "31021990", {"Data de nascimento do noivo está incorreta"});
    espera("Confirma Alteração de Casamento?");
    espera("Data de nascimento do noivo está incorreta");
    atalho(Qt::Key_R); // his date is compulsory
    EXPECT_EQ(le("SELECT * FROM CASAMENTO JOIN CA_PAIS USING (nu_sequencia)"), antes);
    digita("020390");
    clsJanela::foca(f->mskDtNasciPais[0]);
    digita("010160");
    segue();
    EXPECT_EQ(f->mskDtNasciPais[0]->texto(), "01/01/1960");
    f->descarrega();
}

TEST_F(JanelaCasamento, anOldMarriageGetsItsSexesThoughTheBookTellsNoMore)
{
    Casamento copiado =
        noivos({{"nu_registro", 9}, {"nu_livro", "001 B"}, {"nu_folha", "002"}, {"regime_casamento", "Comunhão de Bens"}});
    ASSERT_TRUE(incluiSegundaVia(copiado));
    const auto f = carregado(copiado.id);
    mostra(f.get());
    preenche(f->cmbSexo1, "M");
    preenche(f->cmbSexo2, "F"); // past his birth date and both civil statuses
    espera("Confirma Alteração de Casamento?");
    f->cmdConfirma->click();
    const QString colunas = "SELECT sexo1, sexo2, dt_nasc_noivo, estcivil_noivo, estcivil_noiva FROM CASAMENTO";
    EXPECT_EQ(le(colunas), "0|1|||");

    f->txtDtNasNoivo->setText("02/03/1950");
    espera("Confirma Alteração de Casamento?");
    f->cmdConfirma->click();
    clsJanela::foca(f->txtDtNasNoivo);
    f->txtDtNasNoivo->clear();
    espera("Data de nascimento do noivo está incorreta"); // the book tells it
    segue();
    EXPECT_TRUE(f->txtDtNasNoivo->hasFocus());
    f->descarrega();
}

TEST_F(JanelaCasamento, OsBotoesSeguemDireitoEEstado)
{
    Casamento c = completo();
    const auto ligados = [&] {
        const auto f = carregado(c.id);
        QString letras;
        for (const auto &[campo, letra] : {std::pair<QWidget *, char>{f->txtNoNoivo, 'T'},
                                           {f->cmdConfirma, 'C'},
                                           {f->cmdEfetiva, 'Z'},
                                           {f->cmdRegistraAto, 'O'},
                                           {f->cmdDocumentos, 'V'}})
            if (campo->isEnabled()) letras += letra;
        return letras;
    };
    EXPECT_EQ(ligados(), "TCZOV");
    for (QString *direito : {&Acesso.CaAlteraRegistros, &Acesso.CaEfetiva, &Acesso.CaImpriCertidao}) *direito = "N";
    EXPECT_EQ(ligados(), "OV");
    realizaCivil(c);
    EXPECT_EQ(ligados(), "O");
    for (QString *direito : {&Acesso.CaAlteraRegistros, &Acesso.CaEfetiva, &Acesso.CaImpriCertidao}) *direito = "S";
    EXPECT_EQ(ligados(), "TCOV");
    executa("UPDATE CASAMENTO SET cd_situacao_termo = 1");
    EXPECT_EQ(ligados(), "T");
    EXPECT_FALSE(nova<frmCasamento>()->carrega(99));
}

TEST_F(JanelaCasamento, OTipoSoTrocaAObservacaoQueNaoEDoEscrevente)
{
    Config.ObsCasaRelig = "Com efeito civil.";
    const auto f = abre();
    f->cmbTipoCasamento->setIndice(int(TipoCasamento::Religioso));
    EXPECT_EQ(f->txtObs->texto(), "Com efeito civil.");
    EXPECT_TRUE(f->txtNoIgreja->isEnabled() && !f->txtJuizDePaz->isEnabled());
    f->cmbTipoCasamento->setIndice(int(TipoCasamento::Conversao));
    EXPECT_EQ(f->txtObs->texto(), "");
    f->txtObs->setText("Dela.");
    f->cmbTipoCasamento->setIndice(int(TipoCasamento::Religioso));
    EXPECT_EQ(f->txtObs->texto(), "Dela.");

    oMinimo(*f);
    f->cmbTipoCasamento->setIndice(int(TipoCasamento::HabilitacaoDeFora));
    EXPECT_TRUE(visivel(f->txtNoCartorioFora) && f->txtNoIgreja->isEnabled()); // they may marry in church
    espera("Confirma inclusão de Casamento?");
    espera("Cadastro de Habilitação de Fora executado com sucesso!");
    f->cmdConfirma->click();
}

TEST_F(JanelaCasamento, OCartorioDaOutraEdicaoHabilitaNaEntrada)
{
    Config.CodServentia = 5626;
    executa("UPDATE CA_SISTEMA SET nu_controle = 42");
    const auto f = abre();
    oMinimo(*f);
    espera("Confirma inclusão de Casamento?", false);
    espera("Inclusão não efetuada");
    f->cmdConfirma->click();
    espera("Confirma inclusão de Casamento?");
    espera("101");
    espera("Habilita processo agora?");
    espera("Processo Habilitado com sucesso");
    espera(recomendacoes);
    espera("Deseja informar o Número do papel de Segurança?", false);
    atende<frmDocCasamento>([](frmDocCasamento &papeis) { papeis.Command1->click(); });
    Acesso.CaImpriCertidao = "N";
    f->cmdConfirma->click();
    EXPECT_EQ(f->txtNuControle->texto() + f->txtObs->texto() + f->mskDtRetornoPromotor->texto(), "000042//15/05/2019");
    EXPECT_EQ(le("SELECT dt_envio_promotor, dt_retorno_promotor, dt_habilitacao FROM CASAMENTO JOIN CA_COMPLEMENTO "
                 "USING (nu_sequencia)"),
              "15/05/2019|15/05/2019|15/05/2019");
    EXPECT_LE(f->minimumSizeHint().width(), 1350); // also with this office's control and box numbers
}

TEST_F(JanelaCasamento, AAgendaMostraUmAnoEVoltaParaAData)
{
    const auto f = abre();
    atende<frmAgendaCA>([](frmAgendaCA &agenda) {
        EXPECT_EQ(agenda.txtDtFinal->texto(), "14/05/2020");
        agenda.cmdRetornar->click();
    });
    QTest::keyClick(f->txtDtCasamento, Qt::Key_F2);
    EXPECT_EQ(f->focusWidget(), f->txtDtCasamento);
}

TEST_F(JanelaCasamento, AsListasEntregamAosCampos)
{
    executa("INSERT INTO CA_REGIME (no_regime) VALUES ('Dotal')");
    const auto f = abre();
    preenche(f->txtNoRegime);
    atende<frmRegime>([](frmRegime &lista) {
        escreve(lista.ListBox1, "Dotal");
        QTest::keyClick(lista.ListBox1, Qt::Key_Return);
    });
    atende<frmPactoNupcial>([](frmPactoNupcial &pacto) {
        pacto.txtLivroCartBens->setText("7");
        pacto.close();
    });
    tecla(Qt::Key_Asterisk, Qt::KeypadModifier);
    volta(*f);
    EXPECT_TRUE(QTest::qWaitFor([&] { return f->txtDtCasamento->hasFocus(); }));
    const Casamento c = f->atual();
    EXPECT_EQ(c.texto("regime_casamento") + c.tabelas["CA_COMPLEMENTO"]["livro_cart_bens"].toString(), "Dotal7 ");

    volta(*f);
    f->txtNoNoivo->setText("JOSE");
    preenche(f->txtNomeAdotadoNoivo, QString(120, 'x'));
    EXPECT_EQ(f->txtNomeAdotadoNoivo->texto(), QString(100, 'X'));
}

TEST_F(JanelaCasamento, F2AbreAListaDoCampo)
{
    const auto f = abre();
    oMinimo(*f);
    const std::pair<ctlTexto *, const char *> casos[] = {
        {f->txtEscrivao, "frmEscreventes"},          {f->txtJuizDePaz, "frmJuizDePaz"},
        {f->txtLocalCerimonia, "frmLocalCerimonia"}, {f->txtCodCivil, "frmCodigoCivil"},
        {f->txtCartHabilitNoiva, "frmCartorios"},    {f->txtCidadeResNoivo, "frmCidade"},
        {f->txtNaturalMaeNoiva, "frmCidade"},        {f->txtNoProfissPaiNoivo, "frmProfissao"}};
    for (const auto &caso : casos) {
        f->foca(caso.first);
        atende<clsJanela>([&](clsJanela &lista) {
            EXPECT_EQ(lista.objectName(), caso.second);
            lista.descarrega();
        });
        tecla(Qt::Key_F2);
        volta(*f);
    }
    f->foca(f->txtCartHabilitNoiva);
    executa("UPDATE SISTEMA_CARTORIOS SET cidade_cartorio = 'Serra ', estado_cartorio = 'ES' WHERE ID = 7");
    digita("7");
    segue();
    EXPECT_EQ(f->txtNomeCartHabilitNoiva->texto(), "OUTRO,Serra,ES");
}

TEST_F(JanelaCasamento, ONoivoVemDoSeuNascimento)
{
    executa("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, dt_nascimento, cd_sexo, no_cidade, "
            "no_estado) VALUES (7, 12, '012 A', '034', 'RUI LIMA ', '05/05/2004', 0, 'Serra ', 'ES')");
    executa("INSERT INTO NA_PAIS (ID, no_pai, no_mae) VALUES (7, '" + QString(70, 'P') + "', 'EVA LIMA ')");
    const auto f = abre();
    f->txtNoNoivo->setText("OUTRO");
    f->txtNoExNoivo->setText("O EX DELA");
    f->foca(f->txtNoNoivo);
    const auto escolheRui = [this] {
        atende<frmQualPesquisa>([this](frmQualPesquisa &escolha) {
            atende<frmPesquisa>([](frmPesquisa &) {
                digita("rui");
                tecla(Qt::Key_L, Qt::AltModifier);
                tecla(Qt::Key_F2);
            });
            escolha.Command2->click();
        });
        espera("Confirma estas informações para o Noivo?");
    };
    escolheRui();
    espera(avisoDaSeparacao); // he is 15
    tecla(Qt::Key_F2);
    const Casamento c = f->atual();
    QStringList lidos;
    for (const char *coluna : {"no_noivo", "estcivil_noivo", "idade_noivo", "nu_regnasci_noivo", "cd_cart_noivo"})
        lidos << c.texto(coluna);
    EXPECT_EQ(lidos.join('|'), "RUI LIMA|solteiro|15|12|6");
    EXPECT_EQ(f->txtPaiNoivo->texto() + f->txtNoExNoivo->texto(), QString(70, 'P') + "O EX DELA");

    f->txtNomeAdotadoNoivo->setText("RUI LIMA  (SEM ALTERAÇÃO)"); // as a former marriage has it
    volta(*f);
    digita("RUI SÁ");
    f->foca(f->cmbSexo1);
    EXPECT_EQ(f->txtNomeAdotadoNoivo->texto(), "RUI SÁ  (SEM ALTERAÇÃO)");

    for (ctlTexto *nome : {f->txtNoNoivo, f->txtNomeAdotadoNoivo}) nome->setText("RUI LMIA"); // a slip, and its copy
    f->foca(f->cmdPesquisaNaNoivo);
    escolheRui();
    espera(avisoDaSeparacao);
    f->cmdPesquisaNaNoivo->click();
    volta(*f);
    f->foca(f->cmbSexo1);
    EXPECT_EQ(f->txtNoNoivo->texto() + '|' + f->txtNomeAdotadoNoivo->texto(), "RUI LIMA|RUI LIMA");
}

TEST_F(JanelaCasamento, OModeloLevaOsSelosEAsAverbacoesMarcadas)
{
    Casamento c = completo();
    realizaCivil(c);
    executa(
        "INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, NU_TERMO, NU_LIVRO, DT_LANCTO) VALUES "
        "('ABC00001', '19', 7, 1, '000678', '012 B', '2019-05-15'), ('ABC00002', '19', 7, 1, '000678', '012 B', '2019-05-01')");
    executa("INSERT INTO AV_CADASTRO (cd_destino, id_destino, NOME_AVB, DT_AVB, TEXTO_AVB) VALUES "
            "(2, 10, 'Separação Judicial', '2019-05-01', 'separados'), (2, 10, 'Retificação', '2019-05-02', 'retificado'), "
            "(2, 10, 'Reconciliação', '2019-05-03', 'reconciliados')");
    const auto f = carregado(c.id);
    EXPECT_EQ(f->selos.listados().size(), 2);
    EXPECT_EQ(f->averbacoes.marcadas(), QStringList{"retificado"});

    Caminhos::criaPasta(pastaModelos() + "Casamento");
    clsArquivoTexto modelo(pastaModelos() + "Casamento\\0.rtf", clsArquivoTexto::Cria);
    modelo.linha("{\\rtf1 <%casamento.no_noiva%>; <%fxSelosCA%>}");
    ASSERT_TRUE(modelo.fecha());
    espera(recomendacoes);
    espera("Deseja informar o Número do papel de Segurança?", false);
    atende<frmIndicaTermos>([](frmIndicaTermos &m) {
        segue(); // on the first model
        m.descarrega();
    });
    f->cmdDocumentos->click();
    ASSERT_EQ(iniciados.size(), 1);
    const QByteArray texto = documentoAberto(iniciados[0]);
    EXPECT_TRUE(texto.contains("ANA REIS; ") && texto.contains("ABC00001") && !texto.contains("ABC00002")) << texto.data();

    ObrigaMarcarSelo = 2;
    f->lstSelo->marca(0, false);
    espera(recomendacoes);
    espera("Marque o(s) selo(s) a ser(em) impresso(s)!");
    f->cmdDocumentos->click();
}

TEST_F(JanelaCasamento, OQueMudouNumaJanelaPequenaNaoSaiSemAviso)
{
    Casamento c = completo();
    realizaCivil(c);
    const auto f = carregado(c.id);
    mostra(f.get());
    for (QPushButton *botao : {f->cmdTestProcesso, f->cmdEscrituraPacto, f->cmdComunicacoes[0]}) {
        atende<clsJanela>([](clsJanela &pequena) {
            mostra(&pequena);
            digita("7");
            pequena.close();
        });
        botao->click();
        espera(recomendacoes);
        espera("Há dados digitados que não foram gravados e não sairão no documento. Continua?", false);
        f->cmdDocumentos->click();
        espera("Confirma Alteração de Casamento?");
        f->cmdConfirma->click();
        EXPECT_FALSE(f->digitadoPorGravar());
        volta(*f);
    }
}

TEST_F(JanelaCasamento, OPactoPerguntaSeASeparacaoEObrigatoria)
{
    Config.CodServentia = 5599;
    const auto f = carregado(completo({{"regime_casamento", "Separação de Bens "}}).id);
    mostra(f.get());
    f->ssAbas->setCurrentIndex(2);
    for (const bool obrigatoria : {true, false}) {
        espera("A Separação de Bens é obrigatória?", obrigatoria);
        atende<frmPactoNupcial>([](frmPactoNupcial &pacto) { pacto.close(); });
        f->cmbVivemJuntos->setEnabled(obrigatoria);
        f->cmdEscrituraPacto->click();
        EXPECT_EQ(f->SepBensObrig(), obrigatoria);
        EXPECT_EQ(f->focusWidget()->objectName(), obrigatoria ? "cmbVivemJuntos" : "cmdTestProcesso");
    }
}

TEST_F(JanelaCasamento, OsAssentosAnterioresSaoGravadosComOProcesso)
{
    const qint64 id = completo({{"cd_cart_intranet_noivo1", 23456}}).id; // the national list lacks it
    const auto f = carregado(id);
    mostra(f.get());
    atende<frmComunicNoivo>([](frmComunicNoivo &j) {
        j.nascimento.codigo->setText("7");
        j.close();
    });
    f->cmdComunicacoes[0]->click();
    EXPECT_EQ(f->focusWidget(), f->txtPaiNoivo);
    espera("Confirma Alteração de Casamento?");
    f->cmdConfirma->click();
    EXPECT_EQ(le("SELECT cd_cart_noivo, cd_cart_intranet_noivo1 FROM CASAMENTO"), "7|23456");
}

TEST_F(JanelaCasamento, AsTestemunhasDeUmaSegundaViaVemInteiras)
{
    const qint64 id = completo().id;
    executa("UPDATE CA_TESTEMUNHAS SET qualif_testemunhas = 'LEO e TO', compl_qualif_testemunhas = 'MAS '");
    const auto f = carregado(id);
    EXPECT_EQ(f->txtQualifTestemunhas->texto().trimmed(), "LEO e TOMAS");
    f->txtQualifTestemunhas->setText("LEO e\nIVO");
    espera("Confirma Alteração de Casamento?");
    f->cmdConfirma->click();
    EXPECT_EQ(le("SELECT qualif_testemunhas || compl_qualif_testemunhas FROM CA_TESTEMUNHAS"), "LEO e IVO");
}

TEST_F(JanelaCasamento, AsTestemunhasSaoGravadasAntesDosModelos)
{
    Config.CodServentia = 5625;
    const auto f = carregado(completo().id);
    atende<frmTestemunhasDoProcesso>([this](frmTestemunhasDoProcesso &t) {
        t.testemunhas[0].nome->setText("LEO");
        atende<frmIndicaTermos>([this](frmIndicaTermos &m) {
            EXPECT_EQ(le("SELECT no_testemunha1 FROM CA_TESTEMUNHAS_PROCESSO"), "LEO");
            m.descarrega();
        });
        t.cmdImprimir->click();
        t.close();
    });
    f->cmdTestProcesso->click();
    EXPECT_EQ(f->lblTeste1->text(), "LEO");
}

TEST_F(JanelaCasamento, OSeloReservadoSegueOProcessoAteONovoTermo)
{
    ReservaSelo = 1;
    executa("UPDATE SE_ATOS SET VALOR_EMOL = 0, VALOR_FISCALIZACAO = 0, VR_RUDAVEL = 0, valor_ato = 0, tipo_selo = 4, "
            "qtde_selo = 1"); // nothing to pay
    executa("INSERT INTO SE_LOTES (cd_lote, ano_cad, CD_TIPO, cd_situacao, CD_SERIE, selo_inicial, selo_final) "
            "VALUES (7, '19', 4, 0, 'ABC', 1, 20)");
    for (int n = 1; n <= 20; ++n)
        executa(QString("INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, cd_ato) VALUES ('ABC%1', '19', 7, 0, 0)")
                    .arg(n, 5, 10, QChar('0')));
    const qint64 id = completo().id;
    respondeSemTela = [roteiro = respondeSemTela](const QString &texto) {
        return texto.startsWith("Sem valor") ? QVariant(true) : roteiro(texto);
    };
    atende<frmSelos>([this](frmSelos &s) {
        s.optGrupo->setChecked(true);
        s.txtCodGrupo->setText("57");
        s.cmdPesquisaGrupo->click();
        espera("Confirma o Lançamento?");
        espera("Ativação feita com sucesso !");
        espera("Deseja emitir o Recibo?", false);
        s.cmdAtivaSelos->click();
        s.descarrega();
    });
    carregado(id)->cmdRegistraAto->click();
    EXPECT_EQ(le("SELECT NU_TERMO, NU_LIVRO FROM SE_SELOS WHERE NU_SELO = 'ABC00001'"), "000321|3");

    const auto realiza = [&] { // no second charge opens
        const auto f = carregado(id);
        espera("Confirma realização do casamento do tipo Somente Civil?");
        espera("Casamento realizado com sucesso!");
        f->cmdEfetiva->click();
        return f->txtNumeroMatricula->texto() + '|' + f->selos.marcados().value(0).numero;
    };
    EXPECT_EQ(realiza(), "0123450155 2019 2 00012 045 0000678 13|ABC00001");
    const auto anula = nova<frmAnulaTermoCA>();
    anula->txtNuProcesso->setText("101");
    anula->cmdLocalizar->click();
    anula->chkPreserva->click();
    espera("Anula o termo preservando o Nro.de Processo?");
    espera("Termo anulado!\nProcesso LIBERADO para nova realização!");
    anula->cmdCancela->click();
    EXPECT_EQ(realiza(), "0123450155 2019 2 00012 046 0000679 11|ABC00001");
    EXPECT_FALSE(carregado(id + 1)->cmdConfirma->isEnabled()); // the row that keeps the annulled term
}
