#pragma once
#include "platform/clsJanela.h"
#include "reference/cartoriosDeFora.h"
#include "reference/clsImport.h"
#include <QProgressBar>

struct EspecieRegistro;

/// Takes over births, marriages and deaths, with their annotations, from the databases of another installation.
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
    /// The offices that the acts name. Nothing: it failed, and the clerk has been told.
    std::optional<CodigosDeCartorio> importaCitados(clsImport &atos, Banco banco);
    clsImport *abre(const QString &arquivo); ///< null: missing or damaged
    bool perguntaPelosCartorios();           ///< false: the clerk does not want records that lose their offices
    void informa(const QStringList &linhas);
    void salvaMensagens();

    std::map<QString, clsImport> m_origens; ///< one opening serves the whole run: a Jet file is copied first
};
