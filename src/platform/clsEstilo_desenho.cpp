#include "acabamento.h"
#include "clsEstilo.h"
#include "estilo.h"
#include <QAbstractSpinBox>
#include <QComboBox>
#include <QMainWindow>
#include <QPainter>
#include <QPushButton>
#include <QStyleOption>
#include <QTableView>

static constexpr double raio = 3.5, raioDoQuadro = 6;

static bool esta(const QStyleOption *o, QStyle::StateFlag estado) { return o->state.testFlag(estado); }
static bool ligado(const QStyleOption *o) { return esta(o, QStyle::State_Enabled); }
static bool apontado(const QStyleOption *o) { return ligado(o) && esta(o, QStyle::State_MouseOver); }

/// A rounded box whose border lies inside the rectangle.
static void caixa(QPainter *p, const QRectF &r, const QBrush &dentro, const QColor &borda, double curva = raio, double traco = 1)
{
    p->save();
    p->setRenderHint(QPainter::Antialiasing);
    p->setPen(QPen(borda, traco));
    p->setBrush(dentro);
    p->drawRoundedRect(r.adjusted(traco / 2, traco / 2, -traco / 2, -traco / 2), curva, curva);
    p->restore();
}

static void risco(QPainter *p, const QPointF &centro, std::initializer_list<QPointF> pontos, const QColor &cor,
                  double traco = 1.5)
{
    p->save();
    p->setRenderHint(QPainter::Antialiasing);
    p->setPen(QPen(cor, traco, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    p->drawPolyline(QPolygonF(QList<QPointF>(pontos)).translated(centro));
    p->restore();
}

static void seta(QPainter *p, const QRectF &r, Qt::ArrowType para, const QColor &cor, double tamanho = 3.5)
{
    const double ponta = (para == Qt::DownArrow || para == Qt::RightArrow ? tamanho : -tamanho) / 2;
    if (para == Qt::UpArrow || para == Qt::DownArrow)
        risco(p, r.center(), {{-tamanho, -ponta}, {0, ponta}, {tamanho, -ponta}}, cor);
    else
        risco(p, r.center(), {{-ponta, -tamanho}, {ponta, 0}, {-ponta, tamanho}}, cor);
}

static void fioEmBaixo(QPainter *p, const QRect &r) { p->fillRect(QRect(r.bottomLeft(), r.bottomRight()), Tinta::fio); }

static bool aceso(const QStyleOption *o) { return ligado(o) && o->palette.base().color() == Tinta::foco; }

/// The ground of text boxes, combos and spin boxes.
static void campo(QPainter *p, const QStyleOption *o)
{
    const bool comFoco = ligado(o) && esta(o, QStyle::State_HasFocus);
    const bool pintado = o->palette.base() != QColor(Qt::white) && o->palette.base() != Tinta::travado; // by its window
    if (aceso(o))
        caixa(p, o->rect, Tinta::foco, Tinta::foco);
    else if (!pintado && (!ligado(o) || esta(o, QStyle::State_ReadOnly)))
        caixa(p, o->rect, Tinta::travado, comFoco ? Tinta::foco : Tinta::travado.darker(105), raio, comFoco ? 2 : 1);
    else
        caixa(p, o->rect, o->palette.base(), comFoco ? Tinta::foco : Tinta::borda);
}

static QColor corDaSeta(const QStyleOption *o)
{
    if (aceso(o)) return Qt::white;
    return ligado(o) ? Tinta::discreto : Tinta::borda;
}

static bool comDestaque(const QStyleOption *o, const QWidget *w)
{
    const auto *botao = qstyleoption_cast<const QStyleOptionButton *>(o);
    return ligado(o) && (destacado(w) || (botao && botao->features & QStyleOptionButton::DefaultButton));
}

static void botao(QPainter *p, const QStyleOption *o, const QWidget *w)
{
    const bool apertado = esta(o, QStyle::State_Sunken) || esta(o, QStyle::State_On);
    QColor dentro = apontado(o) || apertado ? Tinta::realce : QColor(Qt::white);
    QColor borda = Tinta::borda;
    if (!ligado(o)) {
        dentro = Qt::transparent;
        borda = Tinta::fio;
    } else if (comDestaque(o, w)) {
        dentro = apontado(o) ? Tinta::destaque.lighter(115) : Tinta::destaque;
        borda = dentro;
    }
    if (apertado) dentro = dentro.darker(112);
    if (!ligado(o) || !esta(o, QStyle::State_HasFocus)) return caixa(p, o->rect, dentro, borda);
    caixa(p, o->rect, Qt::white, Tinta::foco, raio + 0.5, 3); // a gap of white sets the ring off from the accent
    caixa(p, QRectF(o->rect).adjusted(4, 4, -4, -4), dentro, dentro, 1);
}

/// The box of a tick or the circle of an option.
static void marcador(QPainter *p, const QStyleOption *o, bool redondo)
{
    const bool marcado = esta(o, QStyle::State_On) || esta(o, QStyle::State_NoChange);
    const QColor cheio = ligado(o) ? Tinta::destaque : Tinta::desligado;
    const QColor vazio = ligado(o) ? QColor(Qt::white) : Tinta::travado;
    const QColor borda = ligado(o) ? Tinta::desligado : Tinta::fio;
    const double lado = std::min(o->rect.width(), o->rect.height());
    QRectF r(0, 0, lado, lado);
    r.moveCenter(QRectF(o->rect).center());
    const QColor contorno = esta(o, QStyle::State_Selected) ? QColor(Qt::white) : cheio; // on the chosen row of a list
    caixa(p, r, marcado ? cheio : vazio, marcado || apontado(o) ? contorno : borda, redondo ? lado / 2 : 2.5);
    if (!marcado) return;
    if (redondo)
        caixa(p, r.adjusted(4, 4, -4, -4), Qt::white, Qt::white, lado / 2);
    else if (esta(o, QStyle::State_NoChange))
        risco(p, r.center(), {{-3, 0}, {3, 0}}, Qt::white, 1.8);
    else
        risco(p, r.center(), {{-3.2, 0.2}, {-1, 2.5}, {3.2, -2.5}}, Qt::white, 1.8);
}

static void anelDeFoco(QPainter *p, const QStyleOption *o, const QWidget *w)
{
    if (qobject_cast<const QPushButton *>(w) || qobject_cast<const QTableView *>(w)) return; // their own border shows it
    const bool linha = qobject_cast<const QAbstractItemView *>(w);
    caixa(p, o->rect, Qt::NoBrush, linha ? Tinta::destaque : Tinta::foco, linha ? 0 : raio, linha ? 1 : 2);
}

/// An outer frame is a card. Inside one, or on a tab page, it is only its title and a line.
static void quadro(QPainter *p, const QStyleOptionGroupBox *o, const QWidget *w)
{
    const bool interno = dentroDeQuadro(w);
    if (!interno) caixa(p, o->rect, Tinta::cartao, Tinta::fio, raioDoQuadro);
    if (o->text.isEmpty()) return;
    const int recuo = interno ? 0 : margemDoQuadro;
    const QRect faixa(o->rect.left() + recuo, o->rect.top() + (interno ? 2 : 6), o->rect.width() - 2 * recuo,
                      o->fontMetrics.height());
    QFont forte = p->font();
    forte.setBold(true);
    QRect escrito;
    p->save();
    p->setFont(forte);
    p->setPen(ligado(o) ? Tinta::destaque : Tinta::discreto);
    p->drawText(faixa, Qt::AlignLeft | Qt::AlignVCenter | Qt::TextShowMnemonic, o->text, &escrito);
    p->restore();
    const int resto = faixa.right() - escrito.right() - 8;
    if (interno && resto > 0) p->fillRect(escrito.right() + 8, faixa.center().y() + 1, resto, 1, Tinta::fio);
}

static void aba(QPainter *p, const QStyleOption *o)
{
    const bool escolhida = esta(o, QStyle::State_Selected);
    const QRect semBase = o->rect.adjusted(0, 0, 0, 8); // its lower corners are cut off: it opens into the page
    p->save();
    p->setClipRect(o->rect.adjusted(0, 0, 0, escolhida ? 0 : -1));
    if (escolhida) {
        caixa(p, semBase, Tinta::cartao, Tinta::fio, raio);
        p->setClipRect(o->rect.adjusted(0, 0, 0, 3 - o->rect.height()));
        caixa(p, semBase, Tinta::destaque, Tinta::destaque, raio);
    } else {
        const QColor cor = apontado(o) ? Tinta::realce : Tinta::travado.darker(103);
        caixa(p, semBase.adjusted(1, 3, -1, 0), cor, cor, raio);
    }
    p->restore();
}

/// A slim track with the percentage behind it: as tall as a field it would look like one.
static void progresso(QPainter *p, const QStyleOptionProgressBar *o)
{
    constexpr double espessura = 6;
    const bool comTexto = o->textVisible && !o->text.isEmpty();
    const int texto = comTexto ? o->fontMetrics.horizontalAdvance(o->text + "  ") : 0;
    QRectF trilho(o->rect.left(), o->rect.center().y() - espessura / 2 + 1, o->rect.width() - texto, espessura);
    caixa(p, trilho, Tinta::fio, Tinta::fio, espessura / 2);
    if (comTexto) p->drawText(o->rect, Qt::AlignRight | Qt::AlignVCenter, o->text);
    if (o->progress <= o->minimum) return;
    const double feito = double(o->progress - o->minimum) / (o->maximum - o->minimum);
    trilho.setWidth(std::max(espessura, trilho.width() * feito));
    caixa(p, trilho, Tinta::destaque, Tinta::destaque, espessura / 2);
}

static void itemDoMenuPrincipal(QPainter *p, const QStyleOptionMenuItem *o)
{
    p->fillRect(o->rect, ligado(o) && esta(o, QStyle::State_Selected) ? Tinta::destaque.darker(135) : Tinta::destaque);
    p->save();
    p->setPen(QColor(255, 255, 255, ligado(o) ? 255 : 130));
    p->drawText(o->rect, Qt::AlignCenter | Qt::TextShowMnemonic, o->text);
    p->restore();
}

QPixmap clsEstilo::generatedIconPixmap(QIcon::Mode modo, const QPixmap &figura, const QStyleOption *o) const
{
    if (modo != QIcon::Selected) return QProxyStyle::generatedIconPixmap(modo, figura, o);
    QPixmap branca = figura; // on the chosen row an icon is white like its text
    QPainter p(&branca);
    p.setCompositionMode(QPainter::CompositionMode_SourceIn);
    p.fillRect(branca.rect(), Qt::white);
    p.end();
    return branca;
}

void clsEstilo::drawPrimitive(PrimitiveElement e, const QStyleOption *o, QPainter *p, const QWidget *w) const
{
    switch (e) {
    case PE_PanelLineEdit: {
        const QWidget *dono = w ? w->parentWidget() : nullptr;
        if (qobject_cast<const QComboBox *>(dono) || qobject_cast<const QAbstractSpinBox *>(dono)) return; // drawn by them
        return campo(p, o);
    }
    case PE_Frame: // of lists, grids and long texts
        return caixa(p, o->rect, Qt::NoBrush, esta(o, State_HasFocus) ? Tinta::foco : Tinta::borda.lighter(108), 0);
    case PE_PanelButtonCommand: return botao(p, o, w);
    case PE_PanelButtonTool:
        if (!esta(o, State_AutoRaise)) return botao(p, o, w); // outside a toolbar
        if (apontado(o) || esta(o, State_On) || esta(o, State_Sunken))
            caixa(p, o->rect, Tinta::realce, Tinta::realce.darker(108));
        return;
    case PE_IndicatorItemViewItemCheck:
    case PE_IndicatorCheckBox: return marcador(p, o, false);
    case PE_IndicatorRadioButton: return marcador(p, o, true);
    case PE_FrameFocusRect: return anelDeFoco(p, o, w);
    case PE_IndicatorBranch:
        if (!esta(o, State_Children)) return;
        return seta(p, o->rect, esta(o, State_Open) ? Qt::DownArrow : Qt::RightArrow,
                    esta(o, State_Selected) ? Qt::white : Tinta::discreto);
    case PE_FrameTabWidget:
        caixa(p, o->rect, Tinta::cartao, Tinta::fio, raio);
        return p->fillRect(QRect(o->rect.topLeft(), QSize(1, 6)), Tinta::fio); // under the first tab the corner is square
    case PE_PanelMenu: return caixa(p, o->rect, Qt::white, Tinta::borda, 0);
    case PE_PanelStatusBar:
        p->fillRect(o->rect, Tinta::cartao);
        return p->fillRect(QRect(o->rect.topLeft(), o->rect.topRight()), Tinta::fio);
    case PE_IndicatorToolBarSeparator:
        return p->fillRect(o->rect.center().x(), o->rect.top() + 6, 1, o->rect.height() - 12, Tinta::fio);
    case PE_IndicatorButtonDropDown:
    case PE_FrameStatusBarItem: return;
    default: QProxyStyle::drawPrimitive(e, o, p, w);
    }
}

void clsEstilo::drawControl(ControlElement e, const QStyleOption *o, QPainter *p, const QWidget *w) const
{
    switch (e) {
    case CE_PushButtonLabel: {
        QStyleOptionButton legenda = *static_cast<const QStyleOptionButton *>(o);
        if (comDestaque(o, w)) legenda.palette.setColor(QPalette::ButtonText, Qt::white);
        if (const auto *b = qobject_cast<const QPushButton *>(w)) legenda.text = legendaComAtalho(b);
        return QProxyStyle::drawControl(e, &legenda, p, w);
    }
    case CE_TabBarTabShape: return aba(p, o);
    case CE_TabBarTabLabel: {
        QStyleOptionTab legenda = *static_cast<const QStyleOptionTab *>(o);
        legenda.state.setFlag(State_HasFocus, false); // Qt's own ring is too faint
        if (esta(o, State_HasFocus)) caixa(p, o->rect.adjusted(4, 4, -4, -1), Qt::NoBrush, Tinta::foco, raio, 2);
        return QProxyStyle::drawControl(e, &legenda, p, w);
    }
    case CE_HeaderSection:
        p->fillRect(o->rect, Tinta::travado);
        p->fillRect(o->rect.right(), o->rect.top() + 5, 1, o->rect.height() - 10, Tinta::fio);
        return fioEmBaixo(p, o->rect);
    case CE_HeaderLabel: {
        QStyleOptionHeaderV2 legenda;
        static_cast<QStyleOptionHeader &>(legenda) = *static_cast<const QStyleOptionHeader *>(o);
        legenda.rect.adjust(0, -4, 0, 4); // the header's margin is meant for the sides: it would cut off a "_"
        return QProxyStyle::drawControl(e, &legenda, p, w);
    }
    case CE_HeaderEmptyArea: p->fillRect(o->rect, Tinta::travado); return fioEmBaixo(p, o->rect);
    case CE_ToolBar:
        if (!w || !qobject_cast<const QMainWindow *>(w->parentWidget()))
            return caixa(p, o->rect, Tinta::cartao, Tinta::fio, raioDoQuadro);
        p->fillRect(o->rect, Qt::white);
        return fioEmBaixo(p, o->rect);
    case CE_MenuBarEmptyArea: return p->fillRect(o->rect, Tinta::destaque);
    case CE_MenuBarItem: return itemDoMenuPrincipal(p, static_cast<const QStyleOptionMenuItem *>(o));
    case CE_ProgressBar: {
        const auto *barra = static_cast<const QStyleOptionProgressBar *>(o);
        if (barra->maximum > barra->minimum) return progresso(p, barra);
        return QProxyStyle::drawControl(e, o, p, w); // without a range Qt animates it
    }
    default: QProxyStyle::drawControl(e, o, p, w);
    }
}

void clsEstilo::drawComplexControl(ComplexControl e, const QStyleOptionComplex *o, QPainter *p, const QWidget *w) const
{
    const auto parte = [&](SubControl qual) { return subControlRect(e, o, qual, w); };
    switch (e) {
    case CC_GroupBox:
        if (o->subControls & SC_GroupBoxCheckBox) break;
        return quadro(p, static_cast<const QStyleOptionGroupBox *>(o), w);
    case CC_ComboBox: campo(p, o); return seta(p, parte(SC_ComboBoxArrow), Qt::DownArrow, corDaSeta(o));
    case CC_SpinBox:
        campo(p, o);
        seta(p, parte(SC_SpinBoxUp).translated(0, 1), Qt::UpArrow, corDaSeta(o), 3);
        return seta(p, parte(SC_SpinBoxDown).translated(0, -1), Qt::DownArrow, corDaSeta(o), 3);
    case CC_ScrollBar: {
        const bool deitada = esta(o, State_Horizontal);
        const QColor cor = apontado(o) ? Tinta::desligado : Tinta::borda.lighter(108);
        p->fillRect(o->rect, Tinta::cartao);
        caixa(p, parte(SC_ScrollBarSlider).adjusted(3, 3, -3, -3), cor, cor, 3);
        seta(p, parte(SC_ScrollBarSubLine), deitada ? Qt::LeftArrow : Qt::UpArrow, Tinta::desligado, 3);
        return seta(p, parte(SC_ScrollBarAddLine), deitada ? Qt::RightArrow : Qt::DownArrow, Tinta::desligado, 3);
    }
    default: break;
    }
    QProxyStyle::drawComplexControl(e, o, p, w);
}
