#include "startup/frmAuditoria.h"
#include "core/clsRotinas.h"
#include "core/printing/frmImpressora.h"
#include "core/sessao.h"
#include "core/windows/recusa.h"
#include "platform/clsBaseRc.h"
#include "platform/clsImpressora.h"

static const QString dataHora = "dd/MM/yyyy HH:mm:ss", todos = "(Todos)";

frmAuditoria::frmAuditoria() : clsJanela("frmAuditoria", "Log de Ações - Sistema de Auditoria")
{
    for (ctlMascara *data : {mskDt1, mskDt2}) data->setMascara("##/##/#### ##:##:##");
    optNa->setText("Nascimento");
    optCa->setText("Casamento");
    optOb->setText("Óbito");
    optSI->setText("Sistema");
    optComputador->setText("Computador");
    optUsuario->setText("Usuário");
    txtNome->setText(todos);
    txtNome->largura(20);
    cmdLocalizar->setText("&Localizar");
    cmdImprimir->setText("&Imprimir");
    cmdRetornar->setText("&Retornar");
    cmdImprimir->setEnabled(false); // until there is something to print
    GridLog->colunas({{"N.Reg", 900},
                      {"Descrição do Evento", 5500},
                      {"Data/Hora Evento", 2200, dataHora},
                      {"Micro", 1700},
                      {"Usuário", 1700}});
    monta(coluna({linha({quadro("Data e Hora da Ação", ficha({{"Inicial", mskDt1}, {"Final", mskDt2}})),
                         quadro("Módulos", linha({coluna({optNa, optOb}), coluna({optCa, optSI})})),
                         estica(quadro("Classificado por:", coluna({linha({optComputador, optUsuario, mola()}),
                                                                    ficha({{"Nome:", estica(txtNome)}})})))}),
                  estica(GridLog), botoes({cmdLocalizar, cmdImprimir, cmdRetornar})}));
    optNa->setChecked(true);
    optUsuario->setChecked(true);

    aoSair(txtNome, [this] {
        if (txtNome->texto().trimmed().isEmpty()) txtNome->setText(todos);
    });
    ao(cmdLocalizar, [this] { localiza(); });
    ao(cmdImprimir, [this] { imprime(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmAuditoria::localiza()
{
    const QDateTime inicio = QDateTime::fromString(mskDt1->texto(), dataHora),
                    fim = QDateTime::fromString(mskDt2->texto(), dataHora);
    if (!inicio.isValid() || !fim.isValid()) return avisaNoCampo("Datas incorretas!", mskDt1);
    const struct {
        QRadioButton *opcao;
        Banco banco;
        const char *tabela;
    } modulos[] = {{optNa, Banco::NA, "NA_LOG"},
                   {optCa, Banco::CA, "CA_LOG"},
                   {optOb, Banco::OB, "OB_LOG"},
                   {optSI, Banco::RC, "SISTEMA_LOG"}};
    const auto &modulo =
        *std::find_if(std::begin(modulos), std::end(modulos), [](const auto &m) { return m.opcao->isChecked(); });
    clsBaseRc base(modulo.banco);

    const QString quem = optComputador->isChecked() ? "no_micro" : "no_usuario", nome = txtNome->texto().trimmed();
    const clsRegistros linhas = base.Executa(
        QString("SELECT cd_registro, no_movim, dh_movim, no_micro, no_usuario FROM %1 WHERE dh_movim BETWEEN ? AND ? "
                "AND (%2 = ?3 COLLATE PT OR ?3 = ?4) ORDER BY dh_movim, %2 COLLATE PT")
            .arg(modulo.tabela, quem),
        {inicio, fim, nome, todos});
    if (!linhas) return;
    GridLog->dados(linhas);
    cmdImprimir->setEnabled(true);
    m_cabecalho = {QString("    Data/Hora do(s) Evento(s) : %1 até %2").arg(mskDt1->texto(), mskDt2->texto()),
                   QString("    Módulo de %1. Classificado por %2: %3")
                       .arg(modulo.opcao->text(), (optComputador->isChecked() ? optComputador : optUsuario)->text(), nome)};
}

void frmAuditoria::imprime()
{
    if (!escolheImpressora(this)) return;
    static const QString regua =
        "    +------+--------------------------------------------------+-------------------+----------+----------+";
    const auto coluna = [](const QString &texto, int largura) { return texto.left(largura).leftJustified(largura) + '|'; };

    Impressora.encolhe = true; // a line has 105 columns
    for (const QString &linha :
         QStringList{"    " + Config.NoCartorio, "    Sistema Vessora - Módulo de Auditoria"} + m_cabecalho +
             QStringList{
                 regua,
                 "    |N.Reg | D E S C R I Ç Ã O   D O   E V E N T O            | Data/Hora Evento  | Micro    | Usuário  |",
                 regua})
        Impressora.imprime(linha);
    for (const auto &r : GridLog->registros())
        Impressora.imprime("    |" + clsRotinas::StrZero(r["cd_registro"], 6) + '|' + r["no_movim"].leftJustified(50) + '|' +
                           r.valor("dh_movim").toDateTime().toString(dataHora) + '|' + coluna(r["no_micro"], 10) +
                           coluna(r["no_usuario"], 10));
    Impressora.imprime("    |" + QString(99, ' ') + '|');
    Impressora.imprime("    +=============================================>> Vessora - Automação de Cartórios do Registro Civil");
    Impressora.encerra();
}
