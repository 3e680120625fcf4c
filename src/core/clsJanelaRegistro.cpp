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

void clsJanelaRegistro::aoF2(QWidget *campo, Faz f) { m_f2[campo] = std::move(f); }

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

bool clsJanelaRegistro::eventFilter(QObject *controle, QEvent *evento)
{
    if (evento->type() == QEvent::FocusIn) painel(Painel::F2)->setVisible(m_f2.contains(static_cast<QWidget *>(controle)));
    return clsJanela::eventFilter(controle, evento);
}

bool clsJanelaRegistro::aoTeclar(QKeyEvent *tecla)
{
    QWidget *campo = QApplication::focusWidget();
    if (tecla->key() == Qt::Key_F6)
        return painel(Painel::MaiusculoDesligado)->setVisible(!visivel(painel(Painel::MaiusculoDesligado))), true;
    if (const auto f2 = m_f2.find(campo); tecla->key() == Qt::Key_F2 && f2 != m_f2.end())
        return rotina(f2->second, {objectName(), campo->objectName() + "_KeyDown"}), true;
    if (tecla->key() == Qt::Key_Space && campo) mdFuncoes::ExpandeVariavel(campo);
    return false;
}
