#include "declarations/frmConsultaAcumuladaDetalhe.h"
#include "core/condicao.h"
#include "fees_seals/clsSelos.h"
#include "platform/clsBaseRc.h"

static QString textoDoSelo(const clsRegistros::Linha &selo)
{
    constexpr int letrasDoSelo = 8; // a charge without a seal has a longer mark in its place
    if (selo["NU_LIVRO"] == clsSelos::livroDoProcesso) return "Hab.Proc.: " + selo["NU_TERMO"] + ' ' + selo["no_observacao"];
    const QString inicio = selo["NU_SELO"].size() == letrasDoSelo ? "Selo ....: " + selo["NU_SELO"] : "Registro Ativado .:";
    return inicio + " T.: " + selo["NU_TERMO"] + " L.: " + selo["NU_LIVRO"] + " F.:" + selo["NU_FOLHA"] + ' ' +
           selo["no_observacao"];
}

frmConsultaAcumuladaDetalhe::frmConsultaAcumuladaDetalhe(const dae::Linha &escolhida)
    : clsJanela("frmConsultaAcumuladaDetalhe", "Consulta Detalhada do DAE"), lancamentos(escolhida.lancamentos)
{
    constexpr int ateORecolher = 55;
    lblTitulo->setTextFormat(Qt::PlainText);
    lblTitulo->setText(escolhida.texto().left(ateORecolher));
    for (QWidget *colunas : QList<QWidget *>{lblTitulo, lstDetalhe}) colunas->setFont(QFont("Courier New", 10));
    lstDetalhe->linhas(14);
    lstDetalhe->setMinimumWidth(720);
    cmdExcluir->setText("&Excluir");
    cmdRetornar->setText("&Retornar");
    monta(coluna({lblTitulo, estica(lstDetalhe), botoes({cmdExcluir, cmdRetornar})}));

    ao(cmdExcluir, [this] { exclui(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmConsultaAcumuladaDetalhe::aoCarregar()
{
    QList<qint64> chaves;
    for (const dae::Lancamento &lancamento : lancamentos) chaves << lancamento.id;
    const Condicao destes = entreAsChaves("id_lancto", chaves);
    for (const auto &selo :
         clsBaseRc(Banco::FI).Executa("SELECT id_lancto, NU_SELO, NU_TERMO, NU_LIVRO, NU_FOLHA, no_observacao FROM SE_SELOS "
                                      "WHERE " +
                                          destes.sql + " ORDER BY id_lancto, rowid",
                                      destes.valores))
        lstDetalhe->acrescenta(textoDoSelo(selo), selo.valor("id_lancto").toLongLong());
}

void frmConsultaAcumuladaDetalhe::exclui()
{
    if (!lstDetalhe->marcado(lstDetalhe->indice())) return;
    const qint64 lancamento = lstDetalhe->dado().toLongLong();
    if (!pergunta("Exclui este lançamento do DAE?", Padrao::Nao) || !dae::retira(lancamento)) return;
    for (int i = lstDetalhe->count() - 1; i >= 0; --i)
        if (lstDetalhe->dado(i).toLongLong() == lancamento) lstDetalhe->remove(i);
}
