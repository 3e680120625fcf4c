#include "birth/frmGemeosCad.h"
#include "birth/frmNascimento.h"
#include "core/globais.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "platform/Estacao.h"
#include "reference/frmCodCRC.h"
#include "startup/entradas.h"

class JanelaNascimento : public Escritorio {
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
    static void segue()
    {
        tecla(Qt::Key_Return);
        QApplication::processEvents(); // what sends the focus on, or back
    }
    /// By Enter alone to a field, and types there.
    static void preenche(QWidget *campo, const QString &texto)
    {
        for (int i = 0; i < 70 && QApplication::focusWidget() != campo; ++i) segue();
        EXPECT_EQ(QApplication::focusWidget(), campo) << qPrintable(campo->objectName());
        digita(texto);
    }
    static void atalho(Qt::Key letra)
    {
        tecla(letra, Qt::AltModifier);
        QTest::qWait(150); // Qt shows the button pressed first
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
        espera("Confirma Alteração???", false);
        atalho(Qt::Key_R);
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
        atalho(Qt::Key_R); // an unsaved term closes at once
    });
    EXPECT_EQ(le("SELECT count(*) FROM NASCIMENTO") + contadores(), "05679|12|34|Verso|3|10");
}
