#include "declarations/atosGratuitos.h"
#include "core/Functions.h"
#include "core/records/codigos.h"
#include "core/records/registro.h"
#include "platform/clsBaseRc.h"

using namespace gratuitos;

namespace {
QDate mesEscolhido;

clsRegistros termos(Especie especie, QDate mes, SituacaoRegistro situacao)
{
    const struct {
        Banco banco;
        const char *tabela, *termo, *dia;
        QString condicao;
    } livros[especies] = {{Banco::NA, "NASCIMENTO", "cd_registro", "dt_registro", "1"},
                          {Banco::OB, "OBITO", "nu_registro", "dt_cadastro", Onde::obito},
                          {Banco::OB, "OBITO", "nu_registro", "dt_cadastro", Onde::natimorto}};
    const auto &livro = livros[especie];
    const QString sql = QString("SELECT %2 AS termo, nu_livro, nu_folha, %3 AS dia FROM %1 WHERE %3 >= ? AND %3 < ? AND %4 "
                                "AND coalesce(cd_situacao, 0) = ? GROUP BY +%2 ORDER BY +%2")
                            .arg(livro.tabela, livro.termo, livro.dia, livro.condicao);
    return leituraExigida(livro.banco, sql, {mes, mes.addMonths(1), situacao});
}

Certidao::Coluna colunaDe(Especie especie, QDate mes)
{
    Certidao::Coluna coluna;
    const clsRegistros emVigor = termos(especie, mes, registroEmVigor), cancelados = termos(especie, mes, registroCancelado);
    if (const int quantos = emVigor.RecordCount()) {
        const clsRegistros::Linha primeiro{&emVigor, 0}, ultimo{&emVigor, quantos - 1};
        coluna.valores = {primeiro["termo"], primeiro["nu_livro"], primeiro["nu_folha"],
                          ultimo["termo"],   ultimo["nu_livro"],   ultimo["nu_folha"]};
        coluna.valores[total] = QString::number(quantos);
    }
    QSet<QString> valem;
    for (const auto &termo : emVigor) valem << termo["termo"];
    QStringList semOutro; // a cancelled term that was typed anew counts among those in force
    for (const auto &cancelado : cancelados)
        if (!valem.contains(cancelado["termo"])) semOutro << cancelado["termo"];
    coluna.valores[cancelamentos] = QString::number(semOutro.size());
    for (const QString &termo : semOutro) coluna.termosCancelados += termo + " / ";
    return coluna;
}

QList<AtosGratuitos::Ato> lista(Especie especie)
{
    QList<AtosGratuitos::Ato> atos;
    for (const auto &t : termos(especie, mesEscolhido, registroEmVigor))
        atos << AtosGratuitos::Ato{t.valor("termo").toLongLong(), t["nu_livro"], t.valor("dia").toDate()};
    return atos;
}
} // namespace

qint64 Certidao::Coluna::emVigor() const
{
    const auto numero = [this](Dado dado) { return Functions::Valor(valores[dado]); };
    const qint64 primeiro = numero(primeiroTermo), ultimo = numero(ultimoTermo);
    if (!primeiro || ultimo < primeiro) return 0;
    qint64 cancelados = numero(cancelamentos);
    for (const QString &cancelado : termosCancelados.split('/')) {
        const qint64 termo = Functions::Valor(cancelado);
        if (termo && (termo < primeiro || termo > ultimo)) --cancelados; // the month's last one, for example
    }
    return std::max<qint64>(0, ultimo - primeiro + 1 - std::max<qint64>(0, cancelados));
}

qint64 Certidao::totalGeral() const
{
    qint64 soma = 0;
    for (const Coluna &coluna : colunas) soma += Functions::Valor(coluna.valores[total]);
    return soma;
}

Certidao gratuitos::doMes(QDate mes)
{
    return {.mes = mes, .colunas = {colunaDe(nascimentos, mes), colunaDe(obitos, mes), colunaDe(natimortos, mes)}};
}

void gratuitos::escolheMes(QDate mes) { mesEscolhido = mes; }

std::optional<AtosGratuitos> gratuitos::paraModelos()
{
    if (!mesEscolhido.isValid()) return {};
    return AtosGratuitos{mesEscolhido.addMonths(1).addDays(-1), lista(nascimentos), lista(obitos), lista(natimortos)};
}
