#include "core/Functions.h"
#include "core/mdFuncoes.h"
#include "core/records/listas.h"
#include "core/records/sinais.h"
#include "exports/national_centre/RegistroCRC.h"
#include "platform/ctlData.h"

using enum RegistroCRC::Letras;

// The centre's words for the positions of the death window's lists.
static const QStringList sexos = {"I", "M", "F"};
static const QStringList cores = {"BRANCA", "PRETA", "IGNORADA", "IGNORADA", "PRETA", "PARDA", "AMARELA"};
static const QStringList estadosCivis = {"IGNORADO", "CASADO", "OUTROS", "DIVORCIADO", "VIUVO", "SOLTEIRO", "SEPARADO"};
static const QStringList naoSimIgnorado = {"N", "S", "I"};
static const QStringList locais = {"HOSPITAL", "VIA_PUBLICA", "DOMICILIO", "OUTRO", "OUTROS_SERVICOS_SAUDE", "IGNORADO", "OUTRO"};
static const QStringList tiposDeMorte = {"IGNORADA", "NATURAL", "VIOLENTA"};

static void escreveIdentidade(Xml &xml, const RegistroCRC &registro)
{
    const QString desconhecido = registro["flag_desconhecido"];
    xml.poe("FLAGDESCONHECIDO", desconhecido.isEmpty() || desconhecido == "1" ? "S" : desconhecido);
    xml.poe("NOMEFALECIDO", registro.nomeSeHa("no_pessoa", Maiusculas));
    xml.poe("CPFFALECIDO", registro.semBrancos("nu_cpf"));
    xml.poe("MATRICULA", registro.semBrancos("nu_matriculaCNJ"));
    xml.poe("DATAREGISTRO", registro.data("dt_cadastro"));
    xml.poe("NOMEPAI", registro.nomeSeHa("no_pai", Maiusculas));
    xml.poe("CPFPAI");
    xml.poe("SEXOPAI", "M");
    xml.poe("NOMEMAE", registro.nomeSeHa("no_mae", Maiusculas));
    xml.poe("CPFMAE");
    xml.poe("SEXOMAE", "F");
}

/// Only of somebody without a birth date, and only in years: the centre would read "3 days" as three years.
static QString idadeEmAnos(const RegistroCRC &registro)
{
    const qint64 idade = Functions::Valor(registro["idade_pessoa"]);
    const bool conta =
        registro["dt_nascimento"].isEmpty() && idade > 0 && Ob::emAnos(Ob::TipoIdade(registro.codigo("tipo_idade")));
    return conta ? QString::number(idade) : QString();
}

static void escreveOcupacao(Xml &xml, const RegistroCRC &registro)
{
    QString codigo = registro["cd_profissao_pessoa"];
    if (codigo.isEmpty() && registro.nulo("no_profissao")) return;
    if (codigo.isEmpty()) codigo = registro.ocupacao("no_profissao");
    xml.poe("CODIGOOCUPACAOSDC", codigo.isEmpty() ? "-2" : codigo);
}

static void escrevePessoa(Xml &xml, const RegistroCRC &registro)
{
    xml.poe("SEXO", sexos.value(registro.codigo("cd_sexo"), "I"));
    xml.poe("CORPELE", cores.value(registro.codigo("no_cor"), "IGNORADA"));
    xml.poe("ESTADOCIVIL", estadosCivis.value(registro.codigo("est_civil_pessoa"), "IGNORADO"));
    xml.poe("DATANASCIMENTOFALECIDO", registro["dt_nascimento"]);
    const QString idade = idadeEmAnos(registro);
    xml.poe("IDADE", idade);
    xml.poe("IDADE_DIAS_MESES_ANOS", idade.isEmpty() ? "" : "A");
    const int eleitor = registro.codigo("cd_eleitor");
    xml.poe("ELEITOR", eleitor < 0 ? "I" : naoSimIgnorado.value(eleitor, "N"));
    xml.poe("POSSUIBENS", naoSimIgnorado.value(registro.codigo("deixou_bens"), "I"));
    escreveOcupacao(xml, registro);
    const QString natural = registro.municipio("natural_pessoa", "est_natural_pessoa");
    xml.poe("PAISNASCIMENTO", brasilSeAchado(natural));
    xml.poe("NACIONALIDADE", brasilSeAchado(natural));
    xml.poe("CODIGOIBGEMUNNATURALIDADE", natural);
    xml.poe("TEXTOLIVREMUNICIPIONAT", natural.isEmpty() && !registro.alteracao ? "IGNORADO" : "");
    xml.poe("CODIGOIBGEMUNLOGRADOURO", registro.municipio("cidade_res_pessoa", "estado_res_pessoa"));
    xml.poe("DOMICILIOESTRANGEIROFALECIDO");
    xml.poe("LOGRADOURO", mdFuncoes::LimpaNomeCRC(registro["ender_pessoa"].toUpper(), false));
    xml.vazios({"NUMEROLOGRADOURO", "COMPLEMENTOLOGRADOURO", "BAIRRO"});
}

static void escreveBeneficios(Xml &xml, const RegistroCRC &registro)
{
    const auto escreve = [&](const QString &indice, const QString &numero) {
        xml.abre("BENEFICIOS_PREVIDENCIARIOS");
        xml.poe("INDICEREGISTRO", indice);
        xml.poe("NUMEROBENEFICIO", numero);
        xml.fecha("BENEFICIOS_PREVIDENCIARIOS");
    };
    bool algum = false;
    for (const char *coluna : {"nu_benef_inss", "nu_benef_inss_2", "nu_benef_inss_3"}) {
        if (registro[coluna].isEmpty()) continue;
        escreve(registro["chave"], registro.limpo(coluna));
        algum = true;
    }
    if (!algum) escreve({}, {});
}

static void escreveDocumentos(Xml &xml, const RegistroCRC &registro)
{
    static const std::pair<const char *, const char *> fontes[] = {{"nu_pis_pasep", "NIT"},
                                                                   {"nu_reservista", "CERT_DE_RESERVISTA"},
                                                                   {"nu_rg", "RG"},
                                                                   {"nu_tit_eleitoral", "TITULO_DE_ELEITOR"}};
    bool algum = false;
    for (const auto &[coluna, tipo] : fontes) {
        DocumentoCRC documento{registro["chave"], "FALECIDO", tipo, registro.limpo(coluna)};
        if (documento.numero.isEmpty() || documento.numero != mdFuncoes::SoNumeros(documento.numero)) continue;
        if (documento.tipo == "RG") {
            documento.uf = registro.limpo("uf_rg");
            documento.comUf = !registro.nulo("uf_rg");
        }
        escreveDocumento(xml, documento);
        algum = true;
    }
    if (!algum) escreveDocumento(xml, {.dono = "FALECIDO"});

    constexpr int menorDocumento = 3;
    if (!registro.alteracao && registro.linha.valor("nu_documento").toString().size() >= menorDocumento)
        escreveDocumento(xml, {registro["chave"], "DECLARANTE", "NAO_IDENTIFICADO", registro.limpo("nu_documento")});
}

static void escreveMorte(Xml &xml, const RegistroCRC &registro)
{
    xml.poe("TIPOLOCALOBITO", locais.value(registro.codigo("cd_local_falecimento"), "IGNORADO"));
    xml.poe("TIPOMORTE", tiposDeMorte.value(registro.codigo("cd_causa_morte"), "IGNORADA"));
    if (!registro.alteracao) {
        if (registro["nu_guia"].isEmpty() || !motivoSemDeclaracao(registro["nu_guia"]).isEmpty())
            xml.poe("NUMDECLARACAOOBITOIGNORADA", "S");
        else
            xml.poe("NUMDECLARACAOOBITO", registro.limpo("nu_guia").remove(' '));
    }
    xml.poe("CODIGOIBGEMUNLOGRADOUROOBITO", registro.municipio("no_cidade_fale", "uf_cidade_fale"));
    xml.poe("ENDERECOLOCALOBITOESTRANGEIRO");
    xml.poe("LOGRADOUROOBITO", registro.limpo("local_falecimento"));
    xml.vazios({"NUMEROLOGRADOUROOBITO", "COMPLEMENTOLOGRADOUROOBITO", "BAIRROOBITO", "CAUSAMORTEANTECEDENTES_A",
                "CAUSAMORTEANTECEDENTES_B", "CAUSAMORTEANTECEDENTES_C", "CAUSAMORTEANTECEDENTES_D", "CAUSAMORTEOUTRASCOND_A",
                "CAUSAMORTEOUTRASCOND_B"});
    xml.poe("LUGARFALECIMENTO", registro.limpo("local_falecimento"));
    xml.poe("LUGARSEPULTAMENTOCEMITERIO", registro.limpo("local_sepultamento"));
    xml.vazios({"NOMEATESTANTEPRIMARIO", "CRMATESTANTEPRIMARIO", "NOMEATESTANTESECUNDARIO", "CRMATESTANTESECUNDARIO"});
}

static void escreveObito(Xml &xml, const RegistroCRC &registro)
{
    escreveIdentidade(xml, registro);
    xml.poe("DATAOBITO", registro["dt_falecimento"]);
    xml.poe("HORAOBITO", registro.limpo("hora_falecimento"));
    escrevePessoa(xml, registro);
    escreveBeneficios(xml, registro);
    escreveDocumentos(xml, registro);
    escreveMorte(xml, registro);
    xml.poe("NOMEDECLARANTE", registro.nomeSeHa("no_declarante", Maiusculas));
    xml.vazios({"CPFDECLARANTE", "ORGAOEMISSOREXTERIOR", "INFORMACOESCONSULADO"});
    xml.poe("OBSERVACOES", registro.limpo("obs"));
}

static bool obitoIncompleto(const RegistroCRC &registro)
{
    return semLugar(registro, "nu_registro") || !registro.informado("no_pessoa") || !registro.informado("no_mae") ||
           !leData(registro.data("dt_cadastro")).isValid();
}

const LivroCRC obitosCRC{
    .sigla = "OB",
    .assunto = "OBITO",
    .movimento = "MOVIMENTOOBITOTO",
    .tabela = "OBITO",
    .chave = "ID",
    .juncoes = "LEFT JOIN OB_PAIS USING (ID) LEFT JOIN OB_DECLARANTE USING (ID) LEFT JOIN OB_ELEITOR USING (ID) "
               "LEFT JOIN OB_MOTIVO_MORTE USING (ID)",
    .colunas = "OBITO.*, no_pai, no_mae, no_declarante, nu_documento, nu_tit_eleitoral, cd_causa_morte",
    .data = "dt_cadastro",
    .condicao = "TRUE",
    .ordem = "no_pessoa COLLATE PT",
    .situacao = "cd_situacao",
    .escreve = escreveObito,
    .incompleto = obitoIncompleto,
    .colunasErro = "nu_registro, nu_livro, nu_folha, nu_matriculaCNJ, no_pessoa, no_mae, dt_falecimento, dt_cadastro",
    .ordemErro = "nu_livro, nu_registro, dt_cadastro",
};
