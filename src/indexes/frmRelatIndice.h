#pragma once
#include "platform/clsJanela.h"

/// Asks for a book and a period, and hands them to the index of its kind.
class frmRelatIndice : public clsJanela {
public:
    enum class Modulo { Nascimento, CadastroDeNascimento, Casamento, Obito };
    explicit frmRelatIndice(Modulo modulo = Modulo::Casamento);

    CONTROLES(ctlTexto, txtNuLivro)
    CONTROLES(ctlData, txtDtInicial, txtDtFinal)
    CONTROLES(QGroupBox, Frame3)
    CONTROLES(QRadioButton, optTipoCasamento, optTipoEdital, otpTipoFeitos)
    CONTROLES(QPushButton, cmdConfirmar, cmdRetornar)

private:
    void aoCarregar() override;
    void propoeLivro(); ///< the one in use
    void emite();
    const Modulo m_modulo;
};
