#include "startup/mStart.h"
#include "core/Functions.h"
#include "core/pastas.h"
#include "models/copiaModelos.h"
#include "platform/Caminhos.h"
#include "platform/Estacao.h"
#include "platform/clsArquivoTexto.h"
#include "platform/clsBaseRc.h"
#include "startup/frmInstalacao.h"
#include "startup/frmLogin.h"
#include "startup/frmNovidades.h"
#include "startup/frmSplash.h"
#include "upgrade/Eventual.h"
#include <QLockFile>

static const QString pasta = "C:\\Vessora\\RegistroCivil\\";

/// An older file that another program may still run at night, and the hand-over file of the model editor.
static void preparaArquivos()
{
    const QStringList linhas = {"@echo off", "del C:\\Vessora\\RegistroCivil\\tmp*.rtf", "close"};
    QStringList gravadas;
    for (clsArquivoTexto limpeza(pasta + "DeletaTMP.bat", clsArquivoTexto::Le); const auto linha = limpeza.leLinha();)
        gravadas << *linha;
    if (gravadas != linhas) { // each writing waits for the disk
        clsArquivoTexto limpeza(pasta + "DeletaTMP.bat", clsArquivoTexto::Cria);
        for (const QString &linha : linhas) limpeza.linha(linha);
        limpeza.fecha();
    }
    clsArquivoTexto(pasta + "mod.ini", clsArquivoTexto::Acrescenta).fecha();
}

static bool desistiu; ///< the clerk cancelled the attempts to connect: the program ends

static QString abreBancos(frmSplash &splash, QString letra)
{
    static const struct {
        int banco;
        const char *etapa, *noDisco;
        int progresso;
    } passos[] = {{0, "Sistema", "do Sistema", 25}, {1, "Nascimento", "NASCIMENTO", 35}, {2, "Casamento", "CASAMENTO", 45},
                  {3, "Obitos", "ÓBITO", 55},       {4, "Temporário", "Auxiliar", 80},   {5, "Financeiro", "FI", 90}};
    QString falhas;
    for (const auto &p : passos) {
        splash.etapa(p.etapa, p.progresso);
        QString motivo = falhaDoBanco(p.banco);
        if (!motivo.isEmpty() && !desistiu && (p.banco == 0 || falhaDoBanco(0).isEmpty())) {
            clsBaseRc(Banco(p.banco)).Conecta(); // the clerk sees five attempts
            motivo = falhaDoBanco(p.banco);
        }
        if (motivo.isEmpty()) continue;
        if (p.banco == 4 || letra == "C")
            falhas += QString("Banco de Dados %1 com problemas!!!\r").arg(p.noDisco);
        else if (p.banco == 0)
            falhas += "Erro de conexão: " + letra + '\r';
        else
            falhas += motivo + '\r';
    }
    return falhas;
}

/// Report and search rows of the last run. The schema's name keeps the hands off tables of the shared banks.
static void limpaTemporarias()
{
    clsBaseRc base(Banco::TMP);
    clsTransacao t({Banco::TMP});
    for (const char *tabela : {"PESQUISA_UNIFICADA", "TMP_TRE", "TMP_PARCELA", "TMP_AVB", "TMP_ESTSELOS", "TMP_OB_ADVFISC",
                               "TMP_SISOBI", "TEMPRELAT1", "IMPRIME_DAE", "TMP_MOVFIN_ATO"})
        base.ExeCommand(QString("DELETE FROM tmp.%1").arg(tabela));
    t.grava();
}

/// Commands that were sent to the office, once. Each line says by its first letter what it is.
static void executaEventual(frmSplash &splash)
{
    const QString arquivo = "C:\\Vessora\\BancoDeDados\\Eventual.TXT";
    if (!Caminhos::existe(arquivo)) return;
    {
        clsArquivoTexto comandos(arquivo, clsArquivoTexto::Le);
        int banco = 0, n = 1;
        while (const auto linha = comandos.leLinha()) {
            if (linha->trimmed().isEmpty()) break;
            const QChar tipo = linha->at(0).toUpper();
            const QString resto = linha->mid(1, 3000);
            if (tipo == 'C') {
                splash.lblCopyright->setText("Aguarde!!");
                splash.etapa("EXECUTANDO COMANDOS DE ATUALIZAÇÃO NO BANCO DE DADOS!", 95);
                banco = resto.isEmpty() ? -1 : resto[0].digitValue();
                if (banco < 0 || banco > int(Banco::Lavratura)) break;
            } else if (tipo == 'E' || tipo == 'X') {
                const QString sql = tipo == 'E' ? resto : Functions::DecryptData(resto.trimmed(), "");
                if (const QString falha = executaNoBanco(banco, sql); !falha.isEmpty())
                    mensagem(sql + '\n', Icone::Critico, falha);
            }
            splash.lblCopyright->setText(QString::number(++n));
            cedeVez();
        }
    }
    Functions::ApagaArquivo(arquivo);
}

static int LeCodigoServentia()
{
    clsBaseRc base(Banco::RC);
    return base.Conecta() ? base.Executa("SELECT cd_serventia FROM SISTEMA_CONFIG")["cd_serventia"].toInt() : 0;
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

    const auto splash = janela<frmSplash>(); // the upgrade writes into it, too
    splash->mostra();
    splash->ProgressBar1->setValue(15);
    const QString letra = clsBaseRc::DriveRede().toUpper();
    splash->lblLetra->setText(letra);
    desisteDaConexao = [] { desistiu = true; };
    const QString falhas = abreBancos(*splash, letra);
    desisteDaConexao = nullptr;
    if (desistiu) return false;
    if (!falhas.isEmpty()) {
        mensagem(falhas + '\r', Icone::Critico, "Erro crítico no sistema");
        return false;
    }
    if (!Eventual::AtualizaVersaoBanco()) return false;
    splash->etapa("Limpa Tabelas Temporarias", 95);
    limpaTemporarias();
    executaEventual(*splash);
    if (!LeCodigoServentia()) return false;
    copiaModelos(pastaModelos()); // a drive that refuses gets them at a later start
    Functions::ApagaArquivo(pasta + "tmp*.rtf");
    splash->descarrega();
    if (!Caminhos::existe(pasta + "outubro.dica")) janela<frmNovidades>()->mostraModal();
    janela<frmLogin>()->mostra();
    return true;
}
