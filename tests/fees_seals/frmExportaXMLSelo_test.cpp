#include "core/globais.h"
#include "escritorio.h"
#include "fees_seals/cobranca.h"
#include "fees_seals/frmExportaXMLSelo.h"
#include "fees_seals/manutencaoSelos.h"
#include "platform/Ajustes.h"
#include "platform/Caminhos.h"
#include "platform/Estacao.h"
#include "platform/clsArquivoTexto.h"
#include "selos.h"

class ExportaSelo : public Escritorio {
protected:
    ExportaSelo()
    {
        CodigoServentiaCNJ = "12345";
        AliquotaISS = 0;
        Estacao::relogioNoTeste = QDateTime(QDate(2019, 5, 15), QTime(8, 7, 9));
        le("DELETE FROM SE_ATOS");
        le("INSERT INTO SE_ATOS (cd_ato, CD_CORREGEDORIA, VALOR_EMOL, VALOR_FISCALIZACAO, VR_RUDAVEL) VALUES "
           "(63, '46', 16.57, 1.66, 0), (6, '7', 10, 1, 0), (70, '16', 20, 2, 5.5), (13, '0', 1, 1, 0), (71, '20', 30, 3, 0)");
        le("DELETE FROM SE_ATOS_GRUPO");
        le("INSERT INTO SE_ATOS_GRUPO (ID, cd_grupo, CD_ATO) VALUES (1, 40, 13), (2, 40, 70), (3, 40, 6), (4, 41, 13)");
        le("INSERT INTO FIR_CLIENTE (FCL_CO_CLIENTE, FCL_NO_CLIENTE) VALUES (12, 'Ana & Filhos'), (34, 'Rui')");
    }
    static void selo(const char *valores)
    {
        clsBaseRc base(Banco::FI);
        base.ExeCommand(
            QString("INSERT INTO SE_SELOS (ANO_CAD, CD_LOTE, CD_SITUACAO, DT_LANCTO, NU_SELO, CD_ATO, cd_grupo, "
                    "id_nota_xml, TIPO_SERVICO, NU_LIVRO, NU_FOLHA, NU_TERMO, qtde_ocorrencia, ATO_GRATUITO, OBS_ATO, "
                    "FCL_CO_CLIENTE, FIRMA_TIPO, no_observacao) VALUES ('19', 7, 1, '2019-05-15', ") +
            valores + ')');
    }
    static void exporta(frmExportaXMLSelo &f, const char *de, const char *ate)
    {
        f.mskDtInicial->setText(de);
        f.mskDtFinal->setText(ate);
        f.cmdExportar->click();
    }
    static QStringList arquivo()
    {
        QStringList linhas;
        clsArquivoTexto xml(pasta() + "SELO_ID01234515052019.xml", clsArquivoTexto::Le);
        if (xml.aberto())
            while (const auto linha = xml.leLinha()) linhas << *linha;
        return linhas;
    }
    static QString pasta() { return clsBaseRc::DriveRede() + ":\\Vessora\\Selo\\"; }
};

TEST_F(ExportaSelo, declaraOsSelosUsados)
{
    selo("'ABC00001', 63, 0, 1, 'RCPN', '012 A', '034', '000012', 1, 0, NULL, NULL, NULL, NULL");
    selo("'ABC00002', 71, 0, NULL, '', NULL, NULL, NULL, NULL, 1, 'Lei \"9\"', 34, 'A', NULL");
    selo("'ABC00003', 70, 40, 2, 'TN', NULL, NULL, NULL, 3, 0, NULL, 12, 'S', 'Firmas (12) e (34)'");
    selo("'ABC00004', 63, 41, 3, 'TN', NULL, NULL, NULL, 1, 0, NULL, NULL, NULL, NULL");
    le("INSERT INTO SE_SELOS (NU_SELO, CD_LOTE, CD_SITUACAO, DT_LANCTO, CD_ATO) VALUES ('ABC00005', 7, 2, '2019-05-15', 63), "
       "('ABC00006', 7, 1, '2019-05-16', 63), ('ABC00007', NULL, 1, '2019-05-15', 63), ('ABC00008', 7, 1, '2019-05-15', 13)");
    const auto f = nova<frmExportaXMLSelo>();
    mostra(f.get());
    Caminhos::criaPasta(pasta());
    espera("Arquivo(s) gravado em " + pasta().chopped(1));

    exporta(*f, "15/05/2019", "15/05/2019");
    fotografa(f.get(), "frmExportaXMLSelo-pronto");
    const QString fundos = R"( valor_fadespes="1.00" valor_funemp="1.00" valor_funcad="1.00")";
    const QString firma = "               <atof codigo= \"16\" qtde=\"1\" valor_emol=\"20.00\" valor_funepj= \"2.00\"" + fundos +
                          " valor_farpen=\"5.50\" nome_firma=\"%1\" firma_tipo=\"S\"/>";
    const QStringList esperado{
        R"(<?xml version="1.0" encoding="iso-8859-1" ?>)",
        "<!-- gerado por Vessora -->",
        "<arquivo_selos>",
        "    <id_arquivo>0123452019515879</id_arquivo>",
        "    <serventia>012345</serventia>",
        "    <qtde_notas>4</qtde_notas>",
        "    <notas>",
        R"(        <nota num_nota="1" dt_emissao="2019-05-15" servico="RCPN">)",
        R"(               <ato codigo="46" selo="ABC190700001" qtde="1" valor_emol="16.57" valor_funepj="1.66" valor_fadespes="0.83" )"
        R"(valor_funemp="0.83" valor_funcad="0.83" livro="012 A" folha="034" termo="000012"  qtde_ocorrencia="1"></ato>)",
        "        </nota>",
        R"(        <nota num_nota="" dt_emissao="2019-05-15" servico="RCPN">)",
        R"(               <ato codigo="20" selo="ABC190700002" qtde="1" valor_emol="0.00" valor_funepj="0.00" valor_fadespes="0.00"  )"
        R"(valor_funemp="0.00" valor_funcad="0.00" obs_ato="Lei &quot;9&quot;" num_imoveis="1" valor_avalia="0.00" nome_firma="Rui" )"
        R"(firma_tipo="A" qtde_ocorrencia="1"></ato>)",
        "        </nota>",
        R"(        <nota num_nota="2" dt_emissao="2019-05-15" servico="TN">)",
        R"(            <atoc selo= "ABC190700003"> )",
        firma.arg("Ana &amp; Filhos"),
        firma.arg("Rui"),
        R"(               <atof codigo= "7" qtde="1" valor_emol="30.00" valor_funepj= "3.00" valor_fadespes="0.50" valor_funemp="0.50" )"
        R"(valor_funcad="0.50" qtde_ocorrencia="3"/>)",
        "            </atoc>",
        "        </nota>",
        R"(        <nota num_nota="3" dt_emissao="2019-05-15" servico="TN">)",
        "        </nota>",
        "    </notas>",
        "</arquivo_selos>"};
    const QStringList linhas = arquivo();
    ASSERT_EQ(linhas.size(), esperado.size());
    for (int i = 0; i < linhas.size(); ++i) EXPECT_EQ(linhas[i], esperado[i]);

    // Declared late: what was charged, not today's price; half a cent of the tax goes to the even one
    le("CREATE TABLE fi.SE_ATOS_2019 AS SELECT * FROM SE_ATOS");
    le("CREATE TABLE fi.SE_ATOS_GRUPO_2019 AS SELECT * FROM SE_ATOS_GRUPO");
    le("UPDATE SE_ATOS SET VALOR_EMOL = 99");
    le("UPDATE SE_ATOS_2019 SET VALOR_EMOL = 16.5 WHERE cd_ato = 63");
    AliquotaISS = 0.05;
    Ajustes::grava("Enderecos/SeloDigital", "https://selos.example");
    Estacao::relogioNoTeste = QDateTime(QDate(2020, 1, 2), QTime(8, 0));
    espera("Arquivo(s) gravado em " + pasta().chopped(1));
    espera("Deseja abrir o Portal do Selo Digital do Tribunal de Justiça para enviar o arquivo?");
    espera("Não foi possível executar o navegador!");
    Estacao::iniciaNoTeste = [](const QString &, const QStringList &) { return false; };
    exporta(*f, "01/05/2019", "15/05/2019");
    EXPECT_EQ(Caminhos::lista(pasta() + "*.xml"), QStringList("SELO_ID01234502012020.xml"));
    clsArquivoTexto xml(pasta() + "SELO_ID01234502012020.xml", clsArquivoTexto::Le);
    QString primeiro;
    for (int i = 0; i < 9; ++i) primeiro = xml.leLinha().value_or("");
    EXPECT_TRUE(primeiro.contains("valor_emol=\"16.50\"") && primeiro.endsWith("qtde_ocorrencia=\"1\" taxas=\"0.82\"></ato>"))
        << qPrintable(primeiro);

    exporta(*f, "01/04/2019", "30/04/2019");
    EXPECT_EQ(f->lblMensagem->text(), "Não existem registros a serem exportados!");
    EXPECT_TRUE(Caminhos::lista(pasta() + "*.xml").isEmpty());
}

TEST_F(ExportaSelo, anoGuardadoSemOsSeusGrupos)
{
    selo("'ABC00003', 70, 40, 2, 'TN', NULL, NULL, NULL, 1, 0, NULL, NULL, NULL, NULL");
    le("CREATE TABLE fi.SE_ATOS_2019 AS SELECT * FROM SE_ATOS");
    Estacao::relogioNoTeste = QDateTime(QDate(2020, 1, 2), QTime(8, 0));
    Caminhos::criaPasta(pasta());
    espera("Arquivo(s) gravado em " + pasta().chopped(1));
    exporta(*nova<frmExportaXMLSelo>(), "15/05/2019", "15/05/2019");
}

TEST_F(ExportaSelo, recusaOPeriodo)
{
    const auto f = nova<frmExportaXMLSelo>();
    mostra(f.get());
    for (const auto &[de, ate, recusa] : std::initializer_list<std::array<const char *, 3>>{
             {"", "31/02/2019", "Data inicial inválida.\nData final inválida.\n"},
             {"30/12/2015", "02/01/2016", "O período definido deve estar contido no mesmo ano.\n"},
             {"02/03/2010", "01/03/2010", "Data inicial maior que data final.Ano inválido: 2010.\n"}}) {
        espera(recusa);
        exporta(*f, de, ate);
    }
    EXPECT_TRUE(f->lblAguarde->isHidden() && f->cmdExportar->isEnabled());

    EXPECT_TRUE(f->TemSegundaFirma("(12) e ( 34 )"));
    EXPECT_EQ(f->PrimeiroNome + '|' + f->SegundoNome, "Ana & Filhos|Rui");
    for (const char *uma : {"", "() (34)", "12", "(12)", "(12) (99)", "(12) (34", "(12) ()"})
        EXPECT_FALSE(f->TemSegundaFirma(uma)) << uma;
    EXPECT_EQ(f->PrimeiroNome, "Ana & Filhos");
}

TEST_F(ExportaSelo, doisSelosRepartemOPrecoDoAto)
{
    le("UPDATE SE_ATOS SET VALOR_EMOL = 30.01, VALOR_FISCALIZACAO = 3.01, valor_ato = 40.01, qtde_selo = 2, tipo_selo = 1 WHERE "
       "cd_ato = 63");
    loteDeSelos(0);
    le("INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO) VALUES ('ABC00001', '19', 7, 0), ('ABC00002', '19', 7, 0)");
    Cobranca c;
    c.ato = 63;
    c.quantidade = 2;
    c.dtLancto = Estacao::hoje();
    c.tipoEscolhido = TipoSelo::Digital;
    c.parcelas = {{c.valor().total, c.dtLancto, c.dtLancto, "", "", "", ""}};
    ASSERT_TRUE(c.grava());
    EXPECT_EQ(le("SELECT VR_EMOLUMENTOS, VR_RECOLHER FROM SE_LANCAMENTO"), "15|1,5 15,01|1,51");
    EXPECT_EQ(le("SELECT VALOR FROM SE_CAIXA"), "40,01");
    EXPECT_EQ(taxasDoSelo(c.selos[0]), "Emol.: R$15,00   Encargos: R$5,00   Total: R$20,00");
    EXPECT_EQ(taxasDoSelo(c.selos[1]), "Emol.: R$15,01   Encargos: R$5,00   Total: R$20,01");

    Caminhos::criaPasta(pasta());
    espera("Arquivo(s) gravado em " + pasta().chopped(1));
    exporta(*nova<frmExportaXMLSelo>(), "15/05/2019", "15/05/2019");
    const QStringList atos = arquivo().filter("<ato ");
    EXPECT_TRUE(atos.value(0).contains(R"(valor_emol="15.00" valor_funepj="1.50" valor_fadespes="0.75")"));
    EXPECT_TRUE(atos.value(1).contains(R"(valor_emol="15.01" valor_funepj="1.51" valor_fadespes="0.75")"));

    ASSERT_TRUE(estornaSelos({c.selos[1]}));
    EXPECT_EQ(le("SELECT VALOR FROM SE_CAIXA"), "20");
}

TEST_F(ExportaSelo, declaraOQueFoiCobrado)
{
    le("UPDATE SE_ATOS SET valor_ato = VALOR_EMOL + VALOR_FISCALIZACAO, tipo_selo = 1, qtde_selo = cd_ato = 63");
    loteDeSelos(3);
    for (const auto &[ato, grupo] : std::initializer_list<std::pair<int, int>>{{63, 0}, {6, 0}, {0, 40}}) {
        Cobranca c;
        c.ato = ato;
        c.grupo = grupo;
        c.ocorrencias = 3;
        c.dtLancto = Estacao::hoje();
        c.tipoEscolhido = TipoSelo::Digital;
        ASSERT_TRUE(c.grava());
    }
    Caminhos::criaPasta(pasta());
    const auto f = nova<frmExportaXMLSelo>();
    const auto declarado = [&] {
        espera("Arquivo(s) gravado em " + pasta().chopped(1));
        exporta(*f, "15/05/2019", "15/05/2019");
        return arquivo().join('\n');
    };
    const QString antes = declarado();
    EXPECT_TRUE(antes.contains(R"(codigo="46" selo="ABC190700001" qtde="1" valor_emol="16.57")"));
    le("UPDATE SE_ATOS SET VALOR_EMOL = 90, VALOR_FISCALIZACAO = 9");
    le("INSERT INTO SE_ATOS_GRUPO (ID, cd_grupo, CD_ATO) VALUES (9, 40, 71)");
    EXPECT_EQ(declarado(), antes);

    // One launch for two seals, as earlier installations wrote it. The cancelled one keeps its share.
    const QString doGrupo = " (SELECT id_lancto FROM SE_SELOS WHERE cd_grupo = 40)";
    le("INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, DT_LANCTO, id_lancto) SELECT 'ABC00099', '19', 7, 2, "
       "DT_LANCTO, id_lancto FROM SE_SELOS WHERE cd_grupo = 40");
    le("UPDATE SE_LANCAMENTO SET VR_RECOLHER = 2 * VR_RECOLHER, VR_EMOLUMENTOS = 2 * VR_EMOLUMENTOS WHERE ID IN" + doGrupo);
    le("UPDATE SE_LANCAMENTO_DETALHE SET VR_RECOLHER = 2 * VR_RECOLHER, VR_EMOLUMENTO = 2 * VR_EMOLUMENTO WHERE ID_LANCTO IN" +
       doGrupo);
    EXPECT_EQ(declarado(), antes);
}

TEST_F(ExportaSelo, cadaFirmaReconhecidaConstaUmaVez)
{
    loteDeSelos(2);
    Cobranca c;
    c.grupo = 40;
    c.notas = true;
    c.quantidade = 2;
    c.clientes = {12, 34};
    c.observacao = "Reconhecimento de firma - (12) Ana & Filhos, (34) Rui\r\nData\\Hora:15/05/2019 08:07:09";
    c.dtLancto = Estacao::hoje();
    c.tipoEscolhido = TipoSelo::Digital;
    ASSERT_TRUE(c.grava());
    le("DELETE FROM FIR_CLIENTE WHERE FCL_CO_CLIENTE = 12");
    Caminhos::criaPasta(pasta());
    espera("Arquivo(s) gravado em " + pasta().chopped(1));
    exporta(*nova<frmExportaXMLSelo>(), "15/05/2019", "15/05/2019");
    static const QRegularExpression foraDoNome(".*nome_firma=\"|\".*");
    EXPECT_EQ(arquivo().filter("nome_firma").replaceInStrings(foraDoNome, "").join('|'), "Ana &amp; Filhos|Rui");
}
