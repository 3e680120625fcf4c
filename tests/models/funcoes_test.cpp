#include "birth/frmNascimento.h"
#include "core/globais.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "fees_seals/ListaSelos.h"
#include "models/documento.h"

/// What a function gives; "-" when it leaves the field.
static QString valor(const QString &nome, const FontesModelo &fontes = {}, const QString &prefixo = {})
{
    const QString texto = MesclaLinhaModelo("<%" + nome + '[' + prefixo + "]#nenhum#%>", fontes, Destino::Xml);
    return texto.startsWith("<!") ? "-" : texto;
}

static FontesModelo nascimento(const QVariantMap &linha)
{
    FontesModelo f;
    f.nascimento.junta("nascimento", linha);
    return f;
}

TEST_F(Escritorio, textosDosPaisEAvos)
{
    const FontesModelo casal = nascimento({{"no_pai", "JOSÉ"}, {"fa_pai", 1}, {"no_mae", "EVA"}, {"fa_mae", 0}});
    EXPECT_EQ(valor("fxNomePais", casal), "JOSÉ (falecido) e EVA");
    EXPECT_EQ(valor("fxAvosMaternos", casal), "");
    EXPECT_EQ(valor("fxNomePais", nascimento({{"no_mae", "EVA"}, {"fa_pai", 1}})), "EVA");
    EXPECT_EQ(valor("fxNomePais", nascimento({{"no_pai", "JOSÉ"}, {"fa_mae", 1}})), "JOSÉ"); // nobody to be deceased
    EXPECT_EQ(valor("fxNomePais", nascimento({{"no_pai", "//"}, {"fa_pai", 1}, {"no_mae", "EVA"}})), "EVA"); // struck out
    const FontesModelo avos =
        nascimento({{"NO_PAI_PAI", "RUI"}, {"NO_MAE_PAI", "LIA"}, {"fa_mae_pai", "S"}, {"NO_MAE_MAE", "ZOÉ"}});
    EXPECT_EQ(valor("fxAvosPaternos", avos) + "|" + valor("fxAvosMaternos", avos), "RUI e LIA (falecida)|ZOÉ");
}

TEST_F(Escritorio, funcoesNoTextoDoModelo)
{
    const FontesModelo f =
        nascimento({{"no_pai", "JOSÉ {LIMA}"}, {"fa_pai", 1}, {"no_mae", "EVA LIMA"}, {"no_ender_mae", "Rua A"}});
    Config.Usuario = "eva";
    const std::pair<const char *, const char *> casos[] = {
        {"<%fxMaiusculo(fxNomePais[filha de ])%>", R"(filha de JOSÉ \{LIMA\} (FALECIDO) E EVA LIMA)"},
        {R"(<%fxMaiusculo(fxUsuario[por ]\{, ofici\'e1l\}%>)", "POR EVA, OFICIÁL"},
        {R"(<%fxEnderPais()[x]\{.\}%>)", "ela residente Rua A, município de ."},
        {R"(<%fxSelosNA[Selo ]\{.\}#sem {\b selo}#%>)", "sem selo"},
        {"<%fxDtHoje!3!%>", "cinco de março de dois mil e vinte e quatro"},
        {"<%fxOutra%>", "<!fxOutra!>"},
    };
    for (const auto &[modelo, texto] : casos) EXPECT_EQ(MesclaLinhaModelo(modelo, f, Destino::Rtf), QString(texto));
}

TEST_F(Escritorio, qualificacaoDosPais)
{
    const QVariantMap juntos{{"no_pai", "JOSÉ"},
                             {"no_mae", "EVA"},
                             {"no_nac_pai", "Brasileiro"},
                             {"no_nac_mae", "BRASILEIRA"},
                             {"no_profiss_pai", "pedreiro"},
                             {"no_profiss_mae", "médica"},
                             {"nu_idade_mae", 30},
                             {"no_natural_pai", "Serra"},
                             {"no_natural_mae", "Serra"},
                             {"no_estado_pai", "ES"},
                             {"no_ender_pai", "Rua A, 1"},
                             {"no_ender_mae", "Rua A, 1"},
                             {"no_cidade_ender_pai", "Serra"},
                             {"no_uf_ender_pai", "ES"},
                             {"no_cidade_ender_mae", "Serra"}};
    EXPECT_EQ(valor("fxQualificPais", nascimento(juntos)),
              "brasileiros, pedreiro e médica,  com 30 anos de idade, naturais de Serra - ES, "
              "residentes Rua A, 1, Serra - ES");
    EXPECT_EQ(valor("fxEnderPais()", nascimento(juntos)), "residentes Rua A, 1, município de Serra");

    QVariantMap poucos{
        {"no_profiss_pai", "pedreiro"}, {"no_profiss_mae", ""}, {"no_estado_pai", "BA"}, {"no_natural_mae", "Serra"}};
    EXPECT_EQ(valor("fxQualificPais", nascimento(poucos)), "pedreiro, natural de Serra"); // nothing left over of what lacks

    QVariantMap homonimas = juntos;
    homonimas["no_estado_mae"] = "BA";
    EXPECT_TRUE(valor("fxQualificPais", nascimento(homonimas)).contains("naturais de Serra - ES e Serra - BA,"));

    QVariantMap separados = juntos;
    separados.insert({{"no_nac_mae", "portuguesa"},
                      {"no_profiss_mae", {}},
                      {"no_natural_mae", "Porto"},
                      {"no_ender_mae", "Rua B"},
                      {"no_distrito_ender_mae", "Sé"},
                      {"no_uf_ender_mae", "RJ"}});
    EXPECT_EQ(
        valor("fxQualificPais", nascimento(separados)),
        "Brasileiro e portuguesa, pedreiro, ela  com 30 anos de idade, naturais de Serra - ES e Porto, ele residente em Rua A, "
        "1, Serra - ES, ela residente em Rua B, distrito de Sé, município de Serra - RJ");
    EXPECT_EQ(valor("fxEnderPais()", nascimento(separados)),
              "ele residente Rua A, 1, Serra - ES e ela residente Rua B, distrito de Sé, município de Serra - RJ");
    separados["no_ender_mae"] = "";
    EXPECT_EQ(valor("fxEnderPais()", nascimento(separados)), "ele residente Rua A, 1, Serra - ES");
}

TEST_F(Escritorio, irmaosGemeos)
{
    clsBaseRc base(Banco::NA);
    base.ExeCommand(
        "INSERT INTO NA_GEMEOS (ID, no_irmao, nu_matriculaCNJ) VALUES (10, 'IVO', '1'), (10, 'LIA', '0'), (11, '', '0')");
    EXPECT_EQ(valor("fxGemeos()", nascimento({{"ID", 10}, {"cd_gemeo", 1}})), "IVO - 1, LIA");
    EXPECT_EQ(valor("fxGemeos()", nascimento({{"ID", 10}, {"cd_gemeo", 0}})), "");
    EXPECT_EQ(valor("fxGemeosSim_Nao()", nascimento({{"ID", 10}, {"cd_gemeo", 1}}), "É gêmeo: "), "É gêmeo: SIM");
    EXPECT_EQ(valor("fxGemeosSim_Nao()", nascimento({{"ID", 11}, {"cd_gemeo", 1}})), "SIM"); // the other one has no name yet
    EXPECT_EQ(valor("fxGemeosSim_Nao()", nascimento({{"ID", 12}, {"cd_gemeo", 1}}), "É gêmeo: "), "NÃO");

    base.ExeCommand("DROP TABLE NA_GEMEOS");
    espera("SELECT rowid AS linha, no_irmao, nu_matriculaCNJ FROM NA_GEMEOS WHERE ID = ? ORDER BY rowid\n");
    EXPECT_THROW(valor("fxGemeosSim_Nao()", nascimento({{"ID", 10}, {"cd_gemeo", 1}})), ErroModelo);
}

TEST_F(Escritorio, taxasNosModelos)
{
    AliquotaISS = 0;
    Config.ReterFARPEN = 1;
    clsBaseRc base(Banco::FI);
    base.ExeCommand("DELETE FROM SE_ATOS");
    base.ExeCommand("DELETE FROM SE_ATOS_GRUPO");
    base.ExeCommand("INSERT INTO SE_ATOS (cd_ato, valor_emol, vr_rudavel, valor_fiscalizacao, valor_ato) VALUES "
                    "(63, 1000.5, 100, 200, 1300.5), (16, 10, 1, 2.5, 13.5), (119, 1, 1, 1, 3)");
    base.ExeCommand("INSERT INTO SE_ATOS_GRUPO (ID, cd_grupo, CD_ATO) VALUES (1, 1110, 63), (2, 1110, 16), (3, 1130, 16), "
                    "(4, 1130, NULL), (5, 1140, 16), (6, 1140, 999)");
    const struct {
        const char *funcao, *texto;
    } casos[] = {
        {"fxCertidao_sem_averbacao", "Emolumentos...: R$ 1.100,50 / Encargos...: R$ 200,00 / TOTAL...: R$ 1.300,50"},
        {"fxCas_Civil_Servico_Registral", "Emolumentos...: R$ 1.111,50 / Taxa Juiz de Paz...: R$ 0,00 / "
                                          "Taxa Fisc. Judiciária...: R$ 202,50 / TOTAL...: R$ 1.314,00"},
        {"fxCas_Civil_fora_Serv_Reg_dasede",
         "Emolumentos...: 11 / Taxa Juiz de Paz...: 0 / Taxa Fisc. Judiciária...: 2,5 / TOTAL...: 13,5"},
        {"fxCas_Religioso", "Valor não encontrado !"},          // an act of the group has no price
        {"fxCertidao_com_averbacao", "Valor não encontrado !"}, // no such group
        {"fxCertidaoCa_sem_averbacao", "Valor não encontrado !"},
    };
    for (const auto &caso : casos) EXPECT_EQ(valor(caso.funcao), QString(caso.texto)) << caso.funcao;
}

TEST_F(Escritorio, selosNosModelos)
{
    CodigoServentiaCNJ = "12345";
    FontesModelo f = nascimento({{"cd_registro", 5679}, {"Nu_Livro", "012 A"}, {"Nu_Folha", "034"}});
    EXPECT_EQ(valor("fxSelosNA", f) + valor("fxSelosCA", f), "nenhumnenhum");
    f.selos = {{"ABC00001", "19", 7}, {"ABC00002", "19", 7}};
    EXPECT_EQ(valor("fxSelosNA", f), "012345.ABC1907.00001,  012345.ABC1907.00002");
    EXPECT_EQ(valor("fxSelosCA", f), "ABC00001,  ABC00002");

    le("INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, NU_TERMO, NU_LIVRO, NU_FOLHA, ATO_GRATUITO) VALUES "
       "('ABC00001', '18', 7, 1, '000001', '012 A', '034', 1), ('ABC00001', '19', 7, 1, '005679', '012 A', '034', 1)");
    EXPECT_EQ(valor("fxSeloDigitalNA", f), "012345.ABC1907.00001");
    EXPECT_EQ(valor("fxEmolSeloDigitalNA", f), "Emol.: R$0.00   Encargos: R$0.00   Total: R$0.00");
    EXPECT_THROW(valor("fxSeloDigitalOB", f), ErroModelo);

    f.selosListados = f.selos;
    while (f.selosListados.size() < 15) f.selosListados << Selo{"ABC00015", "19", 7};
    EXPECT_EQ(valor("fxSelosCA", f, "Selos "), "Selos ABC00001 ao ABC00015");
    f.selos = f.selosListados;
    f.selosListados << Selo{"ABC00016", "19", 7};
    EXPECT_EQ(valor("fxSelosCA", f).count(','), 14); // fifteen marked among sixteen are no run
}

TEST_F(Escritorio, seloDoModeloEODoRegistro)
{
    CodigoServentiaCNJ = "12345";
    le("INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, NU_TERMO, NU_LIVRO, NU_FOLHA) VALUES "
       "('ABC00001', '18', 3, 1, '000001', '011 A', '001'), ('ABC00001', '19', 7, 1, '005679', '012 A', '034')");
    const auto j = nova<frmNascimento>();
    ListaSelos selos(j.get(), j->lstSelo, j->txtNuSelo, j->cmdRegistraAto, {});
    selos.mostra("5679", "012 A", "034");
    FontesModelo f;
    for (const bool marcado : {true, false}) {
        j->lstSelo->marca(0, marcado);
        f.selos = selos.marcados();
        EXPECT_EQ(valor("fxSelosNA", f), QString(marcado ? "012345.ABC1907.00001" : "nenhum"));
    }
}

TEST_F(Escritorio, cartorioNosModelos)
{
    Config.NoCidade = "Serra";
    Config.NoEstado = "ES";
    Config.NoTitular = "RUI \\SÁ ";
    EXPECT_EQ(valor("fxCidade") + "|" + valor("fxOficialCartorio") + "|" + valor("fxDtHoje"), "Serra - ES|RUI SÁ|05/03/2024");

    FontesModelo f;
    EXPECT_EQ(valor("fxSexoOA", f) + valor("fxRecebiDe", f), "-");
    f.obito.junta("obito", {{"CD_SEXO", 3}});
    EXPECT_EQ(valor("fxSexoOA", f), "o(a)");
    f.nascimento.junta("nascimento", {{"cd_sexo", 1}, {"cd_registro", 12}, {"no_pessoa", "ANA"}});
    EXPECT_EQ(valor("fxSexoOA", f) + valor("fxRecebiDe", f), "aANA");
    f.recebiDe = " EVA ";
    f.averbacoes = {"Casou", "Divorciou. "};
    f.nomesAverbacoes = {"CASAMENTO", "DIVÓRCIO"};
    EXPECT_EQ(valor("fxRecebiDe", f) + valor("fxAVBob", f) + valor("fxNomeAvbNa", f), "EVACasou. Divorciou. CASAMENTO DIVÓRCIO ");
}

TEST_F(Escritorio, respostasDoObito)
{
    const struct {
        const char *modelo;
        QVariantMap linha;
        const char *texto;
    } casos[] = {
        {"<%fxDeixouBens[Sim]#Não#%>", {{"deixou_bens", 1}}, "Sim"},
        {"<%fxDeixouBens[Sim]#Não#%>", {{"deixou_bens", 0}}, "Não"},
        {"<%fxDeixouBens[Sim]#Não#%>", {{"deixou_bens", {}}}, "Ignorado"}, // never asked is no yes
        {R"(<%fxDeixouTestamento[Sim]\{?\}#Não#|sem resposta|%>)", {{"deixou_testamento", 2}}, "sem resposta"},
        {R"(<%fxDeixouTestamento[Sim]\{?\}#Não#%>)", {{"deixou_testamento", 3}}, "?"},
        {"<%fxEraEleitor[Sim]#Não#%>", {{"cd_eleitor", 3}}, "<!fxEraEleitor[Sim]#Não#!>"},
        {"<%fxDeixouFilhos%>", {{"deixou_filhos", 1}, {"obs1", ": IVO"}, {"obs2", " e LIA"}}, "Sim: IVO e LIA"},
        {"<%fxDeixouFilhos%>", {{"deixou_filhos", 2}, {"obs1", ": IVO"}}, "Ignorado"},
        {"<%fxTipoMorte#de causa natural#%>", {{"cd_causa_morte", 1}}, "de causa natural"},
        {"<%fxTipoMorte#de causa natural#%>", {{"cd_causa_morte", 2}}, "Violenta"},
        {"<%fxLocalFalecimento[x]%>", {{"cd_local_falecimento", {}}}, ""},
        {"<%fxLocalFalecimento[x]%>", {{"cd_local_falecimento", 0}}, "Hospital"},
        {"<%fxOrigemInforma%>", {{"fonte_informacao", 3}}, "Família"},
        {"<%fxComDe%>", {{"est_civil_pessoa", 4}, {"no_conjuge", "RUI"}}, "de"},
        {"<%fxObPais%>", {{"no_pai", "JOSÉ"}, {"pai_falecido", "S"}, {"mae_falecida", "S"}}, "JOSÉ (falecido)"},
    };
    for (const auto &caso : casos) {
        FontesModelo f;
        f.obito.junta("obito", caso.linha);
        EXPECT_EQ(MesclaLinhaModelo(caso.modelo, f, Destino::Xml), QString(caso.texto)) << caso.modelo;
    }
    EXPECT_THROW(valor("fxTipoMorte"), ErroModelo);
}

TEST_F(Escritorio, funcoesLeemOObitoGravado)
{
    le("INSERT INTO OBITO (ID, cd_local_falecimento, fonte_informacao, deixou_bens, deixou_testamento, deixou_filhos, "
       "cd_eleitor, "
       "est_civil_pessoa, no_conjuge, mae_falecida) VALUES (901, 2, 1, 0, 1, 1, 1, '1', 'RUI', 'S')");
    le("INSERT INTO OB_PAIS (ID, no_pai, no_mae) VALUES (901, 'JOSÉ ', 'EVA ')");
    le("INSERT INTO OB_RESUMO (ID, obs1, obs2, obs5) VALUES (901, ': IVO, ', 'LIA', ' e ANA')");
    FontesModelo f;
    carregaRegistro(tipoModelo(ModeloDe::Obito), 901, f);
    const std::pair<const char *, const char *> casos[] = {
        {"fxTipoMorte", ""}, // it has no row for the cause
        {"fxLocalFalecimento", "Domicílio"},
        {"fxOrigemInforma", "Ocorrência Policial"},
        {"fxDeixouBens[Sim]#Não#", "Não"},
        {"fxDeixouTestamento[Sim]{.}#Não#", "Sim"},
        {"fxDeixouFilhos", "Sim: IVO, LIA e ANA"},
        {"fxEraEleitor[era]", "era"},
        {"fxComDe[x]", "com"},
        {"fxMaiusculo(fxObPais)", "JOSÉ e EVA (falecida)"},
    };
    for (const auto &[campo, texto] : casos)
        EXPECT_EQ(MesclaLinhaModelo(QString("<%") + campo + "%>", f, Destino::Xml), QString(texto)) << campo;
}

TEST_F(Escritorio, respostasDaTranscricaoDeObito)
{
    FontesModelo f;
    le("INSERT INTO E_TRANSCRICAO_OBITO (ID, deixou_bens, cd_eleitor, cd_deixaViuva, no_conjuge, deixou_filhos, Resumo, "
       "est_civil_pessoa, cd_sexo) VALUES (1, 5, 1, 2, 'RUI', 2, 'IVO ', '6', 'Feminino ')");
    carregaRegistro(tipoModelo(ModeloDe::TranscricaoObito), 1, f);
    EXPECT_EQ(valor("fxDeixouBensTrans_OB", f) + valor("fxEraEleitorTrans_OB", f) + valor("fxDeixaViuvaTrans_OB", f),
              "deixa bens: Deixa bens em usufruto, era eleitor(a): Não, deixa viúvo(a): Sim, RUI");
    EXPECT_EQ(valor("fxDeixaFilhoTrans_OB", f) + valor("fxDeixaTestamentoTrans_OB", f) + valor("fxEstadoCivilTrans_OB", f),
              ", deixa filhos(as): Sim, IVO-Separada Judicialmente");
    EXPECT_EQ(valor("fxDeixaFilhoTrans_OB") + valor("fxEstadoCivilTrans_OB"), "");
}

TEST_F(Escritorio, etiquetaDoLivro)
{
    le("INSERT INTO OBITO (ID, nu_registro, nu_livro, dt_cadastro) VALUES (901, 9, '077 C', '2024-01-05'), "
       "(902, 10, '077 C', '2024-02-06'), (903, 1, '001 C AUX', '2024-03-01')");
    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, dt_registro) VALUES (901, 3, '1077A', '2023-01-05'), "
       "(902, 15, '2 A ', '1950-06-07')");
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, nu_livro, dt_casamento) VALUES (901, 0, '077 B', '2020-01-05'), "
       "(902, 5, '077 B', '2022-01-05')");
    const auto etiqueta = [](const QString &livro) {
        FontesModelo f;
        f.etiquetaLivro = livro;
        return MesclaLinhaModelo("<%fxEtiquetaLivro[x]%>|<%fxDataLivro%>|<%fxNumeroLivro%>|<%fxLetraLivro%>", f, Destino::Rtf);
    };
    EXPECT_EQ(etiqueta("077 C"), "9 - 10|05/01/2024 - 06/02/2024|077|C");
    EXPECT_EQ(etiqueta("1077A"), "3 - 3|05/01/2023 - 05/01/2023|1077|A");
    EXPECT_EQ(etiqueta("077 B"), "5 - 5|05/01/2022 - 05/01/2022|077|B");
    EXPECT_EQ(etiqueta("2 A"), "15 - 15|07/06/1950 - 07/06/1950|2|A");
    EXPECT_EQ(etiqueta("001 C AUX"), "1 - 1|01/03/2024 - 01/03/2024|001|C AUX");
    EXPECT_THROW(etiqueta("078 C"), ErroModelo);
    EXPECT_EQ(MesclaLinhaModelo("<%fxEtiquetaLivro#Livro#%><%fxDataLivro%>", {}, Destino::Rtf), "Livro - ");
}

TEST_F(Escritorio, termoDoLivro)
{
    FontesModelo f;
    EXPECT_EQ(valor("fxNuFolhasExtenso", f), "");
    f.termoLivro = {"12", "1.200 fls", "ÓBITOS", " 1", "300 ", QDate(2024, 3, 5)};
    EXPECT_EQ(valor("fxNuFolhasExtenso", f) + "|" + valor("fxNuLivroExtensoAC", f), "mil duzentas|doze");
    EXPECT_EQ(valor("fxNuVerso", f) + "|" + valor("fxNuAnverso", f) + "|" + valor("fxDtAC", f), "1|300|05 de março de 2024");
}

TEST_F(Escritorio, atosGratuitos)
{
    FontesModelo f;
    EXPECT_EQ(valor("fxTermosNA", f) + valor("fxMesAtos", f), "--");
    const QDate dia(2024, 3, 5);
    f.gratuitos = {
        dia, {{10, "001 A", dia}, {14, "001 A ", dia.addDays(1)}, {1, "002 A", dia.addDays(2)}}, {{7, "001 C", dia}}, {}};
    EXPECT_EQ(valor("fxTermosNA", f),
              "Livro 001 A, 10 (05/03/2024) a 14 (06/03/2024) - Livro 002 A, 1 (07/03/2024) a 1 (07/03/2024)");
    EXPECT_EQ(valor("fxTermosNT", f) + valor("fxNuAtosNT", f) + valor("fxTotalGeralAtos", f) + valor("fxMesAtos", f),
              "Nenhum ato04MARÇO/2024");
}
