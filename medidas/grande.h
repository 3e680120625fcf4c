#pragma once
#include <QStringList>
#include <functional>

/// The statements that fill a book. They select from `r(i)`, which counts from 1 to the number of records. What a job finds must
/// be the same for every size: give it numbers up to 10,000.
using LivroGrande = QStringList;

/// The pages that a job reads on a fresh connection in an office of 1,000,000 records, over those in one of 10,000. Each book is
/// filled at its first use. The job stops the program when it did not do its work.
double paginasNoGrande(const LivroGrande &livro, const std::function<void()> &trabalho);
