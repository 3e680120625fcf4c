#include "Pane.h"
#include "escritorio.h"
#include "platform/Caminhos.h"
#include "platform/frmTentaConectarNoBanco.h"
#include "platform/vfsBanco.h"
#include <QDir>
#include <fcntl.h>
#include <sys/syscall.h>
#include <sys/vfs.h>

/// The folder of the databases passes for an SMB share.
static bool passaPorSmb;
extern "C" int statfs(const char *pasta, struct statfs *s) noexcept
{
    const int rc = int(syscall(SYS_statfs, pasta, s));
    if (passaPorSmb && strstr(pasta, "BancoDeDados")) s->f_type = 0xFE534D42;
    return rc;
}

namespace {
class Queda : public Escritorio {
protected:
    Queda() { le("UPDATE NA_SISTEMA SET nu_registro = 1"); }

    /// One more in the counter of births, in a transaction on the given databases.
    static bool conta(std::initializer_list<Banco> bancos = {Banco::NA, Banco::FI})
    {
        clsTransacao t(bancos);
        clsBaseRc(Banco::NA).ExeCommand("UPDATE NA_SISTEMA SET nu_registro = nu_registro + 1");
        if (bancos.size() > 1) clsBaseRc(Banco::FI).ExeCommand("UPDATE CONTADOR SET id_cadavb = random()");
        return t.grava();
    }
    int contador() { return le("SELECT nu_registro FROM NA_SISTEMA").toInt(); }
    void some() const { QDir().rename(pasta, pasta + ".longe"); }
    void volta() const { QDir().rename(pasta + ".longe", pasta); }
    void tentaEmVao()
    {
        atende<frmTentaConectarNoBanco>([](auto &f) { QTRY_VERIFY(f.isHidden()); });
    }
    const QString pasta = Caminhos::nativo(pastaDosBancos(Banco::RC));
};

/// The deletion of a journal is the moment of the commit. This one fails once, before or after it took effect.
struct Apaga {
    static inline bool feito;
    static void usa(sqlite3_syscall_ptr chamada)
    {
        sqlite3_vfs *sistema = sqlite3_vfs_find(nullptr);
        sistema->xSetSystemCall(sistema, "unlink", chamada);
    }
    static int falha(const char *arquivo)
    {
        usa(nullptr);
        if (feito) unlink(arquivo);
        errno = EIO;
        return -1;
    }
};

struct frmLeitora : clsJanela {
    frmLeitora() : clsJanela("frmLeitora", "") {}
    void aoCarregar() override { clsBaseRc(Banco::NA).Executa("SELECT * FROM NA_PAIS"); }
};
} // namespace

TEST_F(Queda, commitSemRespostaEConferido)
{
    for (const bool feito : {true, false})
        for (const bool doisBancos : {true, false}) {
            SCOPED_TRACE(testing::Message() << feito << doisBancos);
            const int antes = contador();
            Apaga::feito = feito;
            Apaga::usa(reinterpret_cast<sqlite3_syscall_ptr>(Apaga::falha));
            if (!feito) espera(Pane::aviso(queda::nadaGravado));
            EXPECT_EQ(doisBancos ? conta() : conta({Banco::NA}), feito);
            EXPECT_EQ(contador(), antes + feito);
        }
}

/// What dead workstations have left goes at the next start; the list of a commit that is under way stays until that has ended.
TEST_F(Queda, listasDeDiariosSaoRecolhidas)
{
    const QString sobra = pasta + "/RC.MDB-mj0F12AC912";
    const auto cria = [&] { return QFile(sobra).open(QIODevice::WriteOnly); };
    ASSERT_TRUE(cria());
    queda::recolheListasDeDiarios();
    EXPECT_FALSE(QFile::exists(sobra));

    ASSERT_TRUE(cria());
    int pronto[2];
    ASSERT_EQ(pipe(pronto), 0);
    char c = 0;
    const pid_t outra = estacao([&] {
        const clsTransacao t({Banco::NA, Banco::FI});
        const bool avisou = write(pronto[1], &c, 1) == 1;
        usleep(300000);
        return avisou && QFile::exists(sobra);
    });
    ASSERT_EQ(read(pronto[0], &c, 1), 1);
    queda::recolheListasDeDiarios();
    EXPECT_FALSE(QFile::exists(sobra));
    EXPECT_EQ(fim(outra), 0);
}

TEST_F(Queda, semPoderConferirOEscreventeConfere)
{
    {
        const Pane outraGravou("COMMIT", Pane::NaResposta, [] { executaNoBanco(int(Banco::NA), "PRAGMA application_id = -7"); });
        espera(Pane::aviso(queda::naoSeSabe));
        EXPECT_FALSE(conta());
    }
    {
        const Pane semTransacao("UPDATE");
        espera(Pane::aviso(queda::naoSeSabe));
        le("UPDATE NA_SISTEMA SET nu_livro = 1");
    }
    const Pane redeFora("COMMIT", Pane::NaResposta, [this] { some(); });
    tentaEmVao();
    espera(Pane::aviso(queda::naoSeSabe));
    EXPECT_FALSE(conta());
    volta();
    EXPECT_EQ(contador(), 3);
}

TEST_F(Queda, pastaRestauradaDeUmaCopia)
{
    const auto restaura = [this] {
        some();
        QDir().mkdir(pasta);
        for (const QFileInfo &banco : QDir(pasta + ".longe").entryInfoList(QDir::Files))
            QFile::copy(banco.filePath(), pasta + '/' + banco.fileName());
        QDir(pasta + ".longe").removeRecursively();
        executaNoBanco(int(Banco::NA), "UPDATE NA_SISTEMA SET nu_registro = 50"); // by another workstation
    };
    restaura();
    EXPECT_EQ(contador(), 50);
    restaura();
    EXPECT_TRUE(conta());
    EXPECT_EQ(contador(), 51);
}

TEST_F(Queda, bancoQueFaltouEAnexadoDepois)
{
    for (const bool emTransacao : {true, false}) {
        abrePastas("", "");
        QFile::rename(pasta + "/NA.MDB", pasta + "/longe");
        le("SELECT 1");
        QFile::rename(pasta + "/longe", pasta + "/NA.MDB");
        EXPECT_TRUE(!emTransacao || conta());
        EXPECT_EQ(contador(), 2); // through the view on another database
    }
}

/// The file that tells of the connection fails from now on, as it does on a real share.
static void perdeConexao()
{
    const int nada = open("/dev/null", O_RDWR);
    for (const QFileInfo &aberto : QDir("/proc/self/fd").entryInfoList(QDir::Files | QDir::System))
        if (aberto.symLinkTarget().contains("/sessao-")) dup2(nada, aberto.fileName().toInt());
    close(nada);
    EXPECT_TRUE(vfsBanco::conexaoPerdida());
}

TEST_F(Queda, depoisDaConexaoPerdidaTudoAbreDeNovo)
{
    const QScopeGuard discoProprio([] { passaPorSmb = false; });
    passaPorSmb = true;
    abrePastas("", "");
    QFile::rename(pasta + "/NA.MDB", pasta + "/longe");
    le("SELECT 1");
    QFile::rename(pasta + "/longe", pasta + "/NA.MDB");
    perdeConexao();
    EXPECT_NE(falhaDoBanco(int(Banco::NA)), "");
    EXPECT_EQ(falhaDoBanco(int(Banco::NA)), "") << "the second try opens all anew";

    espera(Pane::aviso(queda::nadaGravado)); // and not what the exception says
    rotina([] {
        const clsTransacao t({Banco::NA});
        perdeConexao();
        throw std::runtime_error("O registro já existe.");
    });
    EXPECT_TRUE(conta());
}

TEST_F(Queda, aPrimeiraFalhaTerminaAAcao)
{
    some();
    tentaEmVao();
    espera(QString(Pane::aviso(queda::semLeitura)).replace('\n', "\nR:\\Vessora\\BancoDeDados\\RC.MDB: "));
    rotina([this] {
        EXPECT_EQ(contador(), 0);
        volta(); // too late for this action: what it would store rests on a failed read
        EXPECT_FALSE(conta());
        mensagem("Registro não encontrado!!");
        pergunta("Continua?");
        ADD_FAILURE() << "went on with an answer that nobody gave";
    });
    EXPECT_EQ(contador(), 1);
}

TEST_F(Queda, depoisDeGravarNinguemDizQueNadaFoiGravado)
{
    espera(Pane::aviso(queda::parteGravada));
    rotina([] {
        EXPECT_TRUE(conta());
        const Pane pane("COMMIT");
        EXPECT_FALSE(conta());
    });
}

TEST_F(Queda, janelaMalCarregadaNaoAbreNemFica)
{
    const Pane pane("FROM NA_PAIS");
    espera(Pane::aviso(queda::semLeitura));
    rotina([] { janela<frmLeitora>()->mostraModal(); });
    EXPECT_FALSE(carregada<frmLeitora>());
}
