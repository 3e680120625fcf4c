#include "upgrade/taxas.h"
#include "core/dados.h"
#include "platform/clsBaseRc.h"
#include <QDate>

namespace {
using Valores = QMap<QString, QVariant>; // by column
const QDate inicio(2005, 3, 31), fim(2020, 1, 1), semFim(9999, 12, 31);

// The columns of dados/atos.tsv, atos_precos.tsv and atos_grupos.tsv.
namespace Ato {
enum { Numero, TipoValor, Corregedoria, Descricao, Item, Letra, Tabela };
}
namespace Preco {
enum { Ano, Ato, Emolumento, Fiscalizacao, Rudavel, Fundo, Taxas };
}
namespace Grupo {
enum { Id, Numero, Ato, Quantidade, Tipo, Nome };
}

clsBaseRc banco() { return clsBaseRc(Banco::FI); }

clsRegistros busca(const QString &tabela, const char *coluna, const QVariant &valor)
{
    return banco().Executa(QString("SELECT * FROM %1 WHERE %2 = ?").arg(tabela, coluna), {valor});
}

void altera(const Valores &valores, const QVariant &ato)
{
    banco().ExeCommand("UPDATE SE_ATOS SET " + valores.keys().join(" = ?, ") + " = ? WHERE CD_ATO = ?", valores.values() << ato);
}

double centavos(double valor) { return qRound64(valor * 100) / 100.0; }

/// An act's amounts in a year's table, or nothing. Every fund of that year gets the same share.
Valores precos(int ano, int ato)
{
    for (const QStringList &p : leTabela("atos_precos")) {
        if (p[Preco::Ano].toInt() != ano || p[Preco::Ato].toInt() != ato) continue;
        const double fundo = p[Preco::Fundo].toDouble(), taxas = p[Preco::Taxas].toDouble();
        Valores v{{"VALOR_EMOL", p[Preco::Emolumento].toDouble()},
                  {"VALOR_FISCALIZACAO", p[Preco::Fiscalizacao].toDouble()},
                  {"VR_RUDAVEL", p[Preco::Rudavel].toDouble()}};
        v[ano == 2011 ? "VALOR_ISS" : "VALOR_FADESPES"] = fundo;
        if (ano >= 2014) v["VALOR_FUNEMP"] = fundo;
        if (ano >= 2016) v.insert({{"VALOR_FUNCAD", fundo}, {"VALOR_ISS", 0}});
        if (ano == 2011 || ano >= 2016) v["VALOR_TAXAS"] = taxas;
        double total = 0;
        for (const QVariant &parcela : v) total += parcela.toDouble();
        v["VALOR_ATO"] = centavos(total);
        if (ano == 2011) v["SUB_TOTAL"] = centavos(total - fundo - taxas);
        return v;
    }
    return {};
}

/// The lines of a list that belong to a year's table. The last two columns are its first and last year.
QList<QStringList> lista(const QString &nome, int ano)
{
    QList<QStringList> linhas = leTabela(nome);
    linhas.removeIf([ano](const QStringList &l) { return ano < l[l.size() - 2].toInt() || ano > l.last().toInt(); });
    return linhas;
}

Valores linhaDoAto(const QStringList &c, int ano)
{
    Valores v = precos(ano, c[Ato::Numero].toInt());
    v.insert({{"CD_ATO", c[Ato::Numero].toInt()},
              {"TIPO_VALOR", c[Ato::TipoValor].toInt()},
              {"CD_CORREGEDORIA", c[Ato::Corregedoria]},
              {"NO_DESCRICAO", c[Ato::Descricao]},
              {"ITEM", c[Ato::Item]},
              {"LETRA", c[Ato::Letra]},
              {"TABELA", c[Ato::Tabela].toInt()},
              {"QTDE_SELO", 1},
              {"TIPO_SELO", 4},
              {"DT_VALINI", inicio},
              {"DT_VALFIN", fim}});
    return v;
}

/// The year's acts, or the named ones, in the live table. A stored act keeps its name.
void gravaAtos(int ano, const QList<int> &numeros = {})
{
    for (const QStringList &c : lista("atos", ano)) {
        const int numero = c[Ato::Numero].toInt();
        if (!numeros.isEmpty() && !numeros.contains(numero)) continue;
        Valores v = linhaDoAto(c, ano);
        v["DT_VALINI"] = QDate(ano, 1, 1);
        v["DT_VALFIN"] = semFim;

        const clsRegistros noLugar = busca("SE_ATOS", "CD_ATO", numero);
        // A reason for a free act goes by its code: an act that the office added may have its number.
        const clsRegistros achado =
            c[Ato::Tabela] == "0" ? busca("SE_ATOS", "trim(CD_CORREGEDORIA)", c[Ato::Corregedoria]) : noLugar;
        if (achado.RecordCount()) {
            v.remove("CD_ATO");
            v.remove("NO_DESCRICAO");
            for (const char *marca : {"NU_PAGO", "NU_ISENTO", "CD_ORIGEM", "IMPRIME_DAE", "VALOR_REF", "POR_REF"}) v[marca] = 0;
            altera(v, achado.valor("CD_ATO"));
        } else {
            if (noLugar.RecordCount())
                v["CD_ATO"] = banco().Executa("SELECT max(112, max(CD_ATO)) + 1 AS n FROM SE_ATOS").valor("n").toInt();
            inclui(Banco::FI, "SE_ATOS", v);
        }
    }
    Eventual::avancaContadorDeAtos();
}

/// The groups that a table lacks. One that the office has stays as it is.
void gravaGrupos(const QString &tabela, int ano, const QDate &ate)
{
    QSet<int> grupos, linhas;
    for (const auto &g : banco().Executa("SELECT CD_GRUPO, ID FROM " + tabela)) {
        grupos << g.valor("CD_GRUPO").toInt();
        linhas << g.valor("ID").toInt();
    }
    for (const QStringList &g : lista("atos_grupos", ano)) {
        if (grupos.contains(g[Grupo::Numero].toInt())) continue;
        int id = g[Grupo::Id].toInt();
        if (linhas.contains(id)) id = *std::max_element(linhas.begin(), linhas.end()) + 1;
        linhas << id;
        Valores v{{"ID", id},
                  {"CD_GRUPO", g[Grupo::Numero].toInt()},
                  {"CD_ATO", g[Grupo::Ato].toInt()},
                  {"QTDE", g[Grupo::Quantidade].toInt()},
                  {"NOME_GRUPO", g[Grupo::Nome]},
                  {"DT_VALINI", inicio},
                  {"DT_VALFIN", ate}};
        if (ano > 2011) v["TIPO_GRUPO"] = g[Grupo::Tipo];
        inclui(Banco::FI, tabela, v);
    }
}

/// A year's frozen table, written from the lists.
void carregaTabelasAtos(int ano)
{
    const QString atos = QString("SE_ATOS_%1").arg(ano), grupos = QString("SE_ATOS_GRUPO_%1").arg(ano);
    for (const QStringList &c : lista("atos", ano))
        if (!busca(atos, "CD_ATO", c[Ato::Numero].toInt()).RecordCount()) inclui(Banco::FI, atos, linhaDoAto(c, ano));
    gravaGrupos(grupos, ano, fim);
}

void atualizaValoresAtos(int ano)
{
    for (const QStringList &p : leTabela("atos_precos"))
        if (p[Preco::Ano].toInt() == ano) altera(precos(ano, p[Preco::Ato].toInt()), p[Preco::Ato].toInt());
}
} // namespace

namespace Eventual {
void AtualizaVersao105() { atualizaValoresAtos(2013); }

void AtualizaVersao106()
{
    carregaTabelasAtos(2011);
    carregaTabelasAtos(2012);
}

void AtualizaVersao108()
{
    atualizaValoresAtos(2014);
    carregaTabelasAtos(2013);
}

void AtualizaVersao111()
{
    atualizaValoresAtos(2015);
    carregaTabelasAtos(2014);
}

void copiaTabelasAtos(int ano)
{
    for (const QString tabela : {"SE_ATOS", "SE_ATOS_GRUPO"}) {
        const QString copia = QString("%1_%2").arg(tabela).arg(ano);
        const QString forma = banco().Executa("SELECT sql FROM fi.sqlite_schema WHERE name = ? COLLATE NOCASE", {tabela})["sql"];
        banco().ExeCommand("CREATE TABLE IF NOT EXISTS fi." + copia + forma.mid(forma.indexOf('(')));
        const clsRegistros r = banco().Executa("SELECT * FROM " + copia + " LIMIT 1");
        const QString colunas = r.colunas().join(", ");
        if (!r.RecordCount())
            banco().ExeCommand("INSERT INTO " + copia + " (" + colunas + ") SELECT " + colunas + " FROM " + tabela);
    }
}

static void atualizaTabelaAtos(int ano)
{
    copiaTabelasAtos(ano - 1);
    prolongaValidade();
    RecarregaTabelaAtos2016(); // must run first: it tells a table without groups by the lack of an act that the next line adds
    gravaAtos(ano);
}

void AtualizaTabelaAtos2016() { atualizaTabelaAtos(2016); }
void CorrigeValorAto2016() { gravaAtos(2016, {32}); }

void RecarregaTabelaAtos2016()
{
    if (busca("SE_ATOS", "CD_CORREGEDORIA", "RQPJ").RecordCount()) return;
    gravaAtos(2016);
    gravaGrupos("SE_ATOS_GRUPO", 2016, semFim);
}

void AtualizaTabelaAtos2017() { atualizaTabelaAtos(2017); }
void CorrigeTabelaAtos2017() { gravaAtos(2017, {20, 111, 112}); }

void avancaContadorDeAtos()
{
    banco().ExeCommand("UPDATE CONTADOR SET nu_ato = (SELECT CAST(max(nu_ato, max(CD_ATO) + 1) AS INTEGER) FROM SE_ATOS)");
}

void prolongaValidade()
{
    for (const char *tabela : {"SE_ATOS", "SE_ATOS_GRUPO"})
        banco().ExeCommand(QString("UPDATE %1 SET DT_VALFIN = ? WHERE DT_VALFIN >= ?").arg(tabela),
                           {semFim, QDate(2016, 12, 31)});
}

void carregaTabelaAtos()
{
    gravaAtos(2017);
    gravaGrupos("SE_ATOS_GRUPO", 2017, semFim);
}
} // namespace Eventual
