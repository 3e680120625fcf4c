#include "modAddZip.h"
#include "Caminhos.h"
#include <QFile>
#include <zip.h>

bool modAddZip::CompactaArquivos(const QString &arquivo, const QString &padrao)
{
    const QString destino = Caminhos::nativo(arquivo), pasta = padrao.left(padrao.lastIndexOf('\\') + 1);
    QFile::remove(destino); // before the files are listed: "*.*" would take the old archive in
    const QStringList nomes = Caminhos::lista(padrao);
    zip_t *zip = nomes.isEmpty() ? nullptr : zip_open(QFile::encodeName(destino), ZIP_CREATE | ZIP_EXCL, nullptr);
    if (!zip) return false;
    for (const QString &nome : nomes) {
        zip_source_t *fonte = zip_source_file(zip, QFile::encodeName(Caminhos::nativo(pasta + nome)), 0, -1);
        const zip_int64_t n = zip_file_add(zip, nome.toUtf8(), fonte, ZIP_FL_OVERWRITE | ZIP_FL_ENC_UTF_8);
        zip_set_file_compression(zip, n, ZIP_CM_DEFLATE, 3);
    }
    if (!zip_close(zip)) return true; // an unreadable file shows only here
    zip_discard(zip);
    return false;
}
