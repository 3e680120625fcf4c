#include "book_e/frmLivroE_TranscricaoIntegra_VisImp.h"
#include "platform/ctlEditorTexto.h"
#include <QPainter>
#include <QScrollBar>

static constexpr int margem = 7; ///< pixels around and between the pages
static constexpr double twipsPorPixel = 15;

void frmLivroE_TranscricaoIntegra_VisImp::ShowPreview(const ctlEditorTexto *texto, const Faz &imprime, QWidget *dono)
{
    const auto j = nova<frmLivroE_TranscricaoIntegra_VisImp>();
    j->m_texto = texto;
    j->ao(j->btnPrint, imprime);
    j->mostraPagina(1, Ajustado);
    j->mostraModal(dono);
    j->m_texto = nullptr;
}

frmLivroE_TranscricaoIntegra_VisImp::frmLivroE_TranscricaoIntegra_VisImp()
    : clsJanela("frmLivroE_TranscricaoIntegra_VisImp", "Visualizar impressão")
{
    btnZoomOut->setText("M&enos Zoom");
    btnZoomIn->setText("&Mais Zoom");
    btnPages->setText("&Duas Páginas");
    btnPrevious->setText("&Anterior");
    btnNext->setText("&Próxima");
    btnPrint->setText("&Imprimir");
    btnClose->setText("&Fechar");
    picMain->setMinimumSize(880, 560);
    picMain->setBackgroundRole(QPalette::Dark);
    picMain->setAlignment(Qt::AlignCenter);
    monta(coluna({estica(picMain),
                  linha({btnZoomOut, btnZoomIn, btnPages, btnPrevious, btnNext, lblPage, mola(), destaca(btnPrint), btnClose})}));

    picMain->setWidget(new QWidget);
    for (QLabel *figura : {picPage1, picPage2}) figura->setParent(picMain->widget());
    picPage1->show();

    ao(btnZoomOut, [this] { mostraPagina(m_pagina, m_zoom - 1); });
    ao(btnZoomIn, [this] { mostraPagina(m_pagina, m_zoom + 1); });
    ao(btnPrevious, [this] { mostraPagina(m_pagina - 1, m_zoom); });
    ao(btnNext, [this] { mostraPagina(m_pagina + 1, m_zoom); });
    ao(btnPages, [this] {
        m_duas = !m_duas;
        btnPages->setText(m_duas ? "Uma Página" : "Duas Páginas");
        mostraPagina(m_pagina, Ajustado);
    });
    ao(btnClose, [this] { descarrega(); });
}

void frmLivroE_TranscricaoIntegra_VisImp::mostraPagina(int pagina, int zoom)
{
    if (!m_texto || zoom < Ajustado || zoom > Real) return;
    m_pagina = pagina;
    m_zoom = zoom;
    const int paginas = m_texto->paginas();
    btnNext->setEnabled(pagina < paginas);
    btnPrevious->setEnabled(pagina > 1);
    btnPages->setEnabled(zoom == Ajustado && paginas > 1);
    btnZoomIn->setEnabled(zoom < Real);
    btnZoomOut->setEnabled(zoom > Ajustado);
    lblPage->setText(QString("Página %1 de %2").arg(pagina).arg(paginas));

    const int ladoALado = m_duas && zoom == Ajustado ? 2 : 1;
    const QSize tamanho = tamanhoDaPagina(ladoALado);
    desenha(picPage1, pagina, tamanho);
    picPage1->move(margem, margem);
    picPage2->setVisible(ladoALado == 2);
    if (ladoALado == 2) desenha(picPage2, pagina + 1, tamanho);
    picPage2->move(tamanho.width() + 2 * margem, margem);
    picMain->widget()->resize(ladoALado * (tamanho.width() + margem) + margem, tamanho.height() + 2 * margem);
}

QSize frmLivroE_TranscricaoIntegra_VisImp::tamanhoDaPagina(int ladoALado) const
{
    const QSize real = QSize(m_texto->pagina().largura, m_texto->pagina().altura) / twipsPorPixel;
    if (m_zoom != Ajustado) return m_zoom == Real ? real : real * 0.75;
    const QSize area = picMain->maximumViewportSize();
    return real.scaled((area.width() - margem) / ladoALado - margem, area.height() - 2 * margem, Qt::KeepAspectRatio);
}

void frmLivroE_TranscricaoIntegra_VisImp::desenha(QLabel *figura, int pagina, QSize tamanho) const
{
    if (tamanho.isEmpty()) return;
    QPixmap folha(tamanho * devicePixelRatioF());
    folha.setDevicePixelRatio(devicePixelRatioF());
    folha.fill(Qt::white);
    if (pagina <= m_texto->paginas()) {
        QPainter pintor(&folha);
        const double escala = double(tamanho.width()) / m_texto->pagina().largura;
        pintor.scale(escala, escala);
        m_texto->desenhaPagina(&pintor, pagina);
    }
    figura->setPixmap(folha);
    figura->resize(tamanho);
}

/// A click zooms in and keeps the clicked spot in view; with Shift it zooms out.
void frmLivroE_TranscricaoIntegra_VisImp::clique(const QLabel *figura, const QMouseEvent *evento)
{
    const QPointF ponto(evento->position().x() / figura->width(), evento->position().y() / figura->height());
    const bool afasta = evento->modifiers() != Qt::NoModifier;
    const int antes = m_zoom;
    if (figura == picPage1) mostraPagina(m_pagina, afasta ? m_zoom - 1 : m_zoom + 1);
    if (figura == picPage2 && !afasta && btnNext->isEnabled()) mostraPagina(m_pagina + 1, m_zoom + 1);
    if (m_zoom == antes) return;
    QScrollBar *scrollH = picMain->horizontalScrollBar(), *scrollV = picMain->verticalScrollBar();
    scrollH->setValue(qRound(scrollH->maximum() * ponto.x()));
    scrollV->setValue(qRound(scrollV->maximum() * ponto.y()));
}

bool frmLivroE_TranscricaoIntegra_VisImp::eventFilter(QObject *controle, QEvent *evento)
{
    if (!m_texto) return clsJanela::eventFilter(controle, evento);
    if (controle == picMain && evento->type() == QEvent::Resize) mostraPagina(m_pagina, m_zoom);
    if ((controle == picPage1 || controle == picPage2) && evento->type() == QEvent::MouseButtonRelease) {
        const auto *solto = static_cast<QMouseEvent *>(evento);
        if (solto->button() == Qt::LeftButton) clique(static_cast<QLabel *>(controle), solto);
    }
    return clsJanela::eventFilter(controle, evento);
}
