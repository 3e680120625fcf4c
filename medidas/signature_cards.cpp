#include "grande.h"
#include "medidas.h"
#include "platform/clsBaseRc.h"
#include "platform/clsLigacao.h"
#include "signature_cards/firmas.h"
#include "signature_cards/frmCartao.h"
#include "signature_cards/frmConsultaCartao.h"

static const LivroGrande clientes{
    "INSERT INTO FIR_CLIENTE (FCL_CO_CLIENTE, FCL_NO_CLIENTE, FCL_TIPO_CLIENTE, FCL_CPF) SELECT i, iif(i = 5000, 'ZÉLIA', "
    "substr('ANABIAEVAGILIVOJOSLIAMAXPAZRUI', i % 10 * 3 + 1, 3) || ' ' || (i % 977) || ' LIMA'), 'F', "
    "iif(i = 5000, '52998224725', printf('%011d', i)) FROM r",
    "INSERT INTO FIR_CARTAO (CAR_NU_CARTAO, FCL_CO_CLIENTE) SELECT i, i FROM r"};

static void pesquisa(frmConsultaCartao &j, const char *nome, const char *cpf)
{
    j.txtFCL_NO_CLIENTE->setText(nome);
    j.mskFCL_CPF_CNPJ->setText(cpf);
    j.cmdPesquisar->click();
    if (!j.GridPesquisa->linhas()) qFatal("no holder was found");
}

static double contraSqlite(const char *nome, const char *cpf, const QByteArray &condicao)
{
    clsBaseRc base(Banco::Notas);
    if (!base.Executa("SELECT 1 FROM FIR_CLIENTE LIMIT 1").RecordCount())
        for (const QString &sql : clientes)
            base.Executa("WITH r(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM r WHERE i < 200000) " + sql);
    const QByteArray sql = "SELECT c.FCL_CO_CLIENTE, CAR_NU_CARTAO, FCL_NO_CLIENTE, FCL_TIPO_CLIENTE, FCL_CPF, FCL_CNPJ FROM "
                           "FIR_CLIENTE c LEFT JOIN FIR_CARTAO USING (FCL_CO_CLIENTE) WHERE upper(FCL_TIPO_CLIENTE) = 'F' AND " +
                           condicao + " ORDER BY FCL_NO_CLIENTE COLLATE PT, 1 LIMIT 500";
    const auto j = nova<frmConsultaCartao>();
    const auto ignora = [](void *, int, char **, char **) { return 0; };
    return razao([&] { pesquisa(*j, nome, cpf); }, [&] { sqlite3_exec(lig.db, sql, ignora, nullptr, nullptr); });
}

MEDIDA("a name among 200,000 holders of signature cards : the bare statement", 1.5)
{
    return contraSqlite("RUI", "", "c.FCL_CO_CLIENTE IN nome_like('FIR_CLIENTE', 'FCL_NO_CLIENTE', 'RUI%')");
}

MEDIDA("a CPF among 200,000 holders of signature cards : the bare statement", 1.5)
{
    return contraSqlite("", "529.982.247-25", "FCL_CPF = '52998224725'");
}

static const LivroGrande cartoes =
    clientes + selosDosRegistros("''", "''") +
    LivroGrande{"INSERT INTO FIR_IMAGEM_CARTAO (IMG_NU_CARTAO) SELECT i FROM r",
                "INSERT INTO FIR_REPRESENTANTE (REP_NU_JURIDICA, REP_NU_FISICA) SELECT i, i - 1 FROM r WHERE i % 7 = 0"};

MEDIDA("a large office, pages to find a signature card by name and by CPF, and to open it", 2)
{
    return paginasNoGrande(cartoes, [] {
        const auto j = nova<frmConsultaCartao>();
        pesquisa(*j, "ZÉLIA", "");
        pesquisa(*j, "", "529.982.247-25");
        nova<frmCartao>()->CarregaValores(5000);
    });
}

MEDIDA("a large office, pages to store a holder and her signature card", 2)
{
    return paginasNoGrande(cartoes, [] {
        const qint64 cliente =
            Firmas::incluiCliente({{"FCL_NO_CLIENTE", "IARA"}, {"FCL_TIPO_CLIENTE", "F"}, {"FCL_CPF", "11144477735"}});
        if (!Firmas::incluiCartao(cliente, Firmas::proximoCartao(), {}, {})) qFatal("not stored");
    });
}

MEDIDA("a large office, pages to check a signature card and charge with a seal", 2)
{
    return paginasNoGrande(cartoes, [] {
        if (Firmas::signatarios(5000).size() != 1) qFatal("not recognised");
        cobraCertidao("", "", "");
    });
}
