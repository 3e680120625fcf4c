#include "annotations/tipos.h"
#include "platform/clsBaseRc.h"
#include <QRegularExpression>

QList<TipoAverbacao> tiposDeAverbacao()
{
    QList<TipoAverbacao> tipos;
    for (const auto &t : clsBaseRc(Banco::FI).Executa("SELECT * FROM AV_TIPO ORDER BY cd_avb"))
        tipos.append({t["cd_avb"].toInt(), t["nome_avb"], t["texto_avb"], t["texto_avb_aux"]});
    return tipos;
}

RegraAverbacao regraDoTipo(int codigo)
{
    using enum RegraAverbacao::Detalhe;
    using enum RegraAverbacao::Alvo;
    using enum RegraAverbacao::Efeito;
    constexpr int sentenca = Processo | JuizVara | Cumprase;
    constexpr RegraAverbacao doCasal{sentenca | VoltaNomes | CartRegistro, Casamento};
    constexpr RegraAverbacao nacionalidade{Processo | Nacionalidade, CasamentoOuNascimento};
    // The codes are those of dados/averbacoes.tsv, which has their names and templates.
    static const QMap<int, RegraAverbacao> regras{
        {1, doCasal},
        {2, doCasal},
        {3, doCasal},
        {4, doCasal},
        {5, {sentenca | Outorga | CartEscritura | CartRegistro, Nascimento}},
        {6, {sentenca | Curador | CartRegistro | Pessoa, CasamentoOuNascimento}},
        {7, {Processo | PeloGenitor | NovoNome, Nascimento, Filiacao}},
        {8, {sentenca | PeloGenitor | NovoNome, Nascimento, Filiacao}},
        {9, {Processo | NovoNome | CartEscritura | NomeDoPai, Nascimento}},
        {10, {Processo | DoGenitor | NovoNome, Nascimento}},
        {11, {sentenca | DoGenitor | NovoNome, Nascimento, Filiacao}},
        {12, nacionalidade},
        {13, nacionalidade},
        {tipoComunicacaoDeCasamento, {Pessoa | Conjuge | DataDoEvento | CartRegistro, PelaPessoa}},
        {tipoComunicacaoDeFalecimento, {Pessoa | DataDoEvento | CartRegistro, PelaPessoa}},
        {16, {sentenca | Modulo, PeloModulo, Cancela}},
        {17, {sentenca | Modulo, PeloModulo}},
    };
    return regras.value(codigo);
}

QString preencheAverbacao(const QString &modelo, const QMap<QString, QString> &valores)
{
    static const QRegularExpression campo(R"(<%(\w+)%>)");
    QString texto;
    qsizetype lido = 0;
    for (const QRegularExpressionMatch &achado : campo.globalMatch(modelo)) {
        texto += modelo.mid(lido, achado.capturedStart() - lido) + valores.value(achado.captured(1), achado.captured());
        lido = achado.capturedEnd();
    }
    return texto + modelo.mid(lido);
}
