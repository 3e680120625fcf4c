#pragma once
#include "fees_seals/atosNotas.h"
#include "platform/clsJanela.h"
#include "signature_cards/etiqueta.h"
#include <QSpinBox>

/// What the two label windows do alike: signer, copies, charge, reuse of a seal, F2 and the printer. Each keeps its own seals.
class clsJanelaEtiqueta : public clsJanela {
public:
    static void abre(Etiqueta qual, const std::optional<Selo> &reutilizado, QWidget *dono);

    CONTROLES(ctlCombo, cmbAssina)
    CONTROLES(QCheckBox, chkCaracteres)
    CONTROLES(QSpinBox, txtCopias)
    CONTROLES(QPushButton, cmdAtivar)

protected:
    /// A kind of the window's act.
    struct Tipo {
        QRadioButton *opcao;
        const char *legenda, *dica, *matriz;
        const char *FIRMA_TIPO = ""; ///< as a recognition's seals keep it
    };

    clsJanelaEtiqueta(const char *nome, const QString &legenda);
    QLayout *opcoes(const QList<Tipo> &tipos); ///< the first one is chosen
    void montaEtiqueta(const QString &titulo, const QList<Item> &miolo, QPushButton *imprimir, QPushButton *fechar);
    void aoCarregar() override;
    void aoDescarregar(bool &cancela) override;
    bool aoTeclar(QKeyEvent *tecla) override;

    const Tipo &tipo() const;
    bool reutiliza() const { return !m_atos.reutiliza.isEmpty(); }
    std::optional<Firmas::Matriz> matriz() const;    ///< nothing: the clerk has been told
    bool cobra(AtosNotas atos);                      ///< false: nothing was charged
    bool confirmaImpressao(const QString &pergunta); ///< and lets the clerk choose the printer
    /// Of a label for so many acts, each with its seal: the first one has that place in the charge.
    Firmas::CamposEtiqueta campos(int selo, int atos, const char *formatoDaHora) const;

    AtosNotas m_atos;
    SelosNotas m_cobrado;
    int m_emitidas = 0; ///< so many of the charged seals stand on a printed label: no second one may carry them unasked
    bool faltaEtiqueta() const { return m_emitidas < m_cobrado.selos.size(); }

private:
    void CarregaAssinantes();
    QList<Tipo> m_tipos;
};
