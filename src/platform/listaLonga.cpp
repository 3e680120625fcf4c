#include "listaLonga.h"
#include "rotina.h"
#include <QScopedValueRollback>
#include <QScrollBar>

listaLonga::listaLonga(ctlGrade *grade) : m_grade(grade)
{
    // Queued, for the view is still busy with the scrolling.
    QObject::connect(
        grade->verticalScrollBar(), &QScrollBar::valueChanged, grade, [this] { rotina([this] { completa(); }); },
        Qt::QueuedConnection);
}

void listaLonga::mostra(const clsRegistros &linhas)
{
    if (!linhas) return; // the grid keeps its part, and must still find the rest
    m_todas = nullptr;
    m_grade->dados(linhas);
}

void listaLonga::mostra(const clsRegistros &linhas, Parte parte, std::function<clsRegistros()> todas)
{
    mostra(linhas);
    if (linhas.RecordCount() < porParte) return;
    m_todas = std::move(todas);
    m_parte = parte;
}

void listaLonga::completa()
{
    const QScrollBar *barra = m_grade->verticalScrollBar();
    const int topo = barra->value(), fim = barra->maximum(), atual = m_grade->linha();
    if (!m_todas || !fim || topo != (m_parte == Parte::Inicio ? fim : 0)) return;
    const clsRegistros todas = m_todas();
    if (!todas) return;
    const QString primeira = m_grade->registros().texto(0, 0);
    int antes = 0; // rows that now stand before the part
    while (antes < todas.RecordCount() && todas.texto(antes, 0) != primeira) ++antes;
    const QScopedValueRollback quieta(m_completando, true);
    mostra(todas);
    m_grade->setLinha(std::min(antes + atual, m_grade->linhas() - 1));
    m_grade->scrollTo(m_grade->model()->index(antes + topo, 0), QAbstractItemView::PositionAtTop);
}
