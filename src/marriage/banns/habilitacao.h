#pragma once
#include "core/condicao.h"

struct Casamento;

/// A process goes to the prosecutor, comes back and is habilitated. Each step writes its day.
enum class Etapa { Envio, Retorno, Habilitacao };

/// What a step finds for one process.
struct Veredito {
    qint64 id;     ///< nu_sequencia; a process number may repeat
    bool apto;     ///< it gets the date
    QString linha; ///< for the window's list
};

struct LoteDeProcessos {
    Condicao quais; ///< over CASAMENTO and CA_COMPLEMENTO; cancelled processes are left out
    QString ordem = "nu_sequencia";
    bool forca = false; ///< habilitates without the prosecutor's dates
};

// Both give nothing when the database failed; the clerk has been told then.
std::optional<QList<Veredito>> examinaProcessos(Etapa etapa, const LoteDeProcessos &lote);
/// Examines them and dates those that are fit, all or none.
std::optional<QList<Veredito>> cumpreEtapa(Etapa etapa, const LoteDeProcessos &lote);

/// A process that was just included takes all three steps today, or none. False: the clerk has been told.
bool habilitaAgora(Casamento &c);
