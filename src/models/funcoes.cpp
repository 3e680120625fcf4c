#include "models/funcoes.h"
#include "platform/ctlData.h"

const QList<FuncaoModelo> &funcoesModelo()
{
    static const QList<FuncaoModelo> todas = funcoesCartorio() + funcoesLivros() + funcoesNascimento() + funcoesCasamento() +
                                             funcoesObito() + funcoesTaxas() + funcoesFrases();
    return todas;
}

const RegistroModelo &registroAberto(const RegistroModelo &registro)
{
    if (!registro.aberto()) throw ErroModelo{};
    return registro;
}

QString data(const QVariant &dia) { return textoData(dia.toDate()); }

bool difere(const QString &dele, const QString &dela) { return !dele.isEmpty() && !dela.isEmpty() && dele != dela; }

QString casal(const QString &ele, bool falecido, const QString &ela, bool falecida)
{
    QStringList nomes;
    if (!ele.isEmpty()) nomes << ele + (falecido ? " (falecido)" : "");
    if (!ela.isEmpty()) nomes << ela + (falecida ? " (falecida)" : "");
    return nomes.join(" e ");
}
