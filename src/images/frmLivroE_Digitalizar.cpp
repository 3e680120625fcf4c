#include "images/frmLivroE_Digitalizar.h"
#include "core/records/imagem.h"

frmLivroE_Digitalizar::frmLivroE_Digitalizar() : clsJanelaImagem("frmLivroE_Digitalizar", "Livro E - Digitalizar")
{
    lblmodulo->setText("Módulo:");
    for (const DadosImagem &tipo : tiposImagem) cmbModulo->acrescenta(tipo.legenda);
    cmdAlterarImagem->setText("&Digitalizar imagem");
    cmdExcluirImg->setText("&Excluir imagem");
    monta(abas(SSTabImagem, {{"&1-Frente", coluna({imgX})}, {"&2-Verso", coluna({imgX2})}}), {imgX, imgX2},
          {lblmodulo, cmbModulo});

    for (ctlTexto *lugar : {txtTermo, txtLivro, txtFolha}) ao(lugar, [this] { mostraLado(); });
    ao(cmbModulo, [this] {
        mostraLado();
        confereLugar();
    });
    ao(SSTabImagem, [this] {
        mostraLado();
        focaPrimeiro();
    });
    const Guarda guarda = [this](const NovaImagem &imagem) {
        if (gravaPagina(registro(), lado(), imagem)) mostraLado();
    };
    ao(cmdAlterarImagem, [=, this] {
        if (temModulo("Escolha o módulo da digitalização") && confereLugar()) digitaliza(guarda);
    });
    ao(cmdImportaImagem, [=, this] {
        if (temModulo("Escolha o módulo da digitalização!") && confereLugar()) importa(guarda);
    });
    ao(cmdExcluirImg, [this] { exclui(); });
    ao(cmdImprimir,
       [this] { imprime(visor(), naFrente() ? "Não existe imagem para imprimir!" : "Não existe imagem para imprimir.", 1); });
}

void frmLivroE_Digitalizar::abre(const Digitalizado &registro, QWidget *dono)
{
    if (!registro.id || !registro.temLugar()) return mensagem("O registro não foi salvo, número de termo = 0");
    const auto j = nova<frmLivroE_Digitalizar>();
    j->setWindowTitle("Digitalização de Livro");
    j->lblmodulo->hide();
    j->cmbModulo->hide();
    j->mostraRegistro(registro);
    j->cmbModulo->setIndice(int(registro.tipo));
    j->focaPrimeiro();
    j->mostraModal(dono);
}

void frmLivroE_Digitalizar::aoAtivar()
{
    if (!std::exchange(m_ativada, true)) avisaSemScanner();
}

Digitalizado frmLivroE_Digitalizar::registro() const
{
    Digitalizado r = clsJanelaImagem::registro();
    if (cmbModulo->indice() < 0) return r;
    r.tipo = TipoImagem(cmbModulo->indice());
    return r.id || !r.temLugar() ? r : r.comoGravado();
}

QString frmLivroE_Digitalizar::caminho() const
{
    const Digitalizado r = registro();
    return cmbModulo->indice() >= 0 && r.temLugar() ? caminhoDaPagina(r, lado()) : QString();
}

bool frmLivroE_Digitalizar::temModulo(const char *aviso)
{
    if (cmbModulo->indice() >= 0) return true;
    mensagem(aviso);
    foca(cmbModulo);
    return false;
}

void frmLivroE_Digitalizar::mostraLado()
{
    for (ctlImagem *lado : {imgX, imgX2}) lado->setArquivo(""); // the other side is read when its tab comes up
    mostraImagem(visor(), caminho());
    cmdAlterarImagem->setFocusPolicy(visor()->arquivo().isEmpty() ? Qt::StrongFocus : Qt::ClickFocus);
}

void frmLivroE_Digitalizar::focaPrimeiro() { foca(visor()->arquivo().isEmpty() ? cmdAlterarImagem : cmdSair); }

void frmLivroE_Digitalizar::exclui()
{
    if (!temModulo("Escolha o módulo da digitalização")) return;
    if (caminho().isEmpty())
        return mensagem(naFrente() ? "Não existe imagem para ser Excluida.!" : "Não existe imagem para ser Excluida.",
                        Icone::Critico);
    if (pergunta("Confirma a Exclusão?", "Exclusão da Imagem", Padrao::Nao) && excluiPagina(registro(), lado())) mostraLado();
}
