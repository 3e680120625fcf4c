#include "reference/importacao.h"
#include "core/sessao.h"
#include "reference/chaves.h"

const EspecieRegistro especieNascimento = {
    .sigla = "NA",
    .banco = Banco::NA,
    .destino = 1,
    .tabela = "NASCIMENTO",
    .chave = "ID",
    .contador = "CD_ID",
    .termo = "cd_registro",
    .nomes = {"no_pessoa"},
    .iguais = {"cd_registro", "no_pessoa"},
    .jaExiste = "SELECT 1 FROM NASCIMENTO WHERE cd_registro = ? AND no_pessoa = ? COLLATE PT",
    .satelites = {"NA_TESTEMUNHA", "NA_PAIS", "NA_DECLARANTE", "NA_AVOS", "NA_ANOAVE"},
    .varias = "NA_GEMEOS",
    .movimento = "MIGRAÇÃO",
    .averbacao = "Nascimento : ",
    .importado = "Nascimento : ",
    .fim = "Importação de Nascimento realizada !",
};

const EspecieRegistro especieCasamento = {
    .sigla = "CA",
    .banco = Banco::CA,
    .destino = 2,
    .tabela = "CASAMENTO",
    .chave = "nu_sequencia",
    .contador = "nu_sequencia",
    .termo = "nu_registro",
    .nomes = {"no_noivo", "no_noiva"},
    .iguais = {"no_noivo", "no_noiva", "dt_casamento"},
    .jaExiste = "SELECT 1 FROM noivos WHERE no_noivo = ? AND no_noiva = ? AND (date(?3) IS NULL OR dia = date(?3))",
    .satelites = {"CA_COMPLEMENTO", "CA_TESTEMUNHAS", "CA_TESTEMUNHAS_PROCESSO", "CA_PAIS"},
    .varias = nullptr,
    .movimento = "IMPORTAÇÃO",
    .averbacao = "Casamento : ",
    .importado = "Casamento de ",
    .fim = "Importação de Casamento realizada !",
};

const EspecieRegistro especieObito = {
    .sigla = "OB",
    .banco = Banco::OB,
    .destino = 3,
    .tabela = "OBITO",
    .chave = "ID",
    .contador = "CD_ID",
    .termo = "nu_registro",
    .nomes = {"no_pessoa"},
    .iguais = {"nu_registro", "no_pessoa"},
    .jaExiste = "SELECT 1 FROM OBITO WHERE nu_registro = ? AND no_pessoa = ? COLLATE PT",
    .satelites = {"OB_DECLARANTE", "OB_ELEITOR", "OB_MOTIVO_MORTE", "OB_PAIS", "OB_RESUMO"},
    .varias = nullptr,
    .movimento = "IMPORTAÇÃO",
    .averbacao = "Óbito : ",
    .importado = "Óbito : ",
    .fim = "Importação do Óbito realizada !",
};

Importacao::Importacao(const EspecieRegistro &especie, clsImport &origem, clsImport *averbacoes)
    : e(especie), m_origem(origem), m_averbacoes(averbacoes), m_base(e.banco)
{
}

bool Importacao::prepara()
{
    QStringList tabelas = e.satelites + QStringList(e.tabela);
    if (e.varias) tabelas << e.varias;
    for (const QString &tabela : tabelas)
        if (!compara(m_origem, tabela, {e.chave})) return false;
    if (m_averbacoes && !compara(*m_averbacoes, "AV_CADASTRO", {"ID", "id_destino"})) return false;
    if (e.banco != Banco::CA) return true;
    // Couples have no number to find them by, and the bank's indexes tell "José" from "JOSÉ".
    m_base.Executa("DROP TABLE IF EXISTS temp.noivos");
    m_base.Executa("CREATE TEMP TABLE noivos (n INTEGER PRIMARY KEY, no_noivo COLLATE PT, no_noiva COLLATE PT, dia)");
    m_base.Executa("CREATE INDEX temp.noivos_nomes ON noivos (no_noivo, no_noiva)");
    return m_base.DadosOK();
}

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
        t.colunas << Coluna{posicao, nossa["type"] == "TEXT"};
        nomes << nome;
        valores << (nome.startsWith("naturalidade_noiv") ? "substr(?, 1, 50)"
                    : padrao.isEmpty()                   ? "?"
                                                         : "coalesce(?, " + padrao + ')');
    }
    t.insere = QString("INSERT INTO %1 (%2) VALUES (%3)").arg(tabela, nomes.join(", "), valores.join(", "));
    for (const QString &coluna : perdidas)
        mensagens << "Coluna não importada, não existe neste cartório: " + tabela + '.' + coluna;
    return true;
}

bool Importacao::existe(const QVariantList &iguais)
{
    if (e.banco == Banco::CA) // what came since the last look, from here or from another workstation
        m_base.Executa("INSERT INTO noivos SELECT nu_sequencia, no_noivo, no_noiva, date(dt_casamento) FROM CASAMENTO "
                       "WHERE nu_sequencia > (SELECT coalesce(max(n), -1) FROM noivos)");
    return m_base.Executa(e.jaExiste, iguais).RecordCount();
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
        valores << v;
    }
    m_base.ExeCommand(t.insere, valores);
}

void Importacao::copiaAverbacoes(qint64 antiga, qint64 nova)
{
    const clsRegistros linhas =
        m_averbacoes->Executa("SELECT * FROM AV_CADASTRO WHERE CD_DESTINO = ? AND id_destino = ?", {e.destino, antiga});
    for (int i = 0; i < linhas.RecordCount(); ++i)
        copia("AV_CADASTRO", {proximaChave(Banco::FI, "CONTADOR", "id_cadavb", "AV_CADASTRO", "ID"), nova}, linhas, i);
    if (!linhas.RecordCount()) mensagens << e.averbacao + QString::number(nova) + " sem Averbação !";
}

void Importacao::registro(qint64 linha)
{
    const QString sigla = e.sigla, porChave = QString("SELECT * FROM %1 WHERE ") + e.chave + " = ?";
    const clsRegistros r = m_origem.Executa(QString("SELECT * FROM %1 WHERE rowid = ?").arg(e.tabela), {linha});
    QVariantList iguais;
    for (const QString &coluna : e.iguais) iguais << r.valor(qPrintable(coluna));
    if (iguais[0].isNull() || iguais[1].isNull()) {
        mensagens << "Registro vazio ! ";
        return;
    }

    QStringList nomes;
    for (const QString &coluna : e.nomes) nomes << r[qPrintable(coluna)];
    const qint64 termo = r.valor(e.termo).toLongLong();
    if (existe(iguais)) {
        mensagens << QString("Já existe:%1 %2").arg(termo).arg(nomes[0]);
        return;
    }

    const qint64 antiga = r.valor(e.chave).toLongLong(),
                 nova = proximaChave(e.banco, qPrintable(sigla + "_SISTEMA"), e.contador, e.tabela, e.chave);
    if (m_averbacoes) copiaAverbacoes(antiga, nova);
    copia(e.tabela, {nova}, r);
    for (const QString &tabela : e.satelites) {
        const clsRegistros dela = m_origem.Executa(porChave.arg(tabela), {antiga});
        copia(tabela, {nova}, dela);
        if (!dela.RecordCount())
            mensagens
                << QString("A Tabela de Origem %1 não possui dados correspondentes a este registro: %2").arg(tabela).arg(antiga);
    }
    if (e.varias) {
        const clsRegistros delas = m_origem.Executa(porChave.arg(e.varias), {antiga});
        for (int i = 0; i < delas.RecordCount(); ++i) copia(e.varias, {nova}, delas, i);
    }
    m_base.ExeCommand("INSERT INTO " + sigla +
                          "_LOG (cd_registro, no_movim, dh_movim, no_usuario, no_micro) VALUES (?, ?, ?, ?, ?)",
                      {termo, e.movimento, Estacao::agora(), Config.Usuario, Config.Micro});
    mensagens << e.importado + nomes.join(" e ") + " importado.";
}
