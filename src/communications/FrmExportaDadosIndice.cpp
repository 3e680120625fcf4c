#include "communications/FrmExportaDadosIndice.h"
#include "communications/indice.h"
#include <QScopeGuard>

FrmExportaDadosIndice::FrmExportaDadosIndice() : clsJanela("FrmExportaDadosIndice", "Exportação de Índice")
{
    optGerarBaseP->setText("Gerar 1º Base de Dados do índice");
    optGeraAtualizacao->setText("Gerar somente atualização da base de dados");
    optGeraAtualizacao->setChecked(true);
    cmdExportar->setText("&Exportar Dados");
    cmdRetornar->setText("&Retornar");
    monta(coluna({optGerarBaseP, optGeraAtualizacao, lblUltimaExportacao, linha({lblAguarde, estica(lblMensagem)}), ProgressBar1,
                  botoes({cmdExportar, cmdRetornar})}));
    foca(optGeraAtualizacao);
    ao(cmdExportar, [this] { exporta(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void FrmExportaDadosIndice::mostraUltimaExportacao()
{
    const QDate dia = IndiceWeb::ultimaExportacao();
    if (dia.isValid()) lblUltimaExportacao->setText("Data última exportação: " + textoData(dia));
}

std::optional<int> FrmExportaDadosIndice::geraArquivos()
{
    cmdRetornar->setEnabled(false);
    lblMensagem->clear();
    lblAguarde->setText("Aguarde... Processando Informações.");
    const auto volta = qScopeGuard([this] {
        cmdRetornar->setEnabled(true);
        lblAguarde->clear();
        lblMensagem->clear();
        ProgressBar1->reset();
    });
    cedeVez();
    const auto alcance = optGerarBaseP->isChecked() ? IndiceWeb::Alcance::Tudo : IndiceWeb::Alcance::Novos;
    return IndiceWeb::sbGeraIndice(alcance, [this](const QString &livro, int porCento) {
        lblAguarde->clear();
        lblMensagem->setText("Exportando Banco de Dados de " + livro + " !");
        ProgressBar1->setValue(porCento);
        cedeVez();
    });
}

void FrmExportaDadosIndice::exporta()
{
    if (!geraArquivos().value_or(0)) return;
    mostraUltimaExportacao();
    lblMensagem->setText("Exportação Concluída com Sucesso ");
    foca(cmdRetornar); // one Enter too many would export again
    mensagem("Arquivo(s) gravado em " + IndiceWeb::pasta());
}
