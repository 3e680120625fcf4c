#pragma once
#include "platform/clsJanela.h"

/// The findings of a statistics run. The clerk opens each faulty record from here, and its finding goes.
class frmIBGE_Inconsistencias : public clsJanela {
public:
    explicit frmIBGE_Inconsistencias(const QString &trimestre = {}); ///< its number, "1" to "4"
    CONTROLES(QGroupBox, Frame1, Frame2)
    CONTROLES(QRadioButton, optTodos, optInco, optRegInexis)
    CONTROLES(ctlCombo, cmbBusca)
    CONTROLES(QLabel, txtEncontrado)
    CONTROLES(ctlGrade, GridIncon)
    CONTROLES(ctlTextoLongo, txtDetalhes)
    CONTROLES(QPushButton, cdmAbrir, cmdImpDetalhes, cmdRetornar)

private:
    void aoCarregar() override;
    void AlimentaGrid();
    QString contagem(int achados) const;
    bool faltamDados() const; ///< the current finding has a record, and is not a missing term
    void mostraDetalhes();
    void abreRegistro();
    const QString m_trimestre;
};
