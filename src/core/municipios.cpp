#include "core/municipios.h"
#include "platform/clsBaseRc.h"

QString chaveMunicipio(const QString &nome)
{
    QString chave;
    for (const QChar c : nome.normalized(QString::NormalizationForm_D))
        if (c.unicode() < 128 && c.isLetterOrNumber()) chave += c.toUpper();
    return chave;
}

static QString chaveNoEstado(const QString &cidade, const QString &uf)
{
    return uf.trimmed().toUpper() + ' ' + chaveMunicipio(cidade);
}

Municipios::Municipios(const clsRegistros &linhas) : m_lida(linhas)
{
    for (const auto &linha : linhas) {
        const QString chave = chaveNoEstado(linha["nome"], linha["uf"]);
        if (!m_codigos.contains(chave)) m_codigos.insert(chave, linha["codigo"]);
    }
}

Municipios Municipios::doIbge()
{
    return Municipios(
        clsBaseRc(Banco::RC).Executa("SELECT NomeMunicipio AS nome, cd_estado AS uf, CodMunicCompleto AS codigo "
                                     "FROM SISTEMA_CIDADE_IBGE JOIN SISTEMA_ESTADO ON trim(CodUF) = trim(CodigoUfIBGE)"));
}

Municipios Municipios::doSisobi()
{
    return Municipios(
        clsBaseRc(Banco::OB).Executa("SELECT no_munip AS nome, cd_uf AS uf, cd_munip AS codigo FROM OB_MUNIP_IBGE"));
}

QString Municipios::sbBuscaCodMunicipio(const QString &cidade, const QString &uf) const
{
    static const QRegularExpression prefixos("DISTRITO D[EO]|MUNIC[IÍ]PIO D[EO]|MUN\\.DE|MUNIC\\. DE|POVOADO DE");
    constexpr int maiorNome = 38;
    const QString semDistrito = cidade.section(" / ", -1);
    return m_codigos.value(chaveNoEstado(QString(semDistrito).remove(prefixos).trimmed().left(maiorNome), uf));
}
