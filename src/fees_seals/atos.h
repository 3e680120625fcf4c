#pragma once
#include <QString>

// Codes of the state's fee table that have rules of their own.
constexpr int atoBusca = 6;          ///< in a group the only act that counts the occurrences
constexpr int atoProcessamento = 13; ///< data processing: it goes along with the other acts of a group
constexpr int atoReconhecimento = 17, atoAutenticacao = 18;
constexpr int atoHabilitacao = 61, atoHabilitacaoForaDoCartorio = 66;
constexpr int atoCertidaoGratuita = 77; ///< free by law
constexpr int primeiraGratuidade = 80;  ///< from here on the rows without a table are the reasons for a free act
constexpr int grupoReconhecimento = 1, grupoAutenticacao = 2, grupoCertidaoGratuita = 78;
constexpr int grupoEditalDeFora = 62, grupoEditalDeForaAntigo = 1230;

/// Deeds by their codes, up to before `fim`. The first kind has no declared value.
struct Escrituras {
    int primeira, fim;
    bool contem(qint64 codigo) const { return codigo >= primeira && codigo < fim; }
    bool comValor(qint64 codigo) const { return contem(codigo) && codigo != primeira; }
};
constexpr Escrituras atosDeEscritura{20, 55}, gruposDeEscritura{4, 40};

/// The court's own codes, in CD_CORREGEDORIA. Several acts may share one.
namespace Corregedoria {
constexpr const char *reconhecimento = "16", *escrituraSemValor = "19", *escrituraComValor = "20";
}

/// What a reused seal goes to.
namespace TipoAto {
constexpr const char *nascimento = "NA", *casamento = "CA", *obito = "OB", *notas = "TN";
}

/// The part of the fee table that an act stands in: SE_ATOS.TABELA.
enum TabelaDeAtos { tabelaGratuidades = 0, tabelaComum = 3, tabelaNotas = 7, tabelaRegistroCivil = 9 };

/// Whose acts and groups are offered.
enum class Servico { Todos, RegistroCivil, Notas };

inline TabelaDeAtos tabelaDe(Servico servico) { return servico == Servico::Notas ? tabelaNotas : tabelaRegistroCivil; }

/// As groups and seals store it; empty for all.
inline QString siglaDe(Servico servico)
{
    if (servico == Servico::Todos) return "";
    return servico == Servico::Notas ? "TN" : "RCPN";
}
