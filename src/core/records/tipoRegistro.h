#pragma once

/// The kinds of record that a charge or an order is about, as the order window lists them.
enum class TipoRegistro {
    Nascimento,
    Casamento,
    Obito,
    Ausencia,
    Emancipacao,
    Interdicao,
    TranscricaoNascimento,
    TranscricaoCasamento,
    TranscricaoObito,
    OpcaoNacionalidade,
    Notas, ///< a client with a signature card; her CPF or CNPJ stands in place of the book
    Outros
};
