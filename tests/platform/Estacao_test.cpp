#include "escritorio.h"
#include "platform/Ajustes.h"
#include "platform/Caminhos.h"
#include "platform/Estacao.h"
#include "platform/clsArquivoTexto.h"
#include "platform/clsBibliotecaFiscal.h"
#include "platform/modAddZip.h"
#include <QLockFile>
#include <QProcess>

class Servicos : public Escritorio {
protected:
    static void cria(const QString &caminho)
    {
        clsArquivoTexto f(caminho, clsArquivoTexto::Cria);
        f.linha("x");
        EXPECT_TRUE(f.fecha());
    }
};

TEST_F(Servicos, editor)
{
    const QString raiz = qEnvironmentVariable("VESSORA_UNIDADES"), pasta = "C:\\Vessora\\RegistroCivil",
                  termo = pasta + "\\tmp1.rtf";
    Estacao::abreNoEditor(pasta, false, termo, "F:\\modelo.rtf");
    cria(pasta + "\\editor.exe");
    Estacao::abreNoEditor(pasta + '\\', false, termo, "F:\\modelo.rtf");
    Estacao::abreNoEditor(pasta, true);
    const QString aqui = raiz + "/c/Vessora/RegistroCivil/";
    EXPECT_EQ(iniciados.join('\n'),
              "soffice " + aqui + "tmp1.rtf\n" + aqui + "editor.exe " + aqui + "tmp1.rtf " + raiz + "/f/modelo.rtf\nsoffice");
}

TEST_F(Servicos, umaCopiaPorEstacao)
{
    auto primeira = Estacao::unicaCopia();
    EXPECT_TRUE(primeira);
    EXPECT_FALSE(Estacao::unicaCopia());
    primeira.reset();
    EXPECT_TRUE(Estacao::unicaCopia());
}

TEST_F(Servicos, compactaSemPastasNemOProprioArquivo)
{
    const QString pasta = "C:\\Vessora\\IBGE\\", zip = pasta + "CARTINF.ZIP";
    Caminhos::criaPasta(pasta);
    EXPECT_FALSE(modAddZip::CompactaArquivos(zip, pasta + "*.*"));
    cria(pasta + "CARTINF01.txt");
    cria(pasta + "CONTROLE.SIS");
    cria(zip); // of an earlier run
    EXPECT_TRUE(modAddZip::CompactaArquivos(zip, pasta + "*.*"));

    QProcess lista;
    lista.start("/usr/bin/python3",
                {"-c", "import sys, zipfile; print(*zipfile.ZipFile(sys.argv[1]).namelist())", Caminhos::nativo(zip)});
    lista.waitForFinished();
    EXPECT_EQ(QString(lista.readAll()).trimmed(), "CARTINF01.txt CONTROLE.SIS");
}

TEST_F(Servicos, impressoraFiscal)
{
    const QString log = "C:\\Vessora\\fiscal.txt";
    qputenv("BEMAFI32_LOG", Caminhos::nativo(log).toUtf8());
    EXPECT_EQ(clsBibliotecaFiscal().chama("AbreCupomMFD", " ", "JOÃO", " "), 0); // no such library on this workstation

    Ajustes::grava("Fiscal/Biblioteca", QCoreApplication::applicationDirPath() + "/libfiscalDeTeste");
    clsBibliotecaFiscal fiscal;
    EXPECT_EQ(fiscal.chama("AbreCupomMFD", " ", QString("JOÃO"), " "), 1);
    EXPECT_EQ(fiscal.chama("Desconhecida"), 0);
    EXPECT_EQ(fiscal.estado().st1, 64);
    EXPECT_EQ(clsArquivoTexto(log, clsArquivoTexto::Le).leLinha(), "Abre| |JOÃO| |");
}
