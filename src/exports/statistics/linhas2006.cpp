#include "core/records/codigos.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "exports/statistics/AtoIbge.h"

using namespace Ibge;

static constexpr int larguraDoLivro = 12, larguraDoTermo = 7, larguraDaCidade = 38, larguraDaNaturalidade = 32,
                     larguraDoDocumento = 12;
static const QString ignorado = "IGIGNORADO", estrangeiro = "ETESTRANGEIRO";

/// The layout removes "MUN.DO" from some of its towns only.
enum class MunDo { Fica, Sai };

static QString semPrefixos(const QString &limpo, MunDo munDo)
{
    QString nome = limpo.left(larguraDaCidade);
    for (const char *prefixo : {"DISTRITO DE", "DISTRITO DO", "MUNICIPIO DE", "MUNICIPIO DO", "MUN.DE"}) nome.remove(prefixo);
    if (munDo == MunDo::Sai) nome.remove("MUN.DO");
    return nome.remove("POVOADO DE");
}

static QString duasLetras(const QString &uf, const QString &senao = "IG") { return uf.size() == 2 ? uf : senao; }

enum class Nacionalidade { Nenhuma, Brasileira, Outra };

static Nacionalidade nacionalidade(const Ato &ato, const QByteArray &coluna)
{
    const QString texto = ato[coluna].toUpper();
    if (texto == "BRASILEIRA" || texto == "BRASILEIRO") return Nacionalidade::Brasileira;
    return ato.limpo(coluna).trimmed().isEmpty() ? Nacionalidade::Nenhuma : Nacionalidade::Outra;
}

/// "ESESPIRITO SANTO"; "" for a state that the table lacks.
static QString estadoComNome(const Ato &ato, const QByteArray &coluna)
{
    static const QRegularExpression estadoDe("ESTADO D[EOA]");
    const QString uf = ato[coluna].toUpper();
    if (!ato.codigos.estados.contains(uf)) return {};
    return uf.leftJustified(2, ' ', true) + semSinais(ato.codigos.estados[uf].nome).remove(estadoDe).trimmed();
}

static QString naturalidade(const Ato &ato, const QByteArray &uf, const QByteArray &colunaDaNacionalidade)
{
    const Nacionalidade qual = nacionalidade(ato, colunaDaNacionalidade);
    const QString estado = estadoComNome(ato, uf);
    if (qual == Nacionalidade::Outra) return estrangeiro;
    return qual == Nacionalidade::Brasileira && !estado.isEmpty() ? estado : ignorado;
}

static void poeLivro(LinhaFixa &linha, const Ato &ato, const char *letras)
{
    linha.texto(comZeros(ato.livro(), 3) + letras, larguraDoLivro);
}

static void poeTermoEDia(LinhaFixa &linha, const Ato &ato)
{
    linha.texto(emDigitos(ato.termo(), larguraDoTermo), larguraDoTermo).texto(ato.data("dia").toString("ddMM"), 4);
}

static void poeData(LinhaFixa &linha, const QDate &dia) { linha.texto(dia.toString("yyyyMMdd"), 8); }

static void poeNumero(LinhaFixa &linha, int valor, int menor, int maior, const QString &semValor)
{
    const int largura = int(semValor.size());
    linha.texto(valor >= menor && valor <= maior ? emDigitos(valor, largura) : semValor, largura);
}

static void linhaDoNascimento(LinhaFixa &linha, const Ato &ato)
{
    poeLivro(linha, ato, " A");
    linha.texto(aDireita(ato["termo"], larguraDoTermo), larguraDoTermo);
    if (ato.anulado()) {
        linha.texto("98 0", 12).texto("0", 41).texto("0", 2);
        linha.texto(estrangeiro, larguraDaNaturalidade).texto(estrangeiro, larguraDaNaturalidade).texto("00", 43).texto("0", 1);
        return;
    }
    const QStringView locais = u"512309";
    const int local = ato.codigo("cd_tipo_local");
    const bool outroLocal = !ato.nulo("cd_tipo_local") && (local < 0 || local >= locais.size());
    linha.texto(ato.data("dia").toString("ddMM"), 4);
    poeData(linha, ato.data("dt_nascimento"));
    linha.texto(outroLocal ? "0" : digitoDe(local, locais), 1);
    linha.texto(ato.nulo("no_estado") ? "IG" : Config.NoEstado.trimmed().toUpper(), 2);
    linha.texto(semPrefixos(semSinais(Config.NoCidade), MunDo::Fica), larguraDaCidade);
    linha.texto(digitoDaGravidez(ato.codigo("cd_gemeo")) + digitoDe(ato.codigo("cd_sexo"), sexosDoNascimento), 2);
    linha.texto(naturalidade(ato, "no_estado_pai", "no_nac_pai"), larguraDaNaturalidade);
    linha.texto(naturalidade(ato, "no_estado_mae", "no_nac_mae"), larguraDaNaturalidade);
    linha.texto(duasLetras(ato["no_uf_ender_mae"].toUpper()), 2).texto(ato.limpo("no_cidade_ender_mae"), larguraDaCidade);
    poeNumero(linha, ato.codigo("nu_idade_mae"), 10, 59, "99");
    linha.texto(ato.limpo("nu_dn"), larguraDoDocumento);
}

static void poeNaturalidadeDoConjuge(LinhaFixa &linha, const Ato &ato, const QByteArray &quem, MunDo munDo)
{
    const Nacionalidade qual = nacionalidade(ato, "nacionalidade_" + quem);
    const QString uf = qual == Nacionalidade::Brasileira ? duasLetras(ato.limpo("uf_natural_" + quem)) : "IG";
    linha.texto(qual == Nacionalidade::Outra ? "ET" : uf, 2);
    linha.texto(semPrefixos(ato.limpo("naturalidade_" + quem), munDo), larguraDaCidade);
}

static void linhaDoCasamento(LinhaFixa &linha, const Ato &ato)
{
    using enum TipoCasamento;
    const auto tipo = TipoCasamento(ato.codigo("cd_tipo_cas"));
    const bool livroB = tipo == Civil || (tipo == HabilitacaoDeFora && !ato.limpo("nu_livro").contains("AUX"));
    poeLivro(linha, ato, livroB ? " B" : " B AUX");
    poeTermoEDia(linha, ato);
    poeData(linha, ato.data(tipo == Religioso ? "dt_inscr_religioso" : "dia"));
    linha.texto(digitoDe(int(QStringList{"solteiro", "viúvo", "divorciado"}.indexOf(ato["estcivil_noivo"])), u"123"), 1);
    linha.texto(digitoDe(int(QStringList{"solteira", "viúva", "divorciada"}.indexOf(ato["estcivil_noiva"])), u"123"), 1);
    poeData(linha, ato.data("dt_nasc_noivo"));
    poeData(linha, ato.data("dt_nasc_noiva"));
    poeNaturalidadeDoConjuge(linha, ato, "noivo", MunDo::Fica);
    poeNaturalidadeDoConjuge(linha, ato, "noiva", MunDo::Sai);
    for (const QByteArray quem : {"noivo", "noiva"}) {
        linha.texto(duasLetras(ato.limpo("estado_res_" + quem)), 2);
        linha.texto(semPrefixos(ato.limpo("cidade_res_" + quem), MunDo::Sai), larguraDaCidade);
    }
}

static void linhaDoObito(LinhaFixa &linha, const Ato &ato)
{
    poeLivro(linha, ato, " C");
    poeTermoEDia(linha, ato);
    poeData(linha, ato.diaDaMorte());
    linha.texto(digitoDe(ato.codigo("cd_causa_morte"), causasDaMorte), 1);
    linha.texto(digitoDe(ato.codigo("cd_local_falecimento"), u"1439295"), 1);
    linha.texto(duasLetras(ato.limpo("estado_res_pessoa")), 2);
    linha.texto(semPrefixos(ato.limpo("cidade_res_pessoa"), MunDo::Sai).trimmed(), larguraDaCidade);
    poeNumero(linha, ato.codigo("cd_sexo"), 1, 9, "9");
    poeNumero(linha, ato.codigo("idade_pessoa"), 0, 999, "000");
    linha.texto(digitoDe(ato.codigo("tipo_idade"), unidadesDeIdade), 1);
    linha.texto(digitoDe(ato.codigo("est_civil_pessoa"), estadosCivisDoFalecido), 1);
    const bool semEstado = estadoComNome(ato, "est_natural_pessoa").isEmpty();
    linha.texto(semEstado ? "" : naturalidade(ato, "est_natural_pessoa", "no_nac_pessoa"), larguraDaNaturalidade);
    linha.texto(ato.limpo("nu_guia"), larguraDoDocumento);
}

static void linhaDoNatimorto(LinhaFixa &linha, const Ato &ato)
{
    poeLivro(linha, ato, " C AUX");
    poeTermoEDia(linha, ato);
    linha.texto(digitoDe(ato.codigo("cd_local_falecimento"), locaisSemViaPublica), 1);
    linha.texto(duasLetras(ato.limpo("estado_res_pessoa"), Config.NoEstado), 2);
    const QString cidade = ato.limpo("cidade_res_pessoa").trimmed();
    linha.texto(cidade.isEmpty() && !ato.nulo("cidade_res_pessoa") ? semSinais(Config.NoCidade) : cidade, larguraDaCidade);
    linha.texto(digitoDaGravidez(ato.codigo("nu_gemeo")), 1);
    poeNumero(linha, ato.codigo("cd_sexo"), 1, 9, "9");
    for (const QByteArray uf : {"est_natural_pai", "est_natural_mae"}) {
        const QString estado = estadoComNome(ato, uf);
        linha.texto(estado.isEmpty() || ato[uf] == "IG" ? ignorado : estado, larguraDaNaturalidade);
    }
    linha.texto(duasLetras(estadoComNome(ato, "estado_ender_mae").left(2)), 2);
    linha.texto(semPrefixos(ato.limpo("cidade_ender_mae"), MunDo::Sai).trimmed(), larguraDaCidade);
    poeNumero(linha, ato.codigo("nu_idade_mae"), 1, 99, "99");
    poeNumero(linha, ato.codigo("cd_duracao_gest"), 1, 9, "9");
    linha.texto(ato.limpo("nu_guia"), larguraDoDocumento);
}

QString Ibge::linha2006(const Ato &ato)
{
    static constexpr std::array montadores{linhaDoNascimento, linhaDoCasamento, linhaDoObito, linhaDoNatimorto};
    LinhaFixa linha;
    montadores[ato.tipo](linha, ato);
    return linha.pronta();
}
