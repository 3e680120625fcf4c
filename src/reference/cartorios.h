#pragma once
#include "platform/clsBaseRc.h"

class QWidget;

inline constexpr qint64 codigoDoProprio = 1; ///< the settings keep our own office under it

/// The address book of registry offices, whose codes stand in the acts: name, address, city, state and mailbox are its columns. A
/// code that it lacks gives no row.
clsRegistros cartorio(qint64 codigo);
qint64 cartorioProprio(); ///< the code of the office with our own mailbox; 0: none
/// Whether an act that names an office by these means ours. Its code there decides; without one, its number in the national list.
bool eNossoCartorio(qint64 codigo, qint64 nacional);

/// Where the acts keep an office's code. They keep nothing else of it.
struct CitacaoDeCartorio {
    Banco banco;
    const char *tabela;
    QStringList colunas;
};
const QList<CitacaoDeCartorio> &citacoesDeCartorio();

/// How a window words an office.
enum class FormaCartorio {
    Casamento, ///< street and postal code
    Obito,     ///< the whole address in three lines
    LivroE,    ///< street, neighbourhood and postal code
    Averbacao, ///< the city with its state
    Intranet,  ///< the name with its code
};

/// Where a window shows an office. It lists the controls that it has.
struct CamposCartorio {
    FormaCartorio forma = FormaCartorio::Casamento;
    QWidget *codigo{}, *nome{}, *endereco{}, *cidade{}, *uf{}, *caixaPostal{};

    QList<QWidget *> controles() const;
};

void entregaCartorio(const CamposCartorio &campos, const clsRegistros &cartorio); ///< without a row the fields stay
/// The clerk looks for the office, and the fields take it. Gives its code; 0: she chose none, and they stay.
qint64 escolheCartorio(const CamposCartorio &campos, QWidget *dono);
