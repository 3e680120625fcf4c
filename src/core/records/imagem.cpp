#include "core/records/imagem.h"
#include "platform/Ajustes.h"
#include "platform/acao.h"
#include "platform/clsImpressora.h"
#include "platform/clsJanela.h"
#include <QProcess>
#include <QStandardPaths>

bool TwainInstalado()
{
    const QStringList comando = QProcess::splitCommand(Ajustes::le("Programas/Digitalizar"));
    return !comando.isEmpty() && !QStandardPaths::findExecutable(comando[0]).isEmpty();
}

void avisaSemScanner()
{
    if (!TwainInstalado()) mensagem("O scanner não esta on-line.");
}

bool digitalizaImagem(ctlImagem *visor)
{
    const int resultado = visor->digitaliza();
    if (resultado == ctlImagem::Pronta) return true;
    QString motivo = "Erro de TWAIN";
    if (resultado == ctlImagem::SemScanner) motivo = "Não foi possível adiquirir o sacanner";
    if (resultado == ctlImagem::SemPrograma) motivo = "Erro de inicialização";
    mensagem("O scanner não esta on-line. " + motivo, Icone::Critico);
    return false;
}

static const QString jpg = "Imagens JPEG (JPG) (*.jpg);;", tif = "Imagens TIF (TIF) (*.tif);;",
                     bmp = "Imagens Bitmap (BMP) (*.bmp);;",
                     demais = "Imagens PCX (PCX) (*.pcx);;Imagens PIC (PIC) (*.pic);;Todos os arquivos (*)";

QString escolheImagem(const QString &pasta)
{
    return abreArquivo("Localizar Imagem para Importação", jpg + tif + bmp + demais, pasta);
}

QString escolheAssinatura(const QString &titulo, const QString &pasta)
{
    return abreArquivo(titulo, tif + bmp + jpg + demais, pasta);
}

void ligaZoom(clsJanela *janela, ctlCombo *lista, const QList<ctlImagem *> &visores, int inicial)
{
    const auto aplica = [=] {
        for (ctlImagem *visor : visores) visor->aplicaZoom(lista->indice());
    };
    lista->acrescenta(ctlImagem::zooms());
    lista->setIndice(inicial);
    aplica();
    janela->ao(lista, aplica);
}

bool imprimeImagem(const QImage &imagem, const QRectF &onde, const std::function<void()> &texto)
{
    constexpr int erroDeImpressao = 482;
    try {
        const Ampulheta ampulheta;
        if (Impressora.somenteTexto()) throw std::runtime_error("A impressora só imprime texto.");
        if (texto) texto();
        Impressora.imagem(onde, imagem);
        Impressora.encerra();
        return true;
    } catch (const acao::Interrompida &) {
        throw;
    } catch (const std::exception &erro) {
        Impressora.cancela();
        mensagem(QString("Ocorreu um erro ao imprimir a imagem, verifique se a impressora está instalada e conectada.\n\n"
                         "Erro: %1 - %2")
                     .arg(erroDeImpressao)
                     .arg(erro.what()),
                 Icone::Critico, "Printer Error");
        return false;
    }
}
