#pragma once
#include <QHash>
#include <QStringList>
#include <optional>

class clsImport;
enum class Banco;

/// Our codes of the offices in another installation's acts, by their codes there.
using CodigosDeCartorio = QHash<qint64, qint64>;

/// Takes over the address book of another installation: an office that we have keeps our code, the others are added and named in
/// `mensagens`. Nothing: it failed, and the clerk has been told.
std::optional<CodigosDeCartorio> importaCartorios(clsImport &origem, QStringList &mensagens);

bool citaCartorios(clsImport &origem, Banco banco); ///< one of its acts names an office
