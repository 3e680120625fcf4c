#pragma once
#include "platform/clsJanela.h"
#include <QProgressBar>

class FrmExportaDadosIndice : public clsJanela {
public:
    FrmExportaDadosIndice();
    CONTROLES(QRadioButton, optGerarBaseP, optGeraAtualizacao)
    CONTROLES(QLabel, lblUltimaExportacao, lblAguarde, lblMensagem)
    CONTROLES(QProgressBar, ProgressBar1)
    CONTROLES(QPushButton, cmdExportar, cmdRetornar)

protected:
    void aoCarregar() override { mostraUltimaExportacao(); }
    void aoDescarregar(bool &cancela) override { cancela = !habilitado(cmdRetornar); }

private:
    void mostraUltimaExportacao();
    std::optional<int> geraArquivos();
    void exporta();
};
