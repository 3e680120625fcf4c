#pragma once
#include <QByteArray>
#include <QList>
#include <QString>
#include <functional>
#include <memory>
#include <optional>

/// One FTP account of the settings, "Intranet" (drop box of the offices) or "Suporte". Paths count from the server's root, and
/// missing folders are made. The connection stays open between calls.
class clsFtp {
public:
    struct Item {
        QString nome;
        qint64 tamanho;
    };
    enum Falha { Nenhuma, Conexao, Arquivo, Transferencia }; ///< no server or login; refused or missing; cut off on the way
    using Progresso = std::function<void(qint64 bytes)>;     ///< what has passed so far

    static constexpr qint64 maiorArquivo = 10 << 20; ///< recebe() breaks off beyond it, whatever size the server listed

    explicit clsFtp(const QString &conta);
    ~clsFtp();
    bool conecta();
    std::optional<QList<Item>> lista(const QString &pasta); ///< its files; nothing: failed
    /// Whole or not at all. With `provisorio` the file stands under that name until it is complete, so that nobody fetches half
    /// of it; a server that does not rename files gets it as without.
    bool envia(const QByteArray &dados, const QString &destino, const Progresso &progresso = {}, const QString &provisorio = {});
    std::optional<QByteArray> recebe(const QString &origem, const Progresso &progresso = {});
    bool apaga(const QString &arquivo);
    Falha falha() const { return m_falha; } ///< of the last call

private:
    void prepara(const QString &caminho);
    int executa(); ///< curl's code, 0: done
    bool transfere(const QByteArray &dados, const QString &caminho, const Progresso &progresso, const QString &nomeFinal = {});

    const QString m_conta;
    void *m_curl;
    Falha m_falha = Nenhuma;
    QByteArray m_dados; ///< to send, or received
    qsizetype m_lidos = 0;
    bool m_aberto = false; ///< the server accepted the transfer
    bool m_tls13 = false;  ///< it takes nothing older
    Progresso m_progresso;
};

bool paginaAbre(const QString &endereco); ///< tells whether the internet is there; nothing calls it
