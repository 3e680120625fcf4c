#pragma once
#include <QMap>
#include <QStringList>
#include <optional>

/// Labels of recognitions and authentications: from the office's template to the printer.
namespace Firmas {
inline constexpr int linhasDaEtiqueta = 9;

bool copiaMatrizes(); ///< the delivered templates that the workstation lacks; one that is there is never touched

/// A template.
struct Matriz {
    int largura = 0;
    int livres = 1; ///< the lines that the names may take
    QStringList corpo;
};
std::optional<Matriz> LeMatrizEtiqueta(const QString &pasta, const QString &arquivo); ///< nothing: the clerk has been told

QString SubstituiAcentos(const QString &texto);

/// The names that stand on one label.
struct BlocoDeNomes {
    QStringList linhas; ///< filled up with asterisks
    int primeiro = 0;   ///< the place of its first name among all
    int nomes = 0;      ///< that begin here; 0 on the label that only ends a very long one
};
QList<BlocoDeNomes> distribuiNomes(const QStringList &nomes, const Matriz &matriz);

using CamposEtiqueta = QMap<QString, QString>; ///< by the codes of the tags
/// Always nine lines, without accents.
QStringList MontaEtiqueta(const Matriz &matriz, const CamposEtiqueta &campos, const QStringList &nomes = {});

/// The empty lines that bring a label to the pitch of the sheet on an installed printer.
struct Brancos {
    int antes, aposPrimeira, depois;
};
inline constexpr Brancos brancosDoReconhecimento{1, 0, 3}, brancosDaAutenticacao{1, 1, 2};

/// One job on the current printer. False: it took nothing, and the clerk has been told.
bool ImprimeEtiquetas(const QList<QStringList> &etiquetas, const Brancos &brancos);
} // namespace Firmas
