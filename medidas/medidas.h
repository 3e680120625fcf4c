#pragma once
#include <QString>
#include <functional>

/// How many times as long ours takes; both run in turn, and the best run of each counts.
double razao(const std::function<void()> &nosso, const std::function<void()> &simples);

/// The same against the job's own statements, prepared once. `comVez` writes ?1 into them, which tells how often the job was done
/// since they were noted; `feitos` counts that.
double razaoDosComandos(void (*trabalho)(int vezes), int vezes, QString (*comVez)(QString sql),
                        const std::function<qint64()> &feitos);

int partida(bool vessora); ///< the measured copy of this program that only starts

/// MEDIDA("what", goal) { return ratio; }
struct Medida {
    Medida(const char *arquivo, const char *nome, double meta, double (*razao)());
};
#define MEDIDA(nome, meta) MEDIDA_(nome, meta, __LINE__)
#define MEDIDA_(nome, meta, linha) MEDIDA__(nome, meta, linha)
#define MEDIDA__(nome, meta, linha)                                                                                              \
    static double razao##linha();                                                                                                \
    static const Medida medida##linha(__FILE__, nome, meta, razao##linha);                                                       \
    static double razao##linha()
