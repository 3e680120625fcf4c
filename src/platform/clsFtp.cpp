#include "clsFtp.h"
#include "Ajustes.h"
#include "Caminhos.h"
#include "mensagens.h"
#include <QFile>
#include <QUrl>
#include <curl/curl.h>

clsFtp::clsFtp(const QString &conta) : m_conta(conta), m_curl(curl_easy_init()) {}
clsFtp::~clsFtp() { curl_easy_cleanup(m_curl); }

/// The address gets two slashes after the server, so that the path counts from its root and not from the account's folder.
void clsFtp::prepara(const QString &caminho)
{
    const auto ajuste = [this](const char *chave) { return Ajustes::le(m_conta + '/' + chave).toUtf8(); };
    curl_easy_reset(m_curl); // keeps the connection
    const QByteArray url = "ftp://" + ajuste("Endereco") + '/' + QUrl::toPercentEncoding(caminho, "/*");
    curl_easy_setopt(m_curl, CURLOPT_URL, url.constData());
    curl_easy_setopt(m_curl, CURLOPT_PROTOCOLS_STR, "ftp");
    curl_easy_setopt(m_curl, CURLOPT_USERNAME, ajuste("Usuario").constData());
    curl_easy_setopt(m_curl, CURLOPT_PASSWORD, Ajustes::segredo(m_conta).toUtf8().constData());
    curl_easy_setopt(m_curl, CURLOPT_USE_SSL, ajuste("ExigeTls") == "1" ? CURLUSESSL_ALL : CURLUSESSL_TRY);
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
    const CURLcode fim = curl_easy_perform(m_curl);
    const bool recusado = fim == CURLE_UPLOAD_FAILED || fim == CURLE_REMOTE_ACCESS_DENIED || fim == CURLE_REMOTE_FILE_NOT_FOUND ||
                          fim == CURLE_FTP_COULDNT_RETR_FILE || fim == CURLE_QUOTE_ERROR;
    if (fim == CURLE_OK)
        m_falha = Nenhuma;
    else if (m_aberto)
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

std::optional<QList<clsFtp::Item>> clsFtp::lista(const QString &pasta)
{
    QList<Item> itens;
    prepara(pasta + "/*");
    curl_easy_setopt(m_curl, CURLOPT_WILDCARDMATCH, 1L);
    curl_easy_setopt(m_curl, CURLOPT_CHUNK_DATA, &itens);
    curl_easy_setopt(
        m_curl, CURLOPT_CHUNK_BGN_FUNCTION, +[](curl_fileinfo *f, QList<Item> *lidos, int) -> long {
            if (f->filetype == CURLFILETYPE_FILE) lidos->append({f->filename, f->size});
            return CURL_CHUNK_BGN_FUNC_SKIP; // names and sizes, no contents
        });
    const int fim = executa();
    if (fim && fim != CURLE_REMOTE_FILE_NOT_FOUND) return {}; // "not found": the folder is empty
    m_falha = Nenhuma;
    return itens;
}

bool clsFtp::envia(const QByteArray &dados, const QString &destino, const Progresso &progresso)
{
    prepara(destino);
    m_progresso = progresso;
    m_dados = dados;
    m_lidos = 0;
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
    if (!executa()) return true;
    if (const Falha falha = m_falha; falha == Transferencia) { // half a file would be taken for a whole one
        apaga(destino);
        m_falha = falha;
    }
    return false;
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
    for (const QChar c : arquivo)
        if (c < u' ') { // a line break would begin a command of its own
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
