#include "cash/frmRelatCaixa.h"
#include "cash/relatoriosCaixa.h"
#include "core/windows/recusa.h"

frmRelatCaixa::frmRelatCaixa() : clsJanela("frmRelatCaixa", "Relatório do Caixa")
{
    for (ctlData *data : {mskDatIni, mskDatFinal}) data->semRegraDeSaida();
    cmbSimNao->acrescenta({"Sim", "Não"});
    cmbSimNao->setTexto("Sim");
    cmdImprimir->setText("Imprimir");
    cmdRetornar->setText("Retornar");
    monta(
        coluna({quadro("Período", ficha({{"DT. Movimento", mskDatIni}, {"Até", mskDatFinal}}, 2)),
                linha({"Imprime detalhes para Recompe e Taxa Fiscal", cmbSimNao, mola()}), botoes({cmdImprimir, cmdRetornar})}));
    ao(cmdImprimir, [this] { imprime(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmRelatCaixa::imprime()
{
    const QDate de = mskDatIni->data(), ate = mskDatFinal->data();
    if (!de.isValid()) return avisaNoCampo("Digite a data inicial.", mskDatIni, Icone::Informacao);
    if (!ate.isValid()) return avisaNoCampo("Digite a data final.", mskDatFinal, Icone::Informacao);
    if (ate < de) return avisaNoCampo("A data final não pode ser menor que a data inicial.", mskDatFinal, Icone::Informacao);
    if (cmbSimNao->texto() == u"Não") return mostraResumoDoCaixa(movimentosComTicket(de, ate), de, ate);
    mostraResumoDoCaixa(fluxoDeCaixa(de, ate, OrdemDoFluxo::UltimosAntes), de, ate);
}
