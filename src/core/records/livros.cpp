#include "core/records/livros.h"

const LivroRegistro &livroNascimentos()
{
    static const LivroRegistro livro{
        .banco = Banco::NA,
        .chave = "ID",
        .termo = "cd_registro",
        .situacao = "cd_situacao",
        .data = "dt_registro",
        .nome = "no_pessoa",
        .tabelas = {{"NASCIMENTO", "Erro alterando tabela de Nascimento !! "},
                    {"NA_PAIS", "Erro alterando tabela de Pais !! "},
                    {"NA_TESTEMUNHA", "Erro alterando tabela de Testemunhas !! "},
                    {"NA_AVOS", "Erro alterando tabela de Avôs !! "},
                    {"NA_DECLARANTE", "Erro alterando tabela de Declarantes !! "},
                    {"NA_ANOAVE", "Erro alterando tabela de Anotações/Averbações !! ", true}},
        .codigos = {{"NASCIMENTO", "cd_cidade", "no_cidade", "no_estado"},
                    {"NA_PAIS", "cd_natural_pai", "no_natural_pai", "no_estado_pai"},
                    {"NA_PAIS", "cd_cidade_ender_pai", "no_cidade_ender_pai", "no_uf_ender_pai"},
                    {"NA_PAIS", "cd_profiss_pai", "no_profiss_pai"},
                    {"NA_PAIS", "cd_natural_mae", "no_natural_mae", "no_estado_mae"},
                    {"NA_PAIS", "cd_cidade_ender_mae", "no_cidade_ender_mae", "no_uf_ender_mae"},
                    {"NA_PAIS", "cd_profiss_mae", "no_profiss_mae"},
                    {"NA_TESTEMUNHA", "cd_profissao_1", "profissao_1"},
                    {"NA_TESTEMUNHA", "cd_profissao_2", "profissao_2"},
                    {"NA_DECLARANTE", "cd_cidade", "no_cidade", "cd_uf"},
                    {"NA_DECLARANTE", "cd_profissao", "no_profissao"}},
        .tipo = [](const QVariantMap &) { return TipoLivro::Nascimento; },
    };
    return livro;
}

TipoCasamento tipoDoCasamento(const QVariantMap &ato)
{
    const QVariant tipo = ato["cd_tipo_cas"];
    const bool conhecido = !tipo.isNull() && tipo.toInt() >= 0 && tipo.toInt() <= int(TipoCasamento::HabilitacaoDeFora);
    return conhecido ? TipoCasamento(tipo.toInt()) : TipoCasamento::Nenhum;
}

static TipoLivro livroDaMatricula(const QVariantMap &ato)
{
    switch (tipoDoCasamento(ato)) {
    case TipoCasamento::Civil: return TipoLivro::Casamento;
    case TipoCasamento::Religioso:
    case TipoCasamento::Conversao: return TipoLivro::CasamentoReligioso;
    case TipoCasamento::EditalDeFora: return TipoLivro::Proclamas;
    default: return ato["nu_livro"].toString().contains(" B AUX") ? TipoLivro::CasamentoReligioso : TipoLivro::Casamento;
    }
}

const LivroRegistro &livroCasamentos()
{
    static const LivroRegistro livro{
        .banco = Banco::CA,
        .chave = "nu_sequencia",
        .termo = "nu_registro",
        .situacao = "cd_situacao_termo",
        .data = "dt_casamento",
        .nome = "trim(no_noivo) || ' e ' || trim(no_noiva)",
        .tabelas = {{"CASAMENTO", "Erro alterando tabela de Casamento !! "},
                    {"CA_COMPLEMENTO", "Erro alterando tabela de Complemento-Casamento !! "},
                    {"CA_PAIS", "Erro alterando tabela dos Pais !!"},
                    {"CA_TESTEMUNHAS", "Erro atualizando tabela das Testemunhas !!", true},
                    {"CA_TESTEMUNHAS_PROCESSO", "Erro atualizando tabela de Testemunhas do Processo!!"}},
        .codigos = {},
        .tipo = livroDaMatricula,
        .numeroNoLog = "nu_processo",
        .tituloDoErro = "Erro de gravação",
    };
    return livro;
}

Ob::Tipo tipoDoObito(const QVariantMap &ato) { return ato["cd_tipo"].toInt() ? Ob::Tipo::Natimorto : Ob::Tipo::Obito; }

const LivroRegistro &livroObitos()
{
    static const LivroRegistro livro{
        .banco = Banco::OB,
        .tambemAltera = Banco::RC, // the communications' counter
        .chave = "ID",
        .termo = "nu_registro",
        .situacao = "CD_SITUACAO",
        .data = "dt_cadastro",
        .nome = "no_pessoa",
        .tabelas = {{"OBITO", "Erro alterando tabela de Óbito !! "},
                    {"OB_PAIS", "Erro alterando tabela de Pais !! "},
                    {"OB_DECLARANTE", "Erro alterando tabela de Declarantes !! "},
                    {"OB_ELEITOR", "Erro alterando tabela de Eleitores !! "},
                    {"OB_MOTIVO_MORTE", "Erro alterando tabela de Causas da Morte !! "},
                    {"OB_RESUMO", "Erro alterando tabela de Resumo !! ", true}},
        .codigos = {{"OBITO", "cd_profissao_pessoa", "no_profissao"}},
        .tipo =
            [](const QVariantMap &ato) { return tipoDoObito(ato) == Ob::Tipo::Obito ? TipoLivro::Obito : TipoLivro::Natimorto; },
    };
    return livro;
}
