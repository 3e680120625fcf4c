#include "core/windows/recusa.h"
#include "core/records/ligacao.h"
#include "platform/clsJanela.h"

void avisaNoCampo(const QString &motivo, QWidget *campo, Icone icone, const QString &titulo)
{
    mensagem(motivo, icone, titulo);
    if (campo) clsJanela::foca(campo);
}

bool recusa(const QString &motivo, QWidget *campo, Icone icone, const QString &titulo)
{
    avisaNoCampo(motivo, campo, icone, titulo);
    return false;
}

bool gravaOuRecusa(std::initializer_list<Banco> bancos, const std::function<QString()> &escreve)
{
    QString motivo;
    {
        clsTransacao t(bancos);
        if (!t.aberta()) return false;
        motivo = escreve();
        if (motivo.isEmpty() || !t.aberta()) return t.grava();
    }
    mensagem(motivo, Icone::Critico);
    return false;
}

bool gravaAlteracao(Banco banco, const QString &tabela, const QVariantMap &chave, const QVariantMap &antes,
                    const QVariantMap &agora)
{
    return gravaOuRecusa({banco}, [&] { return alteraLinha(tabela, chave, antes, agora) ? "" : outroExcluiu; });
}
