#include "communications/clsIntranet.h"
#include "core/campos.h"
#include "core/windows/botaoIntranet.h"
#include "platform/Caminhos.h"
#include "platform/Estacao.h"
#include "platform/gravaArquivo.h"
#include <QFile>
#include <QFileInfo>

using namespace Comunicacao;

static const char semConexao[] =
    "Não foi possível conectar-se a Intranet, verifique sua conexão com a internet ou tente novamente mais tarde !";

static std::optional<QByteArray> leArquivo(const QString &caminho)
{
    QFile arquivo(Caminhos::nativo(caminho));
    if (!arquivo.open(QIODevice::ReadOnly)) return {};
    return arquivo.readAll();
}

static void zera(QProgressBar *barra, qint64 bytes)
{
    barra->setRange(0, int(std::clamp<qint64>(bytes, 1, std::numeric_limits<int>::max())));
    barra->setValue(0);
}

static void comeca(const clsIntranet::Painel &painel, const QString &titulo, qint64 bytes)
{
    zera(painel.barraGeral, bytes);
    painel.titulo->setText(titulo);
    painel.aguarde->setText("Aguarde...");
}

static void avanca(const clsIntranet::Painel &painel, qint64 bytes)
{
    painel.barraGeral->setValue(int(std::min<qint64>(painel.barraGeral->value() + bytes, painel.barraGeral->maximum())));
}

bool clsIntranet::preparaPastas()
{
    for (const Ato ato : {Ato::Casamento, Ato::Obito})
        for (const QString &pasta : {pastaDeSaida(ato), pastaDeEntrada(ato)})
            if (!Caminhos::criaPasta(pasta)) {
                mensagem("Ocorreu um erro na inicialização da Intranet ! Erro: Não foi possível criar a pasta " + pasta,
                         Icone::Critico);
                return false;
            }
    return true;
}

std::optional<QList<clsIntranet::Esperando>> clsIntranet::avisosNoServidor()
{
    QList<Esperando> avisos;
    for (const qint64 codigo : nossosCodigos()) {
        const QString pasta = pastaNoServidor(codigo);
        const auto arquivos = m_ftp.lista(pasta);
        if (!arquivos) return {};
        for (const auto &[nome, tamanho] : *arquivos)
            if (const auto aviso = NomeDoAviso::le(nome)) avisos << Esperando{*aviso, nome, pasta + '/' + nome, tamanho};
    }
    return avisos;
}

bool clsIntranet::mostraNaBarra(int entradasSemConexao)
{
    if (!ConectaIntranet()) {
        BotaoIntranet::mostraConexao(false, entradasSemConexao);
        return false;
    }
    const auto avisos = avisosNoServidor().value_or(QList<Esperando>());
    const auto quantos = [&](Ato ato) {
        return int(std::ranges::count_if(avisos, [&](const Esperando &e) { return e.aviso.ato == ato; }));
    };
    BotaoIntranet::mostraAvisosNoServidor(quantos(Ato::Casamento), quantos(Ato::Obito));
    BotaoIntranet::icoIntranetOnline();
    return true;
}

bool clsIntranet::conectaOuAvisa()
{
    if (ConectaIntranet()) return preparaPastas();
    mensagem(semConexao, Icone::Critico);
    return false;
}

void clsIntranet::EnviaComunic(Ato ato, const Painel &painel)
{
    if (!conectaOuAvisa()) return;
    tiraCancelados(ato);
    QStringList nomes = Caminhos::lista(pastaDeSaida(ato) + '*');
    nomes.removeIf([](const QString &nome) { return !NomeDoAviso::le(nome); });
    if (nomes.isEmpty())
        return mensagem(ato == Ato::Casamento ? "Não existem comunicações de Casamento disponíveis !"
                                              : "Não existem comunicações de Óbito disponíveis !",
                        Icone::Critico);
    const QString pasta = Caminhos::nativo(pastaDeSaida(ato)) + '/';
    qint64 total = 0;
    for (const QString &nome : nomes) total += QFileInfo(pasta + nome).size();
    comeca(painel, "Vessora Intranet - Enviando Comunicações", total);

    bool todos = true;
    for (const QString &nome : nomes) {
        if (Upload(nome, ato, painel)) {
            avanca(painel, TamanhoArquivo);
            QFile::remove(pasta + nome);
            continue;
        }
        todos = false;
        if (m_ftp.falha() == clsFtp::Conexao) break; // each further file would wait, and say the same
    }
    painel.aguarde->clear();
    if (!todos) return;
    GeraHistoricoArquivos(nomes.last());
    mensagem("Arquivos enviados com sucesso !");
}

bool clsIntranet::Upload(const QString &nome, Ato ato, const Painel &painel)
{
    const auto aviso = NomeDoAviso::le(nome);
    if (!aviso) return false;
    const qint64 destinatario = aviso->destinatario;
    const auto bytes = leArquivo(pastaDeSaida(ato) + nome);
    zera(painel.barraDoArquivo, bytes ? bytes->size() : 0);
    TamanhoArquivo = 0;
    const auto mostra = [&](qint64 passaram) {
        TamanhoArquivo = passaram;
        painel.arquivo->setText(
            QString("Enviando arquivo para Cartório cod.: %1 - %2 Kbs transmitidos...").arg(destinatario).arg(passaram));
        painel.barraDoArquivo->setValue(int(passaram));
    };
    if (bytes && m_ftp.envia(*bytes, pastaNoServidor(destinatario) + '/' + nome, mostra, "/intranet/envio/" + nome)) {
        mostra(bytes->size());
        return true;
    }
    if (!bytes || m_ftp.falha() == clsFtp::Arquivo)
        mensagem("Não foi possível enviar a comunicação para nosso servidor, erro ao abrir o arquivo txt - " + nome,
                 Icone::Aviso);
    else if (m_ftp.falha() == clsFtp::Conexao)
        mensagem(semConexao, Icone::Critico);
    else if (TamanhoArquivo < bytes->size())
        mensagem("Não foi possível escrever o arquivo no servidor. Tente novamente.", Icone::Aviso);
    else
        mensagem("Não foi possível escrever o arquivo no servidor. Tente novamente!", Icone::Aviso);
    return false;
}

void clsIntranet::GeraHistoricoArquivos(const QString &nome) const
{
    const auto lido = NomeDoAviso::le(nome);
    if (!lido) return;
    const NomeDoAviso &aviso = *lido;
    const QDateTime agora = Estacao::agora();
    gravaArquivo(("C:\\Vessora\\log\\LOG_" + nome).toUpper(),
                 {QString("Codigo:%1 Tipo:%2 Seq.:%3 Arquivo:%4")
                      .arg(QString::number(aviso.destinatario), livro(aviso.ato).sigla, QString::number(aviso.sequencia), nome),
                  QString("Tamanho..:%1 Kbs").arg(TamanhoArquivo), "Status ..: Arquivo(s) enviado com sucesso",
                  "Data   ..:" + agora.toString("MM/dd/yyyy"), "Horas  ..:" + agora.toString("HH:mm:ss"),
                  "Nº Comun.:0"}); // a file holds several notices, and a send numbers none
}

void clsIntranet::RecebeComunic(const Painel &painel)
{
    const char *const perdida = "A conexão com o servidor foi perdida.";
    if (!conectaOuAvisa()) return;
    const auto arquivos = avisosNoServidor();
    if (!arquivos) return mensagem(perdida);
    if (arquivos->isEmpty()) return mensagem("Não existe nenhuma comunicação para este cartório !");
    qint64 total = 0;
    for (const Esperando &arquivo : *arquivos) total += std::clamp<qint64>(arquivo.tamanho, 0, clsFtp::maiorArquivo);
    comeca(painel, "Vessora Intranet - Recebendo Comunicações", total);

    const QList<qint64> nossos = nossosCodigos();
    bool todos = true;
    for (const Esperando &arquivo : *arquivos) {
        const bool paraNos = nossos.contains(arquivo.aviso.destinatario) && !nossos.contains(arquivo.aviso.remetente);
        if (paraNos && !Download(arquivo, painel)) {
            todos = false;
            if (m_ftp.falha() == clsFtp::Conexao) break;
        } else if (!m_ftp.apaga(arquivo.caminho)) {
            todos = false;
            mensagem(perdida);
            if (m_ftp.falha() == clsFtp::Conexao) break;
        }
        avanca(painel, std::clamp<qint64>(arquivo.tamanho, 0, clsFtp::maiorArquivo));
    }
    painel.aguarde->clear();
    if (todos) mensagem("Operação finalizada com sucesso !");
}

bool clsIntranet::Download(const Esperando &arquivo, const Painel &painel)
{
    zera(painel.barraDoArquivo, arquivo.tamanho);
    const auto mostra = [&](qint64 passaram) {
        painel.arquivo->setText(
            QString("Recebendo arquivo do Cartório cod.: %1 - %2 Kbs recebidos...").arg(arquivo.aviso.remetente).arg(passaram));
        painel.barraDoArquivo->setValue(int(passaram));
    };
    std::optional<QByteArray> bytes;
    if (arquivo.tamanho <= clsFtp::maiorArquivo) bytes = m_ftp.recebe(arquivo.caminho, mostra);
    const QString caminho = pastaDeEntrada(arquivo.aviso.ato) + arquivo.nome;
    const bool apagariaOutro = Caminhos::existe(caminho) && leArquivo(caminho) != bytes; // which nobody has read yet
    if (!bytes || apagariaOutro) {
        mensagem("Não foi possível abrir um dos arquivos de comunicação Tente novamente.", Icone::Aviso, "Problém s URL");
        return false;
    }
    if (gravaArquivo(caminho, *bytes)) return true;
    mensagem("Erro: " + naoGravado(caminho) + " Nº: " + QString::number(ArquivoNaoGravado), Icone::Critico);
    return false;
}
