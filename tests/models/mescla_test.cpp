#include "core/sessao.h"
#include "escritorio.h"
#include "models/documento.h"
#include "models/mescla.h"
#include "platform/gravaArquivo.h"

static FontesModelo nascimento()
{
    FontesModelo f;
    f.nascimento.junta("NASCIMENTO", {{"NO_PESSOA", "ANA LIMA"},
                                      {"dt_nascimento", "05/03/2010"},
                                      {"ho_nascimento", "14:30"},
                                      {"cd_sexo", 1},
                                      {"no_apelido", ""},
                                      {"no_nulo", QVariant()}});
    f.nascimento.junta("NA_PAIS", {{"no_pai", "JOSÉ {LIMA}"}});
    f.nascimento.junta("NA_DECLARANTE", {{"cd_pessoa", 2}});
    f.nascimento.junta("NA_ANOAVE", {{"TEXTO", QVariant()}, {"nu_cpf", "12345678909"}});
    f.averbacoes = {"Casou-se.", "Divorciou-se."};
    return f;
}

TEST(Mescla, camposDeUmNascimento)
{
    const std::pair<const char *, const char *> casos[] = {
        {R"(<%nascimento.no_pessoa[**]\{**\}%>)", "**ANA LIMA**"},
        {"{\\loch\r\n<%nascimento.no_}{\\b\\loch\r\npessoa[**]\\{*}{\\loch\r\n*\\}%>}", "{\\loch\r\n**ANA LIMA**}{\\loch\r}"},
        {R"(\fs20<%nascimento.dt_nascimento!6!%>\tab<%nascimento.no_nulo%> a\\b<%nascimento.no_pessoa%>)",
         R"(\fs20 2010\tab  a\\bANA LIMA)"},
        {"{\\b <%nasci}\n{\\loch\nmento.no_pes}{\\i soa%>}", "{\\b ANA LIMA}{\\i }"},
        {R"(<{\*\bkmkstart _GoBack}%nascimento.no_{\*\bkmkend _GoBack}pessoa%>)",
         R"(ANA LIMA{\*\bkmkstart _GoBack}{\*\bkmkend _GoBack})"},
        {"{\\b <}{\\i %nascimento.no_pessoa%}{>}.", "{\\b ANA LIMA}{}."},
        {"{\\b <%nascimento.no_pessoa} %>.", "{\\b ANA LIMA}."},
        {R"({<%nascimento.no_pessoa[\endash ]\{\rdblquote}{\b .\}%> fim})", R"({–ANA LIMA”.}{\b  fim})"},
        {"<%nascimento.dt_nascimento!3!%>", "cinco de março de dois mil e dez"},
        {"<%nascimento.ho_nascimento!10!%>", "quatorze horas e trinta minutos"},
        {"<%na_declarante.cd_pessoa%>", "a mãe"},
        {R"(<%na_pais.no_pai[, filha de ]\{\}#sem pai#%>)", R"(, filha de JOSÉ \{LIMA\})"},
        {"<%nascimento.no_apelido#nada consta#%>", "nada consta"},
        {"<%nascimento.no_nulo[x]#nada consta#%>", ""},
        {"<%na_anoave.TEXTO%>", "Casou-se. Divorciou-se. CPF: 123.456.789-09"},
        {"SeMFna(nascido;nascida) SeMFob(o;a)", "nascida SeMFob(o;a)"},
        {"{SeM}{\\loch Fna(nascido;nas}{cida)}", "{nascida}{}"},
        {"<%casamento.no_noivo%> <%NASCIMENTO.no_pessoa%>", "<!casamento.no_noivo!> <!NASCIMENTO.no_pessoa!>"},
        {R"({\info{\upr{\title <%nascimento.no_}}}<%nascimento.no_pessoa%>)",
         R"({\info{\upr{\title <%nascimento.no_}}}ANA LIMA)"},
        {R"(<%nascimento.no_{\deleted pai%>}{\revised pessoa%>})", R"(ANA LIMA{\revised })"},
        {"{<%nascimento.no_}{\\rtlch\\fcs1 \\af0 \r\n\\ltrch\\fcs0 \\deleted\\revauthdel1 pai}{\\insrsid7 pessoa%>}",
         R"({ANA LIMA}{\insrsid7 })"},
        {R"({\deleted <%nascimento.}<%nascimento.no_pessoa%>)", R"({\deleted <%nascimento.}ANA LIMA)"},
        {"<%autor%> <%nascimento.no_pessoa%>", "<%autor%> ANA LIMA"},
    };
    for (const auto &[modelo, texto] : casos) EXPECT_EQ(MesclaLinhaModelo(modelo, nascimento(), Destino::Rtf), texto);
    EXPECT_EQ(MesclaLinhaModelo("<%[de ]na_pais.no_pai{,}##%>", nascimento(), Destino::Xml), "de JOSÉ {LIMA},");
    EXPECT_THROW(MesclaLinhaModelo("<%nascimento.no_pessoa[x%>", nascimento(), Destino::Rtf), ErroModelo);
}

TEST(Mescla, textoLivreDoNascimento)
{
    const struct {
        const char *modelo, *gravado;
        QStringList averbacoes;
        const char *texto;
    } casos[] = {
        {"<%na_anoave.TEXTO[ Obs.: ]%>", "Gêmea ", {"Casou", "Mudou"}, " Obs.: Gêmea. Casou. Mudou CPF: 123.456.789-09"},
        {"<%na_anoave.TEXTO#Nada consta.#%>", " ", {}, "Nada consta. CPF: 123.456.789-09"},
        {"<%na_anoave.TEXTO#Nada consta.#%>", " ", {"Casou."}, "Casou. CPF: 123.456.789-09"},
        {"<%na_anoave.texto%>", "Gêmea", {"Casou."}, "Gêmea"},
    };
    for (const auto &caso : casos) {
        FontesModelo f;
        f.nascimento.junta("NA_ANOAVE", {{"texto", caso.gravado}, {"nu_cpf", "12345678909"}});
        f.averbacoes = caso.averbacoes;
        EXPECT_EQ(MesclaLinhaModelo(caso.modelo, f, Destino::Rtf), caso.texto);
    }
}

TEST(Mescla, saltoNumaNotaNaoPrendeAImpressao)
{
    EXPECT_EQ(saltaLinhas("{\\*\\footnote fxSaltaLinha 03}\r\nfxSaltaLinha 04\r\n", true),
              "\\par\r\n{\\*\\footnote fxSaltaLinha 03}\r\n\\par\r\n\\par\r\n\r\n");
}

TEST_F(Escritorio, umaFiguraEmBytesDeixaODocumentoInteiro)
{
    const QByteArray figura("}\\\r\n\n{\0\xff", 8);
    const QString modelo = "C:\\Vessora\\brasao.rtf";
    ASSERT_TRUE(gravaArquivo(modelo, R"({\rtf1 c:\\bin8 {\pict\pngblip\bin8 )" + figura + "}<%nascimento.no_pessoa%>\n}"));
    EXPECT_EQ(mesclaModelos({modelo}, nascimento(), 1, false),
              "{\\rtf1 c:\\\\bin8 {\\pict\\pngblip 7d5c0d0a0a7b00ff}ANA LIMA\r\n\r\n}\r\n");
}

TEST_F(Escritorio, campoSemFimFicaMarcadoEGuardaAsChaves)
{
    espera("Não existe '%>' na linha <%nascimento.no_pessoa}\n");
    EXPECT_EQ(MesclaLinhaModelo("{<%nascimento.no_pessoa}\n", nascimento(), Destino::Rtf), "{<!nascimento.no_pessoa}\n");
    espera("Não existe '%>' na linha <%fxNomePais\\cell <%nascimento.no_pessoa%>\\cell"); // else a cell of the table would go
    EXPECT_EQ(MesclaLinhaModelo(R"(<%fxNomePais\cell <%nascimento.no_pessoa%>\cell)", nascimento(), Destino::Rtf),
              R"(<!fxNomePais\cell ANA LIMA\cell)");
    espera("Não existe '%>' na linha <%fxNomePais} e <%nascimento.no_pessoa%>"); // else the words between them would go
    EXPECT_EQ(MesclaLinhaModelo(R"({\*\footnote <%fxNomePais} e <%nascimento.no_pessoa%>)", nascimento(), Destino::Rtf),
              R"({\*\footnote <!fxNomePais} e ANA LIMA)");
}

TEST(Mescla, obitoECasamento)
{
    FontesModelo f;
    f.obito.junta("OBITO", {{"cd_sexo", 2}, {"est_civil_pessoa", 6}, {"cd_tipo", 1}, {"idade_pessoa", 0}, {"tipo_idade", 0}});
    f.obito.junta("OB_RESUMO", {{"cd_duracao_gest", 2}});
    EXPECT_EQ(
        MesclaLinhaModelo("SeMFob(o;a) <%obito.est_civil_pessoa%>, <%obito.idade_pessoa%><%obito.tipo_idade%>", f, Destino::Rtf),
        "a separada judicialmente, de 22 a 27 semanas");
    FontesModelo semSemanas;
    semSemanas.obito.junta("OBITO", {{"cd_sexo", 2}, {"cd_tipo", 1}, {"idade_pessoa", 0}, {"cd_duracao_gest", -1}});
    semSemanas.obito.junta("OB_DECLARANTE", {{"cd_sexo", 0}});
    EXPECT_EQ(MesclaLinhaModelo("<%obito.idade_pessoa%>|<%obito.cd_sexo%>|<%ob_declarante.cd_sexo%>", semSemanas, Destino::Rtf),
              "|feminino|0");
    f.casamento.junta("CASAMENTO",
                      {{"naturalidade_noivo", "Porto"}, {"pais_naturalidade_noivo", "PORTUGAL"}, {"no_obs", "Nada"}});
    f.averbacoes = {"Um", "Dois"};
    f.casamento.junta("CA_COMPLEMENTO", {{"no_regime", "Do Regime de Comunhão"}, {"ho_casamento", QTime(9, 5)}});
    EXPECT_EQ(MesclaLinhaModelo("regime<%ca_complemento.no_regime%> às <%casamento.ho_casamento%>", f, Destino::Rtf),
              "regime Comunhão às 09:05");
    EXPECT_EQ(MesclaLinhaModelo("<%casamento.naturalidade_noivo%>; <%casamento.no_obs%>", f, Destino::Rtf),
              "Porto - PORTUGAL; Nada. Um. Dois");
    f.livroE["e_ausencia"].junta("E_AUSENCIA", {{"no_ausente", "RUI"}, {"dt_sentenca", QVariant()}, {"obs", ""}});
    EXPECT_EQ(
        MesclaLinhaModelo("<%e_ausencia.no_ausente[de ]%>, <%e_ausencia.obs#nada#%> <%e_ausencia.dt_sentenca%>", f, Destino::Rtf),
        "de RUI, nada ");
}

TEST(Mescla, datasEHorasPorExtenso)
{
    const std::tuple<const char *, const char *, const char *> casos[] = {
        {"IG/05/2001", "!2!", "dia ignorado do mês de maio do ano de 2001"},
        {"NI/05/2018", "!2!", "dia não informado do mês de maio do ano de 2018"},
        {"15/IG/2018", "!2!", "dia 15 de mês ignorado do ano de 2018"},
        {"14/05/IGIG", "!2!", "dia 14 do mês de maio de ano ignorado"},
        {"NI/NI/2018", "!2!", "dia e mês não informados do ano de 2018"},
        {"IG/IG/2001", "!2!", "dia e mês ignorados do ano de 2001"},
        {"IG/IG/IGIG", "!3", "data ignorada"},
        {"IG/IG/IGIG", "", ""},
        {"", "!2!", ""},
        {"01/03/2010", "!3!", "primeiro de março de dois mil e dez"},
        {"05/03/2010", "!1!", "05-03-2010"},
        {"05/03/2010", "!2!", "05 de março de 2010"},
        {"01/03/2010", "!7!", "primeiro"},
        {"05/03/2010", "!9!", "dois mil e dez"},
        {"21", "!11!", "vinte e um"},
        {"01:01", "!10!", "uma hora e um minuto"},
        {"00:05", "!10!", "zero hora e cinco minutos"},
        {"IG:IG", "!10!", ""},
        {"RODRIGO", "!0!", "RODRIGO"},
    };
    for (const auto &[valor, opcao, texto] : casos) EXPECT_EQ(DataHoraPorExtenso(QString(valor), opcao), texto) << valor;
}

TEST(Mescla, cadaFuncaoTemUmaLinha)
{
    QSet<QString> nomes;
    for (const FuncaoModelo &f : funcoesModelo()) nomes << f.nome;
    EXPECT_EQ(nomes.size(), 94);
    EXPECT_EQ(funcoesModelo().size(), 94);
}

TEST(Mescla, funcoesEmMaiusculas)
{
    Config.NoTitular = "Rui";
    EXPECT_EQ(MesclaLinhaModelo(R"(<%fxMaiusculo(fxOficialCartorio[Tabeli\'e3o\tab \'96 ])%>)", {}, Destino::Rtf),
              R"(TABELIÃO\tab – RUI)");
}
