#pragma once
#include "fees_seals/selo.h"
#include "platform/clsJanela.h"

/// The seals of a range of numbers or of a period, what each was used for, and their control list.
class frmConsultaSelos : public clsJanela {
public:
    frmConsultaSelos();
    CONTROLES(QRadioButton, optSelo, optData)
    CONTROLES(QLabel, lblSelo, lblData)
    CONTROLES(ctlTexto, txtSeloInicial, txtSeloFinal, txtEncontrados)
    CONTROLES(ctlData, mskDtInicial, mskDtFinal)
    CONTROLES(QCheckBox, chkAgrupa, chkMostraCancelados)
    CONTROLES(ctlGrade, DataGrid1)
    CONTROLES(ctlTexto, txtNuTermo, txtNuLivro, txtNuFolha, txtObs, txtUsuarioLancto, txtMicroLancto, txtDataLancto,
              txtHoraLancto, txtLote, txtCancelamento)
    CONTROLES(ctlData, mskDtRegistro)
    CONTROLES(QPushButton, cmdPesquisar, Command1, cmdCancelaSelos, cmdEstornar, cmdExcluir, cmdRetornar)

private:
    void montaTela();
    void escolheTipo();
    void pesquisa();
    void mostraSelo();
    void ImprimeControle();
    void cancela();
    void estorna();
    void exclui();
    QList<Selo> encontrados(std::initializer_list<SituacaoSelo> situacoes) const;
    clsRegistros leSelos(const QString &maisColunas = {}); ///< of the last search

    clsBaseRc base{Banco::FI};
    QString m_condicao, m_titulo; ///< of the last search: its SQL, whose values are m_entre, and its words on paper
    QVariantList m_entre;
};
