#include "core/Functions.h"
#include "core/mdFuncoes.h"
#include "core/windows/painel.h"
#include "escritorio.h"

struct frmCampos : clsJanela {
    frmCampos() : clsJanela("frmCampos", "")
    {
        monta(coluna({ficha({{"Nome", txtNome}, {"CPF", mskCPF}, {"UF", cmbUF}}), lstSelo, cmdOk}));
        cmbUF->acrescenta({"MG", "RJ"});
    }
    CONTROLES(ctlBarra, tlbMenu)
    CONTROLES(ctlTexto, txtNome)
    CONTROLES(ctlMascara, mskCPF)
    CONTROLES(ctlCombo, cmbUF)
    CONTROLES(ctlLista, lstSelo)
    CONTROLES(QPushButton, cmdOk)
};

class Campos : public Escritorio {};

TEST_F(Campos, todosDeUmaJanela)
{
    const auto j = nova<frmCampos>();
    j->txtNome->setText("Ana");
    j->mskCPF->setMascara("###.###.###-##");
    j->mskCPF->setText("123");
    j->cmbUF->setTexto("RJ");
    j->lstSelo->acrescenta("A1");

    mdFuncoes::DesabilitaCampos(j.get());
    const auto ligados = [&] {
        QStringList nomes;
        for (const QWidget *c : j->findChildren<QWidget *>(QRegularExpression("^(txt|msk|cmb|lst|cmd)")))
            if (c->isEnabled()) nomes << c->objectName();
        return nomes.join(' ');
    };
    EXPECT_EQ(ligados(), "lstSelo cmdOk");
    EXPECT_FALSE(j->findChild<QLabel *>()->isEnabled());
    mdFuncoes::HabilitaCampos(j.get());
    EXPECT_EQ(ligados(), "txtNome mskCPF cmbUF lstSelo cmdOk");

    mdFuncoes::LimpaCampos(j.get());
    EXPECT_EQ(j->txtNome->texto() + j->mskCPF->texto() + j->cmbUF->texto(), "__/__/____RJ");
    EXPECT_EQ(j->lstSelo->count(), 0);

    mdFuncoes::HabilitaBotoes(j->tlbMenu, {false, true, false, true, true, true, true});
    QString estados;
    for (int i = 1; i <= 7 && j->tlbMenu->botao(i); ++i) estados += j->tlbMenu->botao(i)->isEnabled() ? 'S' : 'N';
    EXPECT_EQ(estados, "NSNSSSS");
}

TEST_F(Campos, painelF2)
{
    Functions::MostraPainelStatus(true);
    EXPECT_TRUE(visivel(painel(Painel::F2)));
    Functions::MostraPainelStatus(false);
    EXPECT_FALSE(visivel(painel(Painel::F2)));
}

TEST_F(Campos, variavelPeloNome)
{
    le("INSERT INTO SISTEMA_VARIAVEIS VALUES ('vit', 'Vitória '), ('maternidad', 'Casa'), ('nada', NULL)");
    const QList<std::pair<QString, QString>> casos = {
        {" Natural de #vit", "Natural de Vitória"},
        {"#VIT e #VIT, #vit", "Vitória e Vitória, #vit"},
        {"#maternidad", "#maternidad"}, // ten letters: only with a blank behind them
        {"#maternidad e", "Casa e"},
        {"apto #12 em #vit", "apto #12 em #vit"}, // only the first one counts
        {"#nada", "#nada"},
        {"Ana", "Ana"}};
    ctlTexto campo;
    for (const auto &[digitado, fica] : casos) {
        campo.setText(digitado);
        mdFuncoes::ExpandeVariavel(&campo);
        EXPECT_EQ(campo.texto(), fica);
    }
}
