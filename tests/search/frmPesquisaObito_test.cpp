#include "core/janelas.h"
#include "death/Obitos.h"
#include "death/frmObito.h"
#include "death/frmObitoSimplificado.h"
#include "fees_seals/frmQualPesquisaReutilizaSelo.h"
#include "search/frmPesquisaObito.h"
#include "search/frmPesquisaUnificada.h"

class PesquisaObito : public Obitos {
protected:
    PesquisaObito()
    {
        registraJanelas();
        for (const Ob::Tipo tipo : {Ob::Tipo::Obito, Ob::Tipo::Natimorto}) {
            Obito obito = joao(tipo);
            obito.tabelas["OBITO"]["nu_guia"] = "771";
            obito.tabelas["OB_PAIS"]["no_mae"] = "EVA SOUZA";
            incluiObito(obito, Lugar::Proximo);
        }
    }
};

TEST_F(PesquisaObito, cadaOpcaoAchaSoOTipoEscolhido)
{
    const auto f = janela<frmPesquisaObito>();
    mostra(f.get());
    f->txtDtInicial->setText("01/05/2019");
    f->txtDtFinal->setText("15/05/2019");
    const std::pair<QRadioButton *, const char *> casos[] = {
        {f->optPessoa, "joao"}, {f->optMae, "eva"},           {f->optRegistro, "51"},   {f->optDO, "771"},
        {f->optDtReg, ""},      {f->optIndiceRegistro, "20"}, {f->optDtFalecimento, ""}};
    for (const auto &[opcao, texto] : casos) {
        opcao->setChecked(true);
        f->txtPesquisa->setText(texto);
        f->cmdLocalizar->click();
        EXPECT_EQ(f->txtEncontrado->texto() + f->txtNuLivro->texto(), "1 registro encontrado 003 C") << qPrintable(opcao->text());
    }
    f->cmbTipoObito->setTexto("Natimorto");
    f->cmdLocalizar->click();
    fotografa(f.get(), "frmPesquisaObito-natimorto");
    atende<frmObito>([this](frmObito &registro) {
        EXPECT_TRUE(registro.id() == 21 && registro.Frame5->isHidden());
        espera("Registro aberto em outro computador!!");
        EXPECT_FALSE(frmPesquisaObito::Abre(21, frmPesquisaObito::Tela::Simplificada, nullptr));
        registro.cmdRetorna->click();
    });
    atende<frmPesquisaObito>([](frmPesquisaObito &deVolta) { deVolta.descarrega(); });
    tecla(Qt::Key_Return);
    EXPECT_EQ(le("SELECT count(*) FROM SISTEMA_CONECTADO"), "0");
}

TEST_F(PesquisaObito, aUnificadaAbreOObito)
{
    const auto f = janela<frmPesquisaUnificada>();
    mostra(f.get());
    digita("joão");
    f->optSimplificada->setChecked(true);
    f->btnPesquisar->click();
    atende<frmObitoSimplificado>([](frmObitoSimplificado &registro) {
        EXPECT_EQ(registro.txtMae->texto(), "EVA SOUZA");
        registro.cmdRetorna->click();
    });
    tecla(Qt::Key_Return);
}

TEST_F(PesquisaObito, umSeloReutilizadoLevaADataDaMorte)
{
    atende<frmQualPesquisaReutilizaSelo>([this](frmQualPesquisaReutilizaSelo &escolha) {
        atende<frmPesquisaObito>([](frmPesquisaObito &) {
            digita("joão");
            tecla(Qt::Key_L, Qt::AltModifier);
            tecla(Qt::Key_F2);
        });
        escolha.cmdObito->click();
    });
    const auto destino = frmQualPesquisaReutilizaSelo::escolheDestino(nullptr);
    ASSERT_TRUE(destino);
    EXPECT_EQ(destino->tipo + *destino->assento.termo + *destino->assento.livro + *destino->assento.data, "OB51003 C01/05/2019");
}

TEST_F(PesquisaObito, umPedidoRecebeOLugarEONome)
{
    atende<frmPesquisaObito>([](frmPesquisaObito &) {
        digita("joão");
        tecla(Qt::Key_L, Qt::AltModifier);
        tecla(Qt::Key_F2);
    });
    const auto falecido = pesquisaPessoa(Banco::OB, "Pedido", nullptr);
    ASSERT_TRUE(falecido);
    EXPECT_EQ(falecido->assento.id, 20);
    EXPECT_EQ(*falecido->assento.termo + *falecido->assento.livro + *falecido->assento.folha + *falecido->nome,
              "51003 C001JOÃO SOUZA");
}
