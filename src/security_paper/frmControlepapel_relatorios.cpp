#include "core/windows/frmCalendario.h"
#include "core/windows/recusa.h"
#include "security_paper/certuni.h"
#include "security_paper/frmControlepapel.h"
#include "security_paper/relatorios.h"
#include <QScopeGuard>

using namespace PapelSeguranca;

QLayout *frmControlepapel::montaData(ctlData *data, QPushButton *calendario)
{
    data->semRegraDeSaida();
    calendario->setText("...");
    ligaCalendario(this, calendario, data);
    return linha({data, calendario});
}

bool frmControlepapel::conferePeriodo(ctlData *de, ctlData *ate)
{
    if (!de->data().isValid() || !ate->data().isValid()) return recusa("Período inválido!", de);
    return de->data() <= ate->data() || recusa("Data inicial maior que data final!", de);
}

QLayout *frmControlepapel::montaRelatorios()
{
    legenda({{optUtilizados, "Utilizados"}, {optPerdas, "Perdas"}, {optConsumo, "Consumo Geral"}, {cmdImprimir, "&Imprimir"}});
    optUtilizados->setChecked(true);
    destaca(cmdImprimir);
    ao(cmdImprimir, [this] { imprime(); });
    QLayout *periodo =
        linha({"Dt. Movimento: de", montaData(mskDtIni, cmdDtInicial), "Até", montaData(mskDtFim, cmdDtfinal), mola()});
    return coluna({quadro("Relatórios dos Papéis de Segurança",
                          coluna({quadro("Período:", periodo),
                                  quadro("Tipo de lançamento:", linha({optUtilizados, optPerdas, optConsumo, mola()}))})),
                   mola(), botoes({cmdImprimir, cmdFechar})});
}

void frmControlepapel::imprime()
{
    if (!conferePeriodo(mskDtIni, mskDtFim)) return;
    if (optConsumo->isChecked()) return MostraRelatorioConsumoPapel(mskDtIni->data(), mskDtFim->data());
    MostraRelatorioPapelSeguranca(optUtilizados->isChecked() ? Uso : Perda, mskDtIni->data(), mskDtFim->data());
}

QLayout *frmControlepapel::montaExportacao()
{
    legenda({{Option1, "Primeiro envio (nunca enviei / não sei quando começei a usar"},
             {optGeraAtualizacao, "Gerar arquivo XML  - Casa da Moeda"},
             {optGerarBaseP, "Gerar TXT"},
             {cmdExportar, "&Exportar"}});
    optGerarBaseP->setToolTip("Se for a primeira vez que esta enviando os dados, execute essa opção.");
    optGeraAtualizacao->setChecked(true);
    for (QRadioButton *formato : {optGeraAtualizacao, optGerarBaseP}) formato->setEnabled(false);
    destaca(cmdExportar);
    ao(cmdExportar, [this] {
        if (Option1->isChecked() || conferePeriodo(mskDtExportIncial, mskDtExportFinal)) sbGeraExportacao();
    });
    QLayout *periodo = linha({"Dt. Exportação: de", montaData(mskDtExportIncial, cmdExportInicial), "até",
                              montaData(mskDtExportFinal, cmdExportFinal), mola()});
    for (QPushButton *calendario : {cmdExportInicial, cmdExportFinal}) calendario->setToolTip("Data inicial");
    return coluna({quadro("Exportação de Dados",
                          coluna({quadro("Período:", periodo), Option1, linha({optGeraAtualizacao, optGerarBaseP, mola()})})),
                   lblAguarde, ProgressBar1, lblMensagem, mola(), botoes({cmdExportar, cmdRetornaExportacao})});
}

void frmControlepapel::sbGeraExportacao()
{
    const auto repousa = qScopeGuard([this] {
        lblAguarde->clear();
        lblMensagem->clear();
        ProgressBar1->hide();
    });
    lblAguarde->setText("Aguarde... Processando Informações.");
    cedeVez();
    const clsRegistros movimentos =
        Option1->isChecked() ? Certuni::movimentos() : Certuni::movimentos(mskDtExportIncial->data(), mskDtExportFinal->data());
    if (!movimentos) return;
    const int quantos = movimentos.RecordCount();
    if (!quantos) return mensagem("Nenhum registro encontrado!");
    if (quantos > Certuni::porArquivo)
        mensagem("ATENÇÃO: Foram  encontrados  mais de 500 registros, para o envio.\r\n"
                 "Devido normas técnicas da Casa da Moeda serão gerados mais de um arquivo no diretório CERTUNI");
    lblAguarde->setText("Exportando informações do controle de papel!");
    ProgressBar1->setRange(0, quantos);
    ProgressBar1->setValue(0);
    ProgressBar1->show();
    cedeVez();
    if (const Ampulheta ampulheta; !Certuni::exporta(movimentos, [this](int feitos) { ProgressBar1->setValue(feitos); })) return;
    lblAguarde->clear();
    lblMensagem->setText("Exportação Concluída com Sucesso");
    mensagem(QString("Foram gerados %1 registros no diretório (%2)!").arg(quantos).arg(Certuni::pasta()));
}
