#include "core/printing/folha.h"
#include "marriage/papers/documentos.h"
#include "marriage/papers/leiautes.h"
#include "marriage/papers/valoresCasamento.h"

// The habilitation's certificate with its back and receipt, and what the celebrant of a religious marriage fills in.

namespace {
const Trechos nomeNaCertidao =
    folha({"{O} contraente, pelo casamento, passará a adotar e assinar o nome de", "   '{adotado}' ", 1});

const QString ImpLei = "[noivo.consente|noiva.consente|!noivo.solteiro|!noiva.solteiro? e 2]";
const Trechos habilitacao = folha({
    "O presente  casamento  obedece  o   regime   de",
    "{Regime} {NotaRegime}",
    {"",
     "                       Foram me apresentados os documentos exigidos pelo Código Civil "
     "Brasileiro, artigo 1.525,[citaArtigo?{Artigo}| número: 1, " +
         ImpLei + "]",
     {.largura = 70, .justifica = true, .minimo = 3, .inicio = "   "}},
    "                Foi dada vista do processado ao  Dr. Representante do",
    "Ministério  Público,  cujo  parecer  foi favorável; em {processo.mascara} foi",
    "expedido  o  competente edital de  proclamas, que  foi na mesma  data",
    "afixado em lugar público de costume, neste cartório e  publicado pela",
    "imprensa, tendo decorrido o prazo legal sem oposição de impedimento. ",
    "                Em virtude do que, estão  os  referidos  pretendentes",
    "habilitados a se casarem dentro  do  prazo  legal  de  três  meses  a",
    "contar da data desta.",
    1,
    {"!TipoLocal=igreja", brancos(53) + "(Ver verso)"},
    2,
    brancos(19) + "{Cidade}, {habilitados.longa}",
    3,
    "                         OFICIAL DO REGISTRO CIVIL",
});

const QString doNascimento = "{assento.cidade}  Livro: {assento.livro};  Folha: {assento.folha};  Termo: {assento.termo}; ";
const QString doCasamento = " Livro: {anterior.livro};  Folha: {anterior.folha};  Termo: {anterior.termo}";
const Trechos documentosApresentados = folha({
    3,
    {"",
     "{O} pretendente [solteiro?é registrad{o} ][divorciado?apresentou a certidão de casamento do cartório de ]"
     "[divorciado anterior.cidade|anterior.livro|anterior.folha|anterior.termo?{anterior.cidade} " +
         doCasamento + "; |" + doNascimento + "]",
     justificado(70, 2)},
    {"viuvo", 3},
    {"viuvo", "{O} pretendente apresentou a certidão de óbito do cartório de {ex.nome} do Cartório de {anterior.cidade}.",
     justificado(70, 2)},
    {"viuvo", doCasamento + ". ", justificado(70, 2)},
});

const Trechos recibo = folha({
    1,
    " RECEBI a Certidão de Habilitação (artigo 1.531, Código Civil Brasileiro) , ",
    1,
    " referente a",
    1,
    " {noivo.nome} e {noiva.nome}",
    1,
    " que me foi entregue para ser celebrado o casamento [TipoLocal=igreja?perante autoridade religiosa.|em outro serviço "
    "registral.]",
    6,
    brancos(19) + "{Cidade}, {hoje.longa}",
    5,
    "            Noivo: --------------------------------------------------------",
    2,
    "         ou Noiva: --------------------------------------------------------",
    1,
});

const Trechos provisoria = folha({
    1,
    "CULTO: ______________________________________________________________",
    1,
    "[Igreja?{Igreja}|IGREJA: _____________________________________________________________]",
    1,
    "[CidadeIgreja?CIDADE:{CidadeIgreja}-{UFIgreja}|CIDADE: _____________________________________________________________]",
    1,
    "C E R T I F I C O  que no dia _______________________ de _________________",
    1,
    "de _______________________________________________________________________",
    "nesta igreja,nos termos da Lei Federal Nro.1516 Paragrafo 1 do Código Civil,",
    {"!habilitaEm15Dias", "foi celebardo o casamento de: "},
});

const Trechos aVistaDaHabilitacao = folha({
    "depois da habilitação legal, à vista de certidão, passada pelo oficial do ",
    "Registro Civil da Cidade de {Cidade}, datada de {habilitados}, arquivada em meu",
    "poder tendo sido o edital respectivo publicado com obediência de todas as ",
    "formalidades legais em " + sublinha(24) + ", CELEBOU-SE obedecendo ao ", // the newspaper, by hand
    "Regime de {Regime} {NotaRegime} o casamento de: ",
});

const Trechos nomeParaOCelebrante =
    folha({"{O} contraente, pelo casamento passará a adotar e assinar o nome de:", emNegrito("'{ADOTADO}'"), 1});

const Casos fechoDaProvisoria = {
    {"habilitaEm15Dias", folha({1, emNegrito("TESTEMUNHAS DO ATO"), 1, {"", "{Testemunhas}", justificado(60, 8)}})},
    {"", folha({
             1,
             emNegrito("OBSERVAÇÕES"),
             1,
             "Certidão válida por quinze (15) dias,  dependendo  o  valor  legal",
             "(efeitos civis) do casamento  de  sua  inscrição  no  Cartório  do",
             "Registro Civil competente.",
             2,
         })},
};
const Trechos assinaCelebrante = folha(
    {"              Local e Data: ______________________________________", 1, "                              O CELEBRANTE "});

const Trechos termo = folha({
    4,
    "             TERMO DE CASAMENTO COM EFEITOS CIVIS",
    1,
    {"Igreja", " {Igreja}"},
    {"!Igreja", " CULTO...:____________________________________________________________", {.minimo = 2}},
    {"!Igreja", " PARÓQUIA:____________________________________________________________"},
    1,
    " CIDADE..:[CidadeIgreja?{CidadeIgreja}-{UFIgreja}|____________________________________________________________]",
    2,
    {"casamento", "No dia {casamento.diaExtenso} de {casamento.mes}"},
    {"!casamento", "Aos _______________________________ de ______________________________", {.minimo = 2}},
    "de [casamento?{casamento.anoExtenso}|__________________________________________________________________]",
    1,
    "nesta [Igreja?{Igreja}|igreja ________________________________________________________]",
    1,
    "perante mim [Celebrante?{Celebrante}|_________________________________________________________]",
    "celebrante nos termos da  lei 6015, de 31 de dezembro do 1973, e suas",
    "modificações,  depois da  habilitação legal,  à vista  da certidão de",
    "habilitação passada pelo Oficial  do Registro  Civil  do  cartório de",
    "{Cidade}, datada  de {habilitacao.mascara} arquivada em ",
    "meu poder, tendo o edital respectivo sido publicado com obediência de",
    "de todas as formalidades legais, em {casamento.mascara}, CELEBROU-SE, obedecendo ao",
    "Regime de {Regime} {NotaRegime}, em presença das testemunhas no",
    "verso qualificadas e assinadas, o casamento de:",
});

const Trechos fechoDoTermo = folha({
    " Este termo está registrado no livro competente deste Igreja. ",
    " O referido é verdade, do que dou fé. ",
    " (Assinaturas e qualificações no verso deste)",
    1,
});

const Trechos testemunhaDoTermo = folha({
    1,
    "    Assinatura:______________________________________________________",
    1,
    "    Nome .....:______________________________________________________",
    1,
    "    Profissão :________________________________Est.Civil:____________",
    1,
    "    Endereço .:________________________________Nacional._____________",
});
const Trechos assinaNubente =
    folha({1, "    _________________________________________________________________", "    Assinatura", 1});
const Trechos celebrante = folha({
    4,
    "    CELEBRANTE:",
    2,
    "    Assinatura: _____________________________________________________",
    1,
    "    Nome .....: _____________________________________________________",
    1,
    "    Qualidade : _____________________________________________________",
    2,
});
const Trechos versoDoTermo = celebrante + folha({"    NOIVO:{noivo.adotado}"}) + assinaNubente +
                             folha({"    NOIVA:{noiva.adotado}"}) + assinaNubente + folha({1, "    PRIMEIRA TESTEMUNHA"}) +
                             testemunhaDoTermo + folha({1, "    SEGUNDA TESTEMUNHA"}) + testemunhaDoTermo + folha({3});

Trechos semMargem(Trechos trechos)
{
    for (Trecho &trecho : trechos) trecho.arranjo.margem = 0;
    return trechos;
}

void abreCertidao(TextoImpresso &texto, const Valores &v)
{
    if (leiauteCasamento().daJustica()) {
        timbreDeRegistroENotas(texto);
        return texto.poe(folha({2, "                     CERTIDÃO DE HABILITAÇÃO           "}), v);
    }
    texto.branco(4);
    texto.negrito = true;
    texto.centrada("REPÚBLICA FEDERATIVA DO BRASIL", 66);
    texto.centrada("ESTADO DO " + v["ESTADO"], 66);
    texto.negrito = false;
    texto.centrada(v["Titular"], 66);
    texto.centrada("OFICIAL DO REGISTRO CIVIL", 66);
    texto.branco(2);
}
} // namespace

void CertidaoDeHabilitacao(TextoImpresso &texto, const Valores &v)
{
    texto.margem = leiauteCasamento().margemHabilitacao;
    abreCertidao(texto, v);
    texto.poe(folha({1, "      Certifico  que  perante   este cartório requereram", "habilitação para casamento : "}), v);
    qualificaNubentes(texto, v, nomeNaCertidao);
    texto.poe(habilitacao, v);
}

void VersoDaHabilitacao(TextoImpresso &texto, const Valores &v)
{
    texto.margem = 0;
    for (const Nubente quem : nubentes) texto.poe(documentosApresentados, doNubente(v, quem));
}

void ReciboDaHabilitacao(TextoImpresso &texto, const Valores &v)
{
    texto.margem = 0;
    texto.branco(9);
    if (leiauteCasamento().daJustica()) timbreDeRegistroENotas(texto);
    texto.poe(recibo, v);
}

void CertidaoProvisoria(TextoImpresso &texto, const Valores &v)
{
    texto.poe(provisoria, v);
    if (vale("habilitaEm15Dias", v)) texto.poe(aVistaDaHabilitacao, v);
    qualificaNubentes(texto, v, nomeParaOCelebrante);
    texto.poe(primeiroCaso(fechoDaProvisoria, v) + semMargem(assinaCelebrante), v);
}

void TermoDoCelebrante(TextoImpresso &texto, const Valores &v)
{
    texto.poe(semMargem(termo), v);
    qualificaNubentes(texto, v, semMargem(nomeParaOCelebrante));
    texto.poe(semMargem(fechoDoTermo), v);
}

void VersoDoTermo(TextoImpresso &texto, const Valores &v) { texto.poe(semMargem(versoDoTermo), v); }
