#include "reference/frmImpressoraManutencao.h"
#include "platform/clsBaseRc.h"
#include "upgrade/Eventual.h"

frmImpressoraManutencao::frmImpressoraManutencao() : clsJanela("frmImpressoraManutencao", "Manutenção impressoras")
{
    cmdIncluir->setText("Incluir");
    cmdRetornar->setText("Retornar");
    cmdIncluir->setEnabled(false); // until one is chosen
    monta(coluna({quadro("Impressoras", coluna({List1})), botoes({cmdIncluir, cmdRetornar})}));

    ao(List1, [this] { cmdIncluir->setEnabled(true); });
    ao(cmdIncluir, [this] { inclui(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmImpressoraManutencao::aoCarregar()
{
    for (const QString &nome : Eventual::ImpressorasComPapel()) List1->acrescenta(nome);
}

void frmImpressoraManutencao::inclui()
{
    clsBaseRc base(Banco::RC);
    if (!base.ExeCommand("INSERT INTO SISTEMA_IMPRESSORA (Nome, Porta) SELECT ?1, 0 "
                         "WHERE NOT EXISTS (SELECT 1 FROM SISTEMA_IMPRESSORA WHERE Nome = ?1 COLLATE PT)",
                         {List1->texto()}) &&
        base.DadosOK())
        mensagem("Já existe esta impressora cadastrada");
    descarrega();
}
