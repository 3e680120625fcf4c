#include "marriage/banns/clsLoteProcessos.h"

clsLoteProcessos::clsLoteProcessos(const char *nome, const QString &legenda, const Descricao &descricao)
    : clsFaixaProcessos(nome, legenda, {"Processo", descricao.periodo, descricao.colunaDaData}), m_descricao(descricao)
{
    chkForca->setText("Habilita mesmo que não tenha enviado/retornado do Promotor");
    chkMostraErros->setText("Mostra processos com erro");
    Command1->setText("&Imprimir");
    Command1->setEnabled(false);
    Command2->setText("&Retornar");
    Command3->setText(descricao.botao);
    destaca(Command3);
    emColunas(lstLOG);
    lstLOG->linhas(12);
    lstLOG->setMinimumWidth(620);
    lstLOG->setFocusPolicy(Qt::ClickFocus); // Enter goes from the range to the button

    QList<Item> escolhas{faixa.disposicao(), chkMostraErros};
    if (descricao.etapa == Etapa::Habilitacao) escolhas.insert(1, chkForca);
    monta(coluna({coluna(escolhas), estica(quadro(descricao.quadro, coluna({estica(lstLOG), lblRegistros}))), ProgressBar1,
                  botoes({Command3, Command1, Command2})}));
    ao(Command3, [this] { processa(); });
    ao(Command2, [this] { descarrega(); });
}

static QString contagem(int linhas)
{
    if (linhas == 0) return "Nenhum registro processado.";
    return linhas == 1 ? "Um registro processado." : QString("%1 registros processados").arg(linhas);
}

void clsLoteProcessos::processa()
{
    lblRegistros->clear();
    if (!faixa.confere() || !pergunta(m_descricao.confirma)) return;
    const QString ordem = optProcesso->isChecked() ? "nu_processo" : m_descricao.ordemNoPeriodo;
    const auto vereditos = [&] {
        const Ampulheta espera;
        return cumpreEtapa(m_descricao.etapa, {condicao(), ordem, chkForca->isChecked()});
    }();
    if (!vereditos) return;
    if (vereditos->isEmpty()) return mensagem("Nenhum registro encontrado!!", Icone::Critico);
    lstLOG->limpa();
    percorre(int(vereditos->size()), [&](int i) {
        const Veredito &v = vereditos->at(i);
        if (v.apto || chkMostraErros->isChecked()) lstLOG->acrescenta(v.linha);
    });
    lblRegistros->setText(contagem(lstLOG->count()));
}
