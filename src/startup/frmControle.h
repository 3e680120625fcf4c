#pragma once
#include "platform/clsJanela.h"
class clsRegistros;

/// Groups, users and the rights of each group.
class frmControle : public clsJanela {
public:
    frmControle();
    CONTROLES(QTabWidget, ssTabControle, ssAbaPermissoes)
    CONTROLES(ctlTexto, txtCodGrupo, txtNomeGrupo, txtNomeLogin, txtNomeCompleto, txtSenha1, txtSenha2, txtGrupoPermiss)
    CONTROLES(ctlCombo, cmbGrupo)
    CONTROLES(QCheckBox, chkNaIncluiNovo, chkNaAlteraRegistro, chkNaImpriLivro, chkNaImpriCertidao, chkNaGeraLog, chkNaCancela)
    CONTROLES(QCheckBox, chkCaIncluiNovo, chkCaEfetiva, chkCaValida, chkCaImpriLivro, chkCaImpriCertidao, chkCaAlteraRegistro,
              chkCaGeraLog, chkCaCancela, chkIncluiCa2Via, chkAlteraCa2Via)
    CONTROLES(QCheckBox, chkObIncluiNovo, chkObAlteraRegistro, chkObImpriLivro, chkObImpriCertidao, chkObGeraLog, chkObCancela)
    CONTROLES(QCheckBox, chkSiCriaUsuarios, chkLancaAutomatico, chkAlteraParamGlobal, chkLimpaBloqueio, chkVisualizaHistorico,
              chkModFinanceiro, chkGeraIbge)
    CONTROLES(QPushButton, cmdInclui, cmdConfirma, cmdExclui, cmdVisualiza, cmdCancela, Command1)

    enum Aba { Grupos, Usuarios, Permissoes };
    Aba aba() const { return Aba(ssTabControle->currentIndex()); }
    void recebe(const clsRegistros &linha); ///< the row on which frmControleBrowse stands
    bool ConfereSenha();

protected:
    void aoCarregar() override { muda(Consulta); }

private:
    enum Modo { Consulta, Inclusao, Alteracao };
    enum AbaDireitos { Nascimento, Casamento, Obito, Sistema };
    struct Direito {
        const char *coluna;
        QCheckBox *caixa;
        const char *legenda;
    };

    QLayout *montaDireitos(AbaDireitos pagina);
    const QList<QWidget *> &campos() const { return m_campos[aba()]; } ///< of the current tab, its key first
    QVariantMap linha() const;                                         ///< what they hold, for the database
    QVariantMap chave() const;
    void muda(Modo modo);
    void carregaGrupos();
    void comecaInclusao();
    void visualiza();
    void confirma();
    void exclui();
    bool recusa(const QString &motivo, const QString &titulo, Icone icone, QWidget *controle);
    bool valida();
    bool inclui(const QVariantMap &linha); ///< false: the key is taken
    bool altera(const QVariantMap &linha); ///< false: the row is gone
    /// Nothing: the database is as it was, and the clerk knows why.
    std::optional<bool> grava(const std::function<bool()> &escreve);

    const QList<QWidget *> m_campos[3] = {
        {txtCodGrupo, txtNomeGrupo}, {txtNomeLogin, txtNomeCompleto, txtSenha1, txtSenha2, cmbGrupo}, {txtGrupoPermiss}};
    const QList<QList<Direito>> m_direitos; ///< by the tabs that show them
    Modo m_modo = Consulta;
    QVariantMap m_antes; ///< linha() when the alteration began
};
