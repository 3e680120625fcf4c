#include "core/records/contadores.h"
#include "core/sessao.h"
#include "platform/clsBaseRc.h"

static ProximoLugar proximoLugar(const clsRegistros &contadores, const SerieLivros &serie)
{
    const auto valor = [&](const char *coluna) { return contadores.valor(QByteArray(coluna).append(serie.sufixo)); };
    return {.Registro = valor("nu_registro").toLongLong(),
            .Livro = valor("nu_livro").toInt(),
            .Folha = valor("nu_folha").toInt(),
            .FrenteVerso = valor("cd_frenteverso").toString().trimmed(),
            .Posicao = valor("cd_posicao").toInt(),
            .RegsFolha = valor("nu_registros_folha").toInt(),
            .Folhas = valor("nu_folhas_livro").toInt(),
            .soFrente = valor("modo_impre").toInt() != 0};
}

/// Leaves `proximo` behind the place that the act gets.
static void ocupaLugarLivre(const LivroRegistro &livro, const SerieLivros &serie, QVariantMap &ato, ProximoLugar &proximo)
{
    do {
        ato[livro.termo] = proximo.Registro;
        ato["nu_livro"] = proximo.livro(serie.letras);
        ato["nu_folha"] = proximo.folha();
        ato["cd_frenteverso"] = proximo.FrenteVerso;
        ato["cd_posicao"] = proximo.Posicao;
        proximo.avanca(Config.ReservaTermos == "S");
    } while (!jaCadastrado(livro, ato).isEmpty());
}

qint64 numeraRegistro(const LivroRegistro &livro, const SerieLivros &serie, QVariantMap &ato, Lugar lugar)
{
    clsBaseRc base(livro.banco);
    const clsRegistros contadores = base.Executa(QString("SELECT * FROM %1").arg(serie.contadores));
    if (contadores.RecordCount() == 0) {
        erroGravando(
            QString("Não existem dados na tabela %1!!\nNão consegui LER novos números de registro").arg(serie.contadores));
        return 0;
    }
    ProximoLugar proximo = proximoLugar(contadores, serie);
    if (lugar == Lugar::Proximo) ocupaLugarLivre(livro, serie, ato, proximo);
    ato["nu_matriculaCNJ"] = novaMatricula(livro, ato);

    qint64 id = std::max<qint64>(contadores.valor("CD_ID").toLongLong(), 1);
    const QString usado = QString("SELECT 1 FROM %1 WHERE %2 = ?").arg(livro.tabela(), livro.chave);
    while (base.Executa(usado, {id}).RecordCount()) ++id;

    const QString avanca = QString("UPDATE %1 SET CD_ID = ?, nu_registro%2 = ?, nu_livro%2 = ?, nu_folha%2 = ?, "
                                   "cd_frenteverso%2 = ?, cd_posicao%2 = ?")
                               .arg(serie.contadores, serie.sufixo);
    if (base.ExeCommand(avanca, {id + 1, proximo.Registro, proximo.Livro, proximo.Folha, proximo.FrenteVerso, proximo.Posicao}) ==
        1)
        return id;
    erroGravando("Erro atualizando tabela de Números !! ");
    return 0;
}
