#include "fees_seals/cobranca.h"
#include "grande.h"
#include "marriage/banns/listas.h"
#include "marriage/frmCasamento.h"
#include "marriage/segundaVia.h"
#include "medidas.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include "platform/mensagens.h"
#include "search/frmPesquisaCasamento.h"
#include <QRegularExpression>

static void inclui(int vezes)
{
    Casamento modelo;
    for (const auto &tabela : livroCasamentos().tabelas) {
        const clsRegistros r = clsBaseRc(Banco::CA).Executa(QString("SELECT * FROM %1 LIMIT 0").arg(tabela.nome));
        for (const QString &coluna : r.colunas()) {
            const int tipo = r.tipo(coluna.toUtf8());
            QVariant &valor = modelo.tabelas[tabela.nome][coluna];
            valor = 0;
            if (tipo == clsRegistros::Texto) valor = "JOSÉ DA CONCEIÇÃO ";
            if (tipo == clsRegistros::Data) valor = QDate(2019, 5, 15);
        }
    }
    respondeSemTela = [](const QString &texto) -> QVariant { qFatal("%s", qPrintable(texto)); }; // nobody would answer
    while (vezes--) {
        Casamento c = modelo;
        if (!incluiProcesso(c)) qFatal("not stored");
    }
}

MEDIDA("a marriage process with its banns : the same statements, prepared once", 1.3)
{
    inclui(1); // the statements are ready
    clsBaseRc base(Banco::CA);
    base.ExeCommand("UPDATE CA_SISTEMA SET nu_sequencia = 700000001, nu_processo = 800000001");
    const auto comVez = [](QString sql) {
        return sql.replace(QRegularExpression("\\b([78]0000000[12])\\b"), "(?1 + \\1)"); // key and process number
    };
    return razaoDosComandos(inclui, 100, comVez, [&] {
        return base.Executa("SELECT nu_sequencia - 700000001 AS n FROM CA_SISTEMA").valor("n").toLongLong();
    });
}

static const QString livro = "printf('%03d B', i / 600 + 1)", folha = "printf('%03d', i % 600 / 2 + 1)";
static const LivroGrande registros{
    "INSERT INTO CASAMENTO (nu_sequencia, cd_tipo_cas, nu_processo, nu_registro, nu_livro, nu_folha, no_noivo, no_noiva, "
    "dt_casamento) SELECT i, 0, i, i, " +
        livro + ", " + folha +
        ", iif(i IN (1000, 5000, 9000), 'JOSÉ DA CONCEIÇÃO ', 'JOSÉ ' || i), 'ANA ' || i, "
        "date('1950-01-01', (i / 40) || ' days') FROM r",
    "INSERT INTO CA_COMPLEMENTO (nu_sequencia) SELECT i FROM r",
    "INSERT INTO CA_PAIS (nu_sequencia) SELECT i FROM r",
    "INSERT INTO CA_TESTEMUNHAS (nu_sequencia) SELECT i FROM r",
    "INSERT INTO CA_TESTEMUNHAS_PROCESSO (nu_sequencia) SELECT i FROM r",
    "INSERT INTO CA_LOG (cd_registro, no_movim, dh_movim) SELECT i, 'INCLUSÃO', '2019-05-15 10:00:00' FROM r",
    "INSERT INTO IMA_CASAMENTO (ID_IMAGEM, CD_IMA, CAMINHO) SELECT i, i * 10000 + i / 600 + 1, i || '.jpg' FROM r",
    "UPDATE CA_SISTEMA SET (nu_sequencia, nu_processo, nu_registro) = (SELECT max(i) + 1, max(i) + 1, max(i) + 1 FROM r)"};
/// Each couple has paid its entry by an order, every other one before it had a process.
static const LivroGrande pedidos{
    "INSERT INTO SE_PEDIDOS (DT_PEDIDO, CD_TIPO, ID_TIPO, TERMO, NOME, CONJUGE, ID_TICKET, Tip_ind_grup) "
    "SELECT date('1950-01-01', (i / 40) || ' days'), 'CAS', iif(i % 2, 0, i), 0, 'JOSÉ ' || i, 'ANA ' || i, i, 2 FROM r",
    "INSERT INTO SE_RECEBE_ATOS (CD_ATO, ID_TICKET, VALOR_ATO, QTDE_ATOS) SELECT 57, i, '248,05', 1 FROM r"};
static const LivroGrande casamentos = registros + selosDosRegistros(livro, folha) + pedidos;

MEDIDA("a large office, pages to store and realize a marriage", 2)
{
    return paginasNoGrande(casamentos, [] {
        respondeSemTela = [](const QString &) { return true; };
        Casamento c{0, {{"CASAMENTO", {{"cd_tipo_cas", 0}, {"dt_casamento", QDate(2019, 5, 15)}, {"ho_casamento", "10:00"}}}}};
        if (!incluiProcesso(c) || !realizaCasamento(c, TabelasRegistro(c.tabelas))) qFatal("not realized");
    });
}

MEDIDA("a large office, pages to find a marriage by a name and by a day", 2)
{
    return paginasNoGrande(casamentos, [] {
        const auto j = nova<frmPesquisaCasamento>();
        j->txtPesquisa->setText("JOSE DA CON");
        j->cmdLocalizar->click();
        if (j->Browse->registros().RecordCount() != 3) qFatal("not found");
        j->optDtCasamento->setChecked(true);
        for (ctlData *dia : {j->txtDtInicial, j->txtDtFinal}) dia->setText("05/03/1950");
        j->cmdLocalizar->click();
        if (!j->Browse->registros().RecordCount()) qFatal("not found by its day");
    });
}

MEDIDA("a large office, pages to open a marriage and to hand its bride over", 2)
{
    return paginasNoGrande(casamentos, [] {
        if (!nova<frmCasamento>()->carrega(5000) || !pessoaDoCasamento(9000, entregaDe(Banco::CA, "CMU"))) qFatal("not opened");
    });
}

MEDIDA("a large office, pages to check and store a marriage's second copy", 2)
{
    return paginasNoGrande(casamentos, [] {
        Casamento c{0, {{"CASAMENTO", {{"cd_tipo_cas", 0}, {"nu_registro", 77}, {"nu_livro", "900 B"}, {"nu_folha", "001"}}}}};
        if (casamentoJaCadastrado(77, {}).isEmpty() || !incluiSegundaVia(c)) qFatal("not stored");
    });
}

MEDIDA("a large office, pages to charge a marriage's certificate", 2)
{
    return paginasNoGrande(casamentos, [] { cobraCertidao("9000", "016 B", "001"); });
}

MEDIDA("a large office, pages to charge a wedding after its questions", 2)
{
    return paginasNoGrande(casamentos, [] {
        Cobranca c;
        c.termo = "9000";
        c.livro = "016 B";
        c.folha = "001";
        c.id = c.casamento = 9000;
        c.realizacao = true;
        c.dtLancto = Estacao::hoje();
        c.grupo = 57;
        c.modo = Cobranca::SomenteSelo;
        c.tipoEscolhido = TipoSelo::Digital;
        respondeSemTela = [](const QString &) { return true; }; // the entry is charged, too
        if (!c.confere() || !c.grava()) qFatal("not charged");
    });
}

MEDIDA("a large office, pages to print a marriage's certificate", 2)
{
    return paginasNoGrande(casamentos, [] { imprimeCertidao(ModeloDe::Casamento, "Casamento\\Certidão de casamento.rtf"); });
}

MEDIDA("the control list of 2,000 processes over 500,000 audit rows : one statement that joins them", 1.5)
{
    clsBaseRc base(Banco::CA);
    const QString ate = "WITH RECURSIVE r(i) AS (VALUES (1) UNION ALL SELECT i + 1 FROM r WHERE i < %1) ";
    base.ExeCommand(ate.arg(2000) +
                    "INSERT INTO CASAMENTO (nu_sequencia, nu_processo, NU_CONTROLE, dt_processo, no_noivo, no_noiva) "
                    "SELECT 900000 + i, 950000 + i, i, '1931-05-02 00:00:00', 'JOSÉ ' || i, 'ANA ' || i FROM r");
    base.ExeCommand(ate.arg(500000) + "INSERT INTO CA_LOG (cd_registro, no_movim, dh_movim, no_usuario) SELECT 802000 + i / 5, "
                                      "iif(i % 5, 'ALTERAÇÃO', 'INCLUSÃO'), '1931-05-02 09:30:00', 'EVA' FROM r");
    const QDate dia(1931, 5, 2);
    const double medida =
        razao([&] { controleDeProcessos(processosDoControle(dia, dia)); },
              [&] {
                  base.Executa("SELECT NU_CONTROLE, nu_processo, no_noivo, no_noiva, no_usuario, min(dh_movim) "
                               "FROM CASAMENTO JOIN CA_LOG ON cd_registro = nu_sequencia AND no_movim = 'INCLUSÃO' "
                               "WHERE dt_processo >= ? AND dt_processo < ? GROUP BY nu_sequencia ORDER BY 1",
                               {dia, dia.addDays(1)});
              });
    base.ExeCommand("DELETE FROM CA_LOG WHERE dh_movim LIKE '1931%'");
    base.ExeCommand("DELETE FROM CASAMENTO WHERE dt_processo LIKE '1931%'");
    return medida;
}
