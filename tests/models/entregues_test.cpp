#include "LibreOffice.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "models/copiaModelos.h"
#include "models/documento.h"
#include "platform/Caminhos.h"
#include "platform/Rtf.h"
#include "registros.h"
#include <QTextDocument>

static QString comoSeLe(const QByteArray &rtf)
{
    QTextDocument documento;
    EXPECT_TRUE(Rtf::le(rtf, &documento));
    return documento.toPlainText().simplified();
}

// With ./test --fotos the pages stay to be looked at.
TEST_F(Escritorio, osModelosEntreguesDizemTudoESoOQueSeSabe)
{
    carregaSessao("ADMIN");
    Config.NoCidade = "Serra";
    Config.NoEstado = "ES";
    for (const QString &sql : QString(registrosParaModelos).split(";\n", Qt::SkipEmptyParts)) le(sql);

    enum : qint64 { completo = 51, minimo = 52 };
    struct Partes {
        QStringList completo, minimo;
    };
    const QMap<QString, Partes> esperadas{
        {"Certidão de nascimento",
         {{"123.456.789-09", "Rua das Flores, 12 (domicílio)", "Mãe: EVA LIMA, natural de Vitória - ES, com domicílio em Serra",
           "Pai: JOSÉ LIMA (falecido), natural de Serra - ES. AVÓS", "SIM NOME E MATRÍCULA DO(S) GÊMEO(S) sem informação"},
          {"05/2019 (dia ignorado)", "FILIAÇÃO Mãe: IDA SÁ, com domicílio em Serra - ES. AVÓS Maternos: ISA SÁ. GÊMEO NÃO",
           "A ACRESCER Em branco."}}},
        {"Registro de nascimento",
         {{"EVA LIMA, brasileira, médica, com trinta anos de idade, natural de Vitória - ES, identidade 1.234.567, com domicílio",
           "Parto gemelar.", "Rua A, 1. Primeira testemunha: CAIO SÁ"},
          {"Local do nascimento: hospital. Filiação. Mãe: IDA SÁ, brasileira, com domicílio em Serra - ES. Avós maternos: ISA "
           "SÁ.",
           "Declarante: sem informação. Lido"}}},
        {"Certidão de casamento",
         {{"Separação de Bens, obrigatória, conforme Artigo 1.641", "natural de Porto - Portugal", "Retificou-se o nome."},
          {"Comunhão Parcial de Bens", "A ACRESCER Em branco."}}},
        {"Registro de casamento civil",
         {{"JOÃO SOUZA, brasileiro, viúvo, pedreiro, nascido em 02 de março de 1945",
           "que se casa por procuração outorgada a PEDRO LIMA",
           "Pai: RUI SOUZA, brasileiro, falecido em 10 de março de 2001, em Vitória - ES. Mãe: LIA SOUZA, brasileira, falecida "
           "há 20 anos.",
           "Casamento anterior com EVA SOUZA, dissolvido por óbito em 10 de maio de 2015.",
           "Filhos: LIA, com 20 anos; CAIO, com 18 anos.", "assinando a seu rogo LÚCIA SÁ",
           "brasileiro, de paradeiro ignorado há 5 anos", "nascida em 02 de janeiro de 1960, com domicílio em Vitória - ES",
           "exigidos pelo artigo 1.525 do Código Civil Brasileiro.", "PEDRO LIMA, por procuração de JOÃO SOUZA",
           "LÚCIA SÁ, a rogo de MARIA REIS"},
          {"com domicílio em Serra - ES. Filiação: sem informação.",
           "Mãe: LIA SÁ, brasileira, com domicílio em Serra - ES. Regime de bens:"}}},
        {"Registro de casamento religioso", {{"celebrado em dez de maio", "PEDRO LIMA. Pai: RUI SOUZA"}, {}}},
        {"Registro de conversão de união estável", {{"PEDRO LIMA. Pai: RUI SOUZA"}, {}}},
        {"Certidão de habilitação", {{"Filiação: RUI SOUZA (falecido)"}, {}}},
        {"Edital de proclamas", {{"divorciada, médica"}, {}}},
        {"Requerimento de habilitação", {{"Rua B, 2. Segunda testemunha: ____"}, {"Primeira testemunha: ____"}}},
        {"Certidão de óbito",
         {{"BR 101, km 200 (via pública). A pessoa foi encontrada sem vida", "Morte violenta: infarto; diabetes",
           "Cremação: Jardim da Paz - ES", "05/2019 (dia ignorado)", "Sim, bens reais", "LIA, 40 anos; CAIO, 38 anos"},
          {"RESIDÊNCIA sem informação", "FILHOS não se aplica", "não há (sentença judicial)"}}},
        {"Registro de óbito",
         {{"de cor preta, brasileiro, marceneiro, casado, nascido em 02 de março de 1945, com 74 anos de idade",
           "Casamento registrado em 01 de fevereiro de 1970 (1º Ofício de Viana, Viana - ES, termo 88, livro 3 B, folha 10).",
           "PIS/PASEP 120.1; benefício do INSS 999-1; CTPS 444, série 12 - ES; registro de nascimento: 1º Ofício de Viana, Viana "
           "- ES, termo 77",
           "Morte violenta. Causa da morte: infarto; diabetes. Atestado firmado por IVO REIS, CRM 4321, e por ZOÉ SÁ, CRM 999.",
           "Era eleitor. Não deixou testamento. Deixou bens reais. Deixou filhos: LIA, 40 anos; CAIO, 38 anos.",
           "Nada mais. Lido"},
          {"DESCONHECIDO, do sexo masculino. O falecimento ocorreu em data ignorada",
           "Não deixou filhos. Ignora-se se era eleitor, se deixou testamento e se deixou bens. Declarante: sem informação."}}},
        {"Natimorto - Certidão", {{"Morte violenta"}, {}}},
        {"Natimorto - Registro", {{"do sexo masculino, de cor preta, filho de RUI SOUZA"}, {}}},
        {"Registro de ausência",
         {{"brasileira, solteira, estudante, nascida em 04 de março de 2002",
           "Registro de casamento comunicado, de 10 de março de 2002"},
          {"do sexo feminino. Filiação. Sem informação."}}},
        {"Registro de interdição", {{"Registro de nascimento comunicado", "Comarca: Serra - ES."}, {}}},
        {"Registro de emancipação", {{"Outorga de seus pais. Escritura pública lavrada (2º Ofício, Serra,"}, {}}},
        {"Certidão de emancipação", {{"TERMO 34", "de seus pais"}, {"REGISTRO DE NASCIMENTO sem informação"}}},
        {"Registro de transcrição de nascimento", {{"nascida em 04 de março de 2002, às 14:30"}, {}}},
        {"Registro de transcrição de casamento",
         {{"nascido em 02 de janeiro de 1980 (Hospital São José), natural de Serra - ES, com domicílio em Lisboa, Portugal.",
           "Registro de nascimento de RUI LIMA comunicado (1º Ofício de Viana, Viana, termo 77)."},
          {"RUI LIMA. ANA REIS. Lido"}}},
        {"Registro de transcrição de óbito",
         {{"Deixou bens reais. Ignora-se se deixou testamento e se era eleitora. Cônjuge: RUI LIMA. Filhos: LIA e CAIO."},
          {"ocorrido em data ignorada. Estado civil: solteira."}}},
        {"Certidão de transcrição de estado civil", {{"TIPO Divórcio"}, {"JUÍZO sem informação"}}},
        {"Registro de transcrição de opção de nacionalidade", {{"portuguesa, casada, nascida em"}, {}}},
    };
    static const QRegularExpression solto(
        R"(<[%!]|I[GN]/|APAGADA|ESQUECIDO|DESISTIDO|Brasil[,.]|sid[oa]\(a\)|[,.:;] ?[,.:;]| ,|\b(em|de|com|nº|há)[,.;]|  )");
    LibreOffice editor;
    const bool fotos = qEnvironmentVariableIsSet("FOTOS");
    int impressos = 0;
    for (const ModeloDe de :
         {ModeloDe::Nascimento, ModeloDe::Casamento, ModeloDe::Obito, ModeloDe::Ausencia, ModeloDe::Interdicao,
          ModeloDe::Emancipacao, ModeloDe::TranscricaoNascimento, ModeloDe::TranscricaoCasamento, ModeloDe::TranscricaoObito,
          ModeloDe::TranscricaoEstadoCivil, ModeloDe::OpcaoNacionalidade}) {
        const QString pasta = pastaModelos() + tipoModelo(de).pasta;
        for (const QString &modelo : Caminhos::lista(pasta + "*.rtf"))
            for (const qint64 id : {completo, minimo}) {
                FontesModelo f;
                ASSERT_TRUE(carregaRegistro(tipoModelo(de), id, f).aberto());
                if (id == completo) f.averbacoes = {"Retificou-se o nome"};
                const QByteArray rtf = mesclaModelos({pasta + modelo}, f, 1, false).toLatin1();
                const QString texto = comoSeLe(rtf);
                SCOPED_TRACE(qPrintable(texto));
                const Partes partes = esperadas.value(modelo.chopped(4));
                for (const QString &parte : id == completo ? partes.completo : partes.minimo)
                    EXPECT_TRUE(texto.contains(parte)) << qPrintable(parte);
                EXPECT_FALSE(texto.contains(solto)) << qPrintable(solto.match(texto).captured());
                if (fotos) editor.acrescenta(modelo.chopped(4) + ' ' + QString::number(id), rtf);
                impressos += esperadas.contains(modelo.chopped(4));
            }
    }
    EXPECT_EQ(impressos, 2 * esperadas.size()); // every name above is a delivered model's
    if (fotos) editor.imprime();
}

TEST_F(Escritorio, asFrasesConcordamComAPessoaEComOQueSeSabe)
{
    for (const QString &sql : QString(registrosParaModelos).split(";\n", Qt::SkipEmptyParts)) le(sql);
    const struct {
        const char *mudanca;
        ModeloDe de;
        const char *frase, *texto;
    } casos[] = {
        {"UPDATE OBITO SET flag_desconhecido = 'N', est_civil_pessoa = '5', cd_sexo = 2, dt_nascimento = 'IG/IG/1990'",
         ModeloDe::Obito, "falecido",
         ", do sexo feminino, brasileira, solteira, nascida em dia e mês ignorados do ano de 1990, com domicílio em Serra - ES"},
        {"UPDATE OBITO SET cd_sexo = 0, est_civil_pessoa = '0', dt_nascimento = ''", ModeloDe::Obito, "falecido",
         ", de sexo ignorado, brasileiro(a), estado civil ignorado, com domicílio em Serra - ES"},
        {"UPDATE OBITO SET no_teste1 = 'LIA', nu_doc_teste1 = 'RG 1', no_teste2 = 'CAIO'", ModeloDe::Obito, "atestado",
         "Óbito atestado pelas testemunhas LIA, documento RG 1 e CAIO."},
        {"UPDATE OBITO SET obs = 'Achado na praia' || char(10) || 'Sem sinais.'", ModeloDe::Obito, "observacoes",
         "Observações: Achado na praia; Sem sinais."},
        {"UPDATE CA_PAIS SET no_pai_noivo = 'PAIS IGNORADOS'", ModeloDe::Casamento, "pais_noivo", "Pai: PAIS IGNORADOS."},
        {"UPDATE CA_PAIS SET no_pai_noivo = 'IVO', pai_noivo_falecido = 2, no_quanto_pai_noivo = 'ha 10 anos'",
         ModeloDe::Casamento, "pais_noivo", "Pai: IVO, brasileiro, falecido há 10 anos."},
        {"UPDATE CA_PAIS SET no_quanto_pai_noivo = 'IGNORADO'", ModeloDe::Casamento, "pais_noivo",
         "Pai: IVO, brasileiro, falecido."},
        {"UPDATE CA_PAIS SET no_mae_noivo = 'DESCONHECIDA', nacional_mae_noivo = 'Brasileira'", ModeloDe::Casamento, "pais_noivo",
         "Pai: IVO, brasileiro, falecido. Mãe: DESCONHECIDA."},
        {"UPDATE NASCIMENTO SET no_cidade = ' ', no_estado = 'ES'", ModeloDe::Nascimento, "no_municipio", ""},
        {"UPDATE OBITO SET no_cidade_fale = '', uf_cidade_fale = 'ES'", ModeloDe::Obito, "municipio_obito", ""},
        {"UPDATE OBITO SET natural_pessoa = '', est_natural_pessoa = 'ES'", ModeloDe::Obito, "natural_falecido", ""},
        {"UPDATE E_TRANSCRICAO_OBITO SET no_pais_fale = '', local_falecimento = 'Hospital de Lisboa'", ModeloDe::TranscricaoObito,
         "local_falecimento", "Hospital de Lisboa"},
        {"UPDATE E_INTERDICAO SET QUALIFICACURADOR = 'RUI LIMA, brasileiro'", ModeloDe::Interdicao, "curador",
         "RUI LIMA, brasileiro"},
        {"UPDATE CA_COMPLEMENTO SET no_cartorio_fora = 'Ofício de Viana'", ModeloDe::Casamento, "faz_saber",
         "Faço saber que pretendem casar-se e apresentaram os documentos exigidos pelo artigo 1.525 do Código Civil, no processo "
         "de habilitação nº 102"},
        {"UPDATE CASAMENTO SET cd_tipo_cas = 3", ModeloDe::Casamento, "faz_saber",
         "Faço saber que pretendem casar-se, conforme edital recebido de Ofício de Viana"},
        {"UPDATE CASAMENTO SET cd_tipo_cas = 0, sexo2 = '0', nacionalidade_noiva = 'BRASILEIRA'", ModeloDe::Casamento, "noiva",
         ", brasileiro, solteiro, com domicílio em Serra - ES"},
        {"UPDATE CASAMENTO SET cd_tipo_cas = 1, dt_inscr_religioso = '2019-05-20'", ModeloDe::Casamento, "registrado_em",
         "vinte de maio de dois mil e dezenove"}, // of an earlier installation
        {"UPDATE CASAMENTO SET dt_inscr_religioso = '2019-05-10'", ModeloDe::Casamento, "marcado_para", "10 de maio de 2019"},
        {"UPDATE OBITO SET dt_falecimento = 'NI/05/2018', dt_nascimento = '02/03/19__'", ModeloDe::Obito, "dia",
         "05/2018 (dia não informado)"},
        {"UPDATE OBITO SET dt_falecimento = '15/IG/2018'", ModeloDe::Obito, "dia", "15/2018 (mês ignorado)"},
        {"UPDATE OBITO SET dt_falecimento = 'IG/IG/2018'", ModeloDe::Obito, "dia", "2018 (dia e mês ignorados)"},
        {"UPDATE OBITO SET nu_folha = '1'", ModeloDe::Obito, "dia_nascimento", "data ignorada"},
        {"UPDATE NA_DECLARANTE SET cd_declaracao = 5, no_nome_2 = 'PEDRO LIMA'", ModeloDe::Nascimento, "segunda_pessoa",
         "Por procuração outorgada a PEDRO LIMA."},
        {"UPDATE NA_DECLARANTE SET cd_pessoa = 0", ModeloDe::Nascimento, "declarante", "o próprio registrando"},
        {"UPDATE NA_DECLARANTE SET cd_pessoa = 12", ModeloDe::Nascimento, "declarante", "IDA SÁ (os pais)"},
        {"UPDATE NA_PAIS SET no_pai = 'RUI SÁ'", ModeloDe::Nascimento, "declarante", "RUI SÁ e IDA SÁ (os pais)"},
        {"SELECT 1", ModeloDe::Nascimento, "assina_outro_declarante", "IDA SÁ"},
        {"UPDATE NASCIMENTO SET nu_dn = 'Sentença Judicial '", ModeloDe::Nascimento, "declaracao_termo",
         "Registro sem Declaração de Nascido Vivo: sentença judicial"},
        {"UPDATE NASCIMENTO SET nu_dn = 'TESTEMUNHAS'", ModeloDe::Nascimento, "declaracao", "não há (testemunhas)"},
        {"UPDATE NASCIMENTO SET nu_dn = 'Adoção com segundo registro'", ModeloDe::Nascimento, "declaracao", "não há"},
        {"SELECT 1", ModeloDe::Nascimento, "declaracao_termo",
         "Registro sem Declaração de Nascido Vivo: adoção com segundo registro"},
        {"UPDATE CA_COMPLEMENTO SET cd_sep_bens_obri = 1, OBS_SEP_BENS_OBRI = 'Obrigatória conforme Artigo 1.641'",
         ModeloDe::Casamento, "regime", "Comunhão Parcial de Bens"}, // answered before the couple brought a deed
        {"UPDATE CASAMENTO SET regime_casamento = 'SEP. DE BENS'", ModeloDe::Casamento, "regime",
         "SEP. DE BENS, obrigatória, conforme Artigo 1.641"},
        {"UPDATE OBITO SET flag_desconhecido = '1'", ModeloDe::Obito, "residencia", ""}, // of an earlier installation
        {"UPDATE OBITO SET cidade_res_pessoa = '', ender_pessoa = 'Rua A, 1'", ModeloDe::Obito, "residencia", "Rua A, 1"},
    };
    for (const auto &caso : casos) {
        le(caso.mudanca);
        FontesModelo f;
        carregaRegistro(tipoModelo(caso.de), 52, f);
        EXPECT_EQ(MesclaLinhaModelo(QString("<%fxFrase(%1)%>").arg(caso.frase), f, Destino::Xml), caso.texto) << caso.mudanca;
    }
}

TEST_F(Escritorio, aMinorsPapersTellWhoConsents)
{
    for (const QString &sql : QString(registrosParaModelos).split(";\n", Qt::SkipEmptyParts)) le(sql);
    le("UPDATE CASAMENTO SET idade_noiva = 17 WHERE nu_sequencia = 52");
    le("UPDATE CA_PAIS SET no_pai_noiva = 'RUI SÁ', no_mae_noiva = 'EVA SÁ' WHERE nu_sequencia = 52");
    le("UPDATE CA_COMPLEMENTO SET no_tutor_noiva = 'IVO SÁ', doc_tutor_noiva = '123', no_juiz_noiva = 'MARIA PAZ', "
       "dt_neutra_noiva = '2019-04-03' WHERE nu_sequencia = 52"); // boxes that another answer has closed keep their texts
    const struct {
        const char *resposta, *termo, *pedido;
    } casos[] = {
        {"consenti_noiva = 1", "Apresentou consentimento dos pais.",
         "RUI SÁ e EVA SÁ, responsáveis legais por ANA SÁ, dão-lhe pleno consentimento para o casamento."},
        {"consenti_noiva = 3", "Apresentou consentimento do pai.",
         "RUI SÁ, responsável legal por ANA SÁ, dá-lhe pleno consentimento para o casamento."},
        {"consenti_noiva = 2", "Tutelada de IVO SÁ, documento 123. Apresentou consentimento.",
         "IVO SÁ, responsável legal por ANA SÁ, dá-lhe pleno consentimento para o casamento."},
        {"consenti_noiva = 0, supri_con_noiva = 1", "Apresentou alvará de suprimento de consentimento.", ""},
        {"consenti_noiva = 1, cd_emancipada = 1", "Emancipada legalmente, conforme documento nos autos.", ""},
        {"cd_emancipada = -1, consenti_noiva = -1, supri_con_noiva = -1, supri_idade_noiva = -1", "", ""}, // of age: not asked
        {"cd_emancipada = 0, consenti_noiva = 0, supri_con_noiva = 0, supri_idade_noiva = 1", "", ""},
    };
    const auto frase = [](const char *nome) {
        FontesModelo f;
        carregaRegistro(tipoModelo(ModeloDe::Casamento), 52, f);
        return MesclaLinhaModelo(QString("<%fxFrase(%1)%>").arg(nome), f, Destino::Xml);
    };
    for (const auto &caso : casos) {
        le(QString("UPDATE CA_COMPLEMENTO SET %1 WHERE nu_sequencia = 52").arg(caso.resposta));
        EXPECT_EQ(frase("capacidade_noiva"), caso.termo);
        EXPECT_EQ(frase("consente_noiva"), caso.pedido);
    }
    le("UPDATE CA_COMPLEMENTO SET consenti_noiva = 1, supri_idade_noiva = 0 WHERE nu_sequencia = 52");
    for (const auto &[pais, dequem, quem] : {std::tuple("no_pai_noiva = 'IGNORADO'", "da mãe", "EVA SÁ"),
                                             {"no_pai_noiva = ''", "da mãe", "EVA SÁ"},
                                             {"no_pai_noiva = 'RUI SÁ', mae_noiva_falecida = 2", "do pai", "RUI SÁ"},
                                             {"pai_noiva_falecido = 2", "dos pais", ""}}) { // nobody is known who could sign
        le(QString("UPDATE CA_PAIS SET %1 WHERE nu_sequencia = 52").arg(pais));
        EXPECT_EQ(frase("capacidade_noiva"), QString("Apresentou consentimento %1.").arg(dequem));
        EXPECT_EQ(frase("consente_noiva").section(',', 0, 0), quem);
    }
    le("UPDATE CASAMENTO SET estcivil_noiva = 'viúva' WHERE nu_sequencia = 52"); // whom her marriage has emancipated
    EXPECT_EQ(frase("capacidade_noiva"), "");
    le("UPDATE CASAMENTO SET estcivil_noiva = 'solteira' WHERE nu_sequencia = 52");
    le("UPDATE CA_COMPLEMENTO SET consenti_noiva = 0, supri_idade_noiva = 1 WHERE nu_sequencia = 52");
    le("UPDATE CASAMENTO SET idade_noiva = 15 WHERE nu_sequencia = 52");
    EXPECT_EQ(frase("capacidade_noiva"), "Apresentou alvará de suprimento de idade, dado em 03 de abril de 2019 por MARIA PAZ.");
    le("UPDATE CASAMENTO SET idade_noiva = 26 WHERE nu_sequencia = 52"); // the date was a slip, and is corrected
    le("UPDATE CA_COMPLEMENTO SET consenti_noiva = 1 WHERE nu_sequencia = 52");
    EXPECT_EQ(frase("capacidade_noiva") + frase("consente_noiva"), "");
}

TEST_F(Escritorio, noPaperCertifiesWhatHasNotHappened)
{
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_processo, no_noivo) VALUES (7, 31, 'RUI LIMA')");
    FontesModelo f;
    carregaRegistro(tipoModelo(ModeloDe::Casamento), 7, f);
    const QString pasta = pastaModelos() + tipoModelo(ModeloDe::Casamento).pasta;
    for (const char *modelo : {"Certidão de habilitação.rtf", "Certidão de casamento.rtf"})
        EXPECT_THROW(mesclaModelos({pasta + modelo}, f, 1, false), RecusaModelo) << modelo;
    le("UPDATE CASAMENTO SET dt_habilitacao = '2024-03-01', nu_registro = 5");
    FontesModelo realizado;
    carregaRegistro(tipoModelo(ModeloDe::Casamento), 7, realizado);
    for (const char *modelo : {"Certidão de habilitação.rtf", "Certidão de casamento.rtf"})
        EXPECT_NO_THROW(mesclaModelos({pasta + modelo}, realizado, 1, false)) << modelo;
}
