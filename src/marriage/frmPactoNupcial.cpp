#include "marriage/frmPactoNupcial.h"
#include "core/dados.h"

frmPactoNupcial::frmPactoNupcial() : clsJanelaAnexa("frmPactoNupcial", "Cartório da Escritura do Pacto Anti-Nupcial")
{
    cmbUFCartBens->acrescenta(siglasDosEstados() << "ET");
    mede({txtCepCartBens, txtLivroCartBens, txtFolhaCartBens}, 10, 10);
    txtCartBens->largura(60);
    retornaPor(cmdRetornat);
    monta(coluna({ficha({{"Cartório", estica(txtCartBens)},
                         {"Endereço   ", estica(txtEndCartBens)},
                         {"Cidade", linha({estica(txtCidadeCartBens), "UF", cmbUFCartBens, "CEP", txtCepCartBens})},
                         {"Livro", linha({txtLivroCartBens, "Folha/Termo", txtFolhaCartBens, "Data", mskDataCartBens, mola()})}}),
                  botoes({cmdRetornat})}));

    liga("no_cart_bens", txtCartBens);
    liga("ender_cart_bens", txtEndCartBens);
    liga("cidade_cart_bens", txtCidadeCartBens);
    liga("uf_cart_bens", cmbUFCartBens, Forma::Texto);
    liga("cep_cart_bens", txtCepCartBens, Forma::Texto);
    liga("livro_cart_bens", txtLivroCartBens);
    liga("folha_cart_bens", txtFolhaCartBens);
    liga("data_cart_bens", mskDataCartBens, Forma::Data);

    mskDataCartBens->semRegraDeSaida();
    aoSair(mskDataCartBens, [this] {
        if (mskDataCartBens->vazio() || mskDataCartBens->AjustaAno()) return;
        mensagem("Data do registro do pacto inválida!!", Icone::Critico);
        voltaFoco(mskDataCartBens);
    });
}

void frmPactoNupcial::abre(QWidget *dono)
{
    foca(txtCartBens);
    mostraModal(dono);
}
