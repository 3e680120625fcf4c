#pragma once
#include "core/Functions.h"
#include "core/windows/clsLista.h"

/// A plain list of ready-made texts. The arrows move in it, and a letter closes it.
class clsListaDeTextos : public clsLista {
protected:
    clsListaDeTextos(const char *nome, const QString &legenda, const Assunto &assunto) : clsLista(nome, legenda, assunto)
    {
        monta();
    }

    QVariantMap novaLinha(const QString &texto) const override { return clsLista::novaLinha(Functions::LimpaTextoSql(texto)); }
    bool aoTeclar(QKeyEvent *tecla) override
    {
        const bool letra = !tecla->text().isEmpty() && tecla->text()[0].isPrint() && !(tecla->modifiers() & Qt::AltModifier);
        if (!letra || !ListBox1->hasFocus()) return clsLista::aoTeclar(tecla);
        descarrega();
        return true;
    }
};
