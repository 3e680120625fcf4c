#pragma once
#include <QString>

// Codes of the state's fee table that have rules of their own.
constexpr int atoBusca = 6;          ///< in a group the only act that counts the occurrences
constexpr int atoProcessamento = 13; ///< data processing: it goes along with the other acts of a group
constexpr int atoReconhecimento = 17, atoAutenticacao = 18;
constexpr int atoCertidaoGratuita = 77; ///< free by law
constexpr int grupoReconhecimento = 1, grupoAutenticacao = 2, grupoCertidaoGratuita = 78;
constexpr int grupoEditalDeFora = 62, grupoEditalDeForaAntigo = 1230;

/// The part of the fee table that an act stands in: SE_ATOS.TABELA.
enum TabelaDeAtos { tabelaComum = 3, tabelaNotas = 7, tabelaRegistroCivil = 9 };

/// Whose acts and groups are offered.
enum class Servico { Todos, RegistroCivil, Notas };

inline TabelaDeAtos tabelaDe(Servico servico) { return servico == Servico::Notas ? tabelaNotas : tabelaRegistroCivil; }

/// As groups and seals store it; empty for all.
inline QString siglaDe(Servico servico)
{
    if (servico == Servico::Todos) return "";
    return servico == Servico::Notas ? "TN" : "RCPN";
}
