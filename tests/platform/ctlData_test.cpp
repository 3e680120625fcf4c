#include "escritorio.h"

namespace {
struct Datas : clsJanela {
    Datas() : clsJanela("Datas", "Datas") { monta(coluna({mskData, txtOutro})); }
    CONTROLES(ctlData, mskData)
    CONTROLES(ctlTexto, txtOutro)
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
        return j->mskData->texto();
    };
    EXPECT_EQ(sai("01/02/03"), "01/02/2003");
    EXPECT_EQ(sai("01/02/30"), "01/02/1930");
    for (const char *fica : {"01/02/1850", "IG/IG/1950", "__/__/____"}) EXPECT_EQ(sai(fica), fica);
    for (const char *errada : {"31/02/2003", "01/02/", "01/02/200"}) {
        espera("Erro na Data!");
        EXPECT_EQ(sai(errada), "__/__/____");
    }

    QString visto;
    j->aoSair(j->mskData, [&] { visto = j->mskData->texto(); });
    sai("05/03/24");
    EXPECT_EQ(visto, "05/03/2024");
    j->mskData->semRegraDeSaida();
    EXPECT_EQ(sai("31/02/03"), "31/02/03__");
}
