#include "core/Functions.h"
#include "core/sessao.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include "platform/mensagens.h"
#include "platform/queda.h"
#include <QRandomGenerator>

namespace Functions {
bool AguardaSemaforo(clsBaseRc &base)
{
    constexpr int tentativas = 300;
    constexpr double pausa = 0.2; // seconds: all attempts take one minute
    for (;;) {
        QString dono;
        for (int i = 0; i < tentativas; ++i) {
            const clsRegistros semaforo = base.Executa("SELECT NOME_MICRO FROM SISTEMA_SEMAFORO");
            if (!semaforo) return false;
            dono = semaforo["NOME_MICRO"];
            if (semaforo.RecordCount() && dono == Config.Micro) return true; // left by a job of this workstation that failed
            if (!semaforo.RecordCount() && base.ExeCommand("INSERT INTO SISTEMA_SEMAFORO (NOME_MICRO) "
                                                           "SELECT ? WHERE NOT EXISTS (SELECT 1 FROM SISTEMA_SEMAFORO)",
                                                           {Config.Micro}))
                return true;
            if (!base.DadosOK()) return false;
            Estacao::aguarda(pausa);
        }
        if (!pergunta("O computador " + dono +
                          " está usando os selos há mais de um minuto.\n"
                          "Se ele foi desligado, os selos podem ser liberados. Liberar agora?",
                      Padrao::Nao))
            return false;
        base.ExeCommand("DELETE FROM SISTEMA_SEMAFORO WHERE NOME_MICRO = ?", {dono});
    }
}

bool LiberaSemaforo(clsBaseRc &base)
{
    base.ExeCommand("DELETE FROM SISTEMA_SEMAFORO WHERE NOME_MICRO = ?", {Config.Micro});
    return base.DadosOK();
}

/// The mark's row has a random number of its own, so that a late release never takes another workstation's mark.
static void libera(const QVariantList &chaves)
{
    queda::limpaQuandoPuder("DELETE FROM SISTEMA_CONECTADO WHERE no_login = ? AND no_micro = ? AND rowid = ?", chaves);
}

MarcaRegistro::MarcaRegistro(Banco livro, const QString &numero)
    : chaves{QString::number(int(livro)) + numero, numero, QRandomGenerator::system()->bounded(1, INT_MAX)}
{
    // The unique index decides: of two workstations that open the record at the same moment one gets 0 rows.
    const clsRegistros posta = clsBaseRc(Banco::RC).Executa(
        "INSERT OR IGNORE INTO SISTEMA_CONECTADO (no_login, no_micro, rowid) VALUES (?, ?, ?) RETURNING 1", chaves);
    minha = posta.RecordCount();
    if (!posta) libera(chaves); // it may stand there although the answer was lost
}

MarcaRegistro::~MarcaRegistro()
{
    if (minha) libera(chaves);
}

static const char *const logs[] = {"SISTEMA_LOG", "NA_LOG", "CA_LOG", "OB_LOG"}; // by database

void GravaAuditoria(int banco, qint64 registro, const QString &movimento, const QString &usuario, const QString &micro)
{
    clsBaseRc(Banco(banco))
        .ExeCommand(QString("INSERT INTO %1 (cd_registro, no_movim, dh_movim, no_usuario, no_micro) VALUES (?, ?, ?, ?, ?)")
                        .arg(logs[banco]),
                    {registro, movimento.trimmed(), Estacao::agora(), usuario.trimmed(), micro.trimmed()});
}

bool FoiImportado(int banco, qint64 termo)
{
    const QString sql = QString("SELECT 1 FROM %1 WHERE cd_registro = ? AND no_movim IN ('MIGRAÇÃO', 'IMPORTAÇÃO') LIMIT 1");
    return clsBaseRc(Banco(banco)).Executa(sql.arg(logs[banco]), {termo}).RecordCount() > 0;
}

bool GravaTempRelat(const QString &linha, int seg, clsBaseRc &base, const QStringList &textos, const QList<double> &numeros)
{
    QVariantList valores = {QString(linha).replace('\'', '`'), seg};
    for (int i = 0; i < 4; ++i) {
        const QString texto = textos.value(i).trimmed();
        valores << (texto.isEmpty() ? QVariant() : texto);
    }
    for (int i = 0; i < 6; ++i) valores << numeros.value(i);
    return bool(base.Executa("INSERT INTO TEMPRELAT1 (LINHA, SEG, SEG1, SEG2, SEG3, SEG4, SEG5, SEG6, SEG7, SEG8, SEG9, SEG10) "
                             "VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?)",
                             valores));
}

/// Orders and cash have numbers without a launch, too. The counter lags behind where RC.MDB alone came back from a copy.
qint64 ProximoTicket()
{
    clsTransacao t({Banco::RC, Banco::FI});
    clsBaseRc base(Banco::RC);
    qint64 ticket = std::max(1ll, base.Executa("SELECT ID_Ticket FROM SISTEMA_CONFIG").valor("ID_Ticket").toLongLong());
    const bool usado = base.Executa("SELECT 1 FROM SE_LANCAMENTO WHERE ID_TICKET = ?1 UNION ALL "
                                    "SELECT 1 FROM SE_PEDIDOS WHERE ID_TICKET = ?1 UNION ALL "
                                    "SELECT 1 FROM SE_CAIXA WHERE ID_TICKET = ?1 LIMIT 1",
                                    {ticket})
                           .RecordCount();
    if (usado)
        ticket = base.Executa("SELECT max(coalesce((SELECT max(ID_TICKET) FROM SE_LANCAMENTO), 0), "
                              "coalesce((SELECT max(ID_TICKET) FROM SE_PEDIDOS), 0), "
                              "coalesce((SELECT max(ID_TICKET) FROM SE_CAIXA), 0)) + 1 AS proximo")
                     .valor("proximo")
                     .toLongLong();
    const bool andou = base.ExeCommand("UPDATE SISTEMA_CONFIG SET ID_Ticket = ?", {ticket + 1});
    return t.grava() && andou ? ticket : 0;
}
} // namespace Functions
