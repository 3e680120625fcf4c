#include "escritorio.h"
#include <QInputDialog>
#include <QSpinBox>
#include <QWindow>

struct Caixas : clsJanela {
    Caixas() : clsJanela("Caixas", "Caixas")
    {
        monta(coluna({txtOutro, txtA, mskData, txtValor, spnVias, cmbEstado}));
        mskData->setText("26/12/2026");
        spnVias->setValue(1);
        cmbEstado->setEditable(true);
        cmbEstado->setTexto("ES");
        txtOutro->setText("RUI");
    }
    CONTROLES(ctlTexto, txtOutro, txtA)
    CONTROLES(ctlData, mskData)
    CONTROLES(ctlNumero, txtValor)
    CONTROLES(QSpinBox, spnVias)
    CONTROLES(ctlCombo, cmbEstado)
};

/// As the mouse does it, at the left end of the box: its window gets the click, and the program knows which buttons are down.
static void clica(const QWidget *caixa, const QPoint &em = {6, 6})
{
    QTest::mouseClick(caixa->window()->windowHandle(), Qt::LeftButton, {}, caixa->mapTo(caixa->window(), em));
}

TEST_F(Escritorio, theFirstClickMarksWhatIsTypedAnewAsAWhole)
{
    const struct {
        const char *antes, *digitado, *depois;
        int letras = 50;
    } casos[] = {{"1", "1500", "1500"},
                 {"0.00", "14", "14"},
                 {"7 A", "8", "8"},
                 {"034 V", "35", "35"},
                 {"27/12/2026", "26/12/2026", "26/12/2026"},
                 {"ES", "MG", "MG"},
                 {"ES", "MG", "MG", 2},
                 {"ANA", "B", "BANA"},
                 {"12345678901-23", "9", "912345678901-23"}};
    for (const auto &c : casos)
        for (const bool jaTemOFoco : {false, true}) {
            const auto j = nova<Caixas>();
            mostra(j.get());
            j->txtA->setMaxLength(c.letras);
            j->txtA->setText(c.antes);
            if (jaTemOFoco) j->txtA->setFocus(Qt::TabFocusReason);
            clica(j->txtA);
            digita(c.digitado);
            EXPECT_EQ(j->txtA->texto(), c.depois);
        }

    const auto j = nova<Caixas>();
    mostra(j.get());
    const auto troca = [&](QWidget *controle, const QString &digitado) {
        j->foca(controle);
        clica(controle);
        digita(digitado);
        return textoDe(controle);
    };
    EXPECT_EQ(troca(j->mskData, "241226"), "24/12/26__");
    EXPECT_EQ(troca(j->txtValor, "5"), "5");
    EXPECT_EQ(troca(j->spnVias, "2"), "2");
    EXPECT_EQ(troca(j->cmbEstado, "MG"), "MG");
    QInputDialog quantas;
    quantas.setTextValue("1");
    mostra(&quantas);
    clica(quantas.findChild<QLineEdit *>());
    digita("2");
    EXPECT_EQ(quantas.textValue(), "2");
}

TEST_F(Escritorio, theMouseCorrectsWhereSheIsTyping)
{
    const auto j = nova<Caixas>();
    mostra(j.get());
    j->foca(j->txtA);
    digita("26");
    clica(j->txtA);
    EXPECT_FALSE(j->txtA->hasSelectedText());
    Caixas outroPrograma;
    mostra(&outroPrograma);
    mostra(j.get());
    clica(j->txtA);
    digita("1");
    EXPECT_EQ(j->txtA->texto(), "126");

    const QFontMetrics letras = j->txtA->fontMetrics();
    const auto desenha = [&](int de, int ate) {
        const QPoint inicio = j->txtA->mapTo(j.get(), QPoint(3 + de, 6)), fim = inicio + QPoint(ate - de, 0);
        j->foca(j->txtOutro);
        QTest::mousePress(j->windowHandle(), Qt::LeftButton, {}, inicio);
        QTest::mouseMove(j->windowHandle(), fim);
        QTest::mouseRelease(j->windowHandle(), Qt::LeftButton, {}, fim);
        return j->txtA->selectedText();
    };
    EXPECT_EQ(desenha(0, letras.horizontalAdvance("12")), "12");                                   // as she has drawn it
    for (int x = 0; x < letras.horizontalAdvance("126"); ++x) EXPECT_EQ(desenha(x, x + 1), "126"); // the hand was not still
}

// The act's code asks a question when it is left, and its answer has taken the button's release before the box sees the press.
TEST_F(Escritorio, aQuestionBehindTheClickLeavesTheBoxMarked)
{
    const auto j = nova<Caixas>();
    j->txtA->setText("1");
    j->aoSair(j->txtOutro, [] { pergunta("Deseja informar a quantidade de ocorrências?"); });
    mostra(j.get());
    const auto responde = respondeSemTela;
    respondeSemTela = [&](const QString &texto) {
        QTest::mouseRelease(j->windowHandle(), Qt::LeftButton, {}, {1, 1});
        return responde(texto);
    };
    espera("Deseja informar a quantidade de ocorrências?", false);
    QTest::mousePress(j->windowHandle(), Qt::LeftButton, {}, j->txtA->mapTo(j.get(), QPoint(6, 6)));
    digita("2");
    EXPECT_EQ(j->txtA->texto(), "2");
}
