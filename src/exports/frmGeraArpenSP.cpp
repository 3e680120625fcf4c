#include "exports/frmGeraArpenSP.h"

frmGeraArpenSP::frmGeraArpenSP() : clsJanelaListas("frmGeraArpenSP", "Layout ARPEN-SP - Versão 1.1.4")
{
    chkPorData->setText("Registros feitos entre a data de:");
    montaJanela(linha({chkPorData, mskDtInicial, cmdDtInicial, "até", mskDtFinal, cmdDtfinal, mola()}));
    ao(cmdGerar, [this] { cmdGerar_Click(); });
}

void frmGeraArpenSP::cmdGerar_Click()
{
    const bool porData = chkPorData->isChecked();
    if (porData && !periodo.confere()) return;
    if (!confirmaGeracao()) return;
    for (size_t i = 0; i < m_modulos.size(); ++i) {
        if (!m_modulos[i]->isChecked()) continue;
        const Listas::Lista &lista = Listas::daAssociacao(Listas::Associacao(i));
        gera(lista, {.caminho = pastaDaRede() + "CRC_" + lista.arquivo,
                     .inicio = porData ? periodo.inicio() : QDate(),
                     .fim = periodo.fim(),
                     .primeirosCampos = {lista.sigla, Listas::codigoDoCartorio()},
                     .fimDaLinha = "*"});
    }
}
