#include "fees_seals/frmPesquisaSelo.h"
#include "fees_seals/atosNotas.h"

static QStringList atosDoSelo(clsBaseRc &base, const Selo &selo) // a group's seal stands for all its acts
{
    QStringList atos;
    for (const auto &ato :
         base.Executa("SELECT A.CD_CORREGEDORIA, A.no_descricao FROM SE_SELOS S LEFT JOIN SE_ATOS_GRUPO G ON S.cd_grupo > 0 AND "
                      "G.cd_grupo = S.cd_grupo JOIN SE_ATOS A ON A.cd_ato = coalesce(G.cd_ato, S.cd_ato) "
                      "WHERE S.NU_SELO = ? AND S.ANO_CAD = ? ORDER BY G.ID",
                      {selo.numero, selo.ano}))
        atos << "ATO: " + ato["CD_CORREGEDORIA"] + " - " + ato["no_descricao"];
    return atos;
}

QString frmPesquisaSelo::RetornarCliente(clsBaseRc &base, qint64 codigo)
{
    return base.Executa("SELECT FCL_NO_CLIENTE FROM FIR_CLIENTE WHERE FCL_CO_CLIENTE = ?", {codigo})["FCL_NO_CLIENTE"];
}

void frmPesquisaSelo::mostraSelos(const AtosNotas &atos, const QList<Selo> &selos, QWidget *dono)
{
    clsBaseRc base(Banco::FI);
    const bool firmas = !atos.autenticacao();
    const QString separador(85, '=');
    QStringList linhas{QString("MÓDULO NOTAS - ") + (firmas ? "RECONHECIMENTO DE FIRMA" : "AUTENTICAÇÃO"), separador};
    for (int i = 0; i < selos.size(); ++i) {
        if (firmas && !atos.clientes.isEmpty())
            linhas << "CLIENTE: " + RetornarCliente(base, atos.clientes[i % atos.clientes.size()]);
        linhas << "SELO: " + selos[i].codigo() << atosDoSelo(base, selos[i]) << separador;
    }
    const auto j = nova<frmPesquisaSelo>();
    j->txtSelos->setPlainText(linhas.join('\n'));
    j->mostraModal(dono);
}

frmPesquisaSelo::frmPesquisaSelo() : clsJanela("frmPesquisaSelo", "Pesquisa Selos")
{
    txtSelos->setReadOnly(true);
    txtSelos->setMinimumSize(720, 380);
    cmdRetorna->setText("&Retorna");
    monta(coluna({estica(txtSelos), botoes({cmdRetorna})}));
    ao(cmdRetorna, [this] { descarrega(); });
}
