#include "core/printing/listagem.h"
#include "core/Functions.h"
#include "core/printing/rptPadrao.h"
#include "core/sessao.h"
#include "platform/controles.h"
#include "platform/mensagens.h"

bool periodoCerto(const QDate &inicio, const QDate &fim)
{
    if (inicio.isValid() && fim.isValid()) return Functions::ValidaPeriodo(inicio, fim);
    mensagem("Data inválida!", Icone::Critico);
    return false;
}

bool achouRegistros(const clsRegistros &linhas)
{
    if (linhas && !linhas.RecordCount()) mensagem("Nenhum registro encontrado!!", Icone::Critico);
    return linhas.RecordCount() > 0;
}

QString cartorioECidade()
{
    return QStringList{Config.NoCartorio.trimmed(), Config.NoComplemento.trimmed(), Config.NoCidade.trimmed(),
                       Config.NoEstado.trimmed()}
        .join(' ');
}

QString registroCivilDe()
{
    const QString distrito = Config.noDistrito.trimmed(), cidade = Config.NoCidade.trimmed();
    const QString lugar = distrito.isEmpty() || distrito == cidade ? cidade : distrito + ", " + cidade;
    return ("REGISTRO CIVIL DE " + lugar + " - " + Config.NoEstado.trimmed()).toUpper();
}

clsRegistros linhasDaListagem(const QStringList &linhas)
{
    clsRegistros registros = clsRegistros::novo({"LINHA"});
    for (const QString &linha : linhas) registros.acrescenta({QString(linha).replace('\'', '`')});
    return registros;
}

void mostraListagem(const QString &titulo, const QString &cabeca, const QStringList &linhas, const QString &parametros)
{
    rptPadrao relatorio(titulo);
    relatorio["lblCartorio"].texto = cartorioECidade();
    relatorio["lblParametros"].texto = parametros;
    relatorio["lblCabeca"].texto = cabeca;
    relatorio.dados(linhasDaListagem(linhas));
    relatorio.mostraModal();
}

QString cabecaDaListagem(const QList<std::pair<int, const char *>> &titulos)
{
    QString cabeca;
    for (const auto &[inicio, titulo] : titulos) cabeca = cabeca.leftJustified(inicio) + titulo;
    return cabeca;
}

QString emColuna(double valor, int largura) { return formataNumero(valor, 2, false).rightJustified(largura); }
