#pragma once
#include "platform/clsJanela.h"

/// Asks for a co-twin's name and registration number. No command opens it.
class frmGemeosCadastroComMatricula : public clsJanela {
public:
    frmGemeosCadastroComMatricula() : clsJanela("frmGemeosCadastroComMatricula", "Imão Gêmeo")
    {
        txtNome->largura(44);
        txtMatricula->largura(44);
        Command1->setText("Confirmnar");
        Command2->setText("Retornar");
        ao(Command1, [this] {
            boolConfirma = true;
            esconde();
        });
        ao(Command2, [this] { descarrega(); });
        monta(coluna(
            {quadro("Nome e matrícula", ficha({{"Nome", txtNome}, {"Matrícula", txtMatricula}})), botoes({Command1, Command2})}));
    }
    CONTROLES(ctlTexto, txtNome, txtMatricula)
    CONTROLES(QPushButton, Command1, Command2)
    bool boolConfirma = false; ///< the clerk has given both
};
