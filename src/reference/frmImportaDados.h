#pragma once
#include "platform/clsJanela.h"
#include "reference/clsImport.h"
#include <QProgressBar>

struct EspecieRegistro;

/// Takes over births, marriages and deaths, with their annotations, from the banks of another installation.
class frmImportaDados : public clsJanela {
public:
    frmImportaDados();
    CONTROLES(QGroupBox, Frame1, Frame2)
    CONTROLES(QCheckBox, chkNA, chkCA, chkOB, chkFI)
    CONTROLES(QLabel, picNascimento, picCasamento, PicObito, PicFI, lblStatusMsg)
    CONTROLES(ctlLista, lstMensagem)
    CONTROLES(QProgressBar, ProgressBar1)
    CONTROLES(QPushButton, cmdSalvar, cmdImportar, cmdRetornar)
    void ImportaNA();
    void ImportaCA();
    void ImportaOB();

private:
    bool aoTeclar(QKeyEvent *tecla) override;
    void importa(const EspecieRegistro &especie, QLabel *feito);
    void informa(const QStringList &linhas);
    void salvaMensagens();

    clsImport m_FI; ///< one opening serves all kinds
};
