#include "marriage/modelosCasamento.h"
#include "annotations/ListaAverbacoes.h"
#include "fees_seals/ListaSelos.h"
#include "models/frmIndicaTermos.h"

void imprimeModelosDoCasamento(qint64 id, const ListaSelos &selos, const ListaAverbacoes &averbacoes, QWidget *dono)
{
    PedidoModelo pedido{ModeloDe::Casamento, id, {}};
    pedido.fontes.selos = selos.marcados();
    pedido.fontes.selosListados = selos.listados();
    pedido.fontes.averbacoes = averbacoes.marcadas();
    pedido.fontes.nomesAverbacoes = averbacoes.nomesMarcadas();
    imprimeModelos(pedido, dono);
}
