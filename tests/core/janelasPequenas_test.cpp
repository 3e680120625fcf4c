#include "core/printing/frmPausarImpressao.h"
#include "core/printing/frmVisualizar.h"
#include "core/windows/frmCalendario.h"
#include "core/windows/frmMostrarDados.h"
#include "escritorio.h"

TEST_F(Escritorio, calendarioDaODiaEscolhidoOuHoje)
{
    ctlData campo;
    atende<frmCalendario>([](frmCalendario &f) {
        f.mthvCalendario->setSelectedDate({2020, 3, 7});
        emit f.mthvCalendario->clicked({2020, 3, 7});
    });
    escolheData(&campo);
    EXPECT_EQ(campo.texto(), "07/03/2020");
    EXPECT_EQ(campo.focusWidget(), &campo); // not the button, which Enter would press again
    atende<frmCalendario>([](frmCalendario &f) { f.close(); });
    escolheData(&campo);
    EXPECT_EQ(campo.texto(), "05/03/2024");
}

TEST_F(Escritorio, impressaoParaOuContinua)
{
    const auto para = [this](std::function<void(frmPausarImpressao &)> atendente) {
        atende<frmPausarImpressao>(atendente);
        return janela<frmPausarImpressao>()->PararImpressao(5, nullptr);
    };
    EXPECT_FALSE(para([](auto &f) { EXPECT_TRUE(QTest::qWaitFor([&] { return f.isHidden(); })); })); // by itself
    EXPECT_FALSE(para([](auto &f) { QTest::keyClick(f.cmdContinuar, Qt::Key_Return); }));
    EXPECT_TRUE(para([](auto &f) { QTest::keyClick(f.cmdContinuar, Qt::Key_Escape); }));
    EXPECT_TRUE(para([](auto &f) { f.close(); }));
}

TEST_F(Escritorio, mostraPessoaOuEmpresa)
{
    le("INSERT INTO LAV_NACIONALIDADE (NAC_CO_NACIONALIDADE, NAC_DE_NACIONALIDADE) VALUES (99, 'Belga')");
    le("INSERT INTO CLI_CLIENTE (CLI_CO_CLIENTE, CLI_NO_CLIENTE, CLI_TIPO_CLIENTE, CLI_CPF_CNPJ, CLI_CO_NACIONALIDADE, "
       "CLI_DE_CIDADE, CLI_CO_ESTADO) VALUES (1, 'Ana', 'F', '12345678909', 99, 'Vitória', 'ES'), "
       "(2, 'Padaria', 'J', '12345678000195', NULL, 'Serra', NULL)");
    const auto mostra = [](const char *codigo) { janela<frmMostrarDados>()->MostrarCliente(codigo, nullptr); };
    for (const char *nenhum : {"", "0", "3"}) mostra(nenhum);
    atende<frmMostrarDados>([](frmMostrarDados &f) {
        EXPECT_EQ(f.lblCPF->text() + f.lblNac->text() + f.lblCidade->text(), "123.456.789-09BelgaVitória - ES");
        EXPECT_TRUE(f.fraFisica->isVisible() && f.fraConjuge->isVisible() && !f.fraJuridica->isVisible());
        fotografa(&f, "frmMostrarDados-pessoa");
        f.cmdFechar->click();
    });
    mostra("1");
    atende<frmMostrarDados>([](frmMostrarDados &f) {
        EXPECT_EQ(f.lblCNPJ->text() + f.lblCidade->text(), "12.345.678/0001-95Serra");
        EXPECT_TRUE(!f.fraFisica->isVisible() && !f.fraConjuge->isVisible() && f.fraJuridica->isVisible());
        f.cmdFechar->click();
    });
    mostra("2");
}

TEST_F(Escritorio, mostraAsPaginasDoDocumento)
{
    atende<frmVisualizar>([](frmVisualizar &f) {
        EXPECT_EQ(f.cmbZoom->texto(), "75 %");
        EXPECT_EQ(f.paginas->pageCount(), 2);
        fotografa(&f, "frmVisualizar-documento");
        f.cmbZoom->setIndice(0);
        EXPECT_EQ(f.paginas->zoomFactor(), 2);
        f.cmdFechar->click();
    });
    janela<frmVisualizar>()->LoadText("{\\rtf1\\ansi {\\b Escritura} de compra e venda\\par S\\'e3o partes\\page Fim}", nullptr);
}
