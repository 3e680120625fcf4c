#include "exports/statistics/frmIBGEanaliza.h"

frmIBGEanaliza::frmIBGEanaliza() : clsJanela("frmIBGEanaliza", "Analizador de Arquivos do IBGE")
{
    cmdIniciar->setText("&Iniciar");
    cmdImprimir->setText("&Imprimir");
    cmdImprimir->setEnabled(false);
    cmdRetornar->setText("&Retornar");
    monta(coluna({linha({quadro("Nascimento", coluna({lstNA})), quadro("Casamento Civil", coluna({lstCA})),
                         quadro("Casamento Religioso com Efeito Civil", coluna({lstCAci}))}),
                  linha({quadro("Óbito", coluna({lstOB})), quadro("Natimorto", coluna({lstNat}))}),
                  botoes({destaca(cmdIniciar), cmdImprimir, cmdRetornar})}));
    ao(cmdIniciar, [] { pergunta("Inicia Análise?"); });
    ao(cmdRetornar, [this] { descarrega(); });
}
