#include "exports/frmRelacaoDefensoria.h"
#include "core/edicao.h"

frmRelacaoDefensoria::frmRelacaoDefensoria()
    : clsJanela("frmRelacaoDefensoria", "Endereços/Telefones das Defensorias Públicas do " + Edicao::estado)
{
    txtEnderecos->setSource(QUrl("qrc:/dados/textos/defensoria.html"));
    txtEnderecos->setMinimumSize(560, 180);
    monta(coluna({estica(txtEnderecos)}));
}
