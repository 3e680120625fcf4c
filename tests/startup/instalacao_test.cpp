#include "core/Senhas.h"
#include "escritorio.h"
#include "startup/frmInstalacao.h"
#include "startup/instalacao.h"
#include <QDir>
#include <QProcess>
#include <csignal>
#include <sys/syscall.h>
#include <sys/wait.h>
#include <unistd.h>

/// A workstation as it comes, with an empty drive F. The fixture's own office is gone.
class PrimeiroUso : public Escritorio {
protected:
    PrimeiroUso()
    {
        QDir(raiz + "/r").removeRecursively();
        QDir(raiz).mkpath("f/Vessora/BancoDeDados");
        outraMaquina();
    }
    void outraMaquina()
    {
        QDir(raiz + "/c").removeRecursively();
        abreJanela();
    }
    void abreJanela()
    {
        janelas.clear();
        abrePastas("", "");
        f = janela<frmInstalacao>();
        mostra(f.get());
    }
    const QString raiz = qEnvironmentVariable("VESSORA_UNIDADES");
    std::shared_ptr<frmInstalacao> f;
};

TEST_F(PrimeiroUso, criaOCartorioEOutroComputadorEntraNele)
{
    f->cmbUnidade->setIndice(1);
    fotografa(f.get(), "frmInstalacao-novo");
    espera("Informe o nome do cartório.");
    f->cmdConfirma->click();
    for (const char *texto : {"Registro Civil D'Oeste ", "Ana", "vitoria", "123456", "cartorio2026", "Cartorio2026"}) {
        digita(texto);
        QWidget *lista = QApplication::activePopupWidget(); // of cities
        QTest::keyClick(lista ? lista : QApplication::focusWidget(), Qt::Key_Return);
    }
    EXPECT_EQ(f->txtCidade->texto(), "Vitória-ES");
    espera("As duas senhas são diferentes. Digite-as de novo.");
    f->cmdConfirma->click();
    digita("cartorio2026");
    tecla(Qt::Key_Return);
    digita("cartorio2026");
    tecla(Qt::Key_Return);
    espera("O cartório está criado. Entre com o usuário ADMIN e a senha que você escolheu.\n\n"
           "Faltam os preços de 66 atos. Confira todos em \"Atos\" antes de cobrar.");
    tecla(Qt::Key_Return);
    EXPECT_TRUE(f->isHidden() && Instalacao::feita());

    outraMaquina();
    EXPECT_FALSE(Instalacao::feita());
    tecla(Qt::Key_Return);
    EXPECT_TRUE(f->isHidden() && Instalacao::feita());
    EXPECT_EQ(le("SELECT no_cartorio, no_cidade, no_estado, RC_USUARIO.VERSAO_BANCO FROM SISTEMA_CONFIG, RC_USUARIO"),
              "Registro Civil D´Oeste|Vitória|ES|20");
    EXPECT_TRUE(Senhas::confere("cartorio2026", le("SELECT cd_senha FROM SISTEMA_USUARIO")));

    const QString recusa = Instalacao::criaCartorio('G', {"Cartório Silva", "Ana", "Colatina", "123456", "segredo"});
    EXPECT_EQ(recusa, "Este computador já trabalha com um cartório. O arquivo LetraRede.txt diz em que unidade.");
    EXPECT_FALSE(QDir(raiz + "/g").exists());
}

/// The exit code of the program without a window, and what it says.
static QString instala(const QStringList &opcoes)
{
    QProcess programa;
    programa.start(QCoreApplication::applicationDirPath() + "/vessora", QStringList("--instala") + opcoes);
    programa.waitForFinished();
    return QString::number(programa.exitCode()) + ' ' + programa.readAllStandardOutput();
}

TEST_F(PrimeiroUso, instalaSemJanela)
{
    const QStringList cartorio{"--unidade=F", "--nome=1º Ofício", "--titular=Ana Silva", "--cidade=Colatina", "--cns=123456"};
    EXPECT_TRUE(instala({"--unidade=F"}).startsWith("1 Na unidade F: não há cartório.\n\nEntra no cartório"));
    EXPECT_TRUE(instala(cartorio).startsWith("1 Escolha a senha do administrador.\n"));
    qputenv("VESSORA_SENHA", "segredo");
    EXPECT_EQ(instala(cartorio), "0 Faltam os preços de 66 atos. Confira todos em \"Atos\" antes de cobrar.\n");
    qunsetenv("VESSORA_SENHA");
    outraMaquina();
    EXPECT_EQ(instala({"--unidade=F"}), "0 Pronto.\n");
    EXPECT_EQ(le("SELECT no_cartorio, no_cidade FROM SISTEMA_CONFIG"), "1º Ofício|Colatina");
    EXPECT_TRUE(Senhas::confere("segredo", le("SELECT cd_senha FROM SISTEMA_USUARIO")));
}

// The power goes off just before a file whose name holds this text disappears or gets its place.
static const char *morreEm;
static void passo(const char *arquivo)
{
    if (morreEm && strstr(arquivo, morreEm)) raise(SIGKILL);
}
extern "C" int unlink(const char *arquivo) noexcept
{
    passo(arquivo);
    return int(syscall(SYS_unlink, arquivo));
}
extern "C" int renameat2(int a, const char *de, int b, const char *para, unsigned modo) noexcept
{
    passo(de);
    return int(syscall(SYS_renameat2, a, de, b, para, modo));
}

TEST_F(PrimeiroUso, cortadaNoMeioTerminaOuRecomeca)
{
    abrePastas("", "");
    for (const char *fim : {"CA.MDB.novo-journal", "OB.MDB-journal", "pronto/FI.MDB", "pronto/RC.MDB", "TMP.MDB.novo", ""}) {
        const pid_t filho = fork();
        if (!filho) {
            morreEm = *fim ? fim : nullptr;
            const bool pronto = !Instalacao::situacao('F').cartorio.isEmpty();
            const QString erro = pronto
                                     ? Instalacao::entraNoCartorio('F')
                                     : Instalacao::criaCartorio('F', {"Cartório Silva", "Ana", "Colatina", "123456", "segredo"});
            _exit(erro.isEmpty() ? 0 : 1);
        }
        int estado = 0;
        waitpid(filho, &estado, 0);
        EXPECT_EQ(estado, *fim ? SIGKILL : 0) << fim;
        EXPECT_EQ(Instalacao::feita(), !*fim);
    }
    EXPECT_EQ(QDir(raiz + "/f/Vessora/BancoDeDados").entryList(QDir::AllEntries | QDir::NoDotAndDotDot).join(' '),
              "CA.MDB DLIVROE.mdb FI.MDB Imagens LAVRATURA.MDB NA.MDB NOTAS.MDB OB.MDB RC.MDB");
    EXPECT_EQ(le("SELECT no_cartorio, nu_registro, (SELECT count(*) FROM SE_ATOS) FROM SISTEMA_CONFIG, NA_SISTEMA"),
              "Cartório Silva|1|110");
}

TEST_F(PrimeiroUso, naoTocaEmBancosQueEncontra)
{
    const struct {
        const char *arquivo, *conteudo, *problema;
    } casos[] = {
        {"NA.MDB", "", "Há bancos de dados nesta unidade, mas falta o RC.MDB. Recupere-o da cópia de segurança."},
        {"rc.mdb", "Standard Jet DB", "O RC.MDB desta unidade não é um banco de dados desta versão do Vessora."},
    };
    for (const auto &c : casos) {
        QFile banco(raiz + "/f/Vessora/BancoDeDados/" + c.arquivo);
        EXPECT_TRUE(banco.open(QIODevice::WriteOnly) && banco.write(c.conteudo) >= 0);
        banco.close();
        EXPECT_EQ(Instalacao::criaCartorio('F', {"Cartório Silva", "Ana", "Colatina", "123456", "segredo"}), c.problema);
        EXPECT_EQ(Instalacao::entraNoCartorio('F'), c.problema);
        EXPECT_EQ(banco.size(), strlen(c.conteudo));
        outraMaquina();
        EXPECT_EQ(f->cmbUnidade->currentIndex(), 1) << "drive C would become a second office";
    }
    EXPECT_FALSE(Instalacao::feita());

    EXPECT_EQ(Instalacao::criaCartorio('C', {"Cartório Silva", "Ana", "Colatina", "123456", "segredo"}), "");
    QFile::remove(raiz + "/c/Vessora/RegistroCivil/LetraRede.txt");
    abreJanela();
    EXPECT_EQ(f->cmbUnidade->currentIndex(), 1) << "the clerk would go on with what this computer had before the server";
}

TEST_F(Escritorio, primeirasLinhas)
{
    const std::pair<const char *, const char *> casos[] = {
        {"SELECT no_cidade, no_estado, cd_serventia, cd_caixa_postal, versao_banco, no_distrito FROM SISTEMA_CONFIG",
         "Vitória|ES|6000|cart123456|132|"},
        {"SELECT ID, cidade_cartorio, cd_caixa_postal, (SELECT cd_ult_cart FROM SISTEMA_CONFIG) FROM SISTEMA_CARTORIOS",
         "1|Vitória|cart123456|2"},
        {"SELECT p.na_incluinovo, p.ca_altera2via, u.dt_inclusao IS NULL FROM SISTEMA_USUARIO u JOIN SISTEMA_GRUPO USING "
         "(cd_grupo) "
         "JOIN SISTEMA_PERMISSOES p USING (cd_grupo) WHERE no_login = 'ADMIN'",
         "S|S|0"},
        {"SELECT nu_ato, ID_NOTA_XML, cd_grupo FROM CONTADOR, SE_CONTROLE", "113|0|1001"},
        {"SELECT count(*), count(DISTINCT no_cidade || cd_estado), total(no_cidade LIKE '%''%') FROM SISTEMA_CIDADE",
         "5570|5570|47"},
        {"SELECT no_cidade, NomeMunicipio, NomeUF, cd_munip, no_munip FROM SISTEMA_CIDADE JOIN SISTEMA_CIDADE_IBGE "
         "ON CodMunicCompleto = CODIGO JOIN OB_MUNIP_IBGE ON cd_munip = CODIGO / 10 WHERE CODIGO = 2510402",
         "Olho d´Água|Olho d`Água|Paraíba|251040|OLHODAGUA"},
        {"SELECT no_estado, CodigoUfIBGE, (SELECT count(*) FROM SISTEMA_ESTADO) FROM SISTEMA_ESTADO WHERE cd_estado = 'ES'",
         "Devezaro Rovuz|32|30"},
        {"SELECT count(*), max(cd_avb) FROM AV_TIPO", "17|17"},
    };
    for (const auto &[sql, linha] : casos) EXPECT_EQ(le(sql), linha);
    EXPECT_TRUE(Senhas::confere("segredo", le("SELECT cd_senha FROM SISTEMA_USUARIO")));
}
