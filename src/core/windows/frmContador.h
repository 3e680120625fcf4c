#pragma once
#include "platform/clsJanela.h"

/// A wait window: the dots behind its caption show that the program is alive. No command opens it.
class frmContador : public clsJanela {
public:
    frmContador() : clsJanela("frmContador", "Aguarde")
    {
        lblContador->setText("#Contador");
        lblInfo->setText("#Info");
        monta(coluna({lblContador, lblInfo}));
        setMinimumWidth(260); // its caption stays whole
        ao(Timer1, [this] {
            m_pontos = (m_pontos + 1) % (maximoDePontos + 1);
            setWindowTitle("Aguarde" + QString(m_pontos, '.'));
        });
        Timer1->start(800);
    }
    CONTROLES(QLabel, lblContador, lblInfo)
    CONTROLES(QTimer, Timer1)

private:
    static constexpr int maximoDePontos = 3;
    int m_pontos = 0;
};
