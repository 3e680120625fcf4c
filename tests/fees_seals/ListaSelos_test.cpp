#include "Pane.h"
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
    EXPECT_EQ(f->listados(), "AAA00001 AAA00002 AAA00004 AAA00005*");
    const auto cobra = [&](const char *numero, const QDate &dia = Estacao::hoje()) {
        atende<frmSelos>([=](frmSelos &c) {
            if (numero) selo(numero, 7, 1, "034", dia);
            c.descarrega();
        });
        f->selos.registraAto();
        return f->listados();
    };
    EXPECT_EQ(cobra("AAA00006", ontem), "AAA00001 AAA00002 AAA00004 AAA00005* AAA00006*"); // a search and its certificate
    f->lstSelo->marca(0, true);
    EXPECT_EQ(cobra(nullptr), "AAA00001* AAA00002 AAA00004 AAA00005* AAA00006*");
    EXPECT_TRUE(f->selos.ValidaSelo()); // is asked before the last charge, too
    f->selos.paraPapel();
    f->selos.papelNaoSaiu();
    EXPECT_EQ(cobra("AAA00007"), "AAA00001 AAA00002 AAA00004 AAA00005* AAA00006* AAA00007*");

    EXPECT_EQ(f->selos.paraPapel().size(), 3);
    EXPECT_EQ(cobra("AAA00008"), "AAA00001 AAA00002 AAA00004 AAA00005 AAA00006 AAA00007 AAA00008*"); // the next customer
    f->lstSelo->marca(0, true);
    f->lstSelo->marca(6, false);
    const QString dela = f->listados();
    f->selos.esvazia(); // a corrected record is shown anew
    f->selos.mostra("12", "012 A", "034");
    EXPECT_EQ(f->listados(), QString(dela).remove("AAA00004 "));
    selo("AAA00009", 7, 1, "034", hoje); // in another window, for an annotation
    f->selos.mostraCobrados();
    EXPECT_EQ(f->listados(), "AAA00001 AAA00002 AAA00005 AAA00006 AAA00007 AAA00008 AAA00009*");
    f->lstSelo->marca(3, true);
    f->lstSelo->marca(6, false);

    mostra(f.get());
    espera(le("SELECT no_descricao FROM SE_ATOS WHERE cd_ato = 63") + "-04/03/2024");
    QTest::mouseClick(f->lstSelo->viewport(), Qt::LeftButton, {}, f->lstSelo->visualItemRect(f->lstSelo->item(0)).center());
    QTest::keyClick(f->lstSelo, Qt::Key_Space);
    EXPECT_TRUE(f->selos.ValidaSelo());
    EXPECT_EQ(f->txtNuSelo->texto(), "AAA00001, AAA00006");
    EXPECT_EQ(f->selos.marcados()[0].ano, "24");
}

TEST_F(Escritorio, whatWasPaidAtAnotherCounterStandsOnThePaper)
{
    const auto f = nova<Registro>();
    f->selos.mostra("12", "012 A", "034");
    const auto colegaCobra = [](const char *numero) { selo(numero, 7, 1, "034", Estacao::hoje()); };
    colegaCobra("AAA00001");
    EXPECT_TRUE(f->selos.ValidaSelo());
    EXPECT_EQ(f->selos.numerosParaPapel(), "AAA00001");

    colegaCobra("AAA00002"); // the next customer's
    espera("Selo cobrado em outro computador: AAA00002.\nÉ deste documento?");
    EXPECT_EQ(f->selos.paraPapel().size(), 1);
    EXPECT_EQ(f->listados(), "AAA00001 AAA00002*");

    f->ato.id = 10;
    atende<frmSelos>([&](frmSelos &c) {
        colegaCobra("AAA00003");
        c.descarrega();
    });
    f->selos.registraAto();
    colegaCobra("AAA00004"); // for somebody else
    espera("Selo cobrado em outro computador: AAA00004.\nÉ deste documento?", false);
    EXPECT_EQ(f->selos.paraPapel().size(), 1);
    colegaCobra("AAA00005");
    le("UPDATE SE_SELOS SET id_avb = 7 WHERE NU_SELO = 'AAA00005'"); // an annotation's is on no certificate
    EXPECT_EQ(f->selos.paraPapel().size(), 1);
    EXPECT_EQ(f->listados(), "AAA00001 AAA00002 AAA00003* AAA00004 AAA00005");

    le("UPDATE SE_SELOS SET CD_SITUACAO = 2 WHERE NU_SELO = 'AAA00003'"); // reversed at the cash desk
    EXPECT_TRUE(f->selos.paraPapel().isEmpty());

    selo("AAA00006", 7, 1, "034", Estacao::hoje().addDays(-400)); // its place was corrected
    colegaCobra("AAA00007");                                      // in place of the reversed one: nothing to ask
    EXPECT_EQ(f->selos.paraPapel().size(), 1);
    const QString antes = f->listados();
    EXPECT_EQ(antes, "AAA00001 AAA00002 AAA00004 AAA00005 AAA00006 AAA00007*");

    mostra(f.get());
    espera(Pane::aviso(queda::semLeitura));
    {
        const Pane pane("FROM SE_SELOS");
        rotina([&] { f->selos.paraPapel(); });
    }
    EXPECT_EQ(f->selos.paraPapel().size(), 1); // the next print finds them as they were
    EXPECT_EQ(f->listados(), antes);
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
