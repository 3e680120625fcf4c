#pragma once
#include "core/printing/LinhasDeLista.h"
#include "platform/clsRegistros.h"
#include <QDate>

// The printed lists over a period, whose last day counts whole. Each has its selection, and its lines from the selected rows.

clsRegistros enviadosAoPromotor(const QDate &inicio, const QDate &fim);
LinhasDeLista remessaAoPromotor(const clsRegistros &processos, const QDate &inicio, const QDate &fim);

clsRegistros processosDoControle(const QDate &inicio, const QDate &fim);
LinhasDeLista controleDeProcessos(const clsRegistros &processos); ///< asks the audit rows who included each

enum class OrdemDaGazeta { Termo, Nome, Registro, Falecimento };
QStringList ordensDaGazeta(); ///< as the clerk chooses them
clsRegistros obitosDaGazeta(const QDate &inicio, const QDate &fim, OrdemDaGazeta ordem);
LinhasDeLista gazeta(const clsRegistros &obitos, const QDate &inicio, const QDate &fim, OrdemDaGazeta ordem);
