#pragma once
#include <QString>

/// A municipality's name as OB_MUNIP_IBGE has it, whichever way somebody typed it: "Olho d'Água" is "OLHODAGUA".
QString chaveMunicipio(const QString &nome);
