#include "escritorio.h"
#include "platform/Caminhos.h"
#include "platform/clsArquivoTexto.h"
#include "startup/frmNovidades.h"
#include "startup/frmVariaveisSistema.h"

TEST_F(Escritorio, variaveisDoSistema)
{
    const auto f = janela<frmVariaveisSistema>();
    mostra(f.get());
    f->cmdNovo->click();
    espera("O nome deve ser informado.");
    f->cmdConfirmar->click();
    digita("vit");
    tecla(Qt::Key_Return);
    digita("Vitoria");
    tecla(Qt::Key_Return);
    espera("Grava nova Variável?");
    tecla(Qt::Key_Return);
    espera("Grava nova Variável?"); // still for a new one
    espera("Já existe uma variável com este nome");
    f->cmdConfirmar->click();
    f->cmdAltera->click();
    digita("Vitória");
    espera("Altera Variável?");
    f->cmdConfirmar->click();
    EXPECT_EQ(le("SELECT no_var, vlr_var FROM SISTEMA_VARIAVEIS"), u"vit|Vitória");
    EXPECT_EQ(f->DataGrid1->celula(0, 1), u"Vitória");
    espera("Exclui Variável?");
    f->cmdExcluir->click();
    EXPECT_EQ(le("SELECT * FROM SISTEMA_VARIAVEIS") + f->txtNome->texto(), "");
}

TEST_F(Escritorio, novidadesLidas)
{
    clsArquivoTexto("C:\\Vessora\\RegistroCivil\\maio.dica", clsArquivoTexto::Cria).fecha();
    janela<frmNovidades>()->Check1->click();
    EXPECT_EQ(Caminhos::lista("C:\\Vessora\\RegistroCivil\\*.dica").join(' '), "outubro.dica");
    EXPECT_FALSE(carregada<frmNovidades>());
}
