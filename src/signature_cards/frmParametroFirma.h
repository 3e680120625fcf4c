#pragma once
#include "core/records/ligacao.h"
#include "core/windows/clsJanelaModos.h"
#include "platform/clsBaseRc.h"

/// The notary's settings for cards and labels, and the office's printers with their ports.
class frmParametroFirma : public clsJanelaModos {
public:
    frmParametroFirma();
    CONTROLES(ctlTexto, txtID, txtPAF_DE_DIRETIQUETAS, txtPAF_DE_DIRIMAGEM)
    CONTROLES(ctlNumero, ctlPAF_NU_CARTAO_AUTO)
    CONTROLES(QCheckBox, chkPAF_SN_VENCIMENTOREP, chkPAF_SN_IMGARMBANCO)
    CONTROLES(QRadioButton, opt89x36, opt89x48, opt107x36, optCustom)
    CONTROLES(ctlLista, lstImpressoras, lstPortas)
    CONTROLES(QLabel, lblProximoCartao, lblMatrizes, lblImagens)
    CONTROLES(QPushButton, cmdLerCaminnho, cmdDirEtq, cmdLerCamImagem, cmdIncluir, cmdRemover)

private:
    void aoCarregar() override { CarregaValores(); }
    void liga();
    QVariantMap naTela() const;
    void CarregaValores(); ///< and back to browsing
    void HabilitaCampos();
    void edita();
    bool ValidaCampos();
    void ConfirmarRegistro();
    bool grava(); ///< false: the row is gone, or is there already, or the transaction failed
    void CarregaImpressoras();
    void removeImpressora();

    const Ligacoes m_campos = {{"PAF_NU_CARTAO_AUTO", ctlPAF_NU_CARTAO_AUTO, Forma::Numero},
                               {"PAF_SN_VENCIMENTOREP", chkPAF_SN_VENCIMENTOREP, Forma::SN},
                               {"PAF_SN_IMGARMBANCO", chkPAF_SN_IMGARMBANCO, Forma::SN},
                               {"PAF_DE_DIRETIQUETAS", txtPAF_DE_DIRETIQUETAS, Forma::Texto},
                               {"PAF_DE_DIRIMAGEM", txtPAF_DE_DIRIMAGEM, Forma::Texto}};
    const QList<QRadioButton *> m_tamanhos = {opt89x36, opt89x48, opt107x36, optCustom}; ///< as in Firmas::tamanhos
    clsBaseRc base{Banco::Notas};
    QVariantMap m_antes;
    QList<int> intPortas, m_portasAntes; ///< of the listed printers
    bool m_temImagens = false;
};
