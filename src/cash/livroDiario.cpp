#include "cash/livroDiario.h"
#include "cash/movimentos.h"
#include "core/dinheiro.h"
#include "core/windows/recusa.h"
#include "fees_seals/caixa.h"
#include "fees_seals/emolumentos.h"
#include "platform/clsBaseRc.h"
#include "platform/ctlData.h"

namespace livroDiario {
namespace {
enum Situacao { situacaoAberto, situacaoEncerrado };

/// -1: no book has that number.
qsizetype lugarDo(const QList<Livro> &livros, int numero)
{
    const auto achado = std::ranges::find(livros, numero, &Livro::numero);
    return achado == livros.end() ? -1 : achado - livros.begin();
}

/// A closed book takes no more sheets: its number is passed over.
int numeroSeguinte(const QList<Livro> &livros, int numero)
{
    do {
        ++numero;
    } while (lugarDo(livros, numero) >= 0 && !livros[lugarDo(livros, numero)].aberto);
    return numero;
}

/// The open book in which the newest generation ended, or the one behind it; else the lowest. -1: none is open.
qsizetype livroEmUso(const QList<Livro> &livros, int ultimoUsado)
{
    for (const int desde : {ultimoUsado, 0})
        for (qsizetype i = 0; i < livros.size(); ++i)
            if (livros[i].aberto && livros[i].numero >= desde) return i;
    return -1;
}

void guardaPosicoes(const QList<Livro> &livros)
{
    for (const Livro &livro : livros)
        if (livro.aberto)
            clsBaseRc(Banco::FI).ExeCommand("UPDATE SE_LIVRO_DIARIO SET NU_LIVRO = ?, NU_FOLHA = ? WHERE ID_LIVRO = ?",
                                            {livro.numero, livro.folha, livro.id});
}

qint64 comSinal(const clsRegistros::Linha &movimento)
{
    const qint64 centavos = emCentavos(movimento.valor("VALOR"));
    return TipoMovimento(movimento.valor("CD_TIPO").toInt()) == TipoMovimento::Saida ? -centavos : centavos;
}

/// Those of the period, and those that came late for an earlier generation's. The pluses keep SQLite on the index of the sheets.
clsRegistros movimentosSemFolha(QDate de, QDate ate)
{
    const char *semFolha = R"(
        SELECT ID, CD_TIPO, VALOR
        FROM SE_CAIXA
        WHERE (NU_FOLHA = 0 OR NU_FOLHA IS NULL)
            AND (+DAT_LANCTO >= ? AND +DAT_LANCTO < ?
                OR EXISTS (
                    SELECT 1 FROM SE_LIVRO_DIARIO_GERACAO
                    WHERE DAT_LANCTO >= DT_INI_GER AND DAT_LANCTO < date(DT_FIM_GER, '+1 day')))
        ORDER BY +DAT_LANCTO, ID)";
    return clsBaseRc(Banco::FI).Executa(semFolha, {de, ate.addDays(1)});
}
} // namespace

QList<Livro> livros()
{
    QList<Livro> todos;
    for (const auto &l : clsBaseRc(Banco::FI).Executa("SELECT * FROM SE_LIVRO_DIARIO ORDER BY NU_LIVRO"))
        todos << Livro{l.valor("ID_LIVRO").toLongLong(),
                       l.valor("NU_LIVRO").toInt(),
                       l.valor("NU_FOL_INI").toInt(),
                       l.valor("NU_FOL_FIM").toInt(),
                       std::max(1, l.valor("NU_FOLHA").toInt()),
                       l.valor("TP_SITUACAO").toInt() == situacaoAberto};
    return todos;
}

bool incluiLivro(const Livro &livro)
{
    return gravaOuRecusa({Banco::RC, Banco::FI}, [&]() -> QString {
        if (lugarDo(livros(), livro.numero) >= 0) return "Livro informado cadastrado no Sistema!";
        clsBaseRc(Banco::FI).ExeCommand(
            "INSERT INTO SE_LIVRO_DIARIO (NU_LIVRO, NU_FOL_INI, NU_FOL_FIM, QTDE_FOLHA, NU_FOLHA, TP_SITUACAO) VALUES (?1, ?2, "
            "?3, 1, ?2, ?4)",
            {livro.numero, livro.primeiraFolha, livro.ultimaFolha, livro.aberto ? situacaoAberto : situacaoEncerrado});
        return "";
    });
}

bool excluiLivro(qint64 id)
{
    return gravaOuRecusa({Banco::RC, Banco::FI}, [&]() -> QString {
        clsBaseRc base(Banco::FI);
        if (base.Executa("SELECT 1 FROM SE_LIVRO_DIARIO JOIN SE_CAIXA USING (NU_LIVRO) WHERE ID_LIVRO = ? LIMIT 1", {id})
                .RecordCount())
            return "Livro com lançamentos não pode ser excluído!";
        base.ExeCommand("DELETE FROM SE_LIVRO_DIARIO WHERE ID_LIVRO = ?", {id});
        return "";
    });
}

qsizetype viraFolha(QList<Livro> &livros, qsizetype atual)
{
    Livro &livro = livros[atual];
    if (livro.folha < livro.ultimaFolha) {
        ++livro.folha;
        return atual;
    }
    const int numero = numeroSeguinte(livros, livro.numero);
    if (const qsizetype registrado = lugarDo(livros, numero); registrado >= 0) {
        livros[registrado].folha = livros[registrado].primeiraFolha;
        return registrado;
    }
    livro.numero = numero;
    livro.folha = 1;
    return atual;
}

bool periodoGerado(QDate de, QDate ate)
{
    return clsBaseRc(Banco::FI)
        .Executa("SELECT 1 FROM SE_LIVRO_DIARIO_GERACAO WHERE DT_INI_GER >= ?1 AND DT_INI_GER < ?2 OR DT_FIM_GER >= ?1 AND "
                 "DT_FIM_GER < ?2",
                 {de, ate.addDays(1)})
        .RecordCount();
}

bool gera(QDate de, QDate ate, const std::function<void(int, int)> &progresso)
{
    constexpr int movimentosPorAviso = 2000;
    return gravaOuRecusa({Banco::RC, Banco::FI}, [&]() -> QString {
        clsBaseRc base(Banco::FI);
        const clsRegistros anterior = base.Executa("SELECT * FROM SE_LIVRO_DIARIO_GERACAO ORDER BY ID_GER DESC LIMIT 1");
        QList<Livro> todos = livros();
        qsizetype atual = livroEmUso(todos, anterior.valor("NU_LIVRO").toInt());
        if (atual < 0) return "Favor realizar o Cadastro do Livro!";
        if (periodoGerado(de, ate)) return "Período informado já foi GERADO!";
        const clsRegistros movimentos = movimentosSemFolha(de, ate);
        if (!movimentos.RecordCount()) return "";

        qint64 saldo = emCentavos(anterior.valor("VLR_SAL_ATU"));
        const QVariant geracao = base.Executa("INSERT INTO SE_LIVRO_DIARIO_GERACAO (DT_INI_GER, DT_FIM_GER, VLR_SAL_ANT, "
                                              "QTDE_REG) VALUES (?, ?, ?, ?) RETURNING ID_GER",
                                              {de, ate, saldo / 100.0, movimentos.RecordCount()})
                                     .valor("ID_GER");
        int naFolha =
            base.Executa("SELECT 1 FROM SE_CAIXA WHERE NU_LIVRO = ? AND NU_FOLHA = ?", {todos[atual].numero, todos[atual].folha})
                .RecordCount();
        const QString coloca =
            "UPDATE SE_CAIXA SET NU_LIVRO = ?, NU_FOLHA = ?, VLR_SAL_ANT = ?, VLR_SAL_ATU = ?, ID_GER = ? WHERE ID = ?";
        for (const auto &movimento : movimentos) {
            if (naFolha >= movimentosPorFolha) {
                atual = viraFolha(todos, atual);
                naFolha = 0;
            }
            const qint64 depois = saldo + comSinal(movimento);
            if (!base.ExeCommand(coloca, {todos[atual].numero, todos[atual].folha, saldo / 100.0, depois / 100.0, geracao,
                                          movimento.valor("ID")}))
                return ""; // the transaction is undone, and the clerk has been told
            saldo = depois;
            ++naFolha;
            if (progresso && movimento.n % movimentosPorAviso == 0) progresso(movimento.n, movimentos.RecordCount());
        }
        base.ExeCommand("UPDATE SE_LIVRO_DIARIO_GERACAO SET VLR_SAL_ATU = ?, NU_LIVRO = ?, NU_FOLHA = ? WHERE ID_GER = ?",
                        {saldo / 100.0, todos[atual].numero, todos[atual].folha, geracao});
        guardaPosicoes(todos);
        return "";
    });
}

QString geracoesPosteriores(qint64 geracao)
{
    QStringList numeros;
    for (const auto &g :
         clsBaseRc(Banco::FI).Executa("SELECT ID_GER FROM SE_LIVRO_DIARIO_GERACAO WHERE ID_GER > ? ORDER BY ID_GER", {geracao}))
        numeros << g["ID_GER"];
    if (numeros.isEmpty()) return "";
    return (numeros.size() == 1 ? "Exclua primeiro a geração: " : "Exclua primeiro as gerações: ") + numeros.join(',') + '!';
}

/// The first of the books that a generation went through returns to its first movement; the others are unused again, each under
/// the number by which the generation entered it.
static void voltaLivros(int primeiroLivro, int primeiraFolha, int ultimoLivro)
{
    const QList<Livro> antes = livros();
    // A generation that was undone before this one had found that book full, and had given its row the next number.
    if (lugarDo(antes, ultimoLivro) < 0) ultimoLivro = numeroSeguinte(antes, ultimoLivro);
    QList<Livro> usados;
    int entrada = primeiroLivro;
    for (Livro livro : antes) {
        if (!livro.aberto || livro.numero < primeiroLivro || livro.numero > ultimoLivro) continue;
        livro.folha = usados.isEmpty() ? primeiraFolha : livro.primeiraFolha;
        const int saida = livro.numero;
        livro.numero = entrada;
        entrada = numeroSeguinte(antes, saida);
        usados << livro;
    }
    guardaPosicoes(usados);
}

bool desfaz(qint64 geracao)
{
    return gravaOuRecusa({Banco::RC, Banco::FI}, [&]() -> QString {
        if (QString recusa = geracoesPosteriores(geracao); !recusa.isEmpty()) return recusa;
        clsBaseRc base(Banco::FI);
        const clsRegistros primeiro = base.Executa(
            "SELECT NU_LIVRO, NU_FOLHA FROM SE_CAIXA WHERE ID_GER = ? ORDER BY +NU_LIVRO, NU_FOLHA LIMIT 1", {geracao});
        const clsRegistros fim =
            base.Executa("DELETE FROM SE_LIVRO_DIARIO_GERACAO WHERE ID_GER = ? RETURNING NU_LIVRO", {geracao});
        if (!primeiro.RecordCount()) return "";
        base.ExeCommand("UPDATE SE_CAIXA SET NU_LIVRO = 0, NU_FOLHA = 0, ID_GER = 0, VLR_SAL_ATU = 0, VLR_SAL_ANT = 0, CD_TABELA "
                        "= 0 WHERE ID_GER = ?",
                        {geracao});
        voltaLivros(primeiro.valor("NU_LIVRO").toInt(), primeiro.valor("NU_FOLHA").toInt(), fim.valor("NU_LIVRO").toInt());
        return "";
    });
}

/// Right-aligned, with "R$" directly before the digits.
static QString emReais(qint64 centavos, int largura, const QString &sinal = " R$")
{
    return (sinal + dinheiro::semMilhar(centavos)).rightJustified(largura + sinal.size());
}

static QString linhaDoMovimento(const clsRegistros::Linha &movimento)
{
    const QString historico = movimento.valor("HISTORICO").toString().left(50).replace("\r\n", " ").replace('\n', ' ').trimmed();
    const QString valor = emReais(emCentavos(movimento.valor("VALOR")), 8), outraColuna(10, ' ');
    const bool entrada = TipoMovimento(movimento.valor("CD_TIPO").toInt()) == TipoMovimento::Entrada;
    return "  " + textoData(movimento.valor("DAT_LANCTO").toDate()) + ' ' + historico.leftJustified(51) +
           (entrada ? valor + outraColuna : outraColuna + valor) + emReais(emCentavos(movimento.valor("VLR_SAL_ATU")), 10) +
           emReais(emCentavos(movimento.valor("VLR_SAL_ANT")), 10);
}

clsRegistros linhasImpressas(qint64 livro)
{
    const clsRegistros movimentos = clsBaseRc(Banco::FI).Executa(
        "SELECT * FROM SE_CAIXA WHERE NU_LIVRO = ? AND +NU_FOLHA > 0 ORDER BY +NU_FOLHA, ID_GER, DAT_LANCTO, ID", {livro});
    clsRegistros linhas = clsRegistros::novo({"LINHA", "SEG", "SEG1"});
    std::optional<qint64> abertura; // of the sheet that is being written
    TotaisCaixa naFolha;
    for (const auto &movimento : movimentos) {
        const auto escreve = [&](const QString &linha) {
            linhas.acrescenta({linha, movimento.valor("NU_FOLHA"), QString::number(livro)});
        };
        if (!abertura) abertura = emCentavos(movimento.valor("VLR_SAL_ANT"));
        const bool entrada = TipoMovimento(movimento.valor("CD_TIPO").toInt()) == TipoMovimento::Entrada;
        qint64 &soma = entrada ? naFolha.entradas : naFolha.saidas;
        soma += emCentavos(movimento.valor("VALOR"));
        escreve(linhaDoMovimento(movimento));

        const clsRegistros::Linha seguinte{&movimentos, movimento.n + 1};
        const bool ultimo = seguinte.n == movimentos.RecordCount();
        if (!ultimo && seguinte.valor("NU_FOLHA") == movimento.valor("NU_FOLHA")) continue;
        escreve(QStringList{"SALDO ANTERIOR : " + emReais(*abertura, 10, "R$"),
                            "RECEITAS       : " + emReais(naFolha.entradas, 10, "R$"),
                            "DESPESAS       : " + emReais(naFolha.saidas, 10, "R$"),
                            "SALDO          : " + emReais(emCentavos(movimento.valor("VLR_SAL_ATU")), 10, "R$"), "."}
                    .join('\n'));
        if (ultimo) escreve(".");
        abertura.reset();
        naFolha = {};
    }
    return linhas;
}
} // namespace livroDiario
