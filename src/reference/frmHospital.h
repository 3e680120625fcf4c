#pragma once
#include "core/windows/clsLista.h"

/// The places where people are born and die, and their picker.
class frmHospital : public clsLista {
public:
    frmHospital();
};
