#pragma once
#include "core/clsJanelaRegistro.h"
#include "core/ligacao.h"

/// What the birth window and the one for second copies share.
class clsJanelaNascimento : public clsJanelaRegistro {
public:
    clsJanelaNascimento(const char *nome, const QString &legenda);
    CONTROLES(ctlTexto, txtNumeroMatricula)
    CONTROLES(QLabel, lblRegistroCancelado)

protected:
    void ligaLugar(ctlTexto *termo, ctlTexto *livro, ctlTexto *folha); ///< what is typed there, and the book's letter
    void ligaNascimento(ctlMascara *data, Faz depois = {});            ///< completed when left, then `depois`; "IG" stays
    void ligaDNV(ctlTexto *numero, ctlLista *extraviadas);             ///< lost declarations with that number pop up
    /// Empties what belongs to one child alone: the next one of the same parents follows. Twins share their birth date.
    static void proximoFilho(const Tabelas &tabelas, bool gemeo);
    /// "Erro na data de Nascimento!" and the messages about the hour, or none.
    static QStringList errosDoNascimento(const ctlMascara *data, const ctlMascara *hora);
};
