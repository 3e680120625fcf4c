#pragma once
#include "search/clsPesquisa.h"

/// Finds marriages and their processes.
class frmPesquisaCasamento : public clsPesquisa {
public:
    enum class Tela { Completa, Simplificada, Depende };
    /// Opens a marriage that the caller knows by its key, in the full or the second-copy window. The search that found it hides
    /// meanwhile. False: it did not open, and the clerk has been told.
    static bool Abre(qint64 sequencia, Tela tela, QWidget *dono, clsPesquisa *pesquisa = nullptr);
    /// What "Depende" comes to: a marriage without a process, here or at another office, was copied from an old book.
    static Tela telaDoRegistro(qint64 processo, int tipo);

    frmPesquisaCasamento();
    std::optional<Pessoa> escolhe(const QString &codigo, QWidget *dono) override;

    CONTROLES(QRadioButton, optNomeNoivo, optNomeNoiva, optNuRegistro, optNuSequencia, optIndiceRegistro, optNuControle,
              optNuCaixa, optDtCasamento, optDtProcesso, optDtHabilit, optDtInscricao, optDepende)
    CONTROLES(ctlCombo, cmbSituacao, cmbTipoCasamento, cmbOrdernarPor)
    CONTROLES(QGroupBox, frameOpcaoDeTela)
    CONTROLES(ctlTexto, txtNuTermo)
    CONTROLES(ctlData, txtDtProcesso, txtDtEnvioPromotor, txtDtRetornoPromotor, txtDtHabilitacao, txtDtCasamento,
              txtDtDocReligioso, txtDtInscrReligioso)
    CONTROLES(QLabel, Label15, Label7)
    CONTROLES_INDICE(QLabel, 3, Label6)

private:
    QLayout *paginaRapida();
    QLayout *paginaAvancada();
    QLayout *detalhes();
    QList<std::pair<const char *, ctlData *>> datas() const; ///< of the details, with their columns

    Colunas colunas() const override;
    void refina(Condicao &condicao) const override;
    void mostraLinha(const clsRegistros &registro) override;
    void abre(qint64 sequencia) override;
    std::optional<Pessoa> pessoa(qint64 sequencia, const Entrega &entrega) override;
};
