#include "escritorio.h"
#include "program/Tela.h"
#include "selos.h"

namespace {

const QString principal = "Vessora   .::Cartorio de Serra::.";

/// The program itself, by keyboard under a window manager: faults of focus show only here.
class PrimeiroDia : public Escritorio {
protected:
    PrimeiroDia()
    {
        qputenv("VESSORA_UNIDADES", m_unidades.path().toUtf8()); // a machine that has never seen the program
        abrePastas("", "");
    }

    static void criaCartorio(Tela &tela)
    {
        tela.aguarda("Vessora - Primeiro uso neste computador");
        tela.digita("Cartorio de Serra\rAna Silva\rSerra-ES");
        tela.aguardaLista(true);
        tela.teclas("Return");
        tela.aguardaLista(false);
        tela.digita("012345\rsegredo1\rsegredo1\r\r");
        tela.responde("Return"); // the office is made
        tela.responde("shift+Tab Return", "Mural de Informações:");
    }

    static void entra(Tela &tela)
    {
        tela.aguarda("Identifique-se");
        tela.teclas("alt+u");
        tela.digita("ADMIN\rsegredo1\r\r");
        tela.aguarda(principal);
    }

    static void registraNascimento(Tela &tela)
    {
        tela.teclas("alt+n i Return");
        tela.responde("Return"); // the book has no term yet
        tela.aguarda("Nascimento");
        tela.digita("\r\r\rN\rana lima\rF\r31022019\r"); // past the declaration and the CPF
        tela.responde("Return");                         // no such date
        tela.aguarda("Nascimento");
        tela.digita("10052019\r0830\r"); // the refused field takes keys after the message
        tela.digita("\r\r\r");
        tela.teclas("F2");
        tela.aguarda("Cadastro de Cidades");
        tela.digita("vitoria\r");
        tela.aguarda("Nascimento");
        tela.teclas("shift+Tab"); // it was another town
        tela.digita("aracruz\r");
        tela.teclas("alt+1");
        tela.digita("eva lima\r");
        tela.teclas("alt+c");
        tela.responde("Return"); // confirms
        tela.aguarda("Nascimento");
    }

    static void cobra(Tela &tela)
    {
        tela.teclas("alt+a");
        tela.responde("alt+i", "Registra Atos");
        tela.digita("63\r");
        tela.responde("alt+n"); // no number of occurrences
        tela.responde("alt+c", "Registra Atos");
        tela.responde("Return"); // confirms the launch
        tela.responde("alt+o", "Parcelamento de pagamento");
        tela.responde("Return"); // into the cash
        tela.responde("Return"); // done
        tela.responde("alt+n");  // no receipt
        tela.responde("alt+r", "Registra Atos");
    }

    static void sai(Tela &tela)
    {
        tela.responde("alt+r", "Nascimento");
        tela.responde("ctrl+x", principal);
        tela.responde("Return", "Sair do Sistema");
    }

private:
    QTemporaryDir m_unidades;
};

TEST_F(PrimeiroDia, daInstalacaoAoPrimeiroSelo)
{
    Tela tela;
    criaCartorio(tela);
    entra(tela);
    atoComSelo();
    registraNascimento(tela);
    cobra(tela);
    sai(tela);
    EXPECT_EQ(tela.fimDoPrograma(), 0);

    EXPECT_EQ(le("SELECT cd_registro, trim(no_pessoa), dt_nascimento, ho_nascimento, trim(no_cidade), no_estado FROM NASCIMENTO"),
              "1|ANA LIMA|10/05/2019|08:30|aracruz|ES");
    EXPECT_EQ(le("SELECT trim(no_mae) FROM NA_PAIS"), "EVA LIMA");
    EXPECT_EQ(le("SELECT NU_SELO, CD_ATO, CAST(NU_TERMO AS INTEGER) FROM SE_SELOS"), "ABC00001|63|1");
    EXPECT_EQ(le("SELECT count(*) FROM SE_LANCAMENTO"), "1");
    EXPECT_EQ(le("SELECT VALOR FROM SE_CAIXA"), "20,72");
    EXPECT_EQ(le("SELECT count(*) FROM SISTEMA_CONECTADO"), "0"); // the birth is free for the other workstations
}

} // namespace
