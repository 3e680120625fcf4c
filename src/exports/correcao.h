#pragma once
#include <QtGlobal>

class QWidget;
enum class Banco;

/// Opens a birth, marriage or death that an export found fault with, in its full window. False: it did not open, and the clerk
/// has read why.
bool abreParaCorrigir(Banco livro, qint64 id, QWidget *dono);
