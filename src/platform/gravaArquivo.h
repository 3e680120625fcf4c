#pragma once
#include <QSaveFile>

// Replacing a file: the earlier one stays until the new one is whole. On a mounted SMB share, putting a file over one that is
// open on the same workstation fails and leaves neither; there the earlier one moves aside first, and comes back when that fails.

bool gravaArquivo(const QString &caminho, const QByteArray &bytes); ///< a Windows path
bool conclui(QSaveFile &novo);                                      ///< in place of its commit(), which misses a full disk
bool poeNoLugar(const QString &novo, const QString &lugar);         ///< renames a file that is whole already; Windows paths

/// Whether the disk has taken all that was written. A share may report only here that it is full.
bool noDisco(QFileDevice &arquivo);

bool faltaArquivo(const QString &caminho); ///< also one that a full disk has once left empty

/// The place of a file whose name this program makes, for these functions and for Qt's. Its name is taken as it is written: to
/// look for another spelling takes a listing of the folder, and one with images holds hundreds of thousands of names.
QString lugarExato(const QString &caminho);
