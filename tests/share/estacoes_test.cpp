#include "Pane.h"
#include "arquivos.h"
#include "birth/nascimento.h"
#include "escritorio.h"
#include "fees_seals/cobranca.h"
#include "platform/Estacao.h"
#include "platform/clsLigacao.h"
#include "platform/gravaArquivo.h"
#include "platform/queda.h"
#include "selos.h"
#include "startup/instalacao.h"
#include <QDeadlineTimer>
#include <QDir>
#include <QElapsedTimer>
#include <QRandomGenerator>
#include <QRegularExpression>
#include <QThread>
#include <csignal>
#include <fcntl.h>

// These run in the guest that tests/share/run boots. The office lies on a real share, and each workstation has a mount of its
// own.

namespace {

const bool curto = qEnvironmentVariableIsSet("CURTO");
constexpr int paciencia = 300'000; // milliseconds: only a failing test waits so long, however slow the guest is

/// Three clerks who register and charge births as fast as they can, until they are killed or the day ends. What each was told
/// stands in a diary on the workstation's own disk.
class Estacoes : public Escritorio {
protected:
    Estacoes() { atoComSelo(20000); }
    ~Estacoes() override
    {
        for (const pid_t estacao : m_estacoes) kill(estacao, SIGKILL);
        for (const pid_t estacao : m_estacoes) fim(estacao);
    }

    void liga(char qual)
    {
        m_estacoes[qual] = estacao([=, this] {
            entra(qual);
            while (!QFile::exists(m_fimDoDia)) atende(qual);
            return true;
        });
    }

    void mata(char qual)
    {
        kill(m_estacoes[qual], SIGKILL);
        fim(m_estacoes.take(qual));
    }

    void comecaODia() // one joins the office after the other
    {
        for (const char qual : {'a', 'b', 'c'}) {
            liga(qual);
            aguarda(qual, "+ cobranca");
        }
    }

    void terminaODia()
    {
        QFile(m_fimDoDia).open(QIODevice::WriteOnly);
        for (const char qual : m_estacoes.keys()) EXPECT_EQ(fim(m_estacoes.take(qual)), 0);
    }

    /// Until this clerk's diary has one more line that begins so.
    void aguarda(char qual, const char *oQue)
    {
        const int antes = contaNoDiario(qual, oQue);
        for (const QDeadlineTimer prazo(paciencia); contaNoDiario(qual, oQue) == antes; QThread::msleep(100))
            if (prazo.hasExpired()) FAIL() << qual << " waits for ever: " << diario().constData();
    }

    void todasGravam()
    {
        for (const char qual : {'a', 'b', 'c'}) aguarda(qual, "+ cobranca");
    }

    /// What the clerks were told.
    QByteArray avisos() const
    {
        QByteArray todos;
        for (const QByteArray &linha : diario().split('\n'))
            if (linha.mid(2).startsWith("told ")) todos += linha + '\n';
        return todos;
    }

    /// Nothing confirmed is lost, nothing undone is there, no number is given twice, and the databases are whole.
    void confereTudo()
    {
        for (const FichaBanco &banco : bancos)
            EXPECT_EQ(le(QString("PRAGMA %1.integrity_check").arg(banco.esquema)), "ok") << banco.arquivo;
        conferePromessas("nascimento", le("SELECT trim(no_pessoa) FROM NASCIMENTO"));
        conferePromessas("cobranca", le("SELECT trim(no_pessoa) FROM NASCIMENTO JOIN SE_SELOS ON NU_TERMO + 0 = cd_registro"));
        EXPECT_EQ(le("SELECT count(*) - count(DISTINCT cd_registro), count(*) - max(cd_registro), count(*) - max(ID), "
                     "count(*) - (SELECT count(*) FROM NA_LOG) FROM NASCIMENTO"),
                  "0|0|0|0");
        EXPECT_EQ(le("SELECT count(*) - count(DISTINCT id_nota_xml), count(*) - count(DISTINCT id_lancto), "
                     "count(*) - (SELECT count(*) FROM SE_LANCAMENTO), count(*) - (SELECT count(*) FROM SE_CAIXA) "
                     "FROM SE_SELOS WHERE CD_SITUACAO = 1"),
                  "0|0|0|0");
        EXPECT_EQ(le("SELECT count(*) FROM NASCIMENTO LEFT JOIN NA_PAIS USING (ID) LEFT JOIN NA_AVOS USING (ID) "
                     "WHERE NA_PAIS.ID IS NULL OR NA_AVOS.ID IS NULL"),
                  "0");
    }

    QByteArray diario() const
    {
        QFile arquivo(m_diario);
        return arquivo.open(QIODevice::ReadOnly) ? arquivo.readAll() : QByteArray();
    }
    int contaNoDiario(char qual, const char *oQue) const { return int(diario().count(QByteArray("\n") + qual + ' ' + oQue)); }

    /// This process becomes a workstation, which joins the office when it comes for the first time.
    void entra(char qual)
    {
        const QString drive = QFileInfo(m_unidades + "/r").symLinkTarget().replace("/mnt/a/", QString("/mnt/%1/").arg(qual));
        const QString unidades = m_local.filePath(QString(qual));
        QDir().mkpath(unidades);
        QFile::link(drive, unidades + "/r");
        qputenv("VESSORA_UNIDADES", unidades.toUtf8());
        abrePastas("", "");
        respondeSemTela = [=, this](const QString &texto) {
            m_ditos << QString(texto).replace('\n', ' ');
            return false;
        };
        atendeNoTeste = [](clsJanela *janela) { janela->hide(); }; // that which tries to connect again
        if (Instalacao::feita()) return;
        if (const QString erro = Instalacao::entraNoCartorio('R'); !erro.isEmpty()) anota(qual, "told " + erro);
    }

    /// "a ? nascimento a17" before it is tried; then "+" when the clerk takes it for stored, "-" when she was told that it was
    /// not.
    bool tenta(char qual, const QString &oQue, const std::function<bool()> &grava)
    {
        m_ditos.clear();
        anota(qual, "? " + oQue);
        const bool gravou = rotina(false, grava);
        const bool nada = m_ditos.size() == 1 && m_ditos[0].startsWith(queda::nadaGravado);
        if (gravou || nada) anota(qual, (gravou ? "+ " : "- ") + oQue);
        for (const QString &dito : m_ditos) anota(qual, "told " + dito);
        return gravou;
    }

    void atende(char qual)
    {
        const QString nome = QString("%1%2").arg(qual).arg(contaNoDiario(qual, "? nascimento"));
        Nascimento n = nascimentoEmBranco();
        n.tabelas["NASCIMENTO"]["no_pessoa"] = nome;
        if (!tenta(qual, "nascimento " + nome, [&] { return incluiNascimento(n, Lugar::Proximo, "INCLUSÃO"); })) return;
        tenta(qual, "cobranca " + nome, [&] {
            Cobranca c = cobranca(n);
            c.parcelas = {{c.valor().total, c.dtLancto, c.dtLancto, "", "", "", ""}};
            return c.grava();
        });
    }

    static Cobranca cobranca(const Nascimento &n)
    {
        const QVariantMap registro = n.tabelas["NASCIMENTO"];
        Cobranca c;
        c.termo = registro["cd_registro"].toString();
        c.livro = registro["nu_livro"].toString();
        c.folha = registro["nu_folha"].toString();
        c.dtLancto = ::Estacao::hoje();
        c.id = n.id;
        c.ato = 63;
        return c;
    }

private:
    void anota(char qual, const QString &texto) const
    {
        static const int arquivo = open(qUtf8Printable(m_diario), O_WRONLY | O_APPEND | O_CREAT, 0600);
        const QByteArray linha = '\n' + QByteArray(1, qual) + ' ' + texto.toUtf8();
        EXPECT_EQ(write(arquivo, linha.constData(), size_t(linha.size())), linha.size()); // at once, whoever else writes
    }

    void conferePromessas(const QString &oQue, const QString &guardados) const
    {
        const QStringList achados = guardados.split(' ', Qt::SkipEmptyParts);
        EXPECT_EQ(QSet(achados.begin(), achados.end()).size(), achados.size()) << "twice: " << qPrintable(oQue);
        for (const QByteArray &linha : diario().split('\n')) {
            const QStringList partes = QString(linha).split(' ');
            if (partes.size() != 4 || partes[2] != oQue || partes[1] == "?") continue;
            EXPECT_EQ(achados.contains(partes[3]), partes[1] == "+") << linha.constData();
        }
    }

    const QString m_unidades = qEnvironmentVariable("VESSORA_UNIDADES");
    QTemporaryDir m_local;
    const QString m_diario = m_local.filePath("diario"), m_fimDoDia = m_local.filePath("fim");
    QMap<char, pid_t> m_estacoes;
    QStringList m_ditos;
};

} // namespace

TEST_F(Estacoes, mortesEReiniciosNadaPerdem)
{
    const int mortes = curto ? 3 : 40, reinicios = curto ? 1 : 5;
    comecaODia();
    for (int i = 0; i < mortes && !HasFailure(); ++i) {
        const char qual = "abc"[QRandomGenerator::global()->bounded(3)];
        QElapsedTimer relogio;
        relogio.start();
        aguarda(qual, "?");
        QThread::msleep(QRandomGenerator::global()->bounded(int(relogio.elapsed()) + 1)); // anywhere in the next store
        mata(qual);
        liga(qual);
    }
    todasGravam();
    EXPECT_EQ(avisos(), ""); // the others have noticed nothing

    for (int i = 0; i < reinicios && !HasFailure(); ++i) {
        EXPECT_EQ(system("servidor cai; sleep 2; servidor liga"), 0);
        todasGravam();
    }
    for (const QByteArray &aviso : avisos().split('\n'))
        EXPECT_TRUE(aviso.isEmpty() || aviso.contains("anco de dados não respondeu")) << aviso.constData();
    terminaODia();
    confereTudo();
    printf("%d kills, %d restarts of the server, %s births and %s charges confirmed\n%s\n", mortes, reinicios,
           qPrintable(le("SELECT count(*) FROM NASCIMENTO")), qPrintable(le("SELECT count(*) FROM SE_LANCAMENTO")),
           avisos().constData());
}

/// After it, others may have stored what we then meet. The clerk is told of the connection, and of nothing that "cannot be".
TEST_F(Estacoes, conexaoPerdidaNaTransacao)
{
    if (qgetenv("TIPO") == "nfs") GTEST_SKIP() << "the NFS server keeps our locks for a while";
    Nascimento n = nascimentoEmBranco();
    ASSERT_TRUE(incluiNascimento(n, Lugar::Proximo, "INCLUSÃO"));
    for (const char *sql : {"INSERT INTO NASCIMENTO (ID) VALUES (1)", "UPDATE NASCIMENTO SET nu_livro = 1 WHERE ID = 2"}) {
        espera(Pane::aviso(queda::nadaGravado));
        rotina(false, [&] {
            {
                clsTransacao t({Banco::NA});
                EXPECT_EQ(system("servidor solta a"), 0);
                EXPECT_EQ(clsBaseRc(Banco::NA).ExeCommand(sql), 0);
            }
            mensagem("Houve um erro grave");
            return true;
        });
    }
}

TEST_F(Estacoes, arquivoAbertoESubstituidoNaoSePerde)
{
    const QString nome = "R:\\Vessora\\Modelos\\carta.rtf";
    ASSERT_TRUE(gravaArquivo(nome, "antes"));
    QFile aberto(Caminhos::nativo(nome));
    ASSERT_TRUE(aberto.open(QIODevice::ReadOnly));
    EXPECT_TRUE(gravaArquivo(nome, "agora"));
    EXPECT_EQ(bytes(nome), "agora");
    EXPECT_EQ(Caminhos::lista("R:\\Vessora\\Modelos\\carta*").size(), 1);
}

/// Each request waits for the network, so their number is what a clerk feels.
TEST_F(Estacoes, pedidosDeUmNascimentoESuaCobranca)
{
    const auto pedidos = [] {
        QFile arquivo("/proc/fs/cifs/Stats");
        EXPECT_TRUE(arquivo.open(QIODevice::ReadOnly));
        static const QRegularExpression contador("SMBs: (\\d+)");
        int soma = 0;
        for (auto i = contador.globalMatch(arquivo.readAll()); i.hasNext();) soma += i.next().captured(1).toInt();
        return soma;
    };
    const auto um = [&] {
        const int antes = pedidos();
        Nascimento n = nascimentoEmBranco();
        EXPECT_TRUE(incluiNascimento(n, Lugar::Proximo, "INCLUSÃO") && cobranca(n).grava());
        return pedidos() - antes;
    };
    um();                                                    // the statements are prepared now
    const int contados = std::min({um(), um(), um(), um()}); // a slow guest asks again for what it has known for too long
    printf("%d SMB requests for a birth and its charge\n", contados);
    EXPECT_LT(contados, 400);
}
