#include "fees_seals/frmPesquisaAtosdoGrupo.h"
#include "platform/clsBaseRc.h"

void frmPesquisaAtosdoGrupo::mostraAtos(int cdGrupo, QWidget *dono)
{
    clsBaseRc base(Banco::FI);
    const clsRegistros atos = base.Executa("SELECT A.cd_ato, A.no_descricao, A.qtde_selo FROM SE_ATOS_GRUPO G "
                                           "JOIN SE_ATOS A ON A.cd_ato = G.CD_ATO WHERE G.cd_grupo = ? ORDER BY G.ID",
                                           {cdGrupo});
    if (!atos) return;
    if (!atos.RecordCount()) mensagem("Não foi encontrado nenhum ato relacionado com este grupo !", Icone::Critico);
    const auto j = nova<frmPesquisaAtosdoGrupo>();
    for (const auto &ato : atos) {
        const int selos = ato["qtde_selo"].toInt();
        j->lstAtos->acrescenta(ato["cd_ato"] + " - " + ato["no_descricao"] +
                                   (selos > 0 ? QString(" - %1 selo(s)").arg(selos) : QString()),
                               ato.valor("cd_ato"));
    }
    j->mostraModal(dono);
}

frmPesquisaAtosdoGrupo::frmPesquisaAtosdoGrupo() : clsJanela("frmPesquisaAtosdoGrupo", "Pesquisa Atos")
{
    cmdRetorna->setText("Retorna");
    lstAtos->setMinimumWidth(560);
    monta(coluna({estica(lstAtos), botoes({cmdRetorna})}));
    ao(cmdRetorna, [this] { descarrega(); });
}
