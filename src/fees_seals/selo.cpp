#include "fees_seals/selo.h"
#include "core/Seguranca.h"
#include "core/globais.h"
#include "core/mdFuncoes.h"
#include "fees_seals/emolumentos.h"

Selo selo(const clsRegistros::Linha &linha) { return {linha["NU_SELO"], linha["ANO_CAD"], linha.valor("CD_LOTE").toLongLong()}; }

QString Selo::codigoExportado() const
{
    return numero.left(3) + ano + Seguranca::CompletaEsquerda(lote, 2, '0') +
           Seguranca::CompletaEsquerda(mdFuncoes::SoNumeros(numero.mid(3, 5)), 5, '0');
}

QString Selo::codigo() const
{
    if (numero.isEmpty()) return "";
    return Seguranca::CompletaEsquerda(CodigoServentiaCNJ, 6, '0') + '.' +
           codigoExportado().insert(codigoExportado().size() - 5, '.');
}

const QList<ColunaSelo> &colunasDoSelo()
{
    static const QList<ColunaSelo> colunas{
        {"CD_ATO", 0, true},          {"cd_grupo", 0, true},        {"id_lancto", {}, true},      {"NU_TERMO", "", true},
        {"NU_LIVRO", "", true},       {"NU_FOLHA", "", true},       {"DT_REGISTRO", {}, true},    {"DT_LANCTO", {}, true},
        {"HO_LANCTO", {}, true},      {"no_observacao", "", true},  {"usuario_lancto", "", true}, {"micro_lancto", "", true},
        {"qtde_ocorrencia", 1, true}, {"id_nota_xml", 0, false},    {"ATO_GRATUITO", 0, true},    {"OBS_ATO", "", true},
        {"VALOR_REF", {}, true},      {"TIPO_SERVICO", "", true},   {"CERTIDAO_TIPO", "", true},  {"NUM_IMOVEIS", {}, true},
        {"VALOR_AVALIA", {}, true},   {"FCL_CO_CLIENTE", {}, true}, {"FIRMA_TIPO", "", true},     {"id_avb", 0, true},
        {"DT_CANCEL", {}, true},      {"no_motivo", {}, true},      {"NU_PARTE", {}, true},       {"QTDE_PARTES", {}, true}};
    return colunas;
}

bool estampaSelo(const Selo &selo, const QVariantMap &valores, const QList<SituacaoSelo> &de, SituacaoSelo para)
{
    static const QStringList nomes = [] {
        QStringList todos;
        for (const ColunaSelo &c : colunasDoSelo()) todos << c.nome;
        return todos;
    }();
    static const QString comando = "UPDATE SE_SELOS SET " + nomes.join(" = ?, ") +
                                   " = ?, CD_SITUACAO = ? WHERE NU_SELO = ? AND ANO_CAD = ? AND CD_LOTE = ? AND CD_SITUACAO IN (";
    const QVariantList ultimos{int(para), selo.numero, selo.ano, selo.lote};
    QVariantList presos;
    presos.reserve(nomes.size() + ultimos.size());
    for (int c = 0; c < nomes.size(); ++c) presos << valores.value(nomes[c], colunasDoSelo()[c].vazio);
    presos << ultimos;
    QStringList estados;
    for (int estado : de) estados << QString::number(estado);
    return clsBaseRc(Banco::FI).ExeCommand(comando + estados.join(',') + ')', presos) == 1;
}

QList<Selo> proximosSelos(TipoSelo tipo, int quantidade)
{
    clsBaseRc base(Banco::FI);
    QList<Selo> selos;
    for (const auto &lote : base.Executa("SELECT cd_lote, ano_cad FROM SE_LOTES WHERE CD_TIPO = ? AND cd_situacao = ? "
                                         "ORDER BY CAST(ano_cad AS INTEGER) % 100, cd_lote",
                                         {int(tipo), loteAtivo})) {
        if (selos.size() == quantidade) break;
        const QVariantList chave{lote.valor("ano_cad"), lote.valor("cd_lote")};
        const clsRegistros livres =
            base.Executa("SELECT NU_SELO, ANO_CAD, CD_LOTE FROM SE_SELOS WHERE ANO_CAD = ? AND CD_LOTE = ? "
                         "AND CD_SITUACAO = ? ORDER BY NU_SELO LIMIT ?",
                         chave + QVariantList{seloLivre, quantidade - selos.size()});
        for (const auto &livre : livres) selos << selo(livre);
        if (!livres.RecordCount())
            base.ExeCommand("UPDATE SE_LOTES SET cd_situacao = ? WHERE ano_cad = ? AND cd_lote = ?",
                            QVariantList{loteCompleto} + chave);
    }
    return selos;
}

QString faltaSelo(TipoSelo tipo, int quantidade)
{
    // CROSS JOIN begins with the active lots. Left to itself, SQLite walks the seals of all earlier ones.
    const clsRegistros ha = clsBaseRc(Banco::FI).Executa(
        "SELECT (SELECT count(*) FROM SE_LOTES WHERE CD_TIPO = ?1 AND cd_situacao = ?3) AS lotes, "
        "(SELECT count(*) FROM (SELECT 1 FROM SE_LOTES L CROSS JOIN SE_SELOS S ON S.ANO_CAD = L.ano_cad AND "
        "S.CD_LOTE = L.cd_lote AND S.CD_SITUACAO = ?4 WHERE L.CD_TIPO = ?1 AND L.cd_situacao = ?3 LIMIT ?2)) AS livres",
        {int(tipo), quantidade, loteAtivo, seloLivre});
    if (!ha.valor("lotes").toInt()) return "Nenhum lote foi encontrado";
    const int livres = ha.valor("livres").toInt();
    if (!livres) return "Nenhum selo disponível foi encontrado para o lote. Chame o administrador do sistema.";
    return livres < quantidade ? "Quantidade de selos insuficiente para este ato!\nInclua mais lotes." : "";
}

QString termoDoSelo(const QString &termo)
{
    bool numero;
    const qint64 n = termo.trimmed().toLongLong(&numero);
    return numero ? QString("%1").arg(n, 6, 10, QChar('0')) : termo.trimmed();
}

QString taxasDoSelo(const Selo &selo)
{
    const clsRegistros uso = clsBaseRc(Banco::FI).Executa(
        "SELECT * FROM SE_SELOS WHERE NU_SELO = ? AND ANO_CAD = ? AND CD_LOTE = ?", {selo.numero, selo.ano, selo.lote});
    const QVariant gratuito = uso.valor("ATO_GRATUITO");
    if (gratuito.isNull() || gratuito.toInt()) return "Emol.: R$0.00   Encargos: R$0.00   Total: R$0.00";
    return pagoPeloSelo(*uso.begin()).texto();
}

/// Rows without a lot are charges without a seal.
static Selo seloDoTermo(const QString &termo, const QString &livro, const QString &folha, const QList<Selo> &marcados)
{
    if (termo.trimmed().isEmpty()) return {}; // an empty term would find the notary's seals
    for (const auto &linha : clsBaseRc(Banco::FI).Executa(
             "SELECT NU_SELO, ANO_CAD, CD_LOTE FROM SE_SELOS WHERE NU_TERMO = ? AND "
             "NU_LIVRO = ? COLLATE PT AND NU_FOLHA = ? COLLATE PT AND CD_SITUACAO = ? AND CD_LOTE <> 0 ORDER BY NU_SELO",
             {termoDoSelo(termo), livro.trimmed(), folha.trimmed(), seloUsado})) {
        Selo s = selo(linha);
        const auto este = [&](const Selo &m) { return m.numero == s.numero && m.ano == s.ano; };
        if (marcados.isEmpty() || std::any_of(marcados.begin(), marcados.end(), este)) return s;
    }
    return {};
}

QString SeloDigitalDoTermo(const QString &termo, const QString &livro, const QString &folha, const QList<Selo> &marcados)
{
    const Selo s = seloDoTermo(termo, livro, folha, marcados);
    return s.numero.isEmpty() ? "Erro ao emitir Selo Digital!" : s.codigo();
}

QString EmolumentosSeloDigital(const QString &termo, const QString &livro, const QString &folha, const QList<Selo> &marcados)
{
    const Selo s = seloDoTermo(termo, livro, folha, marcados);
    return s.numero.isEmpty() ? "Erro ao emitir Selo Digital!" : taxasDoSelo(s);
}
