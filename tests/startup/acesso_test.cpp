#include "core/Senhas.h"
#include "core/windows/frmSenhaMestre.h"
#include "escritorio.h"
#include "platform/Ajustes.h"
#include "startup/frmAlteraSenha.h"
#include "startup/frmControle.h"
#include "startup/frmControleBrowse.h"

class Acessos : public Escritorio {
protected:
    void campo(const QString &texto) // typed, and on to the next one
    {
        digita(texto);
        tecla(Qt::Key_Return);
        QCoreApplication::processEvents();
    }
    QString senha(const QString &login) { return le("SELECT cd_senha FROM SISTEMA_USUARIO WHERE no_login = '" + login + "'"); }
};

TEST_F(Acessos, trocaAPropriaSenha)
{
    const auto f = janela<frmAlteraSenha>();
    f->prepara("admin");
    mostra(f.get());
    espera("Senha atual não confere");
    campo("SEGREDO");
    f->Command1->click();
    EXPECT_FALSE(f->txtNovaSenha->isEnabled());
    campo("segredo");
    espera("A nova senha deve ser informada.");
    f->Command1->click();
    campo("nova");
    fotografa(f.get(), "frmAlteraSenha-digitada");
    campo("Nova");
    espera("Senha não confere com a digita ");
    f->Command1->click();
    f->txtConfirma->setText("nova");
    espera("Senha alterada com Sucesso !");
    f->Command1->click();
    EXPECT_TRUE(Senhas::confere("nova", senha("ADMIN")));
    EXPECT_FALSE(carregada<frmAlteraSenha>());
}

TEST_F(Acessos, senhaMestre)
{
    Ajustes::grava("Senhas/Mestre", Senhas::cifra("chave"));
    const auto f = janela<frmSenhaMestre>();
    atende<frmSenhaMestre>([this](auto &f) {
        espera("SENHA INCORRETA");
        for (const char *digitada : {"Chave", "chave"}) {
            f.txtSenha->setText(digitada);
            f.Command1->click();
        }
    });
    f->mostraModal();
    EXPECT_TRUE(f->SenhaCorreta);
    atende<frmSenhaMestre>([](auto &f) { // nothing is left of it
        EXPECT_EQ(f.txtSenha->texto(), "");
        f.Command2->click();
    });
    f->mostraModal();
    EXPECT_FALSE(f->SenhaCorreta);
}

class Controle : public Acessos {
protected:
    Controle() { mostra(f.get()); }
    void aba(frmControle::Aba aba) { f->ssTabControle->setCurrentIndex(aba); }
    void escolhe(const QString &chave)
    {
        atende<frmControleBrowse>([chave](auto &b) {
            for (int l = 0; l < b.Browse->linhas(); ++l)
                if (b.Browse->celula(l, 0) == chave) b.Browse->setLinha(l);
            b.cmdSeleciona->click();
        });
        f->cmdVisualiza->click();
        EXPECT_TRUE(f->cmdExclui->isEnabled());
        mostra(f.get());
    }
    const std::shared_ptr<frmControle> f = janela<frmControle>();
};

TEST_F(Controle, grupoDireitosEUsuario)
{
    f->cmdInclui->click();
    campo("ADM");
    campo("Balcão");
    espera("Existe um Grupo Cadastrado com este código");
    f->cmdConfirma->click();
    QCoreApplication::processEvents();
    campo("bal");
    f->cmdConfirma->click();
    EXPECT_EQ(le("SELECT * FROM SISTEMA_GRUPO WHERE cd_grupo <> 'ADM'"), "bal|Balcão");
    EXPECT_FALSE(f->txtNomeGrupo->isEnabled());

    aba(frmControle::Permissoes);
    f->cmdInclui->click();
    EXPECT_FALSE(f->ssTabControle->isTabEnabled(frmControle::Usuarios));
    campo("bal");
    f->chkNaIncluiNovo->click();
    f->chkIncluiCa2Via->click();
    f->cmdConfirma->click();
    EXPECT_EQ(
        le("SELECT na_incluinovo, si_criausuario, ca_inclui2via, ob_cancela FROM SISTEMA_PERMISSOES WHERE cd_grupo = 'BAL'"),
        "S|N|S|N");
    EXPECT_FALSE(f->chkNaIncluiNovo->isChecked());

    aba(frmControle::Usuarios);
    f->cmdInclui->click();
    for (const char *texto : {"Bia", "Beatriz Souza", "um"}) campo(texto);
    digita("dois");
    espera("Senha digitada incorretamente, digite novamente!");
    tecla(Qt::Key_Return); // into the list of groups
    QCoreApplication::processEvents();
    campo("um");
    espera("Existem campos em branco");
    f->cmdConfirma->click();
    f->cmbGrupo->setTexto("BAL");
    f->cmdConfirma->click();
    EXPECT_EQ(le("SELECT no_login, no_completo, cd_grupo, dt_inclusao FROM SISTEMA_USUARIO WHERE no_login = 'BIA'"),
              "Bia|Beatriz Souza|bal|05/03/2024");
    EXPECT_TRUE(Senhas::confere("um", senha("Bia")));

    le("DELETE FROM SISTEMA_GRUPO WHERE cd_grupo = 'bal'"); // altering her keeps group and password
    aba(frmControle::Grupos);
    aba(frmControle::Usuarios);
    f->cmdInclui->click();
    for (ctlTexto *senha : {f->txtSenha1, f->txtSenha2}) senha->setText("dois"); // for somebody else, then she looks one up
    escolhe("Bia");
    EXPECT_EQ(f->txtSenha1->texto() + f->cmbGrupo->texto(), "");
    campo("Beatriz Lima");
    f->cmdConfirma->click();
    EXPECT_EQ(le("SELECT no_completo, cd_grupo FROM SISTEMA_USUARIO WHERE no_login = 'Bia'"), "Beatriz Lima|bal");
    EXPECT_TRUE(Senhas::confere("um", senha("Bia")));

    escolhe("Bia");
    espera("Confirma?");
    f->cmdExclui->click();
    EXPECT_EQ(le("SELECT no_login FROM SISTEMA_USUARIO"), "ADMIN");
}

TEST_F(Controle, alguemSempreCriaUsuarios)
{
    const QString recusa =
        "Ao menos um usuário deve ter a permissão \"Criar e alterar usuários e permissões\". Nada foi gravado.";
    le("INSERT INTO SISTEMA_GRUPO VALUES ('BAL', 'Balcão')");
    aba(frmControle::Usuarios);
    escolhe("ADMIN");
    espera("Confirma?");
    espera(recusa);
    f->cmdExclui->click();
    escolhe("ADMIN");
    f->cmbGrupo->setTexto("BAL");
    espera(recusa);
    f->cmdConfirma->click();
    f->cmdCancela->click();

    aba(frmControle::Permissoes);
    escolhe("ADM");
    EXPECT_TRUE(f->chkGeraIbge->isChecked());
    f->chkSiCriaUsuarios->click();
    espera(recusa);
    f->cmdConfirma->click();
    EXPECT_EQ(le("SELECT cd_grupo FROM SISTEMA_USUARIO") + le("SELECT si_criausuario FROM SISTEMA_PERMISSOES"), "ADMS");
    f->chkSiCriaUsuarios->click();
    f->chkNaCancela->click();
    f->cmdConfirma->click();
    EXPECT_EQ(le("SELECT na_cancela FROM SISTEMA_PERMISSOES"), "N");
}
