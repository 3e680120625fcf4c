#pragma once
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

/// The address book of registry offices.
class frmCartorios : public clsJanela {
public:
    static qint64 escolhe(QWidget *dono); ///< the code of the office that the clerk picks; 0: none

    frmCartorios();
    CONTROLES(QRadioButton, optCartorio, optCidade, optEstado)
    CONTROLES(QCheckBox, chkPosicao)
    CONTROLES(ctlGrade, BrowseCart)
    CONTROLES(ctlTexto, txtPesquisa, txtCodCart, txtNomeCart, txtEnderCart, txtBairroCart, txtCidadeCart, txtCepCart,
              txtCaixaPostal, txtNoOficial, txtNoSubstituto, txtNuTelefone, txtNuFax)
    CONTROLES(ctlCombo, cmbAtribuicao, cmbEstadoCartorio)
    CONTROLES(QPushButton, cmdLocalizar, cmdNovo, cmdAlterar, cmdExcluir, cmdConfirmar, cmdRetornar)

private:
    enum Modo { Consulta, Inclusao, Alteracao };
    struct Campo {
        const char *coluna;
        QWidget *controle;
    };
    void montaTela();
    void muda(Modo modo);
    void mostraLinha(); ///< the grid's office, for reading
    void Localiza();
    void AlimentaGrid(const QString &condicao, const QVariant &valor);
    void Inclui();
    void Altera();
    void Exclui();
    void Confirma();
    bool grava();
    QVariantMap naTela() const; ///< by the columns, for the database
    void mostraGravado();       ///< repeats the search and stands on the same office; without a search text, shows it alone
    void MostraCartorio();

    const QList<Campo> m_campos = {{"no_cartorio", txtNomeCart},
                                   {"ender_cartorio", txtEnderCart},
                                   {"bairro_cartorio", txtBairroCart},
                                   {"cidade_cartorio", txtCidadeCart},
                                   {"estado_cartorio", cmbEstadoCartorio},
                                   {"cep_cartorio", txtCepCart},
                                   {"cd_caixa_postal", txtCaixaPostal},
                                   {"oficial_cartorio", txtNoOficial},
                                   {"substituto_cartorio", txtNoSubstituto},
                                   {"telefone_cartorio", txtNuTelefone},
                                   {"fax_cartorio", txtNuFax}};
    Modo m_modo = Consulta;
    QVariantMap m_antes;   ///< naTela() when the office was shown
    bool m_pedido = false; ///< by another window; opened from the menu, the book is only kept up
    qint64 m_escolhido = 0;
    clsBaseRc base{Banco::RC};
};
