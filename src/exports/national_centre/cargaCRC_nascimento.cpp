#include "core/Functions.h"
#include "core/mdFuncoes.h"
#include "core/records/codigos.h"
#include "exports/national_centre/RegistroCRC.h"
#include "platform/ctlData.h"

enum class Genitor { Mae = 1, Pai = 2 }; ///< the centre's index of filiation

static void escreveNome(Xml &xml, const RegistroCRC &genitor, Genitor qual)
{
    const bool mae = qual == Genitor::Mae;
    if (!genitor["no_%"].isEmpty()) {
        xml.poe("NOME", genitor.nome("no_%", mae && !genitor.alteracao ? RegistroCRC::ComoGuardadas : RegistroCRC::Maiusculas));
        xml.poe("SEXO", mae ? "F" : "M");
    } else if (!mae) {
        xml.poe("NOME", genitor["no_mae"].isEmpty() ? "NOMES INEXISTENTES" : "");
    }
}

static void escreveEndereco(Xml &xml, const RegistroCRC &genitor, Genitor qual)
{
    const bool semCidade = genitor["no_cidade_ender_%"].isEmpty() || genitor["no_uf_ender_%"].isEmpty();
    const QString municipio = genitor.municipio("no_cidade_ender_%", "no_uf_ender_%");
    if (!municipio.isEmpty() || (semCidade && qual == Genitor::Mae)) xml.poe("CODIGOIBGEMUNLOGRADOURO", municipio);
    QString rua = genitor["no_ender_%"];
    if (!rua.isEmpty()) xml.poe("LOGRADOURO", mdFuncoes::LimpaNomeCRC(rua.remove(u'º'), false));
    xml.vazios({"NUMEROLOGRADOURO", "COMPLEMENTOLOGRADOURO", "BAIRRO"});
}

static void escreveNaturalidade(Xml &xml, const RegistroCRC &genitor)
{
    const bool semCidade = genitor["no_natural_%"].isEmpty() || genitor["no_estado_%"].isEmpty();
    const QString municipio = genitor.municipio("no_natural_%", "no_estado_%");
    if (!municipio.isEmpty()) {
        xml.poe("NACIONALIDADE", brasilSeAchado(municipio));
        xml.poe("CODIGOIBGEMUNNATURALIDADE", municipio);
        if (genitor.alteracao) xml.poe("TEXTOLIVREMUNICIPIONAT");
    } else if (!genitor.alteracao || !semCidade) {
        xml.poe("TEXTOLIVREMUNICIPIONAT", "IGNORADO");
    }
}

static void escreveFiliacao(Xml &xml, const RegistroCRC &nascimento, Genitor qual)
{
    const RegistroCRC genitor = nascimento.de(qual == Genitor::Mae ? "mae" : "pai");
    xml.abre("FILIACAONASCIMENTO");
    xml.poe("INDICEREGISTRO", genitor["chave"]);
    xml.poe("INDICEFILIACAO", QString::number(int(qual)));
    escreveNome(xml, genitor, qual);
    xml.poe("CPF");
    xml.poe("DATANASCIMENTO", genitor.data("dt_nasci_%"));
    const qint64 idade = Functions::Valor(genitor["nu_idade_%"]);
    xml.poe("IDADE", idade > 0 ? QString::number(idade) : "");
    xml.poe("IDADE_DIAS_MESES_ANOS", idade > 0 ? "A" : "");
    escreveEndereco(xml, genitor, qual);
    escreveNaturalidade(xml, genitor);
    QString ocupacao = genitor["cd_profiss_%"];
    if (ocupacao.isEmpty() || ocupacao == "-2") ocupacao = genitor.ocupacao("no_profiss_%");
    if (!ocupacao.isEmpty()) xml.poe("CODIGOOCUPACAOSDC", ocupacao);
    xml.fecha("FILIACAONASCIMENTO");
}

static QString localDoParto(int tipo)
{
    constexpr int hospital = 1; // the positions behind it are other known places
    if (tipo == hospital) return "UNIDADE_SAUDE";
    return tipo > hospital ? "FORA_UNIDADE_SAUDE" : "IGNORADO";
}

static QString horaDoParto(const QString &guardada)
{
    const QTime hora = QTime::fromString(guardada.section(':', 0, 1), "H:mm");
    return hora.isValid() ? hora.toString("HH:mm") : guardada;
}

static void escreveNascimento(Xml &xml, const RegistroCRC &registro)
{
    constexpr int antesDosDigitos = 36; // of the registration number with its blanks
    xml.poe("NOMEREGISTRADO", registro.nome("no_pessoa", RegistroCRC::Maiusculas));
    xml.poe("CPFREGISTRADO", registro.linha.valor("nu_cpf").toString());
    xml.poe("MATRICULA", registro.semBrancos("nu_matriculaCNJ"));
    xml.poe("DATAREGISTRO", registro.data("dt_registro"));
    xml.poe("DNV", registro["nu_matriculaCNJ"].mid(antesDosDigitos, 2));
    if (!registro.nulo("dt_nascimento")) xml.poe("DATANASCIMENTO", registro["dt_nascimento"]);
    if (!registro.nulo("ho_nascimento")) xml.poe("HORANASCIMENTO", horaDoParto(registro["ho_nascimento"]));
    xml.poe("LOCALNASCIMENTO", localDoParto(registro.codigo("cd_tipo_local")));
    const auto sexo = SexoNoRegistro(registro.codigo("cd_sexo"));
    const QString letra = sexo == SexoNoRegistro::Masculino ? "M" : "F";
    xml.poe("SEXO", sexo == SexoNoRegistro::Nenhum ? "" : letra);
    const bool gemeo = registro.codigo("cd_gemeo") > 0;
    xml.poe("POSSUIGEMEOS", gemeo ? "S" : "N");
    if (!registro.nulo("cd_gemeo")) xml.poe("NUMEROGEMEOS", gemeo ? registro["cd_gemeo"] : "");

    const QString municipio = registro.municipio("no_cidade", "no_estado");
    if (!registro["no_cidade"].isEmpty() && !registro["no_estado"].isEmpty()) xml.poe("CODIGOIBGEMUNNASCIMENTO", municipio);
    xml.poe("PAISNASCIMENTO", brasilSeAchado(municipio));
    xml.poe("NACIONALIDADE", brasilSeAchado(municipio));
    xml.poe("TEXTONACIONALIDADEESTRANGEIRO");

    escreveFiliacao(xml, registro, Genitor::Mae);
    if (registro.alteracao || !registro["no_pai"].isEmpty()) escreveFiliacao(xml, registro, Genitor::Pai);
    escreveDocumento(xml, {.dono = "FILIACAO_NASCIMENTO", .comFiliacao = true});
    if (!registro.alteracao) xml.vazios({"ORGAOEMISSOREXTERIOR", "INFORMACOESCONSULADO"});
    xml.poe("OBSERVACOES");
}

static bool nascimentoIncompleto(const RegistroCRC &registro)
{
    return semLugar(registro, "cd_registro") || !registro.informado("no_pessoa") || !registro.informado("no_mae") ||
           registro["dt_nascimento"].isEmpty() || !leData(registro.data("dt_registro")).isValid();
}

const LivroCRC nascimentosCRC{
    .sigla = "NA",
    .assunto = "NASCIMENTO",
    .movimento = "MOVIMENTONASCIMENTOTN",
    .tabela = "NASCIMENTO",
    .chave = "ID",
    .juncoes = "LEFT JOIN NA_PAIS USING (ID)",
    .colunas = "cd_registro, nu_livro, nu_folha, nu_matriculaCNJ, no_pessoa, nu_cpf, dt_registro, dt_nascimento, ho_nascimento, "
               "cd_tipo_local, cd_sexo, cd_gemeo, no_cidade, no_estado, cod_alteracao_crc, "
               "no_mae, dt_nasci_mae, nu_idade_mae, no_cidade_ender_mae, no_uf_ender_mae, no_ender_mae, no_natural_mae, "
               "no_estado_mae, cd_profiss_mae, no_profiss_mae, "
               "no_pai, dt_nasci_pai, nu_idade_pai, no_cidade_ender_pai, no_uf_ender_pai, no_ender_pai, no_natural_pai, "
               "no_estado_pai, cd_profiss_pai, no_profiss_pai",
    .data = "dt_registro",
    .condicao = "TRUE",
    .ordem = "no_pessoa COLLATE PT",
    .situacao = "cd_situacao",
    .escreve = escreveNascimento,
    .incompleto = nascimentoIncompleto,
    .colunasErro = "cd_registro, nu_livro, nu_folha, nu_matriculaCNJ, no_pessoa, no_mae, dt_nascimento, dt_registro",
    .ordemErro = "nu_livro, cd_registro, nu_folha, dt_registro",
};
