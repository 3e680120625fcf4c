#include "core/textos.h"
#include "fees_seals/frmConsultaSelos.h"
#include "fees_seals/manutencaoSelos.h"
#include <QApplication>

QList<Selo> frmConsultaSelos::encontrados(std::initializer_list<SituacaoSelo> situacoes) const
{
    QList<Selo> selos;
    for (const auto &linha : DataGrid1->registros()) // a period also lists charges without a seal: they have no lot
        if (linha.valor("CD_LOTE").toLongLong() && std::ranges::count(situacoes, linha["CD_SITUACAO"].toInt()))
            selos << selo(linha);
    return selos;
}

void frmConsultaSelos::cancela()
{
    if (!DataGrid1->registros().RecordCount() ||
        !pergunta("Confirma o cancelamento de " + txtEncontrados->texto() + " selo(s)?", Padrao::Nao) ||
        !pergunta("Tem Certeza que deseja cancelar este(s) selo(s)!!", Padrao::Nao))
        return;
    const QString motivo = digita("Digite o motivo do cancelamento:", "Cancelamento de Selos").trimmed();
    QApplication::beep();
    if (motivo.isEmpty()) return mensagem("Não é possivel cancelar os selos sem digitar o motivo!", Icone::Critico);
    const bool feito = cancelaSelos(encontrados({seloLivre, seloUsado, seloEstornado}), motivo);
    pesquisa();
    if (feito) mensagem("Selo(s) cancelado(s)!!");
}

/// Only the last seals in use become free again.
void frmConsultaSelos::estorna()
{
    const QList<Selo> selos = encontrados({seloLivre, seloUsado, seloCancelado, seloEstornado});
    if (selos.isEmpty() || !pergunta("Confirma o estorno de " + txtEncontrados->texto() + " selo(s)", Padrao::Nao)) return;
    const Selo &ultimo = selos.last();
    const QString seguinte = ultimo.numero.left(3) + comZeros(ultimo.numero.mid(3).toInt() + 1, 5);
    // The plus keeps SQLite from reading the seals of a whole year.
    if (base.Executa("SELECT 1 FROM SE_SELOS WHERE NU_SELO = ? AND +ANO_CAD = ? AND CD_SITUACAO = ?",
                     {seguinte, ultimo.ano, seloUsado})
            .RecordCount()) {
        QApplication::beep();
        return mensagem("Já foi usado mais SELOS! Não é possivel estornar", Icone::Critico);
    }
    estornaSelos(encontrados({seloUsado, seloCancelado, seloEstornado}), seloLivre);
    pesquisa();
}

void frmConsultaSelos::exclui()
{
    const QList<Selo> selos = encontrados({seloLivre, seloUsado, seloCancelado, seloEstornado});
    if (selos.isEmpty() || !pergunta("Exclui o(s) " + QString::number(selos.size()) + "  Selos?", Padrao::Nao) ||
        !pergunta("O sistema irá excluir definitivamente o(s) selo(s) do Banco de Dados. Confirma?", Padrao::Nao))
        return;
    excluiSelos(selos);
    pesquisa();
}
