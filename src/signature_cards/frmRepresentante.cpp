#include "signature_cards/frmRepresentante.h"
#include "core/Functions.h"
#include "core/windows/recusa.h"
#include "signature_cards/firmas.h"
#include "signature_cards/frmConsultaCartao.h"

namespace {
enum Coluna { Marcador, Nome, Cpf, Vencimento, Conjunto };
enum Aba { Grade, Dados };
} // namespace

frmRepresentante::frmRepresentante() : clsJanelaModos("frmRepresentante", "Representante")
{
    for (ctlTexto *mostrado : {txtREP_NU_JURIDICA, txtNomeEmpresa, txtREP_NU_FISICA, txtNomeRepresentante, txtCPF}) {
        mostrado->setReadOnly(true);
        mostrado->setFocusPolicy(Qt::ClickFocus);
    }
    for (ctlTexto *codigo : {txtREP_NU_JURIDICA, txtREP_NU_FISICA}) codigo->largura(7);
    txtCPF->largura(14);
    cmdPesqEmp->setText("...");
    cmdPesqEmp->setToolTip("Pesquisa de pessoa jurídica");
    cmdPesqRep->setText("...");
    cmdPesqRep->setToolTip("Pesquisa de pessoa física");
    lblRepresentante->setText("Representante:");
    lblVencimento->setText("Data venc.:");
    chkREP_ASSINA_CONJ->setText("Assina em conjunto?");
    mskREP_DT_VENCIMENTO->semRegraDeSaida();
    mskREP_DT_VENCIMENTO->sempreFutura();
    gridRepresentante->colunas({{"", 200}, {"Nome:", 4600}, {"CPF:", 1800}, {"Dt. Venc.:", 1300}, {"Ass. conj.:", 1200}});
    gridRepresentante->altura(8);
    QWidget *dados = quadro("Dados do representante",
                            ficha({{lblRepresentante, linha({txtREP_NU_FISICA, estica(txtNomeRepresentante), cmdPesqRep})},
                                   {"CPF do rep.:", linha({txtCPF, mola()})},
                                   {lblVencimento, linha({mskREP_DT_VENCIMENTO, chkREP_ASSINA_CONJ, mola()})}}));
    monta(coluna({tlbMenu, ficha({{"Empresa:", linha({txtREP_NU_JURIDICA, estica(txtNomeEmpresa), cmdPesqEmp})}}),
                  abas(sstRep, {{"Representante (Grade)", coluna({quadro("Rrepresentantes", coluna({gridRepresentante}))})},
                                {"Representante", coluna({dados, mola()})}})}));
    muda(Consulta);

    ao(cmdPesqEmp, [this] { pesquisaEmpresa(); });
    ao(cmdPesqRep, [this] { pesquisaPessoa(); });
    ao(gridRepresentante, [this] {
        if (modo() == Consulta) muda(Consulta);
    });
    tlbMenu->ao("inserir", [this] { IncluirRegistro(); });
    tlbMenu->ao("alterar", [this] { AlterarRegistro(); });
    tlbMenu->ao("excluir", [this] { ExcluirRegistro(); });
    tlbMenu->ao("confirmar", [this] { ConfirmarRegistro(); });
    tlbMenu->ao("cancelar", [this] {
        muda(Consulta);
        foca(gridRepresentante);
    });
    tlbMenu->ao("fechar", [this] { descarrega(); });
}

void frmRepresentante::muda(Modo novo)
{
    poeModo(novo);
    mostraLinha(novo == Inclusao ? -1 : gridRepresentante->linha());
    cmdPesqRep->setEnabled(novo == Inclusao);
    lblRepresentante->setEnabled(novo == Inclusao);
    cmdPesqEmp->setEnabled(novo == Consulta);
    for (QWidget *campo : QList<QWidget *>{lblVencimento, mskREP_DT_VENCIMENTO, chkREP_ASSINA_CONJ})
        campo->setEnabled(editando());
    if (editando()) sstRep->setCurrentIndex(Dados);
    sstRep->setTabEnabled(Grade, !editando());
    const bool temLinha = gridRepresentante->linha() >= 0;
    MostrarBotoes({.alterar = temLinha, .excluir = temLinha});
}

void frmRepresentante::mostraLinha(int linha)
{
    const auto celula = [=, this](Coluna qual) { return linha < 0 ? "" : gridRepresentante->celula(linha, qual); };
    txtREP_NU_FISICA->setText(linha < 0 ? "" : QString::number(m_codigos.value(linha)));
    txtNomeRepresentante->setText(celula(Nome));
    txtCPF->setText(celula(Cpf));
    mskREP_DT_VENCIMENTO->setText(celula(Vencimento));
    chkREP_ASSINA_CONJ->setChecked(Firmas::sim(celula(Conjunto)));
}

void frmRepresentante::pesquisaEmpresa()
{
    const auto escolhida = frmConsultaCartao::PesquisaEmpresa(this);
    if (!escolhida.codigo) return;
    txtREP_NU_JURIDICA->setText(QString::number(escolhida.codigo));
    txtNomeEmpresa->setText(escolhida.nome);
    CarregaRepresentantes();
}

void frmRepresentante::pesquisaPessoa()
{
    const auto escolhida = frmConsultaCartao::PesquisaFisica(this);
    txtREP_NU_FISICA->setText(escolhida.codigo ? QString::number(escolhida.codigo) : "");
    txtNomeRepresentante->setText(escolhida.nome);
    txtCPF->setText(escolhida.documento);
    if (escolhida.codigo) foca(mskREP_DT_VENCIMENTO);
}

void frmRepresentante::CarregaRepresentantes(qint64 atual)
{
    gridRepresentante->limpa();
    m_codigos.clear();
    for (const auto &r : base.Executa("SELECT r.*, FCL_NO_CLIENTE, FCL_CPF FROM FIR_REPRESENTANTE r JOIN FIR_CLIENTE "
                                      "ON FCL_CO_CLIENTE = REP_NU_FISICA WHERE REP_NU_JURIDICA = ? ORDER BY r.rowid",
                                      {empresa()})) {
        m_codigos << r["REP_NU_FISICA"].toLongLong();
        gridRepresentante->acrescenta({"", r["FCL_NO_CLIENTE"], Functions::FormataCPF(r["FCL_CPF"]),
                                       textoData(r.valor("REP_DT_VENCIMENTO").toDate()), r["REP_ASSINA_CONJ"]});
    }
    gridRepresentante->setLinha(std::max(0, int(m_codigos.indexOf(atual))));
    muda(Consulta);
    foca(gridRepresentante);
}

void frmRepresentante::IncluirRegistro()
{
    if (!empresa()) {
        recusa("Informe uma empresa antes de tentar incluir", cmdPesqEmp);
        return;
    }
    muda(Inclusao);
    foca(cmdPesqRep);
}

void frmRepresentante::AlterarRegistro()
{
    muda(Alteracao);
    m_antes = valores(m_campos);
    foca(mskREP_DT_VENCIMENTO);
}

void frmRepresentante::ExcluirRegistro()
{
    if (!pergunta("Deseja confirmar a exclusão?", Padrao::Nao)) return;
    const qint64 seguinte = m_codigos.value(gridRepresentante->linha() + 1);
    base.ExeCommand("DELETE FROM FIR_REPRESENTANTE WHERE REP_NU_JURIDICA = ? AND REP_NU_FISICA = ?", {empresa(), pessoa()});
    if (base.DadosOK()) CarregaRepresentantes(seguinte);
}

void frmRepresentante::ConfirmarRegistro()
{
    if (!pessoa()) {
        recusa("O representante deve ser informado.", cmdPesqRep);
        return;
    }
    if (mskREP_DT_VENCIMENTO->errada()) {
        recusa("A data de vencimento informada é inválida.", mskREP_DT_VENCIMENTO);
        return;
    }
    mskREP_DT_VENCIMENTO->completaAno(); // the toolbar leaves the focus in the box
    const QVariantMap representacao = valores(m_campos);
    bool gravou = false;
    if (modo() == Alteracao) {
        const QVariantMap chave{{"REP_NU_JURIDICA", empresa()}, {"REP_NU_FISICA", pessoa()}};
        gravou = gravaAlteracao(Banco::Notas, "FIR_REPRESENTANTE", chave, m_antes, representacao);
    } else {
        gravou = base.ExeCommand("INSERT OR IGNORE INTO FIR_REPRESENTANTE (REP_NU_JURIDICA, REP_NU_FISICA, REP_DT_VENCIMENTO, "
                                 "REP_ASSINA_CONJ) VALUES (?, ?, ?, ?)",
                                 {empresa(), pessoa(), representacao["REP_DT_VENCIMENTO"], representacao["REP_ASSINA_CONJ"]});
        if (!gravou && base.DadosOK()) recusa("Representante já cadastrado.", cmdPesqRep);
    }
    if (gravou) CarregaRepresentantes(pessoa());
}
