#include "images/frmLivroE_Imagens.h"
#include <QMenuBar>

frmLivroE_Imagens::frmLivroE_Imagens() : clsJanelaImagem("frmLivroE_Imagens", "Digitalizar Imagens - LivroE")
{
    constexpr int larguraDaLista = 190;
    cmdAlterarImagem->setText("&Digitalizar Imagem");
    cmdExcluirImg->setText("&Excluir Iimagem");
    gridImagem->colunas({{"Documento(s):", 2000}});
    gridImagem->setFixedWidth(larguraDaLista);
    monta(linha({gridImagem, estica(imgX)}), {imgX});
    montaMenu();
    ao(gridImagem, [this] { mostraEscolhido(); });
    ao(cmdAlterarImagem, [this] { sbAdquirirImagem(); });
    ao(cmdImportaImagem, [this] { sbImportarImg(); });
    ao(cmdExcluirImg, [this] { exclui(); });
    ao(cmdImprimir, [this] { sbImprimiImagem(); });
}

void frmLivroE_Imagens::montaMenu()
{
    auto *barra = new QMenuBar(this);
    layout()->setMenuBar(barra);
    QMenu *menu = barra->addMenu("&Arquivo");
    const auto item = [=, this](const char *texto, QPushButton *botao, const QList<QCheckBox *> &marcas = {}) {
        connect(menu->addAction(texto), &QAction::triggered, this, [=] {
            for (QCheckBox *marca : marcas) marca->setChecked(true);
            botao->click();
        });
    };
    item("Importar Imagem", cmdImportaImagem);
    item("Digitalizar Imagem", cmdAlterarImagem);
    item("Excluir Imagem", cmdExcluirImg);
    menu->addSeparator();
    item("Imprimir", cmdImprimir);
    item("Imprimir Cabeçalho", cmdImprimir, {chkCabecalho});
    item("Imprimir Rodapé", cmdImprimir, {chkRodape});
    item("Impr. Cabeçalho e Rodapé", cmdImprimir, {chkCabecalho, chkRodape});
    menu->addSeparator();
    item("Sair", cmdSair);
}

void frmLivroE_Imagens::abre(const Digitalizado &registro, QWidget *dono)
{
    if (!registro.id) return mensagem("O registro não foi salvo, número de termo = 0");
    const auto j = nova<frmLivroE_Imagens>();
    j->setWindowTitle("Digitalização de Documento");
    j->mostraRegistro(registro);
    j->sbListaImagem();
    if (j->escolhido()) foca(j->gridImagem);
    j->mostraModal(dono);
}

qint64 frmLivroE_Imagens::escolhido() const
{
    return gridImagem->linha() < 0 ? 0 : gridImagem->registros().valor("CD_IMA").toLongLong();
}

void frmLivroE_Imagens::sbListaImagem()
{
    gridImagem->dados(documentosDe(registro())); // which shows the first one
    if (!escolhido()) mostraEscolhido();
}

void frmLivroE_Imagens::mostraEscolhido()
{
    mostraImagem(imgX, escolhido() ? caminhoAqui(gridImagem->registros()["CAMINHO"]) : QString());
}

void frmLivroE_Imagens::sbAdquirirImagem()
{
    if (txtPessoa->texto().trimmed().isEmpty()) return mensagem("Informe o Termo / Livro / Folha!", Icone::Critico);
    if (!confereLugar()) return;
    digitaliza([this](const NovaImagem &imagem) {
        if (gravaDocumento(registro(), imagem)) sbListaImagem();
    });
}

void frmLivroE_Imagens::sbImportarImg()
{
    if (!confereLugar()) return;
    const qint64 trocado = escolhido() && pergunta("Alterar o documento selecionado? ", Padrao::Nao) ? escolhido() : 0;
    importa([=, this](const NovaImagem &imagem) {
        gravaDocumento(registro(), imagem, trocado);
        sbListaImagem(); // also when the one to replace has gone
    });
}

void frmLivroE_Imagens::exclui()
{
    if (!escolhido()) return mensagem("Não existe imagem para ser Excluida!", Icone::Critico);
    if (pergunta("Confirma a exclusão da imagem?", Padrao::Nao) && excluiDocumento(registro(), escolhido())) sbListaImagem();
}
