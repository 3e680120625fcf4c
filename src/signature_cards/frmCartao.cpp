#include "signature_cards/frmCartao.h"
#include "core/records/imagem.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include "signature_cards/firmas.h"
#include "signature_cards/frmConsultaCartao.h"
#include "signature_cards/rptClienteFirma.h"

qint64 frmCartao::CadastrarCliente(QWidget *dono)
{
    const auto j = nova<frmCartao>();
    j->bolCadastrarCliente = true;
    j->IncluirRegistro();
    j->mostraModal(dono);
    return j->lngCodCliente;
}

frmCartao::frmCartao() : clsJanelaModos("frmCartao", "Cliente de Firma")
{
    tlbMenu->completa();
    tlbMenu->botao("imagens")->setVisible(false);
    lblCliente->setTextFormat(Qt::PlainText);
    lblCliente->setText("Cliente atual:");
    monta(coluna(
        {tlbMenu, abas(sstCliente, {{"&1-Cliente", montaCliente()}, {"&2-Cartão de assinatura", montaCartao()}}), lblCliente}));
    setTabOrder(cmdAutoNumeracao, txtCAR_NU_CARTAO); // Enter after a typed number must not draw another one
    ligaCliente();
    ligaCartao();

    ao(sstCliente, [this] { HabilitaCampos(); });
    tlbMenu->ao("inserir", [this] { IncluirRegistro(); });
    tlbMenu->ao("alterar", [this] { AlterarRegistro(); });
    tlbMenu->ao("excluir", [this] {
        if (noCartao()) return ExcluirRegistroCartao();
        ExcluirRegistroCliente();
    });
    tlbMenu->ao("confirmar", [this] {
        if (noCartao()) return ConfirmarRegistroCartao();
        ConfirmarRegistroCliente();
    });
    tlbMenu->ao("cancelar", [this] { CancelarRegistro(); });
    tlbMenu->ao("pesquisar", [this] { pesquisa(); });
    tlbMenu->ao("imprimir", [this] { rptClienteFirma::sbMostracartaoFirma(lngCodCliente); });
    tlbMenu->ao("fechar", [this] { descarrega(); });
}

void frmCartao::aoCarregar()
{
    for (const auto &estado : clsBaseRc(Banco::RC).Executa("SELECT cd_estado FROM SISTEMA_ESTADO ORDER BY 1"))
        m_estados << estado["cd_estado"];
    CarregaValores(0);
    m_pastaImagens = Firmas::CarregaParametros().DiretorioImagem;
}

void frmCartao::aoAbrir()
{
    avisaSemScanner();
    if (!bolCadastrarCliente) pesquisa();
}

bool frmCartao::eventFilter(QObject *controle, QEvent *evento)
{
    if (evento->type() == QEvent::FocusOut) m_motivoDaSaida = static_cast<QFocusEvent *>(evento)->reason();
    return clsJanela::eventFilter(controle, evento);
}

void frmCartao::muda(Modo novo)
{
    poeModo(novo);
    HabilitaCampos();
}

void frmCartao::HabilitaCampos()
{
    const bool fisica = optFisica->isChecked();
    if (!editando() && !fisica) sstCliente->setCurrentIndex(AbaCliente);
    const bool editaCliente = editando() && !noCartao(), editaCartao = editando() && noCartao();
    // "confirmar" stores the tab in front: the other one is locked meanwhile.
    sstCliente->setTabEnabled(AbaCliente, !editaCartao);
    sstCliente->setTabEnabled(AbaCartao, fisica && !editaCliente);

    // While the clerk browses, the fields stay legible and can be copied from.
    const auto libera = [](QWidget *grupo, bool sim) {
        for (QLineEdit *campo : grupo->findChildren<QLineEdit *>()) campo->setReadOnly(!sim);
        for (QComboBox *lista : grupo->findChildren<QComboBox *>()) lista->setEnabled(sim);
        for (QAbstractButton *botao : grupo->findChildren<QAbstractButton *>()) botao->setEnabled(sim);
    };
    libera(sstCliente->widget(AbaCliente), editaCliente);
    fmeFisica->setEnabled(fisica);
    fmeDadosComp->setEnabled(fisica);
    fmeJuridica->setEnabled(!fisica);

    const bool novoCartao = editaCartao && modo() == Inclusao, temCartao = cartao() > 0;
    txtCAR_NU_CARTAO->setReadOnly(!novoCartao);
    cmdAutoNumeracao->setEnabled(novoCartao);
    medCAR_DT_CADASTRO->setReadOnly(!editaCartao);
    for (QCheckBox *marca : {chkCAR_CANCELADO, chkCAR_SINAL_PUBLICO}) marca->setEnabled(editaCartao);
    for (QPushButton *botao : {cmdImporta, cmdAlterarImagem}) botao->setEnabled(editaCartao && temCartao);
    cmdPathImagem->setEnabled(temCartao);
    cmdExcluirImg->setEnabled(modo() == Consulta && temCartao);

    const bool temRegistro = noCartao() ? temCartao : lngCodCliente > 0;
    MostrarBotoes({.inserir = !noCartao() || (lngCodCliente > 0 && !temCartao),
                   .alterar = temRegistro,
                   .excluir = temRegistro,
                   .pesquisar = !bolCadastrarCliente});
}

void frmCartao::CarregaValores(qint64 codigo)
{
    lngCodCliente = 0;
    poeModo(Consulta);
    limpaCliente();
    limpaCartao();
    sstCliente->setFocus(); // no locked field looks as if it took keys
    HabilitaCampos();       // a read that fails leaves an empty window
    const QVariantMap cliente = codigo ? Firmas::leCliente(codigo) : QVariantMap();
    if (cliente.isEmpty()) return;
    mostraCliente(cliente);
    lngCodCliente = codigo;
    if (optFisica->isChecked()) CarregaCartao();
    HabilitaCampos();
}

void frmCartao::pesquisa()
{
    if (const qint64 codigo = frmConsultaCartao::PesquisaCliente(this, false)) CarregaValores(codigo);
}

void frmCartao::IncluirRegistro()
{
    lngCodClienteAnterior = lngCodCliente;
    limpaCartao();
    if (noCartao()) {
        medCAR_DT_CADASTRO->setData(Estacao::hoje());
        muda(Inclusao);
        return foca(txtCAR_NU_CARTAO);
    }
    lngCodCliente = 0;
    limpaCliente();
    medFCL_DT_CADASTRO->setData(Estacao::hoje());
    muda(Inclusao);
    foca(txtFCL_NO_CLIENTE);
}

void frmCartao::AlterarRegistro()
{
    lngCodClienteAnterior = lngCodCliente;
    m_antes = noCartao() ? valores(m_cartao) : clienteNaTela();
    muda(Alteracao);
    if (noCartao()) return foca(medCAR_DT_CADASTRO);
    foca(txtFCL_NO_CLIENTE);
}

void frmCartao::CancelarRegistro()
{
    if (bolCadastrarCliente) return descarrega();
    CarregaValores(lngCodClienteAnterior);
}
