#include "security_paper/frmNumPapel.h"
#include "core/sessao.h"
#include "core/temDireito.h"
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
    cmdRetorne->setText("Retorne para Atualizar o Lote!");
    monta(coluna({ficha({{"Nº Lote", estica(cmbLote)}, {"Qtd. Total", lblqtde}, {"Qtd. por Lote", lblQtelote}}), estica(ListBox1),
                  cmdRetorne}));
    cmdRetorne->hide();
    ao(cmdRetorne, [this] { descarrega(); });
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
    if (!lista->cmbLote->count()) lista->ofereceCadastro(dono);
    lista->mostraModal(dono);
    return lista->ListBox1->texto();
}

/// The lists were read before the new batch: the clerk is led back to the caller, and asks again.
void frmNumPapel::ofereceCadastro(QWidget *dono)
{
    if (temDireito(Acesso.SiModFinanceiro, "si_modfinanceiro")) { // as for the menu that leads to the same window
        const auto controle = nova<frmControlepapel>();
        controle->pedeLote();
        controle->mostraModal(dono);
    } else {
        mensagem(faltaLote);
    }
    cmbLote->setEnabled(false);
    ListBox1->setEnabled(false);
    cmdRetorne->show();
    foca(cmdRetorne);
}

void frmNumPapel::aoCarregar()
{
    lblqtde->setNum(totalDeFolhasLivres());
    cmbLote->acrescenta(lotesComFolhaLivre());
}

void frmNumPapel::aoAtivar()
{
    if (!cmdRetorne->isHidden()) descarrega(); // the button has the focus then, which is as good as pressing it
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
