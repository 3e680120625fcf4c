#include "core/Functions.h"
#include "core/printing/indice.h"
#include "core/printing/listagem.h"
#include "core/printing/redacao.h"
#include "core/records/diasDoCasamento.h"
#include "core/records/livros.h"
#include "core/records/sinais.h"
#include "core/sessao.h"
#include "marriage/classCas.h"
#include "platform/clsBaseRc.h"
#include "platform/clsImpressora.h"
#include "platform/clsRelatorio.h"

namespace {
constexpr int segundaLinha = 165, margemDireita = 11180;

/// What the three layouts have alike, each at its own places.
struct rptLivroCA : clsRelatorio {
    rptLivroCA(const QString &legenda, int alturaDoCabecalho, int alturaDoDetalhe, int alturaDoRodape) : clsRelatorio(legenda)
    {
        cabecalho.altura = alturaDoCabecalho;
        detalhe.altura = alturaDoDetalhe;
        rodape.altura = alturaDoRodape;
    }
    void titulos(QPoint cartorio, QPoint livro, QPoint classificacao, int ordem)
    {
        cabecalho.letra("Arial", 10)
            .rotulo("label7", Config.NoCartorio + ' ' + Config.NoComplemento, cartorio.x(), cartorio.y(), 0, 0, Negrito)
            .rotulo("label1", "", livro.x(), livro.y(), 0, 0, Negrito)
            .letra("Arial", 8.25)
            .rotulo("", "Classificação:", classificacao.x(), classificacao.y())
            .rotulo("lblClassificacao", "Por nome", ordem, classificacao.y());
    }
    void paginas(int esq, int topo)
    {
        cabecalho.rotulo("", "%p", esq, topo).rotulo("", "/", esq + 240, topo).rotulo("", "%P", esq + 390, topo);
    }
    /// Several heads in one text, whose blanks count on letters of one width.
    void colunasJuntas(const QString &texto, int esq, int topo)
    {
        cabecalho.letra("Courier New", 9).rotulo("", texto, esq, topo).letra("Arial", 8.25);
    }
    void emissao(int regua, int emitido, int dia, int hora, int produto)
    {
        constexpr int topo = 42;
        rodape.regua(regua, 0, margemDireita - regua)
            .rotulo("", "Emitido em:", emitido, topo)
            .rotulo("", "%d", dia, topo)
            .rotulo("", "%t", hora, topo)
            .rotulo("", QString(70, ' ') + "Vessora - Automação de Cartórios do Registro Civil", produto, topo);
    }
};

struct rptIndiceCA : rptLivroCA {
    rptIndiceCA() : rptLivroCA("Índice do Livro de Casamento", 2385, 660, 915)
    {
        titulos({1695, 1032}, {1695, 1362}, {2415, 1692}, 3627);
        paginas(10677, 1677);
        cabecalho.rotulo("", "Nome Após Casamento", 6570, 1920).rotulo("", "Nome dos Contraentes", 2415, 2130);
        colunasJuntas("Termo   Folha  D.Casamento", 6570, 2145);
        cabecalho.regua(60, 2385, margemDireita - 60);
        detalhe.campo("NomeNoivo", 2415, 0)
            .campo("NomeNoiva", 2415, segundaLinha, 4140)
            .campo("NomeAdotadoNoiva", 6615, segundaLinha, margemDireita - 6615)
            .campo("NuRegistro", 6600, 390)
            .campo("FolhaReg", 7455, 390)
            .campo("celebracao", 8160, 390);
        emissao(60, 912, 1812, 2745, 3510);
    }
};

struct rptIndiceCA1 : rptLivroCA {
    rptIndiceCA1() : rptLivroCA("Índice do Livro de Casamento", 2280, 705, 315)
    {
        titulos({1710, 1047}, {1710, 1287}, {1710, 1647}, 2847);
        cabecalho.rotulo("", "Nome Após Casamento", 6105, 1875).rotulo("", "Nome dos Contraentes", 1710, 2025);
        colunasJuntas("Edital Folha  D.Edital", 6105, 2025);
        cabecalho.regua(810, 2265, margemDireita - 810);
        detalhe.campo("NomeNoivo", 1710, 0)
            .campo("NomeNoiva", 1710, segundaLinha, 4335)
            .campo("NomeAdotadoNoiva", 6105, segundaLinha, margemDireita - 6105)
            .campo("nu_edital", 6090, 420)
            .campo("nu_folha_edital", 6810, 420)
            .campo("dt_edital", 7425, 420);
        emissao(810, 1677, 2592, 3525, 4155);
    }
};

struct rptLivroFeitos : rptLivroCA {
    rptLivroFeitos() : rptLivroCA("Índice do Livro de Feitos", 1215, 585, 555)
    {
        titulos({27, 12}, {12, 342}, {12, 747}, 1152);
        paginas(10512, 732);
        cabecalho.rotulo("", "N. Proc.", 0, 990).rotulo("", "Nome dos Noivos", 960, 990).rotulo("", "D. Edital", 5835, 990);
        colunasJuntas("Livro   Termo   Folha  D.Casamento", 7500, 975);
        cabecalho.regua(0, 1215, margemDireita);
        detalhe.campo("nu_processo", 0, 0)
            .campo("NomeNoivo", 975, 0, 4815)
            .campo("dt_edital", 5850, 0)
            .campo("nu_livro", 7440, 0)
            .campo("NuRegistro", 8400, 0)
            .campo("FolhaReg", 9255, 0)
            .campo("celebracao", 9960, 0)
            .campo("NomeNoiva", 975, segundaLinha);
        emissao(15, 12, 912, 1845, 2490);
    }
};

/// Cancelled records are among them. Without rows the clerk has been told why.
clsRegistros seleciona(const Condicao &quais, const QDate &inicio, const QDate &fim, const char *ordem)
{
    if (!periodoCerto(inicio, fim)) return {};
    const QString sql = R"(
        SELECT cd_situacao_termo, no_noivo AS NomeNoivo, no_noiva AS NomeNoiva, %1 AS NomeAdotadoNoiva,
            nu_livro, nu_folha AS FolhaReg, nu_registro AS NuRegistro, %2 AS celebracao,
            nu_processo, nu_edital, dt_edital, nu_folha_edital
        FROM CASAMENTO
        WHERE %3
        ORDER BY %4, nu_sequencia)";
    const clsRegistros termos =
        clsBaseRc(Banco::CA).Executa(sql.arg(sqlNomeDeCasado("no_noiva_casada", "no_noiva"),
                                             sqlDoDia(DiaDoCasamento::Celebracao, "dt_casamento"), quais.sql, ordem),
                                     quais.valores);
    return achouRegistros(termos) ? termos : clsRegistros();
}

void mostra(clsRelatorio &&relatorio, const QString &titulo, const clsRegistros &termos)
{
    relatorio["label1"].texto = titulo;
    relatorio.dados(termos);
    relatorio.mostraModal();
}

IndiceImpresso emTexto(const char *titulo, const char *folha, const char *numero)
{
    const auto linhas = [=](const clsRegistros::Linha &termo) {
        const auto nome = [&](const char *coluna) { return termo[coluna].left(50).leftJustified(51); };
        QStringList r{"     " + nome("NomeNoivo") + nome("NomeNoiva") + numeroComZeros(termo[folha], 3) + QString(9, ' ') +
                      termo[numero]};
        if (termo.valor("cd_situacao_termo").toInt() != registroEmVigor) r << "     Registro Cancelado";
        return r << " ";
    };
    return {.titulo = titulo,
            .colunas = "NOME DO NOIVO                                       NOME DA NOIVA                                       "
                       "FOLHA     NUMERO ",
            .linhas = linhas,
            .margem = 5,
            .porPagina = 32,
            .primeira = {3, 2, 85},
            .seguintes = {8, 1, 85},
            .ultimoRodapeEmNegrito = false};
}

const char *const peloNoivo = "no_noivo COLLATE PT";
} // namespace

void classCas::ChamaRelatIndice(const QString &livro, const QDate &inicio, const QDate &fim)
{
    const clsRegistros termos = seleciona(noLivro(livroCasamentos(), livro, inicio, fim), inicio, fim, peloNoivo);
    if (!termos) return;
    if (Impressora.somenteTexto()) return imprimeIndice(emTexto("CASAMENTO", "FolhaReg", "NuRegistro"), livro, termos);
    mostra(rptIndiceCA(), "Livro de Casamento Nro." + livro.trimmed(), termos);
}

void classCas::ChamaRelatIndiceEdital(const QString &livro, const QDate &inicio, const QDate &fim)
{
    Condicao quais = noPeriodo("dt_edital", inicio, fim);
    quais.sql += " AND nu_livro_edital = ?";
    quais.valores << Functions::Valor(livro);
    const clsRegistros editais = seleciona(quais, inicio, fim, peloNoivo);
    if (!editais) return;
    if (Impressora.somenteTexto()) return imprimeIndice(emTexto("EDITAL", "nu_folha_edital", "nu_edital"), livro, editais);
    mostra(rptIndiceCA1(), "Livro de Edital." + livro.trimmed(), editais);
}

void classCas::ChamaRelatLivroFeitos(const QDate &inicio, const QDate &fim)
{
    const clsRegistros processos = seleciona(noPeriodo("dt_casamento", inicio, fim), inicio, fim, "nu_processo");
    if (!processos) return;
    if (Impressora.somenteTexto()) return mensagem("Essa Impressora não suporta este relatório!!", Icone::Critico);
    mostra(rptLivroFeitos(), "Livro de Feitos", processos);
}
