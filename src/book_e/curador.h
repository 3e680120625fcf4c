#pragma once
#include <QDate>

enum class Curatela { Interdicao, Ausencia };

struct Curador {
    QString nome, nacionalidade, estadoCivil, natural, ufNatural;
    QDate nascimento;
    QString rg, cpf, endereco, cidade, uf, limites;
};

QString qualificacao(const Curador &curador, Curatela curatela); ///< the sentence that follows his name in the act
