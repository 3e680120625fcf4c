#pragma once
#include "core/municipios.h"
#include "platform/clsBaseRc.h"
#include <QDate>
#include <array>

/// The quarterly files for the national statistics institute (IBGE): a line for each act, and a summary (RC-10) of each book.
namespace Ibge {
enum Tipo { Nascimentos, Casamentos, Obitos, Natimortos };
inline constexpr std::array tipos{Nascimentos, Casamentos, Obitos, Natimortos};
inline const QStringList nomesDosTipos{"NASCIMENTO", "CASAMENTO", "ÓBITO", "NATIMORTO"};
Banco bancoDe(Tipo tipo);

enum class Leiaute { De2006, De2015 };
inline constexpr int digitosDaChave = 11; ///< of the office: state, municipality, district and its own number
inline const QString pasta = "C:\\Vessora\\IBGE\\";
QString arquivoDosAtos(Leiaute leiaute, Tipo tipo);
QString arquivoDoResumo(Leiaute leiaute);

struct Trimestre {
    int numero = 0, ano = 0;
    QDate inicio() const { return {ano, 3 * numero - 2, 1}; }
    QString sigla() const { return QString::asprintf("%d%02d", numero, ano % 100); } ///< "219": the second of 2019
};

/// Which acts of a kind a quarter has. Only marriages differ between these.
enum class Selecao {
    Todos,      ///< by the day of the marriage
    Civis,      ///< the older layout writes book B,
    Religiosos, ///< and then book B AUX, a religious marriage by the day of its registration
    Lista,      ///< for the printed list
    Termos,     ///< by the day of the registration, in whose order terms are numbered: for the search for missing ones
};
/// In the order of their terms. Besides their own columns all have chave, termo, situacao, nome and dia.
/// Marriages have celebracao and registro, too.
clsRegistros seleciona(Tipo tipo, Selecao selecao, const Trimestre &trimestre);

/// States and municipalities, read once a run.
struct Codigos {
    Codigos();
    explicit operator bool() const { return municipios && lidos; }
    QString RetornaCodigoUfIBGE(const QString &uf) const; ///< "99" for an unknown state
    QString RetornaCodigoMunicipioIBGE(const QString &cidade,
                                       const QString &uf) const; ///< "99999" if unknown; "" in an unknown state

    struct Estado {
        QString codigo, nome;
    };
    QHash<QString, Estado> estados;
    const Municipios municipios = Municipios::doIbge();
    bool lidos = false;
};

/// What a quarter holds of one book.
struct clsTxtFiles {
    Tipo tipo;
    qint64 NuLivro;
    QString letras;                    ///< of its series, as the layout spells them
    qint64 PriTrimestre, UltTrimestre; ///< its first and last term
    int TotalAnulado = 0, TotalRepetid = 0, linhas = 0;
};

/// Something for the clerk to look at before she sends the files.
struct Achado {
    enum Especie { FaltamDados = 1, TermoInexistente = 2 }; ///< ID_TP_INCO
    Tipo tipo;
    qint64 termo;
    QString livro, folha, nome, texto;
    qint64 id;
    Especie especie;
};

struct Apuracao {
    QStringList linhas;
    QList<clsTxtFiles> livros; ///< in the order in which they begin
    QList<Achado> achados;
};
/// Walks the acts once for their lines, the sums of their books and what they lack.
Apuracao apura(Leiaute leiaute, Tipo tipo, const clsRegistros &atos, const Trimestre &trimestre, const Codigos &codigos);
/// The numbers that each book skips between its first and last term among these acts.
QList<Achado> VerificaTermosInexistentes(Tipo tipo, const clsRegistros &atos);
bool GravaInconsistencias(const QList<Achado> &achados); ///< into TEMP_IBGE_ICON, in place of those before
QString GravaRc10(Leiaute leiaute, const Trimestre &trimestre, const clsTxtFiles &livro); ///< its line in the summary file
} // namespace Ibge
