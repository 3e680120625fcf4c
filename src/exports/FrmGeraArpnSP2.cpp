#include "exports/FrmGeraArpnSP2.h"
#include "core/windows/frmCalendario.h"
#include "platform/Estacao.h"

FrmGeraArpnSP2::FrmGeraArpnSP2() : clsJanelaListas("FrmGeraArpnSP2", "Secretaria do Estado da Segurança Pública e Defesa Social")
{
    mskDtComp->setMascara("##/####");
    cmdComp->setText("...");
    cmdComp->setFocusPolicy(Qt::ClickFocus);
    chkPorData->setText("Registros feitos entre a data de:");
    chkPorData->setEnabled(false);
    auto *ate = new QLabel("até");
    ate->setEnabled(false);
    montaJanela(linha({"Competência", mskDtComp, cmdComp, mola(), chkPorData, ate}));
    for (QCheckBox *modulo : m_modulos) modulo->setEnabled(modulo == chkNA || modulo == chkOB);
    chkTrObt->hide();

    aoSair(mskDtComp, [this] {
        if (mskDtComp->vazio() || competencia().isValid()) return;
        mensagem("Erro na Data!", Icone::Critico);
        mskDtComp->clear();
        voltaFoco(mskDtComp);
    });
    ao(cmdComp, [this] { mskDtComp->setText(frmCalendario::DataCalendario(this).toString("MM/yyyy")); });
    ao(cmdGerar, [this] { cmdGerar_Click(); });
}

void FrmGeraArpnSP2::cmdGerar_Click()
{
    if (mskDtComp->vazio()) mskDtComp->setText(Estacao::hoje().toString("MM/yyyy"));
    if (!competencia().isValid()) {
        mensagem("Competência inválida.", Icone::Nenhum);
        return foca(mskDtComp);
    }
    if (!confirmaGeracao()) return;
    if (chkNA->isChecked()) sbGeraLista(Listas::nascimentosDaSecretaria());
    if (chkOB->isChecked()) sbGeraLista(Listas::obitosDaSecretaria());
}

void FrmGeraArpnSP2::sbGeraLista(const Listas::Lista &lista)
{
    const QString mes = mskDtComp->texto();
    const QString cartorio = Listas::codigoDoCartorio();
    gera(lista, {.caminho = pastaDaRede() + lista.arquivo + '_' + cartorio + Estacao::agora().toString("_yyyyMMdd_HHmm") + ".txt",
                 .inicio = competencia(),
                 .fim = competencia().addMonths(1).addDays(-1),
                 .primeirosCampos = {mes, cartorio},
                 .avisos = {"  1 - Competência: " + mes, "  2 - Código do Cartório CNJ: " + cartorio},
                 .anteriores = pastaDaRede() + lista.arquivo.section('\\', 0, 0) + "\\*.txt"});
}
