#include "reference/frmCadDeclarante.h"
#include "core/dados.h"
#include "core/sessao.h"
#include "core/windows/recusa.h"

std::optional<frmCadDeclarante::Declarante> frmCadDeclarante::escolhe(QWidget *dono)
{
    const auto j = nova<frmCadDeclarante>();
    j->m_pedido = true;
    j->mostraModal(dono);
    return j->m_escolhido;
}

frmCadDeclarante::frmCadDeclarante() : clsJanela("frmCadDeclarante", "Cadastro de Declarantes")
{
    cmbEstado->setEditable(true);
    cmbEstado->acrescenta(siglasDosEstados() + QStringList{"ET", "", " "});
    txtIdade->largura(4);
    txtCidade->largura(30);
    DataGrid1->colunas({{"Código", 800},
                        {"Nome", 3500},
                        {"Profissão", 1800},
                        {"Docto", 1500},
                        {"Idade", 700},
                        {"Endereço", 3000},
                        {"Cidade", 1800},
                        {"UF", 500}});
    DataGrid1->altura(12);
    cmdIncluir->setText("&Incluir");
    cmdConfirma->setText("&OK");
    cmdExcluir->setText("&Excluir");
    cmdRetornar->setText("&Retornar");
    monta(coluna({quadro("Detalhe do Registro ", ficha({{"Nome", estica(txtNome)},
                                                        {"Docto", txtDocto},
                                                        {"Endereço", estica(txtEndereco)},
                                                        {"Profissão", txtProfissao},
                                                        {"Cidade", linha({estica(txtCidade), "UF", cmbEstado})},
                                                        {"Idade", linha({txtIdade, mola()})}},
                                                       2)),
                  estica(DataGrid1), botoes({cmdIncluir, cmdConfirma, cmdExcluir, cmdRetornar})}));
    for (const Ligacao &c : m_campos) c.controle->setEnabled(false);

    ao(DataGrid1, [this] {
        const clsRegistros &declarante = DataGrid1->registros();
        if (declarante.RecordCount()) txtCodigo->setText(declarante["CODIGO"]);
        for (const Ligacao &c : m_campos) c.mostra(declarante.valor(c.coluna));
        m_antes = valores(m_campos);
    });
    aoEscolher(DataGrid1, [this] { Escolhe(); });
    ao(cmdIncluir, [this] { Inclui(); });
    ao(cmdConfirma, [this] { Confirma(); });
    ao(cmdExcluir, [this] { Exclui(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmCadDeclarante::aoCarregar() { AlimentaGrid(); }

void frmCadDeclarante::AlimentaGrid()
{
    DataGrid1->dados(base.Executa("SELECT * FROM SISTEMA_DECLARANTE"));
    cmdExcluir->setEnabled(DataGrid1->linhas());
}

void frmCadDeclarante::Inclui()
{
    Operacao = Inclusao;
    esvazia(m_campos);
    txtCidade->setText(Config.NoCidade);
    cmbEstado->setTexto(Config.NoEstado);
    for (const Ligacao &c : m_campos) c.controle->setEnabled(true);
    foca(txtNome);
    cmdIncluir->setEnabled(false);
    DataGrid1->setEnabled(false); // another row would replace what is being typed
    cmdExcluir->setEnabled(false);
    cmdConfirma->setText("Confirma Inclusão");
}

void frmCadDeclarante::Confirma()
{
    if (Operacao == Nenhuma || txtNome->texto().trimmed().isEmpty()) return;
    if (!pergunta(Operacao == Inclusao ? "Confirma Inclusão?" : "Confirma Alteração?") || !GravaDados()) return;
    Operacao = Alteracao;
    cmdIncluir->setEnabled(true);
    DataGrid1->setEnabled(true);
    cmdConfirma->setText("Confirma Alteração");
    AlimentaGrid();
}

bool frmCadDeclarante::GravaDados()
{
    if (Operacao == Alteracao)
        return gravaAlteracao(Banco::RC, "SISTEMA_DECLARANTE", {{"CODIGO", txtCodigo->texto().toLongLong()}}, m_antes,
                              valores(m_campos));
    clsTransacao t({Banco::RC});
    txtCodigo->setText(base.Executa("SELECT coalesce(max(CODIGO), 0) + 1 AS novo FROM SISTEMA_DECLARANTE")["novo"]);
    gravaLinha("SISTEMA_DECLARANTE", txtCodigo->texto().toLongLong(), valores(m_campos), "CODIGO");
    return t.grava();
}

void frmCadDeclarante::Exclui()
{
    if (!pergunta("Confirma Exclusão?", Padrao::Nao)) return;
    base.ExeCommand("DELETE FROM SISTEMA_DECLARANTE WHERE CODIGO = ?", {txtCodigo->texto().toLongLong()});
    AlimentaGrid();
}

void frmCadDeclarante::Escolhe()
{
    if (!m_pedido || DataGrid1->linha() < 0 || !pergunta("Seleciona este declarante?")) return;
    const QString endereco =
        txtEndereco->texto().trimmed() + ", " + txtCidade->texto().trimmed() + '-' + cmbEstado->texto().trimmed();
    m_escolhido = {txtNome->texto(), txtProfissao->texto(), txtIdade->texto(), txtDocto->texto(), endereco};
    descarrega();
}
