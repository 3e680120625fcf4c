#include "Pane.h"
#include "arquivos.h"
#include "cash/frmPedidos.h"
#include "core/globais.h"
#include "core/printing/frmImpressora.h"
#include "core/printing/frmPausarImpressao.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "fees_seals/frmManutencaoSelos.h"
#include "fees_seals/frmParcelamento.h"
#include "fees_seals/frmQualPesquisaReutilizaSelo.h"
#include "fees_seals/frmSelos.h"
#include "impressao.h"
#include "platform/Caminhos.h"
#include "platform/clsArquivoTexto.h"
#include "platform/clsImpressora.h"
#include "platform/queda.h"
#include "signature_cards/frmAutenticacao.h"
#include "signature_cards/frmCartao.h"
#include "signature_cards/frmConsultaCartao.h"
#include "signature_cards/frmExibirCartao.h"
#include "signature_cards/frmImprimirCartao.h"
#include "signature_cards/frmImprimirEtiqueta.h"
#include "signature_cards/frmLogFirma.h"
#include "signature_cards/frmParametroFirma.h"
#include "signature_cards/frmRelClientesFirma.h"
#include "signature_cards/frmRepresentante.h"
#include "signature_cards/imagemCartao.h"
#include "signature_cards/rptClienteFirma.h"

namespace {
constexpr qint64 maria = 1, jose = 2, empresa = 3;
const QString png = "R:\\Vessora\\firma.png";
const char *const ofertaDeEtiqueta = "Deseja emitir a Etiqueta de Reconhecimento de Firma?";

class Cartoes : public Escritorio {
protected:
    Cartoes()
    {
        Estacao::iniciaNoTeste = nullptr;
        qputenv("SANE_CONFIG_DIR", m_sane.path().toLocal8Bit());
        le("INSERT INTO FIR_CLIENTE (FCL_CO_CLIENTE, FCL_NO_CLIENTE, FCL_TIPO_CLIENTE, FCL_CPF, FCL_CNPJ, FCL_DT_CADASTRO) "
           "VALUES "
           "(1, 'MARIA APARECIDA LIMA', 'F', '52998224725', NULL, '2024-03-01'), "
           "(2, 'JOSÉ DA SILVA SANTOS', 'F', '11144477735', NULL, '2024-03-05'), "
           "(3, 'LIMA LTDA', 'J', NULL, '11222333000181', '2024-03-05')");
        le("INSERT INTO FIR_CARTAO (CAR_NU_CARTAO, FCL_CO_CLIENTE) VALUES (1, 1), (2, 2)");
        Caminhos::criaPasta("R:\\Vessora\\imagens");
        QImage firma(40, 50, QImage::Format_RGB32);
        firma.fill(Qt::yellow);
        firma.save(Caminhos::nativo(png));
    }
    ~Cartoes() override { qunsetenv("SANE_CONFIG_DIR"); }
    void scanner(const QByteArray &ajuste)
    {
        for (const auto &[nome, texto] : {std::pair("dll.conf", QByteArray("test")), {"test.conf", ajuste}}) {
            QFile arquivo(m_sane.filePath(nome));
            arquivo.open(QFile::WriteOnly);
            arquivo.write(texto + '\n');
        }
    }
    static void aperta(clsJanelaModos &f, const char *botao) { f.tlbMenu->botao(botao)->trigger(); }
    void escolhe(const char *nome)
    {
        atende<frmConsultaCartao>([=](frmConsultaCartao &p) {
            p.txtFCL_NO_CLIENTE->setText(nome);
            p.cmdPesquisar->click();
            p.cmdSelecionar->click();
        });
    }
    std::shared_ptr<frmCartao> novoCartao(qint64 cliente)
    {
        const auto f = janela<frmCartao>();
        f->CarregaValores(cliente);
        f->sstCliente->setCurrentIndex(1);
        aperta(*f, "inserir");
        return f;
    }

private:
    QTemporaryDir m_sane;
};

TEST_F(Cartoes, aNewHolderIsTypedGetsACardAndIsScanned)
{
    scanner("test-picture \"Color pattern\"");
    atende<frmCartao>([this](frmCartao &f) {
        mostra(&f);
        digita("ANA");
        f.medFCL_CPF->setText("529.982.247-24");
        f.cboFCL_TIPO_DOC->setIndice(0);
        f.txtFCL_DOCUMENTO_CLIENTE->setText("123");
        f.cmbEmissIdentidade->setIndice(37);
        f.cmbCLI_SEXO->setIndice(1);
        f.cmbCLI_ESTADO_CIVIL->setIndice(0);
        f.medCLI_DT_NASCIMENTO->setText("01/02/1980");
        clsJanela::foca(f.cmbCLI_CO_ESTADO); // the last field
        QTest::mouseClick(f.txtFCL_PAI, Qt::LeftButton);
        QApplication::processEvents();
        EXPECT_TRUE(f.txtFCL_PAI->hasFocus());
        clsJanela::foca(f.cmbCLI_CO_ESTADO);
        tecla(Qt::Key_Return);
        QApplication::processEvents();
        EXPECT_TRUE(f.txtFCL_NO_CLIENTE->hasFocus());
        fotografa(&f, "frmCartao-inclusao");
        EXPECT_FALSE(f.sstCliente->isTabEnabled(1));
        espera("O CPF informado é inválido.");
        tecla(Qt::Key_F6);
        f.medFCL_CPF->setText("529.982.247-25");
        espera("Já exite um cliente cadastrado com este número de CPF.");
        aperta(f, "confirmar");
        f.medFCL_CPF->setText("999.999.999-99");
        {
            const Pane pane("INSERT INTO FIR_CLIENTE");
            espera(Pane::aviso(queda::nadaGravado));
            aperta(f, "confirmar");
        }
        aperta(f, "confirmar");
        digita("+");
        EXPECT_EQ(f.txtCAR_NU_CARTAO->texto(), "3");
        espera(ofertaDeEtiqueta, false);
        aperta(f, "confirmar");
    });
    EXPECT_EQ(frmCartao::CadastrarCliente(nullptr), 4);
    EXPECT_EQ(
        le("SELECT FCL_NO_CLIENTE, FCL_CPF, FCL_CNPJ IS NULL, FCL_SEXO, FCL_ESTADOCIVIL, FLC_orgao_emiss_rg, CAR_CAMINHO_IMAGEM "
           "FROM FIR_CLIENTE JOIN FIR_CARTAO USING (FCL_CO_CLIENTE) WHERE CAR_NU_CARTAO = 3"),
        "ANA|99999999999|1|F|Casada|90|\\Vessora\\imagens\\PIC_3");
    ctlImagem visor;
    Firmas::mostraImagem(&visor, 3);
    EXPECT_EQ(visor.imagem().size(), QSize(629, 787));
    rptClienteFirma::sbMostracartaoFirma(4);
    EXPECT_TRUE(papel.join('|').contains("999.999.999-99"));
}

TEST_F(Cartoes, nobodyGetsOrLosesAnotherHoldersSignature)
{
    ASSERT_TRUE(Firmas::gravaImagem(1, bytes(png)));
    le("DELETE FROM FIR_CARTAO WHERE CAR_NU_CARTAO = 2");
    janela<frmCartao>()->CarregaValores(maria);
    EXPECT_FALSE(janela<frmCartao>()->imgX->imagem().isNull());
    const auto f = novoCartao(jose);
    f->txtCAR_NU_CARTAO->setTexto("2");
    scanner("read-status-code \"SANE_STATUS_JAMMED\"");
    espera("O scanner não esta on-line. Erro de TWAIN");
    espera(ofertaDeEtiqueta, false);
    aperta(*f, "confirmar");
    EXPECT_TRUE(f->imgX->imagem().isNull());

    f->CarregaValores(maria);
    f->CarregaValores(empresa);
    espera("A exclusão deste registro implica na exclusão do cartão de assinatura do cliente. Deseja confirmar a exclusão?");
    aperta(*f, "excluir");
    EXPECT_EQ(le("SELECT group_concat(IMG_NU_CARTAO), (SELECT count(*) FROM FIR_CLIENTE) FROM FIR_IMAGEM_CARTAO"), "1|2");
}

TEST_F(Cartoes, anImportWaitsForItsNewCard)
{
    le("DELETE FROM FIR_CARTAO WHERE CAR_NU_CARTAO = 2");
    const auto f = novoCartao(jose);
    f->txtCAR_NU_CARTAO->setTexto("1");
    espera("Localizar assinatura do cliente", png);
    f->cmdImporta->click();
    espera("Número de cartão já cadastrado.");
    aperta(*f, "confirmar");
    EXPECT_TRUE(Caminhos::existe(png));
    f->txtCAR_NU_CARTAO->setTexto("7");
    espera(ofertaDeEtiqueta, false);
    aperta(*f, "confirmar");
    EXPECT_EQ(le("SELECT IMG_NU_CARTAO FROM FIR_IMAGEM_CARTAO"), "7");
    EXPECT_FALSE(Caminhos::existe(png));
}

static bool tem(qint64 cartao)
{
    ctlImagem visor;
    Firmas::mostraImagem(&visor, cartao);
    return !visor.imagem().isNull();
}

TEST_F(Cartoes, aMigratedCardShowsItsFileAlsoWhereImagesLieInTheDatabase)
{
    for (const char *pasta : {"\\Vessora\\BancoDeDados\\Imagens", "\\Vessora\\imagens"}) { // the second is the office's own
        const auto migrado = [&](int cartao) {
            const QString caminho = QString("%1\\PIC_%2").arg(pasta).arg(cartao);
            QFile::copy(Caminhos::nativo(png), Caminhos::nativo("R:" + caminho));
            le(QString("UPDATE FIR_CARTAO SET CAR_CAMINHO_IMAGEM = '%1' WHERE CAR_NU_CARTAO = %2").arg(caminho).arg(cartao));
        };
        migrado(1);
        migrado(2);
        EXPECT_TRUE(tem(1) && tem(2));
        ASSERT_TRUE(Firmas::gravaImagem(1, bytes(png)) && Firmas::excluiImagem(1) && Firmas::excluiImagem(2));
        EXPECT_FALSE(tem(1) || tem(2));

        migrado(1);
        ASSERT_TRUE(Firmas::excluiCartao(1) && Firmas::incluiCartao(maria, 1, {}, {})); // the number goes to a new card
        EXPECT_FALSE(tem(1));
    }
}

TEST_F(Cartoes, imagesAsFilesAreFoundWhereMigratedAndGoWithTheirCard)
{
    le("UPDATE FIR_PARAMETRO SET PAF_SN_IMGARMBANCO = 'N'");
    le("UPDATE FIR_CARTAO SET CAR_CAMINHO_IMAGEM = 'Z:\\Vessora\\firma.png' WHERE CAR_NU_CARTAO = 2");
    EXPECT_TRUE(tem(2));
    ASSERT_TRUE(Firmas::gravaImagem(1, bytes(png)));
    EXPECT_EQ(bytes("R:\\Vessora\\imagens\\PIC_1"), bytes(png));
    ASSERT_TRUE(Firmas::excluiCartao(1) && Firmas::excluiCartao(2) && Firmas::incluiCartao(jose, 1, {}, {}));
    EXPECT_FALSE(tem(1));
    QFile::copy(Caminhos::nativo(png), Caminhos::nativo("R:\\Vessora\\imagens\\PIC_8")); // of a card that is long gone
    ASSERT_TRUE(Firmas::incluiCartao(maria, 8, {}, {}));
    EXPECT_FALSE(tem(8));
}

TEST_F(Cartoes, theLargeViewPrintsOnlyAnImageThatCanBeRead)
{
    instaladasNoTeste = {{"Laser", "USB001", false}};
    ASSERT_TRUE(Firmas::gravaImagem(1, bytes(png)) && Firmas::gravaImagem(2, "damaged"));
    atende<frmExibirCartao>([this](frmExibirCartao &f) {
        atende<frmImprimirCartao>([](frmImprimirCartao &i) {
            i.cmdPrint->click();
            EXPECT_EQ(i.lblStatus->text(), "Documento impresso");
            i.cmdFechar->click();
        });
        f.cmdImprimirImagem->click();
        f.cmdFechar->click();
    });
    frmExibirCartao::VisualizarImagem(1, "MARIA", nullptr);

    espera("Ocorreu um erro ao ler a imagem: 481 - Imagem inválida");
    atende<frmExibirCartao>([this](frmExibirCartao &f) {
        espera("Não existe imagem para imprimir.");
        f.cmdImprimirImagem->click();
        f.cmdFechar->click();
    });
    frmExibirCartao::VisualizarImagem(2, "JOSÉ", nullptr);
}

TEST_F(Cartoes, anAlterationWritesWhatChanged)
{
    le("UPDATE FIR_CLIENTE SET FCL_DATA_NASCIMENTO = '1980-02-01', FCL_TIPO_DOC = 'CNH', FCL_DOCUMENTO_CLIENTE = '1', "
       "FLC_data_emiss_rg = '2000-01-01' WHERE FCL_CO_CLIENTE = 1");
    const auto f = janela<frmCartao>();
    f->CarregaValores(maria);
    aperta(*f, "alterar");
    f->MskDataEmisRG->setText("31/02/2010");
    espera("A data de emissão é inválida.");
    aperta(*f, "confirmar");
    le("UPDATE FIR_CLIENTE SET FCL_PAI = 'RUI'");
    f->MskDataEmisRG->setData({});
    aperta(*f, "confirmar");
    EXPECT_EQ(le("SELECT FCL_TIPO_DOC, FCL_PAI, FLC_data_emiss_rg IS NULL FROM FIR_CLIENTE WHERE FCL_CO_CLIENTE = 1"),
              "CNH|RUI|1");
}

TEST_F(Cartoes, theSearchKeepsToWhatWasAsked)
{
    atende<frmConsultaCartao>([](frmConsultaCartao &p) {
        p.optTodos->setChecked(true);
        p.mskFCL_CPF_CNPJ->setText("111.444.777-35");
        p.cmdPesquisar->click();
        EXPECT_EQ(p.lblRegistros->text(), "Registro 1 de 1");
        p.cmdSelecionar->click();
    });
    EXPECT_EQ(frmConsultaCartao::PesquisaCliente(nullptr, false), jose);
    atende<frmConsultaCartao>([](frmConsultaCartao &p) {
        p.optDtCadastro->setChecked(true);
        for (ctlData *dia : {p.mskDtIni, p.mskDtFim}) dia->setText("05/03/2024");
        p.cmdPesquisar->click();
        p.cmdSelecionar->click();
    });
    EXPECT_EQ(frmConsultaCartao::PesquisaEmpresa(nullptr).documento, "11.222.333/0001-81");
}

TEST_F(Cartoes, anOrderFindsItsClient)
{
    const auto f = janela<frmPedidos>();
    f->lstTipoRegistro->setCurrentItem(f->lstTipoRegistro->findItems("Notas", Qt::MatchStartsWith).value(0));
    escolhe("MARIA");
    f->cmdPesquisaReg->click();
    EXPECT_EQ(f->txtNome->texto() + f->txtNuLivro->texto(), "MARIA APARECIDA LIMA52998224725");
}

TEST_F(Cartoes, representativesAreAddedOnce)
{
    const auto f = janela<frmRepresentante>();
    escolhe("LIMA"); // the window opens with that search
    mostra(f.get());
    QApplication::processEvents();
    aperta(*f, "inserir");
    espera("O representante deve ser informado.");
    aperta(*f, "confirmar");
    escolhe("MARIA");
    f->cmdPesqRep->click();
    mostra(f.get());
    f->mskREP_DT_VENCIMENTO->setFocus();
    digita("050330");
    tecla(Qt::Key_Tab);
    aperta(*f, "confirmar");
    aperta(*f, "alterar");
    f->chkREP_ASSINA_CONJ->setChecked(true);
    aperta(*f, "confirmar");
    aperta(*f, "inserir");
    escolhe("MARIA");
    f->cmdPesqRep->click();
    espera("Representante já cadastrado.");
    aperta(*f, "confirmar");
    EXPECT_EQ(le("SELECT * FROM FIR_REPRESENTANTE"), "3|1|05/03/2030|S");
}

TEST_F(Cartoes, savingParametersLeavesTheCounterAlone)
{
    le("DELETE FROM SISTEMA_IMPRESSORA");
    le("INSERT INTO SISTEMA_IMPRESSORA (Nome, Porta) VALUES ('ARGOX 214', 0)");
    const auto f = janela<frmParametroFirma>();
    aperta(*f, "alterar");
    EXPECT_EQ(Firmas::proximoCartao(), 3);
    f->opt107x36->setChecked(true);
    f->chkPAF_SN_IMGARMBANCO->setChecked(false);
    f->txtPAF_DE_DIRIMAGEM->setText("R:\\Vessora");
    f->lstImpressoras->setIndice(0);
    f->lstPortas->setIndice(2);
    aperta(*f, "confirmar");
    EXPECT_EQ(le("SELECT PAF_NU_CARTAO_AUTO, PAF_ID_MODELO_ETQ, PAF_DE_DIRIMAGEM, Porta FROM FIR_PARAMETRO, SISTEMA_IMPRESSORA"),
              "4|3|\\Vessora|2");
}

TEST_F(Cartoes, logListingAndCardStock)
{
    le("INSERT INTO FIR_LOG (date_time, sql_obs) VALUES ('2024-03-05 10:00:00', 'hoje'), ('2024-03-06', 'depois')");
    const auto log = janela<frmLogFirma>();
    log->medDataAte->setText("05/03/2024");
    log->cmdPesquisar->click();
    EXPECT_EQ(log->rtbSQL->texto(), "hoje");

    const auto f = janela<frmRelClientesFirma>();
    f->mskDataInicial->setText("01/03/2024");
    f->mskDataFinal->setText("05/03/2024");
    f->optPF->setChecked(true);
    f->cmdImprimir->click();
    EXPECT_TRUE(papel.join('|').contains("Total de Clientes: 2"));
    papel.clear();
    sbImprimeCartaoFirma(Firmas::leCliente(maria), 1);
    EXPECT_EQ(papel.value(5), "1            05/03/2024");
}

TEST(Etiquetas, namesFillTheirLines)
{
    const struct {
        QStringList nomes;
        int largura, livres;
        const char *etiquetas;
    } casos[] = {{{"ANA", "RUI SÁ"}, 12, 1, "ANA, RUI SA*:2"},
                 {{"ANA LIMA", "RUI"}, 9, 2, "ANA LIMA*/, RUI****:2"},
                 {{"ANA LIMA", "RUI SOUZA"}, 12, 1, "ANA LIMA****:1 RUI SOUZA***:1"},
                 {{"ABCDEFG", "H\002I"}, 4, 1, "ABCD:1 EFG*:0 H I*:1"}};
    for (const auto &c : casos) {
        QStringList etiquetas;
        for (const auto &b : Firmas::distribuiNomes(c.nomes, {c.largura, c.livres, {}}))
            etiquetas << b.linhas.join('/') + ':' + QString::number(b.nomes);
        EXPECT_EQ(etiquetas.join(' '), c.etiquetas);
    }
    EXPECT_EQ(Firmas::MontaEtiqueta({9, 1, {"Nº <NOCA:A:002>?"}}, {{"NOCA", "<SLDG:A:1>\rE"}, {"SLDG", "1"}})[0],
              "No. <SLDG:A:1> E");
}

class Rotulos : public Cartoes {
protected:
    Rotulos()
    {
        CodigoServentiaCNJ = "12345";
        Firmas::copiaMatrizes();
        le("UPDATE FIR_PARAMETRO SET PAF_ID_MODELO_ETQ = '3'");
        le("UPDATE SE_ATOS SET VALOR_EMOL = 0, VALOR_FISCALIZACAO = 0, VALOR_FADESPES = 0, VALOR_FUNEMP = 0, VALOR_FUNCAD = 0, "
           "VR_RUDAVEL = 0, valor_ato = 0, tipo_selo = 4, qtde_selo = 1");
        le("UPDATE SE_ATOS SET VALOR_EMOL = 2.76, VALOR_FISCALIZACAO = 0.70, valor_ato = 3.46 WHERE cd_ato IN (17, 18)");
        le("DELETE FROM SE_ATOS_GRUPO WHERE cd_grupo = 1 AND cd_ato <> 17");
        le("INSERT INTO SE_LOTES (cd_lote, ano_cad, CD_TIPO, cd_situacao, CD_SERIE, selo_inicial, selo_final) "
           "VALUES (7, '24', 4, 0, 'ABC', 1, 9)");
        le("INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, cd_ato) WITH r(i) AS (SELECT 1 UNION ALL SELECT i + 1 "
           "FROM r WHERE i < 9) SELECT 'ABC0000' || i, '24', 7, 0, 0 FROM r");
        instaladasNoTeste = {{"Laser", "USB001", false}};
    }
    const QString semEtiqueta = "Há selos ativados sem etiqueta impressa. Continua?";
    void matriz(const char *arquivo, int altura)
    {
        clsArquivoTexto texto(Firmas::CarregaParametros().pastaEtiquetas() + arquivo, clsArquivoTexto::Cria);
        texto.texto(
            QString(".QC=30\n.QL=%1\n\n\n<NOCA:A:030>\nReconheço:\n<CLCA:A:030>\n<SLDG:A:020> R$ <VRTR:V:008>\n").arg(altura));
        texto.fecha();
    }
    void paga(const QString &aviso = "Ativação feita com sucesso !", bool recibo = false)
    {
        atende<frmSelos>([=, this](frmSelos &f) {
            espera("Confirma o Lançamento?");
            espera("Deseja Lançar no caixa?");
            atende<frmParcelamento>([](frmParcelamento &p) { p.btnOkTotal->click(); });
            espera(aviso);
            espera("Deseja emitir o Recibo?", recibo);
            if (recibo)
                atende<frmPedidos>([](frmPedidos &p) {
                    EXPECT_EQ(p.txtNome->texto() + p.txtNuLivro->texto(), "JOSÉ DA SILVA SANTOS11144477735");
                    p.descarrega();
                });
            f.cmdAtivaSelos->click();
            f.cmdRetornar->click();
        });
    }
    /// The office's one printer, which the clerk is about to choose. The port 0 stands for the installed one.
    void impressora(const QString &nome, int porta, const QString &ato)
    {
        le("DELETE FROM SISTEMA_IMPRESSORA");
        le(QString("INSERT INTO SISTEMA_IMPRESSORA (Nome, Porta) VALUES ('%1', %2)").arg(nome).arg(porta));
        QFile(Caminhos::nativo("LPT1")).open(QFile::WriteOnly);
        espera("Confirma a impressão da(s) Etiqueta(s) de " + ato + '?');
        atende<frmImpressora>(aceitaImpressora);
    }
    QStringList imprime(frmImprimirEtiqueta &f, const QString &nome = "Matricial", int porta = 1)
    {
        impressora(nome, porta, "Reconhecimento");
        espera("Etiqueta(s) de Reconhecimento enviada(s) para a impressora.");
        f.cmdImprimir->click();
        return de1252(bytes("LPT1")).split("\r\n");
    }
};

TEST_F(Rotulos, eachLabelTellsItsOwnSealAndAmount)
{
    le("INSERT INTO SE_LOTES (cd_lote, ano_cad, CD_TIPO, cd_situacao) VALUES (8, '24', 4, 0)");
    le("UPDATE SE_SELOS SET CD_LOTE = 8 WHERE NU_SELO > 'ABC00003'");
    const auto f = janela<frmImprimirEtiqueta>();
    for (const qint64 cliente : {maria, jose, maria}) f->AdicionarCliente(cliente);
    f->optSemelhanca->setChecked(true);
    f->txtCopias->setValue(2);
    paga("Ativação feita com sucesso !", true);
    f->cmdAtivar->click();
    EXPECT_EQ(le("SELECT FCL_CO_CLIENTE || FIRMA_TIPO FROM SE_SELOS WHERE CD_SITUACAO = 1 ORDER BY NU_SELO"), "1S 2S 1S 2S");
    imprime(*f, "Laser", 0);
    EXPECT_EQ(papel.filter("Emol. R$ 5,52 Enc. R$ 1,40 Total R$ 6,92").size(), 2);

    matriz("ETQ_SEMELHANCA.TXT", 5);
    const QStringList linhas = imprime(*f);
    EXPECT_EQ(linhas.mid(1, 4).join('|'),
              "Reconheco:|MARIA APARECIDA LIMA, JOSE DA*|SILVA SANTOS******************|012345.ABC2407.00001/00002 R$ 6,92");
    EXPECT_EQ(linhas.value(9 + 4), "012345.ABC2407.00003/ABC2408.00004 R$ 6,92");
    const QStringList registros = imprime(*f, "ARGOX 214");
    EXPECT_EQ(registros.size(), 2 * 14 + 1);
    EXPECT_TRUE(registros.contains("191100001400030   SILVA SANTOS******************\r"));
    matriz("ETQ_SEMELHANCA.TXT", 4);
    EXPECT_EQ(imprime(*f).filter("R$").replaceInStrings("012345.ABC240", "").join('|'),
              "7.00001 R$ 3,46|7.00002 R$ 3,46|7.00003 R$ 3,46|8.00004 R$ 3,46");
}

TEST_F(Rotulos, aCompanySignsThroughItsValidRepresentatives)
{
    le("INSERT INTO FIR_REPRESENTANTE VALUES (3, 1, '2024-03-05', 'S'), (3, 2, '2024-03-04', 'N')");
    const auto f = janela<frmImprimirEtiqueta>();
    f->AdicionarCliente(empresa);
    espera("O cliente selecionado somente assina em conjunto.");
    f->cmdAtivar->click();
    le("UPDATE FIR_REPRESENTANTE SET REP_DT_VENCIMENTO = '2025-01-01'");
    f->AdicionarCliente(empresa);
    paga();
    f->cmdAtivar->click();
    EXPECT_EQ(le("SELECT FCL_CO_CLIENTE FROM SE_SELOS WHERE CD_SITUACAO = 1 ORDER BY NU_SELO"), "2 1");
    le("UPDATE FIR_CARTAO SET CAR_CANCELADO = 's'");
    espera("Não é possível reconhecer a firma do cliente MARIA APARECIDA LIMA pois seu cartão de firma foi cancelado.");
    EXPECT_TRUE(Firmas::signatarios(maria).isEmpty());
}

TEST_F(Rotulos, anAuthenticationCountsWhatWentOut)
{
    const auto f = janela<frmAutenticacao>();
    f->txtCopias->setValue(5);
    f->ctlEtiquetasPausar->setTexto("2");
    paga();
    f->cmdAtivar->click();
    EXPECT_FALSE(f->cmdAtivar->isEnabled());
    impressora("Matricial", 1, "Autenticação");
    atende<frmPausarImpressao>([](frmPausarImpressao &p) { p.cmdPararImpressao->click(); });
    espera("Foram emitidas 2 Etiqueta(s) de Autenticação.");
    f->cmdImpEtqAutenticacao->click();
    const QStringList linhas = de1252(bytes("LPT1")).split("\r\n");
    EXPECT_EQ(linhas.filter("Selo").join('|'), "Selo digital: 012345.ABC2407.00001|Selo digital: 012345.ABC2407.00002");
    EXPECT_EQ(linhas.filter("Total R$ 3,46").size(), 2);
    EXPECT_EQ(Impressora.porta(), ""); // the next page does not go to the label printer

    espera(semEtiqueta, false);
    EXPECT_FALSE(f->close());
    f->ctlEtiquetasPausar->setTexto("0");
    const struct {
        const char *foram; // out of those paid
        int copias;
        const char *selos;
    } partes[] = {{"2 das 5", 1, "00003"}, {"3 das 5", 5, "00004 00005"}};
    for (const auto &parte : partes) { // no seal stands on a second label
        f->txtCopias->setValue(parte.copias);
        espera(QString("Já foram impressas %1 etiquetas dos selos ativados. Repetir esses selos?").arg(parte.foram), false);
        impressora("Matricial", 1, "Autenticação");
        const QStringList selos = QString(parte.selos).split(' ');
        espera(QString("Foram emitidas %1 Etiqueta(s) de Autenticação.").arg(selos.size()));
        f->cmdImpEtqAutenticacao->click();
        EXPECT_EQ(de1252(bytes("LPT1")).split("\r\n").filter("Selo").replaceInStrings(QRegularExpression(".*\\."), ""), selos);
    }
    EXPECT_TRUE(f->cmdAtivar->isEnabled());
    const QString repete = "As etiquetas dos selos ativados já foram impressas. Repetir esses selos?";
    espera(repete, false);
    f->cmdImpEtqAutenticacao->click();
    f->txtCopias->setValue(1);
    impressora("Matricial", 1, "Autenticação"); // the next customer's label does not look paid
    espera("Foram emitidas 1 Etiqueta(s) de Autenticação.");
    f->cmdImpEtqAutenticacao->click();
    EXPECT_FALSE(de1252(bytes("LPT1")).split("\r\n").filter("Selo").last().contains("ABC"));
    impressora("Matricial", 2, "Autenticação");
    espera("Ocorreu o erro: 482 - A impressora não respondeu: LPT2");
    f->cmdImpEtqAutenticacao->click();
    EXPECT_TRUE(f->close());
}

TEST_F(Rotulos, theLabelOfASecondSealTellsWhatTheCustomerPaidBefore)
{
    const auto f = janela<frmAutenticacao>();
    atende<frmSelos>([this](frmSelos &s) {
        s.optSomenteSelo->click();
        espera("Confirma o Lançamento?");
        espera("Ativação feita com sucesso !");
        espera("Deseja emitir o Recibo?", false);
        s.cmdAtivaSelos->click();
        s.cmdRetornar->click();
    });
    f->cmdAtivar->click();
    f->txtCopias->setValue(2); // "one more, please": it has no seal
    impressora("Matricial", 1, "Autenticação");
    espera("Foram emitidas 1 Etiqueta(s) de Autenticação.");
    f->cmdImpEtqAutenticacao->click();
    EXPECT_EQ(de1252(bytes("LPT1")).split("\r\n").filter("Total").join(""), "Emol. R$ 2,76 Enc. R$ 0,70 Total R$ 3,46");
}

TEST_F(Rotulos, theSignerStaysWhenOthersAreEntered)
{
    le("DELETE FROM FIR_ESCREVENTE");
    le("INSERT INTO FIR_ESCREVENTE (ESC_CO_ESCREVENTE, ESC_NO_ESCREVENTE) VALUES (1, 'ANA'), (2, 'BIA')");
    nova<frmAutenticacao>()->cmbAssina->setIndice(1);
    le("INSERT INTO FIR_ESCREVENTE (ESC_CO_ESCREVENTE, ESC_NO_ESCREVENTE) VALUES (3, 'ABEL')");
    EXPECT_EQ(nova<frmImprimirEtiqueta>()->cmbAssina->texto(), "BIA - ");
}

TEST_F(Rotulos, aWaitingRecognitionKeepsItsSealAlsoWithoutAnInstalledPrinter)
{
    const auto f = janela<frmImprimirEtiqueta>();
    f->AdicionarCliente(maria);
    paga();
    f->cmdAtivar->click();
    espera(semEtiqueta, false);
    f->cmdFecharImpEtq->click();
    paga();
    janela<frmAutenticacao>()->cmdAtivar->click();

    instaladasNoTeste.clear();
    espera("Confirma a impressão da(s) Etiqueta(s) de Reconhecimento?");
    espera("QPrintDialog", "etiquetas.pdf");
    espera("Etiqueta(s) de Reconhecimento enviada(s) para a impressora.");
    f->cmdImprimir->click();
    EXPECT_EQ(papel.filter("Selo").join('|'), "Selo digital: 012345.ABC2407.00001");
    f->cmdFecharImpEtq->click();
}

TEST_F(Rotulos, aReversedSealIsReusedOnALabel)
{
    le("UPDATE SE_SELOS SET CD_SITUACAO = 3 WHERE NU_SELO = 'ABC00005'");
    const auto m = janela<frmManutencaoSelos>();
    m->prepara(frmManutencaoSelos::Modo::Reutiliza);
    m->txtNumSelo1->setText("ABC00005");
    m->txtAnoCad->setText("24");
    espera("Selecione o registro para ativar o selo !");
    m->cmdPesquisar->click();
    atende<frmQualPesquisaReutilizaSelo>([](frmQualPesquisaReutilizaSelo &q) { q.cmdRecFirma->click(); });
    atende<frmImprimirEtiqueta>([this](frmImprimirEtiqueta &f) {
        EXPECT_EQ(f.windowTitle(), "Emitir Etiqueta de Reconhecimento - Reutilização do Selo ABC00005");
        f.AdicionarCliente(maria);
        paga("O Selo ABC00005 foi reutilizado com sucesso !");
        f.cmdAtivar->click();
        EXPECT_TRUE(imprime(f).contains("Selo digital: 012345.ABC2407.00005"));
        f.cmdFecharImpEtq->click();
    });
    m->cmdPesquisaSelo1->click();
    EXPECT_EQ(le("SELECT NU_SELO FROM SE_SELOS WHERE CD_SITUACAO = 1"), "ABC00005");
}

TEST_F(Rotulos, theChargingWindowOffersTheLabelWindow)
{
    const auto f = janela<frmSelos>();
    mostra(f.get());
    f->optNotas->setChecked(true);
    f->txtCodAto->setFocus();
    digita("18");
    espera("Para realizar o Registro desse Ato é necessário utilizar o módulo de Autenticação.");
    espera("Deseja abrir a tela de Autenticação?");
    atende<frmAutenticacao>([](frmAutenticacao &a) { a.cmdFechar->click(); });
    tecla(Qt::Key_Tab);
    EXPECT_TRUE(QTest::qWaitFor([&] { return f->isHidden(); }));
}

TEST_F(Rotulos, theGroupOfRecognitionsIsOfferedItsWindowToo)
{
    const auto f = janela<frmSelos>();
    mostra(f.get());
    f->optNotas->setChecked(true);
    f->optGrupo->setChecked(true);
    f->txtCodGrupo->setFocus();
    digita("1");
    espera("Para realizar o Registro desse Grupo de Atos é necessário utilizar o módulo de Reconhecimento de Firma.");
    espera("Deseja abrir a tela de Reconhecimento de Firma?");
    atende<frmImprimirEtiqueta>([](frmImprimirEtiqueta &e) { e.cmdFecharImpEtq->click(); });
    tecla(Qt::Key_Tab);
    EXPECT_TRUE(QTest::qWaitFor([&] { return f->isHidden(); }));
}
} // namespace
