#pragma once
#include "core/records/ligacao.h"
#include "core/windows/clsJanelaModos.h"
#include "platform/clsBaseRc.h"

/// The persons who sign for a company.
class frmRepresentante : public clsJanelaModos {
public:
    frmRepresentante();
    CONTROLES(ctlTexto, txtREP_NU_JURIDICA, txtNomeEmpresa, txtREP_NU_FISICA, txtNomeRepresentante, txtCPF)
    CONTROLES(QPushButton, cmdPesqEmp, cmdPesqRep)
    CONTROLES(QTabWidget, sstRep)
    CONTROLES(ctlGrade, gridRepresentante)
    CONTROLES(ctlData, mskREP_DT_VENCIMENTO)
    CONTROLES(QCheckBox, chkREP_ASSINA_CONJ)
    CONTROLES(QLabel, lblRepresentante, lblVencimento)

private:
    void aoAbrir() override { pesquisaEmpresa(); }
    qint64 empresa() const { return txtREP_NU_JURIDICA->texto().toLongLong(); }
    qint64 pessoa() const { return txtREP_NU_FISICA->texto().toLongLong(); }
    void muda(Modo modo);
    void mostraLinha(int linha); ///< of the grid; -1 empties the fields
    void pesquisaEmpresa();
    void pesquisaPessoa();
    void CarregaRepresentantes(qint64 atual = 0); ///< and stands on that person
    void IncluirRegistro();
    void AlterarRegistro();
    void ExcluirRegistro();
    void ConfirmarRegistro();

    const Ligacoes m_campos = {{"REP_DT_VENCIMENTO", mskREP_DT_VENCIMENTO, Forma::Data},
                               {"REP_ASSINA_CONJ", chkREP_ASSINA_CONJ, Forma::SN}};
    QVariantMap m_antes; ///< the columns above as they were when the alteration began
    clsBaseRc base{Banco::Notas};
    QList<qint64> m_codigos; ///< of the grid's rows
};
