#include "fees_seals/atos.h"
#include "fees_seals/emolumentos.h"
#include "fees_seals/frmExportaXMLSelo.h"
#include "fees_seals/frmPesquisaSelo.h"
#include "fees_seals/selo.h"
#include "platform/clsArquivoTexto.h"

// The element of one seal in the court's file. The odd blanks around some attributes belong to its format.

/// The year from which each fund takes its share.
static constexpr int anoDoFadespes = 2012, anoDoFunemp = 2014, anoDoFuncad = 2015;

static QString atributo(const char *nome, const QString &valor, const char *igual = "=")
{
    return ' ' + QString(nome) + igual + '"' + escapaXml(valor) + '"';
}
static QString dinheiro(double valor) { return formataNumero(valor, 2, false).replace(',', '.'); }
static QString dinheiro(const QVariant &valor) { return dinheiro(valor.toDouble()); }

static QString dinheiro(qint64 centavos) { return dinheiro(centavos / 100.0); }

static bool escritura(const QString &corte)
{
    return corte == Corregedoria::escrituraSemValor || corte == Corregedoria::escrituraComValor;
}

static int ocorrencias(const clsRegistros::Linha &selo) { return std::max(1, selo.valor("qtde_ocorrencia").toInt()); }

static QString imoveis(const clsRegistros::Linha &selo)
{
    if (!selo.valor("NUM_IMOVEIS").isNull()) return atributo("num_imoveis", selo["NUM_IMOVEIS"]);
    return escritura(selo["cd_corregedoria"]) ? atributo("num_imoveis", "1") : QString();
}

QStringList frmExportaXMLSelo::nota(const Linha &selo, const QString &ano)
{
    const QString servico = selo["TIPO_SERVICO"];
    QStringList linhas{QString(8, ' ') + "<nota" + atributo("num_nota", selo.valor("id_nota_xml").toString()) +
                       atributo("dt_emissao", selo.valor("DT_LANCTO").toDate().toString(Qt::ISODate)) +
                       atributo("servico", servico.isEmpty() ? siglaDe(Servico::RegistroCivil) : servico) + '>'};
    if (selo.valor("cd_grupo").toInt() > 0) {
        const clsRegistros atos =
            base.Executa("SELECT A.cd_ato, A.cd_corregedoria, A.VALOR_EMOL, A.valor_fiscalizacao, A.VR_RUDAVEL FROM " +
                             tabelaDosGrupos(ano) + " G JOIN SE_ATOS" + ano +
                             " A ON A.cd_ato = G.CD_ATO WHERE G.CD_GRUPO = ? AND A.cd_corregedoria <> '0' ORDER BY G.ID",
                         {selo.valor("cd_grupo")});
        if (atos.RecordCount())
            linhas << QString(12, ' ') + "<atoc" + atributo("selo", ::selo(selo).codigoExportado(), "= ") + imoveis(selo) + "> ";
        for (const auto &ato : atos) {
            linhas << QString(15, ' ') + "<atof" + atributos(selo, ato) + "/>";
            const bool assinado = !selo.valor("ATO_GRATUITO").toInt() && ato.valor("cd_ato").toInt() != atoBusca;
            if (assinado && TemSegundaFirma(selo["no_observacao"]))
                linhas << QString(linhas.last()).replace(escapaXml(PrimeiroNome), escapaXml(SegundoNome));
        }
        if (atos.RecordCount()) linhas << QString(12, ' ') + "</atoc>";
    } else {
        linhas << QString(15, ' ') + "<ato" + atributos(selo, selo) + "></ato>";
    }
    return linhas << QString(8, ' ') + "</nota>";
}

/// The amounts of one act of the seal: its share of them where the act takes several seals, zeros where it is free.
static QString valoresDoAto(const clsRegistros::Linha &selo, const clsRegistros::Linha &ato, bool grupo)
{
    const int ano = selo.valor("DT_LANCTO").toDate().year();
    const bool gratuito = selo.valor("ATO_GRATUITO").toInt();
    const int vezes = ato.valor("cd_ato").toInt() == atoBusca ? ocorrencias(selo) : 1;
    const ParteDoAto parte = parteDoSelo(selo);
    const qint64 emolumento = gratuito ? 0 : emCentavos(ato.valor("VALOR_EMOL"));
    const qint64 fiscalizacao = gratuito ? 0 : emCentavos(ato.valor("valor_fiscalizacao"));
    const qint64 cincoPorCento = (emolumento * 5 + 50) / 100; // half a cent goes up
    const QString fundo = dinheiro(parte.de(ano >= anoDoFadespes && selo.valor("VALOR_EMOL").toDouble() > 0 ? cincoPorCento : 0));

    QString texto = atributo("valor_emol", dinheiro(parte.de(vezes * emolumento))) +
                    atributo("valor_funepj", dinheiro(parte.de(vezes * fiscalizacao)), grupo ? "= " : "=") +
                    atributo("valor_fadespes", fundo);
    if (gratuito) texto += ' ';
    if (ano >= anoDoFunemp) texto += atributo("valor_funemp", fundo);
    if (ano >= anoDoFuncad) texto += atributo("valor_funcad", fundo);
    if (gratuito)
        texto += atributo("obs_ato", selo["OBS_ATO"]);
    else if (ato.valor("VR_RUDAVEL").toDouble() > 0)
        texto += atributo("valor_farpen", dinheiro(parte.de(emCentavos(ato.valor("VR_RUDAVEL")))));
    return texto;
}

static QString valoresDaEscritura(const clsRegistros::Linha &selo, const clsRegistros::Linha &ato, bool grupo)
{
    const QString corte = ato["cd_corregedoria"];
    QString texto;
    if (!selo.valor("VALOR_REF").isNull() && !(grupo && ato.valor("cd_ato").toInt() == atoProcessamento))
        texto += atributo("valor_ref", dinheiro(selo.valor("VALOR_REF")));
    if (!grupo && escritura(corte)) texto += imoveis(selo);
    if (grupo ? gruposDeEscritura.comValor(selo.valor("cd_grupo").toInt()) : corte == Corregedoria::escrituraComValor)
        texto += atributo("valor_avalia", dinheiro(selo.valor("VALOR_AVALIA")));
    return texto;
}

/// The record of a civil-registry act, or the client of a notary's.
static QString destinatario(clsBaseRc &base, const clsRegistros::Linha &selo, const clsRegistros::Linha &ato, bool grupo)
{
    if (selo["TIPO_SERVICO"] == siglaDe(Servico::RegistroCivil))
        return atributo("livro", selo.valor("NU_LIVRO").toString()) + atributo("folha", selo.valor("NU_FOLHA").toString()) +
               atributo("termo", selo.valor("NU_TERMO").toString()) + ' ';

    const QVariant cliente = selo.valor("FCL_CO_CLIENTE");
    const bool reconhecimento =
        grupo ? selo.valor("cd_grupo").toInt() == grupoReconhecimento : ato["cd_corregedoria"] == Corregedoria::reconhecimento;
    const bool semFirma = reconhecimento && !selo.valor("ATO_GRATUITO").toInt() && !cliente.toLongLong();
    QString texto;
    if (!cliente.isNull())
        texto += atributo("nome_firma", semFirma ? "FAVOR ENTRAR EM CONTATO COM O CARTÓRIO PARA CORREÇÃO DA FIRMA RECONHECIDA"
                                                 : frmPesquisaSelo::RetornarCliente(base, cliente.toLongLong()));
    if (!selo["FIRMA_TIPO"].isEmpty()) texto += atributo("firma_tipo", selo["FIRMA_TIPO"]);
    return texto;
}

QString frmExportaXMLSelo::atributos(const Linha &selo, const Linha &ato)
{
    const int numero = ato.valor("cd_ato").toInt();
    const bool grupo = selo.valor("cd_grupo").toInt() > 0;
    const bool gratuito = selo.valor("ATO_GRATUITO").toInt(), porOcorrencia = numero == atoBusca;

    QString texto = atributo("codigo", ato["cd_corregedoria"], grupo ? "= " : "=");
    if (!grupo) texto += atributo("selo", ::selo(selo).codigoExportado());
    texto += atributo("qtde", "1") + valoresDoAto(selo, ato, grupo);
    if (!porOcorrencia || (gratuito && !grupo)) // a paid search names no deed, record or client
        texto += valoresDaEscritura(selo, ato, grupo) + destinatario(base, selo, ato, grupo);
    if (!grupo || porOcorrencia) texto += atributo("qtde_ocorrencia", QString::number(ocorrencias(selo)));
    if (numero == atoCertidaoGratuita && !selo["CERTIDAO_TIPO"].isEmpty())
        texto += atributo("certidao_tipo", selo["CERTIDAO_TIPO"].toUpper());
    const qint64 iss = gratuito ? 0 : parteDoSelo(selo).de(issDoAto(emCentavos(ato.valor("VALOR_EMOL"))));
    if (iss) texto += atributo("taxas", QString::number(iss / 100.0, 'g', 12));
    return texto;
}
