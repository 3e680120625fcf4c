#pragma once
#include "exports/national_centre/cargaCRC.h"
#include "platform/clsJanela.h"
#include <QProgressBar>

/// Checks a period's records, lets the clerk correct the faulty ones, and then writes the national centre's load files.
class FrmExportaDadosIndice_CRC : public clsJanela {
public:
    FrmExportaDadosIndice_CRC();
    CONTROLES(ctlData, txtDtInicial, txtDtFinal)
    CONTROLES(QCheckBox, chkReprocessar)
    CONTROLES(QPushButton, cmdPesquisar, cmdExportar, cmdRetornar)
    CONTROLES(QGroupBox, Frame1)
    CONTROLES(QTabWidget, tabDados)
    CONTROLES(ctlGrade, dtgNA, dtgCA, dtgOB)
    CONTROLES(QLabel, lblInclusao, lblAlteracao, lblTotal, lblQtdeNA, lblQdteCA, lblQtdeOB, lblinformNa, lblInformOb,
              lblAguardDetalhes, lblCliqueNaAba, lblCamposEmBranco, lblinformacao1, lblPosicao, lblBarra, lblTotalReg)
    CONTROLES(QProgressBar, ProgressBar1)

private:
    /// The tab of a book's faulty records.
    struct Aba {
        ctlGrade *grade;
        QLabel *quantidade;
        QLabel *ausencias; ///< marriages have none
    };
    const std::array<Aba, CargaCRC::livros.size()> m_abas{
        {{dtgNA, lblQtdeNA, lblinformNa}, {dtgCA, lblQdteCA, nullptr}, {dtgOB, lblQtdeOB, lblInformOb}}};

    QLayout *montaAba(CargaCRC::Livro livro);
    void aoCarregar() override;
    CargaCRC::Selecao selecao() const;
    void cmdPesquisar_Click();
    bool confereLivros(); ///< false: one could not be read
    void cmdExportar_Click();
    void mostraAndamento(bool sim);
    void mostraResumo();
    void mostraAusencias(CargaCRC::Livro livro);
    void corrige(CargaCRC::Livro livro);

    CargaCRC::Contagens m_contagens;
    bool boolErroEncontrado = false;
};
