#include "core/sessao.h"
#include "escritorio.h"
#include "models/copiaModelos.h"
#include "models/documento.h"
#include "platform/Caminhos.h"
#include "platform/clsArquivoTexto.h"

static QString leModelo(const QString &caminho)
{
    QString texto;
    for (clsArquivoTexto arquivo(caminho, clsArquivoTexto::Le); const auto linha = arquivo.leLinha();) texto += *linha + '\n';
    return texto;
}

static FontesModelo nascimentoCompleto()
{
    clsBaseRc base(Banco::NA);
    for (const char *sql :
         {"INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, dt_registro, dt_nascimento, ho_nascimento, "
          "cd_sexo, no_cidade, no_estado, no_local, nu_dn, nu_cpf, cd_gemeo, nu_matriculaCNJ) VALUES (10, 5679, '012 A', '034', "
          "'ANA LIMA', '2010-03-08', '05/03/2010', '14:30', 1, 'Serra', 'ES', 'Hospital São José', '30123456789', "
          "'12345678909', 1, '012345 01 55 2010 1 00012 034 0005679 10')",
          "INSERT INTO NA_PAIS (ID, no_pai, fa_pai, no_mae, fa_mae, no_nac_pai, no_nac_mae, no_profiss_pai, no_profiss_mae, "
          "no_natural_pai, no_estado_pai, no_natural_mae, no_estado_mae, nu_idade_mae, no_ender_pai, no_ender_mae, "
          "no_cidade_ender_pai, no_cidade_ender_mae, no_uf_ender_pai, no_uf_ender_mae) VALUES (10, 'JOSÉ LIMA', 0, 'EVA LIMA', "
          "0, 'brasileiro', 'brasileira', 'pedreiro', 'médica', 'Serra', 'ES', 'Vitória', 'ES', 30, 'Rua A, 1', 'Rua A, 1', "
          "'Serra', 'Serra', 'ES', 'ES')",
          "INSERT INTO NA_AVOS (ID, no_pai_pai, no_mae_pai, no_pai_mae, no_mae_mae, fa_pai_mae) VALUES (10, 'RUI LIMA', "
          "'LIA LIMA', 'IVO REIS', 'ZOÉ REIS', 'S')",
          "INSERT INTO NA_DECLARANTE (ID, cd_pessoa, no_nome, nu_docto) VALUES (10, 2, 'EVA LIMA', 'RG 1.234')",
          "INSERT INTO NA_TESTEMUNHA (ID, nome_1, profissao_1, ender_1, nome_2) VALUES (10, 'CAIO SÁ', 'pintor', 'Rua B, 2', "
          "'LUÍS SÁ')",
          "INSERT INTO NA_ANOAVE (ID, texto) VALUES (10, 'Nada consta')",
          "INSERT INTO NA_GEMEOS (ID, no_irmao, nu_matriculaCNJ) VALUES (10, 'IVO LIMA', '012345 01 55 2010 1 00012 034 0005680 "
          "08')"})
        base.ExeCommand(sql);
    FontesModelo f;
    EXPECT_TRUE(carregaRegistro(tipoModelo(ModeloDe::Nascimento), 10, f).aberto());
    f.selos = {{"ABC00001", "19", 7}};
    f.averbacoes = {"Casou-se."};
    return f;
}

TEST_F(Escritorio, modelosEntreguesServemEOsDoCartorioFicam)
{
    carregaSessao("ADMIN");
    const QString pasta = pastaModelos();
    const QString certidao = pasta + "Nascimento\\Certidão de nascimento.rtf",
                  registro = pasta + "Nascimento\\Registro de nascimento.rtf";
    EXPECT_TRUE(copiaModelos(pasta));
    const FontesModelo f = nascimentoCompleto();
    for (const QString &modelo : {certidao, registro}) {
        const QString texto = MesclaLinhaModelo(leModelo(modelo), f, Destino::Rtf);
        EXPECT_TRUE(texto.contains("ANA LIMA") && texto.contains("cinco de março de dois mil e dez")) << qPrintable(modelo);
        EXPECT_TRUE(texto.contains("Casou-se.")) << qPrintable(modelo);
        EXPECT_FALSE(texto.contains("<!")) << qPrintable(texto.mid(texto.indexOf("<!"), 80));
    }

    clsArquivoTexto editado(certidao, clsArquivoTexto::Cria);
    editado.linha("do cartório");
    EXPECT_TRUE(editado.fecha() && QFile::resize(Caminhos::nativo(registro), 0)); // as a full disk may have left it
    EXPECT_TRUE(copiaModelos(pasta));
    EXPECT_EQ(leModelo(certidao), "do cartório\n");
    EXPECT_FALSE(leModelo(registro).isEmpty());
}

// As the birth window stores it: the father's nationality and town are its proposals, which nobody changed.
TEST_F(Escritorio, modelosEntreguesNadaDizemDoQueFalta)
{
    carregaSessao("ADMIN");
    le("INSERT INTO NASCIMENTO (ID, no_pessoa, dt_registro, dt_nascimento) VALUES (11, 'RUI', '1950-03-01', 'IG/05/1949')");
    le("INSERT INTO NA_PAIS (ID, no_mae, no_nac_mae, nu_idade_mae, no_cidade_ender_mae, no_pai, no_nac_pai, no_cidade_ender_pai, "
       "no_uf_ender_pai) VALUES (11, 'EVA', 'Brasileira', 0, 'Serra', ' ', 'Brasileira', 'Vitória', 'ES')");
    FontesModelo f;
    carregaRegistro(tipoModelo(ModeloDe::Nascimento), 11, f);
    const auto mescla = [&](const char *nome) {
        return MesclaLinhaModelo(leModelo(pastaModelos() + "Nascimento\\" + nome), f, Destino::Rtf);
    };
    EXPECT_TRUE(mescla("Certidão de nascimento.rtf").contains("05/1949 (dia ignorado)"));
    const QString termo = mescla("Registro de nascimento.rtf");
    EXPECT_TRUE(termo.contains("Mãe: EVA, brasileira, com domicílio em Serra.\\par")) << qPrintable(termo);
    EXPECT_EQ(MesclaLinhaModelo("<%fxQualificPais%>", f, Destino::Rtf), "Brasileira");

    le("UPDATE NA_PAIS SET no_mae = '//', no_pai = 'IVO', no_nac_pai = 'português'");
    carregaRegistro(tipoModelo(ModeloDe::Nascimento), 11, f = {});
    EXPECT_EQ(MesclaLinhaModelo("<%fxQualificPais%>", f, Destino::Rtf).section(',', 0, 0), "português");
}

TEST_F(Escritorio, modelosEntreguesNaoDeixamLacunas)
{
    carregaSessao("ADMIN");
    Config.NuTelefone = "3222-1000";
    le("INSERT INTO NASCIMENTO (ID, no_pessoa, dt_registro, cd_registro, nu_livro, nu_folha) VALUES (11, 'RUI D´ÁVILA', "
       "'1950-03-01', 5, '001 A', '002')");
    le("INSERT INTO NA_PAIS (ID, no_mae, no_ender_mae, no_pai, no_ender_pai) VALUES (11, 'EVA', 'Rua A, 1.', 'IVO', 'Rua A, 1')");
    le("INSERT INTO NA_DECLARANTE (ID, cd_pessoa) VALUES (11, 1)");
    FontesModelo f;
    carregaRegistro(tipoModelo(ModeloDe::Nascimento), 11, f);
    const auto mescla = [&](const char *nome) {
        return MesclaLinhaModelo(leModelo(pastaModelos() + "Nascimento\\" + nome), f, Destino::Rtf);
    };
    const QString termo = mescla("Registro de nascimento.rtf");
    for (const char *trecho :
         {"D’ÁVILA", "ocorrido em data ignorada.", "Rua A, 1. Pai: IVO", "Declarante: o pai.", "_\\line Declarante"})
        EXPECT_TRUE(termo.contains(trecho)) << trecho;
    EXPECT_EQ(termo.count("EVA"), 1);
    const QString certidao = mescla("Certidão de nascimento.rtf");
    EXPECT_EQ(certidao.count("\\cf0 \\cell"), 0);
    EXPECT_EQ(MesclaLinhaModelo("<%fxEnderPais()%>", f, Destino::Rtf), "residentes Rua A, 1");
    for (const char *antiga : {"5/3/2010", "05/03/10"})
        EXPECT_EQ(DataHoraPorExtenso(antiga, "!3!"), "cinco de março de dois mil e dez");
}
