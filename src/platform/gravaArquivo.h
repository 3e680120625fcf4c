#pragma once
#include <QSaveFile>

// Replacing a file: the earlier one stays until the new one is whole. On a mounted SMB share, putting a file over one that is
// open on the same workstation fails and leaves neither; there the earlier one moves aside first, and comes back when that fails.

bool gravaArquivo(const QString &caminho, const QByteArray &bytes); ///< a Windows path
bool conclui(QSaveFile &novo);                                      ///< in place of its commit()
bool poeNoLugar(const QString &novo, const QString &lugar);         ///< renames a file that is whole already; Windows paths
