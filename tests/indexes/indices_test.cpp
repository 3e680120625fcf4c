#include "LibreOffice.h"
#include "annotations/Averbacoes.h"
#include "arquivos.h"
#include "indexes/frmEtiquetaLivro.h"
#include "indexes/frmNuLivro.h"
#include "indexes/frmRelatIndice.h"
#include "models/frmIndicaTermos.h"

TEST_F(Averbacoes, eachIndexListsItsBookUpToToday)
{
    using enum frmRelatIndice::Modulo;
    Estacao::relogioNoTeste = QDateTime(QDate(2024, 5, 15), QTime(10, 0));
    le("UPDATE NASCIMENTO SET dt_registro = '2023-01-05'");
    le("UPDATE CASAMENTO SET no_noiva_casada = no_noiva || '  (SEM ALTERAÇÃO)'");
    for (const auto &[modulo, livro, nome] : {std::tuple(Nascimento, "012 a", "ANA LIMA"),
                                              {CadastroDeNascimento, "001 a", "RUI LIMA"},
                                              {Casamento, "002 b", "EVA SÁ"},
                                              {Obito, "003 c", "IDA REIS"}}) {
        const auto j = nova<frmRelatIndice>(modulo);
        mostra(j.get());
        papel.clear();
        campos({livro});
        atalho(Qt::Key_S);
        EXPECT_TRUE(papel.join('|').contains(nome)) << nome;
        EXPECT_FALSE(papel.join('|').contains("ALTERA"));
    }
    const auto j = nova<frmRelatIndice>(Casamento);
    j->optTipoEdital->setChecked(true);
    EXPECT_EQ(j->txtNuLivro->texto(), "001");
    j->txtNuLivro->setText("12 B");
    espera("O sistema requer campo numérico para a opção Edital !");
    j->cmdConfirmar->click();
}

TEST_F(Averbacoes, anIndexListsTheWholeBookHoweverItIsSpelled)
{
    using enum frmRelatIndice::Modulo;
    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, no_pessoa, dt_registro) VALUES (50, 1, '12 A', 'BIA', NULL), "
       "(51, 1, '', 'SEM LIVRO', '2000-01-02'), (52, 1, '0', 'LIVRO ZERO', '2000-01-02'), (53, 1, '112 A', 'OUTRO', NULL)");
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, nu_livro, no_noivo, no_noiva) VALUES (50, 1, '2b', 'BIO', 'ANA')");
    le("INSERT INTO OBITO (ID, nu_registro, nu_livro, no_pessoa) VALUES (50, 1, '3 C', 'BIL')");
    const struct {
        frmRelatIndice::Modulo modulo;
        const char *livro, *inicio;
        QStringList nomes;
    } casos[] = {{Nascimento, "012 A", "", {"ANA LIMA", "BIA"}},
                 {CadastroDeNascimento, "12A", "", {"ANA LIMA", "BIA"}},
                 {Nascimento, "12 A", "01/01/1950", {"ANA LIMA"}},
                 {Nascimento, "00", "", {"LIVRO ZERO"}},
                 {Nascimento, " ", "", {}},
                 {Casamento, "002 B", "", {"BIO", "RUI LIMA"}},
                 {Obito, "003 C", "", {"BIL", "IDA REIS", "IVO REIS"}}};
    for (const auto &caso : casos) {
        const auto j = nova<frmRelatIndice>(caso.modulo);
        mostra(j.get());
        j->txtNuLivro->setText(caso.livro);
        j->txtDtInicial->setText(caso.inicio);
        for (int vez = 0; vez < 2; ++vez) { // the second time the window has filled in its dates
            papel.clear();
            if (caso.nomes.isEmpty()) espera("Nenhum registro encontrado!!");
            j->cmdConfirmar->click();
            QStringList nomes;
            for (const char *nome :
                 {"ANA LIMA", "BIA", "BIL", "BIO", "IDA REIS", "IVO REIS", "LIVRO ZERO", "OUTRO", "RUI LIMA", "SEM LIVRO"})
                if (papel.join('|').contains(nome)) nomes << nome;
            EXPECT_EQ(nomes.join(", "), caso.nomes.join(", ")) << caso.livro << caso.inicio;
        }
    }
}

TEST_F(Averbacoes, theDeliveredModelsPrintABooksTermsAndLabel)
{
    LibreOffice editor;
    QMap<QString, QStringList> esperados;
    const auto emite = [&](QPushButton *botao, const QString &modelo, const QStringList &partes) {
        atende<frmIndicaTermos>([=](auto &modelos) {
            modelos.File1->setCurrentItem(modelos.File1->findItems(modelo, Qt::MatchContains).value(0),
                                          QItemSelectionModel::ClearAndSelect);
            modelos.cmdAbrirModelo->click();
            modelos.descarrega();
        });
        botao->click();
        ASSERT_FALSE(iniciados.isEmpty());
        editor.acrescenta(modelo, documentoAberto(iniciados.takeLast()));
        esperados[modelo] = partes;
    };
    for (const auto termo : {frmNuLivro::Termo::Abertura, frmNuLivro::Termo::Encerramento}) {
        const auto j = nova<frmNuLivro>(frmNuLivro::Livro::Natimorto, termo);
        mostra(j.get());
        campos({"7 C", "200"});
        emite(j->Command2, termo == frmNuLivro::Termo::Abertura ? "abertura" : "encerramento",
              {"7 (sete)", "ÓBITOS FETAIS", "200 (duzentas)", "15 de maio de 2019"});
    }
    const auto etiqueta = nova<frmEtiquetaLivro>();
    etiqueta->cmbTipo->setTexto("Óbito");
    EXPECT_FALSE(etiqueta->cmdEmitir->isEnabled());
    etiqueta->cmbLivro->setTexto("003 C");
    emite(etiqueta->cmdEmitir, "Etiqueta", {"003 C", "51 - 60", "02/05/2019 - 15/05/2019"});

    const QMap<QString, QString> impressos = editor.imprime();
    for (const auto &[arquivo, partes] : esperados.asKeyValueRange()) {
        const QString texto = impressos[arquivo].simplified();
        for (const QString &parte : partes) EXPECT_TRUE(texto.contains(parte)) << qPrintable(parte + " in " + texto);
        EXPECT_FALSE(texto.contains("<%"));
    }
}
