#include "fees_seals/frmPesquisaGrupo.h"
#include "fees_seals/frmPesquisaAtosdoGrupo.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include <QKeyEvent>

int frmPesquisaGrupo::PesquisaGrupo(Servico servico, QWidget *formPai, QString *strNome)
{
    const auto j = nova<frmPesquisaGrupo>();
    j->AlimentaLista(servico);
    j->mostraModal(formPai);
    if (j->m_escolhido < 0) return 0;
    if (strNome) *strNome = j->lstGrupos->texto(j->m_escolhido).section(" - ", 1);
    return j->lstGrupos->dado(j->m_escolhido).toInt();
}

frmPesquisaGrupo::frmPesquisaGrupo() : clsJanela("frmPesquisaGrupo", "Pesquisa Grupos")
{
    cmdRetorna->setText("&Retorna");
    lstGrupos->linhas(16);
    lstGrupos->setMinimumWidth(560);
    monta(coluna({"Selecione o Grupo e pressione F2 para visualizar os Atos", estica(lstGrupos), botoes({cmdRetorna})}));

    aoEscolher(lstGrupos, [this] {
        m_escolhido = lstGrupos->indice();
        if (m_escolhido >= 0) descarrega();
    });
    ao(cmdRetorna, [this] { descarrega(); });
}

void frmPesquisaGrupo::AlimentaLista(Servico servico)
{
    clsBaseRc base(Banco::FI);

    QString anterior;
    for (const auto &grupo :
         base.Executa("SELECT DISTINCT G.cd_grupo, G.nome_grupo FROM SE_ATOS_GRUPO G JOIN SE_ATOS A ON A.cd_ato = G.CD_ATO "
                      "WHERE ?1 BETWEEN G.DT_VALINI AND G.DT_VALFIN AND (?2 = '' OR trim(G.tipo_grupo) = ?2) "
                      "ORDER BY G.nome_grupo COLLATE PT, G.cd_grupo",
                      {Estacao::hoje(), siglaDe(servico)})) {
        const QString nome = grupo["nome_grupo"];
        if (nome != anterior) lstGrupos->acrescenta(grupo["cd_grupo"] + " - " + nome, grupo.valor("cd_grupo"));
        anterior = nome;
    }
    lstGrupos->setIndice(0);
}

bool frmPesquisaGrupo::aoTeclar(QKeyEvent *tecla)
{
    if (tecla->key() != Qt::Key_F2) return false;
    frmPesquisaAtosdoGrupo::mostraAtos(lstGrupos->dado().toInt(), this);
    return true;
}
