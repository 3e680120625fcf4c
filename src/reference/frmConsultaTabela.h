#pragma once
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

/// Picks a row of any table with a code and a description.
class frmConsultaTabela : public clsJanela {
public:
    struct Tabela {
        Banco banco;
        const char *tabela, *codigo, *descricao; ///< its name and its two columns
        QString restricao = {};                  ///< SQL: the rows that can be picked
        QVariantList valores = {};               ///< for the restriction's "?"
    };
    /// Gives the code, "" when the clerk cancels: then the description stays as it was.
    static QString PesquisaTabela(QWidget *dono, const QString &titulo, const Tabela &onde, QString *descricao = nullptr);

    frmConsultaTabela();
    CONTROLES(ctlTexto, txtCodigo, txtDescricao)
    CONTROLES(QCheckBox, chkqqposicao)
    CONTROLES(ctlGrade, GridPesquisa)
    CONTROLES(QLabel, lblRegistros)
    CONTROLES(QPushButton, cmdPesquisar, cmdLimpar, cmdSelecionar, cmdCancelar)

private:
    void aoAtivar() override { foca(txtDescricao); }
    void pesquisa();
    void escolhe();

    Tabela m_onde{};
    QString m_codigo, m_descricao; ///< of the row that was picked
};

inline const frmConsultaTabela::Tabela escreventes = {Banco::Notas, "FIR_ESCREVENTE", "ESC_CO_ESCREVENTE", "ESC_NO_ESCREVENTE"};
