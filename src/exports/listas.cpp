#include "exports/listas.h"
#include "core/Seguranca.h"
#include "core/campos.h"
#include "core/globais.h"
#include "core/mdFuncoes.h"
#include "core/records/diasDoCasamento.h"
#include "core/textos.h"
#include "platform/ctlData.h"

using namespace Listas;
using mdFuncoes::SoNumeros;

static constexpr int digitosDoCpf = 11;

QString Listas::codigoDoCartorio() { return Seguranca::CompletaEsquerda(CodigoServentiaCNJ, 6, '0'); }

// What becomes of a column's text in its field
static QString texto(const QString &valor, const Ato &) { return valor; }
static QString nome(const QString &valor, const Ato &) { return textoDeCampo(valor).left(100); }
static QString observacoes(const QString &valor, const Ato &) { return textoDeCampo(valor).left(4000); }
static QString digitos(const QString &valor, const Ato &) { return SoNumeros(valor); }
static QString matricula(const QString &valor, const Ato &) { return QString(valor).remove(' ').left(32); }
static QString cpf(const QString &valor, const Ato &) { return SoNumeros(valor).left(digitosDoCpf); }
static QString dia(const QString &valor, const Ato &) { return valor.section(' ', 0, 0); }
static QString celebracao(const QString &, const Ato &ato)
{
    return dia(campoDe(ato.linha, colunaDoDia(DiaDoCasamento::Celebracao, ato.linha, "dt_casamento")), ato);
}
static QString sexoDoConjuge(const QString &valor, const Ato &) { return entradaDaLista({"M", "F", "I"}, valor); }
static QString vazio(const QString &, const Ato &) { return {}; }
static QString inclusao(const QString &, const Ato &) { return "I"; }
static QString brasil(const QString &, const Ato &) { return "076"; }
static QString desconhecido(const QString &valor, const Ato &) { return valor.isEmpty() ? "N" : valor; }

template <int largura>
static QString aposZeros(const QString &valor, const Ato &)
{
    return valor.isEmpty() ? valor : Seguranca::CompletaEsquerda(textoDeCampo(valor), largura, '0');
}
static QString cpfComZeros(const QString &valor, const Ato &ato) { return aposZeros<digitosDoCpf>(SoNumeros(valor), ato); }
static QString titulo(const QString &valor, const Ato &ato) { return aposZeros<20>(QString(valor).remove(' '), ato); }

/// A date with unknown parts stays as it is stored.
static QString anoMesDia(const QString &valor, const Ato &ato)
{
    const QDate lida = leData(dia(valor, ato));
    return lida.isValid() ? lida.toString("yyyy/MM/dd") : valor;
}

static QString seForCpf(const QString &valor, const Ato &ato, const char *tipo)
{
    const QString tipoCpf = "1"; // the place in the birth window's list of documents
    return ato.linha[tipo] == tipoCpf ? cpf(valor, ato) : QString();
}
static QString cpfDoPai(const QString &valor, const Ato &ato) { return seForCpf(valor, ato, "TIPO_IDEN_PAI"); }
static QString cpfDaMae(const QString &valor, const Ato &ato) { return seForCpf(valor, ato, "TIPO_IDEN_MAE"); }

/// A spouse has two documents of any kind. The first one that is eleven digits, with or without its punctuation, is the CPF.
static QString primeiroCpf(const QStringList &documentos)
{
    static const QRegularExpression forma("^[0-9]{3}\\.?[0-9]{3}\\.?[0-9]{3}-?[0-9]{2}$");
    return SoNumeros(documentos.filter(forma).value(0));
}
static QString cpfDoNoivo(const QString &valor, const Ato &ato) { return primeiroCpf({valor, ato.linha["nu_docto_noivo2"]}); }
static QString cpfDaNoiva(const QString &valor, const Ato &ato) { return primeiroCpf({valor, ato.linha["nu_docto_noiva2"]}); }

static QString municipioNatal(const QString &valor, const Ato &ato)
{
    return ato.municipios.sbBuscaCodMunicipio(valor, ato.linha["est_natural_pessoa"]);
}
static QString municipioDeResidencia(const QString &valor, const Ato &ato)
{
    return ato.municipios.sbBuscaCodMunicipio(valor, ato.linha["estado_res_pessoa"]);
}
static QString cor(const QString &valor, const Ato &)
{
    return entradaDaLista({"BRANCA", "PRETA", "IGNORADA", "IGNORADA", "PRETA", "PARDA", "AMARELA"}, valor, "IGNORADA");
}
static QString sexoDoNascido(const QString &valor, const Ato &)
{
    return entradaDaLista({"masculino", "feminino", "ignorado"}, valor);
}
static QString sexoDoFalecido(const QString &valor, const Ato &)
{
    return entradaDaLista({"ignorado", "masculino", "feminino"}, valor);
}

static QString estadoCivil(const QString &valor, const Ato &ato)
{
    static const QStringList palavras{
        "ignorado",         "casad%",  "desquitad%", "divorciad%", "viúv%", "solteir%", "separad% judicialmente",
        "união consensual", "ignorado"};
    const QString fim = entradaDaLista({"o", "o", "a"}, campoDe(ato.linha, "cd_sexo"));
    return fim.isEmpty() ? fim : entradaDaLista(palavras, valor).replace('%', fim);
}

// How the window's list names an act
static QStringList peloNome(const Ato &ato) { return {' ' + ato.linha["nome"]}; }
static QStringList peloComecoDoNome(const Ato &ato) { return {' ' + ato.linha["no_pessoa"].left(20)}; }
static QStringList peloCasal(const Ato &ato)
{
    return {' ' + ato.linha["no_noivo"].left(20) + ' ' + ato.linha["no_noiva"].left(20)};
}
static QStringList pelosConjuges(const Ato &ato) { return {' ' + ato.linha["no_noivo"], ' ' + ato.linha["no_noiva"]}; }
static QStringList porUmTraco(const Ato &) { return {QString(134, '-')}; }

/// Each line is an inclusion; the two fields behind that stay empty.
static const QList<Campo> operacao{{"", inclusao}, {"", vazio}, {"", vazio}};

/// A table with its person's name once more, as "nome".
static QString comNome(const char *tabela, const char *coluna)
{
    return QString("(SELECT *, %2 AS nome FROM %1)").arg(tabela, coluna);
}

static QList<Campo> camposDoLivroE(const char *doAto)
{
    return QList<Campo>{{"nome", nome},
                        {"NU_CPF", cpf},
                        {"NOPAI", nome},
                        {"NOMAE", nome},
                        {"CPF_PAI", cpf},
                        {"CPF_MAE", cpf},
                        {"nu_matriculaCNJ", matricula},
                        {"DataNascimento", dia},
                        {doAto, dia}} +
           operacao;
}

static QList<Campo> camposDoCasal(const Campo &cpfDoPrimeiro, const Campo &cpfDoSegundo, const Campo &data)
{
    return QList<Campo>{{"no_noivo", nome},
                        {"no_noiva", nome},
                        {"no_noivo_casado", nome},
                        {"no_noiva_casada", nome},
                        {"sexo1", sexoDoConjuge},
                        {"sexo2", sexoDoConjuge},
                        cpfDoPrimeiro,
                        cpfDoSegundo,
                        {"dt_nasc_noivo", dia},
                        {"dt_nasc_noiva", dia},
                        {"nu_matriculaCNJ", matricula},
                        data,
                        {"dt_processo", dia}} +
           operacao;
}

static QList<Campo> camposDoNascimento()
{
    return QList<Campo>{{"nome", nome},
                        {"nu_cpf", cpfComZeros},
                        {"no_pai", nome},
                        {"no_mae", nome},
                        {"IDEN_PAI", cpfDoPai},
                        {"IDEN_MAE", cpfDaMae},
                        {"nu_matriculaCNJ", matricula},
                        {"dt_nascimento", dia},
                        {"dt_registro", dia}} +
           operacao;
}

static QList<Campo> camposDoObito()
{
    return QList<Campo>{{"no_pessoa", nome},     {"no_pai", nome},    {"no_mae", nome}, {"nu_matriculaCNJ", matricula},
                        {"dt_falecimento", dia}, {"dt_cadastro", dia}} +
           operacao +
           QList<Campo>{{"dt_nascimento", dia},
                        {"", brasil},
                        {"natural_pessoa", municipioNatal},
                        {"SEXO", texto},
                        {"ender_pessoa", nome},
                        {"", vazio},
                        {"", vazio},
                        {"", vazio},
                        {"cidade_res_pessoa", municipioDeResidencia},
                        {"nu_tit_eleitoral", titulo},
                        {"nu_rg", aposZeros<20>},
                        {"nu_cpf", cpf},
                        {"flag_desconhecido", desconhecido},
                        {"no_cor", cor},
                        {"idade_pessoa", aposZeros<3>},
                        {"obs", observacoes}};
}

static QList<Campo> camposDoObitoTranscrito()
{
    return QList<Campo>{{"nome", nome},         {"NOPAI", nome},     {"NOMAE", nome}, {"nu_matriculaCNJ", matricula},
                        {"dt_nascimento", dia}, {"dt_cadastro", dia}} +
           operacao;
}

const Lista &Listas::daAssociacao(Associacao qual)
{
    static const QList<Lista> listas{
        {"NASCIMENTO.txt", "N", "========== NASCIMENTO  %1 registro(s). =========", " ==== ", Banco::NA,
         comNome("NASCIMENTO", "no_pessoa") + " LEFT JOIN NA_PAIS USING (ID)", "dt_registro", camposDoNascimento(), peloNome},
        {"CASAMENTO.txt", "C", "========= CASAMENTO %1 registro(s). ==========", " ==== ", Banco::CA,
         "CASAMENTO LEFT JOIN CA_COMPLEMENTO USING (nu_sequencia)", "dt_casamento",
         camposDoCasal({"nu_docto_noivo", cpfDoNoivo}, {"nu_docto_noiva", cpfDaNoiva}, {"dt_casamento", celebracao}), peloCasal,
         "+nu_registro > 0"},
        {"OBITO.txt", "O", "=========== ÓBITO %1 registro(s). ==========", " ==== ", Banco::OB,
         "OBITO LEFT JOIN OB_PAIS USING (ID) LEFT JOIN OB_ELEITOR USING (ID)", "dt_cadastro", camposDoObito(), peloComecoDoNome},
        {"EMANCIPACAO.txt", "E", "========== EMANCIPAÇÃO  %1 registro(s). =========", " ==== ", Banco::LivroE,
         comNome("E_EMANCIPACAO", "NOEMAN"), "DATAEMAN", camposDoLivroE("DATAEMAN"), peloNome},
        {"INTERDICAO.txt", "I", "========== INTERDIÇÃO  %1 registro(s). =========", " ==== ", Banco::LivroE,
         comNome("E_INTERDICAO", "NOINTER"), "DATAINTER", camposDoLivroE("DATAINTER"), peloNome},
        {"AUSENCIA.txt", "A", "========== AUSÊNCIA  %1 registro(s). =========", " ====", Banco::LivroE,
         comNome("E_AUSENCIA", "NOAUSENTE"), "DATAAUSENCIA", camposDoLivroE("DATAAUSENCIA"), peloNome},
        {"TRANSCRICAO_NASCIMENTO.txt", "TN", "========= TRANSCRIÇÃO DE NASCIMENTO  %1 registro(s). ========", " ====",
         Banco::LivroE, comNome("E_TRANSCRICAO_NASCIMENTO", "NOINTER"), "DATAINTER", camposDoLivroE("DATAINTER"), peloNome},
        {"TRANSCRICAO_CASAMENTO.txt", "TC",
         "========= TRANSCRIÇÃO DE CASAMENTO  %1 registro(s). ========", " ====", Banco::LivroE, "E_TRANSCRICAO_CASAMENTO",
         "dt_processo", camposDoCasal({"NU_CPF1", cpf}, {"NU_CPF2", cpf}, {"dt_casamento", dia}), pelosConjuges},
        {"TRANSCRICAO_OBITO.txt", "TO", "========= TRANSCRIÇÃO DE ÓBITO  %1 registro(s). ========", " ====", Banco::LivroE,
         comNome("E_TRANSCRICAO_OBITO", "NO_PESSOA"), "dt_cadastro", camposDoObitoTranscrito(), peloNome},
    };
    return listas[qual];
}

static QList<Campo> lugarNaSecretaria(const char *termo, const char *doAto)
{
    return {{"nu_livro", texto, "  3 - Livro: "},
            {"nu_folha", texto, "  4 - Folha: ", 3},
            {termo, texto, "  5 - Termo: ", 6},
            {"nu_matriculaCNJ", digitos, "  6 - Matrícula: "},
            {doAto, anoMesDia, "  7 - Data do Registro: "},
            {"no_pessoa", texto, "  8 - Nome: "}};
}

const Lista &Listas::nascimentosDaSecretaria()
{
    static const Lista lista{.arquivo = "NASCIMENTO\\NAS",
                             .sigla = {},
                             .cabecalho = "===================== NASCIMENTO %1 registro(s). ====================",
                             .aposCaminho = " ==== ",
                             .banco = Banco::NA,
                             .tabelas = "NASCIMENTO LEFT JOIN NA_PAIS USING (ID) LEFT JOIN NA_AVOS USING (ID)",
                             .data = "dt_registro",
                             .campos = lugarNaSecretaria("cd_registro", "dt_registro") +
                                       QList<Campo>{{"no_pai", texto, "  9 - Pai: "},
                                                    {"no_mae", texto, "10 - Mãe: "},
                                                    {"cd_sexo", sexoDoNascido, "11 - Sexo: "},
                                                    {"no_pai_pai", texto, "12 - Avô Paterno: "},
                                                    {"no_mae_pai", texto, "13 - Avó Paterna: "},
                                                    {"no_pai_mae", texto, "14 - Avô Materno: "},
                                                    {"no_mae_mae", texto, "15 - Avó Materna: "},
                                                    {"dt_nascimento", anoMesDia, "16 - Data de Nascimento: "},
                                                    {"no_local", texto, "17 - Local do Nascimento: "},
                                                    {"no_cidade", texto, "18 - Cidade do Nascimento: "},
                                                    {"no_estado", texto, "19 - UF Nascimento: "}},
                             .anuncia = porUmTraco,
                             .ordem = "no_pessoa COLLATE PT, dt_registro"};
    return lista;
}

const Lista &Listas::obitosDaSecretaria()
{
    static const Lista lista{
        .arquivo = "OBITO\\OBI",
        .sigla = {},
        .cabecalho = "====================== ÓBITO %1 registro(s). =====================",
        .aposCaminho = " ==== ",
        .banco = Banco::OB,
        .tabelas = "OBITO LEFT JOIN OB_PAIS USING (ID) LEFT JOIN (SELECT ID, no_declarante FROM OB_DECLARANTE) USING (ID)",
        .data = "dt_cadastro",
        .campos = lugarNaSecretaria("nu_registro", "dt_cadastro") +
                  QList<Campo>{{"ender_pessoa", texto, "  9 - Residência do Falecido: "},
                               {"cidade_res_pessoa", texto, "10 - Cidade do Falecido: "},
                               {"estado_res_pessoa", texto, "11 - Estado do falecido: "},
                               {"nu_cpf", texto, "12 - CPF do Falecido: "},
                               {"nu_rg", texto, "13 - RG do Falecido: "},
                               {"uf_rg", texto, "14 - UF RG do Falecido: "},
                               {"no_pai", texto, "15 - Pai do Falecido: "},
                               {"no_mae", texto, "16 - Mãe do Falecido: "},
                               {"cd_sexo", sexoDoFalecido, "17 - Sexo: "},
                               {"dt_nascimento", anoMesDia, "18 - Data de Nascimento: "},
                               {"dt_falecimento", anoMesDia, "19 - Data do Falecimento: "},
                               {"est_civil_pessoa", estadoCivil, "20 - Estado Civil: "},
                               {"no_profissao", texto, "21 - Profissão do Falecido: "},
                               {"no_declarante", texto, "22 - Declarante: "}},
        .anuncia = porUmTraco,
        .ordem = "no_pessoa COLLATE PT"};
    return lista;
}
