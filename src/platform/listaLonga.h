#pragma once
#include "clsRegistros.h"
#include "ctlGrade.h"

/// Shows a list that grows with the office in a grid. It begins with a part; the clerk who scrolls to where that breaks off gets
/// the whole list. The first column must tell the rows apart.
class listaLonga {
public:
    static constexpr int porParte = 200;
    enum class Parte { Inicio, Fim };

    explicit listaLonga(ctlGrade *grade);
    listaLonga(const listaLonga &) = delete;
    /// The first or last rows: `porParte`, or all there are. `todas` reads the whole list.
    void mostra(const clsRegistros &linhas, Parte parte, std::function<clsRegistros()> todas);
    void mostra(const clsRegistros &linhas); ///< all of a short list
    /// The grid's moves are the list's own, and the current row stays the same.
    bool completando() const { return m_completando; }

private:
    void completa();
    ctlGrade *const m_grade;
    std::function<clsRegistros()> m_todas; ///< while a part is shown
    Parte m_parte = Parte::Inicio;
    bool m_completando = false;
};
