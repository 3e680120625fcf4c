#include "exports/frmRelatPoliciaFederal.h"
#include "core/campos.h"
#include "core/clsRotinas.h"
#include "core/printing/redacao.h"
#include "core/printing/rptPadrao.h"
#include "core/records/codigos.h"
#include "core/records/listas.h"
#include "core/sessao.h"
#include "core/windows/recusa.h"
#include "platform/clsBaseRc.h"

using Ato = clsRegistros::Linha;

static constexpr int larguraDaCarta = 80;
static const QString branco = " ", seisBrancos = "      ";

frmRelatPoliciaFederal::frmRelatPoliciaFederal() : clsJanela("frmRelatPoliciaFederal", "Relatório para Polícia Federal")
{
    for (ctlData *data : {txtDtInicial, txtDtFinal}) data->semRegraDeSaida();
    cmdImprimir->setText("&Imprimir");
    cmdRetornar->setText("&Retornar");
    monta(coluna({quadro("Período (Data do Registro)", linha({"de", txtDtInicial, "até", txtDtFinal, mola()})),
                  botoes({cmdImprimir, cmdRetornar})}));
    ao(cmdImprimir, [this] { cmdImprimir_Click(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

/// A Brazilian who was born abroad is "brasileiro nato": a marriage takes no plain "brasileiro" for him.
static bool estrangeiro(QString nacionalidade)
{
    static const QRegularExpression daquiOuIgnorado(R"(^((BRASILEIR|NAT|NATURALIZAD|IGNORAD)[OA]|IG|\([OA]\)| )*$)");
    return !daquiOuIgnorado.match(clsRotinas::RetiraCaracteresEspeciais(nacionalidade).trimmed()).hasMatch();
}

/// The lines, patterns of redacao.h, with the act's columns.
static QStringList preenchidas(const QStringList &modelo, const Ato &ato)
{
    static const QRegularExpression nome("\\{(\\w+)\\}");
    QStringList linhas;
    for (const QString &linha : modelo) {
        Valores valores;
        for (const auto &achado : nome.globalMatch(linha)) {
            const QString coluna = achado.captured(1);
            valores[coluna] = campoDe(ato, qPrintable(coluna));
        }
        linhas << redige(linha, valores);
    }
    return linhas;
}

static QStringList nascimento(const Ato &ato)
{
    const QString pais = ato["no_pais"].toUpper();
    if (pais.isEmpty() || pais == "BRASIL") return {};
    const QDate dia = leData(campoDe(ato, "dt_nascimento"));
    const QString nascido = dia.isValid() ? dia.toString("yyyy/MM/dd") : "{dt_nascimento}";
    return preenchidas({" Termo: {cd_registro} Livro: {nu_livro} Folha: {nu_folha}",
                        " {no_pessoa}, D.Nascimento: " + nascido + ", país: {no_pais}", " Pai:{no_pai}, mãe: {no_mae}", branco},
                       ato);
}

static QStringList casamento(const Ato &ato)
{
    if (!estrangeiro(ato["nacionalidade_noivo"]) && !estrangeiro(ato["nacionalidade_noiva"])) return {};
    return preenchidas(
        {" Termo: {nu_registro} Livro: {nu_livro} Folha: {nu_folha}", " HOMEM: {no_noivo}, nacionalidade: {nacionalidade_noivo}",
         " Cidade {naturalidade_noivo}", " Ender: {endereco_noivo}, {cidade_res_noivo} - {estado_res_noivo}",
         " Nome adotado: {no_noivo_casado}", " Filho de: {no_pai_noivo}[no_pai_noivo no_mae_noivo? e ]{no_mae_noivo}", branco,
         " MULHER: {no_noiva}, nacionalidade: {nacionalidade_noiva}", " Cidade: {naturalidade_noiva}",
         " Ender.: {endereco_noiva}, {cidade_res_noiva} - {estado_res_noiva}", " Nome adotado: {no_noiva_casada}",
         " Filha de: {no_pai_noiva}[no_pai_noiva no_mae_noiva? e ]{no_mae_noiva}", branco, QString(larguraDaCarta, '-'), branco},
        ato);
}

static QStringList obito(const Ato &ato)
{
    if (!estrangeiro(ato["no_nac_pessoa"])) return {};
    const QString unidade = Ob::tiposDeIdade.value(ato["tipo_idade"].toInt(), "anos");
    return preenchidas({" Termo: {nu_registro} Livro: {nu_livro} Folha: {nu_folha}",
                        " {no_pessoa}, nacionalidade: {no_nac_pessoa}, idade: {idade_pessoa} " + unidade + '.',
                        " Natural de: {natural_pessoa} - {est_natural_pessoa}", " Endereço: {ender_pessoa}",
                        " Cidade: {cidade_res_pessoa} - {estado_res_pessoa}", " Pai: {no_pai}, mãe: {no_mae}", branco},
                       ato);
}

/// Nothing: a book could not be read, and a letter would deny acts that there may be.
static std::optional<QStringList> atosComEstrangeiros(const QDate &inicio, const QDate &fim)
{
    struct Secao {
        Banco banco;
        QString consulta;
        QStringList titulo;
        QStringList (*linhas)(const Ato &ato); ///< none for an act without foreigners
    };
    static const Secao secoes[] = {
        {Banco::NA,
         "SELECT * FROM NASCIMENTO LEFT JOIN NA_PAIS USING (ID) WHERE dt_registro >= ? AND dt_registro < ? ORDER BY +ID",
         {" Nascimento", " =========="},
         nascimento},
        {Banco::CA,
         "SELECT * FROM CASAMENTO LEFT JOIN CA_PAIS USING (nu_sequencia) LEFT JOIN CA_COMPLEMENTO USING (nu_sequencia) "
         "WHERE dt_casamento >= ? AND dt_casamento < ? AND +nu_registro > 0 ORDER BY no_noivo COLLATE PT",
         {branco, " Casamento", " ========="},
         casamento},
        {Banco::OB,
         "SELECT * FROM OBITO LEFT JOIN OB_PAIS USING (ID) WHERE dt_cadastro >= ? AND dt_cadastro < ? "
         "AND " +
             Onde::obito + " ORDER BY +ID",
         {branco, " Óbito", " ====="},
         obito}};
    QStringList todas;
    for (const Secao &secao : secoes) {
        const clsRegistros atos = clsBaseRc(secao.banco).Executa(secao.consulta, {inicio, fim.addDays(1)});
        if (!atos) return {};
        QStringList linhas;
        for (const Ato &ato : atos) linhas << secao.linhas(ato);
        if (!linhas.isEmpty()) todas << secao.titulo << linhas;
    }
    return todas;
}

static QStringList carta(const QString &periodo, const QStringList &atos)
{
    const QDate hoje = Estacao::hoje();
    const QString lugar = Config.NoCidade.toUpper() + " - " + Config.NoEstado.toUpper();
    const QString recuo(20, ' ');
    QStringList linhas(atos.isEmpty() ? 4 : 1, branco);
    linhas << lugar + hoje.toString(", dd") + " de " + clsRotinas::mes(hoje.month()) + " de " + hoje.toString("yyyy");
    linhas << QStringList(4, branco) << " EXMO.SR"
           << " DELEGADO DE POLÍCIA FEDERAL";
    linhas << " A/C - DEPARTAMENTO DE ESTATÍSTICA DA POLÍCIA FEDERAL" << ' ' + lugar + ' ' << QStringList(3, seisBrancos);
    linhas << ' ' + clsRotinas::Centraliza("EXCELENTÍSSIMO SENHOR,", larguraDaCarta) << QStringList(3, seisBrancos);
    if (atos.isEmpty()) {
        linhas << QStringList(3, branco) << "      VENHO POR MEIO DESTA, MUI RESPEITOSAMENTE, COMUNICAR A VOSSA " << branco;
        linhas << " EXCELÊNCIA, QUE NESTA SERVENTIA, NO PERÍODO DE " + periodo << branco;
        linhas << " NÃO  FOI  REALIZADO   ATO  ENVOLVENDO  PESSOAS DE  NACIONALIDADE" << branco;
        linhas << " ESTRANGEIRA. NADA MAIS." << QStringList(9, branco);
    } else {
        linhas << "              VENHO POR MEIO DESTA, MUI RESPEITOSAMENTE, COMUNICAR A VOSSA" << seisBrancos;
        linhas << " EXCELÊNCIA, QUE NESTA SERVENTIA,NO PERÍODO DE " + periodo << "  ";
        linhas << " FORAM REALIZADOS OS SEGUINTES ATOS: " << atos;
    }
    linhas << seisBrancos << " COM ELEVADA ESTIMA E CONSIDERAÇÃO, SOMOS" << QStringList(6, seisBrancos);
    return linhas << recuo + Config.NoCartorio << recuo + Config.NoTitular;
}

void frmRelatPoliciaFederal::cmdImprimir_Click()
{
    const QDate inicio = txtDtInicial->data(), fim = txtDtFinal->data();
    const bool datas = inicio.isValid() && fim.isValid();
    if (!datas || inicio > fim) {
        QApplication::beep();
        return avisaNoCampo(datas ? "Data inicial maior que data final" : "Datas incorretas", txtDtInicial);
    }
    const auto atos = atosComEstrangeiros(inicio, fim);
    if (!atos) return;
    clsRegistros linhas = clsRegistros::novo({"LINHA"});
    for (const QString &linha : carta(textoData(inicio) + " A " + textoData(fim), *atos)) linhas.acrescenta({linha});
    constexpr bool paisagem = false;
    rptPadrao relatorio(windowTitle(), paisagem);
    relatorio["lblTitulo"].texto.clear();
    relatorio.dados(linhas);
    relatorio.mostraModal();
}
