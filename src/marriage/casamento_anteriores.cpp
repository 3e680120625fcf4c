// What a marriage writes in the margin of the spouses' births and earlier marriages, where this office holds them.
#include "annotations/livros.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/sessao.h"
#include "marriage/casamento_linhas.h"
#include "marriage/classCas.h"
#include "platform/clsBaseRc.h"
#include "reference/cartorios.h"

using namespace Comunicacao;

const QList<Anterior> &anteriores()
{
    static const QList<Anterior> todos{
        {nascimentoDe(Pessoa::Noivo), "Confirma anotação no registro de Nascimento do Noivo?",
         "Optou por não gravar anot. Nasc. n. %1", "Reg. Nasc. n.%1 ñ encntrdo p/ antção!"},
        {casamentoDe(Pessoa::Noivo), "Confirma anotação no registro de Casamento do Noivo?",
         "Optou por não gravar anot. Cas. Noivo n. %1", "Cas. do Noivo n.%1 ñ encntrdo p/ anot!"},
        {nascimentoDe(Pessoa::Noiva), "Confirma anotação no registro de Nascimento da Noiva?",
         "Optou por não gravar anot. Nasc. Noiva n. %1", "Reg. Nasc. Noiva n.%1 ñ encntrdo p/ anot!"},
        {casamentoDe(Pessoa::Noiva), "Confirma anotação no registro de Casamento da Noiva?",
         "Optou por não gravar anot. Cas. Noiva n. %1", "Reg. Cas. Noiva n.%1 ñ encntrdo p/ anot!"},
    };
    return todos;
}

/// The key of a spouse's birth or earlier marriage in our books, or 0. A cancelled one is passed over: it may have been typed
/// anew in the same place.
static qint64 procuraAnterior(const Casamento &c, const Destino &anterior)
{
    const qint64 termo = Functions::Valor(c.texto(anterior.termo));
    if (termo <= 0) return 0; // processes that wait for their term are nobody's earlier marriage
    const QVariant livro = c[anterior.livro], folha = c[anterior.folha];
    if (anterior.nascimento) {
        const QString sql = "SELECT ID FROM NASCIMENTO WHERE cd_registro = ? AND no_pessoa = ? COLLATE PT "
                            "AND (?3 IS NULL OR date(dt_registro) = date(?3)) AND " +
                            Onde::emVigor + " ORDER BY ID";
        const QVariant dia = c[anterior.data];
        const clsRegistros achados = clsBaseRc(Banco::NA).Executa(sql, {termo, c.texto(anterior.nome), dia});
        const qint64 primeiro = achados.valor("ID").toLongLong();
        if (achados.RecordCount() > 1) { // the terms of old books begin anew, and namesakes are many
            const qint64 noLugar =
                registroEmVigorNoLugar(Averbacao::Destino::Nascimento, termo, livro.toString(), folha.toString()).id;
            for (const auto &achado : achados)
                if (achado.valor("ID").toLongLong() == noLugar) return noLugar;
        }
        if (primeiro) return primeiro;
        return nascimentoDeOutroNome(c.texto(anterior.nome), termo, livro, folha, dia.toDate());
    }
    const QString outros =
        "SELECT nu_sequencia AS ID FROM CASAMENTO WHERE nu_sequencia <> ?4 AND " + Onde::casamentoEmVigor + " AND";
    return procuraNoLugar(livroCasamentos(), outros, {termo, livro, folha, c.id}).valor("ID").toLongLong();
}

static AnotacoesDoAto::Registro registroAnterior(const Destino &anterior, qint64 id)
{
    return {anterior.nascimento ? Averbacao::Destino::Nascimento : Averbacao::Destino::Casamento, id};
}

/// The same of the office that the marriage names: 0 where that is not ours.
static qint64 nossoAnterior(const Casamento &c, const Destino &anterior)
{
    const bool nosso = eNossoCartorio(c[anterior.cartorio].toLongLong(), c[anterior.nacional].toLongLong());
    return nosso ? procuraAnterior(c, anterior) : 0;
}

/// A mistyped term leads to other people's marriage. Their names change with each wedding, their first names hardly. Where one
/// was corrected since (Luiz, Luís), the former spouse tells whose it is.
static bool deEstranhos(const Casamento &c, const Destino &anterior, qint64 id)
{
    if (anterior.nascimento || !id) return false; // a birth was found by its name
    const RegistroAverbado casal = registroAverbado(Averbacao::Destino::Casamento, id);
    if (casal.nome.isEmpty() && casal.nome2.isEmpty()) return false;
    const QVariantMap complemento = c.tabelas["CA_COMPLEMENTO"];
    QStringList nossos{c.texto("no_noivo"), c.texto("no_noiva")};
    for (const char *ex : {"no_ex_noiva", "no_ex_noivo"}) nossos << complemento[ex].toString();
    for (const QString &deles : {casal.nome, casal.nome2})
        for (const QString &nosso : nossos)
            if (prenomesIguais(deles, nosso)) return false;
    return true;
}

AnotacoesDoAto corrigeAnotacoes(const Casamento &antes, const Casamento &agora)
{
    QList<AnotacoesDoAto::Registro> abandonados;
    if (antes.termo() <= 0) return {};
    for (const Destino &a : destinos(Ato::Casamento)) {
        const auto difere = [&](const char *coluna) { return antes[coluna] != agora[coluna]; };
        if (!std::ranges::any_of(std::array{a.cartorio, a.nacional, a.termo, a.livro, a.folha, a.data}, difere)) continue;
        const qint64 era = procuraAnterior(antes, a);
        if (era && nossoAnterior(agora, a) != era) abandonados << registroAnterior(a, era);
    }
    return AnotacoesDoAto::corrige(textosDoCasamento(antes.tabelas), textosDoCasamento(agora.tabelas), abandonados);
}

void NovasAnotacoes::pergunta(const Casamento &c, const Anterior &anterior)
{
    const bool anota = ::pergunta(anterior.pergunta);
    const qint64 id = anota ? procuraAnterior(c, anterior) : 0;
    respostas << Resposta{&anterior, anota, deEstranhos(c, anterior, id) ? 0 : id};
}

NovasAnotacoes NovasAnotacoes::corrigido(const Casamento &antes, const Casamento &agora, const AnotacoesDoAto &anotacoes)
{
    NovasAnotacoes r;
    if (antes.termo() <= 0) return r; // the realization will ask
    for (const Anterior &a : anteriores()) {
        const auto doCasal = [&](const Casamento &c) {
            const qint64 id = nossoAnterior(c, a);
            return deEstranhos(c, a, id) ? 0 : id;
        };
        const qint64 id = doCasal(agora);
        const bool achadoSoAgora = id && id != doCasal(antes);
        if (achadoSoAgora && !anotacoes.anotou(textosDoCasamento(antes.tabelas), registroAnterior(a, id))) r.pergunta(agora, a);
    }
    return r;
}

bool NovasAnotacoes::grava(const Casamento &casamento) const
{
    const QStringList textos = textosDoCasamento(casamento.tabelas).textos;
    for (const auto &[anterior, anota, id] : respostas) {
        if (!id) {
            const QString movimento = anota ? anterior->naoAchado : anterior->recusado;
            classCas::GravaLog(casamento.termo(), movimento.arg(casamento.texto(anterior->termo)));
            continue;
        }
        const bool noiva = anterior->pessoa == Pessoa::Noiva;
        const auto [destino, chave] = registroAnterior(*anterior, id);
        using enum Averbacao::Quem;
        const Averbacao::Quem quem = anterior->nascimento ? Registrando : noiva ? Noiva : Noivo;
        if (!gravaAverbacao({destino, chave, quem, comunicacaoDeCasamento, textos[noiva]})) return false;
    }
    return true;
}

void NovasAnotacoes::avisa(const Casamento &casamento) const
{
    for (const auto &[anterior, anota, id] : respostas)
        if (anota && !id)
            mensagem(QString(anterior->nascimento ? "Nascimento não encontrado!\n%1 %2" : "Casamento não encontrado!!\n%1 %2")
                         .arg(casamento.texto(anterior->termo), casamento.texto(anterior->nome)));
}
