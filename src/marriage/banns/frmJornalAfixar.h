#pragma once
#include "core/records/ligacao.h"
#include "marriage/banns/clsFaixaProcessos.h"

/// The clerk picks the processes of the banns notice, and prints it or has it written to a file.
class frmJornalAfixar : public clsFaixaProcessos {
public:
    frmJornalAfixar();
    CONTROLES(QRadioButton, optNome, optNuProcesso, optDtProcesso, optDtCasamento, optNomeDoNoivo)
    CONTROLES(ctlTexto, txtNomeNoivo)
    CONTROLES(ctlLista, lstSelecionados)
    CONTROLES(QLabel, Label1, lblEncontrados, lblSelecionados)
    CONTROLES(QCheckBox, chkMantemLista, chkComCabecalho, chkDisquete, chkSaiDataProcesso, chkSaiNomeDosPais, chkSaiEndereco,
              chkSaiNaturalidade, chkSaiProfissao, chkSaiDtNascimento, chkSaiEstadoCivil, chkSaiNuProcesso, chkSaiNome)
    CONTROLES(QPushButton, Command1, cmdDesmarcar, cmdExcluiDesmarcados, cmdImprimir)

protected:
    void aoCarregar() override;

private:
    void montaTela();
    Ligacoes escolhas() const; ///< those that the office keeps
    QString ordem() const;
    bool confirma() const;
    QList<qint64> marcados() const;

    void seleciona();
    void contaMarcados();
    void desmarca();
    void excluiDesmarcados();
    void produz();
    void retorna();
};
