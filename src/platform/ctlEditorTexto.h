#pragma once
#include "Rtf.h"
#include <QTextEdit>

class QPrinter;
class QLabel;
class QToolBar;

/// Editor of a document that lives as an RTF file. The text stands as wide as on its paper. What cannot be kept whole is shown
/// and printed, but locked, and a line above the text says so.
class ctlEditorTexto : public QTextEdit {
    Q_OBJECT
public:
    explicit ctlEditorTexto(QWidget *dono = nullptr);
    bool carrega(const QString &caminho); ///< false: missing or unreadable, and the editor is empty
    bool mostraRtf(const QByteArray &rtf);
    bool salva(const QString &caminho); ///< false: the old file stays, as it does when the text is locked

    Pagina pagina() const { return m_pagina; }
    int paginas() const;
    void desenhaPagina(QPainter *pintor, int pagina) const; ///< from 1; the painter counts in twips
    /// Pages and copies as dialogoImpressao(impressora, paginas()) left them there; one copy after the other.
    bool imprime(QPrinter *impressora, const QString &titulo) const;

protected:
    void insertFromMimeData(const QMimeData *dados) override;
    void resizeEvent(QResizeEvent *evento) override;

private:
    void apresenta(const QString &impedimento);
    void arruma();
    const QTextDocument *papel() const;

    QLabel *m_impedimento;
    Pagina m_pagina;
    mutable std::unique_ptr<QTextDocument> m_papel; ///< the text laid out in pages, until it changes
};

QToolBar *barraFormatacao(ctlEditorTexto *texto); ///< font, size, bold, italic, underline, alignment
