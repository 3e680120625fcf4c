#include "startup/frmLogin.h"
#include "core/Senhas.h"
#include "core/globais.h"
#include "core/sessao.h"
#include "core/windows/efeitos.h"
#include "platform/Ajustes.h"
#include "platform/Estacao.h"
#include "platform/estilo.h"
#include "platform/queda.h"
#include "startup/frmAguarde.h"
#include "startup/frmInformativoVersao.h"
#include <QApplication>
#include <QPainter>

/// The program's mark in white on the accent.
static QLabel *faixaDaMarca()
{
    QPixmap marca = marcaDoPrograma(300);
    QPainter pintor(&marca);
    pintor.setCompositionMode(QPainter::CompositionMode_SourceIn);
    pintor.fillRect(marca.rect(), Qt::white);
    pintor.end();
    QPalette cores;
    cores.setColor(QPalette::Window, Tinta::destaque);
    auto *faixa = new QLabel;
    faixa->setPixmap(marca);
    faixa->setAlignment(Qt::AlignCenter);
    faixa->setFixedWidth(220);
    faixa->setPalette(cores);
    faixa->setAutoFillBackground(true);
    return faixa;
}

frmLogin::frmLogin() : clsJanela("frmLogin", "Identifique-se")
{
    txtSenha->senha('#');
    for (ctlTexto *campo : {txtNoUsuario, txtSenha}) campo->largura(24);
    cmdConfirmaLogin->setText("&Confirmar");
    cmdRetornaLogin->setText("&Retornar");
    Label3->setText("Não sabe o código da sua Serventia já Cadastrado no CNJ?");
    Label5->setText("Está com Dúvidas sobre os novos Modelos de Certidões ?");
    for (QLabel *ligacao : {Label4, Label6}) {
        ligacao->setText("Clique aqui");
        QFont sublinhada;
        sublinhada.setUnderline(true);
        ligacao->setFont(sublinhada);
        pinta(ligacao, Tinta::destaque);
        ligacao->setCursor(Qt::PointingHandCursor);
        guardaLugar(ligacao);
    }
    feliznatal->setText("Feliz Natal!");
    Picture1->setText("★ ★ ★");
    for (QLabel *natal : {Picture1, feliznatal}) pinta(destaca(natal), Tinta::alerta);
    const auto versao = new QLabel("Versão " + QApplication::applicationVersion());
    const auto micro = new QLabel(Estacao::nome());
    const auto banco = new QLabel("Versão do Banco de Dados:");
    for (QLabel *miudo : {Label3, Label5, versao, micro, banco, lblVersao}) pinta(miudo, Tinta::discreto);
    auto *entrada = new QVBoxLayout;
    entrada->setContentsMargins(24, 28, 28, 16);
    entrada->addLayout(linha({destaca(new QLabel("Digite seu login e senha para entrar")), mola(), Picture1, feliznatal}));
    entrada->addSpacing(12);
    entrada->addLayout(coluna({acima("&Usuário", txtNoUsuario), acima("&Senha", txtSenha)}));
    entrada->addSpacing(6);
    entrada->addLayout(botoes({cmdConfirmaLogin, cmdRetornaLogin}));
    entrada->addSpacing(22);
    entrada->addLayout(coluna({linha({Label3, Label4, mola()}), linha({Label5, Label6, mola()})}));
    entrada->addSpacing(14);
    entrada->addLayout(linha({versao, micro, mola(), banco, lblVersao}));
    monta(linha({faixaDaMarca(), estica(entrada)}));
    layout()->setContentsMargins({});

    ao(txtSenha, [this] { cmdConfirmaLogin->setEnabled(!txtSenha->texto().isEmpty()); });
    ao(cmdConfirmaLogin, [this] { Confirma(); });
    ao(cmdRetornaLogin, [this] { descarrega(); });
    pisca(this, Label4, Timer1);
}

void frmLogin::aoCarregar()
{
    const bool dezembro = Estacao::hoje().month() == 12;
    feliznatal->setVisible(dezembro);
    Picture1->setVisible(dezembro);
    cmdConfirmaLogin->setEnabled(false);
    lblVersao->setText(QString::number(VerBanco));
    clsBaseRc base(Banco::TMP);
    txtNoUsuario->setText(base.Executa("SELECT no_usuario FROM rc_usuario")["no_usuario"]);
    Timer1->start(900);
}

void frmLogin::aoAtivar() { foca(txtNoUsuario->texto().trimmed().isEmpty() ? txtNoUsuario : txtSenha); }

void frmLogin::aoDescarregar(bool &)
{
    if (!m_entrou) QApplication::quit();
}

bool frmLogin::eventFilter(QObject *controle, QEvent *evento)
{
    if (controle == Label4 && evento->type() == QEvent::Enter) Timer1->stop();
    if (controle == Label4 && evento->type() == QEvent::MouseButtonRelease &&
        !Estacao::abreEndereco(Ajustes::le("Enderecos/Serventias")))
        mensagem("Não foi possível executar o navegador!", Icone::Aviso);
    if (controle == Label6 && evento->type() == QEvent::MouseButtonRelease) janela<frmInformativoVersao>()->mostraModal(this);
    return clsJanela::eventFilter(controle, evento);
}

/// Why this user may not enter, or "". On success the rights of the group are loaded.
static QString recusaLogin(const QString &usuario, const QString &senha)
{
    clsBaseRc base(Banco::RC);
    const clsRegistros r =
        base.Executa("SELECT no_login, cd_senha, cd_grupo FROM SISTEMA_USUARIO WHERE no_login = ? COLLATE PT", {usuario});
    if (!r) return "Digite a senha novamente";
    if (!r.RecordCount()) return "Usuário não encontrado!";
    const bool confere = Senhas::confere(senha, r["cd_senha"]);
    if (!Acesso.carrega(r["cd_grupo"])) return "Você não está cadastrado em nenhum Grupo de permissões !!!";
    if (!confere) return "Senha não confere !!!";
    if (Senhas::antiga(r["cd_senha"]))
        base.ExeCommand("UPDATE SISTEMA_USUARIO SET cd_senha = ? WHERE no_login = ? COLLATE PT", {Senhas::cifra(senha), usuario});
    return {};
}

static bool lembraCodigoCNJ() // false: the clerk does not go on without the national code
{
    if (leCodigoServentiaCNJ()) return true;
    static const QString traco = QString(51, '_') + ' ';
    return pergunta(QStringList{"NOVOS MODELOS DE CERTIDÃO", traco, "Conselho Nacional de Justiça",
                                "PROVIMENTO: ", "Conforme o provimento Nº3, para  o VESSORA gerar o ",
                                "número de matrícula, é preciso informar o CÓDIGO DA SERVENTIA ",
                                "JÁ CADASTRADA no CNJ. PASSO A PASSO: ", "Clique em CONFIGURAÇÕES DO SISTEMA, ",
                                "localize o campo CÓDIGO DA SERVENTIA e informe o mesmo.", "Clique em CONFIRMAR.", traco,
                                "DESEJA CONTINUAR A OPERAÇÃO ?"}
                        .join('\r'),
                    "Atenção", Padrao::Nao);
}

void frmLogin::Confirma()
{
    UsuarioLogado = txtNoUsuario->texto();
    QString recusa;
    {
        const Ampulheta ampulheta;
        recusa = recusaLogin(UsuarioLogado, txtSenha->texto());
    }
    if (!recusa.isEmpty()) {
        QApplication::beep();
        mensagem(recusa, Icone::Aviso, "Login");
        return foca(txtSenha);
    }
    clsBaseRc(Banco::TMP).ExeCommand("UPDATE rc_usuario SET no_usuario = ?", {UsuarioLogado});
    if (!lembraCodigoCNJ()) return descarrega();

    carregaSessao(UsuarioLogado);
    queda::limpaQuandoPuder("DELETE FROM SISTEMA_SEMAFORO WHERE NOME_MICRO = ?", {Config.Micro}); // left there by a crash
    m_entrou = true;
    descarrega();
    janela<frmAguarde>()->passaAdiante();
}
