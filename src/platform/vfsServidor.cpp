#include "vfsServidor.h"
#include "vfsBanco.h"
#include <algorithm>
#include <cerrno>
#include <chrono>
#include <climits>
#include <cstdarg>
#include <fcntl.h>
#include <filesystem>
#include <fstream>
#include <map>
#include <memory>
#include <sstream>
#include <sys/stat.h>
#include <sys/sysmacros.h>
#include <sys/vfs.h>
#include <thread>
#include <unistd.h>
#include <vector>

namespace vfsServidor {
using Relogio = std::chrono::steady_clock;
using namespace std::chrono_literals;

static sqlite3_vfs *sistema;
static Lugar emCurso; ///< of the file that SQLite's own VFS works on at this moment

struct Chamada {
    explicit Chamada(Lugar lugar) { emCurso = lugar; }
    ~Chamada() { emCurso = Local; }
    Chamada(const Chamada &) = delete;
};

// ---- What the server knows

static std::string pastaDe(const std::string &arquivo) { return arquivo.substr(0, arquivo.rfind('/')); }

static Lugar olhaPasta(const std::string &pasta)
{
    constexpr unsigned smb1 = 0xFF534D42, smb2 = 0xFE534D42, nfs = 0x6969;
    struct statfs s;
    if (statfs(pasta.c_str(), &s)) return Local;
    const auto tipo = unsigned(s.f_type);
    if (tipo == smb1 || tipo == smb2) return Smb;
    return tipo == nfs ? Nfs : Local;
}

static std::map<std::string, Lugar> pastas; // each look is a request

Lugar lugarDe(const std::string &arquivo)
{
    const std::string pasta = pastaDe(arquivo);
    const auto conhecida = pastas.find(pasta);
    return conhecida != pastas.end() ? conhecida->second : olhaPasta(pasta);
}

/// Both clients remember things about a file for a while. The flag makes them ask.
static bool pergunta(int pasta, const char *nome, int modo, struct statx &s)
{
    return !statx(pasta, nome, modo | AT_STATX_FORCE_SYNC, STATX_BASIC_STATS, &s);
}

/// They also remember that a file did not exist, and would overlook the journal that a dead workstation has left meanwhile.
static bool perguntaNome(const std::string &arquivo, struct statx &s)
{
    // The NFS client forgets it when it sees that the folder has changed, the SMB client when a look-up has no flags but these.
    if (lugarDe(arquivo) == Nfs) pergunta(AT_FDCWD, pastaDe(arquivo).c_str(), 0, s);
    return pergunta(AT_FDCWD, arquivo.c_str(), AT_SYMLINK_NOFOLLOW | AT_NO_AUTOMOUNT, s);
}

Resposta procura(const std::string &arquivo)
{
    struct statx s;
    if (perguntaNome(arquivo, s)) return s.stx_size ? ComDados : Vazio;
    return errno == ENOENT ? Nao : NaoSeSabe;
}

// ---- The system calls of SQLite's own VFS

/// The server cannot turn a read lock into a write lock or back: the old one goes first. SQLite holds the pending byte meanwhile,
/// so that nobody comes in between.
static int trocaTrava(int arquivo, const struct flock &nova)
{
    struct flock outra = nova;
    outra.l_type = F_UNLCK;
    if (fcntl(arquivo, F_SETLK, &outra)) {
        errno = EIO; // the server does not know our lock any more
        return -1;
    }
    if (!fcntl(arquivo, F_SETLK, &nova)) return 0;
    const int motivo = errno;
    outra.l_type = F_RDLCK;
    const bool comoAntes = nova.l_type == F_RDLCK || !fcntl(arquivo, F_SETLK, &outra);
    errno = comoAntes ? motivo : EIO;
    return -1;
}

static int nossoFcntl(int arquivo, int pedido, ...)
{
    constexpr off_t reservado = 0x40000001; // locked by who is going to write
    constexpr off_t leitores = 0x40000002;  // the range that readers lock, and a writer alone
    va_list resto;
    va_start(resto, pedido);
    auto *trava = va_arg(resto, struct flock *);
    va_end(resto);
    // The SMB client answers this question by taking the lock for a moment. Two who asked for a write lock would take each other
    // for a living writer, and a dead one's journal for his. It is so on the server's own disk, too: others reach it by SMB.
    if (pedido == F_GETLK && trava->l_start == reservado) trava->l_type = F_RDLCK;
    if (emCurso != Smb) return fcntl(arquivo, pedido, trava);
    if (pedido == F_SETLK && trava->l_type != F_UNLCK && trava->l_start == leitores) return trocaTrava(arquivo, *trava);
    return fcntl(arquivo, pedido, trava);
}

static int nossoOpen(const char *nome, int modo, int direitos)
{
    const int arquivo = open(nome, modo, direitos);
    // The client keeps a closed file open for a second, and so the name of a removed journal taken, unless it has seen a lock
    // call for the file. This one costs no request.
    struct flock nenhuma = {F_UNLCK, SEEK_SET, 0, 1, 0};
    if (arquivo >= 0 && emCurso == Smb) fcntl(arquivo, F_SETLK, &nenhuma);
    return arquivo;
}

static int nossoFstat(int arquivo, struct stat *s)
{
    if (emCurso == Local) return fstat(arquivo, s);
    struct statx agora; // a database that has grown looks damaged to whoever remembers its old size
    if (!pergunta(arquivo, "", AT_EMPTY_PATH, agora)) return -1;
    *s = {};
    s->st_dev = makedev(agora.stx_dev_major, agora.stx_dev_minor);
    s->st_ino = agora.stx_ino;
    s->st_mode = agora.stx_mode;
    s->st_nlink = agora.stx_nlink;
    s->st_uid = agora.stx_uid;
    s->st_gid = agora.stx_gid;
    s->st_size = off_t(agora.stx_size);
    s->st_blksize = agora.stx_blksize;
    return 0;
}

void prepara(sqlite3_vfs *vfs)
{
    sistema = vfs;
    sistema->xSetSystemCall(sistema, "fcntl", sqlite3_syscall_ptr(nossoFcntl));
    sistema->xSetSystemCall(sistema, "open", sqlite3_syscall_ptr(nossoOpen));
    sistema->xSetSystemCall(sistema, "fstat", sqlite3_syscall_ptr(nossoFstat));
}

// ---- A lost connection

/// After a lost connection the SMB client opens our files again when they are next read or written: without a word, and without
/// their locks, while another workstation may have taken them. For fsync it does not, so a file that is never read or written
/// fails there from then on. It is opened before the first database and closed after the last. Each workstation has one of its
/// own, which its user may write.
class Sessao {
public:
    static std::shared_ptr<Sessao> atual(const std::string &pasta)
    {
        auto sessao = s_atual.lock();
        if (!sessao) s_atual = sessao = std::make_shared<Sessao>(pasta);
        return sessao;
    }
    static bool atualViva() // for what has no open file
    {
        const auto sessao = s_atual.lock();
        return !sessao || sessao->viva(true);
    }

    static constexpr char prefixo[] = "sessao-";
    explicit Sessao(const std::string &pasta)
    {
        char computador[HOST_NAME_MAX + 1] = "";
        gethostname(computador, HOST_NAME_MAX);
        m_arquivo = nossoOpen((pasta + '/' + prefixo + computador).c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0666);
        m_perdida = m_arquivo < 0;
    }
    ~Sessao()
    {
        if (m_arquivo >= 0) close(m_arquivo);
    }
    Sessao(const Sessao &) = delete;

    bool viva(bool agora)
    {
        constexpr auto validade = 500ms;
        if (m_perdida || (!agora && Relogio::now() - m_vista < validade)) return !m_perdida;
        m_vista = Relogio::now();
        m_perdida = fsync(m_arquivo);
        return !m_perdida;
    }

private:
    static inline std::weak_ptr<Sessao> s_atual;
    int m_arquivo;
    bool m_perdida;
    Relogio::time_point m_vista;
};

/// Whose journal we undo may be alive and only have lost its connection. The write or removal that was under way is then sent
/// once more: it must arrive before we begin. One wait serves all databases of a commit.
static void esperaPedidoAtrasado(Lugar lugar)
{
    // Clients try to connect again every 3 seconds. On the server's own disk we work on also while its service is away: then a
    // client keeps the request for up to 10 seconds.
    const auto espera = lugar == Local ? 15s : 10s;
    static Relogio::time_point ultima;
    if (Relogio::now() - ultima < espera) return;
    std::this_thread::sleep_for(espera);
    ultima = Relogio::now();
}

/// Whether others work in this folder of our own disk by SMB.
static bool compartilhada(const std::string &pasta)
{
    std::error_code falha; // in place of an exception, which SQLite would not survive
    for (std::filesystem::directory_iterator arquivo(pasta, falha), fim; arquivo != fim; arquivo.increment(falha))
        if (arquivo->path().filename().string().starts_with(Sessao::prefixo)) return true;
    return false;
}

// ---- The methods of an open file

/// SQLite calls a file by the table of its methods. This one is the system's, some replaced, with what we know of the file
/// behind.
struct Arquivo : sqlite3_io_methods {
    const sqlite3_io_methods *sistema;
    Lugar lugar;
    std::string nome;
    std::shared_ptr<Sessao> sessao; ///< of the office's databases on SMB
    int trava = SQLITE_LOCK_NONE;
    bool gravado = false; ///< since it was locked
    ino_t numero = 0;     ///< by which the server knows the file
    Relogio::time_point comparado = {};

    bool vivo(bool agora) const { return !sessao || sessao->viva(agora); }
    bool trocado();
};
static Arquivo &nosso(sqlite3_file *f) { return *const_cast<Arquivo *>(static_cast<const Arquivo *>(f->pMethods)); }

/// The number of the file that bears this name on the server now; 0: not known. Asked for the name of an open file, the SMB
/// client answers from that file; another spelling reaches the server.
static ino_t numeroDoNome(std::string nome, Lugar lugar)
{
    if (lugar == Smb) nome.back() ^= 'a' ^ 'A';
    struct statx s;
    return perguntaNome(nome, s) ? s.stx_ino : 0;
}

bool Arquivo::trocado()
{
    constexpr auto validade = 1s;
    if (!numero || Relogio::now() - comparado < validade) return false;
    const ino_t agora = numeroDoNome(nome, lugar);
    if (agora && agora != numero) return true;
    comparado = Relogio::now();
    return false;
}

static int xClose(sqlite3_file *f)
{
    const std::unique_ptr<Arquivo> a(&nosso(f));
    const Chamada chamada(a->lugar);
    return a->sistema->xClose(f);
}

static int xWrite(sqlite3_file *f, const void *dados, int tamanho, sqlite3_int64 onde)
{
    Arquivo &a = nosso(f);
    // From a database's first write on its journal counts, and whoever undoes it waits for us: half a second more does no harm.
    const bool primeira = a.trava && !a.gravado;
    a.gravado = true;
    return a.vivo(primeira) ? a.sistema->xWrite(f, dados, tamanho, onde) : SQLITE_IOERR_WRITE;
}

static int xTruncate(sqlite3_file *f, sqlite3_int64 tamanho)
{
    return nosso(f).vivo(true) ? nosso(f).sistema->xTruncate(f, tamanho) : SQLITE_IOERR_TRUNCATE;
}

static int xSync(sqlite3_file *f, int como)
{
    return nosso(f).vivo(false) ? nosso(f).sistema->xSync(f, como) : SQLITE_IOERR_FSYNC;
}

static int xFileSize(sqlite3_file *f, sqlite3_int64 *tamanho)
{
    const Chamada chamada(nosso(f).lugar);
    return nosso(f).sistema->xFileSize(f, tamanho);
}

static int xLock(sqlite3_file *f, int trava)
{
    Arquivo &a = nosso(f);
    // Alone with a database, the client keeps the locks to itself: only this tells whether another workstation took over.
    if (!a.vivo(trava == SQLITE_LOCK_RESERVED)) return SQLITE_IOERR_LOCK;
    const Chamada chamada(a.lugar);
    if (const int rc = a.sistema->xLock(f, trava)) return rc;
    const bool desfazOutro = trava == SQLITE_LOCK_EXCLUSIVE && a.trava == SQLITE_LOCK_SHARED; // a commit comes from RESERVED
    if (desfazOutro && (a.lugar != Local || compartilhada(pastaDe(a.nome)))) esperaPedidoAtrasado(a.lugar);
    a.trava = trava;
    return SQLITE_OK;
}

static int xUnlock(sqlite3_file *f, int trava)
{
    Arquivo &a = nosso(f);
    const Chamada chamada(a.lugar);
    a.trava = trava;
    a.gravado = false;
    return a.sistema->xUnlock(f, trava);
}

static int xCheckReservedLock(sqlite3_file *f, int *resposta)
{
    const Chamada chamada(nosso(f).lugar);
    return nosso(f).sistema->xCheckReservedLock(f, resposta);
}

static int xFileControl(sqlite3_file *f, int pedido, void *dados)
{
    if (pedido == SQLITE_FCNTL_HAS_MOVED) { // the databases are opened anew then
        const bool vivo = nosso(f).vivo(false);
        if (!vivo || nosso(f).trocado()) {
            *static_cast<int *>(dados) = 1;
            return vivo ? SQLITE_OK : SQLITE_IOERR; // in a commit SQLite tells the clerk which of them it was
        }
    }
    return nosso(f).sistema->xFileControl(f, pedido, dados);
}

// ---- Opening and removing

/// A removed journal keeps its name on the server until the last one who looks into it has closed it.
static int abreComPaciencia(const char *nome, sqlite3_file *f, int modo, int *saida, Sessao *sessao)
{
    constexpr int novoDiario = SQLITE_OPEN_MAIN_JOURNAL | SQLITE_OPEN_CREATE, tentativas = 60;
    int rc = sistema->xOpen(sistema, nome, f, modo, saida);
    for (int i = 0; i < tentativas && rc == SQLITE_CANTOPEN && (modo & novoDiario) == novoDiario; ++i) {
        if (sessao && !sessao->viva(false)) break;
        if (i) std::this_thread::sleep_for(100ms);
        procura(nome); // makes the client forget what it remembers of the name
        rc = sistema->xOpen(sistema, nome, f, modo, saida);
    }
    return rc;
}

int abre(const char *nome, bool doCartorio, sqlite3_file *f, int modo, int *saida)
{
    const bool banco = modo & SQLITE_OPEN_MAIN_DB;
    if (banco) pastas[pastaDe(nome)] = olhaPasta(pastaDe(nome)); // it may have been mounted since
    const Lugar lugar = lugarDe(nome);
    const bool talvezCompartilhado = banco && doCartorio;
    if (lugar == Local && !talvezCompartilhado) return sistema->xOpen(sistema, nome, f, modo, saida);

    const Chamada chamada(lugar);
    const auto sessao = lugar == Smb && doCartorio ? Sessao::atual(pastaDe(nome)) : nullptr;
    if (sessao && !sessao->viva(false)) return SQLITE_CANTOPEN;
    if (const int rc = abreComPaciencia(nome, f, modo, saida, sessao.get())) return rc;

    auto *a = new Arquivo{*f->pMethods, f->pMethods, lugar, nome, sessao};
    a->xClose = xClose;
    a->xWrite = xWrite;
    a->xTruncate = xTruncate;
    a->xSync = xSync;
    a->xFileSize = xFileSize;
    a->xLock = xLock;
    a->xUnlock = xUnlock;
    a->xCheckReservedLock = xCheckReservedLock;
    a->xFileControl = xFileControl;
    struct stat s;
    // Some servers number no files: then each look gives another number, and none can be compared.
    if (lugar != Local && banco && !stat(nome, &s) && s.st_ino == numeroDoNome(nome, lugar)) a->numero = s.st_ino;
    f->pMethods = a;
    return SQLITE_OK;
}

int apaga(const std::string &arquivo, int sincroniza)
{
    const bool smb = lugarDe(arquivo) == Smb;
    // Without our locks the journal may be another's by now.
    if (smb && !Sessao::atualViva()) return SQLITE_IOERR_DELETE;
    const int rc = sistema->xDelete(sistema, arquivo.c_str(), sincroniza);
    // It completes a commit. If it had to be sent again, another workstation may have undone that before.
    return smb && !Sessao::atualViva() ? SQLITE_IOERR_DELETE : rc;
}
} // namespace vfsServidor

bool vfsBanco::conexaoPerdida() { return !vfsServidor::Sessao::atualViva(); }

/// Those of the file system; none on this computer's own disk.
static std::vector<std::string> opcoesDaMontagem(const std::string &pasta)
{
    struct stat s;
    if (vfsServidor::olhaPasta(pasta) == vfsServidor::Local || stat(pasta.c_str(), &s)) return {};
    const std::string disco = ' ' + std::to_string(major(s.st_dev)) + ':' + std::to_string(minor(s.st_dev)) + ' ';
    std::vector<std::string> todas;
    std::ifstream montagens("/proc/self/mountinfo");
    for (std::string montagem; std::getline(montagens, montagem);) {
        if (montagem.find(disco) == std::string::npos) continue;
        std::istringstream opcoes(montagem.substr(montagem.rfind(' ') + 1));
        for (std::string opcao; std::getline(opcoes, opcao, ',');) todas.push_back(opcao);
    }
    return todas;
}

std::string vfsBanco::opcaoQueEscondeTravas(const std::string &pasta)
{
    for (const std::string &opcao : opcoesDaMontagem(pasta))
        if (opcao == "nobrl" || opcao == "nolock" || (opcao.starts_with("local_lock=") && opcao != "local_lock=none"))
            return opcao;
    return {};
}

bool vfsBanco::faltaNolease(const std::string &pasta)
{
    if (vfsServidor::olhaPasta(pasta) != vfsServidor::Smb) return false;
    const auto opcoes = opcoesDaMontagem(pasta);
    return std::find(opcoes.begin(), opcoes.end(), "nolease") == opcoes.end();
}
