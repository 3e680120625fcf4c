#include "core/clsRotinas.h"
#include "escritorio.h"

static QStringList linhas(const QString &texto, int largura, bool justifica, int quantas)
{
    clsRotinas r;
    QStringList l = {r.PrimeiraLinha(texto, largura, justifica)};
    while (l.size() < quantas) l << r.ProximaLinha(texto, largura, justifica);
    return l;
}

TEST(clsRotinas, quebraParagrafos)
{
    const struct {
        const char *texto;
        int largura;
        bool justifica;
        QStringList linhas;
    } casos[] = {
        {"Certifico que no livro", 10, false, {"Certifico", "que no", "livro", ""}},
        {"Certifico que", 40, true, {"Certifico que", "", ""}},
        {"ab cd e f gh", 10, true, {"ab  cd e f", "gh", ""}}, // 81 % and more of the first line is stretched
        {"abcdef a b c longapalavra", 8, true, {"abcdef", "a   b  c", "longapal", "avra", ""}},
        {"supercalifragil b", 6, false, {"superc", "alifra", "gil b", ""}},
        {"ab cdefg  longapalavra", 5, false, {"ab", "cdefg", "longa", "palav", "ra", ""}},
        {"um dois tres", 8, false, {"um dois", "tres", ""}},
        {"abc de", 6, false, {"abc", "de", ""}},
        {"", 10, true, {"", ""}},
    };
    for (const auto &c : casos) EXPECT_EQ(linhas(c.texto, c.largura, c.justifica, int(c.linhas.size())), c.linhas) << c.texto;

    const QString longa(60, 'x'); // also as the last word of a justified line
    EXPECT_EQ(linhas("de " + longa + " e mais", 65, true, 1)[0], "de   " + longa);
}

TEST(clsRotinas, escreveNumeros)
{
    const std::pair<int, const char *> casos[] = {{0, ""},
                                                  {1, "um"},
                                                  {100, "cem"},
                                                  {101, "cento e um"},
                                                  {21, "vinte e um"},
                                                  {214, "duzentos e quatorze"},
                                                  {1999, "mil novecentos e noventa e nove"},
                                                  {1005, "mil cinco"},
                                                  {2000, "dois mil"},
                                                  {2020, "dois mil e vinte"},
                                                  {21000, "vinte e um mil"},
                                                  {1000000, "um milhão"},
                                                  {1005000, "um milhão e cinco mil"},
                                                  {2001005, "dois milhões, mil cinco"},
                                                  {1000005, "um milhão e cinco"},
                                                  {1000000000, ""}};
    for (const auto &[numero, texto] : casos) EXPECT_EQ(clsRotinas::Executa(numero, "M"), texto);
    EXPECT_EQ(clsRotinas::Executa(2201, "F"), "duas mil e duzentas e uma");
}

TEST(clsRotinas, limpaTextos)
{
    EXPECT_EQ(clsRotinas::Centraliza("TERMO ", 10), "   TERMO");
    EXPECT_EQ(clsRotinas::Centraliza("TERMO", 5), " TERMO");
    EXPECT_EQ(clsRotinas::Centraliza("TERMO", 0), "");
    EXPECT_EQ(clsRotinas::TiraAcento("ã", "L"), "a\b~");
    EXPECT_EQ(clsRotinas::TiraAcento("Ç", ""), "C\b,");
    EXPECT_EQ(clsRotinas::TiraAcento("ñ", "L"), "ñ");
    EXPECT_EQ(clsRotinas::TiraAcento("São João, 1ª Ñ", "P"), "Sao Joao, 1a Ñ");
    EXPECT_EQ(clsRotinas::TiraAcento("São", "X"), "");
    QString rua = " rua são-josé, 12 º";
    EXPECT_EQ(clsRotinas::RetiraCaracteresEspeciais(rua), "RUA SAOJOSE 12 ");
    EXPECT_EQ(rua, "RUA SÃO-JOSÉ, 12 º");
}

TEST_F(Escritorio, copiaArquivosInteiros)
{
    QTemporaryDir pasta;
    const QString um = pasta.filePath("um.txt"), dois = pasta.filePath("dois.txt");
    clsRotinas::SaveFileText(um, "ação");
    EXPECT_TRUE(clsRotinas::Copy(um, dois));
    EXPECT_FALSE(clsRotinas::Copy(pasta.filePath("falta.txt"), dois));
    EXPECT_FALSE(clsRotinas::Copy(dois, pasta.filePath("./dois.txt"))); // its caller would delete the source
    QFile f(dois);
    ASSERT_TRUE(f.open(QIODevice::ReadOnly));
    EXPECT_EQ(f.readAll(), "a\xE7\xE3o\r\n");
}
