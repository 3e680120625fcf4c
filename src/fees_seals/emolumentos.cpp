#include "fees_seals/emolumentos.h"
#include "core/globais.h"
#include "core/sessao.h"
#include "fees_seals/atos.h"
#include "platform/clsBaseRc.h"
#include "platform/controles.h"
#include <cmath>

static qint64 centavos(const clsRegistros::Linha &ato, const char *coluna)
{
    return std::llround(ato.valor(coluna).toDouble() * 100);
}

qint64 ParteDoAto::de(qint64 centavos) const { return centavos / partes + (numero == partes ? centavos % partes : 0); }

ParteDoAto parteDoSelo(const clsRegistros::Linha &selo)
{
    return {std::max(1, selo.valor("NU_PARTE").toInt()), std::max(1, selo.valor("QTDE_PARTES").toInt())};
}

Emolumentos Emolumentos::parte(const ParteDoAto &parte) const
{
    return {parte.de(fiscalizacao), parte.de(farpen), parte.de(emol), parte.de(total)};
}

QString Emolumentos::texto() const
{
    const auto reais = [](qint64 centavos) { return formataNumero(centavos / 100.0, 2, false); };
    return "Emol.: R$" + reais(emol) + "   Encargos: R$" + reais(encargos()) + "   Total: R$" + reais(total);
}

Emolumentos &Emolumentos::operator+=(const Emolumentos &outro)
{
    fiscalizacao += outro.fiscalizacao;
    farpen += outro.farpen;
    emol += outro.emol;
    total += outro.total;
    return *this;
}

Emolumentos Emolumentos::operator*(int vezes) const
{
    return {fiscalizacao * vezes, farpen * vezes, emol * vezes, total * vezes};
}

qint64 issDoAto(qint64 emolumento)
{
    // The rate as a whole number: half a cent stays exactly half, and goes to the even cent.
    return std::llrint(emolumento * std::round(AliquotaISS * 10000) / 10000);
}

Emolumentos emolumentos(const clsRegistros::Linha &ato, int ocorrencias)
{
    const bool retem = Config.ReterFARPEN == 1;
    const qint64 emol = centavos(ato, "VALOR_EMOL"), farpen = centavos(ato, "VR_RUDAVEL");
    const Emolumentos um{centavos(ato, "VALOR_FISCALIZACAO"), retem ? farpen : 0, emol,
                         centavos(ato, "valor_ato") - (retem ? 0 : farpen) + issDoAto(emol)};
    return um * std::max(1, ocorrencias);
}

Emolumentos emolumentosAto(qint64 ato, int ocorrencias)
{
    clsBaseRc base(Banco::FI);
    const clsRegistros linha = base.Executa("SELECT * FROM SE_ATOS WHERE cd_ato = ?", {ato});
    return linha.RecordCount() ? emolumentos(*linha.begin(), ocorrencias) : Emolumentos();
}

Emolumentos emolumentosGrupo(qint64 grupo, int ocorrencias)
{
    clsBaseRc base(Banco::FI);
    Emolumentos soma;
    for (const auto &ato :
         base.Executa("SELECT A.* FROM SE_ATOS_GRUPO G JOIN SE_ATOS A USING (cd_ato) WHERE cd_grupo = ?", {grupo}))
        soma += emolumentos(ato, ato.valor("cd_ato").toInt() == atoBusca ? ocorrencias : 1);
    return soma;
}

Emolumentos emolumentosDoSelo(const clsRegistros::Linha &selo)
{
    const qint64 grupo = selo.valor("cd_grupo").toLongLong();
    const int ocorrencias = selo.valor("qtde_ocorrencia").toInt();
    if (grupo > 0) return emolumentosGrupo(grupo, ocorrencias);
    return emolumentosAto(selo.valor("CD_ATO").toLongLong(), ocorrencias).parte(parteDoSelo(selo));
}
