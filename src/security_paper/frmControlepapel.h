#pragma once
#include "platform/clsJanela.h"
#include "platform/listaLonga.h"
#include "security_paper/papel.h"
#include <QProgressBar>

/// The office's security paper: batches, uses and losses, reports and the export. Each tab keeps its own rows and its own edit.
class frmControlepapel : public clsJanela {
public:
    frmControlepapel();
    void pedeLote(); ///< tells that no sheet is free, and turns to the batches
    CONTROLES(QTabWidget, SSTab1)

    CONTROLES(ctlGrade, GridLotes)
    CONTROLES(ctlTexto, txtNuLote, txtSerie, txtNuInicial, txtNuFinal)
    CONTROLES(ctlCombo, cmbTipoLote, cmbStatus)
    CONTROLES(ctlData, mskDtCadastro)
    CONTROLES(QPushButton, cmdIncluir, cmdAlterar, cmdExcluir, cmdConfirmar, CmdCancelar, cmdRetornar)

    CONTROLES(ctlGrade, dtgPesqManutencao)
    CONTROLES(ctlTexto, txtMatricula, txtNumeroPapel, txtTipoAto, txtBusNumPapel, txtSenha)
    CONTROLES(ctlData, txtDataConsumo)
    CONTROLES(ctlCombo, cmbVia, cmbSituacao, CmbTipoPerda, cmbTipoImpresso)
    CONTROLES(QRadioButton, optTodos, optBusUso, optBusPerda, optNumMat, optBusNum)
    CONTROLES(QGroupBox, fraBusca)
    CONTROLES(QPushButton, cmdbuscaNum, cmdBusca, cmdIncluiManut, cmdAlteraManut, cmdExcluiManut, cmdConfirManut, cmdCancelaManut,
              cmdEstornar, cmdRetornaManut)

    CONTROLES(QRadioButton, optUtilizados, optPerdas, optConsumo)
    CONTROLES(ctlData, mskDtIni, mskDtFim)
    CONTROLES(QPushButton, cmdDtInicial, cmdDtfinal, cmdImprimir, cmdFechar)

    CONTROLES(QCheckBox, Option1)
    CONTROLES(QRadioButton, optGeraAtualizacao, optGerarBaseP)
    CONTROLES(ctlData, mskDtExportIncial, mskDtExportFinal)
    CONTROLES(QProgressBar, ProgressBar1)
    CONTROLES(QLabel, lblAguarde, lblMensagem)
    CONTROLES(QPushButton, cmdExportInicial, cmdExportFinal, cmdExportar, cmdRetornaExportacao)

private:
    enum class Aba { Lotes, Manutencao, Relatorios, Certuni };
    enum class Modo { Consulta, Inclusao, Alteracao };
    void aoCarregar() override;
    void mudouDeAba();
    static void legenda(const QList<std::pair<QAbstractButton *, const char *>> &botoes);
    static void escolheCodigo(ctlCombo *lista, const QVariant &codigo); ///< Null chooses nothing

    QLayout *montaLotes();
    void AlimentaGrid(); ///< ends the edit
    void mostraLote();
    void modoDoLote(Modo modo);
    void abreInclusaoDeLote();
    PapelSeguranca::Lote loteDigitado() const;
    bool confereLote(const PapelSeguranca::Lote &lote);
    void incluiLote(const PapelSeguranca::Lote &lote);
    void recusaLote(const QString &motivo);
    void confirmaLote();
    void apagaLote();

    QLayout *montaManutencao();
    QWidget *montaBusca();
    void ligaManutencao();
    PapelSeguranca::Situacao situacaoBuscada() const;
    void AlimentaGridManutencao(); ///< ends the edit
    void mostraMovimento();
    void mostraTipo();
    void modoDoMovimento(Modo modo);
    void busca();
    void abrePerda();
    void abreAlteracao();
    bool confereMovimento(const PapelSeguranca::Movimento &movimento);
    void confirmaMovimento();
    bool gravaMovimento(const std::function<bool(QString &)> &escreve); ///< of the sheet whose entry the clerk sees
    void cancelaMovimento();
    bool confereSenha();
    void estornaMovimento();

    QLayout *montaRelatorios();
    QLayout *montaExportacao();
    QLayout *montaData(ctlData *data, QPushButton *calendario);
    static bool conferePeriodo(ctlData *de, ctlData *ate);
    void imprime();
    void sbGeraExportacao();

    listaLonga m_movimentos{dtgPesqManutencao}; ///< every certificate adds one
    Modo m_modoLote = Modo::Consulta, m_modoMovimento = Modo::Consulta;
};
