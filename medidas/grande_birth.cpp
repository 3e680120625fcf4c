#include "birth/frmNascimento.h"
#include "birth/nascimento.h"
#include "communications/indice.h"
#include "grande.h"
#include "medidas.h"
#include "search/frmPesquisa.h"

static constexpr int oTermo = 5000;
static const QString nome =
    "substr('ANA  JOÃO JOSÉ José MARIALUÍS ', i % 6 * 5 + 1, 5) || ' DA SILVA ' || (i * 7919 % 1000003) || ' '";
static const QString livro = "printf('%03d A', i / 600 + 1)", folha = "printf('%03d', i % 600 / 2 + 1)";

static const LivroGrande registros{
    "INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, dt_registro, dt_nascimento, nu_dn, no_cidade, "
    "no_estado, INDICE) SELECT i, i, " +
        livro + ", " + folha + ", iif(i IN (1000, 5000, 9000), 'JOSÉ DA CONCEIÇÃO ', " + nome +
        "), date('1950-01-01', (i / 40) || ' days'), '05/03/1949', 30000000000 + i, 'Serra', 'ES', 1 FROM r",
    "INSERT INTO NA_PAIS (ID, no_pai, no_mae) SELECT i, " + nome + ", " + nome + " FROM r",
    "INSERT INTO NA_AVOS (ID, no_mae_mae) SELECT i, " + nome + " FROM r",
    "INSERT INTO NA_DECLARANTE (ID) SELECT i FROM r",
    "INSERT INTO NA_TESTEMUNHA (ID) SELECT i FROM r",
    "INSERT INTO NA_ANOAVE (ID, texto) SELECT i, ' ' FROM r",
    "INSERT INTO NA_GEMEOS (ID, no_irmao) SELECT i, " + nome + " FROM r WHERE i % 50 = 0",
    "INSERT INTO NA_LOG (cd_registro, no_movim, dh_movim) SELECT i, 'INCLUSÃO', '2019-05-15 10:00:00' FROM r",
    "UPDATE NA_SISTEMA SET (CD_ID, nu_registro) = (SELECT max(i) + 1, max(i) + 1 FROM r)",
    "INSERT INTO AV_CADASTRO (CD_DESTINO, id_destino, NOME_AVB, TEXTO_AVB, DT_AVB) "
    "SELECT 1, i, 'Casamento', 'Casou-se.', '2019-05-15' FROM r WHERE i % 5 = 0",
    "INSERT INTO IMA_NASCIMENTO (ID_IMAGEM, CD_IMA_FRENTE, CAMINHO) SELECT i, i * 10000 + i / 600 + 1, i || '.jpg' FROM r"};
static const LivroGrande nascimentos = registros + selosDosRegistros(livro, folha);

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

MEDIDA("a large office, pages to export the index of new births", 2)
{
    return paginasNoGrande(nascimentos, [] {
        clsBaseRc(Banco::NA).ExeCommand("UPDATE NASCIMENTO SET INDICE = 0 WHERE ID BETWEEN 5000 AND 5100");
        if (IndiceWeb::sbGeraIndice(IndiceWeb::Alcance::Novos) != 1) qFatal("not exported");
    });
}

MEDIDA("a large office, pages to charge a birth's certificate", 2)
{
    return paginasNoGrande(nascimentos, [] { cobraCertidao("9000", "016 A", "001"); });
}

MEDIDA("a large office, pages to print a birth's certificate", 2)
{
    return paginasNoGrande(nascimentos, [] { imprimeCertidao(ModeloDe::Nascimento, "Nascimento\\Certidão de nascimento.rtf"); });
}
