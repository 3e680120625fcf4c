#pragma once
#include "core/records/RegistroGravado.h"

class ListaAverbacoes;
class ListaSelos;
class QWidget;

/// The clerk chooses models for a stored marriage. They get the seals and annotations that she has ticked in its window.
void imprimeModelosDoCasamento(qint64 id, SemTermo semTermo, ListaSelos &selos, ListaAverbacoes &averbacoes, QWidget *dono);
