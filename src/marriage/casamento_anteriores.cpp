// What a marriage writes in the margin of the spouses' births and earlier marriages, where this office holds them.
#include "annotations/livros.h"
#include "core/Functions.h"
#include "core/sessao.h"
#include "marriage/casamento_linhas.h"
#include "platform/clsBaseRc.h"
#include "reference/cartorios.h"

using namespace Comunicacao;

bool eNosso(const clsRegistros &cartorio)
{
    const QString caixa = cartorio["cd_caixa_postal"];
    return !caixa.isEmpty() && caixa == CAIXAPOSTAL.trimmed();
}

qint64 procuraAnterior(const Casamento &c, const Destino &anterior)
{
    const qint64 termo = Functions::Valor(c.texto(anterior.termo));
    if (termo <= 0) return 0; // processes that wait for their term are nobody's earlier marriage
    const QVariant livro = c[anterior.livro], folha = c[anterior.folha];
    if (anterior.nascimento) {
        const QString sql = "SELECT ID FROM NASCIMENTO WHERE cd_registro = ? AND no_pessoa = ? COLLATE PT "
                            "AND (?3 IS NULL OR date(dt_registro) = date(?3)) AND " +
                            Onde::emVigor + " ORDER BY ID";
        const QVariant dia = c[anterior.data];
        const clsRegistros achado = clsBaseRc(Banco::NA).Executa(sql, {termo, c.texto(anterior.nome), dia});
        if (achado.RecordCount()) return achado.valor("ID").toLongLong();
        return nascimentoDeOutroNome(c.texto(anterior.nome), termo, livro, folha, dia.toDate());
    }
    const QString outros =
        "SELECT nu_sequencia AS ID FROM CASAMENTO WHERE nu_sequencia <> ?4 AND " + Onde::casamentoEmVigor + " AND";
    return procuraNoLugar(livroCasamentos(), outros, {termo, livro, folha, c.id}).valor("ID").toLongLong();
}

AnotacoesDoAto corrigeAnotacoes(const Casamento &antes, const Casamento &agora)
{
    QList<AnotacoesDoAto::Registro> abandonados;
    if (antes.termo() <= 0) return {};
    for (const Destino &a : destinos(Ato::Casamento)) {
        const auto difere = [&](const char *coluna) { return antes[coluna] != agora[coluna]; };
        if (!std::ranges::any_of(std::array{a.cartorio, a.termo, a.livro, a.folha, a.data}, difere)) continue;
        const qint64 era = procuraAnterior(antes, a);
        const bool aindaNosso = eNosso(cartorio(agora[a.cartorio].toLongLong()));
        if (era && !(aindaNosso && procuraAnterior(agora, a) == era))
            abandonados << AnotacoesDoAto::Registro{a.nascimento ? Averbacao::Destino::Nascimento : Averbacao::Destino::Casamento,
                                                    era};
    }
    return AnotacoesDoAto::corrige(textosDoCasamento(antes.tabelas), textosDoCasamento(agora.tabelas), abandonados);
}
