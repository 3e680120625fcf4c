#include "birth/papers/filiacao.h"

// The offices' books have carried this wording for years: its blanks, commas and slashes are meant to stay as they are. "paiVivo"
// and "maeViva" fail for a parent without a name, too.

namespace {
const Arranjo endereco = {.largura = 75, .justifica = true};
const QString casaMae = "{EnderecoMae}, {CidadeResMae}, {UFResMae}/", casaPai = "{EnderecoPai}, {CidadePai}, {UFResPai}/";
const QString casaMaeJunta = "{EnderecoMae},{CidadeResMae},{UFResMae}/", casaPaiJunta = "{EnderecoPai},{CidadePai},{UFResPai}";

const Trecho doDeclarante = {"", "{filh} do declarante/"}, doDeclaranteResidente = {"", "{filh} do declarante, residente/"};
const Trecho daDeclarante = {"", "{filh} da declarante/"}, daDeclaranteResidente = {"", "{filh} da declarante, residente/"};
const Trecho dePai = {"", "{filh} de {NomePai}/"}, dePaiProfissao = {"", "{filh} de {NomePai}, {ProfissaoPai}/"};
const Trecho eDeMae = {"NomeMae", "[NomePai|pai?e|{filh}] de {NomeMae}/"}; // she opens the passage where no father does
const Trecho eDePaiProfissao = {"", "e de {NomePai}, {ProfissaoPai}/"};
const Trecho naturalMae = {"", "natural {NaturalMae}/"}, naturaisMae = {"", "naturais {NaturalMae}/"};
const Trecho naturalPai = {"", "natural {NaturalPai}/"}, naturaisPai = {"", "naturais {NaturalPai}/"};
const Trecho moradaMae = {"", casaMae, endereco}, resideMae = {"", "residente " + casaMae, endereco};
const Trecho moradaPai = {"", casaPai, endereco}, residePai = {"", "residente " + casaPai, endereco};
const Trecho residem = {"", "residentes " + casaMae, endereco};

// A parent declares
const Trecho entaoCom = {"idade", "então com {IdadeMae} anos de idade/"};
const Trecho entaoComResidente = {"idade", "então com {IdadeMae} anos de idade, residente"};
const Trecho entaoComNatural = {"idade", "então com {IdadeMae} anos de idade, natural {NaturalMae}/"};
const Trecho profissaoEntaoCom = {"", "{ProfissaoMae}[idade?, então com {IdadeMae} anos de idade]/"};
const Trecho eDeFalecida = {"", "e de {NomeMae}, falecida"}, eDeFalecido = {"NomePai", "e de {NomePai}, falecido "};

const Casos FALECIDO = {
    {"pai !maeViva mesmaOrigem",
     {doDeclaranteResidente,
      {"", casaPaiJunta + '/'},
      se("NomeMae>3", eDeFalecida),
      {"idade", "então com {IdadeMae} anos de idade, "},
      se("NaturalPai>3", naturaisPai)}},
    {"pai !maeViva",
     {doDeclarante,
      {"", "natural {NaturalPai}, residente"},
      {"", casaPaiJunta + '/'},
      se("NomeMae>2", eDeFalecida),
      se("NomeMae>2", entaoCom),
      se("NaturalMae>3", naturalMae)}},
    {"mae !paiVivo casados mesmaOrigem",
     {se("idade", daDeclarante),
      entaoComResidente,
      se("!idade", daDeclaranteResidente),
      {"", casaMaeJunta},
      se("NomePai>3", eDeFalecido),
      se("NaturalMae>3", naturaisMae)}},
    {"mae !paiVivo casados",
     {daDeclaranteResidente,
      {"", casaMaeJunta},
      entaoComNatural,
      se("!idade NaturalMae>3", naturalMae),
      eDeFalecido,
      se("NaturalPai>3", naturalPai)}},
};

const Casos declaraPai = {
    {"pai mesmaOrigem mesmaCasa",
     {doDeclarante,
      eDeMae,
      profissaoEntaoCom,
      se("NaturalMae>2", naturaisMae),
      {"EnderecoMae>2", "residentes " + casaMaeJunta, endereco}}},
    {"pai mesmaOrigem",
     {doDeclaranteResidente,
      moradaPai,
      eDeMae,
      se("!adocao", profissaoEntaoCom),
      {"adocao", "{Margem}{ProfissaoMae}/"},
      se("EnderecoMae>2", resideMae),
      se("NaturalPai>2", naturaisPai)}},
    {"pai mesmaCasa",
     {doDeclarante, se("NaturalPai>2", naturalPai), se("NomeMae>2", eDeMae), se("idade|ProfissaoMae>2", profissaoEntaoCom),
      se("NaturalMae>2", naturalMae), se("EnderecoMae>2", residem)}},
    {"pai",
     {doDeclarante,
      {"", "natural {NaturalPai}, residente "},
      moradaPai,
      eDeMae,
      se("idade|ProfissaoMae>2", profissaoEntaoCom),
      {"NaturalMae>2", "natural {NaturalMae}[EnderecoMae?, residente ]"},
      se("EnderecoMae>2", moradaMae)}},
};

const Casos declaraMae = {
    {"!paiVivo mesmaOrigem",
     {se("idade", daDeclarante), entaoComResidente, se("!idade", daDeclaranteResidente), moradaMae, se("NomePai>2", eDeFalecido),
      se("NaturalMae>2", naturaisMae)}},
    {"!paiVivo",
     {daDeclaranteResidente, se("EnderecoMae>3", moradaMae), entaoComNatural, se("!idade NaturalMae>2", naturalMae),
      se("NomePai>3", eDeFalecido), se("NaturalPai>2", naturalPai)}},
    {"mesmaOrigem mesmaCasa",
     {daDeclarante,
      entaoCom,
      se("NomePai>2", eDePaiProfissao),
      {"NaturalMae>2", "naturais {NaturalMae}, residentes "},
      se("EnderecoMae>2", moradaMae)}},
    {"mesmaOrigem",
     {se("!adocao", daDeclarante),
      entaoCom,
      {"!adocao EnderecoMae>2", "residente {EnderecoMae}/", endereco},
      se("adocao", daDeclaranteResidente),
      {"adocao EnderecoMae>2", "{EnderecoMae}/"},
      se("NomePai>2", eDePaiProfissao),
      se("EnderecoPai>2", residePai),
      se("NaturalPai>2", naturaisPai)}},
    {"mesmaCasa",
     {daDeclarante,
      entaoComNatural,
      se("!idade !adocao|NaturalMae>2", naturalMae),
      se("NomePai>2", eDePaiProfissao),
      {"NaturalPai>2", "natural {NaturalPai}, residentes "},
      se("EnderecoMae>2", moradaMae)}},
    {"",
     {daDeclarante,
      entaoCom,
      {"", "natural {NaturalMae}, residente "},
      moradaMae,
      se("NomePai>2", eDePaiProfissao),
      {"NaturalPai>2", "natural {NaturalPai}"},
      se("EnderecoPai>2", residePai)}},
};

// A grandparent, uncle or aunt declares. Here the age is told of an adoptive mother, too.
const Trecho deMae = {"", "{filh} de {NomeMae}/"}, deFalecido = {"NomePai", "{filh} de {NomePai}, falecido "};
const Trecho profissaoIdade = {"IdadeMae|ProfissaoMae>3", "{ProfissaoMae}[, com {IdadeMae} anos de idade]/"};
const Trecho profissaoResidente = {"", "{ProfissaoMae}[, com {IdadeMae} anos de idade], residente "};
const Trecho idadeNaturalFalecida = {"IdadeMae|NaturalMae>3", "[com {IdadeMae} anos de idade, ]natural {NaturalMae}, falecida "};
const Trecho paiNaturalResidente = {"", "natural {NaturalPai}, residente"};

const Casos declaraParente = {
    {"!NomeMae falePai", {deFalecido, se("NaturalPai>3", naturalPai)}},
    // Of parents who are not married only the mother is named.
    {"!casados maeViva",
     {deMae, profissaoIdade, {"NaturalMae>3", "natural {NaturalMae}, residente "}, {"EnderecoMae>3", casaMaeJunta}}},
    {"!casados|!NomePai faleMae", {deMae, idadeNaturalFalecida}},
    {"falePai faleMae mesmaOrigem",
     {dePai,
      {"", "{ProfissaoPai} e de {NomeMae}/"},
      {"IdadeMae", "com {IdadeMae} anos de idade, falecidos"},
      {"NaturalMae>3", "naturais {NaturalMae}, falecidos"}}},
    {"falePai faleMae",
     {dePaiProfissao,
      {"", "natural {NaturalPai} e de {NomeMae}/"},
      {"", "[com {IdadeMae} anos de idade, ]natural {NaturalMae}, falecidos"}}},
    {"!maeViva mesmaOrigem",
     {dePai,
      {"", "{ProfissaoPai}, residente"},
      {"EnderecoPai>3", casaPaiJunta},
      se("NomeMae>3", eDeMae),
      {"IdadeMae", "com {IdadeMae} anos de idade/"},
      {"faleMae", "falecida"},
      {"NaturalMae>3", " naturais {NaturalMae}/"}}},
    {"!maeViva",
     {dePaiProfissao, paiNaturalResidente, {"EnderecoPai>3", casaPaiJunta + '/'}, se("NomeMae>3", eDeMae), idadeNaturalFalecida}},
    {"!paiVivo mesmaOrigem",
     {deFalecido,
      eDeMae,
      se("IdadeMae|ProfissaoMae>3", profissaoResidente),
      {"", casaMaeJunta},
      se("NaturalMae>3", naturaisMae)}},
    {"!paiVivo",
     {deFalecido,
      se("NaturalPai>3", naturalPai),
      se("NomeMae>3|!NomePai", eDeMae),
      profissaoResidente,
      {"", casaMaeJunta},
      se("NaturalMae>3", naturalMae)}},
    {"mesmaOrigem mesmaCasa",
     {dePai,
      {"", "{ProfissaoPai}[NomeMae>3? e de {NomeMae}]/"},
      profissaoIdade,
      {"NaturalPai>3", "naturais {NaturalPai}, residentes "},
      {"EnderecoPai>3", casaPaiJunta + '/'}}},
    {"mesmaOrigem",
     {dePai,
      {"CidadePai>3", "{ProfissaoPai}/ residente,{CidadePai},{UFResPai}"},
      se("NomeMae>5", eDeMae),
      {"!IdadeMae", "{ProfissaoMae}, residente"},
      {"IdadeMae ProfissaoMae>3", "{ProfissaoMae}/"},
      {"IdadeMae", "com {IdadeMae} anos de idade, residente"},
      {"", casaMaeJunta},
      se("NaturalPai>3", naturaisPai)}},
    {"mesmaCasa",
     {dePai,
      {"NaturalPai>3", "{ProfissaoPai}, natural {NaturalPai}"},
      se("NomeMae>3", eDeMae),
      profissaoIdade,
      {"", "natural {NaturalMae},  residentes "},
      {"", casaPaiJunta + '/'}}},
    {"",
     {{"", "{filh}  de {NomePai}/ {ProfissaoPai}/"},
      se("NaturalPai>3", paiNaturalResidente),
      {"EnderecoPai>3", casaPaiJunta},
      se("NomeMae>3", eDeMae),
      profissaoIdade,
      {"NaturalMae>3", "natural {NaturalMae} residente"},
      {"EnderecoMae>3", casaMaeJunta}}},
};

// Anybody else declares. Here a value is given from two characters on.
const Trecho comIdade = {"idade", "com {IdadeMae} anos de idade/"};
const Trecho profissaoCom = {"", "{ProfissaoMae}[idade?, com {IdadeMae} anos de idade]/"};
const Trecho eDela = se("NomeMae>1", eDeMae), eDele = se("NomePai>1", eDePaiProfissao);
const Trecho origemDela = se("NaturalMae>1", naturalMae), origemDele = se("NaturalPai>1", naturalPai);
const Trecho origemDeles = se("NaturalMae>1", naturaisMae);
const Trecho casaDela = se("EnderecoMae>1", resideMae), casaDele = se("EnderecoPai>1", residePai);
const Trecho casaDeles = se("EnderecoMae>1", residem);
const Trecho naturalFalecida = {"faleMae !idade|NaturalMae>1", "natural {NaturalMae}, falecida/"};
const Trecho naturalFalecido = {"NaturalPai>1", "natural {NaturalPai}, falecido/"};
const Trecho idadeFalecida = {"idade", "com {IdadeMae} anos de idade, falecida/"};
const Trecho falecidaNaturais = {"faleMae !idade", "falecida, naturais {NaturalMae}/"};
const Trecho falecidos = {"", "[NomePai>1?ambos falecidos|falecida]/"};

/// Under a power of attorney the passage is worded as the own declaration of the parent who gave it.
const Casos porProcuracao = {
    {"procuracao emNomeDePai paiVivo maeViva mesmaOrigem mesmaCasa", {doDeclarante, eDela, profissaoCom, casaDeles, origemDeles}},
    {"procuracao emNomeDePai paiVivo maeViva mesmaOrigem",
     {doDeclaranteResidente, se("EnderecoPai>1", moradaPai), eDela, profissaoCom, casaDela, origemDeles}},
    {"procuracao emNomeDePai paiVivo maeViva mesmaCasa", {doDeclarante, origemDele, eDela, profissaoCom, origemDela, casaDeles}},
    {"procuracao emNomeDePai paiVivo maeViva",
     {doDeclarante,
      {"NaturalPai>1", "natural {NaturalPai}, residente " + casaPai, endereco},
      eDela,
      profissaoCom,
      origemDela,
      casaDela}},
    {"procuracao emNomeDePai paiVivo mesmaOrigem",
     {{"", "{filh} do declarante, residente"}, moradaPai, eDeMae, idadeFalecida, se("idade", origemDeles), falecidaNaturais}},
    {"procuracao emNomeDePai paiVivo", {doDeclarante, origemDele, casaDele, eDela, comIdade, naturalFalecida}},

    {"procuracao emNomeDeMae casados maeViva paiVivo mesmaOrigem mesmaCasa",
     {daDeclarante, comIdade, eDele, casaDeles, origemDeles}},
    {"procuracao emNomeDeMae casados maeViva paiVivo mesmaOrigem",
     {se("!idade", daDeclaranteResidente),
      se("idade", daDeclarante),
      comIdade,
      {"idade EnderecoMae>1", "residente "},
      se("EnderecoMae>1", moradaMae),
      eDele,
      casaDele,
      se("NaturalPai>1", naturaisPai)}},
    {"procuracao emNomeDeMae casados maeViva paiVivo mesmaCasa",
     {daDeclarante,
      {"idade", "com {IdadeMae} anos de idade, natural {NaturalMae}/"},
      se("!idade", origemDela),
      {"NomePai>1", "e de {NomePai}[, {ProfissaoPai}]/"},
      origemDele,
      {"EnderecoPai>1", "residentes " + casaPai, endereco}}},
    {"procuracao emNomeDeMae casados maeViva paiVivo",
     {daDeclarante, comIdade, origemDela, casaDela, eDele, origemDele, casaDele}},
    {"procuracao|!NomePai>1 !judicial emNomeDeMae casados maeViva mesmaOrigem",
     {se("idade", daDeclarante),
      comIdade,
      {"idade", "residente"},
      se("!idade", daDeclaranteResidente),
      moradaMae,
      {"NomePai>1", "e de {NomePai}/"},
      {"NomePai>1", "falecido, naturais {NaturalMae}/"}}},
    {"procuracao emNomeDeMae casados maeViva",
     {daDeclarante, comIdade, origemDela, casaDela, {"NomePai>1", "e de {NomePai}/"}, naturalFalecido}},
};

const Casos declaraOutro = {
    {"paiVivo !NomeMae>2", {dePai, {"ProfissaoPai>1", "{ProfissaoPai}/"}, casaDele, origemDele}},
    {"falePai !NomeMae>2", {dePai, naturalFalecido}},
    {"paiVivo maeViva mesmaOrigem mesmaCasa", {dePaiProfissao, eDeMae, profissaoCom, casaDeles, origemDeles}},
    {"paiVivo maeViva mesmaOrigem",
     {dePaiProfissao, casaDele, eDela, se("idade|ProfissaoMae>1", profissaoCom), casaDela, origemDeles}},
    {"paiVivo maeViva mesmaCasa",
     {dePai, {"NaturalPai>1", "{ProfissaoPai}, natural {NaturalPai}/"}, eDela, profissaoCom, origemDela, casaDeles}},
    {"paiVivo maeViva", {dePaiProfissao, origemDele, casaDele, eDela, profissaoCom, origemDela, casaDela}},
    {"paiVivo mesmaOrigem",
     {dePaiProfissao, casaDele, eDela, idadeFalecida, se("idade", origemDeles), se("NaturalMae>1", falecidaNaturais)}},
    {"paiVivo", {dePaiProfissao, origemDele, casaDele, eDela, comIdade, naturalFalecida}},
    {"faleMae mesmaOrigem",
     {se("NomePai", dePai),
      eDeMae,
      {"idade", "com {IdadeMae} anos de idade [NaturalMae>1?,naturais {NaturalMae}/]"},
      se("!idade", origemDeles),
      falecidos}},
    {"faleMae NomePai>1",
     {dePai,
      origemDele,
      eDela,
      {"idade", "com {IdadeMae} anos de idade[NaturalMae>1?, natural {NaturalMae}]/"},
      se("!idade", origemDela),
      falecidos}},
    {"maeViva mesmaOrigem NomePai>1",
     {{"", "{filh} de {NomePai}, falecido/"}, se("NomeMae>4", eDeMae), profissaoCom, casaDela, origemDeles}},
    {"maeViva !mesmaOrigem", {se("NomePai", dePai), naturalFalecido, eDeMae, profissaoCom, casaDela, origemDela}},
    // Only a mother without a father is left.
    {"",
     {{"", ""},
      {"", "{filh} de {NomeMae},[faleMae? falecida]"},
      {"IdadeMae", "[{ProfissaoMae}, ]com {IdadeMae} anos de idade/"},
      casaDela,
      origemDela}},
};
} // namespace

const Casos IMPMAP = FALECIDO + declaraPai + declaraMae;
const Casos IMPAVT = declaraParente;
const Casos IMPOUT = porProcuracao + declaraOutro;
