#include "core/printing/folha.h"
#include "marriage/papers/leiautes.h"
#include "marriage/papers/termoCasamento.h"
#include "marriage/papers/valoresCasamento.h"

// The second copy and the certificate of a process follow one plan, and differ in nearly every line.

namespace {
const QString constaNoDia = "{casamento.dd}   de   {casamento.mes}   de   {casamento.ano}";

/// The observations, which go on on the back behind `linhas` lines, or sooner where the sheet ends.
void poeObservacoes(TextoImpresso &texto, const QString &observacoes, const QString &recuo, int linhas, bool somenteTexto)
{
    constexpr int largura = 70, linhasDoFecho = 3;
    texto.linha(recuo + "Observações:");
    int minimo = int(observacoes.size()) / largura + 3;
    if (!somenteTexto && texto.linhasLivres() > 0) { // else the paper runs on, or a second sheet has begun
        linhas = qBound(1, texto.linhasLivres() - linhasDoFecho, linhas);
        minimo = qMin(minimo, texto.linhasLivres() - linhasDoFecho); // empty lines must not push the closing off the sheet
    }
    texto.linha(observacoes, {.largura = largura, .justifica = true, .minimo = minimo, .inicio = recuo, .recuo = recuo},
                {{linhas,
                  recuo + "(continua no verso)",
                  "Vire a folha!\nClique em OK para imprimir no verso da Certidão",
                  {"", "", "", recuo + "Observações: (continuação)", ""}}});
}

namespace segundaVia {
const Trechos assento = folha({
    {"Selos", "{Selos}", {.largura = 66, .justifica = true, .inicio = " Selo: ", .recuo = brancos(7)}},
    brancos(33) + "({Usuario})    ({agora})",
    1,
    " LIVRO.....: {Livro}",
    " FOLHA.....: {Folha}",
    " TERMO.....: {Termo6}",
    1,
    "             CERTIFICO  que, do  livro, termo  e  folha  citados, ",
    " de   assentos  de   casamentos  do   cartório   a   meu   cargo, ",
    {"Tipo=civil", " consta que, perante o Juiz competente e  as testemunhas  legais, "},
    {"Tipo=civil", " foi   celebrado, sob   regime  de {Regime}"},
    {"Tipo=civil", " no dia {casamento.dd} de {casamento.mes}  de  {casamento.ano} o  ato  do  casamento de "},
    {"Tipo=religioso,conversao", " consta  que  no  dia " + constaNoDia},
    {"Tipo=religioso,conversao", " obedecendo ao Regime de {Regime}[Tipo=religioso? foi celebrado | foi inscrita ]"},
    {"Tipo=religioso", " o casamento religioso com efeitos civis de "},
    {"Tipo=conversao", " a conversão de casamento da união estável de "},
    1,
    brancos(12) + "{noivo.nome}//",
    {"noivo.mudaDeNome noivo.adotado>3", 1},
    {"noivo.mudaDeNome noivo.adotado>3", " que passou a assinar "},
    emNegrito(brancos(12) + "{noivo.adotado}//", "noivo.mudaDeNome noivo.adotado>3"),
    1,
    " com        {noiva.nome}//",
    1,
    " que passou a assinar ",
    emNegrito(brancos(12) + "{noiva.adotado}//"),
});

const Trechos nubente = folha({
    1,
    {"", "[ele? Ele, nascido em | Ela, nascida em ]{berco}-{siglaBerco}//", recuado(70)},
    {"nascimento", " no   dia   {nascimento.dd} de {nascimento.mes} de [ele? ]{nascimento.ano}"},
    {"profissao>2", " de profissão {profissao}"},
    1,
    {"pai.nome|!mae.nome>2", " filh{o} de    {pai.nome}"},
    {"pai.nome|!mae.nome>2", "[pai.nome>2 mae.nome>2?        e    |" + brancos(13) + "]{mae.nome}"},
    {"!pai.nome mae.nome>2", " filh{o} de    {mae.nome}", {.minimo = 2}},
});

const Trechos fecho = folha({
    emNegrito("            O referido é verdade, do que dou fé"),
    {"!estreito", 1},
    emNegrito(brancos(12) + "{Cidade}-{UF}, {hoje.longa}"),
});
} // namespace segundaVia

namespace doProcesso {
const Trechos assento = folha({
    " LIVRO.....: {Livro}",
    " FOLHA.....: {Folha}",
    " TERMO.....: {Termo}",
    2,
    "            CERTIFICO   que,  do  livro,  termo  e  folha  citados,",
    " de   assentos   de   casamentos   do   cartório   a   meu   cargo,",
    {"Tipo=civil", " consta que, perante o  Juiz  competente  e  as testemunhas legais,"},
    {"Tipo=religioso,conversao", " consta  que  no  dia  " + constaNoDia},
});

const QString pacto = "{pacto.cartorio} de {pacto.cidade}-{pacto.uf}, livro {pacto.livro}, folha(s) {pacto.folha}";
const QString regime = "Regime de {Regime} {NotaRegime}";
const Trechos celebracao = {
    {"Tipo=civil",
     "[semRegime? não contendo o regime de bens, | sob o regime de {Regime} {NotaRegime}, ]"
     "[citaPacto pacto.cartorio?apresentando a escritura de pacto ante nupcial " +
         pacto + ", de {pacto.data.mascara}] foi celebrado no dia {casamento.longa}, o ato do casamento de",
     recuado(65)},
    {"Tipo=religioso citaPacto",
     "[semRegime? foi celebrado | foi celebrado sob o " + regime +
         ", ][pacto.cartorio?de acordo com a escritura de pacto antenupcial lavrado no " + pacto +
         " em {pacto.data.mascara}] o casamento religioso com efeitos civis de ",
     recuado(66)},
    {"Tipo=religioso !citaPacto",
     "[!semRegime? obedecendo ao " + regime + ",] foi celebrado  o casamento religioso com efeitos civis de ",
     justificado(62, 2)},
    {"Tipo=conversao citaPacto",
     "[!semRegime? obedecendo ao " + regime +
         ", de acordo com a Lei Federal 9.278 de 10/05/1996 e art. 1.726 do Código Civil] foi inscrito o casamento de: ",
     recuado(65, 4)},
    {"Tipo=conversao !citaPacto",
     "[semRegime? foi inscrita| obedecendo ao " + regime + ", foi inscrita ] a conversão de casamento da união estável de ",
     justificado(65, 3)},
};

const Trechos nomesSeguidos = folha({
    1,
    brancos(13) + "{noivo.nome}//",
    " com         {noiva.nome}//",
    " que adotou(aram) o nome de: ",
    brancos(13) + "{noivo.adotado} e ",
    brancos(13) + "{noiva.adotado}",
    1,
});

const Trechos nomes = folha({
    1,
    emNegrito(brancos(13) + "{noivo.nome}//"),
    {"noivo.adotado>4", 1},
    {"noivo.adotado>4", " que passou  a  assinar"},
    emNegrito(brancos(13) + "{noivo.adotado}//", "noivo.adotado>4"),
    {"noivo.adotado>4", 1},
    {"noivo.adotado>4", " com         {noiva.nome}//"},
    emNegrito(" com         {noiva.nome}//", "!noivo.adotado>4"),
    1,
    " que passou  a  assinar",
    emNegrito(brancos(13) + "{noiva.adotado}//"),
    1,
});

const Trechos nubente = folha({
    {"", "[ele? Ele| Ela], [naturalizado?{berco}|nascid{o} em [{distritoBerco}, ]{berco}, {ufBerco}//]", justificado(70)},
    {"ele !nascimento profissao>3", " Profissão {profissao}"},
    {"nascimento", " no   dia    {nascimento.longa}[!ele?//][profissao>2?, profissão {profissao}][ele?//]"},
    1,
    {"!ele", 1},
    {"pai.nome", " filh{o} de    {pai.nome}//"},
    {"mae.nome", "[pai.nome?        e    | filh{o} de    ]{mae.nome}//"},
    1,
});

const Trechos fecho = folha({
    emNegrito("              O referido é verdade, do que dou fé."),
    emNegrito(brancos(14) + "{Cidade}, {hoje.dia} de {hoje.mes} de {hoje.ano}"),
    {"citaPacto", 3},
    {"citaPacto", "                     ------------------------------------", {.margem = 0}},
});

void poeSelos(TextoImpresso &texto, const Valores &v, bool condensados)
{
    if (!vale("Selos", v)) return;
    if (!condensados) {
        texto.linha(brancos(59) + v["Usuario"]);
        texto.linha(v["Selos"],
                    {.largura = 60, .justifica = true, .minimo = 3, .seguintes = 66, .inicio = " SELOS:", .recuo = " "});
        return;
    }
    texto.condensado = true;
    texto.linha(v["Selos"], {.largura = 100, .justifica = true, .minimo = 3, .inicio = "SELOS:", .margem = 13});
    texto.condensado = false;
}
} // namespace doProcesso

/// Clerks close a parent's name with slashes, or put them for an unknown one.
Valores paisSemBarras(Valores nubente)
{
    for (const char *nome : {"pai.nome", "mae.nome"}) nubente[nome] = nubente.value(nome).remove('/').trimmed();
    return nubente;
}
} // namespace

TextoImpresso segundaViaCasamento(const Valores &v, bool somenteTexto)
{
    TextoImpresso texto;
    abreSegundaVia(texto, v, somenteTexto);
    texto.poe(segundaVia::assento, v);
    for (const Nubente quem : nubentes) texto.poe(segundaVia::nubente, paisSemBarras(doNubente(v, quem)));
    const QString observacoes = v["Observacoes"];
    if (observacoes.isEmpty())
        texto.branco();
    else
        poeObservacoes(texto, observacoes.endsWith('.') ? observacoes : observacoes + '.', " ", 16, somenteTexto);
    texto.poe(segundaVia::fecho, v);
    return texto;
}

TextoImpresso certidaoDoProcesso(const Valores &valores, bool somenteTexto)
{
    using enum LeiauteCasamento::Timbre;
    const LeiauteCasamento &leiaute = leiauteCasamento();
    Valores v = valores;
    v["semRegime"] = marcaSe(valores["RegimeEscrito"] == u"Não consta");

    TextoImpresso texto;
    abreCertidaoDoProcesso(texto, v, somenteTexto);
    const bool timbreProprio = leiaute.timbre == Oficial || leiaute.timbre == PapelTimbrado || leiaute.timbre == SoTitulo;
    doProcesso::poeSelos(texto, v, somenteTexto && !timbreProprio);
    texto.poe(doProcesso::assento, v);
    if (vale("Tipo=religioso recuaReligioso", v)) ++texto.margem;
    texto.poe(doProcesso::celebracao, v);
    if (!vale("recuaAteOFim", v)) texto.margem = leiaute.margemCertidao;
    texto.poe(leiaute.timbre == SoTitulo ? doProcesso::nomesSeguidos : doProcesso::nomes, v);
    for (const Nubente quem : nubentes) texto.poe(doProcesso::nubente, paisSemBarras(doNubente(v, quem)));
    texto.branco();
    if (vale("Observacoes", v)) {
        texto.tamanho = 12;
        poeObservacoes(texto, v["Observacoes"], "", 14, somenteTexto);
    }
    texto.poe(doProcesso::fecho, v);
    return texto;
}
