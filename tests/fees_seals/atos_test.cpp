#include "core/sessao.h"
#include "escritorio.h"
#include "fees_seals/frmAtos.h"
#include "fees_seals/frmAtosGrupo.h"
#include "fees_seals/frmAtosGrupoCad.h"
#include "fees_seals/frmPesquisaAtos.h"
#include "fees_seals/frmPesquisaAtosdoGrupo.h"
#include "fees_seals/frmPesquisaGrupo.h"
#include "impressao.h"
#include "platform/Estacao.h"

TEST_F(Escritorio, escolheUmAto)
{
    le("DELETE FROM SE_ATOS WHERE CD_ATO > 60");
    le("INSERT INTO SE_ATOS (cd_ato, no_descricao, TABELA, qtde_selo, tipo_selo, CD_CORREGEDORIA, DT_VALINI, DT_VALFIN) VALUES "
       "(901, 'AA vencido', 9, 1, 4, '1', '2005-04-01', '2024-03-04'), (902, 'AA futuro', 9, 1, 4, '1', '2024-03-06', "
       "'9999-12-31'), "
       "(903, 'AA registro ', 9, 1, 4, '46', '2024-03-05', '2024-03-05'), (904, 'AA notas', 7, NULL, NULL, NULL, '2005-04-01', "
       "'9999-12-31')");
    QString descricao;
    atende<frmPesquisaAtos>([&](frmPesquisaAtos &f) {
        mostra(&f);
        fotografa(&f, "frmPesquisaAtos-atos");
        EXPECT_EQ(f.txtCorregedoria->texto() + '|' + f.cmbTipoLote->texto() + '|' + f.txtQuantidade->texto(), "46|Certidão|1");
        f.cmdSelecionar->click();
    });
    EXPECT_EQ(frmPesquisaAtos::PesquisaAto(Servico::RegistroCivil, nullptr, &descricao), 903);
    EXPECT_EQ(descricao, "AA registro");

    atende<frmPesquisaAtos>([](frmPesquisaAtos &f) {
        EXPECT_EQ(f.txtCodigo->texto() + '|' + f.cmbTipoLote->texto() + '|' + f.txtQuantidade->texto(), "904||0");
        f.optCodigo->click();
        EXPECT_EQ(f.txtCodigo->texto(), "1");
        f.optDescricao->click();
        EXPECT_EQ(f.txtCodigo->texto(), "904");
        f.cmdCancelar->click();
    });
    EXPECT_EQ(frmPesquisaAtos::PesquisaAto(Servico::Notas, nullptr), 0);

    le("DELETE FROM SE_ATOS");
    atende<frmPesquisaAtos>([this](frmPesquisaAtos &f) {
        espera("Selecione um registro e depois clique em Selecionar ou tecle ENTER ");
        f.cmdSelecionar->click();
        f.cmdCancelar->click();
    });
    EXPECT_EQ(frmPesquisaAtos::PesquisaAto(Servico::Todos, nullptr), 0);
}

TEST_F(Escritorio, escolheUmGrupo)
{
    le("INSERT INTO SE_ATOS_GRUPO (ID, cd_grupo, CD_ATO, nome_grupo, tipo_grupo, DT_VALINI, DT_VALFIN) VALUES "
       "(9001, 1231, 63, 'AA - casal', 'RCPN', '2005-03-31', '9999-12-31'), (9002, 1230, 63, 'AA - casal', 'RCPN', '2005-03-31', "
       "'9999-12-31'), (9003, 1230, 9999, 'AA - casal', 'RCPN', '2005-03-31', '9999-12-31')");
    QString nome;
    atende<frmPesquisaGrupo>([&](frmPesquisaGrupo &f) {
        mostra(&f);
        fotografa(&f, "frmPesquisaGrupo-grupos");
        EXPECT_EQ(f.lstGrupos->texto(0), "1230 - AA - casal");
        EXPECT_NE(f.lstGrupos->texto(1), "1231 - AA - casal");
        atende<frmPesquisaAtosdoGrupo>([](frmPesquisaAtosdoGrupo &g) {
            EXPECT_EQ(g.lstAtos->count(), 1); // a member without its act is left out
            EXPECT_TRUE(g.lstAtos->texto(0).startsWith("63 - "));
            g.cmdRetorna->click();
        });
        QTest::keyClick(f.lstGrupos, Qt::Key_F2);
        QTest::keyClick(f.lstGrupos, Qt::Key_Return);
    });
    EXPECT_EQ(frmPesquisaGrupo::PesquisaGrupo(Servico::RegistroCivil, nullptr, &nome), 1230);
    EXPECT_EQ(nome, "AA - casal");

    atende<frmPesquisaGrupo>([](frmPesquisaGrupo &f) {
        EXPECT_NE(f.lstGrupos->dado(0).toInt(), 1230); // the notary's side
        f.cmdRetorna->click();
    });
    EXPECT_EQ(frmPesquisaGrupo::PesquisaGrupo(Servico::Notas, nullptr), 0);
}

static void digitaEm(QLineEdit *campo, const char *texto)
{
    campo->setFocus();
    QTest::keyClicks(campo, texto);
}

TEST_F(Escritorio, tabelaDeAtos)
{
    le("DELETE FROM SE_ATOS WHERE CD_ATO > 3");
    le("UPDATE SE_ATOS SET VALOR_EMOL = 10, VALOR_FUNEMP = 0, VALOR_FUNCAD = 0, VALOR_FADESPES = 0, valor_ato = 10 WHERE CD_ATO "
       "= 2");
    le("UPDATE CONTADOR SET nu_ato = 3");                                           // behind the table
    le("UPDATE SE_ATOS SET no_descricao = printf('%.348c', 'x') WHERE CD_ATO = 2"); // as long as the state words them
    const auto f = nova<frmAtos>();
    mostra(f.get());
    ASSERT_EQ(f->GridAtos->linhas(), 3);

    f->cmdIncluir->click();
    digitaEm(f->txtCdCorregedoria, "EQLG01");
    digitaEm(f->txtDescricaoAto, " Ato novo ");
    espera("Selecione o Número Tabela."); // not that of the row shown before
    f->cmdConfirmar->click();
    f->cmPago->setIndice(9);
    f->cmbTipoLote->setIndice(4);
    digitaEm(f->txtQtde, "1");
    digitaEm(f->txtValorEmol, "8,76");
    digitaEm(f->txtRudavel, "0");
    digitaEm(f->txtFiscalizacao, "0,88");
    EXPECT_EQ(f->txtValorEmol->texto() + '|' + f->txtFadespes->texto() + '|' + f->txtFuncad->texto(), "8.76|0.44|0.44");
    digitaEm(f->txtVrAto, "x");
    espera("Informe um valor válido em Valor Final.");
    f->cmdConfirmar->click();
    f->txtVrAto->setText("10,96");
    espera("Confirma inclusão?");
    f->cmdConfirmar->click();
    EXPECT_EQ(le("SELECT cd_ato, CD_CORREGEDORIA, '<' || no_descricao || '>', TABELA, qtde_selo, tipo_selo, VALOR_EMOL, "
                 "VALOR_FISCALIZACAO, "
                 "VALOR_FUNEMP, VALOR_FUNCAD, valor_ato, DT_VALFIN, (SELECT nu_ato FROM CONTADOR) FROM SE_ATOS WHERE cd_ato > 3"),
              "4|EQLG01|<Ato novo>|9|1|4|8,76|0,88|0,44|0,44|10,96|31/12/9999|5");
    EXPECT_EQ(f->txtCdAto->texto(), "4");
    fotografa(f.get(), "frmAtos-ato");

    // The first new price of a year keeps the old ones for what is still to be declared
    for (int i = 0; f->txtCdAto->texto() != "2"; ++i) f->GridAtos->setLinha(i);
    f->cmdAlterar->click();
    f->txtValorEmol->setFocus();
    f->txtVrAto->setFocus();
    EXPECT_EQ(f->txtFunemp->texto(), "0.00"); // nothing was typed
    f->txtVrAto->setText("12.00");
    espera("Confirma Alteração?");
    for (int i = 0; i < 2; ++i) tecla(Qt::Key_Return); // to the button, and press it
    EXPECT_EQ(le("SELECT length(a.no_descricao), a.valor_ato, b.valor_ato, (SELECT count(*) > 9 FROM SE_ATOS_GRUPO_2023) FROM "
                 "SE_ATOS a JOIN SE_ATOS_2023 b "
                 "USING (cd_ato) WHERE cd_ato = 2"),
              "348|12|10|1");

    espera("Imprime Atos?");
    f->cmdImprimir->click();
    EXPECT_TRUE(papel.join('\n').contains("004 Ato novo" + QString(72, ' ') + "EQLG01     8,76    0,88     0,00    10,96"));

    le("INSERT INTO SE_SELOS (NU_SELO, CD_SITUACAO, CD_ATO) VALUES ('AAA00001', 1, 2)");
    espera("Confirma exclusão?");
    espera("Há selos utilizados neste ato. Ele não pode ser excluído.");
    f->cmdExcluir->click();
    f->GridAtos->setLinha(0);
    const QString ato = f->txtCdAto->texto();
    le("DELETE FROM SE_ATOS_GRUPO WHERE CD_ATO = " + ato);
    le("INSERT INTO SE_ATOS_GRUPO (ID, cd_grupo, nome_grupo, CD_ATO) VALUES (9000, 3, 'Certidão', " + ato + ')');
    espera("Confirma exclusão?");
    espera("Este ato faz parte do grupo Certidão. Ele não pode ser excluído.");
    f->cmdExcluir->click();
    le("DELETE FROM SE_ATOS_GRUPO WHERE ID = 9000");
    espera("Confirma exclusão?");
    f->cmdExcluir->click();
    EXPECT_EQ(le("SELECT count(*) FROM SE_ATOS"), "3");

    Estacao::relogioNoTeste = QDateTime(QDate(2024, 11, 1), QTime(8, 0));
    le("UPDATE SE_ATOS SET valor_ato = 1");
    le("INSERT INTO SE_ATOS (cd_ato, TABELA, DT_VALFIN) VALUES (900, 3, '2004-12-31')"); // no longer listed, never priced
    int codigo = 0;
    atende<frmAtos>([&](frmAtos &g) {
        mostra(&g);
        EXPECT_TRUE(g.cmdIncluir->isHidden() && !g.cmdImprimir->isHidden());
        codigo = g.txtCdAto->texto().toInt();
        espera("Inclui Ato");
        emit g.GridAtos->doubleClicked(g.GridAtos->currentIndex());
    });
    const std::optional<int> escolhido = frmAtos::escolhe(nullptr);
    EXPECT_EQ(escolhido, codigo);
}

TEST_F(Escritorio, gruposDeAtos)
{
    Config.ReterFARPEN = 1;
    le("DELETE FROM SE_ATOS_GRUPO WHERE cd_grupo > 2");
    le("UPDATE SE_CONTROLE SET cd_grupo = 2"); // behind the table
    le("UPDATE SE_ATOS SET no_descricao = 'Ato A', CD_CORREGEDORIA = 'EQLG01', tipo_selo = 4, qtde_selo = 1, VALOR_EMOL = "
       "1000.5, "
       "VR_RUDAVEL = 2, VALOR_FISCALIZACAO = 3, VALOR_FADESPES = 4, VALOR_FUNEMP = 5, VALOR_FUNCAD = NULL, valor_ato = 1014.5 "
       "WHERE CD_ATO = 1");
    const auto f = nova<frmAtosGrupo>();
    mostra(f.get());
    const auto grupos = [&] { return f->trvGrupos->topLevelItemCount(); };
    ASSERT_EQ(grupos(), 2);

    const auto cadastro = [this](const char *nome, int tipo) {
        atende<frmAtosGrupoCad>([=](frmAtosGrupoCad &c) {
            c.txtNomeGrupo->setText(nome);
            c.cboAtribuicao->setIndice(tipo);
            c.cmdOK->click();
            if (c.isVisible()) c.cmdCancelar->click();
        });
    };
    cadastro("AUTENTICAÇÃO", 1);
    espera("Já existe um Grupo de Atos com este nome!\r\nFavor fornecer outro nome para o Novo Grupo de Atos.");
    f->cmdNovoGrupo->click();
    cadastro(" 1001 ", 2);
    f->cmdNovoGrupo->click();
    ASSERT_EQ(grupos(), 3);
    auto *no = f->trvGrupos->currentItem(); // the new group, open
    EXPECT_EQ(no->text(0), "Nº 1001 --- RCPN");
    EXPECT_EQ(no->child(0)->text(0), "Nenhum ato relacionado ");
    EXPECT_EQ(
        le("SELECT cd_grupo, nome_grupo, DT_VALFIN, (SELECT cd_grupo FROM SE_CONTROLE) FROM SE_ATOS_GRUPO WHERE CD_ATO IS NULL"),
        "3|1001|31/12/9999|4");

    for (int vez = 0; vez < 2; ++vez) { // the same act twice
        atende<frmAtos>([this](frmAtos &a) {
            for (int i = 0; a.txtCdAto->texto() != "1"; ++i) a.GridAtos->setLinha(i);
            espera("Inclui Ato");
            emit a.GridAtos->doubleClicked(a.GridAtos->currentIndex());
        });
        f->cmdNovoAto->click();
    }
    no = f->trvGrupos->currentItem();
    ASSERT_EQ(no->childCount(), 3); // and the total
    fotografa(f.get(), "frmAtosGrupo-aberto");
    EXPECT_EQ(no->child(0)->text(0), "Ato A EQLG01" + QString(33, ' ') +
                                         "Digital      01    1000,50       2,00       3,00       4,00    5,00"
                                         "    0,00   1014,50");
    EXPECT_TRUE(no->child(2)->text(0).endsWith("2001,00       4,00       6,00       8,00   10,00    0,00   2029,00"));

    le("UPDATE SE_ATOS SET CD_CORREGEDORIA = '5' WHERE cd_ato = 1");
    espera("Imprimir?");
    f->cmdImprimir->click();
    EXPECT_CONTEM(papel.join('\n'), "     001 Ato A" + QString(76, ' ') + "5  ");

    le("INSERT INTO SE_ATOS_GRUPO (ID, cd_grupo, CD_ATO, nome_grupo, DT_VALINI, DT_VALFIN) VALUES (9000, 3, 9999, '1001', "
       "'2005-03-31', '9999-12-31')"); // its act left the fee table
    cadastro("Casal", 1);
    f->cmdEditaGrupoAto->click();
    EXPECT_EQ(f->trvGrupos->currentItem()->text(0), "Casal --- TN");
    f->trvGrupos->setCurrentItem(f->trvGrupos->currentItem()->child(0));
    EXPECT_FALSE(f->cmdNovoAto->isEnabled());
    le("INSERT INTO SE_SELOS (NU_SELO, CD_SITUACAO, cd_grupo) VALUES ('AAA00001', 1, 3)");
    espera("Exclui Ato?");
    f->cmdExcluir->click();
    f->trvGrupos->setCurrentItem(f->trvGrupos->currentItem()->child(1));
    espera("Exclui Ato?");
    f->cmdExcluir->click();
    EXPECT_EQ(f->trvGrupos->currentItem()->childCount(), 2);

    f->trvGrupos->setCurrentItem(f->trvGrupos->currentItem()->child(0));
    espera("Exclui Ato?");
    espera("Há selos utilizados neste grupo. Nada foi excluído."); // its last row stays
    f->cmdExcluir->click();
    f->trvGrupos->setCurrentItem(f->trvGrupos->currentItem()->parent());
    espera("Exclui Grupo?");
    espera("Há selos utilizados neste grupo. Nada foi excluído.");
    f->cmdExcluir->click();
    le("DELETE FROM SE_SELOS");
    espera("Exclui Grupo?");
    f->cmdExcluir->click();
    EXPECT_EQ(grupos(), 2);
}
