#include "ctlData.h"
#include "Estacao.h"
#include "mensagens.h"
#include <QRegularExpression>

/// Of the short years that belong to this century. Prompts "_" stand behind those of a box, where next year's is meant, too, when
/// it is typed from 2029 on. A stored year keeps its meaning.
static int ultimoAnoCurto(const QString &texto)
{
    constexpr int dosGuardados = 29, seculo = 2000;
    return texto.contains('_') ? std::max(dosGuardados, Estacao::hoje().year() + 1 - seculo) : dosGuardados;
}

QDate leData(const QString &texto)
{
    static const QRegularExpression forma("^(\\d\\d?)/(\\d\\d?)/(\\d\\d?|\\d{4})$");
    const auto partes = forma.match(QString(texto).remove('_').trimmed());
    if (!partes.hasMatch()) return {};
    int ano = partes.captured(3).toInt();
    if (partes.capturedLength(3) < 3) ano += ano <= ultimoAnoCurto(texto) ? 2000 : 1900;
    return {ano, partes.captured(2).toInt(), partes.captured(1).toInt()};
}

QString textoData(const QDate &dia) { return dia.toString(formatoDeData); }

bool dataIncertaPossivel(const QString &data, const QDate &ate)
{
    static const QRegularExpression forma(R"(^(?:(\d\d)|IG|NI)/(?:(\d\d)|IG|NI)/(?:(\d{4})|IGIG|NINI)$)");
    const auto partes = forma.match(data);
    const auto parte = [&](int n, int seFalta) { return partes.hasCaptured(n) ? partes.captured(n).toInt() : seFalta; };
    constexpr int anoBissexto = 1804;
    const QDate primeiroDia(parte(3, anoBissexto), parte(2, 1), parte(1, 1));
    return partes.hasMatch() && primeiroDia.isValid() && (!ate.isValid() || primeiroDia <= ate);
}

ctlData::ctlData(QWidget *dono) : ctlMascara(dono) { aceitaIgnorada(false); }

void ctlData::aceitaIgnorada(bool sim) { setMascara(sim ? "AA/AA/AAAA" : "##/##/####"); }

void ctlData::aceitaNaoInformada()
{
    aceitaIgnorada();
    m_naoInformada = true;
}

void ctlData::semRegraDeSaida() { m_regraDeSaida = false; }

void ctlData::sempreFutura() { m_futura = true; }

QDate ctlData::data() const
{
    constexpr int seculo = 100, inicioDoSeculo = 2000;
    const QDate dia = leData(texto());
    const bool anoCurto = texto().endsWith('_');
    return m_futura && anoCurto && dia.year() < inicioDoSeculo ? dia.addYears(seculo) : dia;
}

void ctlData::completaAno()
{
    if (const QDate dia = data(); dia.isValid()) setData(dia);
}

bool ctlData::AjustaAno()
{
    if (vazio() || ignorada()) return true;
    const QDate dia = data();
    if (!dia.isValid()) mensagem("Erro na Data!", Icone::Critico);
    setData(dia);
    return dia.isValid();
}
