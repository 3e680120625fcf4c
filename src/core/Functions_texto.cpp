#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/orgaos.h"
#include <QRegularExpression>

qint64 Functions::Valor(const QString &texto)
{
    static const QRegularExpression numero("^\\s*(-?\\d+(?:\\.\\d{3}(?!\\d))*)"); // clerks write process 1001 as "1.001"
    return numero.match(texto).captured(1).remove('.').toLongLong();
}

QString Functions::LimpaTextoSql(const QString &texto)
{
    static const QRegularExpression entrePalavras("(?<=\\S)(\r?\n)+(?=\\S)"), quebra("\r?\n");
    QString limpo = QString(texto).replace('\'', u'´');
    if (limpo.contains('\n')) limpo.replace(entrePalavras, " ").remove(quebra); // rare, and a record has hundreds of texts
    return limpo.trimmed();
}

QString Functions::PrimeiraMaiuscula(const QString &texto) { return texto.left(1).toUpper() + texto.mid(1).toLower(); }

QString Functions::NumeroExtenso(int numero, const QString &sexo)
{
    if (numero < 1) return {};
    QString r = " ";
    if (numero >= 1000) r += centenaPorExtenso(numero / 1000, sexo == "F") + "mil ";
    if (numero >= 1000 && numero % 1000) r += "e ";
    r += centenaPorExtenso(numero % 1000, sexo == "F");
    return r.replace("três", "tres");
}

static int proximo = 0; // where the next piece of the sentence starts

QString Functions::PrimeiroTrecho(const QString &texto, int largura)
{
    proximo = brancoAntes(texto, largura - 1, -1) + 1;
    if (!proximo) proximo = largura; // a word longer than the line is cut
    return texto.left(proximo);
}

QString Functions::ProximoTrecho(const QString &texto, int largura)
{
    const int inicio = proximo, cheio = inicio + largura;
    int fim = brancoAntes(texto, cheio, inicio);
    if (fim == inicio) fim = cheio;
    proximo = fim < cheio ? fim + 1 : fim; // behind the blank; a full piece leaves it to the next one
    return texto.mid(inicio, fim - inicio).trimmed();
}

QString Functions::OrgaoEmissor(int codigo)
{
    for (const Orgao &orgao : orgaosEmissores())
        if (orgao.codigo == codigo) return orgao.sigla;
    return "";
}

static QString comMascara(const QString &numero, QString mascara)
{
    if (numero.size() != mascara.count('#')) return numero;
    for (const QChar c : numero) mascara.replace(mascara.indexOf('#'), 1, c);
    return mascara;
}
QString Functions::FormataCPF(const QString &numero) { return comMascara(numero, "###.###.###-##"); }
QString Functions::FormataCNPJ(const QString &numero) { return comMascara(numero, "##.###.###/####-##"); }

QString Functions::NomeMes(int mes) { return clsRotinas::mes(mes); }

QString Functions::DiaSemana(const QDate &dia)
{
    static const QStringList dias = {"", "Segunda", "Terça", "Quarta", "Quinta", "Sexta", "Sábado", "Domingo"};
    return dias[dia.dayOfWeek()];
}

int Functions::CalculaIdade(const QDate &nascimento, const QDate &referencia)
{
    if (!nascimento.isValid() || !referencia.isValid()) return 0;
    const bool aniversario = std::pair(referencia.month(), referencia.day()) >= std::pair(nascimento.month(), nascimento.day());
    return referencia.year() - nascimento.year() - (aniversario ? 0 : 1);
}
