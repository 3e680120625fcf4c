#include "cash/relatoriosCaixa.h"
#include "core/dinheiro.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "fees_seals/emolumentos.h"
#include "fees_seals/lancamentos.h"
#include "platform/clsBaseRc.h"

namespace {
QString emColuna(qint64 centavos, int largura) { return dinheiro::semMilhar(centavos).rightJustified(largura); }
const QString regua(140, '-');

struct Colunas {
    qint64 emol = 0, dae = 0, recompe = 0, valorFinal = 0, despesas = 0;
    void operator+=(const Colunas &outras)
    {
        emol += outras.emol;
        dae += outras.dae;
        recompe += outras.recompe;
        valorFinal += outras.valorFinal;
        despesas += outras.despesas;
    }
    QString somas() const
    {
        return emColuna(emol, 7) + ' ' + emColuna(dae, 7) + "  " + emColuna(recompe, 7) + "  " + emColuna(valorFinal, 7) + "  " +
               emColuna(despesas, 7);
    }
};

struct Membro {
    qint64 ato;
    QString corregedoria;
    qint64 vezes = 0, ultimoLancamento = 0;
    Colunas valores = {};
};

struct Grupo {
    QSet<qint64> lancamentos;
    QList<Membro> membros;

    /// An act that the group lists twice has two lines.
    Membro &linhaPara(const AtoLancado &ato)
    {
        for (Membro &membro : membros)
            if (membro.ato == ato.ato && membro.ultimoLancamento != ato.lancamento) return membro;
        return membros.emplace_back(Membro{ato.ato, ato.corregedoria});
    }
};

/// The second column of a query by its first.
QMap<qint64, QVariant> porCodigo(const QString &sql)
{
    const clsRegistros linhas = clsBaseRc(Banco::FI).Executa(sql);
    QMap<qint64, QVariant> valores;
    for (const auto &l : linhas) valores[linhas.valor(l.n, 0).toLongLong()] = linhas.valor(l.n, 1);
    return valores;
}

QMap<qint64, Grupo> gruposLancados(QDate de, QDate ate)
{
    QMap<qint64, Grupo> grupos;
    QMap<int, QMap<qint64, QVariant>> precos; // by year; a launch does not hold the full price
    for (const AtoLancado &lancado : atosLancados(de, ate)) {
        if (!lancado.grupo) continue;
        const int ano = lancado.dia.year();
        if (!precos.contains(ano)) precos[ano] = porCodigo("SELECT cd_ato, valor_ato FROM SE_ATOS" + anoDosPrecos(ano));
        grupos[lancado.grupo].lancamentos << lancado.lancamento;
        Membro &membro = grupos[lancado.grupo].linhaPara(lancado);
        ++membro.vezes;
        membro.ultimoLancamento = lancado.lancamento;
        const bool despesa = !lancado.fiscalizacao && !lancado.farpen; // no fund takes a share of it
        membro.valores += {lancado.emol, lancado.fiscalizacao, lancado.farpen, emCentavos(precos[ano].value(lancado.ato)),
                           despesa ? lancado.emol : 0};
    }
    return grupos;
}

QString linhaDoAto(const Membro &membro, const QString &descricao)
{
    const Colunas &v = membro.valores;
    const QString recompe = Config.ReterFARPEN == 1 || v.recompe ? emColuna(v.recompe, 8) : "    0.00";
    return brancos(6) + comZeros(membro.ato, 3) + ' ' + descricao.leftJustified(80, ' ', true) +
           membro.corregedoria.rightJustified(6) + ' ' + emColuna(v.emol, 8) + emColuna(v.dae, 8) + ' ' + recompe + ' ' +
           emColuna(v.valorFinal, 8) + ' ' + emColuna(v.despesas, 8);
}

QString vezesPorCodigo(const QMap<qint64, Grupo> &grupos)
{
    constexpr int larguraDaLinha = 120;
    QStringList codigos; // in the order in which they come
    QMap<QString, qint64> vezes;
    for (const Grupo &grupo : grupos)
        for (const Membro &membro : grupo.membros) {
            if (membro.corregedoria.isEmpty()) continue;
            if (!vezes.contains(membro.corregedoria)) codigos << membro.corregedoria;
            vezes[membro.corregedoria] += membro.vezes;
        }
    QString texto;
    for (const QString &codigo : codigos) {
        if (!texto.isEmpty()) texto += ", ";
        if (texto.size() > larguraDaLinha) texto += '\n';
        texto += codigo + " - " + QString::number(vezes[codigo]);
    }
    return texto;
}
} // namespace

QStringList atosAgrupados(QDate de, QDate ate)
{
    const QMap<qint64, Grupo> grupos = gruposLancados(de, ate);
    if (grupos.isEmpty()) return {};
    const auto nomes = porCodigo("SELECT cd_grupo, nome_grupo FROM SE_ATOS_GRUPO"),
               descricoes = porCodigo("SELECT cd_ato, no_descricao FROM SE_ATOS");
    QStringList linhas;
    Colunas total;
    for (const auto &[codigo, grupo] : grupos.asKeyValueRange()) {
        linhas << QString("%1     %2 - ").arg(grupo.lancamentos.size()).arg(codigo) + nomes[codigo].toString().trimmed() << regua;
        Colunas doGrupo;
        for (const Membro &membro : grupo.membros) {
            linhas << linhaDoAto(membro, descricoes[membro.ato].toString().trimmed());
            doGrupo += membro.valores;
        }
        linhas << brancos(89) + regua.left(51) << brancos(87) + "Sub-Total: " + doGrupo.somas() + ' ' << " ";
        total += doGrupo;
    }
    linhas << regua << brancos(91) + "Total: " + total.somas() << regua << vezesPorCodigo(grupos).split('\n');
    return linhas;
}

QMap<QString, SomaDoCodigo> somasPorCodigo(QDate de, QDate ate)
{
    QMap<QString, SomaDoCodigo> somas;
    for (const AtoLancado &ato : atosLancados(de, ate)) {
        if (ato.corregedoria.isEmpty()) continue;
        SomaDoCodigo &soma = somas[ato.corregedoria];
        ++soma.quantidade;
        soma.fiscalizacao += ato.fiscalizacao;
        soma.emol += ato.emol;
        soma.farpen += ato.farpen;
    }
    return somas;
}
