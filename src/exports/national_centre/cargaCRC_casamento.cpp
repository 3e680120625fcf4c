#include "core/Functions.h"
#include "core/mdFuncoes.h"
#include "core/records/codigos.h"
#include "core/records/diasDoCasamento.h"
#include "core/records/observacoes.h"
#include "exports/national_centre/RegistroCRC.h"
#include "platform/ctlData.h"

enum class Conjuge { Noivo = 1, Noiva = 2 }; ///< ends the names of the spouse's elements

static QString nomeDeCasado(const RegistroCRC &registro, Conjuge qual)
{
    QString nome = registro[qual == Conjuge::Noivo ? "no_noivo_casado" : "no_noiva_casada"];
    if (nome.isEmpty()) return {};
    return mdFuncoes::LimpaNomeCRC(nome.remove('(').remove(')'), qual == Conjuge::Noivo);
}

static void escreveConjuge(Xml &xml, const RegistroCRC &casamento, Conjuge qual)
{
    using enum RegistroCRC::Letras;
    const bool noivo = qual == Conjuge::Noivo;
    const RegistroCRC registro = casamento.de(noivo ? "noivo" : "noiva");
    const auto poe = [&](const char *elemento, const QString &valor = {}) {
        xml.poe(elemento + QString::number(int(qual)), valor);
    };

    poe("NOMECONJUGE", registro.nome("no_%", noivo && registro.alteracao ? ComoGuardadas : Maiusculas));
    poe("NOVONOMECONJUGE", nomeDeCasado(registro, qual));
    poe("CPFCONJUGE");
    poe("SEXOCONJUGE", QStringList{"M", "F"}.value(registro.codigo(noivo ? "sexo1" : "sexo2"), "I"));
    poe("DATANASCIMENTOCONJUGE", registro.data("dt_nasc_%"));
    poe("NOMEPAICONJUGE", registro.nomeSeHa("no_pai_%", noivo ? ComoGuardadas : Maiusculas));
    if (!registro["no_pai_%"].isEmpty()) poe("SEXOPAICONJUGE", "M");
    poe("NOMEMAECONJUGE", registro.nomeSeHa("no_mae_%", noivo ? ComoGuardadas : Maiusculas));
    if (!registro["no_mae_%"].isEmpty()) poe("SEXOMAECONJUGE", "F");
    poe("CODIGOOCUPACAOSDCCONJUGE", registro["profissao_%"].isEmpty() ? "true" : registro.ocupacao("profissao_%"));
    const QString natural = registro.municipio("naturalidade_%", "uf_natural_%");
    poe("PAISNASCIMENTOCONJUGE", brasilSeAchado(natural));
    poe("NACIONALIDADECONJUGE", brasilSeAchado(natural));
    poe("CODIGOIBGEMUNNATCONJUGE", natural);
    poe("TEXTOLIVREMUNNATCONJUGE");
    poe("CODIGOIBGEMUNLOGRADOURO", registro.municipio("cidade_res_%", "estado_res_%"));
    poe("DOMICILIOESTRANGEIRO");
}

static QString codigoDoRegime(const QString &regime)
{
    struct Regra {
        const char *palavra, *outra, *codigo;
    };
    static const Regra regras[] = {{"COMUN", "PARCIAL", "COMUNHAO_PARCIAL"},
                                   {"COMUN", "UNIVERSAL", "COMUNHAO_UNIVERSAL"},
                                   {"PARTICIP", "FINAL", "PARTICIPACAO_FINAL_AQUESTROS"},
                                   {"SEPARA", "BENS", "SEPARACAO_BENS"}};
    const QString texto = regime.toUpper();
    for (const Regra &regra : regras)
        if (texto.contains(regra.palavra) && texto.contains(regra.outra)) return regra.codigo;
    return "OUTROS";
}

static void escreveCasamento(Xml &xml, const RegistroCRC &registro)
{
    escreveConjuge(xml, registro, Conjuge::Noivo);
    escreveConjuge(xml, registro, Conjuge::Noiva);
    xml.poe("MATRICULA", registro.semBrancos("nu_matriculaCNJ"));
    const auto dia = [&](DiaDoCasamento qual) { return registro.data(colunaDoDia(qual, registro.linha, "dt_casamento")); };
    const bool doProcesso = registro.alteracao && !registro.nulo("dt_processo"); // a marriage copied from an old book has none
    xml.poe("DATAREGISTRO", doProcesso ? registro.data("dt_processo") : dia(DiaDoCasamento::Registro));
    xml.poe("DATACASAMENTO", dia(DiaDoCasamento::Celebracao));
    xml.poe("REGIMECASAMENTO", codigoDoRegime(registro["regime_casamento"]));
    escreveDocumento(xml, {.dono = "CONJUGE1"});
    escreveDocumento(xml, {.dono = "CONJUGE2"});
    xml.vazios({"ORGAOEMISSOREXTERIOR", "INFORMACOESCONSULADO"});
    xml.poe("OBSERVACOES", observacoesDoCasamento([&](const char *coluna) { return registro.linha.valor(coluna).toString(); }));
}

static bool casamentoIncompleto(const RegistroCRC &registro)
{
    const auto tipo = TipoCasamento(registro.codigo("cd_tipo_cas"));
    if (tipo == TipoCasamento::EditalDeFora) return false; // only its banns were published here
    return semLugar(registro, "nu_registro") || !registro.informado("no_noivo") || !registro.informado("no_noiva") ||
           registro["sexo1"].isEmpty() || registro["sexo2"].isEmpty() || !leData(registro.data("dt_casamento")).isValid() ||
           tipo < TipoCasamento::Civil;
}

const LivroCRC casamentosCRC{
    .sigla = "CA",
    .assunto = "CASAMENTO",
    .movimento = "MOVIMENTOCASAMENTOTC",
    .tabela = "CASAMENTO",
    .chave = "nu_sequencia",
    .juncoes = "LEFT JOIN CA_PAIS USING (nu_sequencia) LEFT JOIN CA_COMPLEMENTO USING (nu_sequencia)",
    .colunas =
        "nu_registro, nu_livro, nu_folha, nu_matriculaCNJ, cd_tipo_cas, dt_casamento, dt_inscr_religioso, dt_processo, "
        "regime_casamento, "
        "cod_alteracao_crc, no_obs, no_observacao, no_observacao_2, no_observacao_3, no_observacao_4, no_observacao_5, "
        "no_noivo, no_noivo_casado, sexo1, dt_nasc_noivo, no_pai_noivo, no_mae_noivo, profissao_noivo, naturalidade_noivo, "
        "uf_natural_noivo, cidade_res_noivo, estado_res_noivo, "
        "no_noiva, no_noiva_casada, sexo2, dt_nasc_noiva, no_pai_noiva, no_mae_noiva, profissao_noiva, naturalidade_noiva, "
        "uf_natural_noiva, cidade_res_noiva, estado_res_noiva",
    .data = "dt_casamento",
    .condicao = "+nu_registro > 0", // the plus keeps SQLite on the date's index
    .ordem = "no_noivo COLLATE PT",
    .situacao = "cd_situacao_termo",
    .escreve = escreveCasamento,
    .incompleto = casamentoIncompleto,
    .colunasErro = "nu_registro, nu_livro, nu_folha, nu_matriculaCNJ, no_noivo, no_noiva, dt_casamento, sexo1, sexo2",
    .ordemErro = "nu_registro, nu_livro, nu_folha, dt_casamento",
};
