#include "death/obito.h"
#include "death/valoresObito.h"
#include "models/funcoes.h"

/// The model's own words, or `texto` where it has none.
static QString ou(const QString &parte, const QString &texto) { return parte.isEmpty() ? texto : parte; }

/// A list's entry. The model may replace it: the first two by its alternative, the others by its prefix.
static QString palavra(const ContextoCampo &campo, int codigo, const QStringList &textos)
{
    constexpr int comAlternativa = 2;
    const QString texto = textos.value(codigo).trimmed();
    return texto.isEmpty() ? "" : ou(codigo < comAlternativa ? campo.alternativa : campo.prefixo, texto);
}

static std::optional<QString> tipoMorte(const ContextoCampo &campo, const FontesModelo &f)
{
    return palavra(campo, codigoModelo("cd_causa_morte", registroAberto(f.obito)), Ob::causasMorte);
}

static std::optional<QString> localFalecimento(const ContextoCampo &campo, const FontesModelo &f)
{
    return palavra(campo, codigoModelo("cd_local_falecimento", registroAberto(f.obito)),
                   Ob::locais.first(int(Ob::Local::Ignorado)));
}

static std::optional<QString> origemInforma(const ContextoCampo &campo, const FontesModelo &f)
{
    const int codigo = codigoModelo("fonte_informacao", registroAberto(f.obito));
    if (codigo <= 0) return campo.alternativa;
    return palavra(campo, codigo, Ob::fontes);
}

static std::optional<QString> comDe(const ContextoCampo &, const FontesModelo &f)
{
    using enum Ob::EstadoCivil;
    const auto estado = Ob::EstadoCivil(codigoModelo("est_civil_pessoa", registroAberto(f.obito)));
    if (f.obito.texto("no_conjuge").isEmpty()) return "";
    if (estado == Casado) return "com";
    return estado == Desquitado || estado == Divorciado || estado == Viuvo || estado == Separado ? "de" : "";
}

static std::optional<QString> nada(const ContextoCampo &, const FontesModelo &) { return ""; }

static Ob::Resposta respostaEm(const char *coluna, const FontesModelo &f)
{
    return Ob::Resposta(codigoModelo(coluna, registroAberto(f.obito)));
}

/// An answer never given is unknown: the certificate must not say yes.
static QString simOuNao(const ContextoCampo &campo, Ob::Resposta resposta)
{
    switch (resposta) {
    case Ob::Resposta::Nao: return campo.alternativa;
    case Ob::Resposta::Sim: return campo.prefixo;
    case Ob::Resposta::Nenhuma:
    case Ob::Resposta::Ignorado: return ou(campo.alternativa2, "Ignorado");
    default: return campo.sufixo;
    }
}

static std::optional<QString> deixouBens(const ContextoCampo &campo, const FontesModelo &f)
{
    return simOuNao(campo, respostaEm("deixou_bens", f));
}

static std::optional<QString> deixouTestamento(const ContextoCampo &campo, const FontesModelo &f)
{
    return simOuNao(campo, respostaEm("deixou_testamento", f));
}

static std::optional<QString> eraEleitor(const ContextoCampo &campo, const FontesModelo &f)
{
    if (!f.obito.aberto()) return "";
    const Ob::Resposta resposta = respostaEm("cd_eleitor", f);
    if (resposta < Ob::Resposta::Nao || resposta > Ob::Resposta::Ignorado) return {};
    return simOuNao(campo, resposta);
}

static std::optional<QString> deixouFilhos(const ContextoCampo &campo, const FontesModelo &f)
{
    const Ob::Resposta resposta = respostaEm("deixou_filhos", f);
    if (resposta < Ob::Resposta::Nao) return {};
    if (resposta == Ob::Resposta::Ignorado) return ou(campo.alternativa2, "Ignorado");
    QString texto;
    if (resposta == Ob::Resposta::Nao) texto = ou(campo.alternativa, "Não");
    if (resposta == Ob::Resposta::Sim) texto = ou(campo.prefixo, "Sim");
    if (f.obito.valor("ob_resumo.obs1").isNull()) return texto;
    for (const char *linha : {"obs1", "obs2", "obs3", "obs4", "obs5"})
        texto += f.obito.valor(QString("ob_resumo.") + linha).toString();
    return texto;
}

static std::optional<QString> pais(const ContextoCampo &, const FontesModelo &f)
{
    const RegistroModelo &ob = f.obito;
    return casal(ob.texto("no_pai"), ob.texto("pai_falecido") == "S", ob.texto("no_mae"), ob.texto("mae_falecida") == "S");
}

/// "fxListaOb(deixou_bens)": the entry that the death window shows for a column; nothing where none was chosen.
static std::optional<QString> lista(const ContextoCampo &campo, const FontesModelo &f)
{
    const QString coluna = campo.nome.section('(', -1).section(')', 0, 0).trimmed().toLower();
    const RegistroModelo &ob = registroAberto(f.obito);
    const QMap<QString, QStringList> listas{{"est_civil_pessoa", Ob::estadosCivis(Ob::Sexo(codigoModelo("obito.cd_sexo", ob)))},
                                            {"deixou_bens", Ob::respostasDosBens},
                                            {"deixou_filhos", Ob::respostas},
                                            {"deixou_testamento", Ob::respostas},
                                            {"cd_eleitor", Ob::respostas},
                                            {"cd_cremado", Ob::naoSim},
                                            {"cd_encontrado_morto", Ob::naoSim},
                                            {"cd_duracao_gest", Ob::gestacoes},
                                            {"nu_gemeo", Ob::gemeos}};
    if (!listas.contains(coluna)) return {};
    const int lugar = codigoModelo(coluna, ob);
    const QString entrada = listas[coluna].value(lugar).trimmed();
    const bool emSemanas = coluna == "cd_duracao_gest" && lugar > int(Ob::Gestacao::Ignorada);
    return emSemanas ? entrada + " semanas" : entrada;
}

static std::optional<QString> filiacao(const ContextoCampo &, const FontesModelo &f)
{
    return QualificaPais(valoresObito(leObito(registroAberto(f.obito).valor("obito.ID").toLongLong())));
}

// The lists of a transcribed death have a blank entry first, and so other places than those of a death.
namespace Transcrito {
enum Resposta { EmBranco, Nao, Sim };
enum EstadoCivil { Separado = 6, Ignorado };
} // namespace Transcrito

static RegistroModelo transcricao(const FontesModelo &f) { return f.livroE.value("e_transcricao_obito"); }

/// The position in one of its lists; -1 for Null. A list without a choice stores -1, which counts as one more unknown code.
static int posicao(const QString &coluna, const RegistroModelo &r)
{
    constexpr int desconhecida = 99;
    const int codigo = codigoModelo(coluna, r);
    return codigo < 0 && !r.texto(coluna).isEmpty() ? desconhecida : codigo;
}

/// The words for a code from 1 on, which the second alternative replaces.
static QString resposta(const ContextoCampo &campo, int codigo, const QStringList &textos)
{
    return codigo == Transcrito::EmBranco ? campo.alternativa : ou(campo.alternativa2, textos.value(codigo - 1));
}

/// Without an answer the model's own words stand, of an unknown one only the suffix.
static QString respostaOuSufixo(const ContextoCampo &campo, int codigo, const QStringList &textos)
{
    if (codigo < 0) return campo.prefixo + campo.sufixo;
    return codigo > textos.size() ? campo.sufixo : resposta(campo, codigo, textos);
}

static std::optional<QString> bensTranscricao(const ContextoCampo &campo, const FontesModelo &f)
{
    return respostaOuSufixo(campo, posicao("deixou_bens", registroAberto(transcricao(f))),
                            {"deixa bens: Não", "deixa bens: Sim", "deixa bens: Ignorado", "deixa bens: Deixa bens reais",
                             "deixa bens: Deixa bens em usufruto"});
}

static std::optional<QString> eleitorTranscricao(const ContextoCampo &campo, const FontesModelo &f)
{
    return respostaOuSufixo(campo, posicao("cd_eleitor", registroAberto(transcricao(f))),
                            {", era eleitor(a): Não", ", era eleitor(a): Sim", ", era eleitor(a): Ignorado"});
}

static std::optional<QString> viuvaTranscricao(const ContextoCampo &campo, const FontesModelo &f)
{
    const RegistroModelo r = transcricao(f);
    const int codigo = posicao("cd_deixaViuva", registroAberto(r));
    if (codigo < 0) return {};
    if (codigo > Transcrito::Sim) return campo.prefixo + campo.sufixo;
    return resposta(campo, codigo, {", deixa viúvo(a): Não", ", deixa viúvo(a): Sim, " + r.valor("no_conjuge").toString()});
}

static std::optional<QString> testamentoTranscricao(const ContextoCampo &, const FontesModelo &f)
{
    const RegistroModelo r = transcricao(f);
    if (!r.aberto()) return "";
    const int codigo = posicao("deixou_testamento", r);
    if (codigo < 0) return {};
    return QStringList{"", ", deixa testamento: Não", ", deixa testamento: Sim", ", deixa testamento: Ignorado"}.value(codigo);
}

static std::optional<QString> filhosTranscricao(const ContextoCampo &, const FontesModelo &f)
{
    const RegistroModelo r = transcricao(f);
    if (!r.aberto()) return "";
    const int codigo = posicao("deixou_filhos", r);
    if (codigo < 0) return {};
    return QStringList{"", ", deixa filhos(as): Não", ", deixa filhos(as): Sim" + seHa(", ", r.texto("Resumo")),
                       ", deixa filhos(as): Ignorado"}
        .value(codigo);
}

static std::optional<QString> estadoCivilTranscricao(const ContextoCampo &, const FontesModelo &f)
{
    const RegistroModelo r = transcricao(f);
    if (!r.aberto()) return "";
    const int codigo = posicao("est_civil_pessoa", r);
    if (codigo < 0) return {};
    if (codigo == Transcrito::Ignorado) return "Ignorado";
    if (r.valor("cd_sexo").isNull()) return "";
    const QString fim = r.texto("cd_sexo") == "Feminino" ? "a" : "o";
    const QString inicio = QStringList{"", "Casad", "Desquitad", "Divorciad", "Viúv", "Solteir", "Separad"}.value(codigo);
    return inicio.isEmpty() ? "" : inicio + fim + (codigo == Transcrito::Separado ? " Judicialmente" : "");
}

QList<FuncaoModelo> funcoesObito()
{
    return {
        {"fxTipoMorte", tipoMorte, Enfeite::Nenhum},
        {"fxLocalFalecimento", localFalecimento, Enfeite::Nenhum},
        {"fxOrigemInforma", origemInforma, Enfeite::Nenhum},
        {"fxDeixouBensTrans_OB", bensTranscricao, Enfeite::Nenhum},
        {"fxDeixouBens", deixouBens, Enfeite::Nenhum},
        {"fxDeixouFilhos", deixouFilhos, Enfeite::Nenhum},
        {"fxDeixouTestamento", deixouTestamento, Enfeite::Nenhum},
        {"fxEraEleitorTrans_OB", eleitorTranscricao, Enfeite::Nenhum},
        {"fxEraEleitor", eraEleitor, Enfeite::Nenhum},
        {"fxEstadoCivilTrans_OB", estadoCivilTranscricao, Enfeite::Nenhum},
        {"fxDeixaTestamentoTrans_OB", testamentoTranscricao, Enfeite::Nenhum},
        {"fxDeixaFilhoTrans_OB", filhosTranscricao, Enfeite::Nenhum},
        {"fxDeixaViuvaTrans_OB", viuvaTranscricao, Enfeite::Nenhum},
        {"fxObPais", pais, Enfeite::Nenhum},
        {"fxObQPais", nada, Enfeite::Nenhum},
        {"fxListaOb", lista},
        {"fxFiliacaoOb", filiacao},
        {"fxComDe", comDe, Enfeite::Nenhum},
    };
}
