#include "core/records/sinais.h"
#include "core/clsRotinas.h"
#include <QMap>

QString palavraSemDeclaracao(const QString &guardado) { return semAcentos(guardado).toUpper().simplified(); }

QString motivoSemDeclaracao(const QString &guardado)
{
    static const QMap<QString, QString> motivos{{"SENTENCA JUDICIAL", "sentença judicial"},
                                                {"TESTEMUNHAS", "testemunhas"},
                                                {"TESTEMUNHAS QUALIFICADAS", "testemunhas qualificadas"},
                                                {"ADOCAO COM SEGUNDO REGISTRO", "adoção com segundo registro"},
                                                {"RANI OU REQUERIMENTO FUNAI", "RANI ou requerimento FUNAI"},
                                                {"REGISTRO ADMINISTRATIVO DA FUNAI", "registro administrativo da FUNAI"}};
    return motivos.value(palavraSemDeclaracao(guardado));
}

bool falaDeAdocao(const QString &texto)
{
    const QString letras = semAcentos(texto).toUpper();
    return letras.contains("ADOCAO") || letras.contains("ADOTAD");
}

QString semDeclaracaoNaCertidao(const QString &guardado)
{
    if (falaDeAdocao(guardado)) return "não há"; // also in the clerk's own words
    const QString motivo = motivoSemDeclaracao(guardado);
    return motivo.isEmpty() ? QString() : "não há (" + motivo + ')';
}
