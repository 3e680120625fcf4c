#include "fees_seals/frmEstampaSelos.h"
#include "platform/Ajustes.h"
#include "platform/gravaArquivo.h"
#include <QApplication>
#include <QBuffer>
#include <QClipboard>

void frmEstampaSelos::mostraEstampa(const QString &seloDigital, const QString &emolumentos, QWidget *dono)
{
    const auto j = nova<frmEstampaSelos>();
    j->lblSeloDigitalEstampa->setText(seloDigital);
    j->lblEmolEstampa->setText(emolumentos);
    j->mostraModal(dono);
}

frmEstampaSelos::frmEstampaSelos() : clsJanela("frmEstampaSelos", "Gerar Estampa Selos")
{
    lblTituloEstampa1->setText("Poder Judiciário do Estado do Devezaro Rovuz");
    lblTituloEstampa2->setText("Selo Digital de Fiscalização");
    const QString endereco = Ajustes::le("Enderecos/SeloDigital");
    lblRodapeEstampa->setText("Consulte autenticidade em " + endereco);
    auto *bloco = new QVBoxLayout(fmeEstampa);
    for (QLabel *texto : {lblTituloEstampa1, lblTituloEstampa2, lblSeloDigitalEstampa, lblEmolEstampa, lblRodapeEstampa}) {
        texto->setAlignment(Qt::AlignCenter);
        texto->setTextFormat(Qt::PlainText);
        bloco->addWidget(texto);
    }
    lblRodapeEstampa->setHidden(endereco.isEmpty());
    QPalette papel; // the stamp is copied as a picture: black on white
    papel.setColor(QPalette::Window, Qt::white);
    papel.setColor(QPalette::WindowText, Qt::black);
    fmeEstampa->setPalette(papel);
    fmeEstampa->setAutoFillBackground(true);
    fmeEstampa->setFrameStyle(QFrame::Box | QFrame::Plain);
    fmeEstampa->setMinimumWidth(420);
    QFont forte = lblSeloDigitalEstampa->font();
    forte.setBold(true);
    lblSeloDigitalEstampa->setFont(forte);
    cmdCopiar->setText("&Copiar");
    cmdSalvar->setText("&Salvar");
    cmdRetornar->setText("&Retornar");
    monta(coluna({quadro("Estampa Selo Digital", coluna({fmeEstampa})), botoes({destaca(cmdCopiar), cmdSalvar, cmdRetornar})}));

    ao(cmdCopiar, [this] {
        QApplication::clipboard()->setPixmap(fmeEstampa->grab());
        mensagem("Estampa do Selo Digital copiada com sucesso!", Icone::Nenhum);
    });
    ao(cmdSalvar, [this] { salva(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmEstampaSelos::salva()
{
    const QString arquivo = salvaArquivo("Salvar Estampa do Selo Digital", "Arquivos de Imagem JPEG (*.jpg)");
    if (arquivo.isEmpty()) return;
    QBuffer imagem;
    fmeEstampa->grab().save(&imagem, "JPG", 95);
    if (!gravaArquivo(arquivo, imagem.data())) throw std::runtime_error(("Não foi possível gravar " + arquivo).toStdString());
    mensagem("Estampa do Selo Digital salva com sucesso!\r\n\r\nCaminho: " + arquivo, Icone::Nenhum);
}
