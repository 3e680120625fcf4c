#pragma once
#include "core/windows/clsLista.h"

/// The clerks who register marriages, and their picker.
class frmEscreventes : public clsLista {
public:
    frmEscreventes();
};
