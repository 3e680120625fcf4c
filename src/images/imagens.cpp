#include "images/imagens.h"
#include "core/mdFuncoes.h"
#include "platform/Caminhos.h"
#include "platform/clsBaseRc.h"
#include "platform/gravaArquivo.h"
#include "platform/mensagens.h"
#include <QFile>
#include <QUuid>
#include <system_error>

using Lado = Digitalizado::Lado;

static clsRegistros executa(const Digitalizado &registro, const QString &sql, const QVariantList &valores = {})
{
    return leituraExigida(Banco::LivroE, QString(sql).replace("{imagens}", registro.dados().tabela()), valores);
}

static QString colunaDo(Lado lado) { return lado == Lado::Frente ? "CD_IMA_FRENTE" : "CD_IMA_VERSO"; }

QString caminhoAqui(const QString &gravado) { return Caminhos::aqui(gravado, clsBaseRc::DriveRede()); }

static bool mesmoArquivo(const QString &um, const QString &outro) { return um.compare(outro, Qt::CaseInsensitive) == 0; }

/// Whether a name that this program makes is taken.
static bool existe(const QString &caminho) { return QFile::exists(lugarExato(caminho)); }

static void apaga(const QString &caminho)
{
    if (Caminhos::existe(caminho)) QFile::remove(Caminhos::nativo(caminho));
}

/// Whether a row names that file, under whichever drive letter a workstation stored it.
static bool temLinha(const Digitalizado &registro, const QString &caminho)
{
    QVariantList grafias;
    for (char letra = 'A'; letra <= 'Z'; ++letra) grafias << QString(letra + caminho.mid(1));
    const QString lugares = QStringList(grafias.size(), "?").join(',');
    return executa(registro, "SELECT 1 FROM {imagens} WHERE CAMINHO IN (" + lugares + ')', grafias).RecordCount();
}

/// Files keep their names when their act moves, so a name may be another image's: then it gets "_2", "_3".
static QString nomeLivre(const Digitalizado &registro, const QString &nome, const QString &anterior)
{
    const qsizetype extensao = nome.endsWith(".jpg") ? nome.lastIndexOf('.') : nome.size();
    QString livre = nome;
    for (int n = 2; !mesmoArquivo(livre, anterior) && (existe(livre) || temLinha(registro, livre)); ++n)
        livre = QString(nome).insert(extensao, QString("_%1").arg(n));
    return livre;
}

namespace {
/// A new image beside its place. It goes again unless it has taken that place.
class Provisorio {
public:
    Provisorio(const QString &pasta, const QByteArray &bytes)
        : m_caminho(lugarExato(pasta + '\\' + QUuid::createUuid().toString(QUuid::Id128) + ".tmp"))
    {
        exige(gravaArquivo(m_caminho, bytes), pasta);
    }
    ~Provisorio() { apaga(m_caminho); }
    Provisorio(const Provisorio &) = delete;

    /// Ends the transaction that has written its row. Over the earlier file it goes only once that is stored. Under a name of
    /// its own it stays even after a failure, for a commit without an answer may have been stored.
    bool assume(const QString &nome, const QString &anterior, clsTransacao &t) const
    {
        const bool porCima = mesmoArquivo(nome, anterior);
        if (!porCima) renomeia(nome, lugarExato(nome));
        if (!t.grava()) return false;
        if (porCima) renomeia(nome, nome);
        return true;
    }

private:
    void renomeia(const QString &nome, const QString &lugar) const { exige(poeNoLugar(m_caminho, lugar), nome); }
    static void exige(bool gravado, const QString &onde)
    {
        if (gravado) return;
        throw std::system_error(std::make_error_code(std::errc::io_error), ("Não foi possível gravar em " + onde).toStdString());
    }
    const QString m_caminho;
};
} // namespace

/// The key of the row that the side shows.
static qint64 chaveDaPagina(const Digitalizado &registro, Lado lado)
{
    const qint64 propria = mdFuncoes::ChavePropria(registro.id);
    const bool tem =
        registro.id && executa(registro, "SELECT 1 FROM {imagens} WHERE " + colunaDo(lado) + " = ?", {propria}).RecordCount();
    return tem ? propria : registro.chave();
}

/// The side's file as its row names it.
static std::optional<QString> caminhoDaLinha(const Digitalizado &registro, Lado lado, qint64 chave)
{
    const clsRegistros linha = executa(registro, "SELECT CAMINHO FROM {imagens} WHERE " + colunaDo(lado) + " = ?", {chave});
    return linha.RecordCount() ? std::optional(caminhoAqui(linha["CAMINHO"])) : std::nullopt;
}

/// The scan from before the tables; "": there is none.
static QString caminhoAntigo(const Digitalizado &registro, Lado lado)
{
    const QString antiga = registro.paginaAntiga(lado);
    return Caminhos::existe(antiga) ? antiga : QString();
}

QString caminhoDaPagina(const Digitalizado &registro, Lado lado)
{
    const auto gravado = caminhoDaLinha(registro, lado, chaveDaPagina(registro, lado));
    return gravado ? *gravado : caminhoAntigo(registro, lado);
}

bool gravaPagina(const Digitalizado &registro, Lado lado, const NovaImagem &imagem)
{
    const Provisorio novo(registro.pasta(), imagem.bytes);
    const QString antigo = caminhoAntigo(registro, lado); // its folder may be long, and nobody should wait for that
    clsTransacao t({Banco::LivroE});
    if (!t.aberta()) return false;
    // What lies under the place of a stored act may be another's.
    const qint64 chave = registro.id ? mdFuncoes::ChavePropria(registro.id) : registro.chave();
    const QString anterior = caminhoDaLinha(registro, lado, chave).value_or(antigo);
    const QString nome = nomeLivre(registro, registro.pagina(lado, imagem.importada), anterior);
    executa(registro, "DELETE FROM {imagens} WHERE " + colunaDo(lado) + " = ?", {chave});
    const QVariant doLugar = registro.id ? QVariant() : registro.folha.trimmed();
    executa(registro, "INSERT INTO {imagens} (" + colunaDo(lado) + ", CAMINHO, FOLHA) VALUES (?, ?, ?)", {chave, nome, doLugar});
    if (!novo.assume(nome, anterior, t)) return false;
    const QString superado = imagem.importada ? antigo : anterior; // an import leaves a scan on the disk
    if (!mesmoArquivo(superado, nome)) apaga(superado);
    return true;
}

bool excluiPagina(const Digitalizado &registro, Lado lado)
{
    const QString antigo = caminhoAntigo(registro, lado);
    clsTransacao t({Banco::LivroE});
    if (!t.aberta()) return false;
    const qint64 chave = chaveDaPagina(registro, lado);
    const QString caminho = caminhoDaLinha(registro, lado, chave).value_or(antigo);
    executa(registro, "DELETE FROM {imagens} WHERE " + colunaDo(lado) + " = ?", {chave});
    if (!t.grava()) return false;
    apaga(caminho);
    return true;
}

clsRegistros documentosDe(const Digitalizado &registro)
{
    return executa(registro, "SELECT FOLHA, CAMINHO, CD_IMA FROM {imagens} WHERE ID_IMAGEM = ? ORDER BY CD_IMA", {registro.id});
}

bool gravaDocumento(const Digitalizado &registro, const NovaImagem &imagem, qint64 numero)
{
    const Provisorio novo(registro.pasta(), imagem.bytes);
    clsTransacao t({Banco::LivroE});
    if (!t.aberta()) return false;
    if (!numero) {
        numero =
            executa(registro, "SELECT coalesce(max(CD_IMA), 0) + 1 AS n FROM {imagens} WHERE CD_IMA NOT NULL")["n"].toLongLong();
        executa(registro, "INSERT INTO {imagens} (CD_IMA, ID_IMAGEM, FOLHA) VALUES (?, ?, ?)",
                {numero, registro.id, QString(registro.folha.trimmed() + " - Imag." + QString::number(numero))});
    }
    const clsRegistros linha =
        executa(registro, "SELECT CAMINHO FROM {imagens} WHERE CD_IMA = ? AND ID_IMAGEM = ?", {numero, registro.id});
    if (!linha.RecordCount()) { // deleted meanwhile
        desfazTransacao();
        mensagem("Registro não encontrado!!", Icone::Critico);
        return false;
    }
    const QString anterior = linha["CAMINHO"].isEmpty() ? QString() : caminhoAqui(linha["CAMINHO"]);
    const QString nome = nomeLivre(registro, registro.documento(numero, imagem.importada), anterior);
    executa(registro, "UPDATE {imagens} SET CAMINHO = ? WHERE CD_IMA = ?", {nome, numero});
    return novo.assume(nome, anterior, t);
}

bool excluiDocumento(const Digitalizado &registro, qint64 numero)
{
    clsTransacao t({Banco::LivroE});
    if (!t.aberta()) return false;
    const clsRegistros linha =
        executa(registro, "DELETE FROM {imagens} WHERE CD_IMA = ? AND ID_IMAGEM = ? RETURNING CAMINHO", {numero, registro.id});
    if (!t.grava()) return false;
    if (linha.RecordCount()) apaga(caminhoAqui(linha["CAMINHO"]));
    return true;
}
