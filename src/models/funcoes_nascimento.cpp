#include "core/records/gemeos.h"
#include "core/records/listas.h"
#include "core/records/sinais.h"
#include "models/funcoes.h"
#include "platform/clsBaseRc.h"

static QString rua(const RegistroModelo &na, const QString &coluna) { return semPontoFinal(na.texto(coluna)); }
static QString comEstado(const RegistroModelo &na, const QString &coluna) { return seHa(" - ", semExterior(na.texto(coluna))); }

/// Both were asked and gave the same place; towns and streets of one name lie in several states and towns.
static bool mesmoLugar(const RegistroModelo &na, const QString &lugar, const QStringList &onde)
{
    const auto outro = [&](const QString &coluna) { return difere(na.texto(coluna + "_pai"), na.texto(coluna + "_mae")); };
    return !na.valor(lugar + "_pai").isNull() && !na.valor(lugar + "_mae").isNull() &&
           rua(na, lugar + "_pai") == rua(na, lugar + "_mae") && std::ranges::none_of(onde, outro);
}

/// Without a city or state on one side the other's counts for both.
static bool moramJuntos(const RegistroModelo &na) { return mesmoLugar(na, "no_ender", {"no_cidade_ender", "no_uf_ender"}); }

static QString nacionalidade(const RegistroModelo &na)
{
    const QString dele = na.texto("no_nac_pai"), dela = na.texto("no_nac_mae");
    if (dele.toLower().contains("brasileir") && dela.toLower().contains("brasileir")) return "brasileiros";
    return dele + (dele.isEmpty() ? dela : seHa(" e ", dela));
}

static QString profissoesEIdade(const RegistroModelo &na)
{
    const QString dele = na.texto("no_profiss_pai"), dela = na.texto("no_profiss_mae");
    const int idade = na.valor("nu_idade_mae").toInt();
    QString dosDois = seHa(", ", dele) + seHa(dele.isEmpty() ? ", " : " e ", dela);
    if (idade <= 0) return dosDois;
    return dosDois + (dela.isEmpty() ? ", ela " : ", ") + QString(" com %1 anos de idade").arg(idade);
}

static QString naturalidade(const RegistroModelo &na)
{
    const auto de = [&](const QString &quem) {
        const QString cidade = na.texto("no_natural_" + quem);
        return cidade.isEmpty() ? "" : cidade + comEstado(na, "no_estado_" + quem);
    };
    const QString dele = de("pai"), dela = de("mae");
    if (dele.isEmpty() || dela.isEmpty()) return seHa(", natural de ", dele + dela);
    return ", naturais de " + dele + (mesmoLugar(na, "no_natural", {"no_estado"}) ? "" : " e " + dela);
}

static QString residencia(const RegistroModelo &na)
{
    const QString dele = rua(na, "no_ender_pai"), dela = rua(na, "no_ender_mae");
    const QString cidadeDele = seHa(dele.isEmpty() ? "" : ", ", na.texto("no_cidade_ender_pai")),
                  estadoDele = comEstado(na, "no_uf_ender_pai");
    if (moramJuntos(na)) return dele.isEmpty() && cidadeDele.isEmpty() ? "" : ", residentes " + dele + cidadeDele + estadoDele;

    QString texto;
    if (!dele.isEmpty()) texto = ", ele residente em " + dele + cidadeDele + estadoDele;
    if (!dela.isEmpty())
        texto += ", ela residente em " + dela + seHa(", distrito de ", na.texto("no_distrito_ender_mae")) +
                 seHa(", município de ", na.texto("no_cidade_ender_mae")) + comEstado(na, "no_uf_ender_mae");
    return texto;
}

static QString nomePais(const RegistroModelo &na)
{
    return casal(na.texto("no_pai"), na.texto("fa_pai") == "1", na.texto("no_mae"), na.texto("fa_mae") == "1");
}

static QString nomePai(const RegistroModelo &na) { return casal(na.texto("no_pai"), na.texto("fa_pai") == "1", {}, false); }
static QString nomeMae(const RegistroModelo &na) { return casal({}, false, na.texto("no_mae"), na.texto("fa_mae") == "1"); }

QStringList nomesDosDeclarantes(const RegistroModelo &na)
{
    QStringList nomes{na.texto("na_declarante.no_nome")};
    const QString quem = na.texto("na_declarante.cd_pessoa");
    if (nomes[0].isEmpty() && !quem.isEmpty() && Na::Declarante(quem.toInt()) == Na::Declarante::OsPais)
        nomes = {semRisco(na.texto("no_pai")), semRisco(na.texto("no_mae"))}; // the window has one declarant's boxes
    nomes.removeAll(QString());
    return nomes;
}

/// "IVO LIMA (o pai)", "IVO LIMA e EVA LIMA (os pais)", or the one of the two that the record has.
static QString declarante(const RegistroModelo &na)
{
    const QString nome = nomesDosDeclarantes(na).join(" e ");
    const QString parentesco = TextoCodigoNA("na_declarante.cd_pessoa", na).value_or("");
    if (nome.isEmpty() || parentesco.isEmpty()) return nome + parentesco;
    return nome + " (" + parentesco + ')';
}

static QString avosPaternos(const RegistroModelo &na)
{
    return casal(na.texto("no_pai_pai"), na.texto("fa_pai_pai") == "S", na.texto("no_mae_pai"), na.texto("fa_mae_pai") == "S");
}

static QString avosMaternos(const RegistroModelo &na)
{
    return casal(na.texto("no_pai_mae"), na.texto("fa_pai_mae") == "S", na.texto("no_mae_mae"), na.texto("fa_mae_mae") == "S");
}

static QString qualificaPais(const RegistroModelo &na)
{
    const QString texto = nacionalidade(na) + profissoesEIdade(na) + naturalidade(na) + residencia(na);
    return texto.startsWith(", ") ? texto.mid(2) : texto; // old terms have no nationality
}

static QString enderPais(const RegistroModelo &na)
{
    const QString dele = rua(na, "no_ender_pai"), dela = rua(na, "no_ender_mae"), cidadeDela = na.texto("no_cidade_ender_mae");
    const QString distrito = seHa(", distrito de ", na.texto("no_distrito_ender_mae")), estado = comEstado(na, "no_uf_ender_mae");
    if (moramJuntos(na)) return seHa("residentes ", dela) + distrito + seHa(", município de ", cidadeDela) + estado;

    QString texto;
    if (!dele.isEmpty())
        texto = "ele residente " + dele + ", " + na.texto("no_cidade_ender_pai") + comEstado(na, "no_uf_ender_pai") +
                (dela.isEmpty() ? "" : " e ");
    if (!dela.isEmpty()) texto += "ela residente " + dela + distrito + ", município de " + cidadeDela + estado;
    return texto;
}

static QStringList gemeos(const RegistroModelo &na)
{
    if (na.valor("cd_gemeo").toInt() <= 0) return {};
    const auto irmaos = irmaosGemeos(na.valor("nascimento.ID").toLongLong());
    if (!irmaos) throw ErroModelo{}; // else the certificate would deny the twin
    return *irmaos;
}

QString nomesDosGemeos(const RegistroModelo &na) { return gemeos(na).join(", "); }

/// The birth's text. A model for births cannot print another act.
template <QString (*texto)(const RegistroModelo &)>
static std::optional<QString> doNascimento(const ContextoCampo &, const FontesModelo &f)
{
    return texto(registroAberto(f.nascimento));
}

static std::optional<QString> endereco(const ContextoCampo &campo, const FontesModelo &f)
{
    return enderPais(registroAberto(f.nascimento)) + campo.sufixo;
}

static std::optional<QString> haGemeos(const ContextoCampo &campo, const FontesModelo &f)
{
    return gemeos(registroAberto(f.nascimento)).isEmpty() ? "NÃO" : campo.prefixo + "SIM" + campo.sufixo;
}

QList<FuncaoModelo> funcoesNascimento()
{
    return {
        {"fxEnderPais()", endereco, Enfeite::Nenhum},
        {"fxGemeos()", doNascimento<nomesDosGemeos>},
        {"fxGemeosSim_Nao()", haGemeos, Enfeite::Nenhum},
        {"fxAvosPaternos", doNascimento<avosPaternos>, Enfeite::QuandoHa, Maiusculas::Valor},
        {"fxAvosMaternos", doNascimento<avosMaternos>, Enfeite::QuandoHa, Maiusculas::Valor},
        {"fxPaiNA", doNascimento<nomePai>, Enfeite::QuandoHa, Maiusculas::Valor},
        {"fxMaeNA", doNascimento<nomeMae>, Enfeite::QuandoHa, Maiusculas::Valor},
        {"fxDeclaranteNA", doNascimento<declarante>, Enfeite::QuandoHa, Maiusculas::Valor},
        {"fxNomePais", doNascimento<nomePais>, Enfeite::Sempre, Maiusculas::Valor},
        {"fxQualificPais", doNascimento<qualificaPais>, Enfeite::Sempre, Maiusculas::Valor},
    };
}
