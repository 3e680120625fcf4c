#include "core/janelas.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "reference/frmCadDeclarante.h"

TEST_F(Escritorio, declarantesFrequentes)
{
    Config.NoCidade = "Vitória";
    Config.NoEstado = "ES";
    le("INSERT INTO SISTEMA_DECLARANTE (CODIGO, NOME) VALUES (3, 'RUI')");
    const auto f = janela<frmCadDeclarante>();
    mostra(f.get());
    EXPECT_EQ(f->txtNome->texto() + f->txtIdade->texto(), "RUI");
    f->cmdConfirma->click(); // nothing is being typed
    f->cmdIncluir->click();
    f->cmdConfirma->click(); // no name
    EXPECT_FALSE(f->DataGrid1->isEnabled() || f->cmdExcluir->isEnabled());
    for (const char *texto : {"EVA D'ÁVILA", "123 SSP", "Rua 1", "médica", "", "", "41 anos"}) {
        digita(texto);
        tecla(Qt::Key_Return);
    }
    espera("Confirma Inclusão?");
    f->cmdConfirma->click();
    EXPECT_EQ(le("SELECT * FROM SISTEMA_DECLARANTE WHERE CODIGO > 3"), "4|EVA D´ÁVILA|médica|123 SSP|41|Rua 1|Vitória|ES");

    EXPECT_EQ(f->txtNome->texto(), "RUI");
    f->txtEndereco->setText("Rua 2 ");
    espera("Confirma Alteração?");
    f->cmdConfirma->click();
    EXPECT_EQ(le("SELECT * FROM SISTEMA_DECLARANTE WHERE CODIGO = 3"), "3|RUI|||0|Rua 2||");
    espera("Confirma Exclusão?");
    f->cmdExcluir->click();
    EXPECT_EQ(le("SELECT CODIGO FROM SISTEMA_DECLARANTE"), "4");

    emit f->DataGrid1->doubleClicked(f->DataGrid1->currentIndex()); // nobody asks for a declarant
}
