#include "Averbacoes.h"
#include "annotations/frmAverbacoesPesquisa.h"
#include "annotations/frmObservacao.h"
#include "annotations/frmRelatAvb.h"
#include "annotations/frmSpell.h"
#include "arquivos.h"
#include "birth/frmNascimento.h"
#include "death/frmObito.h"
#include "platform/clsImpressora.h"

namespace {
class ListasDeAverbacoes : public Averbacoes {
protected:
    ListasDeAverbacoes()
    {
        le("INSERT INTO AV_CADASTRO (ID, CD_DESTINO, id_destino, CAIXA_AVB, TERMO_AVB, DT_AVB, NOME_AVB, TEXTO_AVB) VALUES "
           "(1, 3, 30, 5, 1, '2019-05-15', 'Retificação', 'Do óbito. ' || replace(hex(zeroblob(400)), '00', 'palavra ') || "
           "'FIM'), "
           "(2, 2, 20, 5, 2, '2019-05-15', 'Divórcio', 'Do casamento.'), (3, 1, 10, 7, 1, '2019-05-15', 'Adoção', 'Da ANA.'), "
           "(4, 1, 99, 8, 1, '2019-05-15 16:00:00', 'Adoção', 'De ninguém.'), (5, 1, 10, 9, 1, '2019-05-16', 'Adoção', "
           "'Depois.')");
    }
};
} // namespace

TEST_F(ListasDeAverbacoes, labelsAreTheListedOnesInTheSearchsOrder)
{
    const auto j = janela<frmAverbacoesPesquisa>();
    mostra(j.get());
    campos({"31022019", "15052019"});
    espera("Datas incorretas!!");
    atalho(Qt::Key_L);
    campos({"15052019"});
    atalho(Qt::Key_L);
    QStringList termos;
    for (const auto &linha : j->DataGrid1->registros()) termos << linha["TERMO"];
    EXPECT_EQ(termos.join(' '), "5679 0 77 51");
    espera("Nenhum registro foi marcado para exclusão !");
    atalho(Qt::Key_E);
    j->DataGrid1->setLinha(2);
    EXPECT_EQ(j->txtTipo->texto() + j->txtNome->texto(), "CASAMENTORUI LIMA e EVA SÁ");
    clsJanela::foca(j->DataGrid1);
    tecla(Qt::Key_Space);
    fotografa(j.get(), "frmAverbacoesPesquisa-lista");
    Acesso.CaAlteraRegistros = "N"; // her other rights don't count
    espera("Você não tem permissão para esta opção!");
    atalho(Qt::Key_E);
    Acesso.CaAlteraRegistros = "S";
    espera("Exclui averbações selecionadas?");
    atalho(Qt::Key_E);
    EXPECT_EQ(le("SELECT ID FROM AV_CADASTRO ORDER BY ID"), "1 3 4 5");
    clsJanela::foca(j->DataGrid1);
    tecla(Qt::Key_Home);
    tecla(Qt::Key_Space);
    espera("Exclui averbações selecionadas?\nO que elas mudaram no registro continua mudado: corrija-o na tela dele.", false);
    atalho(Qt::Key_E);

    j->optSequencial->setChecked(true);
    campos({"5", "2", "9"});
    espera("Não foram encontrados registros para esta pesquisa !");
    atalho(Qt::Key_L);
    Impressora.escolhe("Matricial", "LPT1");
    espera("Imprime Etiquetas?");
    espera("QPrintDialog");
    atalho(Qt::Key_I);
    EXPECT_EQ(Impressora.porta(), "LPT1"); // the next page does not go to the label printer
    for (const QString &linha : papel) EXPECT_LE(linha.size(), 50);
    const QString tudo = papel.join(' ').simplified();
    EXPECT_TRUE(tudo.startsWith("Do óbito.") && tudo.endsWith("FIM Da ANA. De ninguém.")) << qPrintable(tudo);
}

TEST_F(ListasDeAverbacoes, theReportNamesItsBoxes)
{
    const auto j = janela<frmRelatAvb>();
    mostra(j.get());
    espera("Digite a data inicial.");
    atalho(Qt::Key_I);
    j->optCaixa->setChecked(true);
    campos({"5", "4"});
    espera("O número de caixa final não pode ser menor que o inicial.");
    atalho(Qt::Key_I);
    campos({"7"});
    atalho(Qt::Key_I);
    const QString tudo = papel.join('|');
    for (const char *parte : {"Averbações entre as caixas 5 e 7", "RUI LIMA e EVA SÁ", "IVO REIS", "034 V", "Da ANA."})
        EXPECT_TRUE(tudo.contains(parte)) << parte;
    EXPECT_FALSE(tudo.contains("De ninguém"));
}

TEST_F(Averbacoes, theDictionaryKnowsWholeWordsWithTheirAccents)
{
    le("INSERT INTO SISTEMA_CORRETOR (no_palavra) VALUES ('JOSÉ'), ('DA'), ('DA'), ('SILVA')");
    const auto f = janela<frmNascimento>();
    f->txtNoPessoa->setText("JOSE  da SILVA");
    f->txtNoMae->setText("SILV%");
    espera("Executa corretor ortográfico?");
    atende<frmSpell>([this](auto &j) {
        ASSERT_EQ(j.List1->count(), 2);
        EXPECT_EQ(j.List1->texto(0), "Nome do Registrando        JOSE");
        espera("Inclui palavra?");
        atalho(Qt::Key_I);
        atalho(Qt::Key_A);
        EXPECT_EQ(j.lblTotal->text(), "5 nomes");
        fotografa(&j, "frmSpell-dicionario");
        espera("Digite a nova palavra", "jose");
        espera("O nome já existe!");
        atalho(Qt::Key_N);
        espera("Exclui palavra?");
        espera("Nome excluído com sucesso!");
        atalho(Qt::Key_U);
        j.descarrega();
    });
    f->cmdCorretor->click();
    EXPECT_EQ(le("SELECT no_palavra FROM SISTEMA_CORRETOR ORDER BY 1"), "JOSE JOSÉ SILVA");
}

TEST_F(Averbacoes, aDeathTakesAReadyMadeRemark)
{
    le("INSERT INTO SISTEMA_OBSERVACAO (no_observacao) VALUES ('Deixou bens.'), ('Era eleitor.')");
    const auto f = janela<frmObito>();
    mostra(f.get());
    for (const Qt::Key ultima : {Qt::Key_X, Qt::Key_Return}) {
        EXPECT_EQ(f->txtObs->texto(), "");
        mostra(f.get());
        clsJanela::foca(f->txtObs);
        atende<frmObservacao>([=](auto &) {
            tecla(Qt::Key_Down);
            tecla(ultima);
        });
        tecla(Qt::Key_F2);
    }
    EXPECT_EQ(f->txtObs->texto(), "Era eleitor.");
}
