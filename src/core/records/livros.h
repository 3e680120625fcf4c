#pragma once
#include "core/records/codigos.h"
#include "core/records/listas.h"
#include "core/records/registro.h"

// What the books of births, marriages and deaths call their tables and columns.

/// "NASCIMENTO", "NA_PAIS", "NA_TESTEMUNHA", "NA_AVOS", "NA_DECLARANTE" and "NA_ANOAVE".
const LivroRegistro &livroNascimentos();
/// "CASAMENTO", "CA_COMPLEMENTO", "CA_PAIS", "CA_TESTEMUNHAS" and "CA_TESTEMUNHAS_PROCESSO".
const LivroRegistro &livroCasamentos();
/// "OBITO", "OB_PAIS", "OB_DECLARANTE", "OB_ELEITOR", "OB_MOTIVO_MORTE" and "OB_RESUMO"; stillbirths, too.
const LivroRegistro &livroObitos();

// `ato` is the row of the book's first table.
TipoCasamento tipoDoCasamento(const QVariantMap &ato);
Ob::Tipo tipoDoObito(const QVariantMap &ato);
