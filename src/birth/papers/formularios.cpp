#include "birth/papers/formularios.h"
#include "birth/papers/valoresNascimento.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/edicao.h"
#include "core/printing/TextoImpresso.h"
#include "core/printing/formulario.h"
#include "platform/Caminhos.h"
#include "platform/imprimePapel.h"
#include "platform/mensagens.h"
#include "platform/portaBruta.h"
#include <QScopedValueRollback>

namespace {
using Campos = QList<CampoFormulario>;

const QString moradaDaMae = "[EnderecoMae?, residente [{DistritoMae}, ]{EnderecoMae}[CidadeMae?, {CidadeMae}-{UFMae}]"
                            "|[CidadeMae?, residente em {CidadeResMae}]]";
const Trecho maeComIdade = {"", " de {NomeMae}[, {ProfissaoMae}][, com {IdadeExtenso} anos de idade]"};
const Trecho documentoDaMae = {"maeSolteira IdenMae !mae", ". Documento da mãe apresentado: {IdenMae}"};
const Casos qualificacao = {
    {"!NomePai NomeMae",
     {{"", "{o}"},
      maeComIdade,
      {"BercoMae", "[naturalizadoMae? |, natural de ]{BercoMae}-{UFNaturalMae}"},
      {"", moradaDaMae},
      documentoDaMae}},
    {"",
     {{"", "{o} de {NomePai}[, {ProfissaoPai}]"},
      {"BercoPai !mesmoBerco", "[!naturalizadoPai?, natural de ]{BercoPai}-{UFNaturalPai}"},
      {"!mesmaCasa", "[EnderecoPai?, residente {EnderecoPai}[CidadePai?, {CidadePai}-{UFPai}]|[, residente em {CidadePai}]]"},
      {"", " e"},
      maeComIdade,
      {"BercoMae", "[mesmoBerco?, naturais de |[!naturalizadoMae?, natural de ]]{BercoMae}-{UFNaturalMae}"},
      {"!mesmaCasa", moradaDaMae},
      {"mesmaCasa", "[EnderecoMae?, residentes {EnderecoMae}[CidadeMae?, {CidadeMae}-{UFMae}]|[, residentes em {CidadeMae}]]"},
      documentoDaMae}},
};

const QString comTestemunhas = "Testemunha1|Testemunha2", semTestemunhas = "!Testemunha1 !Testemunha2";
const QString testemunhas = "declarante e as testemunhas: {Testemunha1} doc. {DocTest1}, "
                            "[!testemunhasJuntas? residente {EnderecoTest1} ][Testemunha1 Testemunha2? e ]"
                            "{Testemunha2} doc. {DocTest2}, "
                            "[testemunhasJuntas? residentes {EnderecoTest1}| residente {EnderecoTest2}]";
const QString avoPaterno = "{PaiPai}[PaiPai MaePai? e ]", avoMaterno = "{PaiMae}[PaiMae MaeMae? e ]";
const QString nascidoEm = "{nascimento.diaExtenso} de {nascimento.mes} de {nascimento.anoExtenso}";

Campos dataDeHoje(double y, int ano, int mes, int dia)
{
    return {{"Data", "{hoje.ano}", {{y, ano}}}, {"Data", "{hoje.mes}", {{y, mes}}}, {"Data", "{hoje.dia}", {{y, dia}}}};
}

const Campos certidao =
    Campos{
        {"Termo", "{TermoMilhar}", {{5282, 80}}},
        {"Folha", "{Folha}", {{5282, 50}}},
        {"Livro", "{Livro}", {{5282, 22}}},
        {"Nome", "**{Nome}**", {{6100, 14}}},
        {"Nascimento",
         "[nascimento?" + nascidoEm + ", ][{NascimentoIgnorado}, ]{Local}[, {Distrito}][Cidade? em {Cidade}-{Estado}.-.-.-.]",
         {{6866, 27, 60, true}, {7218, 14, 76, true}}},
        {"Sexo", "{sexo}", {{8000, 20}}},
        {"Pais", "{Pais}", Pautas{{8400, 17, 79}} + pautas({8802, 9154, 9506, 9858, 10386}, 14, 75, true)},
        {"Avós paternos", avoPaterno + "[{MaePai}.-.-.-.-]", {{10708, 27, 84, true}, {11060, 15, 89, true}}},
        {"Avós maternos", avoMaterno + "{MaeMae}.-.-.-.-", {{11400, 27, 85, true}, {11800, 15, 89}}},
        {"Declarante", "{NomeDeclarante}.-.-.-.-", {{12180, 25}}},
        {"Data do registro", "({registro.dd}) {registro.diaExtenso} de {registro.mes} de {registro.ano}", {{12900, 30}}},
        {"Testemunhas", "declarante e Lei Federal Nro.9997/00.", {{14100, 14}}, semTestemunhas},
        {"Testemunhas", testemunhas, pautas({14100, 14434, 14902, 15300}, 14, 75, true), comTestemunhas},
    } +
    dataDeHoje(16100, 87, 70, 63);

/// Each place has a height for the upper and for the lower term of a page, and a column for the front and for the back.
Campos livro(bool inferior, bool verso)
{
    const auto em = [=](double acima, double abaixo, int frente, int atras, int largura = 0) {
        return Pauta{inferior ? abaixo : acima, verso ? atras : frente, largura, true};
    };
    return {
        {"Termo", ".", {em(1, 530, 100, 100)}},
        {"Termo", "{Termo6}", {em(1, 530, 88, 94)}},
        {"Folha", "{Folha}", {em(1, 530, 60, 68)}},
        {"Livro", "{Livro}", {em(1, 530, 23, 29)}},
        {"Data do registro", "{AnoDoMilenio}", {em(210, 882, 90, 99)}},
        {"Data do registro", "{registro.diaExtenso} de {registro.mes} ", {em(210, 882, 22, 28)}},
        {"Declarante",
         "{NomeDeclarante}[, profissão {ProfissaoDeclara}][, doc. {DocDeclara}]",
         {em(558, 1100, 76, 83, 24), em(880, 1415, 17, 23, 80), em(1090, 1762, 17, 23, 80)}},
        {"Nascimento",
         "[nascimento?" + nascidoEm + "({nascimento})]{NascimentoIgnorado}{Hora}[, {Local}][Cidade?, {Cidade}-{Estado}]",
         {em(1442, 1950, 22, 28, 70), em(1764, 2290, 16, 23, 80), em(1970, 2642, 16, 23, 80)}},
        {"Nome", "**{Nome}**", {em(2280, 2840, 20, 26)}},
        {"Pais",
         "{Pais}",
         {em(2756, 3360, 64, 71, 34), em(3102, 3700, 17, 23, 78), em(3354, 4050, 17, 23, 78), em(3636, 4402, 17, 23, 78),
          em(4000, 4580, 17, 23, 78), em(4334, 4930, 17, 23, 78), em(4686, 5282, 17, 23, 65)}},
        {"Sexo", ".-.-.-.-.-.", {em(2756, 3360, 45, 51)}},
        {"Sexo", "{sexo}", {em(2756, 3360, 23, 30)}},
        {"Avós paternos", avoPaterno + "{MaePai}.-.-.-.-", {em(4990, 5634, 18, 26, 75), em(5320, 5986, 16, 23, 75)}},
        {"Avós maternos", avoMaterno + "{MaeMae}.-.-.-.-", {em(5680, 6338, 20, 26, 75), em(6100, 6690, 17, 23, 75)}},
        {"Testemunhas", "declarante e Lei Federal Nro.9997 de 17 de Agosto de 2000.", {em(6722, 7394, 17, 23)}, semTestemunhas},
        {"Testemunhas",
         testemunhas,
         {em(6722, 7394, 16, 24, 78), em(7074, 7746, 15, 23, 78), em(7426, 8098, 15, 23, 78), em(7780, 8450, 15, 23, 78),
          em(8130, 8900, 15, 23, 78)},
         comTestemunhas},
        {"Oficial", "{Titular}, oficial designado do Registro Civil o assino:", {em(8382, 9000, 20, 26)}},
    };
}

/// Lines sent straight to the printer's port move the sheet to the term's place.
void avancaPapel(bool inferior)
{
    if (!Caminhos::ehPorta(Impressora.porta())) return;
    QString marcas = "...";
    if (inferior)
        for (const int vazias : {6, 13, 7, 10, 0}) marcas += '.' + QString(vazias, ' ');
    QString linhas;
    for (const QChar marca : marcas) linhas += QString(120, ' ') + marca + "\r\n";
    if (!enviaPorta(Impressora.porta(), linhas)) impressoraNaoRespondeu(Impressora.porta());
}

const Campos segundaVia =
    Campos{
        {"Folha", "{Folha}", {{5115, 72}}},
        {"Termo", "{TermoMilhar}", {{5115, 16}}},
        {"Livro", "{Livro}", {{5509, 40}}},
        {"Nome", "**{Nome}**", {{5870, 16}}},
        {"Nascimento", "[nascimento.ano?{nascimento.ano}|ignorado]", {{6650, 87}}},
        {"Nascimento", "[nascimento.mes?({nascimento.mm}) {nascimento.mes}|mês ignorado]", {{6650, 63}}},
        {"Nascimento", "[nascimento?({nascimento.dd}) {nascimento.diaExtenso}|dia ignorado]", {{6650, 27}}},
        {"Sexo", "  [menino?o|a]", {{6650, 17}}},
        {"Local", "[ às {hora},  ][horaIgnorada? em horário ignorado,  ]{Local}, {Cidade}-{Estado}.-.-.", {{7130, 13}}},
        {"Sexo", "{sexo}[ de cor {Cor}].-.-.", {{7810, 20}}},
        {"Pais", " [menino?o|a] de {NomePai}[NomePai NomeMae? e ]{NomeMae}.-.-.", {{8175, 16, 85}, {8526, 14, 85}}},
        {"Avós paternos", avoPaterno + "[{MaePai}.-.-.]", {{8980, 25, 85}, {9400, 14, 85}}},
        {"Avós maternos", avoMaterno + "[ {MaeMae}.-.-.]", {{9658, 22, 85}, {10150, 14, 85}}},
        {"Data do registro", "{registro.ano}", {{10561, 88}}},
        {"Data do registro", "{registro.mes}", {{10563, 62}}},
        {"Data do registro", "{registro.diaExtenso}", {{10462, 30}}},
        {"Declarante", "{NomeDeclarante}.-.-.", {{11200, 25}}},
        {"Observações", "{Observacoes}",
         Pautas{{12010, 24, 66, true}} + pautas({12298, 12650, 13102, 13460, 13900, 14150, 14586, 15000, 15390}, 14, 80, true),
         "!noVerso"},
        {"Observações", "A presente Certidão envolve elementos de Averbação. VIDE VERSO.", {{12010, 24}}, "noVerso"},
    } +
    dataDeHoje(16270, 90, 71, 64);

const Trechos versoDaSegundaVia = {
    {"", "", {.minimo = 5}},
    {"", "{Observacoes}", {.largura = 90, .justifica = true, .margem = 2}},
    {"", "", {.minimo = 2}},
    {"", "   O referido é verdade e dou fé."},
    {"", "   {CidadeCartorio}, {hoje.dd} de {hoje.mes} de {hoje.ano}"},
    {"", "", {.minimo = 3}},
    {"", QString(34, '_'), {.margem = 24}},
    {"", "{Titular}", {.margem = 30}},
    {"", "                             Oficial do Registro Civil     "},
};

/// Its places are measured in centimetres, with one distance from the left for the front and one for the back.
Campos livroEmCentimetros(bool frente)
{
    const auto em = [=](double y, double naFrente, double atras, int largura = 0) {
        return Pauta{.y = cm(y), .brancos = 0, .largura = largura, .x = cm(frente ? naFrente : atras)};
    };
    const auto emNegrito = [](const char *nome, const char *texto, const Pauta &pauta) {
        return CampoFormulario{.nome = nome, .texto = texto, .pautas = {pauta}, .negrito = true};
    };
    return {
        {.nome = "Livro", .texto = "{Livro}", .pautas = {{.y = 0, .brancos = 18, .x = 3402}}, .tamanho = 15},
        {.nome = "Folha", .texto = "{Folha}", .pautas = {{.y = 0, .brancos = 0, .x = 11300}}, .negrito = true, .tamanho = 20},
        {"Termo", "{Termo}", {em(3, 3, 3)}},
        {"Data do registro", "{registro.diaExtenso}", {em(2.8, 4, 2.5)}},
        {"Data do registro", "{registro.mes}", {em(2.8, 11, 9.5)}},
        {"Data do registro", "xxxxxxxxxxxxx", {em(3.4, 3, 2)}},
        {"Data do registro", "{registro.anoExtenso}   ({registro})", {em(3.4, 6, 5)}},
        {"Cartório", "a", {em(3.4, 14, 13)}},
        {"Cartório", "cidade e comarca de {CidadeCartorio} , Estado de " + Edicao::estado.section(' ', 0, 0), {em(4, 4, 2.5)}},
        {"Cartório", Edicao::estado.section(' ', 1), {em(4.5, 4, 2.5)}},
        {"Declarante", "[restrito?{NomeDeclarante}|{Parentesco} [menino?do registrando |da registranda]]", {em(5.3, 7, 5.5)}},
        {"Nascimento",
         "[nascimento?" + nascidoEm +
             " ({nascimento})]{NascimentoIgnorado},  "
             "[horaIgnorada?em horário ignorado|às [hora?{hora}|__:__] horas],[, {Distrito}]em {CidadeSemVirgula}, {NomeEstado}, "
             "{Local}",
         {em(7.6, 4, 3, 56), em(8.1, 3, 2.5, 56), em(8.5, 3, 2.5, 56), em(9, 3, 2.5, 56)}},
        {"Sexo", "[menino?Masculino|[menina?Feminino|Ignorado]] cor {Cor}", {em(9.42, 8, 6.5)}},
        emNegrito("Nome", "{NomeMaiusculo}", em(10.6, 4, 2.5)),
        {"Pais", "{o}", {em(11.3, 4, 2.5)}},
        emNegrito("Pais", "{NomePai} e de ", em(11.3, 6, 4.5)),
        emNegrito("Pais", "{NomeMae}", em(11.8, 3.5, 2.5)),
        emNegrito("Avós paternos", "{PaiPai}[FaPaiPai=S?, falecido| ] e ", em(15.65, 7, 5.5)),
        emNegrito("Avós paternos", "{MaePai}[FaMaePai=S?, falecida]", em(16.3, 3.5, 2.5)),
        emNegrito("Avós maternos", "{PaiMae}[FaPaiMae=S?, falecido| ] e ", em(17.5, 5, 4.5)),
        emNegrito("Avós maternos", "{MaeMae}[FaMaeMae=S?, falecida]", em(18, 3.5, 2.5)),
    };
}

bool imprimeSeCabe(const Formulario &folha, const Valores &valores, const std::function<void()> &antes = {})
{
    if (!datasImprimiveis(valores) || !cabeOuConfirma(folha.sobras())) return false;
    if (antes) antes();
    folha.imprime();
    return true;
}
} // namespace

QString QualificaPaisTorlenda(const Valores &valores)
{
    Valores v = valores;
    v["IdadeExtenso"] = clsRotinas::Executa(int(Functions::Valor(v["IdadeMae"])), "M");
    return frase(primeiroCaso(qualificacao, v), v);
}

bool CertidaoNaTor1(const Valores &valores)
{
    Valores v = valores;
    v["Pais"] = QualificaPaisTorlenda(v);
    return imprimeSeCabe(Formulario(certidao, v, 12), v);
}

bool ImprimeLivroTorlenda(const Valores &valores)
{
    Valores v = valores;
    v["Pais"] = QualificaPaisTorlenda(v);
    v["AnoDoMilenio"] = QString(v["registro.anoExtenso"]).remove("dois mil"); // the form has these words
    v["Hora"] = redige("[hora? {hora.as} {hora.extenso}[!hora.minutos? ] ({hora})][horaIgnorada? em horário ignorado]", v)
                    .replace("à zero hora e um minuto", "ao primeiro minuto")
                    .replace("à zero hora e", "aos");
    const bool inferior = vale("metadeInferior", v);
    return imprimeSeCabe(Formulario(livro(inferior, vale("verso", v)), v), v, [=] { avancaPapel(inferior); });
}

bool CertidaoNaTor2Via(const Valores &valores)
{
    Valores v = valores;
    v["noVerso"] = marcaSe(vale("Observacoes>700", v));
    if (!imprimeSeCabe(Formulario(segundaVia, v, 12), v)) return false;
    if (!vale("noVerso", v) || !pergunta("Clique em Sim para imprimir a Observação")) return true;
    TextoImpresso verso;
    verso.tamanho = 12;
    verso.poe(versoDaSegundaVia, v);
    const QScopedValueRollback semPauta(Impressora.encolhe, true); // the back is blank: no line need leave the paper
    verso.imprime();
    return true;
}

bool livroZelbra(const Valores &valores)
{
    Valores v = valores;
    v["NomeMaiusculo"] = v["Nome"].toUpper();
    v["CidadeSemVirgula"] = QString(v["Cidade"]).remove(',');
    v["NomeEstado"] = Functions::NomeEstado(v["Estado"]);
    return imprimeSeCabe(Formulario(livroEmCentimetros(vale("Lado=Frente", v)), v), v);
}
