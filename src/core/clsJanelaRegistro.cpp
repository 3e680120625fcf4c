#include "core/clsJanelaRegistro.h"
#include "core/globais.h"
#include "core/mdFuncoes.h"
#include "core/painel.h"
#include <QApplication>
#include <QKeyEvent>

void clsJanelaRegistro::mede(std::initializer_list<ctlTexto *> caixas, int letras, int maximo)
{
    for (ctlTexto *c : caixas) {
        c->setMaxLength(maximo);
        c->largura(letras);
    }
}

void clsJanelaRegistro::capitais(std::initializer_list<ctlTexto *> campos)
{
    for (ctlTexto *campo : campos) campo->maiusculas([] { return !visivel(painel(Painel::MaiusculoDesligado)); });
}

void clsJanelaRegistro::aoAtivar() { strFormularioAtivo = Tag = objectName(); }

void clsJanelaRegistro::aoDescarregar(bool &)
{
    painel(Painel::F2)->hide();
    painel(Painel::MaiusculoDesligado)->hide(); // the next window starts with capitals on
}

bool clsJanelaRegistro::aoTeclar(QKeyEvent *tecla)
{
    if (tecla->key() == Qt::Key_F6) {
        QLabel *desligado = painel(Painel::MaiusculoDesligado);
        desligado->setVisible(!visivel(desligado));
        return true;
    }
    QWidget *campo = QApplication::focusWidget();
    if (tecla->key() == Qt::Key_Space && campo) mdFuncoes::ExpandeVariavel(campo);
    return false;
}
