#include "core/records/gemeos.h"
#include "core/Functions.h"
#include "core/records/codigos.h"
#include "core/records/ligacao.h"
#include "core/records/registro.h"
#include "core/textos.h"
#include "platform/acao.h"
#include "platform/clsBaseRc.h"
#include "platform/ctlData.h"
#include "platform/textoPT.h"
#include <QRegularExpression>

/// Namesakes share what stands for no number: an empty text, "0" and the nines.
static bool distingue(const QString &matricula)
{
    static const QRegularExpression algarismo("[1-8]");
    return matricula.contains(algarismo);
}

static QString limpo(const QVariant &texto) { return Functions::LimpaTextoSql(texto.toString()).trimmed(); }

/// Twins may be born on both sides of midnight, or one's date be corrected.
static bool mesmoParto(const QString &a, const QString &b)
{
    constexpr int maisDias = 3;
    const QDate umDia = leData(a), outroDia = leData(b);
    if (!umDia.isValid() || !outroDia.isValid()) return !a.trimmed().isEmpty() && a == b;
    return std::abs(umDia.daysTo(outroDia)) <= maisDias;
}

namespace {
/// Namesakes of other families have another mother or birth date.
struct Parto {
    QVariant mae;
    QString dia;
};
struct Termo {
    qint64 id = 0; ///< 0: there is none
    QVariant matricula;
};
} // namespace

static Parto partoDe(qint64 id, const QVariantMap &nascimento)
{
    return {leLinha("NA_PAIS", id)["no_mae"], nascimento["dt_nascimento"].toString()};
}

/// The birth in force of the child that bears that name.
static Termo termoEmVigor(const Parto &parto, const QString &nome, qint64 menosEste)
{
    const QString sql = "SELECT ID, dt_nascimento, nu_matriculaCNJ || ' ' AS numero FROM NASCIMENTO JOIN NA_PAIS USING (ID) "
                        "WHERE no_mae = ? COLLATE PT AND ID <> ? AND ID IN nome_igual('NASCIMENTO', 'no_pessoa', ?) AND " +
                        Onde::emVigor;
    for (const auto &linha : clsBaseRc(Banco::NA).Executa(sql, {parto.mae, menosEste, nome}))
        if (mesmoParto(linha["dt_nascimento"], parto.dia)) return {linha.valor("ID").toLongLong(), linha.valor("numero")};
    return {};
}

static clsRegistros lista(qint64 id)
{
    return clsBaseRc(Banco::NA).Executa("SELECT rowid AS linha, no_irmao, nu_matriculaCNJ FROM NA_GEMEOS "
                                        "WHERE ID = ? ORDER BY rowid",
                                        {id});
}

QStringList nomesNaLista(qint64 id)
{
    const clsRegistros gemeos = lista(id);
    acao::exige(bool(gemeos));
    QStringList nomes;
    for (const auto &gemeo : gemeos)
        if (!gemeo.valor("no_irmao").isNull()) nomes << gemeo["no_irmao"];
    return nomes;
}

std::optional<QStringList> irmaosGemeos(qint64 id)
{
    const clsRegistros gemeos = lista(id);
    if (!gemeos) return {};
    QStringList irmaos;
    for (const auto &gemeo : gemeos) {
        const QString numero = gemeo["nu_matriculaCNJ"];
        irmaos << gemeo["no_irmao"] + (distingue(numero) ? " - " + numero : "");
    }
    return irmaos;
}

/// A name that was corrected before the first store: the twin's term still lists the slip, without a number. It is hers when no
/// other child could be meant.
static void corrigeSemNumero(qint64 gemeo, const QStringList &filhos, const QString &matricula)
{
    const auto igual = [](const QString &a, const QString &b) { return textoPT::igual(a.toStdString(), b.toStdString()); };
    const QString &nome = filhos.first();
    QVariantList semDono;
    for (const auto &linha : lista(gemeo)) {
        const QString listado = linha["no_irmao"];
        if (igual(listado, nome)) return;
        const bool deOutro = std::ranges::any_of(filhos, [&](const QString &filho) { return igual(listado, filho); });
        if (!deOutro && !distingue(linha["nu_matriculaCNJ"])) semDono << linha.valor("linha");
    }
    if (semDono.size() != 1) return;
    clsBaseRc(Banco::NA).ExeCommand("UPDATE NA_GEMEOS SET no_irmao = ?, nu_matriculaCNJ = ? WHERE rowid = ?",
                                    {nome + ' ', matricula, semDono.first()});
}

/// The terms that list a child of that name get its number.
static void numeraNosGemeos(const Parto &parto, const QVariant &nome, const QString &matricula)
{
    clsBaseRc base(Banco::NA);
    for (const auto &linha :
         base.Executa("SELECT g.rowid AS linha, dt_nascimento FROM NA_GEMEOS AS g JOIN NASCIMENTO USING (ID) JOIN NA_PAIS "
                      "USING (ID) WHERE no_mae = ? COLLATE PT AND g.rowid IN nome_igual('NA_GEMEOS', 'no_irmao', ?)",
                      {parto.mae, nome}))
        if (mesmoParto(linha["dt_nascimento"], parto.dia))
            base.ExeCommand("UPDATE NA_GEMEOS SET nu_matriculaCNJ = ? WHERE rowid = ?", {matricula, linha.valor("linha")});
}

bool gravaGemeos(qint64 id, const QVariantMap &nascimento, const QVariant &mae, const QStringList &nomes)
{
    clsBaseRc base(Banco::NA);
    QHash<QString, QVariant> antes;
    for (const auto &linha : lista(id)) antes[linha["no_irmao"]] = linha.valor("nu_matriculaCNJ");
    base.ExeCommand("DELETE FROM NA_GEMEOS WHERE ID = ?", {id});
    if (!base.DadosOK()) return erroGravando("Erro limpando tabela de Irmãos Gêmeos !! ");
    if (nascimento["cd_gemeo"].toInt() <= 0) return true;

    const Parto parto{mae, nascimento["dt_nascimento"].toString()};
    const QString matricula = nascimento["nu_matriculaCNJ"].toString() + ' ';
    QStringList filhos{limpo(nascimento["no_pessoa"])};
    QList<qint64> registrados;
    for (const QString &nome : nomes) {
        const QString irmao = Functions::LimpaTextoSql(nome);
        const Termo termo = termoEmVigor(parto, irmao, id);
        if (termo.id) registrados << termo.id;
        filhos << irmao;
        base.ExeCommand("INSERT INTO NA_GEMEOS (ID, no_irmao, nu_matriculaCNJ) VALUES (?, ?, ?)",
                        {id, irmao + ' ', termo.matricula.isNull() ? antes.value(irmao, "0") : termo.matricula});
    }
    numeraNosGemeos(parto, nascimento["no_pessoa"], matricula);
    for (const qint64 gemeo : registrados) corrigeSemNumero(gemeo, filhos, matricula);
    return true;
}

void corrigeNosGemeos(const QVariantMap &antes, const QVariantMap &agora)
{
    const QString nome = limpo(antes["no_pessoa"]), novoNome = limpo(agora["no_pessoa"]);
    const QString numero = limpo(antes["nu_matriculaCNJ"]), novoNumero = limpo(agora["nu_matriculaCNJ"]);
    if (!distingue(numero) || (nome == novoNome && numero == novoNumero)) return;
    clsBaseRc(Banco::NA).ExeCommand("UPDATE NA_GEMEOS SET no_irmao = ?, nu_matriculaCNJ = ? "
                                    "WHERE trim(nu_matriculaCNJ) = ? AND rowid IN nome_igual('NA_GEMEOS', 'no_irmao', ?)",
                                    {novoNome + ' ', (distingue(novoNumero) ? novoNumero : numero) + ' ', numero, nome});
}

void saiDosGemeos(qint64 id)
{
    const QVariantMap nascimento = leLinha("NASCIMENTO", id);
    const Termo outro = termoEmVigor(partoDe(id, nascimento), limpo(nascimento["no_pessoa"]), id);
    if (!outro.id) return;
    QVariantMap agora = nascimento;
    agora["nu_matriculaCNJ"] = outro.matricula;
    corrigeNosGemeos(nascimento, agora);
}

void voltaAosGemeos(qint64 id)
{
    const QVariantMap nascimento = leLinha("NASCIMENTO", id);
    const Parto parto = partoDe(id, nascimento);
    const QString nome = limpo(nascimento["no_pessoa"]);
    if (!termoEmVigor(parto, nome, id).id) numeraNosGemeos(parto, nome, limpo(nascimento["nu_matriculaCNJ"]) + ' ');
}
