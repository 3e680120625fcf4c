#include "search/entregas.h"
#include "core/extenso.h"
#include "core/records/sinais.h"
#include "platform/clsBaseRc.h"
#include <QRegularExpression>

using enum Entrega::Papel;
using enum Entrega::AposNao;
using enum Entrega::Como;

static const QString ausencia = "a Ausência", emancipacao = "a Emancipação", interdicao = "a Interdição";
static const QString tCasamento = "a Transcrição de Casamento", tNascimento = "a Transcrição de Nascimento";
static const QString tObito = "a Transcrição de Óbito", tOpcao = "a Transcrição de Opções de Nacionalidade";

static const QList<Entrega> deNascimento = {
    {"NAMÃE", Mulher},
    {"NAPAI", Homem},
    {"NA", Pais, "Nascimento"},
    {"NOIVO", Homem, "o Noivo"},
    {"NOIVA", Mulher, "a Noiva"},
    {"OBI", Registrado, "Óbito"},
    {"AVBNO", Registrado},
    {"AVBNA", Registrado},
    {"AVBNAS", Registrado},
    {"Pedido", Registrado},
    {"RUTSELO", Registrado},

    // Book E
    {"ANAS", Registrado, ausencia, Fecha},
    {"AUSPAI", Homem, ausencia, Fecha},
    {"AUSMAE", Mulher, ausencia, Fecha},
    {"ENAS", Registrado, emancipacao, Fecha},
    {"EMAPAI", Homem, emancipacao, Fecha},
    {"EMAMAE", Mulher, emancipacao, Fecha},
    {"INAS", Registrado, interdicao, Fecha},
    {"INTPAI", Homem, interdicao, Fecha},
    {"INTMAE", Mulher, interdicao, Fecha},
    {"TCHO", Homem, tCasamento, Fecha},
    {"TCMU", Mulher, tCasamento, Fecha},
    {"TN", Registrado, tNascimento, Fecha},
    {"TNPAI", Homem, tNascimento, Fecha},
    {"TNMAE", Mulher, tNascimento, Fecha},
    {"TONAS", Registrado, tObito, Fecha},
    {"TOPAI", Homem},
    {"TOMAE", Mulher},
    {"TONNAS", Registrado, tOpcao, Fecha},
};

static const QList<Entrega> deCasamento = {
    {"NAMÃE", Mulher, "o Nascimento", EscolheOutro, Genitor},
    {"NAPAI", Homem, "o Nascimento", EscolheOutro, Genitor},
    {"NA", Pais, "o Nascimento", EscolheOutro, Genitor},
    {"OHO", Homem, "o Óbito", EscolheOutro, Falecido},
    {"OMU", Mulher, "o Óbito", EscolheOutro, Falecido},
    {"DECLOHO", Homem, "declarante do óbito"},
    {"DECLOMU", Mulher, "declarante do óbito"},
    {"CHO", Homem, "o Casamento do Noivo", EscolheOutro, Nubente},
    {"CMU", Mulher, "o Casamento da Noiva", EscolheOutro, Nubente},
    {"AVBCA", Homem, "a Averbação", EscolheOutro, Registro},
    {"Pedido", Homem, "", EscolheOutro, Registro},
    {"RUTSELO", Homem, "", EscolheOutro, DestinoDeSelo},

    // Book E
    {"AHO", Homem, ausencia, Fecha},
    {"AMU", Mulher, ausencia, Fecha},
    {"AUSPAI", Homem, ausencia, Fecha},
    {"AUSMAE", Mulher, ausencia, Fecha},
    {"EMAPAI", Homem, emancipacao, Fecha},
    {"EMAMAE", Mulher, emancipacao, Fecha},
    {"IHO", Homem, interdicao, Fecha},
    {"IMU", Mulher, interdicao, Fecha},
    {"INTPAI", Homem, interdicao, Fecha},
    {"INTMAE", Mulher, interdicao, Fecha},
    {"TCHO", Homem, tCasamento, Fecha},
    {"TCMU", Mulher, tCasamento, Fecha},
    {"TNPAI", Homem, tNascimento, Fecha},
    {"TNMAE", Mulher, tNascimento, Fecha},
    {"TOHO", Homem, tObito, Fecha, FalecidoFora},
    {"TOMU", Mulher, tObito, Fecha, FalecidoFora},
    {"TOPAI", Homem, tObito, Fecha},
    {"TOMAE", Mulher, tObito, Fecha},
    {"TONHO", Homem, tOpcao, Fecha},
    {"TONMU", Mulher, tOpcao, Fecha},
};

static const QList<Entrega> deObito = {{"AVBOBI", Registrado}, {"Pedido", Registrado}, {"RUTSELO", Registrado}};

const Entrega &entregaDe(Banco livro, const QString &codigo)
{
    static const std::map<Banco, QList<Entrega>> livros{
        {Banco::NA, deNascimento}, {Banco::CA, deCasamento}, {Banco::OB, deObito}};
    for (const Entrega &entrega : livros.at(livro))
        if (entrega.codigo == codigo) return entrega;
    throw std::logic_error("Código de pesquisa desconhecido: " + codigo.toStdString());
}

bool Entrega::confirmada() const { return pergunta.isEmpty() || ::pergunta("Confirma estas informações para " + pergunta + '?'); }

Informado informado(const QVariant &valor)
{
    const bool data = valor.typeId() != QMetaType::QString && valor.canConvert<QDate>();
    const QString texto = data ? textoData(valor.toDate()) : semRisco(dataSabida(valor.toString()));
    return texto.isEmpty() ? Informado() : texto;
}

bool anotado(Banco livro, qint64 id, const QString &textoLivre, const char *evento)
{
    const QRegularExpression dito(evento,
                                  QRegularExpression::CaseInsensitiveOption | QRegularExpression::UseUnicodePropertiesOption);
    if (textoLivre.contains(dito)) return true;
    const clsRegistros averbacoes = clsBaseRc(Banco::FI).Executa(
        "SELECT NOME_AVB, TEXTO_AVB FROM AV_CADASTRO WHERE CD_DESTINO = ? AND id_destino = ?", {int(livro), id});
    for (const auto &a : averbacoes)
        if ((a["NOME_AVB"] + ' ' + a["TEXTO_AVB"]).contains(dito)) return true;
    return false;
}
