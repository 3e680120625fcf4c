#include "core/windows/frmSenhaMestre.h"
#include "core/Senhas.h"
#include "core/windows/recusa.h"
#include "platform/Ajustes.h"
#include <QShowEvent>

frmSenhaMestre::frmSenhaMestre() : clsJanela("frmSenhaMestre", "Senha")
{
    Frame1->setTitle("Senha");
    Command1->setText("&Confirmar");
    Command2->setText("&Retornar");
    txtSenha->senha('#');
    txtSenha->largura(20);
    monta(coluna({quadro(Frame1, ficha({{"Digite a senha Mestre:", txtSenha}})), botoes({Command1, Command2})}));

    ao(Command1, [this] {
        SenhaCorreta = Senhas::confere(txtSenha->texto(), Ajustes::le("Senhas/Mestre"));
        if (SenhaCorreta) return esconde();
        avisaNoCampo("SENHA INCORRETA", txtSenha);
    });
    ao(Command2, [this] { esconde(); });
}

void frmSenhaMestre::showEvent(QShowEvent *evento) // the window stays loaded: nobody finds what was typed before
{
    clsJanela::showEvent(evento);
    if (evento->spontaneous()) return;
    txtSenha->clear();
    SenhaCorreta = false;
    txtSenha->setFocus();
}
