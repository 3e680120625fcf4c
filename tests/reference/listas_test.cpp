#include "core/clsJanelaRegistro.h"
#include "escritorio.h"
#include "platform/clsArquivoTexto.h"
#include "reference/frmCidade.h"
#include "reference/frmCidadeCad.h"
#include "reference/frmProfissao.h"

/// Stands for a registration window with fields that have pick lists.
class Registro : public clsJanelaRegistro {
public:
    Registro() : clsJanelaRegistro("frmObito", "")
    {
        monta(coluna({txtNoCidade, txtNoEstado, txtProfissPessoa, txtNoPai}));
        aoF2(txtNoCidade, [this] { escolheNaLista("frmCidade", txtNoCidade, "PESSOA"); });
        aoF2(txtProfissPessoa, [this] { escolheNaLista("frmProfissao", txtProfissPessoa, "PROFISSPESSOA"); });
    }
    CONTROLES(ctlTexto, txtNoCidade, txtNoEstado, txtProfissPessoa, txtNoPai)
};

class Listas : public Escritorio {
protected:
    Listas()
    {
        registro = janela<Registro>();
        mostra(registro.get());
    }
    ~Listas() override { fabricas = antes; }
    QMap<QString, std::shared_ptr<clsJanela> (*)()> antes = [] {
        const auto f = fabricas;
        fabricas["frmObito"] = [] { return std::shared_ptr<clsJanela>(janela<Registro>()); };
        return f;
    }();
    std::shared_ptr<Registro> registro;
};

TEST_F(Listas, cidadePeloTecladoEAdiante)
{
    digita("sao ma");
    atende<frmCidade>([&](frmCidade &f) {
        EXPECT_EQ(f.ListBox1->texto(), u"São Mamede-PB");
        for (int i = 0; i < 3; ++i) tecla(Qt::Key_Down);
        tecla(Qt::Key_Return);
    });
    tecla(Qt::Key_F2);
    EXPECT_EQ(registro->txtNoCidade->texto() + registro->txtNoEstado->texto(), u"São MarcosRS");
    EXPECT_TRUE(QTest::qWaitFor([&] { return registro->txtNoEstado->hasFocus(); }));
}
