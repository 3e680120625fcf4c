#include "birth/frmNascimento.h"
#include "birth/frmSegundaViaNA.h"
#include "birth/frmSuperReduzida.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "search/frmMostraAvb.h"
#include "search/frmPesquisa.h"

class Pesquisa : public Escritorio {
protected:
    void nascimento(int id, const char *nome, const char *data = "01/02/2000", int termo = 0)
    {
        clsBaseRc(Banco::NA).ExeCommand(
            "INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, dt_nascimento, "
            "dt_registro, cd_sexo, cd_situacao) VALUES (?, ?, '012 A', '034', ?, ?, '2001-03-31', 1, 0)",
            {id, termo ? termo : id, nome, data});
    }
    static QString nomes(const frmPesquisa &j)
    {
        QStringList n;
        for (int i = 0; i < j.Browse->linhas(); ++i) n << j.Browse->celula(i, 1);
        return n.join(", ");
    }
};

TEST_F(Pesquisa, findsByEveryCriterion)
{
    nascimento(1, "MARIA");
    nascimento(2, "MARIA DA SILVA", "15/12/1998");
    nascimento(3, "MARIAZINHA", "IG/05/2001");
    nascimento(4, "ANA MARIA");
    nascimento(5, "LUÍZ REIS");
    le("INSERT INTO NA_PAIS (ID, no_mae, no_pai) VALUES (2, 'EVA LIMA', 'JOSE LIMA')");
    le("INSERT INTO NA_AVOS (ID, no_pai_pai) VALUES (2, 'RUI LIMA')");
    frmPesquisa j;
    j.carrega();
    mostra(&j);
    EXPECT_EQ(j.focusWidget(), j.txtPesquisa);
    const struct {
        QRadioButton *por;
        const char *texto;
        bool qualquer;
        const char *contagem, *achados;
    } casos[] = {
        {j.optPessoa, "MARIA.", false, "3 registros encontrados ", "MARIA, MARIA DA SILVA, MARIAZINHA"},
        {j.optPessoa, "maria", true, "4 registros encontrados ", "ANA MARIA, MARIA, MARIA DA SILVA, MARIAZINHA"},
        {j.optPessoa, "LUI", false, "1 registro encontrado ", "LUÍZ REIS"},
        {j.optPessoa, "x' OR '1'='1", false, "Nenhum registro encontrado!!!", ""},
        {j.optMae, "EVA", false, "1 registro encontrado ", "MARIA DA SILVA"},
        {j.optPaiPai, "LIMA", true, "1 registro encontrado ", "MARIA DA SILVA"},
        {j.optRegistro, "4A", false, "1 registro encontrado ", "ANA MARIA"},
        {j.optIndiceRegistro, "5", false, "1 registro encontrado ", "LUÍZ REIS"},
    };
    for (const auto &c : casos) {
        c.por->setChecked(true);
        j.chkDetalhe->setChecked(c.qualquer);
        j.txtPesquisa->setText(c.texto);
        j.cmdLocalizar->click();
        EXPECT_EQ(j.txtEncontrado->texto(), QString(c.contagem)) << c.texto;
        EXPECT_EQ(nomes(j), QString(c.achados)) << c.texto;
        EXPECT_EQ(j.txtNuLivro->texto(), *c.achados ? "012 A" : "");
    }
    j.optDtNasc->setChecked(true);
    j.txtDtInicial->setText("31/02/1998");
    espera("Erro nas datas digite novamente!!");
    j.cmdLocalizar->click();
    j.txtDtInicial->setText("15/12/1998");
    j.cmdLocalizar->click();
    EXPECT_EQ(nomes(j), "MARIA DA SILVA");
    j.optDtReg->setChecked(true);
    j.txtDtInicial->setText("31/03/2001");
    espera("DATA em branco para pesquisa");
    j.cmdLocalizar->click();
    j.txtDtFinal->setText("31/03/2001");
    j.cmdLocalizar->click();
    EXPECT_EQ(j.Browse->linhas(), 5);
    j.optPessoa->setChecked(true);
    j.txtPesquisa->setText(" ");
    espera("Dados em branco para pesquisa");
    j.cmdLocalizar->click();
}

TEST_F(Pesquisa, putsConditionsTogether)
{
    nascimento(1, "ANA LIMA", "01/02/2000");
    nascimento(2, "EVA LIMA", "15/12/1998");
    nascimento(3, "IVO LIMA", "IG/05/2001");
    le("INSERT INTO NA_PAIS (ID, no_pai) VALUES (2, 'JOSE')");
    frmPesquisa j;
    j.carrega();
    mostra(&j);
    j.SSTab1->setCurrentIndex(1);
    espera("Você não adicionou uma condição para a consulta.");
    j.cmdLocalizar->click();
    espera("Selecione um campo.");
    j.cmdAdicionar->click();
    const struct {
        const char *campo;
        int condicao;
        const char *valor, *linha, *achados;
    } casos[] = {
        {"Data do Nascimento", 1, "31/12/1999", "a.dt_nascimento>#12/31/1999#", "ANA LIMA"},
        {"Data do Nascimento", 0, "15/12/98", "a.dt_nascimento=#12/15/1998#", "EVA LIMA"},
        {"Data do Nascimento", 4, "IG/05/2001", "a.dt_nascimento=#IG/05/2001#", "IVO LIMA"},
        {"Nome do Registrando", 4, "lima", "a.no_pessoa LIKE '%lima%'", "ANA LIMA, EVA LIMA, IVO LIMA"},
        {"Nome do Registrando", 0, "eva lima", "a.no_pessoa='eva lima'", "EVA LIMA"},
        {"Nome do Registrando", 0, "x' OR '1'='1", "a.no_pessoa='x' OR '1'='1'", ""},
        {"Sexo", 4, "Feminino", "a.cd_sexo=1", "ANA LIMA, EVA LIMA, IVO LIMA"},
        {"Nome do Pai", 3, "RUI", "b.NO_PAI<>'RUI'", "EVA LIMA"},
        {"Termo", 1, "2", "a.cd_registro>'2'", "IVO LIMA"},
    };
    for (const auto &c : casos) {
        j.cmbCampo->setTexto(c.campo);
        j.cmbCondicao->setIndice(c.condicao);
        for (QWidget *valor : QList<QWidget *>{j.txtValor, j.txtValorData, j.cmbSexo})
            if (visivel(valor)) escreve(valor, c.valor);
        j.cmdAdicionar->click();
        EXPECT_EQ(j.listCondicoes->texto(0), QString(c.linha));
        j.cmdLocalizar->click();
        EXPECT_EQ(nomes(j), QString(c.achados)) << c.linha;
        espera("Limpa condições?");
        j.cmdLimpar->click();
    }
}

TEST_F(Pesquisa, opensTheRecordAndComesBackToItsRow)
{
    Acesso.NaAlteraRegistros = "S";
    nascimento(6, "ANA LIMA");
    nascimento(7, "ANA REIS", "01/02/2000", 12);
    le("INSERT INTO NA_GEMEOS (ID, no_irmao) VALUES (7, 'EVA REIS')");
    le("INSERT INTO AV_CADASTRO (ID, CD_DESTINO, id_destino, NOME_AVB, DT_AVB, TEXTO_AVB) VALUES (1, 1, 7, 'Casamento', "
       "'2020-01-31', 'Casou-se em Serra.')");
    const auto j = janela<frmPesquisa>();
    atende<frmPesquisa>([this](frmPesquisa &j) {
        EXPECT_EQ(QApplication::focusWidget(), j.txtPesquisa);
        digita("ANA");
        for (int i = 0; i < 3; ++i) tecla(Qt::Key_Return); // any position, search
        ASSERT_EQ(QApplication::focusWidget(), j.Browse);
        tecla(Qt::Key_Down);
        EXPECT_EQ(j.txtNuLivro->texto(), "012 A");
        EXPECT_TRUE(QTest::qWaitFor([&] { return j.lstListaGemeo->count() > 0; })); // read while she rests on the row
        EXPECT_EQ(j.lstListaGemeo->texto(0), "EVA REIS");
        EXPECT_EQ(j.lstAverbacoes->texto(0), "31/01/2020 Casamento");
        fotografa(&j, "frmPesquisa-achados");
        atende<frmMostraAvb>([](auto &a) {
            EXPECT_EQ(a.txtTexto->texto(), "Casou-se em Serra.");
            a.descarrega();
        });
        j.foca(j.lstAverbacoes);
        j.lstAverbacoes->setIndice(0);
        tecla(Qt::Key_Return);
        EXPECT_TRUE(QTest::qWaitForWindowActive(&j));

        le("INSERT INTO SISTEMA_CONECTADO VALUES ('112', '12')"); // by another workstation
        espera("Registro aberto em outro computador!!");
        tecla(Qt::Key_Return);
        le("DELETE FROM SISTEMA_CONECTADO");
        for (const bool simples : {false, true}) {
            (simples ? j.optSimplificada : j.optCompleta)->setChecked(true);
            const auto trabalho = [this, &j](auto &nascimento, const QString &nome) {
                EXPECT_TRUE(j.isHidden());
                EXPECT_EQ(nome, "ANA REIS");
                EXPECT_EQ(le("SELECT * FROM SISTEMA_CONECTADO"), "112|12");
                nascimento.close();
            };
            if (simples)
                atende<frmSegundaViaNA>([=](auto &n) { trabalho(n, n.txtNoPessoa->texto()); });
            else
                atende<frmNascimento>([=](auto &n) { trabalho(n, n.txtNoPessoa->texto()); });
            tecla(Qt::Key_Return);
            ASSERT_TRUE(QTest::qWaitForWindowActive(&j));
            EXPECT_TRUE(j.isVisible());
            EXPECT_EQ(le("SELECT * FROM SISTEMA_CONECTADO"), "");
            EXPECT_EQ(j.Browse->linha(), 1);
        }
        le("DELETE FROM NASCIMENTO WHERE ID = 7");
        espera("Registro não encontrado!!");
        tecla(Qt::Key_Return);
        j.Tag = "NAPAI";
        espera("Você não pode abrir a tela de pesquisa!");
        tecla(Qt::Key_Return);
        j.Tag = "Pedido";
        espera("Deseja Abrir Tela Super Reduzida ?");
        atende<frmSuperReduzida>([](auto &s) { s.descarrega(); });
        j.cmdRetorna->click();
    });
    j->mostraModal();
}
