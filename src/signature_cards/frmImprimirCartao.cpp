#include "signature_cards/frmImprimirCartao.h"
#include "core/records/imagem.h"
#include "platform/clsImpressora.h"
#include "platform/estilo.h"

void frmImprimirCartao::abre(const QImage &imagem, QWidget *dono)
{
    const auto j = nova<frmImprimirCartao>();
    j->m_imagem = imagem;
    j->mostraModal(dono);
}

frmImprimirCartao::frmImprimirCartao() : clsJanela("frmImprimirCartao", "Imprimir imagem")
{
    for (const auto &instalada : clsImpressora::instaladas())
        if (instalada.nome != "Rendering Subsystem") coPrinter->acrescenta(instalada.nome);
    coPrinter->setIndice(0);
    txtCopias->setMinimum(1);
    txtPagina->setRange(1, 1); // a card is one page
    txtPagina->setEnabled(false);
    optTodas->setText("Imprimir todas páginas");
    optTodas->setChecked(true);
    optPagina->setText("Imprimir página:");
    cmdPrint->setText("Im&primir");
    cmdFechar->setText("&Fechar");
    monta(coluna({ficha({{"Impressora:", estica(coPrinter)}, {"Cópias:", linha({txtCopias, mola()})}}),
                  linha({optTodas, optPagina, txtPagina, mola()}), lblStatus, botoes({cmdPrint, cmdFechar})}));
    for (QRadioButton *opcao : {optTodas, optPagina}) ao(opcao, [this] { txtPagina->setEnabled(optPagina->isChecked()); });
    ao(cmdPrint, [this] { imprime(); });
    ao(cmdFechar, [this] { descarrega(); });
}

bool frmImprimirCartao::aoTeclar(QKeyEvent *tecla)
{
    if (tecla->key() != Qt::Key_Escape) return false;
    descarrega();
    return true;
}

void frmImprimirCartao::imprime()
{
    constexpr QRectF noMeioDaFolha(1440, 4680, 8640, 5760);
    pinta(lblStatus, Tinta::texto);
    lblStatus->setText("Lendo página 0");
    cedeVez();
    Impressora.escolhe(coPrinter->texto());
    Impressora.copias = txtCopias->value();
    const bool saiu = imprimeImagem(m_imagem, noMeioDaFolha);
    if (!saiu) pinta(lblStatus, Tinta::alerta);
    lblStatus->setText(saiu ? "Documento impresso" : "Printer Error");
}
