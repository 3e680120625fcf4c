#pragma once
#include "core/printing/redacao.h"
#include "marriage/papers/valoresCasamento.h"
#include "platform/clsRelatorio.h"

/// A marriage certificate as a report layout: a caption on the left, its value beside it.
class clsCertidaoCasamento : public clsRelatorio {
public:
    void preenche(const Valores &valores);

protected:
    clsCertidaoCasamento(const QString &titulo, bool religioso);

private:
    /// A row of two labels, given by their names: `legenda` shows `texto`, and `valor` is filled later.
    void par(const QString &legenda, const QString &texto, const QString &valor);
    void montaNubente(Nubente quem);

    const bool m_religioso;
    int m_topo = 0; ///< of the next row
};

/// Of a civil marriage, and of the conversion of a union.
class rptCertiCcZelbra : public clsCertidaoCasamento {
public:
    rptCertiCcZelbra() : clsCertidaoCasamento("Certidão de Casamento", false) {}
};

/// Of a religious marriage with civil effect.
class rptCertiCrZelbra : public clsCertidaoCasamento {
public:
    rptCertiCrZelbra() : clsCertidaoCasamento("Certidão de Inscrição de Casamento Religioso com Efeitos Civis", true) {}
};

/// A page of the book that holds nothing but numbered labels.
class rptLivroCCZelbra : public clsRelatorio {
public:
    static constexpr int rotulos = 97;
    rptLivroCCZelbra();
};
