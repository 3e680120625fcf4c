#include "fees_seals/emolumentos.h"
#include "core/dinheiro.h"
#include "core/globais.h"
#include "core/sessao.h"
#include "fees_seals/atos.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include "platform/controles.h"
#include <cmath>

static qint64 centavos(const clsRegistros::Linha &ato, const char *coluna) { return emCentavos(ato.valor(coluna)); }

static constexpr qint64 Emolumentos::*parcelas[] = {&Emolumentos::fiscalizacao, &Emolumentos::farpen,   &Emolumentos::emol,
                                                    &Emolumentos::total,        &Emolumentos::fadespes, &Emolumentos::funemp,
                                                    &Emolumentos::funcad,       &Emolumentos::iss};

qint64 ParteDoAto::de(qint64 centavos) const { return centavos / partes + (numero == partes ? centavos % partes : 0); }

ParteDoAto parteDoSelo(const clsRegistros::Linha &selo)
{
    return {std::max(1, selo.valor("NU_PARTE").toInt()), std::max(1, selo.valor("QTDE_PARTES").toInt())};
}

Emolumentos Emolumentos::parte(const ParteDoAto &parte) const
{
    Emolumentos sua;
    for (const auto parcela : parcelas) sua.*parcela = parte.de(this->*parcela);
    return sua;
}

QString Emolumentos::texto() const
{
    return "Emol.: R$" + dinheiro::semMilhar(emol) + "   Encargos: R$" + dinheiro::semMilhar(encargos()) + "   Total: R$" +
           dinheiro::semMilhar(total);
}

Emolumentos &Emolumentos::operator+=(const Emolumentos &outro)
{
    for (const auto parcela : parcelas) this->*parcela += outro.*parcela;
    return *this;
}

Emolumentos Emolumentos::operator*(int vezes) const
{
    Emolumentos produto;
    for (const auto parcela : parcelas) produto.*parcela = this->*parcela * vezes;
    return produto;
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
    const Emolumentos um{.fiscalizacao = centavos(ato, "VALOR_FISCALIZACAO"),
                         .farpen = retem ? farpen : 0,
                         .emol = emol,
                         .total = centavos(ato, "valor_ato") - (retem ? 0 : farpen) + issDoAto(emol),
                         .fadespes = centavos(ato, "VALOR_FADESPES"),
                         .funemp = centavos(ato, "VALOR_FUNEMP"),
                         .funcad = centavos(ato, "VALOR_FUNCAD"),
                         .iss = issDoAto(emol)};
    return um * std::max(1, ocorrencias);
}

static Emolumentos soma(const QList<AtoComPreco> &atos)
{
    Emolumentos soma;
    for (const AtoComPreco &ato : atos) soma += ato.valor;
    return soma;
}

Emolumentos emolumentosAto(qint64 ato, int ocorrencias, const QString &tabela)
{
    return soma(atoDaTabela(ato, tabela)) * std::max(1, ocorrencias);
}

Emolumentos emolumentosGrupo(qint64 grupo, int ocorrencias, const QString &tabela)
{
    return soma(atosDoGrupo(grupo, ocorrencias, tabela));
}

Emolumentos emolumentosDoSelo(const clsRegistros::Linha &selo, const QString &tabela)
{
    const qint64 grupo = selo.valor("cd_grupo").toLongLong();
    const int ocorrencias = selo.valor("qtde_ocorrencia").toInt();
    if (grupo > 0) return emolumentosGrupo(grupo, ocorrencias, tabela);
    return emolumentosAto(selo.valor("CD_ATO").toLongLong(), ocorrencias, tabela).parte(parteDoSelo(selo));
}

Emolumentos pagoPeloSelo(const clsRegistros::Linha &selo)
{
    const QDate dia = selo.valor("DT_LANCTO").toDate();
    const Emolumentos preco = emolumentosDoSelo(selo, dia.isValid() ? anoDosPrecos(dia.year()) : QString());
    const clsRegistros lancado = clsBaseRc(Banco::FI).Executa(
        "SELECT VR_RECOLHER, VR_RECOMPE, VR_EMOLUMENTOS, (SELECT count(*) FROM SE_SELOS WHERE id_lancto = L.ID) AS selos "
        "FROM SE_LANCAMENTO L WHERE ID = ?",
        {selo.valor("id_lancto")});
    const int selos = lancado.valor("selos").toInt();
    // An earlier installation may have several seals in one launch; only those of a group shared it evenly.
    if (!selos || (selos > 1 && selo.valor("cd_grupo").toLongLong() <= 0)) return preco;
    const auto lancadoEm = [&](const char *coluna) { return ParteDoAto{1, selos}.de(emCentavos(lancado.valor(coluna))); };

    Emolumentos pago = preco;
    pago.fiscalizacao = lancadoEm("VR_RECOLHER");
    pago.farpen = lancadoEm("VR_RECOMPE");
    pago.emol = lancadoEm("VR_EMOLUMENTOS");
    if (!pago.algum()) return preco;
    if (pago.emol != preco.emol) pago.iss = issDoAto(pago.emol);
    // The further parts of the total are in no launch: they stay as the table has them.
    for (const auto parte : {&Emolumentos::fiscalizacao, &Emolumentos::farpen, &Emolumentos::emol, &Emolumentos::iss})
        pago.total += pago.*parte - preco.*parte;
    return pago;
}

/// The tables are copied before the first new price of a year: what a year charged stands in the next copy, or is still in force.
QString anoDosPrecos(int ano)
{
    clsBaseRc base(Banco::FI);
    for (; ano < Estacao::hoje().year(); ++ano) {
        QString copia = QString("_%1").arg(ano);
        if (base.TemEstaTabela("SE_ATOS" + copia) && base.Executa("SELECT 1 FROM SE_ATOS" + copia + " LIMIT 1").RecordCount())
            return copia;
    }
    return {};
}

QString tabelaDosGrupos(const QString &ano)
{
    const QString emVigor = "SE_ATOS_GRUPO";
    return ano.isEmpty() || clsBaseRc(Banco::FI).TemEstaTabela(emVigor + ano) ? emVigor + ano : emVigor;
}

static QList<AtoComPreco> comPreco(const clsRegistros &linhas, int buscas)
{
    QList<AtoComPreco> atos;
    for (const auto &a : linhas) {
        const qint64 ato = a.valor("cd_ato").toLongLong();
        atos << AtoComPreco{ato,
                            a["no_descricao"],
                            a["CD_CORREGEDORIA"],
                            a.valor("tipo_selo").toInt(),
                            a.valor("qtde_selo").toInt(),
                            emolumentos(a, ato == atoBusca ? buscas : 1)};
    }
    return atos;
}

QList<AtoComPreco> atoDaTabela(qint64 ato, const QString &tabela)
{
    return comPreco(clsBaseRc(Banco::FI).Executa("SELECT * FROM SE_ATOS" + tabela + " WHERE cd_ato = ?", {ato}), 1);
}

QList<AtoComPreco> atosDoGrupo(qint64 grupo, int ocorrencias, const QString &tabela)
{
    clsBaseRc base(Banco::FI);
    return comPreco(base.Executa(QString("SELECT A.* FROM %1 G JOIN SE_ATOS%2 A USING (cd_ato) WHERE cd_grupo = ? ORDER BY G.ID")
                                     .arg(tabelaDosGrupos(tabela), tabela),
                                 {grupo}),
                    ocorrencias);
}
