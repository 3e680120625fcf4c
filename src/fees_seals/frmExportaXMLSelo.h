#pragma once
#include "fees_seals/lancamentos.h"
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"
#include <QProgressBar>

/// Writes the file by which the state court learns of every seal used in a period.
class frmExportaXMLSelo : public clsJanela {
public:
    frmExportaXMLSelo();
    CONTROLES(ctlData, mskDtInicial, mskDtFinal)
    CONTROLES(QPushButton, cmdExportar, cmdRetornar)
    CONTROLES(QLabel, lblAguarde, lblMensagem)
    CONTROLES(QProgressBar, ProgressBar1)

    bool TemSegundaFirma(const QString &observacao); ///< "... (12) ... (34)": both clients signed; sets the two names
    QString PrimeiroNome, SegundoNome;

private:
    using Linha = clsRegistros::Linha;
    void sbGeraXMLSelo();
    bool grava(const QString &arquivo, const clsRegistros &selos, const QString &ano); ///< ano: of the tables with the prices
    QStringList nota(const Linha &selo, const QString &ano);                           ///< the lines of one seal
    /// An answer of the fee tables or a client's name. Many seals ask for the same, so each is read once a run.
    clsRegistros consulta(const QString &sql, qint64 chave);
    QString nomeDoCliente(qint64 codigo);
    QString destinatario(const Linha &selo, const Linha &ato, bool grupo);
    clsRegistros atosDoSelo(const Linha &selo, const QString &ano); ///< rows of the fee table, with the amounts that were charged
    QString atributos(const Linha &selo, const Linha &ato);

    struct Lancamento {
        QList<AtoLancado> atos;
        int selos = 0; ///< that it pays for, the cancelled ones too
    };
    QHash<qint64, Lancamento> m_lancamentos; ///< of the period
    QHash<std::pair<QString, qint64>, clsRegistros> m_lidas;
    QHash<qint64, QString> m_clientes;
    clsBaseRc base{Banco::FI};
};
