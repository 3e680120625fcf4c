#include "death/rptLivroOBZelbra.h"
#include "core/edicao.h"
#include "core/printing/TextoImpresso.h"
#include "death/classObi.h"
#include <QRegularExpression>

namespace {
const QString fonteDoTexto = "Courier New";
constexpr double pontosDoTexto = 11.25;
constexpr int celula = 135, entreLinhas = 245, bordaDoTexto = 960, topoDoTexto = 1050; // twips
constexpr int letrasPorLinha = 52;
constexpr bool semJustificar = false;

const QString declarante =
    "[temDeclarante?{Declarante}[, {NacionalidadeDeclarante}][, {ProfissaoDeclarante}][declaranteMaior?, maior ]"
    "[, residente {EnderecoDeclarante}] e de acordo com a Lei 9.534/97]";

const QString medicos = "{Medico}[ Nro.CRM {Crm}][Medico2?[Medico|Crm? e] {Medico2}][ Nro.CRM {Crm2}]";
const QString testemunhas =
    "[Testemunha2?[natimorto?as|, digo por duas] testemunhas, {Testemunha1} doc. {DocTestemunha1} e "
    "{Testemunha2} doc. {DocTestemunha2}|[Testemunha1?[natimorto?a|, digo por uma] testemunha, {Testemunha1}]]";

const QString diaEHora = "[morte?[diasAteORegistro=0?de hoje ][diasAteORegistro=1?de ontem ]({morte}) "
                         "[hora?, [hora.as=às?às |à  ]{hora.hmin}|[HoraIncerta?{HoraIncerta}|em horário ignorado/ ]]]"
                         "[AposODia?{AposODia}[semDiaEMes?//| / ]]";

const QString pais = "{pai.nome}[!mesmaProfissao?[, {pai.profissao}]][pai.nome mae.nome? e de ]{mae.nome}[, {mae.profissao}]"
                     "[, com  {mae.idade} anos de idade ]"
                     "[!mesmoBerco?[, natural de {mae.berco}[-{mae.ufBerco}]][, ele natural de {pai.berco}[-{pai.ufBerco}]]]"
                     "[mesmoBerco pai.berco>3?, naturais de {pai.berco}[-{pai.ufBerco}]]";

const QString observacoes =
    "[filhos=nao?Não deixou filhos. ][filhos=sim?{Resumo}][filhos=ignorado?Declarou ignorar se deixou filhos. ] "
    "[eleitor=nao?Não era eleitor. ][eleitor=sim?Era eleitor. ]"
    "[bens=nao?Declarou não deixar bens a inventário. ][bens=sim?Declarou deixar bens a inventário[ em {CidadeBens}]. ]"
    "[bens=ignorado?Declarou ignorar se deixa ou não bens a inventário. ]"
    "[testamento=nao?Não deixou testamento. ][testamento=sim?Deixou testamento. ]"
    "[estadoCivil=casado? Era casad{oOuA}[ com  {Conjuge}] {RegistroDoCasamento}]"
    "[estadoCivil=desquitado? Era desquitad{oOuA}[ de: {Conjuge}]]"
    "[estadoCivil=divorciado? Era divorciad{oOuA} de: {Conjuge}]"
    "[estadoCivil=viuvo? Era viúv{oOuA}[ de: {Conjuge}]{RegistroDoCasamento}]"
    "[estadoCivil=separado? Era separad{oOuA} judicialmente [ de: {Conjuge}]]";

const QString sepultura = "{Sepultura}[sepultadoEmOutroEstado?-{UFSepultura}|[, {CidadeMorte}][-{UFMorte}]]"
                          "[Sepultura|UFSepultura|CidadeMorte|UFMorte?. ]";
const QString subscreve = "oficial [!assinaTitular?substituto ]do Registro Civil que o digitei, subscrevi.";
const QList<int> rotulosDoFecho = {38, 39, 44, 42, 47, 50, 48, 49, 51, 52, 53, 54};

Valores comIdade(Valores v)
{
    const int tipo = v["tipoIdade"].isEmpty() ? -1 : v["tipoIdade"].toInt();
    v["IdadeNoLivro"] = classObi::RetornaIdadeFalecido(v["Idade"].toInt(), Ob::TipoIdade(tipo));
    return v;
}
} // namespace

clsLivroObZelbra::clsLivroObZelbra(const Valores &v, const QString &livro, const QString &atestado)
    : clsRelatorio("Livro de Óbito " + v["CidadeCartorio"]), m_valores(v), m_topo(topoDoTexto)
{
    margemEsq = vale("Lado=Frente", v) ? 900 : 200; // the wide margin lies at the binding
    clsRegistros linha = clsRegistros::novo({"nu_registro"});
    linha.acrescenta({v["Termo"]});
    dados(linha);
    montaMoldura(livro);

    poeLinha({{0, "Em"},
              {3, "[{registro.diaExtenso}({registro.dd})]", "lblDia"},
              {24, "de"},
              {28, "{registro.mes}", "lblMes"},
              {50, "de"}});
    poeLinha({{0, "[{registro.anoExtenso} ({registro.ano})]", "lblAno"}, {47, "nesta"}});
    poeLinha({{0, "cidade de {CidadeCartorio}, estado do " + Edicao::estado + ","}});
    poeLinha({{0, "em cartório compareceu"}});
    poeParagrafo({"Declarante", declarante, 50, 52, {3, 4, 5}});
    poeLinha({{0, atestado}});
    poeParagrafo({"Atestado", redige(medicos, v).isEmpty() ? testemunhas : medicos, 52, 52, {6, 15, 0, 0}});
    poeParagrafo({"Causa da morte",
                  "[{Causa1}; ][{Causa2}; ][{Causa3}; ][{Causa4}; ]",
                  26,
                  52,
                  {9, 10, 11, 12},
                  "dando como causa da morte"});
    poeParagrafo({"Data do falecimento", diaEHora, 30, 52, {14, 13, 0}, "e declarou que, no dia"});
    poeParagrafo({"Local do falecimento",
                  "{Local}[Local CidadeMorte?, ]{CidadeMorte}[-{UFMorte}]",
                  52,
                  52,
                  {16, 0, 0},
                  {},
                  semJustificar});
}

void clsLivroObZelbra::montaMoldura(const QString &livro)
{
    constexpr int topo = 390, base = 16000, direita = 10600, averbacoes = 8220;
    static const QRegularExpression letras("[-CAUX]");
    detalhe.regua(0, topo, direita).regua(0, base, direita);
    for (const int esq : {0, 915, averbacoes, direita}) detalhe.regua(esq, topo, 0, base - topo);
    detalhe.letra("Arial", 14.25)
        .rotulo("lblLivro", numeroComZeros(m_valores["Livro"], 3).remove(letras), int(livro.size() + 1) * celula, 30, 0, 0,
                Negrito)
        .rotulo("lblFolha", m_valores["Folha"], 9500, 30, 0, 0, Negrito)
        .letra(fonteDoTexto, 15.75)
        .rotulo({}, "ASSENTO DE ÓBITO", bordaDoTexto, 540, averbacoes - bordaDoTexto, 0, Negrito | Centro)
        .letra(fonteDoTexto, 9.75)
        .rotulo("lblRegistro", m_valores["Termo6"], 15, topoDoTexto, 885, 0, Centro)
        .letra(fonteDoTexto, pontosDoTexto)
        .rotulo({}, livro, 0, 90)
        .rotulo({}, "Pág:", 8850, 90)
        .rotulo({}, "Nro.", 15, 600, 885, 0, Centro)
        .rotulo({}, "AVERVAÇÕES", averbacoes, 600, direita - averbacoes, 0, Negrito | Centro);
}

/// A text that would run into its neighbour gets smaller letters.
void clsLivroObZelbra::poeLinha(const QList<Rotulo> &linha)
{
    for (qsizetype i = 0; i < linha.size(); ++i) {
        const QString texto = redige(linha[i].texto, m_valores);
        const int cabem = (i + 1 < linha.size() ? linha[i + 1].coluna - 1 : letrasPorLinha) - linha[i].coluna;
        detalhe.letra(fonteDoTexto, texto.size() > cabem ? pontosDoTexto * cabem / texto.size() : pontosDoTexto)
            .rotulo(linha[i].nome, texto, bordaDoTexto + linha[i].coluna * celula, m_topo);
    }
    detalhe.letra(fonteDoTexto, pontosDoTexto);
    m_topo += entreLinhas;
}

void clsLivroObZelbra::poeParagrafo(const Paragrafo &p)
{
    const QStringList linhas = quebraLinhas(redige(p.texto, m_valores).trimmed(), p.primeira, p.justifica, p.seguintes);
    if (linhas.size() > p.rotulos.size()) m_sobras << p.nome;
    if (!p.legenda.isEmpty()) detalhe.rotulo({}, p.legenda, bordaDoTexto, m_topo);
    for (int n = 0; n < p.rotulos.size(); ++n) {
        const int coluna = n || p.legenda.isEmpty() ? 0 : int(p.legenda.size()) + 1;
        if (n >= linhas.size() && !coluna) break;
        const QString nome = p.rotulos[n] ? "Label" + QString::number(p.rotulos[n]) : QString();
        detalhe.rotulo(nome, linhas.value(n), bordaDoTexto + coluna * celula, m_topo);
        m_topo += entreLinhas;
    }
}

void clsLivroObZelbra::poePais() { poeParagrafo({"Pais", pais, 52, 52, {46, 55, 36, 37, 19}}); }

void clsLivroObZelbra::poeAssinatura()
{
    constexpr int ultima = 15850;
    detalhe.regua(bordaDoTexto, qMin(m_topo + 3 * entreLinhas, ultima), letrasPorLinha * celula);
}

rptLivroOBZelbra::rptLivroOBZelbra(const Valores &v)
    : clsLivroObZelbra(comIdade(v), "Livro C  Nº", "e, exibindo atestado de óbito firmado pelo Dr.")
{
    poeParagrafo({"Nome", "{Nome}", 44, 52, {18, 0}, "faleceu", semJustificar});
    poeLinha({{0, "do sexo"}, {8, "{Sexo}", "Label22"}, {26, "de cor"}, {33, "{Cor}", "Label17"}});
    poeLinha({{0, "profissão"}, {10, "{Profissao}", "Label23"}});
    poeLinha({{0, "natural"}, {8, "[{Berco}[-{UFBerco}]]", "Label25"}, {38, "domiciliad{o}", "Label26"}});
    poeParagrafo({"Residência", "[{Endereco},  ]{Cidade}[-{UF}]", 43, 51, {27, 56, 57, 58}, "residente"});
    poeLinha({{0, "com"}, {4, "[idadeDita?{IdadeNoLivro}[Idade?[ ({Nascimento})]]]", "Label32"}});
    poeLinha(
        {{0, "estado civil"},
         {13, "[estadoCivil=ignorado?ignorado//][estadoCivil=casado,desquitado,divorciado,viuvo,solteiro,separado?{EstadoCivil}]",
          "Label34"},
         {40, "filh{o} de:", "Label35"}});
    poePais();
    poeParagrafo({"Observações", observacoes, 52, 52, {20, 21, 24, 28, 29, 30, 31, 33, 41, 43, 45}});
    poeParagrafo(
        {"Sepultamento",
         sepultura +
             "Para constar fiz este assento que lido e achado conforme, vai assinado pelo declarante e por mim __________, " +
             subscreve,
         12, 51, QList{40} + rotulosDoFecho, "O sepultamento será feito no cemitério"});
    poeAssinatura();
}

rptLivroNATZelbra::rptLivroNATZelbra(const Valores &v)
    : clsLivroObZelbra(v, "Livro C AUX Nº", "e  exibindo  atestado  de  óbito,  firmado  pelo")
{
    poeLinha({{0, "ocorreu  o  nascimento  de  um  nati-morto  do  sexo", "Label18"}});
    poeLinha({{0, "{Sexo}", "Label22"}, {12, "[sexo=masculino?filho de: |[sexo=feminino?filha de:|filho (a) de:]]", "Label35"}});
    poePais();
    poeParagrafo({"Sepultamento", "O Sepultamento será feito no Cemitério " + sepultura, 51, 51, {33, 17}});
    poeParagrafo({"Encerramento", "Nada mais declarou, Lido e achado conforme assina o declarante e eu, ___________ " + subscreve,
                  51, 51, rotulosDoFecho});
    poeAssinatura();
}
