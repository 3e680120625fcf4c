#include "communications/indice.h"
#include "core/Functions.h"
#include "core/campos.h"
#include "core/condicao.h"
#include "core/extenso.h"
#include "core/records/diasDoCasamento.h"
#include "platform/Caminhos.h"
#include "platform/Estacao.h"
#include "platform/acao.h"
#include "platform/clsArquivoTexto.h"
#include "platform/clsBaseRc.h"
#include "platform/ctlData.h"
#include <QFile>

namespace IndiceWeb {
namespace {
constexpr int porBloco = 2000; ///< records read at a time, so that neither memory nor the other workstations' wait grows
constexpr int primeiroAno = 1800;

struct Livro {
    Banco banco;
    QString sigla, tipo, nome;
    QString raiz, item, recuo;
    QStringList elementos; ///< one for each column of the query but the last, which is the date
    QString tabela, chave, consulta;
    QStringList novos; ///< each a range of the index on INDICE
    bool exigeData;    ///< a record without one is counted and marked, but not written
};

const QString casamentos = "SELECT nu_sequencia, nu_registro, nu_livro, nu_folha, no_noivo, no_noiva, " +
                           sqlDoDia(DiaDoCasamento::Celebracao, "dt_casamento") +
                           " FROM CASAMENTO WHERE nu_registro <> 0 AND dt_casamento IS NOT NULL";

const Livro livros[] = {{Banco::NA,
                         "NA",
                         "NASCIMENTO",
                         "Nascimento",
                         "NAS",
                         "NA",
                         " ",
                         {"ID", "TO", "LO", "FA", "NP", "NM"},
                         "NASCIMENTO",
                         "ID",
                         "SELECT ID, coalesce(cd_registro, 0), nu_livro, nu_folha, no_pessoa, no_mae, dt_nascimento "
                         "FROM NASCIMENTO JOIN NA_PAIS USING (ID) WHERE TRUE",
                         {"INDICE = 0", "INDICE IS NULL"},
                         true},
                        {Banco::OB,
                         "OB",
                         "OBITO",
                         "Óbito",
                         "OBS",
                         "OB",
                         "",
                         {"ID", "TO", "LO", "FA", "NP", "NM"},
                         "OBITO",
                         "ID",
                         "SELECT ID, coalesce(nu_registro, ''), nu_livro, nu_folha, no_pessoa, no_mae, dt_falecimento "
                         "FROM OBITO JOIN OB_PAIS USING (ID) WHERE TRUE",
                         {"INDICE = 0", "INDICE IS NULL"},
                         false},
                        {Banco::CA,
                         "CA",
                         "CASAMENTO",
                         "Casamento",
                         "COS",
                         "CO",
                         "",
                         {"ID", "TO", "LO", "FA", "NO", "NA"},
                         "CASAMENTO",
                         "nu_sequencia",
                         casamentos,
                         {"INDICE = 0", "INDICE IS NULL", "INDICE > 1"},
                         false}};

/// The keys that were selected, as runs of consecutive ones: a whole book takes a few.
struct Selecionadas {
    QList<std::pair<qint64, qint64>> trechos;
    qint64 quantas = 0;

    void acrescenta(qint64 chave)
    {
        if (trechos.isEmpty() || trechos.last().second + 1 != chave) trechos.append({chave, chave});
        trechos.last().second = chave;
        ++quantas;
    }
};

/// Nearly all values are plain letters, and a book has millions of them.
QString paraXml(const QString &valor)
{
    for (const char16_t *c = QStringView(valor).utf16(), *fim = c + valor.size(); c != fim; ++c) {
        const bool simples = (*c >= u' ' && *c <= u'~') || (*c >= u'À' && *c <= u'ÿ');
        if (!simples || *c == u'&' || *c == u'<' || *c == u'>' || *c == u'"') return escapaXml(textoDeCampo(valor));
    }
    return valor;
}

/// yyyy-mm-dd; "" for what is no date.
QString dataDoIndice(const QString &data)
{
    const QStringView d = data;
    const bool inteira = d.size() == 10 && d[2] == u'/' && d[5] == u'/';
    const QDate dia = inteira ? QDate(d.mid(6).toInt(), d.mid(3, 2).toInt(), d.left(2).toInt()) : leData(dataSabida(data));
    return dia.toString(Qt::ISODate);
}

void poeItem(QString &xml, const Livro &livro, const clsRegistros &bloco, int linha, const QString &dia, const QString &codigo)
{
    const auto poe = [&](QStringView nome, const QString &valor) {
        xml.append(livro.recuo).append(u'<').append(nome).append(u'>').append(valor);
        xml.append(QLatin1String("</")).append(nome).append(QLatin1String(">\r\n"));
    };
    xml += livro.recuo + '<' + livro.item + ">\r\n";
    for (int c = 0; c < livro.elementos.size(); ++c) {
        const QString &nome = livro.elementos[c];
        const QString valor = paraXml(bloco.texto(linha, c));
        const bool umBranco = valor.isEmpty() && livro.banco == Banco::CA && (nome == "LO" || nome == "FA");
        poe(nome, umBranco ? QString(" ") : valor);
    }
    poe(u"DT", dia);
    poe(u"CD", codigo);
    xml += livro.recuo + "</" + livro.item + ">\r\n";
}

/// The keys of the records to be written, in their order. Only an index is read: in an old office nearly all have gone before.
clsRegistros chavesDe(const Livro &livro, Alcance alcance)
{
    QStringList partes;
    for (const QString &condicao : alcance == Alcance::Novos ? livro.novos : QStringList("TRUE"))
        partes << QString("SELECT %1 AS chave FROM %2 WHERE ").arg(livro.chave, livro.tabela) + condicao;
    const QString todas = "SELECT chave FROM (" + partes.join(" UNION ALL ") + ") ORDER BY +chave";
    clsRegistros chaves = clsBaseRc(livro.banco).Executa(todas);
    acao::exige(bool(chaves));
    return chaves;
}

/// Births and deaths keep their dates as texts, in which any part may be unknown.
bool antigaDemais(const QString &data)
{
    bool temAno = false;
    const int ano = data.right(4).toInt(&temAno);
    return temAno && ano < primeiroAno;
}

Selecionadas escreve(const Livro &livro, Alcance alcance, const QString &codigo, clsArquivoTexto &arquivo,
                     const Andamento &andamento)
{
    const clsRegistros chaves = chavesDe(livro, alcance);
    Selecionadas selecionadas;
    for (int lidas = 0; lidas < chaves.RecordCount();) {
        QList<qint64> destas;
        for (; lidas < chaves.RecordCount() && destas.size() < porBloco; ++lidas) destas << chaves.valor(lidas, 0).toLongLong();
        const Condicao noBloco = entreAsChaves(livro.chave, destas);
        const clsRegistros bloco =
            clsBaseRc(livro.banco).Executa(livro.consulta + " AND " + noBloco.sql + " ORDER BY " + livro.chave, noBloco.valores);
        acao::exige(bool(bloco));
        QString xml;
        for (int linha = 0; linha < bloco.RecordCount(); ++linha) {
            const QString data = bloco.texto(linha, int(livro.elementos.size())).replace('.', '/');
            if (antigaDemais(data)) continue;
            selecionadas.acrescenta(bloco.valor(linha, 0).toLongLong());
            const QString dia = dataDoIndice(data);
            if (!dia.isEmpty() || !livro.exigeData) poeItem(xml, livro, bloco, linha, dia, codigo);
        }
        arquivo.texto(xml);
        if (andamento && selecionadas.quantas) andamento(livro.nome, int(100ll * lidas / chaves.RecordCount()));
    }
    return selecionadas;
}

/// A 99 is the national export's mark of a faulty record, and stays.
///
/// A first export marks a whole book, which takes its time: only that book's database is held meanwhile.
bool marca(const Livro &livro, const Selecionadas &selecionadas, const QString &arquivo)
{
    const QString sql = QString("UPDATE %1 SET INDICE = 1 WHERE %2 BETWEEN ? AND ? AND coalesce(INDICE, 0) NOT IN (1, 99)")
                            .arg(livro.tabela, livro.chave);
    clsBaseRc base(livro.banco);
    clsTransacao t({livro.banco});
    for (const auto &[primeira, ultima] : selecionadas.trechos) base.ExeCommand(sql, {primeira, ultima});
    if (!t.grava()) return false;
    return clsBaseRc(Banco::FI).ExeCommand(
        "INSERT INTO SE_INDICE (NOME_ARQ, QTD_ARQ, TIPO_ARQ, DATA_ARQ) VALUES (?, ?, ?, ?)",
        {arquivo, QString::number(selecionadas.quantas), livro.tipo, Estacao::hoje().toString("yyyy/MM/dd")});
}
} // namespace

QString pasta() { return clsBaseRc::DriveRede() + ":\\Vessora\\Indice"; }

std::optional<int> sbGeraIndice(Alcance alcance, const Andamento &andamento)
{
    const clsRegistros config = leituraExigida(Banco::RC, "SELECT cd_corregedoria FROM SISTEMA_CONFIG");
    const QString codigo = config["cd_corregedoria"].remove('-');
    const QString provisorio = ".novo";
    const auto apagaProvisorios = qScopeGuard([&] { Functions::ApagaArquivo(pasta() + "\\*" + provisorio); });
    struct Pronto {
        const Livro *livro;
        QString nome;
        Selecionadas selecionadas;
    };
    QList<Pronto> prontos;
    for (const Livro &livro : livros) {
        const QString nome = livro.sigla + "_ID" + Caminhos::nomeSeguro(codigo) + Estacao::hoje().toString("ddMMyyyy") + ".xml";
        const QString caminho = pasta() + '\\' + nome;
        clsArquivoTexto arquivo(caminho + provisorio, clsArquivoTexto::Cria);
        arquivo.linha(R"(<?xml version="1.0" encoding="iso-8859-1" ?>)");
        arquivo.linha('<' + livro.raiz + '>');
        const Selecionadas selecionadas = escreve(livro, alcance, escapaXml(codigo), arquivo, andamento);
        if (!selecionadas.quantas) continue; // a file that is not closed never appears
        arquivo.linha("</" + livro.raiz + '>');
        if (!arquivo.fecha()) {
            avisaArquivoNaoGravado(caminho);
            return {};
        }
        prontos << Pronto{&livro, nome, selecionadas};
    }
    if (prontos.isEmpty()) return 0;

    // Only a record whose file stands in the folder is marked: no later export has it.
    Functions::GuardaAnteriores(pasta() + '\\', "*.xml");
    for (const Pronto &pronto : prontos) {
        const QString caminho = pasta() + '\\' + pronto.nome;
        if (QFile::rename(Caminhos::nativo(caminho + provisorio), Caminhos::nativo(caminho))) continue;
        avisaArquivoNaoGravado(caminho);
        return {};
    }
    for (const Pronto &pronto : prontos)
        if (!marca(*pronto.livro, pronto.selecionadas, pronto.nome)) return {};
    return int(prontos.size());
}

QDate ultimaExportacao()
{
    const QString dia = clsBaseRc(Banco::FI).Executa("SELECT max(DATA_ARQ) AS dia FROM SE_INDICE")["dia"];
    return QDate::fromString(dia.left(10).replace('/', '-'), Qt::ISODate);
}
} // namespace IndiceWeb
