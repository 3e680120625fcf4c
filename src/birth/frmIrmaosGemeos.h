#pragma once
#include "core/Functions.h"
#include "platform/clsJanela.h"

/// Asks how many twin siblings the child of an old record has. No command opens it.
class frmIrmaosGemeos : public clsJanela {
public:
    frmIrmaosGemeos() : clsJanela("frmIrmaosGemeos", "Inclusão de Gêmeos")
    {
        txtNroGemeos->soDigitos();
        txtNroGemeos->largura(4);
        Command1->setText("Confirma");
        ao(Command1, [this] {
            NroIrmaos = int(Functions::Valor(txtNroGemeos->texto()));
            descarrega();
        });
        monta(coluna({ficha({{"Quantos irmãos(ãs)?", txtNroGemeos}}), botoes({Command1})}));
    }
    CONTROLES(ctlTexto, txtNroGemeos)
    CONTROLES(QPushButton, Command1)
    int NroIrmaos = 0; ///< after it has closed
};
