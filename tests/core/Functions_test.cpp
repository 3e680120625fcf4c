#include "core/Functions.h"
#include "escritorio.h"
#include <QComboBox>

TEST(Functions, textosComoSaoGuardados)
{
    EXPECT_EQ(Functions::LimpaTextoSql(" Sant'Ana\r\n\r\ndo \nSul \n"), "Sant´Ana do Sul");
    const std::pair<const char *, qint64> numeros[] = {
        {" 0012 A", 12}, {"A 12", 0}, {"-3", -3}, {"1.001", 1001}, {"1.5", 1}, {"1.0015", 1}, {"12.345.678-9", 12345678}};
    for (const auto &[texto, numero] : numeros) EXPECT_EQ(Functions::Valor(texto), numero) << texto;
    EXPECT_EQ(Functions::PrimeiraMaiuscula("éRICA"), "Érica");
}

TEST(Functions, numerosPorExtenso)
{
    const std::tuple<int, const char *, const char *> casos[] = {
        {0, "M", ""},
        {1, "M", " um "},
        {2, "F", " duas "},
        {3, "M", " tres "},
        {100, "M", " cem "},
        {105, "M", " cento e cinco "},
        {200, "F", " duzentas "},
        {1000, "M", " um mil "},
        {1999, "M", " um mil e novecentos e noventa e nove "},
        {2024, "M", " dois mil e vinte e quatro "},
    };
    for (const auto &[numero, sexo, texto] : casos) EXPECT_EQ(Functions::NumeroExtenso(numero, sexo), texto);
}

TEST(Functions, trechosGuardamTodasAsPalavras)
{
    const QString frase = "vinte e quatro de novembro de mil novecentos e noventa e nove";
    for (int largura = 5; largura < 70; ++largura) { // narrower than its longest words, too
        QString junto = Functions::PrimeiroTrecho(frase, largura);
        EXPECT_LE(junto.size(), largura);
        for (int i = 0; i < 30; ++i) {
            const QString trecho = Functions::ProximoTrecho(frase, largura);
            EXPECT_LE(trecho.size(), largura);
            junto += trecho;
        }
        EXPECT_EQ(junto.remove(' '), QString(frase).remove(' ')) << largura;
    }
    EXPECT_EQ(Functions::PrimeiroTrecho("aos dez dias de maio", 9), "aos dez ");
    EXPECT_EQ(Functions::ProximoTrecho("aos dez dias de maio", 9), "dias de");
    EXPECT_EQ(Functions::ProximoTrecho("aos dez dias de maio", 9), "maio");
}

TEST(Functions, datasEIdades)
{
    const std::pair<const char *, QDate> datas[] = {
        {"5/3/24", {2024, 3, 5}}, {"05/03/1930", {1930, 3, 5}}, {"05/03/30__", {1930, 3, 5}},
        {"31/02/2003", {}},       {"__/__/____", {}},           {"IG/IG/IGIG", {}},
    };
    for (const auto &[texto, dia] : datas) EXPECT_EQ(leData(texto), dia) << texto;
    EXPECT_EQ(Functions::DiaSemana({2026, 12, 26}), "Sábado");
    EXPECT_EQ(Functions::DiaSemana({}), "");
    EXPECT_EQ(Functions::CalculaIdade({2000, 5, 10}, {2024, 5, 9}), 23);
    EXPECT_EQ(Functions::CalculaIdade({2000, 5, 10}, {2024, 5, 10}), 24);
    EXPECT_EQ(Functions::CalculaIdade({}, {2024, 5, 10}), 0);
}

TEST(Functions, conferencias)
{
    for (const char *cpf : {"52998224725", "11144477735", "00000000191"}) EXPECT_TRUE(Functions::ValidaCPF(cpf)) << cpf;
    for (const char *cpf : {"52998224724", "52998224715", "5299822472", "529.982.247-25", ""})
        EXPECT_FALSE(Functions::ValidaCPF(cpf)) << cpf;
    EXPECT_TRUE(Functions::ValidaCpfCnpj(0, "11222333000181"));
    EXPECT_FALSE(Functions::ValidaCpfCnpj(0, "11222333000191"));

    for (const char *hora : {"00:00", "23:59", "24:00"}) EXPECT_TRUE(Functions::HoraValida(hora)) << hora;
    for (const char *hora : {"24:01", "12:60", "9:05", "1_:30", "__:__", "IG:IG", ""})
        EXPECT_FALSE(Functions::HoraValida(hora)) << hora;
}

class FunctionsBanco : public Escritorio {};

TEST_F(FunctionsBanco, listaOsCartoriosDoEstado)
{
    le("INSERT INTO CARTORIOS_CRC_NACIONAL (uf, municipio, nome, oficial, numero_cnj) VALUES ('ES', 'Vila Velha', '1º Ofício', "
       "'Ana', '21'),"
       " ('ES', 'Água Doce', 'Único', 'Rui', '012'), ('MG', 'Betim', 'Único', 'Eva', '7')");
    QComboBox lista;
    Functions::CarregaCombo(&lista, "ES", 21);
    EXPECT_EQ(lista.count(), 2);
    EXPECT_EQ(lista.itemText(0), "Único - Rui");
    EXPECT_EQ(lista.currentText(), "1º Ofício - Ana");
    EXPECT_EQ(Functions::NomeEstado("mg"), "Minas Gerais");
    EXPECT_EQ(Functions::NomeEstado("xx"), "");
}

TEST_F(FunctionsBanco, umLugarDoLivroESoServeAUmAto)
{
    le("INSERT INTO E_EMANCIPACAO (ID_EMAN, TERMO, LIVRO, FOLHA, NOEMAN) VALUES (4, '000012', '3 E', '005', 'Ana ')");
    le("INSERT INTO E_TRANSCRICAO_ESTADOCIVIL (ID, TERMO, LIVRO, FOLHA, NO_MARIDO) VALUES (9, '12', '003', '5', 'Rui')");
    EXPECT_FALSE(Functions::ExisteTermoLivroE("12", "3 E", "6"));
    const QString civil =
        "Termo/ Livro/ Folha foi utilizado em: (Livro E -Transcrição Estado Civil) \n Registro: (Rui)!\n Favor informar outro.";
    espera("Termo/ Livro/ Folha foi utilizado em: (Livro E -Emancipação) \n Registro: (Ana)!\n Favor informar outro.");
    espera(civil);
    EXPECT_EQ(Functions::ExisteTermoLivroE("12", "3", "5").id, 9);
    espera(civil);
    EXPECT_TRUE(Functions::ExisteTermoLivroE("12", "3", "5", "frmLivroE_Emancipacao"));
}
