#include "core/clsRotinas.h"
#include "core/records/diasDoCasamento.h"
#include "core/records/registro.h"
#include "core/sessao.h"
#include "exports/statistics/AtoIbge.h"
#include "platform/ctlData.h"
#include <set>

using namespace Ibge;

Banco Ibge::bancoDe(Tipo tipo) { return std::array{Banco::NA, Banco::CA, Banco::OB, Banco::OB}[tipo]; }

static QString prefixo(Leiaute leiaute) { return pasta + (leiaute == Leiaute::De2015 ? "CARTINF" : "CARTIN"); }
QString Ibge::arquivoDosAtos(Leiaute leiaute, Tipo tipo) { return prefixo(leiaute) + emDigitos(tipo + 1, 2) + ".TXT"; }
QString Ibge::arquivoDoResumo(Leiaute leiaute) { return prefixo(leiaute) + "10.TXT"; }

static QString noTrimestre(const char *coluna) { return QString("%1 >= ?1 AND %1 < ?2").arg(coluna); }

/// Religious marriages count by the later of their two days, that of the registration. Each part keeps to the index of one day.
static QString religiososNoTrimestre()
{
    const QString religioso = " AND " + Onde::casamento(TipoCasamento::Religioso);
    return noTrimestre("dt_inscr_religioso") + " AND coalesce(dt_casamento, '') < ?2" + religioso + " OR " +
           noTrimestre("dt_casamento") + " AND coalesce(dt_inscr_religioso, '') < ?2" + religioso;
}

/// A marriage that was habilitated elsewhere counts as civil or religious by the book that it stands in.
static QString casamentosDe(Selecao selecao)
{
    QString casados = noTrimestre("dt_casamento");
    const QString religiosos = religiososNoTrimestre();
    const QString civil = Onde::casamento(TipoCasamento::Civil), conversao = Onde::casamento(TipoCasamento::Conversao);
    const QString deFora = Onde::casamento(TipoCasamento::HabilitacaoDeFora);
    switch (selecao) {
    case Selecao::Todos: return casados;
    case Selecao::Civis: return casados + " AND (" + civil + " OR " + deFora + " AND nu_livro NOT LIKE '%AUX%')";
    case Selecao::Religiosos:
        return religiosos + " OR " + casados + " AND (" + conversao + " OR " + deFora + " AND nu_livro LIKE '%AUX%')";
    case Selecao::Lista: return religiosos + " OR " + casados + " AND (" + civil + " OR " + conversao + ')';
    case Selecao::Termos: break;
    }
    return religiosos + " OR " + casados + " AND (" + Onde::casamento(TipoCasamento::Religioso) + ") IS NOT TRUE";
}

static QString consulta(Tipo tipo, Selecao selecao)
{
    if (tipo == Nascimentos)
        return R"(
            SELECT ID AS chave, cd_registro AS termo, cd_situacao AS situacao, no_pessoa AS nome, dt_registro AS dia,
                nu_livro, nu_folha, nu_matriculaCNJ, dt_nascimento, cd_tipo_local, no_estado, no_cidade, cd_gemeo, cd_sexo,
                no_estado_pai, no_estado_mae, no_pai, no_nac_pai, no_nac_mae, cd_estcivil_pai, cd_estcivil_mae,
                no_uf_ender_mae, no_cidade_ender_mae, nu_idade_mae, nu_dn
            FROM NASCIMENTO LEFT JOIN NA_PAIS USING (ID)
            WHERE )" +
               noTrimestre("dt_registro");
    if (tipo == Casamentos) {
        const QString casamentos = R"(
            SELECT nu_sequencia AS chave, nu_registro AS termo, cd_situacao_termo AS situacao, dt_casamento AS dia,
                trim(coalesce(no_noivo, '')) || ' - ' || trim(coalesce(no_noiva, '')) AS nome,
                %1 AS celebracao, %2 AS registro, *
            FROM CASAMENTO
            WHERE +nu_registro > 0 AND (%3))";
        return casamentos.arg(sqlDoDia(DiaDoCasamento::Celebracao, "dt_casamento"),
                              sqlDoDia(DiaDoCasamento::Registro, "dt_inscr_religioso"), casamentosDe(selecao));
    }
    const QString comLugar = selecao == Selecao::Lista ? " AND +nu_registro > 0 AND nu_livro > '0'" : "";
    return "SELECT ID AS chave, nu_registro AS termo, cd_situacao AS situacao, no_pessoa AS nome, dt_cadastro AS dia, * "
           "FROM OBITO LEFT JOIN OB_PAIS USING (ID) LEFT JOIN OB_MOTIVO_MORTE USING (ID) WHERE " +
           noTrimestre("dt_cadastro") + " AND " + (tipo == Obitos ? Onde::obito : Onde::natimorto) + comLugar;
}

clsRegistros Ibge::seleciona(Tipo tipo, Selecao selecao, const Trimestre &trimestre)
{
    // The plus keeps SQLite on the date's index: that of the terms would spare the sorting and read the whole book.
    return clsBaseRc(bancoDe(tipo))
        .Executa(consulta(tipo, selecao) + " ORDER BY +termo, nu_livro, chave",
                 {trimestre.inicio(), trimestre.inicio().addMonths(3)});
}

Codigos::Codigos()
{
    const clsRegistros linhas = clsBaseRc(Banco::RC).Executa("SELECT cd_estado, CodigoUfIBGE, no_estado FROM SISTEMA_ESTADO");
    for (const auto &estado : linhas)
        estados.insert(estado["cd_estado"].toUpper(), {estado["CodigoUfIBGE"], estado["no_estado"]});
    lidos = bool(linhas);
}

QString Codigos::RetornaCodigoUfIBGE(const QString &uf) const
{
    const auto estado = estados.find(uf.toUpper());
    return estado == estados.end() ? "99" : estado->codigo;
}

QString Codigos::RetornaCodigoMunicipioIBGE(const QString &cidade, const QString &uf) const
{
    if (!estados.contains(uf.toUpper())) return {};
    const QString comEstado = municipios.sbBuscaCodMunicipio(cidade, uf);
    return comEstado.isEmpty() ? "99999" : comEstado.mid(2);
}

int Ato::codigo(const QByteArray &coluna) const
{
    bool numero = false;
    const int valor = (*this)[coluna].toInt(&numero);
    return numero ? valor : semCodigo;
}

QDate Ato::data(const QByteArray &coluna) const { return leData((*this)[coluna].section(' ', 0, 0)); }

QString Ato::limpo(const QByteArray &coluna) const { return semSinais((*this)[coluna]); }

qint64 Ato::livro() const
{
    static const QRegularExpression numero("[0-9]{1,9}");
    return numero.match((*this)["nu_livro"]).captured().toLongLong();
}

bool Ato::anulado() const
{
    const int situacao = (*this)["situacao"].toInt();
    return tipo == Nascimentos ? situacao == registroCancelado || situacao == registroOmitido : situacao != registroEmVigor;
}

QDate Ato::diaDaMorte() const
{
    const QDate morte = data("dt_falecimento");
    return morte.isValid() ? morte : data("dia");
}

QString Ibge::semSinais(const QString &texto)
{
    QString composto = textoDeCampo(texto);
    return clsRotinas::RetiraCaracteresEspeciais(composto);
}

QString Ibge::digitoDaGravidez(int gemeos)
{
    constexpr int trigemeos = 2; // and all above them
    return digitoDe(std::min(gemeos, trigemeos), u"123");
}

namespace {
/// A book as the registration number of an act names it; as its columns do, when it has no number.
struct LivroDoAto {
    bool auxiliar;
    qint64 numero;
    auto operator<=>(const LivroDoAto &) const = default;
};

LivroDoAto livroDe(Tipo tipo, const clsRegistros::Linha &ato)
{
    static const QRegularExpression guardada("^.{16}([0-9]) ([0-9]{5}) "), numero("[0-9]{1,9}");
    const auto matricula = guardada.match(ato["nu_matriculaCNJ"]);
    if (matricula.hasMatch()) return {tipo == Casamentos && matricula.captured(1) != "2", matricula.captured(2).toLongLong()};
    const QString livro = ato["nu_livro"].toUpper();
    return {tipo == Casamentos && livro.contains("AUX"), numero.match(livro).captured().toLongLong()};
}
} // namespace

bool Ibge::casamentoAuxiliar(const Ato &casamento) { return livroDe(Casamentos, casamento.linha).auxiliar; }

static QString letrasDoResumo(Leiaute leiaute, const Ato &ato)
{
    if (leiaute == Leiaute::De2015) {
        if (ato.tipo == Casamentos && casamentoAuxiliar(ato)) return "BAUXILIAR";
        return std::array{"A", "B", "C", "CAUXILIAR"}[ato.tipo];
    }
    if (ato.tipo != Casamentos) return std::array{" A", "", " C", " C AUX"}[ato.tipo];
    switch (TipoCasamento(ato.codigo("cd_tipo_cas"))) {
    case TipoCasamento::Civil: return " B";
    case TipoCasamento::Religioso:
    case TipoCasamento::Conversao: return " B AUX";
    default: return {};
    }
}

static QString cabeca(Leiaute leiaute, const Trimestre &trimestre)
{
    return leiaute == Leiaute::De2015 ? textoDeCampo(Config.CodigoCartorioIBGE.trimmed()) + trimestre.sigla() : trimestre.sigla();
}

/// Counts the act in its book. `aberto` is the book that its series has reached, or -1.
static void soma(QList<clsTxtFiles> &livros, qsizetype &aberto, const Ato &ato, const QString &letras)
{
    if (aberto < 0 || livros[aberto].NuLivro != ato.livro()) {
        aberto = livros.size();
        livros << clsTxtFiles{ato.tipo, ato.livro(), letras, ato.termo(), 0};
    }
    clsTxtFiles &livro = livros[aberto];
    if (livro.UltTrimestre == ato.termo()) ++livro.TotalRepetid;
    if (ato.anulado()) ++livro.TotalAnulado;
    ++livro.linhas;
    livro.letras = letras;
    livro.UltTrimestre = ato.termo();
}

Apuracao Ibge::apura(Leiaute leiaute, Tipo tipo, const clsRegistros &atos, const Trimestre &trimestre, const Codigos &codigos)
{
    const bool de2015 = leiaute == Leiaute::De2015;
    const QString inicio = cabeca(leiaute, trimestre);
    Apuracao apuracao;
    qsizetype principal = -1, auxiliar = -1; // the terms of books B and B AUX run side by side
    for (const auto &linha : atos) {
        const Ato ato{tipo, linha, codigos};
        QString falta = "Livro/Termo\r\n";
        if (!ato["nu_livro"].isEmpty() && ato.termo() > 0) {
            const Linha2015 campos = de2015 ? linha2015(ato) : Linha2015{linha2006(ato), {}};
            falta = campos.strFaltaDados;
            apuracao.linhas << QString(inicio + campos.texto).replace('/', ' ');
            const bool outraSerie = de2015 && tipo == Casamentos && casamentoAuxiliar(ato);
            soma(apuracao.livros, outraSerie ? auxiliar : principal, ato, letrasDoResumo(leiaute, ato));
        }
        if (de2015 && !falta.isEmpty() && !ato.anulado())
            apuracao.achados << Achado{tipo,        ato.termo(),     ato["nu_livro"],           ato["nu_folha"],
                                       ato["nome"], falta.trimmed(), ato["chave"].toLongLong(), Achado::FaltamDados};
    }
    return apuracao;
}

QList<Achado> Ibge::VerificaTermosInexistentes(Tipo tipo, const clsRegistros &atos)
{
    constexpr int maiorLacuna = 1000; // a wider one is a slip in one term's number: only its ends are named
    std::map<LivroDoAto, std::set<qint64>> termos;
    for (const auto &ato : atos) {
        const qint64 termo = ato["termo"].toLongLong();
        if (termo > 0) termos[livroDe(tipo, ato)].insert(termo);
    }
    QList<Achado> achados;
    for (const auto &[livro, numeros] : termos) {
        const QString nome =
            emDigitos(livro.numero, 3) + std::array{" A", " B", " C", " C AUX"}[tipo] + (livro.auxiliar ? " AUX" : "");
        qint64 esperado = *numeros.begin();
        for (const qint64 termo : numeros) {
            const qint64 lacuna = termo - esperado;
            const qint64 passo = lacuna > maiorLacuna ? lacuna - 1 : 1;
            for (; esperado < termo; esperado += passo)
                achados << Achado{tipo,
                                  esperado,
                                  nome,
                                  "***",
                                  "*Inexistente*",
                                  "Registro Inexistente no Sistema.\r\nFavor realizar o cadastro,\r\n"
                                  "se for um registro cancelado,\r\ncadastre e cancele no sistema.",
                                  0,
                                  Achado::TermoInexistente};
            esperado = termo + 1;
        }
    }
    return achados;
}

bool Ibge::GravaInconsistencias(const QList<Achado> &achados)
{
    clsBaseRc base(Banco::TMP);
    clsTransacao transacao({Banco::TMP});
    base.ExeCommand("DELETE FROM TEMP_IBGE_ICON");
    for (const Achado &a : achados)
        base.ExeCommand("INSERT INTO TEMP_IBGE_ICON (NO_TP_REG, NU_TERMO, NU_LIVRO, NU_FOLHA, NO_REGISTRADO, NO_FAL_DADOS, "
                        "ID_REGISTRO, ID_TP_INCO) VALUES (?, ?, ?, ?, ?, ?, ?, ?)",
                        {nomesDosTipos[a.tipo], a.termo, a.livro, a.folha, a.nome, a.texto, a.id, int(a.especie)});
    return transacao.grava();
}

QString Ibge::GravaRc10(Leiaute leiaute, const Trimestre &trimestre, const clsTxtFiles &livro)
{
    const bool de2015 = leiaute == Leiaute::De2015;
    const QString numero = QString::number(livro.NuLivro);
    // The institute counts a book by its range of terms, so that a missing term counts too.
    const qint64 total = std::max<qint64>(0, livro.UltTrimestre - livro.PriTrimestre + 1 - livro.TotalAnulado);
    QString linha = cabeca(leiaute, trimestre);
    linha += aDireita(de2015 ? livro.letras + numero : clsRotinas::StrZero(numero, 3) + livro.letras, 12);
    linha += emDigitos(livro.PriTrimestre, 7) + emDigitos(livro.UltTrimestre, 7);
    for (const Tipo tipo : tipos) linha += emDigitos(tipo == livro.tipo ? total : 0, 5);
    const QString omitidos = de2015 ? "" : "0000", repetidos = "0000";
    return linha + emDigitos(livro.TotalAnulado, 4) + omitidos + repetidos;
}
