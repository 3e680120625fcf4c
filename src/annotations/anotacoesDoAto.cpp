#include "annotations/anotacoesDoAto.h"
#include "annotations/livros.h"
#include "core/Functions.h"
#include "core/extenso.h"
#include "core/printing/redacao.h"
#include "core/records/auditoria.h"
#include "core/records/diasDoCasamento.h"
#include "core/records/ligacao.h"
#include "core/records/sinais.h"
#include "platform/clsBaseRc.h"
#include "platform/ctlData.h"
#include "platform/mensagens.h"

using Functions::LimpaTextoSql;

static QString texto(const QVariantMap &linha, const char *coluna) { return linha[coluna].toString().trimmed(); }

TextosDoAto textosDoObito(const QVariantMap &ob)
{
    const QString fim = QString(", conforme termo %1, fls.%2 do livro %3, neste Cartório.")
                            .arg(texto(ob, "nu_registro"), texto(ob, "nu_folha"), texto(ob, "nu_livro"));
    return {Banco::OB,
            ob["nu_registro"].toLongLong(),
            fim,
            {texto(ob, "no_pessoa") + ", faleceu " + noDia(texto(ob, "dt_falecimento")) + fim}};
}

TextosDoAto textosDoCasamento(const TabelasRegistro &tabelas)
{
    const QVariantMap ato = tabelas["CASAMENTO"];
    const QString dia = textoData(diasDoCasamento(ato).dia()), noivo = texto(ato, "no_noivo"), noiva = texto(ato, "no_noiva");
    const QString noivoCasado = nomeAtual(texto(tabelas["CA_COMPLEMENTO"], "no_noivo_casado"), noivo),
                  noivaCasada = nomeAtual(texto(ato, "no_noiva_casada"), noiva);
    const QString fim = QString(", conforme consta no Livro: %1, Folha: %2 sob o Nro: %3, deste cartório.")
                            .arg(texto(ato, "nu_livro"), texto(ato, "nu_folha"), numeroComZeros(texto(ato, "nu_registro"), 6));
    const QString casou = "%1, deste assento casou-se no dia %2  passando a assinar : %3 com %4 passando a assinar : %5 ";
    return {Banco::CA,
            ato["nu_registro"].toLongLong(),
            fim,
            {casou.arg(noivo, dia, noivoCasado, noiva, noivaCasada) + fim,
             casou.arg(noiva, dia, noivaCasada, noivo, noivoCasado) + fim}};
}

static TextosDoAto textosDe(Averbacao::Destino ato, qint64 id)
{
    const LivroRegistro &livro = livroAverbado(ato).registro;
    const auto linha = [&](const char *tabela) { return leLinha(tabela, id, livro.chave); };
    switch (ato) {
    case Averbacao::Destino::Casamento:
        return textosDoCasamento({{"CASAMENTO", linha("CASAMENTO")}, {"CA_COMPLEMENTO", linha("CA_COMPLEMENTO")}});
    case Averbacao::Destino::Obito: return textosDoObito(linha("OBITO"));
    case Averbacao::Destino::Nascimento: break; // it notes nothing on others
    }
    return {};
}

struct AnotacoesDoAto::Nota {
    qint64 id;
    Registro registro;
    QString texto;
    qsizetype qual; ///< which of the act's texts it is, or was before the clerk reworded it
    bool comoFeita; ///< still as the program worded it
};

static const QString nomeiaOAto = "TEXTO_AVB LIKE '%' || ?1 || '%'"; // clerks add "Certifico que" or "Dou fé."

static qsizetype inicioComum(const QString &a, const QString &b) { return std::ranges::mismatch(a, b).in1 - a.begin(); }

QList<AnotacoesDoAto::Nota> AnotacoesDoAto::procura(const TextosDoAto &ato)
{
    QList<Nota> notas;
    if (ato.termo <= 0) return notas;
    for (const auto &r : leituraExigida(
             Banco::FI, "SELECT ID, CD_DESTINO, id_destino, TEXTO_AVB FROM AV_CADASTRO WHERE " + nomeiaOAto + " ORDER BY ID",
             {LimpaTextoSql(ato.fim)})) {
        const QString texto = r["TEXTO_AVB"];
        const auto semelhanca = [&](const QString &feito) {
            return texto.contains(LimpaTextoSql(feito)) ? feito.size() : inicioComum(feito, texto);
        };
        const auto maisParecido = std::ranges::max_element(ato.textos, {}, semelhanca);
        notas << Nota{r.valor("ID").toLongLong(),
                      {Averbacao::Destino(r.valor("CD_DESTINO").toInt()), r.valor("id_destino").toLongLong()},
                      texto,
                      maisParecido - ato.textos.begin(),
                      texto == LimpaTextoSql(*maisParecido)};
    }
    return notas;
}

bool AnotacoesDoAto::anotou(const TextosDoAto &ato, const Registro &registro) const
{
    if (ato.termo <= 0) return false;
    const auto &[destino, id] = registro;
    const clsRegistros notas =
        leituraExigida(Banco::FI, "SELECT ID FROM AV_CADASTRO WHERE id_destino = ?2 AND CD_DESTINO = ?3 AND " + nomeiaOAto,
                       {LimpaTextoSql(ato.fim), id, int(destino)});
    for (const auto &nota : notas) {
        const auto exclui = [&](const Mudanca &m) { return m.texto.isEmpty() && m.id == nota.valor("ID").toLongLong(); };
        if (std::ranges::none_of(mudancas, exclui)) return true;
    }
    return false;
}

namespace {
/// The annotated record, as the questions and the log name it.
struct Anotado {
    QString deQuem, numero;
};
} // namespace

static std::optional<Anotado> anotado(const AnotacoesDoAto::Registro &registro)
{
    const auto &[destino, id] = registro;
    const RegistroAverbado r = registroAverbado(destino, id);
    if (!r.id) return {}; // deleted meanwhile
    const QString tipo = livroAverbado(destino).tipo;
    return Anotado{tipo + " de " + r.nome + (r.nome2.isEmpty() ? "" : " e " + r.nome2), tipo + " n. " + r.termo};
}

bool AnotacoesDoAto::exclui(const Nota &nota)
{
    const auto registro = anotado(nota.registro);
    const QString comMais = nota.comoFeita ? "" : "\n\nComo está:\n" + nota.texto; // a later note may stand behind it
    if (!registro ||
        !pergunta("Exclui a anotação deste ato no registro de " + registro->deQuem + "? O estorno não a traz de volta." + comMais,
                  nota.comoFeita ? Padrao::Sim : Padrao::Nao))
        return false;
    mudancas << Mudanca{nota.id, {}, "Excluiu anot. " + registro->numero};
    return true;
}

void AnotacoesDoAto::corrige(const Nota &nota, const QString &texto)
{
    const auto registro = anotado(nota.registro);
    if (registro && pergunta("Corrige também a anotação no registro de " + registro->deQuem + "?\n\nComo está:\n" + nota.texto +
                                 "\n\nComo fica:\n" + texto,
                             nota.comoFeita ? Padrao::Sim : Padrao::Nao))
        mudancas << Mudanca{nota.id, texto, "Corrigiu anot. " + registro->numero};
}

AnotacoesDoAto AnotacoesDoAto::desfaz(Averbacao::Destino ato, qint64 id)
{
    const TextosDoAto textos = textosDe(ato, id);
    AnotacoesDoAto r;
    r.banco = textos.banco;
    r.termo = textos.termo;
    for (const Nota &nota : procura(textos)) r.exclui(nota);
    return r;
}

AnotacoesDoAto AnotacoesDoAto::corrige(const TextosDoAto &antes, const TextosDoAto &agora, const QList<Registro> &abandonados)
{
    AnotacoesDoAto r;
    r.banco = agora.banco;
    r.termo = agora.termo;
    if (antes.textos == agora.textos && abandonados.isEmpty()) return r; // the search reads all annotations
    for (const Nota &nota : procura(antes)) {
        if (abandonados.contains(nota.registro) && r.exclui(nota)) continue;
        const QString feita = LimpaTextoSql(antes.textos[nota.qual]), nova = LimpaTextoSql(agora.textos[nota.qual]);
        const bool inteira = nota.texto.contains(feita); // then what the clerk has added stays
        const QString texto = inteira ? QString(nota.texto).replace(feita, nova) : nova;
        if (feita != nova && nota.texto != texto) r.corrige(nota, texto);
    }
    return r;
}

void AnotacoesDoAto::grava() const
{
    clsBaseRc base(Banco::FI);
    for (const auto &[id, texto, movimento] : mudancas) {
        if (texto.isEmpty())
            base.ExeCommand("DELETE FROM AV_CADASTRO WHERE ID = ?", {id});
        else
            base.ExeCommand("UPDATE AV_CADASTRO SET TEXTO_AVB = ? WHERE ID = ?", {texto, id});
        auditaMovimento(banco, termo, movimento);
    }
}
