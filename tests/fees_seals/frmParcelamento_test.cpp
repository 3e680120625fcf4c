#include "escritorio.h"
#include "fees_seals/frmParcelamento.h"

static const Pagamento pagamento{123456, QDate(2024, 3, 5), " Termo 12 D'Ávila "};
static const OrigemCaixa origem{99, 7, 31, "63", "Certidão"};

TEST_F(Escritorio, pagamentoNoCaixa)
{
    const auto caixa = [this] {
        return le("SELECT DAT_LANCTO, CD_TIPO, VALOR, DT_VENCTO, NU_CHEQUE, HISTORICO, TIPO_ORIGEM, CD_ORIGEM, ID_TICKET, "
                  "COD_ATO, DESCRI_ATO, PAGO FROM SE_CAIXA ORDER BY ID");
    };
    const auto paga = [] { EXPECT_TRUE(entraNoCaixa(frmParcelamento::recebe(pagamento, nullptr)->parcelas, origem)); };
    atende<frmParcelamento>([this](frmParcelamento &f) {
        EXPECT_FALSE(habilitado(f.btnConfirmar));
        f.txtValorTotal->clear();
        espera("O Valor não pode ser nulo ! ");
        f.btnOkTotal->click();
        f.txtValorTotal->setTexto("-5");
        espera("Valor inválido!");
        f.btnOkTotal->click();
        mostra(&f);
        f.foca(f.txtValorTotal);
        digita("1.500"); // no amount has three decimals
        espera("Valor inválido!");
        tecla(Qt::Key_O, Qt::AltModifier);
        EXPECT_TRUE(f.txtValorTotal->hasFocus());
        f.txtValorTotal->setTexto("1.234,56");
        espera("Deseja Lançar no caixa?", false);
        f.btnOkTotal->click();
    });
    paga();
    EXPECT_EQ(caixa(), "");

    espera("Deseja Lançar no caixa?");
    atende<frmParcelamento>([](frmParcelamento &f) { f.btnOkTotal->click(); });
    paga();
    EXPECT_EQ(caixa(), "05/03/2024|0|1234,56|05/03/2024||Termo 12 D`Ávila|99|7|31|63|Certidão|1");
    le("DELETE FROM SE_CAIXA");

    atende<frmParcelamento>([&](frmParcelamento &f) {
        mostra(&f);
        f.mskDtVencto->setText("05/03/2024");
        f.cmbParcelamento->setIndice(1);
        espera("Nenhuma parcela foi inserida ! ");
        f.btnConfirmar->click();
        espera("O Valor da parcela não pode ser zero ! ");
        f.btnOkParcela->click();
        f.txtValorParcela->setTexto("0,50");
        f.txtNumCheque->setText("A1");
        f.btnOkParcela->click();
        f.btnOkParcela->click();
        f.mskDtVencto->setText("31/02/2024");
        espera("Data de vencimento inválida!");
        f.btnOkParcela->click();
        f.mskDtVencto->setText("05/04/2024");
        f.txtValorParcela->setTexto("1.000,00");
        f.btnOkParcela->click();
        f.dtgParcelamento->setFocus();
        f.cmdExcluiParcela->setFocus();
        f.cmdExcluiParcela->click(); // the first one
        fotografa(&f, "frmParcelamento-parcelas");
        f.txtValorParcela->setTexto("138,93"); // the last part, without "Inserir"
        espera("A parcela de R$ 138,93 não foi inserida. Continua?", false);
        f.btnConfirmar->click();
        EXPECT_TRUE(f.btnOkParcela->hasFocus());
        f.txtValorParcela->setTexto("1.000,00");
        f.mskDtVencto->setText("05/05/2024");
        espera("A parcela de R$ 1.000,00 não foi inserida. Continua?", false);
        f.btnConfirmar->click();
        f.mskDtVencto->setText("05/04/2024");
        f.btnConfirmar->click();
        EXPECT_FALSE(f.isVisible());
    });
    paga();
    EXPECT_EQ(caixa(), "05/03/2024|0|0,5|05/03/2024|A1|Parc. 1 - Termo 12 D`Ávila|99|7|31|63|Certidão|1 "
                       "05/03/2024|0|1000|05/04/2024|A1|Parc. 2 - Termo 12 D`Ávila|99|7|31|63|Certidão|0");
}
