#pragma once
#include "birth/papers/leiautes.h"
#include "core/printing/TextoImpresso.h"

// Births on blank sheets, composed from the values of valoresNascimento(). One office's heading asks the clerk a question.

TextoImpresso certidaoNascimento(const Valores &valores, const LeiauteNascimento &leiaute, bool somenteTexto);
TextoImpresso assentoNascimento(const Valores &valores, const LeiauteNascimento &leiaute, bool somenteTexto,
                                const QString &MensagemDiversa = {}); ///< the book page
TextoImpresso segundaViaNascimento(const Valores &valores, const LeiauteNascimento &leiaute, bool somenteTexto);
