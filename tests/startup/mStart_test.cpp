#include "Pane.h"
#include "birth/inclusao.h"
#include "core/sessao.h"
#include "death/inclusao.h"
#include "escritorio.h"
#include "indexes/frmRelatIndice.h"
#include "platform/Caminhos.h"
#include "platform/clsArquivoTexto.h"
#include "startup/MDIStart.h"
#include "startup/frmAguarde.h"
#include "startup/frmLogin.h"
#include "startup/frmNovidades.h"
#include "startup/mStart.h"
#include "startup/menu.h"
#include <QDir>
#include <QFile>

class Partida : public Escritorio {
protected:
    ~Partida() override { delete principal(); }
    void escreve(const QString &caminho, const QStringList &linhas)
    {
        clsArquivoTexto a(caminho, clsArquivoTexto::Cria);
        for (const QString &l : linhas) a.linha(l);
        EXPECT_TRUE(a.fecha());
    }
};

TEST_F(Partida, doPrimeiroPassoAJanelaPrincipal)
{
    le("INSERT INTO tmp.TEMPRELAT1 (LINHA) VALUES ('de ontem')");
    Caminhos::criaPasta("C:\\Vessora\\BancoDeDados");
    escreve("C:\\Vessora\\BancoDeDados\\Eventual.TXT",
            {"C1", "EUPDATE NA_SISTEMA SET nu_registro = 201, nu_livro = 5",
             "EDELETE FROM NA_SISTEMA" + QString(3000, ' ') + "WHERE 0", "", "EDELETE FROM NA_SISTEMA"});
    escreve("C:\\Vessora\\BancoDeDados\\Eventual.RUN", {"C1", "EDELETE FROM NA_SISTEMA"}); // of a start that was cut short
    espera("Eventual.TXT: a execução anterior foi interrompida. O resto do arquivo foi descartado.\nAvise o suporte.");
    espera("Eventual.TXT: a linha 3 é longa demais e não foi executada.\nAvise o suporte.");
    atende<frmNovidades>([](frmNovidades &f) { f.descarrega(); });
    ASSERT_TRUE(mStart::Main());
    EXPECT_EQ(le("SELECT count(*) FROM TEMPRELAT1"), "0");
    EXPECT_EQ(le("SELECT nu_registro, nu_livro FROM NA_SISTEMA"), "201|5");
    EXPECT_EQ(Caminhos::lista("C:\\Vessora\\BancoDeDados\\Eventual.*").join(' '), "");

    le("UPDATE SISTEMA_USUARIO SET no_login = 'José'");
    const auto f = janela<frmLogin>();
    mostra(f.get());
    EXPECT_FALSE(f->cmdConfirmaLogin->isEnabled());
    const struct {
        const char *usuario, *senha, *recusa;
    } casos[] = {{"x' OR '1'='1", "segredo", "Usuário não encontrado!"}, {"JOSÉ", "Segredo", "Senha não confere !!!"}};
    for (const auto &c : casos) {
        f->txtNoUsuario->setText(c.usuario);
        f->txtSenha->setText(c.senha);
        espera(c.recusa);
        f->cmdConfirmaLogin->click();
    }
    QTest::mouseClick(f->Label4, Qt::LeftButton);
    EXPECT_TRUE(iniciados.join(' ').contains("https://")); // where an office finds its national code
    f->txtSenha->setText("segredo");
    f->cmdConfirmaLogin->click();
    EXPECT_TRUE(QTest::qWaitFor([] { return principal()->isVisible(); }));
    EXPECT_EQ(principal()->windowTitle(), "Vessora   .::Cartório Silva::.");
    EXPECT_FALSE(carregada<frmLogin>() || carregada<frmAguarde>());
    EXPECT_EQ(le("SELECT no_usuario FROM RC_USUARIO"), "JOSÉ");
    EXPECT_TRUE(itemMenu("mnCadUbser")->isEnabled());
    EXPECT_FALSE(itemMenu("itmRelaControle")->isVisible());

    espera("Deseja sair do sistema?", false);
    principal()->exitSystem();
    EXPECT_TRUE(principal()->isVisible());
    fotografa(principal(), "MDIStart");
}

TEST_F(Partida, umaFalhaDepoisDaSenhaNaoTiraAJanela)
{
    for (const QString trecho : {"DELETE FROM SISTEMA_SEMAFORO", "FROM FIR_ESCREVENTE"}) {
        const auto f = janela<frmLogin>();
        mostra(f.get());
        f->txtNoUsuario->setText("ADMIN");
        f->txtSenha->setText("segredo");
        const Pane pane(trecho);
        if (trecho.startsWith("FROM")) espera(Pane::aviso(queda::semLeitura)); // what can wait fails without a word
        f->cmdConfirmaLogin->click();
        EXPECT_TRUE(principal()->isVisible()) << qPrintable(trecho);
        EXPECT_FALSE(carregada<frmAguarde>());
        delete principal();
    }
}

TEST_F(Partida, bancosQueFaltamSaemTodosEmUmaMensagem)
{
    abrePastas("", "");
    for (const char *banco : {"NA.MDB", "FI.MDB"})
        EXPECT_TRUE(QFile::remove(Caminhos::nativo(QString("R:\\Vessora\\BancoDeDados\\") + banco)));
    for (int i = 0; i < 2; ++i)
        atende<clsJanela>([](clsJanela &f) {
            EXPECT_EQ(f.objectName(), "frmTentaConectarNoBanco");
            EXPECT_TRUE(QTest::qWaitFor([&] { return !f.isVisible(); }));
        });
    espera("R:\\Vessora\\BancoDeDados\\NA.MDB: O arquivo do banco de dados não foi encontrado ou não responde.\r"
           "R:\\Vessora\\BancoDeDados\\FI.MDB: O arquivo do banco de dados não foi encontrado ou não responde.\r\r");
    EXPECT_FALSE(mStart::Main());
}

TEST_F(Partida, semOTemporarioOuComEleDanificadoAbreDoMesmoModo)
{
    const QString tmp = Caminhos::nativo("C:\\Vessora\\RegistroCivil\\TMP.MDB");
    const auto estraga = [&](qint64 desde) {
        QFile arquivo(tmp);
        EXPECT_TRUE(arquivo.open(QIODevice::ReadWrite) && arquivo.seek(desde));
        arquivo.write(QByteArray(arquivo.size() - desde, 'x'));
    };
    constexpr qint64 depoisDoEsquema = 16 * 4096; // the tables are there, and cannot be read
    const std::pair<const char *, std::function<void()>> casos[] = {
        {"missing", [&] { EXPECT_TRUE(QFile::remove(tmp)); }},
        {"no database", [&] { estraga(0); }},
        {"damaged tables", [&] { estraga(depoisDoEsquema); }},
    };
    escreve("C:\\Vessora\\RegistroCivil\\outubro.dica", {}); // the news have been read
    for (const auto &[nome, quebra] : casos) {
        abrePastas("", "");
        quebra();
        EXPECT_TRUE(mStart::Main()) << nome;
        EXPECT_EQ(le("SELECT (SELECT count(*) FROM TEMPRELAT1), VERSAO_BANCO FROM RC_USUARIO"), "0|20") << nome;
        EXPECT_EQ(le("PRAGMA tmp.quick_check"), "ok") << nome;
    }
}

TEST_F(Partida, soComOsBancosNaRedeAsPastasVoltam)
{
    escreve("C:\\Vessora\\RegistroCivil\\outubro.dica", {});
    const QString selos = Caminhos::nativo("R:\\Vessora") + "/Selo";
    EXPECT_TRUE(QDir(selos).removeRecursively());
    EXPECT_TRUE(mStart::Main());
    EXPECT_TRUE(QFile::exists(selos));
}

TEST_F(Partida, semALetraDaRedeTermina)
{
    abrePastas("", "");
    escreve("C:\\Vessora\\RegistroCivil\\LetraRede.txt", {});
    espera("Digite a letra do caminho mapeado pro servidor da rede.", "");
    EXPECT_FALSE(mStart::Main());
}

TEST_F(Partida, semDireitoNadaAbre)
{
    le("UPDATE SISTEMA_PERMISSOES SET si_criausuario = 'N', na_cancela = 'N', si_paramglobal = 'N'");
    le("INSERT INTO SISTEMA_PERMISSOES (cd_grupo, si_paramglobal) VALUES ('CHF', 'S')");
    Acesso.carrega(le("SELECT cd_grupo FROM SISTEMA_USUARIO"));
    carregaSessao("ADMIN");
    principal()->abre();
    EXPECT_FALSE(itemMenu("paramCartorio")->isEnabled() || itemMenu("itmImportaDados")->isEnabled());
    EXPECT_TRUE(itemMenu("mnCadUbser")->isEnabled()); // no group holds the flag: it binds nobody
}

TEST_F(Partida, ultimoTermoDoLivroAnterior)
{
    le("UPDATE NA_SISTEMA SET nu_registro = 201, nu_livro = 5, nu_folha = 1, cd_frenteverso = 'Frente'");
    espera("Não foi encontrado o ÚLTIMO registro: 200");
    EXPECT_EQ(ultimoNascimento(), "");
    le("INSERT INTO NASCIMENTO (cd_registro, nu_livro, nu_folha, no_pessoa) VALUES (200, '004 A', '300 V', 'ANA LIMA')");
    EXPECT_EQ(ultimoNascimento(),
              "Registro de Nascimento: Último Registro-> Termo: 200, Livro:004 A, Folha: 300 V, Nome: ANA LIMA");
    le("INSERT INTO NASCIMENTO (cd_registro, nu_livro, nu_folha, no_pessoa) VALUES (201, '005 A', '001', 'EVA LIMA')");
    le("UPDATE NA_SISTEMA SET nu_registro = 202, cd_posicao = 2"); // still the front of the first sheet
    EXPECT_TRUE(ultimoNascimento().endsWith("EVA LIMA"));
    le("INSERT INTO OBITO (nu_registro, cd_tipo, nu_livro, nu_folha, no_pessoa) VALUES (0, 1, '001 C', '001', 'NATIMORTO')");
    espera("Não foi encontrado o ÚLTIMO registro: 0"); // a stillbirth counts on its own
    EXPECT_EQ(ultimoObito(), "");
}

TEST_F(Partida, umNascimentoDepoisDoOutro)
{
    for (int vez = 0; vez < 2; ++vez) {
        espera("Não foi encontrado o ÚLTIMO registro: 0");
        atende<clsJanela>([](clsJanela &f) {
            EXPECT_EQ(textoDe(f.findChild<QWidget *>("mskDtRegistro")), "05/03/2024");
            f.descarrega();
        });
        itemMenu("na_cadastro")->trigger();
    }
}

TEST_F(Partida, indicesPropoemOLivroAtual)
{
    le("UPDATE OB_SISTEMA SET nu_livro = 12");
    const struct {
        const char *item, *legenda, *livro;
    } casos[] = {{"itmIndiceNA", "Emissão do índice de Nascimento", "001 A"},
                 {"itmRelCadastro", "Emissão do cadastro de Nascimento", "001 A"},
                 {"itmIndiceCA", "Emissão do índice de Casamento", "001 B"},
                 {"itmIndiceOB", "Emissão do índice de Óbitos", "012 C"}};
    for (const auto &c : casos) {
        atende<frmRelatIndice>([c](auto &f) {
            EXPECT_EQ(f.windowTitle(), c.legenda);
            EXPECT_EQ(f.txtNuLivro->texto(), c.livro);
            f.descarrega();
        });
        itemMenu(c.item)->trigger();
    }
}

TEST_F(Partida, casamentosQueEsperamMaisDe90Dias)
{
    espera("Nenhum registro encontrado!!");
    itemMenu("itmRelatCaNaoRealizados")->trigger();
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, dt_processo, no_noivo) "
       "VALUES (1, 0, '2023-12-05', 'RUI'), (2, 0, '2023-12-06', 'LUIS'), (3, 9, '2020-01-01', 'JOSE')");
    itemMenu("itmRelatCaNaoRealizados")->trigger();
    EXPECT_TRUE(papel.join('\n').contains("RUI") && !papel.join('\n').contains("LUIS") && !papel.join('\n').contains("JOSE"));
}
