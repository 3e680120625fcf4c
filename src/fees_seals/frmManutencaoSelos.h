#pragma once
#include "core/records/Pessoa.h"
#include "fees_seals/EscolhaAto.h"

/// Corrects one stamped seal at a time. prepara() says which of the four corrections the window makes.
class frmManutencaoSelos : public clsJanela {
public:
    enum class Modo {
        Cancela,
        Estorno, ///< takes the charge back
        Reutiliza,
        Troca, ///< two seals change places
    };

    frmManutencaoSelos();
    void prepara(Modo novo);

    CONTROLES(ctlTexto, txtNumSelo1, txtAnoCad, txtNuTermo1, txtNuLivro1, txtNuFolha1, txtCodAto1, txtCodGrupo, txtObs1)
    CONTROLES(ctlTexto, txtQtdeOcorrencias, txtNuImoveis, txtValorRef, txtValorAvaliacao)
    CONTROLES(ctlTexto, txtNumSelo2, txtNuTermo2, txtNuLivro2, txtNuFolha2, txtCodAto2, txtObs2)
    CONTROLES(ctlData, mskDtLancto1, mskDtLancto2)
    CONTROLES(QRadioButton, optAtoIndividual1, optGrupo, optAtoIndividual2)
    CONTROLES(QLabel, lblDescricaoAto1, lblDescricaoGrupo, lblDescricaoAto2)
    CONTROLES(QCheckBox, chkAtoGratuito)
    CONTROLES(ctlCombo, cboAtosGratuitos)
    CONTROLES(QGroupBox, frRegistro1, frReutiliza, frDadosPesquisa2, frRegistro2)
    CONTROLES(ctlGrade, DataGrid1)
    CONTROLES(QPushButton, cmdPesquisaSelo1, cmdPesquisar, cmdPesquisaAto1, cmdPesquisaGrupo, cmdPesquisaSelo2, cmdGerarEstampa,
              btnRetornar, btnConfirmar)

    QString FLAG_TIPO_ATO;                                         ///< what a reused seal goes to: one of TipoAto
    void reutilizaEm(const QString &tipo, const Assento &assento); ///< shows the fields of the new charge for that record

private:
    void preparaControles();
    void montaTela();
    void escolheDestino();
    bool confereReutilizacao();
    void mostraCamposReutiliza();
    void aoCarregar() override;

    void pesquisa();
    void recusaSelo(const char *texto, Icone icone); ///< tells why the seal found will not do, and empties its field
    void esquece();                                  ///< drops the seal that was found, and all that depends on it
    bool achaNumero();                               ///< reads the typed seal
    void achaSelo1();
    void achaSelo2();
    enum class Ano { Digitado, Qualquer }; ///< of any year: the typed one is preferred, then the newest
    clsRegistros leSelo(const QString &numero, Ano ano);
    void mostraAto1(); ///< in a swap the clerk may correct it

    void confirma();
    void cancela();
    void estorna();
    void reutiliza();
    void troca();
    void geraEstampa();

    clsBaseRc base{Banco::FI};
    Modo modo = Modo::Cancela;
    clsRegistros RsSelo1, RsSelo2;
    EscolhaAto escolha;
};
