#pragma once
#include "models/frmIndicaTermos.h"

class ListaAverbacoes;
class ListaSelos;

// From a registration window to its certificate.

void perguntaPapelDeSeguranca(QWidget *dono); ///< the clerk may note the number of the sheet that she is about to use
/// The record with the seals and annotations that are marked in its window.
PedidoModelo pedidoDoRegistro(ModeloDe de, qint64 id, const ListaSelos &selos, const ListaAverbacoes &averbacoes);
