#include "core/records/registro.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "platform/clsBaseRc.h"
#include "platform/mensagens.h"
#include "platform/textoPT.h"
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

QString comparaNumero(const QString &coluna, const QString &valor, const QString &operador)
{
    return QString("ltrim(replace(%1, ' ', ''), '0') %3 ltrim(replace(%2, ' ', ''), '0') COLLATE PT")
        .arg(coluna, valor, operador);
}

// Conditions on the place ?1, ?2, ?3: term, book and page. The term has an index, and few records share one.
static QString noLugar(const LivroRegistro &livro)
{
    return livro.termo + QString(" = ?1 AND ") + comparaNumero("nu_livro", "?2") + " AND " + comparaNumero("nu_folha", "?3");
}
static const QString comoDigitado = " AND trim(nu_livro) = trim(?2) COLLATE PT AND trim(nu_folha) = trim(?3) COLLATE PT";

Condicao noLivro(const LivroRegistro &livro, const QString &numero, const QDate &inicio, const QDate &fim)
{
    // The database is read over the network: only the book's index is read through. Acts without a book are in none.
    const QString atos = "%1 IN (SELECT %1 FROM %2 WHERE trim(nu_livro) <> '' AND trim(?) <> '' AND %3) AND ";
    const Condicao periodo = noPeriodo(livro.data, inicio, fim);
    const bool todo = inicio == primeiroDia && fim == Estacao::hoje();
    return {atos.arg(livro.chave, livro.tabela(), comparaNumero("nu_livro", "?")) +
                (todo ? QString("(%1 OR %2 IS NULL)").arg(periodo.sql, livro.data) : periodo.sql),
            QVariantList{numero, numero} + periodo.valores};
}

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
    const QString sql = QString("SELECT %1 AS nome, %4 AS situacao FROM %2 WHERE %3 <> ?4 AND ")
                            .arg(livro.nome, livro.tabela(), livro.chave, livro.situacao);
    return leituraExigida(livro.banco, sql + noLugar(livro) + mais,
                          {ato[livro.termo], ato["nu_livro"], ato["nu_folha"], menosEste});
}

QString jaCadastrado(const LivroRegistro &livro, const QVariantMap &ato, qint64 menosEste)
{
    const clsRegistros outro = outroNoLugar(livro, ato, menosEste, {});
    return outro.RecordCount() ? "Registro já cadastrado!\n=> " + outro["nome"] : QString();
}

static QVariantList comoNoSelo(const LivroRegistro &livro, const QVariantMap &ato)
{
    return {comZeros(ato[livro.termo].toLongLong(), 6), ato["nu_livro"].toString().trimmed(),
            ato["nu_folha"].toString().trimmed()};
}

static Condicao selosNoLugar(const LivroRegistro &livro, const QVariantMap &ato)
{
    if (ato[livro.termo].toLongLong() <= 0) return {"FALSE", {}}; // it has no place, and seals without one are not its own
    return {"NU_TERMO = ? AND NU_LIVRO = ? COLLATE PT AND NU_FOLHA = ? COLLATE PT", comoNoSelo(livro, ato)};
}

static QString comoParte(const QString &nome) { return '%' + nome + '%'; }

static bool nomeia(const QString &texto, const QString &nome)
{
    return textoPT::parece(texto.toStdString(), comoParte(nome).toStdString());
}

Condicao selosDoAto(const LivroRegistro &livro, const QVariantMap &ato, OutrosAtos outros)
{
    Condicao selos = selosNoLugar(livro, ato);
    if (selos.valores.isEmpty()) return selos;
    const qint64 id = ato[livro.chave].toLongLong();
    const QString sql = QString("SELECT %1 AS nome FROM %2 WHERE %3 = ?").arg(livro.nome, livro.tabela(), livro.chave);
    const QString nome = leituraExigida(livro.banco, sql, {id})["nome"];
    bool divide = false;
    for (const auto &outro : outroNoLugar(livro, ato, id, comoDigitado)) {
        const QString seu = outro["nome"];
        const bool nomeiaOutro = nomeia(nome, seu), mesmoNome = nomeiaOutro && nomeia(seu, nome);
        const bool emVigor = outro.valor("situacao").toInt() == registroEmVigor;
        if (!emVigor && (outros == OutrosAtos::EmVigor || mesmoNome)) continue; // a cancelled double has no seals in use
        divide = true;
        if (nomeiaOutro && !mesmoNome) continue; // whoever names ANA LIMA SOUZA names ANA LIMA, too
        selos.sql += " AND no_observacao NOT LIKE ?";
        selos.valores << comoParte(seu);
    }
    if (!divide) return selos;
    if (nome.isEmpty()) return {"FALSE", {}}; // it only keeps an annulled term in its book
    selos.sql += " AND no_observacao LIKE ?";
    selos.valores << comoParte(nome);
    return selos;
}

void mudaSelos(const LivroRegistro &livro, const Condicao &selos, const QVariantMap &agora)
{
    clsBaseRc(Banco::FI).ExeCommand("UPDATE SE_SELOS SET NU_TERMO = ?, NU_LIVRO = ?, NU_FOLHA = ? WHERE " + selos.sql,
                                    comoNoSelo(livro, agora) + selos.valores);
}

void mudaSelos(const LivroRegistro &livro, const QVariantMap &antes, const QVariantMap &agora)
{
    mudaSelos(livro, selosNoLugar(livro, antes), agora);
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
