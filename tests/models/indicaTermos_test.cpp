#include "birth/nascimento.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "models/copiaModelos.h"
#include "models/frmIndicaTermos.h"
#include "models/frmIndicaTermosPesquisa.h"
#include "platform/Caminhos.h"
#include "platform/Estacao.h"
#include "platform/clsArquivoTexto.h"

static void modelo(const QString &caminho, const QStringList &linhas)
{
    Caminhos::criaPasta(pastaModelos() + caminho.section('\\', 0, -2));
    clsArquivoTexto arquivo(pastaModelos() + caminho, clsArquivoTexto::Cria);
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
    Acesso.NaImpriCertidao = "S";
    clsBaseRc base(Banco::NA);
    // the same term, book and page twice, as old books have them; the second one without father and mother
    base.ExeCommand("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, cd_posicao) VALUES "
                    "(10, 5679, '012 A', '034', 'ANA LIMA', 1), (11, 5679, '012 A', '034', 'RUI LIMA', 2)");
    modelo("Nascimento\\a.rtf", {"{\\rtf1", "{\\loch", "fxSalta}{\\b\\loch", "Linha(0}{\\loch", "5)}", "\\pard <%nascimento.no_",
                                 "pessoa%>, <%na_pais.no_mae[de ]%>.", "\\par }"});
    modelo("Nascimento\\b.rtf", {"{\\rtf1 B}"});
    modelo("Nascimento\\c.rtf", {"{\\rtf1 <%fxNomePais[a%>}"});

    atende<frmIndicaTermos>([this](auto &j) {
        EXPECT_EQ(j.txtNomeNA->texto(), "RUI LIMA");
        EXPECT_FALSE(j.cmdAbrirModelo->isEnabled());
        ASSERT_GT(j.File1->count(), 3); // the delivered ones come behind these
        fotografa(&j, "frmIndicaTermos");
        tecla(Qt::Key_Return); // on the first model
        EXPECT_EQ(documento("tmp3500.rtf"), "{\\rtf1|{\\loch|\\par|\\par|\\par|}|\\pard RUI LIMA, .|\\par |}");
        j.File1->item(1)->setSelected(true);
        EXPECT_EQ(j.lblSelecionado->text(), "02 Arquivos Selecionados");
        j.File1->setCurrentRow(2, QItemSelectionModel::NoUpdate); // Enter opens the marked ones, wherever the cursor stands
        tecla(Qt::Key_Return);
        EXPECT_TRUE(
            documento("tmp3501.rtf")
                .endsWith("\\par |\\par\\page\\pard\\fi0\\li0\\ql\\ri0\\sb0\\sa0\\itap0 \\plain \\f0\\fs20|{\\rtf1 B}|}"));
        j.File1->clearSelection();
        j.File1->item(2)->setSelected(true);
        espera("Erro no modelo c.rtf: <%fxNomePais[a%>");
        j.cmdAbrirModelo->click();
        EXPECT_FALSE(Caminhos::existe("C:\\Vessora\\RegistroCivil\\tmp3502.rtf"));
        j.cmdFechar->click();
    });
    int desistencias = 0;
    const auto conta = [&] { ++desistencias; };
    imprimeModelos({.de = ModeloDe::Nascimento, .id = 11, .desistiu = conta}, nullptr);
    EXPECT_EQ(desistencias, 0);

    atende<frmIndicaTermos>([this](auto &j) {
        tecla(Qt::Key_Return); // the upper half of the sheet
        EXPECT_EQ(documento("tmp3502.rtf"), "{\\rtf1|{\\loch|}|\\pard ANA LIMA, .|\\par |}");
        QTest::mouseClick(j.Dir1->viewport(), Qt::LeftButton, {}, j.Dir1->visualItemRect(j.Dir1->item(0)).center());
        EXPECT_EQ(j.File1->count(), 0); // beside the folders there is no model
        EXPECT_EQ(j.Dir1->count(), 1);
        tecla(Qt::Key_Return);
        EXPECT_EQ(j.Dir1->findItems("Nascimento", Qt::MatchExactly).size(), 1);
        j.cmdFechar->click();
    });
    imprimeModelos({ModeloDe::Nascimento, 10, {}}, nullptr);

    atende<frmIndicaTermos>([](auto &j) {
        EXPECT_EQ(j.txtNomeNA->texto(), "Nascimento não encontrado!!");
        j.File1->item(0)->setSelected(true);
        EXPECT_FALSE(j.cmdAbrirModelo->isEnabled());
        j.cmdFechar->click();
    });
    imprimeModelos({.de = ModeloDe::Nascimento, .id = 99, .desistiu = conta}, nullptr);
    EXPECT_EQ(desistencias, 1);
}

TEST_F(Escritorio, theOfficesEditorGetsTheDocument)
{
    modelo("Outros\\a.rtf", {"{\\rtf1 A}"});
    modelo("Outros\\b.rtf", {"{\\rtf1 B}"});
    CaminhoEXEeditor = "C:\\Vessora\\RegistroCivil\\";
    for (const char *programa : {"Editor.exe", "WINWORD.EXE"})
        clsArquivoTexto(CaminhoEXEeditor + programa, clsArquivoTexto::Cria).fecha();
    Estacao::relogioNoTeste.setTime({14, 5}); // all in one second, while the earlier documents may still be open
    const QString quebra = R"(\par\page\pard\fi0\li0\ql\ri0\sb0\sa0\itap0 \plain \f0\fs20|)";
    const struct {
        int editor, notas, modelos;
        QString comando, impresso, ultimo;
    } casos[] = {
        {0, 0, 2, "Editor.exe tmp0500.rtf", "{\\rtf1 A|" + quebra + "{\\rtf1 B}|" + quebra + '}', "b.rtf"},
        {0, 0, 1, "Editor.exe tmp0501.rtf a.rtf", "{\\rtf1 A|" + quebra + '}', "a.rtf"},
        {0, 1, 1, "Editor.exe tmp0502.rtf", "{\\rtf1 A|" + quebra + '}', "a.rtf"},
        {1, 0, 2, "WINWORD.EXE tmp0503.rtf", "{\\rtf1 A|{\\rtf1 B}|}", "b.rtf"},
        {2, 0, 1, "Editor.exe tmp0504.rtf", "{\\rtf1 A|}", "a.rtf"},
    };
    for (const auto &c : casos) {
        EditorPadrao = c.editor;
        le(QString("UPDATE SISTEMA_CONFIG SET Anexo_Notas = %1").arg(c.notas));
        atende<frmIndicaTermos>([&](auto &j) {
            for (int i = 0; i < c.modelos; ++i) j.File1->item(i)->setSelected(true);
            QTimer::singleShot(0, &j, [&j] { j.cmdAbrirModelo->click(); }); // once more, while the editor starts
            j.cmdAbrirModelo->click();
            j.cmdFechar->click();
        });
        imprimeModelos({ModeloDe::TermoDeLivro, 0, {}}, nullptr);
        EXPECT_EQ(std::exchange(iniciados, {}).join('|').remove(QRegularExpression("/\\S*/")), c.comando);
        EXPECT_EQ(documento(c.comando.section(' ', 1, 1)), c.impresso);
        EXPECT_EQ(documento("mod.ini"), pastaModelos() + "Outros\\" + c.ultimo);
    }
    EditorPadrao = 0;
}

TEST_F(Escritorio, twoTermsOfAPageEachPrintOnTheirOwnHalf)
{
    Acesso.NaImpriCertidao = "S";
    le("UPDATE NA_SISTEMA SET nu_registro = 15, nu_livro = 2, nu_folha = 7, cd_frenteverso = 'Frente', cd_posicao = 1, "
       "nu_registros_folha = 2, modo_impre = 1, nu_folhas_livro = 300");
    modelo("Nascimento\\a.rtf", {"{\\rtf1", "fxSaltaLinha 20", "<%nascimento.cd_registro%>}"});
    for (const auto &[nome, linhas] : {std::pair("tmp3500.rtf", 0), std::pair("tmp3501.rtf", 18)}) {
        Nascimento n = nascimentoEmBranco();
        ASSERT_TRUE(incluiNascimento(n, Lugar::Proximo, "INCLUSÃO")); // the counters now name the other half
        atende<frmIndicaTermos>([](auto &j) {
            tecla(Qt::Key_Return);
            j.cmdFechar->click();
        });
        imprimeModelos({ModeloDe::Nascimento, n.id, {}}, nullptr);
        EXPECT_EQ(documento(nome), "{\\rtf1|" + QString("\\par|").repeated(linhas) + (linhas ? "|16|}" : "|15|}"));
    }
}

TEST_F(Escritorio, theSecondMarriageOfEachSidePrintsOnItsLowerHalf)
{
    Acesso.CaImpriCertidao = "S";
    le("UPDATE CA_SISTEMA SET nu_registros_folha = 4");
    modelo("Casamento\\a.rtf", {"{\\rtf1", "fxSaltaLinha 03", "<%casamento.nu_registro%>}"});
    for (int termo = 120; termo < 124; ++termo) {
        le(QString("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, nu_livro, nu_folha, cd_tipo_cas) "
                   "VALUES (%1, %1, '003 B', '015', 0)")
               .arg(termo));
        atende<frmIndicaTermos>([](auto &j) {
            j.File1->setCurrentItem(j.File1->findItems("a.rtf", Qt::MatchExactly)[0], QItemSelectionModel::ClearAndSelect);
            tecla(Qt::Key_Return);
            j.cmdFechar->click();
        });
        imprimeModelos({ModeloDe::Casamento, termo, {}}, nullptr);
        EXPECT_EQ(documento(QString("tmp35%1.rtf").arg(termo - 120, 2, 10, QChar('0'))),
                  QString("{\\rtf1|%1|%2|}").arg(termo % 2 ? "\\par|" : "").arg(termo));
    }
}

TEST_F(Escritorio, everyKindOfRecordPrintsThroughItsModels)
{
    Acesso.CaImpriCertidao = Acesso.ObImpriCertidao = "S";
    clsBaseRc base(Banco::RC);
    for (const char *sql :
         {"INSERT INTO SISTEMA_CARTORIOS (ID, no_cartorio) VALUES (8, 'Ofício de Serra'), (9, 'Ofício de Viana')",
          "INSERT INTO CASAMENTO (nu_sequencia, nu_processo, nu_registro, nu_livro, nu_folha, no_noivo, no_noiva, cd_cart_noiva) "
          "VALUES (7, 31, 120, '003 B', '015', 'RUI LIMA', 'ANA REIS', 9)",
          "INSERT INTO CA_PAIS (nu_sequencia, no_pai_noivo) VALUES (7, 'IVO LIMA')",
          "INSERT INTO CA_TESTEMUNHAS (nu_sequencia, qualif_testemunhas) VALUES (7, 'CAIO REIS, pintor')",
          "INSERT INTO CA_TESTEMUNHAS_PROCESSO (nu_sequencia, no_testemunha1) VALUES (7, 'LIA REIS')",
          "INSERT INTO OBITO (ID, nu_registro, no_pessoa, cd_sexo, cd_posicao, cd_cartorio_na) VALUES (5, 44, 'EVA REIS', 2, 4, "
          "8)",
          "INSERT INTO OBITO (ID, cd_posicao) VALUES (6, 1)",
          "INSERT INTO E_TRANSCRICAO_OBITO (ID, nu_registro, no_pessoa, deixou_bens) VALUES (3, '000012', 'NOEL REIS', 2)",
          "INSERT INTO E_TRANSCRICAO_OPCOESNACIONALIDADE (nu_sequencia, no_optante) VALUES (2, 'LEO REIS')"})
        base.ExeCommand(sql);
    FontesModelo termo, etiqueta;
    termo.termoLivro.livro = "12";
    etiqueta.etiquetaLivro = "012 A";
    const QString avanco = R"(\par\pard\fi0\li0\ql\ri0\sb0\sa0\itap0 \plain \f1\lang1033\fs20 |)";

    const struct {
        PedidoModelo pedido;
        QString modelo, linhas, impresso, quadro;
    } casos[] = {
        {{ModeloDe::Casamento, 7, {}},
         "Casamento\\a.rtf",
         "<%casamento.no_noiva%>, <%ca_pais.no_pai_noivo%>, <%ca_complemento.cep_noivo[CEP "
         "]%><%ca_testemunhas.qualif_testemunhas%>, "
         "<%ca_testemunhas_processo.no_testemunha1%>, <%pRsCartNoiva.no_cartorio%>, <%pRsCartNoivo.no_cartorio%>",
         "ANA REIS, IVO LIMA, CAIO REIS, pintor, LIA REIS, Of\\u237?cio de Viana, <!pRsCartNoivo.no_cartorio!>",
         "frCa"},
        {{ModeloDe::Obito, 5, {}},
         "Óbito\\Livro de Óbito e nati morto.rtf",
         "\\uc0|\\par fxSaltaLinha(03)|<%obito.no_pessoa%>, <%obito.cdsexo%>, <%ob_pais.no_pai[filha de "
         "]%><%pRsObiNa.no_cartorio%>",
         "\\uc1 |" + avanco.repeated(37) + "\\par||EVA REIS, feminino, Of\\u237?cio de Serra",
         "frOb"},
        {{ModeloDe::Obito, 6, {}}, "Óbito\\Livro de Óbito e nati morto.rtf", "\\uc0|\\u211 bito", "\\uc1 |\\u211?bito", "frOb"},
        {{ModeloDe::TranscricaoObito, 3, {}},
         "LivroE\\Transcrição Óbito\\a.rtf",
         "<%e_transcricao_obito.no_pessoa%>, <%fxDeixouBensTrans_OB%>",
         "NOEL REIS, deixa bens: Sim",
         "frLivroE"},
        {{ModeloDe::OpcaoNacionalidade, 2, {}},
         "LivroE\\Transcrição Opções Nacionalidade\\a.rtf",
         "<%e_transcricao_opcoesnacionalidade.no_optante%>",
         "LEO REIS",
         "frLivroE"},
        {{ModeloDe::TermoDeLivro, 0, termo}, "Outros\\a.rtf", "<%fxNuLivroExtensoAC%>", "doze", ""},
        {{ModeloDe::SemRegistro, 0, etiqueta}, "a.rtf", "<%fxNumeroLivro%>-<%fxLetraLivro%>", "012-A", ""},
        {{ModeloDe::SemRegistro, 0, {}}, "a.rtf", "<%nascimento.no_pessoa%>", "<!nascimento.no_pessoa!>", ""},
    };
    int n = 0;
    for (const auto &c : casos) {
        modelo(c.modelo, ("{\\rtf1|" + c.linhas + "|}").split('|'));
        atende<frmIndicaTermos>([&](auto &j) {
            for (QGroupBox *quadro : {j.frNa, j.frCa, j.frOb, j.frLivroE, j.Frame1})
                EXPECT_EQ(visivel(quadro), quadro->objectName() == c.quadro) << qPrintable(c.modelo);
            fotografa(&j, "frmIndicaTermos_" + c.quadro);
            const auto nosso =
                j.File1->findItems(QString(c.modelo).section('\\', -1), Qt::MatchExactly); // among the delivered ones
            ASSERT_EQ(nosso.size(), 1);
            j.File1->setCurrentItem(nosso[0], QItemSelectionModel::ClearAndSelect);
            tecla(Qt::Key_Return);
            EXPECT_EQ(documento(QString("tmp35%1.rtf").arg(n++, 2, 10, QChar('0'))), "{\\rtf1|" + c.impresso + "||}");
            j.cmdFechar->click();
        });
        imprimeModelos(c.pedido, nullptr);
    }
    EXPECT_EQ(le("SELECT count(*) FROM OB_PAIS"), "0");
}

TEST_F(Escritorio, withoutARecordTheClerkLooksForIt)
{
    Acesso.NaImpriCertidao = Acesso.CaImpriCertidao = Acesso.ObImpriCertidao = "S";
    clsBaseRc base(Banco::RC);
    for (const char *sql : {"INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa) VALUES (10, 15, '2 A', '7', "
                            "'RUI LIMA'), (11, 15, '2 A', '7', 'ANA LIMA'), (12, 16, '2 A', '8', 'ANA REIS')",
                            "INSERT INTO NA_PAIS (ID, no_mae) VALUES (11, 'EVA LIMA')",
                            "INSERT INTO CASAMENTO (nu_sequencia, nu_registro, no_noivo) VALUES (7, 3, 'ANDRÉ LIMA')",
                            "INSERT INTO OBITO (ID, no_pessoa) VALUES (5, 'ANA SILVA')"})
        base.ExeCommand(sql);
    const auto escolhe = [this](int linhas) {
        atende<frmIndicaTermosPesquisa>([this, linhas](auto &j) {
            digita("an");
            tecla(Qt::Key_Return);
            EXPECT_EQ(j.DataGrid1->linhas(), linhas);
            fotografa(&j, "frmIndicaTermosPesquisa");
            tecla(Qt::Key_Down);
            tecla(Qt::Key_Return);
        });
    };

    escolhe(2);
    atende<frmIndicaTermos>([&](auto &j) {
        EXPECT_EQ(j.txtNomeNA->texto(), "ANA REIS");
        atende<frmIndicaTermosPesquisa>([](auto &p) { p.Command2->click(); });
        j.cmdLocalizaNa->click();
        EXPECT_EQ(j.txtNomeNA->texto(), "ANA REIS");
        j.cmdFechar->click();
    });
    imprimeModelos({ModeloDe::Nascimento, 0, {}}, nullptr);

    escolhe(1);
    atende<frmIndicaTermos>([](auto &j) {
        EXPECT_EQ(j.txtNomeNoivo->texto(), "ANDRÉ LIMA");
        j.cmdFechar->click();
    });
    imprimeModelos({ModeloDe::Casamento, 0, {}}, nullptr);

    escolhe(1);
    atende<frmIndicaTermos>([](auto &j) {
        EXPECT_EQ(j.txtNomeOB->texto(), "ANA SILVA");
        j.cmdFechar->click();
    });
    imprimeModelos({ModeloDe::Obito, 0, {}}, nullptr);
}

TEST_F(Escritorio, onlyARecordInForceIsPrintedAndTheAuditNamesIt)
{
    le("INSERT INTO NASCIMENTO (ID, cd_registro, no_pessoa, cd_situacao) VALUES (1, 11, 'RUI', 0), (2, 12, 'ANA', 2), (3, 13, "
       "'EVA', NULL)");
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, no_noivo, cd_situacao_termo) VALUES (1, 11, 'RUI', 0), (2, 12, 'ARI', "
       "1), (3, 13, 'IVO', 0)");
    le("INSERT INTO OBITO (ID, nu_registro, no_pessoa, CD_SITUACAO) VALUES (1, 11, 'RUI', 0), (2, 12, 'ANA', 1), (3, 13, 'EVA', "
       "0)");
    const QString cancelado = "Registro já cancelado!!";
    const struct {
        ModeloDe de;
        QString clsPermissao::*imprime, clsPermissao::*geraLog;
        const char *cancela, *log;
    } livros[] = {{ModeloDe::Nascimento, &clsPermissao::NaImpriCertidao, &clsPermissao::NaGeraLog,
                   "UPDATE NASCIMENTO SET cd_situacao = 1", "NA_LOG"},
                  {ModeloDe::Casamento, &clsPermissao::CaImpriCertidao, &clsPermissao::CaGeraLog,
                   "UPDATE CASAMENTO SET cd_situacao_termo = 1", "CA_LOG"},
                  {ModeloDe::Obito, &clsPermissao::ObImpriCertidao, &clsPermissao::ObGeraLog, "UPDATE OBITO SET CD_SITUACAO = 1",
                   "OB_LOG"}};
    for (const auto &livro : livros) {
        modelo(tipoModelo(livro.de).pasta + "a.rtf", {"{\\rtf1 A}"});
        Acesso.*livro.geraLog = "S";
        atende<frmIndicaTermos>([&](auto &j) {
            Acesso.*livro.imprime = "N";
            espera("Você não tem permissão para esta opção!");
            j.cmdLocalizaNa->click();
            Acesso.*livro.imprime = "S";
            atende<frmIndicaTermosPesquisa>([&](auto &) {
                tecla(Qt::Key_Return);
                espera(cancelado);
                tecla(Qt::Key_Return);
                tecla(Qt::Key_Down);
                tecla(Qt::Key_Return);
            });
            j.cmdLocalizaNa->click();
            j.File1->item(0)->setSelected(true);
            j.cmdAbrirModelo->click();
            le(livro.cancela);
            espera(cancelado);
            j.cmdAbrirModelo->click();
            j.cmdFechar->click();
        });
        imprimeModelos({livro.de, 1}, nullptr);
        EXPECT_EQ(le(QString("SELECT cd_registro, no_movim FROM ") + livro.log), "13|IMPR.CERTIDÃO");
    }
}

TEST_F(Escritorio, theListOpensOnAModelThatFitsTheRecord)
{
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, no_noivo) VALUES (1, 0, 'RUI'), (2, 12, 'ARI')");
    le("INSERT INTO OBITO (ID, nu_registro, no_pessoa, cd_tipo) VALUES (1, 11, 'RUI', 0), (2, 12, 'NATIMORTO', 1)");
    const struct {
        PedidoModelo pedido;
        const char *primeiro;
    } casos[] = {{{ModeloDe::Casamento, 1}, "Requerimento de habilitação.rtf"},
                 {{ModeloDe::Casamento, 2}, "Certidão de casamento.rtf"},
                 {{ModeloDe::Obito, 1}, "Certidão de óbito.rtf"},
                 {{ModeloDe::Obito, 2}, "Natimorto - Certidão.rtf"},
                 {{ModeloDe::TermoDeLivro, 0, {}, SemTermo::Recusa, "Termo de encerramento"}, "Termo de encerramento.rtf"}};
    for (const auto &caso : casos) {
        atende<frmIndicaTermos>([&](auto &j) {
            EXPECT_EQ(j.File1->texto(), QString(caso.primeiro));
            EXPECT_TRUE(j.File1->selectedItems().isEmpty());
            j.cmdFechar->click();
        });
        imprimeModelos(caso.pedido, nullptr);
    }
}

TEST_F(Escritorio, aLocatedRecordObeysTheSealRuleAndKeepsItsAnnotations)
{
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, no_noivo) VALUES (1, 11, 'RUI'), (2, 12, 'ARI')");
    le("INSERT INTO AV_CADASTRO (ID, CD_DESTINO, id_destino, NOME_AVB, TEXTO_AVB) VALUES (1, 2, 2, 'Separação Judicial', "
       "'Separados.'), (2, 2, 2, 'Retificação', 'Retificado.'), (3, 2, 2, 'Reconciliação', 'Juntos.')");
    modelo("Casamento\\a.rtf", {"{\\rtf1 <%fxAVBob%>}"});
    Acesso.CaImpriCertidao = "S";
    atende<frmIndicaTermos>([&](auto &j) {
        const auto localiza = [&](int regra, const char *aviso) {
            ObrigaMarcarSelo = regra;
            atende<frmIndicaTermosPesquisa>([&](auto &) {
                tecla(Qt::Key_Return);
                tecla(Qt::Key_Return);
            });
            espera(aviso);
            j.cmdLocalizaCA->click();
            return j.txtNomeNoivo->texto();
        };
        EXPECT_EQ(localiza(2, "Marque o(s) selo(s) a ser(em) impresso(s)!"), "RUI");
        EXPECT_EQ(localiza(1, "Não há nenhum selo marcado!"), "ARI");
        j.File1->item(0)->setSelected(true);
        j.cmdAbrirModelo->click();
        j.cmdFechar->click();
    });
    imprimeModelos({ModeloDe::Casamento, 1, {}}, nullptr);
    const QString certidao = documento("tmp3500.rtf");
    EXPECT_TRUE(certidao.contains("Retificado.") && !certidao.contains("Separados.")) << qPrintable(certidao);
}
