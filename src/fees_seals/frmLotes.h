#pragma once
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

/// The lots of seals that the office bought. A new lot brings its seals into stock; later only its state changes.
class frmLotes : public clsJanela {
public:
    frmLotes();
    CONTROLES(ctlGrade, GridLotes)
    CONTROLES(ctlData, mskDtCadastro, mskDtCompra)
    CONTROLES(ctlTexto, txtHora, txtNuGuia, txtCNS, txtCCL, txtAno, txtNuLote, txtNuInicial, txtNuFinal, txtNuSelos)
    CONTROLES(ctlNumero, txtValor)
    CONTROLES(ctlCombo, cmbTipoLote, cmbSituacao)
    CONTROLES(QPushButton, cmdIncluir, cmdAlterar, cmdExcluir, cmdConfirmar, cmdRetornar)

private:
    enum Modo { Consulta, Inclusao, Alteracao };
    const QList<std::pair<const char *, QWidget *>> campos{
        {"dt_cad", mskDtCadastro},  {"dt_compra", mskDtCompra},    {"hora_compra", txtHora},
        {"nu_guia", txtNuGuia},     {"valor", txtValor},           {"cd_cns", txtCNS},
        {"cd_ccl", txtCCL},         {"ano_cad", txtAno},           {"cd_lote", txtNuLote},
        {"selo_final", txtNuFinal}, {"selo_inicial", txtNuInicial}};

    void aoCarregar() override { CarregaLotes(); }
    void CarregaLotes(const QString &lote = {}, const QString &ano = {}); ///< on the row of this lot
    void muda(Modo modo);
    void mostraLote();
    void formata();
    void Inclui();
    void Exclui();
    void Confirma();
    bool ValidaFormulario();
    void grava();
    void alteraSituacao();

    clsBaseRc AbreDados{Banco::FI};
    Modo ModoEdicao = Consulta;
};
