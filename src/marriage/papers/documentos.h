#pragma once
#include "core/printing/TextoImpresso.h"

// The papers of a marriage process, in this office's layout. All take what valoresCasamento() gives, and add to a document
// whose margin is the office's margemPapeis.

void VistasDoPromotor(TextoImpresso &texto, const Valores &valores); ///< nothing where the office has no layout for it
void CapaDoProcesso(TextoImpresso &texto, const Valores &valores);

void PedidoDeHabilitacao(TextoImpresso &texto, const Valores &valores); ///< down to the spouses' signatures
void ImpConsenti(TextoImpresso &texto, const Valores &valores);         ///< nothing unless a spouse needs consent
/// Nothing without witnesses. `aposPedido`: it follows the application.
void ImpDeclaraTestemunha(TextoImpresso &texto, const Valores &valores, bool aposPedido);
void ProcessoParaSalvetro(TextoImpresso &texto, const Valores &valores); ///< one office's own form for these three

void EditalDeProclamas(TextoImpresso &texto, const Valores &valores);
void EditalParaFora(TextoImpresso &texto, const Valores &valores);     ///< with its receipt; nothing when none is due
void RequerimentoAoJuiz(TextoImpresso &texto, const Valores &valores); ///< only in the office with its own form; asks first

void CertidaoDeHabilitacao(TextoImpresso &texto, const Valores &valores);
void VersoDaHabilitacao(TextoImpresso &texto, const Valores &valores);
void ReciboDaHabilitacao(TextoImpresso &texto, const Valores &valores);
void CertidaoProvisoria(TextoImpresso &texto, const Valores &valores);
void TermoDoCelebrante(TextoImpresso &texto, const Valores &valores);
void VersoDoTermo(TextoImpresso &texto, const Valores &valores);

// What these papers share. Both take the values of doNubente().

void QualifNubenteEpais(TextoImpresso &texto, const Valores &nubente);
void SituacaoCivil(TextoImpresso &texto, const Valores &nubente);
/// Each spouse's qualification and civil status, and behind them these lines on the name that he or she adopts.
void qualificaNubentes(TextoImpresso &texto, const Valores &valores, const Trechos &nomeAdotado);
