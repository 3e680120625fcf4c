#include "birth/papers/termoNascimento.h"
#include "birth/papers/filiacao.h"
#include "core/textos.h"

// Certificate and book page are one text. A piece without text is an empty line in line mode, and nothing in running text.

namespace {
const Arranjo avulso = {.avulso = true};
const Arranjo paragrafo = {.largura = 50, .justifica = true, .margem = 10};
const Trecho vazia = {"", "", avulso};

const Trechos lugarNoLivro = {
    {"", "Livro : {Livro}        Folha : {FolhaImpressa}             Termo: {Termo6}"},
    {"!compacto DN", brancos(24) + "Nº DN:{DNAlinhada}"},
    {"!compacto", brancos(45) + "({Usuario})({Agora})"},
    {"Selos", brancos(17) + "Selo: {Selos}"},
};

const Trechos dataDoRegistro = {
    {"registro.dia=1", "Ao primeiro dia (01) de {registro.mes} de {registro.anoExtenso}/"},
    {"!registro.dia=1", "Aos {registro.diaExtenso}({registro.dd}) de {registro.mes} de {registro.anoExtenso}[corrido? |/]"},
    {"", "({registro.ano})[corrido?, |/]"},
    {"", ""},
};

const Trechos declarante = {
    {"NomeDeclarante", "{NomeDeclarante} "},
    {"NomeDeclarante ProfissaoDeclara", "{ProfissaoDeclara}[DocDeclara>3?, {DocDeclara}/]", {.junta = ", "}},
    {"NomeDeclarante !ProfissaoDeclara", "[DocDeclara>3?, {DocDeclara}/]"},
    {"NomeDeclarante pai|mae emancipado", "{DocEmancipacao}/"},
    {"assistido menorDe21 !adocao", "com {IdadeDeclara} anos de idade /"},
    {"assistePai", "assistid[pai?o|a] por seu genitor "},
    {"assisteMae", "assistid[pai?o|a] por sua genitora "},
    {"tutor", "assistid[pai?o|a] por seu(sua) Tutor(a) {NomeSegunda}", {.largura = 70, .minimo = 2}},
    {"mae juiz menorDe18", "com {IdadeDeclara} anos de idade, autorizada"},
    {"avo !faleMae EnderecoDeclara|CidadeDeclara", "residente {EnderecoDeclara} {CidadeDeclara},{UFDeclara}//"},
    {"tio !faleMae EnderecoDeclara", "residente {EnderecoDeclara}, {CidadeDeclara},{UFDeclara}//"},
    {"avo|tio", "na qualidade de {Parentesco} "},
    {"outro juiz", "autorizado(a)/ [residente {EnderecoDeclara}]"},
    {"outro juiz", "{CidadeDeclara},{UFDeclara}"},
    {"outro mandado !adocao NomeDeclarante", "autorizado(a) [EnderecoDeclara>3? residente {EnderecoDeclara}]"},
    {"procuracao", "por seu(sua) procurador(a) {NomeSegunda}, {DocSegunda}"},
};

const Trechos nascimento = {
    se("!compacto !meiaFolha|NomeDeclarante", vazia),
    {"", "{compareceu} neste Cartório e {declarou} que [NascimentoIgnorado?em|no dia] "},
    {"nascimento", "[nascimento.dia=1?primeiro |{nascimento.diaExtenso}]({nascimento.dd}) de {nascimento.mes} de "
                   "{nascimento.anoExtenso}({nascimento.ano})/ "},
    {"NascimentoIgnorado", "[dataIgnorada horaIgnorada?data e horário ignorados|{NascimentoIgnorado}] /"},
    {"hora", "{hora.as} {hora.extenso}[!hora.minutos? ]({hora}h )/ "},
    {"horaIgnorada !dataIgnorada", "em horário ignorado "},
    {"", "{Local}[, {Distrito}], {Cidade}-{Estado}/"},
    {"!proprio", "nasceu uma criança do sexo {sexo}[Nome? que recebeu o nome de: ]"},
    {"!proprio !compacto", ""},
    {"proprio", "nasceu {o} declarante, ora registrand{o}"},
    {"proprio", "do sexo {sexo}"},
};

const Trechos nomeDaCrianca = {
    {"", "{Nome}//", {.negrito = true, .avulso = true}},
    se("!compacto", vazia),
    {"", "(nome pelo qual se responsabiliza o(a) declarante) / ", avulso},
};

const QString eAvo = "[!corrido?              ]e ";
const Trechos avosENotas = {
    {"maeSolteira IdenMae !mae", "Documento da mãe apresentado: {IdenMae}."},
    {"conhecidoPai meiaFolha|certidao", ""},
    {"conhecidoPai PaiPai>1", "net{o} patern{o} de {PaiPai}/"},
    {"conhecidoPai MaePai>1", "[PaiPai>1?" + eAvo + "|net{o} patern{o} de ]{MaePai}/"},
    {"conhecidoPai", ""},
    {"conhecidoMae NomeMae>1 PaiMae>1", "net{o} matern{o} de {PaiMae}/"},
    {"conhecidoMae NomeMae>1 MaeMae>1", "[PaiMae>1?" + eAvo + "|net{o} matern{o} de ]{MaeMae}/"},
    {"", ""},
    {"dispensaTestemunhas", "{ObsTestemunha}", {.largura = 70, .justifica = true, .minimo = 6}},
    {"certidao Anotacoes", "{Anotacoes}", {.largura = 50, .justifica = true, .seguintes = 65, .inicio = "Observações: "}},
    {"certidao Anotacoes", ""},
};

const Arranjo cincoLinhas = {.largura = 70, .justifica = true, .minimo = 5};
const QString pelaVara =
    "Do que, para constar, mediante autorização do MM Juiz de Direito da Vara {NomeSegunda}, ( R.{DocSegunda}), ";
const Casos IMPRIMEFIM = {
    {"pai !judicial !ImpressaoLivro",
     {{"", "Em , para constar, com  a  legislação  em  vigor foi lavrado este"},
      {"", "termo que, lido e achado conforme, vai assinado pelo declarante."}}},
    {"pai !judicial !adocao",
     {{"", "Em firmeza do que lavrei este termo que vai por mim assinado,"},
      {"", "pelo declarante e testemunhas, do que dou fé."}}},
    {"pai !judicial",
     {{"", pelaVara + "foi lavrado este termo que, lido e achado conforme, vai assinado pelo declarante", cincoLinhas}}},
    {"mae !judicial",
     {{"", "Do que, para constar, com a legislação em vigor foi lavrado este termo"},
      {"", "que,lido e achado conforme, vai  assinado  pelo declarante."}}},
    {"pai|mae|proprio|outro judicial !ImpressaoLivro adocao",
     {{"", "Do que, para  constar, foi lavrado este termo  que, lido e  "},
      {"", "achado conforme, vai assinado pelo declarante "}}},
    {"pai|mae|proprio|outro judicial",
     {{"!meiaFolha", pelaVara + "foi lavrado este termo que, lido  e achado  conforme, vai assinado pelo declarante ",
       cincoLinhas}}},
    {"avo|tio !judicial",
     {{"", "Do que, para  constar, foi lavrado este termo que, lido e"}, {"", "achado conforme, vai assinado pelo declarante "}}},
    {"",
     {{"", "Do que, para constar, foi lavrado este termo que, lido e achado conforme, "}, {"", "vai assinado pelo declarante"}}},
};

const Trechos testemunhas = {
    {"", "e as testemunhas "},
    {"", "{Testemunha1}[ImpressaoLivro?/ ]"},
    {"ImpressaoLivro", "{EnderecoTest1}/ "},
    {"ImpressaoLivro", "{ProfissaoTest1}, Identidade N.: {DocTest1}/"},
    {"", "e"},
    {"", "{Testemunha2}[ImpressaoLivro?/ ]"},
    {"ImpressaoLivro", "{EnderecoTest2}/ "},
    {"ImpressaoLivro", "{ProfissaoTest2}, Identidade N.: {DocTest2}/"},
};

const Trechos aRogo = {{"", "{NomeSegunda}[, documento :{DocSegunda}] assina a rogo pelo declarante "},
                       {"", "que deixa ficha datiloscópica, por não saber assinar."}};

const Trechos fechoDaCertidao = {
    {"!estreito", ""},
    {"", "O referido é verdade, do que dou fé.", {.negrito = true}},
    vazia,
    {"!estreito", ""},
    {"", brancos(12) + "{CidadeCartorio}, {hoje.dd} de {hoje.mes} de {hoje.ano}.", {.negrito = true}},
    {"meiaFolha", "", {.minimo = 3}},
    {"meiaFolha", brancos(12) + QString(36, '-')},
};

const Trechos assinaturasDoCorrido = {
    {"assinaTitular", "Eu, " + sublinha(23) + ", Oficial subscrevo."},
    {"assinaSubstituto", "Eu, " + sublinha(17) + ", Sub-Oficial subscrevo."},
    vazia,
    {"", sublinha(44)},
    {"assistido", "Assistente:" + sublinha(30)},
    {"", "Declarante:[procuracao?(P.P.)]"},
    vazia,
    {"", sublinha(44)},
};

const Trechos assinaturas = {
    {"assinaTitular", "Eu, [nomeiaOficial?{Titular}|" + sublinha(42) + "], Oficial subscrevo."},
    {"assinaSubstituto", "Eu, [nomeiaOficial?{Substituto}|" + sublinha(38) + "], Sub-Oficial subscrevo."},
    vazia,
    {"", "{Traco67}"},
    vazia,
    {"assistido", ""},
    {"assistido", "Assistente: {Traco55}"},
    {"!analfabeto", ""},
    {"", "[analfabeto?A rogo     |Declarante:[procuracao?(P.P.)| ]]{Traco55}"},
    vazia,
    {"tracejado !analfabeto !casados|maeMenor", brancos(12) + "{Traco55}"},
    {"Testemunha1 Testemunha2", "Testemunha: {Traco55}", {.minimo = 2}},
    {"Testemunha1 Testemunha2", "Testemunha: {Traco55}", {.minimo = 2}},
    {"tracejado", "{Traco67}"},
};

enum class Impresso { Certidao, Livro };

/// The birth's values, and what the layout adds for one of its two prints.
Valores comLeiaute(Valores v, const LeiauteNascimento &leiaute, Impresso qual)
{
    const bool livro = qual == Impresso::Livro;
    const QChar traco = leiaute.tracejado ? '-' : '_';
    v["certidao"] = marcaSe(!livro);
    v["ImpressaoLivro"] = marcaSe(livro && !leiaute.fechoDaCertidao);
    v["corrido"] = marcaSe(livro && leiaute.corrido);
    v["meiaFolha"] = marcaSe(leiaute.meiaFolha);
    v["compacto"] = marcaSe(livro && leiaute.meiaFolha);
    v["estreito"] = marcaSe(leiaute.espaco == LeiauteNascimento::Espaco::Estreito);
    v["nomeiaOficial"] = marcaSe(leiaute.nomeiaOficial);
    v["tracejado"] = marcaSe(leiaute.tracejado);
    v["Traco55"] = QString(55, traco);
    v["Traco67"] = QString(67, traco);
    const QString semDeclaracao = livro ? QString() : v["DNNaCertidao"]; // a book page tells every reason
    v["DNAlinhada"] = (semDeclaracao.isEmpty() ? v["DN"] : semDeclaracao).rightJustified(8);
    v["FolhaImpressa"] = numeroComZeros(v["Folha"], 3);
    if (livro && !leiaute.folhaComVerso) v["FolhaImpressa"].remove('V');
    return v;
}

void poeLugarNoLivro(TextoImpresso &texto, const Valores &v)
{
    if (!texto.corrido) return texto.poe(lugarNoLivro, v);
    texto.branco(6);
    texto.linha("Livro : " + v["Livro"] + brancos(29) + v["FolhaImpressa"]);
    texto.branco(4);
    texto.centrada("ASSENTO DE NASCIMENTO Nro.:" + v["Termo6"], 50);
    texto.branco(2);
}

void poeTermo(TextoImpresso &texto, const Valores &v)
{
    poeLugarNoLivro(texto, v);
    texto.poe(dataDoRegistro + declarante + nascimento, v);
    texto.despeja(paragrafo, 2);
    if (vale("!proprio Nome", v)) texto.poe(nomeDaCrianca, v);

    filiacaoDoTermo(texto, v);
    if (vale("corrido avo|tio", v)) texto.branco();
    texto.despeja(paragrafo, vale("pai|mae", v) ? 2 : 0);
    texto.poe(avosENotas, v);
    texto.despeja(paragrafo, 2);

    texto.poe(primeiroCaso(IMPRIMEFIM, v), v);
    if (vale("Testemunha1>1 Testemunha2>1", v)) texto.poe(testemunhas, v);
    if (vale("analfabeto ImpressaoLivro NomeSegunda", v)) texto.poe(aRogo, v);
    texto.despeja(paragrafo, 1);
    texto.corrido = false;
}

/// The message in a box, with a line for the declarant's signature.
void poeMensagem(TextoImpresso &texto, const QString &mensagem, const QString &quemAssina)
{
    constexpr int largura = 67;
    QStringList linhas = quebraLinhas(mensagem.trimmed(), largura, true);
    if (linhas.size() < 2) linhas << QString();
    linhas << QString(44, '-');
    linhas << (quemAssina.isEmpty() ? QStringList(QString()) : quebraLinhas(quemAssina, largura));
    const QString borda = '+' + QString(largura, '-') + '+';
    texto.linha(borda);
    for (const QString &linha : linhas) texto.linha('|' + linha.leftJustified(largura) + '|');
    texto.linha(borda);
}
} // namespace

TextoImpresso certidaoNascimento(const Valores &valores, const LeiauteNascimento &leiaute, bool somenteTexto)
{
    const Valores v = comLeiaute(valores, leiaute, Impresso::Certidao);
    TextoImpresso texto;
    if (!somenteTexto) texto.tamanho = leiaute.tamanho;
    abreCertidao(texto, leiaute, somenteTexto);
    texto.branco(leiaute.brancosAMais);
    poeTermo(texto, v);
    texto.poe(fechoDaCertidao, v);
    return texto;
}

TextoImpresso assentoNascimento(const Valores &valores, const LeiauteNascimento &leiaute, bool somenteTexto,
                                const QString &MensagemDiversa)
{
    const Valores v = comLeiaute(valores, leiaute, Impresso::Livro);
    TextoImpresso texto;
    if (!somenteTexto) texto.tamanho = leiaute.tamanho;
    texto.margem = leiaute.margemLivro;
    texto.corrido = leiaute.corrido;
    if (!vale("meiaFolha metadeInferior", v)) texto.branco(leiaute.brancosNoLivro + leiaute.brancosAMais);
    poeTermo(texto, v);
    texto.branco();
    if (leiaute.meiaFolha) {
        texto.linha(redige("Eu, {Titular}, oficial do Registro Civil o assino", v), {.margem = 8});
        texto.branco(6);
        return texto;
    }
    texto.poe(leiaute.corrido ? assinaturasDoCorrido : assinaturas, v);
    if (!MensagemDiversa.trimmed().isEmpty()) poeMensagem(texto, MensagemDiversa, v["NomeDeclarante"]);
    if (leiaute.fechoDaCertidao) texto.poe({vazia, {"", sublinha(44)}, vazia}, v);
    return texto;
}
