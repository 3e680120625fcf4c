#pragma once
#include "fees_seals/atos.h"
#include "fees_seals/atosNotas.h"
#include "fees_seals/cobranca.h"
#include "platform/clsJanela.h"

/// What is charged: an act or a group with its look-ups, the occurrences, the free act and the values of deeds. A window hands it
/// its controls.
class EscolhaAto {
public:
    struct Controles {
        QRadioButton *optIndividual, *optGrupo;
        ctlTexto *txtCodAto, *txtCodGrupo;
        QWidget *descricaoAto, *nomeGrupo;
        QPushButton *cmdPesquisaAto, *cmdPesquisaGrupo, *cmdRetornar;
        ctlTexto *txtQtdeOcorrencias;
        QCheckBox *chkAtoGratuito;
        ctlCombo *cboAtosGratuitos;
        ctlTexto *txtValorRef, *txtNuImoveis, *txtValorAvaliacao;
        const char *naoEncontrado;       ///< follows "Ato" or "Grupo" in the refusal of an unknown code
        QList<QWidget *> recomecos = {}; ///< options that clear the choice: going to them looks nothing up
    };
    /// `notas`: the notary's acts are meant, else those of the civil registry.
    EscolhaAto(clsJanela *janela, const Controles &controles, std::function<bool()> notas);

    std::function<void()> aoEscolher = [] {}; ///< called when another act is chosen, or none
    std::function<void()> aoMudar = [] {};    ///< the same act costs something else: free, or more occurrences
    bool etiquetas = false;                   ///< a label window of the notary charges: only there its own acts may be chosen
    std::function<void(Etiqueta)> aoRecusarAtoDeEtiqueta = [](Etiqueta) {};

    void CarregaComboAtosGratuitos();
    void escolhe(qint64 codigo); ///< an act or a group, whichever option is chosen; the clerk is asked nothing
    void procura();              ///< looks the typed code up, or opens the picker without one
    void limpa();
    void mostraGratuidade(const Cobranca &cobranca); ///< whether the act is free, and why
    bool fnVerificaValorRef() const;                 ///< false: a deed without its reference value
    qint64 codigo() const;                           ///< of the act or group
    QString descricao() const;
    void entrega(Cobranca &cobranca) const; ///< writes the choice into the charge

private:
    void ligaCodigos();
    void ligaValores();
    void ligaGratuidade();
    ctlTexto *campo() const; ///< the code field of the chosen option
    Servico servico() const { return notas() ? Servico::Notas : Servico::RegistroCivil; }
    bool preenche(); ///< the description of the typed code; false: the clerk has read why it cannot be charged
    bool recusaAtoDeEtiqueta(qint64 codigo); ///< true: only a label window may charge it, and the clerk has been told
    void pedeValores();
    bool pedeOcorrencias() const;

    clsJanela *janela;
    const Controles tela;
    const std::function<bool()> notas;
    QString m_procurado; ///< the code that was looked up last
};
