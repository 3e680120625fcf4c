#include "marriage/filiacao.h"

// A parent's situation is 1 alive, 2 dead, 3 missing. With another one, only names and birthplaces are told.

namespace {
const QString eleNascido = "[ ele nascido em {pai.nascimento}]", elaNascida = "[, ela nascida em {mae.nascimento}]";
const QString cidadeDele = "[pai.cidade? {pai.cidade}-{pai.uf}]", cidadeDela = "[mae.cidade? {mae.cidade}-{mae.uf}]";
const QString casasSeparadas = " ele residente em {pai.endereco}" + cidadeDele + " e ela em {mae.endereco}" + cidadeDela;
const QString eleReside = "[ ele reside em {pai.cidade}][ com {pai.idade} anos]";
const QString eleOndeElaMorreu = "[, ele com {pai.idade} anos ][ residente em {pai.cidade}]";
const QString elaViuva = "[eleMorreuOndeElaMora? onde ela reside [com {mae.idade} anos./]"
                         "|[ e ela com {mae.idade} anos][ residente em {mae.cidade}]]";
const QString soEleSumido = " ele de paradeiro ignorado [ e ela residente em {mae.cidade}][ com {mae.idade} anos ]";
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
      {"pai.situacao=1", ", residente em {pai.endereco}[pai.cidade?, {pai.cidade}-{pai.uf}][ com {pai.idade} anos./][ nascido em "
                         "{pai.nascimento}]"},
      {"pai.situacao=2", ", falecido em {pai.onde}[, {pai.quando}]"},
      {"pai.situacao=3", ", de paradeiro ignorado./"}}},
    {"mae.nome",
     {{"", "{mae.nome}"},
      {"mae.berco", ", [!mae.naturalizado?natural de ]{mae.berco}"},
      {"mae.situacao=1", ", residente em {mae.endereco}[mae.cidade?, {mae.cidade}-{mae.uf}][ com {mae.idade} anos./][ nascida em "
                         "{mae.nascimento}]"},
      {"mae.situacao=2", ", falecida em {mae.onde}[, {mae.quando}]"},
      {"mae.situacao=3", ", de paradeiro ignorado./"}}},
};

const Casos paisDoNoivo = {
    {"pai.situacao=1 mae.situacao=1",
     {{"mesmaCasa", " residentes {pai.endereco}[pai.cidade? em  {pai.cidade}-{pai.uf}]"},
      {"!mesmaCasa", casasSeparadas},
      {"", idades + eleNascido + elaNascida}}},
    {"pai.situacao=1 mae.situacao=2",
     {{"elaMorreuOndeEleMora", eleOndeElaMorreu + " onde ela faleceu [, {mae.quando}]"},
      {"!elaMorreuOndeEleMora", eleReside + " e ela falecida [ em {mae.onde}][, {mae.quando}]"},
      {"", eleNascido}}},
    {"pai.situacao=1 mae.situacao=3", {{"", eleReside + "[, nascido em {pai.nascimento}] e ela de paradeiro ignorado./"}}},
    {"pai.situacao=2 mae.situacao=1",
     {{"", " ele falecido [ dia {pai.tempo}][pai.onde? em {pai.onde}[ {pai.ufOnde}]]"},
      {"", elaViuva + eleNascido + elaNascida}}},
    {"pai.situacao=2 mae.situacao=2",
     {{"mesmoTempo mesmoOnde", " falecidos [ em {pai.onde}][ {pai.quando}]"},
      {"mesmoTempo !mesmoOnde", " falecidos [ {pai.quando}][ ele em {pai.onde}][ e ela em {mae.onde}]"},
      {"!mesmoTempo mesmoOnde", " falecidos [ em {pai.onde}][ ele {pai.quando}][ e ela {mae.quando}]"},
      {"!mesmoTempo !mesmoOnde", " ele falecido[ em {pai.onde}][ {pai.quando}] e ela[ em {mae.onde}][ {mae.quando}]"}}},
    {"pai.situacao=2 mae.situacao=3", {{"", " ele falecido[ em {pai.onde}][ {pai.quando}] e ela de paradeiro ignorado "}}},
    {"pai.situacao=3 mae.situacao=1", {{"", soEleSumido + "[, nascida em {mae.nascimento}]"}}},
    {"pai.situacao=3 mae.situacao=2", {{"", " ele de paradeiro ignorado e ela falecida "}}},
    {"pai.situacao=3 mae.situacao=3", {{"", " ambos de paradeiro ignorado./ "}}},
};

const Casos soUmDaNoiva = {
    {"pai.nome",
     {{"", "{pai.nome}"},
      {"pai.berco", "[pai.naturalizado? |, natural de ]{pai.berco}"},
      {"pai.situacao=1", ", residente em {pai.endereco}" + cidadeDele + "[ com {pai.idade} anos./]"},
      {"pai.situacao=2 pai.onde", ", falecido em {pai.onde}[, {pai.quando}]"},
      {"pai.situacao=3", ", de paradeiro ignorado./"}}},
    {"mae.nome",
     {{"", "{mae.nome}[, nascida em {mae.nascimento} ]"},
      {"mae.berco", ", [!mae.naturalizado?natural de ]{mae.berco}"},
      {"mae.situacao=1", ", residente em {mae.endereco}" + cidadeDela + "[ com {mae.idade} anos./]"},
      {"mae.situacao=2 mae.onde", ", falecida em {mae.onde}[, {mae.quando}]"},
      {"mae.situacao=3", ", de paradeiro ignorado./"}}},
};

const Casos paisDaNoiva = {
    {"pai.situacao=1 mae.situacao=1",
     {{"mesmaCasa", " residentes {pai.endereco}[pai.cidade? em {pai.cidade}-{pai.uf}]"},
      {"!mesmaCasa", casasSeparadas},
      {"", idadesDaNoiva + eleNascido + elaNascida}}},
    {"pai.situacao=1 mae.situacao=2 elaMorreuOndeEleMora",
     {{"", eleOndeElaMorreu + " onde ela faleceu[, {mae.quando}]" + eleNascido + elaNascida}}},
    {"pai.situacao=1 mae.situacao=2",
     {{"", eleReside + "[, nascido em {pai.nascimento}] e ela falecida [em {mae.onde}]"},
      {"mae.onde mae.tempo", "[mae.morteDatada?, no dia |, há  ]{mae.tempo}"}}},
    {"pai.situacao=1 mae.situacao=3", {{"", eleReside + " e ela de paradeiro ignorado./"}}},
    {"pai.situacao=2 mae.situacao=1", {{"", " ele falecido [pai.onde?em {pai.onde} {pai.ufOnde}]" + elaViuva + elaNascida}}},
    {"pai.situacao=2 mae.situacao=2",
     {{"", " falecidos "},
      {"mesmoTempo mesmoOnde", "[ em {pai.onde}][ {pai.quando}]"},
      {"mesmoTempo !mesmoOnde", "[ {pai.quando}][ ele em {pai.onde}][ e ela em {mae.onde}]"},
      {"!mesmoTempo mesmoOnde", "[ em {pai.onde}][ ele {pai.quando}][ e ela , {mae.quando}]"},
      {"!mesmoTempo !mesmoOnde", " ele falecido [ em {pai.onde}][, {pai.quando}][ e ela em {mae.onde}][, {mae.quando}]"}}},
    {"pai.situacao=2 mae.situacao=3", {{"", " ele falecido [ em {pai.onde}][, {pai.quando}] e ela de paradeiro ignorado "}}},
    {"pai.situacao=3 mae.situacao=1", {{"", soEleSumido}}},
    {"pai.situacao=3 mae.situacao=2", {{"", " ele de paradeiro ignorado e ela falecida "}}},
    {"pai.situacao=3 mae.situacao=3", {{"", " ambos de paradeiro ignorado./ "}}},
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
