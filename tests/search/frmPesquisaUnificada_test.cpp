#include "birth/frmSegundaViaNA.h"
#include "escritorio.h"
#include "search/frmPesquisaUnificada.h"

class PesquisaUnificada : public Escritorio {
protected:
    PesquisaUnificada()
    {
        le("INSERT INTO NASCIMENTO (ID, no_pessoa, cd_registro, nu_livro, nu_folha, dt_registro, dt_nascimento, tela) "
           "VALUES (7, 'ANA SOUZA ', 12, '5 A ', '034', '2001-05-10', 'IG/05/2001', 1)");
        le("INSERT INTO NASCIMENTO (ID, no_pessoa) VALUES (8, 'EVA LIMA')");
        le("INSERT INTO NA_ANOAVE (ID, texto) VALUES (7, 'Ver livro 2')");
        le("INSERT INTO OBITO (ID, no_pessoa, dt_falecimento, hora_falecimento, nu_guia, local_sepultamento) "
           "VALUES (7, 'SOUZA NETO', '01/02/2010', '14:35', '99', 'Maruípe')");
        le("INSERT INTO OBITO (ID, no_pessoa) VALUES (8, 'JOAO SOUZA')");
        le("INSERT INTO CASAMENTO (nu_sequencia, no_noivo, no_noiva, cd_tipo_cas, dt_casamento) "
           "VALUES (7, 'RUI LIMA ', 'SOUZA REIS ', 0, '2000-02-01'), (8, 'LUIS SOUZA', 'EVA REIS', NULL, NULL)");
        le("INSERT INTO AV_CADASTRO (ID, CD_DESTINO, id_destino, NOME_AVB, DT_AVB) VALUES "
           "(1, 1, 7, 'Casamento ', '2019-05-15'), (2, 3, 7, 'Anotação', '2019-05-16'), (3, 1, 7, 'Divórcio', '2020-01-02')");
    }
    static QString achados(const frmPesquisaUnificada &j)
    {
        QStringList nomes;
        for (int i = 0; i < j.Browse->linhas(); ++i) nomes << j.Browse->celula(i, 1);
        return nomes.join("; ");
    }
};

TEST_F(PesquisaUnificada, findsANameInThreeBooks)
{
    const auto j = janela<frmPesquisaUnificada>();
    mostra(j.get());
    struct {
        const char *nome;
        bool qualquer, nascimento, obito, casamento;
        const char *achados;
    } casos[] = {
        {"souza", false, true, true, true, "ANA SOUZA; RUI LIMA - SOUZA REIS; SOUZA NETO"},
        {"souza", true, true, true, true, "ANA SOUZA; JOAO SOUZA; LUIS SOUZA - EVA REIS; RUI LIMA - SOUZA REIS; SOUZA NETO"},
        {"souza", true, false, true, false, "JOAO SOUZA; SOUZA NETO"},
        {"x' OR '1'='1", false, true, true, true, ""},
    };
    for (const auto &c : casos) {
        j->txtNomePesquisa->setText(c.nome);
        j->chkqqposicao->setChecked(c.qualquer);
        j->chkPesquisaNA->setChecked(c.nascimento);
        j->chkPesquisaOB->setChecked(c.obito);
        j->chkPesquisaCA->setChecked(c.casamento);
        j->btnPesquisar->click();
        EXPECT_EQ(achados(*j), QString(c.achados));
    }
    EXPECT_EQ(j->txtInformacoes->texto(), "");
}

TEST_F(PesquisaUnificada, strikesCancelledRecordsThrough)
{
    le("UPDATE NASCIMENTO SET cd_situacao = 1 WHERE ID = 7");
    le("UPDATE OBITO SET cd_situacao = 1 WHERE ID = 8");
    le("UPDATE CASAMENTO SET cd_situacao_termo = 1 WHERE nu_sequencia = 7");
    const auto j = janela<frmPesquisaUnificada>();
    j->txtNomePesquisa->setText("souza");
    j->chkqqposicao->setChecked(true);
    j->btnPesquisar->click();
    QStringList riscados;
    for (int i = 0; i < j->Browse->linhas(); ++i)
        if (j->Browse->model()->index(i, 1).data(Qt::FontRole).value<QFont>().strikeOut()) riscados << j->Browse->celula(i, 1);
    EXPECT_EQ(riscados.join("; "), "ANA SOUZA; JOAO SOUZA; RUI LIMA - SOUZA REIS");
}

TEST_F(PesquisaUnificada, showsARowAndOpensItsBirth)
{
    const auto j = janela<frmPesquisaUnificada>();
    mostra(j.get());
    digita("souza");
    tecla(Qt::Key_Return);
    tecla(Qt::Key_Return);
    EXPECT_EQ(j->focusWidget(), j->Browse);
    EXPECT_EQ(j->Browse->valor(2), "T: 12, L: 5 A, F: 034");
    EXPECT_EQ(j->txtInformacoes->texto(), "Pai:  Mãe: Dt.Registro:10/05/2001 Dt.Nascimento:IG/05/2001");
    EXPECT_EQ(j->txtAverbacoes->texto(), "Ver livro 2\n15/05/2019 - Casamento;\n02/01/2020 - Divórcio;");
    EXPECT_TRUE(j->lblIncompleto->isVisible());
    fotografa(j.get(), "frmPesquisaUnificada-achados");
    j->optSimplificada->setChecked(true);
    atende<frmSegundaViaNA>([](auto &registro) {
        EXPECT_EQ(registro.txtNoPessoa->texto(), "ANA SOUZA");
        registro.descarrega();
    });
    tecla(Qt::Key_Return);
    ASSERT_TRUE(QTest::qWaitForWindowActive(j.get()));
    EXPECT_EQ(j->Browse->linha(), 0);

    tecla(Qt::Key_Down);
    EXPECT_EQ(j->Browse->valor(2), "T:  , L:  , F:");
    EXPECT_FALSE(j->lblIncompleto->isVisible());
    EXPECT_EQ(
        j->txtInformacoes->texto(),
        "Data do Casamento:01/02/2000 - Dt de Nasc. do Noivo: - Dt de Nasc. da Noiva: - Tipo do Casamento: Somente Civil  - "
        "Data Inscrição Religioso:");
    tecla(Qt::Key_Down);
    EXPECT_EQ(j->txtInformacoes->texto(),
              "Data do Falecimento:01/02/2010 - Hora do Falecimento:14 - D.O.:99 - Local do Sepultamento:Maruípe");
    EXPECT_EQ(j->txtAverbacoes->texto(), "16/05/2019 - Anotação;");

    // What is refused leaves the rows as they were.
    for (QCheckBox *livro : {j->chkPesquisaNA, j->chkPesquisaOB, j->chkPesquisaCA}) livro->setChecked(false);
    espera("Uma ou mais opções de pesquisa devem ser selecionadas !");
    j->btnPesquisar->click();
    j->txtNomePesquisa->setText(" ");
    espera("Dados em branco para pesquisa");
    j->btnPesquisar->click();
    EXPECT_EQ(j->focusWidget(), j->txtNomePesquisa);
    EXPECT_EQ(le("SELECT count(*) FROM PESQUISA_UNIFICADA"), "3");
}
