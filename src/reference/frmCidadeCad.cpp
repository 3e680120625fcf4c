#include "reference/frmCidadeCad.h"
#include "core/dados.h"
#include "platform/clsBaseRc.h"
#include <QApplication>

frmCidadeCad::frmCidadeCad() : clsJanela("frmCidadeCad", "Inclusão de Cidades")
{
    cmbEstado->acrescenta(siglasDosEstados());
    txtCidade->largura(40);
    cmdConfirma->setText("&Confirma");
    cmdRetorna->setText("&Retorna");
    monta(coluna({ficha({{"Cidade", txtCidade}, {"Estado", cmbEstado}}), botoes({cmdConfirma, cmdRetorna})}));
    ao(cmdConfirma, [this] { Confirma(); });
    ao(cmdRetorna, [this] { descarrega(); });
}

void frmCidadeCad::Confirma()
{
    const QString cidade = txtCidade->texto().trimmed();
    if (cidade.isEmpty()) return foca(txtCidade);
    if (cmbEstado->indice() < 0) {
        QApplication::beep();
        mensagem("Informe o estado da Cidade");
        return foca(cmbEstado);
    }
    clsBaseRc base(Banco::RC);
    const int novas =
        base.ExeCommand("INSERT INTO SISTEMA_CIDADE (no_cidade, CD_ESTADO) SELECT ?1, ?2 WHERE NOT EXISTS "
                        "(SELECT 1 FROM SISTEMA_CIDADE WHERE no_cidade = ?1 COLLATE PT AND CD_ESTADO = ?2 COLLATE PT)",
                        {cidade, cmbEstado->texto()});
    if (novas) return descarrega();
    if (!base.DadosOK()) return;
    QApplication::beep();
    mensagem("Já existe esta cidade!");
    foca(txtCidade);
}
