#pragma once
#include "models/documento.h"
#include <QStringList>
#include <functional>

/// The statements that fill a book. They select from `r(i)`, which counts from 1 to the number of records. What a job finds must
/// be the same for every size: give it numbers up to 10,000.
using LivroGrande = QStringList;

/// The pages that a job reads on a fresh connection in an office of 1,000,000 records, over those in one of 10,000. Each book is
/// filled at its first use. The job stops the program when it did not do its work.
double paginasNoGrande(const LivroGrande &livro, const std::function<void()> &trabalho);

/// A used seal with its launch for each record, in lots that are used up, and a last lot of free ones. The record's term is `i`;
/// its book and page are given as SQL.
LivroGrande selosDosRegistros(const QString &livro, const QString &folha);
void cobraCertidao(const QString &termo, const QString &livro, const QString &folha); ///< with one of those free seals
/// Fills a delivered model with the record of key 5,000 and its seal. That record's name must hold "DA CONCEIÇÃO".
void imprimeCertidao(ModeloDe de, const QString &modelo);
