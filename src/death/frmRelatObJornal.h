#pragma once
#include "death/frmRelatorioPadraoObito.h"

/// The deaths of a period for a newspaper or the health ministry.
class frmRelatObJornal : public frmRelatorioPadraoObito {
public:
    frmRelatObJornal() : frmRelatorioPadraoObito(ListaDeObitos::Jornal, "frmRelatObJornal") {}
};
