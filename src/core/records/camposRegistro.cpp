#include "core/records/camposRegistro.h"
#include "core/records/clsJanelaRegistro.h"
#include "core/windows/efeitos.h"
#include "platform/estilo.h"
#include <QStackedWidget>

void ligaMatricula(clsJanela *janela, ctlTexto *numero, ctlTexto *digito1, ctlTexto *digito2)
{
    numero->largura(36);
    numero->setText(semMatricula);
    for (ctlTexto *digito : {digito1, digito2}) digito->largura(1);
    for (ctlTexto *campo : {numero, digito1, digito2}) {
        campo->setReadOnly(true);
        campo->setFocusPolicy(Qt::ClickFocus);
        selecionaAoEntrar(janela, campo);
    }
    janela->ao(numero, [=] {
        const QString digitos = numero->texto() == semMatricula ? QString() : numero->texto().right(2);
        digito1->setText(digitos.left(1));
        digito2->setText(digitos.mid(1));
    });
}

void ligaLugar(clsJanela *janela, ctlTexto *termo, ctlTexto *livro, ctlTexto *folha, std::function<QString()> letras)
{
    for (ctlTexto *campo : {termo, livro, folha}) campo->largura(7);
    livro->setMaxLength(10);
    folha->setMaxLength(8);
    soTermo(termo);
    const auto limpa = [](ctlTexto *campo) { campo->setText(campo->texto().trimmed().remove(',').remove('.')); };
    janela->aoSair(folha, [=] { limpa(folha); });
    janela->aoSair(livro, [=] {
        limpa(livro);
        if (const QString serie = letras(); !serie.isEmpty()) livro->setText(comLetra(livro->texto(), serie));
    });
}

void avisoDeCancelado(QLabel *aviso)
{
    aviso->setText("*Registro Cancelado*");
    pinta(destaca(aviso), Tinta::alerta);
    aviso->hide();
}

static QString semMarcas(QString numero) { return numero.remove('-').remove('.').remove(' '); }

QStringList grafiasDaDeclaracao(const QString &numero)
{
    static const QRegularExpression partes(R"(^(\d\d)?(\d{8})(\d)$)"); // a live birth's has two digits more in front
    const QString digitos = semMarcas(numero);
    QStringList grafias{numero, digitos};
    if (const auto achadas = partes.match(digitos); achadas.hasMatch())
        grafias << (achadas.captured(1).isEmpty() ? "" : achadas.captured(1) + '-') + achadas.captured(2) + '-' +
                       achadas.captured(3);
    grafias.removeDuplicates();
    return grafias;
}

void ligaExtraviadas(clsJanela *janela, ctlTexto *numero, ctlLista *lista, TipoDeclaracao tipo)
{
    const QStringList titulo{tipo == TipoDeclaracao::Obito ? "D.O. Extraviada(s)!" : "D.N.V. Extraviada(s)!",
                             "************************"};
    lista->setFocusPolicy(Qt::NoFocus);
    janela->ao(numero, [=] {
        const QString procura = semMarcas(numero->texto());
        if (procura.isEmpty() || !numero->hasFocus()) return; // a stored term that is loaded warns nobody
        lista->limpa();
        lista->addItems(titulo);
        clsBaseRc base(Banco::RC);
        for (const auto &perdida : base.Executa("SELECT NU_DNV_DO FROM SISTEMA_DNV_DO WHERE TP_DNV_DO = ? AND "
                                                "instr(replace(replace(replace(NU_DNV_DO, '-', ''), '.', ''), ' ', ''), ?)",
                                                {int(tipo), procura}))
            lista->acrescenta(perdida["NU_DNV_DO"]);
        lista->setGeometry({numero->mapTo(janela, QPoint(0, numero->height())), QSize(190, lista->sizeHint().height())});
        lista->raise();
        lista->setVisible(lista->count() > titulo.size());
    });
    janela->aoSair(numero, [=] { lista->hide(); });
}

void botaoDeBusca(QPushButton *botao, const char *dica)
{
    botao->setIcon(icone("pesquisar"));
    botao->setToolTip(dica);
    botao->setMaximumWidth(34);
}

void ajustaAMascara(QVariant &data)
{
    if (const QDate dia = leData(data.toString()); dia.isValid()) data = textoData(dia);
}

void ajustaHoraAMascara(QVariant &hora)
{
    const QTime lida = QTime::fromString(hora.toString().trimmed().section(':', 0, 1), "H:mm");
    if (lida.isValid()) hora = lida.toString("HH:mm");
}

bool campoMudou(const Tabelas &tabelas, const TabelasRegistro &antes, const QWidget *campo)
{
    for (const Tabela &t : tabelas)
        for (const Ligacao &c : t.campos)
            if (c.controle == campo) return c.valor() != antes[t.nome][c.coluna];
    return true;
}

static bool naOrdem(const QWidget *campo) // also on a page that is not shown
{
    if (!(campo->focusPolicy() & Qt::TabFocus) || !campo->isEnabled()) return false;
    for (; !campo->isWindow(); campo = campo->parentWidget())
        if (campo->isHidden() && !qobject_cast<QStackedWidget *>(campo->parentWidget())) return false;
    return true;
}

bool avancaPelasAbas(const QTabWidget *abas, int porEscolha, bool adiante)
{
    QWidget *campo = abas->window()->focusWidget(), *proximo = campo;
    if (!campo) return false;
    if (!campo->isVisibleTo(abas->window())) return true; // its page is being left: the new one chooses
    if (!adiante || !abas->currentWidget()->isAncestorOf(campo)) return false;
    const QWidget *fechada = abas->widget(porEscolha);
    do {
        proximo = proximo->nextInFocusChain();
    } while (!naOrdem(proximo) || (fechada && fechada->isAncestorOf(proximo) && !fechada->isVisible()));
    if (proximo->isVisible()) return false;
    clsJanela::foca(proximo);
    return true;
}
