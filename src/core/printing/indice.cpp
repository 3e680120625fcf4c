#include "core/printing/indice.h"
#include "core/printing/redacao.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "platform/clsImpressora.h"
#include <QScopeGuard>

static void imprime(const QStringList &linhas, bool negrito)
{
    Impressora.negrito = negrito;
    for (const QString &linha : linhas) Impressora.imprime(linha);
}

static QStringList cabeca(const IndiceImpresso &indice, const QString &livro, int pagina)
{
    const bool primeira = pagina == 1;
    const IndiceImpresso::Cabeca &forma = primeira ? indice.primeira : indice.seguintes;
    const QString margem = brancos(indice.margem), regua = margem + QString(121, '-');
    return QStringList(forma.linhasAntes, " ") +
           QStringList{brancos(45) + "ÍNDICE DO LIVRO DE " + indice.titulo + brancos(forma.antesDoLivro) + "No." + livro,
                       " ",
                       margem + Config.NoCartorio + brancos(primeira ? 1 : 2) + Config.NoComplemento,
                       margem + "Emitido em " + Estacao::agora().toString("dd/MM/yyyy hh:mm") + brancos(forma.antesDaPagina) +
                           "Pag.: " + comZeros(pagina, 3),
                       regua,
                       margem + indice.colunas,
                       regua};
}

void imprimeIndice(const IndiceImpresso &indice, const QString &livro, const clsRegistros &termos)
{
    const auto letras = qScopeGuard([antes = Letra(Impressora)] { static_cast<Letra &>(Impressora) = antes; });
    Impressora.condensado = true;
    Impressora.encolhe = true;
    const QStringList rodape{" ", brancos(indice.margem) + QString(107, '-') + ">>> Vessora "};

    imprime(cabeca(indice, livro, 1), true);
    int impressos = 0;
    for (const auto &termo : termos) {
        imprime(indice.linhas(termo), false);
        ++impressos;
        if (impressos % indice.porPagina) continue;
        imprime(rodape, true);
        Impressora.novaPagina();
        imprime(cabeca(indice, livro, impressos / indice.porPagina + 1), true);
    }
    imprime(rodape, indice.ultimoRodapeEmNegrito);
    Impressora.encerra();
}
