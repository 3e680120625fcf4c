#pragma once
#include "declarations/atosGratuitos.h"
#include "platform/clsJanela.h"

/// The clerk corrects the figures of the free-acts certificate, and adds the other free acts and the amount.
class frmLancamentoAtosRecompe : public clsJanela {
public:
    explicit frmLancamentoAtosRecompe(const gratuitos::Certidao &calculada = {});

    CONTROLES_INDICE(ctlTexto, gratuitos::dados, n)
    CONTROLES_INDICE(ctlTexto, gratuitos::dados, o)
    CONTROLES_INDICE(ctlTexto, gratuitos::dados, nat)
    CONTROLES_INDICE(ctlTexto, gratuitos::especies, CAN)
    CONTROLES_INDICE(ctlTexto, 6, Q)
    CONTROLES(ctlTexto, TOTAL)
    CONTROLES(ctlNumero, VALOR1)
    CONTROLES(QLabel, mes, ano)
    CONTROLES(QPushButton, Command1, cmdRetornar)

private:
    QLayout *montaColunas();
    QLayout *montaOutrosAtos();
    void mostraFiguras(const gratuitos::Certidao &certidao);
    gratuitos::Certidao digitada() const;
    void sbEmitirRelatorio();

    const QDate referencia;
    const std::array<std::array<ctlTexto *, gratuitos::dados>, gratuitos::especies> colunas{n, o, nat};
};
