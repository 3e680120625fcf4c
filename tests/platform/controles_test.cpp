#include "escritorio.h"
#include <QShortcut>
#include <QSpinBox>

struct frmFicha : clsJanela {
    frmFicha() : clsJanela("frmFicha", "Ficha")
    {
        monta(coluna({quadro("Dados", ficha({{"&Nome", txtNome}, {"&Valor", txtValor}, {"&Sexo", cmbSexo}})),
                      abas(paginas, {{"A", coluna({txtA})}, {"B", coluna({txtB})}}),
                      ficha({{"Cartório", txtCart[0]}, {"", txtCart[1]}}), lstTipos, cmdOk}));
        lstTipos->acrescenta("Civil");
        txtValor->monetario();
        cmbSexo->acrescenta({"Masculino", "Feminino"});
        aoSair(txtNome, [this] {
            if (txtNome->texto() != "x" || vaiPara(cmdOk)) return;
            mensagem("Nome errado!");
            voltaFoco(txtNome);
        });
        aoEntrar(txtNome, [this] { ++entradas; });
        aoSair(txtValor, [this] { saidas += "valor "; });
        ao(cmbSexo, [this] { saidas += cmbSexo->texto() + ' '; });
        ao(cmdOk, [this] { descarrega(); });
    }
    CONTROLES(ctlTexto, txtNome, txtA, txtB)
    CONTROLES(ctlNumero, txtValor)
    CONTROLES(ctlCombo, cmbSexo)
    CONTROLES(ctlLista, lstTipos)
    CONTROLES(QTabWidget, paginas)
    CONTROLES(QPushButton, cmdOk)
    CONTROLES_INDICE(ctlTexto, 2, txtCart)
    QString saidas;
    int entradas = 0;
};

TEST_F(Escritorio, fichaInteiraPeloTeclado)
{
    const auto f = janela<frmFicha>();
    EXPECT_EQ(f->cmbSexo->indice(), -1);
    mostra(f.get());
    EXPECT_EQ(f->entradas, 1); // the first field of a new window is entered, too
    digita("x");
    espera("Nome errado!");
    tecla(Qt::Key_Return); // refused: the next field neither keeps the focus nor runs its checks
    QCoreApplication::processEvents();
    EXPECT_TRUE(f->txtNome->hasFocus());
    EXPECT_EQ(f->txtNome->selectedText(), "x");
    for (QWidget *lista : QWidgetList{f->cmbSexo, f->lstTipos->viewport()}) {
        espera("Nome errado!");
        QTest::mouseClick(lista, Qt::LeftButton, {}, {5, 5}); // what she types next belongs into the field
        QCoreApplication::processEvents();
        EXPECT_TRUE(f->txtNome->hasFocus() && !QApplication::activePopupWidget());
        EXPECT_EQ(f->lstTipos->indice(), -1);
    }
    EXPECT_EQ(f->saidas, "");
    digita("D");
    QInputMethodEvent acento; // the accent's key, then a blank
    acento.setCommitString("'");
    QCoreApplication::sendEvent(f->txtNome, &acento);
    digita("Ávila ");
    tecla(Qt::Key_Return);
    EXPECT_EQ(f->txtNome->texto(), "D´Ávila");
    digita("1x234.5");
    tecla(Qt::Key_Return);
    EXPECT_EQ(f->txtValor->texto(), "1.234,50");
    digita("f");
    EXPECT_EQ(f->saidas, "valor Feminino ");
    escreve(f->txtCart[1], "Serra");
    escreve(f->cmbSexo, "MASCULINO");
    escreve(f->txtB, "b");
    EXPECT_EQ(f->txtCart[1]->texto() + textoDe(f->cmbSexo), "SerraMasculino");
    clsJanela::foca(f->txtB);
    EXPECT_TRUE(f->txtB->hasFocus());
    f->aoEntrar(f->cmbSexo, [&] {
        mensagem("Falta o valor!");
        f->voltaFoco(f->txtValor);
    });
    espera("Falta o valor!");
    QTest::mouseClick(f->cmbSexo, Qt::LeftButton); // an earlier field is refused only now: no list opens, either
    QCoreApplication::processEvents();
    EXPECT_TRUE(f->txtValor->hasFocus() && !QApplication::activePopupWidget());

    f->cmdOk->click(); // closed: the next use starts fresh, the old values are still there for who holds them
    EXPECT_EQ(f->txtNome->texto(), "D´Ávila");
    EXPECT_EQ(janela<frmFicha>()->txtNome->texto(), "");
}

TEST(Numero, comoNoPapel)
{
    const struct {
        const char *escrito;
        int casas;
        const char *texto, *depois;
    } casos[] = {{"1234,5", 2, "1.234,50", "1.234,50"},
                 {"12345678,95", 2, "12.345.678,95", "12.345.678,95"}, // longer than what may be typed
                 {"0", 2, "0,00", "0"},
                 {"0", 3, "0,000", "0,000"},
                 {"", 2, "", "0"},
                 {"1,005", 2, "1,01", "1,01"},
                 {"-0,001", 2, "0,00", "0"},
                 {"1,234,56", 2, "1.234,56", "1.234,56"}, // typed with its thousands point
                 {"1,23,4", 2, "1,23,4", "1,23,4"},
                 {"abc", 2, "abc", "abc"},
                 {"1234", 0, "1.234,", "1.234,"}};
    for (const auto &c : casos) {
        ctlNumero caixa;
        caixa.monetario(c.casas);
        caixa.setTexto(c.escrito);
        EXPECT_EQ(caixa.texto(), c.texto);
        QFocusEvent sai(QEvent::FocusOut);
        QCoreApplication::sendEvent(&caixa, &sai);
        EXPECT_EQ(caixa.texto(), c.depois);
    }
}

TEST(Numero, digitadoNadaSePerde)
{
    const std::pair<const char *, const char *> casos[] = {{"1.500", "1,500"},   {"1.500,00", "1.500,00"}, {"10,505", "10,505"},
                                                           {"1500", "1.500,00"}, {"0,5", "0,50"},          {"0", "0"}};
    for (const auto &[teclas, texto] : casos) {
        ctlNumero caixa;
        caixa.monetario();
        caixa.clear();
        QTest::keyClicks(&caixa, teclas);
        QFocusEvent sai(QEvent::FocusOut);
        QCoreApplication::sendEvent(&caixa, &sai);
        EXPECT_EQ(caixa.texto(), texto) << teclas;
    }
    ctlNumero caixa;
    caixa.monetario();
    caixa.clear();
    caixa.insert("10.50"); // pasted
    QFocusEvent sai(QEvent::FocusOut);
    QCoreApplication::sendEvent(&caixa, &sai);
    EXPECT_EQ(caixa.texto(), "10.50");
}

TEST(Texto, soODigitadoViraMaiuscula)
{
    ctlTexto nome;
    bool ligado = true;
    nome.maiusculas([&] { return ligado; });
    nome.setFocus();
    nome.setText("José "); // as the record has it
    QTest::sendKeyEvent(QTest::Click, &nome, Qt::Key_unknown, "ç", Qt::NoModifier);
    QInputMethodEvent acento;
    acento.setCommitString("ã");
    QCoreApplication::sendEvent(&nome, &acento);
    ligado = false;
    QTest::keyClick(&nome, 'o');
    EXPECT_EQ(nome.texto(), "José ÇÃo");
}

TEST(Texto, oColadoFicaEmUmaLinha)
{
    ctlTexto nome;
    nome.setText("REIS");
    nome.setCursorPosition(0);
    nome.insert("ANA\r\nLIMA\tDOS\n"); // as the clipboard inserts it
    QTest::keyClicks(&nome, "X ");
    EXPECT_EQ(nome.texto(), "ANA LIMA DOS X REIS");
    EXPECT_TRUE(nome.isModified());
    nome.setText("");
    nome.insert("JOSE\u0301\u00a0DA\u2009SILVA"); // as a document has it: an accent of its own, blanks that do not break
    EXPECT_EQ(nome.texto(), "JOSÉ DA SILVA");
}

TEST(Texto, longoTemLimite)
{
    ctlTextoLongo obs;
    obs.setMaxLength(5);
    obs.setText("Serra");
    obs.textCursor().insertText("x");
    EXPECT_EQ(obs.texto(), "Serra");
    obs.moveCursor(QTextCursor::End);
    obs.textCursor().deletePreviousChar();
    obs.insertPlainText(QString(100000, 'x')); // a whole document was pasted
    EXPECT_EQ(obs.texto(), "Serrx");
}

TEST(Combo, umaListaAbertaTemSuasTeclas)
{
    QWidget janela;
    ctlCombo combo(&janela);
    combo.acrescenta({"Não", "Sim"});
    combo.setIndice(0);
    bool cancelou = false;
    QObject::connect(new QShortcut(Qt::Key_Escape, &janela), &QShortcut::activated, &janela, [&] { cancelou = true; });
    janela.show();
    QApplication::setActiveWindow(&janela);
    for (const auto &[tecla, escolhido] : {std::pair(Qt::Key_Escape, 0), {Qt::Key_Return, 1}}) {
        combo.showPopup();
        QTest::keyClick(combo.view(), Qt::Key_Down);
        QTest::keyClick(combo.view(), tecla);
        EXPECT_FALSE(combo.view()->isVisible());
        EXPECT_EQ(combo.indice(), escolhido);
    }
    EXPECT_FALSE(cancelou);
}

TEST_F(Escritorio, aRodaPassaPorListasNumerosEPaginas)
{
    struct frmRoda : clsJanela {
        frmRoda() : clsJanela("frmRoda", "Roda")
        {
            cmbSexo->acrescenta({"Masculino", "Feminino"});
            cmbSexo->setIndice(0);
            txtQtde->setValue(5);
            monta(coluna({cmbSexo, txtQtde, abas(paginas, {{"A", coluna({txtA})}, {"B", coluna({txtB})}})}));
        }
        CONTROLES(ctlTexto, txtA, txtB)
        CONTROLES(QTabWidget, paginas)
        CONTROLES(ctlCombo, cmbSexo)
        CONTROLES(QSpinBox, txtQtde)
    };
    const auto f = janela<frmRoda>();
    mostra(f.get());
    for (QWidget *campo : QWidgetList{f->cmbSexo, f->txtQtde, f->paginas->tabBar()}) {
        QWheelEvent roda({5, 5}, {5, 5}, {}, {0, -120}, Qt::NoButton, Qt::NoModifier, Qt::NoScrollPhase, false);
        QCoreApplication::sendEvent(campo, &roda);
        EXPECT_NE(campo->focusPolicy(), Qt::WheelFocus); // else what is typed next would land there
    }
    EXPECT_EQ(f->cmbSexo->texto() + f->txtQtde->text(), "Masculino5");
    EXPECT_EQ(f->paginas->currentIndex(), 0);
}

TEST(Grade, celulasProprias)
{
    ctlGrade g;
    int movida = 0;
    g.aoMover([&] { ++movida; });
    g.colunas({{"", 200}, {"Nome"}});
    g.marcavel(0);
    for (const char *n : {"ANA", "BIA", "EVA"}) g.acrescenta({"", n});
    g.model()->setData(g.model()->index(2, 0), Qt::Checked, Qt::CheckStateRole);
    g.remove(1);
    g.remove(-1); // no row was chosen
    EXPECT_TRUE(g.marcada(1) && !g.marcada(0));
    g.setLinha(1);
    EXPECT_EQ(g.valor(1), "EVA");
    EXPECT_EQ(movida, 2);
    g.solta();
    QTest::keyClick(&g, Qt::Key_C, Qt::ControlModifier); // nothing to copy
}
