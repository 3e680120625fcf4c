#include "core/printing/folha.h"
#include "marriage/casamento.h"
#include "marriage/papers/documentos.h"
#include "marriage/papers/leiautes.h"
#include "marriage/papers/valoresCasamento.h"

namespace {
/// The cover is bought with its captions; only the values are printed.
const Trechos soValores = folha({
    2,
    "    {NomeDoTipo}",
    2,
    "    [capaCurta?     ]{DiaEMes}[!capaCurta?     ]" + brancos(10) + "[hora?{hora}|__:__]" + brancos(10) + "{MoramFora}",
    1,
    "[dispensado? Edital de Proclamas Dispensado]",
    1,
    "    {noivo.nome} e ",
    "    {noiva.nome}",
    1,
    {"noivo.divorciado|noivo.viuvo", "    {noivo.ESTADOCIVIL}"},
    {"noiva.divorciado|noiva.viuvo", "    {noiva.ESTADOCIVIL}"},
    1,
    "[noiva.analfabeto?[ Assina a rogo:{noiva.procurador} pelo fato da noiva declarar ser analfabeta.]"
    "|[ PROCURADOR DA NOIVA:{noiva.procurador}]]",
    1,
    "[noivo.analfabeto?[ Assina a rogo:{noivo.procurador} pelo fato do noivo declarar ser analfabeto.]"
    "|[ PROCURADOR DO NOIVO:{noivo.procurador}]]",
    7,
    {"!capaCurta", 2},
    "    {REGIME} {NotaRegime}",
    {"!citaControle", 1},
    {"!citaControle !capaCurta", 1},
    brancos(73) + "{Processo5}",
    {"citaControle", 1},
    {"citaControle", brancos(49) + "Controle: {Controle}   {Usuario}    {agora}", {.minimo = 2}},
    {"!capaCurta", 4},
    10,
    {"processo", "    Em {processo}, em Cartório autuo dos documentos que adiante seguem. "},
    {"processo", "    E para constar fiz esta autuação. "},
    3,
});

const Trechos autuacao = folha({
    3,
    " Para: {abertura.mascara} às [hora?{hora}|__:__]",
    16,
    " REQUERENTES",
    1,
    " {noivo.nome}  e ",
    " {noiva.nome}",
    "                                              REPÚBLICA FEDERATIVA DO BRASIL",
    "                                                      ESTADO DO {ESTADO}",
    4,
    " Processo de Habilitação: {Processo}",
    3,
    "                                 OFICIAL DO REGISTRO CIVIL",
    3,
    "             AUTUAÇÃO",
    2,
    " Em [processo?{processo.dd} de {processo.mes} de  {processo.ano}|{processo.longa}] no CARTÓRIO DE REGISTRO CIVIL",
    " DAS PESSOAS NATURAIS DA SEDE DA CIDADE E COMARCA DE {CIDADE}, ESTADO DE ",
    " {ESTADO}, autuo a  petição  e  documentos  que  seguem. Do que para",
    " constar lavrei este termo.",
    5,
    brancos(44) + "{Substituto}",
    "                                                  Oficial Substituto    ",
    brancos(48) + "C.P.F.:" + sublinha(16),
});

const QString rubrica = "    _________________________________________________________________";
const Trechos peticaoInicial = folha({
    7,
    brancos(24) + "ILMO Sr.DO REGISTRO CIVIL DE {CIDADE}",
    10,
    " {noivo.nome} e",
    " {noiva.nome}",
    2,
    " Pretendendo casar-se, exibem para habilitar-se os inclusos documentos",
    1,
    " exigidos pelo Código Civil, em seu artigo 1.525, números: ___________",
    1,
    " Assim esperam que devidamente processados e publicados os editais,não",
    1,
    " aparecendo oposição se  digne V.Sa. certificar acharem-se habilitados",
    1,
    " a requerer a celebração do Casamento.",
    7,
    "    {Cidade}, _____  de _____________________ de __________",
    7,
    rubrica,
    2,
    rubrica,
    2,
    rubrica,
    2,
    rubrica,
});

Valores paraACapa(const Valores &valores)
{
    QStringList moramFora;
    for (const Nubente quem : {Nubente::Noiva, Nubente::Noivo}) {
        const Valores nubente = doNubente(valores, quem);
        if (vale("cidade>3 !nestaCidade", nubente)) moramFora << redige("{cidade}-{uf}", nubente);
    }
    Valores v = valores;
    v["MoramFora"] = moramFora.join(" e ");
    v["DiaEMes"] = valores["abertura.mascara"].left(5);
    v["REGIME"] = valores["RegimeEscrito"].toUpper();
    v["Processo5"] = numeroComZeros(valores["Processo"], 5);
    return v;
}
} // namespace

void CapaDoProcesso(TextoImpresso &texto, const Valores &v)
{
    using enum LeiauteCasamento::Capa;
    texto.margem = 0;
    switch (leiauteCasamento().capa) {
    case SoValores: texto.poe(soValores, paraACapa(v)); break;
    case Autuacao:
        texto.margem = 2;
        texto.poe(autuacao, v);
        break;
    case Peticao: timbreDeRegistroENotas(texto); texto.poe(peticaoInicial, v);
    }
}
