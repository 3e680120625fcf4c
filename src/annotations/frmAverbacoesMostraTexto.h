#pragma once
#include "annotations/tipos.h"
#include "platform/clsJanela.h"

/// Renames a type of annotation and rewrites its two templates.
class frmAverbacoesMostraTexto : public clsJanela {
public:
    static bool altera(const TipoAverbacao &tipo, QWidget *dono); ///< true: it was stored

    frmAverbacoesMostraTexto();
    CONTROLES(ctlTexto, txtNomeAverbacao)
    CONTROLES(ctlTextoLongo, txtPrincipal, txtAuxiliar)
    CONTROLES(QPushButton, cmdGravar, cmdRetornar)

private:
    void grava();
    QVariantMap naTela() const; ///< by the columns, for the database
    QVariantMap m_antes;        ///< the same when it was shown
    int m_codigo = 0;
    bool m_gravou = false;
};
