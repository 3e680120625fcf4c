#include "fees_seals/frmConsultaEstoque.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/printing/clsListagem.h"
#include "core/printing/listagem.h"
#include "core/serventia.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "core/windows/recusa.h"
#include "declarations/frmConsultaAcumulada.h"
#include "fees_seals/selo.h"

namespace {
struct rptEstoqueSelos : clsListagem {
    rptEstoqueSelos() : clsListagem("Estoque de selos", {"lblNomeCartorio"}, true)
    {
        detalhe.letra("Courier New", 8.25).campo("xCAMPO");
    }
};
} // namespace

frmConsultaEstoque::frmConsultaEstoque() : clsJanela("frmConsultaEstoque", "Estoque de selos")
{
    optData->setText("Data de ativação");
    for (ctlData *data : {mskDtInicial, mskDtFinal}) data->semRegraDeSaida();
    for (ctlLista *lista : {lstEstoque, lstResumo, lstImprimeDAE}) lista->setFont(QFont("Courier New", 9));
    lstEstoque->linhas(14);
    lstEstoque->setMinimumWidth(760);
    for (ctlCombo *filtro : {cmbTipoLote, cmbSituacao}) { // the summary always takes every lot
        filtro->acrescenta("Todos");
        filtro->setIndice(0);
        filtro->setEnabled(false);
    }
    Command3->setText("&Processar");
    cmdImprimir->setText("&Imprimir");
    cmdImprimir->setEnabled(false);
    Command1->setText("&Retornar");
    const bool comDAE = Serventia::resumeDAE();
    lstImprimeDAE->setVisible(comDAE);
    monta(coluna({quadro("Resumo dos Atos por período",
                         coluna({linha({optData, "de", mskDtInicial, "até", mskDtFinal, mola()}),
                                 comDAE ? linha({estica(lstResumo), lstImprimeDAE}) : linha({estica(lstResumo)}), bar2})),
                  estica(quadro("Resumo do Lote", coluna({linha({"Mostrar os Lotes", cmbTipoLote, cmbSituacao, mola()}),
                                                          estica(lstEstoque), bar1}))),
                  botoes({Command3, cmdImprimir, Command1})}));

    ao(Command3, [this] { processa(); });
    ao(cmdImprimir, [this] { imprime(); });
    ao(Command1, [this] { descarrega(); });
}

void frmConsultaEstoque::processa()
{
    if (!pergunta("Inicia processo de leitura do Estoque de Selos?")) return;
    const clsRegistros lotes = base.Executa(
        "SELECT l.*, coalesce(s.usados, 0) AS usados, coalesce(s.livres, 0) AS livres FROM SE_LOTES l LEFT JOIN "
        "(SELECT CD_LOTE, trim(ANO_CAD) AS ano, sum(CD_SITUACAO NOT IN (?1, ?2)) AS usados, sum(CD_SITUACAO = ?1) AS livres "
        "FROM SE_SELOS GROUP BY 1, 2) s ON s.CD_LOTE = l.cd_lote AND s.ano IS trim(l.ano_cad) ORDER BY l.rowid",
        {seloLivre, seloCancelado});
    if (!lotes) return;
    if (!lotes.RecordCount()) return mensagem("Nenhum lote cadastrado!!", Icone::Critico);
    cmdImprimir->setEnabled(true);
    for (ctlLista *lista : {lstEstoque, lstResumo, lstImprimeDAE}) lista->limpa();
    resumeLotes(lotes);
    if (optData->isChecked() && !resumeAtos()) return;
    if (Serventia::resumeDAE()) resumeDAE();
}

void frmConsultaEstoque::resumeLotes(const clsRegistros &lotes)
{
    static const QMap<TipoSelo, QString> tipos{{TipoSelo::Padrao, "Tipo: PADRÃO"},
                                               {TipoSelo::Isento, "Tipo: ISENTO"},
                                               {TipoSelo::Arquivamento, "Tipo: ARQUIV"},
                                               {TipoSelo::Digital, "Tipo: DIGITAL: "}};
    const auto cinco = [](int numero) { return comZeros(numero, 5); };
    bar1->setRange(0, lotes.RecordCount());
    for (const auto &lote : lotes) {
        const int inicial = lote.valor("selo_inicial").toInt(), final = lote.valor("selo_final").toInt();
        const int total = final - inicial + 1;
        const auto parte = [&](const char *coluna) {
            const int selos = lote.valor(coluna).toInt();
            return cinco(selos) + "   " + formataNumero(total ? selos * 100. / total : 0, 2, false) + '%';
        };
        lstEstoque->acrescenta(
            "LOTE :" + lote["cd_lote"] + ' ' + tipos.value(TipoSelo(lote.valor("cd_tipo").toInt()), "Tipo:       ") +
            " Dt.Cad.:" + lote["dt_cad"] + " Série:" + lote["cd_ccl"] + " Inicial:" + cinco(inicial) + " Final:" + cinco(final));
        lstEstoque->acrescenta("     Total de Selos: " + cinco(total));
        lstEstoque->acrescenta("     Usados .......: " + parte("usados"));
        lstEstoque->acrescenta("     Restante .....: " + parte("livres"));
        bar1->setValue(lote.n + 1);
    }
    bar1->reset();
}

bool frmConsultaEstoque::resumeAtos()
{
    const QDate inicio = mskDtInicial->data(), fim = mskDtFinal->data();
    if (!inicio.isValid() || !fim.isValid()) return recusa("Datas incorretas!", inicio.isValid() ? mskDtFinal : mskDtInicial);
    const clsRegistros atos = base.Executa(
        "SELECT s.quantos, trim(coalesce(a.no_descricao, '')) AS ato FROM (SELECT CD_ATO, count(*) AS quantos FROM SE_SELOS "
        "WHERE DT_LANCTO >= ? AND DT_LANCTO < ? GROUP BY CD_ATO) s LEFT JOIN SE_ATOS a ON a.cd_ato = s.CD_ATO ORDER BY s.CD_ATO",
        {inicio, fim.addDays(1)});
    if (!atos) return false;
    lstResumo->acrescenta(atos.RecordCount() ? "         ** Detalhes dos Atos" : "         ** Nenhum ato para este período");
    bar2->setRange(0, std::max(atos.RecordCount(), 1)); // 0 would show it as busy
    for (const auto &ato : atos) {
        lstResumo->acrescenta(QString(12, ' ') + clsRotinas::StrZero(ato["quantos"], 4) + ' ' +
                              (ato["ato"].isEmpty() ? "Ato não encontrado!!" : ato["ato"]));
        bar2->setValue(ato.n + 1);
    }
    bar2->reset();
    return true;
}

void frmConsultaEstoque::resumeDAE()
{
    if (mskDtInicial->vazio() || mskDtFinal->vazio()) return;
    if (!frmConsultaAcumulada::resume(mskDtInicial->data(), mskDtFinal->data())) return;
    const clsRegistros atos =
        base.Executa("SELECT COD_ATO, sum(QTDE_ATO) AS quantos, sum(VALOR_ATO) AS valor FROM IMPRIME_DAE GROUP BY COD_ATO");
    if (atos.RecordCount()) lstImprimeDAE->acrescenta("QTD COD       VALOR");
    for (const auto &ato : atos)
        lstImprimeDAE->acrescenta(clsRotinas::StrZero(ato["quantos"], 3) + ' ' + ato["COD_ATO"] + ' ' +
                                  emColuna(ato.valor("valor").toDouble(), 8));
}

void frmConsultaEstoque::imprime()
{
    const QString regua(135, '=');
    QStringList linhas{regua, "  * * * E S T O Q U E   D E   S E L O S * * *", " "};
    const auto junta = [&](const ctlLista *lista) {
        for (int i = 0; i < lista->count(); ++i) linhas << lista->texto(i);
    };
    junta(lstEstoque);
    linhas << " "
           << " ";
    junta(lstResumo);
    if (lstImprimeDAE->count()) linhas << "  * DAE *";
    junta(lstImprimeDAE);
    linhas << regua;

    clsRegistros texto = clsRegistros::novo({"xCAMPO"});
    for (const QString &linha : linhas) texto.acrescenta({linha});
    rptEstoqueSelos relatorio;
    relatorio["lblNomeCartorio"].texto = Config.NoCartorio.trimmed();
    relatorio.dados(texto);
    relatorio.mostraModal();
}
