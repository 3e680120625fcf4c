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

void clsJanelaRegistro::aoDescarregar(bool &)
{
    liberaRegistro();
    painel(Painel::F2)->hide();
    painel(Painel::MaiusculoDesligado)->hide(); // the next window starts with capitals on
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
