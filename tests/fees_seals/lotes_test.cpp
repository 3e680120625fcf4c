#include "core/Senhas.h"
#include "core/globais.h"
#include "core/windows/frmSenhaMestre.h"
#include "escritorio.h"
#include "fees_seals/frmLotes.h"
#include "fees_seals/frmSplashCriaSelos.h"
#include "fees_seals/selo.h"
#include "platform/Ajustes.h"

TEST_F(Escritorio, loteDeSelos)
{
    CodigoServentiaCNJ = "123456";
    const auto f = nova<frmLotes>();
    mostra(f.get());
    const auto lote = [&](const char *seq, const char *ano, const char *serie, const char *de, const char *ate) {
        if (f->cmdIncluir->isEnabled()) f->cmdIncluir->click();
        f->mskDtCompra->setText("04/03/2024");
        f->txtHora->setText("14:30");
        f->txtNuGuia->setText("998");
        for (const auto &[campo, texto] : std::initializer_list<std::pair<QLineEdit *, const char *>>{{f->txtValor, "1234.5"},
                                                                                                      {f->txtCCL, serie},
                                                                                                      {f->txtAno, ano},
                                                                                                      {f->txtNuLote, seq},
                                                                                                      {f->txtNuInicial, de},
                                                                                                      {f->txtNuFinal, ate}}) {
            campo->clear();
            campo->setFocus();
            QTest::keyClicks(campo, texto);
        }
        f->cmdConfirmar->setFocus();
        if (f->txtNuLote->texto() != "00") espera("Confirma inclusão do lote?");
    };
    const auto criacao = [this] {
        atende<frmSplashCriaSelos>([](auto &s) { EXPECT_TRUE(QTest::qWaitFor([&] { return s.isHidden(); })); });
    };

    lote("0", "19", "ab1", "1", "100");
    espera("O campo CCL (Número do Lote) está em branco. Favor informar!");
    f->cmdConfirmar->click();
    lote("7", "19", "ab1", "1", "100");
    EXPECT_EQ(f->txtCCL->texto() + f->txtNuLote->texto() + f->txtNuFinal->texto() + '|' + f->txtNuSelos->texto(),
              "AB0700100|100");
    espera("A série do lote deverá conter 3 letras maiúsculas");
    f->cmdConfirmar->click();
    lote("7", "19", "abc", "5", "5");
    espera("Número inicial maior ou igual que o número final");
    f->cmdConfirmar->click();
    lote("7", "19", "abc", "1", "100");
    fotografa(f.get(), "frmLotes-novo");
    criacao();
    espera("Lote criado com sucesso!");
    f->cmdConfirmar->click();
    EXPECT_EQ(le("SELECT cd_lote, ano_cad, dt_cad, dt_compra, hora_compra, valor, cd_cns, cd_ccl, selo_inicial, selo_final, "
                 "cd_tipo, cd_situacao FROM SE_LOTES"),
              "7|19|05/03/2024|04/03/2024|14:30|1234,5|123456|ABC|1|100|4|0");
    const char *selos = "SELECT CD_LOTE, ANO_CAD, min(NU_SELO), max(NU_SELO), count(*), max(CD_ATO), max(CD_SITUACAO), "
                        "min(cd_grupo) FROM SE_SELOS GROUP BY 1, 2";
    EXPECT_EQ(le(selos), "7|19|ABC00001|ABC00100|100|0|0|0");

    lote("9", "19", "def", "0", "6000");
    le("CREATE TRIGGER fi.cheio BEFORE INSERT ON SE_SELOS WHEN NEW.NU_SELO = 'DEF05500' BEGIN SELECT raise(ABORT, 'disco "
       "cheio'); END");
    criacao();
    espera("WITH RECURSIVE n (numero) AS (SELECT ? UNION ALL SELECT numero + 1 FROM n WHERE numero < ?) INSERT INTO SE_SELOS "
           "(NU_SELO, CD_ATO, CD_LOTE, ANO_CAD, CD_SITUACAO) SELECT ? || printf('%05d', numero), 0, ?, ?, ? FROM n\ndisco cheio");
    espera("Um erro grave ocorreu!");
    f->cmdConfirmar->click();
    le("DROP TRIGGER fi.cheio");
    EXPECT_EQ(le("SELECT count(*) FROM SE_LOTES") + le(selos), "17|19|ABC00001|ABC00100|100|0|0|0");

    lote("7", "19", "xyz", "1", "100");
    criacao();
    espera("Já existe um lote de selos com o ano a sequência especificada!");
    f->cmdConfirmar->click();
    lote("8", "19", "abc", "50", "150");
    criacao();
    espera("Já existem selos desta série com esta numeração no mesmo ano!");
    f->cmdConfirmar->click();
    lote("8", "20", "abc", "50", "150"); // the numbers return every year
    criacao();
    espera("Lote criado com sucesso!");
    f->cmdConfirmar->click();
    EXPECT_EQ(le(selos), "7|19|ABC00001|ABC00100|100|0|0|0 8|20|ABC00050|ABC00150|101|0|0|0");
    EXPECT_EQ(f->txtNuLote->texto() + f->txtAno->texto(), "0820"); // the new lot is shown

    f->cmdAlterar->click();
    f->cmbSituacao->setIndice(1);
    espera("Confirma alteração do lote?");
    espera("Lote alterado com sucesso!");
    f->cmdConfirmar->click();
    EXPECT_EQ(le("SELECT cd_lote, cd_situacao FROM SE_LOTES"), "7|0 8|1");

    const auto exclui = [&](const char *senha) {
        espera("Confirma exclusão do lote?");
        atende<frmSenhaMestre>([=](frmSenhaMestre &s) {
            s.txtSenha->setText(senha);
            if (s.txtSenha->texto().isEmpty())
                s.Command2->click();
            else
                s.Command1->click();
        });
    };
    exclui("");
    f->cmdExcluir->click();
    Ajustes::grava("Senhas/Mestre", Senhas::cifra("segredo"));
    exclui("segredo");
    espera("A exclusão do lote também irá excluir todos os selos, confirma? ");
    f->cmdExcluir->click();
    EXPECT_EQ(le(selos), "7|19|ABC00001|ABC00100|100|0|0|0");
    for (const int situacao : {seloUsado, seloCancelado}) {
        le(QString("UPDATE SE_SELOS SET CD_SITUACAO = %1 WHERE NU_SELO = 'ABC00050'").arg(situacao));
        exclui("segredo");
        espera("A exclusão do lote também irá excluir todos os selos, confirma? ");
        espera("Há selos utilizados ou cancelados neste lote. Ele não pode ser excluído.\n"
               "Para tirá-lo de uso, altere a situação para \"Bloqueado\".");
        f->cmdExcluir->click();
    }
    EXPECT_EQ(le("SELECT count(*), (SELECT count(*) FROM SE_LOTES) FROM SE_SELOS"), "100|1");
    le("UPDATE SE_SELOS SET CD_SITUACAO = 0");
    exclui("segredo");
    espera("A exclusão do lote também irá excluir todos os selos, confirma? ");
    f->cmdExcluir->click();
    EXPECT_EQ(le(selos) + f->txtCCL->texto() + f->txtNuSelos->texto(), "");

    // A lot from before lots had a year
    le("INSERT INTO SE_LOTES (cd_lote, cd_situacao) VALUES (3, 0)");
    const auto antigo = nova<frmLotes>();
    mostra(antigo.get());
    antigo->cmdAlterar->click();
    antigo->cmbSituacao->setIndice(2);
    espera("Confirma alteração do lote?");
    espera("Lote alterado com sucesso!");
    antigo->cmdConfirmar->click();
    EXPECT_EQ(le("SELECT cd_lote, cd_situacao FROM SE_LOTES"), "3|2");
}
