#pragma once
#include "core/printing/redacao.h"
#include "platform/clsRelatorio.h"

struct Nascimento;

/// A birth certificate as a report layout: a caption on the left, its value beside it.
class clsCertidaoNascimento : public clsRelatorio {
public:
    void preenche(const Valores &valores, bool gratuito); ///< `gratuito`: the observations open with the law on free acts

protected:
    explicit clsCertidaoNascimento(const QString &fecho);
};

class rptCertiNaZelbra : public clsCertidaoNascimento {
public:
    rptCertiNaZelbra() : clsCertidaoNascimento("O referido é verdade e dou fé") {}
};

/// The standard certificate. No command shows it.
class rptCertiNascimento : public clsCertidaoNascimento {
public:
    rptCertiNascimento()
        : clsCertidaoNascimento("Como  tudo  se  vê  do ato lavrado e assinado no livro competente, ao qual me reporto e dou fé")
    {
    }
};

namespace modCertidaoPadrao {
void PreencheCertidaoPadrao(const Nascimento &n, bool gratuito); ///< and shows it; no command does
}
