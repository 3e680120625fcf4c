#include "startup/MDIStart.h"
#include "communications/clsIntranet.h"
#include "communications/frmIntranetComunicRecebidas.h"
#include "communications/frmIntranetStatus.h"
#include "core/globais.h"
#include "core/modRegWin.h"
#include "core/sessao.h"
#include "core/windows/botaoIntranet.h"
#include "core/windows/painel.h"
#include "platform/Caminhos.h"
#include "platform/acao.h"
#include "platform/clsJanela.h"
#include "platform/estilo.h"
#include "reference/frmConsultaTabela.h"
#include "signature_cards/firmas.h"
#include "startup/frmInformativo.h"
#include "startup/menu.h"
#include <QApplication>
#include <QCloseEvent>
#include <QMenu>
#include <QPointer>
#include <QScopedValueRollback>
#include <QShortcut>
#include <QStatusBar>
#include <QToolButton>

static QPointer<MDIStart> aberta;

MDIStart *principal() { return aberta ? aberta.get() : new MDIStart; }

static void abreModal(const char *nome) { janela(nome)->mostraModal(principal()); }

static void escolhidoNaIntranet(BotaoIntranet::Entrada entrada)
{
    using Comunicacao::Ato;
    if (entrada == BotaoIntranet::Gerar) {
        abreModal("frmIntranet");
    } else if (entrada == BotaoIntranet::Enviar) {
        for (const Ato ato : {Ato::Casamento, Ato::Obito}) frmIntranetStatus::envia(ato, principal());
    } else if (entrada == BotaoIntranet::Receber) {
        frmIntranetStatus::recebe(principal());
    } else {
        frmIntranetComunicRecebidas::abre(entrada == BotaoIntranet::LerCasamento ? Ato::Casamento : Ato::Obito, principal());
    }
}

QAction *MDIStart::botao(QToolBar *barra, const char *chave, const QString &texto, const QString &dica, const char *nome)
{
    QAction *a = barra->addAction(icone(chave), texto);
    a->setObjectName(chave);
    a->setToolTip(dica);
    if (!nome) return a;
    connect(a, &QAction::triggered, this, [=, this] {
        const bool modal = barra == tlbSistema || !qstrcmp(chave, "autenticacao");
        rotina(
            [&] {
                if (modal)
                    abreModal(nome);
                else
                    janela(nome)->mostra(this);
            },
            {"MDIStart", barra->objectName() + "_ButtonClick"});
    });
    return a;
}

void MDIStart::lista(QAction *botao, const QList<std::pair<QString, const char *>> &itens)
{
    auto *menu = new QMenu(this);
    for (const auto &[texto, nome] : itens) {
        QAction *item = menu->addAction(texto);
        connect(item, &QAction::triggered, this, [nome = nome] {
            rotina([&] { abreModal(nome); }, {"MDIStart", "tlbSistema_ButtonMenuClick"});
        });
    }
    botao->setMenu(menu);
}

void MDIStart::montaBotaoIntranet()
{
    QAction *intranet = botao(tlbSistema, "intranet1", "Intranet", "Intranet", nullptr);
    auto *menu = new QMenu(this);
    const char *const entradas[BotaoIntranet::Entradas] = {"Gerar Arquivo para Intranet", "Enviar Comunicações",
                                                           "Receber Comunicações", "Ler Comunicações Casamento",
                                                           "Ler Comunicações Óbito"};
    for (int i = 0; i < BotaoIntranet::Entradas; ++i)
        menu->addAction(entradas[i], this, [i] {
            rotina([i] { escolhidoNaIntranet(BotaoIntranet::Entrada(i)); }, {"MDIStart", "tlbSistema_ButtonMenuClick"});
        });
    for (const char *site : {"Site do Vessora", "Site do RUDAVEL"})
        menu->addAction(site, this, [this] { m_web->setVisible(Config.AtivaIntranet); });
    intranet->setMenu(menu);
    BotaoIntranet::adota(intranet);
    auto *comSeta = static_cast<QToolButton *>(tlbSistema->widgetForAction(intranet));
    comSeta->setPopupMode(QToolButton::MenuButtonPopup);
    connect(new QShortcut(Qt::CTRL | Qt::Key_I, this), &QShortcut::activated, comSeta,
            &QToolButton::showMenu); // the list has no other way by keyboard

    connect(menu, &QMenu::aboutToShow, this, [this] {
        if (!Config.AtivaIntranet) return;
        m_web->hide();
        const Ampulheta ampulheta;
        rotina([] { clsIntranet().mostraNaBarra(0); }, {"MDIStart", "tlbSistema_ButtonDropDown"});
    });
    connect(intranet, &QAction::triggered, this, [this] {
        rotina(
            [&] {
                if (Caminhos::existe("C:\\Vessora\\RegistroCivil\\intranet.net"))
                    abreModal("frmConectaIntranet");
                else
                    janela<frmInformativo>()->mostra(this);
            },
            {"MDIStart", "tlbSistema_ButtonClick"});
    });
}

void MDIStart::montaBarraSistema()
{
    tlbSistema = addToolBar("Sistema");
    tlbSistema->setObjectName("tlbSistema");
    m_configuracao = botao(tlbSistema, "configuracao", "Configurações do Sistema", "Configurações do Sistema", "frmSistema");
    tlbSistema->addSeparator();
    QAction *pesquisa = botao(tlbSistema, "pesquisar", "Pesquisas", "Pesquisas", nullptr);
    lista(pesquisa, {{"Consulta Unificada", "frmPesquisaUnificada"},
                     {"Consultar Casamento", "frmPesquisaCasamento"},
                     {"Consultar Nascimento", "frmPesquisa"},
                     {"Consultar Óbito", "frmPesquisaObito"}});
    static_cast<QToolButton *>(tlbSistema->widgetForAction(pesquisa))->setPopupMode(QToolButton::InstantPopup);
    tlbSistema->addSeparator();
    botao(tlbSistema, "selo", "Ativa Selos", "Ativa Selos", "frmSelos");
    botao(tlbSistema, "geradormatricula", "Gerador de Matrícula", "Gerador de Matrícula para novos modelos de Certidões",
          "frmGeraMatriculaCNJ");
    tlbSistema->addSeparator();
    connect(botao(tlbSistema, "sair", "Sair do Sistema", "Sair do Sistema", nullptr), &QAction::triggered, this,
            &MDIStart::exitSystem);
    tlbSistema->addSeparator();
    montaBotaoIntranet();

    auto *espaco = new QWidget;
    espaco->setSizePolicy(QSizePolicy::Expanding, QSizePolicy::Preferred);
    tlbSistema->addWidget(espaco);
    txtUserLogado = new ctlTexto;
    txtUserLogado->largura(12);
    txtUserLogado->maiusculas();
    txtUserLogado->setMaximumWidth(txtUserLogado->sizeHint().width());
    txtUserLogado->setFocusPolicy(Qt::ClickFocus); // else it has the focus at the start and takes Ctrl+X for itself
    tlbSistema->addWidget(txtUserLogado);
    connect(
        qApp, &QApplication::focusChanged, txtUserLogado,
        [this](QWidget *, QWidget *campo) {
            if (campo == txtUserLogado) txtUserLogado->selectAll();
        },
        Qt::QueuedConnection); // after the click has set its cursor
}

void MDIStart::montaBarraNotas()
{
    addToolBarBreak();
    tlbNotas = addToolBar("Notas");
    tlbNotas->setObjectName("tlbNotas");
    botao(tlbNotas, "cliente_firma", "Cliente firmas", "Cadastro de cliente para o reconhecimento de firmas", "frmCartao");
    botao(tlbNotas, "reconhecimento", "Etiqueta de Rec. Firma", "Reconhecimento de Firma pelo cartão de assinatura do cliente",
          "frmImprimirEtiqueta");
    botao(tlbNotas, "autenticacao", "Etiqueta de Autenticação", "Emissão de etiqueta de autenticação de documentos",
          "frmAutenticacao");
    tlbNotas->addSeparator();
    botao(tlbNotas, "cliente_lav", "Cliente lavratura", "Cadastro de Clientes para emissão de lavratura", nullptr)
        ->setEnabled(false);
    botao(tlbNotas, "lavratura", "Emissão lavratura", "Emissão de Lavratura", nullptr)->setEnabled(false);
}

MDIStart::MDIStart()
{
    aberta = this; // its menu is asked for while it is built
    setObjectName("MDIStart");
    setWindowTitle("Vessora");
    setContextMenuPolicy(Qt::NoContextMenu);
    montaMenu(this);
    montaBarraSistema();
    montaBarraNotas();
    for (QToolBar *barra : {tlbSistema, tlbNotas}) {
        barra->setMovable(false);
        barra->setToolButtonStyle(Qt::ToolButtonTextUnderIcon);
        barra->setIconSize({24, 24});
        barra->setContentsMargins(4, 0, 8, 0);
    }

    auto *marca = new QLabel;
    marca->setAlignment(Qt::AlignCenter);
    marca->setPixmap(marcaDoPrograma(540));
    m_web = new QFrame;
    m_web->setObjectName("WebBrowser1");
    m_web->hide();
    stbNotas = new QStatusBar;
    stbNotas->setObjectName("stbNotas");
    stbNotas->setSizeGripEnabled(false);
    m_oficial = new QLabel;
    escreventeAtual = new QLabel;
    for (QLabel *texto : {new QLabel("Oficial:"), m_oficial, new QLabel("Escrevente atual:"), escreventeAtual})
        stbNotas->addWidget(texto);
    auto *miolo = new QWidget;
    miolo->setLayout(coluna({m_web, estica(marca), stbNotas}));
    miolo->layout()->setContentsMargins({});
    miolo->layout()->setSpacing(0);
    setCentralWidget(miolo);
    setStatusBar(StatusBar());

    if (modRegWin::LeRegistro("BarraNotas") == "Error") modRegWin::GravaRegistro("BarraNotas", "0");
    if (modRegWin::LeRegistro("BarraStatus") == "Error") modRegWin::GravaRegistro("BarraStatus", "1");
    for (const char *item : {"itmnotas", "itmStatus"}) itemMenu(item)->setCheckable(true);
    itemMenu("itmnotas")->setChecked(modRegWin::LeRegistro("BarraNotas").toInt());
    itemMenu("itmStatus")->setChecked(modRegWin::LeRegistro("BarraStatus").toInt());
    mostraBarras();
    tlbNotas->show(); // every start shows it, whatever was remembered
}

void MDIStart::mostraBarras()
{
    const bool status = itemMenu("itmStatus")->isChecked();
    StatusBar()->setVisible(status);
    stbNotas->setVisible(status);
}

void MDIStart::trocaBarraNotas() // the click has turned the tick already
{
    const bool sim = itemMenu("itmnotas")->isChecked();
    tlbNotas->setVisible(sim);
    modRegWin::GravaRegistro("BarraNotas", sim ? "1" : "0");
}

void MDIStart::trocaBarraStatus()
{
    modRegWin::GravaRegistro("BarraStatus", itemMenu("itmStatus")->isChecked() ? "1" : "0");
    mostraBarras();
}

void MDIStart::TrocarEscrevente()
{
    const QString codigo = frmConsultaTabela::PesquisaTabela(this, "Selecione um escrevente", escreventes);
    if (!codigo.isEmpty() && Firmas::poeEscrevente(codigo)) {
        modRegWin::GravaRegistro("CodEscrevente", codigo);
        modRegWin::GravaRegistro("CodAssina", codigo); // the next labels are hers, too
    }
    escreventeAtual->setText(NomeEscreventeAtual);
}

void MDIStart::abre()
{
    setWindowTitle("Vessora   .::" + Config.NoCartorio + "::.");
    txtUserLogado->setText(UsuarioLogado);
    painel(Painel::Usuario)->setText(Config.Usuario);
    painel(Painel::Micro)->setText(Config.Micro);
    m_oficial->setText(Config.NoTitular);
    painel(Painel::Versao)->setText("v." + QApplication::applicationVersion());
    aplicaDireitos();
    m_configuracao->setEnabled(itemMenu("paramCartorio")->isEnabled());
    showMaximized();
    rotina([] { Firmas::CarregaEscrevente(); }); // its failure leaves the clerk with a window all the same
    escreventeAtual->setText(NomeEscreventeAtual);
}

bool MDIStart::event(QEvent *evento)
{
    if (evento->type() == QEvent::WindowActivate)
        QMetaObject::invokeMethod(
            this,
            [this] {
                rotina([this] { aoAtivar(); }, {"MDIStart", "MDIForm_Activate"});
            },
            Qt::QueuedConnection);
    return QMainWindow::event(evento);
}

void MDIStart::aoAtivar()
{
    if (m_ativando || !isVisible()) return;
    // Each message about the databases activates this window again when it closes: reading then would bring the next, for ever.
    if (std::exchange(m_leituraFalhou, false) || !falhaDoBanco(int(Banco::RC)).isEmpty()) return;
    acao::seInterrompida([this] { m_leituraFalhou = true; });
    const QScopedValueRollback ativando(m_ativando, true);
    painel(Painel::Endereco)->setText(NroIP);
    escreventeAtual->setText(NomeEscreventeAtual); // a label window may have found the first one
    while (isVisible() && !leCodigoServentiaCNJ()) {
        mensagem(
            "É obrigatório informar o código da serventia já cadastrado no CNJ no VESSORA, \r"
            "você será redirecionado para a tela de Configurações do Sistema para informar no campo o Código de sua SERVENTIA.",
            Icone::Critico);
        abreModal("frmSistema");
        if (isVisible() && !leCodigoServentiaCNJ()) exitSystem();
    }
}

void MDIStart::exitSystem()
{
    if (pergunta("Deseja sair do sistema?", "Sair do Sistema")) close();
}

void MDIStart::closeEvent(QCloseEvent *evento)
{
    // The other windows go first: where the clerk keeps one for its unfinished work, she must keep the menu too.
    const QWidgetList todas = QApplication::topLevelWidgets();
    for (const QPointer<QWidget> &outra : QList<QPointer<QWidget>>(todas.begin(), todas.end())) {
        if (!dynamic_cast<clsJanela *>(outra.data()) || !outra->isVisible() || outra->close()) continue;
        outra->raise();
        outra->activateWindow();
        return evento->ignore();
    }
    QMainWindow::closeEvent(evento);
    QApplication::quit();
}
