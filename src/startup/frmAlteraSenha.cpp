#include "startup/frmAlteraSenha.h"
#include "core/Senhas.h"
#include "core/windows/recusa.h"
#include "platform/clsBaseRc.h"

frmAlteraSenha::frmAlteraSenha() : clsJanela("frmAlteraSenha", "Alteração de Senha")
{
    Command1->setText("&Gravar");
    Command2->setText("&Fechar");
    for (ctlTexto *caixa : {txtUserAtivo, txtsenhatual, txtNovaSenha, txtConfirma}) {
        caixa->largura(20);
        if (caixa != txtUserAtivo) caixa->senha('*');
        if (caixa != txtsenhatual) caixa->setEnabled(false);
    }
    monta(coluna({quadro(Frame1, ficha({{"Usuário Atual", txtUserAtivo},
                                        {"Senha Atual", txtsenhatual},
                                        {"Nova Senha", txtNovaSenha},
                                        {"Confirma", txtConfirma}})),
                  botoes({Command1, Command2})}));

    aoSair(txtsenhatual, [this] {
        if (!vaiPara(Command2)) confereAtual();
    });
    ao(Command1, [this] { grava(); });
    ao(Command2, [this] { descarrega(); });
}

void frmAlteraSenha::confereAtual()
{
    clsBaseRc base(Banco::RC);
    m_guardada = base.Executa("SELECT cd_senha FROM SISTEMA_USUARIO WHERE no_login = ? COLLATE PT", {txtUserAtivo->texto()})
                     .valor("cd_senha")
                     .toString();
    const bool certa = Senhas::confere(txtsenhatual->texto(), m_guardada);
    if (!certa) m_guardada.clear();
    for (ctlTexto *nova : {txtNovaSenha, txtConfirma}) nova->setEnabled(certa);
    if (!certa) mensagem("Senha atual não confere", Icone::Critico);
    voltaFoco(certa ? txtNovaSenha : txtsenhatual);
}

void frmAlteraSenha::grava()
{
    if (m_guardada.isEmpty()) return;
    if (txtConfirma->texto() != txtNovaSenha->texto()) return mensagem("Senha não confere com a digita ", Icone::Critico);
    if (txtNovaSenha->texto().trimmed().isEmpty()) return avisaNoCampo("A nova senha deve ser informada.", txtNovaSenha);
    clsBaseRc base(Banco::RC);
    if (!base.ExeCommand("UPDATE SISTEMA_USUARIO SET cd_senha = ? WHERE no_login = ? COLLATE PT AND cd_senha = ?",
                         {Senhas::cifra(txtNovaSenha->texto()), txtUserAtivo->texto(), m_guardada})) {
        if (base.DadosOK()) mensagem("Senha atual não confere", Icone::Critico); // somebody else has changed it meanwhile
        return;
    }
    mensagem("Senha alterada com Sucesso !");
    descarrega();
}
