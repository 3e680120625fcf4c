#pragma once
#include "search/CamposPessoa.h"

/// To do: the controls of a window that is still to come, by name. Who builds the window moves them into it and deletes the row.
struct EntregaPendente {
    using PorNome = std::function<QWidget *(const QString &nome)>;
    QString codigo;
    QString janela; ///< must be open; that of a code's further rows is loaded hidden
    std::function<CamposPessoa(const PorNome &)> campos;
    QString dataDoEvento = {};
};
QList<EntregaPendente> entregasPendentes();

void entregaPendente(const QString &codigo, const Pessoa &pessoa); ///< fills the windows of the code's rows, if it has any
