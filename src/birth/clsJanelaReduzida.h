#pragma once
#include "core/records/clsJanelaRegistro.h"
#include "core/records/codigos.h"

/// Enters old births with the least that lets them be found. The window stays open, emptied for the next one.
class clsJanelaReduzida : public clsJanelaRegistro {
public:
    clsJanelaReduzida(const char *nome, const QString &legenda);
    CONTROLES(QPushButton, cmdRetornar)

protected:
    struct Campos {
        ctlTexto *termo, *livro, *folha;
        ctlData *nascimento;
        ctlTexto *nome, *pai, *mae;
    };
    void liga(const Campos &c); ///< adds the book's letter, and warns of births of the same name
    bool inclui(const Campos &c, TelaDeOrigem tela, const QString &observacao, const QString &movimento);

    bool aoTeclar(QKeyEvent *) override { return false; } ///< these windows take what is typed as it is

    static QLayout *lugar(ctlTexto *termo, ctlTexto *livro, ctlTexto *folha, const char *rotulo, ctlData *data);
};
