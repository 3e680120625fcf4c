#include "birth/frmNascimento.h"
#include "book_e/frmQualPesquisaLivroE.h"
#include "escritorio.h"
#include "fees_seals/frmQualPesquisaReutilizaSelo.h"
#include "reference/frmQualPesquisa.h"
#include "reference/frmQualPesquisaPais.h"
#include "search/frmMostraAvbNasPesquisas.h"
#include "search/frmPesquisaCasamento.h"

class Escolhas : public Escritorio {};

TEST_F(Escolhas, EachButtonOpensASearchOfItsOwnForTheCaller)
{
    const auto sob = janela<frmPesquisaCasamento>(); // waits under an open marriage
    sob->Tag = "12";
    const struct {
        std::shared_ptr<clsJanela> escolha;
        const char *botao, *pesquisa;
    } casos[] = {
        {nova<frmQualPesquisaPais>("PAI"), "cmdNA", "frmPesquisa NAPAI"},
        {nova<frmQualPesquisaPais>("MÃE"), "cmdNA", "frmPesquisa NAMÃE"},
        {nova<frmQualPesquisaPais>("MÃE"), "cmdCA", "frmPesquisaCasamento NAMÃE"},
        {nova<frmQualPesquisaPais>("AUSMAE"), "cmdNA", "frmPesquisa AUSMAE"},
        {nova<frmQualPesquisa>("HO"), "Command2", "frmPesquisa NOIVO"},
        {nova<frmQualPesquisa>("MU"), "Command2", "frmPesquisa NOIVA"},
        {nova<frmQualPesquisa>("HO"), "Command1", "frmPesquisaCasamento CHO"},
        {nova<frmQualPesquisa>("MU"), "Command1", "frmPesquisaCasamento CMU"},
        {nova<frmQualPesquisa>("TCHO"), "Command2", "frmPesquisa TCHO"},
        {nova<frmQualPesquisa>(), "Command1", "frmPesquisaCasamento NA"},
        {nova<frmQualPesquisaLivroE>("TON"), "cmdNascimento", "frmPesquisa TONNAS"},
        {nova<frmQualPesquisaLivroE>("A"), "cmdCasamentoHomem", "frmPesquisaCasamento AHO"},
        {nova<frmQualPesquisaLivroE>("A"), "cmdCasamentoMulher", "frmPesquisaCasamento AMU"},
        {nova<frmQualPesquisaLivroE>("E"), "cmdCasamentoMulher", ""},
        {nova<frmQualPesquisaReutilizaSelo>(), "cmdNascimento", "frmPesquisa RUTSELO"},
        {nova<frmQualPesquisaReutilizaSelo>(), "cmdObito", "frmPesquisaObito RUTSELO"},
    };
    for (const auto &c : casos) {
        QString aberta;
        atende<clsJanela>([&](clsJanela &escolha) {
            auto *botao = escolha.findChild<QPushButton *>(c.botao);
            if (botao->isEnabled())
                atende<clsJanela>([&](clsJanela &pesquisa) {
                    aberta = pesquisa.objectName() + ' ' + pesquisa.Tag;
                    pesquisa.descarrega();
                });
            botao->click();
            if (aberta.isEmpty()) tecla(Qt::Key_Escape);
        });
        c.escolha->mostraModal();
        EXPECT_EQ(aberta, QString(c.pesquisa));
    }
    EXPECT_EQ(janela<frmPesquisaCasamento>(), sob);
    EXPECT_EQ(sob->Tag, "12");
}

TEST_F(Escolhas, BirthGoesOnAtTheParentsNameOrBehindTheSibling)
{
    const auto nascimento = janela<frmNascimento>();
    mostra(nascimento.get());
    clsJanela::foca(nascimento->txtNoPai);
    atende<frmQualPesquisaPais>([this](frmQualPesquisaPais &j) {
        EXPECT_EQ(j.windowTitle(), "Pesquisa do Pai");
        EXPECT_EQ(j.focusWidget(), j.cmdNA);
        atende<clsJanela>([](clsJanela &pesquisa) { pesquisa.descarrega(); });
        tecla(Qt::Key_Return);
    });
    tecla(Qt::Key_F2);
    EXPECT_EQ(nascimento->focusWidget(), nascimento->txtNoPai);
    for (const bool porTecla : {false, true}) {
        atende<clsJanela>([](clsJanela &pesquisa) {
            EXPECT_EQ(pesquisa.Tag, "NA");
            pesquisa.descarrega();
        });
        ASSERT_TRUE(QTest::qWaitForWindowActive(nascimento.get()));
        clsJanela::foca(nascimento->cmbGemeo);
        if (porTecla)
            tecla(Qt::Key_F2);
        else
            QTest::mouseClick(nascimento->Command1, Qt::LeftButton);
        EXPECT_EQ(nascimento->focusWidget(), nascimento->txtNoCidade);
    }
}

TEST_F(Escolhas, AnnotationsOfAMarriageAreTakenOverAsTicked)
{
    const QList<std::pair<QString, QString>> averbacoes = {{"SEPARAÇÃO (02/03/2010) - 4", "Separados em 2010."},
                                                           {"DIVÓRCIO (05/06/2012) - 7", "Divorciados em 2012."}};
    atende<frmMostraAvbNasPesquisas>([this](frmMostraAvbNasPesquisas &j) {
        j.lstTipoAvb->setIndice(1);
        EXPECT_EQ(j.txtTextoAvb->texto(), "Divorciados em 2012.");
        j.lstTipoAvb->marca(1, false);
        fotografa(&j, "frmMostraAvbNasPesquisas-duas");
        j.cmdInserir->click();
    });
    EXPECT_EQ(frmMostraAvbNasPesquisas::escolhe("Ver livro 2 ", averbacoes, nullptr), "Ver livro 2 Separados em 2010.");
    atende<frmMostraAvbNasPesquisas>([](frmMostraAvbNasPesquisas &j) { j.cmdRetornar->click(); });
    EXPECT_EQ(frmMostraAvbNasPesquisas::escolhe("Ver livro 2", averbacoes, nullptr), "");
}
