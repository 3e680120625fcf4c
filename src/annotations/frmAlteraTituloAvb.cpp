#include "annotations/frmAlteraTituloAvb.h"

frmAlteraTituloAvb::frmAlteraTituloAvb() : clsJanela("frmAlteraTituloAvb", "Altera Título da Averbação")
{
    mskData->semRegraDeSaida();
    txtTitulo->largura(50);
    for (ctlTexto *numero : {txtCaixa, txtPosicao}) numero->largura(8);
    cmdConfirma->setText("&Confirma");
    cmdRetorna->setText("&Retorna");
    ao(cmdConfirma, [this] {
        if (!mskData->AjustaAno()) return foca(mskData);
        if (!pergunta("Confirma Alteração?")) return;
        BOTAO = 1;
        esconde();
    });
    ao(cmdRetorna, [this] { esconde(); });
    monta(coluna({ficha({{"Título", txtTitulo}, {"Data", linha({mskData, "Caixa", txtCaixa, "Posição", txtPosicao, mola()})}}),
                  botoes({cmdConfirma, cmdRetorna})}));
}
