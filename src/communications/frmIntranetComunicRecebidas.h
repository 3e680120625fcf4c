#pragma once
#include "communications/recebidos.h"

/// Reads the inbox and lets the clerk annotate its notices one by one. A sender cannot be proved: nothing is annotated without
/// her press on that line. Tag: "CA" or "OB".
class frmIntranetComunicRecebidas : public clsJanela {
public:
    static void abre(Comunicacao::Ato ato, QWidget *dono); ///< beside the other windows; lines of the other kind wait there

    frmIntranetComunicRecebidas();
    CONTROLES(QPushButton, Command1, cmdAnotar, cmdRetornar)
    CONTROLES(QLabel, lblTipoAnotacao)
    CONTROLES(ctlGrade, lsvResultado, lsvResultado1)

protected:
    void aoDescarregar(bool &cancela) override;

private:
    struct Lista {
        ctlGrade *grade;
        QList<Comunicacao::Recebido> linhas = {};
    };
    Lista &lista(Comunicacao::Ato ato) { return ato == Comunicacao::Ato::Casamento ? m_casamentos : m_obitos; }
    void escolhe(Comunicacao::Ato ato);
    void CarregaDados();
    bool listaLinhas(const QString &nome, const QStringList &linhas); ///< false: some are no notices
    void anotaEscolhida();

    Comunicacao::Ato m_ato = Comunicacao::Ato::Casamento;
    Lista m_casamentos{lsvResultado}, m_obitos{lsvResultado1};
};
