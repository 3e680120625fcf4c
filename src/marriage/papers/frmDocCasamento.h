#pragma once
#include "core/printing/redacao.h"
#include "marriage/casamento.h"
#include "platform/clsJanela.h"

class TextoImpresso;

/// Prints the papers of a marriage process, one for each confirmation.
class frmDocCasamento : public clsJanela {
public:
    /// The process as its window shows it, and what that window does for this one.
    struct Processo {
        Casamento casamento;
        std::function<void(QWidget *dono)> imprimeModelos{};
        std::function<void(const QDate &dia)> certidaoEntregue{}; ///< the database now holds this day in dt_doc_religioso
    };

    frmDocCasamento();
    void prepara(const Processo &processo); ///< offers what this office has for this type of marriage

    CONTROLES(QRadioButton, chkCapaProcesso, chkProcessoInterno, chkLivroD, chkCertidaoHabilitacao, chkVersoCertidaoHabilitacao,
              chkReciboDaCertidaoDeHabilitacao, optSoTestemunhas, chkVistas, chkCertidaoProvisoria, chkTermoDeCasamento,
              chkVersoTermoDeCasamento)
    CONTROLES(QCheckBox, chkTestemunhas)
    CONTROLES(QPushButton, Command2, Command1, cmdImprimeModelos)
    CONTROLES(QLabel, lblMostra)

private:
    void Confirma();
    void imprimeEscolhido(const Valores &valores);
    void compoePedido(TextoImpresso &texto, const Valores &valores);
    void compoeTestemunhas(TextoImpresso &texto, const Valores &valores, bool aposPedido);
    void registraEntrega();

    Processo m_processo;
};
