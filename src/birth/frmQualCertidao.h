#pragma once
#include "platform/clsJanela.h"

/// Asks for the size of a certificate. Its Tag answers: "2" large, "1" small, "0" none. No command opens it.
class frmQualCertidao : public clsJanela {
public:
    frmQualCertidao() : clsJanela("frmQualCertidao", "Selecione o tipo de Certidão")
    {
        optGrande->setText("Certidão Grande");
        optPequena->setText("Certidão Pequena");
        Command1->setText("Selecionar");
        Command2->setText("Retornar");
        monta(coluna({quadro("", coluna({optGrande, optPequena})), botoes({Command1, Command2})}));
        setMinimumWidth(300); // its caption stays whole
        ao(Command1, [this] {
            if (!optGrande->isChecked() && !optPequena->isChecked()) return descarrega();
            Tag = optGrande->isChecked() ? "2" : "1";
            esconde();
        });
        ao(Command2, [this] { descarrega(); });
    }
    CONTROLES(QRadioButton, optGrande, optPequena)
    CONTROLES(QPushButton, Command1, Command2)

private:
    void aoDescarregar(bool &) override { Tag = "0"; }
};
