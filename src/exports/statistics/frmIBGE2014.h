#pragma once
#include "exports/statistics/clsJanelaIBGE.h"

/// Writes the quarter's statistics in the layout of 2015, and finds what its records lack.
class frmIBGE2014 : public clsJanelaIBGE {
public:
    frmIBGE2014();
    CONTROLES(QPushButton, cmdGera2014, cmdRegistrosIncon, cmdGerar)
    CONTROLES(ctlLista, lstRegInexistente) ///< stays empty: missing terms are among the findings

private:
    void aoDescarregar(bool &cancela) override;
    void mostraLeiaute();
    void cmdGera2014_Click();
    bool sbGeraArquivosIBGE2015(); ///< with their archive; false: the clerk has been told why not
    bool compactaPasta();
};
