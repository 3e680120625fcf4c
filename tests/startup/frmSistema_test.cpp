#include "Pane.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "models/copiaModelos.h"
#include "platform/Caminhos.h"
#include "platform/clsArquivoTexto.h"
#include "startup/MDIStart.h"
#include "startup/frmSistema.h"

static const QString confirma = "Confirma Alteração?\nO sistema irá fechar.";

class Sistema : public Escritorio {
protected:
    Sistema()
    {
        Config.CodServentia = 6000;
        Config.Usuario = "ANA";
        Acesso.SiParamGlobal = "S";
        f = janela<frmSistema>();
        mostra(f.get());
    }
    ~Sistema() override
    {
        Config = {};
        Acesso = {};
    }
    std::shared_ptr<frmSistema> f;
};

TEST_F(Sistema, gravaSoOQueMudou)
{
    EXPECT_FALSE(f->txtNoCartorio->isEnabled() || f->cmdConfirma->isEnabled());
    le("UPDATE SISTEMA_CONFIG SET no_est_comarca = 'ES ', nu_fax = NULL");
    le("UPDATE NA_SISTEMA SET nu_registro = 57"); // another workstation, after this window was opened
    f->cmdAltera->click();
    EXPECT_EQ(f->txtNuRegistro->texto(), "57");
    le("UPDATE NA_SISTEMA SET nu_registro = 58");

    f->mskCGC->setFocus();
    digita("12.345.678/0001-9");
    f->cmbTipoCart->setTexto("CNPJ");
    tecla(Qt::Key_Return); // too short for a check
    f->txtNoTitular->setText("Ana d'Ávila");
    f->txtNoCartorio->setText("Cartório Sousa");
    f->txtCaminhoEditor->setText("r:\\Vessora\\Meus Modelos");
    f->txtNuTelefone->setText("3333-1234");
    f->ssAbas->setCurrentIndex(2);
    EXPECT_EQ(QApplication::focusWidget(), f->txtNuRegOB);
    digita("1.234");
    f->cmbLadoOB->setTexto("Verso");
    f->txtObPosicao->setText("3");
    f->txtISS->setFocus();
    f->ssAbas->setCurrentIndex(5);
    f->txtISS->setFocus();
    digita("0,225");
    espera(confirma);
    principal()->show();
    QTest::keyClick(f.get(), Qt::Key_C, Qt::AltModifier);
    EXPECT_TRUE(QTest::qWaitFor([] { return principal()->isHidden(); }));
    EXPECT_FALSE(carregada<frmSistema>());
    delete principal();

    EXPECT_EQ(le("SELECT cd_tipo_cart, cd_cgc, '[' || no_titular || nu_telefone || no_est_comarca || ']', nu_fax IS NULL, Nu_ISS "
                 "FROM SISTEMA_CONFIG"),
              "1|1234567800019|[Ana d´Ávila 3333-1234  ES ]|1|0,225");
    EXPECT_EQ(janela<frmSistema>()->txtISS->texto(), "0,225");
    EXPECT_EQ(le("SELECT nu_registro FROM NA_SISTEMA"), "58");
    EXPECT_EQ(le("SELECT nu_registro, cd_frenteverso, cd_posicao, nu_livro, trim(no_cartorio_sisobi) FROM OB_SISTEMA"),
              "1234|Verso|3|1|CARTORIO SOUSA"); // its name there has followed
    EXPECT_EQ(pastaModelos(), "R:\\Vessora\\Meus Modelos\\");
    EXPECT_EQ(le("SELECT cd_atribuicao, oficial_cartorio, telefone_cartorio FROM SISTEMA_CARTORIOS WHERE ID = 1"),
              "03|Ana d´Ávila|3333-1234");
    EXPECT_EQ(le("SELECT cd_registro, no_movim, no_usuario FROM SISTEMA_LOG"), "0|ALT.PARAM.GLOBAIS|ANA");
}

TEST_F(Sistema, couplesWhoWaitGetTheNewJusticeOfThePeace)
{
    le("UPDATE SISTEMA_CONFIG SET no_juiz = 'RUI PAZ '");
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, no_juiz_paz, dt_casamento, cd_tipo_cas) VALUES "
       "(1, 0, 'RUI PAZ ', '2024-03-06', 0), (2, NULL, 'IVO DIAS ', '2024-03-06', 0), (3, 678, 'RUI PAZ ', '2024-03-06', 0), "
       "(4, 0, 'RUI PAZ ', '2024-03-01', 0), " // put off: the term will bear its own day
       "(5, 0, 'RUI PAZ ', '2024-03-01', 2)"); // married that day
    const auto muda = [this](const char *juiz) {
        f->cmdAltera->click();
        f->txtJuiz->setText(juiz);
        espera(confirma);
        f->cmdConfirma->click();
        f = janela<frmSistema>();
        mostra(f.get());
        return le("SELECT trim(no_juiz_paz) FROM CASAMENTO ORDER BY nu_sequencia");
    };
    EXPECT_EQ(muda(""), "RUI PAZ IVO DIAS RUI PAZ RUI PAZ RUI PAZ");
    EXPECT_EQ(muda("RUI PAZ"), "RUI PAZ IVO DIAS RUI PAZ RUI PAZ RUI PAZ");
    EXPECT_EQ(muda("LIA LUZ"), "LIA LUZ IVO DIAS RUI PAZ LIA LUZ RUI PAZ");
    delete principal();
}

TEST_F(Sistema, couplesWhoWaitMarryBeforeTheNewOfficerAtTheNewAddress)
{
    le("UPDATE SISTEMA_CONFIG SET no_titular = 'Ana Silva ', no_ender = 'Rua A, 1 '");
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, no_escrivao, cd_local_casamento, local_casamento, dt_casamento, "
       "ho_casamento) VALUES (1, 0, 'Ana Silva ', 2, 'Rua A, 1 ', '2024-04-06', '10:00'), "
       "(2, NULL, 'Bia ', 3, 'Rua A, 1 ', '2024-04-06', '10:00'), (3, 678, 'Ana Silva ', 2, 'Rua A, 1 ', '2024-04-06', '10:00'), "
       "(4, 0, 'Ana Silva ', 2, 'Rua A, 1 ', '2024-03-05', '16:00'), " // today, still to come
       "(5, 0, 'Ana Silva ', 2, 'Rua A, 1 ', '2024-03-05', '10:00')"); // married this morning, the term is not yet made
    f->cmdAltera->click();
    f->txtNoTitular->setText("Rui Dias");
    f->txtEnder->setText("Av. B, 2");
    espera(confirma);
    f->cmdConfirma->click();
    EXPECT_EQ(le("SELECT trim(no_escrivao), trim(local_casamento) FROM CASAMENTO ORDER BY nu_sequencia"),
              "Rui Dias|Av. B, 2 Bia|Rua A, 1 Ana Silva|Rua A, 1 Rui Dias|Av. B, 2 Ana Silva|Rua A, 1");
    delete principal();
}

TEST_F(Sistema, contadorQueOutroAvancou)
{
    f->cmdAltera->click();
    f->txtNuRegNat->setText("100");
    f->txtNoTitular->setText("Bia");
    le("UPDATE OB_SISTEMA SET nu_registro_nat = 2");
    espera(confirma);
    espera("Outro computador alterou estes dados enquanto a janela estava aberta. Nada foi gravado.\n"
           "A janela mostra agora os atuais: confira e confirme de novo.");
    f->cmdConfirma->click();
    EXPECT_EQ(le("SELECT nu_registro_nat, no_titular FROM OB_SISTEMA, SISTEMA_CONFIG"), "2|Ana Silva");
    EXPECT_EQ(f->txtNuRegNat->texto() + f->txtNoTitular->texto(), "2Bia");
    EXPECT_TRUE(f->txtNuRegNat->isVisible() && f->txtNuRegNat->hasFocus()); // on a page inside a page
    f->txtNuRegNat->setText("100");
    espera(confirma, false);
    f->cmdConfirma->click();
    EXPECT_TRUE(f->isVisible());
}

TEST_F(Sistema, umLugarContaInteiro)
{
    const char *lugar = "SELECT nu_registro, nu_livro, nu_folha, cd_frenteverso, cd_posicao FROM NA_SISTEMA";
    le("UPDATE NA_SISTEMA SET nu_registro = 40, nu_livro = 1, nu_folha = 30, nu_registros_folha = 2, modo_impre = 0");
    f->cmdAltera->click();
    f->txtNuLivro->setText("2"); // a new book
    f->txtNuFolha->setText("1");
    f->txtNuRegOB->setText("5");
    f->txtNuFolhas->setText("200");
    le("UPDATE NA_SISTEMA SET nu_registro = 41, cd_frenteverso = 'Verso', cd_posicao = 3"); // a birth, on another workstation
    espera(confirma);
    espera("Outro computador alterou estes dados enquanto a janela estava aberta. Nada foi gravado.\n"
           "A janela mostra agora os atuais: confira e confirme de novo.");
    f->cmdConfirma->click();
    EXPECT_EQ(le(lugar), "41|1|30|Verso|3");
    EXPECT_EQ(QStringList({f->txtNuRegistro->texto(), f->txtNuLivro->texto(), f->txtNuFolha->texto(), f->cmbFrenteVerso->texto(),
                           f->txtNaPosicao->texto()})
                  .join('|'),
              "41|1|30|Verso|3");
    EXPECT_EQ(f->txtNuRegOB->texto() + '|' + f->txtNuFolhas->texto(), "5|200"); // the rest stays as she typed it
}

TEST_F(Sistema, umTermoDoLivroNaoSeRepeteSemPergunta)
{
    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha) VALUES (1, 5, '002 A', '005')");
    le("INSERT INTO OBITO (ID, nu_registro, nu_livro, nu_folha) VALUES (1, 5, '002 C AUX', '005')");
    le("UPDATE NA_SISTEMA SET nu_registro = 5, nu_livro = 2"); // so it was before: nobody has changed it
    f->cmdAltera->click();
    const struct {
        ctlTexto *termo, *livro;
        const char *novo;
        bool repete;
    } casos[] = {{f->txtNuRegistro, f->txtNuLivro, "3", false},
                 {f->txtNuRegistro, f->txtNuLivro, "2", false},
                 {f->txtNuRegOB, f->txtNuLivroOB, "2", false},
                 {f->txtNuRegNat, f->txtNuLivroNAT, "3", false},
                 {f->txtNuRegNat, f->txtNuLivroNAT, "2", true}};
    for (const auto &c : casos) {
        c.livro->setText(c.novo);
        c.termo->setText("5");
        if (c.repete)
            espera("O termo 5 já existe no livro 2, e o próximo registro receberá o mesmo número. Continua?", false);
        else
            espera(confirma, false);
        f->cmdConfirma->click();
    }
}

TEST_F(Sistema, inconsistencias)
{
    le("UPDATE SISTEMA_CONFIG SET NO_CAMINHO_MODELO = 'F:\\Modelos'"); // typed where the office's drive has another letter
    f->cmdAltera->click();
    EXPECT_EQ(f->Valida(), "");
    const struct {
        QString mudancas; // control=text
        QString erros;
    } casos[] = {
        {"txtNoCartorio= txtNuRegistro= txtNuProcesso=0 txtNuLivro=000 txtNuFolha=0 cmbFrenteVerso= txtNuFolhas=0",
         "Nome do cartório está em branco !!!\nO próximo registro não pode ser zero!\nO número do processo não pode ser zero!\n"
         "O Livro não pode ser zero!\nA Folha não pode ser zero!\nO lado da folha não pode ser branco!\n"
         "As Folhas por livro não podem ser igual zero!"},
        {"txtCaminhoEditor=D:\\Modelos", "Informe um caminho válido."}, // the other workstations would not find it
        {"cmbFrenteVerso=Verso txtNaPosicao=2", "O Lado Verso Nascimento aceita  somente posição 3 ou 4."},
        {"txtNaPosicao=3 txtObPosicao=3 txtNatPosicao=3", "O Lado Frente Nascimento somente aceita posição 1 ou 2.\n"
                                                          "O Lado Frente do Óbito somente aceita posição 1 ou 2.\n"
                                                          "O Lado Frente do Natimorto somente aceita posição 1 ou 2."},
        {"txtNuRegistrosFolha=5", "Registros por folha no Nascimento está incorreto\n"
                                  "O número de registros por folha no Nascimento deverá ser 1, 2 ou 4."},
        {"txtNuRegistrosFolhaNAT=0", "Registros por folha no Óbito Fetal está incorreto\n"
                                     "O número de registros por folha no Natimorto deverá ser 1, 2 ou 4."},
        {"txtNuRegistrosFolhaOB=4", "No Óbito, se for 4 registros por folha, o modo de impressão deverá ser Frente/Verso"},
        {"cmbTipoImpressOB=Frente/Verso",
         "Se o número de registros por folha no Óbito for 1, o Modo de Impressão deverá ser Somente Frente"},
        {"cmbTipoImpressOB=Frente/Verso txtNuRegistrosFolhaOB=2 txtNuRegCa=0 nuRegCR=0 txtNuEdital=0", ""},
    };
    for (const auto &c : casos) {
        QList<std::pair<QWidget *, QString>> antes, novos;
        for (const QString &m : c.mudancas.split(' ')) {
            auto *campo = f->findChild<QWidget *>(m.section('=', 0, 0));
            antes << std::pair(campo, textoDe(campo));
            novos << std::pair(campo, m.section('=', 1));
        }
        for (const auto &[campo, texto] : novos) escreve(campo, texto);
        EXPECT_EQ(f->Valida(), c.erros);
        for (const auto &[campo, texto] : antes) escreve(campo, texto);
    }
    f->txtNuFolha->setText("0");
    espera("A Folha não pode ser zero!");
    f->cmdConfirma->click();
    EXPECT_TRUE(f->cmdConfirma->isEnabled());
}

TEST_F(Sistema, conferePorCampo)
{
    f->cmdAltera->click();
    f->cmbTipoCart->setTexto("CPF");
    f->mskCGC->setFocus();
    digita("111.222.333-44");
    espera("Erro no C.P.F. !!");
    tecla(Qt::Key_Return);
    EXPECT_EQ(f->mskCGC->texto(), "11122233344");

    f->txtNuRegistrosFolha->setFocus();
    f->ssAbas->setCurrentIndex(0);
    f->txtNuRegistrosFolha->setFocus();
    tecla(Qt::Key_Return); // on to the marriages
    EXPECT_EQ(QApplication::focusWidget(), f->txtNuProcesso);

    f->txtPosicaoCA->setFocus();
    f->txtPosicaoCA->setText("2");
    espera("A posição está errada, digite corretamente !"); // Alt and the letter do not slip past it
    QTest::keyClick(f.get(), Qt::Key_C, Qt::AltModifier);
    QTest::qWait(200);
    EXPECT_EQ(QApplication::focusWidget(), f->txtPosicaoCA);
    f->txtPosicaoCA->setText("1");
    f->txtRegFolhasCA->setFocus();
    digita("3");
    espera("A posição deverá ser 1, 2 ou 4");
    tecla(Qt::Key_Tab);
    QCoreApplication::processEvents();
    EXPECT_EQ(QApplication::focusWidget(), f->txtRegFolhasCA);
    for (const bool perde : {false, true}) {
        espera("Confirma o Retorno? Todos os dados digitados serão ignorados.", perde);
        QTest::mouseClick(f->cmdRetorna, Qt::LeftButton);
        EXPECT_NE(carregada<frmSistema>(), perde);
    }
}

TEST_F(Sistema, pastaDoEditor)
{
    f->cmdAltera->click();
    f->cmbEditorPadrao->setIndice(1);
    EXPECT_EQ(f->txtCaminhoEXEeditor->texto(), ""); // not on this workstation
    f->cmbEditorPadrao->setIndice(0);
    EXPECT_EQ(f->txtCaminhoEXEeditor->texto(), "C:\\Vessora\\RegistroCivil\\");
    Caminhos::criaPasta("C:\\Office\\16");
    clsArquivoTexto("C:\\Office\\16\\WINWORD.EXE", clsArquivoTexto::Cria).fecha();
    f->cmbEditorPadrao->setIndice(1);
    EXPECT_EQ(f->txtCaminhoEXEeditor->texto(), "C:\\Office\\16\\");
}

TEST_F(Sistema, semLinhaNaoAbre)
{
    f->descarrega();
    le("DELETE FROM OB_SISTEMA");
    espera("Não existe cartório cadastrado");
    janela<frmSistema>()->mostraModal();
}

TEST_F(Sistema, paginas) // as the offices of this edition see them
{
    f->cmdAltera->click();
    for (int i = 0; i < f->ssAbas->count(); ++i) {
        if (!f->ssAbas->isTabVisible(i)) continue;
        f->ssAbas->setCurrentIndex(i);
        fotografa(f.get(), QString("frmSistema-edita-%1").arg(i));
    }
}

TEST_F(Sistema, falhaNaoGravaNada)
{
    le("CREATE TRIGGER ob.cheio BEFORE UPDATE ON OB_SISTEMA BEGIN SELECT raise(ABORT, 'disco cheio'); END");
    f->cmdAltera->click();
    f->txtNoTitular->setText("Bia");
    f->txtNuFolhaOB->setText("9");
    espera(confirma);
    espera("UPDATE OB_SISTEMA SET nu_folha = ?\ndisco cheio");
    espera("Erro atualizando tabelas!!");
    f->cmdConfirma->click();
    EXPECT_EQ(le("SELECT no_titular FROM SISTEMA_CONFIG") + le("SELECT no_movim FROM SISTEMA_LOG"), "Ana Silva");
    EXPECT_EQ(f->txtNoTitular->texto(), "Bia");
}

TEST_F(Sistema, semCodigoNacionalNinguemTrabalha)
{
    const QString aviso =
        "É obrigatório informar o código da serventia já cadastrado no CNJ no VESSORA, \r"
        "você será redirecionado para a tela de Configurações do Sistema para informar no campo o Código de sua SERVENTIA.";
    f->descarrega();
    le("UPDATE SISTEMA_CONFIG SET nu_codigoServentia_CNJ = ' '");
    espera(aviso);
    atende<frmSistema>([](auto &j) { j.cmdRetorna->click(); });
    espera("Deseja sair do sistema?", false);
    espera(aviso);
    atende<frmSistema>([this](auto &j) {
        j.cmdAltera->click();
        j.txtcodigoServentia->setText("012345");
        espera(confirma);
        j.cmdConfirma->click();
    });
    mostra(principal());
    EXPECT_TRUE(QTest::qWaitFor([] { return principal()->isHidden(); }));
    EXPECT_EQ(le("SELECT nu_codigoServentia_CNJ FROM SISTEMA_CONFIG"), "012345");
    delete principal();
}

TEST_F(Sistema, umaLeituraQueFalhaNaoFechaAJanela)
{
    const Pane pane("FROM CA_SISTEMA");
    espera(Pane::aviso(queda::semLeitura));
    f->cmdAltera->click();
    EXPECT_TRUE(f->isVisible());
    EXPECT_FALSE(f->cmdConfirma->isEnabled());
}
