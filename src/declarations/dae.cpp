#include "declarations/dae.h"
#include "core/condicao.h"
#include "core/dinheiro.h"
#include "core/textos.h"
#include "fees_seals/clsSelos.h"
#include "platform/clsBaseRc.h"
#include <map>

namespace dae {
static constexpr int letrasDaDescricao = 35;

static QString nomeDoAto(qint64 ato)
{
    return leituraExigida(Banco::FI, "SELECT no_descricao FROM SE_ATOS WHERE cd_ato = ?", {ato})["no_descricao"];
}

static QString nomeDoGrupo(qint64 grupo)
{
    return leituraExigida(Banco::FI, "SELECT nome_grupo FROM SE_ATOS_GRUPO WHERE cd_grupo = ? ORDER BY ID LIMIT 1",
                          {grupo})["nome_grupo"];
}

static QString quantidade(qsizetype n) { return comZeros(n, 3) + '-'; }

QString Linha::texto() const
{
    return quantidade(lancamentos.size()) + descricao.leftJustified(letrasDaDescricao, ' ', true) + brancos(5) +
           dinheiro::semMilhar(recolher).rightJustified(9) + brancos(3) + dinheiro::semMilhar(emol).rightJustified(9);
}

QList<Lancamento> lancamentos(QDate de, QDate ate)
{
    QList<Lancamento> todos;
    for (const AtoLancado &ato : atosLancados(de, ate)) {
        if (todos.isEmpty() || todos.last().id != ato.lancamento) todos.emplaceBack();
        Lancamento &lancamento = todos.last();
        lancamento.id = ato.lancamento;
        lancamento.dia = ato.dia;
        lancamento.deGrupo = ato.grupo != 0;
        lancamento.codigo = lancamento.deGrupo ? ato.grupo : ato.ato;
        lancamento.recolher += ato.fiscalizacao;
        lancamento.farpen += ato.farpen;
        lancamento.emol += ato.emol;
        lancamento.atos << ato;
    }
    std::map<std::pair<qint64, bool>, QString> nomes;
    for (Lancamento &l : todos) {
        const auto [nome, novo] = nomes.try_emplace({l.codigo, l.deGrupo});
        if (novo) nome->second = l.deGrupo ? nomeDoGrupo(l.codigo) : nomeDoAto(l.codigo);
        l.descricao = nome->second;
    }
    return todos;
}

QList<Linha> linhas(QDate de, QDate ate)
{
    QList<Lancamento> doPeriodo = lancamentos(de, ate);
    std::ranges::sort(doPeriodo, {}, &Lancamento::id);
    std::map<std::pair<qint64, bool>, Linha> porCodigo;
    for (const Lancamento &lancamento : doPeriodo) {
        if (lancamento.recolher <= 0) continue;
        Linha &linha = porCodigo[{lancamento.codigo, lancamento.deGrupo}];
        linha.descricao = lancamento.descricao;
        linha.lancamentos << lancamento;
        linha.recolher += lancamento.recolher;
        linha.emol += lancamento.emol;
    }
    QList<Linha> todas;
    for (const auto &[codigo, linha] : porCodigo) todas << linha;
    return todas;
}

/// A group is declared by those of its members that bear a fee.
static QList<AtoLancado> atosComTaxa(const QList<Linha> &linhas)
{
    QList<AtoLancado> atos;
    for (const Linha &linha : linhas)
        for (const Lancamento &lancamento : linha.lancamentos)
            for (const AtoLancado &ato : lancamento.atos)
                if (ato.fiscalizacao) atos << ato;
    return atos;
}

QList<Guia> conformePesquisa(const QList<Linha> &linhas)
{
    constexpr int codigosPorLinha = 2, linhasDoHistorico = 5, letrasDoCodigo = 10;
    Guia guia;
    std::map<QString, int> vezes;
    for (const AtoLancado &ato : atosComTaxa(linhas)) {
        ++vezes[ato.corregedoria];
        guia.valor += ato.fiscalizacao;
    }
    if (vezes.empty()) return {};
    QStringList historico(linhasDoHistorico);
    int escritos = 0;
    for (const auto &[codigo, n] : vezes) {
        historico[std::min(escritos / codigosPorLinha, linhasDoHistorico - 1)] +=
            QString::number(n) + ' ' + codigo.leftJustified(letrasDoCodigo, ' ', true) + "  |";
        ++escritos;
    }
    guia.historico = historico.join('\n').trimmed();
    return {guia};
}

static QString comValor(const QString &texto, qint64 valor) { return texto.trimmed() + brancos(6) + dinheiro::semMilhar(valor); }

QList<Guia> porAto(const QList<Linha> &linhas)
{
    constexpr int letras = 31;
    QList<Guia> guias;
    for (const Linha &linha : linhas)
        guias << Guia{comValor(quantidade(linha.lancamentos.size()) + linha.descricao.left(letras), linha.recolher),
                      linha.recolher};
    return guias;
}

/// The record of each launch, by its first seal. A marriage process has no place in a book yet: its observation stands alone.
static QHash<qint64, QString> registrosDe(const QList<Linha> &linhas)
{
    QList<qint64> chaves;
    for (const Linha &linha : linhas)
        for (const Lancamento &lancamento : linha.lancamentos) chaves << lancamento.id;
    const Condicao destes = entreAsChaves("id_lancto", chaves);
    QHash<qint64, QString> registros;
    for (const auto &selo : leituraExigida(Banco::FI,
                                           "SELECT id_lancto, NU_TERMO, NU_LIVRO, NU_FOLHA, no_observacao FROM SE_SELOS WHERE " +
                                               destes.sql + " ORDER BY rowid",
                                           destes.valores)) {
        const qint64 lancamento = selo.valor("id_lancto").toLongLong();
        if (registros.contains(lancamento)) continue;
        QString lugar;
        if (selo["NU_LIVRO"] != clsSelos::livroDoProcesso && !selo.valor("NU_LIVRO").isNull())
            for (const auto &[titulo, coluna] :
                 {std::pair{"Termo:", "NU_TERMO"}, {", Livro: ", "NU_LIVRO"}, {", Folha: ", "NU_FOLHA"}})
                if (!selo.valor(coluna).isNull() && !selo[coluna].isEmpty()) lugar += titulo + selo[coluna];
        registros[lancamento] = seHa("", lugar, ". ") + selo["no_observacao"];
    }
    return registros;
}

QList<Guia> porLancamento(const QList<Linha> &linhas)
{
    const QHash<qint64, QString> registros = registrosDe(linhas);
    QList<Guia> guias;
    for (const Linha &linha : linhas)
        for (const Lancamento &lancamento : linha.lancamentos) {
            const QString ato = comValor(quantidade(1) + linha.descricao.left(letrasDaDescricao), lancamento.recolher);
            guias << Guia{ato + '\n' + registros[lancamento.id], lancamento.recolher};
        }
    return guias;
}

bool gravaImprimeDae(const QList<Linha> &linhas)
{
    const QList<AtoLancado> atos = atosComTaxa(linhas);
    QHash<qint64, QString> nomes;
    for (const AtoLancado &ato : atos)
        if (!nomes.contains(ato.ato)) nomes[ato.ato] = nomeDoAto(ato.ato);
    clsTransacao transacao({Banco::TMP});
    clsBaseRc base(Banco::TMP);
    base.ExeCommand("DELETE FROM IMPRIME_DAE");
    for (const AtoLancado &ato : atos)
        base.ExeCommand("INSERT INTO IMPRIME_DAE (QTDE_ATO, COD_ATO, NOME_ATO, VALOR_ATO) VALUES (1, ?, ?, ?)",
                        {ato.corregedoria.leftJustified(1), nomes[ato.ato], ato.fiscalizacao / 100.0});
    return transacao.grava();
}

bool retira(qint64 lancamento)
{
    clsTransacao transacao({Banco::FI});
    clsBaseRc base(Banco::FI);
    base.ExeCommand("UPDATE SE_LANCAMENTO SET VR_RECOLHER = 0, VR_RECOMPE = 0, VR_EMOLUMENTOS = 0 WHERE ID = ?", {lancamento});
    base.ExeCommand("UPDATE SE_LANCAMENTO_DETALHE SET VR_RECOLHER = 0, VR_RECOMPE = 0, VR_EMOLUMENTO = 0 WHERE ID_LANCTO = ?",
                    {lancamento});
    return transacao.grava();
}
} // namespace dae
