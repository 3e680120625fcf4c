#pragma once
#include "core/printing/TextoImpresso.h"
#include "core/textos.h"

/// An entry of a paper's table, written as short as it can be: a text is a line, a number so many empty lines, and either may
/// have a condition before it. Texts are patterns of redacao.h.
struct LinhaDaFolha : Trecho {
    LinhaDaFolha(const char *linha) : Trecho{"", linha} {}
    LinhaDaFolha(const QString &linha) : Trecho{"", linha} {}
    LinhaDaFolha(int vazias) : LinhaDaFolha("", vazias) {}
    LinhaDaFolha(const QString &condicao, int vazias) : Trecho{condicao, "", {.minimo = vazias}} {}
    LinhaDaFolha(const QString &condicao, const QString &linha, const Arranjo &como = {}) : Trecho{condicao, linha, como} {}
};
inline Trechos folha(std::initializer_list<LinhaDaFolha> linhas) { return Trechos(linhas.begin(), linhas.end()); }

inline LinhaDaFolha emNegrito(const QString &linha, const QString &quando = {}) { return {quando, linha, {.negrito = true}}; }
inline Arranjo justificado(int largura, int minimo = 0) { return {.largura = largura, .justifica = true, .minimo = minimo}; }
/// The same with a blank before each line.
inline Arranjo recuado(int largura, int minimo = 0)
{
    return {.largura = largura, .justifica = true, .minimo = minimo, .inicio = " ", .recuo = " "};
}
