#include "core/globais.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "startup/MDIStart.h"
#include "startup/menu.h"
#include <QMenu>
#include <QMenuBar>
#include <QToolBar>

namespace {
/// The README names each of these.
const QStringList sempreApagados{"Histórico",
                                 "Comunicação de Averbações para outros Cartórios",
                                 "Processos não habilitados",
                                 "Casamentos não realizados",
                                 "Casamentos a realizar",
                                 "Etiqueta de reconhecimento semi-autêntico",
                                 "Texto Fixo",
                                 "Descrição de Margem",
                                 "Palavra Flexionada",
                                 "Configuração do documento",
                                 "&Cliente",
                                 "Lavraturas",
                                 "&Modelo",
                                 "&Qualificação Padrão",
                                 "&Livro",
                                 "DOI",
                                 "&Parâmetros de Lavratura",
                                 "Gera arquivos p/IBGE",
                                 "Sobre",
                                 "Cliente lavratura",
                                 "Emissão lavratura"};

QList<QAction *> comandos(const QWidget *barra)
{
    QList<QAction *> todos;
    for (QAction *item : barra->actions()) {
        if (item->menu())
            todos += comandos(item->menu());
        else if (!item->text().isEmpty())
            todos << item;
    }
    return todos;
}

struct MenuInteiro : Escritorio, testing::WithParamInterface<int> {};
} // namespace

TEST_P(MenuInteiro, everyCommandRunsWithoutAnErrorReport)
{
    carregaSessao("ADMIN");
    Acesso.carrega("ADM");
    Config.CodServentia = GetParam();
    aplicaDireitos();
    QList<QAction *> todos = comandos(principal()->menuBar());
    for (const QToolBar *barra : principal()->findChildren<QToolBar *>(Qt::FindDirectChildrenOnly)) todos += comandos(barra);

    respondeSemTela = [](const QString &texto) {
        EXPECT_FALSE(texto.contains(QRegularExpression(R"(^\w+\.\w+: |SELECT )"))) << qPrintable(texto);
        return false;
    };
    atendeNoTeste = [](clsJanela *aberta) { aberta->esconde(); };
    for (QAction *item : todos) {
        SCOPED_TRACE(qPrintable(item->text()));
        if (!item->isVisible()) continue;
        EXPECT_EQ(item->isEnabled(), !sempreApagados.contains(item->text()));
        if (item->text().startsWith("Sair")) continue;
        item->trigger();
        janelas.clear();
    }
    delete principal();
}
INSTANTIATE_TEST_SUITE_P(Serventias, MenuInteiro, testing::Values(6000, 5626));
