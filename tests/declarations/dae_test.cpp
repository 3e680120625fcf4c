#include "Pane.h"
#include "cash/Caixa.h"
#include "core/printing/frmImpressora.h"
#include "declarations/frmConsultaAcumulada.h"
#include "declarations/frmConsultaAcumuladaDetalhe.h"
#include "declarations/frmDaeManual.h"
#include "fees_seals/frmSelos.h"
#include "fees_seals/manutencaoSelos.h"
#include "impressao.h"
#include "pdf.h"

namespace {
struct Dae : Caixa {
    Dae()
    {
        Config.NoCartorio = "Cartório Silva";
        Config.CGC = "12345678000195";
        cobra(63, 0, 3);
        doGrupo = cobra(0, 40, 2, {11112});
        cobra(0, 57, 1);
    }
    void pesquisa(const char *ate = "31/05/2019")
    {
        mostra(f.get());
        f->mskDtInicial->setText("01/05/2019");
        f->mskDtFinal->setText(ate);
        f->cmdPesquisar->click();
    }
    QStringList imprimeTodos(QRadioButton *leiaute)
    {
        leiaute->setChecked(true);
        espera("Marca todos?");
        f->cmdMarcaTodos->click();
        espera("Imprime DAE?");
        f->cmdImprimeDae->click();
        return std::exchange(papel, {});
    }
    /// Each page shows its amount four times: as revenue and as total, on two copies.
    static QString valores(const QStringList &textos)
    {
        const QStringList todos = textos.filter(QRegularExpression(R"(^\d+,\d\d$)"));
        QStringList porFolha;
        for (int i = 0; i < todos.size(); i += 4) porFolha << todos[i];
        EXPECT_EQ(textos.count("\f") + 1, porFolha.size());
        return porFolha.join(' ');
    }
    Cobranca doGrupo;
    const std::shared_ptr<frmConsultaAcumulada> f = nova<frmConsultaAcumulada>();
};
} // namespace

TEST_F(Dae, osTresLeiautesDeclaramOQueFoiCobrado)
{
    le("UPDATE SE_ATOS SET VALOR_FISCALIZACAO = 9 WHERE cd_ato = 63");
    pesquisa();
    fotografa(f.get(), "frmConsultaAcumulada-maio");
    EXPECT_EQ(f->lstMostra->texto(2), "003-Certidão - breve relato                      4,98       49,71");
    EXPECT_EQ(f->lblSomaDae->text(), "31,21");

    const QStringList uma = imprimeTodos(f->Option1);
    EXPECT_EQ(valores(uma), "31,21");
    for (const char *texto :
         {"3 12          |2 22          |\n1 34          |3 46          |", "01/05/2019 a 31/05/2019", "12.345.678/0001-95"})
        EXPECT_EQ(uma.count(texto), 2) << texto;
    EXPECT_EQ(valores(imprimeTodos(f->optAtoFolha)), "8,00 18,23 4,98");
    const QStringList cada = imprimeTodos(f->optQtdeFolha);
    EXPECT_EQ(valores(cada), "4,00 4,00 18,23 1,66 1,66 1,66");
    EXPECT_CONTEM(cada.join(' '), "001-Certidão - breve relato      1,66\nTermo:");
    EXPECT_CONTEM(cada.join(' '), "12, Livro: 012 A, Folha: 034. ");
}

TEST_F(Dae, atoEGrupoDoMesmoCodigoETaxaSemCodigo)
{
    le("UPDATE SE_ATOS SET CD_CORREGEDORIA = NULL");
    le("INSERT INTO SE_LANCAMENTO (DT_MOVTO, COD_ATO, VR_RECOLHER, VR_EMOLUMENTOS) VALUES ('2019-05-31', 40, 1, 10)");
    pesquisa();
    EXPECT_EQ(f->lstMostra->count(), 4);
    EXPECT_EQ(valores(imprimeTodos(f->Option1)), "32,21");
}

TEST_F(Dae, aFolhaTrazAsDuasVias)
{
    le("WITH n(i) AS (SELECT 201 UNION ALL SELECT i + 1 FROM n WHERE i < 216) INSERT INTO SE_ATOS (cd_ato, CD_CORREGEDORIA) "
       "SELECT i, i FROM n");
    le("INSERT INTO SE_LANCAMENTO (ID, DT_MOVTO, COD_ATO, VR_RECOLHER) VALUES (99, '2019-05-31 17:00:00', 9, 1600)");
    le("INSERT INTO SE_LANCAMENTO_DETALHE (ID_LANCTO, COD_ATO, VR_RECOLHER) SELECT 99, cd_ato, 100 FROM SE_ATOS WHERE cd_ato > "
       "200");
    QStringList paginas;
    const auto fotografo = papelNoTeste;
    papelNoTeste = [&](const Papel &folha) {
        fotografo(folha);
        paginas = paginasDoPdf(folha);
    };
    pesquisa();
    imprimeTodos(f->Option1);
    ASSERT_EQ(paginas.size(), 1);
    EXPECT_EQ(paginas[0].count("1631,21"), 4) << qPrintable(paginas[0]);
    EXPECT_EQ(paginas[0].simplified().count("|3 46 |"), 2) << "the last of twenty codes";
}

TEST_F(Dae, outroPeriodoPedeOutraPesquisa)
{
    pesquisa("30/06/2019");
    f->mskDtFinal->setText("10/05/2019");
    EXPECT_TRUE(imprimeTodos(f->Option1).isEmpty());
}

TEST_F(Dae, processoDeCasamentoTrazSoAObservacao)
{
    le("UPDATE SE_SELOS SET NU_LIVRO = 'HAB', NU_TERMO = '55', no_observacao = 'JOSE e EVA' WHERE NU_SELO = 'ABC00006'");
    const dae::Linha habilitacao = dae::linhas(hoje, hoje)[1];
    EXPECT_EQ(dae::porLancamento({habilitacao})[0].historico.section('\n', 1), "JOSE e EVA");
    EXPECT_EQ(nova<frmConsultaAcumuladaDetalhe>(habilitacao)->lstDetalhe->texto(0), "Hab.Proc.: 55 JOSE e EVA");
}

TEST_F(Dae, recusas)
{
    espera("Datas incorretas!");
    pesquisa("31/02/2019");
    espera("Nenhum selo foi ativado neste período!");
    pesquisa("02/05/2019");
    pesquisa("31/05/2020");
    espera("O período deverá ser do próprio mês!");
    f->cmdImprimeDae->click();

    le("INSERT INTO SE_LANCAMENTO (DT_MOVTO, COD_ATO, VR_RECOLHER, VR_EMOLUMENTOS) SELECT '2019-05-31', cd_ato, 1, 10 FROM "
       "SE_ATOS LIMIT 8");
    pesquisa();
    espera("Marca todos?");
    f->cmdMarcaTodos->click();
    espera("O sistema imprime 10 atos por Guia!");
    f->cmdImprimeDae->click();
    EXPECT_TRUE(papel.isEmpty());
}

TEST_F(Dae, lancamentoRetiradoDeixaOCaixa)
{
    pesquisa();
    atende<frmConsultaAcumuladaDetalhe>([this](auto &detalhe) {
        EXPECT_CONTEM(detalhe.lstDetalhe->texto(0), "Selo ....: ABC00004 T.: ");
        detalhe.lstDetalhe->setIndice(0);
        const Pane pane("UPDATE SE_LANCAMENTO_DETALHE");
        espera("Exclui este lançamento do DAE?");
        espera(Pane::aviso(queda::nadaGravado));
        detalhe.cmdExcluir->click();
        EXPECT_EQ(detalhe.lstDetalhe->count(), 2);
        espera("Exclui este lançamento do DAE?");
        detalhe.cmdExcluir->click();
        EXPECT_EQ(detalhe.lstDetalhe->count(), 1);
        detalhe.cmdRetornar->click();
    });
    tecla(Qt::Key_F3);
    EXPECT_EQ(f->lblSomaDae->text(), "27,21");
    EXPECT_EQ(le("SELECT total(round(VALOR * 100)) FROM SE_CAIXA"), "11112");
    ASSERT_TRUE(estornaSelos({doGrupo.selos.last()}, seloEstornado));
    EXPECT_EQ(le("SELECT total(round(VALOR * 100)) FROM SE_CAIXA"), "5556");
}

TEST_F(Dae, incluiSomenteNoDae)
{
    atende<frmSelos>([](auto &selos) {
        EXPECT_TRUE(selos.optSomenteDae->isChecked());
        selos.descarrega();
    });
    f->cmdIncluirDAE->click();
}

TEST_F(Dae, manual)
{
    const auto m = nova<frmDaeManual>();
    mostra(m.get());
    const char *guias = "SELECT DT_CADASTRO, DT_VENCTO IS NULL, VALOR_RECEITA * 100, VALOR_MULTA, VALOR_TOTAL FROM SE_DAE";
    m->cmdNovo->click();
    digita("Multa de 10%d ");
    tecla(Qt::Key_Return);
    digita("maio");
    espera("Valor inválido!");
    m->cmdGravar->click();
    espera("Não digite VÍRGULA neste campo");
    tecla(Qt::Key_Comma);
    espera("Não Digite vírgula neste campo");
    tecla(Qt::Key_Return);
    QApplication::processEvents();
    m->txtValorReceita->setText("10.50");
    m->txtValorTotal->setText("11");
    m->txtVencto->setText("31/02/2019");
    espera("Data de vencimento inválida!");
    m->cmdGravar->click();
    m->txtVencto->setData({});
    const Pane pane("UPDATE SE_DAE");
    espera("Confirma INCLUSÃO?");
    espera(Pane::aviso(queda::nadaGravado));
    m->cmdGravar->click();
    espera("Confirma INCLUSÃO?");
    m->cmdGravar->click();
    EXPECT_EQ(le(guias), "15/05/2019|1|1050|0|11");
    EXPECT_EQ(m->txtValorReceita->texto(), "10.5");

    m->txtVencto->setText("10/06/2019");
    espera("Confirma ALTERAÇÃO?");
    m->cmdGravar->click();
    EXPECT_EQ(le(guias), "15/05/2019|0|1050|0|11");
    fotografa(m.get(), "frmDaeManual-gravada");

    atende<frmImpressora>(aceitaImpressora);
    m->cmdImprimir->click();
    for (const char *texto : {"Multa de 10%d\nmaio", "10/06/2019", "Cartório Silva"}) EXPECT_EQ(papel.count(texto), 1) << texto;

    espera("Confirma EXCLUSÃO?");
    m->cmdExcluir->click();
    EXPECT_EQ(le(guias), "");
    EXPECT_TRUE(m->cmdNovo->isEnabled());
}

TEST_F(Dae, aDocumentTypedWithoutNovoIsStored)
{
    const auto grava = [&](frmDaeManual &m, const char *periodo, const char *valor, const char *confirma) {
        for (const auto &[campo, texto] :
             {std::pair{m.txtPeriodoRef, periodo}, {m.txtValorReceita, valor}, {m.txtValorTotal, valor}}) {
            clsJanela::foca(campo);
            if (*texto) digita(texto);
        }
        if (*confirma) espera(confirma);
        m.cmdGravar->click();
        return le("SELECT PERIODO_REF, VALOR_TOTAL FROM SE_DAE ORDER BY ID");
    };
    const struct {
        const char *periodo, *valor, *confirma, *guias;
    } casos[] = {{"", "", "", ""},
                 {"MAIO", "5", "Confirma INCLUSÃO?", "MAIO|5"},
                 {"MAIO", "6", "Confirma INCLUSÃO?", "MAIO|5 MAIO|6"}, // another one of the same month
                 {"", "7", "Confirma ALTERAÇÃO?", "MAIO|7 MAIO|6"}};
    for (const auto &caso : casos) {
        const auto m = nova<frmDaeManual>();
        mostra(m.get());
        EXPECT_EQ(grava(*m, caso.periodo, caso.valor, caso.confirma), caso.guias);
    }

    le("DELETE FROM SE_DAE");
    const auto m = nova<frmDaeManual>();
    mostra(m.get());
    grava(*m, "MAIO", "5", "Confirma INCLUSÃO?");
    tecla(Qt::Key_Return); // once too often
    EXPECT_EQ(grava(*m, "JUNHO", "6", "Confirma INCLUSÃO?"), "MAIO|5 JUNHO|6");
}
