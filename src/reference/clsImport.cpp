#include "reference/clsImport.h"
#include "core/clsRotinas.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include "platform/mensagens.h"

bool clsImport::Conecta(const QString &pArquivo)
{
    m_banco = std::make_unique<Jet>();
    if (!m_banco->abre(StringConnection + pArquivo)) m_banco.reset();
    return status();
}

clsRegistros clsImport::Executa(const QString &cmdSql, const QVariantList &valores)
{
    clsRegistros r = m_banco ? m_banco->Executa(cmdSql, valores) : clsRegistros();
    if (r) return r;
    desfazTransacao();
    const QString sql = cmdSql.trimmed().isEmpty() ? "cmdSql em branco" : cmdSql, erro = m_banco ? m_banco->erro() : "";
    clsRotinas::SaveFileText(clsBaseRc::DriveRede() + ":\\Vessora\\" + clsRotinas::LeNomeComputador() +
                                 Estacao::agora().toString("ddMMyyyyHHmmss") + ".err",
                             sql + " => " + erro);
    mensagem(sql + '\n', Icone::Critico, erro);
    return r;
}
