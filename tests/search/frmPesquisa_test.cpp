#include "birth/frmNascimento.h"
#include "birth/frmSegundaViaNA.h"
#include "birth/frmSuperReduzida.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "search/frmMostraAvb.h"
#include "search/frmPesquisa.h"
#include "startup/MDIStart.h"
#include "startup/menu.h"
#include <QMenu>

class Pesquisa : public Escritorio {
protected:
    void nascimento(int id, const char *nome, const char *data = "01/02/2000", int termo = 0)
    {
        clsBaseRc(Banco::NA).ExeCommand(
            "INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, dt_nascimento, "
            "dt_registro, cd_sexo, cd_situacao) VALUES (?, ?, '012 A', '034', ?, ?, '2001-03-31', 1, 0)",
            {id, termo ? termo : id, nome, data});
    }
    static QString nomes(const frmPesquisa &j)
    {
        QStringList n;
        for (int i = 0; i < j.Browse->linhas(); ++i) n << j.Browse->celula(i, 1);
        return n.join(", ");
    }
};

TEST_F(Pesquisa, findsByEveryCriterion)
{
    nascimento(1, "MARIA");
    nascimento(2, "MARIA DA SILVA", "15/12/1998");
    nascimento(3, "MARIAZINHA", "IG/05/2001");
    nascimento(4, "ANA MARIA");
    nascimento(5, "LUÍZ REIS");
    nascimento(6, "J. SILVA, JR");
    le("UPDATE NASCIMENTO SET nu_dn = CASE ID WHEN 5 THEN '30-99999999-9' ELSE '30888888888' END WHERE ID IN (5, 6)");
    le("INSERT INTO NA_PAIS (ID, no_mae, no_pai) VALUES (2, 'EVA LIMA', 'JOSE LIMA')");
    le("INSERT INTO NA_AVOS (ID, no_pai_pai) VALUES (2, 'RUI LIMA')");
    frmPesquisa j;
    j.carrega();
    mostra(&j);
    EXPECT_EQ(j.focusWidget(), j.txtPesquisa);
    const struct {
        QRadioButton *por;
        const char *texto;
        bool qualquer;
        const char *contagem, *achados;
    } casos[] = {
        {j.optPessoa, "MARIA.", false, "3 registros encontrados ", "MARIA, MARIA DA SILVA, MARIAZINHA"},
        {j.optPessoa, "maria", true, "4 registros encontrados ", "ANA MARIA, MARIA, MARIA DA SILVA, MARIAZINHA"},
        {j.optPessoa, "J. SILVA, JR", false, "1 registro encontrado ", "J. SILVA, JR"},
        {j.optPessoa, "SILVA, JR", true, "1 registro encontrado ", "J. SILVA, JR"},
        {j.optPessoa, "LUI", false, "1 registro encontrado ", "LUÍZ REIS"},
        {j.optPessoa, "x' OR '1'='1", false, "Nenhum registro encontrado!!!", ""},
        {j.optMae, "EVA", false, "1 registro encontrado ", "MARIA DA SILVA"},
        {j.optPaiPai, "LIMA", true, "1 registro encontrado ", "MARIA DA SILVA"},
        {j.optRegistro, "4A", false, "1 registro encontrado ", "ANA MARIA"},
        {j.optDN, "30999999999", false, "1 registro encontrado ", "LUÍZ REIS"},
        {j.optDN, "30-88888888-8", false, "1 registro encontrado ", "J. SILVA, JR"},
        {j.optIndiceRegistro, "5", false, "1 registro encontrado ", "LUÍZ REIS"},
    };
    for (const auto &c : casos) {
        c.por->setChecked(true);
        j.chkDetalhe->setChecked(c.qualquer);
        j.txtPesquisa->setText(c.texto);
        j.cmdLocalizar->click();
        EXPECT_EQ(j.txtEncontrado->texto(), QString(c.contagem)) << c.texto;
        EXPECT_EQ(nomes(j), QString(c.achados)) << c.texto;
        EXPECT_EQ(j.txtNuLivro->texto(), *c.achados ? "012 A" : "");
    }
    j.optDtNasc->setChecked(true);
    j.txtDtInicial->setText("31/02/1998");
    espera("Erro nas datas digite novamente!!");
    j.cmdLocalizar->click();
    j.txtDtInicial->setText("15/12/1998");
    j.cmdLocalizar->click();
    EXPECT_EQ(nomes(j), "MARIA DA SILVA");
    j.optDtReg->setChecked(true);
    j.txtDtInicial->setText("31/03/2001");
    espera("DATA em branco para pesquisa");
    j.cmdLocalizar->click();
    j.txtDtFinal->setText("31/03/2001");
    j.cmdLocalizar->click();
    EXPECT_EQ(j.Browse->linhas(), 6);
    j.optPessoa->setChecked(true);
    j.txtPesquisa->setText(" ");
    espera("Dados em branco para pesquisa");
    j.cmdLocalizar->click();
}

TEST_F(Pesquisa, putsConditionsTogether)
{
    nascimento(1, "ANA LIMA", "01/02/2000");
    nascimento(2, "EVA LIMA", "15/12/1998");
    nascimento(3, "IVO LIMA", "IG/05/2001");
    le("INSERT INTO NA_PAIS (ID, no_pai) VALUES (2, 'JOSE')");
    le("INSERT INTO NASCIMENTO (ID, no_pessoa, dt_nascimento, dt_registro) VALUES (4, 'RUI', '', '2002-01-02 14:35:00'), "
       "(5, 'LIA', '__/__/____', NULL)");
    frmPesquisa j;
    j.carrega();
    mostra(&j);
    j.SSTab1->setCurrentIndex(1);
    espera("Você não adicionou uma condição para a consulta.");
    j.cmdLocalizar->click();
    espera("Selecione um campo.");
    j.cmdAdicionar->click();
    const struct {
        const char *campo;
        int condicao;
        const char *valor, *linha, *achados;
    } casos[] = {
        {"Data do Nascimento", 1, "31/12/1999", "a.dt_nascimento>#12/31/1999#", "ANA LIMA"},
        {"Data do Nascimento", 2, "31/12/1999", "a.dt_nascimento<#12/31/1999#", "EVA LIMA"},
        {"Data do Registro", 0, "02/01/2002", "a.dt_registro=#01/02/2002#", "RUI"},
        {"Data do Nascimento", 0, "15/12/98", "a.dt_nascimento=#12/15/1998#", "EVA LIMA"},
        {"Data do Nascimento", 4, "IG/05/2001", "a.dt_nascimento=#IG/05/2001#", "IVO LIMA"},
        {"Nome do Registrando", 4, "lima", "a.no_pessoa LIKE '%lima%'", "ANA LIMA, EVA LIMA, IVO LIMA"},
        {"Nome do Registrando", 0, "eva lima", "a.no_pessoa='eva lima'", "EVA LIMA"},
        {"Nome do Registrando", 0, "x' OR '1'='1", "a.no_pessoa='x' OR '1'='1'", ""},
        {"Sexo", 4, "Feminino", "a.cd_sexo=1", "ANA LIMA, EVA LIMA, IVO LIMA"},
        {"Nome do Pai", 3, "RUI", "b.NO_PAI<>'RUI'", "EVA LIMA"},
        {"Termo", 1, "2", "a.cd_registro>'2'", "IVO LIMA"},
        {"Livro", 0, "12a", "a.nu_livro='12a'", "ANA LIMA, EVA LIMA, IVO LIMA"},
        {"Folha", 3, "34", "a.nu_folha<>'34'", ""},
    };
    for (const auto &c : casos) {
        j.cmbCampo->setTexto(c.campo);
        j.cmbCondicao->setIndice(c.condicao);
        for (QWidget *valor : QList<QWidget *>{j.txtValor, j.txtValorData, j.cmbSexo})
            if (visivel(valor)) escreve(valor, c.valor);
        j.cmdAdicionar->click();
        EXPECT_EQ(j.listCondicoes->texto(0), QString(c.linha));
        j.cmdLocalizar->click();
        EXPECT_EQ(nomes(j), QString(c.achados)) << c.linha;
        espera("Limpa condições?");
        j.cmdLimpar->click();
    }

    for (const char *parte : {"LIMA", "A "}) {
        j.txtValor->setText(parte); // it stays while she chooses the field
        j.cmbCampo->setTexto("Nome do Registrando");
        j.cmbCondicao->setIndice(4);
        j.cmdAdicionar->click();
    }
    j.cmdLocalizar->click();
    EXPECT_EQ(nomes(j), "ANA LIMA, EVA LIMA");
    fotografa(&j, "frmPesquisa-condicoes");
    j.foca(j.listCondicoes);
    j.listCondicoes->setIndice(1);
    tecla(Qt::Key_Delete);
    j.listCondicoes->setIndice(0);
    tecla(Qt::Key_Return); // takes none away
    tecla(Qt::Key_Return);
    EXPECT_EQ(nomes(j), "ANA LIMA, EVA LIMA, IVO LIMA");
}

/// The database lies on the network: a search reads an index and the records found, never the book.
TEST_F(Pesquisa, readsLittleOfTheDatabase)
{
    le("INSERT INTO NASCIMENTO (ID, cd_registro, no_pessoa, nu_dn, dt_nascimento, dt_registro, no_local) "
       "WITH r(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM r WHERE i < 9999) SELECT i, i, i, i, "
       "strftime('%d/%m/%Y', '1950-01-01', i || ' days'), date('1950-01-01', i || ' days'), printf('%900s', '') FROM r");
    le("INSERT INTO NA_PAIS (ID, no_mae, no_pai, no_ender_pai) SELECT ID, ID, ID, no_local FROM NASCIMENTO");
    const auto lidos = [] {
        QFile conta("/proc/self/io");
        return conta.open(QFile::ReadOnly) ? conta.readLine().mid(7).trimmed().toLongLong() : 0;
    };
    frmPesquisa j;
    for (QRadioButton *por : {j.optPessoa, j.optMae, j.optPai, j.optRegistro, j.optDN, j.optDtNasc, j.optDtReg}) {
        por->setChecked(true);
        j.txtPesquisa->setText("7777");
        for (ctlMascara *dia : {j.txtDtInicial, j.txtDtFinal}) dia->setText("01/01/1960");
        const qint64 antes = lidos();
        j.cmdLocalizar->click();
        EXPECT_LT(lidos() - antes, 500'000) << qPrintable(por->text()); // of ten million a table
        EXPECT_EQ(j.Browse->linhas(), 1);
    }
}

TEST_F(Pesquisa, strikesACancelledRecordThrough)
{
    nascimento(1, "ANA LIMA");
    nascimento(2, "ANA REIS");
    le("UPDATE NASCIMENTO SET cd_situacao = 1 WHERE ID = 2");
    frmPesquisa j;
    mostra(&j);
    digita("ANA");
    tecla(Qt::Key_L, Qt::AltModifier);
    fotografa(&j, "frmPesquisa-cancelado");
    for (const int linha : {0, 1})
        EXPECT_EQ(j.Browse->model()->index(linha, 1).data(Qt::FontRole).value<QFont>().strikeOut(), linha == 1);
}

TEST_F(Pesquisa, reachesTheDatesByKeyboard)
{
    nascimento(1, "ANA LIMA", "15/12/1998");
    nascimento(2, "EVA LIMA");
    frmPesquisa j;
    mostra(&j);
    tecla(Qt::Key_Backtab);
    for (int i = 0; i < 2; ++i) tecla(Qt::Key_Down);
    ASSERT_TRUE(j.optDtNasc->isChecked());
    tecla(Qt::Key_Return);
    for (const auto &[dia, nome] : {std::pair{"151298", "ANA LIMA"}, {"01022000", "EVA LIMA"}}) { // the second from the grid
        digita(dia);
        tecla(Qt::Key_Return);
        tecla(Qt::Key_Return);
        EXPECT_EQ(nomes(j), QString(nome));
    }
}

TEST_F(Pesquisa, opensTheRecordAndComesBackToItsRow)
{
    Acesso.NaAlteraRegistros = "S";
    nascimento(6, "ANA LIMA");
    nascimento(7, "ANA REIS", "01/02/2000", 12);
    le("INSERT INTO NA_GEMEOS (ID, no_irmao) VALUES (7, 'EVA REIS')");
    le("INSERT INTO AV_CADASTRO (ID, CD_DESTINO, id_destino, NOME_AVB, DT_AVB, TEXTO_AVB) VALUES (1, 1, 7, 'Casamento', "
       "'2020-01-31', 'Casou-se em Serra.')");
    const auto j = janela<frmPesquisa>();
    atende<frmPesquisa>([this](frmPesquisa &j) {
        EXPECT_EQ(QApplication::focusWidget(), j.txtPesquisa);
        digita("ANA");
        for (int i = 0; i < 3; ++i) tecla(Qt::Key_Return); // any position, search
        ASSERT_EQ(QApplication::focusWidget(), j.Browse);
        tecla(Qt::Key_Down);
        EXPECT_EQ(j.txtNuLivro->texto(), "012 A");
        EXPECT_TRUE(QTest::qWaitFor([&] { return j.lstListaGemeo->count() > 0; })); // read while she rests on the row
        EXPECT_EQ(j.lstListaGemeo->texto(0), "EVA REIS");
        EXPECT_EQ(j.lstAverbacoes->texto(0), "31/01/2020 Casamento");
        fotografa(&j, "frmPesquisa-achados");
        atende<frmMostraAvb>([](auto &a) {
            EXPECT_EQ(a.txtTexto->texto(), "Casou-se em Serra.");
            a.descarrega();
        });
        j.foca(j.lstAverbacoes);
        j.lstAverbacoes->setIndice(0);
        tecla(Qt::Key_Return);
        EXPECT_TRUE(QTest::qWaitForWindowActive(&j));

        le("INSERT INTO SISTEMA_CONECTADO VALUES ('112', '12')"); // by another workstation
        espera("Registro aberto em outro computador!!");
        tecla(Qt::Key_Return);
        le("DELETE FROM SISTEMA_CONECTADO");
        for (const bool simples : {false, true}) {
            (simples ? j.optSimplificada : j.optCompleta)->setChecked(true);
            const auto trabalho = [this, &j](auto &nascimento, const QString &nome) {
                EXPECT_TRUE(j.isHidden());
                EXPECT_EQ(nome, "ANA REIS");
                EXPECT_EQ(le("SELECT * FROM SISTEMA_CONECTADO"), "112|12");
                nascimento.close();
            };
            if (simples)
                atende<frmSegundaViaNA>([=](auto &n) { trabalho(n, n.txtNoPessoa->texto()); });
            else
                atende<frmNascimento>([=](auto &n) { trabalho(n, n.txtNoPessoa->texto()); });
            tecla(Qt::Key_Return);
            ASSERT_TRUE(QTest::qWaitForWindowActive(&j));
            EXPECT_TRUE(j.isVisible());
            EXPECT_EQ(le("SELECT * FROM SISTEMA_CONECTADO"), "");
            EXPECT_EQ(j.Browse->linha(), 1);
        }
        le("DELETE FROM NASCIMENTO WHERE ID = 7");
        le("INSERT INTO SISTEMA_CONECTADO VALUES ('10', '0')"); // a birth without a term is open elsewhere
        espera("Registro não encontrado!!");
        tecla(Qt::Key_Return);
        EXPECT_FALSE(carregada<frmSegundaViaNA>());
        j.Tag = "NAPAI";
        espera("Você não pode abrir a tela de pesquisa!");
        tecla(Qt::Key_Return);
        j.Tag = "Pedido";
        espera("Deseja Abrir Tela Super Reduzida ?");
        atende<frmSuperReduzida>([](auto &s) { s.descarrega(); });
        j.cmdRetorna->click();
    });
    j->mostraModal();
}

/// Each round is an event of the search's own loop, as the clerk's keys are: that loop frees the windows that have closed.
TEST_F(Pesquisa, altersOneRecordAfterAnotherWithoutGrowing)
{
    Acesso.NaAlteraRegistros = "S";
    nascimento(6, "ANA");
    nascimento(7, "ANA REIS");
    le("UPDATE NA_SISTEMA SET cd_tela_simpli = 1");
    atendeNoTeste = [roteiro = atendeNoTeste](clsJanela *j) {
        if (j->objectName() == "frmPesquisa")
            j->activateWindow();
        else
            roteiro(j);
    };
    const auto j = janela<frmPesquisa>();
    QList<qsizetype> controles;
    QSet<qint64> paletas; // Qt keeps the buttons that it drew with each
    QTimer passo;
    QObject::connect(&passo, &QTimer::timeout, [&] {
        if (!j->isActiveWindow() || !QApplication::focusWidget()) return;
        controles << QApplication::allWidgets().size();
        if (controles.size() > 8 || HasFailure()) return j->descarrega();
        const QString folha = QString::number(100 + controles.size()), nome = "ANA REIS " + folha;
        digita("ana");
        tecla(Qt::Key_L, Qt::AltModifier);
        tecla(Qt::Key_Down);
        atende<frmSegundaViaNA>([&](frmSegundaViaNA &n) {
            paletas << n.cmdRetornar->palette().cacheKey();
            n.txtNoPessoa->setText(nome);
            n.txtNuFolha->setText(folha);
            espera("Confirma Alteração?");
            tecla(Qt::Key_C, Qt::AltModifier);
            tecla(Qt::Key_R, Qt::AltModifier);
        });
        tecla(Qt::Key_Return);
        EXPECT_EQ(j->Browse->linha(), 1);
        EXPECT_EQ(nomes(*j) + ' ' + j->txtNuFolha->texto(), "ANA, " + nome + ' ' + folha);
    });
    passo.start(1);
    j->mostraModal();
    EXPECT_LE(controles.last(), controles.value(2));
    EXPECT_EQ(paletas.size(), 1);
}

TEST_F(Pesquisa, opensFromTheMenusAndTheToolbar)
{
    const std::unique_ptr<MDIStart> mdi(principal());
    const QList<QAction *> barra = itemMenu("pesquisar")->menu()->actions();
    const std::pair<QAction *, const char *> casos[] = {{itemMenu("itmPesquisaNascimento"), "frmPesquisa"},
                                                        {barra[2], "frmPesquisa"},
                                                        {itemMenu("itmPesquisaUnificadaNA"), "frmPesquisaUnificada"},
                                                        {itemMenu("itmPesquisaUnificadaCA"), "frmPesquisaUnificada"},
                                                        {itemMenu("itmPesquisaUnificadaOB"), "frmPesquisaUnificada"},
                                                        {barra[0], "frmPesquisaUnificada"}};
    for (const auto &[item, nome] : casos) {
        atende<clsJanela>([nome = QString(nome)](clsJanela &j) {
            EXPECT_EQ(j.objectName(), nome);
            EXPECT_EQ(textoDe(QApplication::focusWidget()), ""); // a fresh one, ready for the name
            digita("ana");
            j.descarrega();
        });
        item->trigger();
    }
}
