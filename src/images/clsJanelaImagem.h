#pragma once
#include "images/imagens.h"
#include "platform/clsJanela.h"
#include "platform/ctlImagem.h"

/// What the windows of a page's and of a record's images share: whose they are, how a new one comes in, zoom and printout.
class clsJanelaImagem : public clsJanela {
public:
    CONTROLES(QGroupBox, frmDados, fraImagem)
    CONTROLES(ctlTexto, txtTermo, txtLivro, txtFolha, txtPessoa)
    CONTROLES(ctlImagem, imgX)
    CONTROLES(ctlCombo, cmbZoom)
    CONTROLES(QCheckBox, chkCabecalho, chkRodape)
    CONTROLES(QPushButton, cmdAlterarImagem, cmdImportaImagem, cmdExcluirImg, cmdImprimir, cmdSair)

protected:
    using Guarda = std::function<void(const NovaImagem &)>;

    clsJanelaImagem(const char *nome, const QString &legenda);
    void monta(const Item &imagens, const QList<ctlImagem *> &visores, const QList<Item> &maisDados = {});
    void mostraRegistro(const Digitalizado &registro); ///< which the clerk cannot change
    virtual Digitalizado registro() const;
    void mostraImagem(ctlImagem *visor, const QString &caminho); ///< the frame tells of a missing file
    virtual void focaPrimeiro() { foca(cmdAlterarImagem); }      ///< the next scan is one Enter away
    bool confereLugar();                                         ///< false: the clerk has been told

    // The viewers are left alone: after a failure they still show what is stored.
    void digitaliza(const Guarda &guarda);
    void importa(const Guarda &guarda);

    /// `linhasAntes` are the empty ones above the header.
    void imprime(const ctlImagem *visor, const char *semImagem, int linhasAntes);

private:
    bool confirmaImpressao();
    QStringList cabecalho() const;
    Digitalizado m_registro;
};
