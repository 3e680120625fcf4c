#pragma once
#include "platform/clsJanela.h"
#include <QProgressBar>

/// The words of some names that the office's dictionary lacks, and the dictionary itself.
class frmSpell : public clsJanela {
public:
    frmSpell();
    void Pesquisa(const QString &campo, const QString &texto); ///< lists its unknown words under the field's caption

    CONTROLES(ctlLista, List1)
    CONTROLES(QProgressBar, ProgressBar1)
    CONTROLES(QGroupBox, fraDicionario)
    CONTROLES(ctlGrade, DataGrid1)
    CONTROLES(QLabel, lblTotal)
    CONTROLES(QPushButton, cmdIncluirPalavra, cmdAbrirDicionario, cmdRetornar, cmdIncluiNova, cmdExcluir)

private:
    void incluiListada();
    void incluiNova();
    void exclui();
    void alternaDicionario();
    void mostraDicionario();
};

namespace clsSpell {
/// Checks the names, each behind its field's caption, and shows the result.
void confere(const QList<std::pair<QString, QString>> &nomes, QWidget *dono);
} // namespace clsSpell
