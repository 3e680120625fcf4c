#include "annotations/livros.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/extenso.h"
#include "core/records/auditoria.h"
#include "core/records/gemeos.h"
#include "core/records/ligacao.h"
#include "core/records/livros.h"
#include "core/records/sinais.h"
#include "platform/clsBaseRc.h"
#include "platform/textoPT.h"
#include "reference/cartorios.h"

const LivroAverbado &livroAverbado(Averbacao::Destino destino)
{
    static const QString umaPessoa = "no_pessoa AS nome, '' AS nome2, '' AS adotado, '' AS adotado2, %1 AS feminino";
    static const LivroAverbado livros[] = {
        {livroNascimentos(), "Nascimento", "A", umaPessoa.arg(Onde::igual("cd_sexo", SexoNoRegistro::Feminino)), "",
         &clsPermissao::NaCancela, [] { return Acesso.NaAlteraRegistros == "S"; }, "NASC.ESTORNADO", "AVBNAS",
         "Registro não encontrado!!"},
        {livroCasamentos(), "Casamento", "B",
         "no_noivo AS nome, no_noiva AS nome2, no_noivo_casado AS adotado, no_noiva_casada AS adotado2, 0 AS feminino",
         "LEFT JOIN CA_COMPLEMENTO USING (nu_sequencia)", &clsPermissao::CaCancela,
         [] { return Acesso.CaAlteraRegistros == "S"; }, "ESTORNO CASAM.", "AVBCA", "Casamento não encontrado!!"},
        {livroObitos(), "Óbito", "C", umaPessoa.arg(Onde::igual("cd_sexo", Ob::Sexo::Feminino)), "", &clsPermissao::ObCancela,
         [] { return Acesso.ObAlteraRegistro != "N"; }, "ESTORNO OBITO", "AVBOBI", "Registro não encontrado!!"}};
    return livros[int(destino) - int(Averbacao::Destino::Nascimento)];
}

static QString consulta(const LivroAverbado &livro) ///< its condition follows
{
    return QString("SELECT %1 AS chave, %2 AS termo, nu_livro, nu_folha, %3 FROM %4 %5 WHERE ")
        .arg(livro.registro.chave, livro.registro.termo, livro.nomes, livro.registro.tabela(), livro.junta);
}

static RegistroAverbado unico(const clsRegistros &r)
{
    if (r.RecordCount() != 1) return {};
    return {r.valor("chave").toLongLong(),
            r["termo"],
            r["nu_livro"],
            r["nu_folha"],
            r["nome"],
            r["nome2"],
            nomeDeCasado(r["adotado"], r["nome"]),
            nomeDeCasado(r["adotado2"], r["nome2"]),
            r.valor("feminino").toBool()};
}

RegistroAverbado registroAverbado(Averbacao::Destino destino, qint64 id)
{
    const LivroAverbado &livro = livroAverbado(destino);
    return unico(leituraExigida(livro.registro.banco, consulta(livro) + livro.registro.chave + " = ?", {id}));
}

/// Family papers name the book "12" that is "012 A" here. The letter is added only where nothing was found as typed.
static clsRegistros procuraTambemComLetra(const LivroAverbado &livro, const QString &sql, QVariantList valores)
{
    clsRegistros achados = procuraNoLugar(livro.registro, sql, valores);
    const QString digitado = valores[1].toString();
    bool soNumero = false;
    digitado.toInt(&soNumero);
    if (achados.RecordCount() || !soNumero) return achados;
    valores[1] = digitado + livro.letra;
    return procuraNoLugar(livro.registro, sql, valores);
}

static QString consultaEmVigor(const LivroAverbado &livro)
{
    return consulta(livro) + QString("coalesce(%1, 0) = %2 AND").arg(livro.registro.situacao).arg(registroEmVigor);
}

RegistroAverbado registroAverbado(Averbacao::Destino destino, const QString &termo, const QString &livro, const QString &folha)
{
    const LivroAverbado &l = livroAverbado(destino);
    const QVariantList lugar{Functions::Valor(termo), livro, folha};
    const clsRegistros emVigor = procuraNoLugar(l.registro, consultaEmVigor(l), lugar);
    return unico(emVigor.RecordCount() ? emVigor : procuraNoLugar(l.registro, consulta(l), lugar));
}

RegistroAverbado registroEmVigorNoLugar(Averbacao::Destino destino, qint64 termo, const QString &livro, const QString &folha)
{
    const LivroAverbado &l = livroAverbado(destino);
    return unico(procuraTambemComLetra(l, consultaEmVigor(l), {termo, livro, folha}));
}

static bool vazio(const QVariant &valor) { return valor.toString().trimmed().isEmpty(); }

/// How many words two names have in common, counted from the first name.
static qsizetype palavrasIguais(const QString &um, const QString &outro)
{
    const auto palavras = [](const QString &nome) { return semAcentos(nome).toUpper().split(' ', Qt::SkipEmptyParts); };
    const QStringList umas = palavras(um), outras = palavras(outro);
    return std::ranges::mismatch(umas, outras).in1 - umas.begin();
}

/// Most married women bear another surname than at their birth: the first name and one known day tell that it is hers. Twins may
/// share both (MARIA ANA, MARIA EVA): it is hers whose name begins more like this one.
static bool nasceuComOutroNome(qint64 nascimento, const QString &nome, const QDate &registro, const QString &nascida)
{
    const auto mesmoDia = [](const QDate &um, const QDate &outro) { return um.isValid() && um == outro; };
    const auto sabido = [](const QString &dia) { return leData(dataSabida(dia)); };
    const QVariantMap dela = leLinha("NASCIMENTO", nascimento);
    if (!mesmoDia(dela["dt_registro"].toDate(), registro) && !mesmoDia(sabido(dela["dt_nascimento"].toString()), sabido(nascida)))
        return false;
    const qsizetype iguais = palavrasIguais(dela["no_pessoa"].toString(), nome);
    const auto eDaGemea = [&](const QString &gemea) { return palavrasIguais(gemea, nome) >= iguais; };
    return iguais && std::ranges::none_of(nomesNaLista(nascimento), eDaGemea);
}

qint64 nascimentoDeOutroNome(const QString &nome, const QVariant &termo, const QVariant &livro, const QVariant &folha,
                             const QDate &registro)
{
    const qint64 numero = Functions::Valor(termo.toString());
    if (numero <= 0 || vazio(livro) || vazio(folha)) return 0;
    const QString sql = "SELECT ID FROM NASCIMENTO WHERE " + Onde::emVigor + " AND";
    QList<qint64> achados;
    for (const auto &n : procuraTambemComLetra(livroAverbado(Averbacao::Destino::Nascimento), sql, {numero, livro, folha})) {
        const qint64 id = n.valor("ID").toLongLong();
        if (nasceuComOutroNome(id, nome, registro, {})) achados << id;
    }
    return achados.size() == 1 ? achados.first() : 0;
}

bool eDaPessoa(const RegistroAverbado &achado, const Comunicacao::Destino &anterior, const QVariantMap &ato)
{
    const QString nome = ato[anterior.nome].toString();
    if (!achado.id || nome.trimmed().isEmpty()) return false;
    const auto mesmoNome = [&](const QString &outro) { // a birth in the name of JOSÉ may be that of the living son of JOSE
        return anterior.nascimento ? textoPT::igual(outro.toStdString(), nome.toStdString()) : nomesIguais(outro, nome);
    };
    for (const QString &outro : {achado.nome, achado.nome2, achado.adotado, achado.adotado2})
        if (mesmoNome(outro)) return true;
    if (!anterior.nascimento || vazio(ato[anterior.livro]) || vazio(ato[anterior.folha])) return false;
    const QString nascida = ato["dt_nascimento"].toString(); // a marriage has no such column
    return nasceuComOutroNome(achado.id, nome, ato[anterior.data].toDate(), nascida);
}

bool temCartorio(const Comunicacao::Destino &anterior, const QVariantMap &ato)
{
    return ato[anterior.cartorio].toLongLong() > 0 || ato[anterior.nacional].toLongLong() > 0;
}

/// Other offices number their births alike, and many people share a name.
static bool registradoEm(qint64 nascimento, const QDate &dia)
{
    const QDate registro = leLinha("NASCIMENTO", nascimento)["dt_registro"].toDate();
    return !dia.isValid() || !registro.isValid() || registro == dia;
}

void completaCartorio(const Comunicacao::Destino &anterior, QVariantMap &ato)
{
    const qint64 termo = Functions::Valor(ato[anterior.termo].toString()), nosso = cartorioProprio();
    if (termo <= 0 || nosso <= 0 || temCartorio(anterior, ato)) return;
    const auto livro = anterior.nascimento ? Averbacao::Destino::Nascimento : Averbacao::Destino::Casamento;
    const RegistroAverbado achado =
        registroEmVigorNoLugar(livro, termo, ato[anterior.livro].toString(), ato[anterior.folha].toString());
    if (!eDaPessoa(achado, anterior, ato)) return;
    if (!anterior.nascimento || registradoEm(achado.id, ato[anterior.data].toDate())) ato[anterior.cartorio] = nosso;
}

/// Inside a transaction on the book's database.
static Estorno poeEmVigor(Averbacao::Destino destino, qint64 id)
{
    const LivroAverbado &livro = livroAverbado(destino);
    const LivroRegistro &r = livro.registro;
    const char *numero = r.numeroNoLog ? r.numeroNoLog : r.termo;
    const clsRegistros mudado =
        clsBaseRc(r.banco).Executa(QString("UPDATE %1 SET %2 = ? WHERE %3 = ? AND %2 = ? RETURNING %4 AS numero")
                                       .arg(r.tabela(), r.situacao, r.chave, numero),
                                   {registroEmVigor, id, registroCancelado});
    if (!mudado) return Estorno::Falhou;
    if (!mudado.RecordCount()) return Estorno::NaoCancelado;
    if (destino == Averbacao::Destino::Nascimento) voltaAosGemeos(id);
    auditaMovimento(r.banco, mudado.valor("numero").toLongLong(), livro.estornado);
    return Estorno::Feito;
}

Estorno estornaCancelamento(Averbacao::Destino destino, qint64 id)
{
    const LivroRegistro &livro = livroAverbado(destino).registro;
    const auto ocupado = [&] {
        const QVariantMap ato = leLinha(livro.tabela(), id, livro.chave);
        return ato[livro.termo].toLongLong() > 0 ? jaCadastrado(livro, ato, id) : QString();
    };
    Estorno estorno = Estorno::Falhou;
    const bool gravou = gravaNoLugar({livro.banco}, ocupado, [&] {
        estorno = poeEmVigor(destino, id);
        return estorno == Estorno::Feito;
    });
    return estorno == Estorno::Feito && !gravou ? Estorno::Falhou : estorno;
}
