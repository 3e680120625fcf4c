#pragma once
#include "core/records/tiposLivroE.h"
#include <QVariant>

/// A column with the code of the city or profession that another column names.
struct CodigoLivroE {
    const char *codigo, *nome;
    const char *uf = nullptr; ///< none: a profession
};

/// The acts of one kind of book E, without a window. A row is its values by column, spelt as in the schema.
class atoLivroE {
public:
    enum class Gravacao {
        Gravado,
        Falhou,       ///< the clerk has been told
        LugarOcupado, ///< another act stands there; nobody has been told yet
    };

    explicit atoLivroE(TipoLivroE tipo, QList<CodigoLivroE> codigos = {})
        : m_tipo(dadosLivroE(tipo)), m_codigos(std::move(codigos))
    {
    }

    qint64 proximaChave() const;     ///< it is spent at once; 0: none could be had
    QVariantMap le(qint64 id) const; ///< empty when there is none

    /// Only ever inserts. The act gets another key when it has none, or when its own was taken meanwhile.
    Gravacao inclui(qint64 &id, const QVariantMap &linha) const;
    /// Writes what differs from `antes` and the codes that follow from it, renews the registration number, and takes the seals
    /// along to a new place. A column that `antes` lacks is always written.
    Gravacao altera(qint64 id, const QVariantMap &linha, const QVariantMap &antes) const;
    bool exclui(qint64 id) const; ///< seals and images stay

    bool mesmoLugar(const QVariantMap &a, const QVariantMap &b) const; ///< by number: "12" is "000012"

private:
    qint64 tiraChave() const; ///< inside the caller's transaction
    QVariantMap oQueMuda(const QVariantMap &linha, const QVariantMap &antes) const;
    bool ocupado(const QVariantMap &linha, bool soPorOutroTipo = false) const; ///< whether an act stands in that place
    QVariantMap
    comoRegistro(const QVariantMap &linha) const; ///< place and date under the names that core/records/registro.h reads

    DadosLivroE m_tipo;
    QList<CodigoLivroE> m_codigos;
};
