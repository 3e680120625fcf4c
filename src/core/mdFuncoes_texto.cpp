#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/mdFuncoes.h"
#include "platform/ctlData.h"
#include <QLocale>
#include <QRegularExpression>

QString mdFuncoes::SoNumeros(const QString &texto)
{
    QString digitos = texto;
    digitos.removeIf([](QChar c) { return c < u'0' || c > u'9'; });
    return digitos;
}

QString mdFuncoes::RemoveAcentos(const QString &texto)
{
    static const QRegularExpression fora("[;º.]"), apostrofos("['´]");
    return semAcentos(texto).remove(fora).replace(apostrofos, " ");
}

QString mdFuncoes::LimpaNomeCRC(QString texto, bool pessoa)
{
    static const QStringList palavras = {
        // Only whole words in small letters go: "Fernão" and "IGNORADO" stay.
        "falecido",      "falecida",      "desconhecido",  "desconhecida",  "natimorto",     "natimorta",     "recém-nascido",
        "recem-nascido", "recém nascido", "recem nascido", "recém-nascida", "recem-nascida", "recém nascida", "recem nascida",
        "cadáver",       "cadaver",       "ignorado",      "ignorada",      "identificado",  "identificada",  "complementos",
        "feto",          "identidade",    "inválido",      "inválida",      "invalido",      "invalida",      "não",
        "existe",        "teste",         "fulano",        "recén nascido", "recen nascido", "recén-nascido", "recen-nascido",
        "recémnacido",   "recem nacido",  "recém-nacido",  "recem-nacido",  "recén nascida", "recennascida",  "recén-nascida",
        "recen-nascida", "recém nacida",  "recem nacida",  "recémnacida",   "recem-nacida"};
    static const QRegularExpression brancos("['´°ºª§+/\\\\=.!@#$%¨()_¹²³£¢¬<>:?*&,\"-]");
    static const QRegularExpression semNome("(?<!\\p{L})(?:" + palavras.join('|') + ")(?!\\p{L})|(?<= )m[ãa]e(?= )");
    texto = texto.normalized(QString::NormalizationForm_C);
    if (pessoa) {
        texto.remove(semNome);
        if (texto.trimmed().isEmpty()) return "NOME INEXISTENTE";
    }
    return semAcentos(texto).replace(brancos, " ").remove(';').simplified();
}

QString mdFuncoes::NomeProprio(const QString &texto)
{
    QString r = texto.trimmed().toLower();
    for (int i = 0; i < r.size(); ++i)
        if (!i || r[i - 1] == ' ' || r[i - 1] == '.') r[i] = r[i].toUpper();
    return r;
}

QString mdFuncoes::FormataData(const QString &texto)
{
    const QString d = SoNumeros(texto);
    if (d.size() != 6 && d.size() != 8) return {};
    const QString data = d.left(2) + '/' + d.mid(2, 2) + '/' + d.mid(4);
    const QDate dia = leData(data);
    if (!dia.isValid()) return {};
    return dia < QDate(1801, 1, 1) ? "01/01/1801" : data;
}

QString mdFuncoes::DataExtenso(const QDate &dia, bool semana)
{
    const QString forma = "d 'de' MMMM 'de' yyyy";
    return QLocale("pt_BR").toString(dia, semana ? "dddd, " + forma : forma);
}

QString mdFuncoes::DescricaoCor(int codigo)
{
    static const QStringList cores = {"Branca", "Negra", "Morena", "Ignorada", "Preta", "Parda", "Amarela"};
    return cores.value(codigo, " ");
}
