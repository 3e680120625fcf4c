#include "Pane.h"
#include "annotations/averbacao.h"
#include "annotations/livros.h"
#include "birth/frmCancelaNas.h"
#include "birth/nascimento.h"
#include "core/Functions.h"
#include "core/dados.h"
#include "core/globais.h"
#include "core/mdFuncoes.h"
#include "core/records/frmCodCRC.h"
#include "core/records/gemeos.h"
#include "core/records/ligacao.h"
#include "core/sessao.h"
#include "escritorio.h"
#include <QRandomGenerator>
#include <csignal>

TEST(ProximoLugar, lugarSeguinte)
{
    const struct {
        int termos, modo; // on a page; 0 both sides, 1 the front alone
        bool reserva;
        const char *lugares; // term/book/page/position, one after the other; a book has 200 pages
    } casos[] = {
        {1, 1, false, "7/3/199/1, 8/3/200/1, 9/4/001/1, 10/4/002/1"},
        {1, 1, true, "7/3/198/1, 8/3/199/1, 11/4/002/1"},
        {1, 1, true, "7/3/200/1, 8/4/001/1"}, // reserving began too late for this book
        {1, 0, false, "7/3/012/1, 8/3/013/1"},
        {2, 0, true, "7/3/199/1, 8/3/199 V/3, 9/3/200/1, 10/3/200 V/3, 11/4/001/1"},
        {2, 1, false, "7/3/199/1, 8/3/199/2, 9/3/200/1, 10/3/200/2, 11/4/001/1"},
        {2, 1, false, "7/3/012 V/3, 8/3/013/1, 9/3/013/2"}, // the mode has changed in the middle of a sheet
        {4, 0, false, "7/3/200/1, 8/3/200/2, 9/3/200 V/3, 10/3/200 V/4, 11/4/001/1"},
        {4, 0, true, "7/3/199 V/4, 8/3/200/1, 9/3/200/2, 10/3/200 V/3, 13/4/001/2, 14/4/001 V/3"},
    };
    for (const auto &[termos, modo, reserva, texto] : casos) {
        const QStringList lugares = QString(texto).split(", "), primeiro = lugares[0].split('/');
        ProximoLugar c;
        c.RegsFolha = termos;
        c.soFrente = modo;
        c.Folhas = 200;
        c.Registro = 7;
        c.Livro = 3;
        c.Folha = primeiro[2].left(3).toInt();
        c.Posicao = primeiro[3].toInt();
        c.FrenteVerso = c.Posicao > 2 ? "Verso" : "Frente";
        QStringList veio;
        for (int i = 0; i < lugares.size(); ++i, c.avanca(reserva))
            veio << QString("%1/%2/%3/%4").arg(c.Registro).arg(c.Livro).arg(c.folha()).arg(c.Posicao);
        EXPECT_EQ(veio.join(", "), texto);
    }
}

class Nascimentos : public Escritorio {
protected:
    Nascimentos()
    {
        CodigoServentiaCNJ = "12345";
        Config.Usuario = "MARIA";
        le("UPDATE NA_SISTEMA SET nu_registro = 5679, nu_livro = 12, nu_folha = 34, cd_frenteverso = 'Verso', cd_posicao = 3, "
           "nu_registros_folha = 2, modo_impre = 0, nu_folhas_livro = 300, CD_ID = 10");
    }
    static Nascimento nova(const QString &nome, const QString &mae = "EVA LIMA ")
    {
        Nascimento n;
        n.tabelas = {
            {"NASCIMENTO",
             {{"no_pessoa", nome}, {"dt_registro", QDate(2019, 5, 15)}, {"dt_nascimento", "10/05/2019"}, {"cd_gemeo", 0}}},
            {"NA_PAIS", {{"no_mae", mae}}}};
        return n;
    }
    static Nascimento noLugar(Nascimento n, int termo, const char *livro, const char *folha)
    {
        n.tabelas["NASCIMENTO"].insert({{"cd_registro", termo}, {"nu_livro", livro}, {"nu_folha", folha}});
        return n;
    }
    QString contadores()
    {
        return le("SELECT nu_registro, nu_livro, nu_folha, cd_frenteverso, cd_posicao, CD_ID FROM NA_SISTEMA");
    }
};

TEST_F(Nascimentos, aRedeFalhaAoGravarEAoLer)
{
    Nascimento ana = nova("ANA LIMA");
    const auto inclui = [&] { return rotina(true, [&] { return incluiNascimento(ana, Lugar::Proximo, "INCLUSÃO"); }); };
    {
        const Pane pane("COMMIT");
        espera(Pane::aviso(queda::nadaGravado));
        EXPECT_FALSE(inclui());
        EXPECT_EQ(ana.id, 0);
    }
    {
        const Pane pane("COMMIT", Pane::NaResposta);
        EXPECT_TRUE(inclui());
    }
    EXPECT_EQ(le("SELECT ID, cd_registro FROM NASCIMENTO"), "10|5679");
    for (const char *leitura : {"FROM NA_PAIS", "FROM NA_GEMEOS"}) {
        const Pane pane(leitura);
        espera(Pane::aviso(queda::semLeitura));
        EXPECT_EQ(rotina(qint64(0), [] { return leNascimento(10).id; }), 0);
    }
}

TEST_F(Nascimentos, novoTomaOProximoLugarEOEspecialSoOIdentificador)
{
    Nascimento ana = nova("ANA LIMA");
    ASSERT_TRUE(incluiNascimento(ana, Lugar::Proximo, "INCLUSÃO.REG.NASC.Novo"));
    EXPECT_EQ(ana.tabelas["NASCIMENTO"]["nu_folha"], "034 V"); // the window shows it
    EXPECT_EQ(le("SELECT ID, cd_registro, nu_livro, nu_folha, cd_frenteverso, cd_posicao, nu_matriculaCNJ, status_crc, "
                 "cd_situacao, tela "
                 "FROM NASCIMENTO"),
              "10|5679|012 A|034 V|Verso|3|0123450155 2019 1 00012 034 0005679 19|I|0|0");
    EXPECT_EQ(contadores(), "5680|12|35|Frente|1|11");
    EXPECT_EQ(
        le("SELECT count(*) FROM NA_PAIS JOIN NA_AVOS USING (ID) JOIN NA_TESTEMUNHA USING (ID) JOIN NA_DECLARANTE USING (ID) "
           "JOIN NA_ANOAVE USING (ID)"),
        "1");
    EXPECT_EQ(le("SELECT * FROM NA_LOG"), "5679|INCLUSÃO.REG.NASC.Novo|05/03/2024 14:35:00|MARIA|");

    Nascimento especial = noLugar(nova("JOSÉ"), 5680, "012 A", "035");
    EXPECT_TRUE(incluiNascimento(especial, Lugar::Digitado, "INCLUSÃO.REG.NASC.Especial"));
    EXPECT_EQ(contadores(), "5680|12|35|Frente|1|12");
    Nascimento rui = nova("RUI");
    EXPECT_TRUE(incluiNascimento(rui, Lugar::Proximo, "INCLUSÃO.REG.NASC.Novo"));
    EXPECT_EQ(le("SELECT cd_registro, nu_folha FROM NASCIMENTO WHERE no_pessoa = 'RUI'"), "5681|035 V");

    especial = noLugar(nova("OUTRO"), 5680, "012 A", "035");
    espera("Registro já cadastrado!\n=> JOSÉ\nContinua?", false);
    EXPECT_FALSE(incluiNascimento(especial, Lugar::Digitado, "x"));
    especial = noLugar(nova("OUTRO"), 5680, "012 A", " ");
    espera("Folha em branco!");
    EXPECT_FALSE(incluiNascimento(especial, Lugar::Digitado, "x"));
    EXPECT_EQ(le("SELECT count(*) FROM NASCIMENTO"), "3");
}

TEST_F(Nascimentos, umLugarEOMesmoSemSeusZeros)
{
    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa) VALUES (1, 15, '002 A ', '007 ', 'ANA'), "
       "(2, 15, '2A', '7', 'EVA'), (3, 15, '002 A AUX', '007', 'IDA'), (4, 15, '2 A', '007 V', 'RUI'), "
       "(5, 15, '20 A', '007', 'IVO')");
    const struct {
        const char *livro, *folha, *achados;
    } casos[] = {{"2 A", "7", "1 2"},     {"002 a", "007", "1"}, {"2a", "7", "2"}, {"2 A AUX", "07", "3"}, {"2 A", "7v", "4"},
                 {"0020 A", "0007", "5"}, {"2", "7", ""},        {"2 B", "7", ""}, {"2 A", "70", ""}};
    for (const auto &[livro, folha, achados] : casos) {
        QStringList chaves;
        for (const auto &r : procuraNoLugar(livroNascimentos(), "SELECT ID FROM NASCIMENTO WHERE", {"15", livro, folha}))
            chaves << r["ID"];
        EXPECT_EQ(chaves.join(' '), achados) << livro << ' ' << folha;
        const QVariantMap ato{{"cd_registro", 15}, {"nu_livro", livro}, {"nu_folha", folha}};
        EXPECT_EQ(jaCadastrado(livroNascimentos(), ato).isEmpty(), chaves.isEmpty()) << livro << ' ' << folha;
    }
}

TEST_F(Nascimentos, alteracaoGravaSoOQueMudou)
{
    Nascimento n = nova("ANA LIMA");
    n.tabelas["NA_PAIS"].insert({{"nu_idade_pai", 35}, {"DOC_CASA", "2334 "}, {"no_ender_mae", "Rua A, 5 "}});
    incluiNascimento(n, Lugar::Proximo, "x");
    EXPECT_EQ(le("SELECT no_ender_mae FROM NA_PAIS"), "Rua A, 5.");
    const TabelasRegistro antes = n.tabelas;
    le("UPDATE NASCIMENTO SET nu_peso = '3200'"); // by another workstation
    le("DELETE FROM NA_DECLARANTE");
    le("INSERT INTO SE_SELOS (NU_SELO, NU_TERMO, NU_LIVRO, NU_FOLHA) VALUES ('AAA1', '005679', '012 A', '034 V'), ('AAA2', "
       "'005679', "
       "'012 B', '034 V')");

    n.tabelas["NA_PAIS"]["no_profiss_mae"] = "Médica ";
    n.tabelas["NA_DECLARANTE"]["no_nome"] = "EVA LIMA ";
    ASSERT_TRUE(alteraNascimento(n, antes, "ALTERAÇÃO.REG.NASC.", [this] { le("UPDATE CONTADOR SET id_cadavb = 77"); }));
    EXPECT_EQ(le("SELECT cd_situacao, nu_peso, status_crc, no_ender_mae, no_profiss_mae, nu_idade_pai, "
                 "no_nome, "
                 "id_cadavb FROM NASCIMENTO JOIN NA_PAIS USING (ID) JOIN NA_DECLARANTE USING (ID), CONTADOR"),
              "0|3200|I|Rua A, 5.|Médica|35|EVA LIMA|77");

    le("UPDATE NASCIMENTO SET dt_geracao_crc = '2019-06-01'");
    atende<frmCodCRC>([](frmCodCRC &j) {
        j.Option1[20]->setChecked(true);
        j.Command2->click();
    });
    Nascimento outra = noLugar(n, 5679, "012 A", "035");
    EXPECT_TRUE(alteraNascimento(outra, n.tabelas, "ALTERAÇÃO.REG.NASC."));
    EXPECT_EQ(le("SELECT nu_folha, nu_matriculaCNJ, status_crc, cod_alteracao_crc FROM NASCIMENTO"),
              "035|" + outra.tabelas["NASCIMENTO"]["nu_matriculaCNJ"].toString() + "|A|20");
    EXPECT_NE(outra.tabelas["NASCIMENTO"]["nu_matriculaCNJ"], n.tabelas["NASCIMENTO"]["nu_matriculaCNJ"]);
    EXPECT_EQ(le("SELECT NU_SELO FROM SE_SELOS WHERE NU_FOLHA = '035'"), "AAA1");
    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha) VALUES (99, 5679, '012 A', '035')");
    le("UPDATE NASCIMENTO SET dt_geracao_crc = NULL");
    Nascimento livre = noLugar(outra, 5679, "012 A", "036");
    EXPECT_TRUE(alteraNascimento(livre, outra.tabelas, "x"));
    EXPECT_EQ(le("SELECT NU_FOLHA FROM SE_SELOS WHERE NU_SELO = 'AAA1'"), "035"); // perhaps the other birth's
    le("UPDATE NASCIMENTO SET nu_livro = '12 A', nu_folha = '36' WHERE ID = 99");
    le("UPDATE SE_SELOS SET NU_FOLHA = '036' WHERE NU_SELO = 'AAA1'"); // spelled as this birth spells its place
    Nascimento seguinte = noLugar(livre, 5679, "012 A", "037");
    EXPECT_TRUE(alteraNascimento(seguinte, livre.tabelas, "x"));
    EXPECT_EQ(le("SELECT NU_FOLHA FROM SE_SELOS WHERE NU_SELO = 'AAA1'"), "037");

    le("UPDATE NASCIMENTO SET cd_situacao = 1");
    espera("Registro já cancelado!!\nErro gravando DADOS");
    EXPECT_FALSE(alteraNascimento(seguinte, seguinte.tabelas, "x"));
    le("DELETE FROM NASCIMENTO");
    espera("Erro alterando tabela de Nascimento !! \nErro gravando DADOS");
    EXPECT_FALSE(alteraNascimento(outra, n.tabelas, "x"));
}

TEST_F(Nascimentos, matriculaEFeitaDeNovoQuandoPrecisa)
{
    const QString certa = "0123450155 2019 1 00012 034 0005679 19";
    const QString alheia = mdFuncoes::Matricula{"54321", "01", "55", "2019", "1", "12", "34", "5679"}.texto();
    const struct {
        QString gravada;
        bool enviado;
        int dia; // of its registration before the alteration
        QString fica;
    } casos[] = {{"", true, 15, certa},      {semMatricula, true, 15, certa}, {certa.chopped(1) + '0', true, 15, certa},
                 {alheia, false, 15, certa}, {alheia, true, 15, alheia},      {alheia, true, 14, certa}};
    const QVariantMap agora = noLugar(nova("ANA"), 5679, "012 A", "034 V").tabelas["NASCIMENTO"];
    for (const auto &[gravada, enviado, dia, fica] : casos) {
        QVariantMap gravado = agora;
        gravado.insert({{"nu_matriculaCNJ", gravada}, {"dt_registro", QDate(2019, 5, dia)}});
        if (enviado) gravado["dt_geracao_crc"] = QDate(2019, 6, 1);
        EXPECT_EQ(matriculaAlterada(livroNascimentos(), gravado, agora).toString(), fica) << qPrintable(gravada);
    }

    QVariantMap deFora = agora;
    deFora["nu_matriculaCNJ"] = alheia;
    le("INSERT INTO NA_LOG (cd_registro, no_movim) VALUES (5679, 'INCLUSÃO'), (5680, 'MIGRAÇÃO')");
    EXPECT_EQ(matriculaAlterada(livroNascimentos(), deFora, agora).toString(), certa);
    le("INSERT INTO NA_LOG (cd_registro, no_movim) VALUES (5679, 'MIGRAÇÃO')");
    EXPECT_EQ(matriculaAlterada(livroNascimentos(), deFora, agora).toString(), alheia);
    deFora["nu_folha"] = "035";
    EXPECT_EQ(matriculaAlterada(livroNascimentos(), deFora, agora).toString(), certa);
}

TEST_F(Nascimentos, gemeosSabemONumeroUmDoOutro)
{
    le("INSERT INTO NA_GEMEOS (ID, no_irmao, nu_matriculaCNJ) VALUES (5, 'BIA ', '0')"); // of another family
    le("INSERT INTO NASCIMENTO (ID, no_pessoa, dt_nascimento) VALUES (5, 'ANA', '10/05/2019')");
    le("INSERT INTO NA_PAIS (ID, no_mae) VALUES (5, 'RITA ')");
    Nascimento ana = nova("ANA"), bia = nova("BIA");
    ana.tabelas["NASCIMENTO"]["cd_gemeo"] = bia.tabelas["NASCIMENTO"]["cd_gemeo"] = 1;
    ana.gemeos = {"BIA"};
    bia.gemeos = {"ANA"};
    incluiNascimento(ana, Lugar::Proximo, "x");
    incluiNascimento(bia, Lugar::Proximo, "x");
    EXPECT_EQ(le("SELECT ID, no_irmao, nu_matriculaCNJ FROM NA_GEMEOS ORDER BY ID"),
              QString("5|BIA|0 10|BIA|%1 11|ANA|%2")
                  .arg(bia.tabelas["NASCIMENTO"]["nu_matriculaCNJ"].toString(),
                       ana.tabelas["NASCIMENTO"]["nu_matriculaCNJ"].toString()));
    EXPECT_EQ(leNascimento(10).gemeos, QStringList("BIA"));
}

TEST_F(Nascimentos, oGemeoContinuaSendoOMesmo)
{
    const auto naLista = [this] { return le("SELECT no_irmao, nu_matriculaCNJ FROM NA_GEMEOS WHERE ID = 10"); };
    Nascimento ana = nova("ANA"), bia = nova("BIA");
    bia.tabelas["NASCIMENTO"]["dt_nascimento"] = "11/05/2019"; // a few minutes after midnight
    ana.tabelas["NASCIMENTO"]["cd_gemeo"] = bia.tabelas["NASCIMENTO"]["cd_gemeo"] = 1;
    ana.gemeos = {"BIA"};
    bia.gemeos = {"ANA"};
    incluiNascimento(ana, Lugar::Proximo, "x");
    incluiNascimento(bia, Lugar::Proximo, "x");
    const QString numero = bia.tabelas["NASCIMENTO"]["nu_matriculaCNJ"].toString();
    EXPECT_EQ(naLista(), "BIA|" + numero);

    Nascimento corrigida = bia;
    corrigida.tabelas["NASCIMENTO"]["no_pessoa"] = "BEATRIZ ";
    ASSERT_TRUE(alteraNascimento(corrigida, bia.tabelas, "x"));
    EXPECT_EQ(naLista(), "BEATRIZ|" + numero);

    // Ana's window was open meanwhile. Only a list that the clerk has changed goes over the correction.
    ana.gemeosLidos = {"BIA"};
    ASSERT_TRUE(alteraNascimento(ana, ana.tabelas, "x"));
    EXPECT_EQ(naLista() + ana.gemeos.join(' '), "BEATRIZ|" + numero + "BEATRIZ");
    ana.gemeos = {"BEATRIZ", "LIA"};
    ASSERT_TRUE(alteraNascimento(ana, ana.tabelas, "x"));
    EXPECT_EQ(naLista(), "BEATRIZ|" + numero + " LIA|0");
    ana.gemeos = {"BEATRIZ"};
    ASSERT_TRUE(alteraNascimento(ana, ana.tabelas, "x"));

    for (const char *semNumero : {"", "0", semMatricula}) { // the row may tell of another child
        le(QString("UPDATE NA_GEMEOS SET nu_matriculaCNJ = '%1' WHERE ID = 10").arg(semNumero));
        const QVariantMap antes{{"no_pessoa", "BEATRIZ"}, {"nu_matriculaCNJ", semNumero}};
        corrigeNosGemeos(antes, {{"no_pessoa", "LIA"}, {"nu_matriculaCNJ", numero}});
        EXPECT_EQ(naLista().section('|', 0, 0), "BEATRIZ");
    }
}

TEST_F(Nascimentos, oNomeCorrigidoAntesDoTermoChegaAosGemeos)
{
    const struct {
        QStringList deRui, deBia; ///< whom each one's term lists; BIA is stored second
        const char *fica;         ///< in Rui's
    } casos[] = {{{"BIA LMIA"}, {"RUI"}, "BIA|n"},
                 {{"LIA", "BIA LMIA"}, {"RUI", "LIA"}, "LIA|0 BIA|n"},
                 {{"LIA", "BIA LMIA"}, {"RUI"}, "LIA|0 BIA LMIA|0"}, // either could be hers
                 {{"BIA", "LIA"}, {"RUI"}, "BIA|n LIA|0"}};
    for (const auto &[deRui, deBia, fica] : casos) {
        Nascimento rui = nova("RUI", deRui.join(' ')), bia = nova("BIA", deRui.join(' '));
        rui.tabelas["NASCIMENTO"]["cd_gemeo"] = bia.tabelas["NASCIMENTO"]["cd_gemeo"] = 2;
        rui.gemeos = deRui;
        bia.gemeos = deBia;
        le("DELETE FROM NASCIMENTO");
        incluiNascimento(rui, Lugar::Proximo, "x");
        incluiNascimento(bia, Lugar::Proximo, "x");
        EXPECT_EQ(le(QString("SELECT no_irmao, nu_matriculaCNJ FROM NA_GEMEOS WHERE ID = %1").arg(rui.id)),
                  QString(fica).replace("n", bia.tabelas["NASCIMENTO"]["nu_matriculaCNJ"].toString()));
    }
}

TEST_F(Nascimentos, osGemeosNomeiamOTermoEmVigor)
{
    const auto cancela = [this](const Nascimento &n) {
        const auto j = janela<frmCancelaNas>();
        const QVariantMap na = n.tabelas["NASCIMENTO"];
        mostra(j.get());
        j->txtCdRegistro->setText(na["cd_registro"].toString());
        j->txtNuLivro->setText(na["nu_livro"].toString());
        j->txtNuFolha->setText(na["nu_folha"].toString());
        j->cmdLocalizar->click();
        espera("Cancela registro?");
        espera("Registro cancelado com sucesso!");
        j->cmdCancela->click();
    };
    const std::function<void(const Nascimento &)> saidas[] = {
        cancela, [](const Nascimento &n) { excluiNascimento(n.id, "x"); },
        [](const Nascimento &n) {
            arquivaAverbacao(
                {.averbacao = {Averbacao::Destino::Nascimento, n.id, Averbacao::Quem::Ninguem, "", "x"}, .cancela = true});
        }};
    for (const auto &saiDeVigor : saidas) {
        le("DELETE FROM NASCIMENTO");
        Nascimento ana = nova("ANA"), bia = nova("BIA"), denovo = nova("BIA");
        for (Nascimento *n : {&ana, &bia, &denovo}) n->tabelas["NASCIMENTO"]["cd_gemeo"] = 1;
        ana.gemeos = {"BIA"};
        bia.gemeos = denovo.gemeos = {"ANA"};
        for (Nascimento *n : {&ana, &bia, &denovo}) incluiNascimento(*n, Lugar::Proximo, "x");
        const auto numero = [](const Nascimento &n) { return n.tabelas["NASCIMENTO"]["nu_matriculaCNJ"].toString(); };
        const auto naLista = [&] { return le(QString("SELECT nu_matriculaCNJ FROM NA_GEMEOS WHERE ID = %1").arg(ana.id)); };
        EXPECT_EQ(naLista(), numero(denovo));
        saiDeVigor(denovo);
        EXPECT_EQ(naLista(), numero(bia));
        ASSERT_TRUE(alteraNascimento(ana, ana.tabelas, "x"));
        EXPECT_EQ(naLista(), numero(bia));
        saiDeVigor(bia);
        EXPECT_EQ(naLista(), numero(bia));                        // for a reversal
        if (leLinha("NASCIMENTO", denovo.id).isEmpty()) continue; // deleted
        EXPECT_EQ(estornaCancelamento(Averbacao::Destino::Nascimento, denovo.id), Estorno::Feito);
        EXPECT_EQ(naLista(), numero(denovo));
    }
}

TEST_F(Nascimentos, distritoVaiNaFrenteDaCidade)
{
    const struct {
        const char *cidade, *distrito, *antes, *fica;
    } casos[] = {{"Colatina", "", "", "Colatina"},
                 {"", "Itapina", "", ""},
                 {"Colatina", "Itapina", "", "Itapina / Colatina"},
                 {"Itapina / Colatina", "Itapina", "", "Itapina / Colatina"},
                 {"Itapina / Colatina", "Baunilha", "Itapina", "Baunilha / Colatina"},
                 {"Poções/BA", "Lucaia", "", "Lucaia / Poções/BA"}};
    for (const auto &[cidade, distrito, antes, fica] : casos) EXPECT_EQ(comDistrito(cidade, distrito, antes), fica);

    inclui(Banco::RC, "SISTEMA_CIDADE (CODIGO, no_cidade, CD_ESTADO)", {{7001, "SANTA BÁRBARA D'OESTE", "ES"}});
    Nascimento n = nova("ANA");
    n.tabelas["NASCIMENTO"]["no_distrito_nat_mae"] = "Itapina";
    n.tabelas["NA_PAIS"].insert({{"no_natural_mae", "Santa Bárbara d'Oeste "}, {"no_estado_mae", "ES "}});
    incluiNascimento(n, Lugar::Proximo, "x");
    EXPECT_EQ(le("SELECT no_natural_mae, cd_natural_mae FROM NA_PAIS"), "Itapina / Santa Bárbara d´Oeste|7001");
}

TEST_F(Nascimentos, textosEstranhosFicamTexto)
{
    const QString texto = "x'); DELETE FROM NA_SISTEMA; --%_\"\\#👶" + QString(10000, u'ã');
    Nascimento n = nova(texto, texto);
    n.tabelas["NA_ANOAVE"]["texto"] = "1ª linha\n2ª linha ";
    n.tabelas["NASCIMENTO"]["cd_gemeo"] = 1;
    n.gemeos = {texto};
    ASSERT_TRUE(incluiNascimento(n, Lugar::Proximo, "x"));
    EXPECT_EQ(leNascimento(10).tabelas["NASCIMENTO"]["no_pessoa"].toString(), QString(texto).replace("'", "´"));
    EXPECT_EQ(leNascimento(10).tabelas["NA_ANOAVE"]["texto"], "1ª linha\n2ª linha ");
    EXPECT_EQ(mesmoNome("a%", ""), "");
    incluiNascimento(n = nova("ANA"), Lugar::Proximo, "x");
    EXPECT_EQ(mesmoNome("Ana ", "10/05/2019"), "1 já cadastrado(s)!!\nTermo: 5680, Livro: 012 A, Folha: 035\n\nContinua?");
    EXPECT_EQ(mesmoNome("Ana", "11/05/2019"), "");
}

TEST_F(Nascimentos, cancelaComOsSelosEmUso)
{
    Nascimento n = nova("ANA");
    incluiNascimento(n, Lugar::Proximo, "x");
    le("INSERT INTO SE_SELOS (NU_SELO, NU_TERMO, NU_LIVRO, NU_FOLHA, CD_SITUACAO) VALUES ('AAA1', '005679', '012 A', '034 V', "
       "1), "
       "('AAA2', '005679', '012 A', '034 V', 2)");
    const auto abre = [] {
        const auto j = janela<frmCancelaNas>();
        mostra(j.get());
        j->txtCdRegistro->setText("5679");
        j->txtNuLivro->setText("012 a");
        j->txtNuFolha->setText("034 V");
        j->cmdLocalizar->click();
        return j;
    };
    auto j = abre();
    j->txtNuFolha->setText("034");
    EXPECT_FALSE(j->cmdCancela->isEnabled()); // it would take the other place's seals
    espera("Nenhum registro encontrado!!");
    j->cmdLocalizar->click();

    j = abre();
    fotografa(j.get(), "frmCancelaNas-achado");
    {
        const Functions::MarcaRegistro emOutroComputador(Banco::NA, "5679");
        for (QPushButton *botao : {j->cmdCancela, j->cmdExcluir}) {
            espera("Registro aberto em outro computador!!");
            botao->click();
        }
    }
    espera("Cancela registro?");
    espera("O(s) selo(s) abaixo, também será(rão) cancelado(s): \nAAA1, \n\nConfirma?");
    espera("Registro cancelado com sucesso!");
    j->cmdCancela->click();
    EXPECT_EQ(le("SELECT n.cd_situacao, NU_SELO, s.CD_SITUACAO, DT_CANCEL, no_motivo FROM NASCIMENTO AS n, SE_SELOS AS s"),
              "1|AAA1|2|05/03/2024|Usuário: MARIA Micro: cancelou o registro 1|AAA2|2||");
    EXPECT_EQ(le("SELECT cd_registro, no_movim FROM NA_LOG WHERE no_movim <> 'x'"), "5679|NASC.CANCELADO");

    j = abre();
    espera("Registro já cancelado!!");
    j->cmdCancela->click();
    espera("Exclui definitivamente o registro do Banco de Dados?");
    espera("Tem certeza?");
    espera("Registro excluído com sucesso!");
    j->cmdExcluir->click();
    EXPECT_EQ(le("SELECT (SELECT count(*) FROM NASCIMENTO) + (SELECT count(*) FROM NA_PAIS)"), "0");
}

TEST_F(Nascimentos, oitoBalcoesAoMesmoTempo)
{
    const auto balcao = [](int vezes) {
        return [vezes] {
            for (int i = 0; i < vezes; ++i)
                if (Nascimento n = nova("ANA"); !incluiNascimento(n, Lugar::Proximo, "x")) return false;
            return true;
        };
    };
    QList<pid_t> ficam, morrem;
    for (int i = 0; i < 4; ++i) {
        ficam << estacao(balcao(100));
        morrem << estacao(balcao(1000000));
    }
    for (const pid_t p : morrem) {
        usleep(50000 + QRandomGenerator::global()->bounded(200000));
        kill(p, SIGKILL);
        fim(p);
    }
    for (const pid_t p : ficam) EXPECT_EQ(fim(p), 0);

    const int todos = le("SELECT count(*) FROM NASCIMENTO").toInt();
    EXPECT_GE(todos, 400);
    EXPECT_EQ(le("SELECT count(DISTINCT cd_registro), max(cd_registro) - 5678, max(ID) - 9, (SELECT nu_registro - 5679 FROM "
                 "NA_SISTEMA), "
                 "(SELECT count(*) FROM NA_LOG) FROM NASCIMENTO"),
              QString("%1|%1|%1|%1|%1").arg(todos));
    EXPECT_EQ(le("SELECT count(*) FROM (SELECT DISTINCT nu_livro, nu_folha FROM NASCIMENTO)"), QString::number(todos));
    EXPECT_EQ(le("SELECT count(*) FROM NASCIMENTO JOIN NA_PAIS USING (ID) JOIN NA_AVOS USING (ID) JOIN NA_TESTEMUNHA USING (ID) "
                 "JOIN NA_DECLARANTE USING (ID) JOIN NA_ANOAVE USING (ID)"),
              QString::number(todos));
}

TEST_F(Nascimentos, noMesmoLugarCadaUmTemOsSelosQueONomeiam)
{
    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa) VALUES (1, 7, '012 A', '034', 'ANA  LIMA ')");
    le("INSERT INTO SE_SELOS (NU_SELO, NU_TERMO, NU_LIVRO, NU_FOLHA, no_observacao) VALUES "
       "('a', '000007', '012 A', '034', '2a.V.Nas.: Ana Lima'), ('s', '000007', '012 a', '034', 'Nascimento de: ANA LIMA SÁ'), "
       "('x', '000007', '012 A', '034', NULL), ('y', '000007', '12 A', '034', 'Nascimento de: ANA LIMA')");
    const struct {
        const char *outro; ///< name, book and situation of another record of term 7
        const char *de1, *de2;
        const char *para1; ///< when the first is altered, not cancelled
    } casos[] = {
        {"'RUI', '13 A', 0", "a s x", "", "a s x"},
        {"'ANA LIMA', '12 A', 0", "a s x", "y", "a s x"}, // the same place, but the seals tell them apart
        {"'ANA LIMA SÁ', '012 A', 0", "a", "s", "a"},
        {"'ANA LIMA SÁ', '012 A', 1", "a s x", "s", "a"},
        {"'ANA LIMA', '012 A', 0", "", "", ""}, // typed twice
        {"'ANA LIMA', '012 A', 1", "a s x", "", "a s x"},
        {"NULL, '012 A', 1", "a s x", "", "a s"},
    };
    for (const auto &caso : casos) {
        le("DELETE FROM NASCIMENTO WHERE ID = 2");
        le(QString(
               "INSERT INTO NASCIMENTO (ID, cd_registro, nu_folha, no_pessoa, nu_livro, cd_situacao) VALUES (2, 7, '034', %1)")
               .arg(caso.outro));
        const auto selos = [](qint64 id, OutrosAtos outros) {
            const Condicao c = selosDoAto(livroNascimentos(), leLinha("NASCIMENTO", id), outros);
            QStringList r;
            for (const auto &selo : clsBaseRc(Banco::FI).Executa("SELECT NU_SELO FROM SE_SELOS WHERE " + c.sql, c.valores))
                r << selo["NU_SELO"];
            return r.join(' ');
        };
        EXPECT_EQ(selos(1, OutrosAtos::EmVigor), caso.de1) << caso.outro;
        EXPECT_EQ(selos(2, OutrosAtos::EmVigor), caso.de2) << caso.outro;
        EXPECT_EQ(selos(1, OutrosAtos::Todos), caso.para1) << caso.outro;
    }
}
