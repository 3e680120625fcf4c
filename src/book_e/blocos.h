#pragma once
#include "book_e/clsJanelaLivroE.h"
#include "reference/CamposPessoa.h"

// Groups of controls that several book E windows have. The window declares the controls, under their names, and hands them over.

Ligacoes comoTexto(const QList<std::pair<const char *, QWidget *>> &colunas); ///< all of Forma::Texto
void ligaCidade(ctlTexto *cidade, ctlTexto *uf);                              ///< with its list on F2
void ligaProfissao(ctlTexto *profissao);                                      ///< with its list on F2
void ligaCpf(ctlMascara *cpf);
bool cpfIncompleto(const ctlMascara *cpf); ///< false also for an empty one
inline constexpr const char *erroNoCpf = "Erro no C.P.F.";
// These limit typing only: a longer stored text stays whole.
void limita(const QList<ctlTexto *> &caixas, int letras);
void limitaDigitos(ctlTexto *caixa, int digitos);
/// The button beside a name, which F2 in the name presses too: Enter passes it by.
void ligaPesquisa(clsJanela *janela, QPushButton *botao, ctlTexto *nome, const QString &dica, const clsJanela::Faz &pesquisa);
void semSinais(clsJanela *janela, ctlTexto *caixa, const QString &sinais); ///< removes these characters whenever its text changes

/// A father or a mother.
struct BlocoGenitor {
    enum Quem { Pai, Mae };
    Quem quem;
    ctlTexto *nome, *profissao, *nacionalidade, *endereco, *cidade, *uf;
    ctlMascara *cpf; ///< may be missing
    QPushButton *pesquisa;
    ctlTexto *natural = nullptr, *ufNatural = nullptr; ///< the window binds their columns

    /// `codigo` asks the searches for this parent, "EMAPAI"; `campos` takes the person found.
    void liga(clsJanela *janela, const QString &codigo, const CamposPessoa &campos) const;
    QLayout *tela() const; ///< the state of residence comes last
    CamposPessoa pessoa() const;
    Ligacoes colunas() const; ///< NOPAI, PROFISSAO_PAI, NACIONALIDADE_PAI, ENDERECO_PAI, CIDADE_PAI, UF_PAI, CPF_PAI
    QList<CodigoLivroE> codigos() const;
    QList<std::pair<QWidget *, QString>> propostas() const; ///< nationality and state
};
void perguntaEnderecoDaMae(clsJanelaLivroE *janela, const BlocoGenitor &pai, const BlocoGenitor &mae);

/// Another office, and the record that it holds.
struct BlocoCartorio {
    ctlTexto *termo, *livro, *folha;
    ctlData *data;
    ctlTexto *codigo;
    QPushButton *botao; ///< "...": takes the office of the typed code, or lets the clerk pick one
    ctlTexto *nome, *endereco, *cidade, *uf, *caixaPostal;

    void liga(clsJanela *janela) const;
    QLayout *tela() const;                                         ///< from the term to the state
    QLayout *telaRegistro(const QString &rotuloData) const;        ///< its first line
    QLayout *telaCartorio(const char *sobreONome = nullptr) const; ///< and the others
    /// The moves out of the block. The button's waits while the office has no name: she may have to type it.
    QList<Salto> saltos(QWidget *destino) const;
    CamposCartorio campos() const;
    /// The window's names for the columns of term, book, page, date, code, name, address, city and state.
    Ligacoes colunas(const std::array<const char *, 9> &nomes) const;
};

/// Who brings the foreign document.
struct BlocoApresentante {
    ctlTexto *nome, *rg, *cpf, *endereco, *cidade, *uf;

    void liga() const;
    QLayout *tela() const; ///< the state comes last
    Ligacoes colunas() const;
};

/// A sex, whose choice gives the words of the civil status and, where there is one, of the nationality.
struct BlocoSexo {
    ctlCombo *sexo, *estadoCivil;
    QStringList masculino, feminino; ///< whole lists, with their blank entries
    QStringList semSexo = {" "};
    ctlTexto *nacionalidade = nullptr;

    void liga(clsJanela *janela) const; ///< an empty list of sexes gets "", "Masculino" and "Feminino"
};
/// With the words of the judicial acts, whose lists differ in one letter: "Separado judicialmente", "Separado Judicialmente".
BlocoSexo sexoDosAtos(ctlCombo *sexo, ctlCombo *estadoCivil, const QString &judicialmente = "Judicialmente");
