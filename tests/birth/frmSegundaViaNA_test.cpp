#include "birth/frmGemeosCad.h"
#include "birth/frmSegundaViaNA.h"
#include "birth/inclusao.h"
#include "core/globais.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "fees_seals/frmSelos.h"
#include "models/frmIndicaTermos.h"

class SegundaVia : public Escritorio {
protected:
    SegundaVia()
    {
        CodigoServentiaCNJ = "12345";
        ForcaLetra = 1;
        Acesso.NaImpriCertidao = Acesso.NaAlteraRegistros = "S";
        le("UPDATE NA_SISTEMA SET CD_ID = 10");
    }
    static void preenche(QWidget *campo, const QString &texto)
    {
        clsJanela::foca(campo);
        digita(texto);
        tecla(Qt::Key_Return);
    }
    QString nascimentos()
    {
        return le(
            "SELECT n.ID, cd_registro, nu_livro, nu_folha, dt_registro, trim(no_pessoa), nu_matriculaCNJ, status_crc, tela, "
            "trim(no_mae) FROM NASCIMENTO AS n JOIN NA_PAIS AS p USING (ID) ORDER BY n.ID");
    }
};

TEST_F(SegundaVia, registraEContinuaComOsPais)
{
    atende<frmSegundaViaNA>([this](auto &f) {
        fotografa(&f, "frmSegundaViaNA-nova");
        f.foca(f.txtCdRegistro);
        for (const char *texto : {"15", "2", "7"}) {
            digita(texto);
            tecla(Qt::Key_Return);
        }
        EXPECT_EQ(f.txtNuLivro->texto(), "2 A");
        preenche(f.txtNoPessoa, "ana d'ávila");
        preenche(f.mskDtNascimento, "IG011950");
        preenche(f.txtNoMae, "Eva");
        preenche(f.txtNoGemeos, "BIA");
        espera("Erro na inclusão\nDigite a data do Registro!!");
        f.cmdConfirmar->click();
        preenche(f.mskDtRegistro, "030250");
        espera("Confirma inclusão de 2ªVia?");
        f.cmdConfirmar->click();
        EXPECT_EQ(nascimentos(), "10|15|2 A|7|03/02/1950|ANA D´ÁVILA|0123450155 1950 1 00002 007 0000015 63|I|0|EVA");
        EXPECT_EQ(le("SELECT no_irmao FROM NA_GEMEOS"), "BIA");
        EXPECT_EQ(le("SELECT CD_ID, nu_registro, nu_livro, nu_folha FROM NA_SISTEMA"), "11|1|1|1");

        Acesso.NaGeraLog = "S";
        ObrigaMarcarSelo = 0;
        espera("ATENÇÃO: As informações constantes na composição do número de matrícula são de inteira responsabilidade do "
               "oficial.\nALGUMAS RECOMENDAÇÕES:\n\nVerificar se na MATRÍCULA consta: CADASTRO SERVENTIA, ACERVO, TIPO DE "
               "ATRIBUIÇÃO, ANO DO REGISTRO, TIPO DE LIVRO, LIVRO, FOLHAS, TERMO e DIGITOS VERIFICADORES.");
        espera("Deseja informar o Número do papel de Segurança?", false);
        espera("Ativa Selo?", false);
        atende<frmIndicaTermos>([](auto &modelos) {
            EXPECT_EQ(modelos.txtNomeNA->texto(), "ANA D´ÁVILA");
            modelos.File1->item(0)->setSelected(true);
            modelos.cmdAbrirModelo->click();
            modelos.cmdFechar->click();
        });
        f.cmdImprimeCertidao->click();
        EXPECT_TRUE(le("SELECT * FROM NA_LOG").contains("IMPR.CERTIDÃO"));

        QApplication::processEvents(); // back from the models
        f.txtDeclarante->setText("ANA D´ÁVILA");
        f.foca(f.txtNoPessoa);
        f.cmbMantemDados->setIndice(1);
        f.foca(f.cmdRetornar);
        f.cmdRetornar->click();
        EXPECT_EQ(f.txtCdRegistro->texto() + f.txtNoPessoa->texto() + f.txtNoGemeos->texto() + f.txtNoMae->texto(), "EVA");
        EXPECT_EQ(f.txtID->texto() + f.txtNumeroMatricula->texto().left(3), "0999");
        preenche(f.txtNoPessoa, "rui"); // another child, no correction of the former one
        EXPECT_EQ(f.txtDeclarante->texto(), "ANA D´ÁVILA");
        f.cmbMantemDados->setIndice(0);
        const QString perdeODigitado = "Confirma o Retorno? Todos os dados digitados serão ignorados.";
        espera(perdeODigitado, false);
        f.cmdRetornar->click();
        EXPECT_EQ(f.txtNoPessoa->texto(), "RUI");
        espera(perdeODigitado);
        f.cmdRetornar->click();
    });
    itmSimpli_Click();
}

TEST_F(SegundaVia, alteraSoOQueElaMudou)
{
    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, dt_registro, no_pessoa, dt_nascimento, ho_nascimento, "
       "no_cor, "
       "no_estado, nu_matriculaCNJ, cd_gemeo) VALUES (7, 15, '002 A', '007', '1950-02-03', 'ANA ', 'IG/01/1950', 'IG:IG', 'Parda "
       "', "
       "'Bahia ', '0123450155 1950 1 00002 007 0000015 63', 0)");
    le("INSERT INTO NA_PAIS (ID, no_mae, no_pai, nu_idade_pai) VALUES (7, 'EVA ', 'JOÃO ', 35)");
    le("INSERT INTO NA_GEMEOS VALUES (7, 'BIA ', '456 ')");
    le("INSERT INTO NA_DECLARANTE (ID, no_nome, cd_pessoa) VALUES (7, 'Eva ', 2)"); // its box takes letters as typed
    le("INSERT INTO NA_AVOS (ID, no_mae_mae) VALUES (7, 'EVA ')");
    le("INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, NU_TERMO, NU_LIVRO, NU_FOLHA) "
       "VALUES ('ABC00001', '19', 7, 1, '000015', '002 A', '007')");
    const QString sql = "SELECT n.*, quote(no_pai), nu_idade_pai, no_irmao, g.nu_matriculaCNJ FROM NASCIMENTO AS n "
                        "JOIN NA_PAIS USING (ID) JOIN NA_GEMEOS AS g USING (ID)";
    const QString antes = le(sql);
    Acesso.NaAlteraRegistros = "S";
    Acesso.NaCancela = "N";

    auto f = janela<frmSegundaViaNA>();
    EXPECT_FALSE(f->carrega(8));
    ASSERT_TRUE(f->carrega(7));
    mostra(f.get());
    EXPECT_EQ(f->txtNoGemeos->texto(), "BIA, ");
    preenche(f->txtNoMae, "EVA LIMA");
    preenche(f->txtNoMaeMae, "EVA REIS"); // not who declared
    for (int i = 0; i < 40; ++i) tecla(Qt::Key_Tab);
    espera("Confirma Alteração?");
    f->cmdConfirmar->click();
    EXPECT_EQ(le(sql), antes);
    EXPECT_EQ(le("SELECT no_mae, no_nome FROM NA_PAIS JOIN NA_DECLARANTE USING (ID)"), "EVA LIMA|EVA LIMA");

    le("UPDATE NA_GEMEOS SET no_irmao = 'BIANCA '"); // corrected on another workstation
    f->lstSelo->marca(0);                            // the corrected paper bears it again, also from another page
    f->txtNuFolha->setText("008");
    espera("Confirma Alteração?");
    f->cmdConfirmar->click();
    EXPECT_EQ(f->txtNoGemeos->texto() + le("SELECT no_irmao FROM NA_GEMEOS"), "BIANCA, BIANCA");
    EXPECT_TRUE(f->lstSelo->marcado(0));
    atende<frmGemeosCad>([this](auto &lista) {
        espera("Digite o nome do(a) gêmeo(a) ", "lia");
        lista.cmdIncluir->click();
        lista.cmdRetorna->click();
    });
    f->cmdGemeos->click();
    espera("Confirma o Retorno? Todos os dados digitados serão ignorados.", false); // the list's names are not stored yet
    f->cmdRetornar->click();

    f->cmbGemeo->setIndice(0); // she was no twin
    espera("Confirma Alteração?");
    f->cmdConfirmar->click();
    EXPECT_EQ(f->cmbGemeo->texto() + f->txtNoGemeos->texto() + le("SELECT * FROM NA_GEMEOS"), "Não");

    EXPECT_FALSE(f->cmdExcluir->isEnabled());
    Acesso.NaCancela = "S";
    le("UPDATE NASCIMENTO SET cd_situacao = 1");
    f->carrega(7);
    EXPECT_FALSE(f->cmdConfirmar->isEnabled());
    espera("Confirma exclusão do registro?");
    f->cmdExcluir->click();
    EXPECT_EQ(le("SELECT ID FROM NASCIMENTO UNION ALL SELECT ID FROM NA_PAIS"), "");
    EXPECT_FALSE(f->isVisible());
}

TEST_F(SegundaVia, whatTheMenuPastesIsNotDroppedUnasked)
{
    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa) VALUES (7, 15, '2 A', '7', 'ANA ')");
    const auto f = janela<frmSegundaViaNA>();
    ASSERT_TRUE(f->carrega(7));
    mostra(f.get());
    QTest::mouseClick(f->txtNuFolha, Qt::RightButton);
    f->txtNuFolha->insert("8"); // as "Colar" does
    EXPECT_EQ(f->txtNuFolha->texto(), "8");
    espera("Confirma o Retorno? Todos os dados digitados serão ignorados.", false);
    f->cmdRetornar->click();
}

TEST_F(SegundaVia, aCorrectedChildDoesNotDeclareItsOwnBirth)
{
    const struct {
        const char *pai;
        ctlTexto *frmSegundaViaNA::*corrigido;
        const char *declarante;
    } casos[] = {{"RUI LIMA ", &frmSegundaViaNA::txtNoPessoa, "RUI LIMA"},
                 {"IVO LIMA ", &frmSegundaViaNA::txtNoPessoa, "RUI LIMA FILHO"}, // he can only have been the registered person
                 {"RUI LIMA ", &frmSegundaViaNA::txtNoMae, "RUI LIMA"}};
    for (const auto &[pai, corrigido, declarante] : casos) {
        for (const char *tabela : {"NASCIMENTO", "NA_PAIS", "NA_DECLARANTE"}) le(QString("DELETE FROM %1").arg(tabela));
        le("INSERT INTO NASCIMENTO (ID, cd_registro, no_pessoa) VALUES (7, 15, 'RUI LIMA ')");
        le(QString("INSERT INTO NA_PAIS (ID, no_pai, no_mae) VALUES (7, '%1', 'EVA ')").arg(pai));
        le("INSERT INTO NA_DECLARANTE (ID, no_nome) VALUES (7, 'RUI LIMA ')");
        const auto f = nova<frmSegundaViaNA>();
        ASSERT_TRUE(f->carrega(7));
        mostra(f.get());
        preenche(f.get()->*corrigido, "RUI LIMA FILHO");
        EXPECT_EQ(f->txtDeclarante->texto(), declarante);
    }
}

TEST_F(SegundaVia, anUnknownFatherLeavesTheDeclarantNamed)
{
    const struct {
        const char *gravado, *digitado, *depois;
    } casos[] = {{"RUI LIMA ", nullptr, "11|RUI LIMA"}, {" ", "EVA", "11|EVA"}};
    for (const auto &[declarante, digitado, depois] : casos) {
        for (const char *tabela : {"NASCIMENTO", "NA_PAIS", "NA_DECLARANTE"}) le(QString("DELETE FROM %1").arg(tabela));
        le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, dt_nascimento, dt_registro) "
           "VALUES (7, 15, '2 A', '7', 'ANA ', '01/01/1950', '1950-02-03')");
        le("INSERT INTO NA_PAIS (ID, no_pai) VALUES (7, 'RUI LIMA ')");
        le(QString("INSERT INTO NA_DECLARANTE (ID, cd_pessoa, no_nome) VALUES (7, 1, '%1')").arg(declarante));
        const auto f = nova<frmSegundaViaNA>();
        ASSERT_TRUE(f->carrega(7));
        mostra(f.get());
        preenche(f->txtNoPai, "IGNORADO");
        if (digitado) preenche(f->txtDeclarante, digitado);
        espera("Confirma Alteração?");
        f->cmdConfirmar->click();
        EXPECT_EQ(le("SELECT cd_pessoa, no_nome FROM NA_DECLARANTE"), depois);
    }
}

TEST_F(SegundaVia, cobraNoLugarGravado)
{
    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa) VALUES (7, 15, '2 A', '7', 'ANA ')");
    const auto f = janela<frmSegundaViaNA>();
    ASSERT_TRUE(f->carrega(7));
    f->txtCdRegistro->setText("16"); // never stored: a seal there would be another child's
    f->txtNuLivro->setText("3 A");
    atende<frmSelos>([](frmSelos &cobranca) {
        EXPECT_EQ(cobranca.txtNuTermo->texto() + '|' + cobranca.txtNuLivro->texto(), "15|2 A");
        cobranca.descarrega();
    });
    f->cmdRegistraAto->click();
}

TEST_F(SegundaVia, avisos)
{
    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa) VALUES (7, 15, '2 A', '7', 'ANA '), (8, 0, '', "
       "'', 'SEM LUGAR ')");
    le("INSERT INTO SISTEMA_DNV_DO VALUES ('5-120', 0), ('5-121', 1), ('7-', 0)");
    auto f = janela<frmSegundaViaNA>();
    f->Acao = AcaoRegistro::Novo;
    mostra(f.get());
    espera("Livro em branco!");
    f->cmdConfirmar->click();
    f->foca(f->txtNoPessoa);
    f->foca(f->txtCdRegistro);
    f->txtCdRegistro->setText("15");
    f->txtNuLivro->setText("2 A");
    f->txtNuFolha->setText("7");
    espera("Registro já cadastrado!\n=> ANA");
    f->foca(f->txtNoPessoa);
    QApplication::processEvents();
    EXPECT_TRUE(f->txtCdRegistro->hasFocus());
    f->foca(f->txtNoPessoa); // once is enough

    f->foca(f->txtDNV);
    digita("-");
    EXPECT_FALSE(f->lstDNV->isVisible()); // a mark alone is no number
    digita("51.2");
    EXPECT_TRUE(f->lstDNV->isVisible());
    EXPECT_EQ(f->lstDNV->count(), 3);
    EXPECT_EQ(f->lstDNV->texto(2), "5-120");
    fotografa(f.get(), "frmSegundaViaNA-extraviada");
    digita("9");
    EXPECT_FALSE(f->lstDNV->isVisible());

    atende<frmGemeosCad>([this](auto &lista) {
        espera("Digite o nome do(a) gêmeo(a) ", "bia");
        lista.cmdIncluir->click();
        lista.cmdRetorna->click();
    });
    f->txtNoGemeos->setText("caio");
    f->cmdGemeos->click();
    EXPECT_EQ(f->txtNoGemeos->texto(), "caio, BIA, ");
    EXPECT_EQ(f->cmbGemeo->texto(), "Três");
}
