#include "startup/frmControleBrowse.h"
#include "platform/clsBaseRc.h"
#include "startup/frmControle.h"

frmControleBrowse::frmControleBrowse() : clsJanela("frmControleBrowse", "")
{
    cmdSeleciona->setText("&Seleciona");
    cmdFecha->setText("&Fecha");
    txtRegistros->setReadOnly(true);
    txtRegistros->setFocusPolicy(Qt::NoFocus);
    txtRegistros->largura(15);
    Browse->altura(12);
    monta(coluna({Browse, linha({txtRegistros, mola(), cmdSeleciona, cmdFecha})}));
    layout()->setSizeConstraint(QLayout::SetFixedSize);

    ao(Browse, [this] {
        if (!Browse->registros().fim()) janela<frmControle>()->recebe(Browse->registros());
    });
    ao(cmdSeleciona, [this] {
        escolheu = true;
        descarrega();
    });
    ao(cmdFecha, [this] { descarrega(); });
}

void frmControleBrowse::aoCarregar()
{
    static const struct {
        const char *legenda, *consulta;
        QList<ctlGrade::Coluna> colunas; // the clerk sees only the first ones
    } abas[] = {
        {"Manutenção de Grupos", "SELECT cd_grupo, no_grupo FROM SISTEMA_GRUPO ORDER BY 1", {{"Código", 1000}, {"Nome", 4500}}},
        {"Manutenção de Usuários", "SELECT no_login, no_completo, cd_grupo FROM SISTEMA_USUARIO ORDER BY 1", {{"Login", 5500}}},
        {"Manutenção de Permissões", "SELECT cd_grupo, * FROM SISTEMA_PERMISSOES ORDER BY 1", {{"Grupo", 5500}}}};
    const auto &aba = abas[janela<frmControle>()->aba()];
    setWindowTitle(aba.legenda);
    Browse->colunas(aba.colunas);
    clsBaseRc base(Banco::RC);
    Browse->dados(base.Executa(aba.consulta));
    txtRegistros->setText(QString("%1 registros.").arg(Browse->linhas()));
    cmdSeleciona->setEnabled(Browse->linhas() > 0);
}
