#pragma once
#include "escritorio.h"
#include <QApplication>

/// Adds to an office's fixture a clerk who never takes the mouse, and goes from field to field with the key `avanca`.
template <class Cartorio, Qt::Key avanca = Qt::Key_Return>
class PeloTeclado : public Cartorio {
protected:
    PeloTeclado() { QApplication::setKeyboardInputInterval(0); } // each letter chooses in a list by itself

    static void segue(Qt::Key com = Qt::Key_Return)
    {
        Cartorio::tecla(com);
        QApplication::processEvents(); // what sends the focus on, or back
    }
    static void atalho(Qt::Key letra)
    {
        Cartorio::tecla(letra, Qt::AltModifier);
        QApplication::processEvents();
    }
    /// Goes on to a field, and types there.
    static void preenche(QWidget *campo, const QString &texto = {})
    {
        constexpr int maisQueQualquerJanela = 150;
        QApplication::processEvents(); // back from a picker, the window becomes active again
        for (int i = 0; i < maisQueQualquerJanela && QApplication::focusWidget() != campo; ++i) segue(avanca);
        EXPECT_EQ(QApplication::focusWidget(), campo) << qPrintable(campo->objectName());
        Cartorio::digita(texto);
    }
};
