#pragma once
#include <QVariant>

/// What the clerk reads when the databases fail; the reason follows on a line of its own.
namespace queda {
inline constexpr char nadaGravado[] = "Nada foi gravado: o banco de dados não respondeu. Tente novamente.";
inline constexpr char semLeitura[] = "O banco de dados não respondeu. Tente novamente.";
inline constexpr char parteGravada[] = "O banco de dados não respondeu, mas uma parte já foi gravada. Confira antes de repetir.";
inline constexpr char naoSeSabe[] = "O banco de dados não respondeu durante a gravação, e não se sabe se ela foi concluída.\n"
                                    "Confira antes de repetir.";

void avisa(const char *texto, const QString &motivo); ///< the one message of an action, which it interrupts
/// After a grava() that said false: its rows may be stored all the same, so files that belong to them must stay.
bool talvezGravado();

/// Why no database may be used in this folder, or "": its mount would keep the locks on the workstation.
QString recusaDaMontagem(const QString &pasta);
/// What this folder's mount lacks, or "". Only for a computer's first use: offices that work without it go on.
QString faltaNaMontagem(const QString &pasta);

/// Takes away what must not stay behind in RC, without a word to the clerk: now, or else at the next connection. The statement
/// may run twice.
void limpaQuandoPuder(const QString &sql, const QVariantList &valores);

/// At the start: a workstation that died in a commit over several databases may have left the list of their journals.
void recolheListasDeDiarios();
} // namespace queda
