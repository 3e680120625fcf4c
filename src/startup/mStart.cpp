#include "startup/mStart.h"
#include "core/Functions.h"
#include "core/pastas.h"
#include "models/copiaModelos.h"
#include "platform/Caminhos.h"
#include "platform/Estacao.h"
#include "platform/clsArquivoTexto.h"
#include "platform/clsBaseRc.h"
#include "platform/queda.h"
#include "signature_cards/etiqueta.h"
#include "startup/frmInstalacao.h"
#include "startup/frmLogin.h"
#include "startup/frmNovidades.h"
#include "startup/frmSplash.h"
#include "upgrade/Eventual.h"
#include <QFile>
#include <QLockFile>
#include <QWindow>

static const QString pasta = "C:\\Vessora\\RegistroCivil\\";

/// Keeps two files in place for other programs: the batch file that deletes merged documents, and the model editor's mod.ini.
static void preparaArquivos()
{
    const QStringList linhas = {"@echo off", "del C:\\Vessora\\RegistroCivil\\tmp*.rtf", "close"};
    const QStringList gravadas = clsArquivoTexto(pasta + "DeletaTMP.bat", clsArquivoTexto::Le).leLinhas();
    if (gravadas != linhas) { // each writing waits for the disk
        clsArquivoTexto limpeza(pasta + "DeletaTMP.bat", clsArquivoTexto::Cria);
        for (const QString &linha : linhas) limpeza.linha(linha);
        limpeza.fecha();
    }
    clsArquivoTexto(pasta + "mod.ini", clsArquivoTexto::Acrescenta).fecha();
}

static bool desistiu; ///< the clerk cancelled the attempts to connect: the program ends

/// Gives a line for each database that could not be opened.
static QString abreBancos(frmSplash &splash, const QString &letra)
{
    static const struct {
        Banco banco;
        const char *etapa, *noDisco;
        int progresso;
    } passos[] = {{Banco::RC, "Sistema", "do Sistema", 25},   {Banco::NA, "Nascimento", "NASCIMENTO", 35},
                  {Banco::CA, "Casamento", "CASAMENTO", 45},  {Banco::OB, "Obitos", "ÓBITO", 55},
                  {Banco::TMP, "Temporário", "Auxiliar", 80}, {Banco::FI, "Financeiro", "FI", 90}};
    QString falhas;
    for (const auto &p : passos) {
        splash.etapa(p.etapa, p.progresso);
        QString motivo = falhaDoBanco(int(p.banco));
        if (p.banco == Banco::TMP && !motivo.isEmpty() && Instalacao::refazTemporario()) motivo = falhaDoBanco(int(p.banco));
        if (!motivo.isEmpty() && !desistiu && (p.banco == Banco::RC || falhaDoBanco(int(Banco::RC)).isEmpty())) {
            clsBaseRc(p.banco).Conecta(); // the clerk sees five attempts
            motivo = falhaDoBanco(int(p.banco));
        }
        if (motivo.isEmpty()) continue;
        if (p.banco == Banco::TMP || letra == "C")
            falhas += QString("Banco de Dados %1 com problemas!!!\r").arg(p.noDisco);
        else if (p.banco == Banco::RC)
            falhas += "Erro de conexão: " + letra + '\r';
        else
            falhas += motivo + '\r';
    }
    return falhas;
}

/// Report and search rows of the last run. On a connection that sees this database alone no table of a shared one can be emptied.
static void limpaTemporarias()
{
    QString comandos = "BEGIN;";
    for (const char *tabela : {"PESQUISA_UNIFICADA", "TMP_TRE", "TMP_PARCELA", "TMP_AVB", "TMP_ESTSELOS", "TMP_OB_ADVFISC",
                               "TMP_SISOBI", "TEMPRELAT1", "IMPRIME_DAE", "TMP_MOVFIN_ATO"})
        comandos += QString("DELETE FROM %1;").arg(tabela);
    const QString falha = executaNoBanco(int(Banco::TMP), comandos + "COMMIT");
    if (!falha.isEmpty() && !Instalacao::refazTemporario()) mensagem(falha, Icone::Critico);
}

static void avisaEventual(const QString &texto) { mensagem("Eventual.TXT: " + texto + "\nAvise o suporte.", Icone::Critico); }

/// Each line says by its first letter what it is: a database's number, a statement, or an enciphered one.
static void executaComandos(const QString &arquivo, frmSplash &splash)
{
    const int maiorComando = 3000;
    clsArquivoTexto comandos(arquivo, clsArquivoTexto::Le);
    if (!comandos.aberto()) return avisaEventual("o arquivo não pôde ser lido e foi descartado.");
    int banco = int(Banco::RC);
    for (int n = 1;; ++n) {
        const QString linha = comandos.leLinha().value_or("");
        if (linha.trimmed().isEmpty()) return;
        const QChar tipo = linha[0].toUpper();
        const QString resto = linha.mid(1);
        if (tipo == 'C') {
            splash.recado("Aguarde!!");
            splash.etapa("EXECUTANDO COMANDOS DE ATUALIZAÇÃO NO BANCO DE DADOS!", 95);
            banco = resto.isEmpty() ? -1 : resto[0].digitValue();
            if (banco < 0 || banco > int(Banco::Lavratura))
                return avisaEventual(QString("a linha %1 não indica um banco. O resto do arquivo foi descartado.").arg(n));
        } else if (tipo == 'E' || tipo == 'X') {
            const QString sql = tipo == 'E' ? resto : Functions::DecryptData(resto.trimmed(), "");
            if (resto.trimmed().size() > maiorComando)
                avisaEventual(QString("a linha %1 é longa demais e não foi executada.").arg(n));
            else if (const QString falha = executaNoBanco(banco, sql); !falha.isEmpty())
                mensagem(sql + '\n', Icone::Critico, falha);
        }
        splash.recado(QString::number(n + 1));
        cedeVez();
    }
}

/// Commands that were sent to the office. The file is put aside first: no line runs twice, even when this start is cut short.
static void executaEventual(frmSplash &splash)
{
    const QString arquivo = "C:\\Vessora\\BancoDeDados\\Eventual.TXT", emCurso = "C:\\Vessora\\BancoDeDados\\Eventual.RUN";
    if (Caminhos::existe(emCurso)) {
        avisaEventual("a execução anterior foi interrompida. O resto do arquivo foi descartado.");
        Functions::ApagaArquivo(emCurso);
    }
    if (!Caminhos::existe(arquivo)) return;
    if (!QFile::rename(Caminhos::nativo(arquivo), Caminhos::nativo(emCurso)))
        return avisaEventual("o arquivo não pôde ser movido e não foi executado.");
    executaComandos(emCurso, splash);
    Functions::ApagaArquivo(emCurso);
}

static int LeCodigoServentia()
{
    clsBaseRc base(Banco::RC);
    return base.Conecta() ? base.Executa("SELECT cd_serventia FROM SISTEMA_CONFIG")["cd_serventia"].toInt() : 0;
}

/// The tick on the notice board closes it. Who goes on to press its "Fechar" hits the desktop, which takes the keyboard away.
static void guardaTeclado(clsJanela *login)
{
    constexpr int oTempoDeUmClique = 3000; // milliseconds
    auto *guarda = new QObject(login);
    QObject::connect(qApp, &QGuiApplication::focusWindowChanged, guarda, [login](const QWindow *ativa) {
        if (!ativa && login->isVisible()) login->activateWindow();
    });
    QTimer::singleShot(oTempoDeUmClique, guarda, &QObject::deleteLater);
}

bool mStart::Main()
{
    criaPastasDaEstacao();
    preparaArquivos();
    static const auto *copia = Estacao::unicaCopia().release(); // held until the process ends
    if (!copia) {
        mensagem("O sistema já está aberto ou foi terminado de forma anormal.\rSe persistir o erro reinicie o computador.",
                 Icone::Critico);
        return false;
    }

    if (!Instalacao::feita()) janela<frmInstalacao>()->mostraModal();
    if (!Instalacao::feita()) return false;

    const QString letra = clsBaseRc::DriveRede().toUpper();
    if (letra.isEmpty()) return false; // an empty file, and the clerk does not know the letter either
    const QString recusa = queda::recusaDaMontagem(letra + ":\\Vessora\\BancoDeDados");
    if (!recusa.isEmpty()) {
        mensagem(recusa, Icone::Critico, "Erro crítico no sistema");
        return false;
    }
    const auto splash = janela<frmSplash>();
    splash->comeca(letra);
    desisteDaConexao = [] { desistiu = true; };
    const QString falhas = abreBancos(*splash, letra);
    desisteDaConexao = nullptr;
    if (desistiu) return false;
    if (!falhas.isEmpty()) {
        mensagem(falhas + '\r', Icone::Critico, "Erro crítico no sistema");
        return false;
    }
    if (!Eventual::AtualizaVersaoBanco([&](const QString &passo) { splash->pedeEspera(passo); })) return false;
    splash->etapa("Limpa Tabelas Temporarias", 95);
    limpaTemporarias();
    queda::recolheListasDeDiarios();
    executaEventual(*splash);
    if (!LeCodigoServentia()) return false;
    const QString modelos = pastaModelos();
    criaPastasDaRede(letra[0], modelos); // an office may have copied its databases alone
    copiaModelos(modelos);               // a drive that refuses gets them at a later start
    Firmas::copiaMatrizes();
    Functions::ApagaArquivo(pasta + "tmp*.rtf");
    splash->descarrega();
    const bool novidades = !Caminhos::existe(pasta + "outubro.dica");
    if (novidades) janela<frmNovidades>()->mostraModal();
    const auto login = janela<frmLogin>();
    login->mostra();
    if (novidades) guardaTeclado(login.get());
    return true;
}
