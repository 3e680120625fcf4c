#pragma once
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

/// The office's fee table: one row an act, with its seals and the parts of its fee.
class frmAtos : public clsJanela {
public:
    static std::optional<int> escolhe(QWidget *dono); ///< the code of the act that the clerk picks for a group

    frmAtos();
    CONTROLES(ctlGrade, GridAtos)
    CONTROLES(ctlTexto, txtCdAto, txtCdCorregedoria, txtDescricaoAto, txtQtde)
    CONTROLES(ctlTexto, txtValorEmol, txtRudavel, txtFiscalizacao, txtFadespes, txtFunemp, txtFuncad, txtISS, txtVrAto)
    CONTROLES(ctlCombo, cmbTipoLote, cmPago)
    CONTROLES(QPushButton, cmdIncluir, cmdAlterar, cmdExcluir, cmdConfirmar, cmdCancelar, cmdImprimir, cmdRetornar)

private:
    enum Modo { Consulta, Inclusao, Alteracao };
    struct Valor {
        const char *coluna;
        ctlTexto *campo;
        const char *nome;
    };
    void montaTela();
    const QList<Valor> valores{{"VALOR_EMOL", txtValorEmol, "Emolumento"},
                               {"VR_RUDAVEL", txtRudavel, "FARPEN"},
                               {"VALOR_FISCALIZACAO", txtFiscalizacao, "FUNEPJ"},
                               {"VALOR_FADESPES", txtFadespes, "FADESPES"},
                               {"VALOR_FUNEMP", txtFunemp, "FUNEMP"},
                               {"VALOR_FUNCAD", txtFuncad, "FUNCAD"},
                               {"VALOR_ISS", txtISS, "ISS"},
                               {"valor_ato", txtVrAto, "Valor Final"}};

    void aoCarregar() override { AlimentaGrid(); }
    void aoAtivar() override;

    void AlimentaGrid(const QString &codigo = {}); ///< on the row of this act
    void muda(Modo modo);
    void mostraAto();
    void calculaFundos();
    void Inclui();
    void Altera();
    void Exclui();
    void Confirma();
    bool valida();
    QVariantMap naTela() const; ///< by the columns, for the database
    bool grava(QVariantMap ato);
    bool regrava(const QVariantMap &ato);
    void Imprime();

    clsBaseRc base{Banco::FI};
    bool m_escolhe = false;
    std::optional<int> m_escolhido;
    Modo m_modo = Consulta;
    QVariantMap m_antes;  ///< naTela() when the act was shown
    QString m_emolumento; ///< when its field was entered
};
