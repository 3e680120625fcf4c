#include "reference/frmMostraMunicipio.h"

frmMostraMunicipio::frmMostraMunicipio() : clsJanela("frmMostraMunicipio", "Selecione a cidade")
{
    DataGrid1->colunas({{"Código", 1100}, {"Cidade", 4700}, {"UF", 700}});
    DataGrid1->altura(8);
    monta(coluna({estica(DataGrid1), "Selecione a cidade e dê ENTER  ou Clique em Fechar"}));
    aoEscolher(DataGrid1, [this] {
        if (DataGrid1->linha() < 0) return;
        preenche(janela("frmObito").get(), {{"txtCdMunipIBGE", DataGrid1->valor(0)}, {"txtNoEstado", DataGrid1->valor(2)}});
        descarrega();
    });
}
