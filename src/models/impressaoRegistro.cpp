#include "models/impressaoRegistro.h"
#include "annotations/ListaAverbacoes.h"
#include "fees_seals/ListaSelos.h"

PedidoModelo pedidoDoRegistro(ModeloDe de, qint64 id, ListaSelos &selos, ListaAverbacoes &averbacoes)
{
    PedidoModelo pedido{de, id, {}};
    pedido.fontes.selos = selos.paraPapel();
    pedido.desistiu = [&selos] { selos.papelNaoSaiu(); };
    pedido.fontes.averbacoes = averbacoes.marcadas();
    pedido.fontes.nomesAverbacoes = averbacoes.nomesMarcadas();
    return pedido;
}
