#include "gravaArquivo.h"
#include "Caminhos.h"
#include <QFileInfo>
#include <QStorageInfo>
#include <filesystem>
#include <unistd.h>

static bool emRedeSmb(const QString &arquivo)
{
    const QByteArray sistema = QStorageInfo(QFileInfo(arquivo).path()).fileSystemType();
    return sistema == "cifs" || sistema == "smb3";
}

template <class Poe>
static bool substitui(const QString &lugar, Poe poe)
{
    if (!QFile::exists(lugar) || !emRedeSmb(lugar)) return poe();
    const QString anterior = lugar + ".anterior";
    QFile::remove(anterior);                           // left by a crash after the new one had come
    if (!QFile::rename(lugar, anterior)) return false; // held by a program on another workstation
    const bool posto = poe();
    if (posto)
        QFile::remove(anterior);
    else
        QFile::rename(anterior, lugar);
    return posto;
}

bool noDisco(QFileDevice &arquivo)
{
    if (!arquivo.flush()) return false;
    return !fsync(arquivo.handle()) || errno == EINVAL || errno == ENOTSUP; // some file systems do not know the call
}

bool conclui(QSaveFile &novo)
{
    return noDisco(novo) && substitui(novo.fileName(), [&] { return novo.commit(); });
}

bool gravaArquivo(const QString &caminho, const QByteArray &bytes)
{
    QSaveFile arquivo(Caminhos::nativo(caminho));
    return arquivo.open(QIODevice::WriteOnly) && arquivo.write(bytes) == bytes.size() && conclui(arquivo);
}

bool poeNoLugar(const QString &novo, const QString &lugar)
{
    const QFile de(Caminhos::nativo(novo)), para(Caminhos::nativo(lugar));
    return substitui(para.fileName(), [&] {
        std::error_code erro;
        std::filesystem::rename(de.filesystemFileName(), para.filesystemFileName(), erro); // also over a file, unlike Qt's
        return !erro;
    });
}

bool faltaArquivo(const QString &caminho) { return !QFileInfo(Caminhos::nativo(caminho)).size(); }

QString lugarExato(const QString &caminho)
{
    const qsizetype nome = caminho.lastIndexOf('\\') + 1;
    const QString pasta = Caminhos::nativo(caminho.left(nome));
    return pasta.isEmpty() ? pasta : pasta + '/' + caminho.mid(nome);
}
