#include "core/printing/folha.h"
#include "marriage/papers/documentos.h"
#include "marriage/papers/valoresCasamento.h"

namespace {
const QString dataDeHoje = brancos(19) + "{Cidade}, {hoje.longa}";

const Trechos despacho = folha({
    1,
    emNegrito("                                EXMO. SR. JUIZ DE PAZ DE {CIDADE}"),
    2,
    emNegrito("                                A.R."),
    2,
    "    Certifique o  Senhor  Oficial do  Registro  Civil, a  exatidão  dos",
    " documentos  apresentados  abrindo   vista  ao  Dr. Promotor de Justiça,",
    " sem  seguida expeça-se  o Edital de proclamas.  ",
    3,
    dataDeHoje,
    3,
    "  ________________________________________________________ Juiz de Paz.",
    2,
    " Dizem: {noivo.NOME}",
    "     e  {noiva.NOME}",
    1,
    " que tendo ajustado o seu casamento, apresentam os documentos exigidos",
    " por lei e  não   surgindo   qualquer  impedimento,   pedem  que  lhes",
    " seja  expedida a respectiva certidão, de  habilitação,  fazendo  para",
    " este  efeito as  seguintes declarações:",
});

const QString casaDoPai = " {pai.endereco}, {pai.cidade}-{pai.uf}";
const Trechos nubente = folha({
    1,
    emNegrito("                             {O} NOIV{O}"),
    1,
    " Data do nascimento: [nascimento?{nascimento.dd} de {nascimento.mes} {nascimento.ano}|{nascimento.longa}]"
    "  Estado Civil: {ESTADOCIVIL}",
    " Profissão: {profissao}",
    " Naturalidade: [{distritoBerco}, ]{berco}-{ufBerco}",
    " Residência: {endereco}[, {bairro},] {cidade}-{uf}",
    " Filh{o} de : {pai.nome}[!pai.situacao=falecido?[pai.naturalizado?           : | Natural de: ]{pai.berco}-{pai.ufBerco}]",
    {"pai.situacao=falecido", " Falecido há: {pai.tempo}-{pai.onde}-{pai.ufOnde}"},
    {"!pai.situacao=falecido", " Profissão: {pai.profissao} Estado Civil: {pai.estadoCivil}"},
    {"!pai.situacao=falecido", " com {pai.idade} anos de idade e de: "},
    " {mae.nome}[!mae.situacao=falecido?[mae.naturalizado?         : | natural : ]{mae.berco}-{mae.ufBerco}]",
    {"mae.situacao=falecido", " Falecida há: {mae.tempo}-{mae.onde}-{mae.ufOnde}"},
    {"!mae.situacao=falecido", " Profissão: {mae.profissao} Estado Civil: {mae.estadoCivil}"},
    {"!mae.situacao=falecido", " com {mae.idade} anos de idade e residente(s) em: "},
    {"mae.situacao=falecido", casaDoPai},
    {"pai.situacao=falecido", " {mae.endereco}, {mae.cidade}-{mae.uf}"},
    {"mesmoEndereco", casaDoPai},
    {"filhos>1", "[ele? Filho(a) do Contraente: | Filho(a) da Contraente : ]{filhos}"},
    " {O} NOIV{O} depois de casad{o} passará a assinar-se: ",
    " {adotado}",
});

void assinaturas(TextoImpresso &texto, const Valores &v)
{
    texto.poe(folha({" Regime: {RegimeEscrito} {NotaRegime}", 2, dataDeHoje}), v);
    const int folga = qBound(1, (texto.linhasLivres() - 2) / 2, 4); // both lines stay on the front of an A4 sheet
    texto.poe(folha({folga, " O NOIVO: _______________________________________________________", folga,
                     " A NOIVA: _______________________________________________________"}),
              v);
}

const Trechos atestado = folha({
    2,
    emNegrito("                             A T E S T A D O "),
    2,
    "        Nós  abaixo  assinados  declaramos   conhecer  pessoalmente  e",
    " firmamos não haver parentesco  ou  qualquer  impedimento que proiba o",
    " casamento dos nubentes retro  qualificados, abonando a veracidade das",
    " declarações por eles prestadas.",
    2,
    " 1a) _________________________________________________________________",
    "     {testemunha1.nome}",
    1,
    " 2a) _________________________________________________________________",
    "     {testemunha2.nome}",
    1,
    emNegrito("                    Qualificação das Testemunhas "),
    1,
    " Nome: {testemunha1.nome}",
    " Nacionalidade: {testemunha1.nacionalidade} Estado Civil: {testemunha1.estadoCivil}",
    " Profissão:{testemunha1.profissao} com {testemunha1.idade} anos de idade.",
    1,
    " Nome:{testemunha2.nome}",
    " Nacionalidade: {testemunha2.nacionalidade} Estado Civil: {testemunha2.estadoCivil}",
    " Profissão:{testemunha2.profissao} com {testemunha2.idade} anos de idade.",
    1,
    " Residentes em: {testemunha1.endereco}",
    brancos(16) + "{testemunha1.cidade}-{testemunha1.uf}",
    {"!testemunhas.mesmoEndereco", "             e  {testemunha2.endereco}"},
    {"!testemunhas.mesmoEndereco", brancos(16) + "{testemunha2.cidade}-{testemunha2.uf}"},
    1,
});

const Trechos consentimento = folha({
    {"consente=pais", " Os abaixo assinados , na qualidade de pais d{o} menor "},
    {"consente=tutor", " O(a) abaixo assinado(a) , na qualidade de tutor(a) d{o} menor "},
    {"consente=pai", " O abaixo assinado, na qualidade de pai d{o} menor "},
    {"consente=mae", " A abaixo assinado, na qualidade de mãe d{o} menor "},
    " {nome}",
    " a que se refere o memorial retro [consente=pais?declaramos|declaro] conceder pleno consentimento ",
    {"ele", " para  que   se   case  com  a  nubente  preferida  por  ser  de  sua  "},
    {"!ele", " para  que  se  case  com   o   nubente  preferido  por  ser  de  sua  "},
    " livre  e  expontânea  vontade, podendo  para  esse  fim  requerer em ",
    " Juizo se preciso for. ",
    2,
    {"consente=pais,pai", " Pai:_________________________________________________________________"},
    {"consente=pais", 2},
    {"consente=pais,mae", " Mãe:_________________________________________________________________"},
    {"consente=tutor", " Tutor(a):____________________________________________________________"},
});

const Trechos fecho = folha({
    2,
    dataDeHoje,
    2,
    "                   ____________________________________________________",
    2,
    "                                       ____________________",
});

const Trechos requerimento = folha({
    5,
    emNegrito("                       REPÚBLICA FEDERATIVA DO BRASIL"),
    1,
    emNegrito("                           ESTADO DO {ESTADO}"),
    1,
    emNegrito("                             COMARCA DE {CIDADE}"),
    "                          HABILITAÇÃO PARA CASAMENTO",
    2,
    " Autuação Nro.: {Processo6}",
    4,
    " Requerentes: {noivo.nome}",
    "              {noiva.nome}",
    2,
    " MM Juiz ,",
    2,
    " De acordo com o Código Civil Brasileiro Art.1526, que cuida do procedimento",
    1,
    " de casamento entre os contraentes em  epigrafe. Nestes  termos  satisfeitas",
    1,
    " as exigências legais. Peço deferimento.",
    5,
    dataDeHoje,
    3,
    "                         OFICIAL DO REGISTRO CIVIL",
});
} // namespace

void ProcessoParaSalvetro(TextoImpresso &texto, const Valores &v)
{
    const Valores noivo = doNubente(v, Nubente::Noivo), noiva = doNubente(v, Nubente::Noiva);
    texto.poe(despacho, v);
    texto.poe(nubente, noivo);
    texto.poe(nubente, noiva);
    assinaturas(texto, v);
    texto.fimDaFolhaEPergunta("Confirma a impressão do Verso?");

    texto.poe(atestado, v);
    if (vale("noivo.consente|noiva.consente", v)) {
        texto.poe(folha({1, emNegrito("                     C O N S E N T I M E N T O"), 1}), v);
        if (vale("consente", noivo)) texto.poe(consentimento, noivo);
        texto.branco(2);
        if (vale("consente", noiva)) texto.poe(consentimento, noiva);
    }
    texto.poe(fecho, v);
}

void RequerimentoAoJuiz(TextoImpresso &texto, const Valores &v)
{
    if (!vale("pedidoProprio", v)) return;
    texto.fimDaFolhaEPergunta("Imprime Habilitação?");
    texto.poe(requerimento, v);
}
