#include "birth/frmNascimento.h"
#include "birth/nascimento.h"
#include "fees_seals/cobranca.h"
#include "grande.h"
#include "medidas.h"
#include "models/copiaModelos.h"
#include "models/documento.h"
#include "platform/Estacao.h"
#include "search/frmPesquisa.h"

static constexpr int oTermo = 5000;
static const QString nome =
    "substr('ANA  JOÃO JOSÉ José MARIALUÍS ', i % 6 * 5 + 1, 5) || ' DA SILVA ' || (i * 7919 % 1000003) || ' '";
static const QString livro = "printf('%03d A', i / 600 + 1)", folha = "printf('%03d', i % 600 / 2 + 1)";

static const LivroGrande nascimentos{
    "INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, dt_registro, dt_nascimento, nu_dn, no_cidade, "
    "no_estado) SELECT i, i, " +
        livro + ", " + folha + ", iif(i IN (1000, 5000, 9000), 'JOSÉ DA CONCEIÇÃO ', " + nome +
        "), date('1950-01-01', (i / 40) || ' days'), '05/03/1949', 30000000000 + i, 'Serra', 'ES' FROM r",
    "INSERT INTO NA_PAIS (ID, no_pai, no_mae) SELECT i, " + nome + ", " + nome + " FROM r",
    "INSERT INTO NA_AVOS (ID, no_mae_mae) SELECT i, " + nome + " FROM r", "INSERT INTO NA_DECLARANTE (ID) SELECT i FROM r",
    "INSERT INTO NA_TESTEMUNHA (ID) SELECT i FROM r", "INSERT INTO NA_ANOAVE (ID, texto) SELECT i, ' ' FROM r",
    "INSERT INTO NA_GEMEOS (ID, no_irmao) SELECT i, " + nome + " FROM r WHERE i % 50 = 0",
    "INSERT INTO NA_LOG (cd_registro, no_movim, dh_movim) SELECT i, 'INCLUSÃO', '2019-05-15 10:00:00' FROM r",
    "UPDATE NA_SISTEMA SET (CD_ID, nu_registro) = (SELECT max(i) + 1, max(i) + 1 FROM r)",
    "INSERT INTO AV_CADASTRO (CD_DESTINO, id_destino, NOME_AVB, TEXTO_AVB, DT_AVB) "
    "SELECT 1, i, 'Casamento', 'Casou-se.', '2019-05-15' FROM r WHERE i % 5 = 0",
    "INSERT INTO IMA_NASCIMENTO (ID_IMAGEM, CD_IMA_FRENTE, CAMINHO) SELECT i, i * 10000 + i / 600 + 1, i || '.jpg' FROM r",
    // A used seal for each birth, and behind them a hundred free ones
    "INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, cd_ato, id_lancto, NU_TERMO, NU_LIVRO, NU_FOLHA, DT_LANCTO) "
    "SELECT printf('A%07d', i), '19', 7, 1, 63, i, printf('%06d', i), " +
        livro + ", " + folha + ", '2019-05-15' FROM r",
    "INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO) SELECT printf('B%07d', i), '19', 7, 0 FROM r LIMIT 100",
    "INSERT INTO SE_LOTES (cd_lote, ano_cad, CD_TIPO, cd_situacao) VALUES (7, '19', 4, 0)",
    "INSERT INTO SE_LANCAMENTO (ID, DT_MOVTO) SELECT i, '2019-05-15' FROM r",
    "UPDATE CONTADOR SET ID_LANCTO = (SELECT max(i) + 1 FROM r)",
    "UPDATE SE_ATOS SET VALOR_EMOL = 16.57, valor_ato = 20.72, tipo_selo = 4 WHERE cd_ato = 63"};

MEDIDA("a large office, pages to find a birth by its name's beginning", 2)
{
    return paginasNoGrande(nascimentos, [] {
        const auto j = nova<frmPesquisa>();
        j->txtPesquisa->setText("JOSE DA CON");
        j->cmdLocalizar->click();
        if (j->Browse->registros().RecordCount() != 3) qFatal("not found");
    });
}

MEDIDA("a large office, pages to open a birth", 2)
{
    return paginasNoGrande(nascimentos, [] {
        const auto j = nova<frmNascimento>();
        if (!j->carrega(oTermo) || j->lstSelo->count() != 1) qFatal("not opened with its seal");
    });
}

MEDIDA("a large office, pages to check a twin's name and store her", 2)
{
    return paginasNoGrande(nascimentos, [] {
        Nascimento n = nascimentoEmBranco();
        n.tabelas["NASCIMENTO"].insert(
            {{"no_pessoa", "JOSÉ DA CONCEIÇÃO "}, {"no_cidade", "Serra"}, {"no_estado", "ES"}, {"cd_gemeo", 1}});
        n.gemeos = {"MARIA DA CONCEIÇÃO"};
        if (mesmoNome("JOSÉ DA CONCEIÇÃO", "").isEmpty()) qFatal("no namesake");
        if (!incluiNascimento(n, Lugar::Proximo, "INCLUSÃO.REG.NASC.Novo")) qFatal("not stored");
    });
}

MEDIDA("a large office, pages to charge a birth's certificate", 2)
{
    return paginasNoGrande(nascimentos, [] {
        Cobranca c;
        c.termo = "9000";
        c.livro = "016 A";
        c.folha = "001";
        c.dtLancto = Estacao::hoje();
        c.ato = 63;
        if (!c.impedimento().isEmpty() || !c.grava()) qFatal("not charged");
    });
}

MEDIDA("a large office, pages to print a birth's certificate", 2)
{
    return paginasNoGrande(nascimentos, [] {
        FontesModelo fontes;
        carregaRegistro(tipoModelo(ModeloDe::Nascimento), oTermo, fontes);
        fontes.selos = {{"A0005000", "19", 7}};
        const QString modelo = pastaModelos() + "Nascimento\\Certidão de nascimento.rtf";
        if (!mesclaModelos({modelo}, fontes, 1, false).contains("DA CONCEI")) qFatal("not printed");
    });
}
