#pragma once
#include <sqlite3.h>
#include <string>

/// Databases in a folder of a file server. SQLite's own VFS does the work there too, but neither SMB nor NFS keeps all that
/// SQLite counts on: what must differ is here, each with its reason. Files on this computer's own disk pass by, but for
/// the office's databases: others may reach them by SMB.
namespace vfsServidor {
enum Lugar { Local, Smb, Nfs };
Lugar lugarDe(const std::string &arquivo);

enum Resposta { Nao, Vazio, ComDados, NaoSeSabe };
Resposta procura(const std::string &arquivo); ///< whether it exists, as the server says now

void prepara(sqlite3_vfs *sistema); ///< before anything else
int abre(const char *nome, bool doCartorio, sqlite3_file *f, int modo, int *saida);
int apaga(const std::string &arquivo, int sincroniza);
} // namespace vfsServidor
