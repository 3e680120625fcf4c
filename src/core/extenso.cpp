#include "core/extenso.h"
#include "core/clsRotinas.h"
#include "platform/ctlData.h"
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

/// In place of an unknown part "IG" or "NI" is stored; "" for any other.
static QString marca(const QString &parte)
{
    if (parte.startsWith("IG")) return "ignorado";
    return parte.startsWith("NI") ? "não informado" : "";
}

static QString oQueSeSabe(const QString &data, const QString &doAno)
{
    static const QRegularExpression forma(R"(^(\d\d|IG|NI)/(\d\d|IG|NI)/(\d{4}|IGIG|NINI)$)");
    const auto partes = forma.match(data);
    const QString dia = marca(partes.captured(1)), mes = marca(partes.captured(2)), ano = marca(partes.captured(3));
    const bool nada = !dia.isEmpty() && !mes.isEmpty() && !ano.isEmpty();
    const bool tudo = dia.isEmpty() && mes.isEmpty() && ano.isEmpty();
    const QString nomeDoMes = clsRotinas::mes(partes.captured(2).toInt());
    if (!partes.hasMatch() || nada || tudo || (mes.isEmpty() && nomeDoMes.isEmpty())) return {};
    const QString fim = ano.isEmpty() ? doAno : " de ano " + ano;
    if (!dia.isEmpty() && dia == mes) return "dia e mês " + (dia == u"ignorado" ? "ignorados" : QString("não informados")) + fim;
    return "dia " + (dia.isEmpty() ? partes.captured(1) : dia) + (mes.isEmpty() ? " do mês de " + nomeDoMes : " de mês " + mes) +
           fim;
}

QString dataSabida(const QString &gravada)
{
    static const QRegularExpression incompleta("^[0-9IGN_]{1,2}/[0-9IGN_]{1,2}/[0-9IGN_]{1,4}$"), vazia("^[_/]*$");
    const bool faltaParte = gravada.contains('_') && gravada.contains(incompleta) && !gravada.contains(vazia);
    return faltaParte ? "IG/IG/IGIG" : gravada;
}

QString dataEscrita(const QString &gravada)
{
    const QString escrita = dataSabida(gravada);
    const QDate dia = leData(escrita);
    return dia.isValid() ? textoData(dia) : escrita;
}

QString dataIgnorada(const QString &data)
{
    return data == "IG/IG/IGIG" ? "data ignorada" : oQueSeSabe(data, " do ano de " + data.mid(6));
}

QString dataEmParte(const QString &data)
{
    const QString ano = data.mid(6);
    return oQueSeSabe(data, " de " + clsRotinas::Executa(ano.toInt(), "M").trimmed() + " (" + ano + ')');
}

QString noDia(const QString &gravada)
{
    const QString data = dataEscrita(gravada);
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
