#include "birth/nascimento.h"
#include "core/records/codigos.h"
#include "core/records/sinais.h"
#include "core/textos.h"
#include "reference/cartorios.h"
#include "search/entregas.h"

using Papel = Entrega::Papel;

/// The other windows ask nobody for more than a few fields: what they store beside them means nothing.
static bool daTelaCompleta(const Nascimento &n) { return n.tabelas["NASCIMENTO"]["tela"].toInt() == telaCompleta; }

/// An empty name tells that there is no such parent.
static Informado nomeDeParente(const Nascimento &n, const QVariant &nome)
{
    return daTelaCompleta(n) && !nome.isNull() ? semRisco(nome.toString()) : informado(nome);
}

/// The word at a stored place of a list; % stands for its ending.
static Informado daLista(const QVariant &posicao, const QStringList &palavras, bool feminino)
{
    if (posicao.isNull()) return {};
    return informado(palavras.value(posicao.toInt()).replace('%', feminino ? 'a' : 'o'));
}

/// `quem` and `de` are "pai" or "mae", as in the columns' names.
static Pessoa avo(const Nascimento &n, const QString &quem, const QString &de, Papel papel)
{
    const QVariantMap &avos = n.tabelas["NA_AVOS"];
    Pessoa p;
    p.nome = nomeDeParente(n, avos["no_" + quem + '_' + de]);
    if (papel == Papel::Pais) p.falecido = informado(avos["fa_" + quem + '_' + de]);
    return p;
}

static Pessoa genitor(const Nascimento &n, const QString &quem, Papel papel)
{
    static const QStringList estadosCivis{"casad%", "desquitad%", "divorciad%", "viúv%", "solteir%", "separad% judicialmente"};
    static const QStringList graus{"Ignorado",        "Analfabet%",        "1ºGrau Completo", "1ºGrau Incompleto",
                                   "2ºGrau Completo", "2ºGrau Incompleto", "Superior",        "Superior Incompleto"};
    const QVariantMap &pais = n.tabelas["NA_PAIS"];
    const auto coluna = [&](const char *comeco) { return pais[comeco + quem]; };
    const bool mae = quem == "mae";
    Pessoa p;
    p.nome = nomeDeParente(n, coluna("no_"));
    p.nascimento = informado(coluna("dt_nasci_"));
    p.profissao = informado(coluna("no_profiss_"));
    p.natural = informado(coluna("no_natural_"));
    p.ufNatural = informado(coluna("no_estado_"));
    p.nacionalidade = informado(coluna("no_nac_"));
    p.endereco = informado(semPontoFinal(coluna("no_ender_").toString()));
    p.cidade = informado(coluna("no_cidade_ender_"));
    p.uf = informado(coluna("no_uf_ender_"));
    if (daTelaCompleta(n)) p.estadoCivil = daLista(coluna("cd_estcivil_"), estadosCivis, mae);
    p.pai = avo(n, "pai", quem, papel);
    p.mae = avo(n, "mae", quem, papel);
    if (papel != Papel::Pais) return p;

    // What follows may have changed since a grown person was born, but hardly since the last child.
    p.falecido = informado(coluna("fa_"));
    p.telefone = informado(coluna("no_tel_"));
    p.cep = informado(coluna("no_cep_"));
    if (daTelaCompleta(n)) p.grau = daLista(coluna("cd_grau_"), graus, mae);
    const Informado casados = informado(pais["cd_casados"]);
    if (mae && casados) p.casados = QMap<QString, QString>{{"S", "Sim"}, {"N", "Não"}}.value(*casados);
    return p;
}

static Informado sexo(const QVariant &gravado, Papel papel)
{
    if (papel == Papel::Homem) return "Masculino";
    if (papel == Papel::Mulher) return "Feminino";
    if (gravado.isNull()) return {};
    return QStringList{"Masculino", "Feminino"}.value(gravado.toInt());
}

static Informado testemunhas(const QVariantMap &linha)
{
    return informado(juntaPreenchidas({linha["nome_1"].toString().trimmed(), linha["nome_2"].toString().trimmed()}, " / "));
}

std::optional<Pessoa> pessoaDoNascimento(qint64 id, Papel papel)
{
    const Nascimento n = leNascimento(id);
    if (!n.id) return {};
    const QVariantMap &na = n.tabelas["NASCIMENTO"];
    Pessoa p;
    p.livro = Banco::NA;
    p.assento = {.id = id,
                 .termo = informado(na["cd_registro"]),
                 .livro = informado(na["nu_livro"]),
                 .folha = informado(na["nu_folha"]),
                 .data = informado(na["dt_registro"]),
                 .cartorio = cartorioProprio()};
    p.assentoNascimento = p.assento;
    p.nome = na["no_pessoa"].toString().trimmed();
    p.sexo = sexo(na["cd_sexo"], papel);
    if (!anotado(Banco::NA, id, n.tabelas["NA_ANOAVE"]["texto"].toString(), "\\bcasou\\b|\\bcasamento\\b|\\bcontraiu\\b")) {
        if (p.sexo == "Masculino") p.estadoCivil = "solteiro";
        if (p.sexo == "Feminino") p.estadoCivil = "solteira";
    }
    p.nascimento = informado(na["dt_nascimento"]);
    p.hora = informado(na["ho_nascimento"]);
    p.local = informado(na["no_local"]);
    p.natural = informado(na["no_cidade"]);
    p.ufNatural = informado(na["no_estado"]);
    p.distrito = informado(na["NO_DISTRITO_NA_PESSOA"]);
    p.paisNatal = informado(na["no_pais"]);
    p.declarante = informado(n.tabelas["NA_DECLARANTE"]["no_nome"]);
    p.testemunhas = testemunhas(n.tabelas["NA_TESTEMUNHA"]);
    p.pai = genitor(n, "pai", papel);
    p.mae = genitor(n, "mae", papel);
    return p;
}
