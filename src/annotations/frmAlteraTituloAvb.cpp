#include "annotations/frmAlteraTituloAvb.h"
#include "core/clsRotinas.h"

frmAlteraTituloAvb::frmAlteraTituloAvb() : clsJanela("frmAlteraTituloAvb", "Altera Título da Averbação")
{
    mskData->setMascara("##/##/####");
    txtTitulo->largura(50);
    for (ctlTexto *numero : {txtCaixa, txtPosicao}) numero->largura(8);
    cmdConfirma->setText("&Confirma");
    cmdRetorna->setText("&Retorna");
    ao(cmdConfirma, [this] {
        const bool comData = !mskData->vazio();
        mskData->setText(clsRotinas::AjustaAno(mskData->texto())); // tells her of a date that is none
        if (comData && mskData->vazio()) return foca(mskData);
        if (!pergunta("Confirma Alteração?")) return;
        BOTAO = 1;
        esconde();
    });
    ao(cmdRetorna, [this] { esconde(); });
    monta(coluna({ficha({{"Título", txtTitulo}, {"Data", linha({mskData, "Caixa", txtCaixa, "Posição", txtPosicao, mola()})}}),
                  botoes({cmdConfirma, cmdRetorna})}));
}
