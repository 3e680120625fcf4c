#include "ServidorFtp.h"
#include "communications/frmConectaMaternidade.h"
#include "core/janelas.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "platform/clsFtp.h"
#include "startup/MDIStart.h"

TEST_F(Escritorio, conectaMaternidade)
{
    ServidorFtp servidor("Intranet");
    Config.CodServentia = 6000;
    for (const char *aviso : {"CA600160001.txt", "CA600160002.txt", "OB600160003.txt"})
        clsFtp("Intranet").envia("x", QString("/intranet/6000/") + aviso);
    const auto *botao = principal()->findChild<QAction *>("intranet1");
    const auto conecta = [&] {
        const auto f = janela<frmConectaMaternidade>();
        mostra(f.get());
        f->cmdConecta->click();
        EXPECT_FALSE(f->isVisible());
        return f->lblStatusConexao->text() + '|' + botao->text();
    };
    EXPECT_EQ(conecta(), "Erro ao conectar o servidor Rudavel|Intranet");
    Config.AtivaIntranet = true;
    EXPECT_EQ(conecta(), "Conectado ao servidor. Aguarde...|Intranet OnLine");
    EXPECT_EQ(botao->toolTip(), "Existem 2 Comun. de CA e 1 Comun. de OB");
    janela<frmConectaMaternidade>()->cmdDesconecta->click();
    EXPECT_EQ(botao->text(), "Intranet OffLine");
    servidor.processo.kill();
    servidor.processo.waitForFinished();
    EXPECT_EQ(conecta(), "Erro ao conectar o servidor Rudavel|Intranet OffLine");
    delete principal();
}
