#include "cash/clsJanelaCaixa.h"
#include "core/windows/recusa.h"

clsJanelaCaixa::clsJanelaCaixa(const char *nome, const QString &legenda) : clsJanela(nome, legenda)
{
    for (ctlData *data : {mskDtIni, mskDtFim}) data->semRegraDeSaida();
    lstTipoLan->acrescenta({"Data do Lançamento", "Data do Vencimento"});
    optEntradas->setText("Entradas");
    optSaidas->setText("Saídas");
    optAmbos->setText("Ambos");
    fmeTipoData->setTitle("Tipo de data:");
    fmeTipoLan->setTitle("Tipo de lançamento:");
}

QWidget *clsJanelaCaixa::quadroTipoData() { return quadro(fmeTipoData, linha({lstTipoLan})); }

QWidget *clsJanelaCaixa::quadroTipoLan() { return quadro(fmeTipoLan, linha({optEntradas, optSaidas, optAmbos})); }

void clsJanelaCaixa::mostraFiltro(const FiltroCaixa &filtro)
{
    mskDtIni->setData(filtro.de);
    mskDtFim->setData(filtro.ate);
    lstTipoLan->setIndice(int(filtro.data));
    optEntradas->setChecked(filtro.tipo == TipoMovimento::Entrada);
    optSaidas->setChecked(filtro.tipo == TipoMovimento::Saida);
    optAmbos->setChecked(!filtro.tipo);
}

FiltroCaixa clsJanelaCaixa::filtro() const
{
    FiltroCaixa f{mskDtIni->data(), mskDtFim->data(), DataCaixa(std::max(0, lstTipoLan->indice()))};
    if (optEntradas->isChecked()) f.tipo = TipoMovimento::Entrada;
    if (optSaidas->isChecked()) f.tipo = TipoMovimento::Saida;
    return f;
}

bool clsJanelaCaixa::ValidaDatas()
{
    const struct {
        bool falha;
        const char *aviso;
        ctlData *campo;
    } regras[] = {{mskDtIni->vazio(), "A data inicial deve ser informada.", mskDtIni},
                  {mskDtFim->vazio(), "A data final deve ser informada.", mskDtFim},
                  {!mskDtIni->data().isValid(), "A data inicial informada não é válida.", mskDtIni},
                  {!mskDtFim->data().isValid(), "A data final informada não é válida.", mskDtFim}};
    bool certas = true;
    for (const auto &regra : regras) {
        if (!regra.falha) continue;
        avisaNoCampo(regra.aviso, regra.campo);
        certas = false;
    }
    return certas;
}
