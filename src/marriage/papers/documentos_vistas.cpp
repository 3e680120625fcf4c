#include "core/printing/folha.h"
#include "marriage/papers/documentos.h"
#include "marriage/papers/leiautes.h"

// The sheets that go with a process to the public prosecutor. Four offices have them, each its own.

namespace {
const QString recebiOPedido = "CERTIFICO que nesta data recebi o pedido de habilitação, instruido com os com os documentos que o "
                              "acompanham, devidamente autuado e registrado no livro próprio, sob Nro.:";
const QString expediOEdital =
    " tendo sido em seguida expedido o competente edital de proclamas, que foi afixado no lugar de costume.";

const QString rubrica = " _____________________________________________________________________";
const Trechos frente = folha({
    3,
    "    CARTORIO DE PAZ E REGISTRO CIVIL DA CIDADE DE {CIDADE}",
    1,
    {"",
     "CERTIFICO que nesta data recebi o pedido de habilitação para casamento de {noivo.nome} e {noiva.nome} "
     "instruído com os competentes documentos... do Código Civil Brasileiro Art.1.525, numero I, II, IV "
     "que foi competentemente autuado e registrado no livro próprio, sob Nro.:{Termo} "
     "tendo sido a documentação achada em forma geral. Dou fé.: ",
     recuado(70, 7)},
    2,
    "        Em: {Cidade}-{UF} {hoje.longa}",
    1,
    "        O Oficial:_____________________________________________",
    4,
    "          Vista:",
    2,
    " Nada a opor à realização do casamento dos requerentes em vista da ",
    " documentação apresentada, que satisfaz os requesitos legais.",
    2,
    "        {Cidade}",
    16,
});
const Trechos verso = folha({
    9,
    " {ESCRIVAO}, escrivã de Paz e Oficial do Registro Civil",
    " de {Cidade}, Estado do {Estado}, na Forma da Lei, etc",
    1,
    {"",
     "CERTIFICA, que os nubentes {noivo.nome} e {noiva.nome}, requerem habilitação para casamento, e que publicados os editais "
     "de proclamas e decorrido o prazo legal, nenhuma oposição foi feita. Então "
     "pois habilitados para casarem-se dentro do prazo da lei.",
     recuado(70, 4)},
    3,
    " O referido é verdade e dou fé.",
    4,
    "        {Cidade}-{UF}, {hoje.longa}",
    6,
    "          O Oficial do Registro Civil:_______________________________.",
    4,
    "              (a)______________________________________________________",
    brancos(17) + "{Juiz}",
    1,
    {"",
     "Os os nubentes {noivo.nome} e {noiva.nome}, estando habilitados a contraírem matrimônio, conforme provam pelos documentos "
     "juntos e a inclusa certidão, vem requerer a V.S. se digne designar dia, hora e lugar para "
     "a celebração de seu casamento civil.",
     recuado(70, 4)},
    3,
    " Nestes termos.",
    1,
    " P.P. Deferimento",
    2,
    " {Cidade}-{UF}, {hoje.longa}",
    2,
    rubrica,
    " {noivo.nome}",
    2,
    rubrica,
    " {noiva.nome}",
});

void frenteEVerso(TextoImpresso &texto, const Valores &v)
{
    texto.poe(frente, v);
    texto.fimDaFolhaEPergunta("Deseja imprimir o verso?");
    texto.poe(verso, v);
}

const Trechos emLetraMiuda = folha({
    3,
    {"", recebiOPedido + "{Termo}" + expediOEdital, justificado(80, 4)},
    2,
    "        Em: - {hoje.longa} O Oficial.",
    2,
    "Publicado em:_____________________________________________",
    3,
    "RECEBI a cópia supra deferida.",
    1,
    "Em:_____________________________________________________",
    1,
    "VISTA E REMESSA",
    2,
    "Em _____________ faço estes autos com vista ao Dr. Promotor de Justiça, quem os",
    "remeto em seguida.",
    2,
    " O Oficial,  ",
    2,
    " VISTA ",
    14,
    " CERTIDÃO DE HABILITAÇÃO",
    1,
    " CERTIFICO que decorreu o prazo legal de quinze (15) dias sem que a presente habilitação",
    " tivesse sido oposto qualquer impedimento, tendo sido observadas todas as formalidades e",
    " satisfeitas toas as exigências legais. Dou fé.",
    6,
    " {Cidade}, " + sublinha(38),
    1,
    " O OFICIAL DO REGISTRO CIVIL",
    1,
    " SR. OFICIAL DO REGISTRO CIVIL        |  SR. JUIZ DE PAZ",
    "                                      | ",
    " Os abaixo assinados, tendo se casado | Os  abaixo assinados, devidamente",
    " perante  autoridade  religiosa,  nos | habilitados, como prova a inclusa",
    " termos da lei 6.015, cap. VII,  como | certidão, querem a V.S. se  digne",
    " prova o incluso  termo,  devidamente | designar  dia   e   hora   para a",
    " formalizado,  habilitação processada | celebração  do seu casamento para",
    " perante este  cartório, pedem seja o | desejam:",
    " casamento inscrito no livro próprio, | ",
    " para  que  produza  seus  devidos  e | ",
    " legais efeitos.                      | ",
    "                                      |  |____|  em cartório",
    "                                      | ",
    "                                      |  |____|  no domicílio d__________________________________",
    "                                      | ",
    "                                      |  |____|  no salão d______________________________________",
    1,
    "                          PEDEM DEFERIMENTO",
    2,
    "               ________________________________________________________",
    2,
    "               ________________________________________________________",
});

const Trechos remessa = folha({
    3,
    {"", recebiOPedido + " {Processo}" + expediOEdital, justificado(70, 4)},
    2,
    " Em: ",
    3,
    " O Oficial.",
    5,
    "RECEBI a cópia supra referida.",
    1,
    "Em:             ",
    1,
    "VISTA E REMESSA",
    2,
    "Em           faço estes autos com vista ao Dr. Promotor de Justiça, quem os",
    "remeto em seguida.",
    4,
    brancos(24) + "{Substituto}",
    "                              Oficial Substituto    ",
    " VISTA ",
    14,
});

const Trechos certidao = folha({
    5,
    " CERTIDÃO DE HABILITAÇÃO",
    1,
    " CERTIFICO que decorreu o prazo legal de quinze (15) dias sem que a presente",
    " habilitação tivesse sido oposto qualquer impedimento, tendo sido observadas",
    " todas as formalidades e satisfeitas toas as exigências legais. Dou fé.     ",
    " Considero  os  requerentes  habilitados  a  se  casarem  dentro do prazo de",
    " noventa (90) dias (em conformidade com o artigo 1.532 do Novo Código Civil)",
    " a contar desta data.",
    3,
    " {Cidade},  ",
    1,
    " O OFICIAL DO REGISTRO CIVIL",
    1,
    " SR. OFICIAL DO REGISTRO CIVIL       | SR. JUIZ DE PAZ",
    "                                     |",
    " Os abaixo assinados, tendo se casado|Os  abaixo assinados, devidamente",
    " perante  autoridade  religiosa,  nos|habilitados, como prova a inclusa",
    " termos da lei 6.015, cap. VII,  como|certidão, querem a V.S. se  digne",
    " prova o incluso  termo,  devidamente|designar  dia   e   hora   para a",
    " formalizado,  habilitação processada|celebração  do seu casamento para",
    " perante este  cartório, pedem seja o|desejam:",
    " casamento inscrito no livro próprio,|",
    " para  que  produza  seus  devidos  e|",
    " legais efeitos.                     |",
    "                                     | |    |  em cartório",
    "                                     |",
    "                                     | |    |  no domicílio d",
    "                                     |",
    "                                     | |    |  no salão d",
    1,
    "                          PEDEM DEFERIMENTO",
    2,
    " -------------------------------------------------------------------",
    2,
    " -------------------------------------------------------------------",
});

const Trechos autos = folha({4, " Autos: {Processo}", 2, " Requerentes: {noivo.nome} e ", "            : {noiva.nome}", 3});

const Trechos conclusao = folha({
    "                               TERMO DE CONCLUSÃO ",
    "                               ================== ",
    3,
    "                 Aos     de              de                 nos termos do",
    1,
    " Artigo 1.526 do Código Civil, após o parecer favorável do digno Promotor",
    1,
    " de Justiça, faço estes autos conclusos  aos  Meritíssimo Juiz de Direito",
    1,
    " da Comarca de {Comarca}, {ESTADO}, a quem os remeto em seguida",
    6,
    brancos(33) + "{SUBSTITUTO}",
    "                                     Oficial Substituto              ",
});

const Trechos homologacao = folha({
    "                   Vistos etc...",
    2,
    "                  Preenchidos os requisitos do  artigo, 1525 do Código Civil",
    1,
    "HOMOLOGO, por sentença para que  produza  os seus jurídicos e legais efeitos",
    1,
    "habilitação  para casamento dos requerentes acima  citados,  nos  termos  do",
    1,
    "art.1526 do referido código e parecer favorável do digno Promotor de Justiça.",
    7,
    brancos(13) + "{Cidade}-{UF},       de                  de",
});

void emQuatroFolhas(TextoImpresso &texto, const Valores &v)
{
    texto.margem = 2;
    texto.poe(remessa, v);
    texto.fimDaFolha("Clique em OK para imprimir a CERTIDÃO DE HABILITAÇÃO");
    texto.poe(certidao, v);
    texto.fimDaFolha("Clique em OK para imprimir o TERMO DE CONCLUSÃO");
    texto.poe(autos + conclusao, v);
    texto.fimDaFolha("Clique em OK para imprimir o VISTOS...");
    texto.poe(autos + homologacao, v);
}

const Trechos parecer = folha({
    3,
    "  PROCESSO DE HABILITAÇÃO DE CASAMENTO",
    "  COMARCA DE {COMARCA}",
    "  MUNICÍPIO DE {CIDADE}",
    6,
    "          Cumpridas as formalidades premilinares exigidas pela lei civil",
    1,
    "  e não havendo nenhum impedimento que opõe o casamento de: ",
    1,
    "  {noivo.nome} e ",
    "  {noiva.nome}, ",
    1,
    "  manifesta-se essa Promotoria de Justiça, de acordo com a realização do ",
    1,
    "  casamento.",
});

const Trechos aoJuizDeCasamento = folha({
    5,
    " ILMO SR. JUIZ DE CASAMENTO DO DISTRITO DE {DISTRITO}",
    9,
    " Dizem:",
    1,
    " {noivo.nome} e ",
    " {noiva.nome}  ",
    1,
    " que achando-se habilitados a contrair matrimônio, o que se vê da",
    1,
    " Certidão junta, peden a V.S. designar dia e hora para celebração",
    1,
    " do casamento.",
    1,
    " Os contraentes desejam que o ato tenha lugar: "
    "[TipoLocal=outro?Outros][TipoLocal=igreja?Religioso][TipoLocal=cartorio?Cartório][TipoLocal=residencia?Residência]",
    1,
    " {Local}",
    3,
    "        {Cidade}, _____ de _________________ de _______",
    2,
});

void emDuasFolhas(TextoImpresso &texto, const Valores &v)
{
    texto.branco(3);
    timbreDeRegistroENotas(texto);
    texto.poe(parecer, v);
    texto.fimDaFolha("Coloque outra folha e tecle ENTER");
    texto.branco(3);
    timbreDeRegistroENotas(texto);
    texto.poe(aoJuizDeCasamento, v);
    for (int n = 0; n < 6; ++n) texto.poe(folha({1, " ________________________________________________________________"}), v);
}
} // namespace

void VistasDoPromotor(TextoImpresso &texto, const Valores &v)
{
    using enum LeiauteCasamento::Vistas;
    switch (leiauteCasamento().vistas) {
    case Nenhuma: break;
    case FrenteEVerso: frenteEVerso(texto, v); break;
    case LetraMiuda:
        texto.margem = 8;
        texto.tamanho = 8;
        texto.poe(emLetraMiuda, v);
        break;
    case QuatroFolhas: emQuatroFolhas(texto, v); break;
    case DuasFolhas: emDuasFolhas(texto, v);
    }
}
