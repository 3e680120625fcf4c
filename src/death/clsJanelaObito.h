#pragma once
#include "annotations/ListaAverbacoes.h"
#include "core/records/clsJanelaTermo.h"
#include "core/records/ligacao.h"
#include "death/obito.h"
#include "fees_seals/ListaSelos.h"
#include "security_paper/papel.h"

struct CamposPessoa;
struct Pessoa;

/// What the death window and the simplified one share: what every certificate says, its seals and annotations, and the way from
/// the fields into the database.
class clsJanelaObito : public clsJanelaTermo {
public:
    CONTROLES(ctlTexto, txtNuGuia)
    CONTROLES(ctlCombo, cmbTipoObito, cmbSemDeclaracao)
    CONTROLES(ctlData, txtDtCadastro, txtDtNascimento, txtDtFalecimento)

    CONTROLES(ctlTexto, txtNoConjuge, txtIdadePessoa, txtProfissPessoa, txtNoCidade, txtNoEstado, txtEnderPessoa,
              txtCidadeResPessoa, txtEstadoResPessoa, txtPai, txtMae, txtNoDeclarante)
    CONTROLES(ctlCombo, cmbSexo, cmbCor, cmbEstCivilPessoa, cmbTipoIdade)

    CONTROLES(ctlMascara, txtHoraFalecimento)
    CONTROLES(ctlTexto, txtNoLocalFalecimento, txtCidadeFale, txtUfFale, txtLocalSepultamento, txtMedico, txtCrmMedico,
              txtCausaMorte1, txtCausaMorte2, txtCausaMorte3, txtCausaMorte4)
    CONTROLES(ctlTextoLongo, txtResumo, txtObs)

    CONTROLES(ctlLista, lstDO)
    CONTROLES(QPushButton, cmdPesquisa, cmdConfirma, cmdRetorna, cmdCertidao)

    using clsJanela::carrega;
    bool carrega(qint64 id); ///< a stored record, to be altered; false: there is none
    bool digitadoPorGravar() const override { return digitou({txtTextoAvb}); }

protected:
    clsJanelaObito(const char *nome, const QString &legenda);
    /// A corrected book gets them, too: the index would miss a death in book "12" among those of "12 C".
    QString letrasDoLivro() const override { return mudou(txtNuLivro) ? ::letrasDoLivro(tipo()) : QString(); }

    Ob::Tipo tipo() const { return Ob::Tipo(cmbTipoObito->indice()); }
    Ob::Sexo sexo() const { return Ob::Sexo(cmbSexo->indice()); }
    /// The row of OBITO as it is stored, or as it is typed while the term is new. Scans go by it: a place that is being corrected
    /// may never be stored.
    QVariantMap comoGravado() const;
    /// Whether the field differs from what was loaded. Rules fill other fields only from one that the clerk has changed.
    bool mudou(const QWidget *campo) const override;
    void liga(const Tabelas &outras);            ///< the columns that a window has beside the shared ones
    void preparada() { m_inicial = digitado(); } ///< what stands in the fields now was not typed
    static void cidadeNoF2(ctlTexto *cidade, ctlTexto *estado);

    virtual TabelasRegistro digitado() const { return valores(m_tabelas); }
    virtual void mostra(const Obito &obito); ///< its dates and hour have been fitted to the masks
    using clsJanela::mostra;
    void ajustaBotoes() override;
    virtual bool podeGravar() const; ///< by the group's rights

    virtual CamposPessoa camposDoFalecido() const;
    virtual void recebe(const Pessoa &falecido); ///< fills the fields from the birth or marriage that a search found
    virtual void aoEscolherSexo();

    virtual bool Valida();                                              ///< false after the clerk has read all that is wrong
    virtual bool confirmado() = 0;                                      ///< asks the clerk whether to store it
    virtual bool grava(Obito &obito, const TabelasRegistro &antes) = 0; ///< includes one that has no key, else alters it
    virtual void incluido(AcaoRegistro) {}                              ///< after "Confirma" has included a record in that mode

    /// All that is checked, told and asked before a certificate; false: it stops here.
    bool podeCertificar(PapelSeguranca::Via via);
    bool temLugar() const; ///< else the clerk is told what is blank
    void imprimePorModelo();
    void imprimeGravado(const std::function<void(const Obito &)> &trabalho); ///< asks for the printer first

    ListaSelos selos;
    ListaAverbacoes averbacoes;

private:
    void medeCampos();
    void ligaRegistro();
    void ligaPessoa();
    void calculaIdade();
    bool sabido(const QWidget *campo) const; ///< the clerk has typed it, or the stored death says it
    /// What was found, without what is known better here: an old marriage tells how somebody lived then.
    Pessoa semOSabido(const CamposPessoa &campos, Pessoa pessoa) const;
    void gravado(Obito obito); ///< shows what stands in the database now
    bool armazena();
    void Confirma();
    void Retorna();

    Tabelas m_tabelas;
    TabelasRegistro m_inicial;                  ///< the fields as they were prepared, loaded or stored
    std::pair<QDate, QDate> m_datasDaIdade;     ///< of birth and death, to which the age on the screen belongs
    QHash<const QWidget *, QString> m_trazidos; ///< what the searches brought since the last store
};
