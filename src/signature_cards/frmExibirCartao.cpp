#include "signature_cards/frmExibirCartao.h"
#include "core/records/imagem.h"
#include "signature_cards/frmImprimirCartao.h"
#include "signature_cards/imagemCartao.h"

void frmExibirCartao::VisualizarImagem(qint64 cartao, const QString &cliente, QWidget *formPai)
{
    VisualizarImagem(cartao, cliente, {}, formPai);
}

void frmExibirCartao::VisualizarImagem(qint64 cartao, const QString &cliente, const QByteArray &naoGravada, QWidget *formPai)
{
    const auto j = nova<frmExibirCartao>();
    j->lblCliente->setText(QString("Cliente: %1 - ").arg(cartao) + cliente);
    if (naoGravada.isEmpty())
        Firmas::mostraImagem(j->imgTela, cartao);
    else
        j->imgTela->setImagem(cliente, naoGravada);
    j->mostraModal(formPai);
}

frmExibirCartao::frmExibirCartao() : clsJanela("frmExibirCartao", "Exibir imagem")
{
    constexpr int zoomDeNoventaPorCento = 6;
    ligaZoom(this, cmbZoomTela, {imgTela}, zoomDeNoventaPorCento);
    cmbZoomTela->setItemText(zoomDaPaginaInteira, "Ajustar página!");
    lblCliente->setTextFormat(Qt::PlainText);
    imgTela->setMinimumSize(1000, 560);
    cmdImprimirImagem->setText("Im&primir");
    cmdFechar->setText("&Fechar");
    cmdFechar->setToolTip("Voltar");
    monta(coluna({linha({estica(lblCliente), "Zoom:", cmbZoomTela}), estica(imgTela), botoes({cmdImprimirImagem, cmdFechar})}));
    ao(cmdImprimirImagem, [this] {
        if (imgTela->imagem().isNull()) return mensagem("Não existe imagem para imprimir.", Icone::Critico);
        frmImprimirCartao::abre(imgTela->imagem(), this);
    });
    ao(cmdFechar, [this] { descarrega(); });
}

bool frmExibirCartao::aoTeclar(QKeyEvent *tecla)
{
    if (tecla->key() != Qt::Key_Escape) return false;
    descarrega();
    return true;
}
