#pragma once
#include "birth/clsJanelaNascimento.h"
#include "core/printing/redacao.h"
#include "core/records/listas.h"

/// An old birth, with the few data that the second copy of its certificate needs.
class frmSegundaViaNA : public clsJanelaNascimento {
public:
    frmSegundaViaNA();
    CONTROLES(QGroupBox, Frame1, Frame2, Frame3)
    CONTROLES(QWidget, fraOBS)
    CONTROLES(ctlTexto, txtDNV, txtNoLocal, txtNoCidade, txtNoEstado, txtNomeEstado, txtNoGemeos, txtDeclarante)
    CONTROLES(ctlTexto, txtNoPai, txtNoMae, txtNoPaiPai, txtNoMaePai, txtNoPaiMae, txtNoMaeMae)
    CONTROLES(ctlCombo, cmbCor)
    CONTROLES(ctlTextoLongo, txtNoObservacao)
    CONTROLES(QTabWidget, SSTab1)
    CONTROLES(QPushButton, cmdExcluir, cmdImprimeCertidao, cmdConfirmar, cmdRetornar)

    void prepara(AcaoRegistro acao) override;
    using clsJanela::carrega;
    bool carrega(qint64 id); ///< false: there is no such birth
    bool digitadoPorGravar() const override;

    Valores valoresImpressos();       ///< of the birth as it stands on the screen
    void ImprimeCertidaoSegundaVia(); ///< without a model, on the current printer; no command starts it

private:
    void monta();
    void AvisaJaCadastrado();
    void ListaGemeos();
    void Confirma();
    void Exclui();
    void Retorna();
    void fechaOuEsvazia();             ///< for the next birth of the same parents
    void gravado(const Nascimento &n); ///< shows what stands in the database now
    void ajustaBotoes() override;
    QStringList gemeos() const;
    void mostraGemeos(const QStringList &nomes);

    Na::Declarante m_declarante = Na::Declarante::Nenhum; ///< whom the full window has chosen; this one shows only the name
    QString m_avisado;                                    ///< the last warning about a taken place, which is not repeated
};
