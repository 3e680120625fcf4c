#pragma once
#include <QDate>

/// The communications of a period as files for the national centre, one line an addressee. Each tells the clerk how it went.
/// Nothing is stamped, so a period may be written again.
namespace Comunicacao {
void GeraComunicObito(const QDate &inicio, const QDate &fim); ///< by the day of registration
void GeraComunicCasamentoReligioso(const QDate &inicio, const QDate &fim);
void GeraArquivoCivil(const QDate &inicio, const QDate &fim);
} // namespace Comunicacao
