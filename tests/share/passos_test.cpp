#include "platform/vfsBanco.h"
#include "platform/vfsServidor.h"
#include <chrono>
#include <csignal>
#include <fcntl.h>
#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <poll.h>
#include <sqlite3.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

// The dangerous moments between two workstations, put in order by hand: load alone meets them too seldom. Like estacoes_test.cpp
// these run in the guest that tests/share/run boots.

using std::string, std::to_string;
using namespace std::chrono_literals;

namespace {

/// A workstation: a process that runs one statement after the other, and stops where it is told until it may go on.
class Posto {
public:
    Posto(const string &montagem, const string &pasta)
    {
        int pontas[2];
        socketpair(AF_UNIX, SOCK_SEQPACKET, 0, pontas);
        m_processo = fork();
        if (!m_processo) trabalha(pontas[1], montagem + pasta);
        m_linha = pontas[0];
        close(pontas[1]);
        EXPECT_EQ(pede("abre"), "ok");
    }
    ~Posto() { morre(); }
    Posto(const Posto &) = delete;

    void morre()
    {
        if (!m_processo) return;
        kill(m_processo, SIGKILL);
        waitpid(m_processo, nullptr, 0);
        close(m_linha);
        m_processo = 0;
    }

    /// The answer to a statement: its value, "ok", "error 778", or "parado" when it reached the place where it stops.
    string pede(const string &sql)
    {
        comeca(sql);
        return resposta();
    }
    void comeca(const string &sql) { send(m_linha, sql.c_str(), sql.size() + 1, 0); }
    string resposta(std::chrono::milliseconds prazo = 5min)
    {
        pollfd espera = {m_linha, POLLIN, 0};
        return poll(&espera, 1, int(prazo.count())) ? ouve(m_linha) : "";
    }
    /// "3": at its third write or removal. "antes -mj": before it removes such a file. "depois FI.MDB-journal": just after.
    void para(const string &onde) { EXPECT_EQ(pede("para " + onde), "ok"); }
    string segue(const string &ateOnde = "") { return pede(ateOnde); }

private:
    static string ouve(int linha)
    {
        char texto[2000] = "";
        return recv(linha, texto, sizeof texto, 0) > 0 ? texto : "morto";
    }
    static void diz(const string &texto) { send(s_linha, texto.c_str(), texto.size() + 1, 0); }

    static void passa(const string &lugar)
    {
        const bool aqui = s_escritas ? !--s_escritas
                                     : !s_onde.empty() && lugar.starts_with(s_onde.substr(0, s_onde.find(' '))) &&
                                           lugar.find(s_onde.substr(s_onde.find(' ') + 1)) != string::npos;
        if (!aqui) return;
        diz("parado");
        s_onde = ouve(s_linha);
    }
    static ssize_t escreve(int arquivo, const void *dados, size_t tamanho, off_t onde)
    {
        constexpr size_t pagina = 4096; // other writes go to journals, which nobody reads yet
        if (tamanho == pagina && onde % off_t(pagina) == 0) passa("escreve");
        return pwrite(arquivo, dados, tamanho, onde);
    }
    static int apaga(const char *nome)
    {
        passa(string("antes ") + nome);
        const int rc = unlink(nome);
        const int motivo = errno;
        passa(string("depois ") + nome);
        errno = motivo;
        return rc;
    }

    [[noreturn]] static void trabalha(int linha, const string &pasta)
    {
        s_linha = linha;
        vfsBanco::pastaRede = pasta;
        sqlite3_vfs *sistema = sqlite3_vfs_find("unix");
        for (const char *nome : {"pwrite", "pwrite64"}) sistema->xSetSystemCall(sistema, nome, sqlite3_syscall_ptr(escreve));
        sistema->xSetSystemCall(sistema, "unlink", sqlite3_syscall_ptr(apaga));
        sqlite3 *db = nullptr;
        for (string pedido = ouve(linha); pedido != "morto"; pedido = ouve(linha)) {
            if (pedido.starts_with("para ")) {
                s_onde = pedido.substr(5);
                s_escritas = isdigit(s_onde[0]) ? stoi(s_onde) : 0;
                diz("ok");
                continue;
            }
            if (pedido == "abre") {
                sqlite3_close(db);
                vfsBanco::abre("/@banco/RC.MDB", &db, SQLITE_OPEN_READWRITE);
                sqlite3_busy_timeout(db, 60000);
                pedido = "ATTACH '/@banco/FI.MDB' AS fi";
            }
            diz(roda(db, pedido));
        }
        _exit(0);
    }
    static string roda(sqlite3 *db, const string &sql)
    {
        string valor;
        const auto le = [](void *valor, int, char **colunas, char **) {
            *static_cast<string *>(valor) += colunas[0] ? colunas[0] : "";
            return 0;
        };
        if (!sqlite3_exec(db, sql.c_str(), le, &valor, nullptr)) return valor.empty() ? "ok" : valor;
        const string erro = "error " + to_string(sqlite3_extended_errcode(db));
        sqlite3_exec(db, "ROLLBACK", nullptr, nullptr, nullptr);
        return erro;
    }

    static inline int s_linha, s_escritas;
    static inline string s_onde;
    pid_t m_processo = 0;
    int m_linha = -1;
};

/// Adds to both databases, where all rows hold the same number.
string soma(int quanto)
{
    const string mais = " SET v = v + " + to_string(quanto) + "; ";
    return "BEGIN; UPDATE r" + mais + "UPDATE f" + mais;
}
const char *const olha = "SELECT group_concat(DISTINCT v) FROM (SELECT v FROM r UNION ALL SELECT v FROM f)"; // two values: torn

class Passos : public testing::Test {
protected:
    Passos()
    {
        std::filesystem::create_directory(srv + pasta);
        for (const char *banco : {"RC.MDB", "FI.MDB"}) {
            sqlite3 *db;
            vfsBanco::abre(srv + pasta + '/' + banco, &db, SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE);
            const string tabela = *banco == 'R' ? "r" : "f", umaPorPagina = ", (1000, zeroblob(3000))";
            const string sql =
                "CREATE TABLE " + tabela + "(v, p); INSERT INTO " + tabela + " VALUES (1000, zeroblob(3000))" + umaPorPagina;
            EXPECT_EQ(sqlite3_exec(db, sql.c_str(), nullptr, nullptr, nullptr), SQLITE_OK);
            sqlite3_close(db);
        }
    }
    ~Passos() override { std::filesystem::remove_all(srv + pasta); }

    /// For each write of a commit, or some of them in the short form.
    static void aCadaEscrita(const std::function<bool(int)> &passo)
    {
        const bool curto = getenv("CURTO");
        for (int n = curto ? 2 : 1; !HasFailure(); n += curto ? 5 : 1) {
            SCOPED_TRACE("write " + to_string(n));
            if (!passo(n)) return;
        }
    }

    void confere(int confirmado, bool incerto) // what was not confirmed, a 1, may be there or not
    {
        Posto outro("/mnt/c", pasta);
        const string fim = outro.pede(olha);
        EXPECT_TRUE(fim == to_string(confirmado) || (incerto && fim == to_string(confirmado + 1)))
            << fim << " for " << confirmado;
        m_valor = atoi(fim.c_str());
    }

    /// A loses its connection, and with it its locks. An NFS server gives them to others when it has not heard of A for a while.
    static void perdeConexao()
    {
        EXPECT_EQ(
            system(nfs ? "ip link set cabo_a down; sleep 25; ip link set cabo_a up" : "servidor solta a; ip link set cabo_a up"),
            0);
    }

    static inline const bool nfs = string(getenv("TIPO") ? getenv("TIPO") : "") == "nfs";
    const string srv = "/mnt/srv",
                 pasta = "/passos" + to_string(getpid()) + '_' + to_string(++s_testes); // the clients remember a folder, too
    static inline int s_testes;
    int m_valor = 1000;
};
} // namespace

/// B has just seen that there is no journal; then A dies, and B reads and stores at once.
TEST_F(Passos, morteEmCadaEscrita)
{
    aCadaEscrita([this](int n) {
        Posto a("/mnt/a", pasta), b("/mnt/b", pasta);
        a.para(to_string(n));
        b.pede(olha);
        const bool inteira = a.pede(soma(1) + "COMMIT") == "ok";
        a.morre();
        const string visto = b.pede(olha);
        EXPECT_TRUE(visto == to_string(m_valor + inteira) || visto == to_string(m_valor + 1)) << visto;
        EXPECT_EQ(b.pede(soma(100) + "COMMIT"), "ok");
        confere(m_valor + 100 + inteira, !inteira);
        return !inteira;
    });
}

/// What the clients remember of a file must not stand in the way of what the server knows, not even for a moment.
TEST_F(Passos, oQueOServidorSabeValeNaHora)
{
    const string diario = pasta + "/RC.MDB-journal";
    EXPECT_EQ(vfsServidor::procura("/mnt/b" + diario), vfsServidor::Nao);
    std::ofstream(srv + diario) << "x";
    EXPECT_EQ(vfsServidor::procura("/mnt/b" + diario), vfsServidor::ComDados);
    std::filesystem::remove(srv + diario);

    Posto a("/mnt/a", pasta), b("/mnt/b", pasta);
    for (int i = 0; i < 5; ++i) { // each time the database has grown since B looked
        b.pede(olha);
        EXPECT_EQ(a.pede("INSERT INTO r SELECT v, p FROM r"), "ok");
        EXPECT_EQ(b.pede("SELECT count(p) FROM r"), to_string(4 << i));
    }
}

/// A third workstation looks at a dead one's lock just when B does.
TEST_F(Passos, doisOlhamATravaDeUmMorto)
{
    if (nfs) GTEST_SKIP() << "only the SMB client takes a lock to look at it";
    Posto a("/mnt/a", pasta), b("/mnt/b", pasta);
    a.para("3");
    EXPECT_EQ(a.pede(soma(1) + "COMMIT"), "parado");
    a.morre();
    const int terceiro = open(("/mnt/c" + pasta + "/RC.MDB").c_str(), O_RDWR);
    struct flock pergunta = {F_RDLCK, SEEK_SET, 0x40000001, 1, 0}; // as the SMB client asks for it
    EXPECT_EQ(fcntl(terceiro, F_SETLK, &pergunta), 0);
    EXPECT_EQ(b.pede(olha), "1000");
    close(terceiro);
}

/// Two workstations undo the same dead commit, each in another database. Neither may take it for a fault that the other one has
/// removed the list of journals.
TEST_F(Passos, doisDesfazemAMesmaGravacao)
{
    for (const char *ateOnde : {"", "antes -mj"}) {
        Posto a("/mnt/a", pasta), b("/mnt/b", pasta), c("/mnt/c", pasta);
        a.para("antes -mj");
        EXPECT_EQ(a.pede(soma(1) + "COMMIT"), "parado");
        a.morre();
        b.para("depois RC.MDB-journal");
        c.para("depois FI.MDB-journal");
        EXPECT_EQ(b.pede("SELECT max(v) FROM r"), "parado");
        EXPECT_EQ(c.pede("SELECT max(v) FROM f"), "parado");
        if (*ateOnde) {
            EXPECT_EQ(b.segue(ateOnde), "parado");
        }
        EXPECT_EQ(c.segue(), "1000");
        EXPECT_EQ(b.segue(), "1000");
    }
}

/// A loses its connection at a write, which may be under way; B takes over, and A goes on.
TEST_F(Passos, conexaoPerdidaEmCadaEscrita)
{
    for (const bool emCurso : {false, true})
        aCadaEscrita([&, this](int n) {
            Posto a("/mnt/a", pasta), b("/mnt/b", pasta);
            a.para(to_string(n));
            a.comeca(soma(1) + "COMMIT");
            if (a.resposta() == "ok") {
                ++m_valor;
                return false;
            }
            if (emCurso) {
                EXPECT_EQ(system("ip link set cabo_a down"), 0);
                a.comeca("");
                std::this_thread::sleep_for(300ms);
            }
            perdeConexao();
            b.comeca(soma(100) + "COMMIT");
            const string rapida = b.resposta(2s);
            if (!emCurso) a.comeca("");
            const bool gravou = a.resposta() == "ok";
            EXPECT_EQ(rapida.empty() ? b.resposta() : rapida, "ok");
            EXPECT_EQ(a.pede("abre"), "ok");
            EXPECT_EQ(a.pede(soma(10) + "COMMIT"), "ok");
            confere(m_valor + 110 + gravou, !gravou);
            return true;
        });
}

/// A was alone with the databases, so that its client has kept pages and locks to itself.
TEST_F(Passos, conexaoPerdidaEntreDuasGravacoes)
{
    for (const bool naTransacao : {false, true}) {
        Posto a("/mnt/a", pasta);
        EXPECT_EQ(a.pede(olha), to_string(m_valor));
        if (naTransacao) a.pede(soma(1));
        perdeConexao();
        Posto b("/mnt/b", pasta);
        b.comeca(soma(100) + "COMMIT");
        const string antesDeA = b.resposta(20s); // none: the NFS server has kept A's locks for it, and B waits
        const bool gravou = a.pede(naTransacao ? "COMMIT" : soma(1) + "COMMIT") == "ok";
        EXPECT_FALSE(gravou && naTransacao && !antesDeA.empty());
        EXPECT_EQ(antesDeA.empty() ? b.resposta() : antesDeA, "ok");
        EXPECT_EQ(a.pede("abre"), "ok");
        EXPECT_EQ(a.pede(soma(10) + "COMMIT"), "ok");
        confere(m_valor + 110 + gravou, false);
    }
}

/// Somebody puts a copy in the place of the databases, on the server itself.
TEST_F(Passos, copiaRestauradaNoServidor)
{
    Posto a("/mnt/a", pasta);
    EXPECT_EQ(a.pede(soma(1) + "COMMIT"), "ok");
    for (const char *banco : {"/RC.MDB", "/FI.MDB"}) {
        const string nome = srv + pasta + banco;
        std::filesystem::copy_file(nome, nome + ".copia");
        std::filesystem::rename(nome + ".copia", nome);
    }
    std::this_thread::sleep_for(1500ms);
    EXPECT_TRUE(a.pede(soma(10) + "COMMIT").starts_with("error"));
    EXPECT_EQ(a.pede("abre"), "ok");
    EXPECT_EQ(a.pede(soma(10) + "COMMIT"), "ok");
    confere(1011, false);
}
