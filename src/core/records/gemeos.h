#pragma once
#include <QVariant>

/// A twin is renamed or gets another registration number: the terms that list her under the former ones follow. Takes her rows of
/// NASCIMENTO; inside the caller's bracket on the bank NA.
void corrigeNosGemeos(const QVariantMap &antes, const QVariantMap &agora);
