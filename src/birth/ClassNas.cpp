#include "birth/ClassNas.h"
#include "core/Functions.h"
#include "core/sessao.h"
#include "platform/clsBaseRc.h"

bool ClassNas::le()
{
    clsBaseRc base(Banco::NA);
    const clsRegistros r = base.Executa("SELECT * FROM NA_SISTEMA");
    if (r.RecordCount() == 0) return false;
    const auto numero = [&](const char *coluna) { return r.valor(coluna).toInt(); };
    ID = r.valor("CD_ID").toLongLong();
    Registro = r.valor("nu_registro").toLongLong();
    Livro = numero("nu_livro");
    Folha = numero("nu_folha");
    FrenteVerso = r["cd_frenteverso"];
    Posicao = numero("cd_posicao");
    RegsFolha = numero("nu_registros_folha");
    Folhas = numero("nu_folhas_livro");
    TipoImpressNA = numero("modo_impre");
    return true;
}

bool ClassNas::grava() const
{
    clsBaseRc base(Banco::NA);
    return base.ExeCommand("UPDATE NA_SISTEMA SET CD_ID = ?, nu_registro = ?, nu_livro = ?, nu_folha = ?, cd_frenteverso = ?, "
                           "cd_posicao = ?",
                           {ID, Registro, Livro, Folha, FrenteVerso, Posicao}) == 1;
}

void ClassNas::avanca(bool reserva)
{
    const QList<int> lugares = RegsFolha == 4   ? QList{1, 2, 3, 4}
                               : RegsFolha != 2 ? QList{1}
                               : TipoImpressNA  ? QList{1, 2}
                                                : QList{1, 3};
    const auto passa = [&] {
        const int usado = std::max(Posicao, FrenteVerso == "Verso" ? 3 : 1); // the settings may hold a side without its position
        const auto proximo = std::upper_bound(lugares.begin(), lugares.end(), usado);
        const bool mesmaFolha = proximo != lugares.end();
        ++Registro;
        Posicao = mesmaFolha ? *proximo : 1;
        FrenteVerso = Posicao > 2 ? "Verso" : "Frente";
        if (mesmaFolha) return;
        Livro += Folha == Folhas;
        Folha = Folha == Folhas ? 1 : Folha + 1;
    };
    passa();
    const bool ultimo = Folha == Folhas && Posicao == lugares.last();
    if (ultimo && reserva && RegsFolha != 2) passa(), passa(); // books of two terms a page keep no places free
    ++ID;
}

void ClassNas::GravaLog(qint64 termo, const QString &movimento)
{
    Functions::GravaAuditoria(int(Banco::NA), termo, movimento, Config.Usuario, Config.Micro);
}
