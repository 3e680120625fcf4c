#include "LivroE.h"
#include "Pane.h"
#include "book_e/frmLivroE_Ausencia.h"
#include "book_e/frmLivroE_Emancipacao.h"
#include "book_e/frmLivroE_Interdicao.h"
#include "book_e/frmLivroE_Qualificacao.h"
#include "book_e/frmPesquisaAusencia.h"
#include "reference/frmCartorios.h"
#include "reference/frmProfissao.h"

using Estado = clsJanelaLivroE::Estado;

class Atos : public LivroE {
protected:
    void gravaAna()
    {
        le("INSERT INTO E_EMANCIPACAO (ID_EMAN, NOEMAN, TERMO, LIVRO, FOLHA, DATAEMAN, DATANASCIMENTO, IDADE, SEXO) "
           "VALUES (1, 'ANA LIMA', '000034', '005 E', '012', '2019-05-15', '2001-05-20', 17, 'Feminino')");
    }
    static void novo(clsJanelaAtoJudicial &j, const char *termo, const char *folha)
    {
        aperta(j, "inserir");
        poeLugar(j, termo, "5", folha);
        j.txtNoPessoa->setText("RUI SA");
        j.cmbSexo->setTexto("Masculino");
        j.mskDtNascimento->setText("01/02/2002");
    }
    const QString incluiEmancipacao = "Confirma inclusão de Emancipação ?",
                  alteraEmancipacao = "Confirma Alteração de Emancipação?";
};

TEST_F(Atos, anEmancipationIsTypedByKeys)
{
    auto &j = abre<frmLivroE_Emancipacao>();
    EXPECT_EQ(ligados(j), "inserir");
    tecla(Qt::Key_F2);
    EXPECT_EQ(ligados(j), "confirmar cancelar");
    campos({"34", "5", "12", "", "ana lima", "20052001", "F", "", "", "Viana", "", "", "", "", "", "", ""});
    ASSERT_EQ(j.focusWidget(), j.txtPai);
    campos({"josé lima", "", "", "", "Rua A", "Serra", "", "", "", ""});
    espera("O endereço da mãe é o mesmo do Pai?");
    campos({"", "", "", "", "", "P"});
    confere(j, "txtEnderMae=Rua A|txtCidadeResMae=Serra|txtNomeDeclara=JOSÉ LIMA|cmbSexoDeclara=Masculino");
    campos({"", "", "", ""});
    EXPECT_EQ(j.focusWidget(), j.txtNomeDeclara);
    fotografa(&j, "frmLivroE_Emancipacao-apresentante");
    atalho(Qt::Key_B);
    EXPECT_EQ(j.focusWidget(), j.txtTermoNotas);
    fotografa(&j, "frmLivroE_Emancipacao-cartorios");
    clsJanela::foca(j.cmdCartorioNotas);
    atende<frmCartorios>([](frmCartorios &lista) { lista.descarrega(); });
    tecla(Qt::Key_Return); // no office to notify: the next Enter goes on
    QApplication::processEvents();
    EXPECT_EQ(j.focusWidget(), j.txtNomeCartNotas);

    espera(incluiEmancipacao);
    tecla(Qt::Key_F6);
    EXPECT_EQ(le("SELECT ID_EMAN, TERMO, LIVRO, FOLHA, NOEMAN, IDADE, NU_MATRICULACNJ, cd_nat_pes, NODECLARANTE, quote(NU_CPF), "
                 "quote(MAND_DATA), quote(IDADE_DECLARANTE), quote(cd_mun_pes), quote(NOMAE) FROM E_EMANCIPACAO"),
              "1|000034|005 E|012|ANA LIMA|17|0123450155 2019 7 00005 012 0000034 51|3205101|JOSÉ LIMA|' '|NULL|NULL|NULL|''");
    EXPECT_EQ(ligados(j), "inserir alterar excluir cancelar imprimir ato");
    fotografa(&j, "frmLivroE_Emancipacao-gravada");
    tecla(Qt::Key_F3);
    for (const auto &[caixa, texto] : {std::pair(j.txtPai, "josé reis"), {j.txtEnderPai, "Rua B"}}) {
        clsJanela::foca(caixa);
        campos({texto});
    }
    confere(j, "txtEnderMae=Rua B|txtNomeDeclara=JOSÉ REIS|txtEnderecoDeclara=Rua B");
    j.cmbDeclara->setTexto("Mãe");
    clsJanela::foca(j.txtEnderPai);
    campos({"Rua C"});
    confere(j, "txtEnderMae=Rua C|txtEnderecoDeclara=Rua C");
    tecla(Qt::Key_Escape);
    for (const Qt::Key passo : {Qt::Key_F2, Qt::Key_Escape, Qt::Key_F2}) tecla(passo);
    confere(j, "txtID=3|txtNoPessoa=|cmbSexo=|cmbDeclara=|txtEstadoPessoa=ES");

    espera("Deseja sair do módulo\nLivro E -Emancipação?", false);
    atalho(Qt::Key_X);
    EXPECT_TRUE(j.isVisible());
}

TEST_F(Atos, aTakenPlaceIsRefusedAndTheOtherActStays)
{
    gravaAna();
    const QString daAna = usado("Livro E -Emancipação", "ANA LIMA");
    auto &interdicao = abre<frmLivroE_Interdicao>();
    novo(interdicao, "34", "12");
    espera(daAna);
    tecla(Qt::Key_F6);
    EXPECT_EQ(interdicao.focusWidget(), interdicao.txtCdRegistro);
    interdicao.descarrega();

    auto &j = abre<frmLivroE_Emancipacao>();
    novo(j, "34", "12");
    espera(daAna);
    espera("Abrir o Registro?", false);
    tecla(Qt::Key_F6);
    poeLugar(j, "35", "5", "14");
    espera(incluiEmancipacao);
    tecla(Qt::Key_F6);
    EXPECT_EQ(le("SELECT ID_EMAN, NOEMAN, NU_MATRICULACNJ FROM E_EMANCIPACAO"),
              "1|ANA LIMA| 2|RUI SA|0123450155 2019 7 00005 014 0000035 77");

    tecla(Qt::Key_F3);
    poeLugar(j, "34", "5", "12");
    espera(daAna);
    espera("Abrir o Registro?");
    tecla(Qt::Key_F6);
    confere(j, "txtID=1|txtNoPessoa=ANA LIMA");
    EXPECT_EQ(j.estado(), Estado::Mostrado);
}

TEST_F(Atos, twoWorkstationsLeaveOneActInAPlace)
{
    const auto inclui = [](TipoLivroE tipo) {
        qint64 id = 0;
        const QVariantMap linha{{"TERMO", "000034"}, {"LIVRO", "005 E"}, {"FOLHA", "012"}};
        return atoLivroE(tipo).inclui(id, linha) != atoLivroE::Gravacao::Falhou;
    };
    const pid_t uma = estacao([&] { return inclui(TipoLivroE::Ausencia); });
    const pid_t outra = estacao([&] { return inclui(TipoLivroE::Interdicao); });
    EXPECT_EQ(fim(uma) + fim(outra), 0);
    EXPECT_EQ(le("SELECT (SELECT count(*) FROM E_AUSENCIA) + (SELECT count(*) FROM E_INTERDICAO)"), "1");
}

TEST_F(Atos, anAlterationChangesNothingElse)
{
    gravaAna();
    le("UPDATE E_EMANCIPACAO SET NU_CPF = '529.982.247-25', MAND_DATA = '2019-05-10', IDADE_DECLARANTE = 40, "
       "NO_CARTORIO_ESCRITURA = 'Tabelião Sá', QUEMAPRESENTA = 'Pai', NOPAI = 'JOSÉ', NODECLARANTE = 'JOSÉ LIMA', "
       "ESTADOCIVIL = 'Solteira', NU_MATRICULACNJ = '0123450155 2019 7 00005 012 0000034 51', CARTORIO_ESCRITURA = 0, "
       "CARTORIO_COMUNICA_NASC = 0");
    le("INSERT INTO E_EMANCIPACAO (ID_EMAN, NOEMAN, CPF_PAI, QUEMOUTORGA, CARTORIO_COMUNICA_NASC) "
       "VALUES (2, 'EVA', '111.444.777-35', 'Paterna', 1)");
    le("INSERT INTO IMA_EMANCIPACAO (CD_IMA, ID_IMAGEM) VALUES (1, 1), (2, 1), (3, 2)");
    const QString antes = le("SELECT * FROM E_EMANCIPACAO WHERE ID_EMAN = 1");
    Estacao::relogioNoTeste = QDateTime(QDate(2024, 5, 15), QTime(10, 0));
    auto &j = abre<frmLivroE_Emancipacao>();
    j.AtualizaForm(2);
    atende<frmPesquisaAusencia>([](auto &) {
        digita("ana");
        atalho(Qt::Key_P);
        tecla(Qt::Key_Return);
    });
    tecla(Qt::Key_F8);
    confere(j, "lblQdtdDigitalizacao=2 Digitalizações|txtNumCPFPai=___.___.___-__|cmbOutorga=|txtNomeCartNa=");
    mostra(&j);
    tecla(Qt::Key_F3);
    for (int campo = 0; campo < 80 && j.focusWidget() != j.txtObs; ++campo) tecla(Qt::Key_Tab);
    ASSERT_EQ(j.focusWidget(), j.txtObs);
    j.mskDataMandado->clear();
    le("UPDATE E_EMANCIPACAO SET CARTORIO_ESCRITURA = 7 WHERE ID_EMAN = 1"); // by another workstation
    espera(alteraEmancipacao);
    tecla(Qt::Key_F6);
    EXPECT_EQ(le("SELECT quote(MAND_DATA), CARTORIO_ESCRITURA FROM E_EMANCIPACAO WHERE ID_EMAN = 1"), "NULL|7");
    le("UPDATE E_EMANCIPACAO SET MAND_DATA = '2019-05-10', CARTORIO_ESCRITURA = 0");
    EXPECT_EQ(le("SELECT * FROM E_EMANCIPACAO WHERE ID_EMAN = 1"), antes);
}

TEST_F(Atos, aRefusedActGetsOneMessageAndItsField)
{
    auto &j = abre<frmLivroE_Ausencia>();
    const struct {
        QWidget *campo;
        const char *texto, *mensagem;
    } casos[] = {{j.txtCdRegistro, "", "O campo Número Termo está em Branco. Favor Informar!"},
                 {j.txtCdRegistro, "12345678", "Número Termo inválido!"},
                 {j.txtNuLivro, "123456 E", "Número Livro inválido!"},
                 {j.txtNuFolha, "1234", "Número Folha inválido!"},
                 {j.txtNuFolha, "V", "Número Folha inválido!"},
                 {j.txtNoPessoa, "  ", "O campo Nome do Ausente está em Branco. Favor Informar!"},
                 {j.cmbSexo, "", "O campo Sexo está em Branco. Favor Informar!"},
                 {j.mskDtRegistro, "", " O campo Data do Registro está em Branco. Favor Informar!"},
                 {j.mskDataMandado, "31/02/2019", "Data inválida,informe uma data válida!"}};
    for (const auto &c : casos) {
        novo(j, "1", "1");
        clsJanela::foca(j.txtEnderPessoa);
        escreve(c.campo, c.texto);
        espera(c.mensagem);
        tecla(Qt::Key_F6);
        EXPECT_TRUE(j.focusWidget() == c.campo && c.campo->isVisible()) << c.mensagem;
        tecla(Qt::Key_Escape); // the wrong date is not told again
    }

    novo(j, "1", "1"); // F6 leaves the field first
    clsJanela::foca(j.mskDtNascimento);
    digita("16052019");
    espera("Data do Nascimento maior que atual!");
    tecla(Qt::Key_F6);
    clsJanela::foca(j.txtNuLivro);
    digita("7");
    j.txtCodCartorioNotas->setText("999");
    j.txtCidadeCartorioNotas->setText("Sant'Ana");
    j.cmdCartorioNotas->click();
    confere(j, "txtNomeCartNotas=Cartório não encontrado!!|txtCidadeCartorioNotas=SantAna");
    espera("Confirma inclusão de Ausência ?");
    tecla(Qt::Key_F6);
    EXPECT_EQ(le("SELECT LIVRO, IDADE, NACIONALIDADE, NOMECARTORIOCOMUNICA, CIDADECARTORIOCOMUNICA FROM E_AUSENCIA"),
              "007 E|0|Brasileiro||");
}

TEST_F(Atos, movesFollowTabButNeitherAClickNorShiftTab)
{
    auto &j = abre<frmLivroE_Emancipacao>();
    tecla(Qt::Key_F2);
    clsJanela::foca(j.txtUFDeclara);
    tecla(Qt::Key_Backtab, Qt::ShiftModifier);
    EXPECT_EQ(j.focusWidget(), j.txtCidadeDeclara);
    tecla(Qt::Key_Tab);
    QTest::mouseClick(j.txtNoPessoa, Qt::LeftButton); // to correct the name
    QApplication::processEvents();
    EXPECT_EQ(j.focusWidget(), j.txtNoPessoa);
    clsJanela::foca(j.txtUFDeclara);
    tecla(Qt::Key_Tab);
    EXPECT_TRUE(j.focusWidget() == j.txtObs && j.txtObs->isVisible());

    j.txtPai->setText("JOSÉ");
    j.txtMae->setText("EVA");
    j.cmbDeclara->setTexto("Mãe");
    j.txtcpfDeclara->setText("123");
    j.cmbDeclara->setTexto("Pai");
    confere(j, "txtNomeDeclara=JOSÉ|cmbSexoDeclara=Masculino|txtcpfDeclara=");
}

TEST_F(Atos, thePresenterFollowsWhatAListCorrectsOfTheFather)
{
    auto &j = abre<frmLivroE_Emancipacao>();
    tecla(Qt::Key_F2);
    j.txtPai->setText("JOSÉ");
    j.txtNoProfissPai->setText("advogado");
    j.cmbDeclara->setTexto("Pai");
    clsJanela::foca(j.txtNoProfissPai);
    atende<frmProfissao>([](auto &lista) {
        lista.Text1->setText("pedreiro");
        tecla(Qt::Key_Return);
    });
    tecla(Qt::Key_F2);
    QApplication::processEvents();
    clsJanela::foca(j.txtNacionalPai);
    confere(j, "txtNoProfissPai=pedreiro|txtProfissaoDeclara=pedreiro");
}

TEST_F(Atos, whatIsNotStoredStaysOnTheScreen)
{
    auto &j = abre<frmLivroE_Ausencia>();
    novo(j, "1", "1");
    for (const char *comando : {"UNION ALL", "INSERT INTO E_AUSENCIA"}) {
        const Pane pane(comando);
        const bool aoGravar = comando[0] == 'I'; // else the place could not be tested
        if (aoGravar) espera("Confirma inclusão de Ausência ?");
        espera(Pane::aviso(aoGravar ? queda::nadaGravado : queda::semLeitura));
        tecla(Qt::Key_F6);
        EXPECT_EQ(ligados(j) + j.txtNoPessoa->texto() + le("SELECT count(*) FROM E_AUSENCIA"), "confirmar cancelarRUI SA0");
    }
    espera("Confirma inclusão de Ausência ?");
    tecla(Qt::Key_F6);
    const QString exclui =
        "A exclusão deste registro implica na exclusão de todos os dados do ausente.\nDeseja confirmar a exclusão?";
    {
        const Pane pane("DELETE FROM E_AUSENCIA");
        espera(exclui);
        espera(Pane::aviso(queda::nadaGravado));
        aperta(j, "excluir");
        EXPECT_EQ(j.estado(), Estado::Mostrado);
    }
    aperta(j, "alterar");
    le("DELETE FROM E_AUSENCIA");
    espera("Confirma Alteração?");
    espera("Registro não encontrado!!");
    tecla(Qt::Key_F6);
    EXPECT_EQ(j.txtNoPessoa->texto() + le("SELECT count(*) FROM E_AUSENCIA"), "RUI SA0");

    le("INSERT INTO E_AUSENCIA (ID_AUSENCIA, TERMO) VALUES (5, '1'), (6, '2')");
    j.AtualizaForm(5);
    espera(exclui);
    aperta(j, "excluir");
    EXPECT_EQ(ligados(j) + le("SELECT ID_AUSENCIA FROM E_AUSENCIA"), "inserir6");
}

TEST_F(Atos, theCuratorsSentenceIsComposed)
{
    auto &j = abre<frmLivroE_Interdicao>();
    tecla(Qt::Key_F2);
    fotografa(&j, "frmLivroE_Interdicao-nova");
    atalho(Qt::Key_4);
    atende<frmLivroE_Qualificacao>([this](auto &q) {
        campos({"rui reis", "Pl", "M", "05031970", "", "C", "Serra", "", "", "pedreiro", "123456", "529982", "Rua A, 1", "", ""});
        espera("Erro no C.P.F.");
        atalho(Qt::Key_C);
        campos({"52998224725"});
        fotografa(&q, "frmLivroE_Qualificacao-cheia");
        espera("Deseja gravar os dados?");
        atalho(Qt::Key_C);
    });
    atalho(Qt::Key_I);
    confere(j,
            "txtNomeCurador=RUI REIS|txtqualificaCurador=de nacionalidade Brasileira, Casado, natural de Serra-ES, nascido(a) no "
            "dia 05 de março de 1970, portador do R.G nº 123456 e do CPF nº 529.982.247-25, residente e domiciliado(a) à Rua A, "
            "1, na cidade de Colatina-ES, para exercer curadoria nos seguintes limites: sem limites");
    atende<frmLivroE_Qualificacao>([this](auto &q) {
        q.CmbTipoCurador->setTexto("Parcial");
        espera("O campo Limitações está em Branco. Favor Informar!");
        atalho(Qt::Key_C);
        atalho(Qt::Key_A);
    });
    j.cmdIncluir->click();
    EXPECT_TRUE(j.txtqualificaCurador->texto().endsWith("sem limites"));
    aperta(j, "cancelar");
    aperta(j, "inserir");
    EXPECT_FALSE(carregada<frmLivroE_Qualificacao>());
}
