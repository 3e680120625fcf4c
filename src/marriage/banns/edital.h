#pragma once
#include "core/printing/LinhasDeLista.h"
#include <optional>

// The notice that announces the couples who intend to marry.

/// What it tells of a couple besides the process number and the names.
struct DadosDoEdital {
    bool dataDoProcesso, estadoCivil, nascimento, profissao, naturalidade, endereco, pais;
};

/// One paragraph a process, in the order of that column; none for waived banns and cancelled processes. Nothing: the clerk has
/// been told that the database failed or has none of them.
std::optional<QStringList> casaisDoEdital(const QList<qint64> &processos, const QString &ordem, const DadosDoEdital &dados);

LinhasDeLista editalImpresso(const QStringList &casais, bool comCabecalho);
LinhasDeLista editalEmTexto(const QStringList &casais, bool comCabecalho);
QStringList editalEmRtf(const QStringList &casais, bool comCabecalho); ///< the lines of the file
