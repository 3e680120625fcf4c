#pragma once
#include <QStringList>

/// A path is the Windows text everywhere: in the code, the databases and messages. It becomes a file of this machine here only.
/// On Linux each drive and port is an entry of one folder ($VESSORA_UNIDADES, else ~/.vessora): "c" a folder, "f" a link to the
/// mounted server, "lpt1" a link to the device. Names are found whatever their case.
namespace Caminhos {
QString nativo(const QString &caminho);   ///< "C:\Vessora\log\a.txt" as a file name for Qt; "" for a path that climbs with ".."
QString windows(const QString &nativo);   ///< a file dialog's answer, back to "X:\..."; as it is when it lies on no drive
QStringList lista(const QString &padrao); ///< names of the files that fit "C:\Vessora\IBGE\*.txt", sorted
QStringList pastas(const QString &pasta); ///< names of its subfolders
bool existe(const QString &caminho);      ///< a file
/// A file's path as another workstation stored it: under this one's network letter when it is not where it says.
QString aqui(const QString &caminho, const QString &letraRede);
bool existePasta(const QString &caminho);
bool criaPasta(const QString &caminho); ///< with all folders above it; true also when it was there
bool ehPorta(const QString &caminho);   ///< "LPT1", "COM1:", "PRN"
QString nomeSeguro(QString nome);       ///< typed text as part of a file name: book "12/A" becomes "12A"
} // namespace Caminhos
