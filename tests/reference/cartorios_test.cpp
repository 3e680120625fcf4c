#include "core/sessao.h"
#include "escritorio.h"
#include "reference/cartorios.h"
#include "reference/frmCartorios.h"

class Cartorios : public Escritorio {
protected:
    Cartorios()
    {
        le("INSERT INTO SISTEMA_CARTORIOS VALUES "
           "(7, '05', 'ABC ', 'Rua A ', 'Centro ', 'Serra ', 'ES ', '29160 ', 'cart7 ', 'Ana ', ' ', ' ', ' '), "
           "(8, Null, 'Ábaco', Null, Null, 'Betim', 'MG', Null, Null, Null, Null, Null, Null), "
           "(9, '99', '1º Novo ABC ', 'Rua B ', ' ', 'Contagem ', 'MG ', ' ', ' ', ' ', ' ', ' ', ' ')");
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
    EXPECT_EQ(acha("1"), "9");
    EXPECT_EQ(acha("aba"), "8");
    EXPECT_EQ(f->cmbAtribuicao->texto() + f->txtBairroCart->texto(), ""); // not those of the office before
    f->chkPosicao->click();
    EXPECT_EQ(acha("ABC"), "9 7");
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
    for (const auto &[cita, esquece] :
         {std::pair("INSERT INTO CASAMENTO (nu_sequencia, cd_cart_noiva2) VALUES (1, 7)", "DELETE FROM CASAMENTO"),
          std::pair("INSERT INTO CA_COMPLEMENTO (nu_sequencia, CD_CART_HAB_NOIVO) VALUES (1, 7)", "DELETE FROM CA_COMPLEMENTO"),
          std::pair("INSERT INTO OBITO (ID, cd_cartorio_na) VALUES (1, 7)", "DELETE FROM OBITO")}) {
        le(cita);
        espera("Confirmar exclusão?");
        espera("Há casamentos ou óbitos com este cartório. Ele não pode ser excluído.");
        f->cmdExcluir->click();
        le(esquece);
    }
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
    CAIXAPOSTAL.clear();
    EXPECT_EQ(cartorioProprio(), 0);
    carregaSessao("ADMIN");
    EXPECT_EQ(cartorioProprio(), 1);
}

TEST_F(Cartorios, entrega)
{
    using enum FormaCartorio;
    ctlTextoLongo codigo, nome, endereco, cidade, uf, caixa;
    const struct {
        CamposCartorio campos;
        QString completo, pobre;
    } casos[] = {
        {{Casamento, &codigo, &nome, &endereco, &cidade, &uf, &caixa},
         "7|ABC |Rua A  CEP: 29160 |Serra |ES |cart7",
         "8|Ábaco||Betim|MG|"},
        {{Obito, &codigo, &nome, &endereco}, "7|ABC |Rua A, Centro\nSerra - ES\nCEP: 29160", "8|Ábaco|Betim - MG"},
        {{.forma = Averbacao, .codigo = &codigo, .nome = &nome, .cidade = &cidade}, "7|ABC |Serra -ES ", "8|Ábaco|Betim-MG"},
        {{LivroE, &codigo, &nome, &endereco, &cidade, &uf, &caixa},
         "7|ABC |Rua A , Centro  CEP:29160 |Serra |ES |cart7 ",
         "8|Ábaco||Betim|MG|"},
        {{.forma = Intranet, .nome = &nome}, "ABC -7", "Ábaco-8"},
    };
    const auto textos = [](const CamposCartorio &campos) {
        QStringList todos;
        for (const QWidget *controle : campos.controles()) todos << textoDe(controle);
        return todos.join('|');
    };
    for (const auto &c : casos) {
        entregaCartorio(c.campos, cartorio(7));
        EXPECT_EQ(textos(c.campos), c.completo);
        for (const auto &outro : {cartorio(8), cartorio(99), clsRegistros()}) entregaCartorio(c.campos, outro);
        EXPECT_EQ(textos(c.campos), c.pobre);
    }

    f->descarrega();
    atende<frmCartorios>([](auto &lista) {
        mostra(&lista);
        digita("serra");
        for (int i = 0; i < 3; ++i) tecla(Qt::Key_Return); // to the button, search, choose
    });
    EXPECT_EQ(escolheCartorio(casos[0].campos, nullptr), 7);
    EXPECT_EQ(textos(casos[0].campos), casos[0].completo);
}
