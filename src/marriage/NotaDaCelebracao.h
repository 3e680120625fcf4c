#pragma once
#include "core/records/codigos.h"
#include <QDate>
#include <QVariant>

class ctlData;
class ctlTextoLongo;

/// The remark's sentence "Casamento celebrado em: 10/05/2019" follows the religious date and the marriage's type, in each window
/// that shows them.
class NotaDaCelebracao {
public:
    NotaDaCelebracao(ctlTextoLongo *observacao, const ctlData *data) : m_observacao(observacao), m_data(data) {}
    void comeca();   ///< before a record is shown: what the program fills in is no choice of the clerk's
    void mostrada(); ///< after it
    void escolheu(TipoCasamento tipo);
    void deixouData(bool nova); ///< an empty remark gets the sentence for a new date
    /// Row of CASAMENTO as it is to be stored: without a date, the remark tells none. The box keeps the sentence until then, for
    /// a date that is typed anew.
    void acerta(QVariantMap &ato) const;

private:
    ctlTextoLongo *m_observacao;
    const ctlData *m_data;
    QDate m_dia;         ///< that the remark may tell
    QString m_religiosa; ///< the remark before a type without that ceremony was chosen
};
