#include "arquivos.h"
#include "core/Functions.h"
#include "escritorio.h"
#include "platform/Ajustes.h"
#include "platform/clsArquivoTexto.h"
#include "platform/clsImpressora.h"
#include "platform/gravaArquivo.h"
#include "platform/imprimePapel.h"
#include <csignal>
#include <sys/resource.h>

/// What the work says while no file can take a byte. As on a full disk, files can still be made.
template <class Trabalho>
static auto comDiscoCheio(Trabalho trabalho)
{
    struct Limite {
        rlimit antes;
        Limite()
        {
            signal(SIGXFSZ, SIG_IGN); // the write fails, and the process lives
            getrlimit(RLIMIT_FSIZE, &antes);
            const rlimit nada{0, antes.rlim_max};
            setrlimit(RLIMIT_FSIZE, &nada);
        }
        ~Limite() { setrlimit(RLIMIT_FSIZE, &antes); }
    } limite;
    return trabalho();
}

TEST_F(Escritorio, umDiscoCheioRecusaEDeixaOQueHavia)
{
    const QString pasta = "C:\\Vessora\\LogErros\\", arquivo = pasta + "a.txt", fonte = pasta + "b.txt";
    const QString ajustes = "C:\\Vessora\\RegistroCivil\\Vessora.ini";
    ASSERT_TRUE(gravaArquivo(arquivo, "antes") && gravaArquivo(fonte, "fonte") && Ajustes::grava("Senhas/Mestre", "própria"));
    const QByteArray ajustesAntes = bytes(ajustes);
    const std::pair<const char *, std::function<bool()>> casos[] = {
        {"bytes", [&] { return gravaArquivo(arquivo, "novo"); }},
        {"text",
         [&] {
             clsArquivoTexto texto(arquivo, clsArquivoTexto::Cria);
             texto.linha("novo");
             return texto.fecha();
         }},
        {"moved", [&] { return Functions::CopiaArquivo(fonte, arquivo, true); }},
        {"settings", [] { return Ajustes::grava("Config/Assina", "1"); }},
    };
    for (const auto &[nome, grava] : casos) {
        EXPECT_FALSE(comDiscoCheio(grava)) << nome;
        EXPECT_EQ(bytes(arquivo) + bytes(fonte), "antesfonte") << nome;
    }
    EXPECT_EQ(bytes(ajustes), ajustesAntes);
    EXPECT_EQ(Caminhos::lista(pasta + "*").join(' '), "a.txt b.txt"); // nothing half written is left beside them
}

TEST_F(Escritorio, umPdfSemFimNaoSaiu)
{
    papelNoTeste = nullptr;
    Impressora.escolhe("", "C:\\Vessora\\termo.pdf");
    Impressora.imprime("termo");
    EXPECT_THROW(comDiscoCheio([] { Impressora.encerra(); }), NaoImprimiu);
}
