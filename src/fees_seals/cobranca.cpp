#include "fees_seals/cobranca.h"
#include "core/Functions.h"
#include "core/dinheiro.h"
#include "core/records/livros.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "declarations/dap.h"
#include "fees_seals/atos.h"
#include "fees_seals/atosPagos.h"
#include "fees_seals/clsSelos.h"
#include "fees_seals/entradaDoCasamento.h"
#include "platform/Estacao.h"
#include "platform/mensagens.h"

/// The acts to be charged. A group's seals name its first act other than the data processing. `tabela`: of another year.
static clsRegistros atos(const Cobranca &cobranca, const QString &tabela = {})
{
    clsBaseRc base(Banco::FI);
    const QString colunas = "SELECT A.* FROM ", daTabela = "SE_ATOS" + tabela; // an old year may lack columns
    if (!cobranca.grupo) return base.Executa(colunas + daTabela + " A WHERE cd_ato = ?", {cobranca.ato});
    return base.Executa(colunas + tabelaDosGrupos(tabela) + " G JOIN " + daTabela +
                            " A USING (cd_ato) WHERE G.cd_grupo = ? ORDER BY cd_ato = ?, G.ID",
                        {cobranca.grupo, atoProcessamento});
}

/// How many seals the charge takes, or would take if it had any.
static int vezes(const Cobranca &cobranca)
{
    return cobranca.reutiliza.isEmpty() ? std::max(1, cobranca.quantidade) : int(cobranca.reutiliza.size());
}

/// The price of one whole act or group, with its occurrences.
static Emolumentos cadaVez(const Cobranca &cobranca)
{
    if (cobranca.gratuito || cobranca.modo == Cobranca::SomenteSelo) return {};
    return cobranca.grupo ? emolumentosGrupo(cobranca.grupo, cobranca.ocorrencias, cobranca.precos())
                          : emolumentosAto(cobranca.ato, cobranca.ocorrencias, cobranca.precos());
}

/// How many seals share the price of one act. Each seal of a group stands for the whole group.
static int selosPorAto(const Cobranca &cobranca)
{
    return cobranca.grupo ? 1 : std::max(1, atos(cobranca).valor("qtde_selo").toInt());
}

TipoSelo Cobranca::tipoSelo() const
{
    if (tipoEscolhido) return *tipoEscolhido;
    return TipoSelo(atos(*this).valor("tipo_selo").toInt());
}

QString Cobranca::precos() const
{
    if (!dtLancto.isValid()) return {};
    const QString doAno = anoDosPrecos(dtLancto.year());
    if (doAno.isEmpty()) return {};
    const bool conhecido = grupo ? !atosDoGrupo(grupo, 1, doAno).isEmpty() : !atoDaTabela(ato, doAno).isEmpty();
    return conhecido ? doAno : QString();
}

Emolumentos Cobranca::valor() const
{
    const Emolumentos inteiro = cadaVez(*this);
    const int partes = selosPorAto(*this);
    Emolumentos soma;
    for (int i = 0; i < vezes(*this); ++i) soma += inteiro.parte({i % partes + 1, partes});
    return soma;
}

qint64 Cobranca::aReceber() const { return std::max(0ll, valor().total - pedidos.centavos); }

int Cobranca::atosCobrados() const
{
    if (grupo) return vezes(*this);
    const int selos = selosPorAto(*this);
    return (vezes(*this) + selos - 1) / selos * std::max(1, ocorrencias);
}

QList<AtosPagos> Cobranca::pedidosPagos() const
{
    return pedidosPorCobrar({termo, livro, grupo > 0, grupo ? grupo : ato, casamento});
}

QStringList Cobranca::semValor() const
{
    QStringList faltam;
    if (gratuito || modo == SomenteSelo) return faltam;
    for (const auto &a : atos(*this, precos()))
        if (a.valor("valor_ato").toDouble() <= 0 && a.valor("cd_ato").toInt() != atoCertidaoGratuita)
            faltam << a["cd_ato"] + " - " + a["no_descricao"];
    return faltam;
}

QString Cobranca::impedimento() const
{
    if (!dtLancto.isValid()) return "O campo Data de Lançamento é obrigatório !";
    const clsRegistros a = atos(*this);
    if (!a.RecordCount()) return grupo ? "Selecione um Grupo válido !" : "Selecione um Ato válido !";
    if (!reutiliza.isEmpty()) {
        for (const Selo &s : reutiliza)
            if (!clsBaseRc(Banco::FI)
                     .Executa(
                         "SELECT 1 FROM SE_SELOS WHERE NU_SELO = ? AND ANO_CAD = ? AND CD_LOTE = ? AND CD_SITUACAO IN (?, ?)",
                         {s.numero, s.ano, s.lote, seloLivre, seloEstornado})
                     .RecordCount())
                return "Este selo não pode ser reutilizado, está cancelado ou ativo !";
        return "";
    }
    return modo == SomenteDae ? "" : faltaSelo(tipoSelo(), vezes(*this));
}

/// The definitive declaration of a month leaves its closing stock to the next one. What is launched in that month later is
/// declared to nobody.
static bool confereMesDeclarado(QDate lancamento)
{
    const QDate mes(lancamento.year(), lancamento.month(), 1);
    const bool anterior = mes.addMonths(1) <= Estacao::hoje();
    return !anterior || !dap::temSaldo(mes.addMonths(1)) ||
           pergunta("O DAP de " + mes.toString("MM/yyyy") + " já é definitivo e não tem este ato. Continua?", Padrao::Nao);
}

/// A record's window knows its seals by their place as the record spells it: a typed "12 a" must be its "012 A". A couple has
/// more to be found, if its marriage stands there alone.
static void achaRegistro(Cobranca &cobranca)
{
    const qint64 termo = cobranca.termo.toLongLong();
    const bool digitado = !cobranca.id && !cobranca.notas && termo > 0 && !cobranca.livro.trimmed().isEmpty();
    if (!digitado) return;
    const QString noLugar = comparaNumero("nu_livro", "?2") + " AND (trim(?3) = '' OR " + comparaNumero("nu_folha", "?3") + ")";
    QSet<std::pair<QString, QString>> lugares;
    QList<qint64> casamentos; // 0: another act
    for (const LivroRegistro *livro : {&livroNascimentos(), &livroCasamentos(), &livroObitos()}) {
        const QString sql = QString("SELECT %3 AS id, nu_livro, nu_folha FROM %1 WHERE %2 = ?1 AND ")
                                .arg(livro->tabela(), livro->termo, livro->chave);
        for (const auto &ato : leituraExigida(livro->banco, sql + noLugar, {termo, cobranca.livro, cobranca.folha})) {
            lugares.insert({ato["nu_livro"].trimmed(), ato["nu_folha"].trimmed()});
            casamentos << (livro == &livroCasamentos() ? ato.valor("id").toLongLong() : 0);
        }
    }
    if (lugares.size() == 1) std::tie(cobranca.livro, cobranca.folha) = *lugares.cbegin();
    if (casamentos.size() == 1) cobranca.casamento = casamentos.first();
}

/// A customer may have ordered and paid first. Unless the clerk charges again, the order pays for as many acts as it names.
static void procuraPedidos(Cobranca &cobranca)
{
    cobranca.pedidos = {};
    if (cobranca.notas || !cobranca.valor().total) return;
    const bool deGrupo = cobranca.grupo > 0;
    const qint64 codigo = deGrupo ? cobranca.grupo : cobranca.ato;
    for (AtosPagos &pedido : cobranca.pedidosPagos()) {
        const int atos = std::min(pedido.atos, cobranca.atosCobrados() - cobranca.pedidos.atos);
        if (!atos) break;
        const qint64 pago = pedido.tira(atos);
        if (pergunta(QString("Este ato já foi pago em %1 (R$ %2, ticket %3). Cobra de novo?")
                         .arg(textoData(pedido.dia), dinheiro::texto(pago))
                         .arg(pedido.ticket),
                     Padrao::Nao))
            continue;
        const QString precos = cobranca.precos();
        const Emolumentos um = deGrupo ? emolumentosGrupo(codigo, pedido.buscas, precos) : emolumentosAto(codigo, 1, precos);
        cobranca.pedidos.ids << pedido.origem;
        cobranca.pedidos.atos += atos;
        cobranca.pedidos.centavos += um.total * atos;
    }
}

bool Cobranca::confere()
{
    if (const QString motivo = impedimento(); !motivo.isEmpty()) {
        mensagem(motivo, Icone::Critico);
        return false;
    }
    if (!confereMesDeclarado(dtLancto)) return false;
    achaRegistro(*this);
    segueEntradaDoCasamento(*this);
    const QStringList semPreco = semValor();
    if (!semPreco.isEmpty() && !pergunta("Sem valor na tabela: " + semPreco.join(", ") + ". Registrar mesmo assim?", Padrao::Nao))
        return false;
    procuraPedidos(*this);
    return true;
}

/// One launch. That of a group has a detail for each member, and these add up to it.
static bool lanca(const Cobranca &cobranca, qint64 id, const Emolumentos &taxas)
{
    const bool comRegistro = !cobranca.reutiliza.isEmpty() && !cobranca.notas;
    const auto registro = [&](const QString &texto) { return comRegistro ? QVariant(texto.trimmed()) : QVariant(); };
    if (clsBaseRc(Banco::FI).ExeCommand(
            "INSERT INTO SE_LANCAMENTO (ID, DT_MOVTO, COD_ATO, VR_RECOLHER, VR_RECOMPE, VR_EMOLUMENTOS, ID_TICKET, "
            "SE_TERMO, SE_LIVRO, SE_FOLHA) VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?)",
            {id, cobranca.dtLancto, cobranca.grupo ? cobranca.grupo : cobranca.ato, taxas.fiscalizacao / 100.0,
             taxas.farpen / 100.0, taxas.emol / 100.0, cobranca.ticket, registro(cobranca.termo), registro(cobranca.livro),
             registro(cobranca.folha)}) != 1)
        return false;
    if (!cobranca.grupo) return true;
    for (const AtoComPreco &membro : atosDoGrupo(cobranca.grupo, cobranca.ocorrencias, cobranca.precos()))
        clsBaseRc(Banco::FI).ExeCommand(
            "INSERT INTO SE_LANCAMENTO_DETALHE (ID_LANCTO, COD_ATO, VR_RECOLHER, VR_EMOLUMENTO, VR_RECOMPE) VALUES (?, ?, ?, ?, "
            "?)",
            {id, membro.ato, membro.valor.fiscalizacao / 100.0, membro.valor.emol / 100.0, membro.valor.farpen / 100.0});
    return true;
}

/// A charge without seals still needs a row that ties its launch to the record. In place of a seal's number that row has
/// the workstation, the time and a count.
static bool marcaSemSelo(const Cobranca &cobranca, int n, qint64 lancamento)
{
    const QDateTime agora = Estacao::agora();
    const QString termo = cobranca.processo ? QString::number(cobranca.processo) : cobranca.termo;
    const QString livro = cobranca.processo ? clsSelos::livroDoProcesso : cobranca.livro.trimmed();
    const char *insere = R"(
        INSERT INTO SE_SELOS (NU_SELO, id_lancto, CD_ATO, cd_grupo, NU_TERMO, NU_LIVRO, NU_FOLHA, DT_REGISTRO, DT_LANCTO,
            HO_LANCTO, no_observacao, usuario_lancto, micro_lancto, qtde_ocorrencia, CD_SITUACAO, ATO_GRATUITO, OBS_ATO)
        VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?))";
    return clsBaseRc(Banco::FI).ExeCommand(
               insere,
               {Config.Micro.left(6) + agora.toString("ddMMyyHHmmss") + comZeros(n + 2, 2), lancamento,
                cobranca.grupo ? QVariant() : cobranca.ato, cobranca.grupo ? cobranca.grupo : QVariant(), termoDoSelo(termo),
                livro, cobranca.folha.trimmed(), cobranca.dtRegistro.isValid() ? cobranca.dtRegistro : QVariant(),
                cobranca.dtLancto, agora.toString("HH:mm"), cobranca.observacao, Config.Usuario, Config.Micro,
                std::max(1, cobranca.ocorrencias), seloUsado, int(cobranca.gratuito), cobranca.motivoGratuito}) == 1;
}

/// The columns that all seals of the charge have in common.
static QVariantMap uso(const Cobranca &cobranca, qint64 ato)
{
    QVariantMap colunas{{"CD_ATO", ato},
                        {"cd_grupo", cobranca.grupo},
                        {"NU_TERMO", termoDoSelo(cobranca.termo)},
                        {"NU_LIVRO", cobranca.livro.trimmed()},
                        {"NU_FOLHA", cobranca.folha.trimmed()},
                        {"DT_LANCTO", cobranca.dtLancto},
                        {"HO_LANCTO", Estacao::agora().toString("HH:mm")},
                        {"no_observacao", cobranca.observacao},
                        {"usuario_lancto", Config.Usuario},
                        {"micro_lancto", Config.Micro},
                        {"qtde_ocorrencia", std::max(1, cobranca.ocorrencias)},
                        {"ATO_GRATUITO", int(cobranca.gratuito)},
                        {"VALOR_REF", cobranca.valorRef},
                        {"NUM_IMOVEIS", cobranca.numImoveis},
                        {"VALOR_AVALIA", cobranca.valorAvaliacao},
                        {"TIPO_SERVICO", siglaDe(cobranca.notas ? Servico::Notas : Servico::RegistroCivil)},
                        {"CERTIDAO_TIPO", cobranca.tipoCertidao.trimmed().toUpper()},
                        {"FIRMA_TIPO", cobranca.firmaTipo.trimmed()}};
    if (cobranca.dtRegistro.isValid()) colunas["DT_REGISTRO"] = cobranca.dtRegistro;
    if (cobranca.gratuito) colunas["OBS_ATO"] = cobranca.motivoGratuito;
    if (cobranca.averbacao) colunas["id_avb"] = cobranca.id;
    return colunas;
}

/// Everything of a charge, inside the transaction.
static bool guarda(Cobranca &cobranca)
{
    const clsRegistros ato = atos(cobranca);
    const bool semSelo = cobranca.modo == Cobranca::SomenteDae && cobranca.reutiliza.isEmpty();
    cobranca.selos = cobranca.reutiliza;
    if (cobranca.selos.isEmpty() && !semSelo) cobranca.selos = proximosSelos(cobranca.tipoSelo(), vezes(cobranca));
    cobranca.lancamento = 0;
    cobranca.ticket = Functions::ProximoTicket();
    const clsRegistros contador = clsBaseRc(Banco::FI).Executa("SELECT ID_LANCTO, ID_NOTA_XML FROM CONTADOR");
    qint64 lancamento = std::max(1ll, contador.valor("ID_LANCTO").toLongLong()); // the counter holds the next launch,
    qint64 nota = contador.valor("ID_NOTA_XML").toLongLong();                    // but the last note
    const Emolumentos inteiro = cadaVez(cobranca);
    const int partes = selosPorAto(cobranca);
    QVariantMap valores = uso(cobranca, ato.valor("cd_ato").toLongLong());
    QList<SituacaoSelo> de{seloLivre};
    if (!cobranca.reutiliza.isEmpty()) de << seloEstornado;
    for (int i = 0; i < vezes(cobranca); ++i) {
        const ParteDoAto parte{i % partes + 1, partes};
        const Emolumentos taxas = inteiro.parte(parte);
        qint64 id = 0;
        if (taxas.algum()) {
            id = lancamento;
            ++lancamento;
            if (!cobranca.lancamento) cobranca.lancamento = id;
            if (!lanca(cobranca, id, taxas)) return false;
        }
        if (semSelo) {
            if (!marcaSemSelo(cobranca, i, id)) return false;
            continue;
        }
        valores["id_lancto"] = id;
        ++nota;
        valores["id_nota_xml"] = nota;
        valores["NU_PARTE"] = parte.numero;
        valores["QTDE_PARTES"] = parte.partes;
        if (!cobranca.clientes.isEmpty()) valores["FCL_CO_CLIENTE"] = cobranca.clientes[i % cobranca.clientes.size()];
        if (!estampaSelo(cobranca.selos.value(i), valores, de)) return false;
    }
    if (!cobranca.ticket) return false;
    for (const qint64 pedido : cobranca.pedidos.ids) // its first charge
        clsBaseRc(Banco::FI).ExeCommand("UPDATE SE_PEDIDOS SET ID_LANCTO = ? WHERE ID = ? AND coalesce(ID_LANCTO, 0) = 0",
                                        {cobranca.lancamento, pedido});
    if (clsBaseRc(Banco::FI).ExeCommand("UPDATE CONTADOR SET ID_LANCTO = ?, ID_NOTA_XML = ?", {lancamento, nota}) != 1)
        return false;
    return entraNoCaixa(cobranca.parcelas, {cobranca.tipoOrigem, cobranca.id, cobranca.ticket,
                                            QString::number(cobranca.grupo ? cobranca.grupo : cobranca.ato), cobranca.descricao});
}

bool Cobranca::grava()
{
    QString recusa;
    {
        clsTransacao t({Banco::RC, Banco::FI});
        if (!t.aberta()) return false;
        recusa = impedimento(); // again: another workstation may have taken the seals since the clerk was asked
        if (recusa.isEmpty() && guarda(*this) && t.grava()) return true;
    }
    selos.clear();
    ticket = 0;
    lancamento = 0;
    mensagem(recusa.isEmpty() ? "Houve um erro grave de ativação de SELO" : recusa, Icone::Critico,
             recusa.isEmpty() ? "Ativação não efetuada" : "");
    return false;
}
