#pragma once
#include "platform/clsJanela.h"
#include "platform/clsTransacao.h"
#include <optional>

/// A father, mother or spouse, who is described like the person herself; or nobody.
template <class T>
class Parente {
public:
    Parente() = default;
    Parente(T alguem) : m_alguem(std::make_shared<const T>(std::move(alguem))) {}
    explicit operator bool() const { return bool(m_alguem); }
    const T &operator*() const { return *m_alguem; }
    const T *operator->() const { return m_alguem.get(); }

private:
    std::shared_ptr<const T> m_alguem;
};

/// What a record says, as a control shows it. Nothing: it does not say. "": it says that there is none.
using Informado = std::optional<QString>;

/// A record's place in its book.
struct Assento {
    qint64 id = 0; ///< 0: it is no record of ours
    Informado termo, livro, folha, data;
    qint64 cartorio = 0; ///< who holds it, in the address book of offices; 0: unknown
    qint64 nacional = 0; ///< the same by its number in the national list
};

/// Somebody whom a search has found, whichever book she comes from.
struct Pessoa {
    Banco livro = Banco::NA;                                    ///< in which she was found
    Assento assento;                                            ///< the record that the clerk chose there
    std::optional<Assento> assentoNascimento, assentoCasamento; ///< the former also as her marriage tells it

    Informado nome, nomeAdotado;
    Informado nomeAnterior; ///< of a spouse: the one that her birth tells
    Informado sexo;         ///< "Masculino" or "Feminino"
    Informado estadoCivil;  ///< "casada", "solteiro" ...
    Informado falecido;     ///< as a tick takes it
    Informado situacao;     ///< "Vivo", "Falecida", "Desaparecido"
    Informado nascimento, hora, local;
    Informado natural, ufNatural, distrito, paisNatal;
    Informado nacionalidade, profissao, grau, cor;
    Informado endereco, bairro, cidade, uf, paisResidencia, cep, telefone;
    Informado documento, documento2, trabalho, telefoneTrabalho;
    Informado casados;                 ///< of a mother: "Sim" when she is married to the father
    Informado certidaoCasamento;       ///< of a mother: where that marriage is registered
    QString anotacoes;                 ///< of a child: what the clerk took over from her parents' marriage
    Informado declarante, testemunhas; ///< of her birth
    Parente<Pessoa> pai, mae, conjuge;
};

/// A search from which other windows take a person.
class clsFontePessoas : public clsJanela {
public:
    using clsJanela::clsJanela;
    virtual std::optional<Pessoa> escolhe(const QString &codigo, QWidget *dono) = 0;
};

/// The clerk looks for a record in a book and confirms it. The code says who is wanted and what she is asked: "NAPAI", "ANAS"
/// and the others of search/entregas.cpp. Nothing: she chose nobody.
std::optional<Pessoa> pesquisaPessoa(Banco livro, const QString &codigo, QWidget *dono);
