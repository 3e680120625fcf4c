#include "arquivos.h"
#include "cash/Caixa.h"
#include "core/campos.h"
#include "declarations/frmBoletim.h"
#include "declarations/frmLancamentoAtosRecompe.h"
#include "declarations/frmRelatAtosGratuitos.h"
#include "declarations/rptRecompe.h"
#include "models/copiaModelos.h"
#include "models/frmIndicaTermos.h"
#include "pdf.h"
#include "platform/Caminhos.h"

namespace {
/// Births 101 to 110 in May, of which 105 and 110 are cancelled: five boys and three girls remain. One stillbirth of unknown sex.
struct Gratuitos : Caixa {
    Gratuitos()
    {
        le("WITH n(i) AS (SELECT 101 UNION ALL SELECT i + 1 FROM n WHERE i < 110) INSERT INTO NASCIMENTO (cd_registro, nu_livro, "
           "nu_folha, dt_registro, cd_situacao, cd_sexo) SELECT i, '012 A', i - 90, '2019-05-31', i % 5 = 0, i > 106 FROM n");
        le("INSERT INTO OBITO (nu_registro, no_pessoa, dt_cadastro, cd_tipo, cd_situacao, cd_sexo) VALUES (7, 'ANA', "
           "'2019-05-01', 1, 0, 0)");
    }
};
} // namespace

TEST_F(Gratuitos, theCertificateCountsTheTermsInForce)
{
    const auto j = janela<frmRelatAtosGratuitos>();
    espera("Selecione o Período Corretamente!!");
    j->cmdImprimir->click();
    j->cmbMes->setTexto("Maio");
    j->cmbAno->setTexto("2019");
    EXPECT_EQ(j->txtDtFinal->texto(), "31/05/2019");
    EXPECT_EQ(gratuitos::paraModelos()->nascimentos.size(), 8);
    j->cmdImprimir->click();
    EXPECT_FALSE(papel.contains("\f"));
    const QString folha = impresso();
    for (const char *trecho : {"( A ) 101 7", "( B ) 109 7", "( C ) 2 0 0", "Total 8 1", "TOTAIS) 9", "105 / 110 /"})
        EXPECT_CONTEM(folha, trecho);

    j->Check1->setChecked(true);
    j->cmdImprimir->click();
    EXPECT_FALSE(impresso().contains("101"));

    espera("Valor inválido!");
    atende<frmLancamentoAtosRecompe>([](frmLancamentoAtosRecompe &manual) {
        EXPECT_EQ(manual.o[gratuitos::total]->texto(), "0");
        manual.o[gratuitos::total]->setText("4");
        manual.VALOR1->setTexto("1,2,3");
        manual.Command1->click();
        manual.VALOR1->setTexto("1234,5");
        manual.Command1->click();
        manual.cmdRetornar->click();
    });
    j->Command1->click();
    const QString corrigida = impresso();
    EXPECT_CONTEM(corrigida, "TOTAIS) 13");
    EXPECT_CONTEM(corrigida, "R$ 1.234,50");
}

TEST_F(Gratuitos, theTotalFollowsWhatTheClerkCorrects)
{
    const auto manual = nova<frmLancamentoAtosRecompe>(gratuitos::doMes({2019, 5, 1}));
    const auto corrige = [&](gratuitos::Dado dado, const char *valor) {
        manual->n[dado]->setText(valor);
        return manual->n[gratuitos::total]->texto() + ' ' + manual->TOTAL->texto();
    };
    EXPECT_EQ(corrige(gratuitos::cancelamentos, "3"), "7 8"); // of 101 to 109; term 110 is the second one
    EXPECT_EQ(corrige(gratuitos::ultimoTermo, "110"), "7 8");
    EXPECT_EQ(corrige(gratuitos::primeiroTermo, "100"), "8 9");
    EXPECT_EQ(corrige(gratuitos::total, "9"), "9 10");
    EXPECT_EQ(corrige(gratuitos::ultimoTermo, ""), "0 1");
}

TEST_F(Gratuitos, aCancelledTermThatWasTypedAnewCountsOnce)
{
    le("INSERT INTO NASCIMENTO (cd_registro, nu_livro, nu_folha, dt_registro, cd_situacao) VALUES (105, '012 A', 15, "
       "'2019-05-31', 0)");
    const gratuitos::Certidao::Coluna nascimentos = gratuitos::doMes({2019, 5, 1}).colunas[gratuitos::nascimentos];
    EXPECT_EQ(nascimentos.valores[gratuitos::cancelamentos] + '|' + nascimentos.valores[gratuitos::total], "1|9");
    EXPECT_EQ(nascimentos.termosCancelados, "110 / ");
}

TEST_F(Gratuitos, thePrintedCertificateHasEachFigureInItsRow)
{
    const QStringList paginas = paginasDoPdf(rptRecompe(gratuitos::doMes({2019, 5, 1})).papel());
    ASSERT_EQ(paginas.size(), 1);
    EXPECT_CONTEM(paginas[0].simplified(), "( B ) 109 7 Livro 012 A Folha 19 Nro. de Cancelamentos ( C ) 2 0 0 Total 8 1");
}

TEST_F(Gratuitos, aModelPrintsTheMonthLastChosen)
{
    const auto j = janela<frmRelatAtosGratuitos>();
    j->cmbMes->setTexto("Maio");
    j->cmbAno->setTexto("2019");
    Caminhos::criaPasta(pastaModelos() + "Nascimento");
    ASSERT_TRUE(gravaLinhas(pastaModelos() + "Nascimento\\0.rtf", {"{\\rtf1 <%fxMesAtos%>: <%fxTotalGeralAtos%>}"}));
    atende<frmIndicaTermos>([](frmIndicaTermos &modelos) {
        tecla(Qt::Key_Return); // on the first model
        modelos.descarrega();
    });
    Acesso.NaImpriCertidao = "S";
    imprimeModelos({ModeloDe::Nascimento, le("SELECT min(ID) FROM NASCIMENTO").toLongLong()}, nullptr);
    ASSERT_EQ(iniciados.size(), 1);
    const QString texto = documentoAberto(iniciados[0]);
    EXPECT_CONTEM(texto, "MAIO/2019: 9");
}

TEST_F(Gratuitos, theBulletinReadsEachBookWithItsOwnSexCodes)
{
    le("INSERT INTO CASAMENTO (cd_tipo_cas, dt_casamento, cd_situacao_termo) VALUES (0, '2019-03-02', 0), (0, '2019-03-02', 1), "
       "(1, '2019-03-02', 0)");
    const auto j = janela<frmBoletim>();
    espera("Selecione o ano.");
    j->cmdImprimir->click();
    j->cmbAno->setTexto("2019");
    j->cmdImprimir->click();
    const QString folha = impresso();
    EXPECT_CONTEM(folha, "NASCIMENTO: maio F: 3 M: 5 =");
    EXPECT_CONTEM(folha, "EFEITO CIVIL: março 1 =");
    EXPECT_CONTEM(folha, "NATIMORTO: maio I: 1 =");
}
