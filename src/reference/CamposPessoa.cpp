#include "reference/CamposPessoa.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/records/clsJanelaRegistro.h"
#include "platform/Estacao.h"
#include <QApplication>
#include <QLineEdit>

namespace {
struct Campo {
    QWidget *controle;
    Informado valor;
};
using Campos = QList<Campo>;

struct Familiar {
    const CamposPessoa &campos;
    Pessoa pessoa;
};

/// The record that gave the name in a box.
struct Origem {
    Banco livro;
    qint64 registro; ///< 0: the couple's, who became a child's parents
    QDate nascimento;
    QString nomeAnterior;
};
} // namespace

static constexpr const char *origemDoNome = "origemDoNome"; // a property of the box

static Informado nacionalidade(const Pessoa &p, PeloPais regra)
{
    if (p.nacionalidade || !p.paisNatal || regra == PeloPais::Nada) return p.nacionalidade;
    if (p.paisNatal->compare("Brasil", Qt::CaseInsensitive) == 0) {
        if (regra == PeloPais::Brasileira || p.sexo == "Feminino") return "Brasileira";
        return p.sexo == "Masculino" ? "Brasileiro" : p.paisNatal;
    }
    if (regra == PeloPais::BrasileiroOuPais) return p.paisNatal;
    if (regra == PeloPais::BrasileiroOuVazio) return "";
    return {};
}

static Informado enderecoComBairro(const Pessoa &p)
{
    if (p.endereco && p.bairro) return *p.endereco + ' ' + *p.bairro;
    return p.endereco;
}

static Campos daIdade(const CamposPessoa &c, const Pessoa &p, QDate dia)
{
    const int idade = Functions::CalculaIdade(leData(p.nascimento.value_or("")), dia);
    if (idade <= 0) return {{c.idade, {}}, {c.tipoIdade, {}}}; // unknown, or a baby's, which is not counted in years
    return {{c.idade, QString::number(idade)}, {c.tipoIdade, c.anos}};
}

static Campos doAssento(const CamposAssento &c, const std::optional<Assento> &assento)
{
    const Assento a = assento.value_or(Assento());
    const Informado id = a.id ? QString::number(a.id) : Informado();
    Campos campos{{c.id, id}, {c.termo, a.termo}, {c.livro, a.livro}, {c.folha, a.folha}, {c.data, a.data}};
    // An office that was typed before must not get this record, also when its own one is unknown.
    for (QWidget *controle : c.cartorio.controles() + c.doCartorio) campos << Campo{controle, assento ? "" : Informado()};
    return campos;
}

/// In the order of writing: the sex comes before what windows conclude from it.
static Campos daPessoa(const CamposPessoa &c, const Pessoa &p, QDate dia)
{
    Campos campos{{c.nome, p.nome},
                  {c.copiaDoNome, p.nome},
                  {c.nomeAdotado, p.nomeAdotado},
                  {c.sexo, p.sexo},
                  {c.artigo, p.sexo == "Feminino" ? "a" : "o"},
                  {c.falecido, p.falecido},
                  {c.situacao, p.situacao},
                  {c.estadoCivil, p.estadoCivil},
                  {c.nascimento, p.nascimento},
                  {c.hora, p.hora},
                  {c.local, p.local},
                  {c.natural, p.natural},
                  {c.ufNatural, p.ufNatural},
                  {c.distrito, p.distrito},
                  {c.nacionalidade, nacionalidade(p, c.peloPais)},
                  {c.profissao, p.profissao},
                  {c.grau, p.grau},
                  {c.cor, p.cor},
                  {c.endereco, p.endereco},
                  {c.enderecoComBairro, enderecoComBairro(p)},
                  {c.bairro, p.bairro},
                  {c.cidade, p.cidade},
                  {c.uf, p.uf},
                  {c.paisResidencia, p.paisResidencia},
                  {c.cep, p.cep},
                  {c.telefone, p.telefone},
                  {c.documento, p.documento},
                  {c.documento2, p.documento2},
                  {c.trabalho, p.trabalho},
                  {c.telefoneTrabalho, p.telefoneTrabalho},
                  {c.casados, p.casados},
                  {c.certidaoCasamento, p.certidaoCasamento},
                  {c.declarante, p.declarante},
                  {c.testemunhas, p.testemunhas}};
    campos << daIdade(c, p, dia) << doAssento(c.assento, p.assento) << doAssento(c.assentoNascimento, p.assentoNascimento)
           << doAssento(c.assentoCasamento, p.assentoCasamento);
    for (QWidget *controle : c.outros) campos << Campo{controle, {}};
    campos.removeIf([](const Campo &campo) { return !campo.controle; });
    return campos;
}

/// The person and all relatives whom the window shows. Of one whom the record lacks it says nothing.
static std::vector<Familiar> familia(const CamposPessoa &c, const Pessoa &p)
{
    std::vector<Familiar> todos{{c, p}};
    const auto acrescenta = [&](const Parente<CamposPessoa> &campos, const Parente<Pessoa> &parente) {
        if (!campos) return;
        for (const Familiar &f : familia(*campos, parente ? *parente : Pessoa())) todos.push_back(f);
    };
    acrescenta(c.mae, p.mae);
    acrescenta(c.pai, p.pai);
    acrescenta(c.conjuge, p.conjuge);
    return todos;
}

static Campos daFamilia(const CamposPessoa &c, const Pessoa &p, QDate dia = {})
{
    Campos campos;
    for (const Familiar &f : familia(c, p)) campos << daPessoa(f.campos, f.pessoa, dia);
    return campos;
}

static bool sobrenomesIguais(const QString &um, const QString &outro)
{
    const auto sobrenome = [](const QString &nome) { return nome.simplified().section(' ', 1); };
    return !sobrenome(um).isEmpty() && nomesIguais(sobrenome(um), sobrenome(outro));
}

/// A marriage may have changed her surname: her birth and her marriage still tell of one person. And the hospital writes LUIS for
/// LUIZ. But a first name that came from a record is spelled right, and another one is her twin's.
static bool mesmoNascimentoEParteDoNome(const CamposPessoa &c, const Pessoa &p)
{
    if (c.assento.id || !c.nome || !c.nascimento) return false;
    const QDate nascimento = leData(textoDe(c.nascimento));
    if (!nascimento.isValid() || nascimento != leData(p.nascimento.value_or(""))) return false;
    const QString mostrado = textoDe(c.nome), dela = p.nome.value_or("");
    const bool digitado = !c.nome->property(origemDoNome).isValid();
    return prenomesIguais(mostrado, dela) || (digitado && sobrenomesIguais(mostrado, dela));
}

static Origem origem(const Pessoa &p)
{
    return {p.livro, p.assento.id, leData(p.nascimento.value_or("")), p.nomeAnterior.value_or("")};
}

/// Until the name changes: what is typed after that belongs to somebody else.
static void lembraOrigem(const CamposPessoa &c, const Pessoa &p)
{
    auto *nome = qobject_cast<QLineEdit *>(c.nome);
    if (!nome || !p.nome) return;
    const bool dizQuem = p.assento.id || p.nomeAnterior; // a child's birth names her without either
    if (!dizQuem && nome->property(origemDoNome).isValid()) return;
    nome->setProperty(origemDoNome, QVariant::fromValue(origem(p)));
    const auto esquece = [nome] { nome->setProperty(origemDoNome, {}); };
    QObject::connect(nome, &QLineEdit::textChanged, nome, esquece, Qt::SingleShotConnection);
}

/// Two people may bear one name. But she may also have been found in her birth first, and then in her marriage.
static bool veioDeXara(const CamposPessoa &c, const Pessoa &p)
{
    const QVariant lembrada = c.nome ? c.nome->property(origemDoNome) : QVariant();
    if (!lembrada.isValid() || !p.assento.id) return false;
    const auto antes = lembrada.value<Origem>();
    const Origem agora = origem(p);
    if (!antes.registro || (antes.livro == agora.livro && antes.registro == agora.registro)) return false;
    if (antes.nascimento.isValid() && agora.nascimento.isValid()) return antes.nascimento != agora.nascimento;
    return antes.livro == agora.livro;
}

/// Many old marriages tell no birth date. Then her name before the marriage ties it to her birth, whichever was found first.
static bool mesmaPeloNomeAnterior(const CamposPessoa &c, const Pessoa &p)
{
    if (c.assento.id || !c.nome || !p.nome) return false;
    const QDate mostrado = c.nascimento ? leData(textoDe(c.nascimento)) : QDate(), dela = leData(p.nascimento.value_or(""));
    if (mostrado.isValid() && dela.isValid() && mostrado != dela) return false; // a namesake
    const QString antes = c.nome->property(origemDoNome).value<Origem>().nomeAnterior;
    return (p.nomeAnterior && nomesIguais(textoDe(c.nome), *p.nomeAnterior)) || (!antes.isEmpty() && nomesIguais(antes, *p.nome));
}

/// Two people may have one name, and one person two. So four signs are asked, the surest first, and one that speaks ends it:
/// 1. The name came from another record of the same book, or of another birth date: a namesake, however alike the names are.
/// 2. The name before the marriage ties a marriage to the birth, though the present names differ.
/// 3. One birth date with one first name is one person, whose surname has changed. For a typed name one surname will do, too.
/// 4. The names differ. Nothing surer is left then; an empty box holds nobody else.
/// Where the window keeps the record's key, that takes the place of 2 to 4.
bool mostraOutra(const CamposPessoa &c, const Pessoa &p)
{
    if (veioDeXara(c, p)) return true;
    if (mesmaPeloNomeAnterior(c, p)) return false;
    const Campo quem = c.assento.id ? Campo{c.assento.id, QString::number(p.assento.id)} : Campo{c.nome, p.nome};
    if (!quem.controle || !quem.valor || mesmoNascimentoEParteDoNome(c, p)) return false;
    const QString antes = textoDe(quem.controle);
    return !antes.trimmed().isEmpty() && !nomesIguais(antes, *quem.valor);
}

static bool cabe(const Campo &campo) // a box for whole dates has no room for "IG"
{
    const auto *caixa = qobject_cast<ctlMascara *>(campo.controle);
    return !caixa || caixa->mascara() != "##/##/####" || leData(campo.valor.value_or("")).isValid();
}

/// Writes what the record tells, and keeps the other controls as they were typed.
static void escreveInformados(const Campos &campos)
{
    QHash<QWidget *, QString> digitados;
    for (const Campo &campo : campos) digitados[campo.controle] = textoDe(campo.controle);
    for (const Campo &campo : campos) {
        if (!campo.valor || !cabe(campo)) continue;
        escreve(campo.controle, *campo.valor);
        digitados.remove(campo.controle);
    }
    for (const Campo &campo : campos) { // the window may have drawn conclusions from the sex
        const auto digitado = digitados.constFind(campo.controle);
        if (digitado != digitados.cend() && textoDe(campo.controle) != *digitado) escreve(campo.controle, *digitado);
    }
}

static void escreveCartorio(const CamposAssento &campos, const std::optional<Assento> &assento)
{
    if (!assento || campos.cartorio.controles().isEmpty()) return;
    if (assento->cartorio)
        entregaCartorio(campos.cartorio, cartorio(assento->cartorio));
    else if (assento->id)
        escolheCartorio(campos.cartorio, QApplication::activeWindow());
    if (assento->nacional > 0 && campos.mostraNacional) campos.mostraNacional(int(assento->nacional));
}

void esqueceAssentos(const CamposPessoa &campos)
{
    for (const CamposAssento &assento : {campos.assentoNascimento, campos.assentoCasamento})
        for (const Campo &campo : doAssento(assento, Assento()))
            if (campo.controle) escreve(campo.controle, "");
}

static bool temLugar(const CamposAssento &campos)
{
    const auto informa = [](const QWidget *campo) { return campo && !QStringList{"", "0"}.contains(textoDe(campo).trimmed()); };
    return informa(campos.termo) || informa(campos.folha);
}

static void escrevePessoa(const CamposPessoa &campos, const Pessoa &achada, const ctlMascara *dataDoEvento)
{
    Pessoa pessoa = achada;
    for (const Familiar &f : familia(campos, pessoa)) {
        if (!mostraOutra(f.campos, f.pessoa)) continue;
        for (const Campo &campo : daFamilia(f.campos, f.pessoa)) escreve(campo.controle, "");
    }
    const bool soCitado = pessoa.assentoNascimento && !pessoa.assentoNascimento->id;
    if (soCitado && temLugar(campos.assentoNascimento)) pessoa.assentoNascimento.reset();
    const bool digitada = dataDoEvento && !dataDoEvento->vazio();
    escreveInformados(daFamilia(campos, pessoa, digitada ? leData(dataDoEvento->texto()) : Estacao::hoje()));
    escreveCartorio(campos.assento, pessoa.assento);
    escreveCartorio(campos.assentoNascimento, pessoa.assentoNascimento);
    escreveCartorio(campos.assentoCasamento, pessoa.assentoCasamento);
    for (const Familiar &f : familia(campos, pessoa)) lembraOrigem(f.campos, f.pessoa);
}

void preenchePessoa(const CamposPessoa &campos, const Pessoa &pessoa, const ctlMascara *dataDoEvento)
{
    QWidgetList controles;
    for (const Campo &campo : daFamilia(campos, pessoa)) controles << campo.controle;
    preencheComoDigitado(controles, [&] { escrevePessoa(campos, pessoa, dataDoEvento); });
}
