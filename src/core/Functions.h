#pragma once
#include <QString>

namespace Functions {
// Files and network
bool ExistePasta(const QString &caminho);
void ApagaArquivo(const QString &caminho); ///< or all files that fit a pattern; one that cannot be deleted stays
bool CopiaArquivo(const QString &origem, const QString &destino, bool apagaOrigem = false); ///< false: the clerk must hear of it
QString ProcuraArquivo(const QString &raiz, const QString &nome);                           ///< somewhere below a folder, or ""
QString EnderecoIP();

// The cipher of the command file
QString EncryptData(const QString &texto, const QString &chave);
QString DecryptData(const QString &texto, const QString &chave);
} // namespace Functions
