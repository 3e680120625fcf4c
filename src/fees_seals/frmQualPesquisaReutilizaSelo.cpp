#include "fees_seals/frmQualPesquisaReutilizaSelo.h"

QString frmQualPesquisaReutilizaSelo::TipoDoAto(QWidget *dono)
{
    const auto j = nova<frmQualPesquisaReutilizaSelo>();
    j->mostraModal(dono);
    return j->FLAG_TIPO_ATO;
}

frmQualPesquisaReutilizaSelo::frmQualPesquisaReutilizaSelo()
    : clsEscolha("frmQualPesquisaReutilizaSelo", "Selecione o tipo de registro para a reutilização do Selo")
{
    cmdOutros->setText("&OUTROS");
    cmdRecFirma->setText("&REC. FIRMA");
    cmdAutenticacao->setText("&AUTENTICAÇÃO");
    monta(linha({estica(quadro("REGISTRO CIVIL", opcoes({{cmdNascimento, "&NASCIMENTO", "frmPesquisa", "RUTSELO"},
                                                         {cmdCasamento, "&CASAMENTO", "frmPesquisaCasamento", "RUTSELO"},
                                                         {cmdObito, "Ó&BITO", "frmPesquisaObito", "RUTSELO"}}))),
                 estica(quadro("NOTAS", coluna({cmdOutros, cmdRecFirma, cmdAutenticacao})))}));
    setMinimumWidth(480); // the title asks the question
    for (QPushButton *etiqueta : {cmdRecFirma, cmdAutenticacao}) faltaAinda(etiqueta, "signature_cards");
    ao(cmdOutros, [this] {
        FLAG_TIPO_ATO = "TN";
        descarrega();
    });
}
