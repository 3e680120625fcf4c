#include "upgrade/degraus.h"
#include "core/dados.h"
#include "core/edicao.h"
#include "platform/clsBaseRc.h"
#include "platform/clsImpressora.h"
#include "upgrade/Eventual.h"
#include "upgrade/taxas.h"
#include <QDate>

using enum Banco;

static clsRegistros roda(const QString &sql, const QVariantList &valores = {})
{
    clsBaseRc base(RC);
    return base.Executa(sql, valores);
}

/// The wanted number, or the next free one above all when an office's own row has it.
static int livre(const QString &tabela, const QString &coluna, int numero)
{
    const auto r = roda(QString("SELECT max(%2) AS ultimo, total(%2 = ?) AS tem FROM %1").arg(tabela, coluna), {numero});
    return r.valor("tem").toInt() ? r.valor("ultimo").toInt() + 1 : numero;
}

static void motivo586A()
{
    roda("DELETE FROM SE_ATOS WHERE CD_CORREGEDORIA = 'EQLG29'");
    roda("INSERT INTO SE_ATOS (CD_ATO, TIPO_VALOR, CD_CORREGEDORIA, NO_DESCRICAO, TABELA, VALOR_EMOL, VALOR_FISCALIZACAO, "
         "VR_RUDAVEL, VALOR_ATO, VALOR_ISS, VALOR_TAXAS, VALOR_FADESPES, QTDE_SELO, TIPO_SELO, DT_VALINI, DT_VALFIN) "
         "VALUES (?, 1, 'EQLG29', ?, 0, 0, 0, 0, 0, 0, 0, 0, 1, 4, ?, ?)",
         {livre("SE_ATOS", "CD_ATO", 110), "Atos praticados conforme o art. 586-A do Código de Normas da CGJES",
          QDate(2005, 3, 31), QDate(2020, 1, 1)});
    Eventual::avancaContadorDeAtos();
}

static void gruposDeNotas() { roda("UPDATE SE_ATOS_GRUPO SET TIPO_GRUPO = 'TN' WHERE ID BETWEEN 81 AND 86"); }

static void certidaoDaRetificacao()
{
    roda("INSERT INTO SE_ATOS_GRUPO (ID, CD_GRUPO, CD_ATO, QTDE, NOME_GRUPO, DT_VALINI, DT_VALFIN, TIPO_GRUPO) "
         "SELECT ?, 70, 13, 2, 'Averbação de retificação / outra qualquer (com certidão)', ?, ?, 'RCPN' "
         "WHERE EXISTS (SELECT 1 FROM SE_ATOS_GRUPO WHERE CD_GRUPO = 70)", // else the whole group comes with step 120
         {livre("SE_ATOS_GRUPO", "ID", 152), QDate(2005, 3, 31), QDate(2020, 1, 1)});
}

static void procuracaoEmCausaPropria()
{
    roda("UPDATE SE_ATOS SET VALOR_EMOL = 69.87, VR_RUDAVEL = 4.35, VALOR_FISCALIZACAO = 6.99, VALOR_ATO = 88.19, "
         "VALOR_FADESPES = 3.49, VALOR_FUNEMP = 3.49 WHERE CD_ATO = 60 AND CD_CORREGEDORIA = '24'");
}

static void semISS() { roda("UPDATE SISTEMA_CONFIG SET nu_CobrancaISS = 0, Nu_ISS = 0"); }

static void terceiroFundo()
{
    roda("UPDATE SE_ATOS SET VALOR_FUNCAD = coalesce(VALOR_FUNEMP, 0), VALOR_ATO = VALOR_ATO + coalesce(VALOR_FUNEMP, 0)");
}

static void codigosDosEstados()
{
    for (const QStringList &estado : leTabela("estados"))
        roda("UPDATE SISTEMA_ESTADO SET CodigoUfIBGE = ? WHERE cd_estado = ?", {estado[2], estado[0]});
}

void Eventual::CriaTabelaCidadeIbge()
{
    if (roda("SELECT 1 FROM SISTEMA_CIDADE_IBGE LIMIT 1").RecordCount()) return;
    QHash<QString, QString> estados;
    for (const QStringList &estado : leTabela("estados")) estados[estado[0]] = estado[1];
    estados[Edicao::uf] = Edicao::estado;
    QList<QVariantList> linhas;
    for (const QStringList &m : leTabela("municipios")) // the names keep a grave accent for the apostrophe
        linhas << QVariantList{m[0].left(2), estados[m[1]], m[0].mid(2), QString(m[2]).replace('\'', '`'), m[0]};
    inclui(RC, "SISTEMA_CIDADE_IBGE (CodUF, NomeUF, CodMunicipio, NomeMunicipio, CodMunicCompleto)", linhas);
}

QStringList Eventual::ImpressorasComPapel()
{
    static const QStringList semPapel = {"CutePDF Writer", "Microsoft XPS Document Writer", "Fax", "Enviar para o OneNote 2007",
                                         "PDFCreator"};
    QStringList nomes;
    for (const auto &impressora : clsImpressora::instaladas())
        if (!semPapel.contains(impressora.nome)) nomes << impressora.nome.trimmed();
    return nomes;
}

void Eventual::CriaImpressoras()
{
    for (const QString &nome : ImpressorasComPapel()) roda("INSERT INTO SISTEMA_IMPRESSORA (Nome, Porta) VALUES (?, 0)", {nome});
}

static void codigosDoIbge()
{
    codigosDosEstados();
    Eventual::CriaTabelaCidadeIbge();
}

static void incluiNaCentral()
{
    for (const char *tabela : {"NASCIMENTO", "CASAMENTO", "OBITO"}) roda(QString("UPDATE %1 SET STATUS_CRC = 'I'").arg(tabela));
}

static void completaDados() // what the steps before may have left out
{
    for (const char *tabela : {"NASCIMENTO", "CASAMENTO", "OBITO"})
        roda(QString("UPDATE %1 SET STATUS_CRC = 'I' WHERE STATUS_CRC IS NULL").arg(tabela));
    if (roda("SELECT 1 FROM SISTEMA_ESTADO WHERE CodigoUfIBGE <> ''").RecordCount())
        roda("UPDATE SISTEMA_ESTADO SET CodigoUfIBGE = '23' WHERE cd_estado = 'CE'");
    else
        codigosDoIbge();
}

static void retemFarpen() { roda("UPDATE SISTEMA_CONFIG SET ReterFARPEN = 1"); }
static void farpenDaProcuracao() { roda("UPDATE SE_ATOS SET VR_RUDAVEL = 5.10 WHERE CD_ATO = 60"); }

static void codigoNacional()
{
    roda("UPDATE SISTEMA_CONFIG SET cd_serventia = CAST(nu_codigoServentia_CNJ AS INTEGER), "
         "cd_caixa_postal = 'cart' || trim(nu_codigoServentia_CNJ) WHERE CAST(nu_codigoServentia_CNJ AS INTEGER) > 0");
}

static const char atos2016[] = "ATUALIZANDO TABELA DE ATOS DE 2016... AGUARDE.... !";
static const char atos2017[] = "ATUALIZANDO TABELA DE ATOS DE 2017... AGUARDE.... !";

const Degrau *degrau(int versao)
{
    constexpr bool segue = true, reinicia = false;
    static const Degrau degraus[] = {
        {96, {RC}},
        {97, {RC, Notas}},
        {98, {RC, NA}},
        {99, {RC, FI}},
        {100, {RC, Notas}},
        {101, {RC, FI}},
        {102, {RC, FI}, motivo586A},
        {103, {RC, FI}, gruposDeNotas},
        {104, {RC, FI}},
        {105, {RC, FI}, Eventual::AtualizaVersao105},
        {106, {RC, FI}, Eventual::AtualizaVersao106},
        {107, {RC, LivroE}},
        {108, {RC, FI}, Eventual::AtualizaVersao108},
        {109, {RC, FI}, certidaoDaRetificacao},
        {110, {RC, FI}, procuracaoEmCausaPropria},
        {111, {RC, FI}, Eventual::AtualizaVersao111},
        {112, {RC}, semISS},
        {113, {RC, FI}, terceiroFundo},
        {114, {RC, NA, CA, OB, LivroE}},
        {115, {RC}, codigosDoIbge},
        {116, {RC, LivroE}},
        {117, {RC, FI}},
        {118, {RC, NA, CA, OB}, incluiNaCentral},
        {119, {RC, NA, CA, OB, FI, LivroE}, completaDados, segue, ""},
        {120, {RC, FI}, Eventual::AtualizaTabelaAtos2016, reinicia, atos2016},
        {121, {RC, FI}, Eventual::CorrigeValorAto2016, reinicia, atos2016},
        {122, {RC, FI}, nullptr, reinicia, "ATUALIZANDO BANCO DE DADOS....... AGUARDE.... !"}, // only adds an index
        {123, {RC, FI}, Eventual::RecarregaTabelaAtos2016, segue, atos2016},
        {124, {RC}, retemFarpen, segue, ""},
        {125, {RC, Notas}, nullptr, segue, ""},
        {126, {RC, FI}, farpenDaProcuracao},
        {127, {RC}, Eventual::CriaImpressoras},
        {128, {RC}},
        {129, {RC, FI}, Eventual::AtualizaTabelaAtos2017, reinicia, atos2017},
        {130, {RC, FI}, Eventual::CorrigeTabelaAtos2017, segue, atos2017},
        {131, {RC}, codigoNacional, reinicia, ""},
    };
    const int primeiro = degraus[0].versao;
    return versao < primeiro || versao >= primeiro + int(std::size(degraus)) ? nullptr : &degraus[versao - primeiro];
}
