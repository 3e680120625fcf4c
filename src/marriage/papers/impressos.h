#pragma once
#include "marriage/casamento.h"

class ListaSelos;
class clsJanelaRegistro;

/// What a window hands to its direct prints: the marriage as it stands on the screen, and what the clerk has ticked.
struct PedidoImpresso {
    Casamento casamento;
    ListaSelos &selos;
    QStringList averbacoes;
    clsJanelaRegistro *janela;
    QWidget *retorna; ///< its return button, which is off while the print runs
};

// Each of these checks the clerk's right and the record, tells her what is missing, and only then asks for the printer.

void ImprimeLivroCasamento(const PedidoImpresso &pedido);
void ImprimeSegundaViaCasamento(const PedidoImpresso &pedido); ///< one office gets a report of the stored record

// No command starts the following.

void sbImprimiCertidaoDireto(const PedidoImpresso &pedido);   ///< the certificate of a process
void ImprimeSegundaViaTorlenda(const PedidoImpresso &pedido); ///< fills a printed form on the current printer
void ImprimeCertidaoGrande(const PedidoImpresso &pedido);     ///< asks for the printer and waits; it prints nothing
