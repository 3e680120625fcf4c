#pragma once
#include <QString>
#include <exception>

namespace basErrorHandling {
/// Reports an error to the clerk, with all that the maker's support asks. What is not known yet, as before the login, stays
/// blank.
void TrataErro(const QString &modulo, const std::exception &erro, const QString &procedimento, int linha);
} // namespace basErrorHandling
