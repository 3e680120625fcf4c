#include "core/sessao.h"
#include "escritorio.h"
#include "models/copiaModelos.h"
#include "models/frmIndicaTermos.h"
#include "platform/Caminhos.h"
#include "platform/clsArquivoTexto.h"

static void modelo(const QString &nome, const QStringList &linhas)
{
    const QString pasta = pastaModelos() + "Nascimento\\";
    Caminhos::criaPasta(pasta);
    clsArquivoTexto arquivo(pasta + nome, clsArquivoTexto::Cria);
    for (const QString &linha : linhas) arquivo.linha(linha);
    ASSERT_TRUE(arquivo.fecha());
}

static QString documento(const QString &nome)
{
    clsArquivoTexto arquivo("C:\\Vessora\\RegistroCivil\\" + nome, clsArquivoTexto::Le);
    QStringList linhas;
    while (const auto linha = arquivo.leLinha()) linhas << *linha;
    return linhas.join('|');
}

TEST_F(Escritorio, birthOpensFilledInItsModels)
{
    clsBaseRc base;
    base.Conecta(1);
    // the same term, book and page twice, as old books have them; the second one without father and mother
    base.ExeCommand("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, cd_posicao) VALUES "
                    "(10, 5679, '012 A', '034', 'ANA LIMA', 1), (11, 5679, '012 A', '034', 'RUI LIMA', 2)");
    modelo("a.rtf", {"{\\rtf1", "{\\loch", "fxSaltaLinha(05)}", "\\pard <%nascimento.no_", "pessoa%>, <%na_pais.no_mae[de ]%>.",
                     "\\par }"});
    modelo("b.rtf", {"{\\rtf1 B}"});
    modelo("c.rtf", {"{\\rtf1 <%fxNomePais[a%>}"});
    EditorPadrao = 1;

    atende<frmIndicaTermos>([this](auto &j) {
        EXPECT_EQ(j.txtNomeNA->texto(), "RUI LIMA");
        EXPECT_FALSE(j.cmdAbrirModelo->isEnabled());
        ASSERT_EQ(j.File1->count(), 5); // two come with the program
        fotografa(&j, "frmIndicaTermos");
        tecla(Qt::Key_Return); // on the first model
        EXPECT_EQ(documento("tmp3500.rtf"), "{\\rtf1|{\\loch|\\par|\\par|\\par|}|\\pard RUI LIMA, .|\\par |}");
        j.File1->item(1)->setSelected(true);
        EXPECT_EQ(j.lblSelecionado->text(), "02 Arquivos Selecionados");
        j.cmdAbrirModelo->click(); // the first document may still be open
        EXPECT_TRUE(documento("tmp3501.rtf").endsWith("\\par |{\\rtf1 B}|}"));
        EXPECT_TRUE(documento("mod.ini").endsWith("\\Nascimento\\b.rtf"));
        EXPECT_EQ(iniciados.size(), 2);
        j.File1->clearSelection();
        j.File1->item(2)->setSelected(true);
        espera("Erro no modelo c.rtf: <%fxNomePais[a%>");
        j.cmdAbrirModelo->click();
        EXPECT_FALSE(Caminhos::existe("C:\\Vessora\\RegistroCivil\\tmp3502.rtf"));
        j.cmdFechar->click();
    });
    imprimeModelos({"NA", 11, {}}, nullptr);

    atende<frmIndicaTermos>([](auto &j) {
        EXPECT_EQ(j.txtNomeNA->texto(), "Nascimento não encontrado!!");
        j.File1->item(0)->setSelected(true);
        EXPECT_FALSE(j.cmdAbrirModelo->isEnabled());
        j.cmdFechar->click();
    });
    imprimeModelos({"NA", 99, {}}, nullptr);

    espera("Os modelos deste tipo de registro ainda não podem ser impressos.");
    imprimeModelos({"CA", 1, {}}, nullptr);
    EditorPadrao = 0;
}
