#include "security_paper/frmNumPapel.h"
#include "security_paper/frmControlepapel.h"

using namespace PapelSeguranca;

frmNumPapel::frmNumPapel() : clsJanela("frmNumPapel", "Lista de Papéis de Segurança")
{
    cmbLote->setToolTip("Selecione um lote");
    cmbLote->setMinimumWidth(200);
    lblqtde->setToolTip("Quantidade total ");
    lblQtelote->setToolTip("Quantidade por lote");
    ListBox1->setToolTip("Selecione, dê um duplo Clique ou Enter");
    ListBox1->setUniformItemSizes(true);
    ListBox1->linhas(12);
    monta(coluna({ficha({{"Nº Lote", cmbLote}, {"Qtd. Total", lblqtde}, {"Qtd. por Lote", lblQtelote}}), estica(ListBox1)}));
    ao(cmbLote, [this] { mostraLote(); });
    aoEntrar(ListBox1, [this] { ListBox1->setIndice(std::max(ListBox1->indice(), 0)); });
    aoEscolher(ListBox1, [this] { descarrega(); });
    aoSair(ListBox1, [this] {
        if (isVisible()) descarrega();
    });
}

QString frmNumPapel::escolhe(QWidget *dono)
{
    const auto lista = nova<frmNumPapel>();
    if (!lista->cmbLote->count()) {
        const auto controle = nova<frmControlepapel>();
        controle->pedeLote();
        controle->mostraModal(dono);
        return {};
    }
    lista->mostraModal(dono);
    return lista->ListBox1->texto();
}

void frmNumPapel::aoCarregar()
{
    lblqtde->setNum(totalDeFolhasLivres());
    cmbLote->acrescenta(lotesComFolhaLivre());
}

bool frmNumPapel::aoTeclar(QKeyEvent *tecla)
{
    if (tecla->key() != Qt::Key_Escape) return false;
    descarrega();
    return true;
}

void frmNumPapel::mostraLote()
{
    if (cmbLote->indice() < 0) return;
    ListBox1->limpa();
    ListBox1->addItems(folhasLivres(cmbLote->texto().toLongLong()));
    lblqtde->setNum(totalDeFolhasLivres());
    lblQtelote->setNum(ListBox1->count());
}
