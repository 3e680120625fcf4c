#include "Obitos.h"
#include "Pane.h"
#include "core/Functions.h"
#include "death/frmCancelaObi.h"

TEST_F(Obitos, cancelaComOsSelosMasNaoOQueEstaAberto)
{
    Obito obito = joao();
    ASSERT_TRUE(incluiObito(obito, Lugar::Proximo));
    le("INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, NU_TERMO, NU_LIVRO, NU_FOLHA) "
       "VALUES ('ABC00001', '19', 7, 1, '000051', '003 C', '001')");
    const auto f = janela<frmCancelaObi>();
    mostra(f.get());
    for (const char *texto : {"51", "003 C", "001"}) {
        digita(texto);
        tecla(Qt::Key_Return);
    }
    f->cmdLocalizar->click();
    EXPECT_FALSE(f->cmdExcluir->isVisible());
    {
        const Functions::MarcaRegistro aberto(Banco::OB, "20");
        espera("Registro aberto em outro computador!!");
        f->cmdCancela->click();
    }
    const auto cancela = [&](const QString &resultado) {
        espera("Cancela registro?");
        espera("O(s) selo(s) abaixo, também será(rão) cancelado(s): \nABC00001, \n\nConfirma?");
        espera(resultado);
        f->cmdCancela->click();
    };
    {
        const Pane pane("COMMIT");
        cancela(Pane::aviso(queda::nadaGravado));
        EXPECT_TRUE(f->isVisible());
    }
    cancela("Registro cancelado com sucesso!");
    EXPECT_EQ(le("SELECT o.CD_SITUACAO, DT_CANCEL IS NOT NULL FROM OBITO AS o, SE_SELOS"), "1|1");
    EXPECT_EQ(le("SELECT cd_registro FROM OB_LOG WHERE no_movim = 'OBITO.CANCELADO'"), "51");
}
