#pragma once
#include "core/records/livros.h"
#include "platform/clsBaseRc.h"
#include "reference/cartoriosDeFora.h"
#include "reference/clsImport.h"
#include <QMap>

/// What tells births, marriages and deaths apart when they are imported.
struct EspecieRegistro {
    const char *sigla; ///< of the database and its tables
    const LivroRegistro &(*livro)();
    const char *contador;  ///< of its keys
    QStringList nomes;     ///< the columns that name who is registered
    QStringList iguais;    ///< one of ours with the same values is the same record; the first two must be filled
    const char *jaExiste;  ///< SQL that finds such records by those values: their key, place and state
    const char *lugar;     ///< two with another term or book here are two records all the same
    QStringList satelites; ///< with one row a record
    const char *varias;    ///< a table with any number of rows a record, or null
    const char *movimento; ///< the text of its audit row
    const char *averbacao, *importado, *fim; ///< pieces of the messages
};
extern const EspecieRegistro especieNascimento, especieCasamento, especieObito;

/// Copies records of another installation into the live databases, each under the next free key.
class Importacao {
public:
    /// `averbacoes` null: without annotations. An office that `cartorios` lacks is dropped.
    Importacao(const EspecieRegistro &especie, clsImport &origem, clsImport *averbacoes, CodigosDeCartorio cartorios);
    bool prepara();              ///< compares the tables of both sides; false: one is missing, and the clerk has been told
    void registro(qint64 linha); ///< inside a transaction on the database of the kind, LivroE and, with annotations, FI
    QStringList mensagens;       ///< for the caller to show and empty, once the transaction of their records is stored

private:
    struct Coluna {
        int origem; ///< its place in the foreign row
        bool texto, cartorio;
    };
    struct Tabela {
        QString insere;
        QList<Coluna> colunas;
    };
    bool compara(clsImport &origem, const QString &tabela, const QStringList &chaves);
    bool passaAsChaves();
    void naoVoltaAoCentro(qint64 id);
    bool existe(const QVariantList &iguais, const clsRegistros &r);
    bool corrigidoAqui(const QVariantMap &lugar, const QString &matricula);
    void copia(const QString &tabela, const QVariantList &chaves, const clsRegistros &linhas, int linha = 0);
    void copiaAverbacoes(qint64 antiga, qint64 nova);

    const EspecieRegistro &m_especie;
    const LivroRegistro &m_livro;
    clsImport &m_origem, *m_averbacoes;
    const CodigosDeCartorio m_cartorios;
    QMap<QString, Tabela> m_tabelas;
    clsBaseRc m_base;
    qint64 m_primeira = 0; ///< the lowest key that a record can get in this run
};
