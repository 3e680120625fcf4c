#pragma once
#include "platform/clsRelatorio.h"

/// The letters of marriages to other offices, one a page.
class rptComunicCAOutrosCartorios : public clsRelatorio {
public:
    rptComunicCAOutrosCartorios();
    static clsRegistros MontaRecordsetComunicacao(); ///< without rows; each letter is one
};
