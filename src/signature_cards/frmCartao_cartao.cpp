#include "core/records/imagem.h"
#include "platform/Caminhos.h"
#include "signature_cards/clsJanelaEtiqueta.h"
#include "signature_cards/frmCartao.h"
#include "signature_cards/frmExibirCartao.h"
#include "signature_cards/imagemCartao.h"
#include <QBuffer>
#include <QFile>
#include <QImageWriter>

void frmCartao::ligaCartao()
{
    ao(txtCAR_NU_CARTAO, [this] {
        Firmas::Parametros parametros;
        parametros.DiretorioImagem = m_pastaImagens;
        txtCAR_CAMINHO_IMAGEM->setText(cartao() ? Firmas::naRede(Firmas::caminhoSemUnidade(parametros, cartao())) : "");
        HabilitaCampos();
    });
    ao(cmdAutoNumeracao, [this] {
        const qint64 numero = Firmas::proximoCartao();
        if (!numero) return;
        txtCAR_NU_CARTAO->setTexto(QString::number(numero));
        foca(medCAR_DT_CADASTRO);
    });
    ao(cmdAlterarImagem, [this] { AdquirirImagem(); });
    ao(cmdImporta, [this] { ImportarImagem("Localizar assinatura do cliente", true); });
    ao(cmdPathImagem, [this] { ImportarImagem("Informe a imagem do cartão de assinatura do cliente", false); });
    ao(cmdExcluirImg, [this] { ExcluirImagem(); });
    ao(cmdTela, [this] {
        if (imgX->imagem().isNull()) return mensagem("O cliente não possui imagem do cartão de assinatura.", Icone::Critico);
        frmExibirCartao::VisualizarImagem(cartao(), txtFCL_NO_CLIENTE->texto(), m_imagemNova, this);
    });
}

bool frmCartao::aoTeclar(QKeyEvent *tecla)
{
    if (tecla->text() != "+" || focusWidget() != txtCAR_NU_CARTAO) return false;
    cmdAutoNumeracao->click();
    return true;
}

void frmCartao::limpaCartao()
{
    txtCAR_NU_CARTAO->setTexto("");
    esvazia(m_cartao);
    imgX->setArquivo("");
    m_imagemNova.clear();
    m_origemDaImagem.clear();
}

void frmCartao::CarregaCartao()
{
    QVariantMap linha = Firmas::leCartao(lngCodCliente);
    if (linha.isEmpty()) return;
    for (const char *marca : {"CAR_CANCELADO", "CAR_SINAL_PUBLICO"}) linha[marca] = linha[marca].toString().toUpper();
    txtCAR_NU_CARTAO->setTexto(linha["CAR_NU_CARTAO"].toString());
    ::carrega(m_cartao, linha);
    Firmas::mostraImagem(imgX, cartao());
}

bool frmCartao::validaDadosCartao()
{
    if (!cartao()) return recusa("O número do cartão deve ser informado.", txtCAR_NU_CARTAO);
    if (medCAR_DT_CADASTRO->vazio()) return recusa("A data de abretura deve ser informada.", medCAR_DT_CADASTRO);
    if (medCAR_DT_CADASTRO->errada()) return recusa("A data de abretura informada é inválida.", medCAR_DT_CADASTRO);
    return true;
}

static void apagaOrigem(const QString &arquivo)
{
    if (!arquivo.isEmpty()) QFile::remove(Caminhos::nativo(arquivo));
}

void frmCartao::ConfirmarRegistroCartao()
{
    if (!validaDadosCartao()) return;
    if (modo() == Alteracao) {
        if (Firmas::alteraCartao(cartao(), m_antes, valores(m_cartao))) CarregaValores(lngCodCliente);
        return;
    }
    if (!Firmas::incluiCartao(lngCodCliente, cartao(), valores(m_cartao), m_imagemNova)) return foca(txtCAR_NU_CARTAO);
    const bool temImagem = !m_imagemNova.isEmpty();
    apagaOrigem(m_origemDaImagem);
    CarregaValores(lngCodCliente);
    if (!temImagem) AdquirirImagem();
    ofereceEtiqueta();
}

void frmCartao::ofereceEtiqueta()
{
    const auto viva = shared_from_this();
    const bool emite = pergunta("Deseja emitir a Etiqueta de Reconhecimento de Firma?");
    if (emite || bolCadastrarCliente) descarrega();
    if (emite) clsJanelaEtiqueta::abre(Etiqueta::Reconhecimento, {}, parentWidget());
}

void frmCartao::ExcluirRegistroCartao()
{
    if (pergunta("A exclusão deste registro impossibilita novos reconhecimentos de firmas deste cliente. Deseja confirmar a "
                 "exclusão?",
                 Padrao::Nao) &&
        Firmas::excluiCartao(cartao()))
        CarregaValores(lngCodCliente);
}

void frmCartao::AdquirirImagem()
{
    ctlImagem lida; // the card's own viewer shows the scan only once it belongs to the card
    if (!digitalizaImagem(&lida)) return;
    QBuffer tif;
    QImageWriter escritor(&tif, "tif");
    escritor.setCompression(1); // a mostly white card then takes 0.2 MB, not 12
    if (!escritor.write(lida.imagem())) return mensagem("Não foi possível copiar esta imagem.", Icone::Critico);
    recebeImagem(tif.data(), {});
}

void frmCartao::ImportarImagem(const char *titulo, bool levaArquivo)
{
    const QString pasta = Firmas::naRede(m_pastaImagens);
    const QString origem = escolheAssinatura(titulo, Caminhos::existePasta(pasta) ? pasta : "");
    if (origem.isEmpty()) return;
    if (!Caminhos::existe(origem))
        mensagem("O caminho da imagem está incorreto. Não foi possível copiar a imagem.", Icone::Critico);
    ctlImagem prova;
    prova.setArquivo(origem);
    QFile arquivo(Caminhos::nativo(origem));
    if (prova.imagem().isNull() || !arquivo.open(QIODevice::ReadOnly))
        return mensagem("Não foi possível copiar esta imagem.", Icone::Critico);
    const QByteArray imagem = arquivo.readAll();
    arquivo.close();
    recebeImagem(imagem, levaArquivo && Firmas::CarregaParametros().ImagemNoBanco ? origem : "");
}

void frmCartao::recebeImagem(const QByteArray &imagem, const QString &origem)
{
    if (modo() == Inclusao) { // the number may still turn out to be another holder's
        m_imagemNova = imagem;
        m_origemDaImagem = origem;
    } else if (Firmas::gravaImagem(cartao(), imagem)) {
        apagaOrigem(origem);
    } else {
        return;
    }
    imgX->setImagem(txtCAR_CAMINHO_IMAGEM->texto(), imagem);
}

void frmCartao::ExcluirImagem()
{
    if (!pergunta("Deseja confirmar a exclusão da imagem do cartão deste cliente?", Padrao::Nao)) return;
    if (imgX->imagem().isNull()) return mensagem("Não existe imagem para excluir.", Icone::Critico);
    if (Firmas::excluiImagem(cartao())) imgX->setArquivo("");
}
