#include "search/frmMostraAvbNasPesquisas.h"

QString frmMostraAvbNasPesquisas::escolhe(const QString &observacoes, const QList<std::pair<QString, QString>> &averbacoes,
                                          QWidget *dono)
{
    const auto j = nova<frmMostraAvbNasPesquisas>();
    j->txtMostraAverbacoes->setText(observacoes);
    for (const auto &[linha, texto] : averbacoes) {
        j->lstTipoAvb->acrescenta(linha, texto);
        j->lstTipoAvb->marca(j->lstTipoAvb->count() - 1);
    }
    j->lstTipoAvb->setIndice(0);
    j->mostraModal(dono);
    return j->escolhido;
}

frmMostraAvbNasPesquisas::frmMostraAvbNasPesquisas() : clsJanela("frmMostraAvbNasPesquisas", "Averbações no Casamento")
{
    lstTipoAvb->marcavel(); // ticked, not selected: reading a text must not take it out
    lstTipoAvb->setMinimumWidth(350);
    txtTextoAvb->setMinimumWidth(350);
    for (ctlTextoLongo *texto : {txtTextoAvb, txtMostraAverbacoes}) texto->setReadOnly(true);
    cmdInserir->setText("Inserir Averbação");
    cmdRetornar->setText("Retornar");
    monta(coluna({estica(quadro("Averbações pelo Sistema", linha({lstTipoAvb, estica(txtTextoAvb)}))),
                  estica(quadro("Anotações/Averbações de Texto Livre", coluna({txtMostraAverbacoes}))),
                  botoes({cmdInserir, cmdRetornar})}));
    ao(lstTipoAvb, [this] { txtTextoAvb->setText(lstTipoAvb->dado().toString()); });
    ao(cmdRetornar, [this] { descarrega(); });
    ao(cmdInserir, [this] {
        escolhido = txtMostraAverbacoes->texto().trimmed();
        for (int i = 0; i < lstTipoAvb->count(); ++i)
            if (lstTipoAvb->marcado(i)) escolhido += ' ' + lstTipoAvb->dado(i).toString().trimmed();
        descarrega();
    });
}
