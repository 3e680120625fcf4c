#include "fees_seals/listagem.h"
#include "core/Functions.h"
#include "core/rptPadrao.h"
#include "core/sessao.h"
#include "platform/clsBaseRc.h"
#include "platform/controles.h"

QString cartorioECidade()
{
    return QStringList{Config.NoCartorio.trimmed(), Config.NoComplemento.trimmed(), Config.NoCidade.trimmed(),
                       Config.NoEstado.trimmed()}
        .join(' ');
}

void mostraListagem(const QString &titulo, const QString &cabeca, const QStringList &linhas, const QString &parametros)
{
    clsBaseRc base(Banco::TMP);
    base.ExeCommand("DELETE FROM TEMPRELAT1");
    for (const QString &linha : linhas)
        if (!Functions::GravaTempRelat(linha, 0, base)) return;

    rptPadrao relatorio(titulo);
    relatorio["lblCartorio"].texto = cartorioECidade();
    relatorio["lblParametros"].texto = parametros;
    relatorio["lblCabeca"].texto = cabeca;
    relatorio.dados(base.Executa("SELECT * FROM TEMPRELAT1 ORDER BY ID"));
    relatorio.mostraModal();
}

QString cabecaDaListagem(const QList<std::pair<int, const char *>> &titulos)
{
    QString cabeca;
    for (const auto &[inicio, titulo] : titulos) cabeca = cabeca.leftJustified(inicio) + titulo;
    return cabeca;
}

QString emColuna(double valor, int largura) { return formataNumero(valor, 2, false).rightJustified(largura); }
