#pragma once
#include <QProxyStyle>

/// Draws all controls flat, in the colours of estilo.h. A style sheet would make a large window open in twice the time.
/// Sizes stand in clsEstilo.cpp, the drawing in clsEstilo_desenho.cpp.
class clsEstilo : public QProxyStyle {
public:
    clsEstilo() : QProxyStyle("fusion") {}
    using QProxyStyle::polish;
    void polish(QWidget *w) override;
    int styleHint(StyleHint dica, const QStyleOption *o, const QWidget *w, QStyleHintReturn *volta) const override;
    int pixelMetric(PixelMetric medida, const QStyleOption *o, const QWidget *w) const override;
    QSize sizeFromContents(ContentsType tipo, const QStyleOption *o, const QSize &conteudo, const QWidget *w) const override;
    QRect subElementRect(SubElement parte, const QStyleOption *o, const QWidget *w) const override;
    QRect subControlRect(ComplexControl tipo, const QStyleOptionComplex *o, SubControl parte, const QWidget *w) const override;
    QIcon standardIcon(StandardPixmap qual, const QStyleOption *o, const QWidget *w) const override;

    QPixmap generatedIconPixmap(QIcon::Mode modo, const QPixmap &figura, const QStyleOption *o) const override;
    void drawPrimitive(PrimitiveElement e, const QStyleOption *o, QPainter *p, const QWidget *w) const override;
    void drawControl(ControlElement e, const QStyleOption *o, QPainter *p, const QWidget *w) const override;
    void drawComplexControl(ComplexControl e, const QStyleOptionComplex *o, QPainter *p, const QWidget *w) const override;
};
