#include "LibreOffice.h"
#include "marriage/banns/edital.h"
#include "marriage/banns/frmJornalAfixar.h"
#include "models/copiaModelos.h"
#include "models/documento.h"
#include "proclamas.h"

class Edital : public Proclamas {
protected:
    std::shared_ptr<frmJornalAfixar> seleciona()
    {
        const auto j = abre<frmJornalAfixar>();
        j->chkDisquete->setChecked(true);
        j->txtProcessoInicial->setText("101");
        j->txtProcessoFinal->setText("200");
        espera(confirma);
        j->Command1->click();
        return j;
    }
    /// Every text column of the process that is still Null holds its own name, every date the 10th of May.
    void completa()
    {
        completaCasamento(leCasamento(10));
        for (const auto &tabela : livroCasamentos().tabelas) {
            const clsRegistros r = clsBaseRc(Banco::CA).Executa(QString("SELECT * FROM %1 LIMIT 0").arg(tabela.nome));
            QStringList cheias;
            for (const QString &coluna : r.colunas()) {
                const int tipo = r.tipo(coluna.toUtf8());
                if (tipo == clsRegistros::Texto) cheias << QString("%1 = ifnull(%1, '%1')").arg(coluna);
                if (tipo == clsRegistros::Data) cheias << QString("%1 = ifnull(%1, '2019-05-10')").arg(coluna);
            }
            executa(QString("UPDATE %1 SET %2 WHERE nu_sequencia = 10").arg(tabela.nome, cheias.join(", ")));
        }
    }
    static QByteArray mescla(const QString &modelo, qint64 id)
    {
        FontesModelo fontes;
        carregaRegistro(tipoModelo(ModeloDe::Casamento), id, fontes);
        fontes.selos = {{"ABC00001", "19", 7}};
        fontes.averbacoes = {"Divorciados em 2010."};
        return mesclaModelos({pastaModelos() + "Casamento\\" + modelo}, fontes, 1, false).toLatin1();
    }

    const QString confirma = "Confirma geração do Arquivo?", caminho = "C:\\Vessora\\RegistroCivil\\COMUNIC1505.RTF";
};

TEST_F(Edital, theParagraphTellsWhatIsTicked)
{
    const auto paragrafo = [](const DadosDoEdital &dados) { return casaisDoEdital({10, 10}, "nu_processo", dados)->join('|'); };
    EXPECT_EQ(paragrafo({false, false, true, false, false, false, false}),
              "000101 - JOSE LIMA, maior, ; e ANA REIS, nascida em 5 de março de 2002, ");
    EXPECT_EQ(paragrafo({true, true, true, true, true, true, true}),
              "000101 - 02/05/2019, JOSE LIMA, solteiro, maior, pedreiro, natural de Serra-ES, residência Rua A 10, SERRA-ES, "
              "filho de RUI LIMA e EVA LIMA; e ANA REIS, , nascida em 5 de março de 2002, , natural de -, residência , -;  ");
    Config.CodServentia = 5627;
    EXPECT_TRUE(paragrafo({false, false, false, false, false, true, false}).contains("residência SERRA-ES;"));
}

TEST_F(Edital, theTextFileHoldsEachCoupleWholeAndAFailureIsTold)
{
    Config.CodServentia = 5620;
    outro(11, 102, {{"no_noivo", "DISPENSADO"}, {"cd_disp_edital", "S"}});
    outro(12, 103, {{"no_noivo", QString("COMPRIDO ").repeated(68)}, {"no_noiva", "ZOÉ"}});
    outro(13, 104, {{"no_noivo", "CANCELADO"}, {"cd_situacao_termo", 1}});
    const auto j = seleciona();
    EXPECT_EQ(j->lstSelecionados->texto(0), "000101-02/05/2019 15/06/2019 JOSE LIMA" + QString(18, ' ') + "ANA REIS,");
    EXPECT_EQ(j->lblSelecionados->text(), "3 reg. selecionado(s) !");
    fotografa(j.get(), "edital_cheio");
    espera(confirma);
    espera("Arquivo " + caminho + " criado com sucesso!\nCom 2 processos. ");
    espera("Copia arquivo para disquete? (A:) ", false);
    j->cmdImprimir->click();
    const QByteArray arquivo = bytes(caminho);
    EXPECT_EQ(arquivo.count("\r\n"), 11 + 8 + 10 + 11);
    for (const char *parte : {"REP\332BLICA", "; e ZO\311,", "Serra, 15 de maio de  2019\r\n"})
        EXPECT_TRUE(arquivo.contains(parte)) << parte;

    const QString pasta = Caminhos::nativo("C:\\Vessora\\RegistroCivil");
    QFile::rename(Caminhos::nativo(caminho), pasta + "/antigo");
    QDir(pasta).mkdir("COMUNIC1505.RTF");
    espera(confirma);
    espera("Não foi possível gravar o arquivo " + caminho);
    j->cmdImprimir->click();
}

TEST_F(Edital, theListIsKeptUpAndPrintedAndTheChoicesAreStored)
{
    Config.CodServentia = 5620;
    for (int i = 0; i < 7; ++i) outro(11 + i, 102 + i, {{"no_noivo", "JOSÉ"}});
    const auto j = seleciona();
    espera("Desmarca Todos?");
    j->cmdDesmarcar->click();
    espera(confirma);
    espera("Nenhum processo marcado pra ser impresso!!");
    j->cmdImprimir->click();

    j->chkDisquete->setChecked(false);
    j->chkMantemLista->setChecked(true);
    j->optNome->setFocus();
    j->optNome->click();
    digita("josé");
    tecla(Qt::Key_Return);
    EXPECT_TRUE(j->optNuProcesso->hasFocus() && j->optNuProcesso->isChecked()); // the orders are options of their own
    espera("Confirma geração do Relatório?");
    j->Command1->click();
    espera("Limpa os NÃO marcados?");
    j->cmdExcluiDesmarcados->click();
    EXPECT_EQ(j->lstSelecionados->count(), 7);
    espera("Confirma geração do Relatório?");
    escolheALaser();
    j->cmdImprimir->click();
    EXPECT_EQ(papel.mid(papel.indexOf("\f")).filter("JOSÉ").size(), 1);

    j->chkSaiProfissao->setChecked(true);
    j->chkSaiEndereco->setChecked(false);
    j->Command2->click();
    EXPECT_EQ(le("SELECT EditalSaiProfissao, EditalSaiEndereco FROM CA_SISTEMA"), "1|0");
    EXPECT_TRUE(nova<frmJornalAfixar>()->chkSaiProfissao->isChecked());
}

TEST_F(Edital, theWordProcessorPrintsTheNoticeAndTheDeliveredModels)
{
    LibreOffice editor;
    outro(11, 102, {{"no_noivo", "JOÃO {A} B\\C}"}, {"no_noiva", "ZOÉ"}});
    const auto j = seleciona();
    espera(confirma);
    j->cmdImprimir->click();
    EXPECT_EQ(iniciados.filter("COMUNIC1505.RTF").size(), 1);
    editor.acrescenta("jornal", bytes(caminho));
    QMap<QString, QStringList> esperados{
        {"jornal", {"REPÚBLICA FEDERATIVA", "Cartório do 1º Ofício", "JOÃO {A} B\\C}, ", "ZOÉ", "OLGA CONCEIÇÃO", "Automação"}}};

    executa("UPDATE CASAMENTO SET nu_registro = 678, nu_livro = '012 B AUX', nu_folha = '045', nu_edital = 321");
    completa();
    executa("UPDATE CASAMENTO SET idade_noivo = 17, idade_noiva = 17 WHERE nu_sequencia = 10"); // all parents sign, too
    executa("UPDATE CA_COMPLEMENTO SET consenti_noivo = 1, consenti_noiva = 1 WHERE nu_sequencia = 10");
    const QStringList modelos = Caminhos::lista(pastaModelos() + "Casamento\\*.rtf");
    ASSERT_EQ(modelos.size(), 7);
    ASSERT_EQ(modelos[0], "Certidão de casamento.rtf");
    const QString numero = "0123450155 2004 3 00003 045 0000077 12";
    Config.CodServentia = 5599; // the remark stands in five columns
    outro(12, 0,
          {{"no_noivo", "JOSE LIMA"},
           {"no_noiva", "ANA REIS"},
           {"estado_res_noivo", "ES"},
           {"uf_natural_noiva", "ES"},
           {"dt_casamento", QDate(2004, 5, 10)},
           {"nu_matriculaCNJ", numero},
           {"no_observacao", "Nada con "},
           {"no_observacao_2", "sta "}});
    executa("UPDATE CASAMENTO SET nu_registro = 77, dt_habilitacao = '2004-05-02' WHERE nu_sequencia = 12");
    for (int i = 0; i < modelos.size(); ++i) {
        const QString cheio = QString("casamento-%1").arg(i), vazio = cheio + "-vazio";
        editor.acrescenta(cheio, mescla(modelos[i], 10));
        editor.acrescenta(vazio, mescla(modelos[i], 12));
        esperados[cheio] = {"JOSE LIMA", "Rui Lima", "Eva Lima", "ANA REIS", "05 de março de 2002", "no_mae_noiva", "00001"};
        esperados[vazio] = {"JOSE LIMA", "ANA REIS"};
    }
    esperados["casamento-0"] << "regime_casamento"
                             << "no_noivo_casado"
                             << "no_noiva_casada"
                             << "nacionalidade_noiva";
    esperados["casamento-3"] << "Testemunhas: qualif_testemunhascompl_qualif_testemunhas"; // the cut is not seen
    esperados["casamento-0-vazio"] << numero << "dez de maio de dois mil e quatro"
                                   << "Nada consta. Divorciados em 2010.";

    static const QRegularExpression solto(R"(<!|(?<!Serra) - ES|[,:] ?[,.]|\. ?\.|\b(em|de|nº)[,.])");
    const QMap<QString, QString> impressos = editor.imprime();
    for (const auto &[nome, partes] : esperados.asKeyValueRange()) {
        const QString texto = impressos[nome].simplified();
        SCOPED_TRACE(qPrintable(texto));
        EXPECT_EQ(impressos[nome].count('\f'), 1);
        for (const QString &parte : partes) EXPECT_TRUE(texto.contains(parte)) << qPrintable(parte);
        EXPECT_FALSE(nome.endsWith("vazio") ? texto.contains(solto) : texto.contains("<!"));
    }
}
