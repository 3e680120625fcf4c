#include "marriage/papers/filiacao.h"

// Of a parent who is not known to be alive, dead or missing, only names and birthplaces are told.

namespace {
const QString eleNascido = "[ ele nascido em {pai.nascimento}]", elaNascida = "[, ela nascida em {mae.nascimento}]";
const QString cidadeDele = "[pai.cidade? {pai.cidade}-{pai.uf}]", cidadeDela = "[mae.cidade? {mae.cidade}-{mae.uf}]";
const QString casasSeparadas = " ele residente em {pai.endereco}" + cidadeDele + " e ela em {mae.endereco}" + cidadeDela;
const QString eleReside = "[ ele reside em {pai.cidade}][ com {pai.idade} anos]";
const QString eleOndeElaMorreu = "[, ele com {pai.idade} anos ][ residente em {pai.cidade}]";
const QString elaViuva = "[eleMorreuOndeElaMora? onde ela reside [com {mae.idade} anos./]"
                         "|[mae.idade|mae.cidade? e ela[ com {mae.idade} anos][ residente em {mae.cidade}]]]";
const QString soEleSumido = " ele de paradeiro ignorado "
                            "[mae.cidade|mae.idade? e ela[ residente em {mae.cidade}][ com {mae.idade} anos ]]";
const QString idades = "[mesmaIdade?[ ambos com {pai.idade} anos./]|[pai.idade mae.idade? com {pai.idade} e  {mae.idade} anos  "
                       "respectivamente./ |[ ele com {pai.idade} anos ][ ela com {mae.idade} anos ]]]";
const QString idadesDaNoiva = QString(idades).replace(" e  {mae.idade}", " e {mae.idade}");

const Trechos nomesDoCasal = {
    {"", "{pai.nome} e {mae.nome}, "},
    {"mesmoBerco", "[ naturais de {pai.berco}]"},
    {"!mesmoBerco", "[ naturais, ele de {pai.berco} e ela de {mae.berco} ]"},
};

const Casos soUmDoNoivo = {
    {"pai.nome",
     {{"", "{pai.nome}"},
      {"pai.berco", ", [!pai.naturalizado?natural de ]{pai.berco}"},
      {"pai.situacao=vivo",
       ", residente em {pai.endereco}[pai.cidade?, {pai.cidade}-{pai.uf}][ com {pai.idade} anos./][ nascido em "
       "{pai.nascimento}]"},
      {"pai.situacao=falecido", ", falecido em {pai.onde}[, {pai.quando}]"},
      {"pai.situacao=desaparecido", ", de paradeiro ignorado./"}}},
    {"mae.nome",
     {{"", "{mae.nome}"},
      {"mae.berco", ", [!mae.naturalizado?natural de ]{mae.berco}"},
      {"mae.situacao=vivo",
       ", residente em {mae.endereco}[mae.cidade?, {mae.cidade}-{mae.uf}][ com {mae.idade} anos./][ nascida em "
       "{mae.nascimento}]"},
      {"mae.situacao=falecido", ", falecida em {mae.onde}[, {mae.quando}]"},
      {"mae.situacao=desaparecido", ", de paradeiro ignorado./"}}},
};

const Casos paisDoNoivo = {
    {"pai.situacao=vivo mae.situacao=vivo",
     {{"mesmaCasa", " residentes {pai.endereco}[pai.cidade? em  {pai.cidade}-{pai.uf}]"},
      {"!mesmaCasa", casasSeparadas},
      {"", idades + eleNascido + elaNascida}}},
    {"pai.situacao=vivo mae.situacao=falecido",
     {{"elaMorreuOndeEleMora", eleOndeElaMorreu + " onde ela faleceu [, {mae.quando}]"},
      {"!elaMorreuOndeEleMora", eleReside + " e ela falecida [ em {mae.onde}][, {mae.quando}]"},
      {"", eleNascido}}},
    {"pai.situacao=vivo mae.situacao=desaparecido",
     {{"", eleReside + "[, nascido em {pai.nascimento}] e ela de paradeiro ignorado./"}}},
    {"pai.situacao=falecido mae.situacao=vivo",
     {{"", " ele falecido [pai.morteDatada? dia {pai.tempo}|[ {pai.quando}]][pai.onde? em {pai.onde}[ {pai.ufOnde}]]"},
      {"", elaViuva + eleNascido + elaNascida}}},
    {"pai.situacao=falecido mae.situacao=falecido",
     {{"mesmoTempo mesmoOnde", " falecidos [ em {pai.onde}][ {pai.quando}]"},
      {"mesmoTempo !mesmoOnde", " falecidos [ {pai.quando}][ ele em {pai.onde}][ e ela em {mae.onde}]"},
      {"!mesmoTempo mesmoOnde", " falecidos [ em {pai.onde}][ ele {pai.quando}][ e ela {mae.quando}]"},
      {"!mesmoTempo !mesmoOnde",
       " ele falecido[ em {pai.onde}][ {pai.quando}] e ela[mae.onde|mae.tempo?[ em {mae.onde}][ {mae.quando}]| falecida]"}}},
    {"pai.situacao=falecido mae.situacao=desaparecido",
     {{"", " ele falecido[ em {pai.onde}][ {pai.quando}] e ela de paradeiro ignorado "}}},
    {"pai.situacao=desaparecido mae.situacao=vivo", {{"", soEleSumido + "[, nascida em {mae.nascimento}]"}}},
    {"pai.situacao=desaparecido mae.situacao=falecido", {{"", " ele de paradeiro ignorado e ela falecida "}}},
    {"pai.situacao=desaparecido mae.situacao=desaparecido", {{"", " ambos de paradeiro ignorado./ "}}},
};

const Casos soUmDaNoiva = {
    {"pai.nome",
     {{"", "{pai.nome}"},
      {"pai.berco", "[pai.naturalizado? |, natural de ]{pai.berco}"},
      {"pai.situacao=vivo", ", residente em {pai.endereco}" + cidadeDele + "[ com {pai.idade} anos./]"},
      {"pai.situacao=falecido pai.onde", ", falecido em {pai.onde}[, {pai.quando}]"},
      {"pai.situacao=desaparecido", ", de paradeiro ignorado./"}}},
    {"mae.nome",
     {{"", "{mae.nome}[, nascida em {mae.nascimento} ]"},
      {"mae.berco", ", [!mae.naturalizado?natural de ]{mae.berco}"},
      {"mae.situacao=vivo", ", residente em {mae.endereco}" + cidadeDela + "[ com {mae.idade} anos./]"},
      {"mae.situacao=falecido mae.onde", ", falecida em {mae.onde}[, {mae.quando}]"},
      {"mae.situacao=desaparecido", ", de paradeiro ignorado./"}}},
};

const Casos paisDaNoiva = {
    {"pai.situacao=vivo mae.situacao=vivo",
     {{"mesmaCasa", " residentes {pai.endereco}[pai.cidade? em {pai.cidade}-{pai.uf}]"},
      {"!mesmaCasa", casasSeparadas},
      {"", idadesDaNoiva + eleNascido + elaNascida}}},
    {"pai.situacao=vivo mae.situacao=falecido elaMorreuOndeEleMora",
     {{"", eleOndeElaMorreu + " onde ela faleceu[, {mae.quando}]" + eleNascido + elaNascida}}},
    {"pai.situacao=vivo mae.situacao=falecido",
     {{"", eleReside + "[, nascido em {pai.nascimento}] e ela falecida [em {mae.onde}]"},
      {"mae.onde mae.tempo", "[mae.morteDatada?, no dia |, há  ]{mae.tempo}"}}},
    {"pai.situacao=vivo mae.situacao=desaparecido", {{"", eleReside + " e ela de paradeiro ignorado./"}}},
    {"pai.situacao=falecido mae.situacao=vivo",
     {{"", " ele falecido [pai.onde?em {pai.onde} {pai.ufOnde}]" + elaViuva + elaNascida}}},
    {"pai.situacao=falecido mae.situacao=falecido",
     {{"", " falecidos "},
      {"mesmoTempo mesmoOnde", "[ em {pai.onde}][ {pai.quando}]"},
      {"mesmoTempo !mesmoOnde", "[ {pai.quando}][ ele em {pai.onde}][ e ela em {mae.onde}]"},
      {"!mesmoTempo mesmoOnde", "[ em {pai.onde}][ ele {pai.quando}][ e ela , {mae.quando}]"},
      {"!mesmoTempo !mesmoOnde",
       " ele falecido [ em {pai.onde}][, {pai.quando}][mae.onde|mae.tempo? e ela[ em {mae.onde}][, {mae.quando}]]"}}},
    {"pai.situacao=falecido mae.situacao=desaparecido",
     {{"", " ele falecido [ em {pai.onde}][, {pai.quando}] e ela de paradeiro ignorado "}}},
    {"pai.situacao=desaparecido mae.situacao=vivo", {{"", soEleSumido}}},
    {"pai.situacao=desaparecido mae.situacao=falecido", {{"", " ele de paradeiro ignorado e ela falecida "}}},
    {"pai.situacao=desaparecido mae.situacao=desaparecido", {{"", " ambos de paradeiro ignorado./ "}}},
};
} // namespace

QString filiacaoNoTermo(const Valores &v)
{
    const bool ele = vale("ele", v);
    if (vale("paisIgnorados", v)) return ele ? "filho de PAIS IGNORADOS./" : "filha de PAIS IGNORADOS./";
    const Trechos pais = vale("pai.nome mae.nome", v) ? nomesDoCasal + primeiroCaso(ele ? paisDoNoivo : paisDaNoiva, v)
                                                      : primeiroCaso(ele ? soUmDoNoivo : soUmDaNoiva, v);
    return (ele ? "filho de " : "filha de ") + frase(pais, v);
}
