#pragma once
#include "annotations/ListaAverbacoes.h"
#include "birth/nascimento.h"
#include "core/clsJanelaTermo.h"
#include "core/ligacao.h"
#include "fees_seals/ListaSelos.h"

/// What the birth window and the one for second copies share: the child, its seals and annotations.
class clsJanelaNascimento : public clsJanelaTermo {
public:
    CONTROLES(ctlData, mskDtRegistro, mskDtNascimento)
    CONTROLES(ctlMascara, dtpHoNascimento)
    CONTROLES(ctlCombo, cmbFrenteVerso, cmbMantemDados, cmbSexo, cmbGemeo)
    CONTROLES(ctlLista, lstDNV)
    CONTROLES(QPushButton, cmdGemeos)

    TabelasRegistro antes; ///< the tables as they were loaded or stored; empty while the term is new

protected:
    enum { listaNao, listaSim }; ///< places in the lists of "Não" and "Sim"
    enum { semGemeos };          ///< the place in cmbGemeo is the number of co-twins

    /// `ato` stands before the child's name where an act is charged, `juntaSelos` between the seals to be printed.
    clsJanelaNascimento(const char *nome, const QString &legenda, const QString &ato, const QString &juntaSelos);
    void aoDescarregar(bool &cancela) override;
    QString letrasDoLivro() const override { return "A"; }

    /// A stored birth in the form that the boxes take; shows whether it is cancelled. id 0: there is none.
    Nascimento abre(qint64 id, const QString &semObservacoes);
    void ligaNascimento(Faz depois = {});  ///< the birth date is completed when left, then `depois`
    void ligaDNV(ctlTexto *numero);        ///< lost declarations with that number pop up
    QStringList errosDoNascimento() const; ///< "Erro na data de Nascimento!" and the messages about the hour, or none
    void proximoFilho(bool gemeo);         ///< of the same parents: what belongs to one child alone is emptied
    void imprime(bool segundaVia);         ///< through its models

    Tabelas tabelas; ///< all that the window stores: its constructor tells
    ListaSelos selos;
    ListaAverbacoes averbacoes;

private:
    clsSelos::Ato cobrado(const QString &ato) const;
    void averbado(const AverbacaoGravada &nova); ///< what the clerk has typed elsewhere stays
};
