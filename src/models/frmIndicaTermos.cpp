#include "models/frmIndicaTermos.h"
#include "annotations/ListaAverbacoes.h"
#include "core/records/listas.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "declarations/atosGratuitos.h"
#include "fees_seals/ListaSelos.h"
#include "models/copiaModelos.h"
#include "models/frmIndicaTermosPesquisa.h"
#include "platform/Caminhos.h"
#include "platform/Estacao.h"
#include "platform/clsArquivoTexto.h"
#include "platform/clsBaseRc.h"
#include <QApplication>
#include <QScopedValueRollback>

static const QString pastaLocal = "C:\\Vessora\\RegistroCivil\\";

void imprimeModelos(const PedidoModelo &pedido, QWidget *dono)
{
    const auto j = nova<frmIndicaTermos>();
    j->prepara(pedido, dono);
    j->mostraModal(dono);
    if (!j->abriu() && pedido.desistiu) pedido.desistiu();
}

frmIndicaTermos::frmIndicaTermos() : clsJanela("frmIndicaTermos", "IMPRESSÃO DE MODELOS")
{
    File1->setSelectionMode(QAbstractItemView::ExtendedSelection);
    File1->linhas(12);
    Dir1->linhas(12);
    cmdAbrirModelo->setText("&Abrir Documento");
    cmdFechar->setText("&Fechar");
    for (char letra = 'A'; letra <= 'Z'; ++letra)
        if (Caminhos::existePasta(QString(letra) + ":\\")) Drive1->acrescenta(QString(letra) + ":");

    for (ctlTexto *campo : findChildren<ctlTexto *>()) {
        if (campo == txtRecebiDe) continue;
        campo->setReadOnly(true);
        campo->setFocusPolicy(Qt::NoFocus);
        campo->largura(8);
    }
    for (const Quadro &q : quadros) montaQuadro(q);
    quadro(Frame1, linha({txtNumeroLivro})); // never shown
    monta(coluna({frNa, frCa, frOb, frLivroE, linha({"Recebi de:", estica(txtRecebiDe)}),
                  estica(linha({quadro("Selecione a Pasta", coluna({Drive1, lblPasta, estica(Dir1)})),
                                estica(quadro("Selecione o(s) modelo(s) a ser(erem) impresso(s)",
                                              coluna({estica(File1), lblSelecionado})))})),
                  botoes({cmdAbrirModelo, cmdFechar})}));
    for (const Quadro &q : quadros) q.quadro->hide();
    foca(File1);

    for (QPushButton *botao : {cmdLocalizaNa, cmdLocalizaCA, cmdLocalizaOB}) ao(botao, [this] { localiza(this); });
    aoSair(txtRecebiDe, [this] { txtRecebiDe->setText(txtRecebiDe->text().trimmed()); });
    ao(Drive1, [this] { abrePasta(Drive1->texto() + '\\'); });
    connect(Dir1, &QListWidget::itemClicked, this, [this] { listaModelos(Dir1->dado().toString()); });
    aoEscolher(Dir1, [this] {
        if (Dir1->indice() >= 0) abrePasta(Dir1->dado().toString());
    });
    connect(File1, &QListWidget::itemSelectionChanged, this, [this] { contaSelecionados(); });
    aoEscolher(File1, [this] {
        if (File1->selectedItems().isEmpty() && File1->currentItem()) // the list opens on its first model, unmarked
            File1->currentItem()->setSelected(true);
        cmdAbrirModelo->click();
    });
    ao(cmdAbrirModelo, [this] { abreDocumento(); });
    ao(cmdFechar, [this] { descarrega(); });
}

void frmIndicaTermos::montaQuadro(const Quadro &q)
{
    QList<Item> lugar{q.lugar[0], "Livro:", q.lugar[1], "Folha:", q.lugar[2]};
    if (q.quadro == frCa) lugar << "Processo:" << txtNuProcesso << "Sequência:" << txtNuSeqCa;
    lugar << mola();
    if (q.localiza) {
        q.localiza->setText("&Localizar");
        lugar << q.localiza;
    }
    for (QWidget *campo : q.lugar) destaca(campo);
    QList<Rotulado> linhas{{"Termo:", estica(linha(lugar))}};
    for (const auto &[rotulo, campo, figura] : q.nomes) {
        linhas << Rotulado{rotulo, estica(linha({estica(campo), figura}))};
        figura->setPixmap(icone("confirmar").pixmap(16, 16));
    }
    q.quadro->setTitle(q.titulo);
    quadro(q.quadro, ficha(linhas));
}

void frmIndicaTermos::prepara(const PedidoModelo &novo, QWidget *dono)
{
    mostraRegistro(novo);
    txtNumeroLivro->setText(pedido.fontes.etiquetaLivro);
    abrePasta(pastaModelos() + tipoModelo(pedido.de).pasta);
    for (const Quadro &q : quadros)
        if (!pedido.id && q.localiza && visivel(q.quadro)) localiza(dono);
}

const QGroupBox *frmIndicaTermos::quadroDe(const TipoModelo &tipo) const
{
    switch (tipo.banco) {
    case Banco::NA: return frNa;
    case Banco::CA: return frCa;
    case Banco::OB: return frOb;
    case Banco::LivroE: return frLivroE;
    default: return nullptr;
    }
}

static QPalette brancoNoVermelho()
{
    QPalette cores;
    cores.setColor(QPalette::Base, Qt::red);
    cores.setColor(QPalette::Text, Qt::white);
    return cores;
}

/// Marriages do not store where they stand on their sheet. It matters where it holds four, two a side.
static int posicaoDoCasamento(const RegistroModelo &casamento)
{
    constexpr int porFolha = 4;
    const QString coluna = casamento.texto("nu_livro").contains("AUX") ? "nu_registros_folha_cr" : "nu_registros_folha";
    const qint64 termo = casamento.valor("nu_registro").toLongLong();
    if (!termo || clsBaseRc(Banco::CA).Executa("SELECT * FROM CA_SISTEMA")[qPrintable(coluna)].toInt() != porFolha) return 0;
    const clsRegistros antes = clsBaseRc(Banco::CA).Executa(
        "SELECT count(*) AS termos FROM CASAMENTO WHERE nu_registro >= ? AND nu_registro < ? AND nu_livro = ? AND nu_folha = ?",
        {termo - porFolha, termo, casamento.valor("nu_livro"), casamento.valor("nu_folha")});
    return 1 + antes["termos"].toInt() % porFolha;
}

void frmIndicaTermos::mostraRegistro(const PedidoModelo &novo)
{
    pedido = novo;
    const TipoModelo &tipo = tipoModelo(pedido.de);
    const RegistroModelo r = carregaRegistro(tipo, pedido.id, pedido.fontes);
    achado = r.aberto() || tipo.fontes.isEmpty();
    auditado = false;
    posicaoNaFolha = pedido.de == ModeloDe::Casamento ? posicaoDoCasamento(r) : r.valor("cd_posicao").toInt();
    txtNuProcesso->setText(r.texto("nu_processo"));
    txtNuSeqCa->setText(r.texto("nu_sequencia"));
    for (const Quadro &q : quadros) {
        q.quadro->setVisible(q.quadro == quadroDe(tipo));
        if (!visivel(q.quadro)) continue;
        for (int i = 0; i < q.lugar.size(); ++i) q.lugar[i]->setText(r.texto(tipo.lugar[i]));
        const bool falta = !achado && (pedido.id || !q.localiza); // without a key the clerk has yet to look
        for (int i = 0; i < q.nomes.size(); ++i) {
            q.nomes[i].campo->setText(falta ? q.naoEncontrado : r.texto(tipo.nomes[i]));
            q.nomes[i].campo->setPalette(falta ? brancoNoVermelho() : QPalette());
            q.nomes[i].figura->setVisible(achado);
        }
    }
}

void frmIndicaTermos::localiza(QWidget *dono)
{
    const TipoModelo &tipo = tipoModelo(pedido.de);
    if (!podeCertificar(tipo.banco)) return;
    const auto id = frmIndicaTermosPesquisa::escolhe(tipo, dono);
    if (!id || *id == pedido.id) return;
    if (!ListaSelos::imprimeSemSelo()) return; // seals are marked in a record's own window only

    PedidoModelo outro{pedido.de, *id, {}};
    const auto averbacoes = ListaAverbacoes::marcadasAoAbrir(Averbacao::Destino(tipo.banco), *id);
    outro.fontes.averbacoes = averbacoes.textos;
    outro.fontes.nomesAverbacoes = averbacoes.nomes;
    mostraRegistro(outro);
    propoeModelo();
    contaSelecionados();
    foca(File1);
}

void frmIndicaTermos::abrePasta(const QString &caminho)
{
    const QSignalBlocker quieto(Drive1);
    Drive1->setCurrentIndex(Drive1->findText(caminho.left(2), Qt::MatchFixedString));
    Dir1->limpa();
    if (caminho.count('\\') > 1) Dir1->acrescenta("..", caminho.section('\\', 0, -3) + '\\');
    for (const QString &nome : Caminhos::pastas(caminho)) Dir1->acrescenta(nome, caminho + nome + '\\');
    listaModelos(caminho);
}

void frmIndicaTermos::listaModelos(const QString &caminho)
{
    pasta = caminho;
    lblPasta->setText(pasta);
    File1->limpa();
    for (const QString &nome : Caminhos::lista(pasta + "*.rtf")) File1->acrescenta(nome);
    propoeModelo();
    contaSelecionados();
}

/// Enter takes it, so it must not be a certificate that the record cannot have.
void frmIndicaTermos::propoeModelo()
{
    const TipoModelo &tipo = tipoModelo(pedido.de);
    QString comeco = pedido.modelo;
    if (tipo.banco == Banco::CA && pedido.fontes.casamento.valor("nu_registro").toLongLong() <= 0) comeco = "Requerimento";
    if (tipo.banco == Banco::OB && pedido.fontes.obito.valor("cd_tipo").toInt() == int(Ob::Tipo::Natimorto)) comeco = "Natimorto";
    int qual = 0;
    while (qual < File1->count() && !File1->texto(qual).startsWith(comeco, Qt::CaseInsensitive)) ++qual;
    File1->setCurrentRow(qual < File1->count() ? qual : 0, QItemSelectionModel::NoUpdate);
}

void frmIndicaTermos::contaSelecionados()
{
    const qsizetype n = File1->selectedItems().size();
    const QString legenda = comZeros(n, 2) + (n == 1 ? " Arquivo Selecionado" : " Arquivos Selecionados");
    lblSelecionado->setText(n ? legenda : QString());
    cmdAbrirModelo->setEnabled(achado && n);
}

/// A name that no earlier document has: that one may still be open in the editor.
static QString nomeLivre()
{
    QDateTime quando = Estacao::agora();
    const auto nome = [&] { return pastaLocal + "tmp" + quando.toString("mmss") + ".rtf"; };
    constexpr int nomesPossiveis = 60 * 60; // of minute and second
    for (int i = 0; i < nomesPossiveis && Caminhos::existe(nome()); ++i) quando = quando.addSecs(1);
    return nome();
}

static bool usaEditorDeModelos() { return EditorPadrao == 0; }
static bool usaProcessadorDeTextos() { return EditorPadrao == 1; }

static void abreNoEditor(const QString &documento, const QStringList &modelos)
{
    clsArquivoTexto ultimo(pastaLocal + "mod.ini", clsArquivoTexto::Cria); // the model editor reads it
    ultimo.linha(modelos.last());
    ultimo.fecha();

    clsBaseRc base(Banco::RC);
    const bool notas = base.Executa("SELECT Anexo_Notas FROM SISTEMA_CONFIG").valor("Anexo_Notas").toInt();
    const bool comModelo = usaEditorDeModelos() && !notas && modelos.size() == 1;
    if (!Estacao::abreNoEditor(CaminhoEXEeditor, usaProcessadorDeTextos(), documento, comModelo ? modelos.first() : QString()))
        return mensagem("O editor não pôde ser aberto. O documento está em " + documento, Icone::Critico);
    const Ampulheta espera;
    constexpr int segundosParaAbrir = 5;
    Estacao::aguarda(segundosParaAbrir);
}

void frmIndicaTermos::abreDocumento()
{
    if (m_abrindo) return;
    const QScopedValueRollback abrindo(m_abrindo, true);
    QStringList modelos;
    for (int i = 0; i < File1->count(); ++i)
        if (File1->item(i)->isSelected()) modelos << pasta + File1->texto(i);
    if (modelos.isEmpty()) return;
    const Banco livro = tipoModelo(pedido.de).banco;
    std::optional<RegistroGravado> gravado;
    if (RegistroGravado::conhece(livro)) {
        gravado = RegistroGravado::certificavel(livro, pedido.id, pedido.semTermo);
        if (!gravado) return;
    }

    pedido.fontes.gratuitos = gratuitos::paraModelos();
    pedido.fontes.recebiDe = txtRecebiDe->text();
    const QString documento = nomeLivre();
    const bool quebra = usaEditorDeModelos();
    // A word processor that stands in for the model editor would feed an empty sheet of security paper.
    const bool quebraNoFim = quebra && Estacao::temEditorDeModelos(CaminhoEXEeditor);
    try {
        clsArquivoTexto arquivo(documento, clsArquivoTexto::Cria);
        arquivo.texto(mesclaModelos(modelos, pedido.fontes, posicaoNaFolha, quebra, quebraNoFim));
        if (!arquivo.fecha()) return mensagem("O documento não pôde ser gravado: " + documento, Icone::Critico);
    } catch (const RecusaModelo &recusa) {
        return mensagem(recusa.motivo, Icone::Critico);
    } catch (const ErroModelo &erro) {
        return mensagem("Erro no modelo " + erro.campo, Icone::Critico);
    }
    if (gravado && !auditado) gravado->anotaCertidao();
    auditado = true;
    m_abriu = true;
    abreNoEditor(documento, modelos);
    QApplication::processEvents(); // a double click, or one more Enter while the editor started: no second document
}
