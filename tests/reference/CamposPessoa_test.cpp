#include "escritorio.h"
#include "reference/CamposPessoa.h"

static Pessoa pessoa(Banco livro, qint64 registro, const char *nome, const char *nascimento)
{
    Pessoa p;
    p.livro = livro;
    p.assento.id = registro;
    p.nome = nome;
    if (*nascimento) p.nascimento = nascimento;
    return p;
}

/// The clerk takes a person from a record, and then another record in her place.
TEST_F(Escritorio, aNamesakeBringsHerOwnParentsOrNone)
{
    Pessoa primeira = pessoa(Banco::NA, 1, "EVA LIMA", "01/02/1980"), lia;
    lia.nome = "LIA LIMA";
    primeira.mae = lia;
    const struct {
        const char *caso;
        Pessoa segunda;
        const char *mae;
    } casos[] = {
        {"the same record again", primeira, "LIA LIMA"},
        {"another birth date", pessoa(Banco::NA, 2, "EVA LIMA", "05/06/1990"), ""},
        {"another birth without its date", pessoa(Banco::NA, 2, "EVA LIMA", ""), ""},
        {"her marriage", pessoa(Banco::CA, 7, "EVA LIMA", "01/02/1980"), "LIA LIMA"},
        {"her marriage, which tells no birth date", pessoa(Banco::CA, 7, "EVA LIMA", ""), "LIA LIMA"},
    };
    for (const auto &c : casos) {
        ctlTexto nome, mae;
        const CamposPessoa campos{.nome = &nome, .mae = CamposPessoa{.nome = &mae}};
        preenchePessoa(campos, primeira);
        preenchePessoa(campos, c.segunda);
        EXPECT_EQ(mae.texto(), QString(c.mae)) << c.caso;
    }

    ctlTexto nome, mae;
    const CamposPessoa campos{.nome = &nome, .mae = CamposPessoa{.nome = &mae}};
    preenchePessoa(campos, primeira);
    nome.setText(""); // another person comes in, and the clerk begins with what she says
    mae.setText("IDA LIMA");
    nome.setText("EVA LIMA");
    preenchePessoa(campos, casos[1].segunda);
    EXPECT_EQ(mae.texto(), "IDA LIMA");
    nome.setText("IVO REIS");
    mae.setText("ANA REIS");
    preenchePessoa(campos, pessoa(Banco::NA, 3, "Ivo  Reis", "")); // the search finds him with two blanks
    EXPECT_EQ(mae.texto(), "ANA REIS");
}

/// The clerk has typed all that the family told, and finds the record last.
TEST_F(Escritorio, aSurnameAndABirthDateTieATypedNameToItsRecord)
{
    const struct {
        const char *digitado, *nascimento, *achado;
        bool fica;
    } casos[] = {{"LUIS LIMA", "01/02/1950", "Luiz  Lima", true},
                 {"LUIS LIMA", "01/02/1951", "LUIZ LIMA", false},
                 {"LUIS LIMA", "", "LUIZ LIMA", false},
                 {"LUIS LIMA", "01/02/1950", "LUIZ REIS LIMA", false},
                 {"LUIS", "01/02/1950", "LUIZ", false}};
    for (const auto &c : casos) {
        ctlTexto nome, nascimento, mulher;
        const CamposPessoa campos{.nome = &nome, .nascimento = &nascimento, .conjuge = CamposPessoa{.nome = &mulher}};
        nome.setText(c.digitado);
        nascimento.setText(c.nascimento);
        mulher.setText("EVA LIMA");
        preenchePessoa(campos, pessoa(Banco::NA, 1, c.achado, "01/02/1950"));
        EXPECT_EQ(mulher.texto(), c.fica ? "EVA LIMA" : "") << c.digitado << c.nascimento << c.achado;
    }

    for (const qint64 registro : {1, 0}) { // her own, or her child's, which names her, too
        ctlTexto nome, nascimento, marido;
        const CamposPessoa campos{.nome = &nome, .nascimento = &nascimento, .conjuge = CamposPessoa{.nome = &marido}};
        Pessoa gemea = pessoa(Banco::CA, registro, "EVA LIMA", "01/02/1950"), rui;
        rui.nome = "RUI LIMA";
        gemea.conjuge = rui;
        preenchePessoa(campos, gemea);
        preenchePessoa(campos, pessoa(Banco::NA, 1, "ANA LIMA", "01/02/1950"));
        EXPECT_EQ(marido.texto(), "") << registro;
    }
}
