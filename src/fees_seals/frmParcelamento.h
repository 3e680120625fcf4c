#pragma once
#include "fees_seals/caixa.h"
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

/// What the client owes.
struct Pagamento {
    qint64 centavos = 0;
    QDate lancamento;
    QString historico;
};

/// Turns a payment into cash entries: one at once, or an instalment each.
class frmParcelamento : public clsJanela {
public:
    struct Recebido {
        QList<ParcelaCaixa> parcelas; ///< empty: nothing goes into the cash
        bool parcelado = false;
    };
    /// Only asks: the caller stores the entries by entraNoCaixa(), in one transaction with what they pay for. Nothing: the clerk
    /// closed the window by its frame, its only way back, and nothing may be stored.
    static std::optional<Recebido> recebe(const Pagamento &pagamento, QWidget *dono);

    frmParcelamento();

    CONTROLES(ctlNumero, txtValorTotal, txtValorParcela)
    CONTROLES(ctlTexto, txtNumCheque, txtBanco, txtTitularCheque)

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
    bool esqueceuParcela(); ///< she typed a last part without "Inserir", and wants to go back to it
    void finaliza();
    void prepara(const Pagamento &pagamento);

    QString historico;
    std::optional<Recebido> recebido;
    struct Digitada {
        qint64 centavos = 0;
        QDate vencimento;
        QString cheque = {};
        bool operator==(const Digitada &) const = default;
    };
    Digitada ultimaInserida; ///< the boxes keep it for the next part

    clsBaseRc base{Banco::TMP};
};
