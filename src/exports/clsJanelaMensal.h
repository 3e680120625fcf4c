#pragma once
#include "core/campos.h"
#include "platform/clsJanela.h"
#include <QProgressBar>

/// A month's report to a state body: as a file that the clerk sends through its page, as a printed list, or as a letter that
/// there is nothing to report.
class clsJanelaMensal : public clsJanela {
public:
    CONTROLES(ctlMascara, mskCompetencia)
    CONTROLES(ctlTexto, txtCodCartorio)
    CONTROLES(QPushButton, Command1, Command2, cmdRetornar)
    CONTROLES(QLabel, Label1, Label4, Label6, lblInfo, lblContador)
    CONTROLES(QProgressBar, ProgressBar1)
    CONTROLES(QTimer, Timer1)

protected:
    using clsJanela::clsJanela;
    /// `outros` stand below the information, `comandos` before the way back.
    void montaJanela(const QList<Item> &outros, QList<Item> comandos);
    virtual void mostraEnderecos() = 0; ///< of the body's offices, for a report on paper

    QDate mes() const { return QDate::fromString(mskCompetencia->texto(), "MM/yyyy"); }
    // False: the clerk has been told, or has said No.
    bool temMesECodigo();
    bool confirmaArquivo(const QString &codigoErrado, const QString &confirmacao);

    LinhaFixa linhaComCodigo() const;
    static QString semAcentos(const QString &valor);  ///< and in capitals, as both bodies want their texts
    QString nomeDoArquivo(const char *prefixo) const; ///< with the office's code and the day, without an extension
    bool grava(const QString &caminho, const QStringList &linhas);
    static void ofereceEnvio(const QString &texto, const char *endereco); ///< `endereco` is a key of the settings

    struct NadaConsta {
        QString orgao, relacao, mesAno, ausencia;
    };
    void mostraNadaConsta(const NadaConsta &textos) const;

private:
    void aoCarregar() override;
    bool eventFilter(QObject *controle, QEvent *evento) override;
};
