#include "escritorio.h"

struct frmFicha : clsJanela {
    frmFicha() : clsJanela("frmFicha", "Ficha")
    {
        monta(coluna({ficha({{"&Nome", txtNome}, {"&Valor", txtValor}, {"&Sexo", cmbSexo}}),
                      abas(paginas, {{"A", coluna({txtA})}, {"B", coluna({txtB})}}),
                      ficha({{"Cartório", txtCart[0]}, {"", txtCart[1]}}), cmdOk}));
        txtValor->monetario();
        cmbSexo->acrescenta({"Masculino", "Feminino"});
        aoSair(txtNome, [this] {
            if (txtNome->texto() != "x" || vaiPara(cmdOk)) return;
            mensagem("Nome errado!");
            voltaFoco(txtNome);
        });
        aoSair(txtValor, [this] { saidas += "valor "; });
        ao(cmbSexo, [this] { saidas += cmbSexo->texto() + ' '; });
        ao(cmdOk, [this] { descarrega(); });
    }
    CONTROLES(ctlTexto, txtNome, txtA, txtB)
    CONTROLES(ctlNumero, txtValor)
    CONTROLES(ctlCombo, cmbSexo)
    CONTROLES(QTabWidget, paginas)
    CONTROLES(QPushButton, cmdOk)
    CONTROLES_INDICE(ctlTexto, 2, txtCart)
    QString saidas;
};

TEST_F(Escritorio, fichaInteiraPeloTeclado)
{
    const auto f = janela<frmFicha>();
    EXPECT_EQ(f->cmbSexo->indice(), -1);
    mostra(f.get());
    f->txtNome->setFocus();
    digita("x");
    espera("Nome errado!");
    tecla(Qt::Key_Return); // refused: the next field neither keeps the focus nor runs its checks
    QCoreApplication::processEvents();
    EXPECT_TRUE(f->txtNome->hasFocus());
    EXPECT_EQ(f->txtNome->selectedText(), "x");
    EXPECT_EQ(f->saidas, "");
    digita("D'Ávila ");
    tecla(Qt::Key_Return);
    EXPECT_EQ(f->txtNome->texto(), "D´Ávila");
    digita("1x234.5");
    tecla(Qt::Key_Return);
    EXPECT_EQ(f->txtValor->texto(), "1.234,50");
    digita("f");
    EXPECT_EQ(f->saidas, "valor Feminino ");
    preenche(f.get(), {{"txtCart(1)", "Serra"}, {"cmbSexo", "MASCULINO"}, {"txtB", "b"}});
    EXPECT_EQ(f->txtCart[1]->texto() + textoDe(f->cmbSexo), "SerraMasculino");
    clsJanela::foca(f->txtB);
    EXPECT_TRUE(f->txtB->hasFocus());

    f->cmdOk->click(); // closed: the next use starts fresh, the old values are still there for who holds them
    EXPECT_EQ(f->txtNome->texto(), "D´Ávila");
    EXPECT_EQ(janela<frmFicha>()->txtNome->texto(), "");
}

TEST(Numero, comoNoPapel)
{
    const struct {
        const char *escrito;
        int casas;
        const char *texto, *depois;
    } casos[] = {{"1234,5", 2, "1.234,50", "1.234,50"},
                 {"0", 2, "0,00", "0"},
                 {"0", 3, "0,000", "0,000"},
                 {"", 2, "", "0"},
                 {"1,005", 2, "1,01", "1,01"},
                 {"-0,001", 2, "0,00", "0"},
                 {"abc", 2, "abc", "abc"},
                 {"1234", 0, "1.234,", "1.234,"}};
    for (const auto &c : casos) {
        ctlNumero caixa;
        caixa.monetario(c.casas);
        caixa.setTexto(c.escrito);
        EXPECT_EQ(caixa.texto(), c.texto);
        QFocusEvent sai(QEvent::FocusOut);
        QCoreApplication::sendEvent(&caixa, &sai);
        EXPECT_EQ(caixa.texto(), c.depois);
    }
}

TEST(Grade, celulasProprias)
{
    ctlGrade g;
    int movida = 0;
    g.aoMover([&] { ++movida; });
    g.colunas({{"", 200}, {"Nome"}});
    g.marcavel(0);
    for (const char *n : {"ANA", "BIA", "EVA"}) g.acrescenta({"", n});
    g.marca(2);
    g.remove(1);
    EXPECT_TRUE(g.marcada(1) && !g.marcada(0));
    g.setLinha(1);
    EXPECT_EQ(g.valor(1), "EVA");
    EXPECT_EQ(movida, 2);
}
