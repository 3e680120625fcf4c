#include "core/printing/folha.h"
#include "marriage/papers/documentos.h"
#include "marriage/papers/leiautes.h"
#include "marriage/papers/valoresCasamento.h"
#include <optional>

namespace {
constexpr int largura = 77;
const Arranjo naBorda = {.margem = 0};
const QString oficial = "                  OFICIAL DO REGISTRO CIVIL";
const QString dataDeHoje = brancos(18) + "{Cidade}-{UF} {hoje.longa}";

const Trechos numeracao = folha({
    2,
    {"editalNumeradoAMao", brancos(51) + "Edital Nro :________________", naBorda},
    {"editalComProcesso", " Nro. Edital: {Edital} Livro: {LivroEdital} Folha: {FolhaEdital}    Processo: {Processo6}", naBorda},
    1,
});

const Trechos cabecalho = folha({
    {"Controle", brancos(10) + " Controle: {Controle}", naBorda},
    {"", brancos(10) + " Edital Nro.{Edital6}          Livro D {LivroEdital}              Folha:{FolhaEdital}", naBorda},
    2,
    emNegrito("                       REPÚBLICA FEDERATIVA DO BRASIL"),
    1,
    emNegrito("                           ESTADO DO {ESTADO}"),
});

const Trechos tituloSobTimbre =
    folha({1, "                      EDITAL DE PROCLAMAS", 2, "                                            Nro:____________"});

const Trechos proclama = folha({
    {"",
     "[Tipo=editalDeFora?Edital recebido de [CartorioFora?{CartorioFora}|outro ofício]"
     "|Apresentaram os  documentos  exigidos pelo artigo 1.525 do Código Civil Brasileiro[citaArtigo? {Artigo}]]"
     ". Se  alguém  souber  de  algum  impedimento,  oponha-o  na  forma"
     " da Lei.Lavra o presente para ser afixado no  local  de  costume  em cartorio e publicado pela imprensa. ",
     justificado(70, 5)},
    2,
    brancos(18) + "{Cidade}-{UF} {edital.longa}",
    4,
    oficial,
});

const Trechos proclamaDeFora = folha({
    "      Apresentaram os  documentos  exigidos pelo artigo 1.525 do Código Civil",
    " Brasileiro. Se  alguém  souber  de  algum  impedimento , oponha-o  na  forma",
    " da Lei.Lavra o presente para ser afixado no  local  de  costume  em cartorio",
    " e publicado pela imprensa. ",
    1,
    " Este Edital deverá ser publicado na cidade de {cidade}-{uf}",
    2,
    dataDeHoje,
    4,
    oficial,
});

const QString recebi = "Eu,{nome} declaro para os devidos fins que recebi o Edital de Proclamas para ser entregue "
                       "no Cartório de Registro Civil da cidade de {cidade}-{uf}, da qual resido, à {endereco}, {bairro}.";
const Trechos assinaRecibo = folha({
    1,
    "                   _________________________________________",
    1,
    brancos(18) + "{nome} Docto:{documento}",
    4,
    dataDeHoje,
});

void fazSaber(TextoImpresso &texto, const Valores &v)
{
    texto.poe(folha({3, "      Faz saber que pretendem casar-se:", 2}), v);
    QualifNubenteEpais(texto, doNubente(v, Nubente::Noivo));
    texto.branco();
    QualifNubenteEpais(texto, doNubente(v, Nubente::Noiva));
    texto.branco(2);
}

/// Who takes the banns to another town. When both live elsewhere, only the bride does.
std::optional<Nubente> destinoDoEdital(const Valores &v)
{
    const std::pair<const char *, Nubente> destinos[] = {{"noiva.cidade !noiva.nestaCidade", Nubente::Noiva},
                                                         {"noivo.cidade !noivo.nestaCidade", Nubente::Noivo},
                                                         {"noivo.habilitaFora", Nubente::Noivo},
                                                         {"noiva.habilitaFora", Nubente::Noiva}};
    if (vale("Tipo=editalDeFora", v)) return std::nullopt; // these banns have come from another office
    for (const auto &[quando, quem] : destinos)
        if (vale(quando, v)) return quem;
    return std::nullopt;
}

void abreParaFora(TextoImpresso &texto, const Valores &v, const QString &endereco, const QString &titulo, const QString &traco)
{
    texto.branco(3);
    for (const QString &linha : QStringList{"{Cartorio}", endereco, "{Cidade}-{UF}", "", "{Titular}", "Oficial"})
        texto.centrada(redige(linha, v).left(largura), largura);
    texto.branco(3);
    texto.centrada(titulo, largura);
    texto.centrada(traco, largura);
    texto.branco(4);
    texto.linha("Processo Nro." + v["Processo"]);
}

void reciboDoEdital(TextoImpresso &texto, const Valores &portador)
{
    abreParaFora(texto, portador, "{EnderecoCartorio}", "D E C L A R A Ç Ã O", "= = = = = = = = = =");
    texto.branco(4);
    QStringList linhas = quebraLinhas(redige(recebi, portador), largura, true);
    while (linhas.size() < 4) linhas << QString();
    for (const QString &linha : linhas) texto.linha(linha, {.minimo = 2});
    texto.poe(assinaRecibo, portador);
}
} // namespace

void EditalDeProclamas(TextoImpresso &texto, const Valores &v)
{
    texto.margem = leiauteCasamento().margemEdital;
    texto.poe(numeracao, v);
    if (leiauteCasamento().timbre == LeiauteCasamento::Timbre::Justica) {
        timbreDeRegistroENotas(texto);
        texto.poe(tituloSobTimbre, v);
    } else {
        texto.poe(cabecalho, v);
        for (const char *linha : {"{Cartorio}", "", "{Titular}", "OFICIAL DO REGISTRO CIVIL"})
            texto.centrada(redige(linha, v), largura);
    }
    fazSaber(texto, v);
    texto.poe(proclama, v);
}

void EditalParaFora(TextoImpresso &texto, const Valores &v)
{
    const std::optional<Nubente> destino = destinoDoEdital(v);
    if (!destino) return;
    const Valores portador = doNubente(v, *destino);
    texto.fimDaFolha("ATENÇÃO!!\n\nClique em OK para imprimir o edital para Fora");
    abreParaFora(texto, v, "{EnderecoCartorio}[ {CEP}]", "E D I T A L   D E   P R O C L A M A S",
                 "= = = = = =   = =   = = = = = = = = =");
    fazSaber(texto, v);
    texto.poe(proclamaDeFora, portador);
    texto.fimDaFolhaEPergunta("Emite recibo de entrega de Edital?");
    reciboDoEdital(texto, portador);
}
