#include "book_e/frmPesquisaAusencia.h"
#include "escritorio.h"
#include "startup/MDIStart.h"
#include "startup/menu.h"

class PesquisaLivroE : public Escritorio {
protected:
    clsBaseRc base{Banco::LivroE};
};

TEST_F(PesquisaLivroE, TermFindsOneAbsence)
{
    base.ExeCommand(
        "INSERT INTO E_AUSENCIA (ID_AUSENCIA, NOAUSENTE, TERMO, LIVRO, FOLHA, DATAAUSENCIA) VALUES "
        "(7, 'ANA LIMA', '000012', '001', '010', '2010-03-31'), (8, 'EVA LIMA', '000120', '001', '011', '2010-04-01')");

    atende<frmPesquisaAusencia>([this](auto &j) {
        EXPECT_FALSE(j.optT_C->isEnabled());
        EXPECT_EQ(j.focusWidget(), j.txtNome);
        espera("Informe ao menos um campo para realizar a pesquisa.");
        j.cmdPesquisar->click();
        espera("Pesquise antes para depois selecionar um registro.");
        j.cmdSelecionar->click();
        struct {
            QRadioButton *por;
            const char *texto;
            bool qualquer;
            const char *achados;
        } casos[] = {{j.optNome, "lima", false, "Nenhum registro encontrado!"},
                     {j.optNome, "lima", true, "Registro 1 de 2"},
                     {j.optNome, "éva l", false, "Registro 1 de 1"}, // in a beginning, accents do not count
                     {j.optNome, "0001", false, "Registro 1 de 1"},  // digits look for terms
                     {j.optTermo, "12", false, "Registro 1 de 1"}};
        for (const auto &c : casos) {
            c.por->setChecked(true);
            j.chkqqposicao->setChecked(c.qualquer);
            j.txtNome->setText(c.texto);
            j.cmdPesquisar->click();
            EXPECT_EQ(j.lblRegistros->text(), QString(c.achados)) << c.texto;
        }
        EXPECT_EQ(j.txtNome->texto(), "000012");
        fotografa(&j, "frmPesquisaAusencia");
        j.cmdSelecionar->click();
    });
    EXPECT_EQ(frmPesquisaAusencia::escolhe(TipoLivroE::Ausencia, nullptr), 7);

    atende<frmPesquisaAusencia>([this](auto &j) {
        j.optDtCadastro->setChecked(true);
        espera("Período inválido, erro na data final!");
        for (const char *digitado : {"01032010", "31022010", ""}) {
            digita(digitado);
            tecla(Qt::Key_Return);
        }
        j.txtDtFinal->setText("31/03/2010");
        j.cmdPesquisar->click();
        EXPECT_EQ(j.GridPesquisa->linhas(), 1);
        EXPECT_EQ(j.GridPesquisa->valor(4), "31/03/2010");
        j.cmdCancelar->click();
    });
    EXPECT_EQ(frmPesquisaAusencia::escolhe(TipoLivroE::Ausencia, nullptr), std::nullopt);
}

TEST_F(PesquisaLivroE, FromTheMenuATranscriptionIsFoundByItsTermWithOrWithoutZeros)
{
    base.ExeCommand("INSERT INTO E_TRANSCRICAO_NASCIMENTO (ID_INTER, NOINTER, TERMO) VALUES (1, 'ANA', '12'), "
                    "(2, 'EVA', '000012'), (3, 'IVO', '120')");
    atende<frmPesquisaAusencia>([](auto &j) {
        j.optT_N->click();
        tecla(Qt::Key_T, Qt::AltModifier);
        digita("12");
        tecla(Qt::Key_P, Qt::AltModifier);
        EXPECT_EQ(j.lblRegistros->text(), "Registro 1 de 2");
        tecla(Qt::Key_Return);
    });
    const MDIStart janelaPrincipal;
    itemMenu("itmPesqLivroE")->trigger();
}

TEST_F(PesquisaLivroE, EveryKindIsFoundAndAWholeBookIsCutAt500)
{
    base.ExeCommand(
        "WITH n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < 600) "
        "INSERT INTO E_TRANSCRICAO_CASAMENTO (nu_sequencia, NO_NOIVO, NO_NOIVA) SELECT i, 'JOSÉ', 'EVA ' || i FROM n");
    const auto j = janela<frmPesquisaAusencia>();
    mostra(j.get());
    EXPECT_TRUE(j->optAusencia->isChecked()); // from the menu nobody has chosen
    j->chkqqposicao->setChecked(true);
    for (auto *tipo :
         {j->optAusencia, j->optEmancipa, j->optInterdicao, j->optT_N, j->optT_O, j->optR_S, j->optT_E, j->optT_ON}) {
        tipo->setChecked(true);
        j->cmdPesquisar->click();
        EXPECT_EQ(j->lblRegistros->text(), "Nenhum registro encontrado!");
    }
    j->optT_C->setChecked(true);
    j->cmdPesquisar->click();
    EXPECT_EQ(j->GridPesquisa->linhas(), 500);
    EXPECT_EQ(j->lblRegistros->text(), "Esta pesquisa selecionou muitos registros e somente 500 serão apresentados");
    j->txtNome->setText("eva 600");
    j->cmdPesquisar->click();
    EXPECT_EQ(j->GridPesquisa->valor(0), "JOSÉ EVA 600");
}
