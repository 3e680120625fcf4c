#pragma once
#include "fees_seals/EscolhaAto.h"
#include "fees_seals/atosNotas.h"
#include <QSpinBox>

/// Charges an act or a group of acts of a record: takes and stamps the seals, launches the fees and books the payment.
class frmSelos : public clsJanela {
public:
    /// Charges the seals of a label window of the notary. Nothing when the clerk charged nothing.
    static std::optional<SelosNotas> AtivarSelosNotas(const AtosNotas &atos, QWidget *formPai);
    static void incluiNoDae(QWidget *dono); ///< a charge without a record, which begins as "Somente DAE"

    frmSelos();
    void recebe(const clsSelos::Ato &ato); ///< the record that is charged

    CONTROLES(ctlTexto, txtNuTermo, txtNuLivro, txtNuFolha, txtObs)
    CONTROLES(ctlData, mskDtRegistro, mskDtLancto)
    CONTROLES(QRadioButton, optRudavel, optNotas, optSomenteDae, optSomenteSelo, optDaeEselo, optIndividual, optGrupo)
    CONTROLES(ctlTexto, txtCodAto, txtDescricaoAto, txtCodGrupo)
    CONTROLES(QLabel, lblNomeGrupo, lblvalor, lblObsAto, lblSeq, lblAno)
    CONTROLES(QPushButton, cmdPesquisaAto, cmdPesquisaGrupo, cmdGerarEstampaSelos, cmdAtivaSelos, cmdRetornar)
    CONTROLES(ctlCombo, cmbTipoLote, cboAtosGratuitos)
    CONTROLES(QSpinBox, txtQtde)
    CONTROLES(ctlTexto, txtQtdeOcorrencias, txtValorRef, txtNuImoveis, txtValorAvaliacao)
    CONTROLES(QCheckBox, chkAtoGratuito)
    CONTROLES(QGroupBox, fmeValores)
    CONTROLES(ctlLista, lstPadrao, lstIsentos, lstArquivamento, lstCertidao, lstReconhecimento, lstAutenticacao)
    CONTROLES(QLabel, lblQuantosPadrao, lblQuantosIsentos, lblQuantosArquivamentos, lblQuantosCertidao, lblReconhecimento,
              lblAutenticacao)

    bool F_bolConfirmou = false;

private:
    void montaTela();
    void aoCarregar() override;
    void escolheServico();
    void mostraAto();
    void mostraValor();
    void recebeNotas(const AtosNotas &atos);
    void ofereceEtiqueta(Etiqueta qual);
    Cobranca cobranca() const;
    bool confereEscolha(); ///< false: the clerk has been told what is missing
    void confirma();
    void mostraModo(const Cobranca &cobrada); ///< its mode, and whether it is free
    bool recebeEGrava(Cobranca &cobrada);     ///< false: nothing was charged
    void preparaProcesso(const clsSelos::Processo &processo);
    bool aplicaRegrasDoProcesso(const clsSelos::Processo &processo, Cobranca &cobrada); ///< false: nothing is to be charged

    void mostraSelos();
    void geraEstampa();

    struct SelosDoTipo {
        TipoSelo tipo;
        ctlLista *lista;
        QLabel *quantos;
    };
    const QList<SelosDoTipo> tipos = {{TipoSelo::Padrao, lstPadrao, lblQuantosPadrao},
                                      {TipoSelo::Isento, lstIsentos, lblQuantosIsentos},
                                      {TipoSelo::Arquivamento, lstArquivamento, lblQuantosArquivamentos},
                                      {TipoSelo::Digital, lstCertidao, lblQuantosCertidao},
                                      {TipoSelo::Reconhecimento, lstReconhecimento, lblReconhecimento},
                                      {TipoSelo::Autenticacao, lstAutenticacao, lblAutenticacao}};
    const QList<ctlTexto *> lugar = {txtNuTermo, txtNuLivro, txtNuFolha};
    QStringList m_lugar; ///< term, book and page, kept while the notary's acts have emptied their fields
    clsSelos::Ato registro;
    AtosNotas notas;
    Cobranca feita; ///< once it is confirmed
    EscolhaAto escolha;
};
