#include "fees_seals/atos.h"
#include "fees_seals/emolumentos.h"
#include "fees_seals/frmExportaXMLSelo.h"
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

/// How often the seal's price holds that of the act. In a group only a search counts its occurrences.
static int vezes(const clsRegistros::Linha &selo, qint64 ato)
{
    return selo.valor("cd_grupo").toInt() <= 0 || ato == atoBusca ? ocorrencias(selo) : 1;
}

/// The table's prices explain what was charged. Then they are the better source: a share has lost the odd cents of its act.
static bool semMudanca(const clsRegistros::Linha &selo, const clsRegistros &tabela, const QList<AtoLancado> &lancados, int selos)
{
    if (tabela.RecordCount() != lancados.size()) return false;
    const ParteDoAto parte = parteDoSelo(selo);
    qint64 emolumentos = 0, fiscalizacao = 0;
    for (const auto &ato : tabela) {
        const qint64 numero = ato.valor("cd_ato").toLongLong();
        if (!std::ranges::count(lancados, numero, &AtoLancado::ato)) return false;
        emolumentos += selos * parte.de(vezes(selo, numero) * emCentavos(ato.valor("VALOR_EMOL")));
        fiscalizacao += selos * parte.de(vezes(selo, numero) * emCentavos(ato.valor("valor_fiscalizacao")));
    }
    for (const AtoLancado &lancado : lancados) {
        emolumentos -= lancado.emol;
        fiscalizacao -= lancado.fiscalizacao;
    }
    return !emolumentos && !fiscalizacao;
}

clsRegistros frmExportaXMLSelo::atosDoSelo(const Linha &selo, const QString &ano)
{
    const QStringList colunas{"cd_ato", "cd_corregedoria", "VALOR_EMOL", "valor_fiscalizacao", "VR_RUDAVEL"};
    const QString daTabela = "SELECT A." + colunas.join(", A.") + " FROM SE_ATOS" + ano + " A ";
    const qint64 grupo = std::max(0ll, selo.valor("cd_grupo").toLongLong()), ato = selo.valor("CD_ATO").toLongLong();
    clsRegistros tabela = clsRegistros::novo(colunas);
    if (grupo)
        tabela = consulta(
            daTabela + "JOIN " + tabelaDosGrupos(ano) + " G ON A.cd_ato = G.CD_ATO WHERE G.CD_GRUPO = ? ORDER BY G.ID", grupo);
    else
        tabela.acrescenta({ato, selo.valor("cd_corregedoria"), selo.valor("VALOR_EMOL"), selo.valor("valor_fiscalizacao"),
                           selo.valor("VR_RUDAVEL")});

    const auto [lancados, selos] = m_lancamentos.value(selo.valor("id_lancto").toLongLong());
    // An earlier installation launched a single act with its whole price, and its seals name no share.
    const bool conta = grupo || !selo.valor("QTDE_PARTES").isNull();
    if (!tabela || !conta || lancados.isEmpty() || lancados[0].grupo != grupo || (!grupo && lancados[0].ato != ato) ||
        semMudanca(selo, tabela, lancados, selos))
        return tabela;

    const int partes = parteDoSelo(selo).partes;
    clsRegistros cobrados = clsRegistros::novo(colunas);
    for (const AtoLancado &lancado : lancados) {
        clsRegistros hoje = consulta(daTabela + "WHERE A.cd_ato = ?", lancado.ato);
        if (!hoje) return hoje;
        const double porAto = 100.0 * selos * vezes(selo, lancado.ato) / partes;
        cobrados.acrescenta({lancado.ato, hoje.valor("cd_corregedoria"), lancado.emol / porAto, lancado.fiscalizacao / porAto,
                             hoje.valor("VR_RUDAVEL")});
    }
    return cobrados;
}

QStringList frmExportaXMLSelo::nota(const Linha &selo, const QString &ano)
{
    const QString servico = selo["TIPO_SERVICO"];
    QStringList linhas{QString(8, ' ') + "<nota" + atributo("num_nota", selo.valor("id_nota_xml").toString()) +
                       atributo("dt_emissao", selo.valor("DT_LANCTO").toDate().toString(Qt::ISODate)) +
                       atributo("servico", servico.isEmpty() ? siglaDe(Servico::RegistroCivil) : servico) + '>'};
    const bool grupo = selo.valor("cd_grupo").toInt() > 0;
    // Each signature has a seal of its own. An earlier installation, whose seals name no share, gave all the first client.
    const bool soPrimeiraFirma = selo.valor("QTDE_PARTES").isNull();
    QStringList atos;
    for (const auto &ato : atosDoSelo(selo, ano)) {
        if (ato.valor("cd_corregedoria").isNull() || ato["cd_corregedoria"] == "0") continue; // the court does not ask for it
        if (!grupo) {
            atos << QString(15, ' ') + "<ato" + atributos(selo, ato) + "></ato>";
            continue;
        }
        atos << QString(15, ' ') + "<atof" + atributos(selo, ato) + "/>";
        const bool assinado = soPrimeiraFirma && !selo.valor("ATO_GRATUITO").toInt() && ato.valor("cd_ato").toInt() != atoBusca;
        if (assinado && TemSegundaFirma(selo["no_observacao"]))
            atos << QString(atos.last()).replace(escapaXml(PrimeiroNome), escapaXml(SegundoNome));
    }
    if (grupo && !atos.isEmpty()) {
        linhas << QString(12, ' ') + "<atoc" + atributo("selo", ::selo(selo).codigoExportado(), "= ") + imoveis(selo) + "> ";
        atos << QString(12, ' ') + "</atoc>";
    }
    return linhas + atos + QStringList(QString(8, ' ') + "</nota>");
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

/// The client's name as the charge noted it: "... - (12) ANA LIMA, (34) RUI SÁ".
static QString nomeAnotado(const clsRegistros::Linha &selo)
{
    const QString codigo = '(' + selo["FCL_CO_CLIENTE"] + ") ";
    return selo["no_observacao"].section(codigo, 1, 1).section("\r\n", 0, 0).section(", (", 0, 0);
}

/// The record of a civil-registry act, or the client of a notary's.
QString frmExportaXMLSelo::destinatario(const Linha &selo, const Linha &ato, bool grupo)
{
    if (selo["TIPO_SERVICO"] == siglaDe(Servico::RegistroCivil))
        return atributo("livro", selo.valor("NU_LIVRO").toString()) + atributo("folha", selo.valor("NU_FOLHA").toString()) +
               atributo("termo", selo.valor("NU_TERMO").toString()) + ' ';

    const QVariant cliente = selo.valor("FCL_CO_CLIENTE");
    const bool reconhecimento =
        grupo ? selo.valor("cd_grupo").toInt() == grupoReconhecimento : ato["cd_corregedoria"] == Corregedoria::reconhecimento;
    const bool semFirma = reconhecimento && !selo.valor("ATO_GRATUITO").toInt() && !cliente.toLongLong();
    QString nome = nomeDoCliente(cliente.toLongLong()), texto;
    if (nome.isEmpty()) nome = nomeAnotado(selo); // the holder has been deleted since
    if (semFirma) nome = "FAVOR ENTRAR EM CONTATO COM O CARTÓRIO PARA CORREÇÃO DA FIRMA RECONHECIDA";
    if (!cliente.isNull()) texto += atributo("nome_firma", nome);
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
        texto += valoresDaEscritura(selo, ato, grupo) + destinatario(selo, ato, grupo);
    if (!grupo || porOcorrencia) texto += atributo("qtde_ocorrencia", QString::number(ocorrencias(selo)));
    if (numero == atoCertidaoGratuita && !selo["CERTIDAO_TIPO"].isEmpty())
        texto += atributo("certidao_tipo", selo["CERTIDAO_TIPO"].toUpper());
    const qint64 iss = gratuito ? 0 : parteDoSelo(selo).de(issDoAto(emCentavos(ato.valor("VALOR_EMOL"))));
    if (iss) texto += atributo("taxas", QString::number(iss / 100.0, 'g', 12));
    return texto;
}
