#pragma once
#include "core/records/Pessoa.h"
#include "reference/cartorios.h"

/// Where a window shows a record's place.
struct CamposAssento {
    QWidget *id{}, *termo{}, *livro{}, *folha{}, *data{};
    CamposCartorio cartorio{};
    QList<QWidget *> doCartorio{};             ///< what else names the office: emptied with it
    std::function<void(int)> mostraNacional{}; ///< shows the office of that number in the national list
};

/// What a window writes where the record knows the country of birth, but no nationality.
enum class PeloPais {
    Nada,
    Brasileira,        ///< the nationality as a noun, whatever the sex; a foreigner's stays as typed
    Brasileiro,        ///< "Brasileiro" or "Brasileira"; a foreigner's stays as typed
    BrasileiroOuVazio, ///< the same; a foreigner's is emptied
    BrasileiroOuPais,  ///< the same; a foreigner gets the country's name
};

/// Where a window shows a person. It lists the controls that it has, in this order; most take the value of the same name.
struct CamposPessoa {
    QWidget *nome{}, *copiaDoNome{}, *nomeAdotado{};
    QWidget *sexo{}, *artigo{}; ///< the latter takes "o" or "a"
    QWidget *falecido{}, *situacao{}, *estadoCivil{};
    QWidget *nascimento{}, *hora{}, *local{};
    QWidget *idade{}, *tipoIdade{};
    const char *anos = "anos"; ///< as the list tipoIdade calls them
    QWidget *natural{}, *ufNatural{}, *distrito{};
    QWidget *nacionalidade{};
    PeloPais peloPais = PeloPais::Nada;
    QWidget *profissao{}, *grau{}, *cor{};
    QWidget *endereco{}, *enderecoComBairro{}, *bairro{}, *cidade{}, *uf{}, *paisResidencia{}, *cep{}, *telefone{};
    QWidget *documento{}, *documento2{}, *trabalho{}, *telefoneTrabalho{};
    QWidget *casados{}, *certidaoCasamento{}, *declarante{}, *testemunhas{};
    CamposAssento assento{}; ///< the chosen record, of whichever book
    CamposAssento assentoNascimento{}, assentoCasamento{};
    Parente<CamposPessoa> pai{}, mae{}, conjuge{};
    QList<QWidget *> outros{}; ///< hers too, though no record fills them
};

/// What the record does not say stays as the clerk typed it. But when a name gives way to another one, or a record to another,
/// all controls of that person and her relatives are emptied first. Ages count at the event that the window registers; until
/// its date is typed, and without one, today. While the address book lacks our own office, the clerk picks it. The place of a
/// birth that stands there stays whole, unless she was found in that birth.
void preenchePessoa(const CamposPessoa &campos, const Pessoa &pessoa, const ctlMascara *dataDoEvento = nullptr);
/// Empties where her birth and her marriage stand, with their offices.
void esqueceAssentos(const CamposPessoa &campos);
/// Whether the controls hold somebody else than the person who is handed over, and so would be emptied.
bool mostraOutra(const CamposPessoa &campos, const Pessoa &pessoa);
