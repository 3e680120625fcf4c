#pragma once
#include <QVariantMap>
#include <functional>

/// Stores a bought lot of seals, a row of SE_LOTES, with a free seal for each of its numbers: all or nothing.
///
/// False: nothing is stored. The reason says why; it is empty when the database failed and the clerk has been told.
bool gravaLote(const QVariantMap &lote, QString &motivo, const std::function<void(int selos)> &andamento = {});
