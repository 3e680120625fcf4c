#include "reference/frmConsultaTabela.h"
#include "core/windows/recusa.h"

QString frmConsultaTabela::PesquisaTabela(QWidget *dono, const QString &titulo, const Tabela &onde, QString *descricao)
{
    const auto j = nova<frmConsultaTabela>();
    j->m_onde = onde;
    j->setWindowTitle(titulo);
    j->mostraModal(dono);
    if (descricao && !j->m_codigo.isEmpty()) *descricao = j->m_descricao;
    return j->m_codigo;
}

frmConsultaTabela::frmConsultaTabela() : clsJanela("frmConsultaTabela", "Consulta")
{
    chkqqposicao->setText("Qualquer posição");
    cmdPesquisar->setText("&Pesquisar");
    cmdLimpar->setText("&Limpar");
    cmdSelecionar->setText("&Selecionar");
    cmdCancelar->setText("&Cancelar");
    lblRegistros->setText("Registros Encontrados");
    txtCodigo->largura(8);
    txtDescricao->largura(40);
    GridPesquisa->colunas({{"Código:", 1000}, {"Descrição", 6000}});
    monta(coluna(
        {ficha({{"Código:", txtCodigo}, {"Descrição:", linha({txtDescricao, cmdPesquisar, cmdLimpar})}, {"", chkqqposicao}}),
         estica(GridPesquisa), linha({lblRegistros, mola(), cmdSelecionar, cmdCancelar})}));

    ao(GridPesquisa, [this] {
        lblRegistros->setText(QString("Registro %1 de %2").arg(GridPesquisa->linha() + 1).arg(GridPesquisa->linhas()));
    });
    ao(cmdPesquisar, [this] { pesquisa(); });
    ao(cmdLimpar, [this] {
        txtCodigo->clear();
        txtDescricao->clear();
    });
    ao(cmdSelecionar, [this] { escolhe(); });
    aoEscolher(GridPesquisa, [this] { escolhe(); });
    ao(cmdCancelar, [this] { descarrega(); });
}

void frmConsultaTabela::pesquisa()
{
    const QString codigo = txtCodigo->texto().trimmed(), descricao = txtDescricao->texto().trimmed();
    QString sql = QString("SELECT %1, %2 FROM %3 WHERE ").arg(m_onde.codigo, m_onde.descricao, m_onde.tabela);
    sql += m_onde.restricao.isEmpty() ? "1" : '(' + m_onde.restricao + ')';
    QVariantList valores = m_onde.valores;
    if (!descricao.isEmpty()) {
        sql += QString(" AND %1 LIKE ?").arg(m_onde.descricao);
        valores << (chkqqposicao->isChecked() ? "%" : "") + descricao + '%';
    }
    if (!codigo.isEmpty()) {
        sql += QString(" AND %1 = ?").arg(m_onde.codigo);
        valores << codigo;
    }
    sql += codigo.isEmpty() ? QString(" ORDER BY %1 COLLATE PT, %2").arg(m_onde.descricao, m_onde.codigo)
                            : QString(" ORDER BY %1").arg(m_onde.codigo);

    clsBaseRc base(m_onde.banco);
    const auto linhas = base.Executa(sql, valores);
    if (!linhas) return;
    GridPesquisa->dados(linhas);
    if (linhas.RecordCount())
        foca(GridPesquisa);
    else
        lblRegistros->setText("Nenhum registro encontrado");
}

void frmConsultaTabela::escolhe()
{
    m_codigo = GridPesquisa->valor(0);
    m_descricao = GridPesquisa->valor(1);
    if (!m_codigo.isEmpty()) return descarrega();
    avisaNoCampo("Pesquise um registro antes de selecionar.", cmdPesquisar);
}
