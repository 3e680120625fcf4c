#include "LibreOffice.h"
#include "Obitos.h"
#include "core/printing/frmImpressora.h"
#include "death/frmObito.h"
#include "death/frmObitoSimplificado.h"
#include "death/frmRelatObJornal.h"
#include "death/rptLivroOBZelbra.h"
#include "death/termo.h"
#include "death/valoresObito.h"
#include "impressao.h"
#include "models/copiaModelos.h"
#include "models/documento.h"

class ImpressosObito : public Obitos {
protected:
    ImpressosObito()
    {
        Config.NoCartorio = "1º Ofício de Vitória";
        Config.NoTitular = "Ana Silva";
        le("INSERT INTO SISTEMA_IMPRESSORA (Nome, Porta) VALUES ('Matricial', 1)");
        obito = completo(Ob::Tipo::Obito);
    }
    static Obito completo(Ob::Tipo tipo)
    {
        Obito novo = joao(tipo);
        novo.tabelas["OBITO"].insert(QVariantMap{{"hora_falecimento", "00:30"},
                                                 {"no_cor", 0},
                                                 {"nu_guia", "123456789"},
                                                 {"cd_local_falecimento", 0},
                                                 {"local_falecimento", "São José"},
                                                 {"no_cidade_fale", "Vitória"},
                                                 {"uf_cidade_fale", "ES"},
                                                 {"no_medico", "IVO REIS"},
                                                 {"nu_crm_medico", "4321"},
                                                 {"local_sepultamento", "Jardim da Paz"},
                                                 {"uf_sepultamento", "ES"}});
        novo.tabelas["OBITO"].insert(tipo == Ob::Tipo::Natimorto ? QVariantMap{{"no_pessoa", "NATIMORTO"}, {"cd_duracao_gest", 3}}
                                                                 : QVariantMap{{"est_civil_pessoa", 1},
                                                                               {"no_conjuge", "MARIA SOUZA"},
                                                                               {"dt_nascimento", "02/03/1945"},
                                                                               {"idade_pessoa", 74},
                                                                               {"tipo_idade", 0},
                                                                               {"no_profissao", "marceneiro"},
                                                                               {"natural_pessoa", "Serra"},
                                                                               {"est_natural_pessoa", "ES"},
                                                                               {"ender_pessoa", "Rua A, 1"},
                                                                               {"cidade_res_pessoa", "Vitória"},
                                                                               {"estado_res_pessoa", "ES"},
                                                                               {"cd_eleitor", 1},
                                                                               {"deixou_filhos", 1},
                                                                               {"deixou_bens", 4},
                                                                               {"deixou_testamento", 0},
                                                                               {"mae_falecida", "S"}});
        novo.tabelas["OB_PAIS"] = {{"no_pai", "RUI SOUZA"},      {"no_profiss_pai", "pedreiro"}, {"natural_pai", "Bom Jesus"},
                                   {"est_natural_pai", "PI"},    {"nu_idade_pai", 60},           {"no_mae", "EVA SOUZA"},
                                   {"natural_mae", "Bom Jesus"}, {"est_natural_mae", "RS"}};
        novo.tabelas["OB_DECLARANTE"] = {
            {"no_declarante", "LIA SOUZA"}, {"nu_documento", "RG 1.234"}, {"profissao", "médica"}, {"nu_idade", 40}};
        novo.tabelas["OB_MOTIVO_MORTE"] = {{"CAUSA_MORTE1", "infarto"}, {"CAUSA_MORTE2", ""}, {"CAUSA_MORTE3", "diabetes"}};
        if (tipo == Ob::Tipo::Obito) novo.tabelas["OB_RESUMO"] = {{"obs1", "LIA e CAIO"}};
        EXPECT_TRUE(incluiObito(novo, Lugar::Proximo));
        return novo;
    }
    Valores com(const QVariantMap &colunas) const
    {
        Obito outro = obito;
        outro.tabelas["OBITO"].insert(colunas);
        return valoresObito(outro);
    }
    /// Each line trimmed, between bars.
    static QString emLinhas(QStringList linhas)
    {
        for (QString &linha : linhas) linha = linha.trimmed();
        return '|' + linhas.join('|') + '|';
    }
    static void contem(const QString &texto, const QStringList &partes)
    {
        for (const QString &parte : partes) EXPECT_TRUE(texto.contains(parte)) << qPrintable(parte + "\nin " + texto);
    }
    void naImpressora(QPushButton *botao)
    {
        atende<frmImpressora>(aceitaImpressora);
        botao->click();
    }
    void averba(const QString &texto)
    {
        le(QString("INSERT INTO AV_CADASTRO (CD_DESTINO, id_destino, NOME_AVB, TEXTO_AVB) VALUES (3, %1, 'Retificação', '%2')")
               .arg(obito.id)
               .arg(texto));
    }
    QString impressoes() { return le("SELECT cd_registro, no_movim FROM OB_LOG WHERE no_movim LIKE 'IMPR%' ORDER BY rowid"); }

    Obito obito;
};

TEST_F(ImpressosObito, aJanelaImprimeOQueEstaGravado)
{
    Config.CodServentia = 5620;
    const auto f = janela<frmObito>();
    espera("O registro não foi salvo, TERMO = 0 ");
    f->cmdCertidao->click();
    averba("A mãe chama-se EVA LIMA.");
    f->carrega(obito.id);
    f->txtNoPessoa->setText("OUTRO NOME");
    naImpressora(f->cmdCertidao);
    contem(emLinhas(papel),
           {"|Aos quinze(15) de maio de dois mil e dezenove(2019)|",
            "|que no dia primeiro (01) de maio de dois mil e dezenove (2019)/|", "|aos trinta minutos (00:30)/|",
            "faleceu JOÃO SOUZA/|", "|do sexo masculino, estado civil casado, de cor branca/|",
            "|com setenta e quatro (74) anos de idade, nascido em 02/03/1945 //|", "|Vitória, 15 de maio de 2019|"});
    contem(papel.join(' ').simplified(),
           {"filho de RUI SOUZA, pedreiro, natural de Bom Jesus-PI, com 60 anos de idade, e de EVA SOUZA, falecida",
            "Era casado com: MARIA SOUZA./ Era eleitor. Não deixou testamento.", "Deixou o(s) filho(s): LIA e CAIO.",
            "A mãe chama-se EVA LIMA."});
    naImpressora(f->cmdImprimeLivro);
    contem(emLinhas(papel), {"|conforme, assino com o declarante.|"});

    le("UPDATE OBITO SET dt_falecimento = '31/02/2019', nu_folha = ''");
    espera("Número da folha está em branco!\nErro na data de Falecimento");
    f->cmdCertidao->click();
    le("UPDATE OBITO SET CD_SITUACAO = 1");
    espera("Registro já cancelado!!");
    f->cmdImprimeLivro->click();
    EXPECT_EQ(impressoes(), "51|IMPRESSÃO CERTIDÃO 51|IMPRESSÃO LIVRO");
}

TEST_F(ImpressosObito, diaEHoraNosTresImpressos)
{
    const struct {
        const char *dia, *hora, *termo, *simplificada, *livro;
    } casos[] = {
        {"14/05/2019", "14:00", "|às quatorze horas  (14:00)/|", "|Horário     : às quatorze horas  (14:00)/|",
         "de ontem (14/05/2019) , às 14h 00min"},
        {"15/05/2019", "00:01", "|ao primeiro minuto (00:01)/|", ": à zero hora e um minuto (00:01)/|",
         "de hoje (15/05/2019) , à 00h 01min"},
        {"24/02/1984", " ", "e|oitenta e quatro (1984)/|em consequência", "e|oitenta e quatro (1984)/||Local",
         "(24/02/1984) em horário ignorado/"},
        {"02/05/2019", "NI:NI", "|em horário não informado/|", "|em horário não informado/|", ") em horário não informado/"},
        {"IG/03/1990", "IG:IG", "|que em dia ignorado do mês de março de mil", "(1990) /|em horário ignorado/|",
         "dia ignorado do mês de março de"},
        {"NI/05/2018", "14:00", "|que em dia não informado do mês de maio de dois mil",
         "|falecido em dia não informado do mês de maio", "no dia não informado do mês de maio de dois mil e dezoito (2018) / "},
        {"15/IG/2018", "14:00", "|que em dia 15 de mês ignorado de dois mil e", "|falecido em dia 15 de mês ignorado de",
         "no dia 15 de mês ignorado de dois mil e dezoito (2018) /"},
        {"IG/IG/2001", " ", "|que em dia e mês ignorados de dois mil e um (2001) /|", "|falecido em dia e mês ignorados de",
         "dia e mês ignorados de dois mil e um (2001)//"},
        {"IG/IG/IGIG", "IG:IG", "|que data e horário ignorados /|em cons", "|falecido em data e horário ignorados /||",
         "no dia São José"},
        {"02/03/19__", "IG:IG", "|que data e horário ignorados /|em cons", "|falecido em data e horário ignorados /||",
         "no dia São José"}, // its year was never completed
        {"NI/NI/NINI", "NI:NI", "|que data e horário não informados /|em cons", "|falecido em data e horário não informados/||",
         "no dia São José"}};
    for (const auto &caso : casos) {
        const Valores v = com({{"dt_falecimento", caso.dia}, {"hora_falecimento", caso.hora}});
        contem(emLinhas(certidaoObito(v, false).linhas()), {caso.termo});
        contem(emLinhas(certidaoSimplificada(v, false).linhas()), {caso.simplificada});
        contem(rptLivroOBZelbra(v).papel().textos.join(' ').simplified(), {caso.livro});
    }
}

TEST_F(ImpressosObito, nadaSePerdeNemSeInventa)
{
    const std::pair<QVariantMap, const char *> casos[] = {
        {{{"cd_encontrado_morto", 1}, {"cd_sexo", 3}}, "foi encontrado(a) morto(a) JOÃO SOUZA/"},
        {{{"idade_pessoa", 1}, {"tipo_idade", 9}}, "do sexo masculino, de cor branca/ com um (01) mês aproximadamente de idade"},
        {{{"cd_cremado", 1}, {"no_medico_cre", "ZOÉ"}}, "pelo(os) Doutores(ras) IVO REIS CRM: 4321 e ZOÉ CRM:"},
        {{{"no_medico", ""}, {"no_teste1", "CAIO"}}, "atestado firmado pela(s) testemunha(s): CAIO, // , //"},
        {{{"cd_eleitor", {}}, {"deixou_testamento", {}}, {"deixou_bens", {}}}, "MARIA SOUZA./ LIA e CAIO."},
        {{{"ender_pessoa", QString("Rua comprida ").repeated(15) + "FIM"}}, "FIM, Vitória-ES//"},
        {{{"cd_tipo", 1}, {"cd_duracao_gest", 3}},
         "com de 28 a 31 semanas de vida uterina do sexo masculino, de cor branca filho de"}};
    for (const auto &[colunas, esperado] : casos)
        contem(certidaoObito(com(colunas), false).linhas().join(' ').simplified(), {esperado});

    const Valores longa = com({{"obs", QString("Observação comprida. ").repeated(240) + "FIM"}});
    espera("Vire a folha e clique em OK, pra continuação da impressão!!");
    certidaoObito(longa, false).imprime();
    contem(emLinhas(papel), {"|(continua no verso)|", "|(continuando)||", "FIM|"});
    contem(emLinhas(certidaoSimplificada(longa, false).linhas()), {"FIM|"});
}

TEST_F(ImpressosObito, oQueFoiRiscadoEOExteriorNaoSaoImpressos)
{
    for (const char *coluna : {"no_pai", "no_profiss_pai", "natural_pai", "est_natural_pai"})
        obito.tabelas["OB_PAIS"][coluna] = "//";
    obito.tabelas["OB_PAIS"].insert({{"natural_mae", "Lisboa"},
                                     {"est_natural_mae", "ET"},
                                     {"ender_mae", "Rua A, 1. "},
                                     {"cidade_ender_mae", "Colatina"},
                                     {"estado_ender_mae", "ES"}});
    obito.tabelas["OB_RESUMO"]["obs1"] = "// ";
    const Valores v = com({{"mae_falecida", "N"},
                           {"nu_guia", "testemunhas qualificadas"},
                           {"dt_nascimento", "IG/03/1945"},
                           {"natural_pessoa", "Porto"},
                           {"est_natural_pessoa", "ET"},
                           {"local_sepultamento", "Prado do Repouso"},
                           {"uf_sepultamento", "ET"}});
    EXPECT_EQ(QualificaPais(v), "filho de EVA SOUZA, natural de Lisboa, residente à Rua A, 1, Colatina-ES");
    contem(emLinhas(certidaoObito(v, false).linhas()),
           {"|D.O. testemunhas qualificadas|", "natural de Porto|", ": Prado do Repouso|"});
    EXPECT_EQ(v["Resumo"], "");
    contem(emLinhas(certidaoSimplificada(v, false).linhas()),
           {"Natural de   : Porto|", "nascido em dia ignorado do|mês de março do ano de 1945|", ": Prado do Repouso|"});
    contem(rptLivroOBZelbra(v).papel().textos.join(' ').simplified(), {"Prado do Repouso. Para constar"});
}

TEST_F(ImpressosObito, cadaCartorioTemSuaFolha)
{
    const struct {
        int codigo;
        const char *certidao, *livro;
    } casos[] = {{5622, "OFICIAL DO REGISTRO CIVIL|CERTIDÃO DE ÓBITO|", "Oficial subscrevo, __________"},
                 {5626, "|médica//|compareceu", "|Eu, Ana Silva Oficial subscrevo|"},
                 {5627, "|LIA SOUZA|RG 1.234|médica//|", "|Eu, Ana Silva, oficial do Registro Civil o assino||||||||||||"},
                 {5628, "|CERTIDÃO DE ÓBITO|||||Livro : 003 C", "|||faleceu JOÃO SOUZA/||do "},
                 {5629, "|CERTIDÃO DE ÓBITO|||Selo: ABC00001|Livro :    003 C", "|D.O. 123456789|"},
                 {5632, "do qual se lê:||", "|Declarante: ---"},
                 {5633, "|JUSTIÇA DO ", "|Declarante: ___"},
                 {5640, "|ASSENTO DE ÓBITO Nro.: 000051|", "|Eu, _________________________ Oficial subscrevo|"}};
    const Valores v = valoresObito(obito, "ABC00001");
    for (const auto &caso : casos) {
        Config.CodServentia = caso.codigo;
        contem(emLinhas(certidaoObito(v, false).linhas()), {caso.certidao});
        contem(emLinhas(certidaoObito(v, true).linhas()), {"|faleceu JOÃO SOUZA/|"});
        contem(emLinhas(assentoObito(v).linhas()), {caso.livro});
    }
    Config.CodServentia = 5625;
    espera("Imprime cabeçalho REPÚBLICA FEDERATIVA DO BRASIL?");
    espera("Imprime Emolumentos?");
    certidaoObito(v, false).imprime();
    assentoObito(v).imprime();
    contem(papel.join(' ').simplified(),
           {"lavrado termo de óbito do qual se lê:", "TOTAL.......:______", "LIA SOUZA, RG 1.234, médica compareceu",
            "em consequência de : infarto, diabetes no Hospital São José, Vitória-ES"});
}

TEST_F(ImpressosObito, aSimplificadaImprimeSemModelo)
{
    Config.CodServentia = 5630;
    le("UPDATE OBITO SET uf_sepultamento = 'MG', obs = 'Nada mais.'");
    averba("A mãe chama-se EVA LIMA.");
    const auto f = janela<frmObitoSimplificado>();
    f->carrega(obito.id);
    espera("ATENÇÃO: As informações constantes na composição do número de matrícula são de inteira responsabilidade do "
           "oficial.\nALGUMAS RECOMENDAÇÕES:\n\nVerificar se na MATRÍCULA consta: CADASTRO SERVENTIA, ACERVO, TIPO DE "
           "ATRIBUIÇÃO, ANO DO REGISTRO, TIPO DE LIVRO, LIVRO, FOLHAS, TERMO e DIGITOS VERIFICADORES.");
    espera("Deseja informar o Número do papel de Segurança?", false);
    naImpressora(f->cmdCertidao);
    contem(emLinhas(papel), {"|**JOÃO SOUZA**|", "|Estado Civil : casado com MARIA SOUZA|",
                             "|Filho de     : RUI SOUZA e de EVA SOUZA|", "|Deu como causa-mortis: infarto;diabetes|",
                             ": Jardim da Paz-MG|", "|LIA e CAIO Nada mais. A mãe chama-se EVA LIMA.|"});
    certidaoSimplificada(valoresObito(obito), false).imprime();
}

TEST_F(ImpressosObito, oLivroEmRelatorio)
{
    rptLivroOBZelbra pagina(com({{"no_cor", 6}, {"uf_sepultamento", "MG"}}));
    EXPECT_EQ(pagina["lblDia"].texto, "quinze(15)");
    EXPECT_EQ(pagina["lblRegistro"].texto, "000051");
    EXPECT_EQ(pagina["Label32"].texto, "74 anos de idade (02/03/1945)");
    EXPECT_EQ(pagina["Label17"].texto, "amarela");
    EXPECT_EQ(pagina.margemEsq, 900);
    contem(pagina.papel().textos.join(' ').simplified(),
           {"morte infarto; diabetes; e declarou", "natural de Bom Jesus-RS, ele natural de Bom Jesus-PI",
            "Jardim da Paz-MG. Para constar"});

    Config.CodServentia = 5621;
    const auto f = janela<frmObito>();
    for (const qint64 id : {obito.id, completo(Ob::Tipo::Natimorto).id}) {
        f->carrega(id);
        naImpressora(f->cmdImprimeLivro);
    }
    contem(papel.join(' ').simplified(), {"nati-morto do sexo masculino filho de:", "Nada mais declarou"});
    le("UPDATE OB_MOTIVO_MORTE SET CAUSA_MORTE4 = replace(hex(zeroblob(40)), '00', 'febre ')");
    espera("Não cabe na folha: Causa da morte. Imprimir assim mesmo?", false);
    naImpressora(f->cmdImprimeLivro);
    EXPECT_EQ(impressoes(), "51|IMPRESSÃO LIVRO 13|IMPRESSÃO LIVRO");
}

TEST_F(ImpressosObito, asListasTrazemSoOsObitosEmVigorDoPeriodo)
{
    completo(Ob::Tipo::Natimorto);
    le("UPDATE OB_ELEITOR SET nu_tit_eleitoral = '0123456', nu_zona_titulo = '053', nu_secao_titulo = '0107'");
    le("UPDATE OBITO SET est_natural_pessoa = 'ET', ender_pessoa = '//', uf_sepultamento = 'ET'");
    Config.CdZonaEleitoral = "26";
    Config.NoZonaEleitoral = "Serra";
    le("INSERT INTO OBITO (ID, no_pessoa, dt_cadastro, CD_SITUACAO) VALUES (1, 'ANA REDUZIDA', '2019-05-31', NULL), "
       "(2, 'FORA CANCELADO', '2019-05-02', 1), (3, 'FORA JUNHO', '2019-06-01', 0)");
    const std::pair<ListaDeObitos, const char *> listas[] = {{ListaDeObitos::Defesa, "EVA SOUZA"},
                                                             {ListaDeObitos::Eleitoral, "0123456 053 0107"},
                                                             {ListaDeObitos::Fazenda, "74 anos Sim MARIA SOUZA casado(a)"},
                                                             {ListaDeObitos::Jornal, "Jardim da Paz"}};
    for (const auto &[lista, proprio] : listas) {
        const auto f = nova<frmRelatorioPadraoObito>(lista);
        f->txtDtInicial->setData(QDate(2019, 5, 1));
        f->txtDtFinal->setData(QDate(2019, 5, 31));
        f->cmdConfirmar->click();
        const QString texto = std::exchange(papel, {}).join(' ').simplified();
        contem(texto, {proprio, "Total: 2"});
        EXPECT_FALSE(texto.contains("//") || texto.contains(" ET ")) << qPrintable(texto);
        EXPECT_LT(texto.indexOf("ANA REDUZIDA"), texto.indexOf("JOÃO SOUZA"));
        for (const char *eleitoral : {"0123456", "Zona Eleitoral: 26 - Serra"})
            EXPECT_EQ(texto.contains(eleitoral), lista == ListaDeObitos::Eleitoral);
    }
}

TEST_F(ImpressosObito, asFuncoesDosModelosLeemORegistro)
{
    le("UPDATE OBITO SET fonte_informacao = 3, deixou_bens = 0");
    le("UPDATE OB_MOTIVO_MORTE SET cd_causa_morte = 2");
    FontesModelo f;
    carregaRegistro(tipoModelo(ModeloDe::Obito), obito.id, f);
    const std::pair<const char *, const char *> casos[] = {{"fxTipoMorte", "Violenta"},
                                                           {"fxLocalFalecimento", "Hospital"},
                                                           {"fxOrigemInforma", "Família"},
                                                           {"fxDeixouBens[com]#sem#", "sem"},
                                                           {"fxDeixouTestamento[com]#sem#", "sem"},
                                                           {"fxEraEleitor[era]#não era#", "era"},
                                                           {"fxDeixouFilhos[Filhos: ]", "Filhos: LIA e CAIO"},
                                                           {"fxObPais", "RUI SOUZA e EVA SOUZA (falecida)"},
                                                           {"fxComDe", "com"}};
    for (const auto &[campo, texto] : casos) EXPECT_EQ(MesclaLinhaModelo(QString("<%") + campo + "%>", f, Destino::Rtf), texto);
}

TEST_F(ImpressosObito, osModelosEntreguesServemAoCompletoEAoDesconhecido)
{
    const qint64 natimorto = completo(Ob::Tipo::Natimorto).id, desconhecido = 1;
    le("INSERT INTO OBITO (ID, no_pessoa, dt_falecimento, hora_falecimento, idade_pessoa, tipo_idade, no_cor, cd_eleitor) "
       "VALUES (1, 'DESCONHECIDO', 'NI/NI/NINI', 'NI:NI', 0, -1, -1, 3)");
    le("INSERT INTO OB_PAIS (ID, no_pai, cidade_ender_pai) VALUES (1, '', 'Proposta')");
    const struct {
        const char *arquivo;
        qint64 id;
        QStringList partes;
    } casos[] = {{"%1 de óbito.rtf",
                  obito.id,
                  {"JOÃO SOUZA", "0123450155 2019 4 00003 001 0000051 03", "primeiro de maio de dois mil e dezenove", "74 anos",
                   "bens reais", "infarto; diabetes", "falecida"}},
                 {"Natimorto - %1.rtf", natimorto, {"de 28 a 31 semanas", "001 C AUX", "EVA SOUZA"}},
                 {"%1 de óbito.rtf", desconhecido, {"DESCONHECIDO"}},
                 {"Natimorto - %1.rtf", desconhecido, {"DESCONHECIDO"}}};
    LibreOffice editor;
    QMap<QString, QStringList> esperados;
    for (const auto &caso : casos)
        for (const QString modelo : {"Certidão", "Registro"}) {
            FontesModelo f;
            carregaRegistro(tipoModelo(ModeloDe::Obito), caso.id, f);
            f.selos = {{"ABC00001", "19", 7}};
            f.averbacoes = {"Retificou-se o nome"};
            const QString nome = QString("obito-%1-%2").arg(modelo[0]).arg(esperados.size());
            editor.acrescenta(
                nome, mesclaModelos({pastaModelos() + "Óbito\\" + QString(caso.arquivo).arg(modelo)}, f, 1, false).toLatin1());
            esperados[nome] = caso.partes + QStringList{"ABC1907.00001", "Retificou-se o nome."};
            if (caso.id == desconhecido) EXPECT_EQ(f.obito.texto("cidade_ender_pai"), "");
        }
    const QMap<QString, QString> impressos = editor.imprime();
    static const QRegularExpression solto(R"(<[%!]|NI[/:]| -1|[,.:] ?[,.]|\b(em|de|com)[,.])");
    for (const auto &[nome, partes] : esperados.asKeyValueRange()) {
        const QString texto = impressos[nome].simplified();
        contem(texto, partes);
        EXPECT_EQ(impressos[nome].count('\f'), 1) << qPrintable(nome);
        EXPECT_FALSE(texto.contains(solto)) << qPrintable(texto);
    }
}
