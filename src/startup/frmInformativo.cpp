#include "startup/frmInformativo.h"
#include "core/windows/efeitos.h"

frmInformativo::frmInformativo() : clsJanela("frmInformativo", "Informações de Módulos em Desenvolvimento")
{
    Label1->setText("Intranet - em Desenvolvimento");
    Label2->setText("Atenção!!!");
    Text1->setSource(QUrl("qrc:/dados/textos/intranet.html"));
    Text1->setMinimumSize(520, 200);
    monta(coluna({linha({Label2, mola(), Label1}), estica(Text1)}));

    const auto emDestaque = [this](QTimer *relogio, int ms, QLabel *texto) {
        QFont fonte = texto->font();
        fonte.setBold(true);
        texto->setFont(fonte);
        pisca(this, texto, relogio);
        relogio->start(ms);
    };
    emDestaque(Timer1, 250, Label1);
    emDestaque(Timer2, 400, Label2);
}
