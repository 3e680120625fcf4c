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

/// Family papers name the book "12" that is "012 A" here. Its letter is added only where nothing stands in the place as typed.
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

static clsRegistros emVigorNoLugar(const LivroAverbado &livro, const QVariantList &lugar)
{
    const QString emVigor = QString("coalesce(%1, 0) = %2 AND").arg(livro.registro.situacao).arg(registroEmVigor);
    return procuraTambemComLetra(livro, consulta(livro) + emVigor, lugar);
}

RegistroAverbado registroAverbado(Averbacao::Destino destino, const QString &termo, const QString &livro, const QString &folha)
{
    const LivroAverbado &l = livroAverbado(destino);
    const QVariantList lugar{Functions::Valor(termo), livro, folha};
    const clsRegistros emVigor = emVigorNoLugar(l, lugar);
    return unico(emVigor.RecordCount() ? emVigor : procuraNoLugar(l.registro, consulta(l), lugar));
}

RegistroAverbado registroEmVigorNoLugar(Averbacao::Destino destino, qint64 termo, const QString &livro, const QString &folha)
{
    return unico(emVigorNoLugar(livroAverbado(destino), {termo, livro, folha}));
}

static bool vazio(const QVariant &valor) { return valor.toString().trimmed().isEmpty(); }

qint64 nascimentoDeOutroNome(const QString &nome, const QVariant &termo, const QVariant &livro, const QVariant &folha,
                             const QDate &registro)
{
    const qint64 numero = Functions::Valor(termo.toString());
    if (numero <= 0 || vazio(livro) || vazio(folha) || vazio(nome) || !registro.isValid()) return 0;
    const QString sql = "SELECT ID, no_pessoa FROM NASCIMENTO WHERE date(dt_registro) = ?4 AND " + Onde::emVigor + " AND";
    QList<qint64> achados;
    const LivroAverbado &nascimentos = livroAverbado(Averbacao::Destino::Nascimento);
    for (const auto &n : procuraTambemComLetra(nascimentos, sql, {numero, livro, folha, registro}))
        if (prenomesIguais(n["no_pessoa"], nome)) achados << n.valor("ID").toLongLong();
    return achados.size() == 1 ? achados.first() : 0;
}

/// Twins may share the first name, too: MARIA ANA, MARIA EVA.
static bool eDaGemea(qint64 nascimento, const QString &nome)
{
    return std::ranges::any_of(nomesNaLista(nascimento), [&](const QString &gemea) {
        return !vazio(gemea) && textoPT::comeca(nome.toStdString(), gemea.toStdString());
    });
}

/// Most married women bear another surname than at their birth. Two days that nobody knows are no sign of one person.
static bool nasceuComOutroNome(qint64 nascimento, const Comunicacao::Destino &anterior, const QVariantMap &ato)
{
    const auto mesmoDia = [](const QDate &um, const QDate &outro) { return um.isValid() && um == outro; };
    const auto sabido = [](const QVariant &dia) { return leData(dataSabida(dia.toString())); };
    const QVariantMap dela = leLinha("NASCIMENTO", nascimento);
    const QString nome = ato[anterior.nome].toString();
    const bool deUmDia = mesmoDia(dela["dt_registro"].toDate(), ato[anterior.data].toDate()) ||
                         mesmoDia(sabido(dela["dt_nascimento"]), sabido(ato["dt_nascimento"])); // a marriage has no such column
    return deUmDia && prenomesIguais(dela["no_pessoa"].toString(), nome) && !eDaGemea(nascimento, nome);
}

bool eDaPessoa(const RegistroAverbado &achado, const Comunicacao::Destino &anterior, const QVariantMap &ato)
{
    const QString nome = ato[anterior.nome].toString();
    if (!achado.id || nome.trimmed().isEmpty()) return false;
    for (const QString &outro : {achado.nome, achado.nome2, achado.adotado, achado.adotado2})
        if (textoPT::igual(outro.toStdString(), nome.toStdString())) return true;
    const bool temLugar = !vazio(ato[anterior.livro]) && !vazio(ato[anterior.folha]);
    return anterior.nascimento && temLugar && nasceuComOutroNome(achado.id, anterior, ato);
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
