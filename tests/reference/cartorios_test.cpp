#include "core/sessao.h"
#include "escritorio.h"
#include "reference/cartorios.h"
#include "reference/frmCartorios.h"

class Cartorios : public Escritorio {
protected:
    Cartorios()
    {
        le("INSERT INTO SISTEMA_CARTORIOS VALUES (7, '05', 'ABC ', 'Rua A ', 'Centro ', 'Serra ', 'ES ', '29160 ', 'cart7 ', "
           "'Ana ', "
           "' ', ' ', ' '), (8, Null, 'Ábaco', Null, Null, 'Betim', 'MG', Null, Null, Null, Null, Null, Null), (9, '99', 'Novo "
           "ABC ', "
           "'Rua B ', ' ', 'Contagem ', 'MG ', ' ', ' ', ' ', ' ', ' ', ' ')");
        Config.CodServentia = 6001;
        f = janela<frmCartorios>();
        mostra(f.get());
    }
    QString acha(const char *texto)
    {
        f->txtPesquisa->setText(texto);
        f->cmdLocalizar->click();
        QStringList codigos;
        for (const auto &c : f->BrowseCart->registros()) codigos << c["ID"];
        return codigos.join(' ');
    }
    std::shared_ptr<frmCartorios> f;
};

TEST_F(Cartorios, pesquisa)
{
    espera("Digite algo para pesquisar!");
    EXPECT_EQ(acha(" "), "");
    EXPECT_EQ(acha("BETI"), "8"); // by city
    tecla(Qt::Key_Return);
    EXPECT_TRUE(f->isVisible()); // nobody waits for an office
    f->optCartorio->click();
    EXPECT_EQ(acha("abc"), "7"); // also the whole name
    EXPECT_EQ(f->cmbAtribuicao->texto() + '|' + f->txtBairroCart->texto() + '|' + f->txtNuFax->texto(), "Notas|Centro|");
    EXPECT_EQ(acha("aba"), "8");
    EXPECT_EQ(f->cmbAtribuicao->texto() + f->txtBairroCart->texto(), ""); // not those of the office before
    f->chkPosicao->click();
    EXPECT_EQ(acha("ABC"), "7 9");
    fotografa(f.get(), "frmCartorios-achou");
    f->optEstado->click();
    EXPECT_FALSE(f->chkPosicao->isEnabled());
    EXPECT_EQ(acha("mg"), "8 9");
}

TEST_F(Cartorios, incluiAlteraExclui)
{
    le("UPDATE SISTEMA_CONFIG SET cd_ult_cart = 7"); // and 8 and 9 came from elsewhere
    f->cmdNovo->click();
    digita("Ofício d'Oeste");
    f->cmbAtribuicao->setTexto("Notas");
    espera("Confirmar Inclusão?", false);
    f->cmdConfirmar->click();
    espera("Confirmar Inclusão?");
    f->cmdConfirmar->click();
    EXPECT_EQ(le("SELECT cd_atribuicao, quote(no_cartorio), quote(fax_cartorio) FROM SISTEMA_CARTORIOS WHERE ID = 10"),
              u"05|'Ofício d´Oeste '|' '");
    EXPECT_EQ(le("SELECT cd_ult_cart FROM SISTEMA_CONFIG"), "11");

    f->cmdAlterar->click();
    f->foca(f->cmbEstadoCartorio);
    digita("SP");
    espera("Confirmar Alteração?");
    f->cmdConfirmar->click();
    EXPECT_EQ(le("SELECT no_cartorio, estado_cartorio, cd_atribuicao FROM SISTEMA_CARTORIOS WHERE ID = 10"),
              u"Ofício d´Oeste|SP|05");

    f->cmdAlterar->click();
    digita("Novo nome");
    le("DELETE FROM SISTEMA_CARTORIOS WHERE ID = 10");
    espera("Confirmar Alteração?");
    espera("Outro usuário excluiu este registro. Nada foi gravado.");
    f->cmdConfirmar->click();
    EXPECT_EQ(f->txtNomeCart->texto(), "Novo nome");

    f->optEstado->click();
    acha("MG");
    tecla(Qt::Key_Down);
    f->cmdAlterar->click();
    digita("Outro");
    espera("Confirmar Alteração?");
    f->cmdConfirmar->click();
    EXPECT_EQ(f->BrowseCart->registros()["no_cartorio"], "Outro"); // not the first one found

    f->optCidade->click();
    acha("Serra");
    espera("Confirmar exclusão?");
    f->cmdExcluir->click();
    EXPECT_EQ(le("SELECT ID FROM SISTEMA_CARTORIOS"), "1 8 9");
}

TEST_F(Cartorios, oProprioFica)
{
    EXPECT_EQ(acha("Vit"), "1");
    espera("Você não pode alterar! Faça as alterações no Menu Parâmetros Globais.");
    f->cmdAlterar->click();
    espera("Você não pode excluir este cartório!");
    f->cmdExcluir->click();
    EXPECT_EQ(cartorioProprio(), 0);
    carregaSessao("ADMIN");
    EXPECT_EQ(cartorioProprio(), 1);
}

/// Stands in for a window that asks for an office. It has the fields that the test names.
struct Destino : clsJanela {
    Destino() : clsJanela("Destino", "")
    {
        for (const QString &campo : campos) cria<ctlTextoLongo>(qPrintable(campo));
    }
    QString textos() const
    {
        QStringList r;
        for (const QString &campo : campos) r << findChild<ctlTextoLongo *>(campo)->texto();
        return r.join('|');
    }
    static inline QStringList campos;
};

TEST_F(Cartorios, entrega)
{
    static const struct {
        const char *alvo, *janela, *campos;
        QString completo, pobre;
    } casos[] = {
        {"NOIVA1", "frmComunicNoiva",
         "txtCdCartNoiva1 txtCartNoiva(1) txtEndCartNoiva(1) txtCidadeCartNoiva(1) txtUfCartNoiva(1) txtCaixaPostal1",
         "7|ABC |Rua A  CEP: 29160 |Serra |ES |cart7", "8|Ábaco||Betim|MG|"},
        {"OBITO2", "frmObito", "txtCodCartorioCA txtCartorioCA txtEnderCartorioCA",
         "7|ABC |Rua A, Centro\nSerra - ES\nCEP: 29160", "8|Ábaco|Betim - MG"},
        {"HABNOIVO", "frmCasamento", "txtCartHabilitNoivo txtNomeCartHabilitNoivo", "7|ABC ", "8|Ábaco"},
        {"CARTREGISTRO", "frmAverbacoes", "txtCdCartRegistro txtNoCartRegistro txtCidadeCartRegistro", "7|ABC |Serra -ES ",
         "8|Ábaco|Betim-MG"},
        {"EMANCIPACAONOTAS", "frmLivroE_Emancipacao",
         "txtCodCartorioNotas txtNomeCartNotas txtEnderCartorioNotas txtCidadeCartorioNotas txtUFCartorioNotas "
         "txtCaixaPostalNotas",
         "7|ABC |Rua A , Centro  CEP:29160 |Serra |ES |cart7 ", "8|Ábaco||Betim|MG|"},
        {"IntranetCasamentoCivil", "frmIntranet", "Destinatario1 Remetente1", "ABC -7|6001", "Ábaco-8|6001"},
    };
    const auto todas = fabricas;
    for (const auto &c : casos) {
        Destino::campos = QString(c.campos).split(' ');
        libera<Destino>();
        fabricas[c.janela] = [] { return std::static_pointer_cast<clsJanela>(janela<Destino>()); };
        for (const auto &[codigo, texto] : {std::pair(7, c.completo), std::pair(8, c.pobre)}) {
            entregaCartorio(c.alvo, cartorio(codigo));
            EXPECT_EQ(janela<Destino>()->textos(), texto) << c.alvo;
        }
        for (const auto &nenhum : {cartorio(99), clsRegistros()}) entregaCartorio(c.alvo, nenhum);
        EXPECT_EQ(janela<Destino>()->textos(), c.pobre) << c.alvo;
    }
    EXPECT_EQ(janela("frmIntranet")->property("DestinoIntranet"), "8");

    f->descarrega();
    atende<frmCartorios>([](auto &lista) {
        mostra(&lista);
        digita("serra");
        for (int i = 0; i < 3; ++i) tecla(Qt::Key_Return); // to the button, search, choose
    });
    escolheCartorio("IntranetCasamentoCivil");
    EXPECT_EQ(janela<Destino>()->textos(), casos[5].completo);
    fabricas = todas;
}
