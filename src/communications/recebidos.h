#pragma once
#include "communications/aviso.h"

namespace Comunicacao {
/// A notice of another office, as it was read from the inbox.
struct Recebido {
    NomeDoAviso arquivo;
    Aviso aviso;
    QString origem; ///< the sender's name

    QString nome() const { return arquivo.ato == Ato::Casamento ? aviso.noivo : aviso.falecido; }
};

enum class Anotacao { Feita, SemRegistro, Falhou };
/// Writes it on the one record in force that it names. A notice that came twice is stored once. Falhou: the clerk has been told.
Anotacao anota(const Recebido &recebido);
void imprimeParaAnotar(const Recebido &recebido); ///< the sheet for an annotation by hand
} // namespace Comunicacao
