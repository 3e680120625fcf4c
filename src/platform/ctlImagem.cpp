#include "ctlImagem.h"
#include "Ajustes.h"
#include "Caminhos.h"
#include "Estacao.h"
#include "clsTransacao.h"
#include "mensagens.h"
#include <QBuffer>
#include <QFileInfo>
#include <QImageReader>
#include <QPainter>
#include <QProcess>
#include <QScrollBar>
#include <QStandardPaths>
#include <QTemporaryDir>

static const int porcentos[] = {500, 400, 300, 200, 150, 100, 90, 80, 70, 60, 50, 40, 30, 20, 10};
static constexpr int larguraInteira = int(std::size(porcentos)); ///< the item of zooms() behind the percentages

namespace {
/// The page at its size on the screen. Only a smaller one is kept as a picture: enlarged it would take gigabytes.
class Folha : public QWidget {
public:
    void mostra(const QImage &imagem, const QSize &tamanho)
    {
        const QSize pontos = tamanho * devicePixelRatio();
        m_imagem =
            pontos.width() < imagem.width() ? imagem.scaled(pontos, Qt::IgnoreAspectRatio, Qt::SmoothTransformation) : imagem;
        resize(tamanho);
        update();
    }

protected:
    void paintEvent(QPaintEvent *) override
    {
        if (m_imagem.isNull()) return;
        QPainter pintor(this);
        pintor.setRenderHint(QPainter::SmoothPixmapTransform);
        pintor.drawImage(rect(), m_imagem);
    }

private:
    QImage m_imagem;
};
} // namespace

ctlImagem::ctlImagem(QWidget *dono) : QScrollArea(dono)
{
    setWidget(new Folha);
    setAlignment(Qt::AlignCenter);
    setBackgroundRole(QPalette::Dark);
}

static QImage le(QIODevice *dados)
{
    QImageReader::setAllocationLimit(512); // megabytes: a page in colour at 600 dots an inch
    QImageReader leitor(dados);            // by content: many files have no extension, or a wrong one
    leitor.setAutoTransform(true);
    return leitor.read();
}

void ctlImagem::mostra(const QString &nome, const QImage &imagem)
{
    m_imagem = imagem;
    m_arquivo = imagem.isNull() ? QString() : nome;
    ajusta();
}

static QImage le(const QString &nome)
{
    QFile arquivo(nome);
    return arquivo.open(QIODevice::ReadOnly) ? le(&arquivo) : QImage();
}

void ctlImagem::setArquivo(const QString &caminho) { mostra(caminho, le(Caminhos::nativo(caminho))); }

void ctlImagem::setImagem(const QString &nome, const QByteArray &bytes)
{
    QBuffer dados;
    dados.setData(bytes);
    dados.open(QIODevice::ReadOnly);
    mostra(nome, le(&dados));
}

int ctlImagem::digitaliza()
{
    confereSemTransacao();
    const QTemporaryDir pasta;
    const QString arquivo = pasta.filePath("pagina.png");
    QStringList comando = QProcess::splitCommand(Ajustes::le("Programas/Digitalizar"));
    if (comando.isEmpty() || QStandardPaths::findExecutable(comando[0]).isEmpty()) return SemPrograma;
    const QString programa = comando.takeFirst();

    const Ampulheta ampulheta;
    constexpr int segundosDeEspera = 300;
    comando.replaceInStrings("%1", arquivo);
    const auto fim = Estacao::executa(programa, comando, segundosDeEspera);
    if (fim == 1 && !QFileInfo::exists(arquivo)) return SemScanner;
    const QImage nova = le(arquivo);
    if (fim != 0 || nova.isNull()) return Falhou;
    mostra(arquivo, nova);
    return Pronta;
}

QStringList ctlImagem::zooms()
{
    QStringList r;
    for (const int p : porcentos) r << QString("%1 %").arg(p);
    return r + QStringList{"Personalizado", "Ajustar página"};
}

void ctlImagem::aplicaZoom(int item)
{
    if (item < 0) return;
    m_zoom = item;
    ajusta();
}

void ctlImagem::ajusta()
{
    QSize area = maximumViewportSize(), tamanho = m_imagem.size();
    if (m_zoom == larguraInteira) area = {area.width() - verticalScrollBar()->sizeHint().width(), QWIDGETSIZE_MAX};
    if (m_zoom < larguraInteira)
        tamanho = tamanho * porcentos[m_zoom] / 100;
    else
        tamanho.scale(area, Qt::KeepAspectRatio);
    static_cast<Folha *>(widget())->mostra(m_imagem, tamanho);
}

void ctlImagem::resizeEvent(QResizeEvent *evento)
{
    QScrollArea::resizeEvent(evento);
    if (m_zoom >= larguraInteira) ajusta();
}
