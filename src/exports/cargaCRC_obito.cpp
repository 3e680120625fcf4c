#include "core/Functions.h"
#include "core/mdFuncoes.h"
#include "death/listas.h"
#include "exports/RegistroCRC.h"
#include "platform/ctlData.h"

using enum RegistroCRC::Letras;

// The centre's words for the positions of the death window's lists.
static const QStringList sexos = {"I", "M", "F"};
static const QStringList cores = {"BRANCA", "PRETA", "IGNORADA", "IGNORADA", "PRETA", "PARDA", "AMARELA"};
static const QStringList estadosCivis = {"IGNORADO", "CASADO", "OUTROS", "DIVORCIADO", "VIUVO", "SOLTEIRO", "SEPARADO"};
static const QStringList naoSimIgnorado = {"N", "S", "I"};
static const QStringList locais = {"HOSPITAL", "VIA_PUBLICA", "DOMICILIO", "OUTRO", "OUTROS_SERVICOS_SAUDE", "IGNORADO", "OUTRO"};
static const QStringList tiposDeMorte = {"IGNORADA", "NATURAL", "VIOLENTA"};

static void escreveIdentidade(Xml &xml, const RegistroCRC &r)
{
    const QString desconhecido = r["flag_desconhecido"];
    xml.poe("FLAGDESCONHECIDO", desconhecido.isEmpty() || desconhecido == "1" ? "S" : desconhecido);
    xml.poe("NOMEFALECIDO", r.nomeSeHa("no_pessoa", Maiusculas));
    xml.poe("CPFFALECIDO", r.semBrancos("nu_cpf"));
    xml.poe("MATRICULA", r.semBrancos("nu_matriculaCNJ"));
    xml.poe("DATAREGISTRO", r.data("dt_cadastro"));
    xml.poe("NOMEPAI", r.nomeSeHa("no_pai", Maiusculas));
    xml.poe("CPFPAI");
    xml.poe("SEXOPAI", "M");
    xml.poe("NOMEMAE", r.nomeSeHa("no_mae", Maiusculas));
    xml.poe("CPFMAE");
    xml.poe("SEXOMAE", "F");
}

/// Only of somebody without a birth date, and only in years: the centre would read "3 days" as three years.
static QString idadeEmAnos(const RegistroCRC &r)
{
    const qint64 idade = Functions::Valor(r["idade_pessoa"]);
    const bool conta = r["dt_nascimento"].isEmpty() && idade > 0 && Ob::emAnos(Ob::TipoIdade(r.codigo("tipo_idade")));
    return conta ? QString::number(idade) : QString();
}

static void escreveOcupacao(Xml &xml, const RegistroCRC &r)
{
    QString codigo = r["cd_profissao_pessoa"];
    if (codigo.isEmpty() && r.nulo("no_profissao")) return;
    if (codigo.isEmpty()) codigo = r.ocupacao("no_profissao");
    xml.poe("CODIGOOCUPACAOSDC", codigo.isEmpty() ? "-2" : codigo);
}

static void escrevePessoa(Xml &xml, const RegistroCRC &r)
{
    xml.poe("SEXO", sexos.value(r.codigo("cd_sexo"), "I"));
    xml.poe("CORPELE", cores.value(r.codigo("no_cor"), "IGNORADA"));
    xml.poe("ESTADOCIVIL", estadosCivis.value(r.codigo("est_civil_pessoa"), "IGNORADO"));
    xml.poe("DATANASCIMENTOFALECIDO", r["dt_nascimento"]);
    const QString idade = idadeEmAnos(r);
    xml.poe("IDADE", idade);
    xml.poe("IDADE_DIAS_MESES_ANOS", idade.isEmpty() ? "" : "A");
    xml.poe("ELEITOR", r.nulo("cd_eleitor") ? "I" : naoSimIgnorado.value(r.codigo("cd_eleitor"), "N"));
    xml.poe("POSSUIBENS", naoSimIgnorado.value(r.codigo("deixou_bens"), "I"));
    escreveOcupacao(xml, r);
    const QString natural = r.municipio("natural_pessoa", "est_natural_pessoa");
    xml.poe("PAISNASCIMENTO", brasilSeAchado(natural));
    xml.poe("NACIONALIDADE", brasilSeAchado(natural));
    xml.poe("CODIGOIBGEMUNNATURALIDADE", natural);
    xml.poe("TEXTOLIVREMUNICIPIONAT", natural.isEmpty() && !r.alteracao ? "IGNORADO" : "");
    xml.poe("CODIGOIBGEMUNLOGRADOURO", r.municipio("cidade_res_pessoa", "estado_res_pessoa"));
    xml.poe("DOMICILIOESTRANGEIROFALECIDO");
    xml.poe("LOGRADOURO", mdFuncoes::LimpaNomeCRC(r["ender_pessoa"].toUpper(), false));
    xml.vazios({"NUMEROLOGRADOURO", "COMPLEMENTOLOGRADOURO", "BAIRRO"});
}

static void escreveBeneficios(Xml &xml, const RegistroCRC &r)
{
    const auto escreve = [&](const QString &indice, const QString &numero) {
        xml.abre("BENEFICIOS_PREVIDENCIARIOS");
        xml.poe("INDICEREGISTRO", indice);
        xml.poe("NUMEROBENEFICIO", numero);
        xml.fecha("BENEFICIOS_PREVIDENCIARIOS");
    };
    bool algum = false;
    for (const char *coluna : {"nu_benef_inss", "nu_benef_inss_2", "nu_benef_inss_3"}) {
        if (r[coluna].isEmpty()) continue;
        escreve(r["chave"], r.limpo(coluna));
        algum = true;
    }
    if (!algum) escreve({}, {});
}

static void escreveDocumentos(Xml &xml, const RegistroCRC &r)
{
    static const std::pair<const char *, const char *> fontes[] = {{"nu_pis_pasep", "NIT"},
                                                                   {"nu_reservista", "CERT_DE_RESERVISTA"},
                                                                   {"nu_rg", "RG"},
                                                                   {"nu_tit_eleitoral", "TITULO_DE_ELEITOR"}};
    bool algum = false;
    for (const auto &[coluna, tipo] : fontes) {
        DocumentoCRC documento{r["chave"], "FALECIDO", tipo, r.limpo(coluna)};
        if (documento.numero.isEmpty() || documento.numero != mdFuncoes::SoNumeros(documento.numero)) continue;
        if (documento.tipo == "RG") {
            documento.uf = r.limpo("uf_rg");
            documento.comUf = !r.nulo("uf_rg");
        }
        escreveDocumento(xml, documento);
        algum = true;
    }
    if (!algum) escreveDocumento(xml, {.dono = "FALECIDO"});

    constexpr int menorDocumento = 3;
    if (!r.alteracao && r.linha.valor("nu_documento").toString().size() >= menorDocumento)
        escreveDocumento(xml, {r["chave"], "DECLARANTE", "NAO_IDENTIFICADO", r.limpo("nu_documento")});
}

static void escreveMorte(Xml &xml, const RegistroCRC &r)
{
    xml.poe("TIPOLOCALOBITO", locais.value(r.codigo("cd_local_falecimento"), "IGNORADO"));
    xml.poe("TIPOMORTE", tiposDeMorte.value(r.codigo("cd_causa_morte"), "IGNORADA"));
    if (!r.alteracao) {
        if (r["nu_guia"].isEmpty())
            xml.poe("NUMDECLARACAOOBITOIGNORADA", "S");
        else
            xml.poe("NUMDECLARACAOOBITO", r.limpo("nu_guia").remove(' '));
    }
    xml.poe("CODIGOIBGEMUNLOGRADOUROOBITO", r.municipio("no_cidade_fale", "uf_cidade_fale"));
    xml.poe("ENDERECOLOCALOBITOESTRANGEIRO");
    xml.poe("LOGRADOUROOBITO", r.limpo("local_falecimento"));
    xml.vazios({"NUMEROLOGRADOUROOBITO", "COMPLEMENTOLOGRADOUROOBITO", "BAIRROOBITO", "CAUSAMORTEANTECEDENTES_A",
                "CAUSAMORTEANTECEDENTES_B", "CAUSAMORTEANTECEDENTES_C", "CAUSAMORTEANTECEDENTES_D", "CAUSAMORTEOUTRASCOND_A",
                "CAUSAMORTEOUTRASCOND_B"});
    xml.poe("LUGARFALECIMENTO", r.limpo("local_falecimento"));
    xml.poe("LUGARSEPULTAMENTOCEMITERIO", r.limpo("local_sepultamento"));
    xml.vazios({"NOMEATESTANTEPRIMARIO", "CRMATESTANTEPRIMARIO", "NOMEATESTANTESECUNDARIO", "CRMATESTANTESECUNDARIO"});
}

static void escreveObito(Xml &xml, const RegistroCRC &r)
{
    escreveIdentidade(xml, r);
    xml.poe("DATAOBITO", r["dt_falecimento"]);
    xml.poe("HORAOBITO", r.limpo("hora_falecimento"));
    escrevePessoa(xml, r);
    escreveBeneficios(xml, r);
    escreveDocumentos(xml, r);
    escreveMorte(xml, r);
    xml.poe("NOMEDECLARANTE", r.nomeSeHa("no_declarante", Maiusculas));
    xml.vazios({"CPFDECLARANTE", "ORGAOEMISSOREXTERIOR", "INFORMACOESCONSULADO"});
    xml.poe("OBSERVACOES", r.limpo("obs"));
}

static bool obitoIncompleto(const RegistroCRC &r)
{
    return semLugar(r, "nu_registro") || r["no_pessoa"].isEmpty() || r["no_mae"].isEmpty() ||
           !leData(r.data("dt_cadastro")).isValid();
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
    .escreve = escreveObito,
    .incompleto = obitoIncompleto,
    .colunasErro = "nu_registro, nu_livro, nu_folha, nu_matriculaCNJ, no_pessoa, no_mae, dt_falecimento, dt_cadastro",
    .ordemErro = "nu_livro, nu_registro, dt_cadastro",
};
