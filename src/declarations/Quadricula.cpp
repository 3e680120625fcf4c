#include "declarations/Quadricula.h"

static constexpr int recuo = 45, folgaAcima = 10, alturaDaLegenda = 210;

Quadricula &Quadricula::linha(int novaAltura)
{
    topo = base();
    altura = novaAltura;
    esq = margem;
    return *this;
}

void Quadricula::emoldura(int largura)
{
    secao.regua(esq, topo, largura).regua(esq, base(), largura);
    secao.regua(esq, topo, 0, altura).regua(esq + largura, topo, 0, altura);
    esq += largura;
}

Quadricula &Quadricula::celula(const QString &texto, int largura, Estilo estilo) { return valor("", texto, largura, estilo); }

Quadricula &Quadricula::valor(const QString &nome, const QString &texto, int largura, Estilo estilo)
{
    secao.rotulo(nome, texto, esq + recuo, topo + folgaAcima, largura - 2 * recuo, altura - folgaAcima, estilo);
    emoldura(largura);
    return *this;
}

Quadricula &Quadricula::campo(const QString &coluna, int largura, Estilo estilo)
{
    secao.campo(coluna, esq + recuo, topo, largura - 2 * recuo, altura, estilo);
    secao.regua(esq, topo, 0, altura).regua(esq + largura, topo, 0, altura);
    esq += largura;
    return *this;
}

Quadricula &Quadricula::legendado(const QString &legenda, const QString &nome, const QString &texto, int largura)
{
    secao.rotulo("", legenda, esq + recuo, topo + folgaAcima, largura - 2 * recuo, alturaDaLegenda);
    secao.rotulo(nome, texto, esq + recuo, topo + alturaDaLegenda, largura - 2 * recuo, altura - alturaDaLegenda,
                 EstiloTexto::Negrito);
    emoldura(largura);
    return *this;
}
