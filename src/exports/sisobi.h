#pragma once
#include "platform/clsRegistros.h"
#include <QDate>
#include <optional>

/// What the social-security death register (SISOBI) gets: a file of lines with 318 characters, and the month's printed list.
namespace Sisobi {
/// What the clerk asks for.
struct Pedido {
    QString competencia; ///< "MM/YYYY" as typed. It only goes into the header: terms and dates select the deaths
    qint64 termoInicial = 0, termoFinal = 0;
    QDate inicio, fim; ///< of the registration; they count only together
    QString arquivo;
};

/// The office, as its settings describe it to social security.
struct Cartorio {
    QString gerencia, versao, nome, cnpj, tipo;
};
std::optional<Cartorio> leCartorio();
QString inconsistencias(const Pedido &pedido, const Cartorio &cartorio); ///< a line for each reason to refuse the run, or ""

/// A refused death, or a line about a gap in the terms.
struct Divergencia {
    QString texto;
    qint64 termo;
};
struct Remessa {
    int lidos = 0, gerados = 0;
    QStringList linhas; ///< header and trailer too
    QList<Divergencia> divergencias;
};
struct Andamento {
    std::function<void(const QString &texto)> etapa;
    std::function<void(int gerados, int examinados, int lidos)> obito; ///< after each that is written
};
/// The lines of the file, and what was left out of it. Nothing: a read failed, and the clerk has been told.
std::optional<Remessa> remessa(const Pedido &pedido, const Cartorio &cartorio, const Andamento &andamento);

/// What the line numbers of a file can count. When more deaths are read, no line is made.
inline constexpr int maisObitos = 99999;

enum class Idade { Qualquer, Adultos }; ///< adults are 18 or more, counted in whole years
/// The deaths in force that were registered in the month of that day, by name and without stillbirths.
clsRegistros obitosDoMes(const QDate &mes, Idade idade = Idade::Qualquer);
/// TMP_SISOBI filled anew with such rows, and read back; no result when that failed.
clsRegistros preencheTmpSisobi(const clsRegistros &obitos);

} // namespace Sisobi
