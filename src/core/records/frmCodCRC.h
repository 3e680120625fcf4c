#pragma once
#include "platform/clsJanela.h"
#include <map>

/// Asks why a record that the national centre already holds was changed.
class frmCodCRC : public clsJanela {
public:
    static constexpr int motivoFiliacao = 50; ///< a recognition or an adoption
    static int pede();                        ///< until there is a reason: no change is stored without one. 0: the program ends

    frmCodCRC();
    std::map<int, QRadioButton *> Option1; ///< by code
    CONTROLES(QPushButton, Command1, Command2)

private:
    int cod_alteracao = 0;
};
