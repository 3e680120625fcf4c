#include "cash/frmParcelamento.h"
#include "escritorio.h"

static void preenche(frmParcelamento &f)
{
    preenche(&f, {{"txtValorTotal", "1.234,56"},
                  {"mskDtLancto", "05/03/2024"},
                  {"mskDtVencto", "05/03/2024"},
                  {"txtObs", " Termo 12 D'Ávila "},
                  {"txtTipoOrigem", "99"},
                  {"txtCdOrigem", "7"},
                  {"txtCdTicket", "31"},
                  {"txtCdAto", "63"},
                  {"txtDescAto", "Certidão"}});
}

TEST_F(Escritorio, pagamentoNoCaixa)
{
    const auto caixa = [this] {
        return le("SELECT DAT_LANCTO, CD_TIPO, VALOR, DT_VENCTO, NU_CHEQUE, HISTORICO, TIPO_ORIGEM, CD_ORIGEM, ID_TICKET, "
                  "COD_ATO, DESCRI_ATO, PAGO FROM SE_CAIXA ORDER BY ID");
    };
    auto f = nova<frmParcelamento>();
    mostra(f.get());
    preenche(*f);
    EXPECT_FALSE(habilitado(f->btnConfirmar));
    f->txtValorTotal->clear();
    espera("O Valor não pode ser nulo ! ");
    f->btnOkTotal->click();
    f->txtValorTotal->setTexto("1.234,56");
    espera("Deseja Lançar no caixa?", false);
    f->btnOkTotal->click();
    EXPECT_EQ(caixa() + (f->isVisible() ? "open" : ""), "");

    f = nova<frmParcelamento>();
    mostra(f.get());
    preenche(*f);
    espera("Deseja Lançar no caixa?");
    f->btnOkTotal->click();
    EXPECT_EQ(caixa(), "05/03/2024|0|1234,56|05/03/2024||Termo 12 D`Ávila|99|7|31|63|Certidão|1");
    le("DELETE FROM SE_CAIXA");

    for (const char *quem : {"RECIBO", "frmSelos"}) { // a charge stores the entries with its seals
        f = nova<frmParcelamento>();
        mostra(f.get());
        f->Tag = quem;
        preenche(*f);
        f->cmbParcelamento->setIndice(1);
        espera("Nenhuma parcela foi inserida ! ");
        f->btnConfirmar->click();
        espera("O Valor da parcela não pode ser zero ! ");
        f->btnOkParcela->click();
        f->txtValorParcela->setTexto("0,50");
        f->txtNumCheque->setText("A1");
        f->btnOkParcela->click();
        f->btnOkParcela->click();
        f->mskDtVencto->setText("31/02/2024");
        espera("Data de vencimento inválida!");
        f->btnOkParcela->click();
        f->mskDtVencto->setText("05/04/2024");
        f->txtValorParcela->setTexto("1.000,00");
        f->btnOkParcela->click();
        f->dtgParcelamento->setFocus();
        f->cmdExcluiParcela->setFocus();
        f->cmdExcluiParcela->click(); // the first one
        fotografa(f.get(), "frmParcelamento-parcelas");
        if (f->Tag == "RECIBO") espera("O Parcelamento foi registrado no caixa com sucesso!");
        f->btnConfirmar->click();
        EXPECT_FALSE(f->isVisible());
        EXPECT_EQ(f->parcelas.size(), 2);
        EXPECT_EQ(caixa(), f->Tag == "RECIBO" ? "05/03/2024|0|0,5|05/03/2024|A1|Parc. 1 - Termo 12 D`Ávila|99|7|31|63|Certidão|1 "
                                                "05/03/2024|0|1000|05/04/2024|A1|Parc. 2 - Termo 12 D`Ávila|99|7|31|63|Certidão|0"
                                              : "");
        le("DELETE FROM SE_CAIXA");
    }
}
