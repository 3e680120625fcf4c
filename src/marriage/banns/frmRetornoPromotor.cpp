#include "marriage/banns/frmRetornoPromotor.h"

frmRetornoPromotor::frmRetornoPromotor()
    : clsFaixaProcessos("frmRetornoPromotor", "Retorno do Promotor",
                        {"Processo", "Data do Envio", "dt_envio_promotor", clsFaixa::Outras::Ficam})
{
    chkMostraError->setText("Mostra processos com divergência");
    Command1->setText("&Imprimir");
    Command2->setText("&Retornar");
    Command3->setText("&Processar");
    Command4->setText("&Localizar");
    cmdMarcaTodos->setText("Marca todos ok");
    for (QPushButton *botao : {cmdMarcaTodos, Command3, Command1}) botao->setEnabled(false);
    emColunas(lstLog);
    lstLog->marcavel();
    lstLog->linhas(12);
    lstLog->setMinimumWidth(620);
    monta(coluna({faixa.disposicao(), linha({chkMostraError, mola(), Command4}), estica(lstLog), ProgressBar1,
                  botoes({cmdMarcaTodos, Command3, Command1, Command2})}));

    ao(Command4, [this] { localiza(); });
    ao(cmdMarcaTodos, [this] { marcaTodos(); });
    ao(Command3, [this] { processa(); });
    ao(Command2, [this] { descarrega(); });
    connect(lstLog, &QListWidget::itemChanged, this, [this](const QListWidgetItem *item) {
        rotina([&] { confereMarca(lstLog->row(item)); }, {objectName(), "lstLog_Click"});
    });
}

void frmRetornoPromotor::localiza()
{
    if (!faixa.confere() || !pergunta("Confirma seleção?")) return;
    const auto vereditos =
        examinaProcessos(Etapa::Retorno, {condicao(), optProcesso->isChecked() ? "nu_processo" : "nu_sequencia"});
    if (!vereditos) return;
    if (vereditos->isEmpty()) return mensagem("Nenhum registro encontrado!!", Icone::Critico);
    lstLog->limpa();
    m_listados.clear();
    percorre(int(vereditos->size()), [&](int i) {
        const Veredito &v = vereditos->at(i);
        if (!v.apto && !chkMostraError->isChecked()) return;
        m_listados << v;
        lstLog->acrescenta(v.linha);
    });
    for (QPushButton *botao : {cmdMarcaTodos, Command3}) botao->setEnabled(true);
    lstLog->setIndice(0);
    foca(lstLog);
}

void frmRetornoPromotor::confereMarca(int linha)
{
    if (!lstLog->marcado(linha) || m_listados[linha].apto) return;
    lstLog->marca(linha, false);
    mensagem("Este processo não pode ser marcado como retorno!", Icone::Critico, "Retorno do Promotor");
}

void frmRetornoPromotor::marcaTodos()
{
    if (!pergunta("Retornaram todos os processos?")) return;
    for (int i = 0; i < lstLog->count(); ++i)
        if (m_listados[i].apto) lstLog->marca(i);
    foca(Command3);
}

void frmRetornoPromotor::processa()
{
    QMap<qint64, int> linhas; // of the marked processes
    for (int i = 0; i < lstLog->count(); ++i)
        if (lstLog->marcado(i)) linhas[m_listados[i].id] = i;
    const auto vereditos = cumpreEtapa(Etapa::Retorno, {entreAsChaves("nu_sequencia", linhas.keys())});
    if (!vereditos) return;
    // Another workstation may have been faster: such a line loses its mark and tells what became of the process.
    for (const Veredito &v : *vereditos) {
        const int i = linhas[v.id];
        lstLog->marca(i, v.apto);
        m_listados[i] = v;
        lstLog->item(i)->setText(v.apto ? v.linha + " **Retornado ** " : v.linha);
    }
    foca(Command2);
    Command3->setEnabled(false);
}
