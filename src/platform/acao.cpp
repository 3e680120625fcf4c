#include "acao.h"
#include <utility>
#include <vector>

namespace acao {
namespace {
struct Estado {
    int procedimentos = 0;
    bool interrompida = false, gravou = false;
    std::vector<std::function<void()>> aDesfazer;
};
Estado atual;
std::vector<Estado> pausadas;
} // namespace

void interrompe() { atual.interrompida = atual.procedimentos > 0; }
bool interrompida() { return atual.interrompida; }

void exigeViva()
{
    if (atual.interrompida) throw Interrompida();
}

void exige(bool lido)
{
    if (!lido) interrompe();
    exigeViva();
}

void notaGravacao() { atual.gravou = atual.procedimentos > 0; }
bool gravouAlgo() { return atual.gravou; }

void seInterrompida(std::function<void()> desfaz)
{
    if (atual.procedimentos) atual.aDesfazer.push_back(std::move(desfaz));
}

void entra() { ++atual.procedimentos; }

void sai()
{
    if (--atual.procedimentos) return;
    const Estado terminada = std::exchange(atual, {});
    if (!terminada.interrompida) return;
    for (const auto &desfaz : terminada.aDesfazer) desfaz();
}

Pausa::Pausa() { pausadas.push_back(std::exchange(atual, {})); }

Pausa::~Pausa()
{
    atual = std::move(pausadas.back());
    pausadas.pop_back();
}
} // namespace acao
