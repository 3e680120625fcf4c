#include "Caminhos.h"
#include "Estacao.h"
#include <QDateTime>
#include <QDir>
#include <QRegularExpression>

namespace Caminhos {
#ifdef Q_OS_WIN
QString nativo(const QString &caminho) { return caminho; }
QString windows(const QString &nativo) { return QDir::toNativeSeparators(nativo); }
#else
static QString raiz() { return qEnvironmentVariable("VESSORA_UNIDADES", QDir::homePath() + "/.vessora"); }

/// What a folder holds. It is listed anew only when it has changed: that of the oldest scans never does.
static QStringList nomesEm(const QString &pasta)
{
    struct Listagem {
        QDateTime mudou;
        QStringList nomes;
    };
    static QHash<QString, Listagem> listagens;
    constexpr int segundos = 2; // within the same tick of its clock a folder can change unseen
    const QDateTime mudou = QFileInfo(pasta).lastModified();
    if (!mudou.isValid()) return {};
    if (const auto sabida = listagens.constFind(pasta); sabida != listagens.constEnd() && sabida->mudou == mudou)
        return sabida->nomes;
    QStringList nomes =
        QDir(pasta).entryList(QDir::AllEntries | QDir::Hidden | QDir::System | QDir::NoDotAndDotDot, QDir::Unsorted);
    if (mudou.secsTo(Estacao::agora()) > segundos) listagens[pasta] = {mudou, nomes};
    return nomes;
}

static QString acha(const QString &pasta, const QString &nome)
{
    if (!QFileInfo::exists(pasta + '/' + nome))
        for (const QString &n : nomesEm(pasta))
            if (!n.compare(nome, Qt::CaseInsensitive)) return n;
    return nome;
}

QString nativo(const QString &caminho)
{
    if (caminho.startsWith('/')) return caminho; // from a file dialog
    QString atual = raiz();
    for (const QString &nome : QString(caminho).remove(':').replace('\\', '/').split('/', Qt::SkipEmptyParts)) {
        if (nome == "..") return {};
        atual += '/' + acha(atual, atual == raiz() ? nome.toLower() : nome);
    }
    return atual;
}

QString windows(const QString &nativo)
{
    const QFileInfo arquivo(nativo); // it may not exist yet, but its folder does
    const QString real = QFileInfo(arquivo.path()).canonicalFilePath() + '/' + arquivo.fileName();
    for (const QFileInfo &unidade : QDir(raiz()).entryInfoList(QDir::Dirs | QDir::NoDotAndDotDot))
        for (const auto &[onde, qual] : {std::pair(unidade.filePath(), nativo), std::pair(unidade.canonicalFilePath(), real)})
            if ((qual + '/').startsWith(onde + '/'))
                return unidade.fileName().toUpper() + ":\\" + qual.mid(onde.size() + 1).replace('/', '\\');
    return nativo;
}
#endif

static QStringList nomes(const QString &caminho, QDir::Filters quais, QString padrao)
{
    const QString pasta = nativo(caminho);
    if (pasta.isEmpty()) return {};                              // QDir would take the current one
    padrao = padrao == "*.*" ? "*" : padrao.replace('[', "[[]"); // only * and ? are wildcards
    return QDir(pasta).entryList({padrao}, quais | QDir::NoDotAndDotDot, QDir::Name | QDir::IgnoreCase);
}

QStringList lista(const QString &padrao)
{
    const qsizetype corte = qMax(padrao.lastIndexOf('\\'), padrao.lastIndexOf('/')) + 1;
    return nomes(padrao.left(corte), QDir::Files, padrao.mid(corte));
}

QStringList pastas(const QString &pasta) { return nomes(pasta, QDir::Dirs, "*"); }
bool existe(const QString &caminho) { return QFileInfo(nativo(caminho)).isFile(); }
QString aqui(const QString &caminho, const QString &letraRede) { return existe(caminho) ? caminho : letraRede + caminho.mid(1); }
bool existePasta(const QString &caminho) { return QFileInfo(nativo(caminho)).isDir(); }

bool criaPasta(const QString &caminho)
{
    const QString pasta = nativo(caminho), unidade = caminho.left(2);
    if (unidade.endsWith(':') && unidade.toUpper() != "C:" && !existePasta(unidade))
        return false; // a drive that is not connected
    return !pasta.isEmpty() && QDir().mkpath(pasta);
}

bool ehPorta(const QString &caminho)
{
    static const QRegularExpression porta("^(PRN|(LPT|COM)\\d):?$", QRegularExpression::CaseInsensitiveOption);
    return porta.match(caminho).hasMatch();
}

QString nomeSeguro(QString nome)
{
    static const QRegularExpression proibidos("[\\\\/:*?\"<>|\\x00-\\x1f]");
    return nome.remove(proibidos);
}
} // namespace Caminhos
