#include "birth/frmGeraMatriculaCNJ.h"
#include "core/globais.h"
#include "escritorio.h"

TEST_F(Escritorio, geraMatricula)
{
    CodigoServentiaCNJ = "12345";
    const auto f = janela<frmGeraMatriculaCNJ>();
    mostra(f.get());
    espera("Todos os campos são de preenchimento obrigatório");
    f->Command1->click();
    f->foca(f->txtacervo);
    for (const char *texto : {"1", "2019", "", "12", "34", "5679"}) {
        digita(texto);
        tecla(Qt::Key_Return);
    }
    f->cmbTipoLivro->setIndice(1);
    f->Command1->click();
    EXPECT_EQ(f->txtNumeroMatricula->texto(), "012345 01 55 2019 1 00012 034 0005679 19");
    f->Command2->click();
    EXPECT_EQ(f->txtNumeroMatricula->texto() + f->txtCodServentia->texto(), "Clique em gerar número de matrícula12345");
}
