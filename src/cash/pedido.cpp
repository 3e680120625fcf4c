#include "cash/pedido.h"
#include "core/Functions.h"
#include "core/dinheiro.h"
#include "core/records/auditoria.h"
#include "core/sessao.h"
#include "core/windows/recusa.h"
#include "platform/clsBaseRc.h"
#include "platform/controles.h"

using enum DadosTipoRegistro::Conjuge;

const std::array<DadosTipoRegistro, 12> tiposRegistro{{
    {"Nascimento", "NAS", SemConjuge, Banco::NA},
    {"Casamento ", "CAS", Guardado, Banco::CA},
    {"Óbito/Natimorto ", "OBT", SemConjuge, Banco::OB},
    {"Ausência  ", "AUS", SemConjuge, {}, TipoLivroE::Ausencia},
    {"Emancipação", "EMA", SemConjuge, {}, TipoLivroE::Emancipacao},
    {"Interdição      ", "INT", SemConjuge, {}, TipoLivroE::Interdicao},
    {"Trans. Nascimento", "TNS", SemConjuge, {}, TipoLivroE::TranscricaoNascimento},
    {"Trans. Casamento", "TCA", Guardado, {}, TipoLivroE::TranscricaoCasamento},
    {"Trans. Óbito", "TOB", SemConjuge, {}, TipoLivroE::TranscricaoObito},
    {"Trans. Opç. Nacional", "TON", SoMostrado, {}, TipoLivroE::OpcaoNacionalidade},
    {"Notas", "CLT", Guardado},
    {"Outros", "OTR"},
}};

namespace {
enum Especie { individual = 1, deGrupo = 2 }; // Tip_ind_grup
constexpr int origemPedido = 99;              // TIPO_ORIGEM and CD_ORIGEM of an order's cash rows

TipoRegistro tipoDoCodigo(const QString &codigo)
{
    const auto achado = std::ranges::find_if(tiposRegistro, [&](const DadosTipoRegistro &t) { return codigo == t.codigo; });
    return achado == tiposRegistro.end() ? TipoRegistro::Nascimento : TipoRegistro(achado - tiposRegistro.begin());
}

QList<AtoComPreco> atosDe(bool grupo, qint64 codigo, int buscas, const QString &tabela = {})
{
    return grupo ? atosDoGrupo(codigo, buscas, tabela) : atoDaTabela(codigo, tabela);
}

std::optional<LinhaPedido> linhaDaTabela(bool grupo, qint64 codigo, int buscas)
{
    static const QStringList tiposDeSelo{"", "Padrão", "Isento", "Arquivamento", "Certidão"};
    const QList<AtoComPreco> atos = atosDe(grupo, codigo, buscas);
    if (atos.isEmpty()) return {};
    LinhaPedido linha{.codigo = codigo, .descricao = atos.first().descricao, .buscas = buscas};
    if (grupo)
        linha.descricao = leituraExigida(Banco::FI, "SELECT nome_grupo FROM SE_ATOS_GRUPO WHERE cd_grupo = ? ORDER BY ID LIMIT 1",
                                         {codigo})["nome_grupo"];
    for (const AtoComPreco &ato : atos) {
        linha.centavos += ato.valor.total;
        if (!grupo || (ato.valor.total > 0 && ato.qtdeSelo > 0)) linha.tipoSelo = tiposDeSelo.value(ato.tipoSelo);
    }
    return linha;
}

/// The charge of an annotation carries the annotation's key; an order names the annotated record.
qint64 registroCobrado(const Cobranca &cobranca)
{
    if (!cobranca.averbacao) return cobranca.id;
    return leituraExigida(Banco::FI, "SELECT id_destino FROM AV_CADASTRO WHERE ID = ?", {cobranca.id})
        .valor("id_destino")
        .toLongLong();
}

qint64 ticketDaCobranca(const Pedido &pedido)
{
    return leituraExigida(Banco::FI, "SELECT ID_TICKET FROM SE_LANCAMENTO WHERE ID = ?", {pedido.lancamento})
        .valor("ID_TICKET")
        .toLongLong();
}
} // namespace

Pedido Pedido::daCobranca(const Cobranca &cobranca, const clsSelos::Registrado &registrado)
{
    Pedido pedido;
    pedido.tipo = registrado.tipo;
    if (pedido.tipo != TipoRegistro::Outros) {
        pedido.idRegistro = registroCobrado(cobranca);
        pedido.nome = registrado.nome.trimmed();
        pedido.conjuge = registrado.conjuge.trimmed();
        pedido.termo = cobranca.termo;
        pedido.livro = pedido.tipo == TipoRegistro::Notas ? registrado.cpfCnpj : cobranca.livro;
        pedido.folha = cobranca.folha;
    }
    pedido.deGrupos = cobranca.grupo > 0;
    pedido.lancamento = cobranca.lancamento;

    const int ocorrencias = std::max(1, cobranca.ocorrencias);
    const qint64 codigo = pedido.deGrupos ? cobranca.grupo : cobranca.ato;
    LinhaPedido linha = linhaDaTabela(pedido.deGrupos, codigo, pedido.deGrupos ? ocorrencias : 1).value_or(LinhaPedido{codigo});
    linha.centavos = cobranca.aReceber();
    linha.quantidade = std::max(1, cobranca.atosCobrados() - cobranca.pedidos.atos); // the others are on their own order
    pedido.cobrado = Cobrado{pedido.deGrupos, linha};
    return pedido;
}

std::optional<Pedido> Pedido::le(qint64 id)
{
    const clsRegistros achado = leituraExigida(Banco::FI, "SELECT * FROM SE_PEDIDOS WHERE ID = ?", {id});
    if (!achado.RecordCount()) return {};
    Pedido pedido;
    pedido.id = id;
    pedido.ticket = achado.valor("ID_TICKET").toLongLong();
    pedido.dia = achado.valor("DT_PEDIDO").toDate();
    pedido.tipo = tipoDoCodigo(achado["CD_TIPO"]);
    pedido.idRegistro = achado.valor("ID_TIPO").toLongLong();
    pedido.termo = achado["TERMO"];
    pedido.livro = achado["LIVRO"];
    pedido.folha = achado["FOLHA"];
    pedido.nome = achado["NOME"];
    pedido.conjuge = achado["CONJUGE"];
    pedido.recebiDe = achado["RECEBIDE"];
    pedido.observacao = achado["OBSERVACAO"];
    pedido.nomeAto = achado["NOME_ATO"];
    if (!achado.valor("HISTORICO").isNull()) pedido.historico = achado["HISTORICO"];
    pedido.deGrupos = achado.valor("Tip_ind_grup").toInt() == deGrupo;
    pedido.lancamento = achado.valor("ID_LANCTO").toLongLong();
    for (const auto &l : leituraExigida(Banco::FI, "SELECT * FROM SE_RECEBE_ATOS WHERE ID_TICKET = ?1 AND ?1 > 0 ORDER BY rowid",
                                        {pedido.ticket}))
        pedido.linhas << LinhaPedido{.codigo = l.valor("CD_ATO").toLongLong(),
                                     .descricao = l["NO_DESCRICAO"],
                                     .tipoSelo = l["TIPO_SELO"],
                                     .quantidade = std::max(1, l.valor("QTDE_ATOS").toInt()),
                                     .centavos = emCentavos(leNumero(l["VALOR_ATO"]).value_or(0)),
                                     .buscas = std::max(1, l.valor("QTDE_BUSCAS").toInt())};
    return pedido;
}

std::optional<Pedido> Pedido::doTicket(qint64 ticket)
{
    if (ticket <= 0) return {};
    clsRegistros achado = leituraExigida(Banco::FI, "SELECT ID FROM SE_PEDIDOS WHERE ID_TICKET = ?", {ticket});
    if (!achado.RecordCount())
        achado = leituraExigida(
            Banco::FI,
            "SELECT P.ID FROM SE_LANCAMENTO L JOIN SE_PEDIDOS P ON P.ID_LANCTO = L.ID WHERE L.ID_TICKET = ? ORDER BY P.ID",
            {ticket});
    return achado.RecordCount() ? le(achado.valor("ID").toLongLong()) : std::nullopt;
}

std::optional<LinhaPedido> Pedido::novaLinha(qint64 codigo, std::optional<int> quantidade) const
{
    const bool nova = std::ranges::find(linhas, codigo, &LinhaPedido::codigo) == linhas.end();
    const LinhaPedido *aCobrada = cobrado && foiCobrado(codigo) && nova ? &cobrado->linha : nullptr;
    if (aCobrada && quantidade.value_or(aCobrada->quantidade) == aCobrada->quantidade) return *aCobrada;
    auto linha = linhaDaTabela(deGrupos, codigo, aCobrada ? aCobrada->buscas : 1);
    if (!linha) return {};
    linha->quantidade = std::max(1, quantidade.value_or(1));
    const bool gratuita = aCobrada && !aCobrada->centavos;
    linha->centavos *= gratuita ? 0 : linha->quantidade;
    return linha;
}

qint64 Pedido::total() const
{
    qint64 soma = 0;
    for (const LinhaPedido &linha : linhas) soma += linha.centavos;
    return soma;
}

bool Pedido::foiCobrado(qint64 codigo) const { return cobrado && cobrado->grupo == deGrupos && cobrado->linha.codigo == codigo; }

qint64 Pedido::aReceber() const
{
    qint64 doCobrado = 0;
    for (const LinhaPedido &linha : linhas)
        if (foiCobrado(linha.codigo)) doCobrado += linha.centavos;
    const qint64 pagoNaCobranca = cobrado ? std::min(doCobrado, cobrado->linha.centavos) : 0;
    return total() - pagoNaCobranca - jaPago;
}

QString Pedido::descricao() const
{
    QStringList descricoes;
    for (const LinhaPedido &linha : linhas) descricoes << linha.descricao;
    return descricoes.join(" - ").remove('.').trimmed();
}

QString Pedido::historicoDoCaixa() const
{
    const QString registro =
        tipo == TipoRegistro::Notas ? "CPF/CNPJ: " + livro : " T: " + termo + " L: " + livro + " F: " + folha;
    return Functions::LimpaTextoSql(descricao()) + " (" + registro +
           " - Data/Hora: " + Estacao::agora().toString("dd/MM/yyyy HH:mm:ss") + ")";
}

bool Pedido::grava(const QList<ParcelaCaixa> &parcelas)
{
    clsTransacao t({Banco::RC, Banco::FI});
    const qint64 numero = Functions::ProximoTicket();
    if (!numero || linhas.isEmpty()) return false;
    clsBaseRc base(Banco::FI);
    const DadosTipoRegistro &dados = dadosDe(tipo);
    const QString ultimoCodigo = QString::number(linhas.last().codigo);
    const clsRegistros novo = base.Executa(
        "INSERT INTO SE_PEDIDOS (DT_PEDIDO, CD_TIPO, ID_TIPO, TERMO, LIVRO, FOLHA, NOME, RECEBIDE, CONJUGE, CD_ATO, ID_LANCTO, "
        "NOME_ATO, ID_TICKET, HISTORICO, OBSERVACAO, Tip_ind_grup) VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?) "
        "RETURNING ID",
        {Estacao::hoje(), dados.codigo, idRegistro, Functions::Valor(termo), livro.trimmed(), folha.trimmed(), nome.trimmed(),
         recebiDe.trimmed(), dados.conjuge == Guardado ? conjuge.trimmed() : "", ultimoCodigo, lancamento, descricao(), numero,
         Functions::LimpaTextoSql(descricao()) + "T: " + termo + " L: " + livro + " F: " + folha, observacao,
         deGrupos ? deGrupo : individual});
    for (int i = 0; i < linhas.size(); ++i) {
        const LinhaPedido &l = linhas[i];
        base.ExeCommand(
            "INSERT INTO SE_RECEBE_ATOS (CD_ATO, CD_RECEBE_ATO, ID_REGISTRO, ID_TICKET, NO_DESCRICAO, TIPO_SELO, QTDE_SELO, "
            "VALOR_ATO, CD_TIPO, QTDE_ATOS, QTDE_BUSCAS) VALUES (?, ?, ?, ?, ?, ?, 1, ?, ?, ?, ?)",
            {l.codigo, i + 1, idRegistro, numero, l.descricao, l.tipoSelo, dinheiro::texto(l.centavos), dados.codigo,
             l.quantidade, l.buscas});
    }
    if (!entraNoCaixa(parcelas, {origemPedido, origemPedido, numero, ultimoCodigo, linhas.last().descricao}) || !t.grava())
        return false;
    id = novo.valor("ID").toLongLong();
    ticket = numero;
    return true;
}

bool Pedido::exclui() const
{
    return gravaOuRecusa({Banco::RC, Banco::FI}, [&]() -> QString {
        clsBaseRc base(Banco::FI);
        if (ticket > 0) { // all outflows share the 0
            if (QString recusa = ticketNoLivroDiario(ticket); !recusa.isEmpty()) return recusa;
            base.ExeCommand("DELETE FROM SE_RECEBE_ATOS WHERE ID_TICKET = ?", {ticket});
            base.ExeCommand("DELETE FROM SE_CAIXA WHERE ID_TICKET = ?", {ticket});
        }
        if (base.ExeCommand("DELETE FROM SE_PEDIDOS WHERE ID = ?", {id}))
            auditaMovimento(Banco::RC, ticket, "Exclusão de Recibo " + recebiDe);
        return "";
    });
}

bool Pedido::temCaixa() const
{
    return ticket > 0 && leituraExigida(Banco::FI, "SELECT 1 FROM SE_CAIXA WHERE ID_TICKET = ?", {ticket}).RecordCount();
}

QList<AtoComPreco> Pedido::atosDa(const LinhaPedido &linha) const
{
    const QDate cobrada = // in January a charge may still have cost December's price
        leituraExigida(Banco::FI, "SELECT DT_MOVTO FROM SE_LANCAMENTO WHERE ID = ? AND COD_ATO = ?", {lancamento, linha.codigo})
            .valor("DT_MOVTO")
            .toDate();
    const QDate pedida = dia.isValid() ? dia : Estacao::hoje();
    const int ano = (cobrada.isValid() ? std::min(cobrada, pedida) : pedida).year();
    QList<AtoComPreco> atos = atosDe(deGrupos, linha.codigo, linha.buscas, anoDosPrecos(ano));
    for (AtoComPreco &ato : atos) ato.valor = ato.valor * linha.quantidade;
    return atos;
}

Emolumentos Pedido::valores() const
{
    Emolumentos soma;
    for (const LinhaPedido &linha : linhas) {
        if (!linha.centavos) continue;
        for (const AtoComPreco &ato : atosDa(linha))
            if (!deGrupos || ato.qtdeSelo > 0) soma += ato.valor; // a member without a seal counts in the total alone
    }
    soma.total = total();
    return soma;
}

QList<ParcelaCaixa> Pedido::pagamentos() const
{
    QList<ParcelaCaixa> parcelas;
    for (const auto &m :
         leituraExigida(Banco::FI, "SELECT * FROM SE_CAIXA WHERE ID_TICKET IN (nullif(?, 0), nullif(?, 0)) ORDER BY ID",
                        {ticket, ticketDaCobranca(*this)}))
        parcelas << ParcelaCaixa{emCentavos(m.valor("VALOR")),
                                 m.valor("DAT_LANCTO").toDate(),
                                 m.valor("DT_VENCTO").toDate(),
                                 m["HISTORICO"],
                                 m["NU_CHEQUE"],
                                 m["BANCO"],
                                 m["TITULAR_CHQ"],
                                 m.valor("PAGO").toBool()};
    return parcelas;
}

QStringList Pedido::selos() const
{
    QStringList numeros;
    for (const auto &selo :
         leituraExigida(Banco::FI,
                        "SELECT S.NU_SELO FROM SE_LANCAMENTO L JOIN SE_SELOS S ON S.id_lancto = L.ID "
                        "WHERE (L.ID = ? OR L.ID_TICKET = nullif(?, 0)) AND S.CD_LOTE IS NOT NULL ORDER BY L.ID",
                        {lancamento, ticketDaCobranca(*this)}))
        numeros << selo["NU_SELO"];
    return numeros;
}
