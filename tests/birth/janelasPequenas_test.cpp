#include "birth/frmQualCertidao.h"
#include "birth/frmTabelaDNV_DO_Extraviado.h"
#include "core/janelas.h"
#include "escritorio.h"

TEST_F(Escritorio, declaracoesExtraviadas)
{
    const auto f = janela<frmTabelaDNV_DO_Extraviado>();
    mostra(f.get());
    EXPECT_FALSE(f->cmdExclui->isEnabled());
    const auto inclui = [&](const QString &pede, const QString &numero) {
        espera(pede, numero);
        f->cmdInclui->click();
    };
    inclui("Digite o nº da D.N.V.:", "");
    inclui("Digite o nº da D.N.V.:", "51'20");
    inclui("Digite o nº da D.N.V.:", " 7 ");
    espera("Digite o nº da D.N.V.:", "51'20");
    espera("Já existe este Nº da D.N.V.!");
    f->cmdInclui->click();
    f->cmbDNV_DO->setIndice(1);
    EXPECT_EQ(f->lstDNV_DO->count(), 0);
    inclui("Digite o nº da  D.O.:", "51'20");
    EXPECT_EQ(le("SELECT '[' || NU_DNV_DO || ']', TP_DNV_DO FROM SISTEMA_DNV_DO ORDER BY 2, 1"), "[ 7 ]|0 [51'20]|0 [51'20]|1");

    f->cmbDNV_DO->setIndice(0);
    espera("Confirma?", false);
    f->cmdExclui->click();
    for (int i = 0; i < 2; ++i) {
        espera("Confirma?");
        f->cmdExclui->click();
    }
    EXPECT_FALSE(f->cmdExclui->isEnabled());
    EXPECT_EQ(le("SELECT * FROM SISTEMA_DNV_DO"), "51'20|1");
}

TEST_F(Escritorio, tamanhoDaCertidao)
{
    const auto resposta = [&](std::function<void(frmQualCertidao &)> escolhe) {
        const auto f = janela<frmQualCertidao>();
        atende<frmQualCertidao>(escolhe);
        f->mostraModal();
        return f->Tag;
    };
    EXPECT_EQ(resposta([](auto &f) { f.Command1->click(); }), "0");
    EXPECT_EQ(resposta([](auto &f) {
                  f.optPequena->click();
                  f.Command1->click();
              }),
              "1");
    EXPECT_EQ(resposta([](auto &f) {
                  f.optGrande->click();
                  f.Command1->click();
              }),
              "2");
    EXPECT_EQ(resposta([](auto &f) { f.close(); }), "0");
}
