#pragma once
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

/// Replaces the holders of signature cards by those of another program's database.
class frmMigracaoBanco : public clsJanela {
public:
    frmMigracaoBanco();
    CONTROLES(QLabel, lblBancoOrigem, lblBancoDestino)
    CONTROLES(ctlTexto, txtBdOrigem, txtBdDestino, txtPosiAtual, txtTotalRegs)
    CONTROLES(QPushButton, cmdSelecionaBancoOrigem, cmdSelecionaBancoDestino, cmdMigrarBanco, cmdCancelar)
    bool ValidaFormulario();
    void MigracaoBanco();

private:
    bool substitui(Banco banco, const QString &esquema, const clsRegistros &clientes);
};
