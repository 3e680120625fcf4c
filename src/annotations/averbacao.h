#pragma once
#include "core/records/registro.h"
#include <optional>

/// A note in the margin of a birth, marriage or death.
struct Averbacao {
    /// As cd_destino keeps it: the number of the book's database.
    enum class Destino { Nascimento = int(Banco::NA), Casamento = int(Banco::CA), Obito = int(Banco::OB) };
    enum class Quem { Ninguem = -1, Noivo, Noiva, Registrando }; ///< as id_quem keeps it

    Destino destino;
    qint64 id; ///< the annotated record's key
    Quem quem;
    QString titulo, texto;
};

/// As titles, these two follow their types when the office renames them.
inline constexpr const char *comunicacaoDeCasamento = "Comunicação de Casamento";
inline constexpr const char *comunicacaoDeFalecimento = "Comunicação de Falecimento";

/// One that the program writes by itself: dated today and signed by this clerk, without a question and without a place in the
/// archive. Inside the caller's transaction on FI. Gives its identifier; 0: it failed.
qint64 gravaAverbacao(const Averbacao &averbacao);

/// Where an annotation's papers are filed.
struct LugarNoArquivo {
    qint64 caixa = 0, posicao = 0;
    QString rotulo() const; ///< "003/0125"
};

/// What a recognition or an adoption writes into a birth. An empty name changes nothing.
struct NovaFiliacao {
    enum class Lado { Nenhum = -1, Pai, Mae };
    QString nome;
    Lado lado = Lado::Nenhum;
    QString genitor = {}, avoM = {}, avoF = {}; ///< the grandparents go with the parent
};

/// Who declared the birth as the parent on this side, or as one of that family, once it names that parent no longer: somebody
/// else to the child. The columns of NA_DECLARANTE that change; none if another declared it.
QVariantMap outroDeclarante(NovaFiliacao::Lado lado, const QVariantMap &declarante, const QVariantMap &pais);

/// One that a clerk files, with all that follows from it.
struct PedidoAverbacao {
    Averbacao averbacao;
    std::optional<LugarNoArquivo> arquivo = {}; ///< none: the office's next position
    bool cancela = false;                       ///< the record goes out of force
    std::optional<NovaFiliacao> filiacao = {};
    QList<Averbacao> dosConjuges = {}; ///< for the spouses' births, filed in the same place
};

struct AverbacaoGravada {
    qint64 id;
    Averbacao averbacao; ///< its text ends in the place in the archive
    LugarNoArquivo arquivo;
    bool cancelou;
    TabelasRegistro nomes;     ///< the columns of the birth that it changed
    bool outroGenitor = false; ///< age, trade, birthplace and home of that parent are still those of the former one
};

/// Rows, effect and counters in one transaction. Nothing: the clerk has been told, and nothing is stored.
std::optional<AverbacaoGravada> arquivaAverbacao(const PedidoAverbacao &pedido);
