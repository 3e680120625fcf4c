#pragma once
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

/// What all registration windows share. While it is active, pickers, charging and number routines write into it. F6 switches
/// capital typing, "#name" and a blank become the office's text of that name, and F2 opens a field's picker.
class clsJanelaRegistro : public clsJanela {
public:
    using clsJanela::clsJanela;

protected:
    /// Widths on the screen, in letters; the longest text is the column's own.
    static void mede(std::initializer_list<ctlTexto *> caixas, int letras, int maximo);
    void aoF2(QWidget *campo, Faz f);                        ///< the status bar says "F2" while the field has the focus
    void capitais(std::initializer_list<ctlTexto *> campos); ///< typed so while F6 lets them
    void aoAtivar() override;
    void aoDescarregar(bool &cancela) override;
    bool aoTeclar(QKeyEvent *tecla) override;
    bool eventFilter(QObject *controle, QEvent *evento) override;

private:
    std::map<QWidget *, Faz> m_f2;
};
