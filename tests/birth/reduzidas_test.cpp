#include "birth/frmCadNaVintaro.h"
#include "birth/frmSuperReduzida.h"
#include "birth/inclusao.h"
#include "core/sessao.h"
#include "escritorio.h"

/// Types each text into the field that has the focus and goes on to the next one.
static void preenche(const QStringList &textos)
{
    for (const QString &texto : textos) {
        for (const QChar c : texto) QTest::sendKeyEvent(QTest::Click, QApplication::focusWidget(), Qt::Key_unknown, c, {});
        QTest::keyClick(QApplication::focusWidget(), Qt::Key_Return);
        QApplication::processEvents();
    }
}

TEST_F(Escritorio, telaSuperReduzida)
{
    ForcaLetra = 1;
    const auto f = janela<frmSuperReduzida>();
    mostra(f.get());
    EXPECT_TRUE(f->txtTermoNA->hasFocus());
    espera("Confirma Inclusão Nascimento ?");
    espera("Livro em branco!");
    f->cmdContinuar->click();
    EXPECT_EQ(le("SELECT count(*) FROM NASCIMENTO"), "0");
    f->txtTermoNA->setFocus();
    preenche({"15", "2", "7", "IG051950", "ANA D'ÁVILA", "RUI", "EVA", "Ver livro 3"});
    espera("Confirma Inclusão Nascimento ?");
    preenche({""}); // Enter presses the button
    EXPECT_EQ(
        le("SELECT '[' || cd_registro || nu_livro || '|' || nu_folha || '|' || dt_nascimento || '|' || no_pessoa || no_pai || "
           "'|' || no_mae || '|' || texto || ']', cd_sexo, tela, dt_registro IS NULL "
           "FROM NASCIMENTO JOIN NA_PAIS USING (ID) JOIN NA_ANOAVE USING (ID)"),
        "[152 A |7 |IG/05/1950|ANA D´ÁVILA RUI|EVA|Ver livro 3 ]|-1|1|1");
    EXPECT_TRUE(f->txtTermoNA->hasFocus());
    EXPECT_EQ(f->txtNoNA->texto() + f->mskDtNascimento->texto() + f->txtObservacaoNA->texto(), "__/__/____");

    fotografa(f.get(), "frmSuperReduzida");
    f->ssAbasSR->setCurrentIndex(1);
    f->cmbTipoCasamento->setIndice(1);
    preenche({"16", "2", "8", "05031960", "", "RUI", "EVA", ""});
    espera("Confirma Inclusão do Casamento ?");
    preenche({""});
    EXPECT_EQ(le("SELECT nu_sequencia, nu_registro, nu_livro, nu_folha, dt_casamento, cd_tipo_cas, no_noivo, no_noiva, tela "
                 "FROM CASAMENTO JOIN CA_COMPLEMENTO USING (nu_sequencia) JOIN CA_PAIS USING (nu_sequencia) "
                 "JOIN CA_TESTEMUNHAS USING (nu_sequencia)"),
              "1|16|2|8|05/03/1960|1|RUI|EVA|1");
    EXPECT_EQ(le("SELECT nu_sequencia FROM CA_SISTEMA"), "2");
    EXPECT_EQ(f->cmbTipoCasamento->indice(), -1);

    clsBaseRc(Banco::OB).ExeCommand("INSERT INTO OBITO (ID) VALUES (1)"); // the counter lags behind
    f->ssAbasSR->setCurrentIndex(2);
    fotografa(f.get(), "frmSuperReduzida-obito");
    preenche({"17", "2", "9", "10051990", "JOÃO", "11051990", "IGIGIGIG", "RUI", "EVA", ""});
    espera("Confirma Inclusão do Óbito ?");
    espera("A Data de Nascimento não pode ser maior que a Data do Cadastro !");
    preenche({""});
    EXPECT_TRUE(f->txtDtNascimentoOB->hasFocus());
    preenche({"11051930", "09051930"});
    espera("Confirma Inclusão do Óbito ?");
    espera("A Data do Falecimento não pode ser menor que a Data do Nascimento !");
    f->cmdContinuar->click();
    preenche({"09051990"});
    espera("Confirma Inclusão do Óbito ?");
    f->cmdContinuar->click();
    EXPECT_EQ(
        le("SELECT ID, nu_registro, nu_livro, nu_folha, dt_cadastro, no_pessoa, dt_nascimento, dt_falecimento, no_pai, no_mae, "
           "tela FROM OBITO JOIN OB_PAIS USING (ID)"),
        "2|17|2|9|10/05/1990|JOÃO|11/05/1930|09/05/1990|RUI|EVA|1");
    EXPECT_EQ(le("SELECT CD_ID FROM OB_SISTEMA"), "3");
    EXPECT_EQ(le("SELECT no_movim FROM NA_LOG UNION ALL SELECT no_movim FROM CA_LOG UNION ALL SELECT no_movim FROM OB_LOG"),
              "INCLUSÃO DE NASCIMENTO TELA SUPER-REDUZIDA INCLUSÃO DE CASAMENTO TELA SUPER-REDUZIDA "
              "INCLUSÃO DE ÓBITO TELA SUPER-REDUZIDA");

    preenche({"17", "2", "9", "", "IVO"});
    espera("Confirma Inclusão do Óbito ?");
    espera("Registro já cadastrado!\n=> JOÃO\nContinua?", false);
    f->cmdContinuar->click();
    EXPECT_EQ(le("SELECT count(*) FROM OB_PAIS"), "1");
    espera("Confirma o Retorno? Todos os dados digitados serão ignorados.", false);
    f->cmdRetornar->click();
    EXPECT_TRUE(f->isVisible());
    ForcaLetra = 0;
}

TEST_F(Escritorio, nascimentoEmPoucosCampos)
{
    const auto f = janela<frmCadNaVintaro>();
    mostra(f.get());
    f->txtCdRegistro->setFocus();
    preenche({"15", "2 A", "7", "05031950", "ANA", "RUI"});
    fotografa(f.get(), "frmCadNaVintaro");
    espera("Confirma Inclusão?");
    tecla(Qt::Key_C, Qt::AltModifier);
    QTest::qWait(150); // the button is pressed for a moment
    EXPECT_EQ(le("SELECT cd_registro, no_pessoa, no_pai, tela FROM NASCIMENTO JOIN NA_PAIS USING (ID)"), "15|ANA|RUI|0");

    preenche({"16", "2 A", "7", "050350"});
    espera("1 já cadastrado(s)!!\nTermo: 15, Livro: 2 A, Folha: 7\n\nContinua?", false);
    preenche({"ANA"});
    EXPECT_TRUE(f->txtCdRegistro->hasFocus());
    f->txtNoPessoa->setFocus();
    espera("1 já cadastrado(s)!!\nTermo: 15, Livro: 2 A, Folha: 7\n\nContinua?");
    preenche({""});
    EXPECT_TRUE(f->txtNoPai->hasFocus());
    espera("Confirma Inclusão?");
    f->cmdConfirmar->click();
    f->cmdRetornar->click(); // all is stored: no question
    EXPECT_FALSE(f->isVisible());
}

TEST_F(Escritorio, telaSuperReduzidaPedeODireitoDeCadaLivro)
{
    const QString recusa = "Você não tem permissão para esta opção!";
    Acesso.NaIncluiNovo = "N";
    Acesso.ObIncluiNovo = "N";
    espera(recusa);
    abreSuperReduzida(Banco::OB, nullptr);
    atende<frmSuperReduzida>([&](frmSuperReduzida &f) {
        EXPECT_TRUE(f.txtTermoCA->isVisible());
        EXPECT_FALSE(f.txtTermoNA->isEnabled() || f.txtTermoOB->isEnabled());
        f.abreLivro(Banco::NA);
        espera(recusa);
        f.cmdContinuar->click();
        f.cmdRetornar->click();
    });
    abreSuperReduzida(Banco::CA, nullptr);
}
