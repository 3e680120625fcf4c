#pragma once
#include "annotations/ListaAverbacoes.h"
#include "birth/nascimento.h"
#include "core/records/clsJanelaTermo.h"
#include "core/records/ligacao.h"
#include "fees_seals/ListaSelos.h"
#include "security_paper/papel.h"

/// What the birth window and the one for second copies share: the child, its seals and annotations.
class clsJanelaNascimento : public clsJanelaTermo {
public:
    CONTROLES(ctlData, mskDtRegistro, mskDtNascimento)
    CONTROLES(ctlMascara, dtpHoNascimento)
    CONTROLES(ctlCombo, cmbFrenteVerso, cmbMantemDados, cmbSexo, cmbGemeo)
    CONTROLES(ctlLista, lstDNV)
    CONTROLES(QPushButton, cmdGemeos)

    TabelasRegistro antes;      ///< the tables as they were loaded or stored; empty while the term is new
    QStringList gemeosGravados; ///< the co-twins' names likewise

protected:
    enum { listaNao, listaSim }; ///< places in the lists of "Não" and "Sim"
    enum { semGemeos };          ///< the place in cmbGemeo is the number of co-twins

    /// `ato` stands before the child's name where an act is charged, `juntaSelos` between the seals to be printed.
    clsJanelaNascimento(const char *nome, const QString &legenda, const QString &ato, const QString &juntaSelos);
    void aoDescarregar(bool &cancela) override;
    bool digitadoPorGravar() const override { return digitou({cmbMantemDados, txtTextoAvb}); }
    QString letrasDoLivro() const override { return Acao == AcaoRegistro::Alteracao ? "" : "A"; }

    /// Reads a birth in the form that the boxes take, and shows whether it is cancelled. Its id is 0 when there is none.
    /// `semObservacoes` is stored as the remarks of one that has no row for them yet.
    Nascimento abre(qint64 id, const QString &semObservacoes);
    /// The row of NASCIMENTO as it is stored, or as it is typed while the term is new. Scans and the audit rows of direct prints
    /// go by it: a place that is being corrected may never be stored.
    QVariantMap comoGravado() const;
    /// What was typed, for a direct print. A birth date that nobody touched prints as stored: the box completes "02/03/19__".
    TabelasRegistro paraPapel(TabelasRegistro digitado) const;
    void ligaDNV(ctlTexto *numero);        ///< lost declarations with that number pop up
    QStringList errosDoNascimento() const; ///< "Erro na data de Nascimento!" and the messages about the hour, or none
    void proximoFilho(bool gemeo);         ///< of the same parents: what belongs to one child alone is emptied
    void imprimePorModelo(PapelSeguranca::Via via);

    Tabelas tabelas; ///< all columns that the window stores; filled by the derived window's constructor
    ListaSelos selos;
    ListaAverbacoes averbacoes;

private:
    void averbado(const AverbacaoGravada &nova); ///< shows the names that it changed; other fields stay as typed
};
