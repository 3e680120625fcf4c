#pragma once
#include "core/printing/clsListagem.h"

/// The list that most reports of the office are: the column LINHA of each row, under lblCartorio, lblTitulo, lblParametros and
/// the fixed-pitch lblCabeca.
class rptPadrao : public clsListagem {
public:
    explicit rptPadrao(const QString &titulo, bool paisagem = true);
};
