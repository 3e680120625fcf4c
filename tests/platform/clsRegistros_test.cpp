#include "escritorio.h"

class Registros : public Escritorio {
protected:
    clsBaseRc base{Banco::NA};
};

TEST_F(Registros, valoresETextos)
{
    le("CREATE TABLE na.todos (i INTEGER, s SMALLINT, r REAL, d DATE, t TEXT, b BLOB)");
    const QDate dia(2024, 3, 5);
    const QVariantList linhas[] = {
        {7, 8, 2.5, dia, " D'Ávila  ", QByteArray("\0\1", 2)},
        {true, 0, 1e3, QDateTime(dia, QTime(14, 35)), "007", QByteArray()},
        {0, 0, 0, QDateTime(dia, QTime(0, 0)), " ", {}},
        {{}, {}, {}, QDate(), {}, {}},
        {0, 0, 0, "IG/IG/IGIG", "", {}},
    };
    const char *const textos[] = {"7|8|2,5|05/03/2024|D'Ávila|", "1|0|1000|05/03/2024 14:35:00|007|", "0|0|0|05/03/2024||",
                                  "0||0|||", "0|0|0|IG/IG/IGIG||"};
    clsRegistros feito = clsRegistros::novo({"i", "s", "r", "d", "t", "b"});
    for (const QVariantList &l : linhas) {
        base.ExeCommand("INSERT INTO todos VALUES (?, ?, ?, ?, ?, ?)", l);
        feito.acrescenta(l);
    }
    const clsRegistros lido = base.Executa("SELECT * FROM todos");
    ASSERT_EQ(lido.RecordCount(), 5);
    for (int l = 0; l < 5; ++l) {
        QStringList celulas;
        for (int c = 0; c < 6; ++c) {
            celulas << lido.texto(l, c);
            EXPECT_EQ(feito.valor(l, c), lido.valor(l, c)) << l << ' ' << c;
        }
        EXPECT_EQ(celulas.join('|'), textos[l]);
    }
    EXPECT_EQ(lido.valor(0, 3), dia);
    EXPECT_EQ(lido.valor(0, 4), " D'Ávila  "); // Null, "" and blanks are values of their own
    EXPECT_EQ(lido.valor(2, 4), " ");
    EXPECT_TRUE(lido.valor(3, 4).isNull() && lido.valor(3, 3).isNull() && !lido.valor(4, 4).isNull());
}

TEST_F(Registros, colunasPorNomeELinhaAtual)
{
    le("INSERT INTO NASCIMENTO (ID, no_pessoa) VALUES (1, 'Ana'), (2, 'Bia'), (3, 'Caio')");
    const clsRegistros r = base.Executa(
        "SELECT n.no_pessoa, ID, NULL AS x, sum(ID) OVER (ORDER BY ID) AS \"Até aqui\" FROM NASCIMENTO n ORDER BY ID");
    clsRegistros copia = r;
    copia.vai(2);
    EXPECT_EQ(r["NO_PESSOA"] + r["nascimento.no_pessoa"] + r["até aqui"] + r["nada"], "CaioCaio6");
    EXPECT_EQ(r.tipo("Até aqui"), clsRegistros::Inteiro);
    copia.vai(3);
    EXPECT_TRUE(r.fim() && r.valor("ID").isNull());
    QString nomes;
    for (const auto &linha : r) nomes += linha["no_pessoa"];
    EXPECT_EQ(nomes, "AnaBiaCaio");

    const clsRegistros vazio = base.Executa("SELECT ID FROM NASCIMENTO WHERE ID = 9");
    EXPECT_TRUE(vazio && vazio.fim() && vazio.colunas() == QStringList("ID"));
}

TEST_F(Registros, comandosComErroNaoPassamCalados)
{
    for (const auto &[sql, valores] : {std::pair("DELETE FROM NA_LOG; DELETE FROM NASCIMENTO", QVariantList()),
                                       std::pair("UPDATE NASCIMENTO SET no_pessoa = ?, no_mae = ?", QVariantList{"Ana"})}) {
        espera(QString(sql) + '\n');
        EXPECT_FALSE(base.Executa(sql, valores));
    }
    espera("cmdSql em branco\n");
    EXPECT_FALSE(base.Executa(" "));
    EXPECT_FALSE(base.DadosOK());
}

TEST_F(Registros, nomesEmOrdemEPorParecenca)
{
    const char *const emOrdem[] = {"", "D'Ávila", "JOÃO", "JOSE", "JOSÉ", "JOSÉ DA SILVA", "JOSEFA", "ÓBITO", "Zilá"};
    const auto vale = [this](const char *expressao, const QString &a, const QString &b) {
        return base.Executa(QString("SELECT %1 AS x").arg(expressao), {a, b})["x"];
    };
    for (size_t i = 0; i < std::size(emOrdem); ++i)
        for (size_t j = 0; j < std::size(emOrdem); ++j)
            EXPECT_EQ(vale("(?1 < ?2 COLLATE PT) - (?1 > ?2 COLLATE PT)", emOrdem[i], emOrdem[j]).toInt(), (i < j) - (i > j))
                << emOrdem[i] << ' ' << emOrdem[j];
    const std::pair<const char *, const char *> iguais[] = {
        {"JOSE", "jose  "}, {"ação", "AÇÃO"}, {"Olho d´Água", "OLHO D'ÁGUA"}, {"d`Oeste", "D´OESTE"}};
    for (const auto &[a, b] : iguais) EXPECT_EQ(vale("?1 = ?2 COLLATE PT AND ?1 LIKE ?2", a, b), "1") << a;
    const struct {
        const char *texto, *molde;
        bool parece;
    } casos[] = {{"JOSÉ DA SILVA", "josé%", true}, {"JOSÉ", "jose%", false}, {"São João da Barra", "%JOÃO%", true},
                 {"abcabd", "%abd", true},         {"ÇA", "_a", true},       {"ça", "__a", false},
                 {"SILVA ", "%silva", true},       {"", "%", true},          {"x", "", false}};
    for (const auto &c : casos)
        EXPECT_EQ(vale("?1 LIKE ?2", c.texto, c.molde), c.parece ? "1" : "0") << c.texto << ' ' << c.molde;
}
