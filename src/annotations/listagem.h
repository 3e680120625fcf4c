#pragma once
#include "platform/clsRegistros.h"
#include <QDate>

/// Which annotations a list holds, as a condition on AV_CADASTRO `a`, and in which order.
struct FiltroAverbacoes {
    QString condicao;
    QVariantList valores;
    const char *ordem;

    static FiltroAverbacoes porDatas(const QDate &inicio, const QDate &fim); ///< both days count whole
    static FiltroAverbacoes porCaixas(qint64 primeira, qint64 ultima);
    void e(const char *outra, const QVariantList &seusValores);
};

/// Fills TMP_AVB with them and with the place and names of their records; ID_SEQ keeps the order. Gives their number. 0: the
/// clerk has been told why there are none; when none was found, the former lines stay.
int listaAverbacoes(const FiltroAverbacoes &filtro);

bool excluiAverbacoes(const QList<qint64> &ids); ///< all or none, and then their lines of TMP_AVB
void imprimeEtiquetasDeAverbacao();              ///< of the lines of TMP_AVB, on the current printer
