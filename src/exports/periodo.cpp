#include "exports/periodo.h"
#include "core/windows/frmCalendario.h"
#include "core/windows/recusa.h"
#include "platform/Estacao.h"

bool datasValidas(ctlData *inicio, ctlData *fim)
{
    for (ctlData *campo : {inicio, fim}) {
        if (campo->data().isValid()) continue;
        return recusa(campo == inicio ? "Data inicial inválida." : "Data final inválida.", campo);
    }
    return true;
}

static QDate haUmAno() { return Estacao::hoje().addYears(-1); }

static void preparaCampo(clsJanela *janela, ctlData *campo, QPushButton *botao, QDate (*proposta)())
{
    campo->semRegraDeSaida();
    ligaCalendario(janela, botao, campo);
    janela->aoSair(campo, [=] {
        if (!campo->AjustaAno()) janela->voltaFoco(campo);
        if (campo->vazio()) campo->setData(proposta());
    });
}

Periodo::Periodo(clsJanela *janela, ctlData *mskInicio, QPushButton *cmdInicio, ctlData *mskFim, QPushButton *cmdFim)
    : mskInicio(mskInicio), mskFim(mskFim), cmdInicio(cmdInicio), cmdFim(cmdFim)
{
    preparaCampo(janela, mskInicio, cmdInicio, haUmAno);
    preparaCampo(janela, mskFim, cmdFim, Estacao::hoje);
}

QLayout *Periodo::linhaDasDatas() const { return linha({"de", mskInicio, cmdInicio, "até", mskFim, cmdFim, mola()}); }

bool Periodo::confere()
{
    if (mskInicio->vazio() || mskFim->vazio()) {
        mskInicio->setData(haUmAno());
        mskFim->setData(Estacao::hoje());
    }
    return datasValidas(mskInicio, mskFim);
}
