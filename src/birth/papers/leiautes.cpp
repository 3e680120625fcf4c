#include "birth/papers/leiautes.h"
#include "core/printing/TextoImpresso.h"
#include "core/printing/timbres.h"
#include "core/sessao.h"

using enum LeiauteNascimento::Timbre;
using enum LeiauteNascimento::Espaco;

static const LeiauteNascimento leiautes[] = {
    {.codigos = {5620, 5634, 5635, 5636, 5638}},
    {.codigos = {5622}, .espaco = Estreito, .confirma = false},
    {.codigos = {5623}, .timbre = Simples},
    {.codigos = {5624}, .brancosAMais = 5},
    {.codigos = {5625},
     .timbre = Comarca,
     .margemCertidao = 11,
     .margemLivro = 11,
     .brancosNoLivro = 0,
     .corrido = true,
     .folhaComVerso = true,
     .fechoDaCertidao = true},
    {.codigos = {5626},
     .tamanho = 8,
     .margemLivro = 4,
     .brancosNoLivro = 0,
     .folhaComVerso = true,
     .nomeiaOficial = true,
     .mensagem = true},
    {.codigos = {5627}, .timbre = Oficial, .margemLivro = 6, .meiaFolha = true},
    {.codigos = {5628},
     .timbre = PapelTimbrado,
     .margemCertidao = 11,
     .margemLivro = 11,
     .brancosNoLivro = 0,
     .corrido = true,
     .folhaComVerso = true},
    {.codigos = {5629}, .timbre = SoTitulo, .confirma = false, .nomeiaOficial = true},
    {.codigos = {5632}, .timbre = Designada, .nomeiaOficial = true, .tracejado = true},
    {.codigos = {5633}, .timbre = Justica, .nomeiaOficial = true},
    {.codigos = {5637}, .espaco = Medio, .margemLivro = 6},
    {.codigos = {5640}, .margemCertidao = 11, .corrido = true},
};

const LeiauteNascimento *leiauteNascimento()
{
    for (const LeiauteNascimento &leiaute : leiautes)
        if (leiaute.codigos.contains(Config.CodServentia)) return &leiaute;
    return nullptr;
}

static const QString titulo = "CERTIDÃO DE NASCIMENTO", tituloDoRegistro = "REGISTRO DE NASCIMENTO",
                     tituloEspacado = "C E R T I D Ã O   D E   N A S C I M E N T O";

static void timbreEmTexto(TextoImpresso &texto, bool largo)
{
    texto.branco(7);
    texto.cabecalho(Config.NoCartorio);
    texto.branco(largo ? 2 : 1);
    texto.cabecalho(Config.NoTitular.toUpper());
    texto.cabecalho("OFICIAL DO REGISTRO CIVIL");
    texto.branco(largo ? 2 : 0);
    texto.cabecalho(tituloEspacado);
}

static void timbreGrafico(TextoImpresso &texto, int brancosEntre)
{
    texto.tamanho = 14;
    texto.centrada(Config.NoCartorio, 60);
    texto.branco(brancosEntre);
    texto.tamanho = 12;
    texto.negrito = true;
    texto.centrada(Config.NoTitular, 60);
    texto.negrito = false;
    texto.centrada("OFICIAL DO REGISTRO CIVIL", 60);
}

static void certidaoEmTexto(TextoImpresso &texto, const LeiauteNascimento &leiaute)
{
    if (leiaute.timbre == Designada) return timbreDaDesignada(texto, titulo);
    if (leiaute.timbre == Simples) return timbreSimples(texto, tituloEspacado);
    if (leiaute.timbre == Oficial)
        timbreDoOficial(texto, tituloDoRegistro);
    else
        timbreEmTexto(texto, leiaute.espaco == Largo);
    if (leiaute.espaco != Medio) texto.branco(leiaute.espaco == Largo ? 2 : 1);
}

static void certidaoGrafica(TextoImpresso &texto, const LeiauteNascimento &leiaute)
{
    if (leiaute.timbre == SoTitulo) {
        texto.margem = 0;
        texto.branco(8);
        texto.centrada(titulo, 60);
        texto.branco(2);
        texto.margem = 6;
        return;
    }
    int margem = leiaute.margemCertidao;
    texto.margem = 7;
    if (leiaute.timbre == Justica) {
        timbreDaJustica(texto, Config.NoCartorio);
        texto.branco(2);
    } else if (leiaute.timbre == Oficial) { // its sheets carry the heading
        texto.branco(16);
        margem = 6;
    } else {
        texto.branco(8);
        timbreGrafico(texto, 0);
        texto.branco(leiaute.espaco == Estreito ? 0 : 1);
        margem = 5;
    }
    texto.tamanho = 14;
    texto.linha(QString(14, ' ') + (leiaute.timbre == Oficial ? tituloDoRegistro : titulo), {.negrito = true});
    texto.tamanho = 11;
    texto.branco(2);
    texto.margem = margem;
}

void abreCertidao(TextoImpresso &texto, const LeiauteNascimento &leiaute, bool somenteTexto)
{
    texto.margem = leiaute.margemCertidao;
    texto.branco(leiaute.brancosAMais);
    if (leiaute.timbre == PapelTimbrado) return texto.branco(17);
    if (leiaute.timbre == Comarca) {
        CabecaQuimbel(texto, titulo);
        texto.linha("     CERTIFICO que neste Cartório foi lavrado termo de nascimento do qual se lê:", {.margem = 0});
        return texto.branco();
    }
    if (somenteTexto)
        certidaoEmTexto(texto, leiaute);
    else
        certidaoGrafica(texto, leiaute);
    texto.linha("CERTIFICO que neste Cartório foi lavrado este termo do qual se lê:");
    texto.branco();
}

static void segundaViaEmTexto(TextoImpresso &texto, const LeiauteNascimento &leiaute)
{
    if (leiaute.timbre == Designada) return timbreDaDesignada(texto, titulo);
    if (leiaute.timbre == Simples) return timbreSimples(texto, tituloEspacado);
    timbreEmTexto(texto, leiaute.espaco != Estreito);
    texto.branco(leiaute.espaco == Estreito ? 0 : 1);
}

static void segundaViaGrafica(TextoImpresso &texto, const LeiauteNascimento &leiaute)
{
    const bool estreito = leiaute.espaco == Estreito;
    if (leiaute.timbre == Justica) {
        texto.margem = 6;
        timbreDaJustica(texto, "Cartório de Registro Civil e Notas");
        texto.margem = 0;
        texto.branco();
    } else {
        texto.branco(6);
        timbreGrafico(texto, estreito ? 1 : 2);
        texto.branco(estreito ? 2 : 3);
    }
    texto.tamanho = 14;
    texto.negrito = true;
    texto.centrada(titulo, 60);
    texto.negrito = false;
    texto.branco(estreito ? 1 : 3);
    texto.tamanho = 11;
}

void abreSegundaVia(TextoImpresso &texto, const LeiauteNascimento &leiaute, bool somenteTexto)
{
    texto.margem = 0;
    if (leiaute.timbre == Comarca) {
        CabecaQuimbel(texto, titulo);
    } else if (leiaute.timbre == SoTitulo || leiaute.timbre == PapelTimbrado) {
        texto.branco(leiaute.timbre == SoTitulo ? 11 : 14);
        texto.centrada(titulo, 60);
        texto.branco(leiaute.timbre == SoTitulo ? 1 : 4);
    } else if (leiaute.timbre == Oficial) {
        timbreDoOficial(texto, titulo);
    } else if (somenteTexto) {
        segundaViaEmTexto(texto, leiaute);
    } else {
        segundaViaGrafica(texto, leiaute);
    }
    texto.margem = leiaute.timbre == Oficial || leiaute.timbre == SoTitulo ? 6 : 4;
}
