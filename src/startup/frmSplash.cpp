#include "startup/frmSplash.h"
#include "platform/estilo.h"
#include <QApplication>

frmSplash::frmSplash() : clsJanela("frmSplash", "")
{
    setWindowFlags(Qt::SplashScreen);
    auto *marca = new QLabel;
    marca->setPixmap(marcaDoPrograma(360));
    marca->setAlignment(Qt::AlignCenter);
    marca->setMinimumSize(420, 190);
    ProgressBar1->setTextVisible(false);
    lblWarning->setText("Um momento por favor ...");
    lblPlatform->setText("Versão " + QApplication::applicationVersion());
    monta(coluna({marca, linha({lblPlatform, mola(), lblLetra}), lblWarning, lblCopyright, ProgressBar1}));
}

void frmSplash::comeca(const QString &unidade)
{
    const int inicio = 15;
    ProgressBar1->setValue(inicio);
    lblLetra->setText(unidade);
    mostra();
}

void frmSplash::etapa(const QString &texto, int progresso)
{
    lblWarning->setText(texto);
    ProgressBar1->setValue(progresso);
    cedeVez();
}

void frmSplash::pedeEspera(const QString &passo)
{
    recado(passo.isEmpty() ? "" : "Aguarde!!");
    lblWarning->setText(passo);
    repaint();
}
