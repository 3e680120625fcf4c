#pragma once
#include "core/records/destinos.h"
#include "marriage/clsJanelaAnexa.h"
#include "reference/CamposPessoa.h"

/// A spouse's birth and earlier marriage, and the offices that are told of the new marriage. Its columns are those of CASAMENTO;
/// loading them looks the offices up.
class clsComunicacao : public clsJanelaAnexa {
public:
    void abre(const QString &nome, const QString &estadoCivil, QWidget *dono); ///< modal
    bool digitadoPorGravar() const override { return digitou({nascimento.ufNacional, casamento.ufNacional}); }
    void mostraNumeros(const QVariantMap &complemento); ///< of the communications, from CA_COMPLEMENTO
    /// Takes the records of a person whom a search has found. With `outra` they were somebody else's until now, and go.
    void recebe(const Pessoa &pessoa, bool outra);

    /// One of the two records.
    struct Assento {
        QGroupBox *quadro;
        QTabWidget *abas;
        ctlTexto *termo, *livro, *folha;
        ctlData *data, *dataImpressao;
        ctlTexto *codigo, *cartorio, *endereco, *cidade, *uf, *caixaPostal, *comunicacao;
        QPushButton *procura, *atualiza;
        ctlTexto *numeroNacional; ///< hidden: what is stored, also while the national list lacks that office
        ctlCombo *ufNacional, *cartorioNacional;
        ctlTextoLongo *detalhes;
        QString colunaComunicacao;
        QString procurado; ///< the code whose office is shown
    };
    Assento nascimento, casamento;
    ctlTexto *txtNome;
    CONTROLES(QPushButton, cmdRetornar)

protected:
    /// What is not named alike for groom and bride.
    struct Nomes {
        const char *janela, *quem; ///< "Noivo"
        const char *termo, *folha; ///< of the birth
        int primeiroIndice;        ///< in the names of the birth's controls; those of the marriage have the next one
        Comunicacao::Pessoa pessoa;
    };
    explicit clsComunicacao(const Nomes &nomes);

private:
    void criaCartorio(Assento &a, const Nomes &nomes, const Comunicacao::Destino &colunas);
    void ligaRegras(Assento &a);
    static QWidget *dispoe(const Assento &a, const QString &titulo);
    static CamposAssento camposDe(const Assento &a);
    static bool vazio(const Assento &a);
    static bool mostraCartorio(Assento &a, const char *semCartorio); ///< false: the address book lacks the code
    void Procura(Assento &a);
    static void mostraNacional(const Assento &a);
    static void releNacionais(const Assento &a); ///< the choice stays
    static void mostraDetalhes(const Assento &a);
};
