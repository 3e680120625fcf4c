#pragma once
#include "communications/aviso.h"
#include "platform/clsFtp.h"
#include <QProgressBar>

/// The drop box: a server on which every office has a folder for the notices of the others. An instance holds one connection.
class clsIntranet {
public:
    using Ato = Comunicacao::Ato;
    /// Where a window shows a transfer.
    struct Painel {
        QLabel *titulo, *aguarde, *arquivo;
        QProgressBar *barraDoArquivo, *barraGeral;
    };

    bool ConectaIntranet() { return m_ftp.conecta(); }
    /// Connects, counts what waits on the server and shows both on the toolbar. Without a connection so many of the button's
    /// entries are switched off.
    bool mostraNaBarra(int entradasSemConexao);
    void EnviaComunic(Ato ato, const Painel &painel); ///< a file leaves the outbox once the server has it whole
    void RecebeComunic(const Painel &painel);         ///< a file leaves the server once the inbox has it whole

    /// Puts the notices of these acts into the outbox, one file an office, and stamps the acts: all or nothing. False: the clerk
    /// has been told.
    static bool sbGeraTXT_Intranet(const QList<qint64> &chaves, Ato ato, QProgressBar *barra = nullptr);

private:
    /// A notice in one of our folders on the server.
    struct Esperando {
        Comunicacao::NomeDoAviso aviso;
        QString nome, caminho;
        qint64 tamanho;
    };
    static bool preparaPastas();
    static void tiraCancelados(Ato ato); ///< from the outbox: their notices would be noted elsewhere
    static QString pastaNoServidor(qint64 codigo) { return "/intranet/" + QString::number(codigo); }
    std::optional<QList<Esperando>> avisosNoServidor(); ///< nothing: a folder could not be read
    bool conectaOuAvisa();
    bool Upload(const QString &nome, Ato ato, const Painel &painel);
    bool Download(const Esperando &arquivo, const Painel &painel);
    void GeraHistoricoArquivos(const QString &nome) const;

    clsFtp m_ftp{"Intranet"};
    qint64 TamanhoArquivo = 0; ///< of the last one sent
};
