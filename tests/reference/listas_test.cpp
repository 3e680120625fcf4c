#include "Pane.h"
#include "escritorio.h"
#include "platform/clsArquivoTexto.h"
#include "reference/frmCidade.h"
#include "reference/frmCidadeCad.h"
#include "reference/frmMostraMunicipio.h"
#include "reference/frmProfissao.h"

/// Stands for a window whose fields have pick lists.
class Registro : public clsJanela {
public:
    Registro() : clsJanela("Registro", "")
    {
        monta(coluna({txtNoCidade, txtNoEstado, txtProfissPessoa, txtNoPai}));
        listaNoF2<frmCidade>({txtNoCidade, txtNoEstado});
        listaNoF2<frmProfissao>({txtProfissPessoa});
    }
    CONTROLES(ctlTexto, txtNoCidade, txtNoEstado, txtProfissPessoa, txtNoPai)
};

class Listas : public Escritorio {
protected:
    Listas()
    {
        registro = janela<Registro>();
        mostra(registro.get());
    }
    QString cidades(const QString &onde) { return le("SELECT * FROM SISTEMA_CIDADE WHERE " + onde + " ORDER BY CD_ESTADO"); }
    static void arquivo(const char *nome, const QStringList &linhas)
    {
        clsArquivoTexto texto(QString("C:\\VESSORA\\RegistroCivil\\") + nome, clsArquivoTexto::Cria);
        for (const QString &linha : linhas) texto.linha(linha);
        texto.fecha();
    }
    std::shared_ptr<Registro> registro;
};

TEST_F(Listas, enterTakesTheTownThatIsTyped)
{
    le("INSERT INTO SISTEMA_CIDADE (NO_CIDADE, CD_ESTADO) VALUES ('Bom-Fim', 'AA')");
    for (const auto &[digitada, uf, marcada] : {std::tuple("PALMAS", "", "Palmas-PR"),
                                                {"PALMAS", "TO", "Palmas-TO"},
                                                {"PALMAS", "ES", "Palmas-PR"},
                                                {"Dourados", "", "Dourados-MS"},
                                                {"aracatuba", "", "Araçatuba-SP"},
                                                {"BOM FIM", "", "Bom-Fim-AA"},
                                                {"dourado", "", "Dourado-SP"},
                                                {"palmas-t", "", "Palmas-TO"}}) {
        registro->txtNoCidade->setText(digitada);
        registro->txtNoEstado->setText(uf);
        atende<frmCidade>([&](frmCidade &f) {
            EXPECT_EQ(f.ListBox1->texto(), QString(marcada));
            f.descarrega();
        });
        QTest::keyClick(registro->txtNoCidade, Qt::Key_F2);
    }
}

TEST_F(Listas, escolhePeloTecladoESegue)
{
    digita("sao ma");
    atende<frmCidade>([](frmCidade &f) {
        EXPECT_EQ(f.ListBox1->texto(), u"São Mamede-PB");
        for (int i = 0; i < 3; ++i) tecla(Qt::Key_Down);
        tecla(Qt::Key_Return);
    });
    tecla(Qt::Key_F2);
    EXPECT_EQ(registro->txtNoCidade->texto() + registro->txtNoEstado->texto(), u"São MarcosRS");
    EXPECT_TRUE(QTest::qWaitFor([&] { return registro->txtNoEstado->hasFocus(); }));

    registro->txtNoCidade->setFocus();
    atende<frmCidade>([](frmCidade &f) {
        digita("olho d'x"); // there is none: Enter leaves the clerk in the list
        tecla(Qt::Key_Return);
        EXPECT_FALSE(f.cmdExclui->isEnabled());
        tecla(Qt::Key_Backspace);
        EXPECT_EQ(f.ListBox1->texto(), u"Olho d´Água-PB");
        tecla(Qt::Key_Escape);
    });
    tecla(Qt::Key_F2);
    EXPECT_EQ(registro->txtNoCidade->texto(), u"São Marcos");
}

TEST_F(Listas, umaLeituraQueFalhaDeixaAsEntradas)
{
    const auto f = janela<frmProfissao>();
    mostra(f.get());
    const int entradas = f->ListBox1->count();
    const Pane pane("SELECT * FROM SISTEMA_PROFISSAO");
    espera("Digite nova Profissão:", f->ListBox1->texto());
    espera("Já existe esta Profissão!");
    espera(Pane::aviso(queda::semLeitura));
    f->cmdInclui->click();
    EXPECT_EQ(f->ListBox1->count(), entradas);

    const auto semEntradas = nova<frmProfissao>();
    const Pane aoAbrir("SELECT * FROM SISTEMA_PROFISSAO");
    espera(Pane::aviso(queda::semLeitura));
    mostra(semEntradas.get());
    semEntradas->cmdExclui->click(); // nothing is chosen, and nothing happens
}

TEST_F(Listas, incluiEExcluiCidade)
{
    const auto f = janela<frmCidade>();
    mostra(f.get());
    atende<frmCidadeCad>([this](frmCidadeCad &c) {
        digita("vitória");
        espera("Informe o estado da Cidade");
        c.cmdConfirma->click();
        c.cmbEstado->setTexto("ES");
        espera("Já existe esta cidade!");
        c.cmdConfirma->click();
        c.cmbEstado->setTexto("AC");
        c.cmdConfirma->click();
    });
    f->cmdInclui->click();
    EXPECT_EQ(cidades("no_cidade = 'vitória'"), u"0|vitória|AC");

    mostra(f.get());
    digita("bom jesus-rn");
    espera("Confirma?", false);
    f->cmdExclui->click();
    espera("Confirma?");
    f->cmdExclui->click();
    EXPECT_EQ(le("SELECT CD_ESTADO FROM SISTEMA_CIDADE WHERE no_cidade = 'Bom Jesus' ORDER BY CD_ESTADO"), "PB PI RS SC");
}

TEST_F(Listas, importaCidades)
{
    const auto f = janela<frmCidade>();
    mostra(f.get());
    espera("frmCidade.CmdImportar_Click: Não foi possível abrir C:\\VESSORA\\RegistroCivil\\cidades.txt");
    f->CmdImportar->click();
    arquivo("cidades.txt", {"Código;Cidade;UF", ""});
    espera("C:\\VESSORA\\RegistroCivil\\cidades.txt não tem nenhuma linha válida. A tabela continua como estava.");
    f->CmdImportar->click();
    EXPECT_EQ(le("SELECT count(*) FROM SISTEMA_CIDADE"), "5570");

    arquivo("cidades.txt", {"00012;Pau d'Arco ;PA", "abc  Vitória;ES", "", "  345 Vitória;E;S", "00013;Sem Estado"});
    espera("Importação efetuada com sucesso!\n\nLinhas sem os dados necessários, ignoradas: 2, 5");
    f->CmdImportar->click();
    EXPECT_EQ(cidades("1"), u"345|Vitória|ES 12|Pau d'Arco|PA");
    EXPECT_EQ(f->ListBox1->count(), 2);
}

TEST_F(Listas, profissoes)
{
    arquivo("profissoes.txt", {"      2OUTRAS", "0000037OLEIRO"});
    const auto f = janela<frmProfissao>();
    mostra(f.get());
    espera("Importação efetuada com sucesso!");
    f->cmdImporta->click();
    for (const char *resposta : {"Domadora", "domadora ", ""}) {
        espera("Digite nova Profissão:", resposta);
        if (resposta == QString("domadora ")) espera("Já existe esta Profissão!");
        f->cmdInclui->click();
    }
    EXPECT_EQ(le("SELECT * FROM SISTEMA_PROFISSAO ORDER BY codigo"), "-2|Domadora 2|OUTRAS 37|OLEIRO");

    for (const auto &[procura, profissao] : {std::pair("ole", "OLEIRO"), std::pair("outra", "Benzedeira")}) {
        mostra(registro.get());
        registro->txtProfissPessoa->setText(procura);
        registro->txtProfissPessoa->setFocus();
        atende<frmProfissao>([](frmProfissao &) { tecla(Qt::Key_Return); });
        if (profissao == QString("Benzedeira")) espera("Digite a Profissão: ", "Benzedeira ");
        tecla(Qt::Key_F2);
        EXPECT_EQ(registro->txtProfissPessoa->texto(), profissao);
    }
    registro->txtProfissPessoa->setText("outra");
    atende<frmProfissao>([](frmProfissao &) { tecla(Qt::Key_Return); });
    escolheNaLista<frmProfissao>({registro->txtProfissPessoa}, frmProfissao::Outra::ComoNaLista);
    EXPECT_EQ(registro->txtProfissPessoa->texto(), "OUTRAS");
}

TEST_F(Listas, municipioDeMesmoNome)
{
    atende<frmMostraMunicipio>([](frmMostraMunicipio &) {
        tecla(Qt::Key_Down);
        tecla(Qt::Key_Return);
    });
    clsBaseRc base(Banco::OB);
    const auto municipio = frmMostraMunicipio::escolhe(
        base.Executa("SELECT cd_munip, no_munip, cd_uf FROM OB_MUNIP_IBGE WHERE no_munip = 'BOMJESUS' ORDER BY 1"), nullptr);
    ASSERT_TRUE(municipio);
    EXPECT_EQ(municipio->codigo + municipio->uf, "240170RN");
}
