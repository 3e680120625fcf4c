#include "birth/rptCadastroNA.h"
#include "birth/ClassNas.h"
#include "core/printing/indice.h"
#include "core/printing/listagem.h"
#include "core/printing/redacao.h"
#include "core/records/livros.h"
#include "core/records/sinais.h"
#include "core/sessao.h"
#include "platform/clsBaseRc.h"
#include "platform/clsImpressora.h"

constexpr int letra = 96; // width of a character of Courier New at 8 points

const QString rptCadastroNA::consulta =
    QString(R"(
        SELECT n.cd_situacao, n.dt_registro, n.dt_nascimento, n.nu_dn, n.nu_folha AS FolhaReg, n.cd_registro AS NuRegistro,
            n.no_pessoa AS Registrando, %1 AS NomePai, %2 AS EnderecoPai, %3 AS NomeMae, %4 AS EnderecoMae
        FROM NASCIMENTO n
        LEFT JOIN NA_PAIS p USING (ID)
        )")
        .arg(sqlSemSinal("p.no_pai"), sqlSemSinal("p.no_ender_pai"), sqlSemSinal("p.no_mae"), sqlSemSinal("p.no_ender_mae"));

rptCadastroNA::rptCadastroNA(const QString &legenda) : clsListagem(legenda, {"Label7", "Label1"})
{
    (*this)["Label7"].texto = Config.NoCartorio + ' ' + Config.NoComplemento;
    cabecalho.linha({{"Classificação:", "lblClassificacao"}}).letra("Courier New", 8);
    detalhe.letra("Courier New", 8);
    colunas({{"Nome da Pessoa", "Registrando", 4700},
             {"Termo   Folha  Dt Nascimento", "NuRegistro", 8 * letra},
             {"", "FolhaReg", 7 * letra},
             {"", "dt_nascimento", 15 * letra},
             {"Dt. Registro", "dt_registro", 14 * letra},
             {"Nº DNV", "nu_dn", 13 * letra},
             {"Nome do Pai", "NomePai", 4700},
             {"Endereço do Pai", "EnderecoPai", 6400},
             {"Nome da Mãe", "NomeMae", 4700},
             {"Endereço da Mãe", "EnderecoMae", 6400}});
    detalhe.regua();
}

rptRegistroTardio::rptRegistroTardio() : rptCadastroNA("Relação de Registros")
{
    (*this)["Label1"].texto = "Relação de Registros";
    (*this)["lblClassificacao"].texto = "Por nome";
}

namespace {
struct rptIndiceNA : clsListagem {
    rptIndiceNA() : clsListagem("Índice do Livro de Nascimento", {"Label7", "Label1"})
    {
        constexpr int pais = 5600, linha = 190;
        (*this)["Label7"].texto = Config.NoCartorio + ' ' + Config.NoComplemento;
        cabecalho.linha({{"Classificação:", "lblClassificacao"}}).letra("Courier New", 8);
        detalhe.letra("Courier New", 8);
        colunas({{"Nome da Pessoa", "Registrando", pais}, {"Pais", "NomeMae", pais - 60}});
        detalhe.campo("NomePai", pais, linha, pais - 120)
            .rotulo("", "Termo   Folha  D.Nascimento  DNV", 0, linha)
            .campo("NuRegistro", 0, 2 * linha)
            .campo("FolhaReg", 8 * letra, 2 * linha)
            .campo("dt_nascimento", 15 * letra, 2 * linha)
            .campo("nu_dn", 29 * letra, 2 * linha)
            .regua();
    }
};

QStringList linhasDoIndice(const clsRegistros::Linha &termo)
{
    const auto nome = [](const QString &texto) { return texto.left(50).leftJustified(52); };
    QStringList linhas{' ' + nome(termo["Registrando"]) + nome(termo["NomeMae"]) + numeroComZeros(termo["FolhaReg"], 3) + "   " +
                       termo["NuRegistro"]};
    if (!termo["NomePai"].isEmpty()) linhas << QString(53, ' ') + termo["NomePai"].left(50);
    if (termo.valor("cd_situacao").toInt() != registroEmVigor) linhas << "     **Registro Cancelado";
    return linhas;
}

const IndiceImpresso indiceEmTexto{
    "NASCIMENTO",
    "NOME                                                FILIAÇÃO                                  "
    "          FOLHA     NUMERO ",
    linhasDoIndice};
} // namespace

void ClassNas::ChamaRelatIndice(const QString &livro, const QDate &inicio, const QDate &fim, bool cadastro)
{
    clsBaseRc base(Banco::NA);
    if (!periodoCerto(inicio, fim)) return;
    const Condicao quais = noLivro(livroNascimentos(), livro, inicio, fim);
    const clsRegistros termos = base.Executa(rptCadastroNA::consulta + "WHERE " + quais.sql + " ORDER BY " +
                                                 (cadastro ? "n.dt_registro" : "n.no_pessoa COLLATE PT"),
                                             quais.valores);
    if (!achouRegistros(termos)) return;
    if (!cadastro && Impressora.somenteTexto()) return imprimeIndice(indiceEmTexto, livro, termos);

    const auto mostra = [&](clsRelatorio &&relatorio, const char *titulo, const char *ordem) {
        relatorio["Label1"].texto = titulo + livro.trimmed();
        relatorio["lblClassificacao"].texto = ordem;
        relatorio.dados(termos);
        relatorio.mostraModal();
    };
    if (cadastro)
        mostra(rptCadastroNA(), "Cadastro de Nascimentos - Livro Nro.", "Por DNV");
    else
        mostra(rptIndiceNA(), "Livro de Nascimento Nro.", "Por nome");
}
