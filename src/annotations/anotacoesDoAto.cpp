#include "annotations/anotacoesDoAto.h"
#include "annotations/livros.h"
#include "core/Functions.h"
#include "core/extenso.h"
#include "core/printing/redacao.h"
#include "core/records/auditoria.h"
#include "core/records/destinos.h"
#include "core/records/diasDoCasamento.h"
#include "core/records/ligacao.h"
#include "core/records/sinais.h"
#include "platform/clsBaseRc.h"
#include "platform/ctlData.h"
#include "platform/mensagens.h"
#include "platform/textoPT.h"

using Functions::LimpaTextoSql;

static QString texto(const QVariantMap &linha, const char *coluna) { return linha[coluna].toString().trimmed(); }

TextosDoAto textosDoObito(const QVariantMap &ob)
{
    const QString fim = QString(", conforme termo %1, fls.%2 do livro %3, neste Cartório.")
                            .arg(texto(ob, "nu_registro"), texto(ob, "nu_folha"), texto(ob, "nu_livro"));
    return {Banco::OB,
            ob["ID"].toLongLong(),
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
            ato["nu_sequencia"].toLongLong(),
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

static Averbacao::Destino livroDo(const TextosDoAto &ato)
{
    return ato.banco == Banco::CA ? Averbacao::Destino::Casamento : Averbacao::Destino::Obito;
}

static QList<Comunicacao::Destino> anteriores(const TextosDoAto &ato)
{
    return Comunicacao::destinos(ato.banco == Banco::CA ? Comunicacao::Ato::Casamento : Comunicacao::Ato::Obito);
}

static QString primeiraPessoa(const QString &texto) { return texto.section(',', 0, 0); }

/// The other acts in force in its book that meet the condition, which has one value.
static QList<TextosDoAto> outrosEmVigor(const TextosDoAto &ato, const QString &condicao, const QVariant &valor)
{
    const LivroRegistro &livro = livroAverbado(livroDo(ato)).registro;
    const QString sql = QString("SELECT %1 AS chave FROM %2 WHERE %1 <> ? AND coalesce(%3, 0) = %4 AND %5 ORDER BY %1")
                            .arg(livro.chave, livro.tabela(), livro.situacao)
                            .arg(registroEmVigor)
                            .arg(condicao);
    QList<TextosDoAto> outros;
    if (ato.termo <= 0) return outros;
    for (const auto &r : leituraExigida(livro.banco, sql, {ato.id, valor}))
        outros << textosDe(livroDo(ato), r.valor("chave").toLongLong());
    return outros;
}

/// Those whose notes end alike: one was typed twice, or two terms are being exchanged.
static QList<TextosDoAto> outrosNoLugar(const TextosDoAto &ato)
{
    const LivroRegistro &livro = livroAverbado(livroDo(ato)).registro;
    QList<TextosDoAto> outros = outrosEmVigor(ato, livro.termo + QString(" = ?"), ato.termo);
    outros.removeIf([&](const TextosDoAto &outro) { return !textoPT::igual(outro.fim.toStdString(), ato.fim.toStdString()); });
    return outros;
}

/// Whether they tell of the same people: one was typed twice.
static bool saoDuplos(const TextosDoAto &ato, const TextosDoAto &outro)
{
    return std::ranges::equal(ato.textos, outro.textos, [](const QString &a, const QString &b) {
        const std::string nome = primeiraPessoa(a).toStdString(), outroNome = primeiraPessoa(b).toStdString();
        return textoPT::comeca(nome, outroNome) && textoPT::comeca(outroNome, nome);
    });
}

/// How much of one of the act's texts the note holds, from its beginning on: clerks add words before it and reword its end.
static qsizetype quantoDiz(const QString &nota, const TextosDoAto &ato)
{
    qsizetype mais = 0;
    for (const QString &texto : ato.textos) {
        const QString feito = LimpaTextoSql(texto);
        while (mais < feito.size() && nota.contains(QStringView(feito).first(mais + 1))) ++mais;
    }
    return mais;
}

/// Whether the act names that record's term as that of an earlier record.
static bool refere(const TextosDoAto &ato, const AnotacoesDoAto::Registro &registro)
{
    const auto linha = [](Averbacao::Destino destino, qint64 id) {
        const LivroRegistro &livro = livroAverbado(destino).registro;
        return leLinha(livro.tabela(), id, livro.chave);
    };
    const auto &[destino, id] = registro;
    const qint64 termo = linha(destino, id)[livroAverbado(destino).registro.termo].toLongLong();
    const QVariantMap doAto = linha(livroDo(ato), ato.id);
    return termo > 0 && std::ranges::any_of(anteriores(ato), [&](const Comunicacao::Destino &anterior) {
               return anterior.nascimento == (destino == Averbacao::Destino::Nascimento) &&
                      Functions::Valor(doAto[anterior.termo].toString()) == termo;
           });
}

/// The double in force that has moved to another place and left its only note on the record behind, if there is one.
static std::optional<TextosDoAto> duploSemNota(const TextosDoAto &ato, const AnotacoesDoAto::Registro &registro)
{
    const LivroRegistro &livro = livroAverbado(livroDo(ato)).registro;
    const QString mesmoNome =
        QString("%1 IN nome_igual('%2', '%3', ?)").arg(livro.chave, livro.tabela(), anteriores(ato).first().nome);
    for (const TextosDoAto &outro : outrosEmVigor(ato, mesmoNome, primeiraPessoa(ato.textos.first())))
        if (saoDuplos(ato, outro) && refere(outro, registro) && !AnotacoesDoAto().anotou(outro, registro)) return outro;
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

/// How much two texts have in common at their ends: clerks reword the one or the other.
static qsizetype emComum(const QString &a, const QString &b)
{
    const auto inicio = std::ranges::mismatch(a, b).in1 - a.begin();
    const auto fim = std::mismatch(a.rbegin(), a.rend(), b.rbegin(), b.rend()).first - a.rbegin();
    return inicio + fim;
}

/// Takes out the notes of another act in the same place: those that fit it better, and where it has none yet one that fits it as
/// well. A double keeps one however it fits: else somebody's birth would no longer tell that he is dead.
void AnotacoesDoAto::deixa(QList<Nota> &notas, const TextosDoAto &ato, const TextosDoAto &outro)
{
    const bool duplo = saoDuplos(ato, outro);
    const auto vantagem = [&](const Nota &nota) { return quantoDiz(nota.texto, outro) - quantoDiz(nota.texto, ato); };
    QList<Nota> primeiroAsDele = notas;
    std::ranges::stable_sort(primeiroAsDele, std::greater(),
                             [&](const Nota &nota) { return std::pair(vantagem(nota), refere(outro, nota.registro)); });
    QList<Nota> dele;
    for (const Nota &nota : primeiroAsDele) {
        // An act notes one birth and one marriage of each of its people. Two who marry again share the marriage.
        const auto noLivro = [&](const Nota &outra) { return outra.registro.first == nota.registro.first; };
        const auto igual = [&](const Nota &outra) { return outra.registro == nota.registro && outra.qual == nota.qual; };
        const bool falta = std::ranges::count_if(dele, noLivro) < outro.textos.size() && std::ranges::none_of(dele, igual);
        const auto quanto = vantagem(nota);
        if (quanto <= 0 && !(falta && (quanto == 0 || duplo))) continue;
        dele << nota;
        notas.removeIf([&](const Nota &outra) { return outra.id == nota.id; });
    }
}

QList<AnotacoesDoAto::Nota> AnotacoesDoAto::procura(const TextosDoAto &ato, const QList<TextosDoAto> &outros)
{
    QList<Nota> notas;
    if (ato.termo <= 0) return notas;
    for (const auto &r : leituraExigida(
             Banco::FI, "SELECT ID, CD_DESTINO, id_destino, TEXTO_AVB FROM AV_CADASTRO WHERE " + nomeiaOAto + " ORDER BY ID",
             {LimpaTextoSql(ato.fim)})) {
        const QString texto = r["TEXTO_AVB"];
        const auto semelhanca = [&](const QString &feito) {
            return texto.contains(LimpaTextoSql(feito)) ? feito.size() : emComum(feito, texto);
        };
        const auto maisParecido = std::ranges::max_element(ato.textos, {}, semelhanca);
        notas << Nota{r.valor("ID").toLongLong(),
                      {Averbacao::Destino(r.valor("CD_DESTINO").toInt()), r.valor("id_destino").toLongLong()},
                      texto,
                      maisParecido - ato.textos.begin(),
                      texto == LimpaTextoSql(*maisParecido)};
    }
    for (const TextosDoAto &outro : outros) deixa(notas, ato, outro);
    return notas;
}

bool AnotacoesDoAto::anotou(const TextosDoAto &ato, const Registro &registro) const
{
    if (ato.termo <= 0) return false;
    const auto &[destino, id] = registro;
    const clsRegistros notas = leituraExigida(
        Banco::FI, "SELECT ID, TEXTO_AVB FROM AV_CADASTRO WHERE id_destino = ?2 AND CD_DESTINO = ?3 AND " + nomeiaOAto,
        {LimpaTextoSql(ato.fim), id, int(destino)});
    const QList<TextosDoAto> outros = notas.RecordCount() ? outrosNoLugar(ato) : QList<TextosDoAto>();
    for (const auto &nota : notas) {
        const QString texto = nota["TEXTO_AVB"];
        const auto exclui = [&](const Mudanca &m) { return m.texto.isEmpty() && m.id == nota.valor("ID").toLongLong(); };
        const auto fezOutro = [&](const TextosDoAto &outro) { return quantoDiz(texto, outro) > quantoDiz(texto, ato); };
        if (std::ranges::none_of(mudancas, exclui) && std::ranges::none_of(outros, fezOutro)) return true;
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

/// The note with its act's new text. While it holds the old one whole, what the clerk has added stays.
static QString refeita(const QString &nota, const QString &era, const QString &fica)
{
    const QString feita = LimpaTextoSql(era), nova = LimpaTextoSql(fica);
    return nota.contains(feita) ? QString(nota).replace(feita, nova) : nova;
}

AnotacoesDoAto AnotacoesDoAto::desfaz(Averbacao::Destino ato, qint64 id)
{
    const TextosDoAto textos = textosDe(ato, id);
    AnotacoesDoAto r;
    r.banco = textos.banco;
    r.termo = textos.termo;
    for (const Nota &nota : procura(textos, outrosNoLugar(textos)))
        if (const auto duplo = duploSemNota(textos, nota.registro))
            r.corrige(nota, refeita(nota.texto, textos.textos[nota.qual], duplo->textos[nota.qual]));
        else
            r.exclui(nota);
    return r;
}

AnotacoesDoAto AnotacoesDoAto::corrige(const TextosDoAto &antes, const TextosDoAto &agora, const QList<Registro> &abandonados)
{
    AnotacoesDoAto r;
    r.banco = agora.banco;
    r.termo = agora.termo;
    if (antes.textos == agora.textos && abandonados.isEmpty()) return r; // the search reads all annotations
    QList<TextosDoAto> outros = outrosNoLugar(antes);
    QList<Nota> notas = procura(antes, outros);
    const bool soCorrigido = abandonados.isEmpty() && antes.fim == agora.fim && saoDuplos(antes, agora);
    if (notas.isEmpty() && soCorrigido) { // the one note of two doubles follows whichever is put right
        outros.removeIf([&](const TextosDoAto &outro) { return saoDuplos(antes, outro); });
        notas = procura(antes, outros);
    }
    for (const Nota &nota : notas) {
        if (abandonados.contains(nota.registro) && r.exclui(nota)) continue;
        const QString &era = antes.textos[nota.qual], &fica = agora.textos[nota.qual], texto = refeita(nota.texto, era, fica);
        if (era != fica && nota.texto != texto) r.corrige(nota, texto);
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
