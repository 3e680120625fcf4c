#include "core/extenso.h"
#include "core/clsRotinas.h"
#include <QRegularExpression>

QString diaPorExtenso(int dia) { return dia == 1 ? "primeiro" : clsRotinas::Executa(dia, "M"); }

QString anoPorExtenso(int ano)
{
    const QString palavras = clsRotinas::Executa(ano, "M");
    return palavras.startsWith("mil") ? "um " + palavras : palavras;
}

QString dataPorExtenso(const QDate &data)
{
    return diaPorExtenso(data.day()) + " de " + clsRotinas::mes(data.month()) + " de " + clsRotinas::Executa(data.year(), "M");
}

QString dataIgnorada(const QString &data)
{
    const QString dia = data.left(2), mes = data.mid(3, 2), ano = data.mid(6, 4);
    if (data == "IG/IG/IGIG") return "data ignorada";
    if (dia != "IG" || ano.toInt() <= 0) return {};
    if (mes == "IG") return "dia e mês ignorados do ano de " + ano;
    return mes.toInt() > 0 ? "dia ignorado do mês de " + clsRotinas::mes(mes.toInt()) + " do ano de " + ano : QString();
}

QString noDia(const QString &data)
{
    static const QRegularExpression algarismo("[0-9]");
    const QString emPalavras = data.contains(algarismo) ? dataIgnorada(data) : "data ignorada";
    return emPalavras.isEmpty() ? "no dia " + data : "em " + emPalavras;
}

QString horaPorExtenso(const QString &hora)
{
    bool certa, certos;
    const int horas = hora.section(':', 0, 0).toInt(&certa), minutos = hora.section(':', 1, 1).toInt(&certos);
    if (!certa || !certos) return {};
    QString r = horas ? clsRotinas::Executa(horas, "F") + (horas > 1 ? " horas" : " hora") : "zero hora";
    if (minutos) r += " e " + clsRotinas::Executa(minutos, "M") + (minutos > 1 ? " minutos" : " minuto");
    return r;
}
