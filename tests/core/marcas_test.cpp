#include "Pane.h"
#include "core/Functions.h"
#include "core/sessao.h"
#include "escritorio.h"

class Marcas : public Escritorio {
protected:
    Marcas() { Config.Micro = "BALCAO1"; }
    clsBaseRc base{Banco::RC};
};

TEST_F(Marcas, semaforo)
{
    EXPECT_TRUE(Functions::AguardaSemaforo(base));
    EXPECT_TRUE(Functions::AguardaSemaforo(base)); // its own, left by a job that failed
    Config.Micro = "BALCAO2";
    const char pergunta[] = "O computador BALCAO1 está usando os selos há mais de um minuto.\n"
                            "Se ele foi desligado, os selos podem ser liberados. Liberar agora?";
    espera(pergunta, false);
    EXPECT_FALSE(Functions::AguardaSemaforo(base));
    espera(pergunta);
    EXPECT_TRUE(Functions::AguardaSemaforo(base));
    EXPECT_EQ(le("SELECT NOME_MICRO FROM SISTEMA_SEMAFORO"), "BALCAO2");
    Functions::LiberaSemaforo(base);
    EXPECT_EQ(le("SELECT NOME_MICRO FROM SISTEMA_SEMAFORO"), "");
}

TEST_F(Marcas, registroEmUso)
{
    le("INSERT INTO SISTEMA_CONECTADO VALUES ('199', '99')"); // by another workstation
    {
        const Functions::MarcaRegistro alheio(Banco::NA, "99"), meu(Banco::NA, "1234"), outroLivro(Banco::CA, "1234");
        EXPECT_FALSE(alheio);
        EXPECT_TRUE(meu && outroLivro);
        EXPECT_EQ(le("SELECT * FROM SISTEMA_CONECTADO ORDER BY 1"), "11234|1234 199|99 21234|1234");
    }
    EXPECT_EQ(le("SELECT * FROM SISTEMA_CONECTADO"), "199|99");
}

TEST_F(Marcas, marcaPresaSaiNaProximaConexao)
{
    const auto abreEFecha = [] { EXPECT_TRUE(Functions::MarcaRegistro(Banco::NA, "7")); };
    {
        const Pane pane("DELETE FROM SISTEMA_CONECTADO");
        abreEFecha();
    }
    EXPECT_EQ(le("SELECT * FROM SISTEMA_CONECTADO"), "");

    // The release did arrive, and another workstation has opened the record since.
    const Pane pane("DELETE FROM SISTEMA_CONECTADO", Pane::AntesDeRodar, [] {
        executaNoBanco(int(Banco::RC), "DELETE FROM SISTEMA_CONECTADO; INSERT INTO SISTEMA_CONECTADO VALUES ('17', '7')");
    });
    abreEFecha();
    EXPECT_EQ(le("SELECT * FROM SISTEMA_CONECTADO"), "17|7");
}

TEST_F(Marcas, auditoriaELinhasDeRelatorio)
{
    {
        clsTransacao desfeita({Banco::OB});
        Functions::GravaAuditoria(3, 7, "INCLUSÃO OBITO", "MARIA", "BALCAO1");
    }
    Functions::GravaAuditoria(3, 8, "ALTERAÇÃO OBITO ", "D'Ávila", "BALCAO1");
    EXPECT_EQ(le("SELECT * FROM OB_LOG"), "8|ALTERAÇÃO OBITO|05/03/2024 14:35:00|D'Ávila|BALCAO1");

    clsBaseRc tmp(Banco::TMP);
    EXPECT_TRUE(Functions::GravaTempRelat(" D'Oeste", 3, tmp, {"", "D'Ávila "}, {1234.5}));
    EXPECT_EQ(le("SELECT '[' || LINHA || ']', SEG, SEG1 IS NULL, SEG2, SEG5, SEG10 FROM TEMPRELAT1"),
              "[ D`Oeste]|3|1|D'Ávila|1234,5|0");
}

TEST_F(Marcas, ticketDoRecibo)
{
    const struct {
        const char *prepara;
        int ticket, contador;
    } casos[] = {
        {"UPDATE SISTEMA_CONFIG SET ID_Ticket = 57", 57, 58},
        {"INSERT INTO SE_LANCAMENTO (ID, ID_TICKET) VALUES (1, 58), (2, 80)", 81, 82},
        {"INSERT INTO SE_PEDIDOS (ID_TICKET) VALUES (82)", 83, 84}, // orders and cash have numbers without a launch
        {"INSERT INTO SE_CAIXA (ID_TICKET) VALUES (84), (90)", 91, 92},
        {"UPDATE SISTEMA_CONFIG SET ID_Ticket = NULL", 1, 2},
    };
    for (const auto &c : casos) {
        le(c.prepara);
        EXPECT_EQ(Functions::ProximoTicket(), c.ticket);
        EXPECT_EQ(le("SELECT ID_Ticket FROM SISTEMA_CONFIG").toInt(), c.contador);
    }
    le("CREATE TRIGGER cheio BEFORE UPDATE ON SISTEMA_CONFIG BEGIN SELECT RAISE(ABORT, 'disco cheio'); END");
    espera("UPDATE SISTEMA_CONFIG SET ID_Ticket = ?\ndisco cheio");
    EXPECT_EQ(Functions::ProximoTicket(), 0);
    EXPECT_EQ(le("SELECT ID_Ticket FROM SISTEMA_CONFIG"), "2");
}
