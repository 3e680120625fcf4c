#include "escritorio.h"
#include "fees_seals/frmEstampaSelos.h"
#include "platform/Caminhos.h"
#include <QApplication>
#include <QClipboard>

TEST_F(Escritorio, estampaDoSelo)
{
    Caminhos::criaPasta("C:\\Vessora");
    atende<frmEstampaSelos>([this](frmEstampaSelos &f) {
        mostra(&f);
        fotografa(&f, "frmEstampaSelos-selo");
        espera("Estampa do Selo Digital copiada com sucesso!");
        f.cmdCopiar->click();
        const QImage copiada = QApplication::clipboard()->image();
        EXPECT_EQ(copiada.size(), f.fmeEstampa->size());
        espera("Salvar Estampa do Selo Digital", "C:\\Vessora\\estampa.jpg");
        espera("Estampa do Selo Digital salva com sucesso!\r\n\r\nCaminho: C:\\Vessora\\estampa.jpg");
        f.cmdSalvar->click();
        EXPECT_EQ(QImage(Caminhos::nativo("C:\\Vessora\\estampa.jpg")).size(), copiada.size());
        f.cmdRetornar->click();
    });
    frmEstampaSelos::mostraEstampa("012345.ABC1907.00001", "Emol.: R$16,57   Encargos: R$4,15   Total: R$20,72");
}
