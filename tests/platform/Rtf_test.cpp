#include "escritorio.h"
#include "platform/Rtf.h"
#include "platform/ctlEditorTexto.h"
#include <QTextDocument>

TEST(Rtf, leEscreveELeDeNovo)
{
    const QByteArray cabeca =
        "{\\rtf1\\ansi\\ansicpg860\\deff0{\\fonttbl{\\f0\\fnil\\fcharset0 Arial;}{\\f1\\fnil\\fcharset2 Symbol;}"
        "{\\f2\\froman\\fcharset238{\\*\\panose 02}Georgia;}}{\\colortbl;\\red255\\green0\\blue0;}"
        "{\\stylesheet{\\s0 Normal;}}{\\info{\\title Nada}}\\pard\\plain ";
    const struct {
        const char *rtf, *html;
    } casos[] = {
        {"Certid\\'e3o \xe0", "Certidão à"},
        {"\\f2\\'a3\\'f3d\\'9f", "font-family:'Georgia'; font-size:12pt;\">Łódź"}, // a Central European font
        {"{\\uc2\\u321??}\\u243\\'f3d", "Łód"},
        {"{\\f1\\'b7}", "•"},
        {"\\\\\\{\\}a\\~b\\_c\\-d", "\\{}a\u00a0b\u2011c\u00add"},
        {"a\\tab b\\line c", "a\tb<br />c"},
        {"\\lquote a\\rquote\\ldblquote b\\rdblquote\\endash\\emdash\\bullet ", "‘a’“b”–—•"},
        {"{\\b a}b", "font-weight:700;\">a</span><span style=\" font-family:'Arial'; font-size:12pt;\">b"},
        {"\\i a\\i0 b", "font-style:italic;\">a"},
        {"\\ul a\\ulnone b", "text-decoration: underline;\">a"},
        {"\\strike a", "line-through"},
        {"a\\super 2\\nosupersub b", "vertical-align:super;\">2"},
        {"H\\sub 2\\nosupersub O", "vertical-align:sub;\">2"},
        {"\\fs21 a", "font-size:10.5pt"},
        {"\\cf1 a\\cf0 b", "color:#ff0000;\">a"},
        {"\\highlight1 a", "background-color:#ff0000"},
        {"\\qc a", "align=\"center\""},
        {"\\qr a", "align=\"right\""},
        {"\\qj a", "align=\"justify\""},
        {"\\li720\\ri360\\fi180\\sb60\\sa120 a", "margin-top:4px; margin-bottom:8px; margin-left:48px; margin-right:24px; "
                                                 "-qt-block-indent:0; text-indent:12px"},
        {"\\sl360\\slmult1 a", "line-height:150%"},
        {"\\sl-300 a", "line-height:20; -qt-line-height-type: fixed"},
        {"\\tx1440 a\\tab b", "a\tb"},
        {"a\\par\\page\\pard b", "page-break-before:always;\"><span style=\" font-family:'Arial'; font-size:12pt;\">b"},
        {"\\trowd\\cellx3000\\pard\\intbl\\qc a\\cell\\row\\trowd\\cellx1500\\cellx3000\\pard\\intbl b\\cell c\\cell\\row\\pard "
         "d",
         "<td colspan=\"2\""},
        {"a\\par\\par\\trowd\\clbrdrt\\brdrs\\brdrw10\\cellx3000\\pard\\intbl b\\par c\\cell\\row\\pard d",
         "<table border=\"1\""},
    };
    for (const auto &c : casos) {
        QTextDocument lido, relido;
        bool perdas = true;
        ASSERT_TRUE(Rtf::le(cabeca + c.rtf + "\\par}", &lido, nullptr, &perdas));
        EXPECT_FALSE(perdas) << c.rtf;
        EXPECT_TRUE(lido.toHtml().contains(QString::fromUtf8(c.html))) << c.rtf << "\n" << qPrintable(lido.toHtml());
        ASSERT_TRUE(Rtf::le(Rtf::grava(&lido), &relido));
        EXPECT_EQ(lido.toHtml(), relido.toHtml()) << c.rtf;
        EXPECT_EQ(Rtf::grava(&lido), Rtf::grava(&relido)) << c.rtf;
    }
}

TEST(Rtf, oQueSePerderia)
{
    const char *casos[] = {"{\\pict\\wmetafile8 0100}", "{\\*\\shppict{\\pict\\bin3 }}}}}",
                           "{\\header Folha}",          "{\\footnote nota}",
                           "\\v oculto\\v0 ",           "{\\object{\\*\\objdata 01}}"};
    for (const char *c : casos) {
        QTextDocument documento;
        bool perdas = false;
        EXPECT_TRUE(Rtf::le(QByteArray("{\\rtf1{\\footer \\pard\\par}a") + c + "b}", &documento, nullptr, &perdas));
        EXPECT_TRUE(perdas) << c;
        EXPECT_EQ(documento.toPlainText(), "ab") << c;
    }
    QTextDocument documento("fica");
    EXPECT_FALSE(Rtf::le("nada", &documento));
    EXPECT_EQ(documento.toPlainText(), "fica");
}

TEST(Rtf, valorEmModelo)
{
    EXPECT_EQ(escapaRtf("a\\b {c}\nd\te <% Łó"), "a\\\\b \\{c\\}\\line d\\tab e <% Łó");
    EXPECT_EQ(comLetras(R"({\uc2 \u8220\'81\'67{\uc0\u8221 a}\u176?
?}\loch\u227\'e3o \u-10179?\u65?\\u1)"),
              R"({\uc1 “{\uc1 ”a}°}\lochão \u-10179?\u65?\\u1)");
    EXPECT_EQ(acertaAcentos("{\\rtf1\\ansi\\ansicpg860{\\f0\\fcharset1 Arial;}{\\f1\\fcharset161 Arial;}É"),
              "{\\rtf1\\ansi\\ansicpg1252{\\f0\\fcharset0 Arial;}{\\f1\\fcharset161 Arial;}\\u201?");
}

TEST(Rtf, numerosAbsurdosDaoPaginasComOTexto)
{
    QByteArray escada;
    for (int i = 0; i < 300; ++i) escada += "\\trowd\\cellx" + QByteArray::number(500 + 31 * i) + " a\\cell\\row";
    const QByteArray casos[] = {
        "\\trowd\\cellx900\\cellx-2147483648 a\\cell b\\cell\\row",
        "\\trowd\\cellx900\\intbl\\sl-21474836 a\\cell\\row",
        "\\paperh900\\trowd\\cellx900\\intbl\\sl-2880\\sb9999\\fs9999 a\\par a\\cell\\row",
        "\\paperh0 a",
        "\\paperw-1\\margt-2147483648\\margb99999999999999999999 a",
        "\\li2147483647\\fi-2147483648\\tx2147483647 a\\tab b",
        "\\trowd" + QByteArray("\\cellx100 a\\cell").repeated(200) + "\\row",
        escada,
    };
    for (const QByteArray &caso : casos) {
        SCOPED_TRACE(caso.left(80).toStdString());
        ctlEditorTexto editor;
        ASSERT_TRUE(editor.mostraRtf("{\\rtf1" + caso + '}'));
        EXPECT_EQ(editor.toPlainText().count('a'), caso.count(" a"));
        EXPECT_GE(editor.paginas(), 1);
        EXPECT_LT(editor.paginas(), 20);
    }
}
