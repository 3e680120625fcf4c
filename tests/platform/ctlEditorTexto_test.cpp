#include "escritorio.h"
#include "platform/Caminhos.h"
#include "platform/clsArquivoTexto.h"
#include "platform/ctlEditorTexto.h"
#include <QClipboard>
#include <QMimeData>
#include <QPainter>
#include <QPrinter>
#include <QToolBar>

struct Transcricao : clsJanela {
    CONTROLES(ctlEditorTexto, ttxTexto)
    QToolBar *barra = barraFormatacao(ttxTexto);
    Transcricao() : clsJanela("Transcricao", "") { monta(coluna({barra, ttxTexto})); }
};

class Editor : public Escritorio {
protected:
    Editor() { texto->setFocus(); }
    static QString le(const QString &caminho)
    {
        QString r;
        clsArquivoTexto arquivo(caminho, clsArquivoTexto::Le);
        while (const auto linha = arquivo.leLinha()) r += *linha + '\n';
        return r;
    }
    Transcricao janela;
    ctlEditorTexto *texto = janela.ttxTexto;
    const QString caminho = "C:\\Vessora\\15.RTF";
};

TEST_F(Editor, digitaFormataSalvaECarrega)
{
    mostra(&janela);
    EXPECT_FALSE(texto->carrega(caminho)); // a new transcription
    QTest::keyClick(texto, Qt::Key_N, Qt::ControlModifier);
    digita("Óbito de D'Ávila");
    tecla(Qt::Key_Return);
    QTest::keyClick(texto, Qt::Key_N, Qt::ControlModifier);
    digita("fim");
    ASSERT_TRUE(texto->salva(caminho));
    EXPECT_TRUE(
        le(caminho).contains("\\plain\\f0\\fs24\\b \\u211?bito de D'\\u193?vila\\par\n\\pard\\ql\\plain\\f0\\fs24 fim\\par"));

    texto->clear();
    EXPECT_TRUE(texto->carrega(caminho));
    EXPECT_EQ(texto->toPlainText(), "Óbito de D'Ávila\nfim");
    EXPECT_TRUE(texto->currentFont().bold());
    EXPECT_FALSE(texto->salva("C:\\nada\\15.RTF"));
}

TEST_F(Editor, paginas)
{
    texto->mostraRtf("{\\rtf1\\paperw11906\\paperh16837\\margl1134 um\\par\\page dois\\par\\page tr\\'eas\\par}");
    EXPECT_EQ(texto->pagina().esquerda, 1134);
    EXPECT_EQ(texto->paginas(), 3);
    QImage folhas[2] = {QImage(794, 1123, QImage::Format_RGB32), QImage(794, 1123, QImage::Format_RGB32)};
    for (int n : {0, 1}) {
        folhas[n].fill(Qt::white);
        QPainter pintor(&folhas[n]);
        pintor.scale(1 / 15., 1 / 15.);
        texto->desenhaPagina(&pintor, n + 1);
    }
    EXPECT_NE(folhas[0], folhas[1]);

    QPrinter impressora;
    impressora.setOutputFileName(Caminhos::nativo("C:\\saida.pdf"));
    impressora.setFromTo(2, 9);
    impressora.setCopyCount(2);
    EXPECT_TRUE(texto->imprime(&impressora, "Transcrição"));
    EXPECT_EQ(le("C:\\saida.pdf").count("/Type /Page\n"), 4);
}

TEST_F(Editor, nadaSePerde)
{
    auto *dados = new QMimeData;
    dados->setHtml("a<img src=\"data:image/png;base64,iVBORw0KGgo=\"><b style=\"background-color: rgba(0,0,0,0)\">b</b>");
    QApplication::clipboard()->setMimeData(dados);
    texto->paste();
    EXPECT_EQ(texto->toPlainText(), "ab"); // the picture would vanish at the next save
    EXPECT_FALSE(texto->currentCharFormat().hasProperty(QTextFormat::BackgroundBrush));

    const QByteArray comFigura = "{\\rtf1 selo {\\pict 00}}";
    clsArquivoTexto arquivo(caminho, clsArquivoTexto::Cria);
    arquivo.texto(comFigura);
    arquivo.fecha();
    EXPECT_TRUE(texto->carrega(caminho));
    EXPECT_FALSE(texto->salva(caminho));
    EXPECT_FALSE(janela.barra->isEnabled());
    EXPECT_EQ(le(caminho), comFigura + '\n');

    clsArquivoTexto outro(caminho, clsArquivoTexto::Cria);
    outro.texto("nem RTF");
    outro.fecha();
    EXPECT_FALSE(texto->carrega(caminho)); // there, but unreadable: no empty text may replace it
    EXPECT_FALSE(texto->salva(caminho));
    EXPECT_FALSE(texto->carrega("F:\\Vessora\\15.RTF")); // the network is down, the text may still be there
    EXPECT_FALSE(texto->salva(caminho));
}
