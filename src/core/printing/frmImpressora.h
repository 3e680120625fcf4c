#pragma once
#include "platform/clsJanela.h"

/// The clerk chooses one of the office's printers; it becomes the current one. Tag: "OK", "" when she cancelled, "////" when no
/// printer is installed and she chose in the system's own dialog.
class frmImpressora : public clsJanela {
public:
    frmImpressora();
    CONTROLES(ctlLista, lstImpressoras, lstPorta)
    CONTROLES(QCheckBox, chkFonteDaImpressora)
    CONTROLES(QPushButton, cmdImprimir, Command1)
    void setVisible(bool sim) override;

protected:
    void aoCarregar() override;

private:
    void imprime();

    bool m_semImpressora = false; ///< the window has nothing to show
};

bool escolheImpressora(QWidget *dono); ///< what each direct print asks first; false: the clerk cancelled
bool ImpressoraArgox();                ///< the chosen one is a label printer with a language of its own
/// Asks for the printer, which the status bar names while the work is done. Until then the clerk cannot leave by `retorna`.
void naImpressora(QWidget *dono, QWidget *retorna, const std::function<void()> &trabalho);
