#pragma once
#include <QHash>

class clsRegistros;

/// A municipality's name as OB_MUNIP_IBGE has it, whichever way somebody typed it: "Olho d'Água" is "OLHODAGUA".
QString chaveMunicipio(const QString &nome);

/// The national codes of all municipalities, read once for a whole export.
class Municipios {
public:
    static Municipios doIbge();                       ///< seven digits
    static Municipios doSisobi();                     ///< six digits, as social security has them
    explicit operator bool() const { return m_lida; } ///< false: the table could not be read, and the clerk has been told
    /// Of a town as records keep it, also "Lagoa / Poções" and "MUNICÍPIO DE POÇÕES". "": the state has none of that name.
    QString sbBuscaCodMunicipio(const QString &cidade, const QString &uf) const;

private:
    explicit Municipios(const clsRegistros &linhas);
    QHash<QString, QString> m_codigos;
    bool m_lida;
};
