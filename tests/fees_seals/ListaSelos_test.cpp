#include "core/globais.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "fees_seals/ListaSelos.h"
#include "fees_seals/frmSelos.h"

namespace {
struct Registro : clsJanela {
    CONTROLES(ctlLista, lstSelo)
    CONTROLES(ctlTexto, txtNuSelo)
    CONTROLES(QPushButton, cmdRegistraAto)
    clsSelos::Ato ato{"12", "012 A", "034", QDate(2024, 3, 4), "Nascimento de: ANA"};
    ListaSelos selos{this, lstSelo, txtNuSelo, cmdRegistraAto, [this] { return ato; }};

    Registro() : clsJanela("frmNascimento", "")
    {
        monta(coluna({lstSelo, txtNuSelo, cmdRegistraAto}));
        selos.descreveNoClique();
    }
    QString listados() const
    {
        QStringList r;
        for (int i = 0; i < lstSelo->count(); ++i) r << lstSelo->texto(i) + (lstSelo->marcado(i) ? "*" : "");
        return r.join(' ');
    }
};
} // namespace

static void selo(const char *numero, const QVariant &lote, int situacao, const char *folha, const QDate &dia)
{
    clsBaseRc base(Banco::FI);
    base.ExeCommand(
        "INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, NU_TERMO, NU_LIVRO, NU_FOLHA, DT_LANCTO, cd_ato) "
        "VALUES (?, '24', ?, ?, '000012', '012 A', ?, ?, 63)",
        {numero, lote, situacao, folha, dia});
}

TEST_F(Escritorio, listaDeSelos)
{
    const QDate hoje = Estacao::hoje(), ontem = hoje.addDays(-1);
    selo("AAA00002", 7, 1, "034", hoje);
    selo("AAA00001", 7, 1, "034", ontem);
    selo("AAA00003", 7, 2, "034", hoje); // cancelled
    selo("AAA00004", 7, 1, "035", ontem);
    selo("MICRO1", {}, 1, "034", hoje); // charged without a seal
    selo("MICRO2", 0, 1, "034", hoje);
    le("UPDATE SE_SELOS SET NU_LIVRO = '012 a' WHERE NU_SELO = 'AAA00001'"); // typed into the charge by hand

    const auto f = nova<Registro>();
    f->selos.mostra("12", " 012 A ", "034");
    EXPECT_EQ(f->listados(), "AAA00001 AAA00002*");
    f->selos.mostra("", "012 A");
    EXPECT_EQ(f->listados(), "");

    espera("Você não pode registrar um ato sem antes confirmar o cadastro.");
    f->selos.registraAto();
    f->ato.id = 10;
    f->selos.mostra("12", "012 A", "034");
    atende<frmSelos>([](frmSelos &c) {
        EXPECT_EQ(c.txtNuTermo->texto() + c.txtNuLivro->texto() + c.txtNuFolha->texto() + c.mskDtRegistro->texto(),
                  "12012 A03404/03/2024");
        EXPECT_EQ(c.txtObs->texto(), "Nascimento de: ANA");
        selo("AAA00005", 7, 1, "034", Estacao::hoje());
        c.descarrega();
    });
    f->selos.registraAto();
    EXPECT_EQ(f->listados(), "AAA00001 AAA00002* AAA00004 AAA00005*");

    // The next certificate of the day carries only its own seal, also one with another day's date.
    for (const int daManha : {1, 3}) f->lstSelo->marca(daManha, false);
    atende<frmSelos>([&](frmSelos &c) {
        selo("AAA00006", 7, 1, "034", ontem);
        c.descarrega();
    });
    f->selos.registraAto();
    EXPECT_EQ(f->listados(), "AAA00001 AAA00002 AAA00004 AAA00005 AAA00006*");

    mostra(f.get());
    espera(le("SELECT no_descricao FROM SE_ATOS WHERE cd_ato = 63") + "-04/03/2024");
    QTest::mouseClick(f->lstSelo->viewport(), Qt::LeftButton, {}, f->lstSelo->visualItemRect(f->lstSelo->item(0)).center());
    QTest::keyClick(f->lstSelo, Qt::Key_Space);
    EXPECT_TRUE(f->selos.ValidaSelo());
    EXPECT_EQ(f->txtNuSelo->texto(), "AAA00001, AAA00006");
    EXPECT_EQ(f->selos.marcados()[0].ano, "24");
}

TEST_F(Escritorio, seloMarcadoAntesDaCertidao)
{
    const struct {
        int regra;
        const char *usuario, *texto;
        bool imprime;
    } casos[] = {{0, "ana", nullptr, true},
                 {1, "ana", "Não há nenhum selo marcado!", true},
                 {2, "admin", "Marque o(s) selo(s) a ser(em) impresso(s)!", false},
                 {3, "ana", "Marque o(s) selo(s) a ser(em) impresso(s)!", false},
                 {3, "Admin", nullptr, true},
                 {5, "admin", nullptr, false}};
    const auto f = nova<Registro>();
    mostra(f.get());
    for (const auto &c : casos) {
        ObrigaMarcarSelo = c.regra;
        Config.Usuario = c.usuario;
        f->txtNuSelo->setFocus();
        if (c.texto) espera(c.texto);
        EXPECT_EQ(f->selos.ValidaSelo(), c.imprime) << c.regra << c.usuario;
        EXPECT_EQ(f->lstSelo->hasFocus(), c.texto && !c.imprime);
    }
    ObrigaMarcarSelo = 0;
}
