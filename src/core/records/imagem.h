#pragma once
#include "platform/ctlImagem.h"
#include <functional>

class clsJanela;
class ctlCombo;

// What the windows with scanned images share: book pages, documents, signature cards.

bool TwainInstalado();  ///< the scan program of the setting Programas/Digitalizar can be found
void avisaSemScanner(); ///< tells the clerk when it cannot

/// The viewer shows the new scan. False: the clerk has been told why not, and the viewer still holds the former image.
bool digitalizaImagem(ctlImagem *visor);
QString escolheImagem(const QString &pasta = {});                       ///< a file to import; "" when cancelled
QString escolheAssinatura(const QString &titulo, const QString &pasta); ///< the same for cards, which are mostly TIF

inline constexpr int zoomDeTrintaPorCento = 12, zoomDaPaginaInteira = 16; ///< places in the zoom list
/// Fills the list, whose choice then holds for the viewers.
void ligaZoom(clsJanela *janela, ctlCombo *lista, const QList<ctlImagem *> &visores, int inicial);

/// One page on the current printer: the image in its proportions, centred in a rectangle of twips. `texto` adds lines through
/// Impressora. False: nothing came out, and the clerk has been told.
bool imprimeImagem(const QImage &imagem, const QRectF &onde, const std::function<void()> &texto = {});
