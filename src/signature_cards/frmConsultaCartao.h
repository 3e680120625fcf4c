#pragma once
#include "platform/clsJanela.h"

/// Finds a holder of a signature card and hands her to the window that asked.
class frmConsultaCartao : public clsJanela {
public:
    struct Escolhido {
        qint64 codigo = 0;       ///< 0: none
        QString nome, documento; ///< as the grid shows them
    };
    static qint64 F_lngCodCliente(QWidget *formPai); ///< with all that the window offers, for an order
    static qint64 PesquisaCliente(QWidget *formPai, bool bolHabIncluir);
    static Escolhido PesquisaEmpresa(QWidget *formPai);
    static Escolhido PesquisaFisica(QWidget *formPai);

    frmConsultaCartao();
    CONTROLES(QRadioButton, optFisica, optJurico, optTodos, optDtCadastro)
    CONTROLES(ctlTexto, txtFCL_NO_CLIENTE, txtCAR_NU_CARTAO)
    CONTROLES(QCheckBox, chkQualquerPosicao)
    CONTROLES(ctlMascara, mskFCL_CPF_CNPJ)
    CONTROLES(ctlData, mskDtIni, mskDtFim)
    CONTROLES(QLabel, lblCPF_CNPJ, lblCartao, lblRegistros)
    CONTROLES(ctlGrade, GridPesquisa)
    CONTROLES(QPushButton, cmdDtIni, cmdDtFim, cmdPesquisar, cmdLimpar, cmdSelecionar, cmdIncluir, cmdCancelar)

private:
    bool aoTeclar(QKeyEvent *tecla) override;
    Escolhido escolhe(const QString &legenda, QWidget *formPai);
    void configCPF_CNPJ();
    void LimparCampos();
    QString documento() const;
    QString tipoPedido() const; ///< "F", "J", or "" for both
    bool valida();
    void pesquisa();
    void PreencherGrid(const QStringList &condicoes, const QVariantList &valores);
    void seleciona();
    void inclui();

    bool m_porCnpj = false; ///< the mask that is shown
    QString m_soDoTipo;     ///< the caller takes no other kind, whatever the clerk searches by
    Escolhido m_escolhido;
};
