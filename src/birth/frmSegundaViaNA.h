#pragma once
#include "annotations/ListaAverbacoes.h"
#include "birth/clsJanelaNascimento.h"
#include "birth/nascimento.h"
#include "fees_seals/ListaSelos.h"

/// An old birth, with the few data that the second copy of its certificate needs. Acao: 1 a new record, 2 a stored one.
class frmSegundaViaNA : public clsJanelaNascimento {
public:
    frmSegundaViaNA();
    CONTROLES(QGroupBox, fraDadosRegistro, Frame1, Frame2, Frame3, fraOBS)
    CONTROLES(ctlTexto, txtCdRegistro, txtNuLivro, txtNuFolha, txtID, txtNuSelo)
    CONTROLES(ctlTexto, txtNoPessoa, txtDNV, txtNoLocal, txtNoCidade, txtNoEstado, txtNomeEstado, txtNoGemeos, txtDeclarante)
    CONTROLES(ctlTexto, txtNoPai, txtNoMae, txtNoPaiPai, txtNoMaePai, txtNoPaiMae, txtNoMaeMae)
    CONTROLES(ctlMascara, mskDtRegistro, mskDtNascimento, dtpHoNascimento)
    CONTROLES(ctlCombo, cmbFrenteVerso, cmbMantemDados, cmbSexo, cmbCor, cmbGemeo)
    CONTROLES(ctlLista, lstDNV, lstSelo, lstTipoAvb)
    CONTROLES(ctlTextoLongo, txtNoObservacao, txtTextoAvb)
    CONTROLES(QTabWidget, SSTab1)
    CONTROLES(QPushButton, cmdGemeos, cmdCriaNovaAVB, cmdRegistraAto, cmdExcluir, cmdImprimeCertidao, cmdConfirmar, cmdRetornar)

    using clsJanela::carrega;
    bool carrega(qint64 id); ///< false: there is no such birth

private:
    void monta();
    void aoAtivar() override;
    void aoDescarregar(bool &cancela) override;
    void AvisaJaCadastrado();
    void ListaGemeos();
    void Confirma();
    void Exclui();
    void Retorna();
    void gravado(const Nascimento &n); ///< shows what stands in the bank now
    void ajustaBotoes();
    qint64 id() const; ///< 0: not stored yet
    QStringList gemeos() const;
    void mostraGemeos(const QStringList &nomes);

    const Tabelas tabelas;
    TabelasNascimento antes; ///< as loaded or stored: an alteration writes what differs
    QString m_avisado;       ///< the clerk knows of the birth in this place
    ListaSelos selos;
    ListaAverbacoes averbacoes;
};
