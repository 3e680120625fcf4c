#include "death/frmObito.h"
#include "grande.h"
#include "medidas.h"
#include "platform/Estacao.h"
#include "platform/clsLigacao.h"
#include "search/frmPesquisaObito.h"

MEDIDA("a day of death among 500,000 deaths until it stands in the window : the bare query", 1.5)
{
    // A day with many deaths, so that the rows count and not the window's first painting.
    clsBaseRc(Banco::OB).Executa(
        "INSERT INTO OBITO (ID, nu_registro, cd_tipo, no_pessoa, dt_falecimento, dt_cadastro, nu_livro, nu_folha) "
        "WITH r(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM r WHERE i < 500000) SELECT i + 10000000, i, 0, 'RUI ' || i, "
        "strftime('%d/%m/%Y', '2000-01-01', (i % 50) || ' days'), '2000-03-01', '001 C', '002' FROM r");
    const auto j = janela<frmPesquisaObito>();
    j->show();
    j->optDtFalecimento->setChecked(true);
    j->txtDtInicial->setText("01/02/2000");
    return razao(
        [&] {
            j->cmdLocalizar->click();
            j->grab();
            if (!j->Browse->linhas()) qFatal("not found");
        },
        [] {
            sqlite3_stmt *s;
            sqlite3_prepare_v2(
                lig.db,
                "SELECT ID, nu_registro, no_pessoa, no_mae, no_pai, dt_falecimento, dt_cadastro, nu_livro, nu_folha "
                "FROM OBITO LEFT JOIN OB_PAIS USING (ID) WHERE dt_falecimento = '01/02/2000' AND cd_tipo = 0",
                -1, &s, nullptr);
            while (sqlite3_step(s) == SQLITE_ROW)
                for (int c = 0; c < sqlite3_column_count(s); ++c) sqlite3_column_text(s, c);
            sqlite3_finalize(s);
        });
}

static const QString livro = "printf('%03d C', i / 600 + 1)", folha = "printf('%03d', i % 600 / 2 + 1)";
static const LivroGrande registros{
    "INSERT INTO OBITO (ID, nu_registro, nu_livro, nu_folha, cd_tipo, no_pessoa, dt_cadastro, dt_falecimento, nu_guia, "
    "natural_pessoa) "
    "SELECT i, i, " +
        livro + ", " + folha +
        ", 0, "
        "iif(i = 5000, 'JOSÉ DA CONCEIÇÃO', 'RUI DA SILVA ' || (i * 7919 % 1000003)), date('1950-01-01', (i / 40) || ' days'), "
        "strftime('%d/%m/%Y', '1949-12-30', (i / 40) || ' days'), 30000000000 + i, 'Serra' FROM r",
    "INSERT INTO OB_PAIS (ID, no_mae) SELECT i, 'EVA DA SILVA ' || i FROM r",
    "INSERT INTO OB_DECLARANTE (ID) SELECT i FROM r",
    "INSERT INTO OB_ELEITOR (ID) SELECT i FROM r",
    "INSERT INTO OB_MOTIVO_MORTE (ID) SELECT i FROM r",
    "INSERT INTO OB_RESUMO (ID) SELECT i FROM r",
    "INSERT INTO OB_LOG (cd_registro, no_movim, dh_movim) SELECT i, 'INCLUSÃO', '2019-05-15 10:00:00' FROM r",
    "INSERT INTO IMA_OBITO (ID_IMAGEM, CD_IMA, CAMINHO) SELECT i, i * 10000 + i / 600 + 1, i || '.jpg' FROM r",
    "UPDATE OB_SISTEMA SET (CD_ID, nu_registro) = (SELECT max(i) + 1, max(i) + 1 FROM r)"};
static const LivroGrande obitos = registros + selosDosRegistros(livro, folha);

MEDIDA("a large office, pages to find deaths by name, declaration and day", 2)
{
    return paginasNoGrande(obitos, [] {
        const auto j = nova<frmPesquisaObito>();
        j->txtDtInicial->setText("01/02/1950");
        for (const auto &[opcao, texto] :
             {std::pair(j->optPessoa, "JOSE DA CON"), {j->optDO, "30000005000"}, {j->optDtFalecimento, ""}}) {
            opcao->setChecked(true);
            j->txtPesquisa->setText(texto);
            j->cmdLocalizar->click();
            if (!j->Browse->linhas()) qFatal("not found");
        }
    });
}

MEDIDA("a large office, pages to open a death", 2)
{
    return paginasNoGrande(obitos, [] {
        if (!nova<frmObito>()->carrega(5000)) qFatal("not opened");
    });
}

MEDIDA("a large office, pages to store a death", 2)
{
    return paginasNoGrande(obitos, [] {
        Obito obito{0, {{"OBITO", {{"no_pessoa", "JOÃO SOUZA"}, {"dt_cadastro", Estacao::hoje()}}}}};
        if (!incluiObito(obito, Lugar::Proximo)) qFatal("not stored");
    });
}

MEDIDA("a large office, pages to charge a death's certificate", 2)
{
    return paginasNoGrande(obitos, [] { cobraCertidao("9000", "016 C", "001"); });
}

MEDIDA("a large office, pages to print a death's certificate", 2)
{
    return paginasNoGrande(obitos, [] { imprimeCertidao(ModeloDe::Obito, "Óbito\\Certidão de óbito.rtf"); });
}
