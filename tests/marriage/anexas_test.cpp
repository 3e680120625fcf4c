#include "marriage/frmComunicNoiva.h"
#include "marriage/frmComunicNoivo.h"
#include "marriage/frmPactoNupcial.h"
#include "marriage/frmRegime.h"
#include "marriage/frmTestemunhasDoProcesso.h"
#include "processos.h"
#include "reference/frmCartorios.h"

TEST_F(Processos, AsAnexasLigamColunasQueExistem)
{
    const Casamento c = leCasamento(processo().id);
    const std::pair<std::shared_ptr<clsJanelaAnexa>, const char *> anexas[] = {
        {nova<frmComunicNoivo>(), "CASAMENTO"},
        {nova<frmComunicNoiva>(), "CASAMENTO"},
        {nova<frmPactoNupcial>(), "CA_COMPLEMENTO"},
        {nova<frmTestemunhasDoProcesso>(), "CA_TESTEMUNHAS_PROCESSO"}};
    for (const auto &[anexa, tabela] : anexas)
        for (const Ligacao &campo : anexa->campos()) EXPECT_TRUE(c.tabelas[tabela].contains(campo.coluna)) << campo.coluna;
}

TEST_F(Processos, OsAssentosAnterioresSaoDigitadosEVoltamIguais)
{
    const auto f = nova<frmComunicNoivo>();
    atende<frmComunicNoivo>([this](frmComunicNoivo &j) {
        for (const char *texto : {"1.234", "2 a", "7", "", "7"}) {
            digita(texto);
            tecla(Qt::Key_Return);
        }
        tecla(Qt::Key_Return); // "..."
        EXPECT_TRUE(j.casamento.termo->hasFocus());
        clsJanela::foca(j.casamento.procura);
        atende<frmCartorios>([](frmCartorios &lista) { lista.descarrega(); });
        tecla(Qt::Key_Return); // no office to notify
        QApplication::processEvents();
        EXPECT_TRUE(j.cmdRetornar->hasFocus());
        clsJanela::foca(j.casamento.codigo);
        digita("999");
        tecla(Qt::Key_Return);
        tecla(Qt::Key_Return);
    });
    f->abre("JOSE", "divorciado por escritura", nullptr);
    EXPECT_EQ(f->nascimento.cartorio->texto() + f->casamento.cartorio->texto(), "OUTROCartório não encontrado!!");
    processo(valores(f->campos()));
    EXPECT_EQ(le("SELECT nu_regnasci_noivo, nu_livronasci_noivo, cd_cart_noivo, cd_cart_noivo2, cd_cart_intranet_noivo1, "
                 "cd_cart_intranet_noivo2 FROM CASAMENTO"),
              "1234|2 A|7|999|-1|-1");

    executa("INSERT INTO CARTORIOS_CRC_NACIONAL (numero_cnj, nome, oficial, uf) VALUES ('000077', 'SEDE', 'EVA', 'MG')");
    executa("UPDATE CASAMENTO SET cd_cart_intranet_noivo1 = 23456, cd_cart_intranet_noivo2 = 77");
    carrega(f->campos(), leCasamento(10).tabelas["CASAMENTO"]);
    atende<frmComunicNoivo>([](frmComunicNoivo &j) {
        EXPECT_TRUE(j.casamento.quadro->isEnabled()); // single, but something stands there
        EXPECT_EQ(j.casamento.cartorioNacional->texto(), "SEDE - EVA");
        j.casamento.ufNacional->setIndice(0);
        j.close();
    });
    f->abre("JOSE", "solteiro", nullptr);
    EXPECT_EQ(valores(f->campos())["cd_cart_intranet_noivo1"], 23456);
    EXPECT_EQ(valores(f->campos())["cd_cart_intranet_noivo2"], -1);
}

TEST_F(Processos, ATestemunhaMenorNaoPassaNemPelaMoldura)
{
    const auto f = nova<frmTestemunhasDoProcesso>();
    atende<frmTestemunhasDoProcesso>([this](frmTestemunhasDoProcesso &j) {
        const auto &t = j.testemunhas[1];
        clsJanela::foca(t.nascimento);
        digita("01012002");
        tecla(Qt::Key_Return);
        EXPECT_EQ(t.idade->texto(), "17");
        t.sexo->setIndice(1);
        t.estadoCivil->setIndice(1);
        espera("A segunda testemunha é menor e solteira");
        j.close();
        t.emancipada->setIndice(1);
        espera("A segunda testemunha é menor e emancipada, então coloque o Nro.da Certidão de Emancipação !!");
        j.btnRetornar->click();
        digita("55");
        j.close();
    });
    f->abre(true, 0, {}, nullptr);

    const auto outra = nova<frmTestemunhasDoProcesso>();
    ASSERT_TRUE(gravaTestemunhasDoProcesso(processo().id, valores(f->campos())));
    carrega(outra->campos(), leCasamento(10).tabelas["CA_TESTEMUNHAS_PROCESSO"]);
    EXPECT_EQ(valores(outra->campos()), valores(f->campos()));
    EXPECT_EQ(le("SELECT nu_documento2, estcivil2, emanci2, cd_sexo1 FROM CA_TESTEMUNHAS_PROCESSO"), "55|1|1|-1");
}

TEST_F(Processos, ORegimeEntregaSoOsNomesQueFaltam)
{
    ctlCombo regimes;
    regimes.acrescenta(QStringList{"Separação de Bens"});
    atende<frmRegime>([this](frmRegime &j) {
        espera("Exclusão não permitida");
        j.cmdExclui->click();
        espera("Digite o novo Regime:", QString(80, 'A'));
        j.cmdInclui->click();
        j.ListBox1->setIndice(3);
        tecla(Qt::Key_Return);
    });
    EXPECT_TRUE(escolheNaLista<frmRegime>({&regimes}));
    EXPECT_EQ(regimes.count(), 4);
    EXPECT_EQ(regimes.texto(), QString(70, 'A'));
}
