#include "birth/frmNascimento.h"
#include "annotations/frmSpell.h"
#include "birth/frmGemeosCad.h"
#include "birth/inclusao.h"
#include "birth/papers/leiautes.h"
#include "core/Functions.h"
#include "core/mdFuncoes.h"
#include "core/records/gemeos.h"
#include "core/records/sinais.h"
#include "core/serventia.h"
#include "core/sessao.h"
#include "images/frmTipoDigitalizacao.h"

frmNascimento::frmNascimento() : clsJanelaNascimento("frmNascimento", "Nascimento", "Nascimento de: ", ",")
{
    tabelas = campos();
    preencheListas();
    montaRegistro();
    montaRegistrando();
    abas(ssAbas, {{"&1 - Pais", montaPais()},
                  {"&2 - Dados Adicionais", montaAdicionais()},
                  {"&3 - Testemunhas", montaTestemunhas()},
                  {"&4 - Anotações/Averbações", montaAverbacoes()}});
    QLayout *fileira = montaBotoes();
    ligaPesquisas();
    ligaCrianca();
    ligaPessoas();
    monta(coluna(
        {fraDadosRegistro, linha({estica(fraRegistrando), quadro("Selo", coluna({estica(lstSelo)}))}), estica(ssAbas), fileira}));
    ordenaAvos();
    resize(1330, 680); // fits the offices' smallest screen
}

QLayout *frmNascimento::montaBotoes()
{
    const std::pair<QPushButton *, const char *> botoesDaBase[] = {{cmdConfirma, "&Confirma"},
                                                                   {cmdRegistraAto, "Registra &Ato"},
                                                                   {cmdImprimeModelos, "&Visualizar &Modelos"},
                                                                   {cmdCertidao, "Imprime Certidã&o "},
                                                                   {cmdImprimeLivro, "Imprime &Livro"},
                                                                   {cmdCorretor, "&Corretor Ortográfico"},
                                                                   {cmdDigitalizar, "&Digitalizar"},
                                                                   {cmdRetorna, "&Retorna"}};
    QList<Item> fileira{"Mantém dados?", cmbMantemDados, lblRegistroCancelado, mola()};
    for (const auto &[botao, texto] : botoesDaBase) {
        botao->setText(texto);
        fileira << botao;
    }
    ao(cmdImprimeModelos, [this] { imprimePorModelo(PapelSeguranca::PrimeiraVia); });
    ao(cmdCertidao, [this] { imprimeSemModelo(Impresso::Certidao); });
    ao(cmdImprimeLivro, [this] { imprimeSemModelo(Impresso::Livro); });
    ao(cmdCorretor, [this] { confereOrtografia(); });
    ao(cmdDigitalizar, [this] { digitaliza(); });
    ao(cmdConfirma, [this] {
        if (Valida() && confirmado()) grava();
    });
    ao(cmdRetorna, [this] { Retorna(); });
    return linha(fileira);
}

void frmNascimento::digitaliza()
{
    const QVariantMap na = comoGravado();
    frmTipoDigitalizacao::abre(Averbacao::Destino::Nascimento,
                               {TipoImagem::Nascimento, id(), na["cd_registro"].toString(), na["nu_livro"].toString(),
                                na["nu_folha"].toString(), na["no_pessoa"].toString()},
                               cmdDigitalizar);
}

/// Closes the fields that this office does not ask for, and hides the print buttons where it prints through models only.
void frmNascimento::aoCarregar()
{
    QList<QWidget *> semUso{lblCor, cmbCor};
    if (!Serventia::pedeOrdemDeFiliacaoEPeso()) semUso << lblNuOrdFili << txtNuOrdFili << lblPeso << txtPeso;
    for (QWidget *campo : semUso) campo->setEnabled(false);
    for (QLabel *lado : {lblLado, lblFrenteVerso}) lado->setVisible(Serventia::mostraLadoDaFolha());
    if (!leiauteNascimento() && !Serventia::imprimeNascimentoEmRelatorio())
        for (QPushButton *botao : {cmdImprimeLivro, cmdCertidao}) botao->hide();
    if (Serventia::pedeAdocao()) return;
    Label42->hide();
    cmbAdocao->hide();
    cmbAdocao->setIndice(listaNao);
}

void frmNascimento::prepara(AcaoRegistro acao)
{
    clsJanelaNascimento::prepara(acao);
    cmbGemeo->setIndice(semGemeos);
    cmbTipoDeclara->setIndice(int(Declaracao::SemRestricao));
    cmbAdocao->setIndice(listaNao);
    cmbTipoLocal->setIndice(int(TipoLocal::Hospital));
    for (ctlTexto *cidade : {txtCidadeResPai, txtCidadeResMae, txtCidadeResiDeclara}) cidade->setText(Config.NoCidade);
    for (ctlTexto *estado : {txtUFResPai, txtUFResMae, txtUfResiDeclara}) estado->setText(Config.NoEstado);
    anotaCopias();
    if (acao == AcaoRegistro::Especial || Serventia::sugereCidadeDoParto()) {
        txtNoCidade->setText(Config.NoCidade);
        txtNoEstado->setText(Config.NoEstado);
    }
    if (acao != AcaoRegistro::Novo) return;
    mskDtRegistro->setData(Estacao::hoje());
    if (const QString ultimo = ultimoNascimento(); !ultimo.isEmpty()) setWindowTitle(ultimo);
}

void frmNascimento::abreLugar(bool comLado)
{
    for (QWidget *campo : std::initializer_list<QWidget *>{txtCdRegistro, txtNuLivro, txtNuFolha, mskDtRegistro})
        campo->setEnabled(true);
    lblLado->setVisible(comLado);
    lblFrenteVerso->hide();
    cmbFrenteVerso->setVisible(comLado);
    cmbFrenteVerso->setEnabled(Acao == AcaoRegistro::Especial || !Serventia::mostraLadoDaFolha());
}

void frmNascimento::ajustaBotoes()
{
    if (Acao == AcaoRegistro::Especial) abreLugar(true);
    const bool altera = Acao != AcaoRegistro::Alteracao || Acesso.NaAlteraRegistros == "S";
    QList<QWidget *> blocos{
        fraDadosRegistro, fraRegistrando, Frame1, Frame2, SSTab1->widget(abaDeclarante), SSTab1->widget(abaSegundaPessoa)};
    for (const int pagina : {abaPais, abaTestemunhas, abaAverbacoes}) blocos << ssAbas->widget(pagina);
    for (QWidget *bloco : blocos) bloco->setEnabled(altera); // the tabs themselves stay open: she may look
    cmdConfirma->setEnabled(altera && !cancelado());
    cmdImprimeLivro->setEnabled(Acesso.NaImpriLivro == "S" && !cancelado());
    cmdCertidao->setEnabled(Acesso.NaImpriCertidao == "S" && !cancelado());
    cmdImprimeModelos->setEnabled(Acesso.NaImpriCertidao == "S" && !cancelado());
    cmdCriaNovaAVB->setEnabled(id() && !cancelado());
    for (QPushButton *botao : {cmdRegistraAto, cmdCorretor, cmdPesquisaNaCaMae, cmdPesquisaNaCaPai})
        botao->setEnabled(!cancelado());
    for (QPushButton *dosPais : {cmdPesquisaCasamentoPais, Command1}) dosPais->setEnabled(Acao != AcaoRegistro::Alteracao);
}

bool frmNascimento::carrega(qint64 id)
{
    const Nascimento n = abre(id, risco);
    if (!n.id) return false;
    Acao = AcaoRegistro::Alteracao;
    abreLugar(Config.RegFolhaNa > 1 || Serventia::mostraLadoDaFolha());
    chkDNVInexistente->setChecked(n.tabelas["NASCIMENTO"]["nu_dn"].toString().trimmed().isEmpty());
    m_carregado = true;
    abreTestemunhas();
    gravado(n);
    const std::pair<QLabel *, ctlTexto *> documentos[] = {{lblDocMae, txtDocMae}, {lblDocEmancipa, txtDocEmancipacao}};
    for (const auto &[rotulo, campo] : documentos)
        for (QWidget *w : std::initializer_list<QWidget *>{rotulo, campo}) w->setVisible(campo->texto().size() > 3);
    averbacoes.mostra(n.id);
    mostraImagens(cmdDigitalizar, "IMA_NASCIMENTO");
    return true;
}

void frmNascimento::confereOrtografia()
{
    if (!pergunta("Executa corretor ortográfico?")) return;
    clsSpell::confere({{"Nome do Registrando", txtNoPessoa->texto()},
                       {"Nome do Pai", txtNoPai->texto()},
                       {"Nome da Mãe", txtNoMae->texto()},
                       {"Nome do Avô Paterno", txtNoPaiPai->texto()},
                       {"Nome da Avó Paterna", txtNoMaePai->texto()},
                       {"Nome do Avô Materno", txtNoPaiMae->texto()},
                       {"Nome da Avó Materna", txtNoMaeMae->texto()},
                       {"Nome do Declarante", txtNomeDeclara->texto()},
                       {"Nome da 1a.Testemunha", txtTestemunha1->texto()},
                       {"Nome da 2a.Testemunha", txtTestemunha2->texto()}},
                      this);
}

static bool outrosGemeos(const QStringList &gravados) { return janela<frmGemeosCad>()->nomes() != gravados; }

bool frmNascimento::alterado() const { return digitado() != antes || outrosGemeos(gemeosGravados) || averbacoes.corrigidas(); }

bool frmNascimento::digitadoPorGravar() const { return clsJanelaNascimento::digitadoPorGravar() || outrosGemeos(gemeosGravados); }

void frmNascimento::Retorna()
{
    const bool gemeo =
        id() && !m_carregado && cmbGemeo->indice() > semGemeos && m_gemeosAnteriores < janela<frmGemeosCad>()->nomes().size();
    const bool outra = gemeo || cmbMantemDados->indice() == listaSim;
    const bool porGravar = id() ? alterado() : !outra && Functions::Valor(txtCdRegistro->texto()) > 0;
    if (porGravar && cmdConfirma->isEnabled()) {
        if (confirmado() && !(Valida() && grava())) return; // what she typed stays
    } else if (!id() && digitou({cmbMantemDados}) && !desisteDoDigitado()) {
        return;
    }
    if (outra)
        ProximaCrianca(gemeo);
    else
        descarrega();
}

void frmNascimento::ProximaCrianca(bool gemeo)
{
    if (!podeIncluir(Acesso.NaIncluiNovo)) return;
    const QString nome = gemeo ? VerGemeos() : QString();
    Acao = habilitado(txtCdRegistro) ? AcaoRegistro::Especial : AcaoRegistro::Novo;
    cmdConfirma->setText(Acao == AcaoRegistro::Especial ? "Confirma Especial?" : "Confirma Inclusão?");
    cmdConfirma->setShortcut(Qt::ALT | Qt::Key_C); // these texts name no letter
    m_carregado = false;
    proximoFilho(gemeo);
    txtNoPessoa->setText(nome);
    if (declarante() == Declarante::Registrando) txtNomeDeclara->clear(); // who declares the own birth
    if (!gemeo) {
        txtAnoAve->clear(); // the former child's annotations, out of sight on their page
        for (IdadeDoGenitor &genitor : m_idadesDosPais) genitor.doParto = genitor.idade->texto();
    }
    chkDNVInexistente->setChecked(false);
    cmdDigitalizar->setText(mdFuncoes::LegendaDigitalizacao(0));
    const QDate dia = mskDtRegistro->data(), hoje = Estacao::hoje();
    if (Acao == AcaoRegistro::Novo)
        mskDtRegistro->setData(hoje); // that of the child before may be yesterday's
    else if (!gemeo && (dia.year() != hoje.year() || dia.month() != hoje.month()))
        mskDtRegistro->clear();
    cmbMantemDados->setEnabled(!gemeo);
    if (!gemeo) {
        cmbMantemDados->setIndice(listaNao);
        m_gemeosAnteriores = 0;
        janela<frmGemeosCad>()->setNomes({});
    }
    mostraContaDeGemeos();
    ajustaBotoes();
    foca(txtDN);
}

/// The child on the screen changes places with the next one of the list, which always holds the others.
QString frmNascimento::VerGemeos()
{
    const auto lista = janela<frmGemeosCad>();
    QStringList nomes = lista->nomes();
    if (nomes == gemeosGravados) nomes = nomesNaLista(id()); // one may have been corrected on another workstation
    QString proximo = std::exchange(nomes[m_gemeosAnteriores], txtNoPessoa->texto().trimmed());
    lista->setNomes(nomes);
    ++m_gemeosAnteriores;
    return proximo;
}

/// "3/1": three children were announced, and one has its term.
void frmNascimento::mostraContaDeGemeos()
{
    if (cmbGemeo->indice() <= semGemeos) return lblNuGemeos->setText("0/0");
    const int anunciados = cmbGemeo->indice() + 1;
    const int gravados = m_carregado ? anunciados : m_gemeosAnteriores + (id() ? 1 : 0);
    lblNuGemeos->setText(QString("%1/%2").arg(anunciados).arg(gravados));
}
