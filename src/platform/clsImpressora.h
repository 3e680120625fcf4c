#pragma once
#include "papel.h"
#include <QImage>
#include <QList>
#include <optional>

constexpr double cm(double centimetros) { return centimetros * 567; }

/// The letters of directly printed lines: always Courier New, so that columns line up.
struct Letra {
    double tamanho = 10; ///< points
    bool negrito = false, condensado = false, expandido = false;
    bool sobrepoe = false; ///< text-only printers get the accents struck over the letters
    double pontos() const { return condensado ? 7 : tamanho; }
    double celula() const { return pontos() * (expandido ? 24 : 12); } ///< width of a character
};

/// Direct printing: Impressora. Lines are recorded where they stand and come out when the document ends. So graphic printers,
/// text-only printers, ports and tests are served alike.
class clsImpressora : public Letra {
public:
    struct Instalada {
        QString nome, lugar;
        bool somenteTexto;
    };
    static QList<Instalada> instaladas();

    void escolhe(const QString &nome, const QString &lugar = {}); ///< lugar: "LPT2" for a port, or a .pdf file
    bool escolheNoDialogo();                                      ///< the system's print dialog; false when cancelled
    QString nome() const;                                         ///< "": none is installed
    QString porta() const { return m_lugar; }
    bool somenteTexto() const;

    // Letters outlive the document, for the back of the sheet; escolhe() brings them back to the start.
    double x = 0, y = 0;  ///< top left corner of the next line, from that of the printable area
    bool encolhe = false; ///< a list whose widest line does not fit the paper is drawn smaller
    int copias = 1;       ///< of this document

    void imprime(const QString &linha = {});                ///< a whole line; the next one starts below, at the left edge
    void imprimeNaColuna(int coluna, const QString &linha); ///< from 1
    void imprimeEm(double y, int brancos, const QString &linha, double x = 0);
    void imagem(const QRectF &onde, const QImage &imagem);
    void novaPagina(); ///< nothing on an empty document
    void encerra();    ///< prints it; an error when the printer does not take it
    void cancela();

private:
    struct Item {
        Letra letra;
        int pagina;
        double x, y;
        QString texto;
        QRectF onde;
        QImage imagem;
    };
    void comeca();
    Papel papel() const;
    static QString textoBruto(QList<Item> itens); ///< for text-only printers, with their control codes

    QString m_nome, m_lugar;
    mutable std::optional<bool> m_somenteTexto; ///< asking the system for each line would take long
    QList<Item> m_itens;
    QSizeF m_folha;
    int m_pagina = 0;
    double m_abaixo = 0; ///< where the last line left y
};
inline clsImpressora Impressora;

QString letraSobreposta(QChar letra); ///< "ã" as a, backspace and tilde; letters without accent as they are

/// Tests install their printers here.
inline QList<clsImpressora::Instalada> instaladasNoTeste;
