#include "core/edicao.h"
#include "core/extenso.h"
#include "core/records/listas.h"
#include "core/records/observacoes.h"
#include "core/records/sinais.h"
#include "core/records/tiposLivroE.h"
#include "core/sessao.h"
#include "models/documento.h"
#include "platform/mensagens.h"

static TipoModelo livroE(ModeloDe de, const char *pasta, TipoLivroE qual)
{
    const DadosLivroE &d = tiposLivroE[size_t(qual)];
    return {de, pasta, Banco::LivroE, d.id, {d.termo, d.livro, d.folha}, {d.nome}, {{nullptr, {d.tabela}}}};
}

const TipoModelo &tipoModelo(ModeloDe de)
{
    using M = ModeloDe;
    using F = FontesModelo;
    using T = TipoLivroE;
    static const QList<TipoModelo> tipos{
        {M::Nascimento,
         "Nascimento\\",
         Banco::NA,
         "ID",
         {"cd_registro", "nu_livro", "nu_folha"},
         {"no_pessoa"},
         {{&F::nascimento, {"NASCIMENTO", "NA_PAIS", "NA_DECLARANTE", "NA_AVOS", "NA_TESTEMUNHA", "NA_ANOAVE"}}}},
        {M::Casamento,
         "Casamento\\",
         Banco::CA,
         "nu_sequencia",
         {"nu_registro", "nu_livro", "nu_folha"},
         {"no_noivo", "no_noiva"},
         {{&F::casamento, {"CASAMENTO", "CA_PAIS", "CA_COMPLEMENTO"}},
          {&F::testemunhas, {"CA_TESTEMUNHAS"}},
          {&F::testemunhasProcesso, {"CA_TESTEMUNHAS_PROCESSO"}}},
         {{"pRsCartNoivo", "cd_cart_noivo"},
          {"pRsCartNoivo2", "cd_cart_noivo2"},
          {"pRsCartNoiva", "cd_cart_noiva"},
          {"pRsCartNoiva2", "cd_cart_noiva2"}}},
        {M::Obito,
         "Óbito\\",
         Banco::OB,
         "ID",
         {"nu_registro", "nu_livro", "nu_folha"},
         {"no_pessoa"},
         {{&F::obito, {"OBITO", "OB_PAIS", "OB_RESUMO", "OB_MOTIVO_MORTE", "OB_ELEITOR", "OB_DECLARANTE"}}},
         {{"pRsObiNa", "cd_cartorio_na"}, {"pRsObiCa", "cd_cartorio_ca"}},
         ", OBITO.cd_sexo AS CDSEXO, OBITO.ID AS idOB"},
        {M::TermoDeLivro, "Outros\\"},
        livroE(M::Ausencia, "LivroE\\Ausência\\", T::Ausencia),
        livroE(M::Interdicao, "LivroE\\Interdição\\", T::Interdicao),
        livroE(M::Emancipacao, "LivroE\\Emancipação\\", T::Emancipacao),
        livroE(M::TranscricaoNascimento, "LivroE\\Transcrição Nascimento\\", T::TranscricaoNascimento),
        livroE(M::TranscricaoCasamento, "LivroE\\Transcrição Casamento\\", T::TranscricaoCasamento),
        livroE(M::TranscricaoObito, "LivroE\\Transcrição Óbito\\", T::TranscricaoObito),
        livroE(M::RegistroSentenca, "LivroE\\Sentença\\", T::RegistroSentenca),
        livroE(M::TranscricaoEstadoCivil, "LivroE\\Transcrição Estado Civil\\", T::TranscricaoEstadoCivil),
        livroE(M::OpcaoNacionalidade, "LivroE\\Transcrição Opções Nacionalidade\\", T::OpcaoNacionalidade),
        {M::SemRegistro, ""},
    };
    return *std::ranges::find(tipos, de, &TipoModelo::de);
}

/// The birth and death windows propose a nationality or a town for each parent, and store them also for one who is not named.
static void calaSemNome(QVariantMap &pais)
{
    for (const QString quem : {"pai", "mae"}) {
        if (!semRisco(pais.value("no_" + quem).toString()).isEmpty()) continue;
        for (const char *coluna : {"no_nac_", "no_profiss_", "no_natural_", "no_estado_", "no_ender_", "no_cidade_ender_",
                                   "no_uf_ender_", "natural_", "est_natural_", "ender_", "cidade_ender_", "estado_ender_"})
            if (!pais.value(coluna + quem).isNull()) pais[coluna + quem] = QString("");
    }
}

/// So do the windows of book E, which also propose the edition's state beside each town.
static void calaSemNomeNoLivroE(QVariantMap &ato)
{
    const auto vazia = [&](const QString &coluna) { return ato.contains(coluna) && ato[coluna].toString().trimmed().isEmpty(); };
    for (const QString quem : {"PAI", "MAE"}) {
        if (!vazia("NO" + quem)) continue;
        for (const char *coluna : {"NACIONALIDADE_", "PROFISSAO_", "NATURAL_", "UF_NAT_", "ENDERECO_", "CIDADE_", "UF_", "CPF_"})
            if (ato.contains(coluna + quem)) ato[coluna + quem] = QString("");
    }
    static const std::pair<const char *, const char *> lugares[] = {{"NATURALIDADE", "ESTADO"},
                                                                    {"CIDADE", "UF"},
                                                                    {"CIDADE_PAI", "UF_PAI"},
                                                                    {"CIDADE_MAE", "UF_MAE"},
                                                                    {"NATURALDECLARANTE", "ESTADODECLARANTE"},
                                                                    {"CIDADEDECLARANTE", "UFDECLARANTE"},
                                                                    {"MAND_COMARCA", "MAND_ESTADO"},
                                                                    {"naturalidade_noivo", "uf_natural_noivo"},
                                                                    {"cidade_res_noivo", "estado_res_noivo"},
                                                                    {"naturalidade_noiva", "uf_natural_noiva"},
                                                                    {"cidade_res_noiva", "estado_res_noiva"},
                                                                    {"cidade_apres", "uf_apres"},
                                                                    {"natural_pessoa", "est_natural_pessoa"},
                                                                    {"no_cidade_pessoa", "uf_cidade_pessoa"},
                                                                    {"no_cidade_fale", "uf_cidade_fale"}};
    // In a birth's transcription the state of birth belongs to the town that stands in ENDERECO.
    const bool nascimento = ato.contains("HORANASCIMENTO");
    if (ato.value("HORANASCIMENTO") == "__:__") ato["HORANASCIMENTO"] = QString(""); // older rows hold the empty box
    for (const auto &[cidade, uf] : lugares) {
        const bool semCidade = vazia(nascimento && QString(uf) == "ESTADO" ? "ENDERECO" : cidade);
        if (semCidade && ato.value(uf).toString().trimmed() == Edicao::uf) ato[uf] = QString("");
    }
}

/// The death window stores an age that nobody gave as 0, and keeps what was typed behind a list that says "Não" again.
static void calaNoObito(QVariantMap &linha)
{
    static const std::pair<const char *, QStringList> dependentes[] = {
        {"idade_pessoa", {"idade_pessoa", "tipo_idade"}},
        {"cd_cremado", {"no_medico_cre", "nu_crm_medico_cre"}},
        {"cd_tipo_declara", {"no_responsavel", "nu_doc_responsavel"}},
        {"cd_procuracao", {"no_procurador", "nu_doc_procurador"}}};
    for (const auto &[numero, colunas] : dependentes)
        if (!linha.value(numero).isNull() && linha[numero].toInt() <= 0)
            for (const QString &coluna : colunas) linha[coluna] = QString("");
    if (linha.value("tipo_idade") == int(Ob::TipoIdade::Nenhum)) linha["tipo_idade"] = QString("");
}

/// The marriage windows propose the office's state beside each town, and store it also where no town was typed.
static void calaEstadoSemCidade(QVariantMap &linha)
{
    static const std::pair<const char *, const char *> lugares[] = {{"cidade_res_noivo", "estado_res_noivo"},
                                                                    {"cidade_res_noiva", "estado_res_noiva"},
                                                                    {"naturalidade_noivo", "uf_natural_noivo"},
                                                                    {"naturalidade_noiva", "uf_natural_noiva"},
                                                                    {"no_cidade_igreja", "uf_cidade_igreja"},
                                                                    {"cidade1", "estado1"},
                                                                    {"cidade2", "estado2"}};
    for (const auto &[cidade, uf] : lugares)
        if (linha.contains(uf) && linha[cidade].toString().trimmed().isEmpty() &&
            linha[uf].toString().trimmed() == Config.NoEstado)
            linha[uf] = QString("");
}

RegistroModelo carregaRegistro(const TipoModelo &tipo, qint64 id, FontesModelo &fontes)
{
    if (tipo.fontes.isEmpty()) return {};
    struct Parte {
        QString tabela;
        RegistroModelo *fonte;
    };
    QList<Parte> partes;
    QStringList colunas, juncoes;
    // Tables share column names: a column ">" stands before those of each, and says whether they count.
    for (const auto &[fonte, tabelas] : tipo.fontes)
        for (const QString &tabela : tabelas) { // a missing row gives empty columns: their fields print nothing
            partes << Parte{tabela, fonte ? &(fontes.*fonte) : &fontes.livroE[tabela.toLower()]};
            colunas << "1 AS [>], " + tabela + ".*";
            juncoes << QString("%1 ON %1.%2 = %3.%2").arg(tabela, tipo.chave, partes[0].tabela);
        }
    const QString registro = partes[0].tabela;
    for (const auto &[nome, codigo] : tipo.cartorios) { // a missing office leaves its fields in the document
        partes << Parte{nome, &fontes.cartorios[nome]};
        colunas << QString("%1.ID IS NOT NULL AS [>], %1.*").arg(nome);
        juncoes << QString("SISTEMA_CARTORIOS %1 ON %1.ID = %2.%3").arg(nome, registro, codigo);
    }
    colunas[0] += tipo.apelidos;
    juncoes[0] = registro;

    clsBaseRc base(tipo.banco);
    const clsRegistros r = base.Executa(
        QString("SELECT %1 FROM %2 WHERE %3.%4 = ?").arg(colunas.join(", "), juncoes.join(" LEFT JOIN "), registro, tipo.chave),
        {id});
    if (!r.RecordCount()) return {};
    const QStringList nomes = r.colunas();
    int i = 0;
    for (const Parte &parte : partes) {
        const bool conta = r.valor(0, i).toBool();
        QVariantMap linha;
        while (++i < nomes.size() && nomes[i] != ">") {
            const QVariant valor = r.valor(0, i);
            linha[nomes[i]] = valor.typeId() == QMetaType::QString ? dataSabida(valor.toString()) : valor;
        }
        if (parte.tabela == "NA_PAIS" || parte.tabela == "OB_PAIS") calaSemNome(linha);
        if (tipo.banco == Banco::OB) calaNoObito(linha);
        if (tipo.banco == Banco::LivroE) calaSemNomeNoLivroE(linha);
        if (parte.tabela == "CA_TESTEMUNHAS") juntaTestemunhas(linha);
        if (parte.tabela == "CASAMENTO") juntaObservacao(linha);
        if (tipo.banco == Banco::CA) calaEstadoSemCidade(linha);
        if (conta) parte.fonte->junta(parte.tabela, linha);
    }
    return *partes[0].fonte;
}
