#include "core/clsRotinas.h"
#include "core/printing/rptPadrao.h"
#include "escritorio.h"
#include "platform/clsImpressora.h"

TEST_F(Escritorio, listaPadrao)
{
    clsRegistros linhas = clsRegistros::novo({"ID", "LINHA"});
    for (int i = 1; i <= 60; ++i)
        linhas.acrescenta({i, QString("  %1 CERTIDÃO DE NASCIMENTO %2").arg(i, 3).arg("31,20", 120)}); // as wide as lists get
    rptPadrao lista("Relatório de Atos");
    lista["lblCartorio"].texto = "Registro Civil de Lagoa Funda";
    lista["lblCabeca"].texto = "  COD NOME DO ATO";
    lista.dados(linhas);
    lista.mostraModal();
    EXPECT_EQ(papel.mid(0, 5), QStringList({"Registro Civil de Lagoa Funda", "1 / 2", "Relatório de Atos", "  COD NOME DO ATO",
                                            "Emitido em: 05/03/2024 14:35:00"}));
    EXPECT_TRUE(papel.contains("2 / 2"));
    EXPECT_TRUE(papel.last().startsWith("   60 CERTIDÃO"));
}

TEST_F(Escritorio, cabecalhosDeCertidao)
{
    for (const char *impressora : {"Laser", "Matricial"}) {
        papel.clear();
        Impressora.escolhe(impressora);
        for (const char *linha : {"TERMO", " "}) Impressora.imprime(clsRotinas::CabExpand(linha));
        Impressora.imprime(clsRotinas::CabExpand("CERTIDÃO", true));
        Impressora.imprime("Certifico");
        Impressora.encerra();
        EXPECT_EQ(papel, QStringList({QString(47, ' ') + "TERMO", "", "", QString(41, ' ') + "CERTIDÃO", "", "Certifico"}));
    }
}
