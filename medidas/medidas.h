#pragma once
#include <functional>

/// How many times as long ours takes; both run in turn, and the best run of each counts.
double razao(const std::function<void()> &nosso, const std::function<void()> &simples);

int partida(bool vessora); ///< the measured copy of this program that only starts

/// MEDIDA("what", goal) { return ratio; }
struct Medida {
    Medida(const char *nome, double meta, double (*razao)());
};
#define MEDIDA(nome, meta) MEDIDA_(nome, meta, __LINE__)
#define MEDIDA_(nome, meta, linha) MEDIDA__(nome, meta, linha)
#define MEDIDA__(nome, meta, linha)                                                                                              \
    static double razao##linha();                                                                                                \
    static const Medida medida##linha(nome, meta, razao##linha);                                                                 \
    static double razao##linha()
