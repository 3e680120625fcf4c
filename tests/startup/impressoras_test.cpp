#include "core/globais.h"
#include "core/printing/frmImpressora.h"
#include "escritorio.h"
#include "impressao.h"
#include "platform/clsImpressora.h"
#include "reference/frmImpressoraManutencao.h"
#include "startup/frmAuditoria.h"

class Impressoras : public Escritorio {};

TEST_F(Impressoras, escolheUmaDoCartorio)
{
    le("INSERT INTO SISTEMA_IMPRESSORA (Nome, Porta) VALUES ('Argox do balcão', 2), ('Vendida', 0)");
    atende<frmImpressora>([](auto &f) {
        QStringList linhas;
        for (int i = 0; i < f.lstImpressoras->count(); ++i) linhas << f.lstImpressoras->texto(i) + '=' + f.lstPorta->texto(i);
        EXPECT_EQ(linhas.join(' '), "Argox do balcão=LPT2 Laser=USB001 Matricial=Balcão");
        f.chkFonteDaImpressora->click();
        QTest::keyClick(f.lstImpressoras, Qt::Key_Return);
    });
    EXPECT_TRUE(escolheImpressora(nullptr));
    EXPECT_EQ(Impressora.nome() + Impressora.porta() + FonteDaImpressora, "Argox do balcãoLPT21");
    EXPECT_TRUE(ImpressoraArgox());

    atende<frmImpressora>([](auto &f) {
        EXPECT_TRUE(f.chkFonteDaImpressora->isChecked());
        f.lstPorta->setIndice(1);
        f.cmdImprimir->click();
    });
    EXPECT_TRUE(escolheImpressora(nullptr));
    EXPECT_EQ(Impressora.nome() + Impressora.porta(), "Laser");
    atende<frmImpressora>([](auto &f) { f.close(); });
    EXPECT_FALSE(escolheImpressora(nullptr));
}

TEST_F(Impressoras, semNenhumaValeODialogoDoSistema)
{
    instaladasNoTeste.clear();
    espera("QPrintDialog");
    EXPECT_TRUE(escolheImpressora(nullptr));
    espera("QPrintDialog", false);
    EXPECT_FALSE(escolheImpressora(nullptr));
}

TEST_F(Impressoras, quemNaoPerguntaTambemChegaAoDialogo)
{
    const auto imprime = [] {
        Impressora.imprime("lista");
        Impressora.encerra();
    };
    instaladasNoTeste.clear();
    espera("QPrintDialog", false);
    espera("Nenhuma impressora foi escolhida. Nada foi impresso."); // not the error report
    rotina(imprime);
    EXPECT_TRUE(papel.isEmpty());
    espera("QPrintDialog", "/tmp/lista");
    rotina(imprime);
    EXPECT_EQ(papel.join('|') + ' ' + Impressora.porta(), "lista /tmp/lista.pdf");
}

TEST_F(Impressoras, entramNaLista)
{
    le("DELETE FROM SISTEMA_IMPRESSORA WHERE Nome = 'Laser'");
    instaladasNoTeste << clsImpressora::Instalada{"Fax", "", false};
    for (const char *nome : {"Laser", "Matricial"}) {
        const auto f = janela<frmImpressoraManutencao>();
        EXPECT_EQ(f->List1->count(), 2);
        f->List1->setIndice(f->List1->texto(0) == nome ? 0 : 1);
        if (!qstrcmp(nome, "Matricial")) espera("Já existe esta impressora cadastrada");
        f->cmdIncluir->click();
    }
    EXPECT_EQ(le("SELECT Nome, Porta FROM SISTEMA_IMPRESSORA ORDER BY Nome"), "Laser|0 Matricial|0");
}

TEST_F(Impressoras, auditoriaNaTelaENoPapel)
{
    le("INSERT INTO OB_LOG (cd_registro, no_movim, dh_movim, no_usuario, no_micro) VALUES "
       "(12, 'Alteração do óbito', '2024-03-05 14:35:00', 'ANA', 'BALCAO-PRINCIPAL'), (13, 'Inclusão', '2024-03-05 14:36:00', "
       "'BIA', 'M2'), "
       "(14, 'Impressão do livro', '2024-03-05 14:35:01', 'ana', 'M2')");
    const auto f = janela<frmAuditoria>();
    mostra(f.get());
    f->mskDt1->setText("05/03/2024 14:35:00");
    espera("Datas incorretas!");
    f->cmdLocalizar->click();
    f->mskDt2->setText("05/03/2024 14:36:00");
    f->optOb->click();
    f->cmdLocalizar->click();
    EXPECT_EQ(f->GridLog->linhas(), 3);
    f->txtNome->setText("Ana ");
    f->cmdLocalizar->click();
    EXPECT_EQ(f->GridLog->linhas(), 2);
    fotografa(f.get(), "frmAuditoria-cheia");

    f->mskDt1->clear(); // the paper tells the period of its rows
    atende<frmImpressora>(aceitaImpressora);
    f->cmdImprimir->click();
    ASSERT_EQ(papel.size(), 11);
    EXPECT_EQ(papel[2], "    Data/Hora do(s) Evento(s) : 05/03/2024 14:35:00 até 05/03/2024 14:36:00");
    EXPECT_EQ(papel[3], u"    Módulo de Óbito. Classificado por Usuário: Ana");
    EXPECT_EQ(papel[7],
              u"    |000012|Alteração do óbito                                |05/03/2024 14:35:00|BALCAO-PRI|ANA       |");
    for (int linha = 4; linha < 10; ++linha) EXPECT_EQ(papel[linha].size(), 105);
}
