#pragma once
#include "models/frmIndicaTermos.h"

class ListaAverbacoes;
class ListaSelos;

// From a registration window to its certificate.

/// The record with the seals and annotations that are marked in its window.
PedidoModelo pedidoDoRegistro(ModeloDe de, qint64 id, ListaSelos &selos, ListaAverbacoes &averbacoes);
