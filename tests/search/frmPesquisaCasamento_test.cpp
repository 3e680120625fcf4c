#include "birth/frmNascimento.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "fees_seals/frmQualPesquisaReutilizaSelo.h"
#include "marriage/frmCasamento.h"
#include "marriage/frmComunicNoiva.h"
#include "marriage/frmSegundaViaCasamento.h"
#include "pesquisa.h"
#include "reference/CamposPessoa.h"
#include "reference/frmCartorios.h"
#include "reference/frmQualPesquisa.h"
#include "reference/frmQualPesquisaPais.h"
#include "search/frmMostraAvbNasPesquisas.h"
#include "search/frmPesquisa.h"
#include "search/frmPesquisaCasamento.h"
#include "search/frmPesquisaUnificada.h"

class PesquisaCasamento : public Escritorio {
protected:
    PesquisaCasamento()
    {
        le("INSERT INTO CASAMENTO (nu_sequencia, nu_processo, cd_tipo_cas, dt_casamento, nu_registro, nu_livro, nu_folha, "
           "no_noivo, dt_nasc_noivo, no_noiva, no_noiva_casada, dt_nasc_noiva, nu_edital, nu_livro_edital, nu_folha_edital, "
           "no_obs, endereco_noiva, nacionalidade_noivo, estcivil_noivo, tela) VALUES "
           "(1, 12, 0, '2015-04-10', 123, '5 B', '034', 'JOSE LIMA ', '1990-05-10', 'EVA REIS ', 'EVA REIS LIMA ', "
           "'1992-08-20', 9, '1 D', '002', 'Ver livro 2', 'Rua A ', 'portuguesa', 'solteiro', 0), "
           "(2, 13, 1, '2019-06-20', 0, NULL, NULL, 'JOSUE SA', NULL, 'ANA PAZ', ' ', NULL, 45, '2 D', 7, '//', NULL, NULL, "
           "NULL, 0), "
           "(3, NULL, 0, '1987-09-12', 77, '1 B', '001', 'JOAO REIS', NULL, 'IDA SA', NULL, NULL, NULL, NULL, NULL, NULL, NULL, "
           "NULL, NULL, 1)");
        le("INSERT INTO CA_COMPLEMENTO (nu_sequencia, no_noivo_casado, bairro_noiva, dt_envio_promotor) "
           "VALUES (1, 'JOSE LIMA  (SEM ALTERAÇÃO)', 'Praia', '2015-03-01')");
        le("INSERT INTO CA_PAIS (nu_sequencia, no_pai_noiva, pai_noiva_falecido, no_mae_noiva, mae_noiva_falecida, "
           "DT_NASCI_MAE_NOIVA) VALUES (1, 'RUI REIS', 2, 'LIA REIS', 1, '1970-01-31')");
    }
    static QString acha(frmPesquisaCasamento &j)
    {
        j.cmdLocalizar->click();
        QStringList noivos;
        for (int i = 0; i < j.Browse->linhas(); ++i) noivos << j.Browse->celula(i, 1);
        return noivos.join(", ");
    }
    /// The clerk finds that marriage in the search that opens next, and presses F2.
    void escolhe(qint64 sequencia, const std::function<void()> &antes = {})
    {
        atende<frmPesquisaCasamento>([=](frmPesquisaCasamento &j) {
            localizaPelaChave(j, sequencia);
            if (antes) antes();
            tecla(Qt::Key_F2);
        });
    }
    static Pessoa pessoa(const char *codigo, qint64 sequencia = 1)
    {
        return pessoaDoCasamento(sequencia, entregaDe(Banco::CA, codigo)).value();
    }
};

TEST_F(PesquisaCasamento, findsBySpouseNumberAndPeriod)
{
    const auto j = janela<frmPesquisaCasamento>();
    const auto detalhes = [&] { return j->txtNuTermo->texto() + j->Label6[2]->text() + j->txtDtCasamento->texto(); };
    mostra(j.get());
    EXPECT_FALSE(visivel(j->optNuControle));
    digita("jos");
    EXPECT_EQ(acha(*j), "JOSE LIMA, JOSUE SA");
    EXPECT_EQ(detalhes() + j->txtDtEnvioPromotor->texto(), "000123Casamento realizado  em10/04/201501/03/2015");
    fotografa(j.get(), "frmPesquisaCasamento-achados");
    tecla(Qt::Key_Down);
    EXPECT_EQ(detalhes(), "000000Casamento a realizar em20/06/2019");

    j->txtPesquisa->setText("JO");
    j->cmbOrdernarPor->setTexto("Nome da Noiva");
    EXPECT_EQ(acha(*j), "JOSUE SA, JOSE LIMA, JOAO REIS");
    le("UPDATE CASAMENTO SET nu_registro = NULL WHERE nu_sequencia = 2");
    j->cmbSituacao->setTexto("Não Realizados");
    EXPECT_EQ(acha(*j), "JOSUE SA");

    j->cmbSituacao->setTexto("Realizados");
    j->optDtCasamento->setChecked(true);
    j->txtDtInicial->setText("01/01/2015");
    espera("Digite as datas corretamente!!");
    j->cmdLocalizar->click();
    j->txtDtFinal->setText("31/12/2019");
    EXPECT_EQ(acha(*j), "JOSE LIMA");

    j->optIndiceRegistro->setChecked(true); // whatever its situation, but of the chosen type
    j->txtPesquisa->setText("2");
    EXPECT_EQ(acha(*j), "JOSUE SA");
    j->cmbTipoCasamento->setTexto("Somente Civil");
    EXPECT_EQ(acha(*j), "");
    EXPECT_EQ(j->txtNuTermo->texto() + j->txtNuLivro->texto() + j->txtDtCasamento->texto(), "00__/__/____");

    j->SSTab1->setCurrentIndex(1);
    j->cmbCampo->setTexto("Nome do Noivo");
    j->cmbCondicao->setIndice(4);
    j->txtValor->setText("REIS");
    j->cmdAdicionar->click();
    EXPECT_EQ(j->listCondicoes->texto(0), "a.no_noivo LIKE '%REIS%'");
    EXPECT_EQ(acha(*j), "JOAO REIS"); // it has no satellite rows
}

TEST_F(PesquisaCasamento, oneOfficeFindsItsControlNumbers)
{
    Config.CodServentia = 5626;
    le("UPDATE CASAMENTO SET NU_CONTROLE = 88 WHERE nu_sequencia = 2");
    const auto j = janela<frmPesquisaCasamento>();
    j->optNuControle->setChecked(true);
    j->txtPesquisa->setText("88");
    EXPECT_EQ(acha(*j), "JOSUE SA");
    EXPECT_EQ(j->Browse->celula(0, 4) + j->Label7->text(), "88Envio ao Promotor");
}

TEST_F(PesquisaCasamento, eachCodeGetsTheNamesThatItsRecordNeeds)
{
    le("UPDATE CA_COMPLEMENTO SET no_noivo_casado = 'JOSE LIMA REIS'");
    const struct {
        const char *codigos, *valores; // name, adopted name, civil status, partner, term of the marriage as her record
    } casos[] = {
        {"NAMÃE", "EVA REIS LIMA|-|casada|JOSE LIMA REIS|-"},
        {"NAPAI", "JOSE LIMA REIS|-|casado|EVA REIS LIMA|-"},
        {"OHO", "JOSE LIMA REIS|-||EVA REIS LIMA|123"},
        {"OMU", "EVA REIS LIMA|-|casada|JOSE LIMA|123"},
        {"CHO", "JOSE LIMA|JOSE LIMA REIS||EVA REIS LIMA|123"},
        {"CMU", "EVA REIS|-||JOSE LIMA REIS|123"},
        {"AVBCA Pedido", "JOSE LIMA|JOSE LIMA REIS||EVA REIS|-"},
        {"TOHO", "JOSE LIMA REIS|-||EVA REIS|-"},
        {"TOMU", "EVA REIS LIMA|-||JOSE LIMA|-"},
        {"DECLOHO AHO IHO AUSPAI EMAPAI INTPAI TCHO TNPAI TOPAI TONHO", "JOSE LIMA REIS|-||EVA REIS LIMA|-"},
        {"DECLOMU AMU IMU AUSMAE EMAMAE INTMAE TCMU TNMAE TOMAE TONMU", "EVA REIS LIMA|-||JOSE LIMA REIS|-"},
    };
    for (const auto &caso : casos)
        for (const QString &codigo : QString(caso.codigos).split(' ')) {
            const Pessoa p = pessoa(qUtf8Printable(codigo));
            QStringList valores;
            for (const Informado &v :
                 {p.nome, p.nomeAdotado, p.estadoCivil, p.conjuge->nome, p.assentoCasamento.value_or(Assento()).termo})
                valores << v.value_or("-");
            EXPECT_EQ(valores.join('|'), QString(caso.valores)) << qPrintable(codigo);
            EXPECT_FALSE(p.assentoNascimento);
        }
    EXPECT_EQ(pessoa("OMU", 2).nome, "ANA PAZ");
    const Pessoa eva = pessoa("CMU");
    EXPECT_EQ(*eva.pai->situacao + *eva.mae->situacao + *eva.mae->nascimento + *eva.bairro, "FalecidoViva31/01/1970Praia");
    le("INSERT INTO AV_CADASTRO (CD_DESTINO, id_destino, TEXTO_AVB) VALUES (2, 1, 'Foi decretado o DIVÓRCIO.')");
    for (const char *codigo : {"OMU", "NAMÃE"}) EXPECT_EQ(pessoa(codigo).estadoCivil, "") << codigo;
}

TEST_F(PesquisaCasamento, spousesKeepTheirStoredSex)
{
    EXPECT_EQ(*pessoa("IHO").sexo + *pessoa("IMU").sexo, "MasculinoFeminino");
    le("UPDATE CASAMENTO SET sexo1 = '1', sexo2 = '0'");
    EXPECT_EQ(*pessoa("IHO").sexo + *pessoa("IHO").nacionalidade + *pessoa("TCHO").paisResidencia, "Femininoportuguesa");
    EXPECT_EQ(*pessoa("OMU").sexo + *pessoa("OMU").estadoCivil, "Masculinocasado");
}

TEST_F(PesquisaCasamento, aCoupleBecomeTheParentsOfAChild)
{
    le("INSERT INTO AV_CADASTRO (CD_DESTINO, id_destino, NOME_AVB, TEXTO_AVB, DT_AVB) "
       "VALUES (2, 1, 'Separação', 'Separados em 2010.', '2010-01-05')");
    const QString confirma = "Confirma estas informações para o Nascimento?";
    const auto f = janela<frmNascimento>();
    f->Acao = AcaoRegistro::Novo;
    mostra(f.get());
    f->mskDtNascimento->setText("05/05/2019");
    f->txtNoMae->setText("OUTRA");
    f->txtAnoAve->setText("//");
    escolhe(1);
    espera(confirma);
    atende<frmMostraAvbNasPesquisas>([](frmMostraAvbNasPesquisas &j) { j.cmdInserir->click(); });
    f->cmdPesquisaCasamentoPais->click();
    EXPECT_EQ(f->txtNoPai->texto() + f->txtNuIdadePai->texto() + f->txtNoMae->texto() + f->txtNuIdadeMae->texto(),
              "JOSE LIMA28EVA REIS LIMA26");
    EXPECT_TRUE(f->chkFaPaiMae->isChecked() && !f->chkFaMaeMae->isChecked());
    EXPECT_EQ(f->txtDocCasa->texto(), "Cert.Cas.:123, Lv: 5 B,Fls: 034");
    EXPECT_EQ(f->txtAnoAve->texto(), "//Ver livro 2 Separados em 2010.");
    EXPECT_EQ(f->txtEnderMae->texto() + f->cmbEstCivilMae->texto(), "");

    escolhe(2);
    espera(confirma);
    f->cmdPesquisaCasamentoPais->click();
    EXPECT_EQ(f->txtNoMae->texto() + f->txtDocCasa->texto(), "ANA PAZ");

    atende<frmQualPesquisaPais>([](frmQualPesquisaPais &j) { j.cmdCA->click(); });
    escolhe(1);
    espera(confirma);
    f->cmdPesquisaNaCaMae->click();
    EXPECT_EQ(f->txtNoMae->texto() + f->txtEnderMae->texto() + f->cmbEstCivilMae->texto(),
              "EVA REIS LIMARua A"); // they have separated
    EXPECT_EQ(f->txtNoPai->texto(), "JOSUE SA");

    le("UPDATE CASAMENTO SET dt_nasc_noiva = NULL"); // as many old ones
    f->mskDtNasciMae->setText("");
    f->txtNoMae->setText("EVA REIS"); // as her own birth names her
    f->txtNoNaturalMae->setText("Serra");
    escolhe(1);
    espera(confirma);
    atende<frmMostraAvbNasPesquisas>([](frmMostraAvbNasPesquisas &j) { j.cmdInserir->click(); });
    f->cmdPesquisaCasamentoPais->click();
    EXPECT_EQ(f->txtNoMae->texto() + f->txtNoNaturalMae->texto(), "EVA REIS LIMASerra");
    le("INSERT INTO NASCIMENTO (ID, no_pessoa, cd_sexo, dt_nascimento) VALUES (7, 'EVA REIS', 1, '20/08/1992')");
    atende<frmQualPesquisaPais>([](frmQualPesquisaPais &j) { j.cmdNA->click(); });
    atende<frmPesquisa>([](frmPesquisa &j) {
        localizaPelaChave(j, 7);
        tecla(Qt::Key_F2);
    });
    f->cmdPesquisaNaCaMae->click();
    EXPECT_EQ(f->mskDtNasciMae->texto() + f->txtDocCasa->texto(), "20/08/1992Cert.Cas.:123, Lv: 5 B,Fls: 034");

    le("UPDATE CASAMENTO SET dt_nasc_noiva = '1980-01-05'"); // a namesake's
    escolhe(1);
    espera(confirma);
    atende<frmMostraAvbNasPesquisas>([](frmMostraAvbNasPesquisas &j) { j.cmdInserir->click(); });
    f->cmdPesquisaCasamentoPais->click();
    EXPECT_EQ(f->txtNoMae->texto() + f->mskDtNasciMae->texto() + f->txtNoNaturalMae->texto(), "EVA REIS LIMA05/01/1980");
}

TEST_F(PesquisaCasamento, aReusedSealGoesWhereTheSealsAreListed)
{
    for (const auto &[sequencia, lugar] : {std::pair(1, "CA 123 5 B 034"), {2, "CA 45 2 D 7"}}) {
        atende<frmQualPesquisaReutilizaSelo>([](frmQualPesquisaReutilizaSelo &j) { j.cmdCasamento->click(); });
        espera("Você não pode abrir a tela de consulta!");
        escolhe(sequencia, [] { tecla(Qt::Key_Return); });
        const auto destino = frmQualPesquisaReutilizaSelo::escolheDestino(nullptr).value();
        const Assento &a = destino.assento;
        EXPECT_EQ(QStringList({destino.tipo, *a.termo, *a.livro, *a.folha}).join(' '), lugar);
    }
}

TEST_F(PesquisaCasamento, aDeathTakesTheDayOfTheRegistration)
{
    le("UPDATE CASAMENTO SET cd_tipo_cas = 1, dt_inscr_religioso = '2015-04-15'"); // of an earlier installation
    EXPECT_EQ(*pessoa("OHO").assentoCasamento->data, "15/04/2015");
}

TEST_F(PesquisaCasamento, theClerkPicksOurOfficeWhileItIsUnknown)
{
    ctlTexto termo, cartorio;
    const CamposPessoa campos{.assentoCasamento = {.termo = &termo, .cartorio = {.codigo = &cartorio}}};
    preenchePessoa(campos, pessoa("OHO"));
    EXPECT_EQ(termo.texto() + '|' + cartorio.texto(), "123|1");
    CAIXAPOSTAL.clear();
    atende<frmCartorios>([](frmCartorios &j) { j.descarrega(); });
    preenchePessoa(campos, pessoa("OHO"));
    EXPECT_EQ(termo.texto() + '|' + cartorio.texto(), "123|");
}

TEST_F(PesquisaCasamento, opensARecordAndComesBackToItsRow)
{
    atende<frmPesquisaCasamento>([this](frmPesquisaCasamento &j) {
        digita("jo");
        EXPECT_EQ(acha(j), "JOAO REIS, JOSE LIMA, JOSUE SA");
        atende<frmSegundaViaCasamento>([](frmSegundaViaCasamento &f) { // it has no process
            EXPECT_EQ(f.txtNoNoiva->texto(), "IDA SA");
            f.cmdRetornar->click();
        });
        tecla(Qt::Key_Return);
        EXPECT_TRUE(j.isVisible() && j.optDepende->isChecked());

        QTest::keyClick(j.Browse, Qt::Key_Down);
        atende<frmCasamento>([this](frmCasamento &f) {
            EXPECT_EQ(f.cmdConfirma->text().remove('&'), "Confirmar Alteração");
            EXPECT_EQ(le("SELECT no_login, no_micro FROM SISTEMA_CONECTADO"), "21|1");
            espera("Registro aberto em outro computador!!");
            EXPECT_FALSE(frmPesquisaCasamento::Abre(1, frmPesquisaCasamento::Tela::Simplificada, nullptr));
            le("UPDATE CASAMENTO SET no_noiva = 'EVA PAZ' WHERE nu_sequencia = 1");
            f.descarrega();
        });
        QTest::keyClick(j.Browse, Qt::Key_Return);
        EXPECT_EQ(le("SELECT * FROM SISTEMA_CONECTADO"), "");
        EXPECT_EQ(j.Browse->celula(j.Browse->linha(), 2), "EVA PAZ");
        j.cmdRetorna->click();
    });
    janela<frmPesquisaCasamento>()->mostraModal();

    espera("Registro não encontrado!!");
    EXPECT_FALSE(frmPesquisaCasamento::Abre(99, frmPesquisaCasamento::Tela::Depende, nullptr));
    EXPECT_EQ(frmPesquisaCasamento::telaDoRegistro(0, int(TipoCasamento::HabilitacaoDeFora)),
              frmPesquisaCasamento::Tela::Completa);
}

TEST_F(PesquisaCasamento, theUnifiedSearchOpensTheFullWindow)
{
    le("INSERT INTO IMA_CASAMENTO (CD_IMA_FRENTE) VALUES (770001), (770002)"); // term 77 of the books 1 and 2
    const auto j = janela<frmPesquisaUnificada>();
    mostra(j.get());
    digita("IDA");
    j->btnPesquisar->click();
    atende<frmCasamento>([](frmCasamento &f) {
        EXPECT_EQ(f.id(), 3);
        EXPECT_EQ(f.cmdCertidao->text(), "1-&Digitalização");
        f.descarrega();
    });
    tecla(Qt::Key_Return);
}

TEST_F(PesquisaCasamento, aSpouseMarriesAgain)
{
    le("UPDATE CASAMENTO SET cd_cart_intranet_noiva1 = 111, cd_cart_intranet_noiva2 = 222, nu_docto_noiva = 'RG 5', "
       "nu_tel_noiva = '3333', nu_docto_noiva2 = 'CPF 7' WHERE nu_sequencia = 1");
    const auto f = janela<frmCasamento>();
    f->prepara(AcaoRegistro::Novo);
    mostra(f.get());
    f->txtDtProcesso->setText("15/05/2019");
    const auto pesquisa = [&](QPushButton *botao, const QString &quem) {
        atende<frmQualPesquisa>([](frmQualPesquisa &j) { j.Command1->click(); });
        escolhe(1);
        espera("Confirma estas informações para o Casamento " + quem + '?');
        botao->click();
    };
    const auto colunas = [&](const QString &nomes) {
        QStringList valores;
        for (const QString &nome : nomes.split(' ')) valores << f->atual().texto(qPrintable(nome));
        return valores.join('|');
    };
    f->txtNoNoiva->setText("EVA DOS REIS"); // taken from her birth, and renamed by hand
    f->txtDtNasNoiva->setText("20/08/1992");
    atende<frmComunicNoiva>([](frmComunicNoiva &j) {
        j.nascimento.livro->setText("012 A");
        j.cmdRetornar->click();
    });
    f->cmdComunicacoes[1]->click();
    pesquisa(f->cmdPesquisaNaNoiva, "da Noiva");
    EXPECT_EQ(colunas("no_noiva idade_noiva estcivil_noiva nu_docto_noiva nu_tel_noiva no_noivo"), "EVA REIS|26||RG 5|3333|");
    EXPECT_EQ(colunas("nu_termo_noiva2 nu_livro_noiva2 nu_folha_noiva2 dt_regis_noiva2 cd_cart_noiva2 nu_livronasci_noiva"),
              "123|5 B|034|2015-04-10|1|012 A");
    EXPECT_EQ(colunas("cd_cart_intranet_noiva1"), "111");
    EXPECT_NE(colunas("cd_cart_intranet_noiva2"), "222");
    EXPECT_EQ(f->cmbSituacaoPaiNoiva->texto() + f->cmbSituacaoMaeNoiva->texto() + f->txtIdadeMaeNoiva->texto(), "FalecidoViva49");

    f->txtNoNoiva->clear(); // it was the wrong one
    pesquisa(f->cmdPesquisaNaNoiva, "da Noiva");
    EXPECT_EQ(colunas("nu_livro_noiva2 nu_livronasci_noiva"), "5 B|");

    f->txtDocNoiva2->setText("CPF 8");
    pesquisa(f->cmdPesquisaNaNoivo, "do Noivo");
    EXPECT_EQ(colunas("no_noivo idade_noivo nu_termo_noivo2 nu_docto_noiva2"), "JOSE LIMA|29|123|CPF 8");
    EXPECT_EQ(f->txtNomeAdotadoNoivo->texto(), "JOSE LIMA  (SEM ALTERAÇÃO)");

    // The old marriage knows where he was born, and that office hears of the new one.
    le("UPDATE CASAMENTO SET nu_regnasci_noivo = 15, nu_livronasci_noivo = '2 A', nu_folhanasci_noivo = '7', "
       "dt_regnasci_noivo = '1990-05-12', cd_cart_noivo = 1, cd_cart_intranet_noivo1 = 333 WHERE nu_sequencia = 1");
    const QString nascimento = "nu_regnasci_noivo nu_livronasci_noivo nu_folhanasci_noivo dt_regnasci_noivo cd_cart_noivo "
                               "cd_cart_intranet_noivo1";
    pesquisa(f->cmdPesquisaNaNoivo, "do Noivo");
    EXPECT_EQ(colunas(nascimento), "15|2 A|7|1990-05-12|1|333");
    le("UPDATE CASAMENTO SET nu_regnasci_noivo = 16, nu_folhanasci_noivo = '8', cd_cart_intranet_noivo1 = 444");
    pesquisa(f->cmdPesquisaNaNoivo, "do Noivo");
    EXPECT_EQ(colunas(nascimento), "15|2 A|7|1990-05-12|1|333"); // what stands there stays whole

    for (const auto &[codigo, entreAsNoivas] :
         {std::pair("CMU", true), {"AMU", true}, {"TOMU", true}, {"AHO", false}, {"OMU", false}}) {
        atende<frmPesquisaCasamento>([&](frmPesquisaCasamento &j) {
            EXPECT_EQ(j.optNomeNoiva->isChecked(), entreAsNoivas) << codigo;
            j.descarrega();
        });
        pesquisaPessoa(Banco::CA, codigo, nullptr);
    }
}
