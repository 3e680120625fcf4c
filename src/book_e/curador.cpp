#include "book_e/curador.h"
#include "core/Functions.h"

QString qualificacao(const Curador &c, Curatela curatela)
{
    const bool interdicao = curatela == Curatela::Interdicao;
    const QString nascimento = c.nascimento.toString("dd") + " de " + Functions::NomeMes(c.nascimento.month()).toLower() +
                               " de " + c.nascimento.toString("yyyy");
    return "de nacionalidade " + c.nacionalidade + ", " + c.estadoCivil + ", natural de " + c.natural + '-' + c.ufNatural +
           (interdicao ? ", nascido(a) no dia " : " ,nascido(a) no dia ") + nascimento + ", portador do R.G nº " + c.rg +
           " e do CPF nº " + c.cpf + ", residente e domiciliado(a) à " + c.endereco + ", na cidade de " + c.cidade + '-' + c.uf +
           (interdicao ? ", para exercer curadoria nos seguintes limites: " : ", tendo a curatela os seguintes limites: ") +
           c.limites;
}
