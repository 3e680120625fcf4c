#pragma once
#include "platform/Jet.h"

/// A database of another installation, for reading. A failed query also leaves an error file on the network drive.
class clsImport {
public:
    QString StringConnection; ///< the folder, with its last separator

    bool Conecta(const QString &pArquivo);     ///< false, without a message: missing or damaged
    void myCloseConnect() { m_banco.reset(); } ///< its end does the same; nothing calls this
    int status() const { return m_banco ? 1 : 0; }

    /// Tells the clerk of a failure. An open transaction is undone first: what was to be copied into it is not complete.
    clsRegistros Executa(const QString &cmdSql, const QVariantList &valores = {});
    void indexa(const QString &tabela, const QString &coluna) { m_banco->indexa(tabela, coluna); }

private:
    std::unique_ptr<Jet> m_banco;
};
