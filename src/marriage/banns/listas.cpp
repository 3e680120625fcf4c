#include "marriage/banns/listas.h"
#include "core/campos.h"
#include "core/condicao.h"
#include "core/printing/redacao.h"
#include "core/records/codigos.h"
#include "core/records/listas.h"
#include "core/records/registro.h"
#include "core/records/sinais.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "platform/acao.h"
#include "platform/clsBaseRc.h"

using Linha = clsRegistros::Linha;

static clsRegistros seleciona(Banco banco, const QString &sql, const Condicao &periodo)
{
    return clsBaseRc(banco).Executa(sql.arg(periodo.sql), periodo.valores);
}

static QString nome(const Linha &linha, const char *coluna, int largura)
{
    return linha[coluna].leftJustified(largura, ' ', true);
}
static QString diaEHora(const QDateTime &quando) { return quando.toString("dd/MM/yyyy hh:mm"); }

clsRegistros enviadosAoPromotor(const QDate &inicio, const QDate &fim)
{
    return seleciona(Banco::CA,
                     "SELECT nu_processo, dt_processo, no_noivo, cidade_res_noivo, estado_res_noivo "
                     "FROM CASAMENTO JOIN CA_COMPLEMENTO USING (nu_sequencia) WHERE %1 ORDER BY date(dt_processo), nu_sequencia",
                     noPeriodo("dt_envio_promotor", inicio, fim));
}

LinhasDeLista remessaAoPromotor(const clsRegistros &processos, const QDate &inicio, const QDate &fim)
{
    constexpr int porPagina = 20;
    const QStringList rodape{" ", "----------------------->> VESSORA - Automação de Cartórios do Registro Civil"};
    LinhasDeLista lista;
    QDate anterior;
    for (const Linha &p : processos) {
        const bool noTopo = p.n % porPagina == 0;
        if (noTopo)
            lista << Config.NoCartorio << Config.NoTitular
                  << "Processos enviados ao Promotor de " + textoData(inicio) + " até " + textoData(fim)
                  << "Emitido em " + diaEHora(Estacao::agora()) + QString(42, ' ') + "Pág.: " + comZeros(p.n / porPagina + 1, 3)
                  << QString(80, '-');
        const QDate autuacao = p.valor("dt_processo").toDate();
        if (noTopo || autuacao != anterior) {
            lista << " ";
            lista.negrito(" Data Autuação:" + textoData(autuacao));
            lista << "  "
                  << "   Processo    Nome do Noivo"
                  << "  ";
        }
        anterior = autuacao;

        lista << "   " + p["nu_processo"] + "       " + p["no_noivo"];
        const QString cidade = p["cidade_res_noivo"];
        if (!cidade.isEmpty() && cidade.toUpper() != Config.NoCidade.trimmed().toUpper())
            lista << "   Edital para: " + cidade + seHa("-", semExterior(p["estado_res_noivo"]));
        lista << " ";
        if ((p.n + 1) % porPagina) continue;
        lista << rodape;
        lista.novaPagina();
    }
    return lista << rodape;
}

clsRegistros processosDoControle(const QDate &inicio, const QDate &fim)
{
    return seleciona(Banco::CA,
                     "SELECT nu_sequencia, nu_processo, NU_CONTROLE, no_noivo, no_noiva FROM CASAMENTO WHERE %1 "
                     "ORDER BY NU_CONTROLE, nu_sequencia",
                     noPeriodo("dt_processo", inicio, fim));
}

namespace {
/// Who included a process, and when. The log keeps keys, process numbers and terms in one column: the movement tells which.
struct Inclusoes {
    QHash<qint64, QString> pelaChave, peloNumero;

    explicit Inclusoes(const clsRegistros &processos)
    {
        QList<qint64> numeros;
        for (const Linha &p : processos) numeros << p.valor("nu_sequencia").toLongLong() << p.valor("nu_processo").toLongLong();
        numeros.removeAll(0); // all records without a process number share it
        if (numeros.isEmpty()) return;
        const clsRegistros log = seleciona(
            Banco::CA,
            "SELECT cd_registro, no_movim, no_usuario, dh_movim FROM CA_LOG WHERE %1 AND trim(no_movim) IN "
            "('INCLUSÃO', 'Cad.Processo', 'Cad.Edt.de Fora', 'INCLUSÃO CAS.ESPECIAL') ORDER BY dh_movim DESC, rowid DESC",
            entreAsChaves("cd_registro", numeros));
        acao::exige(bool(log));
        for (const Linha &l : log) { // the earliest comes last, and stays
            auto &quais = l["no_movim"] == u"INCLUSÃO" ? pelaChave : peloNumero;
            quais[l.valor("cd_registro").toLongLong()] = l["no_usuario"] + ' ' + diaEHora(l.valor("dh_movim").toDateTime());
        }
    }
    QString de(const Linha &p) const
    {
        return pelaChave.value(p.valor("nu_sequencia").toLongLong(),
                               peloNumero.value(p.valor("nu_processo").toLongLong(), QString(20, ' ')));
    }
};
} // namespace

LinhasDeLista controleDeProcessos(const clsRegistros &processos)
{
    const Inclusoes inclusoes(processos);
    const QString regua(102, '=');
    LinhasDeLista lista;
    lista << "Serviço Registral das Pessoas Naturais de Vintaro"
          << "Controle de PROCESSOS" << regua
          << "Contr. N.Proc. Noivo                         Noiva                          Usuário Dia/Hora Inclusão" << regua;
    for (const Linha &p : processos)
        lista << QStringList{numeroComZeros(p["NU_CONTROLE"], 6), numeroComZeros(p["nu_processo"], 6), nome(p, "no_noivo", 30),
                             nome(p, "no_noiva", 30), inclusoes.de(p)}
                     .join(' ');
    return lista;
}

/// One for each OrdemDaGazeta, in its order.
static const struct {
    const char *escolha, *titulo, *sql;
} ordens[] = {
    {"Nro.Registro", "Por ordem de Nro.Registro", "nu_registro"},
    {"Nome", "Por ordem de Nome", "no_pessoa COLLATE PT"},
    {"Dt Registro", "Por ordem de Dt.Registro", "dt_cadastro"},
    {"Dt Falecimento", "Por ordem de Dt Falecimento", // a text, since parts of it may be unknown
     "substr(dt_falecimento, 7, 4), substr(dt_falecimento, 4, 2), substr(dt_falecimento, 1, 2)"},
};

QStringList ordensDaGazeta()
{
    QStringList escolhas;
    for (const auto &ordem : ordens) escolhas << ordem.escolha;
    return escolhas;
}

clsRegistros obitosDaGazeta(const QDate &inicio, const QDate &fim, OrdemDaGazeta ordem)
{
    const QString emVigor = Onde::igual("cd_tipo", Ob::Tipo::Obito) + " AND " + Onde::igual("CD_SITUACAO", registroEmVigor);
    return seleciona(Banco::OB,
                     "SELECT nu_registro, no_pessoa, dt_falecimento, local_sepultamento, uf_sepultamento FROM OBITO "
                     "WHERE " +
                         emVigor + " AND %1 ORDER BY " + ordens[int(ordem)].sql + ", ID",
                     noPeriodo("dt_cadastro", inicio, fim));
}

LinhasDeLista gazeta(const clsRegistros &obitos, const QDate &inicio, const QDate &fim, OrdemDaGazeta ordem)
{
    constexpr int porPagina = 50;
    const QString regua(129, '=');
    LinhasDeLista lista;
    const auto cabecalho = [&](int pagina) {
        lista << "Cartório de Registro Civil de Vintaro"
              << "Relatório de Óbitos registrados de :" + textoData(inicio) + " até " + textoData(fim) +
                     "  Pag : " + comZeros(pagina, 3)
              << ordens[int(ordem)].titulo << regua
              << "Nr.Reg          N O M E   D A   P E S S O A                 Dt.Falecim.    "
                 "L O C A L   S E P U L T A M E N T O                UF "
              << regua;
    };
    cabecalho(1);
    for (const Linha &o : obitos) {
        // Without a date the later columns move to the left: the newspaper reads the lines so.
        lista << numeroComZeros(o["nu_registro"], 6) + ' ' + nome(o, "no_pessoa", 50) + "   " + campoDe(o, "dt_falecimento") +
                     "    " + nome(o, "local_sepultamento", 50) + ' ' + o.valor("uf_sepultamento").toString();
        if ((o.n + 1) % porPagina) continue;
        lista.novaPagina();
        cabecalho((o.n + 1) / porPagina + 1);
    }
    return lista << " "
                 << " "
                 << "Quantidade de Registros:" + comZeros(obitos.RecordCount(), 4)
                 << QString(68, '=') + ">> Vessora Automação de Cartórios do Registro Civil ";
}
