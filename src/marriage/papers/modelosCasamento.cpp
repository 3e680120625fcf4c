#include "marriage/papers/modelosCasamento.h"
#include "fees_seals/ListaSelos.h"
#include "models/impressaoRegistro.h"

void imprimeModelosDoCasamento(qint64 id, SemTermo semTermo, ListaSelos &selos, ListaAverbacoes &averbacoes, QWidget *dono)
{
    PedidoModelo pedido = pedidoDoRegistro(ModeloDe::Casamento, id, selos, averbacoes);
    pedido.semTermo = semTermo;
    pedido.fontes.selosListados = selos.listados();
    imprimeModelos(pedido, dono);
}
