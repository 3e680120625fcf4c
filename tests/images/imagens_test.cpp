#include "Pane.h"
#include "arquivos.h"
#include "birth/frmNascimento.h"
#include "birth/nascimento.h"
#include "book_e/LivroE.h"
#include "book_e/frmLivroE_Ausencia.h"
#include "book_e/frmLivroE_TranscricaoEstadoCivil.h"
#include "core/records/paginas.h"
#include "core/textos.h"
#include "death/frmObito.h"
#include "death/obito.h"
#include "images/frmLivroE_Digitalizar.h"
#include "images/frmLivroE_Imagens.h"
#include "images/frmTipoDigitalizacao.h"
#include "marriage/casamento.h"
#include "marriage/frmCasamento.h"
#include "marriage/segundaVia.h"
#include "platform/Caminhos.h"
#include "platform/clsImpressora.h"
#include <QDir>
#include <fstream>
#include <sys/inotify.h>

namespace {
using enum Digitalizado::Lado;

/// With the real scan program, on its test device.
class Imagens : public LivroE {
protected:
    Imagens()
    {
        Estacao::iniciaNoTeste = nullptr;
        qputenv("SANE_CONFIG_DIR", m_sane.path().toLocal8Bit());
        scanner("test", "test-picture \"Color pattern\"");
        le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, dt_registro, cd_situacao) VALUES "
           "(10, 5679, '012 A', '034 V', 'ANA LIMA', '2019-05-02', 0)");
        QImage verso(40, 50, QImage::Format_RGB32);
        verso.fill(Qt::yellow);
        verso.save(Caminhos::nativo(png));
    }
    ~Imagens() override { qunsetenv("SANE_CONFIG_DIR"); }
    void scanner(const QByteArray &dispositivo, const QByteArray &ajuste = {})
    {
        for (const auto &[nome, texto] : {std::pair("dll.conf", dispositivo), {"test.conf", ajuste}}) {
            QFile arquivo(m_sane.filePath(nome));
            arquivo.open(QFile::WriteOnly);
            arquivo.write(texto + '\n');
        }
    }
    void importa(clsJanelaImagem &j, const QString &arquivo, const QStringList &avisos = {})
    {
        espera("Localizar Imagem para Importação", arquivo);
        for (const QString &aviso : avisos) espera(aviso);
        j.cmdImportaImagem->click();
    }
    void naFolha(const Digitalizado &registro, std::function<void(frmLivroE_Digitalizar &)> trabalho)
    {
        atende<frmLivroE_Digitalizar>([=](auto &j) {
            trabalho(j);
            j.descarrega();
        });
        frmLivroE_Digitalizar::abre(registro, nullptr);
    }
    const Digitalizado ana{TipoImagem::Nascimento, 10, "5679", "012 A", "034 V", "ANA LIMA"};
    const QString png = "C:\\Vessora\\verso.png";

private:
    QTemporaryDir m_sane;
};
} // namespace

TEST_F(Imagens, aScanIsFoundAgainAndSurvivesEveryFailure)
{
    const QString frente = ana.pasta() + "\\Nascimento_T5679LV012 AFL034 V_Frente.jpg";
    const QString linhas = "SELECT CD_IMA_FRENTE, CAMINHO FROM IMA_NASCIMENTO";
    naFolha(ana, [](auto &) { atalho(Qt::Key_D); });
    EXPECT_EQ(le(linhas), "-10|" + frente);
    const QByteArray antes = bytes(frente);
    EXPECT_EQ(QImage::fromData(antes, "JPEG").size(), QSize(629, 787));

    le("UPDATE IMA_NASCIMENTO SET CAMINHO = 'G' || substr(CAMINHO, 2)"); // as another workstation would have stored it
    const QString gravadas = le(linhas);
    const auto j = janela<frmLivroE_Digitalizar>();
    mostra(j.get());
    espera("Escolha o módulo da digitalização");
    atalho(Qt::Key_D);
    clsJanela::foca(j->txtTermo);
    campos({"5679", "12", "34"});
    j->cmbModulo->setTexto("Nascimento");
    EXPECT_EQ(j->imgX->arquivo(), frente);
    j->txtTermo->setText("568");
    EXPECT_EQ(j->imgX->arquivo(), "");
    j->descarrega();

    naFolha(ana, [&](auto &f) {
        fotografa(&f, "frmLivroE_Digitalizar-pagina");
        EXPECT_EQ(f.focusWidget(), f.cmdSair); // one Enter too many must not replace the page
        scanner("test", "test-picture \"Grid\"");
        {
            const Pane pane("COMMIT");
            espera(Pane::aviso(queda::nadaGravado));
            f.cmdAlterarImagem->click();
        }
        scanner("test", "read-status-code \"SANE_STATUS_JAMMED\"");
        espera("O scanner não esta on-line. Erro de TWAIN");
        f.cmdAlterarImagem->click();
        scanner("");
        espera("O scanner não esta on-line. Não foi possível adiquirir o sacanner");
        f.cmdAlterarImagem->click();
        QFile::copy(":/dados/estados.tsv", Caminhos::nativo("C:\\Vessora\\texto.jpg"));
        importa(f, "C:\\Vessora\\texto.jpg", {"Não foi possível copiar esta imagem."});
        const QString pasta = Caminhos::nativo(ana.pasta());
        ASSERT_TRUE(QDir().rename(pasta, pasta + "-fora"));
        importa(f, "C:\\Vessora\\texto.jpg",
                {"O diretório das imagens não foi informado ou está incorreto. Não foi possível copiar a imagem.",
                 "Não foi possível copiar esta imagem."});
        ASSERT_TRUE(QDir().rename(pasta + "-fora", pasta));
        EXPECT_EQ(f.imgX->arquivo(), frente);
    });
    EXPECT_EQ(le(linhas), gravadas);
    EXPECT_EQ(bytes(frente), antes);
    EXPECT_EQ(Caminhos::lista(ana.pasta() + "\\*").size(), 1);
}

/// Counts how often a folder's names are read, by whichever process.
class Listagens {
public:
    explicit Listagens(const QString &pasta)
    {
        inotify_add_watch(m_aviso, QFile::encodeName(Caminhos::nativo(pasta)).constData(), IN_ACCESS | IN_ONLYDIR);
    }
    ~Listagens() { close(m_aviso); }
    Listagens(const Listagens &) = delete;
    int desdeAUltimaVez() const
    {
        alignas(inotify_event) char avisos[4096];
        int quantas = 0;
        for (ssize_t n; (n = read(m_aviso, avisos, sizeof avisos)) > 0;)
            for (const char *a = avisos; a < avisos + n;
                 a += sizeof(inotify_event) + reinterpret_cast<const inotify_event *>(a)->len)
                quantas += reinterpret_cast<const inotify_event *>(a)->mask & IN_ISDIR ? 1 : 0;
        return quantas;
    }

private:
    const int m_aviso = inotify_init1(IN_NONBLOCK);
};

TEST_F(Imagens, aScanListsNoFolder)
{
    const QString antigas = ana.pasta().section('\\', 0, -2);
    const std::filesystem::path raiz = Caminhos::nativo(antigas).toStdString();
    std::ofstream(raiz / "NASCIMENTO_t5679lv012 afl034 v.TIF") << "antiga";
    const auto envelhece = [&] { // nobody has written there for years
        std::filesystem::last_write_time(raiz, std::filesystem::file_time_type::clock::now() - std::chrono::years(9));
    };
    envelhece();
    EXPECT_EQ(bytes(caminhoDaPagina(ana, Frente)), "antiga");
    EXPECT_EQ(caminhoDaPagina(ana, Verso), ""); // lists the old folder, once a start: an SMB server finds the first without

    const Listagens nasImagens(ana.pasta()), nasAntigas(antigas);
    for (const char *imagem : {"nova", "de novo"}) ASSERT_TRUE(gravaPagina(ana, Verso, {imagem, false}));
    ASSERT_TRUE(gravaDocumento(ana, {"documento", true}));
    EXPECT_EQ(bytes(caminhoDaPagina(ana, Verso)), "de novo");
    EXPECT_EQ(bytes(caminhoDaPagina(ana, Frente)), "antiga");
    EXPECT_EQ(nasImagens.desdeAUltimaVez(), 0);
    EXPECT_EQ(nasAntigas.desdeAUltimaVez(), 0);

    ASSERT_TRUE(gravaPagina(ana, Frente, {"no lugar", false}));
    EXPECT_FALSE(std::filesystem::exists(raiz / "NASCIMENTO_t5679lv012 afl034 v.TIF"));
    EXPECT_EQ(nasImagens.desdeAUltimaVez(), 0);
    EXPECT_EQ(Caminhos::lista(ana.pasta() + "\\*").size(), 3);
    EXPECT_GT(nasImagens.desdeAUltimaVez(), 0); // so the count works
}

TEST_F(Imagens, aPageStaysWithItsActAndKeepsItsFile)
{
    naFolha(ana, [this](auto &j) {
        atalho(Qt::Key_2);
        importa(j, png);
    });
    const QString verso = ana.pasta() + "\\Nascimento-Impor-T5679-LV012 A-FL034 V_Verso";
    EXPECT_EQ(bytes(verso), bytes(png));
    ASSERT_TRUE(gravaPagina(ana, Frente, {"dela", false}));

    QVariantMap ato = leLinha("NASCIMENTO", 10);
    ato["cd_registro"] = 5680;
    ASSERT_TRUE(alteraRegistro(livroNascimentos(), 10, ato, {{"NASCIMENTO", {{"cd_registro", 5680}}}}, "ALTERAÇÃO"));
    Digitalizado corrigida = ana, outra = ana;
    corrigida.termo = "5680";
    outra.id = 11; // in the term that she has left
    EXPECT_EQ(caminhoDaPagina(corrigida, Verso), verso);
    EXPECT_EQ(caminhoDaPagina(outra, Frente), "");
    for (const char *imagem : {"de outra", "de novo"}) ASSERT_TRUE(gravaPagina(outra, Frente, {imagem, false}));
    EXPECT_TRUE(caminhoDaPagina(outra, Frente).endsWith("_Frente_2.jpg"));
    EXPECT_EQ(bytes(caminhoDaPagina(outra, Frente)) + bytes(caminhoDaPagina(corrigida, Frente)), "de novodela");

    EXPECT_EQ((Digitalizado{TipoImagem::Obito, 1, "13", "001 C"}.chave()), 130001);
    EXPECT_EQ((Digitalizado{TipoImagem::Obito, 2, "13", "001 c aux"}.chave()), 135001);
}

namespace {
/// Acts of one kind, which a clerk includes, corrects and deletes.
struct Livro {
    TipoImagem tipo;
    AtosDigitalizados atos;
    std::function<bool(qint64 id, const QVariantMap &ato)> inclui;
    std::function<bool(qint64 id, int termo)> muda;
    std::function<bool(qint64 id)> exclui = {}; ///< none: a death is only cancelled
};

class PaginasDosLivros : public Imagens {
protected:
    static Livro doRegistro(TipoImagem tipo, const LivroRegistro &livro, const std::function<bool(qint64)> &exclui = {})
    {
        const auto inclui = [&livro](qint64 id, const QVariantMap &ato) {
            return incluiRegistro(livro, ato, Lugar::Digitado, livro.banco,
                                  [&] { return gravaLinha(livro.tabela(), id, ato, livro.chave); });
        };
        const auto muda = [&livro](qint64 id, int termo) {
            const char *tabela = livro.tabela();
            QVariantMap ato = leLinha(tabela, id, livro.chave);
            ato[livro.termo] = termo;
            return alteraRegistro(livro, id, ato, {{tabela, {{livro.termo, termo}}}}, "ALTERAÇÃO");
        };
        return {tipo, livro, inclui, muda, exclui};
    }
    const QList<Livro> livros{
        doRegistro(TipoImagem::Nascimento, livroNascimentos(), [](qint64 id) { return excluiNascimento(id, "EXCLUIDO "); }),
        doRegistro(TipoImagem::Casamento, livroCasamentos(), [](qint64 id) { return excluiSegundaVia(leCasamento(id)); }),
        doRegistro(TipoImagem::Obito, livroObitos()),
        {TipoImagem::Interdicao, dadosLivroE(TipoLivroE::Interdicao),
         [](qint64 id, const QVariantMap &ato) {
             return atoLivroE(TipoLivroE::Interdicao).inclui(id, ato) == atoLivroE::Gravacao::Gravado;
         },
         [](qint64 id, int termo) {
             const atoLivroE ato(TipoLivroE::Interdicao);
             return ato.altera(id, {{"TERMO", comZeros(termo, 6)}}, ato.le(id)) == atoLivroE::Gravacao::Gravado;
         },
         [](qint64 id) { return atoLivroE(TipoLivroE::Interdicao).exclui(id); }},
    };
    Digitalizado inclui(const Livro &livro, qint64 id, int termo, const char *folha)
    {
        const AtosDigitalizados &a = livro.atos;
        EXPECT_TRUE(livro.inclui(id, {{a.termo, termo}, {a.livro, "005"}, {a.folha, folha}}));
        return {livro.tipo, id, QString::number(termo), "005", folha};
    }
};
} // namespace

TEST_F(PaginasDosLivros, oldOnesStayWithActsThatPassThroughEachOthersTerms)
{
    struct Passo {
        qint64 ato;
        int termo;
    };
    const QList<Passo> historias[] = {{{1, 12}, {1, 11}},           // mistyped as the next one's, and put right
                                      {{1, 12}, {2, 11}},           // exchanged
                                      {{1, 12}, {2, 13}, {3, 14}}}; // a whole run by one
    constexpr int atos = 3, combinacoes = 1 << atos;
    for (const Livro &livro : livros)
        for (const auto &historia : historias)
            for (int digitalizados = 0; digitalizados < combinacoes; ++digitalizados) {
                SCOPED_TRACE(livro.atos.tabela);
                QMap<qint64, Digitalizado> registros;
                le(QString("DELETE FROM ") + livro.atos.tabela);
                le("DELETE FROM " + livro.atos.imagens);
                const auto pagina = [&](qint64 id) { return digitalizados >> (id - 1) & 1 ? QString("de%1.jpg").arg(id) : ""; };
                for (qint64 id = 1; id <= atos; ++id) {
                    registros[id] = inclui(livro, id, 10 + int(id), qPrintable(QString("01%1").arg(id)));
                    if (pagina(id).isEmpty()) continue;
                    le(QString("INSERT INTO %1 (CD_IMA_VERSO, CAMINHO) VALUES (%2, 'C:\\%3')")
                           .arg(livro.atos.imagens)
                           .arg(registros[id].chave())
                           .arg(pagina(id)));
                }
                for (const Passo &passo : historia) {
                    ASSERT_TRUE(livro.muda(passo.ato, passo.termo));
                    registros[passo.ato].termo = QString::number(passo.termo);
                    for (const Digitalizado &ato : registros) {
                        EXPECT_EQ(caminhoDaPagina(ato, Verso).section('\\', -1), pagina(ato.id));
                        EXPECT_EQ(ato.contaImagens(), pagina(ato.id).isEmpty() ? 0 : 1);
                    }
                }
            }
}

TEST_F(PaginasDosLivros, noneIsShownOrReplacedByAnotherActInItsTerm)
{
    const auto pagina = [](const Digitalizado &registro) { return bytes(caminhoDaPagina(registro, Frente)); };
    const auto digitaliza = [](const Digitalizado &registro, const char *imagem) {
        return gravaPagina(registro, Frente, {imagem, false});
    };
    for (const Livro &livro : livros) {
        SCOPED_TRACE(livro.atos.tabela);
        const auto peloMenu = [&](const char *termo, const char *numero, const char *folha) {
            return Digitalizado{livro.tipo, 0, termo, numero, folha}.comoGravado();
        };
        const Digitalizado ana = inclui(livro, 1, 124, "062");
        ASSERT_TRUE(digitaliza(ana, "de Ana"));
        le(QString("UPDATE %1 SET CD_IMA_FRENTE = %2").arg(livro.atos.imagens).arg(ana.chave())); // as earlier versions kept it
        Digitalizado bia = inclui(livro, 2, 124, "107");                                          // a slip for 214
        EXPECT_EQ(pagina(bia), "");
        EXPECT_EQ(bia.contaImagens(), 0);
        ASSERT_TRUE(digitaliza(peloMenu("124", "5 E", "107"), "de Bia"));
        EXPECT_EQ(pagina(ana) + pagina(bia), "de Anade Bia");
        EXPECT_EQ(pagina(peloMenu("124", "5", "62 V")), "de Ana");
        EXPECT_EQ(peloMenu("124", "5", "63").id, 0); // neither of the two

        ASSERT_TRUE(livro.muda(2, 214));
        bia.termo = "214";
        EXPECT_EQ(pagina(ana) + pagina(bia), "de Anade Bia");
        EXPECT_EQ(pagina(peloMenu("214", "005", "1")), "de Bia"); // whatever page is typed: there is no other
        EXPECT_EQ(peloMenu("214", "005 AUX", "107").id, 0);

        ASSERT_TRUE(digitaliza(peloMenu("300", "005", "150"), "antes do termo"));
        Digitalizado eva = inclui(livro, 3, 300, "150");
        EXPECT_EQ(pagina(eva), "antes do termo");
        ASSERT_TRUE(digitaliza(eva, "de Eva"));
        ASSERT_TRUE(excluiPagina(eva, Frente));
        EXPECT_EQ(pagina(eva), "antes do termo");
        ASSERT_TRUE(livro.muda(3, 301));
        eva.termo = "301";
        EXPECT_EQ(pagina(eva) + pagina(peloMenu("300", "005", "150")), "antes do termo");

        if (!livro.exclui) continue;
        ASSERT_TRUE(livro.exclui(1));
        EXPECT_EQ(pagina(inclui(livro, 4, 124, "062")), "de Ana"); // typed again
        inclui(livro, 5, 214, "108");
        ASSERT_TRUE(livro.exclui(2));
        EXPECT_EQ(pagina({livro.tipo, 5, "214", "005", "108"}), "");
    }
}

TEST_F(PaginasDosLivros, oneScannedBeforeItsActWaitsForItUnderItsTerm)
{
    const Livro &nascimentos = livros[0];
    const auto digitaliza = [](const char *termo, const char *folha) {
        const Digitalizado lugar = Digitalizado{TipoImagem::Nascimento, 0, termo, "5", folha}.comoGravado();
        return gravaPagina(lugar, Frente, {QByteArray("de ") + termo, false});
    };
    const auto pagina = [](const Digitalizado &registro) { return bytes(caminhoDaPagina(registro, Frente)); };
    ASSERT_TRUE(digitaliza("124", "62") && digitaliza("125", "63"));
    Digitalizado ana = inclui(nascimentos, 1, 125, "062"); // a slip for 124
    EXPECT_EQ(pagina(inclui(nascimentos, 2, 125, "063")), "de 125");
    ASSERT_TRUE(nascimentos.muda(1, 124));
    ana.termo = "124";
    EXPECT_EQ(pagina(ana), "de 124");

    le("UPDATE NASCIMENTO SET cd_situacao = 1 WHERE ID = 1");
    inclui(nascimentos, 3, 126, "063"); // a slip for 127
    ASSERT_TRUE(digitaliza("126", "64"));
    ASSERT_TRUE(nascimentos.muda(3, 127));
    EXPECT_EQ(pagina(inclui(nascimentos, 4, 126, "064")), "de 126");
    EXPECT_EQ(pagina(inclui(nascimentos, 5, 124, "62 V")), "de 124"); // typed anew

    ASSERT_TRUE(digitaliza("130", "65"));
    const Digitalizado eva = inclui(nascimentos, 6, 130, "065");
    const Digitalizado bia = inclui(nascimentos, 7, 130, "107"); // a slip for 310
    EXPECT_EQ(pagina(eva) + '|' + pagina(bia), "de 130|");
    EXPECT_EQ(bia.contaImagens(), 0);

    Digitalizado rui = inclui(nascimentos, 8, 140, "070");
    le(QString("INSERT INTO IMA_NASCIMENTO (CD_IMA_FRENTE, CAMINHO) VALUES (%1, 'C:\\antiga.jpg')").arg(rui.chave()));
    ASSERT_TRUE(digitaliza("140", "7")); // his page again, from an earlier version; a slip for 70
    ASSERT_TRUE(nascimentos.muda(8, 141));
    rui.termo = "141";
    EXPECT_EQ(pagina(rui), "de 140");
}

TEST_F(Imagens, bookEOpensItsPageAndTakesItAlong)
{
    auto &ausencia = abre<frmLivroE_Ausencia>();
    espera("O registro não foi salvo, TERMO = 0 ");
    ausencia.cmdAlterarImagem->click();

    const auto digitalizaEMuda = [this](auto &j, TipoLivroE tipo, const QString &termo) {
        const DadosLivroE &t = dadosLivroE(tipo);
        le(QString("INSERT INTO %1 (%2, TERMO, LIVRO, FOLHA, %3, %4) VALUES (1, '000034', '005 E', '012', 'ANA', '2019-05-10')")
               .arg(t.tabela, t.id, t.nome, t.data));
        j.AtualizaForm(1);
        atende<frmLivroE_Digitalizar>([this](auto &folha) {
            importa(folha, png);
            folha.descarrega();
        });
        j.cmdAlterarImagem->click();
        const atoLivroE ato(tipo, {});
        ASSERT_EQ(ato.altera(1, {{"TERMO", termo}}, ato.le(1)), atoLivroE::Gravacao::Gravado);
        j.AtualizaForm(1);
        EXPECT_EQ(j.lblQdtdDigitalizacao->text(), "1 Digitalização");
    };
    digitalizaEMuda(ausencia, TipoLivroE::Ausencia, "000035");
    digitalizaEMuda(abre<frmLivroE_TranscricaoEstadoCivil>(), TipoLivroE::TranscricaoEstadoCivil, "000036");
}

TEST_F(Imagens, documentsAreAddedReplacedAndDeletedByTheirRows)
{
    le("INSERT INTO IMA_CASAMENTO (CD_IMA, ID_IMAGEM, FOLHA) VALUES (1, 7, 'de outro')");
    EXPECT_EQ(documentosDe({TipoImagem::Casamento, 8}).RecordCount(), 0);
    atende<frmLivroE_Imagens>([this](auto &j) {
        const auto alterando = [&](bool sim, const QStringList &avisos = {}) {
            espera("Alterar o documento selecionado? ", sim);
            importa(j, png, avisos);
        };
        atalho(Qt::Key_D);
        alterando(false);
        fotografa(&j, "frmLivroE_Imagens-documentos");
        j.gridImagem->setLinha(1);
        alterando(true);
        EXPECT_EQ(le("SELECT CD_IMA, FOLHA FROM IMA_NASCIMENTO ORDER BY 1"), "1|034 V - Imag.1 2|034 V - Imag.2");

        ASSERT_TRUE(QFile::remove(Caminhos::nativo(j.imgX->arquivo())));
        j.gridImagem->setLinha(1);
        j.gridImagem->setLinha(0);
        EXPECT_TRUE(j.fraImagem->title().startsWith("Imagem não encontrada: "));
        espera("Confirma a exclusão da imagem?");
        j.cmdExcluirImg->click();
        EXPECT_TRUE(j.imgX->arquivo().endsWith("Nascimento-T_5679-LV_012 A-FL_034 V_Ima_Import_2"));

        le("DELETE FROM IMA_NASCIMENTO");
        alterando(true, {"Registro não encontrado!!"});
        EXPECT_EQ(j.gridImagem->linhas(), 0);
        j.descarrega();
    });
    frmLivroE_Imagens::abre(ana, nullptr);
    Digitalizado naoGravada = ana;
    naoGravada.id = 0;
    for (const auto abre : {frmLivroE_Imagens::abre, frmLivroE_Digitalizar::abre}) {
        espera("O registro não foi salvo, número de termo = 0");
        abre(naoGravada, nullptr);
    }
}

TEST_F(Imagens, thePrintoutFitsOneSheet)
{
    naFolha(ana, [this](auto &j) {
        atalho(Qt::Key_D);
        for (const bool sim : {false, true}) {
            EXPECT_FALSE(j.chkRodape->isChecked());
            j.chkCabecalho->setChecked(true);
            j.chkRodape->setChecked(true);
            espera("Confirma impressão? ");
            espera("Confirma impressão com Cabeçalho e Rodapé? ", sim);
            j.cmdImprimir->click();
        }
    });
    ASSERT_EQ(papel.size(), 70);
    EXPECT_EQ(papel[13], QString(21, ' ') + "TERMO: 5679 LIVRO: 012 A FOLHA: 034 V");
    EXPECT_TRUE(papel[58].startsWith("Era o que continha"));
}

TEST_F(Imagens, everyKindOfRecordCountsItsPageAndItsDocument)
{
    const auto digitaliza = [this] {
        atende<frmTipoDigitalizacao>([this](auto &escolha) {
            const auto umaImagem = [this](auto &j) {
                importa(j, png);
                j.descarrega();
            };
            atende<frmLivroE_Digitalizar>(umaImagem);
            escolha.cmdDigitalizar->click();
            escolha.optDocumentos->setChecked(true);
            atende<frmLivroE_Imagens>(umaImagem);
            escolha.cmdDigitalizar->click();
            escolha.descarrega();
        });
    };
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, nu_livro, nu_folha, no_noivo, no_noiva) VALUES (10, 5, '002 B', '1', "
       "'A', 'B')");
    le("INSERT INTO OBITO (ID, nu_registro, nu_livro, nu_folha, no_pessoa) VALUES (10, 5, '003 C', '1', 'A')");
    const auto doLivro = [&]<class Janela>(std::shared_ptr<Janela> j, auto botao) {
        ASSERT_TRUE(j->carrega(10));
        digitaliza();
        (j.get()->*botao)->click();
        const auto denovo = nova<Janela>();
        denovo->carrega(10);
        for (const auto &aberta : {j, denovo}) EXPECT_EQ((aberta.get()->*botao)->text(), "2 - &Digitalizações");
    };
    doLivro(nova<frmNascimento>(), &frmNascimento::cmdDigitalizar);
    doLivro(nova<frmCasamento>(), &frmCasamento::cmdCertidao);
    doLivro(nova<frmObito>(), &frmObito::cmdAvisoOficio);

    for (const DadosLivroE &t : tiposLivroE) {
        if (!*t.janela) continue;
        SCOPED_TRACE(t.janela);
        le(QString("INSERT INTO %1 (%2, %3, %4, %5, %6) VALUES (1, '000034', '005 E', '012', 'ANA')")
               .arg(t.tabela, t.id, t.termo, t.livro, t.folha, t.nome));
        const auto j = std::static_pointer_cast<clsJanelaLivroE>(janela(t.janela));
        j->AtualizaForm(1);
        digitaliza();
        aperta(*j, "imagens");
        confere(*j, "lblQdtdDigitalizacao=2 Digitalizações");
        j->AtualizaForm(1);
        confere(*j, "lblQdtdDigitalizacao=2 Digitalizações");
    }
}
