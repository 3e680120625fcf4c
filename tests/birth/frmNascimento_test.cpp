#include "PeloTeclado.h"
#include "arquivos.h"
#include "birth/frmGemeosCad.h"
#include "birth/frmNascimento.h"
#include "birth/inclusao.h"
#include "core/globais.h"
#include "core/printing/frmImpressora.h"
#include "core/records/frmCodCRC.h"
#include "core/sessao.h"
#include "fees_seals/frmParcelamento.h"
#include "fees_seals/frmSelos.h"
#include "models/frmIndicaTermos.h"
#include "platform/Estacao.h"
#include "search/frmPesquisa.h"
#include "selos.h"
#include <QFile>
#include <QScopedValueRollback>

static const QString recomendacoes =
    "ATENÇÃO: As informações constantes na composição do número de matrícula são de inteira responsabilidade do "
    "oficial.\nALGUMAS RECOMENDAÇÕES:\n\nVerificar se na MATRÍCULA consta: CADASTRO SERVENTIA, ACERVO, TIPO DE "
    "ATRIBUIÇÃO, ANO DO REGISTRO, TIPO DE LIVRO, LIVRO, FOLHAS, TERMO e DIGITOS VERIFICADORES.";

static const char *const perdeODigitado = "Confirma o Retorno? Todos os dados digitados serão ignorados.";

class JanelaNascimento : public PeloTeclado<Escritorio> {
protected:
    JanelaNascimento()
    {
        Estacao::relogioNoTeste = QDateTime(QDate(2019, 5, 15), QTime(9, 0));
        CodigoServentiaCNJ = "12345";
        Config.CodServentia = 6000;
        Config.Usuario = "MARIA";
        Config.NoCidade = "Vitória";
        Config.NoEstado = "ES";
        for (QString *direito : {&Acesso.NaIncluiNovo, &Acesso.NaAlteraRegistros, &Acesso.NaImpriLivro, &Acesso.NaImpriCertidao})
            *direito = "S";
        le("UPDATE NA_SISTEMA SET nu_registro = 5679, nu_livro = 12, nu_folha = 34, cd_frenteverso = 'Verso', cd_posicao = 3, "
           "nu_registros_folha = 2, modo_impre = 0, nu_folhas_livro = 300, CD_ID = 10");
    }
    /// A new term from the menu, as the clerk sees it.
    void novo(std::function<void(frmNascimento &)> trabalho)
    {
        espera("Não foi encontrado o ÚLTIMO registro: 5678");
        atende<frmNascimento>(std::move(trabalho));
        na_cadastro_Click();
    }
    /// What no birth can do without.
    static void preencheAna(frmNascimento &f)
    {
        preenche(f.cmbParto, "N");
        preenche(f.txtNoPessoa, "ana lima");
        preenche(f.cmbSexo, "F");
        preenche(f.mskDtNascimento, "10052019");
        preenche(f.dtpHoNascimento, "0830");
        preenche(f.txtNoMae, "eva lima");
        preenche(f.txtNuIdadeMae, "30");
    }
    QString contadores()
    {
        return le("SELECT nu_registro, nu_livro, nu_folha, cd_frenteverso, cd_posicao, CD_ID FROM NA_SISTEMA");
    }
};

TEST_F(JanelaNascimento, novoSoPeloTeclado)
{
    novo([this](frmNascimento &f) {
        preencheAna(f);
        preenche(f.cmbPessoa, "A");
        preenche(f.txtDocDeclara, "123");
        EXPECT_EQ(f.txtNomeDeclara->texto() + f.txtIdadeDeclara->texto(), "EVA LIMA30");
        fotografa(&f, "frmNascimento-declarante");
        espera("Confirma Inclusão de Nascimento Novo?");
        atalho(Qt::Key_C);
        EXPECT_EQ(f.txtNuFolha->texto() + f.cmdConfirma->text(), "034 V&Confirma Alteração");
        f.cmbMantemDados->setIndice(1);
        f.foca(f.txtNoPessoa);
        tecla(Qt::Key_Home); // she reads the stored name once more
        atalho(Qt::Key_R);
        EXPECT_EQ(f.txtNoPessoa->texto(), "");
        atalho(Qt::Key_R); // of another child nothing is typed
    });
    EXPECT_EQ(le("SELECT ID, cd_registro, nu_livro, nu_folha, cd_posicao, nu_matriculaCNJ, status_crc, no_pessoa, cd_sexo, "
                 "dt_nascimento, ho_nascimento, cd_parto, no_cidade FROM NASCIMENTO"),
              "10|5679|012 A|034 V|3|0123450155 2019 1 00012 034 0005679 19|I|ANA LIMA|1|10/05/2019|08:30|0|Vitória");
    EXPECT_EQ(le("SELECT no_mae, nu_idade_mae, cd_casados, cd_pessoa, no_nome, nu_docto, fa_pai_pai, texto, idade_1 "
                 "FROM NA_PAIS JOIN NA_DECLARANTE USING (ID) JOIN NA_AVOS USING (ID) JOIN NA_ANOAVE USING (ID) "
                 "JOIN NA_TESTEMUNHA USING (ID)"),
              "EVA LIMA|30|N|2|EVA LIMA|123|N||0");
    EXPECT_EQ(contadores(), "5680|12|35|Frente|1|11");
    EXPECT_EQ(le("SELECT cd_registro, no_movim FROM NA_LOG"), "5679|INCLUSÃO.REG.NASC.Novo");
}

TEST_F(JanelaNascimento, gravaODeclaranteEGuardaORegistro)
{
    novo([this](frmNascimento &f) {
        preencheAna(f);
        f.cmbPessoa->setTexto("A Mãe"); // the field of her name is never entered
        espera("Confirma Inclusão de Nascimento Novo?");
        atalho(Qt::Key_C);
        EXPECT_EQ(f.txtDigito1->texto() + f.txtDigito2->texto(), "19");
        EXPECT_FALSE(Functions::MarcaRegistro(Banco::NA, "5679")); // nobody cancels it while it is charged
        atalho(Qt::Key_R);
    });
    EXPECT_TRUE(Functions::MarcaRegistro(Banco::NA, "5679"));
}

TEST_F(JanelaNascimento, oDeclaranteSegueAPessoaEscolhida)
{
    const auto gravado = [this](frmNascimento &f) {
        espera(f.id() ? "Confirma Alteração???" : "Confirma Inclusão de Nascimento Novo?");
        f.cmdConfirma->click();
        return le("SELECT no_nome, nu_idade, no_endereco, no_cidade, cd_uf, nu_docto FROM NA_DECLARANTE");
    };
    novo([&](frmNascimento &f) {
        preencheAna(f);
        f.txtEnderMae->setText("Rua A, 5");
        f.txtCidadeResMae->setText("Serra");
        f.cmbPessoa->setTexto("Avó Materna"); // by mouse: the fields of the declarant are never entered
        f.txtNoMaeMae->setText("LIA");
        f.txtDocDeclara->setText("123");
        EXPECT_EQ(gravado(f), "LIA|0||Vitória|ES|123");
        f.cmbPessoa->setTexto("A Mãe");
        EXPECT_EQ(gravado(f), "EVA LIMA|30|Rua A, 5|Serra|ES|123");
        f.cmdRetorna->click();
    });
    atende<frmNascimento>([&](frmNascimento &f) {
        f.txtNoMae->setText("EVA REIS");
        f.txtEnderMae->setText("Rua B, 7");
        f.txtCidadeResiDeclara->setText("Aracruz");
        EXPECT_EQ(gravado(f), "EVA REIS|30|Rua B, 7|Aracruz|ES|123");
        f.txtCidadeResMae->setText("Fundão");
        f.txtNomeDeclara->setText("EVA R. LIMA");
        EXPECT_EQ(gravado(f), "EVA R. LIMA|30|Rua B, 7|Aracruz|ES|123");
        f.cmbPessoa->setTexto("Outras Pessoas");
        EXPECT_EQ(gravado(f), "EVA R. LIMA|0||Aracruz||123");
        f.cmbPessoa->setTexto("A Mãe"); // whose name the window knows
        EXPECT_EQ(gravado(f), "EVA REIS|30|Rua B, 7|Aracruz|ES|123");
        f.cmdRetorna->click();
    });
    const auto f = janela<frmNascimento>();
    ASSERT_TRUE(f->carrega(10));
    f->mostraModal();
}

TEST_F(JanelaNascimento, ordemDosPaisEAvos)
{
    novo([](frmNascimento &f) {
        const QList<QList<QWidget *>> trechos{
            {f.txtNoProfissMae, f.txtNacMae, f.txtTelefoneMae, f.txtNoNaturalMae, f.txtEstMae, f.txtCep, f.txtDistritoNatMae,
             f.txtEnderMae},
            {f.txtNoProfissPai, f.txtNacPai, f.txtNoNaturalPai, f.txtEstPai, f.txtDistritoNatPai, f.txtEnderPai},
            {f.cmbTipoDocPai, f.txtNoPaiPai, f.txtNoMaePai, f.chkFaPaiPai, f.txtNoPaiMae, f.chkFaPaiMae, f.chkFaMaePai,
             f.txtNoMaeMae, f.chkFaMaeMae, f.cmbPessoa}};
        for (const QList<QWidget *> &trecho : trechos) {
            f.foca(trecho.first());
            for (const QWidget *campo : trecho.mid(1)) {
                segue();
                EXPECT_EQ(QApplication::focusWidget()->objectName(), campo->objectName());
            }
        }
        f.cmdRetorna->setFocus();
        f.cmdRetorna->click();
    });
}

TEST_F(JanelaNascimento, recusaNumaSoMensagem)
{
    novo([this](frmNascimento &f) {
        espera("Favor informar se o Registro  é Tardio ou Não\nNome da pessoa a registrar está em branco !!!\n"
               "O sexo está em branco !!!\nO nome da mãe está em branco !!!");
        atalho(Qt::Key_C);
        preencheAna(f);
        f.mskDtNascimento->setText("16/05/2019");
        f.dtpHoNascimento->setText("24:60");
        f.cmbTipoDeclara->setIndice(11);
        espera("Erro no horário. A hora deverá ser entre 00 até 23\nErro no horário. Os minutos deverão ser entre 00 até 59\n"
               "A data de nascimento está MAIOR que a data de registro !\n"
               "Digite o nome da pessoa que irá assinar pelo(a) declarante!");
        atalho(Qt::Key_C);
        espera(perdeODigitado, false);
        atalho(Qt::Key_R);
        EXPECT_TRUE(f.isVisible());
        f.cmbMantemDados->setIndice(1);
        espera(perdeODigitado);
        atalho(Qt::Key_R); // the parents stay for another child
        EXPECT_EQ(f.txtNoPessoa->texto() + f.txtNoMae->texto(), "EVA LIMA");
        espera(perdeODigitado); // they are still nowhere but here
        atalho(Qt::Key_R);
    });
    EXPECT_EQ(le("SELECT count(*) FROM NASCIMENTO") + contadores(), "05679|12|34|Verso|3|10");
}

TEST_F(JanelaNascimento, gemeos)
{
    le("INSERT INTO NASCIMENTO (ID, cd_registro, no_pessoa, dt_nascimento) VALUES (5, 100, 'CAIO', '10/05/2019')");
    le("INSERT INTO NA_PAIS (ID, no_mae) VALUES (5, 'RITA')");
    le("INSERT INTO NA_GEMEOS (ID, no_irmao, nu_matriculaCNJ) VALUES (5, 'BIA ', '0')");
    novo([this](frmNascimento &f) {
        f.txtNumCPF->setText("111.444.777-35");
        preencheAna(f);
        f.foca(f.cmbGemeo);
        digita("D");
        atende<frmGemeosCad>([this](auto &lista) {
            espera("Digite o nome do(a) gêmeo(a) ", "bia");
            lista.cmdIncluir->click();
            EXPECT_FALSE(lista.cmdIncluir->isEnabled());
            lista.cmdRetorna->click();
        });
        preenche(f.cmdGemeos, "");
        segue();
        EXPECT_EQ(QApplication::focusWidget(), f.txtNoCidade);
        espera("Confirma Inclusão de Nascimento Novo?");
        atalho(Qt::Key_C);
        atalho(Qt::Key_R);
        EXPECT_EQ(f.txtNoPessoa->texto() + f.txtNumCPF->texto() + f.cmdConfirma->text(), "BIA___.___.___-__Confirma Inclusão?");
        EXPECT_EQ(QApplication::focusWidget(), f.txtDN);
        preenche(f.cmbSexo, "F");
        EXPECT_EQ(f.lblNuGemeos->text(), "2/1");
        espera("Confirma Inclusão de Nascimento Novo?");
        atalho(Qt::Key_C);
        EXPECT_EQ(f.lblNuGemeos->text(), "2/2");
        atalho(Qt::Key_R);
    });
    EXPECT_EQ(le("SELECT no_pessoa, nu_cpf, no_irmao, (SELECT no_pessoa FROM NASCIMENTO WHERE nu_matriculaCNJ || ' ' = "
                 "g.nu_matriculaCNJ) FROM NASCIMENTO JOIN NA_GEMEOS AS g USING (ID)"),
              "CAIO||BIA| ANA LIMA|111.444.777-35|BIA|BIA BIA||ANA LIMA|ANA LIMA");

    const auto f = janela<frmNascimento>();
    ASSERT_TRUE(f->carrega(10));
    mostra(f.get());
    le("UPDATE NA_GEMEOS SET no_irmao = 'BIANCA ' WHERE ID = 10"); // corrected on another workstation
    f->txtNoLocal->setText("Casa");
    espera("Confirma Alteração???");
    f->cmdConfirma->click();
    EXPECT_EQ(janela<frmGemeosCad>()->nomes().join(' ') + le("SELECT no_irmao FROM NA_GEMEOS WHERE ID = 10"), "BIANCABIANCA");
}

TEST_F(JanelaNascimento, trigemeosEUmNomeCorrigidoNoMeio)
{
    novo([this](frmNascimento &f) {
        preencheAna(f);
        f.cmbGemeo->setIndice(2);
        janela<frmGemeosCad>()->setNomes({"BIA", "LIA"});
        for (const char *nome : {"ANA LIMA", "BIA", "LIA"}) {
            EXPECT_EQ(f.txtNoPessoa->texto(), nome);
            f.cmbSexo->setIndice(1);
            espera("Confirma Inclusão de Nascimento Novo?");
            atalho(Qt::Key_C);
            if (QString(nome) == "BIA") { // Ana is corrected on another workstation
                Nascimento ana = leNascimento(10);
                const TabelasRegistro antes = ana.tabelas;
                ana.tabelas["NASCIMENTO"]["no_pessoa"] = "ANNA LIMA ";
                ASSERT_TRUE(alteraNascimento(ana, antes, "x"));
            }
            atalho(Qt::Key_R);
        }
    });
    EXPECT_EQ(le("SELECT n.no_pessoa, no_irmao, (SELECT no_pessoa FROM NASCIMENTO WHERE nu_matriculaCNJ || ' ' = "
                 "g.nu_matriculaCNJ) FROM NASCIMENTO AS n JOIN NA_GEMEOS AS g USING (ID) ORDER BY n.ID, g.rowid"),
              "ANNA LIMA|BIA|BIA ANNA LIMA|LIA|LIA BIA|ANNA LIMA|ANNA LIMA BIA|LIA|LIA LIA|ANNA LIMA|ANNA LIMA LIA|BIA|BIA");
}

TEST_F(JanelaNascimento, especialNoLugarDigitado)
{
    const auto especial = [this](const char *nome, bool denovo) {
        atende<frmNascimento>([=, this](frmNascimento &f) {
            EXPECT_EQ(QApplication::focusWidget(), f.txtCdRegistro);
            fotografa(&f, "frmNascimento-especial");
            f.txtCdRegistro->insert(" 5.679"); // pasted
            preenche(f.txtNuLivro, "012 A");
            preenche(f.txtNuFolha, "034 V");
            preenche(f.mskDtRegistro, "03021950");
            preencheAna(f);
            f.mskDtNascimento->setText("IG/IG/1949");
            f.txtNoPessoa->setText(nome);
            espera("Confirma Inclusão de Nascimento Especial?");
            if (denovo) espera("Registro já cadastrado!\n=> ANA\nContinua?", false);
            atalho(Qt::Key_R); // stores before it closes
            if (denovo) {
                EXPECT_TRUE(f.isVisible()); // what was typed stays
                espera("Confirma Inclusão de Nascimento Especial?", false);
                f.cmdRetorna->click();
            }
        });
        itmRegEspNa_Click();
    };
    especial("ANA", false);
    EXPECT_EQ(contadores(), "5679|12|34|Verso|3|11");
    especial("BIA", true);
    EXPECT_EQ(le("SELECT no_pessoa, cd_registro, nu_folha, dt_registro, dt_nascimento, cd_posicao FROM NASCIMENTO"),
              "ANA|5679|034 V|03/02/1950|IG/IG/1949|0");
}

TEST_F(JanelaNascimento, gemeosNumLivroAntigo)
{
    atende<frmNascimento>([this](frmNascimento &f) {
        const std::pair<QLineEdit *, const char *> campos[] = {
            {f.txtCdRegistro, "7"}, {f.txtNuLivro, "001 A"},           {f.txtNuFolha, "002"},    {f.mskDtRegistro, "03/02/1950"},
            {f.txtNoPessoa, "ANA"}, {f.mskDtNascimento, "ig/ig/igig"}, {f.txtNoMae, "EVA LIMA"}, {f.dtpHoNascimento, "0A:30"}};
        for (const auto &[campo, texto] : campos) campo->setText(texto);
        for (ctlCombo *lista : {f.cmbParto, f.cmbSexo, f.cmbGemeo}) lista->setIndice(1);
        espera("Erro no horário. A hora deverá ser entre 00 até 23");
        f.cmdConfirma->click();
        f.dtpHoNascimento->clear();
        f.cmbPessoa->setIndice(0);
        f.foca(f.txtNomeDeclara); // an unknown date is none of the declarant's
        EXPECT_EQ(f.txtNomeDeclara->texto() + f.mskDtNasciDeclara->texto(), "ANA__/__/____");
        atende<frmGemeosCad>([this](auto &lista) {
            espera("Digite o nome do(a) gêmeo(a) ", "bia");
            lista.cmdIncluir->click();
            lista.close(); // by its frame
        });
        f.cmdGemeos->click();
        espera("Confirma Inclusão de Nascimento Especial?");
        f.cmdConfirma->click();
        f.cmdRetorna->click();
        EXPECT_EQ(f.txtNoPessoa->texto() + f.mskDtRegistro->texto(), "BIA03/02/1950");
        f.cmdRetorna->click();
    });
    itmRegEspNa_Click();
    EXPECT_EQ(le("SELECT no_pessoa, dt_nascimento, no_irmao FROM NASCIMENTO JOIN NA_GEMEOS USING (ID)"), "ANA|IG/IG/IGIG|BIA");
}

TEST_F(JanelaNascimento, alteracaoSoMudaOQueMudou)
{
    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, dt_registro, dt_nascimento, cd_parto, cd_sexo, "
       "status_crc, nu_matriculaCNJ) VALUES (7, 15, '001 A', '002', 'D''ANA ', '2001-02-03', '01/02/2001', 0, 1, 'I', "
       "'0123450155 2001 1 00001 002 0000015 23')");
    le("INSERT INTO NA_PAIS (ID, no_mae, nu_idade_mae, no_pai, nu_idade_pai, cd_casados, DOC_CASA, no_profiss_mae) "
       "VALUES (7, 'EVA', 30, 'RUI', 35, 'N', 'termo 8', 'Costureira ')");
    le("INSERT INTO NA_DECLARANTE (ID, cd_pessoa, no_nome) VALUES (7, 2, 'EVA')");
    const auto resto = [] { // all that the clerk does not change
        QString r;
        for (const char *tabela : {"NASCIMENTO", "NA_PAIS", "NA_DECLARANTE"}) {
            const QVariantMap linha = leLinha(tabela, 7);
            for (const QString &coluna : linha.keys())
                if (!linha[coluna].isNull() && coluna != "tela" && !coluna.endsWith("profiss_mae"))
                    r += coluna + '=' + linha[coluna].toString() + '\n';
        }
        return r;
    };
    const QString antes = resto();
    const auto f = janela<frmNascimento>();
    ASSERT_TRUE(f->carrega(7));
    mostra(f.get());
    fotografa(f.get(), "frmNascimento-alteracao");
    espera("A naturalidade do pai é a mesma da mãe?", false);
    espera("O endereço do pai é o mesmo da mãe?", false);
    f->foca(f->txtCdRegistro);
    preenche(f->cmdConfirma, "");
    f->txtNoProfissMae->setText("Médica");
    espera("Confirma Alteração???");
    segue();
    EXPECT_EQ(resto(), antes);
    EXPECT_EQ(le("SELECT no_profiss_mae, cd_profiss_mae <> '' FROM NA_PAIS"), "Médica|1");

    le("UPDATE NASCIMENTO SET dt_geracao_crc = '2001-03-01'");
    f->txtNoProfissMae->setText("Costureira");
    espera("Confirma Alteração???");
    atende<frmCodCRC>([](auto &motivo) {
        motivo.Option1[40]->click();
        motivo.Command2->click();
    });
    f->cmdConfirma->click();
    EXPECT_EQ(le("SELECT status_crc, cod_alteracao_crc FROM NASCIMENTO"), "A|40");
    ASSERT_TRUE(f->carrega(7));
    EXPECT_EQ(f->txtAnoAve->texto(), "//"); // still no observations
}

TEST_F(JanelaNascimento, nemRetornaGravaOQueOCampoRecusa)
{
    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, dt_registro, dt_nascimento, ho_nascimento, "
       "cd_parto, "
       "cd_sexo) VALUES (7, 15, '001 A', '002', 'ANA', '2001-02-03', 'IG/__/____', 'IG:__', 0, 1)");
    le("INSERT INTO NA_PAIS (ID, no_mae, dt_nasci_pai, nu_idade_pai) VALUES (7, 'EVA', '1965-04-03', 35)");
    const auto f = janela<frmNascimento>();
    ASSERT_TRUE(f->carrega(7));
    mostra(f.get());
    const auto recusa = [&](QWidget *campo, const char *digitado, const QStringList &avisos) {
        clsJanela::foca(campo);
        digita(digitado);
        for (const QString &aviso : avisos) espera(aviso);
        atalho(Qt::Key_R);
        EXPECT_TRUE(f->isVisible() && campo->hasFocus()) << qPrintable(campo->objectName());
    };
    recusa(f->txtNumCPF, "11144477736", {"Confirma Alteração???", "Erro no C.P.F."});
    f->txtNumCPF->clear();
    recusa(f->mskDtNasciPai, "31021965", {"Erro na Data!"});
    f->mskDtNasciPai->setText("03/04/1965");
    recusa(f->mskDtNascimento, "IG132000", {"Confirma Alteração???", "Erro na data de Nascimento!"});
    digita("IG"); // over the refused one
    f->foca(f->dtpHoNascimento);
    digita("IG");
    espera("Confirma Alteração???");
    atalho(Qt::Key_R);
    EXPECT_EQ(le("SELECT dt_nascimento, ho_nascimento, dt_nasci_pai, nu_idade_pai FROM NASCIMENTO JOIN NA_PAIS USING (ID)"),
              "IG/IG/IGIG|IG:IG|03/04/1965|35");
}

TEST_F(JanelaNascimento, outroFilhoDosMesmosPais)
{
    novo([this](frmNascimento &f) {
        preencheAna(f);
        const auto nomeia = [&](const QStringList &gemeos) {
            atende<frmGemeosCad>([=](auto &lista) {
                lista.setNomes(gemeos);
                lista.cmdRetorna->click();
            });
            f.cmdGemeos->click();
            QApplication::processEvents(); // the window becomes active again
        };
        f.cmbGemeo->setIndice(1);
        nomeia({"BIA"});
        EXPECT_FALSE(f.cmbMantemDados->isEnabled()); // "Sim" would make both no twins
        f.cmbGemeo->setIndice(0);
        EXPECT_TRUE(f.cmbMantemDados->isEnabled());
        f.cmbGemeo->setIndice(1);
        EXPECT_FALSE(f.cmbMantemDados->isEnabled());
        nomeia({});
        f.foca(f.cmbMantemDados);
        digita("S");
        EXPECT_EQ(f.cmbGemeo->indice(), -1); // no twin
        f.mskDtNasciMae->setText("15/05/1988");
        f.txtAnoAve->setText("O registrado faleceu");
        espera("Confirma Inclusão de Nascimento Novo?");
        atalho(Qt::Key_C);
        f.txtNoMae->setText("EVA LIMA SILVA");
        Estacao::relogioNoTeste = QDateTime(QDate(2019, 5, 16), QTime(0, 1));
        espera("Confirma Alteração???"); // else the correction would be lost
        atalho(Qt::Key_R);
        EXPECT_EQ(f.txtNoPessoa->texto() + f.mskDtNascimento->texto() + f.txtNoMae->texto() + f.mskDtRegistro->texto(),
                  "__/__/____EVA LIMA SILVA16/05/2019");
        EXPECT_TRUE(f.cmbGemeo->isEnabled());
        EXPECT_EQ(f.txtAnoAve->texto(), "");
        preenche(f.mskDtNascimento, "15052019");
        segue();
        EXPECT_EQ(f.txtNuIdadeMae->texto(), "31"); // she was 30 when the first one was born
        f.foca(f.mskDtNascimento);
        digita("15052005");
        segue();
        f.cmbPessoa->setTexto("A Mãe");
        f.foca(f.txtNomeDeclara);
        EXPECT_EQ(f.txtNuIdadeMae->texto() + '|' + f.txtIdadeDeclara->texto(), "17|31"); // she declares today
        espera(perdeODigitado);
        atalho(Qt::Key_R);
    });
    EXPECT_EQ(le("SELECT no_mae, cd_gemeo, (SELECT count(*) FROM NASCIMENTO) FROM NA_PAIS JOIN NASCIMENTO USING (ID)"),
              "EVA LIMA SILVA|0|1");
}

TEST_F(JanelaNascimento, consultaSemDireitoEDeCancelado)
{
    le("INSERT INTO NASCIMENTO (ID, cd_registro, cd_situacao) VALUES (7, 15, 0), (8, 16, 1)");
    Acesso.NaAlteraRegistros = "N";
    const auto f = janela<frmNascimento>();
    f->carrega(7);
    EXPECT_FALSE(f->cmdConfirma->isEnabled() || f->txtNoPessoa->isEnabled() || f->txtNoMae->isEnabled());
    EXPECT_TRUE(f->ssAbas->isEnabled() && f->cmdRetorna->isEnabled() && f->lstSelo->isEnabled()); // she may look, and print
    Acesso.NaAlteraRegistros = "S";
    le("INSERT INTO NA_DECLARANTE (ID, cd_pessoa, no_nome) VALUES (8, 11, 'RITA')");
    f->carrega(8);
    EXPECT_TRUE(visivel(f->lblRegistroCancelado) && !f->cmdConfirma->isEnabled());
    mostra(f.get());
    f->cmbMantemDados->setIndice(1); // it is registered anew, with the same people
    f->cmdRetorna->click();
    EXPECT_TRUE(!visivel(f->lblRegistroCancelado) && f->cmdConfirma->isEnabled());
    f->foca(f->txtNomeDeclara);
    EXPECT_EQ(f->txtNomeDeclara->texto(), "RITA");
}

TEST_F(JanelaNascimento, cartorioQueImprimeSemModelos)
{
    Config.CodServentia = 5622;
    novo([this](frmNascimento &f) {
        preencheAna(f);
        preenche(f.cmbPessoa, "A");
        f.cmbTipoDeclara->setIndice(0);
        espera("Confirma Inclusão de Nascimento Novo?");
        for (const char *oferta : {"Imprime certidão?", "Imprime Livro?"}) {
            espera(oferta);
            atende<frmImpressora>([](auto &lista) {
                lista.lstImpressoras->setIndice(1);
                lista.cmdImprimir->click();
            });
        }
        espera("Abre outra tela para Novo Registro?");
        atende<frmNascimento>([](auto &outra) { outra.close(); });
        f.cmdConfirma->click();
    });
    QApplication::processEvents();
    EXPECT_EQ(papel.filter("ANA LIMA//").size(), 4); // two prints, and a text-only printer strikes the name twice
    EXPECT_EQ(le("SELECT no_movim FROM NA_LOG ORDER BY rowid"), "INCLUSÃO.REG.NASC.Novo IMPRESSÃO CERTIDÃO IMPRESSÃO LIVRO");
}

TEST_F(JanelaNascimento, ofertaDoLivroAvisaQuemNaoTemDireito)
{
    Config.CodServentia = 5622;
    Acesso.NaImpriLivro = "N";
    novo([this](frmNascimento &f) {
        preencheAna(f);
        espera("Confirma Inclusão de Nascimento Novo?");
        espera("Imprime certidão?");
        atende<frmImpressora>([](auto &lista) { lista.close(); });
        espera("Imprime Livro?");
        espera("Você não tem permissão para esta opção!");
        espera("Abre outra tela para Novo Registro?", false);
        f.cmdConfirma->click();
        f.close();
    });
    EXPECT_TRUE(papel.isEmpty());
}

TEST_F(JanelaNascimento, cartorioSemLeiauteNaoOfereceImpressao)
{
    Config.CodServentia = 5630;
    novo([this](frmNascimento &f) {
        preencheAna(f);
        espera("Confirma Inclusão de Nascimento Novo?");
        f.cmdConfirma->click();
        EXPECT_TRUE(f.cmdCertidao->isHidden() && f.cmdImprimeLivro->isHidden());
        f.close();
    });
}

TEST_F(JanelaNascimento, certidaoPrecisaDeMatriculaTermoESelo)
{
    const QString semNumero = "ATENÇÃO: A presente certidão envolve todos os elementos contidos no PROVIMENTO Nº 3 do CNJ, para "
                              "que o sistema gere o número de matrícula\nprimeiro você deve clicar em CONFIRMAR.";
    const QScopedValueRollback regra(ObrigaMarcarSelo, 2);
    Acesso.NaGeraLog = "S";
    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_matriculaCNJ) VALUES (6, 14, NULL), (7, 0, '1'), (8, 16, '2')");
    le("INSERT INTO NA_GEMEOS (ID, no_irmao) VALUES (8, 'BIA')");
    const auto f = janela<frmNascimento>();
    const auto pede = [&](qint64 id, const QStringList &avisos) {
        if (id) f->carrega(id);
        for (const QString &aviso : avisos) espera(aviso);
        f->cmdImprimeModelos->click();
    };
    pede(0, {semNumero});
    pede(6, {semNumero});
    pede(7, {recomendacoes, "O registro não foi salvo, número de termo = 0"});
    pede(8,
         {"ATENÇÃO: Pelo comprimento do PROVIMENTO Nº 3, para que o sistema grave o número de matrícula dos Gêmeos\n é preciso "
          "que toda vez que for imprimir os modelos, primeiro você deve clicar em CONFIRMAR\nCaso já tenha clicado em "
          "CONFIRMAR, basta prosseguir.",
          recomendacoes, "Marque o(s) selo(s) a ser(em) impresso(s)!"});
    EXPECT_EQ(le("SELECT count(*) FROM NA_LOG"), "0");
}

/// From the typed birth to its sealed certificate, and back to it from the search, without the mouse.
TEST_F(JanelaNascimento, doRegistroACertidaoEDeVolta)
{
    atoComSelo();
    novo([this](frmNascimento &f) {
        preencheAna(f);
        espera("Confirma Inclusão de Nascimento Novo?");
        atalho(Qt::Key_C);

        atende<frmSelos>([this](frmSelos &s) {
            atalho(Qt::Key_G); // a button has the same letter
            EXPECT_EQ(QApplication::focusWidget(), s.txtCodGrupo);
            atalho(Qt::Key_I);
            digita("63");
            espera("Deseja informar a quantidade de ocorrências?", false);
            segue();
            espera("Confirma o Lançamento?");
            espera("Deseja Lançar no caixa?");
            atende<frmParcelamento>([](auto &) { atalho(Qt::Key_O); });
            espera("Ativação feita com sucesso !");
            espera("Deseja emitir o Recibo?", false);
            atalho(Qt::Key_C);
            segue(); // returns
        });
        atalho(Qt::Key_A);
        EXPECT_EQ(f.lstSelo->texto(0), "ABC00001");

        espera(recomendacoes);
        espera("Deseja informar o Número do papel de Segurança?", false);
        atende<frmIndicaTermos>([](auto &) {
            segue(); // the certificate is the first model
            atalho(Qt::Key_F);
        });
        atalho(Qt::Key_V);
        atalho(Qt::Key_R);
    });
    ASSERT_EQ(iniciados.size(), 1);
    const QByteArray texto = documentoAberto(iniciados[0]);
    for (const char *parte : {"ANA LIMA", "EVA LIMA", "0123450155 2019 1 00012 034 0005679 19", "012345.ABC1907.00001"})
        EXPECT_TRUE(texto.contains(parte)) << parte;

    atende<frmPesquisa>([this](frmPesquisa &j) {
        digita("ana");
        atalho(Qt::Key_L);
        atende<frmNascimento>([this](frmNascimento &f) {
            EXPECT_EQ(f.txtNoPessoa->texto() + f.lstSelo->texto(0), "ANA LIMAABC00001");
            atalho(Qt::Key_R);
        });
        segue();
        EXPECT_TRUE(QTest::qWaitFor([&] { return QApplication::focusWidget() == j.Browse; }));
        atalho(Qt::Key_R);
    });
    janela<frmPesquisa>()->mostraModal();
}
