#include "reference/importacao.h"
#include "core/Functions.h"
#include "core/mdFuncoes.h"
#include "core/records/paginas.h"
#include "core/sessao.h"
#include "reference/cartorios.h"
#include "reference/chaves.h"

const EspecieRegistro especieNascimento = {
    .sigla = "NA",
    .livro = livroNascimentos,
    .contador = "CD_ID",
    .nomes = {"no_pessoa"},
    .iguais = {"cd_registro", "no_pessoa"},
    .jaExiste = "SELECT ID AS chave, nu_livro AS lugar, cd_situacao AS situacao FROM NASCIMENTO "
                "WHERE cd_registro = ? AND no_pessoa = ? COLLATE PT",
    .lugar = "nu_livro",
    .satelites = {"NA_TESTEMUNHA", "NA_PAIS", "NA_DECLARANTE", "NA_AVOS", "NA_ANOAVE"},
    .varias = "NA_GEMEOS",
    .movimento = "MIGRAÇÃO",
    .averbacao = "Nascimento : ",
    .importado = "Nascimento : ",
    .fim = "Importação de Nascimento realizada !",
};

const EspecieRegistro especieCasamento = {
    .sigla = "CA",
    .livro = livroCasamentos,
    .contador = "nu_sequencia",
    .nomes = {"no_noivo", "no_noiva"},
    .iguais = {"no_noivo", "no_noiva", "dt_casamento", "nu_processo"},
    .jaExiste = "SELECT n AS chave, nu_registro AS lugar, cd_situacao_termo AS situacao FROM noivos "
                "JOIN CASAMENTO ON nu_sequencia = n WHERE noivos.no_noivo = ? AND noivos.no_noiva = ? "
                "AND (date(?3) IS NULL OR dia = date(?3)) AND (?4 > 0 AND processo > 0 AND processo <> ?4) IS NOT TRUE",
    .lugar = "nu_registro",
    .satelites = {"CA_COMPLEMENTO", "CA_TESTEMUNHAS", "CA_TESTEMUNHAS_PROCESSO", "CA_PAIS"},
    .varias = nullptr,
    .movimento = "IMPORTAÇÃO",
    .averbacao = "Casamento : ",
    .importado = "Casamento de ",
    .fim = "Importação de Casamento realizada !",
};

const EspecieRegistro especieObito = {
    .sigla = "OB",
    .livro = livroObitos,
    .contador = "CD_ID",
    .nomes = {"no_pessoa"},
    .iguais = {"nu_registro", "no_pessoa"},
    .jaExiste = "SELECT ID AS chave, nu_livro AS lugar, cd_situacao AS situacao FROM OBITO "
                "WHERE nu_registro = ? AND no_pessoa = ? COLLATE PT",
    .lugar = "nu_livro",
    .satelites = {"OB_DECLARANTE", "OB_ELEITOR", "OB_MOTIVO_MORTE", "OB_PAIS", "OB_RESUMO"},
    .varias = nullptr,
    .movimento = "IMPORTAÇÃO",
    .averbacao = "Óbito : ",
    .importado = "Óbito : ",
    .fim = "Importação do Óbito realizada !",
};

Importacao::Importacao(const EspecieRegistro &especie, clsImport &origem, clsImport *averbacoes, CodigosDeCartorio cartorios)
    : m_especie(especie), m_livro(especie.livro()), m_origem(origem), m_averbacoes(averbacoes), m_cartorios(std::move(cartorios)),
      m_base(m_livro.banco)
{
}

bool Importacao::prepara()
{
    QStringList tabelas = m_especie.satelites + QStringList(m_livro.tabela());
    if (m_especie.varias) tabelas << m_especie.varias;
    for (const QString &tabela : tabelas)
        if (!compara(m_origem, tabela, {m_livro.chave})) return false;
    if (m_averbacoes && !compara(*m_averbacoes, "AV_CADASTRO", {"ID", "id_destino"})) return false;
    if (!passaAsChaves()) return false;
    m_primeira = m_base.Executa(QString("SELECT %2 AS n FROM %1_SISTEMA").arg(m_especie.sigla, m_especie.contador))
                     .valor("n")
                     .toLongLong();
    if (m_livro.banco != Banco::CA) return true;
    // Couples have no number to find them by, and the database's indexes tell "José" from "JOSÉ". Their process has one there: a
    // couple that was here already may have another.
    m_base.Executa("DROP TABLE IF EXISTS temp.noivos");
    m_base.Executa("CREATE TEMP TABLE noivos (n INTEGER PRIMARY KEY, no_noivo COLLATE PT, no_noiva COLLATE PT, dia, processo)");
    m_base.Executa("CREATE INDEX temp.noivos_nomes ON noivos (no_noivo, no_noiva)");
    return m_base.DadosOK();
}

/// The national centre knows their acts by their keys there: none of ours may take such a number.
bool Importacao::passaAsChaves()
{
    const clsRegistros ultima =
        m_origem.Executa(QString("SELECT coalesce(max(%1), 0) AS chave FROM %2").arg(m_livro.chave, m_livro.tabela()));
    if (!ultima) return false;
    m_base.ExeCommand(
        QString("UPDATE %1_SISTEMA SET %2 = max(CAST(coalesce(%2, 0) AS INTEGER), ?)").arg(m_especie.sigla, m_especie.contador),
        {ultima.valor("chave").toLongLong() + 1});
    return m_base.DadosOK();
}

/// What the INSERT makes of a foreign value: a spouse's birthplace is cut to our length, and Null takes the column's default.
static QString valorNoSql(const QString &coluna, const QString &padrao)
{
    if (coluna.startsWith("naturalidade_noiv")) return "substr(?, 1, 50)";
    if (padrao.isEmpty()) return "?";
    return "coalesce(?, " + padrao + ')';
}

static bool citaCartorio(const QString &tabela, const QString &coluna)
{
    return std::ranges::any_of(citacoesDeCartorio(), [&](const CitacaoDeCartorio &c) {
        return tabela == c.tabela && c.colunas.contains(coluna, Qt::CaseInsensitive);
    });
}

/// Prepares the INSERT of the columns that both sides have, and reports those that only the other side has.
bool Importacao::compara(clsImport &origem, const QString &tabela, const QStringList &chaves)
{
    const clsRegistros deles = origem.Executa("SELECT * FROM " + tabela + " LIMIT 0"),
                       nossas = m_base.Executa("SELECT name, type, dflt_value FROM pragma_table_info(?)", {tabela});
    if (!deles || !nossas) return false;
    origem.indexa(tabela, chaves.last());

    Tabela &t = m_tabelas[tabela];
    QStringList nomes = chaves, valores(chaves.size(), "?"), perdidas = deles.colunas();
    for (const auto &nossa : nossas) {
        const QString nome = nossa["name"], padrao = nossa["dflt_value"];
        const int posicao = deles.posicao(nome);
        if (posicao < 0) continue;
        perdidas.removeOne(deles.colunas().at(posicao));
        if (chaves.contains(nome, Qt::CaseInsensitive)) continue;
        t.colunas << Coluna{posicao, nossa["type"] == "TEXT", citaCartorio(tabela, nome)};
        nomes << nome;
        valores << valorNoSql(nome, padrao);
    }
    t.insere = QString("INSERT INTO %1 (%2) VALUES (%3)").arg(tabela, nomes.join(", "), valores.join(", "));
    for (const QString &coluna : perdidas)
        mensagens << "Coluna não importada, não existe neste cartório: " + tabela + '.' + coluna;
    return true;
}

bool Importacao::existe(const QVariantList &iguais, const clsRegistros &r)
{
    if (m_livro.banco == Banco::CA) // what came since the last look, from here or from another workstation
        m_base.Executa("INSERT INTO noivos SELECT nu_sequencia, no_noivo, no_noiva, date(dt_casamento), "
                       "iif(nu_sequencia >= ?, nu_processo, 0) FROM CASAMENTO "
                       "WHERE nu_sequencia > (SELECT coalesce(max(n), -1) FROM noivos)",
                       {m_primeira});
    const qint64 deles = mdFuncoes::NumeroDoLivro(r[m_especie.lugar]); // a term reads the same
    const auto emVigor = [](const QVariant &situacao) { return situacao.toInt() == registroEmVigor; };
    for (const auto &nosso : m_base.Executa(m_especie.jaExiste, iguais)) {
        // Both come from there: one was cancelled, and typed anew in its place.
        const bool veioAgora = nosso.valor("chave").toLongLong() >= m_primeira;
        if (veioAgora && emVigor(nosso.valor("situacao")) != emVigor(r.valor(m_livro.situacao))) continue;
        const qint64 numero = mdFuncoes::NumeroDoLivro(nosso["lugar"]);
        if (!deles || !numero || numero == deles) return true;
    }
    return false;
}

/// An earlier import brought it, and its names or its day were corrected here since, or its term was annulled.
bool Importacao::corrigidoAqui(const QVariantMap &lugar, const QString &matricula)
{
    const qint64 termo = lugar[m_livro.termo].toLongLong();
    const bool identificado = termo > 0 && mdFuncoes::MatriculaBemFormada(matricula); // open processes share a number
    if (!identificado || !Functions::FoiImportado(int(m_livro.banco), termo)) return false;
    const QString sql =
        QString("SELECT 1 FROM %1 WHERE nu_matriculaCNJ = ?4 AND %2 < ?5 AND").arg(m_livro.tabela(), m_livro.chave);
    return procuraNoLugar(m_livro, sql, {termo, lugar["nu_livro"], lugar["nu_folha"], matricula, m_primeira}).RecordCount();
}

/// A foreign row under its new keys; without one, a row of the keys alone.
void Importacao::copia(const QString &tabela, const QVariantList &chaves, const clsRegistros &linhas, int linha)
{
    const Tabela &t = m_tabelas[tabela];
    QVariantList valores = chaves;
    for (const Coluna &c : t.colunas) {
        QVariant v = linhas.valor(linha, c.origem);
        if (c.texto && !v.isNull() && v.typeId() != QMetaType::QString) {
            const bool hora = v.toDate() == QDate(1899, 12, 30); // as Jet files keep a time without a day
            v = hora ? v.toDateTime().toString("HH:mm") : linhas.texto(linha, c.origem);
        }
        if (c.cartorio && v.toLongLong() > 0) v = m_cartorios.value(v.toLongLong());
        valores << v;
    }
    m_base.ExeCommand(t.insere, valores);
}

void Importacao::copiaAverbacoes(qint64 antiga, qint64 nova)
{
    const int destino = int(m_livro.banco); // as annotations name a book
    const clsRegistros linhas =
        m_averbacoes->Executa("SELECT * FROM AV_CADASTRO WHERE CD_DESTINO = ? AND id_destino = ?", {destino, antiga});
    for (int i = 0; i < linhas.RecordCount(); ++i)
        copia("AV_CADASTRO", {proximaChave(Banco::FI, "CONTADOR", "id_cadavb", "AV_CADASTRO", "ID"), nova}, linhas, i);
    if (!linhas.RecordCount()) mensagens << m_especie.averbacao + QString::number(nova) + " sem Averbação !";
}

/// The national centre has it under its former key, and would take it for another one now. So it goes there again only when the
/// clerk has a period generated anew. What was altered before it was ever sent goes as a new one.
void Importacao::naoVoltaAoCentro(qint64 id)
{
    m_base.ExeCommand(QString("UPDATE %1 SET status_crc = iif(dt_geracao_crc IS NULL, 'I', 'G'), dt_geracao_crc = NULL "
                              "WHERE %2 = ? AND (dt_geracao_crc IS NOT NULL OR status_crc = 'A')")
                          .arg(m_livro.tabela(), m_livro.chave),
                      {id});
}

/// A wedding that came to nothing while the couple's process went on. Its term keeps its place in the book, and names nobody.
static bool anulado(const LivroRegistro &livro, const clsRegistros &r)
{
    return livro.banco == Banco::CA && r.valor(livro.termo).toLongLong() > 0 &&
           r.valor(livro.situacao).toInt() == registroCancelado;
}

void Importacao::registro(qint64 linha)
{
    const QString sigla = m_especie.sigla, porChave = QString("SELECT * FROM %1 WHERE ") + m_livro.chave + " = ?";
    const clsRegistros r = m_origem.Executa(QString("SELECT * FROM %1 WHERE rowid = ?").arg(m_livro.tabela()), {linha});
    QVariantList iguais;
    for (const QString &coluna : m_especie.iguais) iguais << r.valor(qPrintable(coluna));
    const bool semNome = iguais[0].isNull() || iguais[1].isNull();
    if (semNome && !anulado(m_livro, r)) {
        mensagens << "Registro vazio ! ";
        return;
    }

    QStringList nomes;
    for (const QString &coluna : m_especie.nomes) nomes << r[qPrintable(coluna)];
    const qint64 termo = r.valor(m_livro.termo).toLongLong();
    const QVariantMap lugar{{m_livro.termo, termo}, {"nu_livro", r["nu_livro"]}, {"nu_folha", r["nu_folha"]}};
    const bool nosso = semNome ? !jaCadastrado(m_livro, lugar).isEmpty() : existe(iguais, r);
    if (nosso || corrigidoAqui(lugar, r["nu_matriculaCNJ"])) {
        mensagens << QString("Já existe:%1 %2").arg(termo).arg(nomes[0]);
        return;
    }

    const qint64 antiga = r.valor(m_livro.chave).toLongLong(),
                 nova = proximaChave(m_livro.banco, qPrintable(sigla + "_SISTEMA"), m_especie.contador, m_livro.tabela(),
                                     m_livro.chave);
    if (m_averbacoes) copiaAverbacoes(antiga, nova);
    fixaPaginas(m_livro, lugar);
    copia(m_livro.tabela(), {nova}, r);
    naoVoltaAoCentro(nova);
    for (const QString &tabela : m_especie.satelites) {
        const clsRegistros dela = m_origem.Executa(porChave.arg(tabela), {antiga});
        copia(tabela, {nova}, dela);
        if (!dela.RecordCount())
            mensagens
                << QString("A Tabela de Origem %1 não possui dados correspondentes a este registro: %2").arg(tabela).arg(antiga);
    }
    if (m_especie.varias) {
        const clsRegistros delas = m_origem.Executa(porChave.arg(m_especie.varias), {antiga});
        for (int i = 0; i < delas.RecordCount(); ++i) copia(m_especie.varias, {nova}, delas, i);
    }
    m_base.ExeCommand("INSERT INTO " + sigla +
                          "_LOG (cd_registro, no_movim, dh_movim, no_usuario, no_micro) VALUES (?, ?, ?, ?, ?)",
                      {termo, m_especie.movimento, Estacao::agora(), Config.Usuario, Config.Micro});
    mensagens << m_especie.importado + (semNome ? QString("termo anulado %1").arg(termo) : nomes.join(" e ")) + " importado.";
}
