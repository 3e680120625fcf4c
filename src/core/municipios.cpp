#include "core/municipios.h"

QString chaveMunicipio(const QString &nome)
{
    QString chave;
    for (const QChar c : nome.normalized(QString::NormalizationForm_D))
        if (c.unicode() < 128 && c.isLetterOrNumber()) chave += c.toUpper();
    return chave;
}
