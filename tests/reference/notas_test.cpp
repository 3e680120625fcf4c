#include "core/globais.h"
#include "core/modRegWin.h"
#include "escritorio.h"
#include "reference/frmConsultaNac.h"
#include "reference/frmConsultaTabela.h"
#include "reference/frmEscrevente.h"
#include "reference/frmNacionalidade.h"
#include "reference/frmTabela.h"
#include "signature_cards/frmAutenticacao.h"
#include "startup/MDIStart.h"

using TabelasDeNotas = Escritorio;

TEST_F(TabelasDeNotas, escreventes)
{
    const auto f = janela<frmEscrevente>();
    const auto escreventes = [&] { return le("SELECT * FROM FIR_ESCREVENTE ORDER BY 1"); };
    mostra(f.get());
    EXPECT_FALSE(f->tlbMenu->botao("alterar")->isEnabled());

    tecla(Qt::Key_F2);
    digita("0");
    espera("O código deve ser informado.");
    tecla(Qt::Key_F6);
    f->cmdAutoNumeracao->click();
    digita("Ana D'Ávila");
    tecla(Qt::Key_Return);
    digita("Escrevente");
    f->cmbESC_SEXO->setTexto("Feminino");
    tecla(Qt::Key_F6);
    EXPECT_EQ(escreventes(), "1|Ana D´Ávila|Escrevente|F");
    EXPECT_EQ(f->paginas->currentIndex(), 1); // the record stays on the screen

    tecla(Qt::Key_F2);
    digita("01");
    tecla(Qt::Key_Return);
    digita("Rui");
    tecla(Qt::Key_Return);
    digita("Tabelião");
    espera("Código já cadastrado.");
    tecla(Qt::Key_F6);
    digita("7");
    tecla(Qt::Key_F6);
    EXPECT_EQ(f->gridEscrevente->valor(1), "Rui");
    EXPECT_EQ(f->gridEscrevente->valor(3), "M");

    atende<frmConsultaTabela>([&](frmConsultaTabela &c) { // finds one clerk; F5 shows all again
        c.txtDescricao->setText("ana");
        c.cmdPesquisar->click();
        c.cmdSelecionar->click();
    });
    tecla(Qt::Key_F8);
    mostra(f.get());
    EXPECT_EQ(f->gridEscrevente->linhas(), 1);
    tecla(Qt::Key_F3);
    f->cmbESC_SEXO->setTexto("Masculino");
    tecla(Qt::Key_F6);
    EXPECT_EQ(f->gridEscrevente->valor(3), "M");
    tecla(Qt::Key_F5);
    EXPECT_EQ(f->gridEscrevente->linhas(), 2);

    for (int i = 0; i < 2; ++i) {
        espera("Deseja confirmar a exclusão?");
        tecla(Qt::Key_F4);
    }
    EXPECT_EQ(escreventes(), "");
    EXPECT_EQ(f->txtESC_NO_ESCREVENTE->texto(), "");
    EXPECT_FALSE(f->tlbMenu->botao("excluir")->isEnabled());
}

TEST_F(TabelasDeNotas, umaJanelaParaVariasTabelas)
{
    const auto f = janela<frmTabela>();
    f->GestaoTabela("Órgão Expedidor", "LAV_ORGAO_EXPEDIDOR", "id", "ORE_DE_ORGAO_EXPEDIDOR", "ORE_SG_ORGAO_EXPEDIDOR", 20,
                    "Sigla");
    mostra(f.get());
    tecla(Qt::Key_F2);
    f->cmdAutoNumeracao->click();
    digita("Secretaria de Segurança");
    tecla(Qt::Key_Return);
    digita("SSP");
    fotografa(f.get(), "frmTabela-orgao");
    const auto tipos = [&] { f->GestaoTabela("Tipo de documento", "LAV_TIPO_DOCUMENTO", "id", "TID_DE_TIPO_DOCUMENTO"); };
    tipos(); // the typed row is not lost
    tecla(Qt::Key_F6);
    EXPECT_EQ(le("SELECT * FROM LAV_ORGAO_EXPEDIDOR"), "1|Secretaria de Segurança|SSP");

    tipos();
    EXPECT_EQ(f->gridTabela->linhas(), 0);
    EXPECT_FALSE(f->txtOpcional->isVisible());
    tecla(Qt::Key_F2);
    digita("3");
    tecla(Qt::Key_Return);
    digita("Passaporte");
    tecla(Qt::Key_F6);
    EXPECT_EQ(le("SELECT * FROM LAV_TIPO_DOCUMENTO"), "3|Passaporte");
}

TEST_F(TabelasDeNotas, consultaTabela)
{
    le("INSERT INTO LAV_MODELO_LAVRATURA (MOD_CO_MODELO_LAVRATURA, MOD_DE_MODELO_LAVRATURA, MOD_TIPO_LAVRATURA) "
       "VALUES (1, 'Compra e venda', 'E'), (2, 'Doação', 'E'), (3, 'Venda de veículo', 'P')");
    const frmConsultaTabela::Tabela escrituras = {Banco::Lavratura,          "LAV_MODELO_LAVRATURA",   "MOD_CO_MODELO_LAVRATURA",
                                                  "MOD_DE_MODELO_LAVRATURA", "MOD_TIPO_LAVRATURA = ?", {"E"}};
    QString descricao = "antes";
    atende<frmConsultaTabela>([&](frmConsultaTabela &c) {
        espera("Pesquise um registro antes de selecionar.");
        c.cmdSelecionar->click();
        c.txtDescricao->setText("venda");
        c.cmdPesquisar->click();
        EXPECT_EQ(c.lblRegistros->text(), "Nenhum registro encontrado");
        c.cmdLimpar->click();
        c.cmdPesquisar->click();
        EXPECT_EQ(c.lblRegistros->text(), "Registro 1 de 2");
        c.cmdCancelar->click();
    });
    EXPECT_EQ(frmConsultaTabela::PesquisaTabela(nullptr, "Modelo", escrituras, &descricao), "");
    EXPECT_EQ(descricao, "antes");
    atende<frmConsultaTabela>([&](frmConsultaTabela &c) {
        mostra(&c);
        c.txtDescricao->setText("venda");
        c.chkqqposicao->setChecked(true);
        c.cmdPesquisar->click();
        tecla(Qt::Key_Return);
    });
    EXPECT_EQ(frmConsultaTabela::PesquisaTabela(nullptr, "Modelo", escrituras, &descricao), "1");
    EXPECT_EQ(descricao, "Compra e venda");
}

TEST_F(TabelasDeNotas, consultaNacionalidade)
{
    le("INSERT INTO LAV_NACIONALIDADE VALUES (1, 'Italiano', 'Italiana'), (2, 'Brasileiro', 'Brasileira')");
    QString codigo, descricao;
    atende<frmConsultaNac>([&](frmConsultaNac &c) {
        mostra(&c);
        c.tmr->setInterval(0);
        EXPECT_TRUE(QTest::qWaitFor([&] { return c.GridPesquisa->linhas() == 2; }));
        c.tmr->setInterval(650);
        EXPECT_EQ(c.GridPesquisa->valor(0), "2");
        digita("ital");
        tecla(Qt::Key_Return); // before the waiting search
        tecla(Qt::Key_Return);
    });
    EXPECT_TRUE(frmConsultaNac::SelecionaNac(nullptr, codigo, descricao));
    EXPECT_EQ(codigo + descricao, "1Italiano");
    atende<frmConsultaNac>([&](frmConsultaNac &c) {
        espera("Selecione uma nacionalidade.");
        c.txtPesq->setText("grego");
        c.cmdSelecionar->click();
        c.CmdCancelar->click();
    });
    EXPECT_FALSE(frmConsultaNac::SelecionaNac(nullptr, codigo, descricao));
    EXPECT_EQ(codigo + descricao, "");
}

TEST_F(TabelasDeNotas, trocaOEscrevente)
{
    le("INSERT INTO FIR_ESCREVENTE VALUES (4, 'Ana', 'Tabeliã', 'F'), (5, 'Abel', 'Escrevente', 'M')");
    Firmas::copiaMatrizes();
    nova<frmAutenticacao>()->cmbAssina->setTexto("Abel - Escrevente");
    atende<frmConsultaTabela>([&](frmConsultaTabela &c) {
        c.txtDescricao->setText("Ana");
        c.cmdPesquisar->click();
        c.cmdSelecionar->click();
    });
    principal()->TrocarEscrevente();
    EXPECT_EQ(CodEscreventeAtual + NomeEscreventeAtual + CargoEscreventeAtual + SexoEscreventeAtual, "4AnaTabeliãF");
    EXPECT_EQ(modRegWin::LeRegistro("CodEscrevente"), "4");
    EXPECT_EQ(principal()->escreventeAtual->text(), "Ana");
    EXPECT_EQ(nova<frmAutenticacao>()->cmbAssina->texto(), "Ana - Tabeliã");
    delete principal();
}
