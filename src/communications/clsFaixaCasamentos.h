#pragma once
#include "core/records/destinos.h"

/// How the clerk chooses the marriages to communicate: by process, term or day, and whose records. The controls are the window's.
class clsFaixaCasamentos : public clsFaixa {
public:
    struct Controles {
        QRadioButton *porProcesso, *porTermo, *porData;
        std::array<ctlTexto *, 4> numeros; ///< processes from 1 to 2, terms from 0 to 3
        std::array<ctlData *, 3> datas;    ///< from 1 to 2
        QRadioButton *noivo, *noiva, *ambos;
    };
    clsFaixaCasamentos(clsJanela *janela, const Controles &controles, Outras outras);
    QWidget *quadroDosConjuges() const;
    Comunicacao::Conjuges conjuges() const;

private:
    const Controles m_controles;
};
