#include "search/clsEscolha.h"

QLayout *clsEscolha::opcoes(const QList<Opcao> &todas)
{
    setMinimumWidth(320); // for the title
    QList<Item> botoes;
    for (const Opcao &o : todas) {
        botoes << o.botao;
        o.botao->setText(o.legenda);
        if (!fabricas.contains(o.pesquisa)) faltaAinda(o.botao, "search");
        ao(o.botao, [=, this] {
            const auto pesquisa = nova(o.pesquisa); // the default one may wait hidden under the record that asks
            pesquisa->Tag = o.codigo;
            if (auto *noiva = pesquisa->findChild<QRadioButton *>("optNomeNoiva"); noiva && o.codigo.endsWith("MU"))
                noiva->setChecked(true); // the code asks for a bride
            pesquisa->mostraModal(this);
            descarrega();
        });
    }
    return coluna(botoes);
}
