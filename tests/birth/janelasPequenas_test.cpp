#include "ServidorFtp.h"
#include "birth/frmCadDeclarante.h"
#include "birth/frmConectaMaternidade.h"
#include "birth/frmQualCertidao.h"
#include "birth/frmTabelaDNV_DO_Extraviado.h"
#include "core/janelas.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "platform/clsFtp.h"
#include "startup/MDIStart.h"

TEST_F(Escritorio, declaracoesExtraviadas)
{
    const auto f = janela<frmTabelaDNV_DO_Extraviado>();
    mostra(f.get());
    EXPECT_FALSE(f->cmdExclui->isEnabled());
    const auto inclui = [&](const QString &pede, const QString &numero) {
        espera(pede, numero);
        f->cmdInclui->click();
    };
    inclui("Digite o nº da D.N.V.:", "");
    inclui("Digite o nº da D.N.V.:", "51'20");
    inclui("Digite o nº da D.N.V.:", " 7 ");
    espera("Digite o nº da D.N.V.:", "51'20");
    espera("Já existe este Nº da D.N.V.!");
    f->cmdInclui->click();
    f->cmbDNV_DO->setIndice(1);
    EXPECT_EQ(f->lstDNV_DO->count(), 0);
    inclui("Digite o nº da  D.O.:", "51'20");
    EXPECT_EQ(le("SELECT '[' || NU_DNV_DO || ']', TP_DNV_DO FROM SISTEMA_DNV_DO ORDER BY 2, 1"), "[ 7 ]|0 [51'20]|0 [51'20]|1");

    f->cmbDNV_DO->setIndice(0);
    espera("Confirma?", false);
    f->cmdExclui->click();
    for (int i = 0; i < 2; ++i) {
        espera("Confirma?");
        f->cmdExclui->click();
    }
    EXPECT_FALSE(f->cmdExclui->isEnabled());
    EXPECT_EQ(le("SELECT * FROM SISTEMA_DNV_DO"), "51'20|1");
}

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

TEST_F(Escritorio, tamanhoDaCertidao)
{
    const auto resposta = [&](std::function<void(frmQualCertidao &)> escolhe) {
        const auto f = janela<frmQualCertidao>();
        atende<frmQualCertidao>(escolhe);
        f->mostraModal();
        return f->Tag;
    };
    EXPECT_EQ(resposta([](auto &f) { f.Command1->click(); }), "0");
    EXPECT_EQ(resposta([](auto &f) {
                  f.optPequena->click();
                  f.Command1->click();
              }),
              "1");
    EXPECT_EQ(resposta([](auto &f) {
                  f.optGrande->click();
                  f.Command1->click();
              }),
              "2");
    EXPECT_EQ(resposta([](auto &f) { f.close(); }), "0");
}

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
