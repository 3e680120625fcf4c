#include "core/Functions.h"
#include "core/records/codigos.h"
#include "core/records/listas.h"
#include "core/sessao.h"
#include "models/funcoes.h"

template <QString clsConfig::*texto>
static std::optional<QString> ajuste(const ContextoCampo &, const FontesModelo &)
{
    return Config.*texto;
}

/// Offices have typed backslashes into these settings for the sake of older models.
template <QString clsConfig::*texto>
static std::optional<QString> semBarras(const ContextoCampo &, const FontesModelo &)
{
    return QString(Config.*texto).remove('\\').trimmed();
}

static std::optional<QString> usuario(const ContextoCampo &, const FontesModelo &) { return Config.Usuario.trimmed(); }

static std::optional<QString> cidade(const ContextoCampo &, const FontesModelo &)
{
    return Config.NoCidade + " - " + Config.NoEstado;
}

static std::optional<QString> hoje(const ContextoCampo &campo, const FontesModelo &)
{
    return DataHoraPorExtenso(Estacao::hoje(), campo.opcao);
}

static std::optional<QString> recebiDe(const ContextoCampo &, const FontesModelo &f)
{
    if (const QString nome = f.recebiDe.trimmed(); !nome.isEmpty()) return nome;
    return Functions::Valor(f.nascimento.texto("cd_registro")) > 0 ? f.nascimento.texto("no_pessoa") : "";
}

/// Births and deaths code the sex differently.
template <class Sexo>
static QString desinencia(const QVariant &gravado, const QString &semSexo)
{
    const auto sexo = Sexo(gravado.toInt());
    if (sexo == Sexo::Masculino) return "o";
    return sexo == Sexo::Feminino ? "a" : semSexo;
}

/// The ending that agrees with the person.
static std::optional<QString> sexo(const ContextoCampo &, const FontesModelo &f)
{
    if (const QVariant na = f.nascimento.valor("nascimento.cd_sexo"); !na.isNull()) return desinencia<SexoNoRegistro>(na, "");
    if (const QVariant ob = f.obito.valor("obito.cd_sexo"); !ob.isNull()) return desinencia<Ob::Sexo>(ob, "o(a)");
    return {};
}

static std::optional<QString> textosAvb(const ContextoCampo &, const FontesModelo &f)
{
    QString texto;
    for (const QString &averbacao : f.averbacoes) texto += averbacao.trimmed() + (averbacao.trimmed().endsWith('.') ? " " : ". ");
    return texto;
}

static std::optional<QString> nomesAvb(const ContextoCampo &, const FontesModelo &f)
{
    QString texto;
    for (const QString &nome : f.nomesAverbacoes) texto += nome.trimmed() + ' ';
    return texto;
}

QList<FuncaoModelo> funcoesCartorio()
{
    return {
        {"fxAVBob", textosAvb, Enfeite::Nenhum},
        {"fxNomeAvbOb", nomesAvb, Enfeite::Nenhum},
        {"fxNomeAvbNa", nomesAvb, Enfeite::Nenhum},
        {"fxNomeAvbCa", nomesAvb, Enfeite::Nenhum},
        {"fxDtHoje", hoje, Enfeite::QuandoHa, Maiusculas::Valor},
        {"fxSexoOA", sexo, Enfeite::QuandoHa, Maiusculas::Valor},
        {"fxCidade", cidade, Enfeite::QuandoHa, Maiusculas::Valor},
        {"fxUsuario", usuario, Enfeite::Sempre, Maiusculas::Tudo},
        {"fxOficialCartorio", semBarras<&clsConfig::NoTitular>, Enfeite::Sempre, Maiusculas::Tudo},
        {"fxDistritoCartorio", semBarras<&clsConfig::noDistrito>, Enfeite::Sempre, Maiusculas::Tudo},
        {"fxComarcaCartorio", semBarras<&clsConfig::noComarca>, Enfeite::Sempre, Maiusculas::Tudo},
        {"fxEnderCartorio", ajuste<&clsConfig::NoEnder>, Enfeite::Nenhum},
        {"fxCepCartorio", ajuste<&clsConfig::NoCep>, Enfeite::Nenhum},
        {"fxBairroCartorio", ajuste<&clsConfig::NoBairro>, Enfeite::Nenhum},
        {"fxTelefoneCartorio", ajuste<&clsConfig::NuTelefone>, Enfeite::Nenhum},
        {"fxFaxCartorio", ajuste<&clsConfig::NuFax>, Enfeite::Nenhum},
        {"fxNomeJuiz", ajuste<&clsConfig::NomeJuiz>, Enfeite::Nenhum},
        {"fxNoJuizSubs", ajuste<&clsConfig::NomeJuizSubs>, Enfeite::Nenhum},
        {"fxDescriCartorio", ajuste<&clsConfig::NoCartorio>, Enfeite::Nenhum},
        {"fxRecebiDe", recebiDe, Enfeite::Nenhum},
    };
}
