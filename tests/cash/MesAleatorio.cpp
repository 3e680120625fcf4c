#include "MesAleatorio.h"
#include "cash/livroDiario.h"
#include "declarations/dae.h"
#include "fees_seals/manutencaoSelos.h"

static constexpr qint64 atos[] = {1, 63, 65}, codigosDeGrupo[] = {40, 57, 70, 71}, busca = 6;

void MesAleatorio::roda(int passosPorDia, const std::function<void()> &noFimDoDia)
{
    const int semente = testing::UnitTest::GetInstance()->random_seed();
    SCOPED_TRACE("GTEST_RANDOM_SEED=" + std::to_string(semente));
    sorte.seed(semente);
    le("PRAGMA fi.synchronous = OFF");
    le("PRAGMA main.synchronous = OFF");
    le("UPDATE SE_ATOS SET VALOR_EMOL = 2.9, VALOR_FISCALIZACAO = 0.29, VR_RUDAVEL = 0.4, valor_ato = 4.01 WHERE cd_ato IN (6, "
       "71)");
    lePrecos();
    ASSERT_TRUE(livroDiario::incluiLivro({.numero = 1, .primeiraFolha = 4, .ultimaFolha = 9}));
    for (QDate dia = primeiroDia; dia <= ultimoDia && !HasFailure(); dia = dia.addDays(1)) {
        SCOPED_TRACE(dia.day());
        Estacao::relogioNoTeste.setDate(dia);
        if (dia.day() == 12) {
            le("UPDATE SE_ATOS SET VALOR_EMOL = VALOR_EMOL + 1.13, VALOR_FISCALIZACAO = VALOR_FISCALIZACAO + 0.11, "
               "valor_ato = valor_ato + 1.24 WHERE cd_ato IN (13, 63)");
            lePrecos();
        }
        Config.ReterFARPEN = sorteia(0, 2) > 0;
        AliquotaISS = sorteia(0, 1) * 0.05;
        for (int i = 0; i < passosPorDia; ++i) passo();
        if (retiraLancamentos) retiraLancamento();
        if (sorteia(0, 4) == 0) geraAte(dia.addDays(-1));
        if (sorteia(0, 7) == 0) desfazGeracao();
        noFimDoDia();
    }
}

void MesAleatorio::passo()
{
    using M = MesAleatorio;
    static constexpr void (M::*passos[])() = {&M::cobraAlgo, &M::cobraAlgo,    &M::cobraAlgo,      &M::cobraAlgo,
                                              &M::estorna,   &M::estorna,      &M::cancelaOuTroca, &M::fazPedido,
                                              &M::fazPedido, &M::excluiPedido, &M::lancaAvulso};
    (this->*passos[sorteia(0, std::size(passos) - 1)])();
}

void MesAleatorio::lePrecos()
{
    clsBaseRc base(Banco::FI);
    for (const auto &a : base.Executa("SELECT * FROM SE_ATOS")) {
        const auto centavos = [&](const char *coluna) { return qRound64(a.valor(coluna).toDouble() * 100); };
        precos[a.valor("cd_ato").toLongLong()] = {
            a["CD_CORREGEDORIA"],
            {centavos("VALOR_FISCALIZACAO"), centavos("VR_RUDAVEL"), centavos("VALOR_EMOL")},
            centavos("valor_ato")};
    }
    grupos.clear();
    for (const auto &g : base.Executa("SELECT * FROM SE_ATOS_GRUPO"))
        grupos[g.valor("cd_grupo").toLongLong()] << g.valor("CD_ATO").toLongLong();
}

void MesAleatorio::precifica(Conta &conta, qint64 ato, qint64 grupo, int ocorrencias) const
{
    for (const qint64 membro : grupo ? grupos[grupo] : QList<qint64>{ato}) {
        const Preco p = precos[membro];
        const int vezes = !grupo || membro == busca ? ocorrencias : 1;
        const qint64 farpen = Config.ReterFARPEN ? p.taxas.farpen : 0;
        const qint64 vigesimo = p.taxas.emol / 20, resto = p.taxas.emol % 20; // 5 %, half a cent to the even one
        const qint64 iss = AliquotaISS ? vigesimo + (resto > 10 || (resto == 10 && vigesimo % 2)) : 0;
        conta.preco += vezes * (p.total - p.taxas.farpen + farpen + iss);
        Taxas &taxas = conta.taxas[p.codigo];
        taxas.fiscalizacao += vezes * p.taxas.fiscalizacao;
        taxas.farpen += vezes * farpen;
        taxas.emol += vezes * p.taxas.emol;
    }
}

QList<ParcelaCaixa> MesAleatorio::reparte(qint64 centavos)
{
    if (!centavos) return {};
    QList<qint64> partes;
    for (int faltam = sorteia(1, 3); faltam > 1; --faltam) {
        partes << sorteia(1, int(centavos / 2));
        centavos -= partes.last();
    }
    return parcelas(partes << centavos);
}

/// Mostly a recent one, which is on no sheet yet.
MesAleatorio::Conta *MesAleatorio::umaConta(bool (*serve)(const Conta &))
{
    for (qsizetype i = contas.size() - sorteia(1, 60); i >= 0; --i)
        if (serve(contas[i])) return &contas[i];
    return nullptr;
}

bool MesAleatorio::esperaRecusa(const Conta &conta)
{
    if (conta.geracao)
        espera(
            QString("Lançamento já consta do Livro Diário! Exclua primeiro a geração: %1!").arg(geracoes[conta.geracao - 1].id));
    return conta.geracao;
}

void MesAleatorio::cobraAlgo()
{
    const bool deGrupo = sorteia(0, 1);
    Cobranca c = cobranca(deGrupo ? 0 : atos[sorteia(0, 2)], deGrupo ? codigosDeGrupo[sorteia(0, 3)] : 0, sorteia(1, 3));
    c.ocorrencias = sorteia(1, 3);
    c.gratuito = sorteia(0, 9) == 0;
    if (sorteia(0, 4) == 0) c.modo = sorteia(0, 1) ? Cobranca::SomenteDae : Cobranca::SomenteSelo;
    if (c.modo == Cobranca::DaeESelo && !estornados.isEmpty() && sorteia(0, 2) == 0) {
        c.reutiliza = {estornados.takeLast()};
        c.quantidade = 1;
    }
    registra(c);
}

void MesAleatorio::registra(Cobranca c)
{
    Conta conta{.dia = Estacao::hoje(), .vezes = c.quantidade};
    if (!c.gratuito && c.modo != Cobranca::SomenteSelo) precifica(conta, c.ato, c.grupo, c.ocorrencias);
    conta.centavos = conta.preco * conta.vezes;
    c.parcelas = reparte(c.valor().total);
    ASSERT_TRUE(c.grava());
    conta.ticket = c.ticket;
    conta.selos = c.selos;
    if (sorteia(0, 2) == 0) {
        Pedido pedido = Pedido::daCobranca(c, {TipoRegistro::Nascimento, "ANA"});
        pedido.linhas << *pedido.novaLinha(c.grupo ? c.grupo : c.ato);
        EXPECT_EQ(pedido.aReceber(), 0);
        ASSERT_TRUE(pedido.grava({}));
        conta.pedido = pedido.id;
        conta.totalDoPedido = conta.centavos;
    }
    contas << conta;
}

void MesAleatorio::estorna()
{
    Conta *conta = umaConta([](const Conta &c) { return !c.selos.isEmpty(); });
    if (!conta) return;
    const qsizetype qual = sorteia(0, int(conta->selos.size()) - 1);
    const bool recusa = esperaRecusa(*conta);
    const qint64 lancamento = lancamentoDe(conta->selos[qual]);
    ASSERT_EQ(estornaSelos({conta->selos[qual]}), !recusa);
    if (recusa) return;
    estornados << conta->selos.takeAt(qual);
    if (!retirados.remove(lancamento)) --conta->vezes;
    conta->centavos -= conta->preco;
}

qint64 MesAleatorio::lancamentoDe(const Selo &selo)
{
    return le(QString("SELECT id_lancto FROM SE_SELOS WHERE NU_SELO = '%1'").arg(selo.numero)).toLongLong();
}

/// Its money stays in the cash, and its seal can still be reversed.
void MesAleatorio::retiraLancamento()
{
    Conta *conta = umaConta([](const Conta &c) { return !c.selos.isEmpty() && c.preco > 0; });
    if (!conta) return;
    const qint64 lancamento = lancamentoDe(conta->selos.last());
    if (retirados.contains(lancamento)) return;
    ASSERT_TRUE(dae::retira(lancamento));
    retirados << lancamento;
    --conta->vezes;
}

void MesAleatorio::cancelaOuTroca()
{
    const auto comSelo = [](const Conta &c) { return !c.selos.isEmpty(); };
    Conta *uma = umaConta(comSelo), *outra = umaConta(comSelo);
    if (!uma || !outra) return;
    if (uma == outra || sorteia(0, 1)) {
        ASSERT_TRUE(cancelaSelo(uma->selos.takeFirst(), "rasura"));
        return;
    }
    const qint64 ato = le(QString("SELECT CD_ATO FROM SE_SELOS WHERE NU_SELO = '%1'").arg(uma->selos[0].numero)).toLongLong();
    ASSERT_TRUE(trocaSelos(uma->selos[0], outra->selos[0], ato));
    std::swap(uma->selos[0], outra->selos[0]);
}

void MesAleatorio::fazPedido()
{
    Pedido pedido;
    pedido.deGrupos = sorteia(0, 1);
    Conta conta{.dia = Estacao::hoje()};
    for (int linhas = sorteia(1, 2); linhas > 0; --linhas) {
        const qint64 codigo = pedido.deGrupos ? codigosDeGrupo[sorteia(0, 3)] : atos[sorteia(0, 2)];
        const int quantidade = sorteia(1, 4);
        pedido.linhas << *pedido.novaLinha(codigo, quantidade);
        Conta linha;
        precifica(linha, codigo, pedido.deGrupos ? codigo : 0, 1);
        conta.centavos += linha.preco * quantidade;
    }
    ASSERT_TRUE(pedido.grava(reparte(pedido.aReceber())));
    conta.ticket = pedido.ticket;
    conta.pedido = pedido.id;
    conta.totalDoPedido = conta.centavos;
    contas << conta;
}

void MesAleatorio::excluiPedido()
{
    Conta *conta = umaConta([](const Conta &c) { return c.pedido > 0; });
    if (!conta) return;
    const Pedido pedido = *Pedido::le(conta->pedido);
    const bool direto = pedido.ticket == conta->ticket, recusa = direto && esperaRecusa(*conta);
    ASSERT_EQ(pedido.exclui(), !recusa);
    if (recusa) return;
    conta->pedido = 0;
    if (direto) conta->centavos = 0;
}

void MesAleatorio::lancaAvulso()
{
    const bool saida = sorteia(0, 1);
    const qint64 centavos = sorteia(1, 9999);
    const QDate dia = std::max(primeiroDia, Estacao::hoje().addDays(-sorteia(0, 6))); // some come late for their generation
    ASSERT_TRUE(lancaMovimento(dia, saida ? TipoMovimento::Saida : TipoMovimento::Entrada, centavos, "Avulso"));
    contas << Conta{.centavos = saida ? -centavos : centavos, .dia = dia};
}

void MesAleatorio::geraAte(QDate dia)
{
    const QDate de = geracoes.isEmpty() ? primeiroDia : geracoes.last().ate.addDays(1);
    if (dia < de) return;
    ASSERT_TRUE(livroDiario::gera(de, dia));
    bool colocou = false;
    for (Conta &conta : contas) {
        if (conta.geracao || conta.dia > dia || !conta.centavos) continue;
        conta.geracao = int(geracoes.size()) + 1;
        colocou = true;
    }
    if (colocou) geracoes << Geracao{le("SELECT max(ID_GER) FROM SE_LIVRO_DIARIO_GERACAO").toLongLong(), dia};
}

void MesAleatorio::desfazGeracao()
{
    if (geracoes.isEmpty()) return;
    for (Conta &conta : contas)
        if (conta.geracao == geracoes.size()) conta.geracao = 0;
    ASSERT_TRUE(livroDiario::desfaz(geracoes.takeLast().id));
}

QMap<QString, MesAleatorio::Taxas> MesAleatorio::lancadoPorCodigo(QDate de, QDate ate) const
{
    QMap<QString, Taxas> somas;
    for (const Conta &conta : contas) {
        if (conta.dia < de || conta.dia > ate || !conta.vezes) continue;
        for (const auto &[codigo, taxas] : conta.taxas.asKeyValueRange()) {
            somas[codigo].fiscalizacao += conta.vezes * taxas.fiscalizacao;
            somas[codigo].farpen += conta.vezes * taxas.farpen;
            somas[codigo].emol += conta.vezes * taxas.emol;
        }
    }
    return somas;
}

qint64 MesAleatorio::saldo() const
{
    qint64 soma = 0;
    for (const Conta &conta : contas) soma += conta.centavos;
    return soma;
}
