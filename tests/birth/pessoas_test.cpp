#include "birth/frmNascimento.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "reference/frmCidade.h"

class Pessoas : public Escritorio {
protected:
    Pessoas()
    {
        f->Acao = AcaoRegistro::Novo;
        mostra(f.get());
    }
    /// Types a text into a field and leaves it by Enter.
    void preenche(QWidget *campo, const QString &texto)
    {
        f->foca(campo);
        digita(texto);
        segue();
    }
    static void segue()
    {
        tecla(Qt::Key_Return);
        QApplication::processEvents(); // what sends the focus on, or back
    }
    static QString foco() { return QApplication::focusWidget()->objectName(); }
    std::shared_ptr<frmNascimento> f = janela<frmNascimento>();
};

TEST_F(Pessoas, idades)
{
    espera("Data de nascimento do(a) registrando(a) inválida!");
    preenche(f->mskDtNasciMae, "200390");
    EXPECT_EQ(f->mskDtNasciMae->texto(), "20/03/1990");
    EXPECT_EQ(foco() + f->txtNuIdadeMae->texto(), "txtNuIdadeMae");
    espera("A idade da mãe está em branco !!");
    preenche(f->mskDtNascimento, "14062022");
    preenche(f->mskDtNasciPai, "15061990");
    EXPECT_EQ(foco() + f->txtNuIdadePai->texto(), "txtNuIdadePai31"); // at the birth
    preenche(f->txtNuIdadePai, "a40");
    f->foca(f->mskDtNasciPai);
    f->foca(f->txtNoPai);
    EXPECT_EQ(f->txtNuIdadePai->texto(), "31");
    f->foca(f->txtNuIdadeMae);
    EXPECT_EQ(f->txtNuIdadeMae->texto(), "32");
    digita("0");
    espera("A idade da mãe está em branco !!");
    segue();
    espera("Erro na Data!");
    preenche(f->mskDtNasciPai, "31021990");
    EXPECT_EQ(foco() + f->txtNuIdadePai->texto(), "mskDtNasciPai31"); // the age may be right

    f->txtIdadeDeclara->setText("40");
    preenche(f->mskDtNasciDeclara, "01011990");
    EXPECT_EQ(f->txtIdadeDeclara->texto(), "40");
    for (QGroupBox *moldura : {f->fraPrimeira, f->fraSegunda}) moldura->setEnabled(true);
    f->txtIdadeTest2->setText("40");
    preenche(f->mskDtTest2, "06031980");
    EXPECT_EQ(f->txtIdadeTest2->texto(), "43");

    // A stored term: Tab changes nothing, a corrected date does.
    le("INSERT INTO NASCIMENTO (ID) VALUES (7)");
    le("INSERT INTO NA_TESTEMUNHA (ID, dt_nasci_2, idade_2) VALUES (7, '1980-03-06', 20)");
    Acesso.NaAlteraRegistros = "S";
    f->fraSegunda->setEnabled(false); // as in a fresh window
    f->carrega(7);
    f->foca(f->mskDtTest2);
    segue();
    EXPECT_EQ(f->txtIdadeTest2->texto(), "20");
    f->mskDtTest2->clear();
    f->foca(f->mskDtTest2);
    segue();
    EXPECT_EQ(f->txtIdadeTest2->texto(), "20");
    preenche(f->mskDtTest2, "05031980");
    EXPECT_EQ(f->txtIdadeTest2->texto(), "44");

    le("UPDATE NASCIMENTO SET dt_nascimento = '10/05/2019'");
    le("INSERT INTO NA_PAIS (ID, dt_nasci_mae, nu_idade_mae, dt_nasci_pai, nu_idade_pai) VALUES (7, '1990-03-20', 0, "
       "'1990-03-20', 29)");
    for (const auto &[gravada, noOutroDia, fica] : {std::tuple("0", "0", "31"), {"29", "27", "31"}, {"35", "35", "35"}}) {
        le(QString("UPDATE NA_PAIS SET nu_idade_mae = %1").arg(gravada)); // 35 was declared
        f->carrega(7);
        preenche(f->mskDtNascimento, "10052017");
        EXPECT_EQ(f->txtNuIdadeMae->texto() + ' ' + f->txtNuIdadePai->texto(), QString(noOutroDia) + " 27");
        preenche(f->mskDtNascimento, "10052019");
        for (ctlData *data : {f->mskDtNasciMae, f->mskDtNasciPai}) {
            f->foca(data);
            digita("20031988");
            segue(); // into the age
        }
        f->foca(f->txtNoMae);
        EXPECT_EQ(f->txtNuIdadeMae->texto() + ' ' + f->txtNuIdadePai->texto(), QString(fica) + " 31");
    }
}

TEST_F(Pessoas, oPaiComoAMae)
{
    f->foca(f->txtNoNaturalPai); // without a father nobody asks
    f->txtEstMae->setText("ES");
    f->txtNoNaturalMae->setText("Vila Velha");
    f->txtEnderMae->setText("Rua A");
    preenche(f->txtDistritoNatMae, "Barra/Sul");
    preenche(f->txtNoPai, "joão");
    EXPECT_EQ(f->txtNoPai->texto(), "JOÃO");

    espera("A naturalidade do pai é a mesma da mãe?");
    espera("O endereço do pai é o mesmo da mãe?");
    f->foca(f->txtNoNaturalPai);
    QApplication::processEvents();
    EXPECT_EQ(foco(), "txtEnderPai");
    EXPECT_EQ(f->txtNoNaturalPai->texto() + f->txtEstPai->texto() + f->txtDistritoNatPai->texto() + f->txtEnderPai->texto(),
              "Vila VelhaESBarraSulRua A");
    preenche(f->txtEnderMae, "Rua B.");
    EXPECT_EQ(f->txtEnderPai->texto(), "Rua B");

    atende<frmCidade>([](auto &lista) {
        EXPECT_EQ(lista.Text1->texto(), "Vila Velha");
        lista.Text1->setText("serra");
        tecla(Qt::Key_Return);
    });
    f->foca(f->txtNoNaturalPai);
    tecla(Qt::Key_F2);
    QApplication::processEvents();
    preenche(f->txtNoNaturalMae, "Viana");
    EXPECT_EQ(f->txtNoNaturalPai->texto() + f->txtEstPai->texto(), "SerraES"); // his own by now
    f->txtNoNaturalPai->clear();
    f->foca(f->txtNoNaturalPai); // she has picked one: no question any more
}

TEST_F(Pessoas, umaCidadeSemEscolhaFicaComSeuEstado)
{
    const std::pair<ctlTexto *, ctlTexto *> cidades[] = {
        {f->txtNoCidade, f->txtNoEstado},   {f->txtNoNaturalMae, f->txtEstMae},   {f->txtCidadeResMae, f->txtUFResMae},
        {f->txtNoNaturalPai, f->txtEstPai}, {f->txtCidadeResPai, f->txtUFResPai}, {f->txtCidadeResiDeclara, f->txtUfResiDeclara}};
    for (const auto &[cidade, estado] : cidades)
        for (const char *nome : {"Serra", ""}) {
            cidade->setText(nome);
            estado->setText("ES");
            f->foca(cidade);
            atende<frmCidade>([](auto &lista) { lista.descarrega(); });
            tecla(Qt::Key_F2);
            QApplication::processEvents();
            EXPECT_EQ(estado->texto(), *nome ? "ES" : "") << qPrintable(cidade->objectName());
        }
}

TEST_F(Pessoas, supostoPai)
{
    f->foca(f->cmbPaisCasados);
    digita("Sim");
    preenche(f->txtDocCasa, "Rua B");
    preenche(f->txtSupostoPai, "José");
    preenche(f->txtCidadeUFCasPais, "Serra");
    EXPECT_EQ(foco(), "txtNoPaiPai"); // on the next page

    f->cmbPaisCasados->setIndice(0); // as a stored term is loaded
    EXPECT_EQ(f->txtDocCasa->texto(), "Rua B");
    EXPECT_FALSE(f->txtDocCasa->isEnabled());
    f->chkFalePai->click();
    f->foca(f->chkFalePai);
    segue();
    EXPECT_FALSE(f->cmbPaisCasados->isEnabled());
    EXPECT_TRUE(f->txtDocCasa->isEnabled());
    f->chkFalePai->click();
    f->foca(f->cmbPaisCasados);
    tecla(Qt::Key_Up);
    EXPECT_EQ(f->txtDocCasa->texto() + f->txtCidadeUFCasPais->texto() + f->txtSupostoPai->texto(), "JOSÉ");
}

TEST_F(Pessoas, declarante)
{
    f->txtNoMae->setText("EVA");
    f->txtIdenMae->setText("123");
    f->txtNuIdadeMae->setText("8");
    f->chkFalePai->setChecked(true);
    for (ctlTexto *dele : {f->txtNoPaiPai, f->txtNoMaePai, f->txtIdenPai, f->txtDistritoNatPai, f->txtDistritoEnderPai})
        dele->setText("7");
    f->cmbTipoDocPai->setIndice(1);
    f->chkFaMaePai->setChecked(true);

    espera("Selecione o declarante!");
    f->foca(f->cmbPessoa);
    segue();
    f->cmbPessoa->setIndice(1);
    espera("Declarante inválido, por ser falecido(a)!");
    segue();
    EXPECT_EQ(foco(), "cmbPessoa");
    f->cmbPessoa->setIndice(2);
    f->cmbEstCivilMae->setIndice(4);
    segue();
    espera("Declarante mãe solteira. O pai está presente?", false);
    espera("Os dados do pai serão ignorados!");
    segue();
    EXPECT_EQ(f->txtNoPai->texto() + f->txtNuIdadePai->texto(), "//0");
    EXPECT_EQ(f->txtNoPaiPai->texto() + f->txtNoMaePai->texto() + f->txtIdenPai->texto() + f->txtDistritoNatPai->texto() +
                  f->txtDistritoEnderPai->texto(),
              "");
    EXPECT_TRUE(f->cmbTipoDocPai->indice() == -1 && !f->chkFaMaePai->isChecked());

    f->foca(f->txtNomeDeclara);
    EXPECT_EQ(f->txtNomeDeclara->texto() + f->txtDocDeclara->texto(), "EVA123");
    preenche(f->txtNomeDeclara, "Eva Lima");
    f->foca(f->txtNomeDeclara);
    EXPECT_EQ(f->txtNomeDeclara->texto(), "Eva Lima"); // corrections stay
    espera("Idade do declarante inválida!");
    f->foca(f->txtIdadeDeclara);
    segue();
    espera("Idade do declarante não pode ser zero!");
    espera("Idade do declarante inválida!");
    digita("0");
    segue();
    EXPECT_EQ(foco(), "txtIdadeDeclara");
    espera("Confirma o Retorno? Todos os dados digitados serão ignorados.");
    QTest::mouseClick(f->cmdRetorna, Qt::LeftButton); // who leaves the window is not held
}

TEST_F(Pessoas, tipoDeDeclaracao)
{
    for (const auto &[tipo, aberto, mae, emancipa] : {std::tuple(0, false, false, false),
                                                      {3, true, false, false},
                                                      {6, false, false, true},
                                                      {9, false, true, false},
                                                      {10, true, false, false}}) {
        f->cmbTipoDeclara->setIndice(tipo);
        f->foca(f->cmbAdocao);
        EXPECT_EQ(f->frameAutorizador->isEnabled(), aberto) << tipo;
        EXPECT_EQ(f->txtDocMae->isVisible(), mae) << tipo;
        EXPECT_EQ(f->txtDocEmancipacao->isVisible(), emancipa) << tipo;
        f->foca(f->txtNoPaiPai);
    }
    f->cmbTipoDeclara->setIndice(11);
    EXPECT_EQ(f->SSTab1->tabText(1), "&6 - Assina a rogo pelo declarante");
    f->foca(f->txtUfResiDeclara);
    segue();
    EXPECT_EQ(foco(), "txtNome2");
    EXPECT_EQ(f->SSTab1->currentIndex(), 1);
    for (QGroupBox *moldura : {f->fraPrimeira, f->fraSegunda}) moldura->setEnabled(true);
    for (const auto &[de, para] :
         {std::pair(f->txtUfResiDeclara, f->txtProfissDeclara), {f->txtNacionalidadeTest2, f->txtTestemunha1}}) {
        f->foca(de);
        QTest::mouseClick(para, Qt::LeftButton); // who clicks has chosen where to go
        QApplication::processEvents();
        EXPECT_TRUE(para->hasFocus());
    }
    f->foca(f->txtEstado2);
    segue();
    EXPECT_EQ(foco(), "txtTestemunha1");
    f->foca(f->txtNacionalidadeTest2);
    segue();
    EXPECT_EQ(foco(), "cmdConfirma");
    EXPECT_EQ(f->ssAbas->currentIndex(), 2);
}
