#pragma once
#include "signature_cards/firmas.h"

class ctlImagem;

/// A card's image: bytes in the database, or a file on the network drive, as the office's parameters say. A migrated card has a
/// file in either case, until it gets an image here.
namespace Firmas {
QString naRede(const QString &caminho);                                 ///< a stored path under this workstation's letter
QString caminhoSemUnidade(const Parametros &parametros, qint64 cartao); ///< as the card keeps it

void mostraImagem(ctlImagem *visor, qint64 cartao); ///< the viewer is empty for a card without one
/// Inside the caller's transaction. Gives the reason why nothing may be stored, else "".
QString poeImagem(const Parametros &parametros, qint64 cartao, const QByteArray &imagem);
bool excluiImagem(qint64 cartao);
/// The file of a deleted card stays under another name: its number may go to another person.
void afastaArquivo(const Parametros &parametros, qint64 cartao);
} // namespace Firmas
