#pragma once
#include "core/teclaF2.h"
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

/// What all registration windows share. F6 switches capital typing; "#name" and a blank become the office's text of that name.
class clsJanelaRegistro : public clsJanela {
public:
    using clsJanela::clsJanela;

protected:
    /// Widths on the screen, in letters; the longest text is the column's own.
    static void mede(std::initializer_list<ctlTexto *> caixas, int letras, int maximo);
    void capitais(std::initializer_list<ctlTexto *> campos); ///< typed so while F6 lets them
    void aoAtivar() override;
    void aoDescarregar(bool &cancela) override;
    bool aoTeclar(QKeyEvent *tecla) override;
};
