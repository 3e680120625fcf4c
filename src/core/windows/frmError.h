#pragma once
#include "platform/clsArquivoTexto.h"
#include "platform/clsJanela.h"

/// Tells the clerk of an error. The report can be read, saved as a file and sent to the maker.
class frmError : public clsJanela {
public:
    frmError();
    void recebe(const QString &relato) { txtError->setText(relato); }
    QString ErrModulo;
    int ErrNumber = 0;
    CONTROLES(QLabel, Image1, Text2)
    CONTROLES(QPushButton, cmdOK, cmdDetail, cmdSalvar, cmdEnviarErro)
    CONTROLES(ctlTextoLongo, txtError)

private:
    QString arquivo() const;
    QString relatorio() const;
    void grava(clsArquivoTexto::Modo modo) const;
    void salva();
    void envia();
};
