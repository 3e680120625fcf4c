#include "marriage/papers/frmDocCasamento.h"
#include "core/printing/frmImpressora.h"
#include "core/windows/painel.h"
#include "marriage/papers/documentos.h"
#include "marriage/papers/leiautes.h"
#include "marriage/papers/valoresCasamento.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include <QScopeGuard>
#include <QScopedValueRollback>

frmDocCasamento::frmDocCasamento() : clsJanela("frmDocCasamento", "Impressão de documentos para o Processo")
{
    const std::pair<QAbstractButton *, const char *> legendas[] = {
        {chkCapaProcesso, "Capa do Processo"},
        {chkProcessoInterno, "Pedido de Habilitação"},
        {chkTestemunhas, "Declaração das Testemunhas"},
        {chkLivroD, "Edital / Livro D"},
        {chkCertidaoHabilitacao, "Certidão de Habilitação"},
        {chkVersoCertidaoHabilitacao, "Verso da Certidão de Habilitação"},
        {chkReciboDaCertidaoDeHabilitacao, "Recibo da Certidão de Habilitação"},
        {optSoTestemunhas, "Declaração das Testemunhas"},
        {chkVistas, "Vistas do Promotor"},
        {chkCertidaoProvisoria, "Certidão Provisória"},
        {chkTermoDeCasamento, "Termo de Casamento"},
        {chkVersoTermoDeCasamento, "Verso do Termo de Casamento"},
        {cmdImprimeModelos, "Imprime Modelos"},
        {Command2, "&Confirmar"},
        {Command1, "&Retornar"}};
    for (const auto &[botao, legenda] : legendas) botao->setText(legenda);
    lblMostra->setText("........");
    QLayout *doProcesso =
        coluna({chkCapaProcesso, chkProcessoInterno, linha({"    ", chkTestemunhas, mola()}), chkLivroD, chkCertidaoHabilitacao,
                chkVersoCertidaoHabilitacao, chkReciboDaCertidaoDeHabilitacao, optSoTestemunhas, chkVistas, mola()});
    QLayout *doCelebrante =
        coluna({chkCertidaoProvisoria, chkTermoDeCasamento, chkVersoTermoDeCasamento, mola(), botoes({cmdImprimeModelos})});
    monta(coluna({quadro("", linha({doProcesso, doCelebrante})), linha({estica(lblMostra), botoes({Command2, Command1})})}));
    setMinimumWidth(560); // the longest progress text stays whole
    chkVistas->hide();
    for (QWidget *opcao : {chkCertidaoProvisoria, chkTermoDeCasamento, chkVersoTermoDeCasamento}) opcao->setEnabled(false);

    ao(chkProcessoInterno, [this] {
        if (chkProcessoInterno->isChecked()) chkTestemunhas->setChecked(true);
    });
    ao(Command2, [this] { Confirma(); });
    ao(Command1, [this] { descarrega(); });
    ao(cmdImprimeModelos, [this] {
        if (m_processo.imprimeModelos) m_processo.imprimeModelos(this);
    });
}

void frmDocCasamento::prepara(const Processo &processo)
{
    m_processo = processo;
    const LeiauteCasamento &leiaute = leiauteCasamento();
    const Valores v = valoresCasamento(processo.casamento.tabelas);
    chkVistas->setVisible(leiaute.vistas != LeiauteCasamento::Vistas::Nenhuma);
    chkCertidaoProvisoria->setEnabled(vale("Tipo=religioso,conversao !semProvisoria", v));
    chkTermoDeCasamento->setEnabled(vale("Tipo=religioso,conversao", v));
    chkVersoTermoDeCasamento->setEnabled(vale("Tipo=religioso,conversao", v));
    chkTestemunhas->setChecked(!vale("semTestemunhas", v));
    if (leiaute.capa == LeiauteCasamento::Capa::Peticao) chkCapaProcesso->setText("Petição Inicial");
}

void frmDocCasamento::Confirma()
{
    if (!escolheImpressora(this)) return;
    painel(Painel::Endereco)->setText(Impressora.nome());
    const auto depois = qScopeGuard([this] { lblMostra->clear(); });
    const Ampulheta espera;
    const QScopedValueRollback cabeNaFolha(Impressora.encolhe, true);
    imprimeEscolhido(valoresCasamento(m_processo.casamento.tabelas));
}

void frmDocCasamento::imprimeEscolhido(const Valores &v)
{
    const std::tuple<QRadioButton *, void (*)(TextoImpresso &, const Valores &), const char *> documentos[] = {
        {chkVistas, VistasDoPromotor, "Imprimindo Vistas Promotor"},
        {chkCapaProcesso, CapaDoProcesso, "Imprimindo Capa do Processo"},
        {chkLivroD, EditalDeProclamas, ""},
        {chkLivroD, EditalParaFora, ""},
        {chkCertidaoHabilitacao, CertidaoDeHabilitacao, ""},
        {chkVersoCertidaoHabilitacao, VersoDaHabilitacao, ""},
        {chkReciboDaCertidaoDeHabilitacao, ReciboDaHabilitacao, ""},
        {chkCertidaoProvisoria, CertidaoProvisoria, ""},
        {chkTermoDeCasamento, TermoDoCelebrante, ""},
        {chkVersoTermoDeCasamento, VersoDoTermo, ""}};
    TextoImpresso texto, requerimento; // the second is offered also when the clerk has declined the rest of the first
    texto.margem = leiauteCasamento().margemPapeis;
    for (const auto &[opcao, compoe, andamento] : documentos) {
        if (!opcao->isChecked()) continue;
        lblMostra->setText(andamento);
        compoe(texto, v);
    }
    if (chkProcessoInterno->isChecked()) compoePedido(texto, v);
    if (optSoTestemunhas->isChecked()) compoeTestemunhas(texto, v, false);
    if (chkLivroD->isChecked()) RequerimentoAoJuiz(requerimento, v);

    cedeVez();
    texto.imprime();
    requerimento.imprime();
    if (chkReciboDaCertidaoDeHabilitacao->isChecked()) registraEntrega();
}

void frmDocCasamento::compoePedido(TextoImpresso &texto, const Valores &v)
{
    if (vale("pedidoProprio", v)) return ProcessoParaSalvetro(texto, v);
    lblMostra->setText("Imprimindo dados interno do Processo");
    PedidoDeHabilitacao(texto, v);
    if (vale("noivo.consente|noiva.consente", v)) lblMostra->setText("Imprimindo consentimento");
    ImpConsenti(texto, v);
    if (chkTestemunhas->isChecked()) compoeTestemunhas(texto, v, true);
}

void frmDocCasamento::compoeTestemunhas(TextoImpresso &texto, const Valores &v, bool aposPedido)
{
    if (vale("testemunha1.nome|testemunha2.nome", v)) lblMostra->setText("Imprimindo Declaração de Testemunhas");
    ImpDeclaraTestemunha(texto, v, aposPedido);
}

void frmDocCasamento::registraEntrega()
{
    const Casamento &c = m_processo.casamento;
    if (c.processo() <= 0) return;
    const QDate hoje = Estacao::hoje();
    const int linhas =
        clsBaseRc(Banco::CA).ExeCommand("UPDATE CASAMENTO SET dt_doc_religioso = ? WHERE nu_sequencia = ?", {hoje, c.id});
    if (linhas > 0 && m_processo.certidaoEntregue) m_processo.certidaoEntregue(hoje);
}
