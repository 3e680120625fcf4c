#include "escritorio.h"
#include "platform/Ajustes.h"
#include "platform/clsImpressora.h"
#include "platform/clsRelatorio.h"
#include "platform/imprimePapel.h"
#include "platform/portaBruta.h"
#include <QFile>

TEST_F(Escritorio, imprimeLinhasOndeEstao)
{
    Impressora.escolhe("Laser");
    Impressora.tamanho = 12;
    Impressora.imprime("CERTIDÃO");
    Impressora.imprimeNaColuna(5, "Nome");
    Impressora.encerra();
    EXPECT_EQ(papel, QStringList({"CERTIDÃO", "    Nome"}));
    EXPECT_EQ(Impressora.tamanho, 12); // the back of the sheet goes on like this

    papel.clear();
    Impressora.encerra();
    Impressora.novaPagina();
    for (int i = 0; i < 60; ++i) Impressora.imprime(QString::number(i));
    Impressora.imprimeEm(15700, 3, "pé"); // a form's line near the foot starts no page
    Impressora.encerra();
    EXPECT_EQ(papel.indexOf("\f"), 59);
    EXPECT_EQ(papel.last(), "   pé");

    papel.clear();
    espera("frmTeste.cmdImprimir_Click: faltou papel");
    rotina(
        [] {
            Impressora.imprime("meio termo");
            throw std::runtime_error("faltou papel");
        },
        Procedure("frmTeste", "cmdImprimir_Click"));
    Impressora.imprime("outro termo");
    Impressora.encerra();
    EXPECT_EQ(papel, QStringList({"outro termo"}));
}

class Portas : public Escritorio {
protected:
    Portas() { papelNoTeste = nullptr; }
    const QString raiz = qEnvironmentVariable("VESSORA_UNIDADES");
    QByteArray saiu(const QString &arquivo)
    {
        QFile f(raiz + '/' + arquivo);
        return f.open(QIODevice::ReadOnly) ? f.readAll() : "missing";
    }
};

TEST_F(Escritorio, umPdfNuncaESoTexto)
{
    instaladasNoTeste = {{"Matricial", "", true}};
    Impressora.escolhe("");
    EXPECT_TRUE(Impressora.somenteTexto());
    Impressora.escolhe("", "termo.pdf");
    EXPECT_FALSE(Impressora.somenteTexto());
}

TEST_F(Portas, textoComCodigos)
{
    Impressora.escolhe("Matricial", "LPT1");
    Impressora.imprime("sem porta");
    EXPECT_THROW(Impressora.encerra(), std::runtime_error);
    EXPECT_EQ(saiu("lpt1"), "missing"); // not a stray file

    EXPECT_TRUE(QFile(raiz + "/lpt1").open(QIODevice::WriteOnly));
    Impressora.expandido = true;
    Impressora.imprimeNaColuna(3, "AÇÃO");
    Impressora.expandido = false;
    for (int vez = 0; vez < 2; ++vez) { // twice at one height: bold
        Impressora.y = 480;
        Impressora.imprime("nome");
    }
    Impressora.novaPagina();
    Impressora.condensado = Impressora.sobrepoe = true;
    Impressora.imprime("não");
    Impressora.encerra();
    EXPECT_EQ(saiu("lpt1"), "  \x1bW1A\xC7\xC3O\x1bW0\r\n\r\nnome\rnome\r\n\f\x1b\x0fna\b~o\x12\r\n\f");
}

TEST_F(Portas, filaDaPorta)
{
    QFile lp(raiz + "/lp");
    ASSERT_TRUE(lp.open(QIODevice::WriteOnly));
    lp.write("#!/bin/sh\necho \"$*\" >$VESSORA_UNIDADES/fila\ncat >>$VESSORA_UNIDADES/fila\n");
    lp.setPermissions(QFile::ReadOwner | QFile::ExeOwner);
    lp.close();
    const QByteArray antes = qgetenv("PATH");
    qputenv("PATH", raiz.toUtf8() + ':' + antes);
    Ajustes::grava("Portas/LPT2", "Zebra do balcão");
    EXPECT_TRUE(enviaPorta("LPT2:", "etiqueta"));
    qputenv("PATH", antes);
    EXPECT_EQ(saiu("fila"), "-d Zebra do balcão -o raw\netiqueta");
}

TEST_F(Portas, arquivoPdf)
{
    Impressora.escolhe("", raiz + "/termo.pdf");
    Impressora.copias = 2;
    Impressora.imprime("frente");
    Impressora.novaPagina();
    Impressora.imprime("verso");
    Impressora.encerra();
    for (const char *carta : {"segunda", "terceira"}) {
        Impressora.imprime(carta);
        Impressora.encerra();
    }
    Papel guia;
    guia.folha = {cm(21), cm(29.7)};
    guia.paginas = 1;
    guia.pinta = [](QPainter &, int) {};
    imprimePapel(guia);
    imprimePapel(guia);
    EXPECT_TRUE(saiu("termo (5).pdf").startsWith("%PDF"));
    EXPECT_EQ(saiu("termo.pdf").count("/Type /Page\n"), 4);
    EXPECT_TRUE(saiu("termo (3).pdf").startsWith("%PDF"));
}

struct rptTeste : clsRelatorio {
    rptTeste() : clsRelatorio("Teste")
    {
        cabecalho.linha({{"", "lblTitulo"}, {"%p de %P", ""}});
        colunas({{"Nome", "no_pessoa", 3000}, {"Cidade", "no_cidade", 6000}, {"Livro", "nu_livro", 4000}});
        fecho.rotulo("lblTotal", "Total: ");
        rodape.rotulo("", "%d");
    }
};

TEST_F(Escritorio, relatorioComLinhasESemElas)
{
    rptTeste vazio;
    vazio["LBLTITULO"].texto = "Nada consta";
    vazio["lblNenhum"].texto = "never shown";
    vazio.mostraModal();
    EXPECT_EQ(papel, QStringList({"Nada consta", "1 de 1", "Nome", "Cidade", "Livro", "05/03/2024", "Total: "}));

    papel.clear();
    rptTeste cheio;
    clsRegistros linhas = clsRegistros::novo({"no_pessoa", "no_cidade", "nu_livro"});
    for (int i = 0; i < 40; ++i) linhas.acrescenta({"Maria Aparecida da Conceição de Souza e Silva", "Lagoa", i});
    cheio.dados(linhas);
    cheio["lblTotal"].texto += "40";
    cheio["no_cidade"].visivel = false;
    cheio.mostraModal();
    EXPECT_TRUE(papel.contains("2 de 2"));
    EXPECT_EQ(papel.last(), "Total: 40");
    EXPECT_EQ(papel.count("Lagoa"), 0);
}
