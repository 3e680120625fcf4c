#include "birth/papers/rptLivroNAZelbra.h"
#include "birth/ClassNas.h"
#include "birth/papers/valoresNascimento.h"
#include "core/edicao.h"
#include "core/printing/TextoImpresso.h"
#include "core/printing/formulario.h"
#include "platform/imprimePapel.h"
#include "platform/mensagens.h"
#include <QPrinter>

namespace {
const QString fonteDoTexto = "Courier New";
constexpr double pontosDoTexto = 11.25;
constexpr int bordaDoTexto = 945, larguraDoTexto = 7100, letrasPorLinha = 51;
const QList<int> reguas = {12015, 12300, 12555, 12855, 13170, 13440, 13725, 13995, 14265, 14535, 14805, 15045, 15270};

const Trechos declarante = {
    {"temDeclarante", "{NomeDeclarante}[maior?, maior][, residente {EnderecoDeclara}]"},
    {"analfabeto", ", analtabeto e exibindo-me  uma  petição despachada pelo MM.Juiz "
                   "de Direito da 1ª Vara Civel desta Comarca de acordo com o artigo "
                   "46 da Lei 6.015/1973 e "},
    {"temDeclarante", "[!analfabeto? e de acordo ][adocao?com o artigo 47 da Lei 8.069/90 e ]com a lei 9.534/97"},
};

const Trechos dataELocal = {
    {"hospital", "{declarou}  que,  no  dia"},
    {"!hospital Testemunha1|Testemunha2",
     "e, perante as  testemunhas   adiante  nomeadas e no fim assinadas {declarou} que, no dia"},
    {"dataIgnorada horaIgnorada", "   data e horário ignorados /"},
    {"!dataIgnorada|!horaIgnorada",
     " [nascimento?[nascimento.dia=1?primeiro|{nascimento.diaExtenso}]({nascimento.dd}) de {nascimento.mes} de "
     "{nascimento.anoExtenso}({nascimento.ano})/ ][{NascimentoIgnorado} / ]"
     "[hora? {hora.as} {hora.extenso}[!hora.minutos? ] ({hora.hmin})| em horário ignorado ]"},
    {"", " {Local}[, {Cidade}][-{Estado}/]"},
};

const Trechos pais = {
    {"NomePai", "{NomePai}[, {ProfissaoPai}][falePai?, falecido][NomeMae? e ]"},
    {"NomeMae", "{NomeMae}[, {ProfissaoMae}][faleMae?, falecida] "},
    {"maeViva idade", "com {IdadeMae} anos de idade na ocasião do parto"},
    {"maeViva !mesmoBerco", "[, natural de {BercoMae}][-{UFNaturalMae}][ e ele natural de {BercoPai}][-{UFNaturalPai}]"},
    {"maeViva mesmoBerco", "[, naturais de {BercoMae}][-{UFNaturalMae}]"},
    {"!maeViva", "[ ele natural de {BercoPai}][-{UFNaturalPai}]"},
};

const QString nadaMais = "[hospital?Nada mais {declarou}; dou fé. Testemunhas dispensadas conforme Lei Federal 9.997/2000."
                         "|Nada mais {declarou}; dou fé. Lido e achado conforme, assina com as testemunhas]";

const Trechos encerramento = {
    {"!hospital", "{Testemunha1}[Testemunha1 Testemunha2? e ]{Testemunha2}"},
    {"", " "},
    {"assinaTitular", "Eu _______ oficial do Registro Civil que o digitei, subscrevi e assino. "},
    {"assinaSubstituto", "Eu _______ oficial substituto do Registro Civil que o digitei, subscrevi e assino. "},
    {"analfabeto NomeSegunda",
     "Vai assinado por {NomeSegunda} [apresentando o documento {DocSegunda} ]visto que o(a) declarante não saber. "},
    {"", "{Observacoes}"},
};

QList<int> toposEntre(int primeiro, int ultimo, int linhas)
{
    QList<int> topos;
    for (int n = 0; n < linhas; ++n) topos << primeiro + n * (ultimo - primeiro) / (linhas - 1);
    return topos;
}

QStringList justificado(const Trechos &trechos, const Valores &v, int larguraDaPrimeira)
{
    return quebraLinhas(frase(trechos, v), larguraDaPrimeira, true, letrasPorLinha);
}

/// The grandfather stands behind the caption and the grandmother below; a long name goes on in the spare lines.
QStringList avos(const QString &ele, const QString &ela, int larguraDaPrimeira)
{
    if (ele.isEmpty() && ela.isEmpty()) return {"ignorados"};
    if (ele.isEmpty()) return QStringList(QString()) + quebraLinhas(ela, letrasPorLinha);
    const QStringList linhas = quebraLinhas(ele, larguraDaPrimeira, false, letrasPorLinha);
    return ela.isEmpty() ? linhas : linhas + quebraLinhas("e " + ela, letrasPorLinha);
}

/// A page of rulers, by which a printer's reach is measured.
class Esqueleto : public clsRelatorio {
public:
    Esqueleto() : clsRelatorio("Esqueleto")
    {
        constexpr int linhasPorSecao = 16;
        for (int n = 1; n <= 2 * linhasPorSecao; ++n) {
            clsSecao &secao = n <= linhasPorSecao ? cabecalho : rodape;
            secao.letra(fonteDoTexto, 10).rotulo({}, QString("1234567890").repeated(8) + ' ' + QString::number(n));
        }
    }
};
} // namespace

rptLivroNAZelbra::rptLivroNAZelbra(const Valores &valores) : clsRelatorio("Livro de Nascimento " + valores["CidadeCartorio"])
{
    // The wide margin lies at the binding; the frame's width leaves at least the other one on the right.
    margemEsq = vale("verso", valores) ? 100 : 800;
    clsRegistros linha = clsRegistros::novo({"cd_registro"});
    linha.acrescenta({valores["Termo"]});
    dados(linha);
    montaMoldura(valores);
    montaTexto(valores);
}

void rptLivroNAZelbra::montaMoldura(const Valores &v)
{
    constexpr int topo = 390, base = 15480;
    detalhe.regua(0, topo, 10740).regua(0, base, 10755);
    for (const int esq : {0, 915, 8085, 10740}) detalhe.regua(esq, topo, 0, base - topo);
    for (const int altura : reguas) detalhe.regua(930, altura, 7155);
    detalhe.letra("Arial", 14.25)
        .rotulo("lblLivro", QString(v["Livro"]).remove('A').remove('-').trimmed(), 2025, 45, 0, 0, Negrito)
        .rotulo("lblFolha", v["Folha"], 8475, 0, 1335, 0, Negrito | Direita)
        .letra(fonteDoTexto, 15.75)
        .rotulo("Label55", "ASSENTO DE NASCIMENTO", bordaDoTexto, 645, 7200, 0, Negrito | Centro)
        .letra(fonteDoTexto, 9.75)
        .campo("cd_registro", 30, 960, 885, 0, Centro)
        .letra(fonteDoTexto, pontosDoTexto)
        .rotulo("Label56", "Livro A  Nº", 240, 60)
        .rotulo("Label60", "Nº", 15, 660, 885, 0, Centro)
        .rotulo("lblAverbacao", "AVERBAÇÕES", 8220, 660, 2490, 0, Negrito | Centro)
        .rotulo("Label57", "Em", bordaDoTexto, 1320)
        .rotulo("Label58", "de", 4950, 1320)
        .rotulo("Label6", "nesta cidade e Comarca", 4980, 1545)
        .rotulo("Label2", "cartório,   " + v["compareceu"] + ":", bordaDoTexto, 2040)
        .rotulo("Label64", "nasceu uma criança", bordaDoTexto, 5175)
        .rotulo("Label63", "do sexo", 3465, 5175)
        .rotulo("Label65", "que  recebeu   o   nome   de:", bordaDoTexto, 5400)
        .rotulo("Label66", "filh", bordaDoTexto, 6480)
        .rotulo("Label67", "de", 1920, 6480)
        .rotulo("Label68", "sendo avós paternos", 975, 9270)
        .rotulo("Label69", "e maternos", 975, 10260);
}

void rptLivroNAZelbra::montaTexto(const Valores &v)
{
    detalhe.rotulo("lblDia", redige("[registro.dia=1?primeiro|{registro.diaExtenso}] ({registro.dd})", v), 1545, 1335)
        .rotulo("lblMes", v["registro.mes"], 5670, 1335)
        .rotulo("Label13", v["sexo"], 4695, 5182)
        .rotulo("Label16", v["Nome"].toUpper(), bordaDoTexto, 5715, larguraDoTexto, 525, Negrito)
        .rotulo("Label70", redige(nadaMais, v), bordaDoTexto, 11190, larguraDoTexto, 555);
    poeNaLargura("lblAno", redige("{registro.anoExtenso} ({registro.ano})", v), bordaDoTexto, 1560, 3900, pontosDoTexto);
    poeNaLargura("Label1", "de " + v["CidadeCartorio"] + " , estado  dO " + Edicao::estado + "  em ", bordaDoTexto, 1785,
                 larguraDoTexto, pontosDoTexto);
    poeNaLargura("Label43", redige("[Irmaos?geme[menino?o|a] de {IrmaosSemVirgula} ]", v), bordaDoTexto, 6240, larguraDoTexto, 9);
    poeNaLargura("Label18", v["o"], 1500, 6480, 400, pontosDoTexto);

    poeLinhas("Declarante", justificado(declarante, v, 50), bordaDoTexto, toposEntre(2280, 3360, 6));
    poeLinhas("Data e local do nascimento", justificado(dataELocal, v, 51), bordaDoTexto, toposEntre(3555, 4995, 8));
    poeLinhas("Pais", justificado(pais, v, 40), 2385, QList{6502} + toposEntre(6735, 8475, 9));
    poeLinhas("Avós paternos", avos(v["PaiPai"], v["MaePai"], 33), 3720, {9285, 9570, 9840, 10080});
    poeLinhas("Avós maternos", avos(v["PaiMae"], v["MaeMae"], 42), 2505, {10275, 10545, 10845});
    QList<int> sobreAsReguas;
    for (const int regua : reguas) sobreAsReguas << regua - 240;
    poeLinhas("Observações", justificado(encerramento, v, 50), bordaDoTexto, sobreAsReguas + QList{15240});
}

/// A text that would run into its neighbour gets smaller letters: on this page nothing may move down.
void rptLivroNAZelbra::poeNaLargura(const QString &nome, const QString &texto, int esq, int topo, int larg, double pontos)
{
    const double cabem = larg / Letra{.tamanho = 1}.celula() / qMax<qsizetype>(1, texto.size());
    detalhe.letra(fonteDoTexto, qMin(pontos, cabem)).rotulo(nome, texto, esq, topo).letra(fonteDoTexto, pontosDoTexto);
}

void rptLivroNAZelbra::poeLinhas(const QString &paragrafo, const QStringList &linhas, int esqDaPrimeira, const QList<int> &topos)
{
    if (linhas.size() > topos.size()) m_sobras << paragrafo;
    for (int n = 0; n < qMin(linhas.size(), topos.size()); ++n)
        detalhe.rotulo({}, linhas[n], n ? bordaDoTexto : esqDaPrimeira, topos[n]);
}

void ClassNas::ChamaLivroZelbra(const Nascimento &n, const std::function<void()> &aoAbrir)
{
    const Valores valores = valoresNascimento(n);
    const rptLivroNAZelbra pagina(valores);
    if (!datasImprimiveis(valores) || !cabeOuConfirma(pagina.sobras())) return;
    if (aoAbrir) aoAbrir();
    pagina.mostra();
}

void ClassNas::ChamaEsqueleto()
{
    const Papel papel = Esqueleto().papel();
    QPrinter impressora(QPrinter::HighResolution);
    if (!dialogoImpressao(&impressora, papel.paginas)) return;
    impressora.setFullPage(true);
    if (papelNoTeste)
        papelNoTeste(papel);
    else if (!papel.imprime(impressora))
        impressoraNaoRespondeu(impressora.printerName());
}
