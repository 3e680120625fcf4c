#include "marriage/papers/filiacao.h"

// Of a parent who is not known to be alive, dead or missing, only names, birthplaces and birth dates are told.

namespace {
const Arranjo separado = {.junta = " "}; ///< behind a blank, unless the text ends with one

const QString bercoDele = "{pai.berco}[-{pai.ufBerco} ]", bercoDela = "{mae.berco}[-{mae.ufBerco} ]";
const QString emCidadeDele = "[pai.cidade? em {pai.cidade}-{pai.uf}]", emCidadeDela = "[mae.cidade? em {mae.cidade}-{mae.uf}]";
const QString casaDele = "{pai.endereco} [pai.cidade?{pai.cidade}-{pai.uf}, ]";
const QString casaDela = "{mae.endereco} [mae.cidade?{mae.cidade}-{mae.uf}, ]";
const QString duasIdades = "[ com {pai.idade} e {mae.idade} anos respectivamente./]";
const Trecho eleFalecido = {"", " ele falecido [{pai.quando} ][em {pai.onde} ]"};
const Trecho ondeElaReside = {"eleMorreuOndeElaMora", " onde ela reside [com {mae.idade} anos./]"};
const Trecho juntosEmDoisLugares = {"!mesmoOnde mesmoTempo",
                                    " falecidos [{mae.quando} ][ele em {pai.onde} ][ e ela em {mae.onde}]"};

const Casos soUm = {
    {"pai.nome",
     {{"", "{pai.nome}"},
      {"pai.berco", "[pai.naturalizado? | natural de ]" + bercoDele},
      {"pai.situacao=vivo ele", ", residente [ {pai.endereco}]" + emCidadeDele + "[, com {pai.idade} anos de idade ]"},
      {"pai.situacao=vivo !ele", ", residente {pai.endereco}" + emCidadeDele + "[, com {pai.idade} anos./]"},
      {"pai.situacao=falecido", ", falecido [ele?[em  {pai.onde}]|[ em  {pai.onde}]]"},
      {"pai.situacao=falecido pai.tempo", "{pai.quando}", separado},
      {"pai.situacao=desaparecido", " de paradeiro ignorado./"}}},
    {"mae.nome",
     {{"", "{mae.nome}"},
      {"mae.berco", "[mae.naturalizado? | natural de ]" + bercoDela},
      {"mae.situacao=vivo", ", residente [ele?[ {mae.endereco}]|{mae.endereco}]" + emCidadeDela + "[, com {mae.idade} anos./]"},
      {"mae.situacao=falecido", ", falecida [ em  {mae.onde}]"},
      {"mae.situacao=falecido mae.tempo", "{mae.quando}", separado},
      {"mae.situacao=desaparecido", " de paradeiro ignorado./"}}},
};

const Trechos nomesDoCasal = {
    {"", "{pai.nome} e {mae.nome} , "},
    {"ele mesmoBerco pai.berco", " naturais de " + bercoDele},
    {"ele !mesmoBerco", " naturais[pai.berco? ele de " + bercoDele + " ,][mae.berco? ela de " + bercoDela + "]"},
    {"!ele mesmoBerco pai.berco>2", "naturais de " + bercoDele},
    {"!ele !mesmoBerco pai.berco>2|mae.berco>2",
     "naturais[pai.berco>2? ele de " + bercoDele + " ,][mae.berco>2? ela de " + bercoDela + "]"},
};

const Casos paisDoNoivo = {
    {"pai.situacao=vivo mae.situacao=vivo mesmaCasa",
     {{"", ", residentes {pai.endereco}, " + emCidadeDele},
      {"mesmaIdade", "[ ambos com {pai.idade} anos de idade./]"},
      {"!mesmaIdade", duasIdades}}},
    {"pai.situacao=vivo mae.situacao=vivo !mesmaIdade",
     {{"pai.cidade", ", ele residente {pai.endereco}, " + emCidadeDele},
      {"pai.idade", "com {pai.idade} anos ", separado},
      {"", "[mae.cidade? e ela em {mae.cidade}, |[mae.idade? e ela ]][com {mae.idade} anos ]"}}},
    {"pai.situacao=vivo mae.situacao=vivo",
     {{"", ", ele residente  {pai.endereco}, " + emCidadeDele + " e ela {mae.endereco}, " + emCidadeDela},
      {"pai.idade", "ambos com {pai.idade} anos./", separado}}},
    {"pai.situacao=vivo mae.situacao=falecido elaMorreuOndeEleMora",
     {{"", "[ ele com {pai.idade} anos ] residente [{pai.endereco}, ]" + emCidadeDele},
      {"", "onde ela faleceu {mae.quando}", separado}}},
    {"pai.situacao=vivo mae.situacao=falecido",
     {{"", "[ ele residente {pai.endereco}, ]" + emCidadeDele},
      {"pai.idade", "com {pai.idade} anos ", separado},
      {"", " e ela falecida [ em {mae.onde} ]{mae.quando}"}}},
    {"pai.situacao=vivo mae.situacao=desaparecido",
     {{"", " ele residente [{pai.endereco}, ]" + emCidadeDele},
      {"pai.idade", "com {pai.idade} anos ,", separado},
      {"", " e ela de paradeiro ignorado./"}}},
    {"pai.situacao=falecido mae.situacao=vivo",
     {eleFalecido,
      ondeElaReside,
      {"!eleMorreuOndeElaMora", " e ela [com {mae.idade} anos de idade ]residente {mae.endereco}" + emCidadeDela}}},
    {"pai.situacao=falecido mae.situacao=falecido",
     {{"mesmoOnde mesmoTempo", " falecidos [em {mae.onde} ]{mae.quando}"},
      juntosEmDoisLugares,
      {"mesmoOnde !mesmoTempo", " falecidos [ em {mae.onde}][ ele {pai.quando}][ e ela {mae.quando}]"},
      {"!mesmoOnde !mesmoTempo",
       " ele falecido [ em {pai.onde}][ {pai.quando}] e ela [mae.onde|mae.tempo?[ em {mae.onde}][ {mae.quando}]|falecida]"}}},
    {"pai.situacao=falecido mae.situacao=desaparecido",
     {{"", " ele falecido [ em {pai.onde}][ {pai.quando}] e ela de paradeiro ignorado./"}}},
    {"pai.situacao=desaparecido mae.situacao=vivo",
     {{"", " ele de paradeiro ignorado e ela residente {mae.endereco}" + emCidadeDela + "[ com {mae.idade} anos ]"}}},
    {"pai.situacao=desaparecido mae.situacao=falecido",
     {{"", " ele de paradeiro ignorado e ela falecida [ em {mae.onde}][ {mae.quando}]"}}},
    {"pai.situacao=desaparecido mae.situacao=desaparecido", {{"", "ambos de paradeiro ignorado./", separado}}},
};

const Casos paisDaNoiva = {
    {"pai.situacao=vivo mae.situacao=vivo mesmaCasa",
     {{"", ", residentes {pai.endereco} " + emCidadeDele},
      {"!mesmaIdade", duasIdades},
      {"mesmaIdade pai.idade", "ambos com {pai.idade} anos./", separado}}},
    {"pai.situacao=vivo mae.situacao=vivo !mesmaIdade",
     {{"", ", ele residente em " + casaDele + "[com {pai.idade} anos ] e ela em " + casaDela + "[com {mae.idade} anos ]"}}},
    {"pai.situacao=vivo mae.situacao=vivo",
     {{"", ", ele residente em " + casaDele + " e ela em " + casaDela + "[ambos com {pai.idade} anos./]"}}},
    {"pai.situacao=vivo mae.situacao=falecido elaMorreuOndeEleMora",
     {{"", "[ ele com {pai.idade} anos ]"}, {"", "residente em " + casaDele + "onde ela faleceu [ {mae.quando}]", separado}}},
    {"pai.situacao=vivo mae.situacao=falecido",
     {{"", " ele residente em " + casaDele + "[com {pai.idade} anos ] e ela falecida [em {mae.onde} ]{mae.quando}"}}},
    {"pai.situacao=vivo mae.situacao=desaparecido",
     {{"", " ele residente em " + casaDele + "[com {pai.idade} anos ] e ela de paradeiro ignorado./"}}},
    {"pai.situacao=falecido mae.situacao=vivo",
     {eleFalecido,
      ondeElaReside,
      {"!eleMorreuOndeElaMora",
       "[mae.idade|mae.endereco? e ela ][com {mae.idade} anos de idade ][mae.endereco?residente em " + casaDela + "]"}}},
    {"pai.situacao=falecido mae.situacao=falecido",
     {{"mesmoOnde mesmoTempo", " falecidos [ em {mae.onde} ]{mae.quando}"},
      juntosEmDoisLugares,
      {"mesmoOnde !mesmoTempo", " falecidos [em {mae.onde} ][ele {pai.quando}][ e ela {mae.quando}]"},
      {"!mesmoOnde !mesmoTempo", " ele falecido [em {pai.onde} ]{pai.quando}[mae.onde? e ela em {mae.onde} |[mae.tempo? e ela]]"},
      {"!mesmoOnde !mesmoTempo mae.tempo", "{mae.quando}", separado}}},
    {"pai.situacao=falecido mae.situacao=desaparecido",
     {{"", " ele falecido [ em {pai.onde} ][{pai.quando} ] e ela de paradeiro ignorado./"}}},
    {"pai.situacao=desaparecido mae.situacao=vivo",
     {{"",
       " ele de paradeiro ignorado [mae.cidade? e ela residente em {mae.cidade} |[mae.idade? e ela ]][com {mae.idade} anos ]"}}},
    {"pai.situacao=desaparecido mae.situacao=falecido",
     {{"", " ele de paradeiro ignorado  e ela falecida [ em {mae.onde} ]{mae.quando}"}}},
    {"pai.situacao=desaparecido mae.situacao=desaparecido", {{"", " ambos de paradeiro ignorado./"}}},
};
} // namespace

QString filiacaoNoProcesso(const Valores &v)
{
    if (vale("paisIgnorados", v)) return " pais ignorados./";
    const bool ele = vale("ele", v);
    const Trechos pais =
        vale("pai.nome mae.nome", v) ? nomesDoCasal + primeiroCaso(ele ? paisDoNoivo : paisDaNoiva, v) : primeiroCaso(soUm, v);
    QString texto = ele ? "filho de " : "filha de ";
    for (const Trecho &trecho : pais) {
        if (!vale(trecho.quando, v)) continue;
        if (!texto.endsWith(trecho.arranjo.junta)) texto += trecho.arranjo.junta;
        texto += redige(trecho.texto, v);
    }
    return texto + redige("[ ele nascido em: {pai.nascimento}][ ela nascida em: {mae.nascimento}]", v);
}
