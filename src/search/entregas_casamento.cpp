#include "core/records/codigos.h"
#include "core/records/diasDoCasamento.h"
#include "core/records/sinais.h"
#include "core/textos.h"
#include "marriage/casamento.h"
#include "platform/clsBaseRc.h"
#include "reference/cartorios.h"
#include "search/entregas.h"
#include "search/frmMostraAvbNasPesquisas.h"

using Papel = Entrega::Papel;
using Como = Entrega::Como;

namespace {
/// One of the two spouses. In the names of her columns % stands for "noivo" or "noiva".
struct Lado {
    const Casamento &casamento;
    bool primeiro;

    Lado outro() const { return {casamento, !primeiro}; }
    QVariant valor(const char *tabela, QString coluna) const
    {
        const QVariantMap linha = casamento.tabelas[tabela];
        coluna.replace('%', primeiro ? "noivo" : "noiva");
        return linha.value(coluna, linha.value(coluna.toUpper())); // the parents' birth dates are spelt in capitals
    }
    Informado operator[](const char *coluna) const { return informado(valor("CASAMENTO", coluna)); }

    Informado nomeAnterior() const { return (*this)["no_%"]; }
    Informado nomeAdotado() const
    {
        return informado(primeiro ? valor("CA_COMPLEMENTO", "no_noivo_casado") : casamento["no_noiva_casada"]);
    }
    Informado nomeAtual() const { return informado(::nomeAtual(nomeAdotado().value_or(""), nomeAnterior().value_or(""))); }
    bool mulher() const
    {
        const Informado sexo = (*this)[primeiro ? "sexo1" : "sexo2"];
        const auto e = [&](SexoNoRegistro qual) { return sexo == QString::number(int(qual)); };
        return primeiro ? e(SexoNoRegistro::Feminino) : !e(SexoNoRegistro::Masculino);
    }
};
} // namespace

/// `quem` is "pai" or "mae", as in the columns' names.
static Pessoa genitor(const Lado &lado, const QString &quem, Como como)
{
    const bool mae = quem == "mae";
    const auto coluna = [&](const char *comeco) { return lado.valor("CA_PAIS", comeco + quem + "_%"); };
    const QVariant situacao = lado.valor("CA_PAIS", mae ? "mae_%_falecida" : "pai_%_falecido");
    Pessoa p;
    p.nome = informado(coluna("no_"));
    // An old marriage copied from the book has no process, and may not name the parents.
    if (!p.nome && !coluna("no_").isNull() && lado.casamento["nu_processo"].toLongLong() > 0)
        p.nome = ""; // there is no such parent
    if (SituacaoGenitor(situacao.toInt()) == SituacaoGenitor::Falecido)
        p.falecido = "S";
    else if (!situacao.isNull() && como != Como::Genitor) // a grandparent may have died since
        p.falecido = "N";
    p.situacao = QStringList{"", "Viv%", "Falecid%", "Desaparecid%"}.value(situacao.toInt()).replace('%', mae ? 'a' : 'o');
    p.estadoCivil = informado(coluna("estcivil_"));
    p.nascimento = informado(coluna("dt_nasci_"));
    p.natural = informado(coluna("no_natural_"));
    p.ufNatural = informado(coluna("no_est_"));
    p.nacionalidade = informado(coluna("nacional_"));
    p.profissao = informado(coluna("profiss_"));
    p.endereco = informado(coluna("ender_"));
    p.cidade = informado(coluna("no_cidade_res_"));
    p.uf = informado(coluna("uf_cidade_res_"));
    return p;
}

static Pessoa semEndereco(const Lado &lado, Como como)
{
    Pessoa p;
    p.livro = Banco::CA;
    p.nome = lado.nomeAtual();
    p.nomeAnterior = lado.nomeAnterior();
    p.sexo = lado.mulher() ? "Feminino" : "Masculino";
    p.estadoCivil = ""; // the stored one is that before the marriage
    p.nascimento = lado["dt_nasc_%"];
    p.natural = lado["naturalidade_%"];
    p.ufNatural = lado["uf_natural_%"];
    p.nacionalidade = lado["nacionalidade_%"];
    p.profissao = lado["profissao_%"];
    p.pai = genitor(lado, "pai", como);
    p.mae = genitor(lado, "mae", como);
    return p;
}

static Pessoa comEndereco(const Lado &lado, Como como)
{
    Pessoa p = semEndereco(lado, como);
    p.endereco = lado["endereco_%"];
    p.bairro = informado(lado.valor("CA_COMPLEMENTO", "bairro_%"));
    p.cidade = lado["cidade_res_%"];
    p.uf = lado["estado_res_%"];
    if (p.nacionalidade) p.paisResidencia = p.nacionalidade->contains("BRASIL", Qt::CaseInsensitive) ? "Brasil" : "";
    return p;
}

static Assento assento(const Casamento &c)
{
    return {.id = c.id,
            .termo = informado(c["nu_registro"]),
            .livro = informado(c["nu_livro"]),
            .folha = informado(c["nu_folha"]),
            .data = informado(diasDoCasamento(c.tabelas["CASAMENTO"]).registro),
            .cartorio = cartorioProprio()};
}

/// Her birth, as far as the marriage knows where it stands. Its office learns of what follows, too. The second addressee that the
/// marriage keeps holds an earlier marriage, and is not told again.
static Assento nascimentoCitado(const Lado &lado)
{
    const auto codigo = [&](const char *coluna) { return std::max(lado.valor("CASAMENTO", coluna).toLongLong(), 0LL); };
    return {.termo = codigo("nu_regnasci_%") ? lado["nu_regnasci_%"] : Informado(),
            .livro = lado["nu_livronasci_%"],
            .folha = lado["nu_folhanasci_%"],
            .data = lado["dt_regnasci_%"],
            .cartorio = codigo("cd_cart_%"),
            .nacional = codigo("cd_cart_intranet_%1")};
}

/// What a new process takes over from a spouse's earlier marriage.
static void casaDeNovo(Pessoa &p, const Lado &lado)
{
    p.nome = lado.nomeAnterior();
    if (lado.primeiro) p.nomeAdotado = lado.nomeAdotado();
    p.telefone = lado["nu_tel_%"];
    p.documento = lado["nu_docto_%"];
    p.documento2 = lado["nu_docto_%2"];
    p.assentoCasamento = p.assento;
    const Assento nascimento = nascimentoCitado(lado);
    if (nascimento.termo || nascimento.folha || nascimento.nacional) p.assentoNascimento = nascimento;
}

static bool dissolvido(const Casamento &c)
{
    return anotado(Banco::CA, c.id, c.texto("no_obs"),
                   "div[óo]rci|desquit|separad[oa]s|separação (judicial|consensual)|anulad|falec|[óo]bito");
}

static Pessoa conjuge(const Lado &lado, Como como)
{
    const bool casados = !dissolvido(lado.casamento);
    Pessoa p = comEndereco(lado, como), par = comEndereco(lado.outro(), como);
    p.assento = assento(lado.casamento);
    switch (como) {
    case Como::Hoje: break;
    case Como::Genitor:
        if (casados) p.estadoCivil = lado.primeiro ? "casado" : "casada"; // as the father's or mother's list says it
        break;
    case Como::Nubente: casaDeNovo(p, lado); break;
    case Como::Falecido:
        p.assentoCasamento = p.assento;
        if (const Assento na = nascimentoCitado(lado); na.termo || na.folha) p.assentoNascimento = na;
        if (lado.primeiro) break;
        if (casados) p.estadoCivil = lado.mulher() ? "casada" : "casado";
        par.nome = lado.outro().nomeAnterior();
        break;
    case Como::FalecidoFora: par.nome = lado.outro().nomeAnterior(); break;
    case Como::Registro:
        p.nome = lado.nomeAnterior();
        p.nomeAdotado = lado.nomeAdotado();
        par.nome = lado.outro().nomeAnterior();
        par.nomeAdotado = lado.outro().nomeAdotado();
        break;
    case Como::DestinoDeSelo: {
        const clsSelos::Ato ato = atoDoCasamento(lado.casamento);
        p.assento.termo = ato.termo;
        p.assento.livro = ato.livro;
        p.assento.folha = ato.folha;
    }
    }
    p.conjuge = par;
    return p;
}

static QString certidao(const Casamento &c)
{
    if (c.termo() <= 0) return "";
    return "Cert.Cas.:" + c.texto("nu_registro") + seHa(", Lv: ", c.texto("nu_livro")) + seHa(",Fls: ", c.texto("nu_folha"));
}

static QString escolheAnotacoes(const Casamento &c, QWidget *dono)
{
    constexpr int semSentido = 3; // letters: a dash, or the slashes that close an empty remark
    clsBaseRc base(Banco::FI);
    QList<std::pair<QString, QString>> averbacoes;
    for (const auto &a : base.Executa("SELECT NOME_AVB, DT_AVB, CAIXA_AVB, TEXTO_AVB FROM AV_CADASTRO "
                                      "WHERE cd_destino = ? AND id_destino = ? ORDER BY ID",
                                      {int(Banco::CA), c.id}))
        averbacoes.append({a["NOME_AVB"] + " (" + a["DT_AVB"] + ") - " + a.valor("CAIXA_AVB").toString(), a["TEXTO_AVB"]});
    const QString observacoes = c.texto("no_obs");
    if (averbacoes.isEmpty() && observacoes.size() <= semSentido) return {};
    return frmMostraAvbNasPesquisas::escolhe(observacoes, averbacoes, dono);
}

/// A child of the couple, of whom only the parents are known.
static Pessoa filho(const Casamento &c, QWidget *dono)
{
    Pessoa mae = semEndereco({.casamento = c, .primeiro = false}, Como::Genitor);
    mae.casados = "";
    mae.certidaoCasamento = certidao(c);
    Pessoa p;
    p.livro = Banco::CA;
    p.assento = assento(c);
    p.pai = semEndereco({.casamento = c, .primeiro = true}, Como::Genitor);
    p.mae = mae;
    p.anotacoes = escolheAnotacoes(c, dono);
    return p;
}

std::optional<Pessoa> pessoaDoCasamento(qint64 id, const Entrega &entrega, QWidget *dono)
{
    const Casamento c = leCasamento(id);
    if (!c.id) return {};
    if (entrega.papel == Papel::Pais) return filho(c, dono);
    return conjuge({c, entrega.papel == Papel::Homem}, entrega.como);
}
