#include "core/printing/folha.h"
#include "marriage/papers/documentos.h"
#include "marriage/papers/leiautes.h"
#include "marriage/papers/valoresCasamento.h"

namespace {
const QString dataDoProcesso = " {Cidade}, {processo.longa}";
const QString rubrica = " ----------------------------------------------------------------------";

const Trechos peticao = folha({
    4,
    "    Ilmo Sr. Oficial do Registro Civil",
    1,
    "   Os  abaixo  assinados  pretendendo  casar-se, apresentaram  os",
    " documentos exigidos pelo artigo 1.525 do Código Civil Brasileiro",
    " e pedem,seja processada a respectiva habilitação,com a expedição",
    " do competente edital de proclamas e  demais  formalidades, sendo",
    " afinal  expedida  a  certidão  de  habilitação a que se refere o",
    " artigo 1.525 do mesmo código, e, para isso, na  forma  do artigo",
    " 1.525 I, III e IV",
    4,
});

const Trechos nomeAdotado =
    folha({"  {O} contraente, pelo casamento passará a adotar e assinar o nome de:", emNegrito("  '{ADOTADO}'"), 1});

/// The sentence on the property regime. A regime that is not listed here gets none.
const QMap<QString, QString> regimes = {
    {"Do Regime de Separação de Bens",
     "O presente casamento obedece ao Regime de Separação de Bens"
     "[separacaoObrigatoria?, {NotaRegime}.|, de acordo com o art. 1.687 e 1.688 do Código Civil Brasileiro.]"},
    {"Do Regime de Separação Convencional", "O presente casamento obedece ao Regime de Separação Convencional de Bens."},
    {"Do Regime de Participação Final nos Aqüestos",
     "O presente casamento obedece ao Regime de Participação Final nos Aqüestos."},
    {"Do Regime de Comunhão Universal de Bens", "O presente casamento obedece ao Regime de Comunhão Universal de Bens."},
    {"Do Regime de Comunhão Parcial de Bens", "O presente casamento obedece ao Regime de Comunhão Parcial de Bens."},
};

const Trechos declaracoes = folha({
    1,
    "Conforme o art. 1.528, os nubentes foram orientados sobre os Regimes",
    "de Bens e sobre seus fatos de invalidade do casamento.",
    1,
    {"pacto.cartorio",
     "Apresentam a escritura de pacto ante nupcial lavrado no {pacto.cartorio} da cidade de {pacto.cidade}-{pacto.uf} "
     "livro {pacto.livro} folha(s) {pacto.folha} [pacto.data?de {pacto.data.longa} ]"
     "que fica arquivada em cartório, fazendo parte integrante do presente termo./",
     justificado(70, 7)},
});

const Trechos assinaturas = folha({1, dataDoProcesso, 1, {"assinaturasBaixas", 2}, rubrica, 2, rubrica, {"citaControle", 2}});

const QString quemConsente =
    "[consente=pais?{pai.nome} e {mae.nome}][consente=tutor?{tutor}][consente=pai?{pai.nome}][consente=mae?{mae.nome}] "
    "na qualidade de [consente=pais?responsáveis legais|responsável legal] por {nome} ";
const Trechos consentimento = folha({
    {"", "C O N S E N T I M E N T O  (Art. 1.525, II, Código Civil Brasileiro)", {.margem = 0, .negrito = true}},
    {"",
     "{Consentem}[noivo.consente noiva.consente?dão-lhes|[noivo.consente=pais|noiva.consente=pais?dão-lhe(s)|dá-lhe]]"
     " pleno consentimento para o casamento podendo [noivo.consente?ele[noiva.consente?s]|ela] praticar todos os atos "
     "juridicamente permitidos que  se  tornarem  necessários à sua inteira validade.",
     justificado(70, 7)},
    dataDoProcesso,
});
const Trechos assinaQuemConsente = folha({1, rubrica, 2, {"consente=pais", rubrica}, {"consente=pais ele", 1}});

const Trechos testemunhas = folha({
    emNegrito("DECLARAÇÃO DE TESTEMUNHAS (Art. 1.525, III, Código Civil Brasileiro)"),
    1,
    {"",
     "Nós, {testemunha1.nome}, {testemunha1.profissao},  doc. {testemunha1.documento}, {testemunha1.endereco} "
     "[!testemunhas.mesmaCidade?{testemunha1.cidade} ]"
     "e {testemunha2.nome}, {testemunha2.profissao}  doc. {testemunha2.documento} {testemunha2.endereco} "
     "[testemunhas.mesmaCidade?maiores residentes [testemunhas.nestaCidade?nesta cidade |em {testemunha1.cidade}]"
     "|{testemunha2.cidade}, maiores ]"
     " atestamos sob juramento, se preciso for, que conhecemos pessoalmente os "
     "requerentes e que não existe entre ambos nenhum impedimento para se "
     "casarem e confirmamos integralmente suas declarações, sob as penas da lei.",
     justificado(70, 9)},
    {"!separacaoObrigatoria vivemJuntos",
     "Declaramos, ainda, que os mesmos convivem maritalmente há mais de dez anos, ininterruptamente, "
     "satisfazendo assim as condições do art. 45 da Lei Federal Nº 6515 de 26 de dezembro de 1977.",
     justificado(70, 3)},
    1,
    dataDoProcesso,
    2,
    {"testemunha1.nome", rubrica},
    2,
    {"testemunha2.nome", rubrica},
});

void abrePedido(TextoImpresso &texto, const Valores &v)
{
    if (vale("pedidoComPeticao", v)) {
        texto.margem = 6;
        texto.poe(peticao, v);
    } else if (leiauteCasamento().daJustica()) {
        texto.margem = 5;
        timbreDeRegistroENotas(texto);
        texto.poe(folha({2, "                    DECLARAÇÃO DOS CONTRAENTES            "}), v);
    } else if (!vale("folhasSeparadas", v)) {
        texto.branco(10);
    }
}

void Imp_Decla(TextoImpresso &texto, const Valores &v)
{
    const QString regime = redige(regimes.value(v["RegimeEscrito"]), v);
    texto.linha(regime, regime.size() < 70 ? Arranjo() : justificado(70, 3));
    texto.poe(declaracoes, v);
}

void abreTestemunhas(TextoImpresso &texto, const Valores &v, bool aposPedido)
{
    const int margem = std::exchange(texto.margem, 0);
    if (vale("pedidoComPeticao", v)) {
        texto.negrito = true;
        texto.centrada("REPÚBLICA FEDERATIVA DO BRASIL", 70);
        texto.branco();
        texto.centrada("ESTADO DO " + v["ESTADO"], 70);
        texto.negrito = false;
        texto.branco(2);
        texto.centrada(v["Titular"], 70);
        texto.centrada("OFICIAL DO REGISTRO CIVIL", 70);
        texto.branco(6);
    } else if (leiauteCasamento().daJustica()) {
        texto.fimDaFolha("Coloque outra folha para Impressão das Testemunhas.");
        timbreDeRegistroENotas(texto);
        texto.branco(3);
    } else if (vale("folhasSeparadas", v)) {
        if (aposPedido) texto.fimDaFolha();
        texto.branco(12);
    }
    texto.margem = margem;
}
} // namespace

void PedidoDeHabilitacao(TextoImpresso &texto, const Valores &v)
{
    abrePedido(texto, v);
    texto.margem = leiauteCasamento().margemPedido;
    qualificaNubentes(texto, v, nomeAdotado);
    Imp_Decla(texto, v);
    texto.poe(assinaturas, v);
}

void ImpConsenti(TextoImpresso &texto, const Valores &valores)
{
    QStringList consentem;
    QList<Valores> menores;
    for (const Nubente quem : nubentes) {
        const Valores nubente = doNubente(valores, quem);
        if (!vale("consente", nubente)) continue;
        menores << nubente;
        consentem << redige(quemConsente, nubente);
    }
    if (menores.isEmpty()) return;

    if (vale("consenteNoVerso", valores)) texto.fimDaFolha("Vire a folha para Imprimir o CONSENTIMENTO! E clique em OK.");
    if (vale("folhasSeparadas", valores)) {
        texto.fimDaFolha();
        texto.branco(13);
    }
    Valores v = valores;
    v["Consentem"] = consentem.join(" e ");
    texto.poe(consentimento, v);
    for (const Valores &menor : menores) texto.poe(assinaQuemConsente, menor);
}

void ImpDeclaraTestemunha(TextoImpresso &texto, const Valores &v, bool aposPedido)
{
    if (!vale("testemunha1.nome|testemunha2.nome", v)) return;
    abreTestemunhas(texto, v, aposPedido);
    texto.poe(testemunhas, v);
}
