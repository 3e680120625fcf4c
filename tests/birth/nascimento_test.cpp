#include "birth/ClassNas.h"
#include "birth/nascimento.h"
#include "core/dados.h"
#include "core/globais.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "reference/frmCodCRC.h"
#include <QRandomGenerator>
#include <csignal>

TEST(ClassNas, lugarSeguinte)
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
        ClassNas c;
        c.RegsFolha = termos, c.TipoImpressNA = modo, c.Folhas = 200, c.ID = 50;
        c.Registro = 7, c.Livro = 3, c.Folha = primeiro[2].left(3).toInt(), c.Posicao = primeiro[3].toInt();
        c.FrenteVerso = c.Posicao > 2 ? "Verso" : "Frente";
        QStringList veio;
        for (int i = 0; i < lugares.size(); ++i, c.avanca(reserva))
            veio << QString("%1/%2/%3/%4").arg(c.Registro).arg(c.Livro).arg(c.folha()).arg(c.Posicao);
        EXPECT_EQ(veio.join(", "), texto);
        EXPECT_EQ(c.ID, 50 + lugares.size());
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
    for (int i = 0; i < 4; ++i) ficam << estacao(balcao(100)), morrem << estacao(balcao(1000000));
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
