#include "death/classObi.h"
#include "core/printing/clsListagem.h"
#include "core/printing/formulario.h"
#include "core/printing/indice.h"
#include "core/printing/listagem.h"
#include "core/printing/redacao.h"
#include "core/sessao.h"
#include "death/obito.h"
#include "death/rptLivroOBZelbra.h"
#include "death/valoresObito.h"
#include "platform/clsBaseRc.h"
#include "platform/clsImpressora.h"

namespace {
struct rptIndiceOB : clsListagem {
    explicit rptIndiceOB(const QString &livro) : clsListagem("Índice do Livro de Óbito", {"lblCartorio", "lblLivro"})
    {
        (*this)["lblCartorio"].texto = Config.NoCartorio + ' ' + Config.NoComplemento;
        (*this)["lblLivro"].texto = "Índice do Livro de Óbito Nro." + livro;
        colunas({{"Nome da Pessoa", "no_pessoa", 5600},
                 {"Falecimento", "dt_falecimento", 1400},
                 {"Folha", "nu_folha", 1000},
                 {"Termo", "nu_registro", 1000},
                 {"", "situacao", 2000}});
    }
};

QStringList linhasDoIndice(const clsRegistros::Linha &termo)
{
    QStringList linhas{' ' + termo["no_pessoa"].left(80).leftJustified(84) + termo["dt_falecimento"].leftJustified(20) +
                       numeroComZeros(termo["nu_folha"], 3).leftJustified(10) + termo["nu_registro"]};
    if (!termo["situacao"].isEmpty()) linhas << "     " + termo["situacao"];
    return linhas;
}
} // namespace

void classObi::ChamaRelatIndice(const QString &livro, const QDate &inicio, const QDate &fim)
{
    if (!periodoCerto(inicio, fim)) return;
    const Condicao quais = noLivro(livroObitos(), livro, inicio, fim);
    const clsRegistros termos = clsBaseRc(Banco::OB).Executa(
        "SELECT no_pessoa, dt_falecimento, nu_folha, nu_registro, iif(CD_SITUACAO, '**Registro Cancelado', '') AS situacao "
        "FROM OBITO WHERE " +
            quais.sql + " ORDER BY no_pessoa COLLATE PT",
        quais.valores);
    if (!achouRegistros(termos)) return;
    if (Impressora.somenteTexto()) {
        const QString colunas = QString("NOME").leftJustified(84) + QString("FALECIMENTO").leftJustified(20) + "FOLHA     NUMERO";
        return imprimeIndice({"ÓBITO", colunas, linhasDoIndice}, livro, termos);
    }
    rptIndiceOB relatorio(livro.trimmed());
    relatorio.dados(termos);
    relatorio.mostraModal();
}

static bool mostra(const clsLivroObZelbra &pagina)
{
    if (!cabeOuConfirma(pagina.sobras())) return false;
    pagina.mostraModal();
    return true;
}

bool classObi::ChamaLivroObZelbra(const Obito &obito)
{
    const Valores v = valoresObito(obito);
    return obito.tipo() == Ob::Tipo::Obito ? mostra(rptLivroOBZelbra(v)) : mostra(rptLivroNATZelbra(v));
}

QString classObi::RetornaIdadeFalecido(int idade, Ob::TipoIdade tipo)
{
    if (idade <= 0) return "idade ignorada";
    const bool aproximada = tipo >= Ob::TipoIdade::CercaDeAnos;
    const int lugar = int(tipo) - (aproximada ? int(Ob::TipoIdade::CercaDeAnos) : 0);
    const QStringList unidades =
        idade > 1 ? QStringList{"anos", "dias", "horas", "meses", "minutos"} : QStringList{"ano", "dia", "hora", "mes", "minuto"};
    QString numero = QString::number(idade);
    const QString unidade = unidades.value(lugar);
    if (unidade.isEmpty()) return numero;
    return numero + ' ' + unidade + (aproximada ? " de vida aproximadamente" : " de idade");
}
