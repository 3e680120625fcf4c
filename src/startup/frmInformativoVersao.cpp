#include "startup/frmInformativoVersao.h"

frmInformativoVersao::frmInformativoVersao()
    : clsJanela("frmInformativoVersao", "Veja aqui todas as orientações sobre os novos modelos de certidões")
{
    txtInforma->setSource(QUrl("qrc:/dados/textos/certidoes.html"));
    txtInforma->setMinimumSize(640, 460);
    monta(coluna({estica(txtInforma)}));
}
