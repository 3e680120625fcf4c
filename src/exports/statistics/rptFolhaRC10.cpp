#include "core/printing/frmImpressora.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "exports/statistics/AtoIbge.h"
#include "exports/statistics/rptIBGE.h"
#include "platform/clsArquivoTexto.h"
#include "platform/clsImpressora.h"
#include "platform/clsRelatorio.h"

using namespace Ibge;

static const QString titulo = " F O L H A   D E   C A D A S T R O   R. C.  -  1 0 ";
static const QStringList usoDoIbge = {
    "+--------------------- P A R A   U S O   D O   I B G E ---------------------+",
    "| TRIM [ ]   UF [  ]   MUNICÍPIO - DV [     ]   DISTR [  ]   CART [  ]      |      REGISTRO CIVIL",
    "+---------------------------------------------------------------------------+"};
static const QStringList funcionamento = {"+------------------ CONDIÇÃO DE FUNCIONAMENTO DO CARTÓRIO ------------------+",
                                          "| [ ] Em Atividade      [ ] Paralizado      [ ] Vago      [ ] Extinto       |",
                                          "+---------------------------------------------------------------------------+"};
static const QString denominacao = "1. Denominação Oficial do cartório: ", endereco = "2. Endereço ......................: ",
                     titular = "3. Nome do Titular do Cartório ...: ", assinatura = "Assinatura do Oficial do Registro Civil";

static const QList<int> larguras = {5, 12, 11, 11, 11, 8, 10, 7, 7, 13, 13, 13};

static QString fileira(const QStringList &celulas, const QList<int> &medidas = larguras)
{
    QString linha = "|";
    for (int i = 0; i < medidas.size(); ++i) {
        const QString celula = celulas.value(i);
        linha += (QString((medidas[i] - celula.size()) / 2, ' ') + celula).leftJustified(medidas[i]) + '|';
    }
    return linha;
}

static QString regua() { return fileira({}).replace(' ', '-').replace('|', '+'); }

static QStringList cabecaDaTabela()
{
    return {regua(),
            fileira({"", "", "NÚMERO DO REGISTRO", "TOTAL DE ARROLAMENTOS", "TOTAL DE REGISTROS"}, {5, 12, 35, 35, 41}),
            fileira({"Nro", "Número", "Último do", "Primeiro", "Último", "Nascidos", "Casamentos", "Óbitos", "Óbitos", "Anulados",
                     "Omitidos", "Repetidos"}),
            fileira({"de", "do", "Trimestre", "do", "do", "Vivos", "", "", "Fetais", "pelo Cartório", "pelo Cartório",
                     "pelo Cartório"}),
            fileira({"Ordem", "Livro", "Anterior", "Trimestre", "Trimestre", "(RC. 1)", "(RC. 2)", "(RC. 3)", "(RC. 4)"}),
            regua()};
}

/// `resumo` is a line of the summary file from the book on.
static QString fileiraDoLivro(int ordem, const QString &resumo, Leiaute leiaute)
{
    QStringList celulas;
    int posicao = 0;
    // Book, first and last term, the totals of the four kinds, and the annulled, omitted and repeated terms.
    for (const int largura : {12, 7, 7, 5, 5, 5, 5, 4, 4, 4}) {
        celulas << resumo.mid(posicao, largura);
        posicao += largura;
    }
    if (leiaute == Leiaute::De2015) celulas.insert(celulas.size() - 2, "0000"); // its file does not count omitted terms
    const qint64 primeiro = celulas[1].toLongLong();
    celulas.insert(1, emDigitos(primeiro - 1, 7));
    celulas.prepend(comZeros(ordem, 2));
    return fileira(celulas);
}

static QString linhaDaData() { return "Data: " + textoData(Estacao::hoje()); }

namespace {
struct rptFolhaRC10 : clsRelatorio {
    explicit rptFolhaRC10(const Trimestre &trimestre) : clsRelatorio("Folha de Cadastro RC-10", true)
    {
        for (clsSecao *secao : {&cabecalho, &detalhe, &fecho}) secao->letra("Courier New", 8.25);
        cabecalho.rotulo("", titulo, Negrito | Centro);
        for (const QString &linha : usoDoIbge + funcionamento) cabecalho.rotulo("", linha);
        cabecalho.rotulo("Label47", denominacao + Config.NoCartorio.trimmed());
        cabecalho.rotulo("Label48", endereco + Config.NoEnder.trimmed());
        cabecalho.rotulo("Label49", titular + Config.NoTitular.trimmed());
        cabecalho.rotulo("Label50", QString("4. %1º Trimestre de %2").arg(trimestre.numero).arg(trimestre.ano));
        cabecalho.rotulo("Label52", "5.Unidade da Federação: " + Config.NoEstado.trimmed());
        for (const QString &linha : cabecaDaTabela()) cabecalho.rotulo("", linha);
        detalhe.campo("LINHA");
        fecho.rotulo("", regua()).rotulo("", " ").rotulo("", " ");
        fecho.rotulo("Label24", linhaDaData().leftJustified(70) + QString(assinatura.size(), '_'));
        fecho.rotulo("", QString(70, ' ') + assinatura);
    }
};
} // namespace

static void mostraRelatorio(const Trimestre &trimestre, const QStringList &fileiras)
{
    clsRegistros linhas = clsRegistros::novo({"LINHA"});
    for (const QString &linha : fileiras) linhas.acrescenta({linha});
    rptFolhaRC10 relatorio(trimestre);
    relatorio.dados(linhas);
    relatorio.mostraModal();
}

static void imprimeDireto(const Trimestre &trimestre, const QStringList &fileiras)
{
    constexpr int margem = 2, colunaDaAssinatura = 70;
    QStringList linhas{titulo};
    linhas << usoDoIbge << denominacao + Config.NoCartorio << funcionamento << endereco + Config.NoEnder
           << titular + Config.NoTitular;
    linhas << QString("4. %1º trimestre de %2.    5.Unidade da Federação: ").arg(trimestre.numero).arg(trimestre.ano) +
                  Config.NoEstado;
    linhas << "" << cabecaDaTabela() << fileiras << regua() << QStringList(4, "");
    linhas << linhaDaData().leftJustified(colunaDaAssinatura) + QString(assinatura.size(), '_');
    linhas << QString(colunaDaAssinatura, ' ') + assinatura;
    Impressora.condensado = true;
    Impressora.encolhe = true;
    for (const QString &linha : linhas) Impressora.imprime(QString(margem, ' ') + linha);
    Impressora.encerra();
}

void Ibge::imprimeFolhaRC10(Leiaute leiaute, Trimestre trimestre, Saida saida, QWidget *dono)
{
    clsArquivoTexto arquivo(arquivoDoResumo(leiaute), clsArquivoTexto::Le);
    if (!arquivo.aberto()) return mensagem("Arquivo não encontrado: " + arquivoDoResumo(leiaute), Icone::Critico);
    const int chave = leiaute == Leiaute::De2015 ? digitosDaChave : 0;
    QStringList fileiras;
    for (const QString &linha : arquivo.leLinhas()) {
        if (linha.trimmed().isEmpty()) continue;
        // Behind the office's key stand the quarter and the year, as in "219".
        trimestre = {linha.mid(chave, 1).toInt(), 2000 + linha.mid(chave + 1, 2).toInt()};
        fileiras << fileiraDoLivro(int(fileiras.size()) + 1, linha.mid(chave + 3), leiaute);
    }
    if (saida == Saida::Relatorio)
        mostraRelatorio(trimestre, fileiras);
    else if (escolheImpressora(dono))
        imprimeDireto(trimestre, fileiras);
}
