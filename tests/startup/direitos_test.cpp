#include "core/sessao.h"
#include "escritorio.h"
#include "startup/MDIStart.h"
#include "startup/menu.h"
#include <QMenu>

/// How an item keeps out a clerk who lacks its right.
enum Recusa { Apagado, ComMensagem };

/// Every menu item that needs a right has a row here, from the day on which its window exists.
static const struct {
    const char *direito, *item;
    Recusa recusa;
} protegidos[] = {
    {"si_paramglobal", "paramCartorio", Apagado},
    {"si_paramglobal", "itmImportaDados", Apagado},
    {"si_criausuario", "mnCadUbser", Apagado},
    {"si_limpabloqueio", "itmLimpa", Apagado},
    {"si_visualizahistorico", "itmResultAuditoria", Apagado},
    {"si_modfinanceiro", "itmSEatos", Apagado},
    {"si_geraibge", "itmGeraIbge", Apagado},
    {"si_geraibge", "mnGeraIbge2015", Apagado},

    {"na_incluinovo", "na_cadastro", ComMensagem},
    {"na_incluinovo", "itmSimpli", ComMensagem},
    {"na_incluinovo", "itmRegEspNa", ComMensagem},
    {"na_cancela", "itmCancelaRegistro", Apagado},
    {"na_cancela", "itmEstornaNascimento", Apagado},

    {"ob_incluinovo", "itmNovo", ComMensagem},
    {"ob_incluinovo", "itmSimpliObito", ComMensagem},
    {"ob_incluinovo", "itmAntigo", ComMensagem},
    {"ob_incluinovo", "na_cadnati", ComMensagem},
    {"ob_incluinovo", "itmSegundaViaNatimorto", ComMensagem},
    {"ob_cancela", "itmCancelaRegistroDeObito", Apagado},
    {"ob_cancela", "itmEstornaObito", Apagado},

    {"ca_cancela", "itmCancelaCasamento", Apagado},
    {"ca_cancela", "itmEstornaCasamento", Apagado},
    {"ca_inclui2via", "itmsegvia", Apagado},
    {"ca_incluinovo", "caCadastro", ComMensagem},
    {"ca_incluinovo", "itmregespeCA", ComMensagem},
};

static bool alcancavel(const QAction *item) ///< it is on, and so are the menus above it
{
    const auto *menu = qobject_cast<QMenu *>(item->parent());
    for (; menu; menu = qobject_cast<QMenu *>(menu->parent()))
        if (!menu->menuAction()->isEnabled()) return false;
    return item->isEnabled();
}

static QSet<QString> apagados()
{
    QSet<QString> nomes;
    for (const QAction *item : principal()->findChildren<QAction *>())
        if (!item->isEnabled() && !item->objectName().isEmpty()) nomes << item->objectName();
    return nomes;
}

TEST_F(Escritorio, cadaItemDoMenuSegueOSeuDireito)
{
    const auto entra = [] {
        delete principal();
        Acesso.carrega("ADM");
        aplicaDireitos();
    };
    entra();
    for (const auto &p : protegidos) EXPECT_TRUE(alcancavel(itemMenu(p.item))) << p.item;
    const QSet<QString> deTodos = apagados();

    le("INSERT INTO SISTEMA_PERMISSOES (cd_grupo) VALUES ('CHF')"); // holds the right, for one that no group holds binds nobody
    for (const auto &p : protegidos) {
        SCOPED_TRACE(p.item);
        le(QString("UPDATE SISTEMA_PERMISSOES SET %1 = iif(cd_grupo = 'ADM', 'N', 'S')").arg(p.direito));
        entra();
        EXPECT_EQ(alcancavel(itemMenu(p.item)), p.recusa == ComMensagem);
        if (p.recusa == ComMensagem) {
            espera("Você não tem permissão para esta opção!");
            itemMenu(p.item)->trigger();
        }
        le(QString("UPDATE SISTEMA_PERMISSOES SET %1 = 'S'").arg(p.direito));
    }

    for (const auto &coluna : clsBaseRc(Banco::RC).Executa("SELECT name FROM pragma_table_info('SISTEMA_PERMISSOES')"))
        if (coluna["name"][2] == '_' && coluna["name"] != "cd_grupo")
            le(QString("UPDATE SISTEMA_PERMISSOES SET %1 = iif(cd_grupo = 'ADM', 'N', 'S')").arg(coluna["name"]));
    entra();
    QSet<QString> semLinha = apagados() - deTodos;
    for (const auto &p : protegidos) semLinha.remove(p.item);
    EXPECT_EQ(semLinha.values().join(' '), "") << "these follow a right and have no row in the table";
    delete principal();
}
