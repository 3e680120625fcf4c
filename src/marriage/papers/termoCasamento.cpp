#include "marriage/papers/termoCasamento.h"
#include "core/printing/folha.h"
#include "marriage/papers/filiacao.h"
#include "marriage/papers/leiautes.h"
#include "marriage/papers/valoresCasamento.h"

// Some offices print the term as running text ("corrido"): there the empty lines of these tables count for nothing.

namespace {
const Arranjo paragrafo = {.largura = 70};
const Arranjo testemunhas = {.largura = 70, .fim = "//"};
const QString lugarNoLivro = "Livro: {Livro}                   Folha: {Folha3}           Termo: {Termo6}";

const Trechos cabeca = folha({
    {"Selos", "{Selos}, ", {.largura = 60, .justifica = true, .minimo = 3, .seguintes = 66, .inicio = "SELOS:"}},
    {"!Selos", 2},
    {"citaControle", "Processo: {Processo}   Controle: {Controle}"},
    lugarNoLivro,
});

const Trechos abertura = folha({
    "[abertura.dia=1?Ao primeiro dia de |Aos {abertura.diaExtenso}({abertura.dd}) de ]{abertura.mes} de {abertura.anoExtenso}",
    {"Tipo=civil hora", "{hora.as} {hora.extenso}[!hora.minutos? ]({hora} h) "},
    {"inscrito !termoResumido", "{agora.as} {agora.extenso}[!agora.minutos? ]({agora}) "},
    "na cidade de {Cidade}[citaComarca?, Comarca de {Comarca}, Estado do {Estado}|/]",
    {"!citaComarca", "{NomeEstado}"},
});

const Casos corpo = {
    {"Tipo=civil", folha({
                       {"TipoLocal=cartorio", "no {Cartorio}/"},
                       "[TipoLocal=cartorio?com sede à ][TipoLocal=residencia?em residência, à ]{Local}",
                       "presente o(a) Sr(a). {Juiz}, /",
                       "Juiz(a) de Paz deste cartório, [juizEmExercicio?em exercício, /|[juizSuplente?suplente, /|ad-hoc, /]]",
                       "comigo, {Escrivao}, ",
                       {"!termoResumido", "Escrivão a seu cargo e Oficial do Registro Civil, [assinaTitular?/| substituto,/]"},
                       "os contraentes e as testemunhas: ",
                       {"Testemunhas>3", "{Testemunhas}", testemunhas},
                       {"!Testemunhas>3", 8}, // room to write them by hand
                       "depois da habilitação legal, tendo oficiado nos autos, o Dr. Promotor",
                       "de Justiça competente, afixado o edital de proclamas, em  cartório,  ",
                       "em {processo.longa}[!processo? ], na mesma data transcrito no livro próprio ",
                       "após a apresentação dos documentos  exigidos  pelo Código Civil",
                   })},
    {"Tipo=religioso",
     {{"",
       "[Escrivao?eu  {Titular} Oficial do Registro Civil[assinaTitular? | substituto, ]]"
       "inscrevo, nos termos da legislação em vigor, depois da habilitação legal, processada "
       "neste cartório, tendo oficiado nos autos o Dr. Promotor de Justiça "
       "competente, tendo sido o Edital de Proclamas afixado em cartório ",
       justificado(65)},
      {"", "em {processo.longa}[!processo?_], apresentados os documentos exigidos pelo Código Civil", justificado(65, 2)}}},
    {"Tipo=conversao",
     {{"",
       "em cartório à {Local}, nos termos da Lei Federal Nro.9278 de 10/05/1996 e Art. "
       "1.726 do Código Civil Brasileiro com parecer favorável do Promotor de Justiça",
       justificado(65, 3)}}},
};

const Trechos artigo = folha({
    {"!Tipo=conversao", "Brasileiro, artigo (1.525), [citaArtigo?{Artigo}|números um(1), ]"},
    {"!Tipo=conversao !citaArtigo", "[noivo.consente|noiva.consente?dois (2), ]"
                                    "[noivo.viuvo|noiva.viuvo?três (3), quatro (4) e cinco (5).|três (3) e quatro (4).]"},
    "tendo decorrido o prazo legal, sem oposição de impedimento, ",
});

const Casos celebracao = {
    {"Tipo=civil",
     {{"", "a portas abertas durante todo o ato, celebrou-se, sob o Regime de "},
      {"", "{Regime}[separacaoObrigatoria? {NotaRegime}], o ato do casamento de:", justificado(70, 2)}}},
    {"Tipo=religioso",
     folha({
         "o casamento celebrado em {celebracao.longa}",
         "na Igreja de {Igreja}",
         {"", "na cidade de {CidadeIgreja}-{UFIgreja} perante o celebrante {Celebrante}", justificado(70, 2)},
         "e as testemunhas: ",
         {"Testemunhas", "{Testemunhas}", testemunhas},
         {"!Testemunhas !corrido", "//"},
         {"",
          "obedecendo ao Regime de {regime}"
          "[separacaoObrigatoria? Obrigatório, de acordo com o Art.1641 do Código Civil Brasileiro], nos termos da mesma",
          justificado(70, 2)},
         "legislação conforme certidão datada de {celebracao.longa} passada",
         "pelo celebrante que fica arquivada junto aos autos da habilitação de:",
     })},
    {"Tipo=conversao",
     {{"", " obedecendo ao Regime de {Regime} {NotaRegime}, foi inscrita  a conversão de casamento da união estável de ",
       justificado(70, 2)}}},
};

const Casos nomes = {
    {"termoResumido",
     folha({1, "{noivo.nome}/", "que adotou {noivo.adotado}//", 1, "com {noiva.nome}/", "que adotou {noiva.adotado}//", 1})},
    {"", folha({1,
                "{noivo.nome}/           com",
                "{noiva.nome}/",
                {"corrido", 1},
                "que adotou(aram) o nome de ",
                "{noivo.adotado}//",
                "{noiva.adotado}//",
                {"!corrido", 1}})},
};

const Trechos residencia = folha({
    {"moramJuntos",
     "domiciliados  e  residentes atualmente em [noivo.distrito?{noivo.distrito}, | ]{noivo.cidade}, {noivo.uf} à ",
     justificado(70, 2)},
    {"moramJuntos", "{noivo.endereco}"},
    {"!moramJuntos", "domiciliados  e  residentes atualmente ele  em [{noivo.distrito} ]{noivo.cidade}, {noivo.uf} à ",
     justificado(70)},
    {"!moramJuntos", "{noivo.endereco} e ela em [{noiva.distrito} ]{noiva.cidade}, {noiva.uf} à ", justificado(70)},
    {"!moramJuntos", "{noiva.endereco}"},
});

const QString quemE = "{nacionalidade}, {estadoCivil}, de profissão {profissao} /";
const Trechos pessoa = folha({
    {"!citaControle", 1},
    {"ele", "Ele é " + quemE, {.junta = ". "}},
    {"!ele", "Ela é " + quemE},
    {"",
     "[naturalizado?{berco}, nascid{o} |nascid{o} em [{distritoBerco}, ]{berco}, {ufBerco} ]em "
     "[nascimento?[nascimento.dia=1?primeiro|{nascimento.diaExtenso}] ({nascimento.dd}) de {nascimento.mes} de "
     "{nascimento.anoExtenso}/ ({nascimento.ano})|{nascimento.longa}]",
     paragrafo},
    {"!citaControle !paisIgnorados", 1},
});

const Trechos capacidade = {
    {"viuvo",
     "Viúv{o} de {ex.nome}[ex.data? falecid[ele?a|o] em {ex.data.longa} em {ex.local}]"
     "[filhos? deixando o(s) filho(s) {filhos}./| não deixando filhos./]"
     "[bens=sim?[inventario=sim?Procedeu a inventário e partilha, conforme documentos nos autos./"
     "|Deixou bens e não procedeu a inventário./]]",
     paragrafo},
    {"divorciado !omiteDivorcio",
     "Divorciad{o} de {ex.nome} sentença de {ex.data.longa} do(a) MM Juiz(a) de Direito {ex.juiz}"
     "[filhos? havendo o(s) seguinte(s) filho(s) daquele casamento: {filhos}./| não havendo filhos./]",
     paragrafo},
    {"tutor",
     "Tutelad{o} de {tutor} conforme documento dos autos e o presente casamento é celebrado sob "
     "o Regime de Separação de Bens, de acordo com o art.1641 do Novo Código Civil Brasileiro",
     paragrafo},
    {"supreIdade",
     "Apresentou alvará  de suprimento de idade, conforme o Novo Código Civil Brasileiro.",
     {.largura = 70, .minimo = 3}},
    {"supreConsentimento", "Apresentou alvará  de suprimento de consentimento, conforme o Novo Código Civil Brasileiro.",
     paragrafo},
    {"consente", "Apresentou consentimento."},
    {"emancipado", "Emancipad{o} legalmente conforme documento nos autos//"},
    {"procurador analfabeto",
     "Assina a rogo {procurador}[ele?  pelo fato do noivo declarar ser analfabeto.| pelo fato da noiva declarar ser analfabeta.]",
     paragrafo},
    {"procurador !analfabeto",
     "{O} pretendente, representad{o} neste ato por seu(sua) bastante procurador(a) {procurador}, conforme documento nos autos ",
     paragrafo},
};

const Trechos ressalvas = {
    {"dispensado",
     "O(A) MM Juiz(a) de Direito da Vara dos Registros Públicos desta Comarca, atendendo ao requerido, concedeu a dispensa do "
     "prazo de proclamas e a publicação na imprensa. ",
     paragrafo},
    {"habilitadoFora", "Habilitação recebida do cartório de {CartorioFora} ", paragrafo},
    {"pacto.cartorio",
     "Apresentaram escritura de pacto ante nupcial {pacto.cartorio} de {pacto.cidade}-{pacto.uf}, livro {pacto.livro}, "
     "folha(s) {pacto.folha}, de {pacto.data.longa} que fica arquivada em cartório, fazendo parte integrante do presente "
     "termo./ ",
     paragrafo},
};

const QString emFirmeza = "Em firmeza do que lavrei este termo que vai por mim assinado, "
                          "[Tipo=civil?pelo Juiz, pelos contraentes e testemunhas, depois de lido perante todos e achado ]"
                          "conforme, do que dou fé.";

const Trechos fechoDaInscricao = folha({
    "Li, conferi e assino: ",
    1,
    "Do que, para constar, lavrei este termo que assino. ",
    2,
    sublinha(49),
    {"assinaTitular", "Oficial, {Titular}"},
    {"assinaSubstituto", "Sub-Oficial, {Substituto}"},
    {"!semSegundaRubrica", 5},
    {"!semSegundaRubrica", sublinha(49)},
});

const Trechos subscricao = {{"assinaTitular", "Eu, {Titular}, Oficial o subscrevo."},
                            {"assinaSubstituto", "Eu, {Substituto}, Sub-Oficial o subscrevo."}};

/// Wider than the paper, and not to be broken: the page is drawn to fit.
const LinhaDaFolha duasRubricas = {"", sublinha(41) + brancos(5) + sublinha(46), {.largura = 100, .inicio = " "}};
const Trechos duasTestemunhas = folha({1, duasRubricas, " TESTEMUNHA                                    TESTEMUNHA"});
const Trechos emDuasColunas = folha({
                                  1,
                                  duasRubricas,
                                  " OFICIAL                                       JUIZ DE PAZ",
                                  1,
                                  duasRubricas,
                                  " NOIVO                                         NOIVA",
                                  {"noivo.analfabeto", 1},
                                  {"noivo.analfabeto", ' ' + sublinha(39)},
                                  {"noivo.analfabeto", " A rogo: {noivo.procurador}"},
                                  {"noiva.analfabeto", 1},
                                  {"noiva.analfabeto", brancos(45) + sublinha(46)},
                                  {"noiva.analfabeto", brancos(45) + "A rogo: {noiva.procurador}"},
                              }) +
                              duasTestemunhas + duasTestemunhas;

const QString rubrica = brancos(15) + "{Traco49}";
const Trechos rubricaDoNubente = folha({
    "[ele?Noivo........: |Noiva........: ]{Traco49}",
    1,
    {"analfabeto", 1},
    {"analfabeto", brancos(15) + "{Traco46}"},
    {"analfabeto", brancos(15) + "A rogo: {procurador}"},
    1,
});

void assinaturasRotuladas(TextoImpresso &texto, Valores v)
{
    const QChar traco = vale("tracejado", v) ? '-' : '_';
    v["Traco49"] = QString(49, traco);
    v["Traco46"] = QString(46, traco);
    texto.poe(folha({1, rubrica, 2, "Juiz de Paz..: {Traco49}", 2}), v);
    for (const Nubente quem : nubentes) texto.poe(rubricaDoNubente, doNubente(v, quem));
    texto.linha("Testemunhas..: " + v["Traco49"]);
    if (vale("umaTestemunha", v)) return;
    constexpr int outrasTestemunhas = 7;
    for (int n = 0; n < outrasTestemunhas; ++n) texto.poe(folha({2, rubrica}), v);
}

Arranjo blocoCorrido()
{
    const LeiauteCasamento &leiaute = leiauteCasamento();
    return {.largura = leiaute.larguraCorrido, .justifica = true, .margem = leiaute.margemCorrido};
}

/// The place in the book, what was gathered so far, and the names on lines of their own.
void cabecaDoCorrido(TextoImpresso &texto, const Valores &v)
{
    texto.margem = leiauteCasamento().margemCorrido;
    if (vale("cabecaBaixa", v)) {
        texto.branco(9);
        texto.linha(redige(lugarNoLivro, v));
    } else {
        texto.linha("Livro: " + v["Livro"] + brancos(46) + v["Folha3"]);
        texto.branco();
        texto.centrada("ASSENTO DE CASAMENTO Nro.:" + v["Termo6"], 50);
    }
    texto.branco();
    texto.despeja(blocoCorrido());
    texto.corrido = false;
    texto.poe(primeiroCaso(nomes, v), v);
    texto.corrido = true;
}

void qualifica(TextoImpresso &texto, const Valores &nubente)
{
    texto.poe(pessoa, nubente);
    texto.poe(filiacaoNoTermo(nubente), vale("ele", nubente) ? paragrafo : justificado(70));
    texto.poe(capacidade, nubente);
}

void ChamaQualifNoiva(TextoImpresso &texto, const Valores &v)
{
    texto.margem = leiauteCasamento().margemFecho;
    qualifica(texto, doNubente(v, Nubente::Noiva));
    texto.margem = leiauteCasamento().margemTermo;
}

void FinalDoLivroCa(TextoImpresso &texto, const Valores &v)
{
    using enum LeiauteCasamento::Assinaturas;
    const LeiauteCasamento &leiaute = leiauteCasamento();
    const bool corrido = texto.corrido;
    texto.despeja(blocoCorrido());
    texto.corrido = false;
    texto.margem = corrido && leiaute.assinaturas == Rotuladas ? leiaute.margemCorrido : leiaute.margemFecho;

    const Arranjo formula = corrido ? blocoCorrido() : Arranjo{.largura = 70, .minimo = 4};
    if (leiaute.assinaturas == Nenhuma) return texto.linha(redige(emFirmeza, v), formula);
    if (vale("Tipo=religioso,conversao", v)) texto.poe(fechoDaInscricao, v);
    if (!vale("Tipo=civil", v)) return;

    texto.linha(redige(emFirmeza, v), formula);
    if (!corrido) texto.poe(subscricao, v);
    if (leiaute.assinaturas == DuasColunas) {
        texto.branco(5);
        texto.margem = 2;
        texto.poe(emDuasColunas, v);
    } else if (leiaute.assinaturas == SemRotulo) {
        constexpr int rubricas = 5;
        for (int n = 0; n < rubricas; ++n) texto.poe(folha({1, sublinha(50)}), v);
    } else {
        assinaturasRotuladas(texto, v);
    }
}
} // namespace

TextoImpresso termoCasamento(const Valores &valores)
{
    using enum LeiauteCasamento::Corrido;
    const LeiauteCasamento &leiaute = leiauteCasamento();
    TextoImpresso texto;
    texto.margem = leiaute.margemTermo;
    texto.corrido = leiaute.corrido == Sempre || (leiaute.corrido == SoReligioso && vale("Tipo=religioso", valores));
    Valores v = valores;
    v["corrido"] = marcaSe(texto.corrido);
    v["regime"] = valores["Regime"].toLower();

    if (!texto.corrido) texto.poe(cabeca, v);
    texto.poe(abertura + primeiroCaso(corpo, v) + artigo + primeiroCaso(celebracao, v), v);
    if (texto.corrido)
        cabecaDoCorrido(texto, v);
    else
        texto.poe(primeiroCaso(nomes, v), v);
    texto.poe(residencia, v);
    qualifica(texto, doNubente(v, Nubente::Noivo));
    ChamaQualifNoiva(texto, v);
    texto.branco();
    texto.poe(ressalvas, v);
    FinalDoLivroCa(texto, v);
    return texto;
}
