#include "Pane.h"
#include "core/Senhas.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "platform/Ajustes.h"
#include "platform/Caminhos.h"
#include "platform/Estacao.h"
#include "security_paper/certuni.h"
#include "security_paper/frmConsumoPapel.h"
#include "security_paper/frmControlepapel.h"
#include "security_paper/frmNumPapel.h"
#include "security_paper/frmSplashCriaPapel.h"
#include <QProcess>
#include <QScrollBar>

using namespace PapelSeguranca;

class PapelDeSeguranca : public Escritorio {
protected:
    const Certidao certidao{SegundaVia,
                            {.tipo = TipoRegistro::Obito,
                             .termo = 15,
                             .livro = "2 C",
                             .folha = "7",
                             .matricula = "0123450155 1950 1 00002 007 0000015 63",
                             .data = QDate(2020, 1, 2),
                             .nome = "ANA",
                             .conjuge = ""}};
    QString motivo;
    void comLote() { ASSERT_TRUE(gravaLote({77, "AB", 1000, 1500}, motivo)); }
    void comUso()
    {
        comLote();
        ASSERT_TRUE(gravaUso("ab000001000", certidao, motivo));
    }
    static void campos(const QStringList &textos)
    {
        for (const QString &texto : textos) {
            digita(texto);
            tecla(Qt::Key_Return);
        }
    }
};

TEST_F(PapelDeSeguranca, OLoteNasceComSuasFolhasESoSaiComTodasLivres)
{
    const auto j = nova<frmControlepapel>();
    mostra(j.get());
    EXPECT_EQ(j->SSTab1->currentIndex(), 1);
    j->SSTab1->setCurrentIndex(0);
    j->cmdIncluir->click();
    campos({"77", "a<b", "1000", "123456789"});
    espera("O Lote teria 123455790 papéis de segurança. Confira o Número Inicial e o Número Final!");
    j->cmdConfirmar->click();
    j->txtNuFinal->setText("000001499");
    for (const int aba : {2, 1, 0}) j->SSTab1->setCurrentIndex(aba);
    espera("Confirma inclusão de 500 papéis de segurança");
    atende<frmSplashCriaPapel>([](auto &s) { EXPECT_TRUE(QTest::qWaitFor([&] { return s.isHidden(); })); });
    espera("Lote criado com sucesso!");
    j->cmdConfirmar->click();
    EXPECT_EQ(le("SELECT count(*), min(nu_papel), max(nu_papel) FROM SE_CONSUMO_PAPEL"), "500|AB000001000|AB000001499");
    EXPECT_EQ(j->mskDtCadastro->texto() + j->cmbStatus->texto(), "05/03/2024Ativo");
    fotografa(j.get(), "papel-lotes");

    EXPECT_FALSE(gravaLote({78, "AB", 1400, 1600}, motivo));
    EXPECT_EQ(motivo, "Já existe Papel cadastrado com esse Número!");
    EXPECT_TRUE(gravaLote({78, "AC", 1400, 1600}, motivo));

    j->cmdAlterar->click();
    j->cmbStatus->setIndice(2);
    espera("Confirma alteração do Lote?");
    espera("Lote alterado com sucesso!");
    j->cmdConfirmar->click();
    ASSERT_TRUE(gravaUso("AB000001000", certidao, motivo));
    espera("Existem papéis sendo utilizados referentes à este lote, exclusão não permitida!");
    j->cmdExcluir->click();
    j->GridLotes->setLinha(1);
    espera("Confirma exclusão do Lote?");
    j->cmdExcluir->click();
    EXPECT_EQ(le("SELECT cd_lote, cd_situacao, (SELECT count(*) FROM SE_CONSUMO_PAPEL) FROM SE_PAPEL"), "77|2|500");
}

TEST_F(PapelDeSeguranca, ACertidaoTomaAFolhaEscolhida)
{
    comUso();
    espera("Hoje já foi informado o papel AB000001000 para este registro.\nDeseja informar o Número do papel de Segurança?");
    atende<frmConsumoPapel>([this](frmConsumoPapel &j) {
        mostra(&j);
        EXPECT_TRUE(j.txtNumero2->hasFocus());
        campos({"ab000001000"});
        espera("Já existe Papel cadastrado com este número!");
        tecla(Qt::Key_Return);
        atende<frmNumPapel>([](frmNumPapel &lista) {
            mostra(&lista);
            tecla(Qt::Key_Down);
            EXPECT_EQ(lista.lblQtelote->text(), "500");
            for (const Qt::Key t : {Qt::Key_Return, Qt::Key_Down, Qt::Key_Return}) tecla(t);
        });
        j.cmdBusPapel2->click();
        espera("Confirma inclusão do número (AB000001002)? ");
        espera("Inclusão do número do papel (AB000001002), foi efetuada com sucesso!");
        j.cmdConfVia2->click();
    });
    perguntaPapelDeSeguranca(certidao, nullptr);
    EXPECT_EQ(le("SELECT TIPOATO, CD_TIP_IMPRES, m.CD_SITUACAO, f.cd_situacao, nu_termo, dt_registro, no_motivo "
                 "FROM SE_CONTROLE_PAPEL m JOIN SE_CONSUMO_PAPEL f USING (nu_papel) WHERE nu_papel = 'AB000001002'"),
              "5|2|2|1|15|02/01/2020|2ª Via");

    Certidao corrigida = certidao;
    corrigida.registro.folha = "8";
    corrigida.registro.matricula = "0123450155 1950 1 00002 008 0000015 61";
    EXPECT_EQ(folhaDeHoje(corrigida.registro), "AB000001002");
    ASSERT_TRUE(alteraMovimento({"AB000001002", Perda, 1, Estacao::hoje()}, motivo));
    EXPECT_EQ(folhaDeHoje(corrigida.registro), "AB000001000");
    RegistroGravado outro = corrigida.registro;
    outro.termo = 16;
    EXPECT_EQ(folhaDeHoje(outro), "");
    Estacao::relogioNoTeste = Estacao::agora().addDays(1);
    EXPECT_EQ(folhaDeHoje(corrigida.registro), "");
}

TEST_F(PapelDeSeguranca, SemFolhaLivreOfereceOCadastroAQuemTemODireito)
{
    for (const QString direito : {"S", "N"}) {
        Acesso.SiModFinanceiro = direito;
        espera("Favor cadastrar o lote de Papel de Segurança!");
        if (direito == "S")
            atende<frmControlepapel>([](frmControlepapel &j) {
                EXPECT_EQ(j.SSTab1->currentIndex(), 0);
                j.cmdRetornar->click();
            });
        atende<frmNumPapel>([](frmNumPapel &lista) { EXPECT_TRUE(QTest::qWaitFor([&] { return lista.isHidden(); })); });
        EXPECT_EQ(frmNumPapel::escolhe(nullptr), "");
    }
}

TEST_F(PapelDeSeguranca, DeOitoEstacoesSoUmaTomaAFolha)
{
    comLote();
    QList<pid_t> estacoes;
    for (int i = 0; i < 8; ++i) estacoes << estacao([&] { return gravaUso("AB000001000", certidao, motivo); });
    int gravaram = 0;
    for (const pid_t e : estacoes) gravaram += fim(e) == 0;
    EXPECT_EQ(gravaram, 1);
}

TEST_F(PapelDeSeguranca, PerdaAlteracaoEEstorno)
{
    comUso();
    const auto j = nova<frmControlepapel>();
    mostra(j.get());
    j->cmdIncluiManut->click();
    campos({"ab000001001"});
    EXPECT_TRUE(j->txtDataConsumo->hasFocus());
    espera("Informe o Tipo de Perda!");
    j->cmdConfirManut->click();
    j->CmbTipoPerda->setIndice(5);
    j->txtDataConsumo->setData({2024, 3, 1});
    j->txtTipoAto->setText("SUMIU");
    fotografa(j.get(), "papel-perda");
    espera("Confirma a inclusão do Papel?");
    j->cmdConfirManut->click();

    j->dtgPesqManutencao->setLinha(1);
    j->cmdAlteraManut->click();
    j->CmbTipoPerda->setIndice(2);
    espera("Confirma a alteração do Papel?");
    espera("Papel alterado com sucesso!");
    j->cmdConfirManut->click();
    EXPECT_EQ(
        le("SELECT TIPOATO, CD_TIP_PERDA, NU_MATRICULACNJ, DT_CAD, DESCRICAO_PAPEL FROM SE_CONTROLE_PAPEL WHERE CD_SITUACAO = 1"),
        "6|2||01/03/2024|SUMIU");

    Ajustes::grava("Senhas/Estorno", Senhas::cifra("um") + ',' + Senhas::cifra("dois"));
    j->optBusPerda->setChecked(true);
    j->txtSenha->setText("DOIS");
    espera("Senha inválida!");
    j->cmdEstornar->click();
    j->txtSenha->setText("dois");
    espera("Confirma Estorno do número (AB000001001)?");
    espera("Estorno do número do papel (AB000001001), foi efetuada com sucesso!");
    j->cmdEstornar->click();
    EXPECT_EQ(folhasLivres(77).first(), "AB000001001");
    EXPECT_EQ(le("SELECT count(*) FROM SISTEMA_LOG WHERE no_movim LIKE '%AB000001001%'"), "3");
    ASSERT_TRUE(gravaUso("AB000001001", certidao, motivo));
    EXPECT_EQ(le("SELECT count(dt_cancel) + count(ho_cancel) FROM SE_CONSUMO_PAPEL"), "0");
}

/// A sheet is listed as lost. Meanwhile another clerk reverses that, and prints a certificate on it.
TEST_F(PapelDeSeguranca, AFolhaDeUmaCertidaoNaoMudaPorUmaListaAntiga)
{
    comLote();
    Ajustes::grava("Senhas/Estorno", Senhas::cifra("um"));
    const QString outroMudou = "Outro usuário alterou este registro. Nada foi gravado.";
    const auto j = nova<frmControlepapel>();
    const std::function<void()> acoes[] = {[&] {
                                               j->cmdAlteraManut->click();
                                               j->CmbTipoPerda->setIndice(2);
                                               espera("Confirma a alteração do Papel?");
                                               espera(outroMudou);
                                               j->cmdConfirManut->click();
                                           },
                                           [&] {
                                               espera("Confirma exclusão do registro?");
                                               espera(outroMudou);
                                               j->cmdExcluiManut->click();
                                           },
                                           [&] {
                                               j->txtSenha->setText("um");
                                               espera("Confirma Estorno do número (AB000001000)?");
                                               espera(outroMudou);
                                               j->cmdEstornar->click();
                                           }};
    for (const auto &acao : acoes) {
        ASSERT_TRUE(gravaPerda({"AB000001000", Perda, 5, Estacao::hoje()}, motivo));
        j->optBusPerda->setChecked(false);
        j->optBusPerda->setChecked(true);
        j->cmdBusca->click();
        ASSERT_EQ(j->cmbSituacao->texto(), "Perda");
        ASSERT_TRUE(estorna("AB000001000", {}, motivo) && gravaUso("AB000001000", certidao, motivo));
        acao();
        EXPECT_EQ(le("SELECT m.CD_SITUACAO, f.cd_situacao, no_motivo FROM SE_CONTROLE_PAPEL m JOIN SE_CONSUMO_PAPEL f "
                     "USING (nu_papel)"),
                  "2|1|2ª Via");
        ASSERT_TRUE(estorna("AB000001000", {}, motivo));
    }

    // Typed, it is reversed only when it bears nothing.
    ASSERT_TRUE(gravaUso("AB000001000", certidao, motivo));
    for (const bool comMovimento : {true, false}) {
        if (!comMovimento) ASSERT_TRUE(excluiMovimento("AB000001000"));
        j->cmdIncluiManut->click();
        j->txtNumeroPapel->setText("AB000001000");
        j->txtSenha->setText("um");
        if (comMovimento) {
            espera("Já existe Papel cadastrado com este número!");
        } else {
            espera("Confirma Estorno do número (AB000001000)?");
            espera("Estorno do número do papel (AB000001000), foi efetuada com sucesso!");
            espera("Nenhum registro encontrado!");
        }
        j->cmdEstornar->click();
        EXPECT_EQ(totalDeFolhasLivres(), comMovimento ? 500 : 501);
    }
}

TEST_F(PapelDeSeguranca, UmUsoViraPerdaEVoltaESuaExclusaoNaoLivraAFolha)
{
    comUso();
    le("UPDATE SE_CONTROLE_PAPEL SET NU_PAPEL = 'Ab000001000'"); // as an earlier installation may hold it
    EXPECT_EQ(impedeUso("AB000001000"), "Já existe Papel cadastrado com este número!");
    const auto j = nova<frmControlepapel>();
    const auto altera = [&](Situacao situacao, ctlCombo *tipo) {
        j->cmdAlteraManut->click();
        j->cmbSituacao->setIndice(situacao);
        tipo->setIndice(1);
        espera("Confirma a alteração do Papel?");
        espera("Papel alterado com sucesso!");
        j->cmdConfirManut->click();
        return le("SELECT TIPOATO, quote(CD_TIP_IMPRES), quote(CD_TIP_PERDA), m.CD_SITUACAO, f.cd_situacao, no_motivo "
                  "FROM SE_CONTROLE_PAPEL m JOIN SE_CONSUMO_PAPEL f ON f.nu_papel = upper(m.NU_PAPEL)");
    };
    EXPECT_EQ(altera(Perda, j->CmbTipoPerda), "5|NULL|1|1|1|Papel inutilizado por erro de impressão");
    EXPECT_EQ(altera(Uso, j->cmbTipoImpresso), "5|1|NULL|2|2|1ª Via");
    espera("Confirma exclusão do registro?");
    j->cmdExcluiManut->click();
    EXPECT_EQ(j->dtgPesqManutencao->linhas(), 0);
    EXPECT_EQ(folhasLivres(77).first(), "AB000001001");
}

TEST_F(PapelDeSeguranca, AsBuscasEAListaLongaQueSoSeLeAoRolar)
{
    comUso();
    le("INSERT INTO SE_CONTROLE_PAPEL (NU_PAPEL, CD_SITUACAO) SELECT nu_papel, 1 FROM SE_CONSUMO_PAPEL WHERE cd_situacao = 0");
    const auto j = nova<frmControlepapel>();
    mostra(j.get());
    {
        const Pane pane("FROM SE_CONTROLE_PAPEL");
        espera(Pane::aviso(queda::semLeitura));
        j->cmdBusca->click();
    }
    EXPECT_EQ(j->dtgPesqManutencao->linhas(), 200); // and the rest can still be read
    j->dtgPesqManutencao->setFocus();
    tecla(Qt::Key_End, Qt::ControlModifier);
    QApplication::processEvents();
    EXPECT_EQ(j->dtgPesqManutencao->linhas(), 501);
    EXPECT_EQ(j->txtNumeroPapel->texto(), "AB000001199");

    const auto busca = [&](QRadioButton *opcao, const char *numero = "") {
        opcao->setChecked(true);
        j->txtBusNumPapel->setText(numero);
        j->cmdBusca->click();
        return j->dtgPesqManutencao->linhas();
    };
    espera("Favor informar o número da Matrícula! \r\nOu buscará o(s) registro(s) sem matrícula(s)");
    EXPECT_EQ(busca(j->optNumMat), 500);
    EXPECT_EQ(busca(j->optBusNum, "ab000001000"), 1);
    EXPECT_EQ(busca(j->optNumMat), 1);
    espera("Nenhum registro encontrado!");
    EXPECT_EQ(busca(j->optBusNum, "AB1"), 0);
}

TEST_F(PapelDeSeguranca, UmaFalhaNaoDeixaNadaPelaMetade)
{
    comUso();
    const std::pair<const char *, std::function<bool()>> casos[] = {
        {"INSERT INTO SE_CONSUMO_PAPEL",
         [&] {
             return gravaLote({78, "AC", 1, 9}, motivo);
         }},
        {"UPDATE SE_CONSUMO_PAPEL", [&] { return gravaUso("AB000001001", certidao, motivo); }},
        {"UPDATE SE_CONSUMO_PAPEL",
         [&] {
             return gravaPerda({"AB000001001", Perda, 5, Estacao::hoje()}, motivo);
         }},
        {"DELETE FROM SE_CONTROLE_PAPEL", [&] { return estorna("AB000001000", {}, motivo); }}};
    for (const auto &[trecho, grava] : casos) {
        for (const QString &onde : {QString(trecho), QString("COMMIT")}) {
            const Pane pane(onde);
            espera(Pane::aviso(queda::nadaGravado));
            EXPECT_FALSE(rotina(false, grava));
        }
        EXPECT_EQ(le("SELECT (SELECT count(*) FROM SE_PAPEL), count(*) FROM SE_CONTROLE_PAPEL"), "1|1") << trecho;
        EXPECT_EQ(totalDeFolhasLivres(), 500) << trecho;
    }
}

TEST_F(PapelDeSeguranca, OsTresRelatorios)
{
    comUso();
    ASSERT_TRUE(gravaPerda({"AB000001001", Perda, 5, Estacao::hoje()}, motivo));
    const auto j = nova<frmControlepapel>();
    espera("Período inválido!");
    j->cmdImprimir->click();
    for (ctlData *dia : {j->mskDtIni, j->mskDtFim}) dia->setData(Estacao::hoje());
    const QList<std::pair<QRadioButton *, QStringList>> casos{
        {j->optUtilizados, {"05/03/2024", "AB000001000", "2a Via", "Quantidade Utilizado(s): 1"}},
        {j->optPerdas, {"AB000001001", "Papel furtado ou roubado", "Quantidade de Perda(s): 1"}},
        {j->optConsumo, {"14:35:00", "2 C", "2ª Via", "Papel furtado ou roubado"}}};
    for (const auto &[opcao, textos] : casos) {
        papel.clear();
        opcao->setChecked(true);
        j->cmdImprimir->click();
        for (const QString &texto : textos) EXPECT_TRUE(papel.join(' ').contains(texto)) << qPrintable(texto);
    }
}

TEST_F(PapelDeSeguranca, AExportacaoTrocaOsArquivosSoQuandoTemNovos)
{
    comLote();
    le("UPDATE SISTEMA_CONFIG SET nu_codigoServentia_CNJ = '1234-5'");
    le("INSERT INTO SE_CONTROLE_PAPEL (NU_PAPEL, DT_CAD, NU_MATRICULACNJ, CD_TIP_IMPRES, CD_SITUACAO) "
       "SELECT nu_papel, '2024-03-01', '01 23-4', 1, 2 FROM SE_CONSUMO_PAPEL WHERE nu_papel < 'AB000001500'");
    ASSERT_TRUE(gravaPerda({"AB000001500", Perda, 5, Estacao::hoje()}, motivo));
    Caminhos::criaPasta(Certuni::pasta());
    QFile(Caminhos::nativo(Certuni::pasta() + "\\velho.XML")).open(QIODevice::WriteOnly);
    const auto j = nova<frmControlepapel>();
    j->Option1->setChecked(true);
    const QString varios = "ATENÇÃO: Foram  encontrados  mais de 500 registros, para o envio.\r\n"
                           "Devido normas técnicas da Casa da Moeda serão gerados mais de um arquivo no diretório CERTUNI";
    const QString segundo = Certuni::pasta() + "\\12345_050324_143501.XML";
    Caminhos::criaPasta(segundo); // it stands in the second file's way
    espera(varios);
    espera("Não foi possível gravar o arquivo " + segundo);
    j->cmdExportar->click();
    QDir().rmdir(Caminhos::nativo(segundo));
    EXPECT_EQ(Caminhos::lista(Certuni::pasta() + "\\*").join(' '), "velho.XML");

    espera(varios);
    espera("Foram gerados 501 registros no diretório (" + Certuni::pasta() + ")!");
    j->cmdExportar->click();
    j->Option1->setChecked(false);
    for (ctlData *dia : {j->mskDtExportIncial, j->mskDtExportFinal}) dia->setData({2024, 3, 2});
    espera("Nenhum registro encontrado!");
    j->cmdExportar->click();

    const QStringList nomes = Caminhos::lista(Certuni::pasta() + "\\*");
    ASSERT_EQ(nomes.join(' '), "12345_050324_143500.XML 12345_050324_143501.XML");
    const QList<QByteArrayList> trechos{
        {"<cns>012345</cns>\r\n<idempresasoftware>0<",
         "<datauso>01-03-2024</datauso>\r\n<matricula>01234</matricula>\r\n  </serie> \r\n\r\n",
         ">00000</qtdeinutilizados>\r\n<qtdeutilizados>00500<"},
        {">5</classificacaoperda>\r\n<classificacaouso><", ">00001</qtdeinutilizados>\r\n<qtdeutilizados>00000<"}};
    for (int i = 0; i < 2; ++i) {
        QFile arquivo(Caminhos::nativo(Certuni::pasta() + '\\' + nomes[i]));
        ASSERT_TRUE(arquivo.open(QIODevice::ReadOnly));
        EXPECT_EQ(QProcess::execute("xmllint", {"--noout", arquivo.fileName()}), 0);
        const QByteArray xml = arquivo.readAll();
        for (const QByteArray &trecho : trechos[i]) EXPECT_TRUE(xml.contains(trecho)) << trecho.constData();
    }
}
