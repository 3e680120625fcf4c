#include "search/entregas.h"

using enum Entrega::Papel;
using enum Entrega::AposNao;

static const QString ausencia = "a Ausência", emancipacao = "a Emancipação", interdicao = "a Interdição";
static const QString tCasamento = "a Transcrição de Casamento", tNascimento = "a Transcrição de Nascimento";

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
    {"TONAS", Registrado, "a Transcrição de Óbito", Fecha},
    {"TOPAI", Homem},
    {"TOMAE", Mulher},
    {"TONNAS", Registrado, "a Transcrição de Opções de Nacionalidade", Fecha},
};

const Entrega &entregaDe(Banco livro, const QString &codigo)
{
    static const std::map<Banco, QList<Entrega>> livros{{Banco::NA, deNascimento}};
    for (const Entrega &entrega : livros.at(livro))
        if (entrega.codigo == codigo) return entrega;
    throw std::logic_error("Código de pesquisa desconhecido: " + codigo.toStdString());
}

bool Entrega::confirmada() const { return pergunta.isEmpty() || ::pergunta("Confirma estas informações para " + pergunta + '?'); }
