#pragma once
#include "fees_seals/selo.h"
#include <QDate>
#include <array>

/// The monthly declaration of the inspection fee. A month is given by its first day; a failed read ends the action.
namespace dap {

struct Linha {
    QString corregedoria; ///< the court's code; empty for the acts that have none
    qint64 quantidade = 0, taxa = 0;
    bool operator==(const Linha &) const = default;
};
struct Periodo {
    QDate de, ate;
    QList<Linha> linhas = {}; ///< by code
    qint64 total = 0;
};
std::array<Periodo, 4> periodos(QDate mes);

struct Deposito {
    QDate dia;
    qint64 centavos;
};
QList<Deposito> depositos(QDate mes);

/// In the order of the form's columns.
constexpr struct {
    TipoSelo tipo;
    const char *titulo, *saldo, *rotulo;
} tiposDeSelo[] = {{TipoSelo::Padrao, "Padrão", "saldo_pad", "Pad"},
                   {TipoSelo::Isento, "Isento", "saldo_ise", "Ise"},
                   {TipoSelo::Digital, "Certidão", "saldo_cer", "Cer"},
                   {TipoSelo::Autenticacao, "Autent.", "saldo_aut", "Aut"},
                   {TipoSelo::Reconhecimento, "Rec. Firma", "saldo_firma", "Firma"},
                   {TipoSelo::Arquivamento, "Arquiv.", "saldo_arq", "Arq"}};

struct Movimento {
    qint64 inicial = 0, adquiridos = 0, usados = 0, cancelados = 0, final = 0;
};
using Estoque = QMap<TipoSelo, Movimento>;
Estoque estoque(QDate mes);

bool temSaldo(QDate mes);
enum class Acumulo { Gravado, JaExiste, Falhou };
Acumulo acumula(const Estoque &anterior, QDate mes); ///< the closing stock becomes that month's opening one

QDate leMes(const QString &digitado); ///< "05/2019"; invalid after the clerk has been told
} // namespace dap
