#include "indexes/frmNuLivro.h"
#include "core/Functions.h"
#include "core/windows/painel.h"
#include "models/frmIndicaTermos.h"
#include "platform/Estacao.h"
#include <QScopeGuard>

static const struct {
    const char *tipo, *abertura, *encerramento; ///< as the term names the book; how the status bar goes on
} livros[] = {
    {"NASCIMENTOS", "de Nascimento ", "de Nascimento"},
    {"CASAMENTO", "Casamento Civil ", "Casamento Civil "},
    {"CASAMENTO RELIGIOSO COM EFEITOS CIVIS", "Casamento Religioso com efeito Civil ", "Casamento Religioso com efeito Civil"},
    {"ÓBITOS", "de Óbito ", "de Óbito "},
    {"ÓBITOS FETAIS", "de Óbito Fetal", "de Óbito Fetal"},
};

frmNuLivro::frmNuLivro(Livro livro, Termo termo)
    : clsJanela("frmNuLivro", "Emissão Abertura/Encerramento"), m_livro(livro), m_termo(termo)
{
    Command2->setText("&Imprimir");
    Command1->setText("&Retornar");
    for (ctlTexto *caixa : {txtNroLivro, txtNuFolhas, txtInicial, txtFinal}) caixa->largura(10);
    for (ctlTexto *numeracao : {txtInicial, txtFinal}) numeracao->setEnabled(termo == Termo::Abertura);
    mskDtEmissao->setData(Estacao::hoje());
    aoSair(txtNroLivro, [this] { txtNroLivro->setText(QString::number(Functions::Valor(txtNroLivro->texto()))); });
    ao(Command2, [this] { imprime(); });
    ao(Command1, [this] { descarrega(); });
    monta(coluna({ficha({{"Livro  (Sem Letra)", txtNroLivro},
                         {"Folhas ", txtNuFolhas},
                         {"Data de emissão", mskDtEmissao, 2},
                         {"Termo Inicial", txtInicial},
                         {"Termo Final", txtFinal}},
                        2),
                  botoes({Command2, Command1})}));
}

void frmNuLivro::imprime()
{
    QLabel *aviso = painel(Painel::Versao);
    const auto noFim = qScopeGuard([this, aviso, antes = aviso->text()] {
        aviso->setText(antes);
        foca(txtNroLivro);
    });
    if (Functions::Valor(txtNroLivro->texto()) <= 0) return;
    const auto &livro = livros[int(m_livro)];
    aviso->setText(m_termo == Termo::Abertura ? QString("Imprimindo Termo de Abertura %1").arg(livro.abertura)
                                              : QString("Imprimindo Termo de Encerramento %1").arg(livro.encerramento));
    PedidoModelo pedido{ModeloDe::TermoDeLivro};
    pedido.fontes.termoLivro = {txtNroLivro->texto(), txtNuFolhas->texto(), livro.tipo,
                                txtInicial->texto(),  txtFinal->texto(),    mskDtEmissao->data()};
    pedido.modelo = m_termo == Termo::Abertura ? "Termo de abertura" : "Termo de encerramento";
    imprimeModelos(pedido, this);
}
