#include "security_paper/papel.h"
#include "core/records/auditoria.h"
#include "core/sessao.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"

namespace PapelSeguranca {
namespace {
const QString movimentoRepetido = "Já existe Papel cadastrado com este número!";

// Entries of an earlier installation have the series as it was typed. Asking for its four spellings keeps the index in use.
const QString comONumero = "NU_PAPEL IN (?, ?, ?, ?)";
QVariantList grafias(const QString &digitado)
{
    const QString grande = numeroDaFolha(digitado), pequeno = grande.toLower();
    return {grande, pequeno, QString(grande.left(1) + pequeno.mid(1)), QString(pequeno.left(1) + grande.mid(1))};
}

clsRegistros consulta(const QString &sql, const QVariantList &valores = {}) { return clsBaseRc(Banco::FI).Executa(sql, valores); }
int executa(const QString &sql, const QVariantList &valores) { return clsBaseRc(Banco::FI).ExeCommand(sql, valores); }
bool existe(const QString &onde, const QVariantList &valores)
{
    return consulta("SELECT 1 FROM " + onde + " LIMIT 1", valores).RecordCount() > 0;
}
bool existeMovimento(const QString &numero) { return existe("SE_CONTROLE_PAPEL WHERE " + comONumero, grafias(numero)); }

QStringList primeiraColuna(const clsRegistros &linhas)
{
    QStringList textos;
    for (const auto &linha : linhas) textos << linhas.texto(linha.n, 0);
    return textos;
}

QString hora() { return Estacao::agora().toString("HH:mm:ss"); }
QVariantMap canceladaAgora() { return {{"dt_cancel", Estacao::hoje()}, {"ho_cancel", hora()}}; }
void audita(const QString &texto) { auditaMovimento(Banco::RC, 0, texto); }

/// Every change of a sheet tells why, by whom, where and when.
void mudaFolha(const QString &numero, EstadoDaFolha estado, const QString &motivo, QVariantMap colunas)
{
    colunas.insert({{"cd_situacao", int(estado)},
                    {"no_motivo", motivo},
                    {"usuario_lancto", Config.Usuario},
                    {"micro_lancto", Config.Micro},
                    {"dt_lancto", Estacao::hoje()},
                    {"ho_lancto", hora()}});
    executa("UPDATE SE_CONSUMO_PAPEL SET " + colunas.keys().join(" = ?, ") + " = ? WHERE nu_papel = ?",
            colunas.values() << numeroDaFolha(numero));
}

/// What follows from a typed entry: the state of its sheet and the audit line.
void acompanha(const Movimento &m, const QString &operacao)
{
    const bool perda = m.situacao == Perda;
    const QString tipo = (perda ? tiposDePerda : tiposDeImpresso).value(m.tipo);
    mudaFolha(m.numero, perda ? FolhaTomada : FolhaUsadaNaManutencao, tipo, perda ? canceladaAgora() : QVariantMap());
    audita(operacao + " do papel de Segurança: " + numeroDaFolha(m.numero) + ",  situação: " + situacoes[m.situacao] +
           (perda ? ", Tipo de Perda: " : " Tipo de uso: ") + tipo);
}
} // namespace

QString impedeLote(const Lote &lote)
{
    if (existe("SE_PAPEL WHERE cd_lote = ?", {lote.numero})) return loteRepetido;
    if (existe("SE_PAPEL WHERE upper(trim(cd_serie)) = ? AND papel_inicial <= ? AND papel_final >= ?",
               {lote.serie.toUpper(), lote.ultima, lote.primeira}))
        return "Já existe Papel cadastrado com esse Número!";
    return {};
}

bool gravaLote(const Lote &lote, QString &motivo, const std::function<void(int)> &andamento)
{
    clsTransacao t({Banco::FI});
    motivo = impedeLote(lote);
    if (!motivo.isEmpty()) return false;
    const QString serie = lote.serie.toUpper();
    executa("INSERT INTO SE_PAPEL (cd_lote, cd_serie, papel_inicial, papel_final, cd_tipo, dt_cad, cd_situacao) "
            "VALUES (?, ?, ?, ?, ?, ?, ?)",
            {lote.numero, serie, lote.primeira, lote.ultima, lote.tipo, Estacao::hoje(), lote.situacao});
    constexpr int parte = 5000; // the clerk sees the batch grow
    for (int de = lote.primeira; de <= lote.ultima && t.aberta(); de += parte) {
        const int ate = std::min(de + parte - 1, lote.ultima);
        executa("WITH RECURSIVE n (numero) AS (SELECT ? UNION ALL SELECT numero + 1 FROM n WHERE numero < ?) "
                "INSERT INTO SE_CONSUMO_PAPEL (nu_papel, cd_ato, cd_lote, cd_situacao) "
                "SELECT ? || printf('%0*d', ?, numero), 0, ?, ? FROM n",
                {de, ate, serie, casasDoNumero, lote.numero, int(FolhaLivre)});
        if (andamento) andamento(ate - lote.primeira + 1);
    }
    return t.grava();
}

bool alteraLote(const Lote &lote)
{
    return executa("UPDATE SE_PAPEL SET cd_tipo = ?, cd_situacao = ? WHERE cd_lote = ?",
                   {lote.tipo, lote.situacao, lote.numero}) > 0;
}

QString impedeExclusao(qint64 lote)
{
    if (!existe("SE_CONSUMO_PAPEL WHERE cd_lote = ? AND cd_situacao <> ?", {lote, int(FolhaLivre)})) return {};
    return "Existem papéis sendo utilizados referentes à este lote, exclusão não permitida!";
}

bool excluiLote(qint64 lote, QString &motivo)
{
    clsTransacao t({Banco::FI});
    motivo = impedeExclusao(lote);
    if (!motivo.isEmpty()) return false;
    executa("DELETE FROM SE_CONSUMO_PAPEL WHERE cd_lote = ?", {lote});
    executa("DELETE FROM SE_PAPEL WHERE cd_lote = ?", {lote});
    return t.grava();
}

QStringList lotesComFolhaLivre()
{
    return primeiraColuna(
        consulta("SELECT DISTINCT cd_lote FROM SE_CONSUMO_PAPEL WHERE cd_situacao = ? ORDER BY cd_lote DESC", {int(FolhaLivre)}));
}

QStringList folhasLivres(qint64 lote)
{
    return primeiraColuna(
        consulta("SELECT nu_papel FROM SE_CONSUMO_PAPEL WHERE cd_lote = ? AND cd_situacao = ? ORDER BY nu_papel",
                 {lote, int(FolhaLivre)}));
}

int totalDeFolhasLivres()
{
    return consulta("SELECT count(*) AS n FROM SE_CONSUMO_PAPEL WHERE cd_situacao = ?", {int(FolhaLivre)})["n"].toInt();
}

QString numeroDaFolha(const QString &digitado) { return digitado.trimmed().toUpper(); }

bool existeFolha(const QString &numero) { return existe("SE_CONSUMO_PAPEL WHERE nu_papel = ?", {numeroDaFolha(numero)}); }

QString impedeUso(const QString &numero)
{
    if (existeMovimento(numero)) return movimentoRepetido;
    return existeFolha(numero) ? QString() : "Não existe papel cadastrado com este número!";
}

/// A book's two copies stand one after the other in `vias`.
static int lugarEmVias(TipoRegistro tipo, Via via)
{
    static const QMap<TipoRegistro, int> primeiraVia{
        {TipoRegistro::Nascimento, 0}, {TipoRegistro::Casamento, 2}, {TipoRegistro::Obito, 4}};
    return primeiraVia[tipo] + (via == SegundaVia ? 1 : 0);
}

/// A corrected page or year changes the record's number, but neither its term nor its book.
QString folhaDeHoje(const RegistroGravado &r)
{
    const QVariant termo = r.termo > 0 ? QVariant(QString::number(r.termo)) : QVariant(); // Null equals no other process
    return consulta("SELECT f.nu_papel FROM SE_CONTROLE_PAPEL AS m JOIN SE_CONSUMO_PAPEL AS f ON f.nu_papel = m.NU_PAPEL "
                    "WHERE m.DT_CAD = ? AND +m.CD_SITUACAO = ? AND m.TIPOATO IN (?, ?) AND (m.NU_MATRICULACNJ = ? "
                    "OR (f.nu_termo = ? AND f.nu_livro = ? COLLATE PT)) ORDER BY f.ho_lancto DESC, f.nu_papel DESC LIMIT 1",
                    {Estacao::hoje(), int(Uso), lugarEmVias(r.tipo, PrimeiraVia), lugarEmVias(r.tipo, SegundaVia), r.matricula,
                     termo, r.livro})["nu_papel"];
}

bool gravaUso(const QString &numero, const Certidao &c, QString &motivo)
{
    clsTransacao t({Banco::FI});
    motivo = impedeUso(numero);
    if (!motivo.isEmpty()) return false;
    const RegistroGravado &r = c.registro;
    executa("INSERT INTO SE_CONTROLE_PAPEL (NU_PAPEL, TIPOATO, NU_MATRICULACNJ, DT_CAD, CD_TIP_IMPRES, CD_SITUACAO) "
            "VALUES (?, ?, ?, ?, ?, ?)",
            {numeroDaFolha(numero), lugarEmVias(r.tipo, c.via), r.matricula, Estacao::hoje(), int(c.via), int(Uso)});
    QVariantMap colunas{{"nu_termo", r.termo > 0 ? QString::number(r.termo) : ""},
                        {"nu_livro", r.livro},
                        {"nu_folha", r.folha},
                        {"dt_cancel", QVariant()},
                        {"ho_cancel", QVariant()}};
    if (r.data.isValid()) colunas["dt_registro"] = r.data;
    mudaFolha(numero, FolhaTomada, tiposDeImpresso[c.via], colunas);
    return t.grava();
}

static clsRegistros movimentosOnde(const QString &condicao, const QVariantList &valores, int limite = semLimite)
{
    return consulta(
        "SELECT NU_PAPEL, DT_CAD, DESCRICAO_PAPEL, NU_MATRICULACNJ, TIPOATO, CD_TIP_IMPRES, CD_TIP_PERDA, CD_SITUACAO "
        "FROM SE_CONTROLE_PAPEL WHERE " +
            condicao + " ORDER BY NU_PAPEL LIMIT ?",
        valores + QVariantList{limite});
}

clsRegistros movimentos(Situacao situacao, int limite)
{
    if (situacao == SemSituacao) return movimentosOnde("TRUE", {}, limite);
    // Losses are few, so their index finds them. Nearly all others are uses: the plus keeps SQLite on the index of the numbers.
    return movimentosOnde(situacao == Perda ? "CD_SITUACAO = ?" : "+CD_SITUACAO = ?", {int(situacao)}, limite);
}

clsRegistros movimentosDaFolha(const QString &numero) { return movimentosOnde(comONumero, grafias(numero)); }

clsRegistros movimentosDaMatricula(const QString &matricula)
{
    if (matricula.isEmpty()) return movimentosOnde("NU_MATRICULACNJ = '' OR NU_MATRICULACNJ IS NULL", {});
    return movimentosOnde("NU_MATRICULACNJ = ?", {matricula});
}

bool temOutroMovimento(const QString &numero, const clsRegistros &lista)
{
    const auto valores = [](const clsRegistros &movimentos, int linha) {
        QVariantList todos;
        for (int c = 0; c < movimentos.colunas().size(); ++c) todos << movimentos.valor(linha, c);
        return todos;
    };
    const clsRegistros atuais = movimentosDaFolha(numero);
    for (const auto &atual : atuais)
        if (valores(atuais, atual.n) == valores(lista, lista.atual())) return false;
    return atuais.RecordCount();
}

QString impedePerda(const QString &numero)
{
    if (!existeFolha(numero)) return folhaDesconhecida;
    return existeMovimento(numero) ? movimentoRepetido : QString();
}

bool gravaPerda(const Movimento &perda, QString &motivo)
{
    clsTransacao t({Banco::RC, Banco::FI});
    motivo = impedePerda(perda.numero);
    if (!motivo.isEmpty()) return false;
    executa(
        "INSERT INTO SE_CONTROLE_PAPEL (NU_PAPEL, NU_MATRICULACNJ, DESCRICAO_PAPEL, TIPOATO, DT_CAD, CD_TIP_PERDA, CD_SITUACAO) "
        "VALUES (?, '', ?, ?, ?, ?, ?)",
        {numeroDaFolha(perda.numero), perda.descricao, viaDePerda, perda.data, perda.tipo, int(Perda)});
    acompanha(perda, "Inclusão");
    return t.grava();
}

bool alteraMovimento(const Movimento &m, QString &motivo)
{
    clsTransacao t({Banco::RC, Banco::FI});
    if (t.aberta() && !existeMovimento(m.numero)) {
        motivo = outroAlterou;
        return false;
    }
    const auto tipoDe = [&](Situacao situacao) { return m.situacao == situacao ? QVariant(m.tipo) : QVariant(); };
    executa("UPDATE SE_CONTROLE_PAPEL SET DESCRICAO_PAPEL = ?, DT_CAD = ?, CD_TIP_PERDA = ?, CD_TIP_IMPRES = ?, CD_SITUACAO = ? "
            "WHERE " +
                comONumero,
            QVariantList{m.descricao, m.data, tipoDe(Perda), tipoDe(Uso), int(m.situacao)} + grafias(m.numero));
    acompanha(m, "Alteração");
    return t.grava();
}

bool excluiMovimento(const QString &numero)
{
    return executa("DELETE FROM SE_CONTROLE_PAPEL WHERE " + comONumero, grafias(numero)) > 0;
}

bool estorna(const QString &numero, const QDate &data, QString &motivo)
{
    clsTransacao t({Banco::RC, Banco::FI});
    if (t.aberta() && !existeFolha(numero)) {
        motivo = folhaDesconhecida;
        return false;
    }
    QVariantMap colunas = canceladaAgora();
    colunas["nu_matriculaCNJ"] = "Matrícula";
    if (data.isValid()) colunas["dt_registro"] = data;
    mudaFolha(numero, FolhaLivre, "Estorno do Nº do Papel Segurança", colunas);
    audita("Estorno do papel de Segurança: " + numeroDaFolha(numero));
    excluiMovimento(numero);
    return t.grava();
}
} // namespace PapelSeguranca
