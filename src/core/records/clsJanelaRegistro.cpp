#include "core/records/clsJanelaRegistro.h"
#include "core/globais.h"
#include "core/mdFuncoes.h"
#include "core/sessao.h"
#include "core/windows/painel.h"
#include <QApplication>
#include <QKeyEvent>
#include <QRegularExpressionValidator>

bool podeIncluir(const QString &direito)
{
    if (direito != "N") return true;
    clsPermissao::MsgDeNaoPermitido();
    return false;
}

bool podeImprimir(const QString &direito)
{
    if (direito == "S") return true;
    clsPermissao::MsgDeNaoPermitido();
    return false;
}

namespace {
class ValidaTermo : public QRegularExpressionValidator {
public:
    explicit ValidaTermo(QObject *dono) : QRegularExpressionValidator(QRegularExpression("[0-9]{0,8}"), dono) {}
    State validate(QString &texto, int &cursor) const override
    {
        static const QRegularExpression sinais("[,.\\s]");
        cursor -= int(texto.left(cursor).count(sinais));
        texto.remove(sinais);
        return QRegularExpressionValidator::validate(texto, cursor);
    }
};
} // namespace

void soTermo(ctlTexto *campo) { campo->setValidator(new ValidaTermo(campo)); }

void clsJanelaRegistro::prepara(AcaoRegistro acao)
{
    Acao = acao;
    ViaMenu = true;
}

void clsJanelaRegistro::marcaRegistro(Banco livro, const QString &numero) { m_marca.emplace(livro, numero); }

void clsJanelaRegistro::mede(std::initializer_list<ctlTexto *> caixas, int letras, int maximo)
{
    for (ctlTexto *c : caixas) {
        c->setMaxLength(maximo);
        c->largura(letras);
    }
}

void clsJanelaRegistro::capitais(std::initializer_list<ctlTexto *> campos)
{
    for (ctlTexto *campo : campos) campo->maiusculas([] { return !visivel(painel(Painel::MaiusculoDesligado)); });
}

bool clsJanelaRegistro::vaiEmbora(const QWidget *deixado) const
{
    const QPushButton *retorno = botaoDeRetorno(this);
    const auto *data = qobject_cast<const ctlData *>(deixado);
    return retorno && vaiPara(retorno) && !(data && data->errada());
}

void clsJanelaRegistro::confere(QWidget *campo, Motivo motivo, const QString &titulo, Faz aceito)
{
    confereAoGravar(campo, motivo);
    aoSair(campo, [=, this] {
        if (!emUso() || vaiEmbora(campo)) return;
        const QString recusado = motivo();
        if (recusado.isEmpty()) return aceito();
        mensagem(recusado, Icone::Critico, titulo);
        if (auto *data = qobject_cast<ctlData *>(campo); data && data->errada()) data->clear();
        voltaFoco(campo);
    });
}

static bool emBranco(const QWidget *campo)
{
    const auto *mascara = qobject_cast<const ctlMascara *>(campo);
    return mascara ? mascara->vazio() : textoDe(campo).trimmed().isEmpty();
}

QStringList clsJanelaRegistro::recusas(QWidget **primeiro) const
{
    QStringList motivos;
    for (const auto &[campo, motivo] : m_recusas) {
        const bool digitado = mudou(campo) && (Acao == AcaoRegistro::Alteracao || !emBranco(campo));
        const QString recusado = digitado && habilitado(campo) ? motivo() : QString();
        if (recusado.isEmpty()) continue;
        if (motivos.isEmpty()) *primeiro = campo;
        motivos << recusado;
    }
    return motivos;
}

void clsJanelaRegistro::aoDescarregar(bool &)
{
    liberaRegistro();
    painel(Painel::F2)->hide();
    painel(Painel::MaiusculoDesligado)->hide(); // the next window starts with capitals on
}

/// A key, an accent or the mouse may change a field. Enter and Tab only leave it, and its rules may complete it then.
static bool podeMudar(const QWidget *campo, const QEvent *evento)
{
    if (!campo || qobject_cast<const QAbstractItemView *>(campo)) return false;
    if (evento->type() != QEvent::KeyPress)
        return evento->type() == QEvent::InputMethod || evento->type() == QEvent::MouseButtonPress;
    const QList<int> saem{Qt::Key_Return, Qt::Key_Enter, Qt::Key_Tab, Qt::Key_Backtab};
    return !saem.contains(static_cast<const QKeyEvent *>(evento)->key());
}

/// Left for another field, not for a list or a search that may still change it.
static bool deixado(const QEvent *evento)
{
    if (evento->type() != QEvent::FocusOut) return false;
    const Qt::FocusReason motivo = static_cast<const QFocusEvent *>(evento)->reason();
    return motivo != Qt::ActiveWindowFocusReason && motivo != Qt::PopupFocusReason;
}

bool clsJanelaRegistro::eventFilter(QObject *objeto, QEvent *evento)
{
    auto *textoLongo = qobject_cast<ctlTextoLongo *>(objeto->parent()); // what lies inside it takes the mouse
    QWidget *campo = textoLongo ? textoLongo : qobject_cast<QWidget *>(objeto);
    if (podeMudar(campo, evento)) digitouEm(campo, textoDe(campo));
    if (campo && deixado(evento) && m_antesDeDigitar.value(campo) == textoDe(campo))
        m_antesDeDigitar.remove(campo); // she only looked at it, and its own rules may change it now
    return clsJanela::eventFilter(objeto, evento);
}

void clsJanelaRegistro::digitouEm(QWidget *campo, const QString &antes)
{
    if (!m_antesDeDigitar.contains(campo)) m_antesDeDigitar[campo] = antes;
}

bool clsJanelaRegistro::digitou(const QWidgetList &exceto) const
{
    for (const auto &[campo, antes] : m_antesDeDigitar.asKeyValueRange())
        if (!exceto.contains(campo) && textoDe(campo) != antes) return true;
    return false;
}

bool desisteDoDigitado() { return pergunta("Confirma o Retorno? Todos os dados digitados serão ignorados.", Padrao::Nao); }

bool clsJanelaRegistro::imprimeSemODigitado() const
{
    return !digitadoPorGravar() ||
           pergunta("Há dados digitados que não foram gravados e não sairão no documento. Continua?", Padrao::Nao);
}

void preencheComoDigitado(const QWidgetList &campos, const std::function<void()> &preenche)
{
    QHash<QWidget *, QString> antes;
    for (QWidget *campo : campos) antes[campo] = textoDe(campo);
    preenche();
    for (const auto &[campo, texto] : antes.asKeyValueRange()) {
        auto *janela = dynamic_cast<clsJanelaRegistro *>(campo->window());
        if (janela && textoDe(campo) != texto) janela->digitouEm(campo, texto);
    }
}

void clsJanelaRegistro::closeEvent(QCloseEvent *evento)
{
    QPushButton *retorno = evento->spontaneous() ? botaoDeRetorno(this) : nullptr;
    if (!retorno) return clsJanela::closeEvent(evento);
    evento->ignore();
    QTimer::singleShot(0, this, [this, retorno] { aciona(retorno); }); // Qt closes no window from inside its closing
}

bool clsJanelaRegistro::aoTeclar(QKeyEvent *tecla)
{
    if (tecla->key() == Qt::Key_F6) {
        QLabel *desligado = painel(Painel::MaiusculoDesligado);
        desligado->setVisible(!visivel(desligado));
        return true;
    }
    QWidget *campo = QApplication::focusWidget();
    if (tecla->key() == Qt::Key_Space && campo) mdFuncoes::ExpandeVariavel(campo);
    return false;
}
