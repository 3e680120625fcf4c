#pragma once
#include "fees_seals/cobranca.h"
#include "platform/clsJanela.h"

/// Turns a payment into cash entries: one at once, or an instalment each. The caller fills the fields and shows it modal. For a
/// charge (Tag "frmSelos") it only hands its entries back, to be stored with the seals; for others it stores them.
class frmParcelamento : public clsJanela {
public:
    frmParcelamento();
    QList<ParcelaCaixa> parcelas; ///< empty: nothing goes into the cash

    CONTROLES(ctlNumero, txtValorTotal, txtValorParcela)
    CONTROLES(ctlTexto, txtNumCheque, txtBanco, txtTitularCheque)
    CONTROLES(ctlTexto, txtObs, txtTipoOrigem, txtCdOrigem, txtCdTicket, txtCdAto, txtDescAto) // never shown
    CONTROLES(ctlData, mskDtLancto, mskDtVencto)
    CONTROLES(ctlCombo, cmbParcelamento)
    CONTROLES(ctlGrade, dtgParcelamento)
    CONTROLES(QGroupBox, frDadosPesquisa1, fmeDados)
    CONTROLES(QPushButton, btnOkTotal, btnOkParcela, cmdExcluiParcela, btnConfirmar)

protected:
    void aoCarregar() override;

private:
    void escolheParcelamento();
    void mostraParcelas();
    void GravaLancamentoAVista();
    void insereParcela();
    void excluiParcela();
    void finaliza();
    bool grava(); ///< true also for a charge, which stores them itself

    clsBaseRc base{Banco::TMP};
};
