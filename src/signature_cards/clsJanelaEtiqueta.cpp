#include "signature_cards/clsJanelaEtiqueta.h"
#include "core/dinheiro.h"
#include "core/modRegWin.h"
#include "core/printing/frmImpressora.h"
#include "core/sessao.h"
#include "fees_seals/frmPesquisaSelo.h"
#include "fees_seals/frmSelos.h"
#include "platform/estilo.h"
#include "signature_cards/frmAutenticacao.h"
#include "signature_cards/frmImprimirEtiqueta.h"

void clsJanelaEtiqueta::abre(Etiqueta qual, const std::optional<Selo> &reutilizado, QWidget *dono)
{
    std::shared_ptr<clsJanelaEtiqueta> j; // never the default instance, in which a charge may wait for its labels
    if (qual == Etiqueta::Autenticacao)
        j = nova<frmAutenticacao>();
    else
        j = nova<frmImprimirEtiqueta>();
    if (reutilizado) {
        j->m_atos.reutiliza = {*reutilizado};
        j->setWindowTitle(j->windowTitle().trimmed() + " - Reutilização do Selo " + reutilizado->numero);
        j->txtCopias->setEnabled(false);
    }
    j->mostraModal(dono);
}

clsJanelaEtiqueta::clsJanelaEtiqueta(const char *nome, const QString &legenda) : clsJanela(nome, legenda)
{
    chkCaracteres->setText("Substituir acentos e caracteres especiais");
    cmdAtivar->setText("Ativar &Selo");
    cmdAtivar->setToolTip("Aitvar selo");
    txtCopias->setMinimum(1);
    ao(cmbAssina, [this] {
        modRegWin::GravaRegistro("Assina", QString::number(cmbAssina->indice()));
        modRegWin::GravaRegistro("CodAssina", cmbAssina->dado().toString()); // a new clerk moves the places
    });
    ao(chkCaracteres, [this] { modRegWin::GravaRegistro("SubstituirAcento", chkCaracteres->isChecked() ? "1" : "0"); });
}

QLayout *clsJanelaEtiqueta::opcoes(const QList<Tipo> &tipos)
{
    m_tipos = tipos;
    QList<Item> itens;
    for (const Tipo &t : tipos) {
        t.opcao->setText(t.legenda);
        t.opcao->setToolTip(t.dica);
        itens << t.opcao;
    }
    tipos[0].opcao->setChecked(true);
    return linha(itens << mola());
}

void clsJanelaEtiqueta::montaEtiqueta(const QString &titulo, const QList<Item> &miolo, QPushButton *imprimir, QPushButton *fechar)
{
    auto *cabecalho = new QLabel(titulo);
    auto *dica = new QLabel("ATENÇÃO: Pressione a tecla F2 para visualizar as informações do(s) selo(s) utilizados.");
    pinta(cabecalho, Tinta::destaque);
    pinta(dica, Tinta::discreto);
    imprimir->setText("Im&primir");
    fechar->setText("&Fechar");
    monta(coluna(QList<Item>{cabecalho} + miolo + QList<Item>{dica, botoes({cmdAtivar, imprimir, fechar})}));
    destaca(cmdAtivar);
    ao(fechar, [this] { descarrega(); });
}

void clsJanelaEtiqueta::CarregaAssinantes()
{
    const QString guardado = modRegWin::LeRegistro("Assina"), codigo = modRegWin::LeRegistro("CodAssina");
    for (const auto &e : clsBaseRc(Banco::Notas).Executa("SELECT * FROM FIR_ESCREVENTE ORDER BY ESC_NO_ESCREVENTE COLLATE PT"))
        cmbAssina->acrescenta(e["ESC_NO_ESCREVENTE"] + " - " + e["ESC_CARGO"], e["ESC_CO_ESCREVENTE"]);
    const int indice = guardado.toInt();
    if (cmbAssina->escolheDado(codigo)) return;
    if (cmbAssina->count())
        cmbAssina->setIndice(indice >= 0 && indice < cmbAssina->count() ? indice : 0);
    else if (guardado == "Error")
        modRegWin::GravaRegistro("Assina", "-1");
    else if (indice == 0 && !m_atos.autenticacao())
        mensagem("Não existe Assinante cadastrado!!!", Icone::Critico);
}

void clsJanelaEtiqueta::aoCarregar()
{
    CarregaAssinantes();
    Firmas::CarregaEscrevente();
    chkCaracteres->setChecked(modRegWin::LeRegistro("SubstituirAcento") != "0");
    const QString pasta = Firmas::CarregaParametros().pastaEtiquetas();
    for (const Tipo &t : m_tipos)
        if (!Firmas::LeMatrizEtiqueta(pasta, t.matriz)) break; // one message tells of the folder
}

void clsJanelaEtiqueta::aoDescarregar(bool &cancela)
{
    cancela = faltaEtiqueta() && !pergunta("Há selos ativados sem etiqueta impressa. Continua?", Padrao::Nao);
}

bool clsJanelaEtiqueta::aoTeclar(QKeyEvent *tecla)
{
    if (tecla->key() != Qt::Key_F2) return false;
    frmPesquisaSelo::mostraSelos(m_atos, m_cobrado.selos, this);
    return true;
}

const clsJanelaEtiqueta::Tipo &clsJanelaEtiqueta::tipo() const
{
    for (const Tipo &t : m_tipos)
        if (t.opcao->isChecked()) return t;
    return m_tipos.first();
}

std::optional<Firmas::Matriz> clsJanelaEtiqueta::matriz() const
{
    return Firmas::LeMatrizEtiqueta(Firmas::CarregaParametros().pastaEtiquetas(), tipo().matriz);
}

bool clsJanelaEtiqueta::cobra(AtosNotas atos)
{
    if (!matriz()) return false; // before the money is taken
    atos.FormNotasChamador = m_atos.FormNotasChamador;
    atos.reutiliza = m_atos.reutiliza;
    atos.firmaTipo = tipo().FIRMA_TIPO;
    const auto cobrado = frmSelos::AtivarSelosNotas(atos, this);
    if (!cobrado) return false;
    m_atos = atos;
    m_cobrado = *cobrado;
    m_emitidas = 0;
    cmdAtivar->setEnabled(false); // until the labels are printed
    return true;
}

bool clsJanelaEtiqueta::confirmaImpressao(const QString &texto) { return pergunta(texto, "Vessora") && escolheImpressora(this); }

/// All seals of a label. Behind the first one stands only what differs: the line is short.
static QString codigos(const QList<Selo> &selos)
{
    QString todos, loteAnterior;
    for (const Selo &selo : selos) {
        const QString codigo = selo.codigo(), lote = codigo.section('.', 1, 1);
        if (todos.isEmpty())
            todos = codigo;
        else
            todos += '/' + codigo.section('.', lote == loteAnterior ? 2 : 1);
        loteAnterior = lote;
    }
    return todos;
}

Firmas::CamposEtiqueta clsJanelaEtiqueta::campos(int selo, int atos, const char *formatoDaHora) const
{
    const Emolumentos valor = m_cobrado.porAto * atos;
    return {{"NOCA", Config.NoCartorio},
            {"ENCA", Config.NoEnder},
            {"CICA", Config.NoCidade},
            {"UFCA", Config.NoEstado},
            {"DTEM", textoData(Estacao::hoje())},
            {"HOEM", Estacao::agora().toString(formatoDaHora)},
            {"ESCA", cmbAssina->texto()},
            {"FUCA", Config.Usuario},
            {"VREM", dinheiro::texto(valor.emol)},
            {"VRTF", dinheiro::texto(valor.encargos())},
            {"VRTR", dinheiro::texto(valor.total)},
            {"SLDG", codigos(m_cobrado.selos.mid(selo, std::max(1, atos)))}}; // the rest of a long name has no act of its own
}
