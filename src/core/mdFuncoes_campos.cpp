#include "core/mdFuncoes.h"
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

static void habilita(clsJanela *janela, bool sim)
{
    for (QWidget *c : janela->findChildren<QWidget *>())
        if (qobject_cast<ctlTexto *>(c) || qobject_cast<ctlTextoLongo *>(c) || qobject_cast<ctlCombo *>(c) ||
            qobject_cast<ctlMascara *>(c) || qobject_cast<QLabel *>(c))
            c->setEnabled(sim);
}
void mdFuncoes::HabilitaCampos(clsJanela *janela) { habilita(janela, true); }
void mdFuncoes::DesabilitaCampos(clsJanela *janela) { habilita(janela, false); }

void mdFuncoes::LimpaCampos(clsJanela *janela)
{
    for (auto *texto : janela->findChildren<ctlTexto *>()) texto->clear();
    for (auto *texto : janela->findChildren<ctlTextoLongo *>()) texto->clear();
    for (auto *lista : janela->findChildren<ctlLista *>()) lista->clear();
    for (auto *caixa : janela->findChildren<ctlMascara *>()) {
        caixa->clear();
        if (!qobject_cast<ctlData *>(caixa)) caixa->setMascara("AA/AA/AAAA");
    }
}

void mdFuncoes::HabilitaBotoes(const ctlBarra *barra, const QList<bool> &botoes)
{
    for (int i = 0; i < botoes.size(); ++i)
        if (QAction *botao = barra->botao(i + 1)) botao->setEnabled(botoes[i]);
}

void mdFuncoes::ExpandeVariavel(QWidget *campo)
{
    const QString texto = textoDe(campo).trimmed();
    const qsizetype inicio = texto.indexOf('#'), fim = texto.indexOf(' ', inicio);
    if (inicio < 0) return;
    const QString palavra = texto.mid(inicio, fim < 0 ? 10 : fim - inicio);
    clsBaseRc base(Banco::RC);
    const QVariant valor =
        base.Executa("SELECT vlr_var FROM SISTEMA_VARIAVEIS WHERE no_var = ? COLLATE PT", {QString(palavra).remove('#')})
            .valor("vlr_var");
    if (valor.isNull()) return;
    escreve(campo, QString(texto).replace(palavra, valor.toString().trimmed()));
    if (auto *longo = qobject_cast<ctlTextoLongo *>(campo)) longo->moveCursor(QTextCursor::End);
}
