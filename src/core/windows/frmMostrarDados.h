#pragma once
#include "platform/clsJanela.h"

/// A party of a deed, to look at. No command opens it.
class frmMostrarDados : public clsJanela {
public:
    frmMostrarDados();
    void MostrarCliente(const QString &codigo, QWidget *dono); ///< nothing opens without such a party
    CONTROLES(QLabel, lblNome, lblcarateristica, lblEndereco, lblBairro, lblCidade)
    CONTROLES(QLabel, lblCPF, lblDataNasc, lblEstCivil, lblRegime, lblNac, lblDocumento, lblOrgExp, lblProfissao)
    CONTROLES(QLabel, lblConjuge, lblProfissaoCon, lblNacCon, lblCPFcon, lblDocumentoCon, lblOrgExpCon)
    CONTROLES(QLabel, lblCNPJ, lblInscEstadual)
    CONTROLES(QGroupBox, fraFisica, fraConjuge, fraJuridica)
    CONTROLES(QPushButton, cmdFechar)
};
