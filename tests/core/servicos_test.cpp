#include "core/Functions.h"
#include "core/MD5Hash.h"
#include "core/Senhas.h"
#include "core/modRegWin.h"
#include "core/pastas.h"
#include "escritorio.h"
#include "platform/Caminhos.h"
#include "platform/clsArquivoTexto.h"
#include <QDir>

class ServicosDoNucleo : public Escritorio {};

TEST(Senhas, hashesECifraAntiga)
{
    const QString guardada = Senhas::cifra(" Açaí12 ");
    EXPECT_EQ(guardada.size(), 83);
    EXPECT_NE(guardada, Senhas::cifra("Açaí12"));
    EXPECT_TRUE(Senhas::confere("Açaí12 ", guardada));
    for (const auto &[fora, digitada] : {std::pair("maria's", "maria´s"), {"maria´s", "maria's"}}) // windows type the accent
        EXPECT_TRUE(Senhas::confere(digitada, Senhas::cifra(fora)));
    for (const char *errada : {"açaí12", ""}) EXPECT_FALSE(Senhas::confere(errada, guardada));
    for (const char *vazia : {"", "pbkdf2$0$$", "pbkdf2$100000$x$", "12345678"})
        EXPECT_FALSE(Senhas::confere("", vazia)) << vazia;

    const QString antiga = "????????" + de1252(QByteArray::fromHex("651819fc3e")); // "senha", counter 1
    EXPECT_TRUE(Senhas::confere("senha ", antiga));
    EXPECT_FALSE(Senhas::confere("Senha", antiga));
    EXPECT_TRUE(Senhas::antiga(antiga));
    EXPECT_FALSE(Senhas::antiga(guardada));

    for (const char *texto : {"senha", "", "update SISTEMA_CIDADE set no_cidade = 'São João'"})
        EXPECT_EQ(Functions::DecryptData(Functions::EncryptData(texto, "k"), "k"), texto);
    EXPECT_EQ(MD5Hash::HashBytes(QByteArray::fromHex("31003200")), "08985FAAB9F27113EEF8ADFC2200AC27");
}

TEST_F(ServicosDoNucleo, arquivos)
{
    const QString pasta = "C:\\Vessora\\IBGE\\";
    EXPECT_TRUE(criaPastasDaEstacao());
    const auto cria = [](const QString &caminho, const QString &texto) {
        clsArquivoTexto f(caminho, clsArquivoTexto::Cria);
        f.linha(texto);
        return f.fecha();
    };
    EXPECT_TRUE(cria(pasta + "a.txt", "novo") && cria(pasta + "b.txt", "velho") && cria(pasta + "c.zip", ""));
    EXPECT_FALSE(Functions::CopiaArquivo(pasta + "a.txt", "A:\\a.txt", true));     // no diskette: the file stays
    EXPECT_FALSE(Functions::CopiaArquivo(pasta + "a.txt", pasta + "A.TXT", true)); // the same file: it stays, too
    EXPECT_TRUE(Functions::CopiaArquivo(pasta + "a.txt", pasta + "b.txt", true));
    EXPECT_EQ(clsArquivoTexto(pasta + "b.txt", clsArquivoTexto::Le).leLinha(), "novo");
    EXPECT_EQ(Caminhos::lista(pasta + "*").join(' '), "b.txt c.zip");

    EXPECT_EQ(Functions::ProcuraArquivo("C:\\", "B.TXT"), "C:\\Vessora\\IBGE\\b.txt");
    EXPECT_EQ(Functions::ProcuraArquivo("C:\\", "WINWORD.EXE"), "");
    EXPECT_EQ(Functions::LePathRede(), "R");
    Functions::ApagaArquivo(pasta + "*.TXT");
    EXPECT_EQ(Caminhos::lista(pasta + "*").join(' '), "c.zip");
}

TEST_F(ServicosDoNucleo, pastasDaRede)
{
    const QDir raiz(qEnvironmentVariable("VESSORA_UNIDADES"));
    raiz.mkdir("f");
    EXPECT_TRUE(criaPastasDaRede('F', "F:\\Vessora\\Modelos\\"));
    EXPECT_FALSE(criaPastasDaRede('G', "F:\\Vessora\\Modelos\\"));
    for (const char *pasta :
         {"CRC/Obito", "BancoDeDados/Imagens", "imagens/TESTADOCIVIL", "Modelos/Óbito", "Modelos/LivroE/Transcrição Óbito"})
        EXPECT_TRUE(raiz.exists(QString("f/Vessora/") + pasta)) << pasta;
}

TEST_F(ServicosDoNucleo, preferencias)
{
    EXPECT_EQ(modRegWin::LeRegistro("BarraStatus"), "Error");
    modRegWin::GravaRegistro("BarraStatus", "");
    EXPECT_EQ(modRegWin::LeRegistro("BarraStatus"), "0");
}
