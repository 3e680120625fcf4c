#include "exports/national_centre/segundaViaCRC.h"
#include "core/Functions.h"
#include "core/MD5Hash.h"
#include "core/clsRotinas.h"
#include "core/extenso.h"
#include "core/globais.h"
#include "core/mdFuncoes.h"
#include "core/printing/redacao.h"
#include "core/records/RegistroGravado.h"
#include "core/records/diasDoCasamento.h"
#include "core/records/gemeos.h"
#include "core/records/listas.h"
#include "core/records/observacoes.h"
#include "core/records/registro.h"
#include "core/records/sinais.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "death/obito.h"
#include "models/documento.h"
#include "platform/ctlData.h"
#include "platform/mensagens.h"

namespace {
/// The record, as the merge of models reads it.
struct Registro {
    const FontesModelo &fontes;
    const RegistroModelo colunas;

    QString operator[](const char *coluna) const { return colunas.texto(coluna).trimmed(); }
    QString maiusculas(const char *coluna) const { return (*this)[coluna].toUpper(); }
    int codigo(const char *coluna) const { return colunas.valor(coluna).isNull() ? -1 : colunas.valor(coluna).toInt(); }
    QDate dia(const char *coluna) const
    {
        const QVariant valor = colunas.valor(coluna);
        return valor.typeId() == QMetaType::QString ? leData(valor.toString()) : valor.toDate();
    }
    /// One with unknown parts stays as it is stored.
    QString data(const char *coluna) const { return dia(coluna).isValid() ? textoData(dia(coluna)) : (*this)[coluna]; }
    QString comAverbacoes(const QString &observacoes) const { return semRisco(emenda(observacoes, fontes.averbacoes)); }
    /// A field that the record cannot answer is left out: nobody reads the file over before it goes to the centre.
    QString mescla(const QString &modelo) const
    {
        static const QRegularExpression semResposta("<!\\[.*?!>");
        return MesclaLinhaModelo(modelo, fontes, Destino::Xml).remove(semResposta).trimmed();
    }
};
} // namespace

static QString diaEMesPorExtenso(const QDate &dia)
{
    return diaPorExtenso(dia.day()) + (dia.day() == 1 ? " dia" : " dias") + " do mês de " + clsRotinas::mes(dia.month()) +
           " do ano de";
}

static QString emPalavras(const Registro &registro, const char *coluna)
{
    const QDate dia = registro.dia(coluna);
    return dia.isValid() ? diaEMesPorExtenso(dia) + ' ' + anoPorExtenso(dia.year()) : dataIgnorada(registro[coluna]);
}

static void escreveGemeos(Xml &xml, const Registro &registro, const QStringList &gemeos)
{
    const auto irmao = [&](const QString &texto) {
        xml.abre("irmao");
        xml.poe("nome_matricula", texto);
        xml.fecha("irmao");
    };
    if (gemeos.isEmpty() && registro.codigo("cd_gemeo") <= 0) xml.poe("flag_gemeo", "Não");
    xml.abre("gemeos");
    xml.poe("qtd_irmaos", QString::number(gemeos.size()));
    for (const QString &gemeo : gemeos) irmao(gemeo);
    if (gemeos.isEmpty()) irmao({});
    xml.fecha("gemeos");
}

static void sbGeraXMLSegundaViaNA(Xml &xml, const Registro &registro, const QStringList &gemeos)
{
    const QString maternos = juntaPreenchidas({registro.maiusculas("no_mae_mae"), registro.maiusculas("no_pai_mae")}, " e ");
    const QString paternos = juntaPreenchidas({registro.maiusculas("no_pai_pai"), registro.maiusculas("no_mae_pai")}, " e ");
    const QString observacoes = registro.comAverbacoes(registro["na_anoave.texto"]);
    xml.poe("qtd_averbacoes", observacoes.isEmpty() ? "0" : "1");
    xml.poe("nome_crianca", registro["no_pessoa"]);
    xml.poe("matricula", registro["nascimento.nu_matriculaCNJ"]);
    xml.poe("data_registro", registro.data("dt_registro"));
    xml.poe("data_nascimento_extenso", emPalavras(registro, "nascimento.dt_nascimento"));
    xml.poe("data_nascimento", registro.data("nascimento.dt_nascimento"));
    xml.poe("hora_nascimento", registro["ho_nascimento"]);
    xml.poe("municipio_nascimento", registro["nascimento.no_cidade"] + '-' + registro["nascimento.no_estado"]);
    xml.poe("municipio_registro", Config.NoCidade + '-' + Config.NoEstado);
    xml.poe("local_nascimento", registro["no_local"]);
    xml.poe("sexo", QStringList{"MASCULINO", "FEMININO", "(EM BRANCO)"}.value(registro.codigo("nascimento.cd_sexo")));
    xml.poe("filiacao", "Mãe:" + registro["no_mae"] + seHa(" Pai:", registro["no_pai"]));
    xml.poe("avos", juntaPreenchidas({seHa("Maternos: ", maternos), seHa("Paternos: ", paternos)}, " e "));
    escreveGemeos(xml, registro, gemeos);
    xml.poe("data_registro_extenso", emPalavras(registro, "dt_registro"));
    xml.poe("numero_dnv", motivoSemDeclaracao(registro["nu_dn"]).isEmpty() ? registro["nu_dn"] : QString());
    xml.poe("observacoes_averbacoes", observacoes);
}

static void sbGeraXMLSegundaViaCA(Xml &xml, const Registro &registro)
{
    const QString conjuges =
        "<%[]casamento.no_noivo{,}##%> <%[]casamento.profissao_noivo{}##%>, <%[nascido aos ]casamento.dt_nasc_noivo{,}##%> "
        "<%[em ]casamento.naturalidade_noivo{}##%><%[-]casamento.uf_natural_noivo{,}##%> nacionalidade "
        "<%[]casamento.nacionalidade_noivo{,}##%> <%[filho de ]fxNomesPaisNoivo{}##%>. \r\n"
        "<%[]casamento.no_noiva{,}##%> <%[]casamento.profissao_noiva{}##%>, <%[nascida aos ]casamento.dt_nasc_noiva{}##%> "
        "<%[em ]casamento.naturalidade_noiva{}##%><%[-]casamento.uf_natural_noiva{,}##%> nacionalidade "
        "<%[]casamento.nacionalidade_noiva{,}##%> <%[filha de ]fxNomesPaisNoiva{}##%>";
    const QString observacoes = registro.comAverbacoes(
        observacoesDoCasamento([&](const char *coluna) { return registro.colunas.valor(coluna).toString(); }));
    const char *doRegistro = colunaDoDia(DiaDoCasamento::Registro, registro.colunas, "dt_casamento");
    const QDate dia = registro.dia(doRegistro);
    xml.poe("qtd_averbacoes", observacoes.isEmpty() ? "0" : "1");
    xml.poe("nome_registrado_1", registro["no_noivo"]);
    xml.poe("nome_registrado_2", registro["no_noiva"]);
    xml.poe("matricula", registro["nu_matriculaCNJ"]);
    xml.poe("nomes_datas_locais", registro.mescla(conjuges) + '.');
    xml.poe("data_registro_extenso", dia.isValid() ? diaEMesPorExtenso(dia) + Functions::NumeroExtenso(dia.year(), "M") : "");
    xml.poe("data_registro", registro.data(doRegistro));
    xml.poe("regime_bens", registro["regime_casamento"]);
    xml.poe("novos_nomes", registro.mescla("<%[]ca_complemento.no_noivo_casado{ e }##%><%[]casamento.no_noiva_casada{}##%>"));
    xml.poe("observacoes_averbacoes", observacoes);
}

static QString DocumentosIdentificacao(const Registro &registro)
{
    QStringList documentos;
    if (!registro["nu_rg"].isEmpty())
        documentos << "R.G.: " + registro["nu_rg"] + " - " + Functions::OrgaoEmissor(registro.codigo("orgao_emiss_rg")) + '/' +
                          registro["uf_rg"] + ' ';
    if (!registro["nu_ctps"].isEmpty())
        documentos << "CTPS.:" + registro["nu_ctps"] + seHa(" SÉRIE:", registro["nu_ser_ctps"]) +
                          seHa(" UF:", registro["uf_ctps"]);
    if (!mdFuncoes::SoNumeros(registro["obito.nu_cpf"]).isEmpty()) documentos << "CPF: " + registro["obito.nu_cpf"];
    documentos << registro["nu_outro_doc"];
    return juntaPreenchidas(documentos, ", ");
}

static QString ResidenciaFiliacao(const Registro &registro)
{
    QString texto;
    for (const QString &parte : {registro.maiusculas("ender_pessoa"), registro.maiusculas("cidade_res_pessoa"),
                                 semExterior(registro["estado_res_pessoa"])}) {
        texto += parte;
        if (!texto.isEmpty()) texto += ", ";
    }
    return texto + seHa("FILHO DE ", juntaPreenchidas({registro.maiusculas("no_pai"), registro.maiusculas("no_mae")}, " E "));
}

static QString eleitor(const Registro &registro)
{
    const auto resposta = Ob::Resposta(registro.codigo("cd_eleitor"));
    if (resposta == Ob::Resposta::Ignorado || resposta == Ob::Resposta::Nenhuma) return "Ignorado";
    const QString frase = resposta == Ob::Resposta::Sim ? "Era eleitor" : "Não era eleitor";
    return frase + (Ob::Sexo(registro.codigo("obito.cd_sexo")) == Ob::Sexo::Masculino ? "." : "a.");
}

static QString momentoDaMorte(const Registro &registro)
{
    const QDate dia = registro.dia("dt_falecimento");
    const QString data = dia.isValid() ? mdFuncoes::DataExtenso(dia, false) : dataIgnorada(registro["dt_falecimento"]);
    const bool temHora = !mdFuncoes::SoNumeros(registro["hora_falecimento"]).isEmpty();
    return temHora ? data + " ÀS " + registro["hora_falecimento"] + " HORAS" : data;
}

/// The names of the children where nobody has answered whether there are any, as in most old records.
static QString filhosSemResposta(const Registro &registro)
{
    const auto resposta = Ob::Resposta(registro.codigo("deixou_filhos"));
    if (resposta != Ob::Resposta::Nenhuma && resposta != Ob::Resposta::Ignorado) return {};
    return semRisco(leObito(registro.colunas.valor("obito.ID").toLongLong()).resumo());
}

/// What the declarant said of property and children. A stillborn child leaves none, and an old record may not tell.
static QString declaracoesDoObito(const Registro &registro)
{
    if (registro.codigo("cd_tipo") == int(Ob::Tipo::Natimorto)) return {};
    static const QRegularExpression semBens(R"(^\.\s*)");
    const QString nomes = filhosSemResposta(registro);
    const QString bens = "<%[Declarou que deixou bens a inventariar]fxDeixouBens{}"
                         "#Declarou que não deixou bens a inventariar #|Ignora se deixou bens|%>. ";
    const QString filhos = "<%[Deixou filhos: ]fxDeixouFilhos{}# Não deixou filhos.#| Ignora se deixou filhos.|%>";
    const QString respostas = registro.mescla(nomes.isEmpty() ? bens + filhos : bens).remove(semBens);
    return juntaPreenchidas({respostas, nomes}, " ");
}

static void sbGeraXMLSegundaViaOB(Xml &xml, const Registro &registro)
{
    const QString cemiterio = registro["local_sepultamento"];
    const QString medico = registro["no_medico"];
    const QString observacoes = registro.comAverbacoes(registro["obs"]);
    const QString declaracoes = declaracoesDoObito(registro);
    xml.poe("qtd_averbacoes", observacoes.isEmpty() ? "0" : "1");
    xml.poe("nome_falecido", registro["no_pessoa"]);
    xml.poe("matricula", registro["nu_matriculaCNJ"]);
    xml.poe("sexo", QStringList{"", "MASCULINO", "FEMININO"}.value(registro.codigo("obito.cd_sexo")));
    xml.poe("cor", mdFuncoes::DescricaoCor(registro.codigo("no_cor")));
    xml.poe("estado_civil_idade",
            registro.mescla(
                "<%[]obito.est_civil_pessoa{,}##%> <%[com ]obito.idade_pessoa{}##%> <%[]obito.tipo_idade{ de idade}##%>") +
                '.');
    xml.poe("naturalidade",
            registro.maiusculas("natural_pessoa") + seHa("-", semExterior(registro.maiusculas("est_natural_pessoa"))));
    xml.poe("documento_identificacao", DocumentosIdentificacao(registro));
    xml.poe("eleitor", eleitor(registro));
    xml.poe("residencia_filiacao", ResidenciaFiliacao(registro));
    xml.poe("data_hora_falecimento_extenso", momentoDaMorte(registro));
    xml.poe("data_falecimento", registro.data("dt_falecimento"));
    xml.poe(
        "local_falecimento",
        registro.mescla("<%[]obito.Local_falecimento{}##%> <%[em ]obito.no_cidade_fale{}##%><%[ - ]obito.uf_cidade_fale{}##%>") +
            '.');
    xml.poe("causa_morte",
            juntaPreenchidas(
                {registro["causa_morte1"], registro["causa_morte2"], registro["causa_morte3"], registro["causa_morte4"]}, ", "));
    xml.poe("cemiterio", cemiterio.isEmpty() ? "" : cemiterio + seHa(" - ", semExterior(registro["uf_sepultamento"])) + '.');
    xml.poe("declarante", registro["no_declarante"]);
    xml.poe("nome_numero_medico", medico.isEmpty() ? "" : medico + seHa(", CRM: ", registro["nu_crm_medico"]));
    const bool fimDeFrase = registro.fontes.averbacoes.isEmpty() || observacoes.endsWith('.');
    const QString notas = declaracoes.isEmpty() ? observacoes : observacoes + (fimDeFrase ? "  " : ".  ") + declaracoes + '.';
    xml.poe("observacoes_averbacoes", notas.trimmed());
}

/// The centre hashes the order's digits as 16-bit characters, low byte first.
static QString hashDoPedido(const QString &codigo)
{
    QByteArray bytes;
    for (const QChar c : codigo.trimmed()) bytes.append(char(c.cell())).append(char(c.row()));
    return MD5Hash::HashBytes(bytes);
}

std::optional<RespostaSegundaVia> respostaSegundaVia(Banco livro, qint64 id, const QString &codigoDoPedido,
                                                     const QStringList &averbacoes)
{
    static const std::map<Banco, std::pair<ModeloDe, QString>> livros{{Banco::NA, {ModeloDe::Nascimento, "NA"}},
                                                                      {Banco::CA, {ModeloDe::Casamento, "CA"}},
                                                                      {Banco::OB, {ModeloDe::Obito, "OB"}}};
    const auto &[modelo, sigla] = livros.at(livro);
    const auto gravado = RegistroGravado::certificavel(livro, id);
    if (!gravado) return {};
    const QString matricula = gravado->matricula.trimmed();
    if (matricula.isEmpty() || matricula == semMatricula) { // as of a super-reduced or an imported record
        mensagem("O registro ainda não tem número de matrícula. Abra-o e confirme-o primeiro. O arquivo não foi gerado.",
                 Icone::Critico);
        return {};
    }
    FontesModelo fontes;
    fontes.averbacoes = averbacoes;
    const Registro registro{fontes, carregaRegistro(tipoModelo(modelo), id, fontes)};
    if (!registro.colunas.aberto()) return {};
    Xml xml;
    xml.abre("certidao");
    xml.poe("numero_cnj", CodigoServentiaCNJ);
    xml.poe("codigo_hash", hashDoPedido(codigoDoPedido));
    xml.abre("emissao");
    if (livro == Banco::NA) {
        const auto gemeos = irmaosGemeos(id);
        if (!gemeos) return {};
        sbGeraXMLSegundaViaNA(xml, registro, *gemeos);
    } else if (livro == Banco::CA) {
        sbGeraXMLSegundaViaCA(xml, registro);
    } else {
        sbGeraXMLSegundaViaOB(xml, registro);
    }
    xml.vazios({"valor_adicional", "num_selo", "cod_selo", "desc_selo"});
    xml.fecha("emissao");
    xml.abre("rejeicao");
    xml.poe("motivo_rejeicao");
    xml.fecha("rejeicao");
    xml.fecha("certidao");
    xml.linhaVazia();
    return RespostaSegundaVia{sigla + QString::number(gravado->termo) + ".XML", xml};
}
