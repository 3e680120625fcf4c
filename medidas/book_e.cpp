#include "book_e/atoLivroE.h"
#include "book_e/frmPesquisaAusencia.h"
#include "grande.h"
#include "medidas.h"
#include "platform/clsBaseRc.h"
#include <QRegularExpression>

static constexpr qint64 primeiraChave = 700000001, primeiroTermo = 8000001;

static qint64 gravados()
{
    const qint64 ultima = clsBaseRc(Banco::LivroE).Executa("SELECT max(ID_INTER) FROM E_INTERDICAO").valor(0, 0).toLongLong();
    return std::max<qint64>(0, ultima + 1 - primeiraChave);
}

static void registra(int vezes)
{
    QVariantMap linha;
    const clsRegistros r = clsBaseRc(Banco::LivroE).Executa("SELECT * FROM E_INTERDICAO LIMIT 0");
    for (const QString &coluna : r.colunas())
        linha[coluna] =
            r.tipo(coluna.toUtf8()) == clsRegistros::Texto ? QVariant("JOSÉ DA CONCEIÇÃO") : QVariant(QDate(2019, 5, 15));
    linha.insert({{"LIVRO", "005 E"}, {"FOLHA", "012"}});
    const atoLivroE ato(TipoLivroE::Interdicao, {{"cd_nat_pes", "NATURALIDADE", "ESTADO"}, {"cd_profiss_pes", "PROFISSAO"}});
    const qint64 antes = gravados();
    for (qint64 n = antes; n < antes + vezes; ++n) {
        qint64 id = primeiraChave + n;
        linha["TERMO"] = QString::number(primeiroTermo + n);
        if (ato.inclui(id, linha) != atoLivroE::Gravacao::Gravado) qFatal("not stored");
    }
}

MEDIDA("an act of book E stored among 40,000 : the same statements, prepared once", 1.3)
{
    clsBaseRc base(Banco::LivroE);
    for (const DadosLivroE &t : tiposLivroE) {
        if (!*t.janela) continue;
        base.ExeCommand(QString("INSERT INTO %1 (%2, %3, %4, %5) ").arg(t.tabela, t.termo, t.livro, t.folha, t.nome) +
                        "WITH r(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM r WHERE i < 5000) "
                        "SELECT printf('%06d', i), printf('%03d E', i / 300 + 1), printf('%03d', i % 300 + 1), 'ANA' FROM r");
    }
    registra(1); // the statements are ready; the next act is the one that is noted
    const auto comVez = [](QString sql) {
        static const QRegularExpression chave("\\b(700000002)\\b"), termo("'(8000002)'");
        return sql.replace(chave, "(?1 + \\1)").replace(termo, "CAST(?1 + \\1 AS TEXT)");
    };
    return razaoDosComandos(registra, 100, comVez, [] { return gravados() - 1; });
}

static const LivroGrande casamentosTranscritos{
    "INSERT INTO E_TRANSCRICAO_CASAMENTO (nu_sequencia, nu_registro, nu_livro, nu_folha, no_noivo, no_noiva, dt_processo) "
    "SELECT i, i, printf('%03d E', i / 300 + 1), printf('%03d', i % 300 + 1), 'RUI DA SILVA ' || i, "
    "iif(i = 5000, 'EVA DA CONCEIÇÃO', 'EVA DA SILVA ' || i), date('1950-01-01', i || ' days') FROM r"};

MEDIDA("a large office, pages to find an act of book E by name, by term and by day", 2)
{
    return paginasNoGrande(casamentosTranscritos, [] {
        const auto j = nova<frmPesquisaAusencia>();
        j->optT_C->setChecked(true);
        const auto achaUm = [&] {
            j->cmdPesquisar->click();
            if (j->GridPesquisa->linhas() != 1) qFatal("not found");
        };
        j->txtNome->setText("EVA DA CON");
        achaUm();
        j->optTermo->setChecked(true);
        j->txtNome->setText("5000");
        achaUm();
        j->optDtCadastro->setChecked(true);
        for (ctlData *dia : {j->txtDtInicial, j->txtDtFinal}) dia->setData(QDate(1960, 5, 15));
        achaUm();
    });
}
