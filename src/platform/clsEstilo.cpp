#include "clsEstilo.h"
#include "controles.h"
#include "estilo.h"
#include <QAbstractItemView>
#include <QCalendarWidget>
#include <QGraphicsView>
#include <QLabel>
#include <QStatusBar>
#include <QStyleOption>

static constexpr int alturaDoCampo = 23, alturaDoBotao = 28, larguraDoBotao = 88, folgaDoBotao = 13;

void clsEstilo::polish(QWidget *w)
{
    QProxyStyle::polish(w);
    if (qobject_cast<QLabel *>(w) && qobject_cast<QStatusBar *>(w->parentWidget())) {
        w->setContentsMargins(8, 2, 8, 2);
        pinta(w, Tinta::discreto);
    }
    if (auto *paginas = qobject_cast<QGraphicsView *>(w)) paginas->setBackgroundBrush(Tinta::borda); // of a preview
    if (w->objectName() == "qt_calendar_navigationbar") { // on the accent its arrows could not be seen
        QPalette cores;
        cores.setColor(QPalette::Highlight, Tinta::travado);
        cores.setColor(QPalette::HighlightedText, Tinta::destaque);
        w->setPalette(cores);
    }
}

int clsEstilo::styleHint(StyleHint dica, const QStyleOption *o, const QWidget *w, QStyleHintReturn *volta) const
{
    if (dica == SH_LineEdit_PasswordCharacter && w && w->property("senha").isValid()) return w->property("senha").toInt();
    switch (dica) {
    case SH_DialogButtonBox_ButtonsHaveIcons:
    case SH_DialogButtonLayout:         // the order of Windows: actions, then the way back
    case SH_ComboBox_Popup:             // the list drops below its field
    case SH_TabBar_AllowWheelScrolling: // a page that turns takes the focus, and what is typed next
    case SH_EtchDisabledText: return 0;
    default: return QProxyStyle::styleHint(dica, o, w, volta);
    }
}

int clsEstilo::pixelMetric(PixelMetric medida, const QStyleOption *o, const QWidget *w) const
{
    switch (medida) {
    case PM_ToolBarFrameWidth:
    case PM_TabBarTabShiftVertical: return 0;
    case PM_TabBarBaseOverlap: return 1;
    case PM_ToolBarItemMargin: return 3;
    case PM_ToolBarItemSpacing: return 2;
    case PM_MenuBarHMargin:
    case PM_MenuHMargin:
    case PM_MenuVMargin: return 4;
    case PM_TabBarTabHSpace: return 28;
    case PM_ScrollBarExtent: return 13;
    case PM_MessageBoxIconSize: return 36;
    case PM_FocusFrameHMargin: // Qt pads the text of a cell by it
        if (qobject_cast<const QAbstractItemView *>(w) && !qobject_cast<QCalendarWidget *>(w->parentWidget())) return 5;
        break;
    case PM_HeaderMargin: return 6;
    default: break;
    }
    return QProxyStyle::pixelMetric(medida, o, w);
}

static QSize tamanhoDoBotao(const QStyleOptionButton *botao, const QSize &conteudo)
{
    const bool doCampo = botao->text.isEmpty() || botao->text.trimmed() == "..." || botao->text.trimmed().size() == 1;
    if (doCampo) return {std::max(conteudo.width() + 10, 28), std::max(conteudo.height() + 4, alturaDoCampo)};
    return {std::max(conteudo.width() + 2 * folgaDoBotao, larguraDoBotao), std::max(conteudo.height() + 10, alturaDoBotao)};
}

QSize clsEstilo::sizeFromContents(ContentsType tipo, const QStyleOption *o, const QSize &conteudo, const QWidget *w) const
{
    const QSize tamanho = QProxyStyle::sizeFromContents(tipo, o, conteudo, w);
    switch (tipo) {
    case CT_PushButton: return tamanhoDoBotao(static_cast<const QStyleOptionButton *>(o), conteudo);
    case CT_LineEdit:
    case CT_SpinBox:
    case CT_ComboBox: return {tamanho.width() + 4, std::max(o->fontMetrics.height() + 8, alturaDoCampo)};
    case CT_CheckBox:
    case CT_RadioButton: return tamanho + QSize(3, 0); // for the focus ring
    case CT_ItemViewItem: return tamanho.expandedTo({0, alturaDaLinha});
    case CT_HeaderSection: return {tamanho.width(), alturaDaLinha + 3};
    case CT_GroupBox: return {conteudo.width() * 11 / 10 + 2 * margemDoQuadro, conteudo.height()}; // its title is bold
    case CT_ProgressBar: return {tamanho.width(), o->fontMetrics.height()};
    case CT_ToolButton: return tamanho + QSize(10, 4);
    case CT_MenuBarItem: return tamanho + QSize(6, 6);
    case CT_MenuItem: return tamanho + QSize(8, tamanho.height() > alturaDaLinha / 2 ? 3 : 0);
    default: return tamanho;
    }
}

QRect clsEstilo::subElementRect(SubElement parte, const QStyleOption *o, const QWidget *w) const
{
    const QRect r = QProxyStyle::subElementRect(parte, o, w);
    const auto *caixa = qstyleoption_cast<const QStyleOptionFrame *>(o);
    if (parte == SE_LineEditContents && caixa && caixa->lineWidth > 0) return r.adjusted(2, 0, -2, 0);
    if (parte == SE_CheckBoxFocusRect || parte == SE_RadioButtonFocusRect) {
        const int fim = std::min(r.right() + 2, o->rect.right());
        return QRect(QPoint(r.left() - 1, r.top() - 1), QPoint(fim, r.bottom() + 1)) & o->rect;
    }
    return r;
}

QRect clsEstilo::subControlRect(ComplexControl tipo, const QStyleOptionComplex *o, SubControl parte, const QWidget *w) const
{
    if (const auto *quadro = qstyleoption_cast<const QStyleOptionGroupBox *>(o); quadro && parte == SC_GroupBoxContents)
        return o->rect.adjusted(0, quadro->text.isEmpty() ? 0 : o->fontMetrics.height() + 4, 0, 0);
    return QProxyStyle::subControlRect(tipo, o, parte, w);
}

QIcon clsEstilo::standardIcon(StandardPixmap qual, const QStyleOption *o, const QWidget *w) const
{
    switch (qual) {
    case SP_MessageBoxInformation: return icone("informacao");
    case SP_MessageBoxWarning: return icone("aviso");
    case SP_MessageBoxCritical: return icone("critico");
    case SP_MessageBoxQuestion: return icone("pergunta");
    case SP_ArrowBack:
    case SP_ArrowLeft: return icone("anterior");
    case SP_ArrowForward:
    case SP_ArrowRight: return icone("proxima");
    case SP_FileDialogToParent: return icone("acima");
    case SP_DirIcon:
    case SP_DirOpenIcon:
    case SP_DirClosedIcon: return icone("pasta");
    case SP_FileIcon: return icone("retrato");
    default: return QProxyStyle::standardIcon(qual, o, w);
    }
}
