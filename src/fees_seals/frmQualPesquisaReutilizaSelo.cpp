#include "fees_seals/frmQualPesquisaReutilizaSelo.h"

QString frmQualPesquisaReutilizaSelo::TipoDoAto(QWidget *dono)
{
    const auto j = nova<frmQualPesquisaReutilizaSelo>();
    j->mostraModal(dono);
    return j->FLAG_TIPO_ATO;
}

frmQualPesquisaReutilizaSelo::frmQualPesquisaReutilizaSelo()
    : clsJanela("frmQualPesquisaReutilizaSelo", "Selecione o tipo de registro para a reutilização do Selo")
{
    cmdNascimento->setText("&NASCIMENTO");
    cmdCasamento->setText("&CASAMENTO");
    cmdObito->setText("Ó&BITO");
    cmdOutros->setText("&OUTROS");
    cmdRecFirma->setText("&REC. FIRMA");
    cmdAutenticacao->setText("&AUTENTICAÇÃO");
    setMinimumWidth(480); // the title asks the question
    monta(linha({estica(quadro("REGISTRO CIVIL", coluna({cmdNascimento, cmdCasamento, cmdObito}))),
                 estica(quadro("NOTAS", coluna({cmdOutros, cmdRecFirma, cmdAutenticacao})))}));
    for (QPushButton *registro : {cmdNascimento, cmdCasamento, cmdObito}) faltaAinda(registro, "search");
    for (QPushButton *etiqueta : {cmdRecFirma, cmdAutenticacao}) faltaAinda(etiqueta, "signature_cards");
    ao(cmdOutros, [this] {
        FLAG_TIPO_ATO = "TN";
        descarrega();
    });
}
