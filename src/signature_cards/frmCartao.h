#pragma once
#include "core/records/ligacao.h"
#include "core/windows/clsJanelaModos.h"
#include "platform/ctlImagem.h"
#include <QGroupBox>

/// A holder on one tab; on the other a person's signature card with its image.
class frmCartao : public clsJanelaModos {
public:
    static qint64 CadastrarCliente(QWidget *dono); ///< one new holder and her card; 0 when none was stored

    frmCartao();
    void CarregaValores(qint64 codigo); ///< and back to browsing

    CONTROLES(QTabWidget, sstCliente)
    CONTROLES(QGroupBox, fmeDados, fmeFisica, fmeJuridica, fmeDadosComp, fmeEnder)
    CONTROLES(QRadioButton, optFisica, optJuridica)
    CONTROLES(ctlTexto, txtFCL_NO_CLIENTE, txtFCL_DOCUMENTO_CLIENTE, txtFCL_INSCRICAO_ESTADUAL, txtCLI_DE_PROFISSAO,
              txtFCL_NOME_CONJUGUE, txtFCL_NATURAL, txtFCL_PAI, txtFCL_MAE, txtFCL_ENDERECO, txtFCL_NUMERO, txtCLI_DE_BAIRRO,
              txtCLI_COMPLEMENTO, txtCLI_DE_CIDADE, txtCLI_CO_NACIONALIDADE, txtCAR_CAMINHO_IMAGEM)
    CONTROLES(ctlData, medFCL_DT_CADASTRO, MskDataEmisRG, medCLI_DT_NASCIMENTO, medCAR_DT_CADASTRO)
    CONTROLES(ctlMascara, medFCL_CPF, medFCL_CNPJ, mskFCL_CEP)
    CONTROLES(ctlCombo, cboFCL_TIPO_DOC, cmbEmissIdentidade, cmbUFRG, cmbCLI_SEXO, cmbCLI_ESTADO_CIVIL, cboFCL_REGIME_CASAMENTO,
              cmbCLI_CO_ESTADO, cmbZoom)
    CONTROLES(ctlNumero, txtCAR_NU_CARTAO)
    CONTROLES(QCheckBox, chkCAR_CANCELADO, chkCAR_SINAL_PUBLICO)
    CONTROLES(QLabel, lblCliente, lblFCL_REGIME_CASAMENTO, lblNumeroCartao)
    CONTROLES(QPushButton, cmdPesqNac, cmdAutoNumeracao, cmdPathImagem, cmdImporta, cmdAlterarImagem, cmdExcluirImg, cmdTela)
    CONTROLES(ctlImagem, imgX)

private:
    enum Aba { AbaCliente, AbaCartao };

    // frmCartao.cpp: the modes
    void aoCarregar() override;
    void aoAbrir() override;
    bool eventFilter(QObject *controle, QEvent *evento) override;
    bool noCartao() const { return sstCliente->currentIndex() == AbaCartao; }
    void muda(Modo modo);
    void HabilitaCampos();
    void pesquisa();
    void IncluirRegistro();
    void AlterarRegistro();
    void CancelarRegistro();

    // frmCartao_tela.cpp
    QLayout *montaCliente();
    QLayout *montaCartao();

    // frmCartao_cliente.cpp
    void ligaCliente();
    void encheListas();
    void mostraEstadosCivis();
    void mostraRegime();
    void trocaTipo();
    void limpaTipos();
    void limpaCliente();
    void mostraCliente(const QVariantMap &cliente);
    QVariantMap clienteNaTela() const;
    bool validaDadosCliente();
    void ConfirmarRegistroCliente();
    void ExcluirRegistroCliente();

    // frmCartao_cartao.cpp
    void ligaCartao();
    bool aoTeclar(QKeyEvent *tecla) override; ///< "+" in the number presses its button
    qint64 cartao() const { return txtCAR_NU_CARTAO->texto().toLongLong(); }
    void limpaCartao();
    void CarregaCartao();
    bool validaDadosCartao();
    void ConfirmarRegistroCartao();
    void ofereceEtiqueta();
    void ExcluirRegistroCartao();
    void AdquirirImagem();
    void ImportarImagem(const char *titulo, bool levaArquivo);
    void recebeImagem(const QByteArray &imagem, const QString &origem);
    void ExcluirImagem();

    const Ligacoes m_titular = {{"FCL_NO_CLIENTE", txtFCL_NO_CLIENTE, Forma::Texto},
                                {"FCL_DT_CADASTRO", medFCL_DT_CADASTRO, Forma::Data},
                                {"FLC_UF_RG", cmbUFRG, Forma::Texto},
                                {"FLC_data_emiss_rg", MskDataEmisRG, Forma::Data}};
    /// What a change between person and company empties. The marital status stands before the regime, which depends on it.
    const Ligacoes m_doTipo = {{"FCL_CPF", medFCL_CPF, Forma::Texto},
                               {"FCL_TIPO_DOC", cboFCL_TIPO_DOC, Forma::Texto},
                               {"FCL_DOCUMENTO_CLIENTE", txtFCL_DOCUMENTO_CLIENTE, Forma::Texto},
                               {"FCL_DATA_NASCIMENTO", medCLI_DT_NASCIMENTO, Forma::Data},
                               {"FCL_NACIONALIDADE", txtCLI_CO_NACIONALIDADE, Forma::Texto},
                               {"FCL_PROFISSAO", txtCLI_DE_PROFISSAO, Forma::Texto},
                               {"FCL_ESTADOCIVIL", cmbCLI_ESTADO_CIVIL, Forma::Texto},
                               {"FCL_REGIME_CASAMENTO", cboFCL_REGIME_CASAMENTO, Forma::Texto},
                               {"FCL_NOME_CONJUGUE", txtFCL_NOME_CONJUGUE, Forma::Texto},
                               {"FCL_NATURAL", txtFCL_NATURAL, Forma::Texto},
                               {"FCL_PAI", txtFCL_PAI, Forma::Texto},
                               {"FCL_MAE", txtFCL_MAE, Forma::Texto},
                               {"FCL_ENDERECO", txtFCL_ENDERECO, Forma::Texto},
                               {"FCL_NUMERO", txtFCL_NUMERO, Forma::Texto},
                               {"FCL_BAIRRO", txtCLI_DE_BAIRRO, Forma::Texto},
                               {"FCL_COMPLEMENTO", txtCLI_COMPLEMENTO, Forma::Texto},
                               {"FCL_CIDADE", txtCLI_DE_CIDADE, Forma::Texto},
                               {"FCL_CEP", mskFCL_CEP, Forma::Texto},
                               {"FCL_UF", cmbCLI_CO_ESTADO, Forma::Texto},
                               {"FCL_CNPJ", medFCL_CNPJ, Forma::Texto},
                               {"FCL_INSCRICAO_ESTADUAL", txtFCL_INSCRICAO_ESTADUAL, Forma::Texto}};
    const Ligacoes m_cartao = {{"CAR_DT_CADASTRO", medCAR_DT_CADASTRO, Forma::Data},
                               {"CAR_CANCELADO", chkCAR_CANCELADO, Forma::SN},
                               {"CAR_SINAL_PUBLICO", chkCAR_SINAL_PUBLICO, Forma::SN}};

    qint64 lngCodCliente = 0, lngCodClienteAnterior = 0;
    bool bolCadastrarCliente = false;
    QVariantMap m_antes;      ///< of the tab that is being altered
    QStringList m_estados;    ///< of addresses
    QString m_pastaImagens;   ///< without its drive
    QByteArray m_imagemNova;  ///< waits in the viewer until its new card is stored
    QString m_origemDaImagem; ///< its file, when that goes once it is stored
    Qt::FocusReason m_motivoDaSaida = Qt::OtherFocusReason;
};
