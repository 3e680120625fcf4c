#pragma once
#include "platform/clsJanela.h"

/// Offers what was noted and annotated on the parents' marriage for the child's birth record.
class frmMostraAvbNasPesquisas : public clsJanela {
public:
    /// An annotation is its line in the list and its text. Gives what the clerk takes over: the remarks, then the ticked texts,
    /// each after a blank; "" when she takes nothing.
    static QString escolhe(const QString &observacoes, const QList<std::pair<QString, QString>> &averbacoes, QWidget *dono);

    frmMostraAvbNasPesquisas();
    CONTROLES(ctlLista, lstTipoAvb)
    CONTROLES(ctlTextoLongo, txtTextoAvb, txtMostraAverbacoes)
    CONTROLES(QPushButton, cmdInserir, cmdRetornar)

private:
    QString escolhido;
};
