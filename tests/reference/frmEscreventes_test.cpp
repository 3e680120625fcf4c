#include "escritorio.h"
#include "marriage/frmCasamento.h"
#include "reference/frmEscreventes.h"

TEST_F(Escritorio, escreventesDoCasamento)
{
    const auto casamento = janela<frmCasamento>();
    casamento->txtEscrivao->setText("Rui");
    atende<frmEscreventes>([this](frmEscreventes &f) {
        EXPECT_FALSE(f.cmdExclui->isEnabled());
        for (const char *nome : {"Eva Reis", "Ana Luz"}) {
            espera("Digite o novo Escrevente:", nome);
            f.cmdInclui->click();
        }
        espera("Digite o novo Escrevente:", "eva reis");
        espera("Já existe este Escrevente!");
        f.cmdInclui->click();
        espera("Confirma?"); // the first one
        f.cmdExclui->click();
        EXPECT_EQ(le("SELECT * FROM SISTEMA_ESCREVENTES"), "Eva Reis");
        mostra(&f);
        tecla(Qt::Key_Return);
    });
    escolheNaLista<frmEscreventes>({casamento->txtEscrivao});
    EXPECT_EQ(casamento->txtEscrivao->texto(), "Eva Reis");
}
