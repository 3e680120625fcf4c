#include "startup/frmAguarde.h"
#include "core/Functions.h"
#include "core/globais.h"
#include "platform/Estacao.h"
#include "platform/estilo.h"
#include "startup/MDIStart.h"

frmAguarde::frmAguarde() : clsJanela("frmAguarde", " Aguarde...")
{
    imgPrincipal->setPixmap(marcaDoPrograma(240));
    imgPrincipal->setAlignment(Qt::AlignCenter);
    const QList<QLabel *> passos = {img1, img2, img3, img4};
    for (int i = 0; i < passos.size(); ++i) {
        passos[i]->setText(QString(i, u'○') + u'●' + QString(passos.size() - 1 - i, u'○'));
        passos[i]->setAlignment(Qt::AlignCenter);
        passos[i]->setVisible(i == 0);
    }
    lblFuncao->setText("Carregando permissões do Usuário  '" + UsuarioLogado + "'");
    lblMsgForm->setText("Aguarde alguns instantes enquanto são carregadas as permissões do usuário '" + UsuarioLogado + "'...");
    for (QLabel *texto : {lblFuncao, lblMsgForm}) texto->setAlignment(Qt::AlignCenter);
    pinta(lblMsgForm, Tinta::discreto);
    monta(coluna({imgPrincipal, destaca(lblFuncao), lblMsgForm, img1, img2, img3, img4}));
    layout()->setContentsMargins(24, 20, 24, 16);

    ao(Timer1, [=] {
        for (int i = 0; i < passos.size(); ++i)
            if (visivel(passos[i])) {
                passos[i]->hide();
                return passos[(i + 1) % passos.size()]->show();
            }
    });
    Timer1->start(300);
}

void frmAguarde::passaAdiante()
{
    mostra();
    const QString dos = "C:\\Vessora\\RegistroCivil\\dos_print";
    if (Functions::ExistePasta(dos)) Estacao::inicia(dos + "\\DOSPrintUI.exe"); // the main window opens whether it starts or not
    Estacao::aguarda(2);
    principal()->abre();
    descarrega();
}
