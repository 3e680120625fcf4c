#include "exports/sisobi.h"
#include "core/Functions.h"
#include "core/campos.h"
#include "core/clsRotinas.h"
#include "core/mdFuncoes.h"
#include "core/municipios.h"
#include "core/records/codigos.h"
#include "core/records/ligacao.h"
#include "core/records/listas.h"
#include "core/sessao.h"
#include "platform/clsBaseRc.h"
#include "platform/ctlData.h"

using namespace Sisobi;
using Obito = clsRegistros::Linha;
using mdFuncoes::SoNumeros;

static constexpr int larguraDaLinha = 318;
static constexpr int larguraDoLivro = 6, larguraDaFolha = 5, larguraDoTermo = 10, larguraDoNome = 70, larguraDaData = 8;

static const QString obitosComPais = "SELECT OBITO.*, OB_PAIS.ID AS ID_OB_PAIS, no_pai, no_mae, nu_tit_eleitoral FROM OBITO "
                                     "LEFT JOIN OB_PAIS USING (ID) LEFT JOIN OB_ELEITOR USING (ID) WHERE " +
                                     Onde::obito + ' ';

static QString limpo(const QString &valor)
{
    QString texto = textoDeCampo(valor);
    return clsRotinas::RetiraCaracteresEspeciais(texto);
}

/// Invalid, too, when a part of it is unknown.
static QDate dia(const Obito &obito, const char *coluna) { return leData(campoDe(obito, coluna).section(' ', 0, 0)); }

static QString estado(const Obito &obito, const char *coluna)
{
    const QString uf = textoDeCampo(campoDe(obito, coluna)).remove(' ');
    return uf.size() > 2 ? QString() : uf;
}

static QString livroDoObito(const Obito &obito)
{
    static const QRegularExpression letras("[CAUX]");
    return limpo(obito["nu_livro"]).remove(letras).trimmed();
}

namespace {
/// The deceased's birth record, else the marriage. A book or page with a single digit does not count.
struct RegistroAnterior {
    enum { Nenhum, Nascimento, Casamento } tipo = Nenhum;
    QString livro, folha; ///< digits
    std::optional<QString> termo;

    explicit RegistroAnterior(const Obito &obito)
    {
        if (campoDe(obito, "nu_livro_na").size() > 1)
            tipo = Nascimento;
        else if (limpo(campoDe(obito, "nu_livro_ca")).trimmed().size() > 1)
            tipo = Casamento;
        else
            return;
        const bool nascimento = tipo == Nascimento;
        livro = SoNumeros(obito[nascimento ? "nu_livro_na" : "nu_livro_ca"]).left(larguraDoLivro);
        folha = SoNumeros(obito[nascimento ? "nu_pag_na" : "nu_pag_ca"]).left(larguraDaFolha);
        if (nascimento && livro.size() < 2) livro.clear();
        if (folha.size() < 2) folha.clear();
        const QString digitado = campoDe(obito, nascimento ? "nu_reg_na" : "nu_reg_ca");
        if (!digitado.isEmpty()) termo = SoNumeros(digitado).left(larguraDoTermo);
    }
};
} // namespace

std::optional<Cartorio> Sisobi::leCartorio()
{
    const clsRegistros r = clsBaseRc(Banco::OB).Executa(
        "SELECT cd_ger_executiva, nu_ver_lay, no_cartorio_sisobi, cd_cgc, cd_tipo_cart FROM OB_SISTEMA, SISTEMA_CONFIG");
    if (!r) return {};
    const auto campo = [&](const char *coluna) { return campoDe(*r.begin(), coluna); };
    return Cartorio{campo("cd_ger_executiva"), campo("nu_ver_lay"), campo("no_cartorio_sisobi"), campo("cd_cgc"),
                    campo("cd_tipo_cart")};
}

static bool umDigito(const QString &texto) { return texto.size() == 1 && texto == SoNumeros(texto); }

QString Sisobi::inconsistencias(const Pedido &pedido, const Cartorio &cartorio)
{
    constexpr int primeiroAno = 2001, primeiroMes = 4, menorCnpj = 10;
    const bool completa = SoNumeros(pedido.competencia).size() == QStringView(u"MMYYYY").size();
    const int mes = pedido.competencia.left(2).toInt();
    const int ano = pedido.competencia.mid(3).toInt();
    const std::pair<bool, const char *> regras[] = {
        {!completa, "Selecione a competência da Referência"},
        {completa && ano <= primeiroAno && mes < primeiroMes, "Mês e ano da competência anterior a 04/2001."},
        {completa && ano < primeiroAno, "Ano da competência anterior a 2001."},
        {completa && (mes < 1 || mes > 12), "Mês da competëncia fora da faixa, deve ser 1 até 12."},
        {cartorio.cnpj.size() < menorCnpj || !umDigito(cartorio.tipo), "CNPJ Incorreto."},
        {cartorio.nome.isEmpty(), "Nome do Cartório nos parâmetros está em branco."},
        {cartorio.gerencia.isEmpty(), "Código da gerência executiva está em branco."},
        {pedido.arquivo.trimmed().isEmpty(), "Nome do arquivo está em branco."},
        {pedido.termoFinal > 0 && pedido.termoFinal < pedido.termoInicial, "Termo inicial maior que termo final"},
        {pedido.fim.isValid() && pedido.inicio > pedido.fim, "Data inicial maior que data final"},
    };
    QString texto;
    for (const auto &[vale, aviso] : regras)
        if (vale) texto += QString(aviso) + '\n';
    return texto;
}

static QString cabecalho(const Pedido &pedido, const Cartorio &cartorio)
{
    LinhaFixa linha;
    linha.texto("000001", 6).texto(limpo(cartorio.gerencia), 5);
    linha.numero(pedido.competencia.mid(3), 4).numero(pedido.competencia.left(2), 2);
    linha.numero(umDigito(cartorio.versao) ? cartorio.versao : "1", 1).texto("3", 1);
    linha.texto(Estacao::agora().toString("yyyyMMddHHmm"), 12);
    linha.numero(cartorio.tipo, 1).numero(cartorio.cnpj, 14).texto(cartorio.nome, larguraDoNome);
    return linha.pronta().leftJustified(larguraDaLinha);
}

/// Why social security would not take the death, as the end of a sentence; or "".
static QString recusa(const Obito &obito)
{
    const QDate nascimento = dia(obito, "dt_nascimento");
    const QDate morte = dia(obito, "dt_falecimento");
    if (campoDe(obito, "nu_livro").isEmpty()) return " com livro em branco ";
    if (campoDe(obito, "nu_folha").isEmpty()) return " com folha em branco ";
    if (obito.valor("no_pessoa").isNull()) return ", está com o nome da pessoa em branco. Coloque IGNORADO caso for indigente.";
    if (nascimento.isValid() && nascimento < QDate(1880, 1, 1)) return " está com a data de nascimento < que 01/01/1880";
    if (morte.isValid() && nascimento > morte) return " está com a data de nascimento maior que a data de óbito!";
    if (livroDoObito(obito).size() > larguraDoLivro || SoNumeros(obito["nu_folha"]).size() > larguraDaFolha ||
        obito["nu_registro"].size() > larguraDoTermo)
        return " com livro, folha ou termo grande demais";
    return {};
}

static void poeData(LinhaFixa &linha, const QDate &data) { linha.texto(data.toString("yyyyMMdd"), larguraDaData); }

static void poePessoa(LinhaFixa &linha, const Obito &obito, const Municipios &municipios)
{
    constexpr int menorNomeDaMae = 5, sexoIgnorado = 3;
    const bool temMae = obito["no_mae"].size() >= menorNomeDaMae;
    const int sexo = obito["cd_sexo"].toInt();
    linha.texto(limpo(obito["no_pessoa"]), larguraDoNome);
    linha.texto(temMae ? limpo(obito["no_mae"]) : "IGNORADA", larguraDoNome);
    linha.numero(Ob::Sexo(sexo) < Ob::Sexo::Masculino ? sexoIgnorado : sexo, 1);
    poeData(linha, dia(obito, "dt_nascimento"));
    linha.texto(estado(obito, "est_natural_pessoa"), 2);
    linha.numero(municipios.sbBuscaCodMunicipio(obito["natural_pessoa"], obito["est_natural_pessoa"]), 6);
}

static void poeIdentidade(LinhaFixa &linha, const Obito &obito)
{
    constexpr int larguraDoCpf = 11, larguraDoRg = 14, ultimoOrgao = 99;
    const QString cpf = SoNumeros(obito["nu_cpf"]);
    const QString rg = SoNumeros(obito["nu_rg"]);
    const int orgao = obito["orgao_emiss_rg"].toInt();
    linha.numero(cpf.size() == larguraDoCpf ? cpf : "", larguraDoCpf);
    linha.numero(rg.size() <= larguraDoRg ? rg : "", larguraDoRg);
    if (orgao > 0 && orgao <= ultimoOrgao)
        linha.numero(orgao, 2);
    else
        linha.brancos(2);
    linha.aDireita(estado(obito, "uf_rg"), 2);
}

/// The initial of book, page or term stands for one that is missing.
static void poeRegistroAnterior(LinhaFixa &linha, const RegistroAnterior &anterior)
{
    if (anterior.tipo == RegistroAnterior::Nenhum) {
        linha.brancos(1 + larguraDoLivro + larguraDaFolha + larguraDoTermo);
        return;
    }
    const bool nascimento = anterior.tipo == RegistroAnterior::Nascimento;
    linha.texto(nascimento ? "N" : "C", 1);
    linha.texto(nascimento && anterior.livro.isEmpty() ? "L" : anterior.livro, larguraDoLivro);
    linha.texto(!nascimento && anterior.folha.isEmpty() ? "F" : anterior.folha, larguraDaFolha);
    if (anterior.termo)
        linha.numero(*anterior.termo, larguraDoTermo);
    else
        linha.texto("T", larguraDoTermo);
}

static QString detalhe(const Obito &obito, int sequencia, const Municipios &municipios)
{
    const QDate registro = dia(obito, "dt_cadastro");
    const QDate morte = dia(obito, "dt_falecimento");
    LinhaFixa linha;
    linha.texto("2", 2).texto(livroDoObito(obito), larguraDoLivro);
    linha.texto(SoNumeros(obito["nu_folha"]), larguraDaFolha).texto(obito["nu_registro"], larguraDoTermo);
    poeData(linha, registro);
    poeData(linha, morte.isValid() ? morte : registro);
    poePessoa(linha, obito, municipios);
    poeIdentidade(linha, obito);
    poeRegistroAnterior(linha, RegistroAnterior(obito));
    linha.numero(obito["nu_tit_eleitoral"], 12);
    linha.numero(obito["nu_ctps"], 6).numero(obito["nu_ser_ctps"], 5).aDireita(estado(obito, "uf_ctps"), 2);
    linha.numero(obito["nu_pis_pasep"], 11);
    for (const char *beneficio : {"nu_benef_inss", "nu_benef_inss_2", "nu_benef_inss_3"}) linha.numero(obito[beneficio], 10);
    return linha.numero(sequencia, 5).pronta();
}

static clsRegistros obitosDoPedido(const Pedido &pedido)
{
    QString sql = obitosComPais + "AND nu_registro BETWEEN ? AND ? ";
    QVariantList valores{pedido.termoInicial, pedido.termoFinal};
    if (pedido.inicio.isValid() && pedido.fim.isValid()) {
        // The plus keeps SQLite on the date's index: the proposed terms span the whole book.
        sql = obitosComPais + "AND +nu_registro BETWEEN ? AND ? AND dt_cadastro >= ? AND dt_cadastro < ? ";
        valores << pedido.inicio << pedido.fim.addDays(1);
    }
    return clsBaseRc(Banco::OB).Executa(sql + "ORDER BY +nu_registro, OBITO.ID", valores);
}

std::optional<Remessa> Sisobi::remessa(const Pedido &pedido, const Cartorio &cartorio, const Andamento &andamento)
{
    const clsRegistros obitos = obitosDoPedido(pedido);
    if (!obitos) return {};
    const Municipios municipios = Municipios::doSisobi();
    if (!municipios) return {};

    Remessa resultado;
    resultado.lidos = obitos.RecordCount();
    if (resultado.lidos > maisObitos) return resultado;
    andamento.etapa("Gerando Header");
    resultado.linhas << cabecalho(pedido, cartorio);
    andamento.etapa("Iniciando migração");
    for (const Obito &obito : obitos) {
        const qint64 termo = obito["nu_registro"].toLongLong();
        const QString motivo = recusa(obito);
        if (!motivo.isEmpty()) {
            resultado.divergencias << Divergencia{"Registro " + QString::number(termo) + motivo, termo};
            continue;
        }
        ++resultado.gerados;
        resultado.linhas << detalhe(obito, resultado.gerados, municipios);
        const int examinados = obito.n + 1;
        andamento.obito(resultado.gerados, examinados, resultado.lidos);
        if (examinados == resultado.lidos) break;
        const qint64 seguinte = Obito{&obitos, examinados}["nu_registro"].toLongLong();
        if (seguinte == termo + 1) continue;
        resultado.divergencias << Divergencia{"Sequencia      : " + QString::number(termo), seguinte};
        resultado.divergencias << Divergencia{"Proximo        : " + QString::number(termo + 1), seguinte};
        resultado.divergencias << Divergencia{"Banco de Dados : " + QString::number(seguinte), seguinte};
    }
    resultado.linhas << LinhaFixa().numero(resultado.gerados, 5).texto("3", 1).pronta().leftJustified(larguraDaLinha);
    return resultado;
}

clsRegistros Sisobi::obitosDoMes(const QDate &mes, Idade idade)
{
    const QDate primeiro(mes.year(), mes.month(), 1);
    QString condicao = "AND " + Onde::emVigor + " AND dt_cadastro >= ? AND dt_cadastro < ? ";
    if (idade == Idade::Adultos) condicao += "AND " + Onde::igual("tipo_idade", Ob::TipoIdade::Anos) + " AND idade_pessoa >= 18 ";
    return clsBaseRc(Banco::OB).Executa(obitosComPais + condicao + "ORDER BY no_pessoa COLLATE PT, OBITO.ID",
                                        {primeiro, primeiro.addMonths(1)});
}

/// Social security has the office's abbreviations up to "PM", with two of its own.
static QString orgaoEmissor(int codigo)
{
    constexpr int estatistica = 14, biologia = 27, ultimo = 32;
    if (codigo == estatistica) return "CRE";
    if (codigo == biologia) return "CRB";
    return codigo > 0 && codigo <= ultimo ? Functions::OrgaoEmissor(codigo) : " ";
}

static QVariantMap linhaDaLista(const Obito &obito)
{
    const auto ouBranco = [](const QString &texto) { return texto.isEmpty() ? " " : texto; };
    const RegistroAnterior anterior(obito);
    QVariantMap linha{{"ID_OB", obito.valor("ID")},
                      {"ID_OB_PAIS", obito.valor("ID_OB_PAIS")},
                      {"NU_REGISTRO", obito.valor("nu_registro")},
                      {"SEXO", QStringList{"Ig", "Masc.", "Fem."}.value(obito["cd_sexo"].toInt(), "Ig")},
                      {"ORGAO_EMISS_RG", orgaoEmissor(obito["orgao_emiss_rg"].toInt())},
                      {"TIPO_CERT", QStringList{" ", "Nasc.", "Cas."}.at(anterior.tipo)},
                      {"LIVRO_CI", ouBranco(anterior.livro)},
                      {"FOLHA_CI", ouBranco(anterior.folha)},
                      {"TERMO_CI", anterior.termo.value_or("").toLongLong()}};
    for (const char *coluna : {"DT_CADASTRO", "DT_FALECIMENTO", "DT_NASCIMENTO"}) linha[coluna] = dia(obito, coluna);
    for (const char *coluna : {"NU_LIVRO", "NU_FOLHA", "NO_PESSOA", "NO_MAE", "NO_PAI", "NU_TIT_ELEITORAL", "NATURAL_PESSOA",
                               "EST_NATURAL_PESSOA", "NU_CPF", "NU_RG", "UF_RG", "NU_CTPS", "NU_SER_CTPS", "UF_CTPS",
                               "NU_PIS_PASEP", "NU_BENEF_INSS", "NU_BENEF_INSS_2", "NU_BENEF_INSS_3"})
        linha[coluna] = QString("") + campoDe(obito, coluna); // never Null
    return linha;
}

clsRegistros Sisobi::preencheTmpSisobi(const clsRegistros &obitos)
{
    clsBaseRc base(Banco::TMP);
    clsTransacao transacao({Banco::TMP});
    base.ExeCommand("DELETE FROM TMP_SISOBI");
    for (const Obito &obito : obitos) incluiLinha("TMP_SISOBI", linhaDaLista(obito));
    if (!transacao.grava()) return {};
    return base.Executa("SELECT * FROM TMP_SISOBI ORDER BY rowid");
}
