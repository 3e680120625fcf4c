#include "communications/clsJanelaComunicCRC.h"

clsJanelaComunicCRC::clsJanelaComunicCRC(const char *nome, const QString &legenda, const QString &periodo,
                                         const QList<Gera> &arquivos)
    : clsJanela(nome, legenda)
{
    mskDtInicial->semRegraDeSaida();
    mskDtFinal->semRegraDeSaida();
    cmdExportar->setText("&Exportar");
    cmdRetornar->setText("&Retornar");
    monta(coluna({quadro(periodo, ficha({{"Data Inicial:", mskDtInicial}, {"Data Final:", mskDtFinal}}, 2)),
                  botoes({cmdExportar, cmdRetornar})}));
    ao(cmdExportar, [=, this] {
        if (!pergunta("Confirma geração do arquivo?") || !ValidaDatas()) return;
        for (const Gera gera : arquivos) gera(mskDtInicial->data(), mskDtFinal->data());
    });
    ao(cmdRetornar, [this] { descarrega(); });
}

bool clsJanelaComunicCRC::ValidaDatas() const
{
    const QDate inicio = mskDtInicial->data(), fim = mskDtFinal->data();
    if (mskDtInicial->vazio() || mskDtFinal->vazio())
        mensagem("Erro: Campos de data vazios!", Icone::Nenhum);
    else if (!inicio.isValid() || !fim.isValid())
        mensagem("Erro: Campos de data com formato inválido!", Icone::Nenhum);
    else if (inicio > fim)
        mensagem("Erro: Data inicial maior que a data final!", Icone::Nenhum);
    else
        return true;
    foca(mskDtInicial);
    return false;
}
