#pragma once
#include "annotations/averbacao.h"
#include "fees_seals/clsCancelamento.h"

/// Brings a cancelled birth, marriage or death back into force. Its seals and annotations stay as they are.
class frmEstornaCancelamento : public clsCancelamento {
public:
    explicit frmEstornaCancelamento(Averbacao::Destino livro = Averbacao::Destino::Nascimento);
    CONTROLES(ctlTexto, txtNuProcesso)
    QPushButton *const cmdEstorna = cmdCancela; ///< the frame's one action here

private:
    clsRegistros procura() override;
    void Cancela() override;

    const Averbacao::Destino m_livro;
};
