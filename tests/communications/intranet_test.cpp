#include "Comunicacoes.h"
#include "Pane.h"
#include "ServidorFtp.h"
#include "communications/clsIntranet.h"
#include "communications/frmCasIntranetComunicacao.h"
#include "communications/frmConectaIntranet.h"
#include "communications/frmIntranetCartorios.h"
#include "communications/frmIntranetComunicRecebidas.h"
#include "communications/frmIntranetStatus.h"
#include "communications/frmObitoIntranetComunicacao.h"
#include "core/campos.h"
#include "core/windows/botaoIntranet.h"
#include "platform/clsArquivoTexto.h"
#include "startup/MDIStart.h"
#include <QMenu>

using namespace Comunicacao;

class Intranet : public Comunicacoes {
protected:
    Intranet()
    {
        atendeNoTeste = [outras = atendeNoTeste](clsJanela *janela) { // a transfer needs no clerk
            if (!dynamic_cast<frmIntranetStatus *>(janela)) outras(janela);
        };
    }
    void viraODestinatario()
    {
        Config.CodServentia = 6002;
        le("INSERT INTO SISTEMA_INTRANET_CARTORIOS (id_cart, nome_cart) VALUES (6001, '1º Ofício de Serra')");
    }
    void recebe()
    {
        espera("Operação finalizada com sucesso !");
        frmIntranetStatus::recebe(nullptr);
    }
    void esperaALeitura()
    {
        espera(
            "A T E N Ç Ã O!\nApos efetuar a leitura do(s) arquivo(s). Os arquivos serão\n"
            "movidos para o diretorio de   'C:\\Vessora\\Tratados'.\nNão será permitida a leitura dos mesmo novamente.\n"
            "caso sua rotina seja interrompida,favor comunicar o remetente do(s) \narquivos para reenviar. Deseja continuar ?");
    }
    static frmIntranetComunicRecebidas &leitor(Ato ato)
    {
        frmIntranetComunicRecebidas::abre(ato, nullptr);
        return *janela<frmIntranetComunicRecebidas>();
    }
    QString linhaDoObito()
    {
        return Aviso::linha(Ato::Obito, *seleciona(Ato::Obito, Situacao::EmVigor, {comTermo}).begin(),
                            destinos(Ato::Obito).last(), 6001);
    }

    const QString saidaCA = pastaDeSaida(Ato::Casamento), entradaCA = pastaDeEntrada(Ato::Casamento);
    const char *const anotada = "Anotações efetuada com Sucesso.";
    const char *const naoBaixou = "Não foi possível abrir um dos arquivos de comunicação Tente novamente.";
};

TEST(NomeDoAviso, soAsDuasFormas)
{
    for (const char *nome : {"CA6001600241.txt", "OB012300079.txt", "CA12345_234567_41.txt", "OB7_23456_1.txt"})
        EXPECT_EQ(NomeDoAviso::le(nome).value().texto(), nome);
    for (const char *nome : {"..\\..\\x.txt", "CAxxxx60021.txt", "CA60016002.txt", "CA6001600241.txt\n", "XX6001600241.txt",
                             "CA1_2_3.txt/..", "CA1_2.txt", "CA٦٠٠١60021.txt"})
        EXPECT_FALSE(NomeDoAviso::le(nome)) << nome;
}

TEST_F(Intranet, doCasamentoAAnotacao)
{
    const ServidorFtp servidor("Intranet");
    const auto f = nova<frmCasIntranetComunicacao>();
    mostra(f.get());
    f->optData->click();
    digita("15052019");
    tecla(Qt::Key_Return);
    digita("15052019");
    f->cmdConfirmar->click();
    EXPECT_EQ(f->dgComunicacoes->valor(19) + '|' + f->dgComunicacoes->valor(23),
              "Cartório cod.: 6002|Na.Noivo/Ca.Noivo/Na.Noiva");
    fotografa(f.get(), "frmCasIntranetComunicacao-lista");
    espera("As comunicações foram geradas com sucesso !");
    espera("Deseja enviar as comunicações via Intranet ?");
    espera("Arquivos enviados com sucesso !");
    f->cmdGeraXML->click();
    const QByteArray enviado = bytes(servidor.pasta.filePath("intranet/6002/CA6001600241.txt"));
    EXPECT_EQ(enviado.size(), 1479);
    EXPECT_TRUE(enviado.startsWith("6001N10    15        2 A       7         03/02/1990JOSE LIMA"));
    EXPECT_EQ(le("SELECT nu_intranet_comunicnoivo, nu_intranet_comunicnoivo2, nu_intranet_comunicnoiva FROM CA_COMPLEMENTO"),
              "7|8|9");
    EXPECT_EQ(le("SELECT id_intranet FROM CA_INTRANET_LOG"), "7 8 8 9 9 10");
    EXPECT_TRUE(
        bytes("C:\\Vessora\\Log\\LOG_CA6001600241.TXT").startsWith("Codigo:6002 Tipo:CA Seq.:41 Arquivo:CA6001600241.txt"));

    viraODestinatario();
    le("INSERT INTO NASCIMENTO (ID, cd_registro, no_pessoa, nu_livro, nu_folha, cd_situacao) VALUES "
       "(1, 16, 'Ana Reis ', '004 A', '009', 0), (2, 16, 'ANA REIS', '004 A', '009', 1), (3, 16, 'ANA REIS', '001 A', '009', 0)");
    for (int vez = 0; vez < 2; ++vez) {
        recebe();
        auto &lidas = leitor(Ato::Casamento);
        esperaALeitura();
        lidas.Command1->click();
        fotografa(&lidas, "frmIntranetComunicRecebidas-lista");
        lidas.lsvResultado->setLinha(lidas.lsvResultado->linhas() - 1);
        espera(anotada);
        lidas.cmdAnotar->click();
        EXPECT_EQ(arquivos(saidaCA) + arquivos(entradaCA), "");
        EXPECT_TRUE(QDir(servidor.pasta.filePath("intranet/6002")).isEmpty());
        grava(servidor.pasta.filePath("intranet/6002/CA6001600241.txt"), enviado);
    }
    EXPECT_EQ(
        le("SELECT id_destino, id_quem, TEXTO_AVB FROM AV_CADASTRO"),
        "1|2|ANA REIS, deste assento casou-se no dia 15/05/2019  passando a assinar : ANA REIS LIMA com JOSE LIMA passando a "
        "assinar : JOSE LIMA , conforme consta no Livro: 012 B, Folha: 045 V sob o Nro: 678, no 1º Ofício de Serra.");
    espera("Há comunicações lidas que ainda não foram anotadas. Deseja fechar assim mesmo?");
    leitor(Ato::Casamento).cmdRetornar->click();
}

TEST_F(Intranet, obitoAnotadoNoCasamento)
{
    le("INSERT INTO OBITO (ID, nu_registro, cd_tipo) VALUES (4, 51, 1)");
    const auto f = nova<frmObitoIntranetComunicacao>();
    f->txtTermo[2]->setText("51");
    f->cmdConfirmar->click();
    espera("As comunicações foram geradas com sucesso !");
    espera("Deseja enviar as comunicações via Intranet ?", false);
    f->cmdGerarComunic->click();
    EXPECT_EQ(le("SELECT nu_intranet_comunic2 FROM OBITO ORDER BY ID"), "7 0");
    const QByteArray aviso = bytes(pastaDeSaida(Ato::Obito) + "OB6001600241.txt");
    EXPECT_EQ(aviso.size(), 704 + 2);

    viraODestinatario();
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, no_noivo, no_noiva, no_noiva_casada) VALUES (11, 33, 'RUI', 'X', 'João "
       "Souza')");
    grava(pastaDeEntrada(Ato::Obito) + "OB6001600241.txt", aviso);
    auto &lidas = leitor(Ato::Obito);
    esperaALeitura();
    lidas.Command1->click();
    {
        const Pane pane("INSERT INTO AV_CADASTRO");
        espera(Pane::aviso(queda::nadaGravado));
        lidas.cmdAnotar->click();
    }
    espera(anotada); // the line has stayed
    lidas.cmdAnotar->click();
    EXPECT_EQ(
        le("SELECT CD_DESTINO, id_destino, id_quem, TEXTO_AVB FROM AV_CADASTRO"),
        "2|11|1|JOÃO SOUZA, faleceu no dia 01/05/2019, conforme termo 51, fls.001 do livro 003 C, no 1º Ofício de Serra.,Para "
        "constar fiz esta anotação.");
    espera("Não existe registro selecionado");
    lidas.cmdAnotar->click();
}

TEST_F(Intranet, oAssentoENoLivroENaFolhaDoAviso)
{
    le("INSERT INTO CARTORIOS_CRC_NACIONAL (numero_cnj, nome, municipio, uf) VALUES ('006001', 'Cartório da Sede', 'Serra', "
       "'ES')");
    EXPECT_EQ(nomeNaIntranet(6001), "Cartório da Sede, Serra-ES");
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, no_noivo, no_noiva) VALUES (11, 33, 'JOÃO SOUZA', 'X')");
    const Recebido recebido{*NomeDoAviso::le("OB6001600241.txt"), *Aviso::le(Ato::Obito, linhaDoObito()), "Ofício"};
    for (const auto &[lugar, anotada] : std::initializer_list<std::pair<const char *, Anotacao>>{
             {"nu_livro = '9 B', nu_folha = '6'", Anotacao::SemRegistro}, // a namesake, who lives
             {"nu_livro = '5 B', nu_folha = '7'", Anotacao::SemRegistro},
             {"nu_livro = ' ', nu_folha = '006 V'", Anotacao::Feita}}) {
        le(QString("UPDATE CASAMENTO SET %1 WHERE nu_sequencia = 11").arg(lugar));
        EXPECT_EQ(anota(recebido), anotada) << lugar;
    }
}

TEST_F(Intranet, quemMudouDeNomeEAchadoPeloLugarDoNascimento)
{
    le("UPDATE OBITO SET no_pessoa = 'EVA REIS LIMA', cd_cart_intranet_na = 6002, dt_reg_na = '1950-06-02'"); // term 20, 1 A, 2
    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa) VALUES (7, 20, '001 A', '002', 'EVA REIS')");
    const QString linha = Aviso::linha(Ato::Obito, *seleciona(Ato::Obito, Situacao::EmVigor, {comTermo}).begin(),
                                       destinos(Ato::Obito).first(), 6001);
    const Recebido recebido{*NomeDoAviso::le("OB6001600241.txt"), *Aviso::le(Ato::Obito, linha), "Ofício"};
    for (const auto &[registro, anotada] : std::initializer_list<std::pair<const char *, Anotacao>>{
             {"dt_registro = NULL", Anotacao::SemRegistro}, // a namesake, perhaps, who lives
             {"dt_registro = '1950-06-03'", Anotacao::SemRegistro},
             {"dt_registro = '1950-06-02', nu_livro = '001 B'", Anotacao::SemRegistro},
             {"nu_livro = '001 A', nu_folha = '002 V'", Anotacao::SemRegistro},
             {"nu_folha = '002', no_pessoa = 'EVANI REIS'", Anotacao::SemRegistro},
             {"no_pessoa = 'Eva Reis', cd_situacao = 1", Anotacao::SemRegistro},
             {"cd_situacao = 0, no_pessoa = 'Éva Reis'", Anotacao::Feita}}) {
        le(QString("UPDATE NASCIMENTO SET %1").arg(registro));
        EXPECT_EQ(anota(recebido), anotada) << registro;
    }
    le("UPDATE AV_CADASTRO SET TEXTO_AVB = 'Certifico que ' || TEXTO_AVB || ' Dou fé.'");
    Recebido outraVez = recebido;
    outraVez.origem = "Ofício da Sede"; // as it is called now
    EXPECT_EQ(anota(outraVez), Anotacao::Feita);
    EXPECT_EQ(le("SELECT count(*) FROM AV_CADASTRO"), "1");
    outraVez.aviso.dataDoAto = "02/05/2019";
    EXPECT_EQ(anota(outraVez), Anotacao::Feita);
    EXPECT_EQ(le("SELECT count(*) FROM AV_CADASTRO"), "2");
}

TEST_F(Intranet, aFolhaDizOndeEOQueAnotar)
{
    const QString noiva = "ANA MARIA DOS SANTOS REIS DE ALBUQUERQUE CAVALCANTI E SILVA";
    Aviso aviso;
    aviso.letra = "N";
    aviso.termo = "16";
    aviso.livro = "4 A";
    aviso.folha = "9";
    aviso.noivo = "JOSE LIMA";
    aviso.noiva = noiva;
    aviso.noivaCasada = "ANA LIMA";
    aviso.dataDoAto = "15/05/2019";
    imprimeParaAnotar({*NomeDoAviso::le("CA6001600241.txt"), aviso, "1º Ofício de Serra"});
    EXPECT_TRUE(saiu("     Anotar no registro de: NASCIMENTO\n     Termo: 16\n     Livro: 4 A\n     Folha: 9\n"
                     "     Nome do noivo: JOSE LIMA\n     Passou a assinar: JOSE LIMA\n     Nome da noiva: " +
                     noiva +
                     "\n     Passou a assinar: ANA LIMA\n     Data do casamento: 15/05/2019\n"
                     "     Cartório de origem: 1º Ofício de Serra"));
}

TEST_F(Intranet, soNoNomeLongoValeONumeroNacionalDoRemetente)
{
    EXPECT_EQ(NomeDoAviso::nosso(Ato::Obito, 6002, 1).texto(), "OB600160021.txt");
    EXPECT_EQ(NomeDoAviso::nosso(Ato::Obito, 234567, 1).texto(), "OB12345_234567_1.txt");
}

TEST_F(Intranet, caixaHostil)
{
    const ServidorFtp servidor("Intranet");
    const QString caixa = servidor.pasta.filePath("intranet/6002/");
    QDir().mkpath(caixa);
    le("UPDATE OBITO SET no_pessoa = '%'");
    le("UPDATE CASAMENTO SET nu_registro = 33");
    const QByteArray linha = para1252(linhaDoObito());
    grava(caixa + "OB600160021.txt", linha + "\r\n" + linha.left(700) + "\r\n");
    grava(caixa + "..\\..\\x.txt", "x");
    grava(caixa + "CAxxxx60021.txt", "x");
    grava(caixa + "CA600160022.txt", QByteArray(11 << 20, 'x'));
    grava(caixa + "CA600160023.txt", "novo");
    grava(entradaCA + "CA600160023.txt", "ainda não lido");
    grava(caixa + "CA600160094.txt", "de outro");
    grava(caixa + "CA\r.txt", "x");
    const QString nacional = servidor.pasta.filePath("intranet/12345/"); // by which the other offices know us
    QDir().mkpath(nacional);
    grava(nacional + "CA6001_12345_5.txt", "pelo número nacional");
    viraODestinatario();
    espera(naoBaixou);
    espera(naoBaixou);
    frmIntranetStatus::recebe(nullptr);
    EXPECT_EQ(QDir(caixa).entryList(QDir::Files | QDir::Hidden).join(' '),
              "..\\..\\x.txt CA\r.txt CA600160022.txt CA600160023.txt CAxxxx60021.txt");
    EXPECT_EQ(bytes(entradaCA + "CA6001_12345_5.txt"), "pelo número nacional");
    EXPECT_TRUE(QDir(nacional).isEmpty());
    EXPECT_EQ(bytes(entradaCA + "CA600160023.txt"), "ainda não lido");
    EXPECT_FALSE(clsFtp("Intranet").recebe("/intranet/6002/CA600160022.txt"));

    grava(pastaDeEntrada(Ato::Obito) + "OB600160029.txt", "");
    auto &lidas = leitor(Ato::Obito);
    esperaALeitura();
    espera("Estes arquivos têm linhas que não são comunicações e não foram listadas:\nOB600160021.txt\nOB600160029.txt");
    lidas.Command1->click();
    ASSERT_EQ(lidas.lsvResultado1->linhas(), 1);
    espera("Informações não encontrada:  %\nLivro: 5 B\nFolha: 6\nTermo: 33");
    espera("Deseja imprimir os dados para efetuar uma\nComunicação manual ?");
    lidas.cmdAnotar->click();
    EXPECT_TRUE(saiu("DATA DO ÓBITO"));
    EXPECT_EQ(le("SELECT count(*) FROM AV_CADASTRO"), "0");
}

TEST_F(Intranet, nadaSePerde)
{
    Config.CodServentia = 6000;
    le("UPDATE CASAMENTO SET cd_cart_intranet_noivo1 = 234567, cd_cart_intranet_noivo2 = 12345, cd_cart_intranet_noiva1 = 0");
    {
        const Pane pane("COMMIT");
        espera(Pane::aviso(queda::nadaGravado));
        rotina([] { EXPECT_FALSE(clsIntranet::sbGeraTXT_Intranet({10}, Ato::Casamento)); });
    }
    EXPECT_EQ(arquivos(saidaCA) + le("SELECT count(*) FROM CA_INTRANET_LOG"), "0");
    {
        const Pane outraGravou("COMMIT", Pane::NaResposta, [] { executaNoBanco(int(Banco::CA), "PRAGMA application_id = -7"); });
        espera(Pane::aviso(queda::naoSeSabe)); // the marriage may be stamped, so its notice stays
        rotina([] { EXPECT_FALSE(clsIntranet::sbGeraTXT_Intranet({10}, Ato::Casamento)); });
    }
    EXPECT_EQ(arquivos(saidaCA), "CA12345_234567_41.txt");
    espera("Não foi possível conectar-se a Intranet, verifique sua conexão com a internet ou tente novamente mais tarde !");
    frmIntranetStatus::envia(Ato::Casamento, nullptr);
    EXPECT_TRUE(clsIntranet::sbGeraTXT_Intranet({10}, Ato::Casamento));
    EXPECT_EQ(arquivos(saidaCA), "CA12345_234567_41.txt CA12345_234567_42.txt");

    const ServidorFtp servidor("Intranet");
    QDir().mkpath(servidor.pasta.filePath("intranet/234567/CA12345_234567_42.txt")); // the server will refuse this name
    espera("Não foi possível enviar a comunicação para nosso servidor, erro ao abrir o arquivo txt - CA12345_234567_42.txt");
    frmIntranetStatus::envia(Ato::Casamento, nullptr);
    EXPECT_EQ(bytes(servidor.pasta.filePath("intranet/234567/CA12345_234567_41.txt")).left(5), "1234N");
    EXPECT_EQ(arquivos(saidaCA), "CA12345_234567_42.txt");
}

TEST_F(Intranet, oAvisoCorrigidoSubstituiOQueEspera)
{
    const auto gera = [](const QList<qint64> &casamentos) {
        EXPECT_TRUE(clsIntranet::sbGeraTXT_Intranet(casamentos, Ato::Casamento));
    };
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, nu_livro, nu_folha, cd_tipo_cas, dt_casamento, no_noivo, no_noiva, "
       "nu_regnasci_noiva, cd_cart_intranet_noiva1) VALUES (11, 678, '012 B', '045 V', 0, '2019-05-15', 'RUI', 'EVA', 3, 6002)");
    le("INSERT INTO CA_COMPLEMENTO (nu_sequencia) VALUES (11)");
    gera({10, 11});
    le("UPDATE CASAMENTO SET no_noiva_casada = 'ANA LIMA' WHERE nu_sequencia = 10");
    gera({10});
    EXPECT_EQ(arquivos(saidaCA), "CA6001600241.txt CA6001600242.txt");
    const QByteArray antes = bytes(saidaCA + "CA6001600241.txt"), agora = bytes(saidaCA + "CA6001600242.txt");
    EXPECT_TRUE(antes.contains("RUI") && !antes.contains("JOSE")); // another couple in the same place
    EXPECT_EQ(agora.count("ANA LIMA"), 3);
    le("UPDATE CASAMENTO SET cd_cart_intranet_noivo1 = 0, cd_cart_intranet_noivo2 = 0, cd_cart_intranet_noiva1 = 6003 WHERE "
       "nu_sequencia = 10");
    gera({10});
    EXPECT_EQ(arquivos(saidaCA), "CA6001600241.txt CA6001600343.txt");
    le("UPDATE CASAMENTO SET nu_registro = 679 WHERE nu_sequencia = 10");
    gera({10});
    EXPECT_EQ(arquivos(saidaCA), "CA6001600241.txt CA6001600344.txt");

    for (const char *termo : {"51", "52"}) {
        le(QString("UPDATE OBITO SET nu_registro = %1").arg(termo));
        EXPECT_TRUE(clsIntranet::sbGeraTXT_Intranet({3}, Ato::Obito));
    }
    EXPECT_EQ(arquivos(pastaDeSaida(Ato::Obito)), "OB6001600246.txt");
}

TEST_F(Intranet, deUmAtoCanceladoNenhumAvisoSai)
{
    const ServidorFtp servidor("Intranet");
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, nu_livro, nu_folha, cd_tipo_cas, dt_casamento, no_noivo, no_noiva, "
       "nu_regnasci_noiva, cd_cart_intranet_noiva1) VALUES (11, 678, '012 B', '045 V', 0, '2019-05-15', 'RUI', 'EVA', 3, 6002)");
    le("INSERT INTO CA_COMPLEMENTO (nu_sequencia) VALUES (11)");
    int arquivo = 41;
    for (const auto &[mudanca, avisos] : std::initializer_list<std::pair<const char *, int>>{
             {"no_noivo = 'JOSE REIS'", 3},
             {"cd_situacao_termo = 1", 0},
             {"cd_situacao_termo = 0, nu_registro = 0, nu_livro = ' ', nu_folha = ' '", 0}}) { // annulled, the process kept
        SCOPED_TRACE(mudanca);
        ASSERT_TRUE(clsIntranet::sbGeraTXT_Intranet({10, 11}, Ato::Casamento));
        le(QString("UPDATE CASAMENTO SET %1 WHERE nu_sequencia = 10").arg(mudanca));
        espera("Arquivos enviados com sucesso !");
        frmIntranetStatus::envia(Ato::Casamento, nullptr);
        const QByteArray enviado = bytes(servidor.pasta.filePath(QString("intranet/6002/CA60016002%1.txt").arg(arquivo++)));
        EXPECT_EQ(enviado.count("ANA REIS LIMA"), avisos);
        EXPECT_EQ(enviado.count("RUI"), 1);
        le("UPDATE CASAMENTO SET cd_situacao_termo = 0, nu_registro = 678, nu_livro = '012 B', nu_folha = '045 V'");
    }
    ASSERT_TRUE(clsIntranet::sbGeraTXT_Intranet({3}, Ato::Obito));
    le("UPDATE OBITO SET cd_situacao = 1");
    espera("Não existem comunicações de Óbito disponíveis !");
    frmIntranetStatus::envia(Ato::Obito, nullptr);
    EXPECT_EQ(arquivos(pastaDeSaida(Ato::Obito)), "");
}

TEST_F(Intranet, botaoDaBarra)
{
    const ServidorFtp servidor("Intranet");
    const auto *botao = principal()->findChild<QAction *>("intranet1");
    const QList<QAction *> entradas = botao->menu()->actions();
    janela<frmConectaIntranet>()->cmdConecta->click();
    EXPECT_EQ(botao->text(), "Intranet OnLine");
    janela<frmConectaIntranet>()->cmdDesconecta->click();
    clsFtp("Intranet").envia("x", "/intranet/6001/OB600260011.txt");
    emit botao->menu()->aboutToShow();
    EXPECT_EQ(botao->toolTip(), "Existem 0 Comun. de CA e 1 Comun. de OB");
    EXPECT_EQ(entradas[BotaoIntranet::Gerar]->text(), "Gerar Arquivo para Intranet");
    espera("Não existem comunicações de Casamento disponíveis !");
    espera("Não existem comunicações de Óbito disponíveis !");
    entradas[BotaoIntranet::Enviar]->trigger();
    espera("Operação finalizada com sucesso !");
    entradas[BotaoIntranet::Receber]->trigger();
    entradas[BotaoIntranet::LerObito]->trigger();
    EXPECT_EQ(janela<frmIntranetComunicRecebidas>()->Tag, "OB");

    // Leaving the program asks about lines that were read, and a No keeps both windows.
    gravaArquivo(pastaDeEntrada(Ato::Obito) + "OB600260011.txt", {linhaDoObito()});
    esperaALeitura();
    janela<frmIntranetComunicRecebidas>()->Command1->click();
    const QString fecha = "Há comunicações lidas que ainda não foram anotadas. Deseja fechar assim mesmo?";
    espera(fecha, false);
    EXPECT_FALSE(principal()->close());
    espera(fecha, true);
    janela<frmIntranetComunicRecebidas>()->descarrega();
    delete principal();
}

TEST_F(Intranet, listaDeCartorios)
{
    le("INSERT INTO SISTEMA_INTRANET_CARTORIOS (id_cart, nome_cart, distrito_cart, municipio_cart, uf_cart) "
       "VALUES (1, 'Um', 'Sede', 'Serra', 'ES'), (2, 'Dois', 'Itapina', 'Colatina', 'ES')");
    const auto f = nova<frmIntranetCartorios>();
    f->optMunicipio->click();
    f->txtPesquisa->setText("lat");
    f->cmdLocalizar->click();
    EXPECT_EQ(f->lstDetalhesCart_Intranet->texto(0), "Distrito: Itapina - Municipio: Colatina - UF: ES");
    f->txtPesquisa->setText("nada");
    f->cmdLocalizar->click();
    EXPECT_EQ(f->lstDetalhesCart_Intranet->count(), 0);
}
