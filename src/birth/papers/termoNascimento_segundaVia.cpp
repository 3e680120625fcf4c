#include "birth/papers/termoNascimento.h"

// The second copy has two columns: a caption of 14 characters, and the value.

namespace {
const QString coluna(14, ' '), ligacao = "            e ";
const Trecho vazia = {"", ""};

const Trechos registro = {
    vazia,
    {"", QString(34, ' ') + "({Usuario})    ({Agora})"},
    {"Selos", "{Selos}", {.largura = 66, .justifica = true, .inicio = "Selo: ", .recuo = "      "}},
    {"", "LIVRO .....: {Livro}"},
    {"", "FOLHA .....: {Folha}"},
    {"", "TERMO .....: {Termo6}"},
    vazia,
    {"", "CERTIFICO  que  do livro, termo  e  folha  citados do registro de "},
    {"", "nascimentos do cartório a meu cargo, consta o assento referente a: "},
    vazia,
    {"", coluna + "{Nome}//", {.negrito = true}},
    vazia,
    {"", "do     sexo   [!Sexo=-1?{sexo}]"},
    vazia,
    {"", "Nascid{o}    em {Cidade}-{Estado}//"},
    {"dataIgnorada", "em data ignorada /"},
    {"!dataIgnorada nascimento|DiaIgnorado|hora",
     "[nascimento?no  dia      {nascimento.diaExtenso}({nascimento.dd}) de {nascimento.mes} de "
     "{nascimento.anoExtenso}({nascimento.ano}), ][em {DiaIgnorado} / ]"
     "[hora soAlgarismos?{hora.as}  ({hora})][hora !soAlgarismos? {hora.as} {hora.extenso}[!hora.minutos? ] ({hora}h)/]",
     {.largura = 60, .minimo = 3, .recuo = coluna}},
    {"meiaFolha", coluna + "{Local}"},
    vazia,
};

const Casos pais = {
    {"NomePai",
     {{"", "Filh{o} de      {NomePai}", {.largura = 70}},
      {"NomeMae", "{NomeMae}", {.largura = 70, .inicio = ligacao, .recuo = coluna}},
      vazia}},
    {"NomeMae", {{"", "Filh{o} de      {NomeMae}", {.largura = 70, .inicio = coluna, .recuo = coluna}}}},
    {"", {{"", "Filh{o} de       pais ignorados. //"}}},
};

const Casos avosPaternos = {{"PaiPai MaePai", {{"", "Avós Paternos {PaiPai}//"}, {"", ligacao + "{MaePai}//"}, vazia}},
                            {"PaiPai", {{"", "Avô Paterno  {PaiPai}//"}}},
                            {"MaePai", {{"", "Avó Paterna  {MaePai}//"}}},
                            {"", {vazia, vazia}}};

const Casos avosMaternos = {{"PaiMae MaeMae", {{"", "Avós Maternos {PaiMae}//"}, {"", ligacao + "{MaeMae}//"}, vazia}},
                            {"PaiMae", {{"", "Avô Materno  {PaiMae}//"}, vazia}},
                            {"MaeMae", {{"", "Avó Materna  {MaeMae}//"}, vazia}},
                            {"", {vazia, vazia}}};

/// Only the lines after the first are justified.
void poeDeclarante(TextoImpresso &texto, const QString &declarante)
{
    constexpr int primeira = 65, seguintes = 70;
    texto.linha("Declarante    " + quebraLinhas(declarante, primeira).value(0));
    for (const QString &linha : quebraLinhas(declarante, primeira, true, seguintes).mid(1)) texto.linha(linha);
}

const Trechos dataEGemeos = {
    vazia,          {"", "Registrad{o} em {registro.dd} de {registro.mes} de ({registro.ano})/"},
    {"Irmaos", ""}, {"Irmaos", "Gême{o} de {Irmaos}"},
    {"Irmaos", ""},
};

const Trechos fecho = {
    {"", "            O referido é verdade, do que dou fé."},
    vazia,
    {"", "            {CidadeCartorio}, {hoje.dd} de {hoje.mes} de {hoje.ano}"},
    {"meiaFolha", "", {.minimo = 3}},
    {"meiaFolha", QString(12, ' ') + QString(36, '-')},
};

Virada virada(int aposLinhas)
{
    return {aposLinhas,
            "Continua no verso...",
            "Clique em OK para imprimir no verso da Certidão\nVire a folha!",
            {"", "", "", " Observações: (continuação)", ""}};
}
} // namespace

TextoImpresso segundaViaNascimento(const Valores &valores, const LeiauteNascimento &leiaute, bool somenteTexto)
{
    Valores v = valores;
    v["meiaFolha"] = marcaSe(leiaute.meiaFolha);
    v["soAlgarismos"] = marcaSe(leiaute.timbre == LeiauteNascimento::Timbre::Comarca); // that office spells no hour
    TextoImpresso texto;
    abreSegundaVia(texto, leiaute, somenteTexto);
    texto.poe(registro, v);
    for (const Casos &casos : {pais, avosPaternos, avosMaternos}) texto.poe(primeiroCaso(casos, v), v);
    poeDeclarante(texto, v["NomeDeclarante"]);
    texto.poe(dataEGemeos, v);
    if (vale("Anotacoes", v)) {
        // A cut sheet may end before the twentieth line, and its back holds fewer than continuous paper.
        const int naFrente = somenteTexto ? 20 : qBound(1, texto.linhasLivres() - 1, 20), noVerso = somenteTexto ? 60 : 58;
        texto.linha(v["Anotacoes"], {.largura = 51, .justifica = true, .seguintes = 65, .inicio = "Observações:  "},
                    {virada(naFrente), virada(naFrente + noVerso)});
        texto.branco();
    }
    texto.poe(fecho, v);
    return texto;
}
