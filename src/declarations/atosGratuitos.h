#pragma once
#include "models/mescla.h"
#include <array>

/// The births, deaths and stillbirths of a month, for which the state's fund compensates the office. A month is given by its
/// first day; a failed read ends the action.
namespace gratuitos {

enum Especie { nascimentos, obitos, natimortos, especies };
enum Dado { primeiroTermo, primeiroLivro, primeiraFolha, ultimoTermo, ultimoLivro, ultimaFolha, cancelamentos, total, dados };

/// What the certificate says. All are texts, for the clerk may correct them or leave them blank.
struct Certidao {
    struct Coluna {
        std::array<QString, dados> valores;
        QString termosCancelados;
        qint64 emVigor() const; ///< from the first to the last term, without the cancelled ones between them
    };
    QDate mes;
    bool emBranco = false; ///< to be filled in by hand: it has the office and the month alone
    std::array<Coluna, especies> colunas = {};
    std::array<QString, 6> outrosAtos = {};
    QString valor = {};

    qint64 totalGeral() const;
};
Certidao doMes(QDate mes);

void escolheMes(QDate mes);                 ///< for the models, until the program ends
std::optional<AtosGratuitos> paraModelos(); ///< nothing before a month was chosen
} // namespace gratuitos
