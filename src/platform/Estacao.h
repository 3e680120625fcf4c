#pragma once
#include <QDateTime>
#include <functional>
#include <memory>
class QLockFile;

/// This workstation: its clock, names, waits and outside programs.
namespace Estacao {
QDateTime agora();
QDate hoje();
QString nome();
QString ip(); ///< the first IPv4 address that is not loopback, or ""

void aguarda(double segundos); ///< windows repaint meanwhile, the clerk's input waits
inline double ritmo = 1;       ///< factor of all waits; tests set 0

bool inicia(const QString &programa, const QStringList &argumentos = {}); ///< false: it did not start
bool abreEndereco(const QString &endereco);                               ///< in the workstation's browser

/// Opens a document in the editor that the office chose: Word or Editor.exe in the given folder. The latter takes the model, too.
/// Where that program is missing, the setting Programas/Editor is started.
bool abreNoEditor(const QString &pasta, bool word, const QString &documento = {}, const QString &modelo = {});

std::unique_ptr<QLockFile>
unicaCopia(); ///< nothing: another copy of the program runs here; this one is known while the lock lives

inline QDateTime relogioNoTeste; ///< stands for the clock while it is valid
/// Tests see the outside programs here, with their arguments, instead of starting them; a page comes as the one argument of "".
inline std::function<bool(const QString &programa, const QStringList &argumentos)> iniciaNoTeste;
} // namespace Estacao
