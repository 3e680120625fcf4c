#include "core/records/registro.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "platform/clsBaseRc.h"
#include "platform/mensagens.h"
#include <QApplication>

static bool emBranco(const char *texto)
{
    QApplication::beep();
    mensagem(texto, Icone::Critico);
    return false;
}

bool lugarCompleto(qint64 termo, const QString &livro, const QString &folha)
{
    if (livro.trimmed().isEmpty()) return emBranco("Livro em branco!");
    if (folha.trimmed().isEmpty()) return emBranco("Folha em branco!");
    if (termo <= 0) return emBranco("Número do Registro em branco!");
    return true;
}

bool lugarCompleto(const LivroRegistro &livro, const QVariantMap &ato)
{
    return lugarCompleto(ato[livro.termo].toLongLong(), ato["nu_livro"].toString(), ato["nu_folha"].toString());
}

QString mesmoLugar(const char *coluna, const char *valor)
{
    return QString("ltrim(replace(%1, ' ', ''), '0') = ltrim(replace(%2, ' ', ''), '0') COLLATE PT").arg(coluna, valor);
}

// Conditions on the place ?1, ?2, ?3: term, book and page. The term has an index, and few records share one.
static QString noLugar(const LivroRegistro &livro)
{
    return livro.termo + QString(" = ?1 AND ") + mesmoLugar("nu_livro", "?2") + " AND " + mesmoLugar("nu_folha", "?3");
}
static const QString comoDigitado = " AND nu_livro = ?2 COLLATE PT AND nu_folha = ?3 COLLATE PT";

clsRegistros procuraNoLugar(const LivroRegistro &livro, const QString &sql, const QVariantList &valores)
{
    const auto le = [&](const QString &mais) {
        return leituraExigida(livro.banco, sql + ' ' + noLugar(livro) + mais + " ORDER BY " + livro.chave, valores);
    };
    clsRegistros achados = le({});
    if (achados.RecordCount() < 2) return achados;
    const clsRegistros iguais = le(comoDigitado);
    return iguais.RecordCount() ? iguais : achados;
}

static clsRegistros outroNoLugar(const LivroRegistro &livro, const QVariantMap &ato, qint64 menosEste, const QString &mais)
{
    const QString sql = QString("SELECT %1 AS nome FROM %2 WHERE %3 <> ?4 AND ").arg(livro.nome, livro.tabela(), livro.chave);
    return clsBaseRc(livro.banco)
        .Executa(sql + noLugar(livro) + mais, {ato[livro.termo], ato["nu_livro"], ato["nu_folha"], menosEste});
}

QString jaCadastrado(const LivroRegistro &livro, const QVariantMap &ato, qint64 menosEste)
{
    const clsRegistros outro = outroNoLugar(livro, ato, menosEste, {});
    return outro.RecordCount() ? "Registro já cadastrado!\n=> " + outro["nome"] : QString();
}

bool divideSelos(const LivroRegistro &livro, const QVariantMap &ato, qint64 id)
{
    return outroNoLugar(livro, ato, id, comoDigitado).RecordCount();
}

void mudaSelos(const LivroRegistro &livro, const QVariantMap &antes, const QVariantMap &agora)
{
    if (antes[livro.termo].toLongLong() <= 0) return; // it had no place, and seals without one are not its own
    const auto comoNoSelo = [&](const QVariantMap &ato) {
        return QVariantList{comZeros(ato[livro.termo].toLongLong(), 6), ato["nu_livro"].toString().trimmed(),
                            ato["nu_folha"].toString().trimmed()};
    };
    clsBaseRc(Banco::FI).ExeCommand("UPDATE SE_SELOS SET NU_TERMO = ?, NU_LIVRO = ?, NU_FOLHA = ? "
                                    "WHERE NU_TERMO = ? AND NU_LIVRO = ? COLLATE PT AND NU_FOLHA = ? COLLATE PT",
                                    comoNoSelo(agora) + comoNoSelo(antes));
}

QString comLetra(const QString &livro, const QString &letras)
{
    return ForcaLetra == 1 && !livro.isEmpty() && !livro.contains(letras[0]) ? livro + ' ' + letras : livro;
}

static constexpr int primeiraDoVerso = 3;

static QList<int> posicoesDaFolha(const ProximoLugar &lugar)
{
    if (lugar.RegsFolha == 4) return {1, 2, 3, 4};
    if (lugar.RegsFolha == 2) return {1, lugar.soFrente ? 2 : primeiraDoVerso};
    return {1};
}

void ProximoLugar::avanca(bool reserva)
{
    const QList<int> posicoes = posicoesDaFolha(*this);
    const auto passa = [&] {
        const int usada = std::max(Posicao, FrenteVerso == "Verso" ? primeiraDoVerso : 1); // the settings may hold a side alone
        const auto proxima = std::upper_bound(posicoes.begin(), posicoes.end(), usada);
        const bool mesmaFolha = proxima != posicoes.end();
        ++Registro;
        Posicao = mesmaFolha ? *proxima : 1;
        FrenteVerso = Posicao >= primeiraDoVerso ? "Verso" : "Frente";
        if (mesmaFolha) return;
        if (Folha == Folhas) {
            ++Livro;
            Folha = 0;
        }
        ++Folha;
    };
    passa();
    const bool ultimo = Folha == Folhas && Posicao == posicoes.last();
    if (!ultimo || !reserva || RegsFolha == 2) return; // books of two terms a sheet keep no places free
    passa();                                           // the closing term
    passa();                                           // the opening term
}

QString ProximoLugar::livro(const QString &letras) const { return comZeros(Livro, 3) + ' ' + letras; }

QString ProximoLugar::folha() const { return comZeros(Folha, 3) + (FrenteVerso == "Verso" ? " V" : ""); }

QString ultimoTermo(const UltimoTermo &l)
{
    clsBaseRc base(l.banco);
    const clsRegistros c =
        base.Executa(QString("SELECT nu_registro, nu_livro, nu_folha, cd_frenteverso, cd_posicao FROM %1").arg(l.contadores));
    if (!c) return {};
    const int termo = c["nu_registro"].toInt() - 1;
    // While the counters stand on the first place of a book, the last term lies in the book before.
    const bool livroNovo = c["cd_frenteverso"] == "Frente" && c["nu_folha"].toInt() == 1 && c["cd_posicao"].toInt() <= 1;
    const QString livro = comZeros(c["nu_livro"].toInt() - (livroNovo ? 1 : 0), 3) + ' ' + l.letra;
    const clsRegistros r =
        base.Executa(QString("SELECT %1 AS termo, nu_livro, nu_folha, no_pessoa FROM %2 WHERE %1 = ? AND trim(nu_livro) = ?")
                         .arg(l.termo, l.tabela),
                     {termo, livro});
    if (r.RecordCount() == 1) return QString(l.legenda).arg(r["termo"], r["nu_livro"], r["nu_folha"], r["no_pessoa"]);
    mensagem(r.RecordCount()
                 ? "Varios registros foram encontrados com o mesmo número do ÚLTIMO registro: " + QString::number(termo)
                 : "Não foi encontrado o ÚLTIMO registro: " + QString::number(termo));
    return {};
}
