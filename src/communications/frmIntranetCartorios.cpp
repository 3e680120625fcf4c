#include "communications/frmIntranetCartorios.h"
#include "platform/clsBaseRc.h"

frmIntranetCartorios::frmIntranetCartorios() : clsJanela("frmIntranetCartorios", "Cadastro de Cartórios para Intranet")
{
    optDistrito->setText("Distrito");
    optDistrito->setChecked(true);
    optMunicipio->setText("Município");
    cmdLocalizar->setText("&Localizar");
    cmdRetornar->setText("&Retornar");
    BrowseCart->colunas({{"Cartório", 3500},
                         {"Distrito", 3500},
                         {"Município", 3500},
                         {"UF", 400},
                         {"Oficial", 3500},
                         {"Endereço", 4000},
                         {"Telefone", 1000},
                         {"Fax", 1000},
                         {"Email", 1000}});
    lstDetalhesCart_Intranet->linhas(4);
    monta(coluna({quadro("Pesquisar", linha({estica(txtPesquisa), optDistrito, optMunicipio, cmdLocalizar})), estica(BrowseCart),
                  quadro("Detalhes", coluna({lstDetalhesCart_Intranet})), botoes({cmdRetornar})}));
    ao(BrowseCart, [this] { mostraDetalhes(); });
    ao(cmdLocalizar, [this] { localiza(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmIntranetCartorios::AlimentaGrid(const QString &filtro, const QVariantList &valores)
{
    const QString todos = "SELECT nome_cart, distrito_cart, municipio_cart, uf_cart, oficial_cart, ender_cart, telefone_cart, "
                          "fax_cart, email_cart, id_cart FROM SISTEMA_INTRANET_CARTORIOS ";
    BrowseCart->dados(clsBaseRc(Banco::RC).Executa(todos + filtro, valores));
}

void frmIntranetCartorios::localiza()
{
    lstDetalhesCart_Intranet->limpa();
    const QString texto = txtPesquisa->texto().trimmed();
    if (texto.isEmpty()) return mensagem("Digite algo para pesquisar!");
    AlimentaGrid(
        QString("WHERE %1 LIKE ? ORDER BY %1 COLLATE PT").arg(optDistrito->isChecked() ? "distrito_cart" : "municipio_cart"),
        {QString('%' + texto + '%')});
    foca(BrowseCart);
}

void frmIntranetCartorios::mostraDetalhes()
{
    lstDetalhesCart_Intranet->limpa();
    if (BrowseCart->linha() < 0) return;
    const clsRegistros &c = BrowseCart->registros();
    lstDetalhesCart_Intranet->addItems(
        {"Distrito: " + c["distrito_cart"] + " - Municipio: " + c["municipio_cart"] + " - UF: " + c["uf_cart"],
         "Oficial: " + c["oficial_cart"], "Endereço: " + c["ender_cart"] + " - Tel.: " + c["telefone_cart"],
         "Fax: " + c["fax_cart"] + " - E-mail: " + c["email_cart"]});
}
