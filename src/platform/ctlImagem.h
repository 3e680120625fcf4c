#pragma once
#include <QImage>
#include <QScrollArea>

/// Shows one scanned or imported page. Paths are Windows texts.
class ctlImagem : public QScrollArea {
    Q_OBJECT
public:
    explicit ctlImagem(QWidget *dono = nullptr);
    QString arquivo() const { return m_arquivo; } ///< "" when nothing is shown, also after a missing or unreadable file
    QImage imagem() const { return m_imagem; }
    void setArquivo(const QString &caminho); ///< "" clears
    void setImagem(const QString &nome, const QByteArray &bytes);

    enum Digitalizacao { Pronta = 0, SemPrograma = -50, SemScanner = -8, Falhou = 1 };
    int digitaliza(); ///< shows the new page; after a failure the former one stays, and must not be taken for it

    static QStringList zooms(); ///< "500 %" to "10 %", "Personalizado", "Ajustar página"
    void aplicaZoom(int item);  ///< of that list: 15 is the whole width, 16 the whole page

protected:
    void resizeEvent(QResizeEvent *evento) override;

private:
    void mostra(const QString &nome, const QImage &imagem);
    void ajusta();

    QString m_arquivo;
    QImage m_imagem;
    int m_zoom = 16;
};
