#pragma once
#include "marriage/clsJanelaAnexa.h"

/// The two witnesses of a marriage process. Its columns are all of CA_TESTEMUNHAS_PROCESSO.
class frmTestemunhasDoProcesso : public clsJanelaAnexa {
public:
    frmTestemunhasDoProcesso();
    /// Modal. `emVigor` is the key of a stored process in force, or 0. For that one "Imprimir" stores these columns at once and
    /// then calls `imprime`, which takes note that they are stored and opens the models.
    void abre(bool processoNovo, qint64 emVigor, std::function<void()> imprime, QWidget *dono);
    QString nome(int qual) const { return testemunhas[qual].nome->texto().trimmed(); } ///< 0 or 1

    struct Testemunha {
        ctlTexto *nome, *documento, *profissao, *cidade, *uf, *endereco, *idade;
        ctlCombo *sexo, *estadoCivil, *emancipada;
        ctlData *nascimento;
        QLabel *rotuloEmancipada;
        QCheckBox *imprime;
        QString ordinal;
        bool nascimentoDigitado = false;
    };
    std::array<Testemunha, 2> testemunhas;
    CONTROLES(QPushButton, cmdImprimir, btnRetornar)

private:
    void criaTestemunha(Testemunha &t, int numero);
    void ligaRegras(Testemunha &t);
    static QLayout *dispoe(const Testemunha &t);
    static void AlimentaEstCivil(const Testemunha &t);
    bool podeRetornar() override;
    static bool idadeAceita(const Testemunha &t);
    void Imprime();

    qint64 m_processo = 0;
    std::function<void()> m_imprime;
};
