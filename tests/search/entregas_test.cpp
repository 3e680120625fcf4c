#include "birth/frmNascimento.h"
#include "core/janelas.h"
#include "core/records/clsEscolha.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "fees_seals/frmManutencaoSelos.h"
#include "pesquisa.h"
#include "search/entregas.h"
#include "search/frmPesquisa.h"
#include "selos.h"

class Entregas : public Escritorio {
protected:
    Entregas()
    {
        // Today is 5 March 2024. ANA was born when her father was 28.
        clsBaseRc na(Banco::NA);
        na.ExeCommand("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, dt_nascimento, ho_nascimento, "
                      "dt_registro, cd_sexo, no_cidade, no_estado, no_pais) VALUES "
                      "(7, 12, '012 A', '034', 'ANA REIS ', '05/05/2000', '08:30', '2000-05-09', 1, 'Vitória ', 'ES', 'Brasil'), "
                      "(8, 13, '012 A', '035', 'RUI LIMA ', 'IG/05/1990', NULL, '1990-05-09', -1, 'Lisboa', ' ', 'Portugal')");
        na.ExeCommand("INSERT INTO NA_PAIS (ID, no_pai, no_mae, dt_nasci_pai, nu_idade_pai, cd_estcivil_pai, cd_estcivil_mae, "
                      "cd_grau_pai, cd_casados, no_profiss_pai, no_nac_pai, no_ender_mae, fa_pai) VALUES "
                      "(7, 'JOSE REIS ', 'EVA REIS ', '1972-01-31', 28, 1, 0, 6, 'S', 'pedreiro ', 'português ', 'Rua A ', 1)");
        na.ExeCommand("INSERT INTO NA_AVOS (ID, no_pai_pai, fa_pai_pai, no_mae_mae) VALUES (7, 'IVO REIS', 'S', 'LIA SA')");
        na.ExeCommand("INSERT INTO NA_TESTEMUNHA (ID, nome_1, nome_2) VALUES (7, 'LEO', 'TOM')");
    }
    static QString texto(const QString &janela, const QString &campo)
    {
        return textoDe(::janela(janela)->findChild<QWidget *>(campo)).trimmed();
    }
    static void escreve(const QString &janela, const QString &campo, const QString &texto)
    {
        ::escreve(::janela(janela)->findChild<QWidget *>(campo), texto);
    }
    /// The clerk finds that birth in the search that opens next, and presses F2. False: the search stayed open.
    bool entrega(qint64 id, const std::function<void()> &abrePesquisa, const std::function<void()> &entretanto = {})
    {
        bool fechou = false;
        atende<frmPesquisa>([&](frmPesquisa &j) {
            localizaPelaChave(j, id);
            if (entretanto) entretanto();
            tecla(Qt::Key_F2);
            fechou = !j.isVisible();
            j.descarrega();
        });
        abrePesquisa();
        return fechou;
    }
    bool entregaNascimento(const QString &codigo, qint64 id, const std::function<void()> &entretanto = {})
    {
        return entrega(
            id, [&] { pesquisaPessoa(Banco::NA, codigo, nullptr); }, entretanto);
    }
    /// By keys alone: "NASCIMENTO" in the chooser that opens next, then the first birth of that name.
    void escolheNascimento(const QString &nome)
    {
        atende<clsEscolha>([=, this](clsEscolha &) {
            atende<frmPesquisa>([=](frmPesquisa &) {
                digita(nome);
                tecla(Qt::Key_L, Qt::AltModifier);
                tecla(Qt::Key_F2);
            });
            tecla(Qt::Key_Return);
        });
    }
};

TEST_F(Entregas, aWrongCodeIsReported) { EXPECT_THROW(pesquisaPessoa(Banco::NA, "NAMAE", nullptr), std::logic_error); }

TEST_F(Entregas, theSearchStaysOpenAfterNoAndForADeletedBirth)
{
    espera("Confirma estas informações para o Noivo?", false);
    EXPECT_FALSE(entregaNascimento("NOIVO", 8)); // she chooses another

    espera("Confirma estas informações para o Noivo?");
    espera("Registro não encontrado!!");
    EXPECT_FALSE(entregaNascimento("NOIVO", 8, [this] { le("DELETE FROM NASCIMENTO WHERE ID = 8"); }));
}

TEST_F(Entregas, aBirthTakesParentsFromTheirOwnAndFromASiblings)
{
    registraJanelas();
    const auto f = janela<frmNascimento>();
    f->Acao = AcaoRegistro::Novo;
    f->mskDtNascimento->setText("04/05/2019");
    f->txtNoPai->setText("JOAO");
    f->chkFalePai->setChecked(true);
    f->txtIdenPai->setText("123");
    escolheNascimento("ANA");
    f->cmdPesquisaNaCaMae->click();
    EXPECT_EQ(f->txtNoMae->texto() + f->cmbEstCivilMae->texto() + f->txtNuIdadeMae->texto(),
              "ANA REISsolteira18"); // at the birth
    EXPECT_EQ(f->txtNoPaiMae->texto() + f->txtNacMae->texto() + f->txtNoPai->texto(), "JOSE REISBrasileiraJOAO");
    EXPECT_FALSE(f->chkFaPaiMae->isChecked());

    espera("Confirma estas informações para Nascimento?", false);
    EXPECT_FALSE(entrega(7, [&] { f->Command1->click(); }));
    espera("Confirma estas informações para Nascimento?");
    EXPECT_TRUE(entrega(7, [&] { f->Command1->click(); }));
    EXPECT_EQ(f->txtNoMae->texto() + f->txtNuIdadeMae->texto() + f->txtEnderMae->texto(), "EVA REISRua A");
    EXPECT_EQ(f->txtNoPai->texto() + f->txtNuIdadePai->texto() + f->txtNoProfissPai->texto() + f->txtIdenPai->texto(),
              "JOSE REIS47pedreiro");
    EXPECT_EQ(f->cmbEstCivilPai->texto() + f->cmbGrauPai->texto() + f->cmbPaisCasados->texto(), "desquitadoSuperiorSim");
    EXPECT_EQ(f->txtNoPaiPai->texto() + f->txtNoMaeMae->texto() + f->txtNoPaiMae->texto(), "IVO REISLIA SA");
    EXPECT_TRUE(f->chkFalePai->isChecked() && f->chkFaPaiPai->isChecked() && !f->chkFaMaePai->isChecked());
    EXPECT_TRUE(f->antes.isEmpty()); // it is still a new term

    f->txtIdenPai->setText("123"); // of the same father; this sibling has another mother, and no grandfather
    le("UPDATE NA_PAIS SET no_mae = 'LIA ' WHERE ID = 7");
    le("UPDATE NA_AVOS SET no_pai_pai = ' ' WHERE ID = 7");
    f->txtIdenMae->setText("456");
    espera("Confirma estas informações para Nascimento?");
    entrega(7, [&] { f->Command1->click(); });
    EXPECT_EQ(f->txtNoMae->texto() + f->txtIdenMae->texto() + f->txtIdenPai->texto() + f->txtNoPaiPai->texto(), "LIA123");
}

TEST_F(Entregas, aBirthThatBearsAWeddingNoLongerGivesTheCivilStatus)
{
    const auto estadoCivil = [] { return pessoaDoNascimento(7, Entrega::Papel::Registrado)->estadoCivil.value_or("-"); };
    EXPECT_EQ(estadoCivil(), "solteira");
    le("INSERT INTO AV_CADASTRO (CD_DESTINO, id_destino, NOME_AVB, TEXTO_AVB) VALUES (1, 7, 'Casamento', 'ANA casou-se.')");
    EXPECT_EQ(estadoCivil(), "-");
}

TEST_F(Entregas, aBirthdayWhoseYearLacksDigitsIsUnknown)
{
    le("UPDATE NASCIMENTO SET dt_nascimento = '02/03/19__' WHERE ID = 7"); // a date box would make it 2019
    EXPECT_EQ(*pessoaDoNascimento(7, Entrega::Papel::Mulher)->nascimento, "IG/IG/IGIG");
}

TEST_F(Entregas, aFatherWhoWasCrossedOutIsNobody)
{
    registraJanelas();
    le("UPDATE NA_PAIS SET no_pai = '//', no_profiss_pai = '//', no_nac_pai = '//', no_ender_mae = 'Rua A, 1. ' WHERE ID = 7");
    espera("Confirma estas informações para Óbito?");
    std::optional<Pessoa> ana;
    entrega(7, [&] { ana = pesquisaPessoa(Banco::NA, "OBI", nullptr); });
    ASSERT_TRUE(ana);
    EXPECT_EQ(ana->pai->nome, "");
    EXPECT_FALSE(ana->pai->profissao || ana->pai->nacionalidade);
    EXPECT_EQ(ana->mae->endereco, "Rua A, 1");
}

TEST_F(Entregas, aFatherIsAsOldAsAtTheChildsBirth)
{
    registraJanelas();
    le("UPDATE NASCIMENTO SET dt_nascimento = '10/05/1990' WHERE ID = 8");
    for (const auto &[filho, idade] : {std::pair("05/05/2019", "28"), {"", "33"}, {"IG/05/2010", ""}}) {
        const auto f = janela<frmNascimento>();
        f->Acao = AcaoRegistro::Novo;
        mostra(f.get());
        f->mskDtNascimento->setText(filho);
        clsJanela::foca(f->txtNoPai);
        escolheNascimento("rui");
        tecla(Qt::Key_F2);
        EXPECT_EQ(f->txtNoPai->texto() + f->mskDtNasciPai->texto() + f->txtNoNaturalPai->texto(), "RUI LIMA10/05/1990Lisboa");
        EXPECT_EQ(f->txtNuIdadePai->texto(), idade) << filho;
        f->descarrega();
    }
}

TEST_F(Entregas, aReusedSealGoesToTheChosenBirth)
{
    registraJanelas();
    loteDeSelos(0);
    le("INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO) VALUES ('ABC00003', '19', 7, 0)");
    const auto f = janela<frmManutencaoSelos>();
    const auto lugar = [&] { return f->txtNuTermo1->texto() + '|' + f->txtNuLivro1->texto() + '|' + f->txtNuFolha1->texto(); };
    f->prepara(frmManutencaoSelos::Modo::Reutiliza);
    mostra(f.get());
    digita("abc00003");
    tecla(Qt::Key_Return);
    digita("19");
    espera("Selecione o registro para ativar o selo !");
    tecla(Qt::Key_P, Qt::AltModifier);
    ASSERT_EQ(f->focusWidget(), f->cmdPesquisaSelo1);
    escolheNascimento("ana");
    tecla(Qt::Key_Return);
    EXPECT_EQ(lugar(), "12|012 A|034");
    EXPECT_TRUE(f->FLAG_TIPO_ATO == "NA" && f->btnConfirmar->isEnabled() && visivel(f->frRegistro1));
    EXPECT_EQ(f->focusWidget(), f->txtCodAto1);
    fotografa(f.get(), "frmManutencaoSelos-nascimento");

    le("UPDATE NASCIMENTO SET cd_registro = 12, nu_livro = '003 A', nu_folha = NULL WHERE ID = 8");
    escolheNascimento("rui");
    f->cmdPesquisaSelo1->click(); // she cannot type there: nothing of the first choice may stay
    EXPECT_EQ(lugar(), "12|003 A|");
}
