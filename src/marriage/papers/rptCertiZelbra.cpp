#include "marriage/papers/rptCertiZelbra.h"
#include "core/clsRotinas.h"
#include "core/printing/timbres.h"
#include "core/textos.h"
#include "marriage/casamento.h"
#include "marriage/classCas.h"
#include "marriage/papers/valoresCasamento.h"
#include "platform/clsBaseRc.h"
#include "platform/ctlData.h"

namespace {
constexpr int esquerda = 1000, colunaDosValores = 4700, direita = 10600, largura = direita - esquerda, passo = 290;

using Textos = QList<std::pair<const char *, QString>>;
// Every value ends with "//", so that nothing can be written behind it.
const Textos dosDois = {
    {"Label12", "{LivroSemLetra}//"}, {"Label14", "{Folha}//"},
    {"Label16", "{Termo}//"},         {"Label20", "{noivo.nome}//"},
    {"Label21", "{noiva.nome}//"},    {"Label19", "[{noiva.adotado}//]"},
    {"Label54", "[{Regime}//]"},      {"Label41", "{Cidade} ,{hoje.longa}"},
};
const Textos doCivil = {
    {"Label23", "{casamento.longa}, nesta cidade//"},
    {"Label25", "[{Juiz}//]"},
    {"Label56", "Testemunhas: {Testemunhas}//"},
    {"Label55", "[codigoNovo?[mantemNome?que adotará o mesmo nome de solteiro|[noivo.adotado>3?o qual passou a assinar]]]"},
    {"Label59", "[codigoNovo !mantemNome noivo.adotado>3?{noivo.adotado}]"},
};
const Textos doReligioso = {
    {"Label23", "{casamento.longa}, nesta cidade.//"},
    {"Label25", "{Requerente}"},
    {"Label56", "Foram testemunhas do ato religioso: {Testemunhas}//"},
    {"Label59", "[{abertura}//]"},
    {"Label55", "[codigoNovo !mantemNome noivo.adotado>3?o qual passou a assinar]"},
    {"Label62", "[codigoNovo?[mantemNome?que adotará o mesmo nome de solteiro|[noivo.adotado>3?{noivo.adotado}]]]"},
};

struct DoNubente {
    int doNoivo, daNoiva; ///< numbers of the labels
    const char *texto;
};
const DoNubente dosNubentes[] = {
    {27, 42, "[berco?{berco}-{siglaBerco}//]"},
    {28, 43, "[nascimento.dia=1?no dia |aos]"},
    {29, 44,
     "[nascimento?[nascimento.dia=1?primeiro|{nascimento.diaExtenso}] de {nascimento.mes} de "
     "{nascimento.anoExtenso}({nascimento})]"},
    {31, 46, "[{profissao}//]"},
    {34, 49, "[religioso?[{endereco}//]|[endereco|cidade?{endereco}, {cidade}//]]"},
    {36, 51, "[{pai.nome}//]"},
    {37, 52, "[{mae.nome}//]"},
};

QString rotulo(int numero) { return "Label" + QString::number(numero); }
} // namespace

clsCertidaoCasamento::clsCertidaoCasamento(const QString &titulo, bool religioso) : clsRelatorio(titulo), m_religioso(religioso)
{
    timbreDoRelatorio(cabecalho, 600);
    cabecalho.letra("Times New Roman", religioso ? 15 : 27.75)
        .rotulo("Label10", titulo, esquerda, 2400, largura, 700, Negrito | Centro);

    detalhe.letra("Times New Roman", 11.25)
        .rotulo("Label11", religioso ? "Livro \"B\" Auxiliar Nº" : "Livro \"B\" Nº", esquerda, 200)
        .rotulo("Label12", {}, 3200, 200, 1400)
        .rotulo("Label13", "Folhas", colunaDosValores, 200)
        .rotulo("Label14", {}, 5600, 200, 1400)
        .rotulo("Label15", "Termo", 7700, 200)
        .rotulo("Label16", {}, 8600, 200, 1400);
    m_topo = 700;
    const auto linha = [this](const char *nome, const QString &texto = {}, Estilo estilo = {}) {
        detalhe.rotulo(nome, texto, esquerda, m_topo, largura, 0, estilo);
        m_topo += passo;
    };
    linha("Label17", "Certifico que do livro, termo e folhas acima citados, consta o registro de casamento de ");
    par({}, {}, "Label20");
    par("Label55", {}, religioso ? "Label62" : "Label59");
    par(religioso ? "Label63" : "Label60", "com", "Label21");
    par("Label18", "a qual passou a assinar", "Label19");
    par("Label22", "realizado aos", "Label23");
    par("Label24", religioso ? "a requerimento de" : "perante o Juiz de Paz e Casamentos", "Label25");
    par("Label53", "celebrado pelo regime de ", "Label54");
    for (const Nubente quem : nubentes) montaNubente(quem);
    m_topo += passo;
    linha("Label56");
    if (religioso) {
        par("Label58", "Inscrição feita em ", "Label59");
        linha("Label60", "e, tanto a habilitação, como o casamento, feitos com observância de todas as formalidades exigidas "
                         "pela Lei 1.110, de 23 de maio de 1950");
    }
    detalhe.rotulo(religioso ? "Label61" : "Label58", "Observações", esquerda, m_topo);
    detalhe.rotulo("Label40", {}, esquerda + 1400, m_topo, largura - 1400);
    m_topo += passo;
    linha("Label39");
    m_topo += passo;
    linha("Label57",
          religioso ? "O referido é verdade e dou fé"
                    : "Como  tudo  se  vê  do ato lavrado e assinado no livro competente, ao qual me reporto e dou fé",
          Centro);
    linha("Label41", {}, Centro);
}

void clsCertidaoCasamento::par(const QString &legenda, const QString &texto, const QString &valor)
{
    if (!legenda.isEmpty()) detalhe.rotulo(legenda, texto, esquerda, m_topo);
    detalhe.rotulo(valor, {}, colunaDosValores, m_topo, direita - colunaDosValores);
    m_topo += passo;
}

void clsCertidaoCasamento::montaNubente(Nubente quem)
{
    const bool ele = quem == Nubente::Noivo;
    const auto de = [ele](int doNoivo, int daNoiva) { return rotulo(ele ? doNoivo : daNoiva); };
    m_topo += passo;
    detalhe.rotulo(de(26, 38), ele ? "ELE," : "ELA,", esquerda, m_topo, 0, 0, Negrito);
    detalhe.rotulo(de(32, 47), ele ? "nascido em " : "nascida em ", esquerda + 700, m_topo);
    par({}, {}, de(27, 42));
    par(de(28, 43), "aos", de(29, 44));
    par(de(30, 45), "profissão", de(31, 46));
    par(de(33, 48), "residente", de(34, 49));
    par(de(35, 50), ele ? "filho de " : "filha de ", de(36, 51));
    par({}, {}, de(37, 52));
}

void clsCertidaoCasamento::preenche(const Valores &valores)
{
    static const QDate codigoCivilNovo(2003, 1, 11); // since then the groom too may change his name
    Valores v = valores;
    v["religioso"] = marcaSe(m_religioso);
    v["LivroSemLetra"] = QString(valores["Livro"]).remove('B').trimmed();
    v["codigoNovo"] = marcaSe(leData(valores["casamento"]) >= codigoCivilNovo);
    v["mantemNome"] = marcaSe(vale("!noivo.adotado|!noivo.mudaDeNome", v));
    clsRegistros linha = clsRegistros::novo({"nu_registro"});
    linha.acrescenta({v["Termo"]});
    dados(linha);

    clsRelatorio &folha = *this;
    for (const auto &[nome, texto] : dosDois + (m_religioso ? doReligioso : doCivil)) folha[nome].texto = redige(texto, v);
    for (const Nubente quem : nubentes) {
        const Valores nubente = doNubente(v, quem);
        for (const DoNubente &campo : dosNubentes)
            folha[rotulo(quem == Nubente::Noivo ? campo.doNoivo : campo.daNoiva)].texto = redige(campo.texto, nubente);
    }

    const QString notas = v["Observacoes"];
    if (!m_religioso && vale("Tipo=conversao", v)) {
        folha["Label11"].texto = "Livro 'B' Auxiliar Nº";
        for (const char *nome : {"Label24", "Label25", "Label56"}) folha[nome].visivel = false;
        folha["Label40"].texto = "Registro  de  Casamento  feito  de  acordo  com  artigo 8º da  Lei 9278 de 10/05/1996";
        folha["Label39"].texto = redige("[{Observacoes}//]", v);
    } else if (!notas.isEmpty()) {
        clsRotinas paragrafo;
        folha["Label40"].texto = paragrafo.PrimeiraLinha(notas, 70, false);
        folha["Label39"].texto = paragrafo.ProximaLinha(notas, int(notas.size()), false).trimmed() + "//";
    }
}

rptLivroCCZelbra::rptLivroCCZelbra() : clsRelatorio("Livro de Casamento")
{
    detalhe.letra("Courier New", 6);
    for (int n = 1; n <= rotulos; ++n) detalhe.rotulo(rotulo(n), {}, 0, (n - 1) * 160);
}

void classCas::ChamaCertiCcZelbra(const Casamento &c)
{
    rptCertiCcZelbra certidao;
    certidao.preenche(valoresCasamento(c.tabelas));
    certidao.mostraModal();
}

void classCas::ChamaCertiCrZelbra(const Casamento &c)
{
    rptCertiCrZelbra certidao;
    certidao.preenche(valoresCasamento(c.tabelas));
    certidao.mostraModal();
}

void classCas::ChamaLivroCCZelbra()
{
    const QString regua = "34567890123456789012345678901234567890123456789012345678901234567890123456789012345678901234567890";
    rptLivroCCZelbra pagina;
    pagina.dados(clsBaseRc(Banco::CA).Executa("select * from ca_sistema"));
    for (int n = 1; n <= rptLivroCCZelbra::rotulos; ++n) pagina[rotulo(n)].texto = comZeros(n, 2) + rotulo(n) + regua;
    pagina.mostraModal();
}
