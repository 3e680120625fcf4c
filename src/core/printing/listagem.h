#pragma once
#include "platform/clsRegistros.h"
#include <QDate>

/// Both are dates in their order, else the clerk is told.
bool periodoCerto(const QDate &inicio, const QDate &fim);
/// The rows of a list. False: the statement failed or found none, and the clerk has been told.
bool achouRegistros(const clsRegistros &linhas);

QString cartorioECidade(); ///< the office as it heads these lists: both lines of its name, city, state
QString registroCivilDe(); ///< "REGISTRO CIVIL DE SERRA - ES", with the district where the office has one
clsRegistros linhasDaListagem(const QStringList &linhas); ///< as the column LINHA of a layout
/// The preview of fixed-pitch lines in landscape, under the office's name, the title, what was asked for and the captions.
void mostraListagem(const QString &titulo, const QString &cabeca, const QStringList &linhas, const QString &parametros = {});
/// Captions by the place where each begins, counted from 0.
QString cabecaDaListagem(const QList<std::pair<int, const char *>> &titulos);
QString emColuna(double valor, int largura); ///< an amount at the right edge of its column
