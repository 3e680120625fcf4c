#include "startup/frmInformativo.h"

frmInformativo::frmInformativo() : clsJanela("frmInformativo", "Informações de Módulos em Desenvolvimento")
{
    Label1->setText("Intranet - em Desenvolvimento");
    Label2->setText("Atenção!!!");
    Text1->setSource(QUrl("qrc:/dados/textos/intranet.html"));
    Text1->setMinimumSize(520, 200);
    monta(coluna({linha({Label2, mola(), Label1}), estica(Text1)}));

    const auto pisca = [this](QTimer *relogio, int ms, QLabel *texto) {
        QFont fonte = texto->font();
        fonte.setBold(true);
        texto->setFont(fonte);
        QSizePolicy lugar = texto->sizePolicy();
        lugar.setRetainSizeWhenHidden(true);
        texto->setSizePolicy(lugar);
        ao(relogio, [texto] { texto->setVisible(texto->isHidden()); });
        relogio->start(ms);
    };
    pisca(Timer1, 250, Label1);
    pisca(Timer2, 400, Label2);
}
