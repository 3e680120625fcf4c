#include "reference/frmConsultaNac.h"
#include "core/windows/recusa.h"
#include <QKeyEvent>

bool frmConsultaNac::SelecionaNac(QWidget *dono, QString &codigo, QString &descricao)
{
    const auto j = nova<frmConsultaNac>();
    j->mostraModal(dono);
    codigo = j->m_codigo;
    descricao = j->m_descricao;
    return !codigo.isEmpty();
}

frmConsultaNac::frmConsultaNac() : clsJanela("frmConsultaNac", "Consulta Nacionalidade")
{
    cmdSelecionar->setText("&Selecionar");
    CmdCancelar->setText("&Cancelar");
    tmr->setSingleShot(true);
    tmr->setInterval(650);
    GridPesquisa->colunas({{"Código:", 700}, {"Descrição:", 3100}, {"Descrição Feminino:", 3100}});
    monta(coluna(
        {quadro("Pesquise pela descrição", coluna({txtPesq})), estica(GridPesquisa), botoes({cmdSelecionar, CmdCancelar})}));

    ao(txtPesq, [this] { tmr->start(); });
    ao(tmr, [this] { pesquisa(); });
    aoEnter(txtPesq, [this] { vaiParaGrade(); });
    ao(cmdSelecionar, [this] {
        vaiParaGrade();
        escolhe();
    });
    aoEscolher(GridPesquisa, [this] { escolhe(); });
    ao(CmdCancelar, [this] { descarrega(); });
}

void frmConsultaNac::aoCarregar() { tmr->start(); }

bool frmConsultaNac::aoTeclar(QKeyEvent *tecla)
{
    if (tecla->key() != Qt::Key_Down || !txtPesq->hasFocus()) return false;
    vaiParaGrade();
    return true;
}

void frmConsultaNac::pesquisa()
{
    tmr->stop();
    const QString texto = txtPesq->texto();
    const auto linhas =
        base.Executa("SELECT NAC_CO_NACIONALIDADE, NAC_DE_NACIONALIDADE, NAC_DE_NACIONALIDADE_F FROM LAV_NACIONALIDADE "
                     "WHERE NAC_DE_NACIONALIDADE LIKE ? ORDER BY NAC_DE_NACIONALIDADE COLLATE PT, NAC_CO_NACIONALIDADE",
                     {texto.trimmed().isEmpty() ? "%" : texto + '%'});
    if (linhas) GridPesquisa->dados(linhas);
}

void frmConsultaNac::vaiParaGrade()
{
    if (tmr->isActive()) pesquisa(); // else a fast clerk would pick from the rows of an earlier text
    if (GridPesquisa->linhas()) foca(GridPesquisa);
}

void frmConsultaNac::escolhe()
{
    m_codigo = GridPesquisa->valor(0);
    m_descricao = GridPesquisa->valor(1);
    if (!m_codigo.isEmpty()) return descarrega();
    avisaNoCampo("Selecione uma nacionalidade.", GridPesquisa);
}
