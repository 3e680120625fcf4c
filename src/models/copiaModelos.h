#pragma once
#include <QString>

QString pastaModelos(); ///< the office's model folder on the network drive, with "\" at its end
/// Puts the models that come with the program where they are missing. The office edits them: what is there stays.
bool copiaModelos(const QString &pasta);
