#include "marriage/frmCasamento.h"
#include "core/records/RegistroGravado.h"
#include "core/records/camposRegistro.h"
#include "core/serventia.h"
#include "images/frmTipoDigitalizacao.h"
#include "marriage/banns/frmAgendaCA.h"
#include "marriage/frmComunicNoiva.h"
#include "marriage/frmComunicNoivo.h"
#include "marriage/frmPactoNupcial.h"
#include "marriage/frmRegime.h"
#include "marriage/frmTestemunhasDoProcesso.h"
#include "marriage/papers/impressos.h"
#include <QApplication>
#include <QScopedValueRollback>

frmCasamento::frmCasamento()
    : clsJanelaRegistro("frmCasamento", "Casamento"), selos(this, lstSelo, txtNuSelo, cmdRegistraAto,
                                                            [this]() -> std::optional<clsSelos::Ato> {
                                                                if (id() && !RegistroGravado::emVigor(Banco::CA, id())) return {};
                                                                return atoDoCasamento(m_gravado);
                                                            }),
      averbacoes(
          this, Averbacao::Destino::Casamento, lstTipoAvb, txtTextoAvb, cmdCriaNovaAVB, [this] { return id(); },
          [this](const AverbacaoGravada &nova) {
              if (nova.cancelou) m_gravado.tabelas["CASAMENTO"]["cd_situacao_termo"] = registroCancelado;
              lblRegistroCancelado->setVisible(m_gravado.cancelado());
              selos.mostraCobrados();
              ajustaBotoes();
          }),
      m_testemunhas(nova<frmTestemunhasDoProcesso>()), m_pacto(nova<frmPactoNupcial>())
{
    descreveContraentes();
    m_noivo.assentos = nova<frmComunicNoivo>();
    m_noiva.assentos = nova<frmComunicNoiva>();
    m_tabelas = campos();
    montaRegistro();
    abas(ssAbas, {{"&1 - CONTRAENTE_1", montaContraente(m_noivo)},
                  {"&2 - CONTRAENTE_2", montaContraente(m_noiva)},
                  {"&3 - Dados Adicionais", montaAdicionais()},
                  {"&4 - Averbações/Anotações", montaAverbacoes()}});
    monta(coluna({linha({estica(fraDadosRegistro), quadro("Selo", coluna({estica(lstSelo)}))}), estica(ssAbas), montaBotoes()}));
    resize(1330, 690); // fits the offices' smallest screen

    ligaRegistro();
    ligaAdicionais();
    for (Contraente *c : {&m_noivo, &m_noiva}) {
        ligaIdentidade(*c);
        ligaOrigem(*c);
        ligaEstadoCivil(*c);
        ligaConsentimento(*c);
        ligaPais(*c);
    }
    ligaBotoes();
    for (QTabWidget *paginas : {ssAbas, SSTab1, SSTab2}) paginas->setFocusPolicy(Qt::NoFocus); // Alt and a digit open them
    for (QTabWidget *paginas : {SSTab1, SSTab2}) ao(paginas, [paginas] { esqueceFoco(paginas); });
    ao(ssAbas, [this] { mudaAba(); });
}

void frmCasamento::ligaBotoes()
{
    ao(cmdConfirma, [this] { Confirma(); });
    ao(cmdRetorna, [this] { Retorna(); });
    ao(cmdEfetiva, [this] { Efetiva(); });
    ao(cmdImprimeLivro, [this] { ImprimeLivroCasamento(paraImprimir()); });
    ao(cmdDocumentos, [this] { ImprimeDocumentos(); });
    ao(cmdEscrituraPacto, [this] { AbrePacto(); });
    ao(cmdTestProcesso, [this] { AbreTestemunhas(); });
    ao(cmdAgenda, [this] {
        constexpr int diasDeUmAno = 365;
        frmAgendaCA::abre(diasDeUmAno, this);
        foca(txtDtCasamento);
    });
    aoF2(txtDtCasamento, [this] { cmdAgenda->click(); });
    selos.descreveNoClique();
    ao(cmdCertidao, [this] {
        frmTipoDigitalizacao::abre(Averbacao::Destino::Casamento, {TipoImagem::Casamento, id()}, cmdCertidao);
    });
}

/// What differs from office to office.
void frmCasamento::aoCarregar()
{
    Config.releParaCasar();
    if (Serventia::aceitaObservacoesLongas()) {
        txtQualifTestemunhas->setFont(QFont("Courier New"));
        txtQualifTestemunhas->setMaxLength(letrasDeTextoLongo);
    }
    limitaObservacao();
    for (QWidget *campo : std::initializer_list<QWidget *>{lblNuControle, txtNuControle})
        campo->setVisible(Serventia::numeraControleECaixa());
    txtNuCaixa->hide();
    mostraCampo(txtCodCivil, Serventia::pedeCodigoCivil());
    if (Serventia::temProcessoResumido())
        for (QWidget *campo :
             std::initializer_list<QWidget *>{cmdImprimeLivro, chkDispProclama, lblVivemJuntos, cmbVivemJuntos, cmbHabilitFora})
            mostraCampo(campo, false);
    habilitaCartorioFora();
    for (Contraente *c : {&m_noivo, &m_noiva}) habilitaPeloEstadoCivil(*c);
    ajustaBotoes();
}

void frmCasamento::prepara(AcaoRegistro acao)
{
    clsJanelaRegistro::prepara(acao);
    const bool especial = acao == AcaoRegistro::Especial;
    txtJuizDePaz->setText(Config.Juiz);
    txtEscrivao->setText(Config.NoTitular);
    listaRegimes({}, {especial ? "Não consta" : "Do Regime de Separação Obrigatória", "Comunhão de Bens"});
    ajustaBotoes();
    if (especial) {
        abreLugar();
        return leva(txtCdRegistro);
    }
    cmbTipoCasamento->setIndice(int(TipoCasamento::Civil));
    txtDtProcesso->setData(Estacao::hoje());
    for (const Contraente *c : {&m_noivo, &m_noiva}) {
        for (ctlTexto *cidade : {c->cidade, c->pai.cidade, c->mae.cidade}) cidade->setText(Config.NoCidade);
        for (ctlTexto *uf : {c->uf, c->pai.uf, c->mae.uf}) uf->setText(Config.NoEstado);
    }
    if (Serventia::sugereArtigoDoCodigoCivil()) txtCodCivil->setText("Art.1.525 do Código Civil Brasileiro ");
    leva(cmbTipoCasamento);
}

void frmCasamento::listaRegimes(const QStringList &antes, const QStringList &depois)
{
    txtNoRegime->limpa();
    txtNoRegime->acrescenta(antes +
                            QStringList{"Do Regime de Comunhão Parcial de Bens", "Do Regime de Comunhão Universal de Bens",
                                        "Do Regime de Participação Final nos Aqüestos", "Do Regime de Separação de Bens",
                                        "Do Regime de Separação Convencional"} +
                            depois);
    txtNoRegime->setIndice(SemEscolha);
}

void frmCasamento::abreLugar()
{
    habilita(
        {txtCdRegistro, txtNuLivro, txtNuFolha, txtNuProcesso, txtDtProcesso, txtNuEdital, txtNuLivroEdital, txtNuFolhaEdital},
        true);
}

/// By the group's rights and the state of the process.
void frmCasamento::ajustaBotoes()
{
    const QScopedValueRollback quieta(m_quieta, true); // a field that is closed passes the focus on
    const bool cancelado = m_gravado.cancelado(), emVigor = id() && !cancelado, temTermo = m_gravado.termo() > 0;
    const bool altera = Acao != AcaoRegistro::Alteracao || Acesso.CaAlteraRegistros == "S";
    for (QWidget *pagina : paginas()) pagina->setEnabled(altera); // the tabs themselves stay open: she may look
    habilita({fraDadosRegistro, ssAbas->widget(AbaAverbacoes)}, altera);
    cmdConfirma->setEnabled(altera && !cancelado);
    cmdEfetiva->setEnabled(emVigor && !temTermo && Acesso.CaEfetiva == "S");
    cmdImprimeLivro->setEnabled(emVigor && Acesso.CaImpriLivro == "S");
    cmdDocumentos->setEnabled(podeImprimir());
    cmdCertidao->setEnabled(emVigor);
    cmdCriaNovaAVB->setEnabled(emVigor && temTermo);
    habilita({cmdRegistraAto, cmdAgenda}, !cancelado);
}

void frmCasamento::Retorna()
{
    if (!id()) {
        if (desisteDoDigitado()) descarrega();
        return;
    }
    const bool alterado = digitado().tabelas != m_antes || averbacoes.corrigidas();
    const bool grava = alterado && cmdConfirma->isEnabled() && pergunta("Confirma Alteração de Casamento?");
    if (grava && !(Valida() && temProcesso() && Altera())) return; // what she typed stays
    descarrega();
}

// The way of the focus

QList<QWidget *> frmCasamento::paginas() const
{
    return {SSTab1->widget(0), SSTab1->widget(1), SSTab2->widget(0), SSTab2->widget(1), ssAbas->widget(AbaAdicionais)};
}

/// Qt enters a page by the field that had the focus there last, whose rules would run before the page's first field gets it.
void frmCasamento::esqueceFoco(const QTabWidget *paginas)
{
    for (int i = 0; i < paginas->count(); ++i) {
        QWidget *ultimo = paginas->widget(i)->focusWidget();
        if (ultimo && i != paginas->currentIndex() && !ultimo->hasFocus()) ultimo->clearFocus();
    }
}

void frmCasamento::mudaAba()
{
    esqueceFoco(ssAbas);
    if (ssAbas->currentIndex() != AbaNoivo) SSTab1->setCurrentIndex(0); // a spouse's tab opens on the name
    if (ssAbas->currentIndex() != AbaNoiva) SSTab2->setCurrentIndex(0);
    if (ssAbas->currentIndex() != AbaAverbacoes || !isVisible() || !id() || m_gravado.termo()) return;
    QApplication::beep();
    mensagem("Não é possível a criação de averbação com o termo = 0", Icone::Critico);
}

static bool ultimoDaPagina(const QWidget *campo, const QWidget *pagina)
{
    if (!pagina->isAncestorOf(campo)) return false;
    for (const QWidget *w = campo->nextInFocusChain(); w != campo; w = w->nextInFocusChain())
        if (w->isEnabled() && w->isVisible() && w->focusPolicy() & Qt::TabFocus) return !pagina->isAncestorOf(w);
    return true;
}

/// From the last field of a page to the next page, up to the bride's parents; the other tabs are opened by choice.
bool frmCasamento::focusNextPrevChild(bool adiante)
{
    const QScopedValueRollback voltando(m_voltando, !adiante);
    const QList<QWidget *> primeiros{txtPaiNoivo, txtNoNoiva, txtPaiNoiva};
    const QWidget *campo = focusWidget();
    const bool pelaTecla = campo && campo->isVisible() && campo->isEnabled(); // Qt also moves on from a page that it hides
    for (int i = 0; adiante && pelaTecla && i < primeiros.size(); ++i) {
        if (!ultimoDaPagina(campo, paginas()[i])) continue;
        foca(primeiros[i]);
        return true;
    }
    return clsJanelaRegistro::focusNextPrevChild(adiante);
}

void frmCasamento::leva(QWidget *campo)
{
    const QScopedValueRollback quieta(m_quieta, true);
    foca(campo);
}

bool frmCasamento::aoTeclar(QKeyEvent *tecla)
{
    if (tecla->key() != Qt::Key_Asterisk || !(tecla->modifiers() & Qt::KeypadModifier) || !txtNoRegime->hasFocus())
        return clsJanelaRegistro::aoTeclar(tecla);
    escolheNaLista<frmRegime>({txtNoRegime});
    return true;
}

bool frmCasamento::eventFilter(QObject *controle, QEvent *evento)
{
    if (evento->type() == QEvent::KeyPress) {
        const int tecla = static_cast<QKeyEvent *>(evento)->key();
        m_pelasSetas = tecla == Qt::Key_Up || tecla == Qt::Key_Down;
    } else if (evento->type() == QEvent::MouseButtonPress) {
        m_pelasSetas = false;
        if (controle == Label46) liberaRegime();
    }
    return clsJanelaRegistro::eventFilter(controle, evento);
}

// How rules are bound to fields

void frmCasamento::aoMudar(ctlCombo *lista, Faz regra)
{
    ao(lista, [=, this] {
        if (!m_quieta) regra();
    });
}

void frmCasamento::aoChegar(QWidget *campo, Faz regra)
{
    aoEntrar(campo, [=, this] {
        if (!m_quieta) regra();
    });
}

void frmCasamento::aoDeixar(QWidget *campo, Faz regra)
{
    aoSair(campo, [=, this] {
        if (emUso() && !vaiEmbora(campo)) regra();
    });
}

bool frmCasamento::escolheuOndeIr() const { return m_voltando || QApplication::mouseButtons(); }

bool frmCasamento::emUso() const { return isVisible() && Acao != AcaoRegistro::Nenhuma && !m_quieta; }

void frmCasamento::confereAoSair(QWidget *campo, std::function<bool()> regra)
{
    aoDeixar(campo, [=, this] {
        if (!regra()) voltaFoco(campo);
    });
}

bool frmCasamento::mudou(const QWidget *campo) const { return !id() || campoMudou(m_tabelas, m_antes, campo); }

bool frmCasamento::recusa(const QString &texto)
{
    mensagem(texto, Icone::Critico);
    return false;
}

void frmCasamento::habilita(std::initializer_list<QWidget *> campos, bool sim)
{
    for (QWidget *campo : campos) campo->setEnabled(sim);
}
