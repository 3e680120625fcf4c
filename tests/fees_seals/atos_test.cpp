#include "escritorio.h"
#include "fees_seals/frmPesquisaAtos.h"
#include "fees_seals/frmPesquisaAtosdoGrupo.h"
#include "fees_seals/frmPesquisaGrupo.h"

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
    EXPECT_EQ(frmPesquisaAtos::PesquisaAto(1, nullptr, &descricao), 903);
    EXPECT_EQ(descricao, "AA registro");

    atende<frmPesquisaAtos>([](frmPesquisaAtos &f) {
        EXPECT_EQ(f.txtCodigo->texto() + '|' + f.cmbTipoLote->texto() + '|' + f.txtQuantidade->texto(), "904||0");
        f.optCodigo->click();
        EXPECT_EQ(f.txtCodigo->texto(), "1");
        f.cmdCancelar->click();
    });
    EXPECT_EQ(frmPesquisaAtos::PesquisaAto(2, nullptr), 0);

    le("DELETE FROM SE_ATOS");
    atende<frmPesquisaAtos>([this](frmPesquisaAtos &f) {
        espera("Selecione um registro e depois clique em Selecionar ou tecle ENTER ");
        f.cmdSelecionar->click();
        f.cmdCancelar->click();
    });
    EXPECT_EQ(frmPesquisaAtos::PesquisaAto(0, nullptr), 0);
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
    EXPECT_EQ(frmPesquisaGrupo::PesquisaGrupo(1, nullptr, &nome), 1230);
    EXPECT_EQ(nome, "AA - casal");

    atende<frmPesquisaGrupo>([](frmPesquisaGrupo &f) {
        EXPECT_NE(f.lstGrupos->dado(0).toInt(), 1230); // the notary's side
        f.cmdRetorna->click();
    });
    EXPECT_EQ(frmPesquisaGrupo::PesquisaGrupo(2, nullptr), 0);
}
