#include "reference/cartoriosDeFora.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/globais.h"
#include "core/records/ligacao.h"
#include "reference/cartorios.h"
#include "reference/chaves.h"
#include "reference/clsImport.h"

using Linha = clsRegistros::Linha;

/// Two offices of one town with the same name are one, however a clerk wrote them.
static QString identidade(const Linha &cartorio)
{
    const QString nome = cartorio["no_cartorio"], cidade = cartorio["cidade_cartorio"];
    return semAcentos((nome.simplified() + '|' + cidade.simplified()).toUpper());
}

/// Our address book, by name and town.
struct Conhecido {
    QString uf;
    qint64 codigo;
};
using Conhecidos = QMultiHash<QString, Conhecido>;

static qint64 procura(const Conhecidos &conhecidos, const Linha &cartorio)
{
    const QString uf = cartorio["estado_cartorio"].toUpper();
    for (const Conhecido &c : conhecidos.values(identidade(cartorio)))
        if (c.uf == uf || c.uf.isEmpty() || uf.isEmpty()) return c.codigo; // towns of different states share names
    return 0;
}

static qint64 inclui(const Linha &cartorio)
{
    static const char *const colunas[] = {"cd_atribuicao",    "no_cartorio",         "ender_cartorio",    "bairro_cartorio",
                                          "cidade_cartorio",  "estado_cartorio",     "cep_cartorio",      "cd_caixa_postal",
                                          "oficial_cartorio", "substituto_cartorio", "telefone_cartorio", "fax_cartorio"};
    const qint64 codigo = proximaChave(Banco::RC, "SISTEMA_CONFIG", "cd_ult_cart", "SISTEMA_CARTORIOS", "ID");
    QVariantMap nosso{{"ID", codigo}};
    for (const char *coluna : colunas) nosso[coluna] = cartorio.valor(coluna);
    incluiLinha("SISTEMA_CARTORIOS", nosso);
    return codigo;
}

std::optional<CodigosDeCartorio> importaCartorios(clsImport &origem, QStringList &mensagens)
{
    const clsRegistros deles = origem.Executa("SELECT * FROM SISTEMA_CARTORIOS ORDER BY ID");
    if (!deles) return {};
    const clsRegistros config = origem.Executa("SELECT * FROM SISTEMA_CONFIG");
    if (!config) return {};
    const qint64 nacional = CodigoServentiaCNJ.toLongLong();
    const bool mesmoCartorio = nacional && Functions::Valor(config["nu_codigoServentia_CNJ"]) == nacional;
    const QString caixaDeles = config["cd_caixa_postal"];
    const auto proprioDeles = [&](const Linha &c) {
        return c.valor("ID").toLongLong() == codigoDoProprio || (!caixaDeles.isEmpty() && c["cd_caixa_postal"] == caixaDeles);
    };
    const qint64 comNossaCaixa = cartorioProprio();
    const qint64 nosso = comNossaCaixa ? comNossaCaixa : codigoDoProprio;

    clsTransacao transacao({Banco::RC});
    Conhecidos conhecidos; // of equal ones the last that was put in comes first
    const auto conhece = [&](const Linha &c, qint64 codigo) {
        conhecidos.insert(identidade(c), {c["estado_cartorio"].toUpper(), codigo});
    };
    for (const Linha &c : clsBaseRc(Banco::RC).Executa("SELECT * FROM SISTEMA_CARTORIOS ORDER BY ID DESC"))
        conhece(c, c.valor("ID").toLongLong());

    CodigosDeCartorio codigos;
    for (const Linha &c : deles) {
        qint64 codigo = mesmoCartorio && proprioDeles(c) ? nosso : procura(conhecidos, c);
        if (!codigo) {
            codigo = inclui(c);
            conhece(c, codigo);
            mensagens << "Cartório : " + c["no_cartorio"] + " importado.";
        }
        codigos[c.valor("ID").toLongLong()] = codigo;
    }
    if (!transacao.grava()) return {};
    return codigos;
}

bool citaCartorios(clsImport &origem, Banco banco)
{
    for (const CitacaoDeCartorio &citacao : citacoesDeCartorio()) {
        if (citacao.banco != banco) continue;
        QStringList citam;
        for (const auto &coluna : origem.Executa("SELECT name FROM pragma_table_info(?)", {citacao.tabela}))
            if (citacao.colunas.contains(coluna["name"], Qt::CaseInsensitive))
                citam << "CAST(" + coluna["name"] + " AS INTEGER) > 0";
        if (citam.isEmpty()) continue; // an older installation
        if (origem.Executa(QString("SELECT 1 FROM %1 WHERE %2 LIMIT 1").arg(citacao.tabela, citam.join(" OR "))).RecordCount())
            return true;
    }
    return false;
}
