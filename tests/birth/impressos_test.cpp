#include "birth/ClassNas.h"
#include "birth/frmNascimento.h"
#include "birth/frmSegundaViaNA.h"
#include "birth/papers/filiacao.h"
#include "birth/papers/formularios.h"
#include "birth/papers/rptCertiNaZelbra.h"
#include "birth/papers/rptLivroNAZelbra.h"
#include "birth/papers/termoNascimento.h"
#include "birth/papers/valoresNascimento.h"
#include "core/printing/frmImpressora.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "impressao.h"

class Impressos : public Escritorio {
protected:
    Impressos()
    {
        Estacao::relogioNoTeste = QDateTime(QDate(2019, 5, 15), QTime(9, 0));
        Config.CodServentia = 5620;
        Config.Usuario = "MARIA";
        Config.NoCartorio = "Cartório do Registro Civil da Sede";
        Config.NoTitular = "Olga Dias";
        Config.NoSubstituto = "Nuno Dias";
        Config.NoEnder = "Av. Central, 10";
        Config.NoCidade = "Serra";
        Acesso.NaImpriLivro = Acesso.NaImpriCertidao = Acesso.NaAlteraRegistros = "S";
        ana = nascimentoEmBranco();
        poe("NASCIMENTO", {{"cd_registro", 5679},
                           {"nu_livro", "012 A"},
                           {"nu_folha", "034 V"},
                           {"cd_frenteverso", "Verso"},
                           {"cd_posicao", 3},
                           {"dt_registro", QDate(2019, 5, 15)},
                           {"no_pessoa", "ANA LIMA"},
                           {"cd_sexo", 1},
                           {"dt_nascimento", "10/05/2019"},
                           {"ho_nascimento", "08:30"},
                           {"no_local", "Hospital Central"},
                           {"cd_tipo_local", 1},
                           {"NO_DISTRITO_NA_PESSOA", "Centro"},
                           {"no_cidade", "Serra"},
                           {"no_estado", "ES"}});
        poe("NA_PAIS", {{"cd_casados", "S"},
                        {"no_mae", "EVA LIMA"},
                        {"nu_idade_mae", 30},
                        {"no_profiss_mae", "costureira"},
                        {"no_pai", "JOSÉ LIMA"},
                        {"no_profiss_pai", "pedreiro"}});
        for (const QString quem : {"pai", "mae"})
            poe("NA_PAIS", {{"no_natural_" + quem, "Vitória"},
                            {"no_estado_" + quem, "ES"},
                            {"no_ender_" + quem, "Rua A, 1"},
                            {"no_cidade_ender_" + quem, "Serra"},
                            {"no_uf_ender_" + quem, "ES"}});
        poe("NA_AVOS", {{"no_pai_pai", "PEDRO LIMA"}, {"no_mae_pai", "ANA REIS"}, {"no_mae_mae", "IDA SÁ"}});
        poe("NA_DECLARANTE", {{"cd_pessoa", 2},
                              {"cd_declaracao", 0},
                              {"no_nome", "EVA LIMA"},
                              {"nu_idade", 30},
                              {"no_profissao", "costureira"},
                              {"nu_docto", "RG 123456"}});
    }
    void poe(const char *tabela, const QVariantMap &colunas) { ana.tabelas[tabela].insert(colunas); }
    Valores valores() const { return valoresNascimento(ana); }
    static const LeiauteNascimento &cartorio(int codigo)
    {
        Config.CodServentia = codigo;
        return *leiauteNascimento();
    }
    /// The birth stored, and opened again.
    template <class Janela = frmNascimento>
    Janela &aberta()
    {
        EXPECT_TRUE(incluiNascimento(ana, Lugar::Digitado, "INCLUSÃO"));
        const auto f = janela<Janela>();
        EXPECT_TRUE(f->carrega(ana.id));
        return *f;
    }
    void escolheALaser() { atende<frmImpressora>(aceitaImpressora); }
    static QString seguido(const QStringList &linhas) { return linhas.join(' ').simplified(); }
    QString impressoes() { return le("SELECT no_movim FROM NA_LOG WHERE no_movim LIKE 'IMPR%' ORDER BY rowid"); }

    Nascimento ana;
};

TEST_F(Impressos, certidaoDeUmNascimentoReaberto)
{
    frmNascimento &f = aberta(); // storing has closed the mother's street with a full stop
    escolheALaser();
    espera("Confirma impressão da CERTIDÃO?");
    f.cmdCertidao->click();
    papel.removeAll("");
    const QStringList esperado = {"Aos quinze(15) de maio de dois mil e dezenove/",
                                  "(2019)/",
                                  "EVA LIMA",
                                  "costureira, RG 123456/",
                                  "compareceu neste Cartório e declarou que no dia",
                                  "dez(10) de maio de dois mil e dezenove(2019)/",
                                  "às oito horas e trinta minutos(08:30h )/",
                                  "Hospital Central, Centro, Serra-ES/",
                                  "nasceu uma criança do sexo feminino que recebeu o nome de:",
                                  "ANA LIMA//",
                                  "(nome pelo qual se responsabiliza o(a) declarante) /",
                                  "filha da declarante/",
                                  "então com 30 anos de idade/",
                                  "e de JOSÉ LIMA, pedreiro/",
                                  "naturais Vitória-ES, residentes",
                                  "Rua A, 1, Serra, -ES/",
                                  "neta paterna de PEDRO LIMA/",
                                  "              e ANA REIS/",
                                  "neta materna de IDA SÁ/"};
    EXPECT_CONTEM(papel.join('\n'), "\n     " + esperado.join("\n     ") + '\n');
    EXPECT_EQ(impressoes(), "IMPRESSÃO CERTIDÃO");
}

TEST_F(Impressos, oQueNaoSaiNaoEntraNoLog)
{
    frmNascimento &f = aberta();
    const auto pedeLivro = [&](const QString &aviso, bool resposta = true) {
        escolheALaser();
        espera(aviso, resposta);
        f.cmdImprimeLivro->click();
    };
    pedeLivro("Confirma impressão do LIVRO?", false);
    f.mskDtRegistro->setText("31/02/2019");
    pedeLivro("Erro na Data!");
    f.mskDtNascimento->clear();
    pedeLivro("Informe a data de nascimento deste termo!");
    f.txtNuFolha->clear();
    pedeLivro("Folha em branco!");
    Acesso.NaImpriLivro = "N"; // the button is still on
    respondeSemTela = [](const QString &) { return true; };
    f.cmdImprimeLivro->click();
    EXPECT_EQ(papel.join("") + impressoes(), "");
    EXPECT_TRUE(f.cmdRetorna->isEnabled());
}

TEST_F(Impressos, impressoraQueNaoRespondeEAvisada)
{
    Config.CodServentia = 5622;
    frmNascimento &f = aberta();
    papelNoTeste = [](const Papel &) { throw std::runtime_error("Sem papel"); };
    escolheALaser();
    espera("frmNascimento.cmdCertidao_Click: Sem papel");
    f.cmdCertidao->click();
    EXPECT_EQ(impressoes(), "");
    EXPECT_TRUE(f.cmdRetorna->isEnabled());
}

TEST_F(Impressos, mensagemDiversaSaiInteira)
{
    Config.CodServentia = 5626;
    frmNascimento &f = aberta();
    const QString frase = QString("palavrinhas ").repeated(11) + "final";
    escolheALaser();
    espera("Digite a mensagem Diversa!", QString(140, 'x'));
    espera("A frase ultrapassa 140 letras!");
    espera("Digite a mensagem Diversa!", frase);
    espera("Imprime a mensagem: \n'" + frase + "'\nNo livro??", int(Resposta::Sim));
    espera("Confirma impressão do LIVRO?");
    f.cmdImprimeLivro->click();
    EXPECT_CONTEM(seguido(papel).replace("| |", " ").simplified(), '|' + frase);
    EXPECT_CONTEM(papel, "    Eu, Olga Dias, Oficial subscrevo.");
    EXPECT_EQ(impressoes(), "IMPRESSÃO LIVRO");
}

/// What is wrong with a passage on PEDRO and MARISA, or "".
static QString erroDaFiliacao(const QString &texto, const Valores &v, bool recuada)
{
    const int aberturas = int(texto.count("filha "));
    if (aberturas != 1 && !(aberturas == 0 && texto.startsWith("da declarante"))) return "not one passage";
    if (texto.count("Gêmea com") != 1 || texto.count("BIA") != 1) return "twins";
    if (texto.contains("falecid") && !vale("falePai|faleMae", v)) return "somebody died";
    if (texto.contains("Proposta") || texto.contains(" de ,") || texto.contains(" de /") || texto.contains("com anos"))
        return "speaks of what is not known";
    const bool soUm = recuada && vale("proprio NomeMae", v), soAMae = vale("avo|tio !casados NomeMae", v);
    const int pai = int(texto.count("PEDRO") + texto.count("do declarante"));
    const int mae = int(texto.count("MARISA") + texto.count("da declarante"));
    if (pai != (vale("NomePai|pai", v) && !soUm && !soAMae)) return "father";
    return mae == vale("NomeMae|mae", v) ? "" : "mother";
}

TEST_F(Impressos, todoNascimentoTemUmaFiliacao)
{
    struct Declarante {
        int pessoa, tipo;
        const char *nome;
    };
    const Declarante declarantes[] = {{0, 0, "ANA"},  {1, 0, "PEDRO"},  {2, 0, "MARISA"},  {4, 0, "IDA"},    {11, 4, "RUI"},
                                      {11, 5, "RUI"}, {11, 5, "PEDRO"}, {11, 5, "MARISA"}, {11, 3, "PEDRO"}, {12, 0, "OS DOIS"}};
    enum { vivo, falecido, semNome, situacoes };
    enum { casados = 1, mesmaOrigem = 2, mesmaCasa = 4, arranjos = 8 };
    ana.gemeos = QStringList{"BIA"};
    poe("NASCIMENTO", {{"cd_gemeo", 1}});
    for (const auto &[pessoa, tipo, nome] : declarantes)
        for (int n = 0; n < situacoes * situacoes * arranjos; ++n) {
            const int pai = n / arranjos % situacoes, mae = n / arranjos / situacoes;
            poe("NA_DECLARANTE", {{"cd_pessoa", pessoa}, {"cd_declaracao", tipo}, {"no_nome", nome}});
            poe("NA_PAIS", {{"no_pai", pai == semNome ? "//" : "PEDRO"},
                            {"fa_pai", int(pai == falecido)},
                            {"no_mae", mae == semNome ? "" : "MARISA"},
                            {"fa_mae", int(mae == falecido)},
                            {"cd_casados", n & casados ? "S" : "N"},
                            {"nu_idade_mae", (n + pessoa) % 3 ? 30 : 0},
                            {"no_natural_pai", n & mesmaOrigem ? "VITÓRIA" : "Viana"},
                            {"no_ender_pai", n & mesmaCasa ? "rua a, 1" : "Rua B, 2"},
                            {"no_cidade_ender_pai", pai == semNome ? "Proposta"
                                                    : n % 5        ? "Serra"
                                                                   : "Viana"}});
            const Valores v = valores();
            for (const auto filiacao : {filiacaoDoTermo, filiacaoRecuada}) {
                TextoImpresso texto;
                filiacao(texto, v);
                const QString passagem = seguido(texto.linhas());
                ASSERT_EQ(erroDaFiliacao(passagem, v, filiacao == filiacaoRecuada), "")
                    << pessoa << ' ' << tipo << ' ' << nome << ' ' << n << ": " << qPrintable(passagem);
            }
        }
}

TEST_F(Impressos, filiacaoRecuadaComGemeos)
{
    ana.gemeos = QStringList{"BIA"};
    poe("NASCIMENTO", {{"cd_gemeo", 1}});
    poe("NA_PAIS", {{"no_pai", "JOÃO"}});
    TextoImpresso texto;
    filiacaoRecuada(texto, valores());
    texto.imprime();
    EXPECT_EQ(papel.join('|'), "    filha da declarante/|    então com 30 anos de idade/|    e de|    JOÃO|    pedreiro/|"
                               "    naturais Vitória-ES//|    Rua A, 1, Serra,ES||    Gêmea com:  BIA./");
}

TEST_F(Impressos, textoCorridoNaoPerdeNemJuntaPalavras)
{
    QStringList palavras;
    for (int n = 0; n < 125; ++n) palavras << QString("rua%1").arg(1000 + n);
    poe("NA_PAIS", {{"no_ender_mae", palavras.join(' ')}, {"no_ender_pai", palavras.join(' ')}});
    poe("NA_TESTEMUNHA", {{"nome_1", "JOÃO REIS"}, {"nome_2", "RUI PAZ"}});
    poe("NA_DECLARANTE", {{"cd_pessoa", 0}});
    const QStringList linhas = assentoNascimento(valores(), cartorio(5628), false).linhas();
    for (const QString &linha : linhas.filter("rua"))
        EXPECT_TRUE(linha.size() <= 60 && linha.startsWith(QString(10, ' ')) && linha[10] != ' ') << qPrintable(linha);
    EXPECT_CONTEM(seguido(linhas), palavras.join(' '));
    EXPECT_CONTEM(seguido(linhas), "dezenove (2019), EVA LIMA, costureira, RG 123456/ compareceu");
    EXPECT_CONTEM(seguido(linhas), "nasceu a declarante, ora registranda do sexo feminino");
    EXPECT_CONTEM(seguido(assentoNascimento(valores(), cartorio(5625), false).linhas()), "testemunhas JOÃO REIS e RUI PAZ");
}

TEST_F(Impressos, cadaCartorioTemSeuLeiaute)
{
    struct Cartorio {
        int codigo;
        const char *grafica, *soTexto, *livro;
    };
    const Cartorio cartorios[] = {
        {5620, "              CERTIDÃO DE NASCIMENTO", "C E R T I D Ã O", "\n        Livro : 012 A        Folha : 034    "},
        {5622, "declarante.\n     O referido", "\n    CERTIFICO", "Declarante: ____"},
        {5623, "OFICIAL DO REGISTRO CIVIL", "Oficial do Registro Civil", "Eu, ____"},
        {5624, "se lê:\n\n\n\n\n\n\n     Livro", "OLGA DIAS", "\n\n\n\n\n\n\n\n        Livro"},
        {5625, "Comarca de Serra", "lavrado termo de nascimento", "034 V\n"},
        {5626, "\n     Livro", "\n    Livro", "    Livro : 012 A        Folha : 034 V"},
        {5627, "\n      Livro", "REGISTRO DE NASCIMENTO", "\n        Eu, Olga Dias, oficial do Registro Civil o assino"},
        {5628, "\n           Livro", "\n           Livro", "ASSENTO DE NASCIMENTO Nro.:005679"},
        {5629, "\n      CERTIFICO", "\n    CERTIFICO", "Eu, Olga Dias, Oficial subscrevo."},
        {5632, "\n     CERTIFICO", "Oficiala Designada", "Declarante: ----"},
        {5633, "Oficial Substituta", "C E R T I D Ã O", "Eu, Olga Dias"},
        {5637, "\n     CERTIFICO", "T O\n\n    CERTIFICO", "\n      Livro"},
        {5640, "\n     Livro", "\n           Livro", "\n        Declarante:\n"}};
    const Valores v = valores();
    const auto confere = [](const TextoImpresso &texto, const char *parte) {
        EXPECT_CONTEM(texto.linhas().join('\n'), parte);
        texto.imprime();
    };
    for (const auto &[codigo, grafica, soTexto, livro] : cartorios) {
        SCOPED_TRACE(codigo);
        const LeiauteNascimento &leiaute = cartorio(codigo);
        for (const bool somenteTexto : {false, true}) {
            for (int n = 0; codigo == 5625 && n < 2; ++n) espera("Imprime cabeçalho REPÚBLICA FEDERATIVA DO BRASIL?");
            confere(certidaoNascimento(v, leiaute, somenteTexto), somenteTexto ? soTexto : grafica);
            confere(segundaViaNascimento(v, leiaute, somenteTexto), "TERMO .....: 005679");
        }
        confere(assentoNascimento(v, leiaute, false), livro);
    }
}

TEST_F(Impressos, theHeadingOnPrintedPaperIsLeftOutWithItsHeight)
{
    const auto linhaDoTitulo = [&](bool comCabecalho) {
        espera("Imprime cabeçalho REPÚBLICA FEDERATIVA DO BRASIL?", comCabecalho);
        return certidaoNascimento(valores(), cartorio(5625), false).linhas().join('\n').section("Comarca de", 0, 0).count('\n');
    };
    EXPECT_EQ(linhaDoTitulo(true), linhaDoTitulo(false));
}

TEST_F(Impressos, fechoSegueODeclarante)
{
    poe("NA_DECLARANTE", {{"no_nome_2", "RUI PAZ"}, {"nu_docto_2", "77"}, {"nu_idade", 16}});
    const std::tuple<int, int, const char *> casos[] = {
        {1, 0, "Em firmeza do que lavrei este termo"},
        {1, 1, "com 16 anos de idade / assistido por seu genitor"},
        {2, 3, "Assistente: ___"},
        {2, 4, "da Vara RUI PAZ, ( R.77), foi lavrado"},
        {2, 11, "RUI PAZ, documento :77 assina a rogo pelo declarante que deixa ficha"},
        {4, 0, "na qualidade de avó paterna"},
        {7, 10, "achado conforme, vai assinado pelo declarante"},
        {11, 5, "Declarante:(P.P.)___"},
        {12, 0, "filha de JOSÉ LIMA, pedreiro/ e de EVA LIMA/"}};
    for (const auto &[pessoa, tipo, esperado] : casos) {
        poe("NA_DECLARANTE", {{"cd_pessoa", pessoa}, {"cd_declaracao", tipo}});
        EXPECT_CONTEM(seguido(assentoNascimento(valores(), cartorio(5620), false).linhas()), esperado);
    }
}

TEST_F(Impressos, bothParentsDeclareByTheirOwnBoxes)
{
    poe("NA_DECLARANTE", {{"cd_pessoa", 12}, {"no_nome", " "}, {"no_profissao", " "}, {"nu_docto", " "}});
    const std::pair<const char *, const char *> casos[] = {
        {"JOSÉ LIMA", "(2019)/ JOSÉ LIMA e EVA LIMA compareceram neste Cartório e declararam que no dia"},
        {"IGNORADO", "(2019)/ EVA LIMA compareceu neste Cartório e declarou que no dia"}};
    for (const auto &[pai, esperado] : casos) {
        poe("NA_PAIS", {{"no_pai", pai}});
        EXPECT_CONTEM(seguido(assentoNascimento(valores(), cartorio(5620), false).linhas()), esperado);
        EXPECT_CONTEM(seguido(certidaoNascimento(valores(), cartorio(5620), false).linhas()), esperado);
    }
    poe("NA_PAIS", {{"no_pai", "JOSÉ LIMA"}});
    ClassNas::ChamaLivroZelbra(ana, {});
    for (const char *texto : {"compareceram:", "JOSÉ LIMA e EVA LIMA", "declararam"}) EXPECT_CONTEM(seguido(papel), texto);
}

TEST_F(Impressos, onlyTheBookTellsOfAnAdoption)
{
    poe("NASCIMENTO", {{"nu_dn", "ADOCAO COM SEGUNDO REGISTRO"}});
    EXPECT_CONTEM(seguido(assentoNascimento(valores(), cartorio(5620), false).linhas()),
                  "Nº DN:não há (adoção com segundo registro)");
    const QString certidao = seguido(certidaoNascimento(valores(), cartorio(5620), false).linhas());
    EXPECT_CONTEM(certidao, "Nº DN: não há ");
    EXPECT_FALSE(certidao.contains("adoção"));
}

TEST_F(Impressos, dataIgnoradaSaiPorExtenso)
{
    poe("NASCIMENTO", {{"dt_nascimento", "IG/05/1950"}, {"ho_nascimento", "IG:IG"}});
    const std::function<void()> impressos[] = {
        [&] { certidaoNascimento(valores(), cartorio(5620), false).imprime(); },
        [&] { segundaViaNascimento(valores(), {}, false).imprime(); }, [&] { ClassNas::ChamaCertidaoZelbra(ana, true); },
        [&] { ClassNas::ChamaLivroZelbra(ana); }, [&] { ImprimeLivroTorlenda(valores()); }};
    for (const auto &imprime : impressos) {
        papel.clear();
        imprime();
        EXPECT_CONTEM(seguido(papel), "dia ignorado do mês de maio de mil novecentos e cinquenta");
        EXPECT_FALSE(seguido(papel).contains("zero hora"));
    }
    const auto livro = [&] { return seguido(assentoNascimento(valores(), cartorio(5620), false).linhas()); };
    EXPECT_CONTEM(livro(), "declarou que em dia ignorado do mês de maio");
    poe("NASCIMENTO", {{"dt_nascimento", "IG/IG/IGIG"}});
    EXPECT_CONTEM(livro(), "declarou que em data e horário ignorados /");
}

TEST_F(Impressos, aJanelaCompletaUmAnoQueOPapelNaoSabe)
{
    frmNascimento &f = aberta();
    le("UPDATE NASCIMENTO SET dt_nascimento = '02/03/19__'");
    ASSERT_TRUE(f.carrega(f.id()));
    EXPECT_EQ(f.mskDtNascimento->texto() + '|' + f.valoresImpressos()["NascimentoIgnorado"], "02/03/2019|data ignorada");
    f.mskDtNascimento->setText("02/03/1990");
    EXPECT_EQ(f.valoresImpressos()["nascimento"], "02/03/1990");
}

TEST_F(Impressos, relatoriosLeemOBanco)
{
    Config.CodServentia = 5621;
    espera("O registro não foi salvo, número de termo = 0");
    janela<frmNascimento>()->cmdCertidao->click();
    poe("NA_DECLARANTE", {{"no_endereco", "Rua A, 1."}}); // copied from the mother's
    frmNascimento &f = aberta();
    le("UPDATE NA_PAIS SET no_mae = NULL");
    le("DELETE FROM NA_AVOS");
    for (QPushButton *botao : {f.cmdCertidao, f.cmdImprimeLivro}) {
        escolheALaser();
        botao->click();
    }
    for (const char *texto : {"012//", "034 V//", "5679//", "dez de maio de dois mil e dezenove (10/05/2019) às 08h30min//",
                              "JOSÉ LIMA//", "A mãe//", "quinze (15)", "ignorados"})
        EXPECT_CONTEM(papel, texto);
    EXPECT_CONTEM(seguido(papel), "residente Rua A, 1 e de acordo");
    EXPECT_EQ(impressoes(), "IMPRESSÃO CERTIDÃO IMPRESSÃO LIVRO");
    EXPECT_EQ(rptLivroNAZelbra(valores()).margemEsq, 100);

    papel.clear();
    le("UPDATE NA_ANOAVE SET texto = '" + QString("nota ").repeated(200) + "'");
    escolheALaser();
    espera("Não cabe na folha: Observações. Imprimir assim mesmo?", false);
    f.cmdImprimeLivro->click();
    EXPECT_TRUE(papel.isEmpty());
}

TEST_F(Impressos, certidaoPadraoEEsqueleto)
{
    ana.gemeos = QStringList{"BIA", "CLARA"};
    poe("NA_ANOAVE", {{"texto", QString("nota ").repeated(30)}});
    modCertidaoPadrao::PreencheCertidaoPadrao(ana, true);
    for (const char *texto : {"Gemea de BIA, CLARA//", "JOSÉ LIMA// e ", "EVA LIMA//", "IDA SÁ//"}) EXPECT_CONTEM(papel, texto);
    EXPECT_EQ(seguido(papel).count("nota"), 30);
    papel.clear();
    espera("QPrintDialog");
    ClassNas::ChamaEsqueleto();
    EXPECT_EQ(papel.size(), 32);
}

TEST_F(Impressos, formulariosDoLivroEDaCertidao)
{
    poe("NASCIMENTO", {{"cd_posicao", 4}, {"ho_nascimento", "00:01"}});
    EXPECT_EQ(QualificaPaisTorlenda(valores()), "a de JOSÉ LIMA, pedreiro e de EVA LIMA, costureira, com trinta anos de idade, "
                                                "naturais de Vitória-ES, residentes Rua A, 1, Serra-ES");
    EXPECT_TRUE(ImprimeLivroTorlenda(valores()));
    EXPECT_EQ(papel.mid(1, 3),
              (QStringList{QString(94, ' ') + "005679", QString(68, ' ') + "034 V", QString(29, ' ') + "012 A"}));
    EXPECT_CONTEM(seguido(papel), "ao primeiro minuto (00:01)");
    EXPECT_TRUE(CertidaoNaTor1(valores()));
    EXPECT_CONTEM(papel, QString(80, ' ') + "005.679");

    papel.clear();
    poe("NA_TESTEMUNHA", {{"nome_1", "JOÃO REIS"}, {"ender_1", QString("rua longa ").repeated(40)}});
    Impressora.escolhe("Matricial", "LPT9"); // no such port: feeding paper would be an error
    espera("Não cabe na folha: Testemunhas. Imprimir assim mesmo?", false);
    EXPECT_FALSE(ImprimeLivroTorlenda(valores()));
    EXPECT_TRUE(papel.isEmpty());
}

TEST_F(Impressos, livroEmCentimetros)
{
    Acesso.NaGeraLog = "S";
    poe("NA_AVOS", {{"fa_pai_pai", "S"}});
    frmNascimento &f = aberta();
    escolheALaser();
    f.ImprimeLivroZelbra();
    for (const char *texto : {"a mãe da registranda", "PEDRO LIMA, falecido e", "(10/05/2019), às 08:30 horas"})
        EXPECT_CONTEM(seguido(papel), texto);
    EXPECT_EQ(impressoes(), "IMPR.LIVRO");
}

TEST_F(Impressos, segundasViasSeguemNoVerso)
{
    poe("NA_ANOAVE", {{"texto", QString("nota ").repeated(300)}});
    frmSegundaViaNA &f = aberta<frmSegundaViaNA>();
    espera("Clique em OK para imprimir no verso da Certidão\nVire a folha!");
    f.ImprimeCertidaoSegundaVia();
    EXPECT_EQ(seguido(papel).count("nota"), 300);
    EXPECT_FALSE(papel.contains("\f")); // the front ends on its own sheet
    EXPECT_CONTEM(papel.join('\n'), "    Filha de      JOSÉ LIMA\n                e EVA LIMA\n");

    papel.clear();
    espera("Clique em Sim para imprimir a Observação");
    EXPECT_TRUE(CertidaoNaTor2Via(f.valoresImpressos()));
    EXPECT_CONTEM(seguido(papel), "VIDE VERSO.");
    EXPECT_EQ(seguido(papel).count("nota"), 300);
}
