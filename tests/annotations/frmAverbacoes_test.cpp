#include "Averbacoes.h"
#include "Pane.h"
#include "annotations/clausulas.h"
#include "annotations/frmAverbacoes.h"
#include "annotations/frmAverbacoesMostraTexto.h"
#include "annotations/frmEstornaCancelamento.h"
#include "birth/frmNascimento.h"
#include "core/records/listas.h"
#include "death/frmObito.h"
#include "fees_seals/frmSelos.h"
#include "marriage/frmCasamento.h"
#include "pesquisa.h"
#include "search/frmPesquisa.h"
#include "search/frmPesquisaCasamento.h"
#include "search/frmPesquisaObito.h"
#include <csignal>

namespace {
class Averbar : public Averbacoes {
protected:
    static frmAverbacoes &abre()
    {
        mostra(janela<frmAverbacoes>().get());
        return *janela<frmAverbacoes>();
    }
    static void procura(ctlTexto *termo, const QStringList &lugar)
    {
        mostra(termo->window());
        clsJanela::foca(termo);
        campos(lugar + QStringList{""});
    }
    /// The clerk takes that record in the search that the button opens.
    template <class Pesquisa>
    void escolhe(QPushButton *botao, qint64 id)
    {
        atende<Pesquisa>([id](Pesquisa &p) {
            localizaPelaChave(p, id);
            tecla(Qt::Key_F2);
        });
        botao->click();
    }
    void gera(frmAverbacoes &j)
    {
        espera("Gera averbação?");
        j.cmdGeraAverbacao->click();
    }
    void confirma(bool informaLugar = false)
    {
        espera("Confirma inclusão da Averbação?");
        espera("Deseja informar caixa e termo?", informaLugar);
    }
    void inclui(frmAverbacoes &j)
    {
        confirma();
        espera("Averbação criada!!");
        j.cmdGravar->click();
    }
    void cobraSelo(const char *numero, qint64 averbacao = 0) ///< the next charging window takes it, of this year
    {
        atende<frmSelos>([=](frmSelos &c) {
            clsBaseRc(Banco::FI).ExeCommand(
                "INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, NU_TERMO, NU_LIVRO, NU_FOLHA, DT_LANCTO, id_avb) "
                "VALUES (?, '19', 7, 1, ?, ?, ?, ?, ?)",
                {numero, termoDoSelo(c.txtNuTermo->texto()), c.txtNuLivro->texto(), c.txtNuFolha->texto(), Estacao::hoje(),
                 averbacao});
            c.descarrega();
        });
    }
    void ativaSelo(frmAverbacoes &j)
    {
        cobraSelo("00001", le("SELECT max(ID) FROM AV_CADASTRO").toLongLong());
        j.cmdAtivarSelo->click();
    }
    QString contadores() { return le("SELECT id_cadavb, nu_posi_avb FROM CONTADOR, SISTEMA_CONFIG"); }
};
} // namespace

TEST_F(Averbar, aRecognitionRenamesTheChildInTheDatabaseAndInHerWindow)
{
    const auto f = janela<frmNascimento>();
    ASSERT_TRUE(f->carrega(10));
    mostra(f.get());
    f->txtNoMae->setText("LIA LIMA");
    f->txtCdRegistro->setText("7"); // being typed: it is still her record
    clsJanela::foca(f->txtNoPai);
    digita("JOSE"); // the annotation brings the right name
    atende<frmAverbacoes>([this](auto &j) {
        j.cmbAvTipo->escolheDado(7);
        j.cmbPaiMae->setTexto("Pai");
        clsJanela::foca(j.txtNoPaiMae);
        campos({"JOSÉ REIS", "PEDRO REIS", "IDA REIS", "ANA LIMA REIS"});
        EXPECT_TRUE(j.cmdGeraAverbacao->hasFocus());
        gera(j);
        inclui(j);
        EXPECT_FALSE(j.cmdGravar->isEnabled() || j.cmdImprimirCertidao->isEnabled());
        ativaSelo(j);
        j.descarrega();
    });
    f->cmdCriaNovaAVB->click();
    EXPECT_TRUE(f->lstSelo->marcado(0)); // it is paid, and belongs on her certificate
    EXPECT_EQ(le("SELECT ID, CD_DESTINO, id_destino, TEXTO_AVB FROM AV_CADASTRO"),
              "40|1|10|Foi reconhecida a paternidade de ANA LIMA por JOSÉ REIS. Avós paternos: PEDRO REIS e IDA REIS. Passa a "
              "assinar ANA LIMA REIS. Arquivado: 003/0125");
    EXPECT_EQ(contadores(), "41|126");
    const QString nomes = "ANA LIMA REIS|JOSÉ REIS|PEDRO REIS|IDA REIS";
    EXPECT_EQ(
        le("SELECT no_pessoa, no_pai, no_pai_pai, no_mae_pai FROM NASCIMENTO JOIN NA_PAIS USING (ID) JOIN NA_AVOS USING (ID)"),
        nomes);
    EXPECT_EQ(
        QStringList({f->txtNoPessoa->texto(), f->txtNoPai->texto(), f->txtNoPaiPai->texto(), f->txtNoMaePai->texto()}).join('|'),
        nomes);
    EXPECT_EQ(f->txtNoMae->texto(), "LIA LIMA");
    EXPECT_FALSE(f->digitadoPorGravar());
    EXPECT_TRUE(f->lstTipoAvb->marcado(0));

    ASSERT_TRUE(arquivaAverbacao({.averbacao = {Averbacao::Destino::Nascimento, 10, Averbacao::Quem::Ninguem, "", "x"},
                                  .filiacao = NovaFiliacao{" ", NovaFiliacao::Lado::Pai}}));
    EXPECT_EQ(le("SELECT no_pessoa, no_pai FROM NASCIMENTO JOIN NA_PAIS USING (ID) WHERE ID = 10"), "ANA LIMA REIS|JOSÉ REIS");
}

TEST_F(Averbar, aNewParentBringsNothingOfTheFormerOne)
{
    le("UPDATE NASCIMENTO SET dt_geracao_crc = '2019-05-03', status_crc = 'G', INDICE = 1 WHERE ID = 10");
    le("INSERT INTO NA_PAIS (ID, no_pai, fa_pai, no_profiss_pai, no_nac_pai, no_mae, no_nac_mae, no_cidade_ender_mae, "
       "no_natural_mae, no_estado_mae) VALUES "
       "(10, 'JOSÉ REIS ', 1, 'pedreiro', 'Brasileira', '//', 'Brasileira', 'Serra', '//', '// ')");
    le("INSERT INTO NA_AVOS (ID, fa_pai_pai, fa_mae_pai, fa_pai_mae) VALUES (10, 'S', 'S', 'S')");
    using Lado = NovaFiliacao::Lado;
    const struct {
        Lado lado;
        const char *genitor, *noBanco;
        bool outro;
    } casos[] = {{Lado::Pai, "José Reis", "José Reis|1|pedreiro|Brasileira|S|//|Brasileira|Serra|////|S", false},
                 {Lado::Pai, "IVO SÁ", "IVO SÁ|0|pedreiro|Brasileira|N|//|Brasileira|Serra|////|S", true},
                 {Lado::Mae, "IGNORADA", "IVO SÁ|0|pedreiro|Brasileira|N|IGNORADA||||N", false},
                 {Lado::Mae, "DESCONHECIDA", "IVO SÁ|0|pedreiro|Brasileira|N|DESCONHECIDA||||N", false},
                 {Lado::Mae, "LIA SÁ", "IVO SÁ|0|pedreiro|Brasileira|N|LIA SÁ||||N", false}};
    for (const auto &caso : casos) {
        const auto nova = arquivaAverbacao({.averbacao = {Averbacao::Destino::Nascimento, 10, Averbacao::Quem::Ninguem, "", "x"},
                                            .filiacao = NovaFiliacao{"ANA", caso.lado, caso.genitor}});
        ASSERT_TRUE(nova);
        EXPECT_EQ(nova->outroGenitor, caso.outro);
        EXPECT_EQ(le("SELECT no_pai, fa_pai, no_profiss_pai, no_nac_pai, fa_pai_pai, no_mae, no_nac_mae, no_cidade_ender_mae, "
                     "trim(no_natural_mae) || trim(no_estado_mae), fa_pai_mae FROM NA_PAIS JOIN NA_AVOS USING (ID)"),
                  caso.noBanco);
    }
    EXPECT_EQ(le("SELECT status_crc, cod_alteracao_crc, INDICE FROM NASCIMENTO WHERE ID = 10"), "A|50|0");
}

TEST_F(Averbar, aReplacedParentOrHerFamilyDeclaredAsSomebodyElse)
{
    using Lado = NovaFiliacao::Lado;
    using enum Na::Declarante;
    const struct {
        Na::Declarante antes;
        const char *nome;
        Lado lado;
        const char *depois;
    } casos[] = {{Mae, "EVA REIS", Lado::Mae, "11|EVA REIS"},
                 {TiaMaterna, "IDA REIS", Lado::Mae, "11|IDA REIS"},
                 {AvoPaterna, "LIA SÁ", Lado::Mae, "4|LIA SÁ"},
                 {AvoPaterna, "LIA SÁ", Lado::Pai, "11|LIA SÁ"},
                 {OsPais, " ", Lado::Pai, "11|RUI SÁ e EVA REIS"}};
    for (const auto &caso : casos) {
        le("DELETE FROM NA_PAIS");
        le("DELETE FROM NA_DECLARANTE");
        le("INSERT INTO NA_PAIS (ID, no_pai, no_mae) VALUES (10, 'RUI SÁ ', 'EVA REIS ')");
        le(QString("INSERT INTO NA_DECLARANTE (ID, cd_pessoa, no_nome) VALUES (10, %1, '%2')")
               .arg(int(caso.antes))
               .arg(caso.nome));
        ASSERT_TRUE(arquivaAverbacao({.averbacao = {Averbacao::Destino::Nascimento, 10, Averbacao::Quem::Ninguem, "", "x"},
                                      .filiacao = NovaFiliacao{"ANA", caso.lado, "MARA PAZ"}}));
        EXPECT_EQ(le("SELECT cd_pessoa, no_nome FROM NA_DECLARANTE"), caso.depois);
    }
}

TEST_F(Averbar, aDivorceGoesToTheMarriageAndToBothBirths)
{
    auto &j = abre();
    espera("Confirma estas informações para a Averbação?");
    escolhe<frmPesquisaCasamento>(j.cmdPesquisaCasamento, 20);
    escolhe<frmPesquisa>(j.cmdPesquisaNaNoiva, 11);
    j.cmbAvTipo->escolheDado(2);
    for (ctlCombo *dela : {j.cmbNomeNOIVA, j.cmbNoivaVolta, j.cmbNoivoVolta}) dela->setIndice(0);
    j.cmbNomeNoivo->setTexto("continua");
    le("UPDATE CASAMENTO SET sexo1 = 0, sexo2 = 0 WHERE nu_sequencia = 20"); // two men
    gera(j);
    EXPECT_TRUE(j.txtTextoAverba->texto().contains("O contraente volta a usar o nome de solteiro EVA SÁ."));
    le("UPDATE CASAMENTO SET sexo1 = Null, sexo2 = Null WHERE nu_sequencia = 20");
    gera(j);
    EXPECT_TRUE(j.txtTextoAverba->texto().endsWith(
        "A contraente volta a usar o nome de solteira EVA SÁ. O contraente continua a usar o nome de solteiro RUI LIMA. "));
    EXPECT_TRUE(j.chkNaNoiva->isChecked()); // her birth was looked for
    j.chkNaNoivo->setChecked(true);
    espera("Selecione o Registro a ser averbado!!");
    j.cmdGravar->click();

    escolhe<frmPesquisa>(j.cmdPesquisaNaNoivo, 12);
    const QString noNascimento = j.txtTextoAverbaAux->texto();
    EXPECT_TRUE(noNascimento.contains("volta a usar o nome de solteira EVA SÁ"));
    j.txtTextoAverbaAux->clear();
    mostra(&j);
    espera("Digite o texto para o nascimento dos contraentes!!");
    j.cmdGravar->click();
    EXPECT_TRUE(j.txtTextoAverbaAux->hasFocus());
    j.txtTextoAverbaAux->setText(noNascimento);
    confirma(true);
    espera("Informe a CAIXA", "12");
    espera("Informe o TERMO", "7x");
    espera("Averbação criada!!");
    j.cmdGravar->click();
    EXPECT_EQ(le("SELECT ID, CD_DESTINO, id_destino, id_quem, CAIXA_AVB, TERMO_AVB FROM AV_CADASTRO"),
              "40|2|20|-1|12|7 41|1|11|2|12|7 42|1|12|2|12|7");
    EXPECT_EQ(contadores(), "43|125");
    atende<frmSelos>([](auto &selos) {
        QStringList textos;
        for (const QLineEdit *caixa : selos.template findChildren<QLineEdit *>()) textos << caixa->text();
        EXPECT_TRUE(textos.contains("Averbação Casamento de:RUI LIMA e EVA SÁ"));
        selos.descarrega();
    });
    j.cmdAtivarSelo->click();
}

TEST_F(Averbar, aDivorceOfAMarriageInAnotherBookGoesToTheBirthHere)
{
    auto &j = abre();
    procura(j.txtTermoNa, {"7", "1 a", "4"});
    j.cmbAvTipo->escolheDado(2);
    j.txtFolhaCartRegistro->setText("10");
    const struct {
        const char *cartorio, *termo, *livro;
        bool emOutro;
    } casos[] = {{"", "77", "2 B", false}, // that marriage is here: its certificate must tell of the divorce
                 {"", "78", "2 B", false},
                 {"este Cartório", "77", "2 B", false},
                 {"Consulado em Lisboa", "", "", true},
                 {"", "77", "1 E", true}};
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, nu_livro, nu_folha, no_noivo) VALUES (30, 0, '', '10', 'IVO')");
    for (const auto &caso : casos) {
        j.txtNoCartRegistro->setText(caso.cartorio);
        j.txtTermoCartRegistro->setText(caso.termo);
        j.txtLivroCartRegistro->setText(caso.livro);
        espera(caso.emOutro ? "Gera averbação?" : "Selecione o Registro a ser averbado!!");
        j.cmdGeraAverbacao->click();
    }
    inclui(j);
    EXPECT_EQ(le("SELECT CD_DESTINO, id_destino, TEXTO_AVB FROM AV_CADASTRO"),
              "1|11|Foi decretado o divórcio no casamento, registrado, termo 77, livro 1 E, folha 10. Arquivado: 003/0125");
}

TEST_F(Averbar, theTextFollowsCorrectedDataUntilTheClerkWritesInIt)
{
    auto &j = abre();
    procura(j.txtTermoNa, {"8", "001 a", "005"}); // the wrong child
    j.cmbAvTipo->escolheDado(7);
    j.cmbPaiMae->setTexto("Pai");
    j.txtNoPaiMae->setText("CAIO DIAZ");
    gera(j);
    procura(j.txtTermoNa, {"5679", "012 a", "034 v"});
    j.txtNoPaiMae->setText("CAIO DIA");
    j.SSTab1->setCurrentIndex(2);
    const QString reconhecida = "Foi reconhecida a paternidade de ANA LIMA por CAIO DIA.";
    EXPECT_EQ(j.txtTextoAverba->texto(), reconhecida);

    const QString comNome = " Passa a assinar ANA LIMA DIA.";
    j.txtTextoAverba->setText(reconhecida + ' ' + comNome.chopped(1)); // a blank too many, and no point
    j.txtNovoNome->setText("ANA LIMA DIA"); // so that the record takes it, too: it stands in the text once
    j.txtNroForum->setText("7");
    for (const int pagina : {1, 2}) j.SSTab1->setCurrentIndex(pagina);
    EXPECT_EQ(j.txtTextoAverba->texto(), reconhecida.chopped(1) + ", no processo nº 7." + comNome);

    j.txtTextoAverba->setText("Foi reconhecida a paternidade de ANA LIMA por CAIO DIAS. Processo 123.");
    j.txtNovoNome->setText("ANA LIMA DIAS");
    espera("O texto não traz CAIO DIA, ANA LIMA DIAS, como os dados da averbação. Continua?", false);
    j.cmdGravar->click();
    EXPECT_TRUE(j.txtNoPaiMae->hasFocus());
    digita("CAIO DIAS");
    j.txtNovoNome->clear();
    inclui(j);
    EXPECT_EQ(le("SELECT TEXTO_AVB, (SELECT no_pai FROM NA_PAIS WHERE ID = 10) FROM AV_CADASTRO"),
              "Foi reconhecida a paternidade de ANA LIMA por CAIO DIAS. Processo 123. Arquivado: 003/0125|CAIO DIAS");
    j.SSTab1->setCurrentIndex(1);
    j.SSTab1->setCurrentIndex(2);
    EXPECT_TRUE(j.txtTextoAverba->texto().endsWith("Arquivado: 003/0125"));
}

TEST_F(Averbar, whatSheHasWrittenOnStaysBehindTheCorrectedData)
{
    le("UPDATE AV_TIPO SET texto_avb = '' WHERE cd_avb = 16"); // the office writes its own
    auto &j = abre();
    procura(j.txtTermoNa, {"5679", "012 a", "034 v"});
    j.cmbAvTipo->escolheDado(17);
    j.cmbModulo->setTexto("nascimento");
    const auto volta = [&] { // to the data, and again to the text
        atalho(Qt::Key_2);
        atalho(Qt::Key_3);
        clsJanela::foca(j.txtTextoAverba);
    };
    const QString doJuiz = "Fica RETIFICADO este registro de nascimento, por sentença, proferida por %1, MM. Juiz(a) de Direito";
    for (const auto &[antes, depois] : {std::pair(" ", "o nome "), {"o", " nome "}}) {
        j.txtJuiz->setText("ABEL");
        gera(j);
        clsJanela::foca(j.txtTextoAverba);
        digita(antes);
        j.txtJuiz->setText("ABEL SÁ");
        volta();
        digita(depois);
        EXPECT_EQ(j.txtTextoAverba->texto(), doJuiz.arg("ABEL SÁ") + ", para dele constar: o nome ");
    }
    for (const char *juiz : {"ABEL SÁ", "RUI REIS"}) {
        j.txtJuiz->setText(juiz);
        volta();
        digita("da ");
    }
    EXPECT_EQ(j.txtTextoAverba->texto(), doJuiz.arg("RUI REIS") + ", para dele constar: o nome da da ");

    for (const int tipo : {16, 17}) j.cmbAvTipo->escolheDado(tipo);
    j.txtNroForum->setText("7");
    j.SSTab1->setCurrentIndex(1);
    inclui(j);
    EXPECT_EQ(le("SELECT TEXTO_AVB FROM AV_CADASTRO"),
              doJuiz.arg("RUI REIS") + ", no processo nº 7, para dele constar: o nome da da Arquivado: 003/0125");
}

TEST_F(Averbar, aRecognitionByDeedTellsThatTheRecordStays)
{
    auto &j = abre();
    procura(j.txtTermoNa, {"5679", "012 a", "034 v"});
    j.cmbAvTipo->escolheDado(9);
    j.txtNovoNome->setText("ANA LIMA REIS");
    gera(j);
    confirma();
    espera("Averbação criada!!");
    espera("Esta averbação não muda o registro.\nCorrija nome e filiação na tela do registro de nascimento.");
    j.cmdGravar->click();
    EXPECT_EQ(le("SELECT no_pessoa FROM NASCIMENTO WHERE ID = 10"), "ANA LIMA");
}

TEST_F(Averbar, aPlaceFindsTheRecordInForceHoweverItIsSpelled)
{
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, nu_livro, nu_folha, no_noivo, no_noiva, cd_situacao_termo) VALUES "
       "(21, 80, '002 B', '011', 'IVO LIMO', 'ANA', 1), (22, 80, '2 B', '11', 'IVO LIMA', 'ANA', 0), "
       "(23, 81, '2 B', '12', 'RUI', 'EVA', 1)");
    const struct {
        const char *termo, *livro, *folha;
        qint64 id;
    } casos[] = {{"80", "002 B", "011", 22}, {"80", "2b", "11", 22}, {"81", "2 B", "12", 23}, {"82", "2 B", "12", 0}};
    for (const auto &c : casos)
        EXPECT_EQ(registroAverbado(Averbacao::Destino::Casamento, c.termo, c.livro, c.folha).id, c.id) << c.termo << c.livro;
}

TEST_F(Averbar, aNameIsMissingOnlyWhereTheTextHasAnother)
{
    const std::pair<const char *, bool> casos[] = {{"Foi reconhecida a paternidade de ANA LIMA por CAIO DIAS LIMA.", false},
                                                   {"Foi reconhecida a paternidade de ANA LIMA por CAIO DIAS CPF 123.", true},
                                                   {"FOI RECONHECIDA A PATERNIDADE DE ANA LIMA POR CAIO DIAS.", true}};
    auto &j = abre();
    procura(j.txtTermoNa, {"5679", "012 a", "034 v"});
    j.cmbAvTipo->escolheDado(7);
    j.cmbPaiMae->setTexto("Pai");
    j.txtNoPaiMae->setText("CAIO DIAS");
    gera(j);
    for (const auto &[texto, traz] : casos) {
        j.txtTextoAverba->setText(texto);
        espera(traz ? "Confirma inclusão da Averbação?" : "O texto não traz CAIO DIAS, como os dados da averbação. Continua?",
               false);
        j.cmdGravar->click();
    }
}

TEST_F(Averbar, anUntickedAdoptionStaysOffTheCertificateAfterTheNextAnnotation)
{
    le("INSERT INTO AV_CADASTRO (ID, CD_DESTINO, id_destino, NOME_AVB, TEXTO_AVB) VALUES "
       "(1, 1, 10, 'Sentença', 'Foi adotada.'), (2, 1, 10, 'Retificação', 'O nome da mãe é EVA.')");
    const auto f = janela<frmNascimento>();
    ASSERT_TRUE(f->carrega(10));
    for (int i = 0; i < 2; ++i) f->lstTipoAvb->marca(i, false);
    atende<frmAverbacoes>([this](frmAverbacoes &j) {
        j.cmbAvTipo->escolheDado(12);
        gera(j);
        inclui(j);
        j.descarrega();
    });
    f->cmdCriaNovaAVB->click();
    ASSERT_EQ(f->lstTipoAvb->count(), 3);
    for (int i = 0; i < 3; ++i) EXPECT_EQ(f->lstTipoAvb->marcado(i), i > 0) << i;
}

TEST_F(Averbar, aRefusalWritesNothing)
{
    auto &j = abre();
    const auto recusado = [&](const QString &texto) {
        espera(texto);
        j.cmdGravar->click();
    };
    recusado("Selecione o Tipo da Averbação!!");
    procura(j.txtTermoNa, {"5679", "012 a", "034 v"});
    j.cmbAvTipo->escolheDado(2);
    recusado("Crie o Texto da Averbação!!");
    j.txtTextoAverba->setText("Texto.");
    recusado("Selecione o Registro a ser averbado!!"); // a divorce needs a marriage

    j.cmbAvTipo->escolheDado(16);
    recusado("Selecione se essa averbação é para: Nascimento, Casamento ou Óbito");
    j.cmbModulo->setTexto("nascimento");
    Acesso.NaCancela = "N";
    recusado("Você não tem permissão para esta opção!");
    Acesso.NaCancela = "S";
    {
        const Functions::MarcaRegistro emOutraEstacao(Banco::NA, "5679");
        recusado("Registro aberto em outro computador!!");
    }

    Acesso.NaAlteraRegistros = "N";
    for (const int tipo : {8, 11, 7}) {
        j.cmbAvTipo->escolheDado(tipo);
        recusado("Você não tem permissão para esta opção!");
    }
    Acesso.NaAlteraRegistros = "S";
    j.txtNovoNome->setText("OUTRA");
    {
        const Functions::MarcaRegistro emOutraEstacao(Banco::NA, "5679"); // its clerk may be correcting the same name
        recusado("Registro aberto em outro computador!!");
    }
    le("UPDATE NASCIMENTO SET cd_situacao = 1 WHERE ID = 10");
    confirma();
    recusado("Registro já cancelado!!");
    le("UPDATE NASCIMENTO SET cd_situacao = 0 WHERE ID = 10");
    {
        const Pane pane("COMMIT");
        confirma();
        recusado(Pane::aviso(queda::nadaGravado));
    }
    EXPECT_EQ(j.txtTextoAverba->texto(), "Texto.");
    EXPECT_EQ(le("SELECT no_pessoa FROM NASCIMENTO WHERE ID = 10"), "ANA LIMA");

    le("DELETE FROM NASCIMENTO WHERE ID = 10");
    confirma();
    recusado("Registro não encontrado!!");
    j.txtTermoNa->setText("7");
    recusado("Selecione o Registro a ser averbado!!");
    EXPECT_EQ(j.txtNoPessoaNa->texto(), "");
    espera("Confirma o Retorno? Todos os dados digitados serão ignorados.", false);
    j.cmdRetornar->click();
    EXPECT_TRUE(j.isVisible());
    EXPECT_EQ(le("SELECT count(*) FROM AV_CADASTRO") + ' ' + contadores(), "0 40|125");
}

TEST_F(Averbar, aCancelledRecordShowsSoAndComesBackOnce)
{
    const auto obito = janela<frmObito>();
    const auto casamento = janela<frmCasamento>();
    ASSERT_TRUE(obito->carrega(30) && casamento->carrega(20));
    const auto cancela = [this](auto &registro, const char *modulo) {
        atende<frmAverbacoes>([=, this](auto &j) {
            j.cmbAvTipo->escolheDado(16);
            j.cmbModulo->setTexto(modulo);
            gera(j);
            inclui(j);
            ativaSelo(j);
            j.descarrega();
        });
        registro.cmdCriaNovaAVB->click();
        EXPECT_TRUE(registro.lstSelo->marcado(0));
        le("DELETE FROM SE_SELOS");
        EXPECT_TRUE(visivel(registro.lblRegistroCancelado));
        EXPECT_FALSE(registro.cmdConfirma->isEnabled());
    };
    cancela(*obito, "óbito");
    cancela(*casamento, "casamento");

    const auto estorna = [this](Averbacao::Destino livro, const QStringList &lugar, const char *resposta, const char *entretanto,
                                bool sim = true) {
        const auto j = nova<frmEstornaCancelamento>(livro);
        mostra(j.get());
        procura(j->txtCdRegistro, lugar);
        le(entretanto);
        espera(resposta, sim);
        atalho(Qt::Key_E);
        j->descarrega();
    };
    const char *const ocupado = "Registro já cadastrado!\n=> IVO SÁ\nContinua?";
    estorna(Averbacao::Destino::Obito, {"51", "003 c", "001"}, ocupado,
            "INSERT INTO OBITO (ID, nu_registro, nu_livro, nu_folha, no_pessoa) VALUES (99, 51, '003 C', '001', 'IVO SÁ')",
            false);
    espera(ocupado);
    estorna(Averbacao::Destino::Obito, {"51", "003 c", "001"}, "Registro estornado com sucesso!", "SELECT 1");
    estorna(Averbacao::Destino::Casamento, {"77", "002 b", "010"}, "Registro estornado com sucesso!", "SELECT 1");
    le("UPDATE NASCIMENTO SET cd_situacao = 1");
    estorna(Averbacao::Destino::Nascimento, {"7", "001 a", "004"}, "Nenhum registro encontrado!!",
            "UPDATE NASCIMENTO SET cd_situacao = 0");
    EXPECT_EQ(le("SELECT no_movim, cd_registro FROM OB_LOG UNION ALL SELECT no_movim, cd_registro FROM CA_LOG UNION ALL "
                 "SELECT no_movim, cd_registro FROM NA_LOG"),
              "ESTORNO OBITO|51 ESTORNO CASAM.|123");
    EXPECT_EQ(le("SELECT sum(CD_SITUACAO), (SELECT count(*) FROM AV_CADASTRO) FROM OBITO"), "0|2");
}

TEST_F(Averbar, theCertificateBearsTheStoredAnnotationAndItsSeal)
{
    auto &j = abre();
    escolhe<frmPesquisaObito>(j.cmdPesquisaOB, 31);
    EXPECT_EQ(j.txtSexoOA->texto() + j.txtNoPessoaOB->texto(), "aIDA REIS");
    procura(j.txtTermoCas, {"77", "2b", "10"});
    escolhe<frmPesquisa>(j.cmdPesquisaNa, 10);
    j.cmbAvTipo->escolheDado(5);
    gera(j);
    inclui(j);
    ativaSelo(j);
    {
        const Functions::MarcaRegistro emOutraEstacao(Banco::NA, "5679");
        espera("Registro aberto em outro computador!!");
        j.cmdImprimirCertidao->click();
    }
    const struct {
        bool peloBotao; // else the next customer's search opens the record
        const char *cobrado, *naCertidao;
    } certidoes[] = {{false, "00002", "00002"}, {true, "00003", "00001 00003"}, {false, "00004", "00004"}};
    for (const auto &c : certidoes) {
        atende<frmNascimento>([&](frmNascimento &f) {
            EXPECT_EQ(f.lstTipoAvb->texto(0), "Emancipação (15/05/2019) - 3");
            cobraSelo(c.cobrado);
            f.cmdRegistraAto->click();
            QStringList marcados;
            for (int i = 0; i < f.lstSelo->count(); ++i)
                if (f.lstSelo->marcado(i)) marcados << f.lstSelo->texto(i);
            EXPECT_EQ(marcados.join(' '), c.naCertidao);
            f.descarrega();
        });
        if (c.peloBotao)
            j.cmdImprimirCertidao->click();
        else
            frmPesquisa::Abre(10, frmPesquisa::Tela::Completa, &j);
    }
    EXPECT_EQ(le("SELECT count(*) FROM SISTEMA_CONECTADO"), "0");
}

TEST_F(Averbar, everyDeliveredTypeIsFilledAndMayBeRenamed)
{
    auto &j = abre();
    procura(j.txtTermoNa, {"5679", "012 a", "034 v"});
    const auto semPessoa = [&] { // a text without her name would reach the certificate
        espera("Selecione se essa averbação é para o Contraente ou a Contraente(CASAMENTO) ou para o(a)Registrando(a)"
               "(ÓBITO/NASCIMENTO)");
        j.cmdGeraAverbacao->click();
    };
    j.cmbAvTipo->escolheDado(6);
    semPessoa();
    j.cmbQuem->setTexto("O Contraente");
    semPessoa();
    j.cmbQuem->setTexto("O(a) Registrando(a)");
    j.cmbModulo->setTexto("nascimento");
    procura(j.txtTermoCas, {"77", "002 B", "010"});
    j.txtVara->setText("<%Juiz%>"); // a value is not searched again
    for (int codigo = 1; codigo <= 17; ++codigo) {
        j.cmbAvTipo->escolheDado(codigo);
        gera(j);
        QString texto = j.txtTextoAverba->texto() + j.txtTextoAverbaAux->texto();
        EXPECT_EQ(texto.contains("<%Juiz%>"), tiposDeAverbacao()[codigo - 1].texto.contains("<%PorSentenca%>"));
        EXPECT_FALSE(texto.remove("<%Juiz%>").contains("<%")) << codigo;
        j.SSTab1->setCurrentIndex(1);
        fotografa(&j, QString("frmAverbacoes-tipo-%1").arg(codigo));
    }
    j.cmbAvTipo->escolheDado(14);
    atende<frmAverbacoesMostraTexto>([this](auto &t) {
        t.txtNomeAverbacao->setText("Nota d'casamento");
        espera("Confirma Alteração do Texto?");
        t.cmdGravar->click();
    });
    j.cmdMostraTexto->click();
    EXPECT_EQ(j.cmbAvTipo->texto(), "Nota d´casamento");
    clsTransacao t({Banco::FI});
    gravaAverbacao({Averbacao::Destino::Nascimento, 10, Averbacao::Quem::Registrando, comunicacaoDeCasamento, "Casou."});
    ASSERT_TRUE(t.grava());
    EXPECT_EQ(le("SELECT NOME_AVB, CAIXA_AVB, TEXTO_AVB FROM AV_CADASTRO"), "Nota d´casamento|0|Casou.");
}

// As the boxes give them: a date that nobody typed is its empty mask.
TEST_F(Averbar, aDeliveredTextLeavesOutWhatNobodyGave)
{
    using Valores = QMap<QString, QString>;
    const Valores casal{{"no_noivo", "RUI LIMA"},
                        {"no_noiva", "EVA SÁ"},
                        {"termo_casamento", "77"},
                        {"livro_casamento", "002 B"},
                        {"folha_casamento", "010"}};
    const auto com = [](Valores valores, const Valores &outros) {
        valores.insert(outros);
        return valores;
    };
    const Valores sentenca{{"Dt_Sentenca", "10/05/2019"},
                           {"Juiz", "ABEL SÁ"},
                           {"Vara", "1ª Vara de Família"},
                           {"Cidade_Vara", "Serra"},
                           {"NForum", "7"}};
    const Valores cartorio{{"Cart_Reg", "1º Ofício"}, {"Cidade_Reg", "Viana-ES"}, {"Treg", "5"}, {"Lreg", "2 B"}, {"Freg", "9"}};
    const Valores ana{{"no_pessoa", "ANA LIMA"}, {"nome_averbado", "ANA LIMA"}};
    const struct {
        int tipo;
        Valores valores;
        const char *texto, *auxiliar = "";
    } casos[] = {
        {2, casal, "Foi decretado o DIVÓRCIO de RUI LIMA e EVA SÁ. ",
         "Foi decretado o divórcio no casamento de RUI LIMA e EVA SÁ, registrado neste Cartório, termo 77, livro 002 B, folha "
         "010. "},
        {2, com(com(casal, sentenca), cartorio),
         "Foi decretado o DIVÓRCIO de RUI LIMA e EVA SÁ, por sentença de 10/05/2019, proferida por ABEL SÁ, MM. Juiz(a) de "
         "Direito da 1ª "
         "Vara de Família de Serra, no processo nº 7. ",
         "Foi decretado o divórcio no casamento de RUI LIMA e EVA SÁ, registrado no 1º Ofício, Viana-ES, termo 5, livro 2 B, "
         "folha 9, por "
         "sentença de 10/05/2019, proferida por ABEL SÁ, MM. Juiz(a) de Direito da 1ª Vara de Família de Serra, no processo nº "
         "7. "},
        {5, com(ana, {{"Outorga", "dos Pais"}, {"Dt_Sentenca", "10/05/2019"}}),
         "Foi concedida a EMANCIPAÇÃO de ANA LIMA, por outorga dos Pais, por sentença de 10/05/2019."},
        {7, com(ana, {{"pa_ma", "m"}, {"Nome_PaiMae", "LIA LIMA"}, {"avo_f", "IDA LIMA"}}),
         "Foi reconhecida a maternidade de ANA LIMA por LIA LIMA. Avós maternos: IDA LIMA."},
        {10, com(ana, {{"pa_ma", "p"}, {"Nome_PaiMae", "RUI LIMA"}}),
         "Foi alterado o registro de ANA LIMA: o nome do pai passa a ser RUI LIMA."},
        {11, com(ana, {{"novo_nome", "ANA REIS"}}), "Foi concedida a ADOÇÃO de ANA LIMA. Passa a assinar ANA REIS."},
        {14, com(ana, {{"conjuge", "IVO SÁ"}, {"dt_evento", "10/05/2019"}, {"novonome", "ANA LIMA SÁ"}}),
         "ANA LIMA casou-se com IVO SÁ em 10/05/2019, e passou a assinar ANA LIMA SÁ."},
        {15, com(ana, cartorio), "ANA LIMA faleceu, conforme registro no 1º Ofício, Viana-ES, termo 5, livro 2 B, folha 9."},
        {16, {{"oregistro", "óbito"}}, "Fica CANCELADO este registro de óbito."},
    };
    const Valores vazios = [] {
        Valores v{{"Dt_Sentenca", "__/__/____"}, {"dt_evento", "__/__/____"}};
        for (const char *nome : {"NForum",
                                 "Juizcumprase",
                                 "no_pessoa",
                                 "no_noivo",
                                 "no_noiva",
                                 "Vara",
                                 "Juiz",
                                 "Cidade_Vara",
                                 "Cart_Reg",
                                 "Cidade_Reg",
                                 "Treg",
                                 "Lreg",
                                 "Freg",
                                 "Cart_Escritura",
                                 "CidadeEscritura",
                                 "Lescritura",
                                 "Fescritura",
                                 "Tescritura",
                                 "Outorga",
                                 "NomeCurador",
                                 "Nome_PaiMae",
                                 "avo_m",
                                 "avo_f",
                                 "Nome_Pai",
                                 "novo_nome",
                                 "nacionalidade",
                                 "oregistro",
                                 "conjuge",
                                 "novonome",
                                 "pa_ma",
                                 "nome_averbado",
                                 "termo_casamento",
                                 "livro_casamento",
                                 "folha_casamento",
                                 "continuaNomeNoivos"})
            v[nome];
        return v;
    }();
    for (const auto &[tipo, valores, texto, auxiliar] : casos) {
        Valores v = com(vazios, valores);
        poeClausulas(v);
        const TipoAverbacao entregue = tiposDeAverbacao()[tipo - 1];
        EXPECT_EQ(preencheAverbacao(entregue.texto, v), texto);
        EXPECT_EQ(preencheAverbacao(entregue.auxiliar, v), auxiliar);
    }
}

TEST_F(Averbar, workstationsShareNoNumberAndLeaveNoHalfAnnotation)
{
    QList<pid_t> estacoes;
    for (int e = 0; e < 8; ++e)
        estacoes << estacao([e] {
            for (int i = 0; i < 3; ++i) {
                if (e < 3 && i == 1) // dies with all written and nothing committed
                    falhaNoTeste = [](const QString &sql) { return sql.contains("COMMIT") ? raise(SIGKILL) : SQLITE_OK; };
                const QString nome = QString("NOME %1 %2").arg(e).arg(i);
                if (!arquivaAverbacao({.averbacao = {Averbacao::Destino::Nascimento, 10, Averbacao::Quem::Ninguem, nome, "x"},
                                       .filiacao = NovaFiliacao{nome}}))
                    return false;
            }
            return true;
        });
    for (const pid_t p : estacoes) fim(p);
    EXPECT_EQ(le("SELECT count(*), count(DISTINCT TERMO_AVB) FROM AV_CADASTRO") + ' ' + contadores(), "18|18 58|143");
    EXPECT_EQ(le("SELECT NOME_AVB FROM AV_CADASTRO WHERE ID = 57"), le("SELECT no_pessoa FROM NASCIMENTO WHERE ID = 10"));
}
