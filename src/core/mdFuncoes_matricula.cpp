#include "core/Seguranca.h"
#include "core/mdFuncoes.h"

static QString grupo(const QString &valor, int largura)
{
    return Seguranca::CompletaEsquerda(mdFuncoes::SoNumeros(valor), largura, '0');
}

static QString digito(const QString &base)
{
    int soma = 0, peso = 2;
    for (auto c = base.crbegin(); c != base.crend(); ++c) {
        soma += c->digitValue() * peso;
        ++peso;
    }
    return QString::number(soma * 10 % 11).left(1); // 10 gives "1"
}

static QString base(const mdFuncoes::Matricula &m)
{
    return grupo(m.serventia, 6) + grupo(m.acervo, 2) + grupo(m.atribuicao, 2) + grupo(m.ano, 4) + grupo(m.tipo, 1) +
           grupo(m.livro, 5) + grupo(m.folha, 3) + grupo(m.termo, 7);
}

QString mdFuncoes::CalculaDigito1Matricula(const Matricula &m) { return digito(base(m)); }
QString mdFuncoes::CalculaDigito2Matricula(const Matricula &m) { return digito(base(m) + CalculaDigito1Matricula(m)); }

static QString doisDigitos(const QString &numero)
{
    const QString primeiro = digito(numero);
    return primeiro + digito(numero + primeiro);
}

QString mdFuncoes::Matricula::texto(const QString &separador) const
{
    const QString digitos = doisDigitos(base(*this));
    return grupo(serventia, 6) + separador + acervo + separador + atribuicao + ' ' +
           QStringList{ano, tipo, grupo(livro, 5), grupo(folha, 3), grupo(termo, 7), digitos}.join(' ');
}

bool mdFuncoes::MatriculaBemFormada(const QString &texto)
{
    const QString numero = SoNumeros(texto);
    return numero.size() == 32 && numero.right(2) == doisDigitos(numero.left(30));
}
