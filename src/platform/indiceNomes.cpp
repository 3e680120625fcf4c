#include "indiceNomes.h"
#include "textoPT.h"
#include <sqlite3.h>

namespace {
using Textos = std::vector<std::string>;

struct Busca {
    const char *nome;
    bool (*serve)(std::string_view guardado, std::string_view procurado);
    const char *coringas; ///< the walk ends before the first of these
    const char *teto;     ///< behind a spelling, it sorts after all names that can fit
};
// No text in UTF-8 holds the byte FF; behind an equal name stand only blanks.
constexpr Busca buscas[] = {{"nome_comeca", textoPT::comeca, "", "\xFF"},
                            {"nome_igual", textoPT::igual, "", " !"},
                            {"nome_like", textoPT::parece, "%_", "\xFF"}};

/// Reads ranges of one column in the order of their bytes. After a failure it finds nothing more.
class Indice {
public:
    Indice(sqlite3 *db, const char *tabela, const char *coluna)
    {
        char *sql = sqlite3_mprintf(R"(SELECT rowid, t."%w" COLLATE BINARY FROM "%w" AS t )"
                                    R"(WHERE t."%w" >= ? COLLATE BINARY AND t."%w" < ? COLLATE BINARY ORDER BY 2)",
                                    coluna, tabela, coluna, coluna);
        erro = sqlite3_prepare_v2(db, sql, -1, &m_consulta, nullptr);
        sqlite3_free(sql);
    }
    ~Indice() { sqlite3_finalize(m_consulta); }
    Indice(const Indice &) = delete;

    /// Goes to the first name of a range; false: it holds none.
    bool abre(const std::string &de, const std::string &ate)
    {
        if (erro) return false;
        sqlite3_reset(m_consulta);
        sqlite3_bind_text(m_consulta, 1, de.data(), int(de.size()), SQLITE_TRANSIENT);
        sqlite3_bind_text(m_consulta, 2, ate.data(), int(ate.size()), SQLITE_TRANSIENT);
        return proximo();
    }
    bool proximo()
    {
        const int resultado = sqlite3_step(m_consulta);
        if (resultado != SQLITE_ROW && resultado != SQLITE_DONE) erro = resultado;
        return resultado == SQLITE_ROW;
    }
    sqlite3_int64 chave() const { return sqlite3_column_int64(m_consulta, 0); }
    std::string_view nome() const
    {
        const auto *texto = reinterpret_cast<const char *>(sqlite3_column_text(m_consulta, 1));
        return {texto, size_t(sqlite3_column_bytes(m_consulta, 1))};
    }
    bool falta() const { return !erro && sqlite3_stmt_status(m_consulta, SQLITE_STMTSTATUS_SORT, 0); } ///< known after abre()

    int erro = SQLITE_OK;

private:
    sqlite3_stmt *m_consulta = nullptr;
};

/// Those of the spellings of one more letter with which a stored name begins.
Textos comMaisUmaLetra(Indice &indice, const Textos &inicios, const textoPT::Grafias &letra)
{
    Textos existentes;
    for (const std::string &inicio : inicios) {
        std::string visto; // the name found last: there is none between it and the spelling that led to it
        for (const std::string &grafia : letra) {
            const std::string tentado = inicio + grafia;
            if (visto < tentado) {
                if (!indice.abre(tentado, inicio + '\xFF')) break;
                visto = indice.nome();
            }
            if (visto.starts_with(tentado)) existentes.push_back(tentado);
        }
    }
    return existentes;
}

struct Achado {
    sqlite3_int64 chave;
    std::string nome;
};

std::vector<Achado> procura(Indice &indice, const Busca &busca, std::string_view procurado)
{
    Textos inicios{""};
    std::string teto = busca.teto;
    for (const textoPT::Grafias &letra : textoPT::grafias(procurado.substr(0, procurado.find_first_of(busca.coringas)))) {
        inicios = comMaisUmaLetra(indice, inicios, letra);
        if (!indice.falta()) continue;
        inicios = {""}; // without an index each step would read the table: read it just once more
        teto = "\xFF";
        break;
    }
    std::vector<Achado> achados;
    for (const std::string &inicio : inicios)
        for (bool tem = indice.abre(inicio, inicio + teto); tem; tem = indice.proximo())
            if (busca.serve(indice.nome(), procurado)) achados.push_back({indice.chave(), std::string(indice.nome())});
    return achados;
}

// To SQLite each search is a virtual table, whose first three hidden columns are the arguments.
constexpr int argumentos = 3;
struct Tabela : sqlite3_vtab {
    sqlite3 *db;
    const Busca *busca;
};
struct Cursor : sqlite3_vtab_cursor {
    std::vector<Achado> achados;
    size_t atual = 0;
};
Cursor &meu(sqlite3_vtab_cursor *cursor) { return *static_cast<Cursor *>(cursor); }

int conecta(sqlite3 *db, void *busca, int, const char *const *, sqlite3_vtab **tabela, char **)
{
    const int erro =
        sqlite3_declare_vtab(db, "CREATE TABLE x(chave INTEGER, tabela HIDDEN, coluna HIDDEN, procurado HIDDEN, nome HIDDEN)");
    if (!erro) *tabela = new Tabela{{}, db, static_cast<const Busca *>(busca)};
    return erro;
}

int planeja(sqlite3_vtab *, sqlite3_index_info *plano)
{
    int dados = 0;
    for (int i = 0; i < plano->nConstraint; ++i) {
        const auto &condicao = plano->aConstraint[i];
        const bool argumento = condicao.iColumn >= 1 && condicao.iColumn <= argumentos;
        if (!argumento || !condicao.usable || condicao.op != SQLITE_INDEX_CONSTRAINT_EQ) continue;
        plano->aConstraintUsage[i] = {.argvIndex = condicao.iColumn, .omit = true};
        ++dados;
    }
    plano->estimatedCost = 1;
    return dados == argumentos ? SQLITE_OK : SQLITE_CONSTRAINT;
}

int filtra(sqlite3_vtab_cursor *cursor, int, const char *, int, sqlite3_value **valores)
{
    const auto texto = [&](int i) { return reinterpret_cast<const char *>(sqlite3_value_text(valores[i])); };
    auto *tabela = static_cast<Tabela *>(cursor->pVtab);
    meu(cursor).achados.clear();
    meu(cursor).atual = 0;
    if (!texto(2)) return SQLITE_OK; // Null is nobody's name
    Indice indice(tabela->db, texto(0), texto(1));
    meu(cursor).achados = procura(indice, *tabela->busca, texto(2));
    if (indice.erro) tabela->zErrMsg = sqlite3_mprintf("%s", sqlite3_errmsg(tabela->db));
    return indice.erro;
}

sqlite3_module modulo()
{
    sqlite3_module m{};
    m.xConnect = conecta;
    m.xBestIndex = planeja;
    m.xFilter = filtra;
    m.xDisconnect = [](sqlite3_vtab *tabela) {
        delete static_cast<Tabela *>(tabela);
        return SQLITE_OK;
    };
    m.xOpen = [](sqlite3_vtab *, sqlite3_vtab_cursor **cursor) {
        *cursor = new Cursor{};
        return SQLITE_OK;
    };
    m.xClose = [](sqlite3_vtab_cursor *cursor) {
        delete &meu(cursor);
        return SQLITE_OK;
    };
    m.xNext = [](sqlite3_vtab_cursor *cursor) {
        ++meu(cursor).atual;
        return SQLITE_OK;
    };
    m.xEof = [](sqlite3_vtab_cursor *cursor) { return int(meu(cursor).atual >= meu(cursor).achados.size()); };
    m.xColumn = [](sqlite3_vtab_cursor *cursor, sqlite3_context *resultado, int coluna) {
        const Achado &achado = meu(cursor).achados[meu(cursor).atual];
        if (coluna == 0) sqlite3_result_int64(resultado, achado.chave);
        if (coluna > argumentos) sqlite3_result_text(resultado, achado.nome.c_str(), -1, SQLITE_TRANSIENT);
        return SQLITE_OK;
    };
    m.xRowid = [](sqlite3_vtab_cursor *cursor, sqlite3_int64 *linha) {
        *linha = sqlite3_int64(meu(cursor).atual);
        return SQLITE_OK;
    };
    return m;
}
} // namespace

void registraIndiceNomes(sqlite3 *db)
{
    static const sqlite3_module comum = modulo();
    for (const Busca &busca : buscas) sqlite3_create_module(db, busca.nome, &comum, const_cast<Busca *>(&busca));
}
