#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "models/frases.h"
#include "models/funcoes.h"
#include "platform/clsBaseRc.h"

using Texto = std::optional<QString>;

/// Where the letter of "012 B AUX" begins. Books typed by hand have no leading zeros: "12 A".
static qsizetype inicioLetra(const QString &livro)
{
    const qsizetype letra = std::ranges::find_if(livro, [](QChar c) { return c.isLetter(); }) - livro.begin();
    constexpr qsizetype lugarHabitual = 4; // behind three digits and a blank
    return letra > 0 && letra < livro.size() ? letra : lugarHabitual;
}

static QString numeroLivro(const FontesModelo &f) { return f.etiquetaLivro.left(inicioLetra(f.etiquetaLivro)).trimmed(); }
static QString letraLivro(const FontesModelo &f) { return f.etiquetaLivro.mid(inicioLetra(f.etiquetaLivro)).trimmed(); }

namespace {
/// Where the terms of a book stand, with the columns of their number and date.
struct Termos {
    Banco banco;
    const char *tabela, *termo, *dia;
};
} // namespace

static Termos termosDaLetra(const QString &letra)
{
    if (letra == "A") return {Banco::NA, "NASCIMENTO", "cd_registro", "dt_registro"};
    if (letra == "B") return {Banco::CA, "CASAMENTO", "nu_registro", "dt_casamento"};
    return {Banco::OB, "OBITO", "nu_registro", "dt_cadastro"};
}

/// First and last term and date of the labelled book. A label without them must not be printed.
static clsRegistros limites(const FontesModelo &f)
{
    const auto [banco, tabela, termo, dia] = termosDaLetra(letraLivro(f).left(1).toUpper());
    clsRegistros livro =
        clsBaseRc(banco).Executa(QString("SELECT min(%1) AS TermoInicial, max(%1) AS TermoFinal, min(%2) AS DataInicial, "
                                         "max(%2) AS DataFinal FROM %3 WHERE nu_livro IN "
                                         "(SELECT DISTINCT nu_livro FROM %3 WHERE trim(nu_livro) = trim(?)) AND %1 > 0")
                                     .arg(termo, dia, tabela),
                                 {f.etiquetaLivro.isEmpty() ? "0" : f.etiquetaLivro});
    if (!livro || livro.valor("DataInicial").isNull()) throw ErroModelo{};
    return livro;
}

static Texto etiqueta(const ContextoCampo &campo, const FontesModelo &f)
{
    if (!campo.alternativa.isEmpty()) return campo.alternativa;
    const clsRegistros livro = limites(f);
    return livro["TermoInicial"] + " - " + livro["TermoFinal"];
}

static Texto datas(const ContextoCampo &, const FontesModelo &f)
{
    if (f.etiquetaLivro.isEmpty()) return " - ";
    const clsRegistros livro = limites(f);
    return data(livro.valor("DataInicial")) + " - " + data(livro.valor("DataFinal"));
}

static Texto emissao(const ContextoCampo &, const FontesModelo &f) { return DataHoraPorExtenso(f.termoLivro.emissao, "!2!"); }

/// Of the number that the text begins with: "1.200 fls".
static QString extenso(QString numero, const QString &sexo)
{
    return clsRotinas::Executa(int(Functions::Valor(numero.remove('.'))), sexo);
}

template <QString TermoLivro::*caixa>
static Texto digitado(const ContextoCampo &, const FontesModelo &f)
{
    return f.termoLivro.*caixa;
}

template <QString TermoLivro::*caixa>
static Texto aparado(const ContextoCampo &, const FontesModelo &f)
{
    return (f.termoLivro.*caixa).trimmed();
}

static Texto mesAtos(const ContextoCampo &, const FontesModelo &f)
{
    if (!f.gratuitos) return {};
    const QDate fim = f.gratuitos->fim;
    if (!fim.isValid()) throw ErroModelo{};
    return clsRotinas::mes(fim.month()).toUpper() + fim.toString("/yyyy");
}

using Atos = QList<AtosGratuitos::Ato>;

/// "Livro 001 A, 10 (05/03/2024) a 14 (06/03/2024)" for each run of one book.
template <Atos AtosGratuitos::*lista>
static Texto termos(const ContextoCampo &, const FontesModelo &f)
{
    if (!f.gratuitos) return {};
    const auto termo = [](const AtosGratuitos::Ato &ato) { return QString("%1 (%2)").arg(ato.termo).arg(data(ato.data)); };
    const Atos &atos = (*f.gratuitos).*lista;
    QStringList livros;
    qsizetype fim = 0;
    while (fim < atos.size()) {
        const qsizetype primeiro = fim;
        const QString livro = atos[primeiro].livro.trimmed();
        while (fim < atos.size() && atos[fim].livro.trimmed() == livro) ++fim;
        livros << "Livro " + livro + ", " + termo(atos[primeiro]) + " a " + termo(atos[fim - 1]);
    }
    return livros.isEmpty() ? "Nenhum ato" : livros.join(" - ");
}

template <Atos AtosGratuitos::*...listas>
static Texto conta(const ContextoCampo &, const FontesModelo &f)
{
    if (!f.gratuitos) return {};
    return QString::number((((*f.gratuitos).*listas).size() + ...));
}

static Valores valoresDoTermoLivro(const FontesModelo &f)
{
    const TermoLivro &t = f.termoLivro;
    if (t.livro.isEmpty()) return {};
    return {{"folhas", t.folhas.trimmed()},
            {"folhasPorExtenso", extenso(t.folhas, "F").trimmed()},
            {"inicial", t.termoInicial.trimmed()},
            {"final", t.termoFinal.trimmed()}};
}

FrasesModelo frasesTermoLivro()
{
    return {valoresDoTermoLivro,
            {{"folhas_do_livro", "[folhas?{folhas} ({folhasPorExtenso}) folhas, todas|folhas] numeradas e por mim rubricadas"},
             {"termos_do_livro", "[, destinadas aos termos de nº {inicial}[ a {final}]]"}}};
}

QList<FuncaoModelo> funcoesLivros()
{
    using T = TermoLivro;
    using A = AtosGratuitos;
    const auto numero = [](const ContextoCampo &, const FontesModelo &f) -> Texto { return numeroLivro(f); };
    const auto letra = [](const ContextoCampo &, const FontesModelo &f) -> Texto { return letraLivro(f); };
    const auto folhas = [](const ContextoCampo &, const FontesModelo &f) -> Texto { return extenso(f.termoLivro.folhas, "F"); };
    const auto livro = [](const ContextoCampo &, const FontesModelo &f) -> Texto { return extenso(f.termoLivro.livro, "M"); };
    return {
        {"fxEtiquetaLivro", etiqueta, Enfeite::Nenhum},
        {"fxDataLivro", datas, Enfeite::Nenhum},
        {"fxNumeroLivro", numero, Enfeite::Nenhum},
        {"fxLetraLivro", letra, Enfeite::Nenhum},
        {"fxNuFolhasExtenso", folhas, Enfeite::Nenhum},
        {"fxNuFolhas", digitado<&T::folhas>, Enfeite::Nenhum},
        {"fxNuLivroExtensoAC", livro, Enfeite::Nenhum},
        {"fxNuLivroAC", digitado<&T::livro>, Enfeite::Nenhum},
        {"fxTipoLivro", digitado<&T::tipo>, Enfeite::Nenhum},
        {"fxNuVerso", aparado<&T::termoInicial>, Enfeite::Nenhum},
        {"fxNuAnverso", aparado<&T::termoFinal>, Enfeite::Nenhum},
        {"fxDtAC", emissao, Enfeite::Nenhum},
        {"fxMesAtos", mesAtos, Enfeite::Nenhum},
        {"fxTermosNA", termos<&A::nascimentos>, Enfeite::Nenhum},
        {"fxTermosOB", termos<&A::obitos>, Enfeite::Nenhum},
        {"fxTermosNT", termos<&A::natimortos>, Enfeite::Nenhum},
        {"fxNuAtosNA", conta<&A::nascimentos>, Enfeite::Nenhum},
        {"fxNuAtosOB", conta<&A::obitos>, Enfeite::Nenhum},
        {"fxNuAtosNT", conta<&A::natimortos>, Enfeite::Nenhum},
        {"fxTotalGeralAtos", conta<&A::nascimentos, &A::obitos, &A::natimortos>, Enfeite::Nenhum},
    };
}
