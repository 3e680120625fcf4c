#pragma once
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

/// How many seals of each kind the office held at the start of a month. Declarations and the yearly stock report begin with it.
class frmConfigSelos : public clsJanela {
public:
    frmConfigSelos();
    CONTROLES(ctlTexto, txtNP, txtNIS, txtNCer, txtNAut, txtNFirma, txtNArq)
    CONTROLES(ctlMascara, txtData)
    CONTROLES(ctlGrade, DataSelos)
    CONTROLES(QPushButton, cmdIncluir, cmdAlterar, cmdGravar, cmdExcluir, cmdCancelar, cmdRetornar)

private:
    enum Modo { Inclusao, Alteracao };
    struct Saldo {
        const char *coluna;
        ctlTexto *campo;
        const char *nome;
    };
    const QList<Saldo> saldos{
        {"saldo_pad", txtNP, "Padão"},     {"saldo_ise", txtNIS, "Isento"},          {"saldo_cer", txtNCer, "Certidão"},
        {"saldo_aut", txtNAut, "Autent."}, {"saldo_firma", txtNFirma, "Rec. Firma"}, {"saldo_arq", txtNArq, "Arquiv."}};

    void aoCarregar() override;
    void carregaSaldos(const QString &id = {}); ///< on the row with this ID
    void mostraSaldo();
    void edita(Modo modo);
    void termina(); ///< empty fields, nothing under way
    bool valida();
    QVariantMap naTela() const; ///< by the columns, for the database
    void Grava();
    void Exclui();

    clsBaseRc base{Banco::FI};
    Modo m_modo = Inclusao;
    QVariantMap m_antes; ///< naTela() when the row was shown
};
