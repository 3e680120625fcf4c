#include "birth/papers/filiacao.h"
#include <QScopedValueRollback>

static const Trechos IMPGEM = {{"", "Gême{o} com [!avo !tio? ]"},
                               {"Gemeo1", "{Gemeo1}/"},
                               {"Gemeo2", "{Gemeo2}/"},
                               {"Gemeo3", "{Gemeo3}/"},
                               {"Gemeo4", "{Gemeo4}/"}};

static const Trechos ImprimeGemeos = {
    {"", ""},
    {"menino", "{IrmaosSemVirgula}./", {.largura = 60, .inicio = "Gêmeo com:  ", .negrito = true}},
    {"!menino", "{IrmaosSemVirgula}./", {.largura = 60, .inicio = "Gêmea com:  ", .negrito = true}}};

static void poeFiliacao(TextoImpresso &texto, const Casos &casos, const Trechos &gemeos, const Valores &valores)
{
    if (vale("!NomePai !NomeMae !pai !mae", valores))
        texto.poe(redige("{filh} de pais ignorados/", valores));
    else
        texto.poe(primeiroCaso(casos, valores), valores);
    if (vale("gemeos", valores)) texto.poe(gemeos, valores);
}

static const Casos &casosDoTermo(const Valores &valores)
{
    if (vale("pai|mae", valores)) return IMPMAP;
    return vale("avo|tio", valores) ? IMPAVT : IMPOUT;
}

static const Casos &casosRecuados(const Valores &valores)
{
    if (vale("proprio|pai|mae", valores)) return PrintQualifDeclarantePais;
    return vale("avo|tio", valores) ? PrintQualifDeclaranteAvosTios : PrintQualifDeclaranteOutrasPessoas;
}

void filiacaoDoTermo(TextoImpresso &texto, const Valores &valores)
{
    Valores v = valores;
    v["Margem"] = QString(texto.margem, ' ');
    poeFiliacao(texto, casosDoTermo(v), IMPGEM, v);
}

void filiacaoRecuada(TextoImpresso &texto, const Valores &valores)
{
    const QScopedValueRollback recuo(texto.margem, texto.margem + 4);
    poeFiliacao(texto, casosRecuados(valores), ImprimeGemeos, valores);
}
