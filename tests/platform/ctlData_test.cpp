#include "escritorio.h"
#include "platform/Estacao.h"

namespace {
struct Datas : clsJanela {
    Datas() : clsJanela("Datas", "Datas")
    {
        cmdGrava->setText("&Grava");
        ao(cmdGrava, [this] { ++gravadas; });
        monta(coluna({mskData, txtOutro, cmdGrava}));
    }
    CONTROLES(ctlData, mskData)
    CONTROLES(ctlTexto, txtOutro)
    CONTROLES(QPushButton, cmdGrava)
    int gravadas = 0;
};
} // namespace

TEST_F(Escritorio, dataDigitadaSeCompletaAoSair)
{
    const auto j = nova<Datas>();
    j->mskData->aceitaIgnorada();
    mostra(j.get());
    const auto sai = [&](const char *texto) {
        j->foca(j->mskData);
        j->mskData->setText(texto);
        tecla(Qt::Key_Return);
        QCoreApplication::processEvents(); // a refused date gets the focus back
        return j->mskData->texto();
    };
    EXPECT_EQ(sai("01/02/03"), "01/02/2003");
    EXPECT_EQ(sai("01/02/30"), "01/02/1930");
    const auto agora = Estacao::relogioNoTeste;
    Estacao::relogioNoTeste = QDateTime({2030, 1, 7}, {9, 0});
    EXPECT_EQ(sai("05/01/30") + ' ' + sai("05/01/31") + ' ' + sai("05/01/32"), "05/01/2030 05/01/2031 05/01/1932");
    EXPECT_EQ(leData("5/1/30"), QDate(1930, 1, 5)); // stored long ago
    Estacao::relogioNoTeste = agora;
    for (const char *fica : {"01/02/1850", "IG/IG/1950", "__/__/____"}) EXPECT_EQ(sai(fica), fica);
    EXPECT_EQ(sai("IG"), "IG/IG/IGIG");
    j->mskData->setText("IG/__/____"); // as an old record has it
    j->foca(j->mskData);
    tecla(Qt::Key_Return);
    EXPECT_EQ(j->mskData->texto(), "IG/__/____");
    for (const char *errada : {"31/02/2003", "01/02/", "01/02/200"}) {
        espera("Erro na Data!");
        EXPECT_EQ(sai(errada), "__/__/____");
    }

    QString visto;
    j->aoSair(j->mskData, [&] { visto = j->mskData->texto(); });
    sai("05/03/24");
    EXPECT_EQ(visto, "05/03/2024");
    j->mskData->semRegraDeSaida();
    EXPECT_EQ(sai("31/02/03") + ' ' + sai("28/02/03"), "31/02/03__ 28/02/2003");
}

TEST_F(Escritorio, dataRecusadaSeguraOFocoEOBotaoUmaVez)
{
    const auto j = nova<Datas>();
    mostra(j.get());
    const std::function<void()> apertos[] = {[] { tecla(Qt::Key_G, Qt::AltModifier); },
                                             [&] { QTest::mouseClick(j->cmdGrava, Qt::LeftButton); }};
    for (const auto &aperta : apertos) {
        j->gravadas = 0;
        j->foca(j->mskData);
        digita("31112026");
        espera("Erro na Data!");
        aperta();
        QCoreApplication::processEvents();
        EXPECT_TRUE(j->mskData->hasFocus() && j->mskData->vazio());
        EXPECT_EQ(j->gravadas, 0);
        aperta(); // she has seen it empty
        EXPECT_EQ(j->gravadas, 1);
    }
}

TEST_F(Escritorio, quemChegaAUmaMascaraTrocaOTextoTodo)
{
    const auto j = nova<Datas>();
    j->mskData->setText("26/12/2026");
    mostra(j.get());
    const auto sai = [&] {
        j->txtOutro->setFocus();
        j->mskData->setText("26/12/2026");
    };
    const auto porTecla = [&] {
        sai();
        tecla(Qt::Key_Backtab, Qt::ShiftModifier);
    };
    const auto porClique = [&] {
        sai();
        QTest::mouseClick(j->mskData, Qt::LeftButton, {}, {3, 5});
    };
    const std::function<void()> chegadas[] = {[] {}, porTecla, porClique}; // the first field of a window has the focus already
    for (const auto &chega : chegadas) {
        chega();
        digita("241226");
        tecla(Qt::Key_Return);
        EXPECT_EQ(j->mskData->texto(), "24/12/2026");
    }
    j->txtOutro->setFocus();
    for (int clique = 0; clique < 2; ++clique) QTest::mouseClick(j->mskData, Qt::LeftButton, {}, {3, 5});
    digita("1"); // the second click is for one digit
    EXPECT_EQ(j->mskData->texto(), "14/12/2026");
}
