#include "reference/frmMostraMunicipio.h"

std::optional<frmMostraMunicipio::Municipio> frmMostraMunicipio::escolhe(const clsRegistros &municipios, QWidget *dono)
{
    const auto j = nova<frmMostraMunicipio>();
    j->DataGrid1->dados(municipios);
    j->mostraModal(dono);
    return j->m_escolhido;
}

frmMostraMunicipio::frmMostraMunicipio() : clsJanela("frmMostraMunicipio", "Selecione a cidade")
{
    DataGrid1->colunas({{"Código", 1100}, {"Cidade", 4700}, {"UF", 700}});
    DataGrid1->altura(8);
    monta(coluna({estica(DataGrid1), "Selecione a cidade e dê ENTER  ou Clique em Fechar"}));
    aoEscolher(DataGrid1, [this] {
        if (DataGrid1->linha() < 0) return;
        m_escolhido = Municipio{DataGrid1->valor(0), DataGrid1->valor(2)};
        descarrega();
    });
}
