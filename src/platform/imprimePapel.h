#pragma once
#include "papel.h"
#include <stdexcept>

/// Nothing came out. It ends the procedure like any error, but is no fault of the program: the clerk gets a plain message.
struct NaoImprimiu : std::runtime_error {
    explicit NaoImprimiu(const QString &motivo) : std::runtime_error(motivo.toStdString()) {}
};
[[noreturn]] void impressoraNaoRespondeu(const QString &qual);

/// Whether the print system, or the disk, took what was just drawn on the printer: Qt does not look at their answer. A preview is
/// always fine.
bool aceitou(const QPrinter &impressora);

/// Finished pages go to the current graphic printer, without a preview. An error when it does not take them.
void imprimePapel(const Papel &papel);
