#include "communications/lote.h"
#include "core/campos.h"
#include "core/mdFuncoes.h"
#include "core/sessao.h"
#include "marriage/casamento.h"

namespace Comunicacao {
QString prefixoDoLote(Lote lote)
{
    if (lote == Lote::Obito) return "obito";
    return lote == Lote::Civil ? "casamcivil" : "casamreligioso";
}

clsRegistros selecionaLote(Lote lote, qint64 cartorio, const QDate &inicio, const QDate &fim)
{
    if (lote == Lote::Obito)
        return seleciona(Ato::Obito, Situacao::EmVigor,
                         {noPeriodo("dia", inicio, fim), {"coalesce(nullif(cd_cartorio_na, 0), cd_cartorio_ca) = ?", {cartorio}}},
                         "no_pessoa COLLATE PT, dia");
    const bool civil = lote == Lote::Civil;
    return seleciona(Ato::Casamento, Situacao::EmVigor,
                     {noPeriodo(civil ? "dia" : "dt_processo", inicio, fim),
                      doTipo(civil ? TipoCasamento::Civil : TipoCasamento::Religioso),
                      {"cd_cart_noivo = ?", {cartorio}},
                      comTermo},
                     "no_noivo_casado COLLATE PT, dia", "JOIN CA_PAIS USING (nu_sequencia)");
}

static constexpr int larguraDoCartorio = 15;

static QString linhaDoCasamento(const Linha &c)
{
    static const std::pair<const char *, int> limpos[] = {
        {"no_noivo_casado", 100},   {"no_noiva_casada", 100}, {"no_noivo", 100},          {"no_noiva", 100},
        {"no_mae_noivo", 100},      {"no_pai_noivo", 100},    {"nu_folhanasci_noivo", 7}, {"nu_folha", 7},
        {"nu_livronasci_noivo", 7}, {"nu_livro", 7},          {"nu_regnasci_noivo", 7},   {"nu_registro", 7}};
    const auto limpo = [&](const char *coluna, int largura) {
        return mdFuncoes::RemoveAcentos(textoDeCampo(campoDe(c, coluna).toUpper()).left(largura));
    };
    LinhaSeparada linha;
    linha.campo("*2").campo(c["cd_cart_noivo"], larguraDoCartorio).campo(QString::number(Config.CodServentia), larguraDoCartorio);
    linha.campo(Config.Usuario.toUpper(), 100).campo(c["estcivil_noivo"] == "solteiro" ? "N" : "C");
    for (const QString &dia :
         {diaDe(c, DiaDoCasamento::Registro, "dt_inscr_religioso"), diaDe(c, DiaDoCasamento::Celebracao, "dt_casamento")})
        linha.campo(dia.isEmpty() ? QString("00/00/0000") : dia);
    for (const auto &[coluna, largura] : limpos) linha.campo(limpo(coluna, largura));
    return linha.campo("M").campo(limpo("no_obs", 300)).pronta();
}

static QString linhaDoObito(const Linha &o)
{
    const bool solteiro = Ob::EstadoCivil(o["est_civil_pessoa"].toInt()) == Ob::EstadoCivil::Solteiro;
    const QString cartorio = o[numeroDe(o, "cd_cartorio_ca") ? "cd_cartorio_ca" : "cd_cartorio_na"];
    return LinhaSeparada().campo("*4").campo(solteiro ? "N" : "C").campo(cartorio, larguraDoCartorio).pronta();
}

QString linhaDoLote(Lote lote, const Linha &registro)
{
    return lote == Lote::Obito ? linhaDoObito(registro) : linhaDoCasamento(registro);
}
} // namespace Comunicacao
