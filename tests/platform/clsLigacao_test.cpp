#include "Pane.h"
#include "escritorio.h"
#include "platform/Caminhos.h"
#include "platform/clsArquivoTexto.h"
#include "platform/clsLigacao.h"
#include "platform/frmTentaConectarNoBanco.h"
#include <QDir>
#include <csignal>

/// Several workstations at one network folder: each is a process of its own.
class Estacoes : public Escritorio {
protected:
    static void letra(const char *unidade)
    {
        clsArquivoTexto arquivo("C:\\Vessora\\RegistroCivil\\LetraRede.txt", clsArquivoTexto::Cria);
        arquivo.linha(unidade);
        arquivo.fecha();
        abrePastas("", "");
    }
    const QString raiz = qEnvironmentVariable("VESSORA_UNIDADES");
};

static int faltam; // writes until the power goes off
static void conta()
{
    if (faltam && !--faltam) raise(SIGKILL);
}
static ssize_t grava(int f, const void *b, size_t n, off_t o)
{
    conta();
    return pwrite(f, b, n, o);
}
static int apaga(const char *nome)
{
    conta();
    return unlink(nome);
}

TEST_F(Estacoes, gravacaoCortadaEmQualquerPontoValeTodaOuNada)
{
    le("UPDATE SISTEMA_CONFIG SET ID_Ticket = 0");
    le("UPDATE NA_SISTEMA SET nu_registro = 0");
    le("UPDATE CONTADOR SET id_cadavb = 0");
    int velhos = 0, novos = 0;
    for (int n = 1, estado = SIGKILL; estado == SIGKILL; ++n) {
        estado = fim(estacao([n] {
            clsBaseRc base(Banco::RC);
            clsTransacao t({Banco::RC, Banco::NA, Banco::FI});
            base.ExeCommand("UPDATE SISTEMA_CONFIG SET ID_Ticket = ?", {n});
            base.ExeCommand("UPDATE NA_SISTEMA SET nu_registro = ?", {n});
            base.ExeCommand("UPDATE CONTADOR SET id_cadavb = ?", {n});
            sqlite3_vfs *v = sqlite3_vfs_find("unix");
            for (const char *nome : {"pwrite", "pwrite64"}) v->xSetSystemCall(v, nome, sqlite3_syscall_ptr(grava));
            v->xSetSystemCall(v, "unlink", sqlite3_syscall_ptr(apaga));
            faltam = n;
            return t.grava();
        }));
        QDir(raiz).rename("r", "z"); // the next workstation calls the drive Z
        letra("Z");
        const QString agora = le("SELECT ID_Ticket, nu_registro, id_cadavb FROM SISTEMA_CONFIG, NA_SISTEMA, CONTADOR");
        const bool novo = agora == QString("%1|%1|%1").arg(n);
        EXPECT_TRUE(novo || agora == QString("%1|%1|%1").arg(agora.section('|', 0, 0)))
            << "cut at write " << n << ": " << qPrintable(agora);
        (novo ? novos : velhos)++;
        letra("R");
        QDir(raiz).rename("z", "r");
    }
    EXPECT_GT(velhos, 10);
    EXPECT_GT(novos, 1);
}

TEST_F(Estacoes, transacaoPrendeSoOsSeusBancos)
{
    int pronto[2], siga[2];
    ASSERT_EQ(pipe(pronto) + pipe(siga), 0);
    char c = 0;
    const pid_t outra = estacao([&] {
        clsTransacao t({Banco::NA, Banco::FI});
        clsBaseRc base(Banco::NA);
        base.ExeCommand("UPDATE NA_SISTEMA SET nu_registro = 77");
        return write(pronto[1], &c, 1) == 1 && read(siga[0], &c, 1) == 1 && t.grava();
    });
    ASSERT_EQ(read(pronto[0], &c, 1), 1);
    le("PRAGMA busy_timeout = 50");
    {
        clsTransacao livre({Banco::RC, Banco::CA});
        EXPECT_TRUE(livre.grava());
    }
    EXPECT_NE(le("SELECT nu_registro FROM NA_SISTEMA"), "77"); // can be read meanwhile
    espera(QString(queda::nadaGravado) + "\nOutro computador está usando o banco de dados. Tente novamente.");
    EXPECT_FALSE(clsTransacao({Banco::CA, Banco::NA}).aberta());

    le("PRAGMA busy_timeout = 60000");
    EXPECT_EQ(write(siga[1], &c, 1), 1);
    clsTransacao depois({Banco::NA}); // waits for the other one
    EXPECT_EQ(le("SELECT nu_registro FROM NA_SISTEMA"), "77");
    EXPECT_TRUE(depois.grava());
    EXPECT_EQ(fim(outra), 0);
}

TEST_F(Estacoes, muitasAoMesmoTempoNumeramSemRepetir)
{
    le("UPDATE CONTADOR SET id_cadavb = 1");
    const auto trabalho = [](int vezes) {
        return [vezes] {
            clsBaseRc base(Banco::FI);
            for (int i = 0; i < vezes; ++i) {
                clsTransacao t({Banco::RC, Banco::FI});
                const qint64 n = proximoNumero(Banco::FI, "CONTADOR", "id_cadavb");
                base.ExeCommand("INSERT INTO SISTEMA_LOG (cd_registro) VALUES (?)", {n});
                base.ExeCommand("INSERT INTO SE_LANCAMENTO (ID) VALUES (?)", {n});
                if (!t.grava()) return false;
            }
            return true;
        };
    };
    const pid_t morre = estacao(trabalho(100000));
    QList<pid_t> outras;
    for (int i = 0; i < 4; ++i) outras << estacao(trabalho(25));
    usleep(100000);
    kill(morre, SIGKILL);
    fim(morre);
    for (pid_t p : outras) EXPECT_EQ(fim(p), 0);
    const QStringList n =
        le("SELECT id_cadavb - 1, (SELECT count(DISTINCT ID) FROM SE_LANCAMENTO), count(*), count(DISTINCT cd_registro) "
           "FROM SISTEMA_LOG, CONTADOR WHERE cd_registro > 0")
            .split('|');
    EXPECT_GE(n[0].toInt(), 100);
    EXPECT_EQ(n.count(n[0]), 4) << qPrintable(n.join(' '));
}

TEST_F(Estacoes, pastaDaRedeSomeEVolta)
{
    le("SELECT 1 FROM CONTADOR");
    for (const QFileInfo &f : QDir("/proc/self/fd").entryInfoList(QDir::Files | QDir::System))
        if (f.symLinkTarget().contains("/BancoDeDados/")) close(f.fileName().toInt());
    clsBaseRc base(Banco::NA);
    espera(Pane::aviso(queda::semLeitura));
    EXPECT_FALSE(base.Executa("SELECT nu_registro FROM NA_SISTEMA"));
    EXPECT_EQ(base.Executa("SELECT nu_registro FROM NA_SISTEMA").RecordCount(), 1); // all databases are open again
}

TEST_F(Estacoes, bancoQueFaltaNaoNasceVazio)
{
    abrePastas("", "");
    const QString ob = Caminhos::nativo(clsBaseRc::LeConfig(int(Banco::OB)));
    QFile::rename(ob, ob + ".longe");
    clsBaseRc base(Banco::OB);
    atende<frmTentaConectarNoBanco>([](auto &f) { QTRY_VERIFY(f.isHidden()); });
    EXPECT_FALSE(base.Conecta());
    EXPECT_FALSE(QFile::exists(ob));
    atende<frmTentaConectarNoBanco>([&](auto &f) {
        QFile::rename(ob + ".longe", ob); // somebody plugs the cable in
        QTRY_VERIFY(f.isHidden());
    });
    EXPECT_TRUE(base.Conecta());
    EXPECT_TRUE(base.TemEstaTabela("obito"));
    EXPECT_FALSE(base.TemEstaTabela("NASCIMENTO"));

    abrePastas("", "");
    QFile::resize(ob, 0);
    QFile::remove(Caminhos::nativo(clsBaseRc::LeConfig(int(Banco::RC)))); // the start names all that fail
    QStringList faltam;
    for (int b = 0; b < int(std::size(bancos)); ++b)
        if (const QString f = falhaDoBanco(b); !f.isEmpty()) faltam << f.section(": ", 0, 0);
    EXPECT_EQ(faltam.join(' '), "R:\\Vessora\\BancoDeDados\\RC.MDB R:\\Vessora\\BancoDeDados\\OB.MDB");
}

TEST_F(Estacoes, letraDaRede)
{
    const struct {
        const char *arquivo, *resposta, *letra;
    } casos[] = {{"F:", nullptr, "F"}, {"", "g:\\", "g"}, {" ", "", ""}};
    for (const auto &c : casos) {
        letra(c.arquivo);
        if (c.resposta) espera("Digite a letra do caminho mapeado pro servidor da rede.", c.resposta);
        EXPECT_EQ(clsBaseRc::DriveRede(), c.letra);
    }
    letra("R");
}

TEST_F(Estacoes, umComandoDemoradoMostraAAmpulheta)
{
    ASSERT_TRUE(clsBaseRc(Banco::RC).Conecta());
    const auto ampulheta = [](sqlite3_context *resposta, int, sqlite3_value **) {
        sqlite3_result_int(resposta, QApplication::overrideCursor() != nullptr);
    };
    sqlite3_create_function(lig.db, "ampulheta", 0, SQLITE_UTF8, nullptr, ampulheta, nullptr, nullptr);
    const QString espera =
        "WITH r(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM r WHERE i < %1 AND NOT ampulheta()) SELECT max(i) < %1 FROM r";
    EXPECT_EQ(le(espera.arg(100)), "0");
    EXPECT_EQ(le(espera.arg(1000000000)), "1");
    EXPECT_FALSE(QApplication::overrideCursor());
}
