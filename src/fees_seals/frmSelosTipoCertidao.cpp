#include "fees_seals/frmSelosTipoCertidao.h"

QString frmSelosTipoCertidao::TipoCertidao(bool propoeObito, QWidget *dono)
{
    const auto j = nova<frmSelosTipoCertidao>();
    if (propoeObito) {
        j->optObito->setChecked(true);
        foca(j->optObito);
    }
    j->mostraModal(dono);
    return j->F_TIPO_CERTIDAO;
}

frmSelosTipoCertidao::frmSelosTipoCertidao() : clsJanela("frmSelosTipoCertidao", "Registra Atos - Tipo da Certidão")
{
    optNascimento->setText("Nascimento");
    optNascimento->setChecked(true);
    optObito->setText("Óbito");
    cmdConfirma->setText("&Confirma");
    setMinimumWidth(340);
    monta(coluna({quadro("Informe o Tipo da Certidão", linha({optNascimento, optObito})), botoes({cmdConfirma})}));
    ao(cmdConfirma, [this] {
        F_TIPO_CERTIDAO = optObito->isChecked() ? "O" : "N";
        descarrega();
    });
}
