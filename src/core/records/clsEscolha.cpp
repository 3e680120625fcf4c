#include "core/records/clsEscolha.h"
#include <QKeyEvent>

std::optional<Pessoa> clsEscolha::escolhe(QWidget *dono)
{
    mostraModal(dono);
    return m_pessoa;
}

QLayout *clsEscolha::opcoes(const QList<Opcao> &todas)
{
    setMinimumWidth(320); // for the title
    QList<Item> botoes;
    for (const Opcao &o : todas) {
        botoes << o.botao;
        o.botao->setText(o.legenda);
        ao(o.botao, [=, this] {
            m_pessoa = pesquisaPessoa(o.livro, o.codigo, this);
            descarrega();
        });
    }
    return coluna(botoes);
}

bool clsEscolha::aoTeclar(QKeyEvent *tecla)
{
    if (tecla->key() != Qt::Key_Escape) return false;
    descarrega();
    return true;
}
