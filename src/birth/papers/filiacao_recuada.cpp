#include "birth/papers/filiacao.h"

// As in the other wording, blanks, commas and slashes are meant to stay as they are. "Berco" is a birthplace without its state.

namespace {
const Arranjo nome = {.largura = 70, .negrito = true}, endereco = {.largura = 65}, negrito = {.negrito = true};
const Trecho nomePai = {"", "{NomePai}", nome}, nomeMae = {"", "{NomeMae}", nome},
             nomePaiClaro = {"", "{NomePai}", {.largura = 70}};
const Trecho filhoDe = {"", "{filh} de "}, eDe = {"", "e de "}, residente = {"", "residente "};
const Trecho doDeclarante = {"", "{filh} do declarante/"}, doDeclaranteResidente = {"", "{filh} do declarante, residente/"};
const Trecho daDeclarante = {"", "{filh} da declarante/"}, daDeclaranteResidente = {"", "{filh} da declarante, residente/"};
const Trecho profissaoPai = {"", "{ProfissaoPai}/"}, falecido = {"", "falecido "}, falecida = {"", "falecida "};

const QString berco = "{BercoMae}-{UFNaturalMae}";
const Trecho naturalMae = {"", "natural " + berco + "//"}, naturais = {"", "naturais " + berco + "//"};
const Trecho naturalPai = {"", "natural {BercoPai}/"};

// The same addresses, as the cases set their commas
const QString casaMae = "{EnderecoMae}, {CidadeResMae},{UFMae}", casaMaeLarga = "{EnderecoMae}, {CidadeResMae}, {UFMae}",
              casaMaeJunta = "{EnderecoMae},{CidadeResMae},{UFMae}";
const QString casaPai = "{EnderecoPai}, {CidadePai},{UFPai}", casaPaiLarga = "{EnderecoPai}, {CidadePai}, {UFPai}",
              casaPaiJunta = "{EnderecoPai},{CidadePai},{UFPai}";
const Trecho morada = {"", casaMae, endereco}, moradaFechada = {"", casaMae + '/', endereco};
const Trecho moradaJunta = {"", casaMaeJunta, endereco}, moradaJuntaFechada = {"", casaMaeJunta + '/', endereco};

// The registrant or a parent declares
const Trecho entaoCom = {"idade", "então com {IdadeMae} anos de idade/"};
const Trecho entaoComNatural = {"", "[idade?então com {IdadeMae} anos de idade, ]natural " + berco + "//"};
const Trecho profissaoEntaoCom = {"", "{ProfissaoMae}[idade?, então com {IdadeMae} anos de idade/]"};
const Trecho profissaoEntaoComBarra = {"", "{ProfissaoMae}[adocao?/][idade?, então com {IdadeMae} anos de idade/]"};
const Trecho eDeConhecida = se("conhecidoMae", eDe), maeConhecida = se("conhecidoMae", nomeMae);

Trechos seTodos(const QString &quando, Trechos trechos)
{
    for (Trecho &trecho : trechos) trecho = se(quando, trecho);
    return trechos;
}

const Casos declaraProprio = {
    {"proprio NomeMae>1|!NomePai", {{"", "{filh} de {NomeMae}[faleMae?, falecida]"}}},
    {"proprio", {{"", "{filh} de {NomePai}[falePai?, falecido]"}}},
};

const Casos FaleciDoDa = {
    {"pai faleMae mesmoBerco", {doDeclaranteResidente, {"", casaPaiLarga + "/   e de "}, nomeMae, entaoCom, falecida, naturais}},
    {"pai faleMae",
     {doDeclarante,
      {"", "natural {BercoPai}/    residente "},
      {"", casaPaiLarga + "/   e de "},
      nomeMae,
      entaoCom,
      falecida,
      naturalMae}},
    {"mae falePai casados mesmoBerco",
     {se("!idade", daDeclaranteResidente),
      se("idade", daDeclarante),
      entaoCom,
      se("idade", residente),
      {"", casaMaeLarga + "/     e de ", endereco},
      nomePai,
      falecido,
      naturais}},
    {"mae falePai casados",
     {daDeclaranteResidente,
      {"", casaMaeLarga + '/', endereco},
      {"idade", "então com {IdadeMae} anos de idade/     e de "},
      {"!idade", "natural " + berco + " e de "},
      nomePai,
      falecido,
      naturalPai}},
};

const Casos declaraPai = {
    {"pai !NomeMae", {doDeclarante, {"", "natural {BercoPai}  residente "}, {"", casaPaiLarga + '/'}}},
    {"pai mesmoBerco mesmaCidade|!mesmaCasa",
     {{"", "{filh} do declarante /"},
      eDeConhecida,
      maeConhecida,
      profissaoEntaoCom,
      naturais,
      {"mesmaCasa", "residentes "},
      se("mesmaCasa", moradaFechada),
      {"!mesmaCasa", "residente " + casaMae + '/'},
      {"!mesmaCasa EnderecoPai>1", "e ele residente " + casaPai + '/'}}},
    {"pai mesmoBerco",
     {doDeclaranteResidente,
      {"", casaPai},
      eDeConhecida,
      maeConhecida,
      profissaoEntaoCom,
      {"", casaMae, {.largura = 65, .inicio = "residente "}},
      {"", "naturais {BercoPai}"}}},
    {"pai mesmaCasa",
     {{"", "{filh}  do declarante/"},
      {"", "natural {BercoPai}-{UFNaturalPai}/   e  de "},
      nomeMae,
      profissaoEntaoComBarra,
      {"", "natural " + berco + "/  residentes "},
      morada}},
    {"pai",
     {doDeclarante,
      naturalPai,
      residente,
      {"", "{EnderecoPai}{CidadePai}, {UFPai}"},
      eDeConhecida,
      maeConhecida,
      profissaoEntaoComBarra,
      naturalMae,
      residente,
      moradaJuntaFechada}},
};

const Casos declaraMae = {
    {"falePai mesmoBerco",
     {se("!idade", daDeclaranteResidente),
      {"idade", "{filh} da declarante,"},
      {"idade", "então com {IdadeMae} anos de idade/    residente "},
      {"", casaMaeLarga + "       e de ", endereco},
      nomePai,
      {"", "falecido, "},
      naturais}},
    {"falePai",
     {{"", "{filh} da declarante, residente / "},
      {"", casaMaeLarga + "/ ", endereco},
      entaoComNatural,
      eDe,
      nomePai,
      {"", "falecido, "},
      {"", "natural {BercoPai}"}}},
    {"mesmoBerco mesmaCasa",
     Trechos{daDeclarante, entaoCom} + seTodos("conhecidoPai", {eDe, nomePai, profissaoPai, naturais, morada})},
    {"mesmoBerco",
     Trechos{{"!idade", "{filh} da declarante, residente /"},
             se("idade", daDeclarante),
             {"idade", "então com {IdadeMae} anos de idade /"},
             se("idade", residente),
             {"", "{EnderecoMae}[{DistritoMae}, ]/", endereco}} +
         seTodos(
             "conhecidoPai",
             {eDe, nomePai, profissaoPai, residente, {"", "{EnderecoPai},{CidadePai}, {UFPai}"}, {"", "naturais {BercoPai}/"}})},
    {"mesmaCasa NomePai", {daDeclarante, entaoComNatural, eDe, nomePai, profissaoPai, naturalPai, residente, morada}},
    {"", Trechos{daDeclarante,
                 entaoCom,
                 {"", "natural " + berco + "/  residente "},
                 {"", casaMaeLarga + "[NomePai>1?/       e de ]", endereco}} +
             seTodos("NomePai>1", {nomePai, profissaoPai, {"", "natural {BercoPai}/   residente "}, {"", casaPaiLarga + "/ "}})},
};

// A grandparent, uncle or aunt declares. Here the age is told of an adoptive mother, too.
const Trecho comIdade = {"IdadeMae", "com {IdadeMae} anos de idade/"};
const Trecho profissaoCom = {"", "{ProfissaoMae}[, com {IdadeMae} anos de idade/]"};
const Trecho profissaoComLarga = {"", "{ProfissaoMae}[   com {IdadeMae} anos de idade]/"};
const Trecho idadeNatural = {"", "[com {IdadeMae} anos de idade, ]natural " + berco + "//"};
const Trechos paiEMaeFalecida = {filhoDe, nomePai, {"", "{ProfissaoPai}/  residente "}, {"", casaPai + "/   e de "}, nomeMae};
const Trechos soMaeFalecida = {
    filhoDe, nomeMae, {"", "[com {IdadeMae} anos de idade/  ]natural " + berco + "//"}, {"", "falecida"}};

const Casos soPai = {
    {"!NomeMae falePai", {filhoDe, nomePai, {"", "natural {BercoPai}, falecido/"}}},
    {"!NomeMae", {filhoDe, nomePai, {"", "{ProfissaoPai}/  residente "}, {"", casaPai + '/'}, naturalPai}},
};

const Casos declaraParente = {
    // Of parents who are not married only the mother is named.
    {"!casados|!NomePai faleMae", soMaeFalecida},
    {"!casados|!NomePai", {filhoDe, nomeMae, profissaoCom, {"", "natural " + berco + "/ residente "}, moradaFechada}},
    {"falePai faleMae mesmoBerco",
     {filhoDe, nomePai, {"", "{ProfissaoPai}"}, eDe, nomeMae, comIdade, naturais, {"", "falecidos "}}},
    {"falePai faleMae", {filhoDe, nomePai, {"", "{ProfissaoPai}"}, naturalPai, eDe, nomeMae, idadeNatural, {"", "falecidos "}}},
    {"faleMae mesmoBerco", paiEMaeFalecida + Trechos{comIdade, falecida, naturais}},
    {"faleMae", paiEMaeFalecida + Trechos{idadeNatural, falecida}},
    {"falePai mesmoBerco",
     {filhoDe,
      nomePai,
      falecido,
      eDe,
      nomeMae,
      {"IdadeMae", "{ProfissaoMae}   com {IdadeMae} anos de idade/    residente "},
      {"!IdadeMae", "{ProfissaoMae}/   residente "},
      moradaFechada,
      {"", "naturais " + berco + '/'}}},
    {"falePai",
     {filhoDe,
      nomePai,
      falecido,
      {"", "natural {BercoPai}/   e de "},
      nomeMae,
      {"", "{ProfissaoMae}[ com {IdadeMae} anos de idade]/   residente "},
      moradaFechada,
      {"", "natural " + berco + '/'}}},
    {"mesmoBerco mesmaCasa",
     {filhoDe, nomePai, eDe, nomeMae, profissaoCom, {"", "naturais " + berco + "/ residentes "}, moradaFechada}},
    {"mesmoBerco",
     {filhoDe,
      nomePai,
      {"", "{ProfissaoPai}/      residente "},
      {"", casaPai + "/      e de "},
      nomeMae,
      {"", "{ProfissaoMae}[!IdadeMae?/  residente ]"},
      {"IdadeMae", "com {IdadeMae} anos de idade/   residente "},
      moradaFechada,
      {"", "naturais {BercoPai}"}}},
    {"mesmaCasa",
     {filhoDe,
      nomePai,
      {"", "{ProfissaoPai}, natural {BercoPai}  e de "},
      nomeMae,
      profissaoComLarga,
      naturalMae,
      {"", "residentes " + casaPai + '/'}}},
    {"",
     {filhoDe,
      nomePai,
      {"", "{ProfissaoPai}, natural {BercoPai}  residente "},
      {"", casaPaiLarga + " /   e de "},
      nomeMae,
      profissaoComLarga,
      {"", "natural " + berco + "/ residente "},
      {"", "{EnderecoMae}, {CidadeMae},{UFMae}/"}}},
};

// Anybody else declares
const Trecho naturalidadeMae = {"", "[naturalizadoMae?{BercoMae}|naturais " + berco + "//]"};
const Trecho paiResidente = {"", "natural {BercoPai}/   residente "}, casaPaiEDe = {"", casaPaiJunta + "   e de "};
const Trecho ambosFalecidos = {"NomeMae>1 NomePai>1", "ambos falecidos/"};
const Trechos maeDoMesmoBerco = {
    nomeMae, {"", "{ProfissaoMae}[IdadeMae?  com {IdadeMae} anos de idade/  |/     ]residente "}, moradaJunta, naturalidadeMae};
const Trechos maeDeOutroBerco = {
    nomeMae, {"", "{ProfissaoMae}/ [ com {IdadeMae} anos de idade/]"}, {"", "natural " + berco + "/ residente "}, moradaJunta};
const Trechos falecidaDoMesmoBerco = {
    nomeMae, {"idade", "com {IdadeMae} anos de idade, falecida/"}, {"", "[!idade?falecida, ]naturais " + berco + "//"}};
const Trechos falecidaDeOutroBerco = {nomeMae, se("idade", comIdade), {"", "natural " + berco + ", falecida/"}};

const Casos semUmDosPais =
    Casos{{"!NomePai faleMae", soMaeFalecida},
          {"!NomePai",
           {filhoDe,
            nomeMae,
            {"", "{ProfissaoMae}[IdadeMae?,  com {IdadeMae} anos de idade/    |/  ]residente "},
            moradaJuntaFechada,
            naturalMae}},
          {"!NomeMae procuracao emNomeDePai !falePai", {doDeclaranteResidente, {"", casaPaiJunta + '/'}, naturalPai}}} +
    soPai;

/// The passage is worded as the own declaration of the parent who is represented.
const Casos porProcuracao = {
    {"procuracao emNomeDePai paiVivo maeViva mesmoBerco mesmaCasa",
     {{"", "{filh} do declarante/   e  de "},
      nomeMae,
      {"", "{ProfissaoMae}[IdadeMae?/  com {IdadeMae} anos de idade/|[adocao? / \"|/]]"},
      {"",
       "[{DistritoMae}, ]{EnderecoMae},{CidadeMae},{UFMae}",
       {.largura = 65, .inicio = "residentes ", .recuo = "           "}},
      naturalidadeMae}},
    {"procuracao emNomeDePai paiVivo maeViva mesmoBerco",
     Trechos{{"", "{filh} do declarante, residente  "}, {"", casaPaiJunta + "  e de "}} + maeDoMesmoBerco},
    {"procuracao emNomeDePai paiVivo maeViva mesmaCasa",
     {{"", "{filh} do declarante "},
      {"", "natural {BercoPai} e de  "},
      nomeMae,
      {"", "{ProfissaoMae}[idade?  com {IdadeMae} de idade/]"},
      {"", "natural " + berco + "/ residentes  "},
      moradaJunta}},
    {"procuracao emNomeDePai paiVivo maeViva",
     Trechos{doDeclarante, paiResidente, {"", casaPaiJunta + "/  e  de"}} + maeDeOutroBerco},
    {"procuracao emNomeDePai paiVivo !mesmoBerco",
     Trechos{{"", "{filh} do declarante "}, {"", "natural {BercoPai}  residente "}, casaPaiEDe} + falecidaDeOutroBerco},
    {"tutor emNomeDePai paiVivo faleMae mesmoBerco",
     Trechos{{"", "{filh} do declarante, residente "}, casaPaiEDe} + falecidaDoMesmoBerco},

    {"procuracao emNomeDeMae maeViva paiVivo casados mesmoBerco mesmaCasa",
     {daDeclarante, se("adocao", comIdade), eDe, nomePai, profissaoPai}},
    {"procuracao emNomeDeMae maeViva paiVivo casados mesmoBerco",
     {{"adocao", "{filh} da declarante,  residente/"},
      se("!adocao", daDeclarante),
      {"!adocao", "[com {IdadeMae} anos de idade/  ]residente "},
      {"", casaMaeJunta + "/  e de ", endereco},
      nomePai,
      {"", "{ProfissaoPai} residente "},
      {"", casaPaiJunta},
      {"", "naturais {BercoPai}"}}},
    {"procuracao emNomeDeMae maeViva paiVivo casados mesmaCasa",
     {{"", "{filh} da declarante "},
      {"idade", "com {IdadeMae} anos de idade, "},
      {"!idade", "natural " + berco + " e de "},
      nomePai,
      profissaoPai,
      {"", "natural {BercoPai}/  residentes       "},
      {"", casaPaiJunta}}},
    {"procuracao emNomeDeMae maeViva paiVivo !mesmoBerco !mesmaCasa",
     {daDeclarante,
      se("idade", comIdade),
      {"", "natural " + berco + "/ residente "},
      {"", casaMaeJunta + "  e  de ", endereco},
      nomePai,
      profissaoPai,
      paiResidente,
      casaPaiEDe}},
    {"procuracao emNomeDeMae maeViva falePai casados mesmoBerco",
     {{"", "[idade?da declarante/|{filh} da declarante, residente ]"},
      se("idade", comIdade),
      se("idade", residente),
      {"", casaMaeJunta + "/   e de ", endereco},
      nomePaiClaro,
      {"", "falecido, naturais {BercoPai}/"}}},
    {"procuracao emNomeDeMae maeViva falePai !mesmoBerco",
     {{"", "[!idade?{filh} ]da declarante/"},
      se("idade", comIdade),
      {"", "natural {BercoMae}/   residente "},
      {"", casaMaeJunta + "/  e de ", endereco},
      nomePaiClaro,
      {"", "natural {BercoPai}.  falecido"}}},
};

const Casos declaraOutro = {
    {"falePai faleMae mesmoBerco",
     {filhoDe, nomePai, eDe, nomeMae, {"", "[idade?com {IdadeMae} anos de idade,  ]naturais " + berco + "//"}, ambosFalecidos}},
    {"falePai faleMae",
     {filhoDe,
      nomePai,
      {"", "natural {BercoPai}/   e de "},
      nomeMae,
      {"", "[idade?com {IdadeMae} anos de idade,  ]natural " + berco + "//"},
      ambosFalecidos}},
    {"faleMae mesmoBerco", Trechos{filhoDe,
                                   nomePai,
                                   {"", profissaoPai.texto, negrito},
                                   {"", paiResidente.texto, negrito},
                                   {"", casaPaiEDe.texto, negrito}} +
                               falecidaDoMesmoBerco},
    {"faleMae", Trechos{filhoDe, nomePai, profissaoPai, paiResidente, casaPaiEDe} + falecidaDeOutroBerco},
    {"falePai mesmoBerco",
     {filhoDe,
      nomePai,
      {"", "falecido/     e de "},
      nomeMae,
      {"", "{ProfissaoMae}/   [idade?com {IdadeMae} anos de idade/   ]residente "},
      moradaJuntaFechada,
      naturais}},
    {"falePai",
     {filhoDe,
      nomePaiClaro,
      {"", "natural {BercoPai}, falecido/   e  de "},
      nomeMae,
      {"", "[idade?com {IdadeMae} anos de idade|{ProfissaoMae}]/   residente "},
      moradaJuntaFechada,
      {"", "natural {BercoMae}/"}}},
    {"mesmoBerco mesmaCasa",
     {filhoDe,
      nomePai,
      {"", "{ProfissaoPai}/  e de "},
      {"", "{NomeMae}/", nome},
      {"", "{ProfissaoMae}[IdadeMae? com {IdadeMae} anos de idade/   |/  ]residentes "},
      {"", "{EnderecoMae},{CidadeResMae} {UFMae}/", endereco},
      naturalidadeMae}},
    {"mesmoBerco",
     Trechos{filhoDe, nomePai, {"", "{ProfissaoPai}      residente "}, {"", "{EnderecoPai}, {CidadePai} {UFPai}  e de "}} +
         maeDoMesmoBerco},
    {"mesmaCasa",
     {filhoDe,
      nomePai,
      {"", "{ProfissaoPai}, natural  {BercoPai} e de   "},
      nomeMae,
      {"", "{ProfissaoMae}[idade? com {IdadeMae} anos de idade/  residente ]"},
      {"", "natural " + berco + "/  residentes "},
      moradaJunta}},
    {"", Trechos{filhoDe, nomePai, profissaoPai, paiResidente, casaPaiEDe} + maeDeOutroBerco},
};
} // namespace

const Casos PrintQualifDeclarantePais = declaraProprio + FaleciDoDa + declaraPai + declaraMae;
const Casos PrintQualifDeclaranteAvosTios = soPai + declaraParente;
const Casos PrintQualifDeclaranteOutrasPessoas = semUmDosPais + porProcuracao + declaraOutro;
