#include "core/sessao.h"
#include "escritorio.h"
#include "fees_seals/frmRequisicaoSelos.h"

TEST_F(Escritorio, requisitaSelos)
{
    Config.NoTitular = " Ana Titular ";
    Config.PessoaAutorizada = "Rui Autorizado";
    CdCorregedoria = "0815";
    const auto f = nova<frmRequisicaoSelos>();
    mostra(f.get());
    EXPECT_TRUE(f->txtNomePessoaAut->isReadOnly() && !f->txtNomeOficial->isReadOnly());
    f->txtSeloPadrao->setText("100");
    f->txtRecFirma->setText("dez");
    fotografa(f.get(), "frmRequisicaoSelos-pedido");
    f->cmdImprimir->click();
    for (const char *linha : {"Ana Titular", "Selo PADRÃO:  100", "FIRMA:  dez", "Serventia:  0815", "Data:  05/03/2024"})
        EXPECT_TRUE(papel.join('\n').contains(linha)) << linha;

    f->optPessoaAutorizada->click();
    EXPECT_TRUE(!f->txtNomePessoaAut->isReadOnly() && f->txtNomeOficial->isReadOnly());
    papel.clear();
    f->cmdImprimir->click();
    EXPECT_TRUE(papel.join('\n').contains("Rui Autorizado"));
}
