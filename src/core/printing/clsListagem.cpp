#include "core/printing/clsListagem.h"

clsListagem::clsListagem(const QString &legenda, const QStringList &rotulos, bool paisagem) : clsRelatorio(legenda, paisagem)
{
    cabecalho.linha({{"", rotulos[0]}, {"%p / %P", ""}});
    for (const QString &rotulo : rotulos.mid(1)) cabecalho.rotulo(rotulo, "");
    cabecalho.regua();
    rodape.regua().linha({{"", "lblEmissao"}, {"Vessora - Automação de Cartórios do Registro Civil", ""}});
    dataNoRodape("Emitido em:");
}

void clsListagem::dataNoRodape(const QString &legenda) { (*this)["lblEmissao"].texto = legenda + " %d %t"; }
