#pragma once
#include <QSizeF>
#include <QStringList>
#include <functional>

class QPainter;
class QPrinter;

/// Finished pages. Printers, previews and tests all draw from here. Places are in twips: 1440 an inch, 567 a centimetre.
struct Papel {
    QSizeF folha;
    int paginas = 0;
    std::function<void(QPainter &, int pagina)> pinta; ///< pages count from 0
    QStringList textos;                                ///< as they stand on the pages, "\f" between two

    void desenha(QPainter &, int pagina) const; ///< fills the painter's whole device
    bool imprime(QPrinter &, int copias = 1) const;
};

/// Tests take the paper here, before it reaches a printer or a preview.
inline std::function<void(const Papel &)> papelNoTeste;
