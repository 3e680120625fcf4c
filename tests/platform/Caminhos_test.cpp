#include "escritorio.h"
#include "platform/Ajustes.h"
#include "platform/Caminhos.h"
#include "platform/clsArquivoTexto.h"
#include <QDir>

class Arquivos : public Escritorio {
protected:
    const QString raiz = qEnvironmentVariable("VESSORA_UNIDADES");
    QByteArray bytes(const QString &caminho)
    {
        QFile f(Caminhos::nativo(caminho));
        return f.open(QIODevice::ReadOnly) ? f.readAll() : "missing";
    }
};

TEST_F(Arquivos, caminhosDoWindows)
{
    QDir(raiz).mkpath("servidor/Vessora/crc/Óbito");
    QFile::link(raiz + "/servidor", raiz + "/f");
    const std::pair<const char *, QString> casos[] = {
        {"C:\\vessora\\REGISTROCIVIL\\Novo.txt", raiz + "/c/Vessora/RegistroCivil/Novo.txt"},
        {"F:\\\\Vessora\\\\CRC\\\\ÓBITO\\\\", raiz + "/f/Vessora/crc/Óbito"},
        {"LPT1:", raiz + "/lpt1"},
        {"/tmp/a:b", "/tmp/a:b"},
        {"C:\\Vessora\\..\\..\\x", ""},
    };
    for (const auto &[windows, nativo] : casos) EXPECT_EQ(Caminhos::nativo(windows), nativo);

    EXPECT_EQ(Caminhos::windows(raiz + "/f/Vessora/novo.txt"), "F:\\Vessora\\novo.txt");
    EXPECT_EQ(Caminhos::windows(raiz + "/servidor/Vessora/novo.txt"), "F:\\Vessora\\novo.txt");
    EXPECT_EQ(Caminhos::windows("/usr/novo.txt"), "/usr/novo.txt");
    EXPECT_EQ(Caminhos::nomeSeguro("12/A"), "12A");

    EXPECT_TRUE(Caminhos::criaPasta("f:\\vessora\\IBGE\\2024"));
    EXPECT_TRUE(QFileInfo(raiz + "/servidor/Vessora/IBGE/2024").isDir());
    EXPECT_FALSE(Caminhos::criaPasta("G:\\Vessora")); // no such drive
    for (const char *nome : {"b.TXT", "a.txt", "sem[p]onto"})
        clsArquivoTexto("F:\\Vessora\\IBGE\\" + QString(nome), clsArquivoTexto::Cria).fecha();
    EXPECT_EQ(Caminhos::aqui("G:\\Vessora\\IBGE\\a.txt", "F"), "F:\\Vessora\\IBGE\\a.txt");
    EXPECT_EQ(Caminhos::aqui("F:\\Vessora\\IBGE\\a.txt", "G"), "F:\\Vessora\\IBGE\\a.txt");
    EXPECT_EQ(Caminhos::lista("F:\\Vessora\\IBGE\\*.txt").join(' '), "a.txt b.TXT");
    EXPECT_EQ(Caminhos::lista("F:\\Vessora\\IBGE\\*.*").join(' '), "a.txt b.TXT sem[p]onto");
    EXPECT_EQ(Caminhos::lista("F:\\Vessora\\IBGE\\SEM[p]*").join(' '), "sem[p]onto");
    EXPECT_EQ(Caminhos::pastas("F:\\Vessora\\IBGE").join(' '), "2024");
}

TEST_F(Arquivos, texto)
{
    const QString caminho = "C:\\Vessora\\log.txt";
    {
        clsArquivoTexto f(caminho, clsArquivoTexto::Cria);
        f.linha("José “Zé” – 5 €");
        f.texto("日");
        EXPECT_TRUE(f.fecha());
    }
    EXPECT_EQ(bytes(caminho), "Jos\xe9 \x93Z\xe9\x94 \x96 5 \x80\r\n?");
    {
        clsArquivoTexto f(caminho, clsArquivoTexto::Cria); // cut off: the old file stays
        f.linha("meio");
    }
    clsArquivoTexto mais(caminho, clsArquivoTexto::Acrescenta);
    mais.texto("\n\nfim\r");
    EXPECT_TRUE(mais.fecha());

    clsArquivoTexto f(caminho, clsArquivoTexto::Le);
    QStringList linhas;
    while (const auto linha = f.leLinha()) linhas << *linha;
    EXPECT_EQ(linhas.join('|'), "José “Zé” – 5 €|?||fim");

    EXPECT_FALSE(clsArquivoTexto("C:\\nada\\a.txt", clsArquivoTexto::Cria).fecha());
    EXPECT_FALSE(clsArquivoTexto("LPT1", clsArquivoTexto::Cria).aberto()); // no printer: no file in its place
    EXPECT_EQ(escapaXml("a\vb\x01\tç\uFFFF"), "a b \tç ");
    EXPECT_EQ(escapaXml("<D'Ávila & \"Cia\">"), "&lt;D'Ávila &amp; &quot;Cia&quot;&gt;");
}

TEST_F(Arquivos, ajustes)
{
    EXPECT_EQ(Ajustes::le("Programas/Editor"), "soffice"); // as delivered
    QFile digitado(Caminhos::nativo("C:\\Vessora\\RegistroCivil\\Vessora.ini"));
    ASSERT_TRUE(digitado.open(QIODevice::WriteOnly));
    digitado.write("[Programas]\r\nOutro=a\r\nEditor = b\r\n[Portas]\r\nEditor=c\r\n");
    digitado.close();
    for (const char *caminho : {"C:\\Vessora\\velho", "C:\\Vessora\\novo, ou não; \"x\""}) {
        EXPECT_TRUE(Ajustes::grava("Programas/Editor", caminho));
        EXPECT_EQ(Ajustes::le("Programas/Editor"), caminho);
    }
    EXPECT_TRUE(Ajustes::grava("Config/Assina", "1"));
    EXPECT_EQ(Ajustes::le("Programas/Outro") + Ajustes::le("Portas/Editor") + Ajustes::le("Config/Assina"), "ac1");
    EXPECT_EQ(Ajustes::le("Config/Nenhum", "Error"), "Error");
    ASSERT_TRUE(digitado.open(QIODevice::ReadOnly));
    EXPECT_EQ(digitado.readAll().count('\n'), 7); // three groups and four values, each once
    qputenv("VESSORA_INTRANET", "chave");
    EXPECT_EQ(Ajustes::segredo("Intranet"), "chave");
    qunsetenv("VESSORA_INTRANET");
}
