#pragma once
#include "core/printing/redacao.h"

class TextoImpresso;
class clsSecao;

/// Declares what the papers of all books say of the office: hoje, Usuario, CidadeCartorio, Titular, Substituto, and the marks
/// assinaTitular and assinaSubstituto.
void poeQuemAssina(Valores &valores);

// The headings that single offices have on the certificates of all their books. Names and places come from the settings.

/// Asks whether the national heading is wanted: some of that office's sheets carry it. Comarca, title, officers.
void CabecaQuimbel(TextoImpresso &texto, const QString &titulo);
void timbreDaDesignada(TextoImpresso &texto, const QString &titulo); ///< nation, office, its two officers, title
void timbreDoOficial(TextoImpresso &texto, const QString &titulo);   ///< office and officer in double width, title
void timbreSimples(TextoImpresso &texto, const QString &titulo);     ///< without control codes, for text-only printers
/// Office and officers, beside captions, at the top of a certificate that is a report layout. It leaves the letters as it set
/// them.
void timbreDoRelatorio(clsSecao &cabecalho, int topo);
void timbreDaJustica(TextoImpresso &texto, const QString &cartorio); ///< ten lines behind the margin, without a title
