#include "platform/mensagens.h"
#include "startup/instalacao.h"
#include <QCommandLineParser>
#include <QTextStream>

int Instalacao::semJanela(const QStringList &argumentos)
{
    QTextStream console(stdout);
    // Nobody is there to press a button.
    respondeSemTela = [&](const QString &texto) {
        console << texto << Qt::endl;
        return false;
    };

    QCommandLineParser opcoes;
    opcoes.addOption({"instala", ""});
    for (const char *opcao : {"unidade", "nome", "titular", "cidade", "cns"}) opcoes.addOption({opcao, "", opcao});
    opcoes.process(argumentos);

    const QChar unidade = (opcoes.value("unidade") + 'C').at(0).toUpper();
    const bool novo = opcoes.isSet("nome");
    const QString erro = novo ? criaCartorio(unidade, {opcoes.value("nome"), opcoes.value("titular"), opcoes.value("cidade"),
                                                       opcoes.value("cns"), qEnvironmentVariable("VESSORA_SENHA")})
                              : entraNoCartorio(unidade);
    if (erro.isEmpty()) {
        console << (novo ? avisoDosPrecos() : "Pronto.") << Qt::endl;
        return EXIT_SUCCESS;
    }
    console << erro << Qt::endl;
    console << "\nEntra no cartório de uma unidade:  vessora --instala --unidade=F\n"
               "Cria um cartório:  VESSORA_SENHA=... vessora --instala --unidade=F --nome=\"1º Ofício\" "
               "--titular=\"Ana Silva\" --cidade=Colatina --cns=123456\n";
    return EXIT_FAILURE;
}
