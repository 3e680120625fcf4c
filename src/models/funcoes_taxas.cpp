#include "core/dinheiro.h"
#include "fees_seals/emolumentos.h"
#include "models/funcoes.h"
#include "platform/controles.h"

namespace {
/// A function that prints the price of an act or group in one line.
struct Resumo {
    const char *funcao;
    qint64 ato, grupo;                  // one of the two; without both the fee is another state's
    const char *emolumentos, *encargos; // the captions of the two amounts
    bool juiz;                          // the line names the fee of the justice of the peace
    bool moeda;                         // amounts read "R$ 10,50", else "10,5"
};
} // namespace

static const Resumo resumos[] = {
    {"fxCertidao_com_averbacao", 0, 68, "Emolumentos...: ", "Encargos...: ", false, true},
    {"fxCertidao_sem_averbacao", 63, 0, "Emolumentos...: ", "Encargos...: ", false, true},
    {"fxCas_Civil_Servico_Registral", 0, 1110, "Emolumentos...: ", "Taxa Fisc. Judiciária...: ", true, true},
    {"fxCas_Civil_fora_Serv_Reg_sede", 0, 1120, "Emolumentos...: ", "Taxa Fisc. Judiciária...: ", true, true},
    {"fxCas_Civil_fora_Serv_Reg_dasede", 0, 1130, "Emolumentos...: ", "Taxa Fisc. Judiciária...: ", true, false},
    {"fxCas_Religioso", 0, 1140, "Certidão...: ", "Taxa Fisc. Judiciária...: ", false, false},
    {"fxCertidaoCa_com_averbacao", 0, 1250, "Certidão com Averbação...: ", "Taxa Fisc. Judiciária...: ", false, false},
    {"fxCertidaoCa_sem_averbacao", 0, 0, "", "", false, false},
    {"fxCertidaoOb_com_averbacao", 0, 1250, "Certidão com Averbação...: ", "Taxa Fisc. Judiciária...: ", false, false},
    {"fxCertidaoOb_sem_averbacao", 0, 0, "", "", false, false},
};

static std::optional<Emolumentos> ValoresAto(qint64 ato)
{
    const clsRegistros linha = clsBaseRc(Banco::FI).Executa("SELECT * FROM SE_ATOS WHERE cd_ato = ?", {ato});
    if (!linha.RecordCount()) return {};
    return emolumentos(*linha.begin());
}

/// Nothing, too, when one of its acts has no row: the sum would be too low.
static std::optional<Emolumentos> ValoresGrupo(qint64 grupo)
{
    const clsRegistros atos =
        clsBaseRc(Banco::FI).Executa("SELECT count(G.cd_ato) AS todos, count(A.cd_ato) AS achados FROM SE_ATOS_GRUPO G "
                                     "LEFT JOIN SE_ATOS A ON A.cd_ato = G.cd_ato WHERE G.cd_grupo = ?",
                                     {grupo});
    if (!atos.valor("todos").toInt() || atos.valor("todos") != atos.valor("achados")) return {};
    return emolumentosGrupo(grupo);
}

static QString valor(qint64 centavos, bool moeda)
{
    return moeda ? "R$ " + dinheiro::texto(centavos) : DataHoraPorExtenso(centavos / 100.0, {});
}

static QString resumo(const Resumo &r)
{
    std::optional<Emolumentos> e;
    if (r.ato) e = ValoresAto(r.ato);
    if (r.grupo) e = ValoresGrupo(r.grupo);
    if (!e) return "Valor não encontrado !";
    const qint64 emol = e->emol + e->farpen;
    QStringList partes{r.emolumentos + valor(emol, r.moeda)};
    if (r.juiz) partes << "Taxa Juiz de Paz...: " + valor(0, r.moeda); // no act of this state's table is that fee
    partes << r.encargos + valor(e->total - emol, r.moeda) << "TOTAL...: " + valor(e->total, r.moeda);
    return partes.join(" / ");
}

static std::optional<QString> resumoDaFuncao(const ContextoCampo &campo, const FontesModelo &)
{
    for (const Resumo &r : resumos)
        if (campo.nome.contains(r.funcao)) return resumo(r);
    return {};
}

static QString ouAlternativa(const ContextoCampo &campo, const QString &texto)
{
    return texto.isEmpty() ? campo.alternativa : campo.prefixo + texto + campo.sufixo;
}

static std::optional<QString> SelosDoForm(const ContextoCampo &campo, const FontesModelo &f)
{
    QStringList codigos;
    for (const Selo &selo : f.selos) codigos << selo.codigo();
    return ouAlternativa(campo, codigos.join(f.juntaSelos));
}

static std::optional<QString> numerosDosSelos(const ContextoCampo &campo, const FontesModelo &f)
{
    // The seals of a whole marriage process are one run, whatever is marked.
    static const QList<qsizetype> selosDeUmProcesso{14, 15, 17};
    if (const QList<Selo> &todos = f.selosListados; selosDeUmProcesso.contains(todos.size()))
        return ouAlternativa(campo, todos.first().numero + " ao " + todos.last().numero);
    QStringList numeros;
    for (const Selo &selo : f.selos) numeros << selo.numero;
    return ouAlternativa(campo, numeros.join(",  "));
}

/// What `texto` says of the seal on the record's term, book and page; of the marked ones when there are any.
template <QString (*texto)(const QString &, const QString &, const QString &, const QList<Selo> &),
          RegistroModelo FontesModelo::*registro>
static std::optional<QString> seloDoRegistro(const ContextoCampo &, const FontesModelo &f)
{
    const RegistroModelo &r = registroAberto(f.*registro);
    return texto(r.texto(r.tem("cd_registro") ? "cd_registro" : "nu_registro"), r.texto("nu_livro"), r.texto("nu_folha"),
                 f.selos);
}

QList<FuncaoModelo> funcoesTaxas()
{
    QList<FuncaoModelo> funcoes{
        {"fxSelosNA", SelosDoForm, Enfeite::Nenhum},
        {"fxSelosCA", numerosDosSelos, Enfeite::Nenhum},
        {"fxSelosOB", SelosDoForm, Enfeite::Nenhum},
        {"fxSeloDigitalCA", seloDoRegistro<SeloDigitalDoTermo, &FontesModelo::casamento>, Enfeite::Nenhum},
        {"fxSeloDigitalNA", seloDoRegistro<SeloDigitalDoTermo, &FontesModelo::nascimento>, Enfeite::Nenhum},
        {"fxSeloDigitalOB", seloDoRegistro<SeloDigitalDoTermo, &FontesModelo::obito>, Enfeite::Nenhum},
        {"fxEmolSeloDigitalCA", seloDoRegistro<EmolumentosSeloDigital, &FontesModelo::casamento>, Enfeite::Nenhum},
        {"fxEmolSeloDigitalNA", seloDoRegistro<EmolumentosSeloDigital, &FontesModelo::nascimento>, Enfeite::Nenhum},
        {"fxEmolSeloDigitalOB", seloDoRegistro<EmolumentosSeloDigital, &FontesModelo::obito>, Enfeite::Nenhum},
    };
    for (const Resumo &r : resumos) funcoes << FuncaoModelo{r.funcao, resumoDaFuncao, Enfeite::Nenhum};
    return funcoes;
}
