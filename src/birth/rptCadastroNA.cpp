#include "birth/rptCadastroNA.h"
#include "birth/ClassNas.h"
#include "core/Functions.h"
#include "core/sessao.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include "platform/clsImpressora.h"
#include "platform/mensagens.h"
#include <QScopeGuard>

constexpr int letra = 96; // width of a character of Courier New at 8 points

const QString rptCadastroNA::consulta =
    "SELECT n.cd_situacao, n.dt_registro, n.dt_nascimento, n.nu_dn, n.nu_folha AS FolhaReg, n.cd_registro AS NuRegistro, "
    "n.no_pessoa AS Registrando, p.no_pai AS NomePai, p.no_mae AS NomeMae, p.no_ender_pai, p.no_ender_mae "
    "FROM NASCIMENTO n LEFT JOIN NA_PAIS p ON p.ID = n.ID ";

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
             {"Endereço do Pai", "no_ender_pai", 6400},
             {"Nome da Mãe", "NomeMae", 4700},
             {"Endereço da Mãe", "no_ender_mae", 6400}});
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

void imprimeIndice(const QString &livro, const clsRegistros &termos)
{
    const auto letras = qScopeGuard([antes = Letra(Impressora)] { static_cast<Letra &>(Impressora) = antes; });
    Impressora.condensado = true;
    Impressora.encolhe = true; // 122 columns
    const auto brancos = [](int n) { return QString(n, ' '); };
    const auto negrito = [](const QStringList &linhas) {
        Impressora.negrito = true;
        for (const QString &linha : linhas) Impressora.imprime(linha);
        Impressora.negrito = false;
    };
    int pagina = 0;
    const auto cabeca = [&] {
        const bool primeira = !pagina++;
        const QString regua = ' ' + QString(121, '-');
        negrito(QStringList(primeira, " ") +
                QStringList{brancos(45) + "ÍNDICE DO LIVRO DE NASCIMENTO  No." + livro, " ",
                            ' ' + Config.NoCartorio + brancos(primeira ? 1 : 2) + Config.NoComplemento,
                            " Emitido em " + Estacao::agora().toString("dd/MM/yyyy hh:mm") + brancos(primeira ? 65 : 85) +
                                "Pag.: " + QString("%1").arg(pagina, 3, 10, QChar('0')),
                            regua,
                            " NOME                                                FILIAÇÃO                                  "
                            "          FOLHA     NUMERO ",
                            regua});
    };
    const auto rodape = [&] { negrito({" ", ' ' + QString(107, '-') + ">>> Vessora "}); };
    const auto nome = [](const QString &texto) { return texto.left(50).leftJustified(52); };

    cabeca();
    int nestaPagina = 0;
    for (const auto &termo : termos) {
        bool numero;
        const int folha = termo["FolhaReg"].toInt(&numero);
        Impressora.imprime(' ' + nome(termo["Registrando"]) + nome(termo["NomeMae"]) +
                           (numero ? QString("%1").arg(folha, 3, 10, QChar('0')) : termo["FolhaReg"]) + "   " +
                           termo["NuRegistro"]);
        if (!termo["NomePai"].isEmpty()) Impressora.imprime(brancos(53) + termo["NomePai"].left(50));
        if (termo.valor("cd_situacao").toInt()) Impressora.imprime("     **Registro Cancelado");
        if (++nestaPagina < 23) continue;
        rodape();
        Impressora.novaPagina();
        cabeca();
        nestaPagina = 0;
    }
    rodape();
    Impressora.encerra();
}
} // namespace

bool periodoCerto(const QDate &inicio, const QDate &fim)
{
    if (inicio.isValid() && fim.isValid()) return Functions::ValidaPeriodo(inicio, fim);
    mensagem("Data inválida!", Icone::Critico);
    return false;
}

void ClassNas::ChamaRelatIndice(const QString &livro, const QDate &inicio, const QDate &fim, bool cadastro)
{
    clsBaseRc base(Banco::NA);
    if (!periodoCerto(inicio, fim)) return;
    const clsRegistros termos = base.Executa(
        rptCadastroNA::consulta + "WHERE n.nu_livro = ? COLLATE PT AND n.dt_registro >= ? AND n.dt_registro < ? ORDER BY " +
            (cadastro ? "n.dt_registro" : "n.no_pessoa COLLATE PT"),
        {livro.trimmed(), inicio, fim.addDays(1)});
    if (!termos) return;
    if (!termos.RecordCount()) return mensagem("Nenhum registro encontrado!!", Icone::Critico);
    if (!cadastro && Impressora.somenteTexto()) return imprimeIndice(livro, termos);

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
