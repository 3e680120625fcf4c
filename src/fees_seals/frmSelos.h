#pragma once
#include "fees_seals/EscolhaAto.h"
#include "fees_seals/clsSelos.h"
#include <QSpinBox>

/// What the notary's label windows charged last: its seals in order, and the clients whose signatures they recognise in turn.
inline QList<Selo> SelosAtivados;
inline QList<qint64> ClientesFirma;

/// What a label window of the notary charges.
struct AtosNotas {
    QString FormNotasChamador; ///< "frmAutenticacao" or "frmImprimirEtiqueta"
    int quantidade = 1;        ///< seals: the copies, in a recognition those of all clients
    QString observacao;
    QList<qint64> clientes; ///< of a recognition
    QString firmaTipo;      ///< "A", "S" or "P"
    QList<Selo> reutiliza;  ///< in place of the next ones
    bool autenticacao() const { return FormNotasChamador == "frmAutenticacao"; }
};

/// Charges an act or a group of acts of a record: takes and stamps the seals, launches the fees and books the payment.
class frmSelos : public clsJanela {
public:
    static bool AtivarSelosNotas(const AtosNotas &atos, QWidget *formPai); ///< true: charged, see SelosAtivados
    static void LimpaArraysSelos();

    frmSelos();
    void recebe(const clsSelos::Ato &ato); ///< the record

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
    void aoCarregar() override;
    void escolheServico();
    void mostraAto();
    void mostraValor();
    void recebeNotas(const AtosNotas &atos);
    Cobranca cobranca() const;
    void recusa(const QString &motivo, QWidget *controle);
    void confirma();
    bool recebePagamento(Cobranca &cobranca); ///< true: in instalments
    void mostraSelos();
    void geraEstampa();

    struct TipoSelo {
        const char *nome;
        ctlLista *lista;
        QLabel *quantos;
    };
    const QList<TipoSelo> tipos = {{"Padrão", lstPadrao, lblQuantosPadrao},
                                   {"Isento", lstIsentos, lblQuantosIsentos},
                                   {"Arquivamento", lstArquivamento, lblQuantosArquivamentos},
                                   {"Selo Digital", lstCertidao, lblQuantosCertidao},
                                   {"Reconhecimento", lstReconhecimento, lblReconhecimento},
                                   {"Autenticação", lstAutenticacao, lblAutenticacao}};
    const QList<ctlTexto *> lugar = {txtNuTermo, txtNuLivro, txtNuFolha};
    QStringList m_lugar; ///< of the caller, while the notary's acts are chosen
    clsSelos::Ato registro;
    AtosNotas notas;
    Cobranca feita; ///< once it is confirmed
    EscolhaAto escolha;
};
