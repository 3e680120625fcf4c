#include "core/windows/clsJanelaModos.h"
#include "core/windows/recusa.h"
#include <QApplication>

void clsJanelaModos::MostrarBotoes(const Pode &pode)
{
    const bool consulta = intOperacao == Consulta;
    tlbMenu->botao("inserir")->setEnabled(consulta && pode.inserir);
    tlbMenu->botao("alterar")->setEnabled(consulta && pode.alterar);
    tlbMenu->botao("excluir")->setEnabled(consulta && pode.excluir);
    tlbMenu->botao("pesquisar")->setEnabled(consulta && pode.pesquisar);
    tlbMenu->botao("confirmar")->setEnabled(!consulta);
    tlbMenu->botao("cancelar")->setEnabled(!consulta);
}

bool clsJanelaModos::recusa(const QString &motivo, QWidget *controle)
{
    QApplication::beep();
    return ::recusa(motivo, controle);
}

void clsJanelaModos::aoAtivar()
{
    if (!std::exchange(bolPrimeiraAtivacao, false)) return;
    const auto abre = [this] {
        if (isVisible()) rotina([this] { aoAbrir(); }, {objectName(), "Form_Activate"});
    };
    QMetaObject::invokeMethod(this, abre, Qt::QueuedConnection); // after the activation, which gives the focus to this window
}
