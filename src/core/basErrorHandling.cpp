#include "core/basErrorHandling.h"
#include "core/sessao.h"
#include "core/windows/frmError.h"
#include <QSysInfo>
#include <sqlite3.h>
#include <system_error>

void basErrorHandling::TrataErro(const QString &modulo, const std::exception &erro, const QString &procedimento, int linha)
{
    const int sistema = errno;
    static QStringList abertos; // a timer that fails at every tick shows one window, not hundreds
    const QString lugar = modulo + '.' + procedimento;
    if (abertos.contains(lugar) && modulo != "frmError") return;
    const auto *comNumero = dynamic_cast<const std::system_error *>(&erro);
    const auto janela = nova<frmError>();
    janela->ErrModulo = modulo;
    janela->ErrNumber = comNumero ? comNumero->code().value() : 0;

    const auto conhecido = [](int numero) { return numero ? QString::number(numero) : QString(); };
    const QString largo = "\t        ";
    QStringList texto = {"Nome do Procedimento:\t" + procedimento,
                         "Data do Erro:" + largo + Estacao::agora().toString("dd/MM/yyyy-HH:mm:ss"),
                         "",
                         "Nome do Módulo:" + largo + modulo,
                         "",
                         "Número do Erro:" + largo + QString::number(janela->ErrNumber),
                         "Linha:" + largo + "        " + QString::number(linha),
                         "Descr. do Erro:" + largo + erro.what(),
                         "Projeto:" + largo + "Vessora",
                         "Dll Erro:" + largo + QString::number(sistema),
                         "Serventia:" + largo + conhecido(Config.CodServentia),
                         "",
                         "Versão Vessora:\t" + QCoreApplication::applicationVersion().section('.', 2, 2),
                         "",
                         "Versão Banco:" + largo + conhecido(VerBanco),
                         "",
                         "Sistema Operacional:\t" + QSysInfo::prettyProductName(),
                         "",
                         "Versão do S.O.:" + largo + QSysInfo::kernelVersion(),
                         "",
                         "Service Pack S.O.:\t0.0", // systems of today have none
                         "",
                         "Versão MDAC:" + largo + sqlite3_libversion(),
                         "",
                         "Rotina do Erro:"};
    for (const Procedure *p = ProcedureStack::Top(); p; p = p->NextProc) texto << '\t' + p->Name() + " in " + p->Module();
    janela->recebe(texto.join('\n'));
    abertos << lugar;
    janela->mostraModal();
    abertos.removeOne(lugar);
}
