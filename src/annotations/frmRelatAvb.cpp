#include "annotations/frmRelatAvb.h"
#include "annotations/listagem.h"
#include "core/Functions.h"
#include "core/printing/clsListagem.h"
#include "core/printing/listagem.h"
#include "core/windows/recusa.h"
#include "platform/clsBaseRc.h"

using Functions::Valor;

namespace {
struct rptRelatAvb : clsListagem {
    rptRelatAvb() : clsListagem("Relatório de Averbações", {"lblTitulo", "lblCartorio", "lblDatPes"}, true)
    {
        (*this)["lblTitulo"].texto = "Relatório de Averbações";
        (*this)["lblCartorio"].texto = registroCivilDe();
        constexpr int letra = 96; // width of a character of Courier New at 8 points
        cabecalho.letra("Courier New", 8);
        detalhe.letra("Courier New", 8);
        colunas({{"Dt. Avb", "dt_avb", 13 * letra},
                 {"Nome Pessoa / Nome dos Noivos", "nomes", 60 * letra},
                 {"Termo    Livro    Folha", "Termo", 9 * letra},
                 {"", "livro", 11 * letra},
                 {"", "folha", 9 * letra},
                 {"Nome Averbação", "nome_avb", 44 * letra},
                 {"Termo   Caixa", "termo_avb", 8 * letra},
                 {"", "caixa_avb", 8 * letra}});
        detalhe.linha({{"Texto:", "texto"}}).regua();
    }
};
} // namespace

frmRelatAvb::frmRelatAvb() : clsJanela("frmRelatAvb", "Relatório de Averbações")
{
    optDtAvb->setText("&Dt Averbação");
    optCaixa->setText("&Caixa");
    cmdImprimir->setText("&Imprimir");
    cmdRetornar->setText("&Retornar");
    for (ctlData *data : {mskDtAvbInicial, mskDtAvbFinal}) data->semRegraDeSaida();
    for (ctlTexto *caixa : {txtNuCaixaIni, txtNuCaixaFinal}) caixa->largura(8);
    monta(coluna({linha({coluna({optDtAvb, optCaixa}), estica(coluna({linha({mskDtAvbInicial, "Até", mskDtAvbFinal, mola()}),
                                                                      linha({txtNuCaixaIni, "Até", txtNuCaixaFinal, mola()})}))}),
                  ProgressBar1, botoes({cmdImprimir, cmdRetornar})}));
    optDtAvb->setChecked(true);
    escolheModo();
    for (QRadioButton *modo : {optDtAvb, optCaixa}) ao(modo, [this] { escolheModo(); });
    ao(cmdImprimir, [this] { imprime(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmRelatAvb::escolheModo()
{
    const bool porData = optDtAvb->isChecked();
    for (ctlData *data : {mskDtAvbInicial, mskDtAvbFinal}) data->setEnabled(porData);
    for (ctlTexto *caixa : {txtNuCaixaIni, txtNuCaixaFinal}) caixa->setEnabled(!porData);
    foca(porData ? static_cast<QWidget *>(mskDtAvbInicial) : txtNuCaixaIni);
}

bool frmRelatAvb::datasCertas()
{
    if (mskDtAvbInicial->vazio()) return recusa("Digite a data inicial.", mskDtAvbInicial, Icone::Informacao);
    if (mskDtAvbFinal->vazio()) return recusa("Digite a data final.", mskDtAvbFinal, Icone::Informacao);
    for (ctlData *data : {mskDtAvbInicial, mskDtAvbFinal})
        if (!data->data().isValid()) return recusa("Datas incorretas!!", data, Icone::Informacao);
    return mskDtAvbInicial->data() <= mskDtAvbFinal->data() ||
           recusa("A data final não pode ser menor que a data inicial.", mskDtAvbFinal, Icone::Informacao);
}

bool frmRelatAvb::caixasCertas()
{
    if (txtNuCaixaIni->texto().trimmed().isEmpty())
        return recusa("Digite o Número de Caixa inicial.", txtNuCaixaIni, Icone::Informacao);
    if (txtNuCaixaFinal->texto().trimmed().isEmpty())
        return recusa("Digite o Número de Caixa final.", txtNuCaixaFinal, Icone::Informacao);
    return Valor(txtNuCaixaIni->texto()) <= Valor(txtNuCaixaFinal->texto()) ||
           recusa("O número de caixa final não pode ser menor que o inicial.", txtNuCaixaFinal, Icone::Informacao);
}

void frmRelatAvb::imprime()
{
    const bool porData = optDtAvb->isChecked();
    if (!(porData ? datasCertas() : caixasCertas())) return;
    const QDate inicio = mskDtAvbInicial->data(), fim = mskDtAvbFinal->data();
    const qint64 primeira = Valor(txtNuCaixaIni->texto()), ultima = Valor(txtNuCaixaFinal->texto());
    const int linhas =
        listaAverbacoes(porData ? FiltroAverbacoes::porDatas(inicio, fim) : FiltroAverbacoes::porCaixas(primeira, ultima));
    if (!linhas) return;
    ProgressBar1->setMaximum(linhas);
    ProgressBar1->setValue(linhas);

    rptRelatAvb relatorio;
    relatorio["lblDatPes"].texto = porData ? QString("Averbações entre as datas %1 e %2").arg(textoData(inicio), textoData(fim))
                                           : QString("Averbações entre as caixas %1 e %2").arg(primeira).arg(ultima);
    relatorio.dados(clsBaseRc(Banco::TMP)
                        .Executa("SELECT *, NOME_PESSOA || NOME_NOIVO || iif(NOME_NOIVA = '', '', ' e ' || NOME_NOIVA) AS nomes "
                                 "FROM TMP_AVB ORDER BY ID_SEQ"));
    relatorio.mostraModal();
}
