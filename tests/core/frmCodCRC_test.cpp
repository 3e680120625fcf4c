#include "core/records/frmCodCRC.h"
#include "escritorio.h"

TEST_F(Escritorio, motivoDaAlteracao)
{
    atende<frmCodCRC>([](auto &f) { f.Command1->click(); });
    atende<frmCodCRC>([this](auto &f) { // again: no change without a reason
        espera("Selecione uma das Opções !!!");
        f.Command2->click();
        f.Option1[40]->click();
        f.Command2->click();
    });
    EXPECT_EQ(frmCodCRC::pede(), 40);
}
