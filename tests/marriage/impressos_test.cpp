#include "core/printing/frmImpressora.h"
#include "impressao.h"
#include "marriage/classCas.h"
#include "marriage/frmCasamento.h"
#include "marriage/frmSegundaViaCasamento.h"
#include "marriage/papers/documentos.h"
#include "marriage/papers/filiacao.h"
#include "marriage/papers/frmDocCasamento.h"
#include "marriage/papers/impressos.h"
#include "marriage/papers/termoCasamento.h"
#include "marriage/papers/valoresCasamento.h"
#include "processos.h"
#include <QRegularExpression>

class PapeisDoCasamento : public Processos {
protected:
    PapeisDoCasamento()
    {
        Config.CodServentia = 5620;
        Config.Usuario = "MARIA";
        Config.NoCartorio = "Cartório do Registro Civil da Sede";
        Config.NoTitular = "Olga Dias";
        Config.NoSubstituto = "Nuno Dias";
        Config.NoEnder = "Av. Central, 10";
        Config.NoCidade = "Serra";
        Config.NoEstado = "ES";
        Acesso.CaImpriLivro = Acesso.CaImpriCertidao = Acesso.CaAlteraRegistros = "S";
        c = noivos({{"nu_registro", 77},
                    {"nu_livro", "3 B"},
                    {"nu_folha", "045"},
                    {"nu_processo", 12},
                    {"dt_processo", QDate(2017, 2, 1)},
                    {"dt_casamento", QDate(2017, 3, 1)},
                    {"dt_inscr_religioso", QDate(2017, 3, 17)},
                    {"ho_casamento", "14:30"},
                    {"cd_local_casamento", 2},
                    {"local_casamento", "Av. Central, 10"},
                    {"no_juiz_paz", "RUI PAZ"},
                    {"no_escrivao", "Olga Dias"},
                    {"regime_casamento", "Do Regime de Comunhão Parcial de Bens"},
                    {"endereco_noivo", "Rua A, 1"},
                    {"cidade_res_noivo", "SERRA"},
                    {"endereco_noiva", "Rua B, 2"},
                    {"cidade_res_noiva", "Vitória"}});
        poe("CA_COMPLEMENTO", {{"bairro_noiva", "Praia"}});
        poe("CA_TESTEMUNHAS", {{"qualif_testemunhas", "IVO SÁ, motorista, e IDA SÁ, do lar"}});
        poe("CA_TESTEMUNHAS_PROCESSO", {{"no_testemunha1", "IVO SÁ"}, {"cd_sexo1", 0}, {"estcivil1", 1}});
        for (const QString o : {"o", "a"}) {
            poe("CASAMENTO", {{"dt_nasc_noiv" + o, QDate(1990, 3, 1)},
                              {"nacionalidade_noiv" + o, "brasileir" + o},
                              {"estcivil_noiv" + o, "solteir" + o},
                              {"profissao_noiv" + o, "bancári" + o},
                              {"naturalidade_noiv" + o, "Vitória"},
                              {"uf_natural_noiv" + o, "ES"},
                              {"estado_res_noiv" + o, "ES"}});
            poe("CA_PAIS", {{"no_pai_noiv" + o, "JOSÉ LIMA"},
                            {"no_mae_noiv" + o, "EVA LIMA"},
                            {"pai_noiv" + o + "_falecido", 1},
                            {"mae_noiv" + o + "_falecida", 1}});
            for (const QString &quem : {"pai_noiv" + o, "mae_noiv" + o})
                poe("CA_PAIS", {{"idade_" + quem, 50},
                                {"no_natural_" + quem, "Vitória"},
                                {"ender_" + quem, "Rua A, 1"},
                                {"no_cidade_res_" + quem, "Serra"},
                                {"uf_cidade_res_" + quem, "ES"}});
        }
    }
    void poe(const char *tabela, const QVariantMap &colunas) { c.tabelas[tabela].insert(colunas); }
    Valores valores() const { return valoresCasamento(c.tabelas); }
    static QString seguido(const QStringList &linhas) { return linhas.join(' ').simplified(); }

    /// The marriage stored, and opened again.
    template <class Janela = frmCasamento>
    std::shared_ptr<Janela> aberta()
    {
        if (!c.id) EXPECT_TRUE(incluiEspecial(c));
        const auto f = nova<Janela>();
        EXPECT_TRUE(f->carrega(c.id));
        return f;
    }
    void escolheALaser()
    {
        papel.clear();
        atende<frmImpressora>(aceitaImpressora);
    }
    void imprime(QRadioButton *frmDocCasamento::*opcao)
    {
        const auto f = nova<frmDocCasamento>();
        f->prepara({c});
        ((*f).*opcao)->setChecked(true);
        escolheALaser();
        f->Command2->click();
        EXPECT_EQ(f->lblMostra->text(), "");
    }
    /// Widower and divorcee, under age and represented: every clause that a paper can hold.
    void comTodasAsClausulas()
    {
        poe("CASAMENTO", {{"estcivil_noivo", "viúvo"}, {"estcivil_noiva", "divorciada"}, {"cd_disp_edital", "S"}});
        poe("CA_COMPLEMENTO",
            {{"no_cart_bens", "2º Ofício"}, {"cd_vivem_juntos", 1}, {"consenti_noivo", 1}, {"consenti_noiva", 4}});
        for (const QString de : {"noivo", "noiva"})
            poe("CA_COMPLEMENTO", {{"no_ex_" + de, "EX"},
                                   {"dt_neutra_" + de, QDate(2010, 1, 2)},
                                   {"no_tutor_" + de, "TITO"},
                                   {"no_procurador_" + de, "PIO"},
                                   {de + "_analfa", 1},
                                   {"bens_" + de, 1},
                                   {"supri_idade_" + de, 1},
                                   {"supri_con_" + de, 1}});
    }

    Casamento c;
};

TEST_F(PapeisDoCasamento, OLivroSaiComoEstaNaTela)
{
    const auto f = aberta();
    f->txtJuizDePaz->setText("NÃO GRAVADO");
    escolheALaser();
    f->cmdImprimeLivro->click();
    EXPECT_CONTEM(seguido(papel), "Termo: 000077 Ao primeiro dia de março de dois mil e dezessete às quatorze horas e trinta");
    EXPECT_CONTEM(seguido(papel), "Sr(a). NÃO GRAVADO, /");
    EXPECT_CONTEM(seguido(papel), "IVO SÁ, motorista, e IDA SÁ, do lar//");
    EXPECT_CONTEM(seguido(papel),
                  "Ela é brasileira, solteira, de profissão bancária / nascida em Vitória, ES em primeiro (01) de");

    const QStringList linhas = termoCasamento(valores()).linhas();
    EXPECT_CONTEM(linhas, "          às quatorze horas e trinta minutos(14:30 h)");
    EXPECT_CONTEM(linhas, "          filho de JOSÉ LIMA e EVA LIMA,  naturais de Vitória residentes Rua A,");
    EXPECT_CONTEM(linhas, "          1 em  Serra-ES ambos com 50 anos./");
}

TEST_F(PapeisDoCasamento, aRegimeThatTheCoupleChoseIsNotCompulsory)
{
    poe("CA_COMPLEMENTO",
        {{"cd_sep_bens_obri", 1}, {"OBS_SEP_BENS_OBRI", "conforme Artigo 1.641"}}); // before they brought a deed
    for (const auto &[regime, obrigatorio] : {std::pair("Do Regime de Comunhão Universal de Bens", false),
                                              {"Do Regime de Participação Final nos Aqüestos", false},
                                              {"Separação de Bens", true},
                                              {"Separação de Bens, com comunhão dos aquestos", true},
                                              {"Regime Legal", true}}) {
        poe("CASAMENTO", {{"regime_casamento", regime}});
        for (const TextoImpresso &impresso : {termoCasamento(valores()), certidaoDoProcesso(valores(), false)})
            EXPECT_EQ(seguido(impresso.linhas()).contains("1.641"), obrigatorio) << regime;
    }
}

TEST_F(PapeisDoCasamento, OQueFaltaEDitoAntesDaImpressora)
{
    const auto f = aberta();
    const std::tuple<const char *, const char *, void (*)(const PedidoImpresso &)> faltas[] = {
        {"regime_casamento", "Selecione o Regime de Bens!!", ImprimeLivroCasamento},
        {"nu_livro", "Livro em Branco", ImprimeLivroCasamento},
        {"nu_folha", "Folha em Branco", ImprimeSegundaViaCasamento},
        {"nu_registro", "Número do registro em Branco", sbImprimiCertidaoDireto},
        {"dt_casamento", "Erro na Data!", ImprimeLivroCasamento},
        {"dt_casamento", "Erro na Data!", ImprimeSegundaViaCasamento},
        {"cd_tipo_cas", "Selecione o Tipo de Casamento: Civil, Religioso ou Conversão de União Estável",
         sbImprimiCertidaoDireto}};
    for (const auto &[coluna, aviso, imprime] : faltas) {
        PedidoImpresso pedido = f->paraImprimir();
        pedido.casamento.tabelas["CASAMENTO"][coluna] = QVariant();
        espera(aviso);
        imprime(pedido);
    }
    Acesso.CaImpriLivro = Acesso.CaImpriCertidao = "N";
    for (const auto imprime :
         {ImprimeLivroCasamento, ImprimeSegundaViaCasamento, sbImprimiCertidaoDireto, ImprimeSegundaViaTorlenda}) {
        espera("Você não tem permissão para esta opção!");
        imprime(f->paraImprimir());
    }
    EXPECT_TRUE(papel.isEmpty());
}

TEST_F(PapeisDoCasamento, OTextoCorridoNaoPerdeNemColaPalavras)
{
    Config.CodServentia = 5625;
    QStringList testemunhas;
    for (int n = 0; n < 200; ++n) testemunhas << QString("FULANO%1").arg(n);
    const QString todas = testemunhas.join('\n');
    poe("CA_TESTEMUNHAS", {{"qualif_testemunhas", todas.left(200)}, {"compl_qualif_testemunhas", todas.mid(200)}});
    const QString texto = seguido(termoCasamento(valores()).linhas());
    EXPECT_CONTEM(texto, "dezessete às quatorze");
    EXPECT_CONTEM(texto, testemunhas.join(' ') + " depois da habilitação");
    EXPECT_CONTEM(texto, "Rua B, 2. Ele é brasileiro");

    poe("CASAMENTO", {{"cd_tipo_cas", 1}}); // an inscription opens with its own day, and the hour of printing
    EXPECT_CONTEM(seguido(termoCasamento(valores()).linhas()),
                  "Aos dezessete(17) de março de dois mil e dezessete às quatorze horas e "
                  "trinta e cinco minutos(14:35) na cidade");
    poe("CA_TESTEMUNHAS", {{"qualif_testemunhas", "// "}, {"compl_qualif_testemunhas", ""}});
    EXPECT_EQ(valores()["Testemunhas"], "");
}

TEST_F(PapeisDoCasamento, TodosOsPaisSaoContados)
{
    const std::tuple<QString, QString, QString> mortes[] = {// where, and when he and she died
                                                            {"Serra", "5 anos", "5 anos"},
                                                            {"Serra", "", ""},
                                                            {"Colatina", "5 anos", "01/02/2003"},
                                                            {"", "5 anos", "01/02/2003"},
                                                            {"", "", ""}};
    for (const auto &[onde, dele, dela] : mortes)
        for (int par = 0; par < 16; ++par) {
            for (const QString de : {"noivo", "noiva"})
                poe("CA_PAIS", {{"pai_" + de + "_falecido", par / 4},
                                {"mae_" + de + "_falecida", par % 4},
                                {"no_onde_pai_" + de, onde},
                                {"no_onde_mae_" + de, onde},
                                {"no_quanto_pai_" + de, dele},
                                {"no_quanto_mae_" + de, dela},
                                {"no_cidade_res_pai_" + de, onde.isEmpty() ? "" : "SERRA"},
                                {"no_cidade_res_mae_" + de, onde.isEmpty() ? "" : "SERRA"}});
            const Valores v = valores();
            for (const Nubente quem : nubentes)
                for (const auto filiacao : {filiacaoNoTermo, filiacaoNoProcesso}) {
                    const QString texto = filiacao(doNubente(v, quem));
                    SCOPED_TRACE(qPrintable(texto));
                    const bool umMorreu = par == 6 || par == 9;
                    EXPECT_EQ(texto.count("JOSÉ LIMA e EVA LIMA"), 1);
                    EXPECT_EQ(texto.contains("onde ela"), umMorreu && onde == "Serra");
                    const int pai = par / 4, mae = par % 4, morto = 2;
                    EXPECT_EQ(texto.contains("falec"), pai && mae && (pai == morto || mae == morto));
                }
        }
}

TEST_F(PapeisDoCasamento, CadaCartorioTemTodosOsSeusPapeis)
{
    const Casamento simples = c;
    for (const int codigo : {5620, 5622, 5623, 5624, 5625, 5626, 5627, 5628, 5629, 5631, 5632, 5633, 5637, 5640}) {
        Config.CodServentia = codigo;
        c = simples;
        for (int tipo = 0; tipo < 4; ++tipo) {
            if (tipo == 2) comTodasAsClausulas();
            poe("CASAMENTO", {{"cd_tipo_cas", tipo}});
            const Valores v = valoresCasamento(c.tabelas, "ABC00001", {"Divorciados em 2010."});
            QList<TextoImpresso> textos = {termoCasamento(v), segundaViaCasamento(v, tipo % 2), certidaoDoProcesso(v, tipo % 2)};
            if (tipo % 2 == 0)
                for (const auto compoe :
                     {CapaDoProcesso, PedidoDeHabilitacao, ProcessoParaSalvetro, EditalDeProclamas, EditalParaFora,
                      CertidaoDeHabilitacao, ReciboDaHabilitacao, CertidaoProvisoria, TermoDoCelebrante})
                    compoe(textos.emplace_back(), v);
            for (const TextoImpresso &texto : textos) {
                const QString tudo = seguido(texto.linhas());
                EXPECT_CONTEM(tudo, "ANA REIS");
                EXPECT_FALSE(
                    tudo.contains(QRegularExpression(R"([\[\]{}?]|regime de regime)", QRegularExpression::CaseInsensitiveOption)))
                    << qPrintable(tudo);
            }
        }
    }
}

TEST_F(PapeisDoCasamento, ACertidaoNaoMexeNasObservacoes)
{
    poe("CASAMENTO", {{"no_obs", "Nada"}});
    ASSERT_TRUE(incluiEspecial(c));
    executa(QString("INSERT INTO AV_CADASTRO (cd_destino, id_destino, NOME_AVB, TEXTO_AVB) VALUES (2, %1, 'DIVÓRCIO', "
                    "'Divorciados em 2010.')")
                .arg(c.id));
    const auto f = aberta<frmSegundaViaCasamento>();
    f->lstTipoAvb->marca(0, true);
    for (int vez = 0; vez < 2; ++vez) {
        escolheALaser();
        f->cmdImprimir->click();
        EXPECT_CONTEM(seguido(papel), "sob regime de Comunhão Parcial de Bens no dia 01 de março de 2017");
        EXPECT_CONTEM(seguido(papel), "Observações: Nada. Divorciados em 2010. O referido");
    }
    EXPECT_EQ(f->txtObs->texto(), "Nada");

    f->txtObs->setPlainText(QString("palavra ").repeated(300));
    escolheALaser();
    espera("Vire a folha!\nClique em OK para imprimir no verso da Certidão");
    f->cmdImprimir->click();
    EXPECT_EQ(seguido(papel).count("palavra"), 300);
}

TEST_F(PapeisDoCasamento, UmCartorioTemAsCertidoesEmRelatorio)
{
    Config.CodServentia = 5621;
    const std::pair<int, const char *> tipos[] = {{0, "Testemunhas: IVO SÁ"}, {1, "17/03/2017//"}, {2, "Lei 9278 de 10/05/1996"}};
    const auto f = aberta<frmSegundaViaCasamento>();
    for (const auto &[tipo, parte] : tipos) {
        executa(QString("UPDATE CASAMENTO SET cd_tipo_cas = %1").arg(tipo));
        f->cmbTipoCasamento->setIndice(tipo);
        escolheALaser();
        f->cmdImprimir->click();
        EXPECT_CONTEM(seguido(papel), parte);
        EXPECT_CONTEM(seguido(papel), "que adotará o mesmo nome de solteiro");
        EXPECT_CONTEM(seguido(papel), "Cartório do Registro Civil da Sede Oficial do Registro Civil: Olga Dias");
        EXPECT_CONTEM(seguido(papel), "primeiro de março de mil novecentos e noventa(01/03/1990)");
        EXPECT_EQ(seguido(papel).contains("RUI PAZ"), tipo == 0);
    }
    classCas::ChamaLivroCCZelbra();
    EXPECT_CONTEM(seguido(papel), "97Label9734567890");
}

TEST_F(PapeisDoCasamento, ACerimoniaReligiosaVemAntesDaInscricao)
{
    const QDate cerimonia(2017, 3, 1), inscricao(2017, 3, 17);
    for (const auto &[casamento, religioso] : {std::pair(cerimonia, inscricao), {inscricao, cerimonia}}) {
        poe("CASAMENTO", {{"cd_tipo_cas", 1}, {"dt_casamento", casamento}, {"dt_inscr_religioso", religioso}});
        const QString termo = seguido(termoCasamento(valores()).linhas());
        EXPECT_CONTEM(termo, "Aos dezessete(17) de março de dois mil e dezessete");
        EXPECT_CONTEM(termo, "o casamento celebrado em 01 de março de 2017");
        TextoImpresso capa;
        CapaDoProcesso(capa, valores()); // with the office's hour
        EXPECT_CONTEM(seguido(capa.linhas()), "17/03 ");
    }
    poe("CASAMENTO",
        {{"dt_casamento", inscricao}, {"dt_inscr_religioso", {}}}); // a single day is the inscription's, as in models
    const QString termo = seguido(termoCasamento(valores()).linhas());
    EXPECT_CONTEM(termo, "Aos dezessete(17) de março de dois mil e dezessete");
    EXPECT_CONTEM(termo, "o casamento celebrado em __ de");
}

TEST_F(PapeisDoCasamento, OCasamentoHabilitadoForaTemCertidaoMasNaoTermo)
{
    const struct {
        TipoCasamento tipo;
        const char *livro, *certidao;
    } casos[] = {{TipoCasamento::HabilitacaoDeFora, "3 B", "foi celebrado, sob regime de Comunhão Parcial de Bens no dia 01"},
                 {TipoCasamento::HabilitacaoDeFora, "3 B AUX", "foi celebrado o casamento religioso com efeitos civis de"},
                 {TipoCasamento::EditalDeFora, "3 B", nullptr}};
    const auto f = aberta();
    for (const auto &[tipo, livro, certidao] : casos) {
        PedidoImpresso pedido = f->paraImprimir();
        pedido.casamento.tabelas["CASAMENTO"].insert({{"cd_tipo_cas", int(tipo)}, {"nu_livro", livro}});
        espera("O termo deste tipo de casamento é impresso pelos modelos.");
        ImprimeLivroCasamento(pedido);
        if (certidao)
            escolheALaser();
        else
            espera("Selecione o Tipo de Casamento: Civil, Religioso ou Conversão de União Estável");
        ImprimeSegundaViaCasamento(pedido);
        if (certidao) EXPECT_CONTEM(seguido(papel), certidao);
    }
}

TEST_F(PapeisDoCasamento, OQueEDaMaeNaoSeDizDoPaiMorto)
{
    poe("CA_PAIS", {{"pai_noivo_falecido", 2}, {"no_onde_pai_noivo", "Colatina"}, {"idade_mae_noivo", 0}});
    poe("CA_PAIS", {{"pai_noiva_falecido", 2}, {"no_onde_pai_noiva", "Colatina"}, {"idade_mae_noiva", 0}});
    for (const Nubente quem : nubentes) {
        EXPECT_CONTEM(filiacaoNoTermo(doNubente(valores(), quem)).simplified(), "em Colatina e ela residente em Serra");
        EXPECT_CONTEM(filiacaoNoProcesso(doNubente(valores(), quem)).simplified(), "em Colatina e ela residente");
    }
}

TEST_F(PapeisDoCasamento, OFormularioLevaNotasLongasAoVerso)
{
    const auto f = aberta<frmSegundaViaCasamento>();
    const auto comNotas = [&](int letras) {
        PedidoImpresso pedido = f->paraImprimir();
        pedido.casamento.tabelas["CASAMENTO"]["no_obs"] = QString("nota ").repeated(letras).left(letras - 1) + '.';
        papel.clear();
        ImprimeSegundaViaTorlenda(pedido);
        return seguido(papel);
    };
    EXPECT_CONTEM(comNotas(300), "15 de maio de 2019");
    EXPECT_CONTEM(seguido(papel), "000.077");
    espera("Clique em Sim para imprimir no Verso");
    EXPECT_CONTEM(comNotas(500), "A presente Certidão envolve elementos de Averbação. VIDE VERSO. nota nota");
    EXPECT_FALSE(seguido(papel).contains("de 2019"));
    espera("Não cabe na folha: Observações. Imprimir assim mesmo?", false);
    EXPECT_EQ(comNotas(7000), "");
}

TEST_F(PapeisDoCasamento, OEditalVaiParaACidadeDaNoiva)
{
    const auto paraFora = [this](bool recibo) {
        espera("ATENÇÃO!!\n\nClique em OK para imprimir o edital para Fora");
        espera("Emite recibo de entrega de Edital?", recibo);
    };
    paraFora(true);
    imprime(&frmDocCasamento::chkLivroD);
    EXPECT_CONTEM(papel.join('\n'), " Este Edital deverá ser publicado na cidade de Vitória-ES");
    EXPECT_CONTEM(papel.join('\n'), "Eu,ANA  REIS  declaro  para  os devidos fins que recebi o Edital de Proclamas");

    Config.CodServentia = 5623; // its request is offered also without the receipt
    paraFora(false);
    espera("Imprime Habilitação?");
    imprime(&frmDocCasamento::chkLivroD);
    EXPECT_CONTEM(seguido(papel), "Autuação Nro.: 000012");
    EXPECT_FALSE(seguido(papel).contains("Docto:"));

    Config.CodServentia = 5620;
    poe("CASAMENTO", {{"cd_tipo_cas", 3}});
    imprime(&frmDocCasamento::chkLivroD);
    EXPECT_EQ(seguido(papel).count("Faz saber"), 1);
    EXPECT_CONTEM(seguido(papel), "Edital recebido de outro ofício. Se alguém souber"); // the documents lie there
}

TEST_F(PapeisDoCasamento, OPedidoTrazConsentimentoETestemunhas)
{
    comTodasAsClausulas();
    imprime(&frmDocCasamento::chkProcessoInterno);
    EXPECT_CONTEM(seguido(papel),
                  "JOSÉ LIMA e EVA LIMA na qualidade de responsáveis legais por JOSE LIMA e EVA LIMA na qualidade de "
                  "responsável legal por ANA REIS dão-lhes pleno consentimento para o casamento podendo eles");
    EXPECT_CONTEM(seguido(papel), "Viúvo de EX falecida em 02 de janeiro de 2010");
    EXPECT_CONTEM(seguido(papel), "convivem maritalmente");

    Config.CodServentia = 5623;
    espera("Confirma a impressão do Verso?");
    imprime(&frmDocCasamento::chkProcessoInterno);
    EXPECT_CONTEM(seguido(papel), "Nacionalidade: brasileiro Estado Civil: solteiro");
    EXPECT_CONTEM(seguido(papel), "na qualidade de mãe da menor ANA REIS");
    EXPECT_FALSE(seguido(papel).contains("DECLARAÇÃO DE TESTEMUNHAS"));
}

TEST_F(PapeisDoCasamento, AsVistasParamEntreAsFolhas)
{
    const std::pair<int, QStringList> cartorios[] = {
        {5624, {}},
        {5625, {"Deseja imprimir o verso?"}},
        {5632,
         {"Clique em OK para imprimir a CERTIDÃO DE HABILITAÇÃO", "Clique em OK para imprimir o TERMO DE CONCLUSÃO",
          "Clique em OK para imprimir o VISTOS..."}},
        {5633, {"Coloque outra folha e tecle ENTER"}}};
    for (const auto &[codigo, avisos] : cartorios) {
        Config.CodServentia = codigo;
        for (const QString &aviso : avisos) espera(aviso);
        imprime(&frmDocCasamento::chkVistas);
        EXPECT_FALSE(papel.isEmpty());
    }
}

TEST_F(PapeisDoCasamento, ODivorciadoApresentaOCasamentoAnterior)
{
    executa("UPDATE SISTEMA_CARTORIOS SET cidade_cartorio = 'Colatina' WHERE ID = 7");
    poe("CASAMENTO",
        {{"estcivil_noiva", "divorciada"}, {"nu_livronasci_noiva", "1 A"}, {"cd_cart_noiva2", 7}, {"nu_livro_noiva2", "9 B"}});
    imprime(&frmDocCasamento::chkVersoCertidaoHabilitacao);
    EXPECT_CONTEM(seguido(papel), "A pretendente apresentou a certidão de casamento do cartório de Colatina Livro: 9 B;");
}

TEST_F(PapeisDoCasamento, OReciboDataSoOSeuProcesso)
{
    const auto f = aberta();
    executa("INSERT INTO CASAMENTO (nu_sequencia, nu_processo) VALUES (900, 12)");
    espera(recomendacoes);
    espera("Deseja informar o Número do papel de Segurança?", false);
    atende<frmDocCasamento>([this](frmDocCasamento &papeis) {
        EXPECT_FALSE(papeis.chkTermoDeCasamento->isEnabled());
        papeis.chkReciboDaCertidaoDeHabilitacao->setChecked(true);
        escolheALaser();
        papeis.Command2->click();
        papeis.Command1->click();
    });
    f->cmdDocumentos->click();
    EXPECT_CONTEM(seguido(papel),
                  "JOSE LIMA e ANA REIS que me foi entregue para ser celebrado o casamento em outro serviço registral.");
    EXPECT_EQ(le("SELECT nu_sequencia FROM CASAMENTO WHERE dt_doc_religioso IS NOT NULL"), QString::number(c.id));
    EXPECT_EQ(f->txtDtDocReligioso->texto(), "15/05/2019");
}
