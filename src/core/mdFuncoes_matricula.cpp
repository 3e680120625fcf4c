#include "core/Seguranca.h"
#include "core/globais.h"
#include "core/mdFuncoes.h"
#include "platform/clsJanela.h"

static QString grupo(const QString &valor, int largura)
{
    return Seguranca::CompletaEsquerda(mdFuncoes::SoNumeros(valor), largura, '0');
}

static QString digito(const QString &base)
{
    int soma = 0, peso = 2;
    for (auto c = base.crbegin(); c != base.crend(); ++c) soma += c->digitValue() * peso++;
    return QString::number(soma * 10 % 11).left(1); // 10 gives "1"
}

static QString base(const mdFuncoes::Matricula &m)
{
    return grupo(m.serventia, 6) + grupo(m.acervo, 2) + grupo(m.atribuicao, 2) + grupo(m.ano, 4) + grupo(m.tipo, 1) +
           grupo(m.livro, 5) + grupo(m.folha, 3) + grupo(m.termo, 7);
}

QString mdFuncoes::Matricula::digito1() const { return digito(base(*this)); }
QString mdFuncoes::Matricula::digito2() const { return digito(base(*this) + digito1()); }

QString mdFuncoes::Matricula::texto(const QString &separador) const
{
    return grupo(serventia, 6) + separador + acervo + separador + atribuicao + ' ' +
           QStringList{ano, tipo, grupo(livro, 5), grupo(folha, 3), grupo(termo, 7), digito1() + digito2()}.join(' ');
}

void mdFuncoes::CalculaDigito1Matricula(const Matricula &m)
{
    preenche(janela(strFormularioAtivo).get(), {{"txtDigito1", m.digito1()}});
}

void mdFuncoes::CalculaDigito2Matricula(const Matricula &m)
{
    const QString separador = strFormularioAtivo == "frmGeraMatriculaCNJ" ? " " : "";
    preenche(janela(strFormularioAtivo).get(), {{"txtDigito2", m.digito2()}, {"txtNumeroMatricula", m.texto(separador)}});
}

void mdFuncoes::CalculaDigito1Edital(const Matricula &m)
{
    if (strFormularioAtivo == "frmCasamento") preenche(janela("frmCasamento").get(), {{"digitoedital(12)", m.digito1()}});
}

void mdFuncoes::CalculaDigito2Edital(const Matricula &m)
{
    if (strFormularioAtivo == "frmCasamento")
        preenche(janela("frmCasamento").get(), {{"digitoedital(14)", m.digito2()}, {"Label18(10)", m.texto()}});
}
