#include "Jet.h"
#include "Caminhos.h"
#include "Estacao.h"
#include "clsLigacao.h"
#include "textoPT.h"
#include "vfsBanco.h"
#include <QCoreApplication>
#include <QDateTime>
#include <QFile>
#include <cmath>
#include <glib.h>
#include <mdbtools.h>

Jet::Jet() : m_ligacao(std::make_unique<clsLigacao>()) {}
Jet::~Jet() { m_ligacao->fecha(); }
clsRegistros Jet::Executa(const QString &sql, const QVariantList &valores) { return m_ligacao->passo(sql, valores); }
QString Jet::erro() const { return m_ligacao->erro; }

void Jet::indexa(const QString &tabela, const QString &coluna)
{
    m_ligacao->passo(QString("CREATE INDEX IF NOT EXISTS \"%1 %2\" ON \"%1\" (\"%2\")").arg(tabela, coluna));
}

bool Jet::abre(const QString &caminho)
{
    m_ligacao->fecha();
    QString arquivo = Caminhos::nativo(caminho);
    QFile original(arquivo);
    if (!original.open(QIODevice::ReadOnly)) return false;
    const bool convertido = original.peek(16).startsWith("SQLite format 3");
    if (!convertido) {
        arquivo = m_pasta.filePath("copia");
        QFile::remove(arquivo);
        // In a process of its own: some damaged files keep the reader busy for ever.
        constexpr int segundosDeEspera = 600;
        const QString programa = QCoreApplication::applicationDirPath() + "/vessora";
        if (Estacao::executa(programa, {"--jet", original.fileName(), arquivo}, segundosDeEspera) != 0) return false;
    }
    const int modo = convertido ? SQLITE_OPEN_READONLY : SQLITE_OPEN_READWRITE;
    if (vfsBanco::abre(arquivo.toStdString(), &m_ligacao->db, modo)) return false;
    registraTexto(m_ligacao->db);
    return true;
}

static const char *tipo(int tipoJet)
{
    switch (tipoJet) {
    case MDB_BOOL:
    case MDB_BYTE:
    case MDB_INT: return "SMALLINT";
    case MDB_LONGINT: return "INTEGER";
    case MDB_MONEY:
    case MDB_FLOAT:
    case MDB_DOUBLE:
    case MDB_NUMERIC: return "REAL";
    case MDB_DATETIME: return "DATE";
    case MDB_BINARY:
    case MDB_OLE: return "BLOB";
    default: return "TEXT";
    }
}

static QVariant valor(MdbHandle *mdb, MdbColumn *c)
{
    const int onde = c->cur_value_start, bytes = c->cur_value_len;
    if (c->col_type == MDB_BOOL) return bytes ? 0 : 1; // for this type the library keeps "is false" in the length
    if (!onde) return {};                              // Null; an empty text looks the same
    const auto texto = [](char *t) {
        QString r = QString::fromUtf8(t);
        g_free(t);
        return r;
    };
    switch (c->col_type) {
    case MDB_DATETIME: { // days since 30/12/1899, the fraction being the time; the library's own texts lose the years before 1900
        double dia;
        const double hora = std::abs(std::modf(mdb_pg_get_double(mdb, onde), &dia));
        const QDateTime t = QDate(1899, 12, 30).addDays(qint64(dia)).startOfDay(Qt::UTC).addSecs(qRound64(hora * 86400));
        return t.time() == QTime(0, 0) ? QVariant(t.date()) : QVariant(t);
    }
    case MDB_DOUBLE: return mdb_pg_get_double(mdb, onde);
    case MDB_FLOAT: return QString::number(mdb_pg_get_single(mdb, onde), 'g', 7).toDouble(); // 0.1, not 0.10000000149
    case MDB_NUMERIC: return texto(mdb_numeric_to_string(mdb, onde, c->col_scale, c->col_prec)).toDouble();
    case MDB_BINARY: return QByteArray(reinterpret_cast<char *>(mdb->pg_buf) + onde, bytes);
    case MDB_OLE: {
        size_t tamanho = 0;
        void *dados = mdb_ole_read_full(mdb, c, &tamanho);
        const QByteArray r(static_cast<char *>(dados), qsizetype(tamanho));
        free(dados);
        return r;
    }
    default: return texto(mdb_col_to_string(mdb, mdb->pg_buf, onde, c->col_type, bytes));
    }
}

static QString nome(const char *n) { return '"' + QString::fromUtf8(n).replace('"', "\"\"") + '"'; }

/// The commands that give the copy the table's indexes: whoever imports a record looks for its rows in the other tables.
static QStringList indicesDe(MdbTableDef *tabela, const QStringList &nomes)
{
    const QString alvo = nome(tabela->name);
    QStringList indices;
    mdb_read_indices(tabela);
    for (unsigned i = 0; i < tabela->indices->len; ++i) {
        const auto *indice = static_cast<MdbIndex *>(g_ptr_array_index(tabela->indices, i));
        QStringList chaves;
        for (unsigned k = 0; k < indice->num_keys; ++k) chaves << nomes.value(indice->key_col_num[k] - 1);
        if (!chaves.isEmpty())
            indices << "CREATE INDEX " + nome(tabela->name + QByteArray::number(i)) + " ON " + alvo + " (" + chaves.join(", ") +
                           ')';
    }
    return indices;
}

static bool copiaTabela(MdbHandle *mdb, MdbCatalogEntry *entrada, clsLigacao &para)
{
    MdbTableDef *tabela = mdb_read_table(entrada);
    if (!tabela || !mdb_read_columns(tabela)) return false;
    QList<MdbColumn *> colunas;
    QStringList nomes, declaradas, marcas;
    QList<QByteArray> ole; // its reader works in a buffer that must be bound
    for (unsigned i = 0; i < tabela->num_cols; ++i) {
        auto *c = static_cast<MdbColumn *>(g_ptr_array_index(tabela->columns, i));
        colunas << c;
        nomes << nome(c->name);
        declaradas << nomes.last() + ' ' + tipo(c->col_type);
        marcas << "?";
        if (c->col_type != MDB_OLE) continue;
        ole << QByteArray(qsizetype(mdb->bind_size), 0);
        mdb_bind_column(tabela, int(i) + 1, ole.last().data(), nullptr);
    }
    const QString alvo = nome(tabela->name);
    const QStringList indices = indicesDe(tabela, nomes);

    if (!para.passo("CREATE TABLE " + alvo + " (" + declaradas.join(", ") + ')')) return false;
    const QString insere = "INSERT INTO " + alvo + " VALUES (" + marcas.join(", ") + ')';
    unsigned lidas = 0;
    mdb_rewind_table(tabela);
    for (; mdb_fetch_row(tabela); ++lidas) {
        QVariantList linha;
        for (MdbColumn *c : colunas) linha << valor(mdb, c);
        if (!para.passo(insere, linha)) return false;
    }
    for (const QString &indice : indices) para.passo(indice);
    return lidas == tabela->num_rows; // else the file was cut
}

int Jet::copia(const QString &de, const QString &para)
{
    MdbHandle *mdb = mdb_open(QFile::encodeName(de), MDB_NOFLAGS);
    const GPtrArray *catalogo = mdb ? mdb_read_catalog(mdb, MDB_TABLE) : nullptr;
    clsLigacao copia;
    if (!catalogo || sqlite3_open(para.toUtf8(), &copia.db)) return 1;
    mdb_set_bind_size(mdb, 100000); // longer texts are cut
    copia.passo("PRAGMA journal_mode=OFF");
    copia.passo("PRAGMA synchronous=OFF");
    copia.passo("BEGIN");
    bool completo = false;
    for (unsigned i = 0; i < catalogo->len; ++i) {
        auto *entrada = static_cast<MdbCatalogEntry *>(g_ptr_array_index(catalogo, i));
        const bool lista = !qstrcmp(entrada->object_name, "MSysObjects"); // it names all tables: a cut file lacks some or itself
        if ((lista || mdb_is_user_table(entrada)) && !copiaTabela(mdb, entrada, copia)) return 1;
        completo |= lista;
    }
    return completo && copia.passo("COMMIT") ? 0 : 1;
}
