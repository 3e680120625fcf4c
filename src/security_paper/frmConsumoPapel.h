#pragma once
#include "platform/clsJanela.h"
#include "security_paper/papel.h"

/// Notes the sheet on which a certificate is about to be printed, as a first or as a second copy.
class frmConsumoPapel : public clsJanela {
public:
    explicit frmConsumoPapel(const PapelSeguranca::Certidao &certidao = {});
    CONTROLES(ctlTexto, txtNumero1, txtNumero2)
    CONTROLES(QPushButton, cmdBusPapel1, cmdBusPapel2, cmdConfVia1, cmdConfVia2)

private:
    struct PainelVia {
        PapelSeguranca::Via via;
        ctlTexto *numero;
        QPushButton *busca, *confirma;
        const char *semNumero;
    };
    void aoCarregar() override;
    bool aoTeclar(QKeyEvent *tecla) override;
    QWidget *montaPainel(const PainelVia &painel);
    void usa(const PainelVia &painel);
    void confirma(const PainelVia &painel);

    PapelSeguranca::Certidao m_certidao;
    const std::array<PainelVia, 2> m_paineis{
        {{PapelSeguranca::PrimeiraVia, txtNumero1, cmdBusPapel1, cmdConfVia1, "O Número do Papel deve ser informado!"},
         {PapelSeguranca::SegundaVia, txtNumero2, cmdBusPapel2, cmdConfVia2, "O número do papel deve ser informado!"}}};
};

/// For every certificate command, once nothing can refuse the print any more. It prints whatever the clerk does here.
void perguntaPapelDeSeguranca(const PapelSeguranca::Certidao &certidao, QWidget *dono);
