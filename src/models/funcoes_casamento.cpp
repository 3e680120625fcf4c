#include "core/records/codigos.h"
#include "core/records/sinais.h"
#include "models/funcoes.h"

/// The father or the mother of one of the spouses.
struct PaiOuMae {
    QString nome, nacional;
    QString quanto; ///< when he or she died, as the clerk typed it
    QString nascimento, ender, cidade, uf;
    QVariant situacao;
    bool temNacional, temEnder; ///< the column is not Null: the window asked for it, even if it was left empty

    bool falecido() const { return SituacaoGenitor(situacao.toInt()) == SituacaoGenitor::Falecido; }
    QString local() const { return seHa(" ", ender) + seHa(", ", cidade) + seHa(cidade.isEmpty() ? "" : " - ", uf); }
};

/// `quem`: "pai_noivo", "mae_noiva" ...
static PaiOuMae pessoa(const RegistroModelo &ca, const QString &quem)
{
    const QString nacional = "nacional_" + quem, ender = "ender_" + quem;
    return {ca.texto("no_" + quem),
            ca.texto(nacional),
            ca.texto("no_quanto_" + quem),
            data(ca.valor("dt_nasci_" + quem)),
            ca.texto(ender),
            ca.texto("no_cidade_res_" + quem),
            semExterior(ca.texto("uf_cidade_res_" + quem)),
            ca.valor(quem + (quem.startsWith("pai") ? "_falecido" : "_falecida")),
            !ca.valor(nacional).isNull(),
            !ca.valor(ender).isNull()};
}

static QString nomes(const PaiOuMae &pai, const PaiOuMae &mae)
{
    const auto nome = [](const PaiOuMae &p, const QString &desaparecido) {
        return p.nome.isEmpty() || SituacaoGenitor(p.situacao.toInt()) != SituacaoGenitor::Desaparecido ? p.nome
                                                                                                        : p.nome + desaparecido;
    };
    return casal(nome(pai, " (desaparecido)"), pai.falecido(), nome(mae, " (desaparecida)"), mae.falecido());
}

/// "brasileiro" and "brasileira" are one nationality.
static bool mesmaNacionalidade(const PaiOuMae &pai, const PaiOuMae &mae)
{
    return pai.nacional.toLower().replace('a', 'o') == mae.nacional.toLower().replace('a', 'o');
}

/// Streets of one name lie in several towns, and towns of one name in several states.
static bool moramSeparados(const PaiOuMae &pai, const PaiOuMae &mae)
{
    return pai.temEnder && mae.temEnder && (pai.ender != mae.ender || difere(pai.cidade, mae.cidade) || difere(pai.uf, mae.uf));
}

static QString qualifica(const PaiOuMae &pai, const PaiOuMae &mae)
{
    const bool separados = moramSeparados(pai, mae), nacionais = pai.temNacional && mae.temNacional;
    const bool ambos = nacionais && !pai.nome.isEmpty() && !mae.nome.isEmpty() && mesmaNacionalidade(pai, mae);
    const auto nome = [&](const PaiOuMae &p) {
        return p.nome + (nacionais && !ambos ? seHa(", de nacionalidade ", p.nacional) : "");
    };

    QString texto;
    if (!pai.nome.isEmpty()) {
        texto = nome(pai);
        if (pai.falecido())
            texto += ", falecido  " + (pai.quanto.isEmpty() ? "" : pai.quanto + ", ");
        else {
            texto += seHa(", nascido em ", pai.nascimento);
            if (separados && !(pai.ender + pai.cidade).isEmpty())
                texto += (pai.ender.isEmpty() ? "" : ", residente ") + pai.local();
        }
        if (!mae.nome.isEmpty()) texto += " e ";
    }
    if (!mae.nome.isEmpty()) {
        texto += nome(mae);
        if (mae.falecido())
            texto += ", falecida" + (mae.quanto.isEmpty() ? "" : " " + mae.quanto + ", ");
        else if (!mae.nascimento.isEmpty())
            texto += ", nascida em " + mae.nascimento + ",";
    }
    if (ambos) texto += seHa(" ambos de nacionalidade ", pai.nacional);
    if (!mae.situacao.isNull() && !mae.falecido() && !(mae.ender + mae.cidade).isEmpty())
        texto += (separados || mae.ender.isEmpty() ? ", residente " : ", residente(s) ") + mae.local();
    return texto;
}

/// Of the groom, 'o', or of the bride, 'a'.
template <QString (*texto)(const PaiOuMae &, const PaiOuMae &), char fim>
static std::optional<QString> pais(const ContextoCampo &, const FontesModelo &f)
{
    const RegistroModelo &ca = registroAberto(f.casamento);
    return texto(pessoa(ca, QString("pai_noiv") + fim), pessoa(ca, QString("mae_noiv") + fim));
}

/// The first day after the banns' fifteen.
static std::optional<QString> dezesseisDias(const ContextoCampo &, const FontesModelo &f)
{
    const RegistroModelo &ca = registroAberto(f.casamento);
    const QVariant feitos = ca.valor("dt_feitos");
    return data((feitos.isNull() ? ca.valor("dt_edital") : feitos).toDate().addDays(16));
}

static std::optional<QString> dataCasamento(const ContextoCampo &campo, const FontesModelo &f)
{
    const RegistroModelo &ca = registroAberto(f.casamento);
    const QVariant tipo = ca.valor("cd_tipo_cas");
    if (tipo.isNull()) return {};
    if (TipoCasamento(tipo.toInt()) < TipoCasamento::Civil) return campo.prefixo + campo.alternativa;
    return data(ca.valor(TipoCasamento(tipo.toInt()) == TipoCasamento::Religioso ? "dt_doc_religioso" : "dt_casamento"));
}

QList<FuncaoModelo> funcoesCasamento()
{
    return {
        {"fxNomesPaisNoivo", pais<nomes, 'o'>, Enfeite::Sempre, Maiusculas::Valor},
        {"fxNomesPaisNoiva", pais<nomes, 'a'>, Enfeite::Sempre, Maiusculas::Valor},
        {"fxQualificaPaisNoivo", pais<qualifica, 'o'>, Enfeite::Sempre, Maiusculas::Valor},
        {"fxQualificaPaisNoiva", pais<qualifica, 'a'>, Enfeite::Sempre, Maiusculas::Valor},
        {"fx16Dias", dezesseisDias, Enfeite::Sempre},
        {"fxDataCasamento", dataCasamento, Enfeite::Nenhum},
    };
}
