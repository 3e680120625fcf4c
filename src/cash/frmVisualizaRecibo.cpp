#include "cash/frmVisualizaRecibo.h"
#include "cash/rptCaixa.h"
#include "core/windows/efeitos.h"
#include "core/windows/frmVisualizarAjuda.h"

bool frmVisualizaRecibo::confirma(const QString &recibo, QWidget *dono)
{
    const auto j = nova<frmVisualizaRecibo>();
    j->txtRecibo->setText(recibo);
    j->mostraModal(dono);
    return j->boolImprimeRecibo;
}

frmVisualizaRecibo::frmVisualizaRecibo() : clsJanela("frmVisualizaRecibo", "Visualiza Recibo")
{
    const QFont letra("Arial", 9); // the receipt's dots and blanks are counted for a proportional font
    txtRecibo->setFont(letra);
    txtRecibo->setReadOnly(true);
    txtRecibo->setLineWrapMode(QPlainTextEdit::NoWrap);
    txtRecibo->linhas(34);
    txtRecibo->setMinimumWidth(QFontMetrics(letra).horizontalAdvance(QString(60, '=')));
    Label11->setText("Instalação Bematech - Clique Aqui");
    Label11->setFlat(true);
    cmdImprimir->setText("&Imprimir");
    cmdImpressora->setText("&Visualizar e Imprimir ");
    cmdEscolheImpr->setText("& I&mpressoras");
    semAcao(cmdEscolheImpr);
    lstRecibo->linhas(1);
    lstRecibo->setFocusPolicy(Qt::NoFocus);
    cmdCancelar->setText("&Cancelar");
    monta(coluna({estica(txtRecibo), lstRecibo, linha({"Ajuda:", Label11, mola()}),
                  botoes({destaca(cmdImprimir), cmdImpressora, cmdEscolheImpr, cmdCancelar})}));
    cmdImprimir->setFocus();

    ao(cmdImprimir, [this] {
        boolImprimeRecibo = pergunta("Confirma impressão do Recibo?");
        descarrega();
    });
    ao(cmdImpressora, [this] { rptRecibo2(txtRecibo->texto()).mostraModal(); });
    ao(cmdCancelar, [this] { descarrega(); });
    ao(Label11, [this] { nova<frmVisualizarAjuda>()->mostraModal(this); });
}
