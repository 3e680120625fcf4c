#pragma once
#include <QDateTime>
#include <functional>
#include <memory>
#include <optional>
class QLockFile;

/// This workstation: its clock, names, waits and outside programs.
namespace Estacao {
QDateTime agora();
QDate hoje();
QString nome();
QString ip(); ///< the first IPv4 address that is not loopback, or ""

void aguarda(double segundos); ///< windows repaint meanwhile, the clerk's input waits
inline double ritmo = 1;       ///< factor of all waits; tests set 0

/// A program by its name or Windows path; files among its arguments go through Caminhos::nativo. False: it did not start.
bool inicia(const QString &programa, const QStringList &argumentos = {});
/// Runs it to its end and gives its exit code; nothing when it did not start, crashed or took longer than that.
std::optional<int> executa(const QString &programa, const QStringList &argumentos, int segundos);
bool abreEndereco(const QString &endereco); ///< in the workstation's browser; false also for ""

/// Opens a document in the editor that the office chose: Word or Editor.exe in the given folder. The latter takes the model, too.
/// Where that program does not start, the setting Programas/Editor is started.
bool abreNoEditor(const QString &pasta, bool word, const QString &documento = {}, const QString &modelo = {});
bool temEditorDeModelos(const QString &pasta); ///< Editor.exe

std::unique_ptr<QLockFile> unicaCopia(); ///< nothing: another copy runs here; the lock tells others of this one

inline QDateTime relogioNoTeste; ///< stands for the clock while it is valid
/// Tests see the outside programs here, with their arguments, instead of starting them; a page comes as the one argument of "".
inline std::function<bool(const QString &programa, const QStringList &argumentos)> iniciaNoTeste;
} // namespace Estacao
