#include "marriage/banns/frmAgendaCA.h"
#include "core/Functions.h"
#include "core/campos.h"
#include "core/condicao.h"
#include "core/printing/listagem.h"
#include "core/printing/redacao.h"
#include "core/printing/rptPadrao.h"
#include "core/records/codigos.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "marriage/casamento.h"
#include "platform/clsBaseRc.h"

using Linha = clsRegistros::Linha;

static QDate dia(const Linha &c) { return c.valor("dt_casamento").toDate(); }
static QString hora(const Linha &c) { return campoDe(c, "ho_casamento").left(5); }

frmAgendaCA::frmAgendaCA() : clsJanela("frmAgendaCA", "Agenda de Casamentos")
{
    for (ctlData *data : {txtDtInicial, txtDtFinal}) data->semRegraDeSaida();
    cmbOpcao->acrescenta("(Todos)", "");
    cmbOpcao->acrescenta("Realizados", " AND nu_registro > 0");
    cmbOpcao->acrescenta("Não Realizados", " AND coalesce(nu_registro, 0) = 0");
    cmbOpcao->setTexto("Não Realizados");
    cmdLocalizar->setText("&Localizar");
    cmdImprimir->setText("Imprimir Agenda");
    cmdRetornar->setText("Retornar");
    TreeView1->setHeaderHidden(true);
    TreeView1->setUniformRowHeights(true);
    TreeView1->setFont(QFont("Courier New", 9));
    TreeView1->setMinimumSize(760, 380);
    MonthView1->setLocale(QLocale(QLocale::Portuguese, QLocale::Brazil));
    MonthView1->setVerticalHeaderFormat(QCalendarWidget::NoVerticalHeader);
    MonthView1->setSelectedDate(Estacao::hoje());
    MonthView1->setFocusPolicy(Qt::NoFocus);

    const auto lado = coluna({MonthView1, "Data máxima para Casamento:", linha({lblMaxData, lblSemanaMax, mola()}), mola()});
    monta(coluna({quadro("Resumo", linha({"Data do Casamento", txtDtInicial, "até", txtDtFinal, cmbOpcao, cmdLocalizar, mola()})),
                  estica(linha({estica(TreeView1), lado})), botoes({cmdImprimir, cmdRetornar})}));
    ao(cmdLocalizar, [this] {
        CarregaNos();
        foca(TreeView1->topLevelItemCount() ? static_cast<QWidget *>(TreeView1) : txtDtInicial);
    });
    ao(cmdImprimir, [this] { imprime(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmAgendaCA::abre(int dias, QWidget *dono)
{
    const auto j = nova<frmAgendaCA>();
    j->txtDtInicial->setData(Estacao::hoje());
    j->txtDtFinal->setData(Estacao::hoje().addDays(dias));
    j->CarregaNos();
    j->mostraModal(dono);
}

void frmAgendaCA::CarregaNos()
{
    TreeView1->clear();
    m_casamentos = {};
    const QDate maxima = Estacao::hoje().addDays(diasParaCasar);
    lblMaxData->setText(textoData(maxima));
    lblSemanaMax->setText(Functions::DiaSemana(maxima));
    m_inicio = txtDtInicial->data();
    m_fim = txtDtFinal->data();
    if (!periodoCerto(m_inicio, m_fim)) return;
    const Condicao periodo = noPeriodo("dt_casamento", m_inicio, m_fim);
    const QString sql = R"(
        SELECT nu_processo, dt_casamento, ho_casamento, no_noivo, no_noiva, coalesce(cd_local_casamento, -1) AS local
        FROM CASAMENTO
        WHERE cd_tipo_cas IS NOT ? AND %1 AND %2 %3
        ORDER BY date(dt_casamento), ho_casamento, nu_sequencia)";
    m_casamentos = clsBaseRc(Banco::CA).Executa(sql.arg(Onde::casamentoEmVigor, periodo.sql, cmbOpcao->dado().toString()),
                                                QVariantList{int(TipoCasamento::EditalDeFora)} + periodo.valores);
    montaArvore();
}

static QString cerimonia(const Linha &c)
{
    return numeroComZeros(c["nu_processo"], 6) + "  " + (hora(c).isEmpty() ? " :  " : hora(c)) + ' ' +
           locaisDeCerimonia.value(c.valor("local").toInt()).leftJustified(10) + ' ' + c["no_noivo"] + " E " + c["no_noiva"];
}

void frmAgendaCA::montaArvore()
{
    QMap<QDate, QStringList> dias;
    for (const Linha &c : m_casamentos) dias[dia(c)] << cerimonia(c);
    for (const auto &[data, cerimonias] : dias.asKeyValueRange()) {
        const QString quantas = comZeros(cerimonias.size(), 2);
        auto *ramo = new QTreeWidgetItem(TreeView1, {textoData(data) + '-' + Functions::DiaSemana(data) + " (" + quantas + ')'});
        ramo->setIcon(0, icone("pasta"));
        for (const QString &texto : cerimonias) {
            auto *item = new QTreeWidgetItem(ramo, {texto});
            item->setIcon(0, icone("retrato"));
        }
    }
}

void frmAgendaCA::imprime() const
{
    if (!m_casamentos.RecordCount()) return;
    clsRegistros linhas = clsRegistros::novo({"LINHA"});
    QDate anterior;
    for (const Linha &c : m_casamentos) {
        if (dia(c) != anterior) {
            if (anterior.isValid()) linhas.acrescenta({"  "});
            linhas.acrescenta({QString("** " + textoData(dia(c)) + " **")});
        }
        anterior = dia(c);
        linhas.acrescenta({QString("    " + numeroComZeros(c["nu_processo"], 6) + ' ' + hora(c) + ' ' +
                                   c["no_noivo"].leftJustified(40, ' ', true) + " e " + c["no_noiva"])});
    }
    rptPadrao relatorio("Agenda de Casamentos");
    relatorio["lblCartorio"].texto = QStringList{Config.NoCartorio.trimmed(), Config.NoComplemento.trimmed(),
                                                 Config.NoCidade.trimmed(), Config.NoEstado.trimmed()}
                                         .join(' ');
    relatorio["lblParametros"].texto = "Período de " + textoData(m_inicio) + " até " + textoData(m_fim);
    relatorio["lblCabeca"].texto = "    Proc.  Horas Noivo                                      Noiva";
    relatorio.dados(linhas);
    relatorio.mostraModal();
}
