#pragma once
#include "platform/clsJanela.h"
#include <map>

/// Asks why a record that the national centre already holds was changed.
class frmCodCRC : public clsJanela {
public:
    frmCodCRC();
    std::map<int, QRadioButton *> Option1; ///< by code
    CONTROLES(QPushButton, Command1, Command2)

    static inline bool strValido = false; ///< a reason was confirmed
    static inline int cod_alteracao = 0;  ///< the last one; whoever loads a record sets it to 0
    static int pede();                    ///< until there is a reason: no change is stored without one
};
