#include "clsFtp.h"
#include "Ajustes.h"
#include "Caminhos.h"
#include "mensagens.h"
#include <QFile>
#include <QRegularExpression>
#include <QUrl>
#include <curl/curl.h>

clsFtp::clsFtp(const QString &conta) : m_conta(conta), m_curl(curl_easy_init()) {}
clsFtp::~clsFtp() { curl_easy_cleanup(m_curl); }

/// The address gets two slashes after the server, so that the path counts from its root and not from the account's folder.
void clsFtp::prepara(const QString &caminho)
{
    const auto ajuste = [this](const char *chave) { return Ajustes::le(m_conta + '/' + chave).toUtf8(); };
    curl_easy_reset(m_curl); // keeps the connection
    const QByteArray url = "ftp://" + ajuste("Endereco") + '/' + QUrl::toPercentEncoding(caminho, "/");
    curl_easy_setopt(m_curl, CURLOPT_URL, url.constData());
    curl_easy_setopt(m_curl, CURLOPT_PROTOCOLS_STR, "ftp");
    curl_easy_setopt(m_curl, CURLOPT_USERNAME, ajuste("Usuario").constData());
    curl_easy_setopt(m_curl, CURLOPT_PASSWORD, Ajustes::segredo(m_conta).toUtf8().constData());
    curl_easy_setopt(m_curl, CURLOPT_USE_SSL, ajuste("ExigeTls") == "1" ? CURLUSESSL_ALL : CURLUSESSL_TRY);
    // With TLS 1.3 a server that wants the login's session for each transfer, too, refuses about half of them.
    if (!m_tls13) curl_easy_setopt(m_curl, CURLOPT_SSLVERSION, long(CURL_SSLVERSION_MAX_TLSv1_2));
    if (const QByteArray certificado = ajuste("Certificado"); !certificado.isEmpty())
        curl_easy_setopt(m_curl, CURLOPT_CAINFO, QFile::encodeName(Caminhos::nativo(certificado)).constData());
    curl_easy_setopt(m_curl, CURLOPT_FTP_CREATE_MISSING_DIRS, long(CURLFTP_CREATE_DIR_RETRY));
    curl_easy_setopt(m_curl, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(m_curl, CURLOPT_CONNECTTIMEOUT_MS, 5000L); // look-up, TLS and login together
    curl_easy_setopt(m_curl, CURLOPT_SERVER_RESPONSE_TIMEOUT, 5L);
    curl_easy_setopt(m_curl, CURLOPT_LOW_SPEED_LIMIT, 1L); // a transfer that stands still for so long has broken off
    curl_easy_setopt(m_curl, CURLOPT_LOW_SPEED_TIME, 30L);

    curl_easy_setopt(m_curl, CURLOPT_NOPROGRESS, 0L);
    curl_easy_setopt(m_curl, CURLOPT_XFERINFODATA, this);
    curl_easy_setopt(
        m_curl, CURLOPT_XFERINFOFUNCTION, +[](clsFtp *eu, curl_off_t, curl_off_t desce, curl_off_t, curl_off_t sobe) {
            if (eu->m_progresso) eu->m_progresso(desce + sobe);
            cedeVez();
            return 0;
        });
    m_aberto = false;
}

int clsFtp::executa()
{
    CURLcode fim = curl_easy_perform(m_curl);
    if (fim == CURLE_SSL_CONNECT_ERROR && !m_tls13) {
        m_tls13 = true;
        curl_easy_setopt(m_curl, CURLOPT_SSLVERSION, long(CURL_SSLVERSION_DEFAULT));
        fim = curl_easy_perform(m_curl);
    }
    const bool recusado = fim == CURLE_UPLOAD_FAILED || fim == CURLE_REMOTE_ACCESS_DENIED || fim == CURLE_REMOTE_FILE_NOT_FOUND ||
                          fim == CURLE_FTP_COULDNT_RETR_FILE || fim == CURLE_QUOTE_ERROR;
    if (fim == CURLE_OK)
        m_falha = Nenhuma;
    else if (m_aberto && fim != CURLE_QUOTE_ERROR) // a refused command cuts nothing off
        m_falha = Transferencia;
    else
        m_falha = recusado ? Arquivo : Conexao;
    m_progresso = {};
    return fim;
}

bool clsFtp::conecta()
{
    prepara("/");
    curl_easy_setopt(m_curl, CURLOPT_NOBODY, 1L);
    return !executa();
}

/// A file in the listing of a Unix or a Windows server; nothing for any other line.
static std::optional<clsFtp::Item> arquivoListado(const QString &linha)
{
    static const QRegularExpression formas[] = {QRegularExpression(R"(\A-\S+ +\d+ +\S+ +\S+ +(\d+) +\S+ +\S+ +\S+ (.+)\z)"),
                                                QRegularExpression(R"(\A\d[\d-]+ +\d+:\d+\S* +(\d+) (.+)\z)")};
    for (const QRegularExpression &forma : formas)
        if (const auto partes = forma.match(linha); partes.hasMatch())
            return clsFtp::Item{partes.captured(2), partes.captured(1).toLongLong()};
    return {};
}

/// curl could take the listing apart itself, but one name with a carriage return would spoil the whole of it.
std::optional<QList<clsFtp::Item>> clsFtp::lista(const QString &pasta)
{
    const auto listagem = recebe(pasta + '/');
    if (!listagem) return {};
    QList<Item> itens;
    for (const QString &linha : QString::fromUtf8(*listagem).split('\n'))
        if (const auto item = arquivoListado(linha)) itens << *item;
    return itens;
}

/// A line break in a name would begin a command of its own.
static bool temQuebra(const QString &caminho)
{
    return std::ranges::any_of(caminho, [](QChar c) { return c < u' '; });
}

bool clsFtp::transfere(const QByteArray &dados, const QString &caminho, const Progresso &progresso, const QString &nomeFinal)
{
    prepara(caminho);
    m_progresso = progresso;
    m_dados = dados;
    m_lidos = 0;
    curl_slist *antes = nullptr, *depois = nullptr;
    if (!nomeFinal.isEmpty()) {
        antes = curl_slist_append(nullptr, ("*MKD " + nomeFinal.section('/', 0, -2)).toUtf8()); // "*": it may be there already
        depois = curl_slist_append(nullptr, ("RNFR " + caminho).toUtf8());
        depois = curl_slist_append(depois, ("RNTO " + nomeFinal).toUtf8());
    }
    curl_easy_setopt(m_curl, CURLOPT_QUOTE, antes);
    curl_easy_setopt(m_curl, CURLOPT_POSTQUOTE, depois);
    curl_easy_setopt(m_curl, CURLOPT_UPLOAD, 1L);
    curl_easy_setopt(m_curl, CURLOPT_INFILESIZE_LARGE, curl_off_t(dados.size()));
    curl_easy_setopt(m_curl, CURLOPT_READDATA, this);
    curl_easy_setopt(
        m_curl, CURLOPT_READFUNCTION, +[](char *bloco, size_t, size_t cabem, clsFtp *eu) -> size_t {
            eu->m_aberto = true;
            const QByteArray parte = eu->m_dados.mid(eu->m_lidos, qsizetype(cabem));
            memcpy(bloco, parte.constData(), size_t(parte.size()));
            eu->m_lidos += parte.size();
            return size_t(parte.size());
        });
    const bool foi = !executa();
    curl_slist_free_all(antes);
    curl_slist_free_all(depois);
    if (const Falha falha = m_falha; falha == Transferencia) { // half a file would be taken for a whole one
        apaga(caminho);
        m_falha = falha;
    }
    return foi;
}

bool clsFtp::envia(const QByteArray &dados, const QString &destino, const Progresso &progresso, const QString &provisorio)
{
    if (!provisorio.isEmpty() && !temQuebra(provisorio + destino)) {
        if (transfere(dados, provisorio, progresso, destino)) return true;
        if (m_falha != Arquivo) return false;
        apaga(provisorio);
    }
    return transfere(dados, destino, progresso);
}

std::optional<QByteArray> clsFtp::recebe(const QString &origem, const Progresso &progresso)
{
    prepara(origem);
    m_progresso = progresso;
    m_dados.clear();
    curl_easy_setopt(m_curl, CURLOPT_WRITEDATA, this);
    curl_easy_setopt(
        m_curl, CURLOPT_WRITEFUNCTION, +[](char *bloco, size_t, size_t bytes, clsFtp *eu) {
            eu->m_aberto = true;
            eu->m_dados.append(bloco, qsizetype(bytes));
            return eu->m_dados.size() > maiorArquivo ? 0 : bytes;
        });
    return executa() ? std::nullopt : std::optional(m_dados);
}

bool clsFtp::apaga(const QString &arquivo)
{
    if (temQuebra(arquivo)) {
        m_falha = Arquivo;
        return false;
    }
    prepara("/");
    curl_easy_setopt(m_curl, CURLOPT_NOBODY, 1L);
    curl_slist *comandos = curl_slist_append(nullptr, ("DELE " + arquivo).toUtf8());
    curl_easy_setopt(m_curl, CURLOPT_QUOTE, comandos);
    const bool bom = !executa();
    curl_slist_free_all(comandos);
    return bom;
}

bool paginaAbre(const QString &endereco)
{
    CURL *curl = curl_easy_init();
    curl_easy_setopt(curl, CURLOPT_URL, endereco.toUtf8().constData());
    curl_easy_setopt(curl, CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(curl, CURLOPT_NOBODY, 1L);
    curl_easy_setopt(curl, CURLOPT_FAILONERROR, 1L);
    curl_easy_setopt(curl, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(curl, CURLOPT_TIMEOUT_MS, 5000L);
    const bool abriu = curl_easy_perform(curl) == CURLE_OK;
    curl_easy_cleanup(curl);
    return abriu;
}
