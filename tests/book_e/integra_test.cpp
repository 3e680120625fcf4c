#include "LivroE.h"
#include "book_e/frmLivroE_TranscricaoIntegra.h"
#include "book_e/frmLivroE_TranscricaoIntegra_VisImp.h"
#include "book_e/frmLivroE_TranscricaoObito.h"
#include "platform/Caminhos.h"
#include <QDir>
#include <QPrinter>
#include <QProcess>

class Integra : public LivroE {
protected:
    using Editor = frmLivroE_TranscricaoIntegra;
    Integra()
    {
        le("INSERT INTO E_TRANSCRICAO_OBITO (ID, nu_registro, nu_livro, nu_folha, no_pessoa) VALUES (15, '7', '012 E', '009', "
           "'EVA')");
        Caminhos::criaPasta(pasta);
    }
    void edita(const std::function<void(Editor &)> &trabalho)
    {
        const auto j = janela<frmLivroE_TranscricaoObito>();
        j->AtualizaForm(15);
        atende<Editor>(trabalho);
        j->cmdIntegra->click();
    }
    static void aperta(Editor &e, const char *botao) { e.findChild<QAction *>(botao)->trigger(); }
    const QString pasta = (clsBaseRc::DriveRede().isEmpty() ? "C" : clsBaseRc::DriveRede()) + ":\\Vessora\\imagens\\TOBITO";
    const QString arquivo = pasta + "\\15.RTF";
};

TEST_F(Integra, isSavedAndFoundAgainUnderAnotherLetter)
{
    edita([this](Editor &e) {
        EXPECT_EQ(e.focusWidget(), e.ttxTexto);
        e.ttxTexto->setFontWeight(QFont::Bold);
        e.ttxTexto->insertPlainText("Certidão de óbito nº 7 {Lisboa}");
        espera("Deseja salvar o documento?");
        espera("Documento salvo com sucesso!");
        aperta(e, "sair");
    });
    EXPECT_EQ(le("SELECT CAMINHO_DOCUMENTO FROM E_TRANSCRICAO_OBITO"), arquivo);

    le("UPDATE E_TRANSCRICAO_OBITO SET CAMINHO_DOCUMENTO = 'G' || substr(CAMINHO_DOCUMENTO, 2)");
    edita([](Editor &e) {
        EXPECT_EQ(e.ttxTexto->toPlainText(), "Certidão de óbito nº 7 {Lisboa}");
        EXPECT_EQ(e.ttxTexto->fontWeight(), QFont::Bold);
        aperta(e, "sair");
    });
}

TEST_F(Integra, aTextThatWasNotSavedStaysOpen)
{
    le("UPDATE E_TRANSCRICAO_OBITO SET CAMINHO_DOCUMENTO = 'G:\\15.RTF'");
    QDir(Caminhos::nativo(pasta)).removeRecursively();
    espera("Documento não encontrado: G:\\15.RTF");
    edita([this](Editor &e) {
        digita("texto");
        const auto naoSai = [&](const QString &erro) {
            espera("Deseja salvar o documento?");
            espera("Ocorreu o erro: " + erro);
            aperta(e, "sair");
            EXPECT_TRUE(e.isVisible());
        };
        naoSai("75-Não foi possível gravar o documento: " + arquivo);
        Caminhos::criaPasta(pasta);
        le("DELETE FROM E_TRANSCRICAO_OBITO");
        naoSai("3021-Registro não encontrado!!");
        espera("Deseja salvar o documento?", false);
        aperta(e, "sair");
    });
}

TEST_F(Integra, thePreviewTurnsAndZoomsItsPages)
{
    edita([this](Editor &e) {
        e.ttxTexto->mostraRtf(R"({\rtf1 um\par\page dois\par\page tr\'eas})");
        atende<frmLivroE_TranscricaoIntegra_VisImp>([this](auto &v) {
            EXPECT_EQ(v.lblPage->text(), "Página 1 de 3");
            EXPECT_FALSE(v.btnPrevious->isEnabled() || v.btnZoomOut->isEnabled());
            v.btnPages->click();
            fotografa(&v, "frmLivroE_TranscricaoIntegra_VisImp-duas");
            QTest::mouseClick(v.picPage2, Qt::LeftButton);
            EXPECT_EQ(v.lblPage->text(), "Página 2 de 3");
            EXPECT_FALSE(v.picPage2->isVisible() || v.btnPages->isEnabled());
            QTest::mouseClick(v.picPage1, Qt::LeftButton);
            EXPECT_EQ(v.picPage1->width(), 794); // 21 cm
            EXPECT_FALSE(v.btnZoomIn->isEnabled());
            QTest::mouseClick(v.picPage1, Qt::LeftButton, Qt::ShiftModifier);
            EXPECT_TRUE(v.btnZoomIn->isEnabled());
            espera("QPrintDialog", false);
            v.btnPrint->click();
            v.btnClose->click();
        });
        aperta(e, "visualizar");
        aperta(e, "sair");
    });
}

TEST_F(Integra, comesBackFromAWordProcessorAndPrintsTheChosenPages)
{
    const auto roda = [](const QString &programa, const QStringList &opcoes) {
        QProcess processo;
        processo.start(programa, opcoes);
        EXPECT_TRUE(processo.waitForFinished(-1));
        return QString(processo.readAll());
    };
    const QTemporaryDir fora;
    ctlEditorTexto texto;
    texto.mostraRtf(R"({\rtf1\margl2268 {\b \'f3bito n\'ba 7 \{Lisboa\}}\par\page dois\par\page tr\'eas})");
    ASSERT_TRUE(texto.salva(arquivo));
    roda("soffice", {"-env:UserInstallation=file://" + fora.filePath("perfil"), "--headless", "--convert-to", "rtf", "--outdir",
                     fora.path(), Caminhos::nativo(arquivo)});
    QFile devolvido(fora.filePath("15.rtf"));
    ASSERT_TRUE(devolvido.open(QFile::ReadOnly));
    ASSERT_TRUE(texto.mostraRtf(devolvido.readAll()));
    EXPECT_FALSE(texto.isReadOnly());
    EXPECT_EQ(texto.toPlainText().simplified(), "óbito nº 7 {Lisboa} dois três");
    EXPECT_EQ(texto.fontWeight(), QFont::Bold);
    EXPECT_EQ(texto.pagina().esquerda, 2268);

    QPrinter impressora;
    impressora.setOutputFileName(fora.filePath("folhas.pdf"));
    impressora.setFromTo(2, 3);
    impressora.setCopyCount(2);
    ASSERT_TRUE(texto.imprime(&impressora, "Transcrição na Íntegra"));
    EXPECT_EQ(roda("pdftotext", {impressora.outputFileName(), "-"}).remove('\n'), "dois\ftrês\fdois\ftrês\f");
}
