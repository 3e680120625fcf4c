#pragma once
#include <QString>

/// Raw text for label, receipt and text-only printers. The place is a port ("LPT2"), an installed printer or a file, which is
/// replaced. The setting Portas/LPT2 leads a port to an installed printer.
bool enviaPorta(const QString &lugar, const QString &texto);
