#include "marriage/banns/edital.h"
#include "core/clsRotinas.h"
#include "core/condicao.h"
#include "core/edicao.h"
#include "core/printing/redacao.h"
#include "core/records/codigos.h"
#include "core/records/sinais.h"
#include "core/serventia.h"
#include "core/textos.h"
#include "platform/Rtf.h"
#include "platform/clsBaseRc.h"

using Linha = clsRegistros::Linha;

/// `fim` is "o" for the groom and "a" for the bride: it ends their columns and their words alike.
static QString contraente(const Linha &processo, const QString &fim, const DadosDoEdital &dados)
{
    const auto valor = [&](const char *coluna) { return processo.valor((coluna + ("_noiv" + fim)).toUtf8()); };
    const auto texto = [&](const char *coluna) { return semRisco(valor(coluna).toString()); };
    const auto estado = [&](const char *coluna) { return texto(coluna) == exterior ? QString() : '-' + texto(coluna); };

    QString r = texto("no") + ", ";
    if (dados.estadoCivil) r += texto("estcivil") + ", ";
    const QVariant maioridade = processo.valor("menor_de_idade");
    if (dados.nascimento && !maioridade.isNull() && !valor("idade").isNull()) {
        const QDate dia = valor("dt_nasc").toDate();
        if (valor("idade").toInt() >= maioridade.toInt())
            r += "maior, ";
        else if (dia.isValid())
            r += "nascid" + fim + dia.toString("' em 'd' de '") + clsRotinas::mes(dia.month()) + dia.toString("' de 'yyyy', '");
    }
    if (dados.profissao) r += texto("profissao") + ", ";
    if (dados.naturalidade) r += "natural de " + texto("naturalidade") + estado("uf_natural") + ", ";
    if (dados.endereco) {
        const QString rua = Serventia::omiteRuaNoEdital() ? QString() : texto("endereco") + ", ";
        r += "residência " + rua + texto("cidade_res") + estado("estado_res");
    }
    if (!dados.pais) return r;
    return r + seHa(", filh" + fim + " de ", juntaPreenchidas({texto("no_pai").toUpper(), texto("no_mae").toUpper()}, " e "));
}

static QString casal(const Linha &processo, const DadosDoEdital &dados)
{
    QString r = numeroComZeros(processo["nu_processo"], 6) + " - ";
    if (dados.dataDoProcesso) r += textoData(processo.valor("dt_processo").toDate()) + ", ";
    r += contraente(processo, "o", dados) + "; e " + contraente(processo, "a", dados);
    return dados.pais ? r + ";  " : r;
}

std::optional<QStringList> casaisDoEdital(const QList<qint64> &processos, const QString &ordem, const DadosDoEdital &dados)
{
    const Condicao marcados = entreAsChaves("nu_sequencia", processos);
    const clsRegistros linhas = clsBaseRc(Banco::CA).Executa(
        QString("SELECT CASAMENTO.*, no_pai_noivo, no_mae_noivo, no_pai_noiva, no_mae_noiva, "
                "(SELECT menor_de_idade FROM CA_SISTEMA) AS menor_de_idade FROM CASAMENTO LEFT JOIN CA_PAIS USING (nu_sequencia) "
                "WHERE %1 AND %2 ORDER BY %3, nu_sequencia")
            .arg(marcados.sql, Onde::casamentoEmVigor, ordem),
        marcados.valores);
    if (linhas && !linhas.RecordCount()) mensagem("Nenhum registro encontrado!!");
    if (!linhas.RecordCount()) return {};
    QStringList casais;
    for (const Linha &processo : linhas)
        if (processo["cd_disp_edital"] != u"S") casais << casal(processo, dados);
    return casais;
}

static constexpr int largura = 75;
static QString estado() { return "ESTADO DO " + Edicao::estado.toUpper(); }
static QStringList brancas(qsizetype quantas) { return QStringList(quantas, " "); }

static QStringList abertura(bool comCabecalho)
{
    const auto centro = [](const QString &texto) { return QStringList(clsRotinas::Centraliza(texto, largura)); };
    const QStringList timbre = centro("REPÚBLICA FEDERATIVA DO BRASIL") + centro(estado()) + brancas(3) +
                               centro(Config.NoTitular) + centro("Oficial do Registro Civil") + brancas(2);
    return (comCabecalho ? timbre : brancas(timbre.size())) + QStringList{"       Faz saber que pretendem casar-se:  ", " "};
}

static QStringList fecho()
{
    const QDate hoje = Estacao::hoje();
    const QString data = QString(21, ' ') + Config.NoCidade.trimmed() + ", " + hoje.toString("dd") + " de " +
                         clsRotinas::mes(hoje.month()) + " de  " + hoje.toString("yyyy");
    return QStringList{"    Apresentaram os documentos exigidos pelo artigo 1.525 do Código Civil ",
                       " Brasileiro. Se alguém souber de algum impedimento, oponha-o  na forma da ",
                       " Lei. Lavra o presente para ser  afixado  em  cartório  e  publicado pela ", " imprensa."} +
           brancas(3) + QStringList(data) + brancas(2) + QStringList("                   OFICIAL DO REGISTRO CIVIL");
}

static QStringList justificado(const QString &paragrafo)
{
    clsRotinas rotinas;
    QStringList linhas;
    for (QString linha = rotinas.PrimeiraLinha(paragrafo, largura, true); !linha.isEmpty();
         linha = rotinas.ProximaLinha(paragrafo, largura, true)) {
        while (linha.startsWith(' ')) linha.remove(0, 1);
        if (!linha.isEmpty()) linhas << linha;
    }
    return linhas;
}

LinhasDeLista editalImpresso(const QStringList &casais, bool comCabecalho)
{
    constexpr int naPrimeiraPagina = 6;
    LinhasDeLista lista;
    lista << abertura(comCabecalho);
    for (int i = 0; i < casais.size(); ++i) {
        lista << justificado(casais[i]) << " ";
        if (i + 1 == naPrimeiraPagina) lista.novaPagina();
    }
    return lista << fecho();
}

LinhasDeLista editalEmTexto(const QStringList &casais, bool comCabecalho)
{
    constexpr qsizetype menorBloco = 8; // lines of a couple
    LinhasDeLista lista;
    lista << abertura(comCabecalho);
    for (const QString &casal : casais) {
        QStringList linhas = justificado(casal);
        linhas.resize(std::max(linhas.size(), menorBloco));
        lista << linhas;
    }
    return lista << fecho();
}

namespace {
const QStringList preambulo{
    R"({\rtf1\ansi\ansicpg860\uc1\deff0\deflang0\deflangfe0{\fonttbl{\f0\fnil\fcharset1 Arial;}{\f1\fnil\fcharset0 Verdana;})"
    R"({\f2\fnil\fcharset0 Tahoma;}{\f3\fnil\fcharset0 Courier New;}{\f4\fnil\fcharset0 Arial;}})"
    R"({\colortbl;\red0\green0\blue0;\red0\green0\blue255;\red0\green255\blue255;\red0\green255\blue0;\red255\green0\blue255;)"
    R"(\red255\green0\blue0;\red255\green255\blue0;\red255\green255\blue255;\red0\green0\blue128;\red0\green128\blue128;)"
    R"(\red0\green128\blue0;\red128\green0\blue128;\red128\green0\blue0;\red128\green128\blue0;\red128\green128\blue128;)"
    R"(\red192\green192\blue192;})",
    R"(\margl283\margt283\margr283\margb283)", R"(\uc0)"};

/// Alignment and letters of a paragraph.
struct FormaRtf {
    const char *alinhamento, *letra;
    QString operator()(const QString &texto = {}) const
    {
        return QString(R"(\par\pard\fi0\li0\q%1\ri0\sb0\sa0\itap0 \plain %2 )").arg(alinhamento, letra) + escapaRtf(texto);
    }
};
constexpr FormaRtf titulo{"c", R"(\f0\b\fs26)"}, timbre{"c", R"(\f2\lang1033\fs32)"}, titular{"c", R"(\f0\b\fs32)"},
    intervalo{"c", R"(\f0\fs32)"}, aviso{"l", R"(\f0\b\fs26)"}, entreCasais{"l", R"(\f3\lang1033\fs20)"},
    corpo{"j", R"(\f4\lang1033\fs16)"}, vazia{"l", R"(\f0\fs20)"}, cargo{"c", R"(\f0\b\fs24)"}, credito{"c", R"(\f0\b\fs20)"};

QStringList timbreEmRtf()
{
    return {titulo("REPÚBLICA FEDERATIVA DO BRASIL").mid(qstrlen("\\par")), // nothing stands above it
            titulo(estado()),
            titulo(),
            timbre(Config.NoCartorio.trimmed()),
            titular("Oficial Titular: " + Config.NoTitular.trimmed()),
            intervalo(),
            timbre(Config.NoEnder.trimmed() + ' ' + Config.NoBairro.trimmed()),
            timbre(Config.NoCep.trimmed() + " - " + Config.NoCidade.trimmed() + " - " + Config.NoEstado)};
}

QStringList fechoEmRtf()
{
    return {vazia(),
            aviso("Os contraentes apresentaram os documentos exigidos pelo art.1525 do Código Civil Brasileiro. Se alguém souber "
                  "de algum impedimento, que os impeçam de se casar, que o faça na forma da Lei:"),
            aviso(),
            titulo(Config.NoCidade + ", " + textoData(Estacao::hoje())),
            titulo(),
            titulo(Config.NoTitular.toUpper()),
            cargo("Oficial do Registro Civil"),
            credito("Vessora - Automação de Cartórios do Registro Civil"),
            vazia(),
            vazia() + "\\par}"};
}
} // namespace

QStringList editalEmRtf(const QStringList &casais, bool comCabecalho)
{
    constexpr int linhasDoPapelTimbrado = 10;
    QStringList linhas = preambulo + (comCabecalho ? timbreEmRtf() : QStringList(linhasDoPapelTimbrado, titulo()));
    linhas << titulo() << aviso("Faz saber que pretendem casar-se:") << entreCasais();
    for (const QString &casal : casais) linhas << entreCasais().chopped(1) << corpo(casal);
    linhas << fechoEmRtf();
    for (QString &linha : linhas) linha = acertaAcentos(comLetras(linha));
    return linhas;
}
