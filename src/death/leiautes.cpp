#include "death/leiautes.h"
#include "core/printing/TextoImpresso.h"
#include "core/printing/timbres.h"
#include "core/sessao.h"

using enum LeiauteObito::Timbre;
using enum LeiauteObito::Espaco;

static const LeiauteObito leiautes[] = {
    {.codigos = {5620}, .anunciaFilhos = true},
    {.codigos = {5622}, .espaco = Estreito},
    {.codigos = {5623}, .timbre = Simples},
    {.codigos = {5624}, .brancosAMais = 5},
    {.codigos = {5625}, .timbre = Comarca, .margemLivro = 11, .brancosNoLivro = 0, .assento = true, .comEmolumentos = true},
    {.codigos = {5626}, .brancosNoLivro = 0, .compacto = true, .nomeiaOficial = true},
    {.codigos = {5627}, .timbre = Oficial, .brancosNoLivro = 0, .compacto = true, .meiaFolha = true},
    {.codigos = {5628}, .timbre = PapelTimbrado, .margemLivro = 11, .brancosNoLivro = 0, .assento = true},
    {.codigos = {5629}, .timbre = SoTitulo, .margemLivro = 12, .nomeiaOficial = true},
    {.codigos = {5632}, .timbre = Designada, .nomeiaOficial = true, .tracejado = true},
    {.codigos = {5633}, .timbre = Justica, .nomeiaOficial = true},
    {.codigos = {5637}, .espaco = Medio},
    {.codigos = {5640}, .margemLivro = 11, .brancosNoLivro = 0, .assento = true},
};

const LeiauteObito &leiauteObito()
{
    static const LeiauteObito comum;
    for (const LeiauteObito &leiaute : leiautes)
        if (leiaute.codigos.contains(Config.CodServentia)) return leiaute;
    return comum;
}

static const QString titulo = "CERTIDÃO DE ÓBITO", tituloEspacado = "C E R T I D Ã O   D E   Ó B I T O";
static constexpr int margemComum = 4, margemLarga = 6, brancosNoAlto = 6;

/// For sheets that carry the office's heading.
static void soOTitulo(TextoImpresso &texto, int brancosAntes, int brancosDepois)
{
    const int margem = std::exchange(texto.margem, 0);
    texto.branco(brancosAntes);
    texto.centrada(titulo, 60);
    texto.branco(brancosDepois);
    texto.margem = margem;
}

static void timbreGrafico(TextoImpresso &texto, const LeiauteObito &leiaute)
{
    if (leiaute.timbre == Justica) {
        timbreDaJustica(texto, Config.NoCartorio);
        texto.branco(2);
    } else {
        texto.tamanho = 14;
        texto.centrada(Config.NoCartorio, 60);
        texto.negrito = true;
        texto.centrada(Config.NoTitular.toUpper(), 60);
        texto.negrito = false;
        texto.tamanho = 12;
        texto.centrada("OFICIAL DO REGISTRO CIVIL", 60);
        texto.branco(leiaute.espaco == Estreito ? 0 : 1);
    }
    texto.tamanho = 14;
    texto.linha(QString(18, ' ') + titulo, {.minimo = 2, .negrito = true});
    texto.tamanho = 11;
}

/// False: the office has no heading of its own for text-only printers.
static bool timbreProprioEmTexto(TextoImpresso &texto, const LeiauteObito &leiaute)
{
    switch (leiaute.timbre) {
    case Designada: timbreDaDesignada(texto, titulo); return true;
    case Simples: timbreSimples(texto, tituloEspacado); return true;
    case Oficial:
        timbreDoOficial(texto, titulo);
        texto.branco(2);
        return true;
    default: return false;
    }
}

static void certidaoEmTexto(TextoImpresso &texto, const LeiauteObito &leiaute)
{
    if (timbreProprioEmTexto(texto, leiaute)) return;
    texto.branco(brancosNoAlto);
    texto.cabecalho(Config.NoCartorio);
    texto.branco();
    texto.cabecalho(Config.NoTitular.toUpper());
    texto.branco(leiaute.espaco == Largo ? 2 : 1);
    texto.cabecalho("C E R T I D Ã O    D E   Ó B I T O");
    texto.branco();
}

void abreCertidao(TextoImpresso &texto, const LeiauteObito &leiaute, bool somenteTexto)
{
    texto.margem = leiaute.timbre == SoTitulo ? margemLarga : margemComum;
    if (leiaute.timbre == SoTitulo) return soOTitulo(texto, 8, 2);
    if (leiaute.timbre == Comarca) {
        CabecaQuimbel(texto, titulo);
        texto.branco();
        return texto.linha("CERTIFICO que neste Cartório foi lavrado termo de óbito do qual se lê: ", {.minimo = 2});
    }
    texto.branco((somenteTexto ? 0 : brancosNoAlto) + leiaute.brancosAMais);
    if (leiaute.timbre == PapelTimbrado) return soOTitulo(texto, 14, 4);
    if (somenteTexto || leiaute.timbre == Oficial)
        certidaoEmTexto(texto, leiaute);
    else
        timbreGrafico(texto, leiaute);
    texto.linha("CERTIFICO que neste Cartório foi lavrado este termo do qual se lê: ", {.minimo = 2});
    if (leiaute.timbre == Oficial && !somenteTexto) texto.margem = margemLarga;
}

static void simplificadaEmTexto(TextoImpresso &texto, const LeiauteObito &leiaute)
{
    if (timbreProprioEmTexto(texto, leiaute)) return;
    constexpr int largura = 70;
    const int margem = std::exchange(texto.margem, 0);
    texto.branco(brancosNoAlto);
    for (const QString &linha : {Config.NoCartorio, QString(), Config.NoTitular.toUpper(), QString("Oficial do Registro Civil"),
                                 QString(), tituloEspacado, QString(tituloEspacado.size(), '=')})
        texto.centrada(linha, largura);
    texto.branco(2);
    texto.margem = margem;
}

void abreSimplificada(TextoImpresso &texto, const LeiauteObito &leiaute, bool somenteTexto)
{
    texto.margem = leiaute.timbre == SoTitulo ? margemLarga : margemComum;
    if (leiaute.timbre == PapelTimbrado) return soOTitulo(texto, 13, 4);
    if (leiaute.timbre == SoTitulo) return soOTitulo(texto, 11, 1);
    if (leiaute.timbre == Comarca) return CabecaQuimbel(texto, titulo);
    if (somenteTexto) return simplificadaEmTexto(texto, leiaute);
    texto.branco(brancosNoAlto);
    timbreGrafico(texto, leiaute);
}
