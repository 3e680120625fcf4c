#include "fees_seals/frmPesquisaAtos.h"
#include "platform/Estacao.h"

int frmPesquisaAtos::PesquisaAto(Servico servico, QWidget *formPai, QString *strDescricao)
{
    const auto j = nova<frmPesquisaAtos>();
    j->servico = servico;
    j->AlimentaGrid();
    j->mostraModal(formPai);
    if (strDescricao) *strDescricao = j->F_strDescAto;
    return j->F_AtoSelecionado;
}

frmPesquisaAtos::frmPesquisaAtos() : clsJanela("frmPesquisaAtos", "Consulta Atos")
{
    GridPesquisa->colunas({{"Cod.Ato", 700}, {"Descrição do Ato", 7500}, {"Corregedoria", 1000}});
    cmbTipoLote->acrescenta({"", "Padrão", "Isento", "Arquivamento", "Certidão", "Reconhecimento", "Autenticação"});
    optDescricao->setText("Descrição");
    optDescricao->setChecked(true);
    optCodigo->setText("Código");
    cmdSelecionar->setText("&Selecionar");
    cmdCancelar->setText("Ca&ncelar");
    for (ctlTexto *curto : {txtCodigo, txtCorregedoria, txtQuantidade}) curto->largura(8);
    for (QWidget *campo : QList<QWidget *>{txtCodigo, txtCorregedoria, txtDescricao, txtQuantidade, cmbTipoLote})
        campo->setEnabled(false);
    monta(coluna({estica(GridPesquisa),
                  quadro("Detalhes do Registro", ficha({{"Código:", txtCodigo},
                                                        {"Cód. corregedoria:", estica(linha({txtCorregedoria, mola()}))},
                                                        {"Descrição:", estica(txtDescricao), 2},
                                                        {"Tipo Lote:", cmbTipoLote},
                                                        {"Quantidade:", txtQuantidade}},
                                                       2)),
                  linha({quadro("Ordernar por:", linha({optDescricao, optCodigo})), mola(), cmdSelecionar, cmdCancelar})}));

    ao(GridPesquisa, [this] { mostraAto(); });
    for (QRadioButton *ordem : {optDescricao, optCodigo}) ao(ordem, [this] { AlimentaGrid(); });
    aoEscolher(GridPesquisa, [this] { seleciona(); });
    ao(cmdSelecionar, [this] { seleciona(); });
    ao(cmdCancelar, [this] { descarrega(); });
}

void frmPesquisaAtos::AlimentaGrid()
{
    const QString tabelas =
        servico == Servico::Todos ? "" : QString("AND TABELA IN (%1, %2) ").arg(tabelaComum).arg(tabelaDe(servico));
    GridPesquisa->dados(base.Executa("SELECT cd_ato, no_descricao, CD_CORREGEDORIA, qtde_selo, tipo_selo FROM SE_ATOS "
                                     "WHERE cd_ato > 0 AND ? BETWEEN DT_VALINI AND DT_VALFIN " +
                                         tabelas + "ORDER BY " + (optCodigo->isChecked() ? "cd_ato" : "no_descricao COLLATE PT"),
                                     {Estacao::hoje()}));
}

void frmPesquisaAtos::mostraAto()
{
    const clsRegistros &ato = GridPesquisa->registros();
    txtCodigo->setText(ato["cd_ato"]);
    txtCorregedoria->setText(ato["CD_CORREGEDORIA"]);
    txtDescricao->setText(ato["no_descricao"]);
    txtDescricao->setCursorPosition(0);
    cmbTipoLote->setIndice(ato["tipo_selo"].isEmpty() ? -1 : ato["tipo_selo"].toInt());
    txtQuantidade->setText(ato["qtde_selo"].isEmpty() ? "0" : ato["qtde_selo"]);
}

void frmPesquisaAtos::seleciona()
{
    F_AtoSelecionado = GridPesquisa->valor(0).toInt();
    F_strDescAto = GridPesquisa->valor(1).trimmed();
    if (F_AtoSelecionado > 0) return descarrega();
    mensagem("Selecione um registro e depois clique em Selecionar ou tecle ENTER ");
}
