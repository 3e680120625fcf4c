#pragma once
#include <QStringList>

/// The lists of a birth that papers and files read, too.
namespace Na {

/// cd_pessoa of NA_DECLARANTE: who declares the birth, by the place in the list; -1 without a choice
enum class Declarante {
    Nenhum = -1,
    Registrando,
    Pai,
    Mae,
    AvoPaterno,
    AvoPaterna,
    AvoMaterno,
    AvoMaterna,
    TioPaterno,
    TiaPaterna,
    TioMaterno,
    TiaMaterna,
    OutrasPessoas,
    OsPais
};
inline const QStringList declarantes{"O(A) Registrando(a)", "O Pai",          "A Mãe",       "Avô Paterno", "Avó Paterna",
                                     "Avô Materno",         "Avó Materna",    "Tio Paterno", "Tia Paterna", "Tio Materno",
                                     "Tia Materna",         "Outras Pessoas", "Os Pais "};

/// What stands in nu_dn in place of a number when there is no declaration of the birth.
inline const QStringList semDeclaracao{"SENTENCA JUDICIAL", "ADOCAO COM SEGUNDO REGISTRO", "RANI OU REQUERIMENTO FUNAI",
                                       "TESTEMUNHAS"};

} // namespace Na

/// The lists of a death. Its columns keep a place in one of them, -1 without a choice; old records may hold Null.
namespace Ob {

enum class Tipo { Obito, Natimorto }; ///< cd_tipo
inline const QStringList tipos{"Óbito", "Natimorto"};

enum class Sexo { Nenhum = -1, Ignorado, Masculino, Feminino, EmBranco }; ///< cd_sexo
inline const QStringList sexos{"Ignorado", "Masculino", "Feminino", " "};

enum class Cor { Nenhuma = -1, Branca, Negra, Morena, Ignorada, Preta, Parda, Amarela }; ///< no_cor
inline const QStringList cores{"Branca", "Negra", "Morena", "Ignorada", "Preta", "Parda  ", "Amarela"};

/// est_civil_pessoa, which keeps the number as a text
enum class EstadoCivil { Nenhum = -1, Ignorado, Casado, Desquitado, Divorciado, Viuvo, Solteiro, Separado, EmBranco, Ignorado2 };
/// The words end in "o", "a" or "o(a)".
inline QStringList estadosCivis(Sexo sexo)
{
    QString fim = "o(a)";
    if (sexo == Sexo::Masculino) fim = "o";
    if (sexo == Sexo::Feminino) fim = "a";
    return QStringList{"Ignorado", "casad%",  "desquitad%", "divorciad%", "viúv%", "solteir%", "separad% judicialmente",
                       "      ",   "ignorado"}
        .replaceInStrings("%", fim);
}
/// est_civil_pai and est_civil_mae of OB_PAIS
inline const QStringList estadosCivisDoPai{"casado", "divorciado", "viúvo", "solteiro", "separado judicialmente", " "};
inline const QStringList estadosCivisDaMae{"casada", "divorciada", "viúva", "solteira", "separada judicialmente", " "};

/// tipo_idade
enum class TipoIdade {
    Nenhum = -1,
    Anos,
    Dias,
    Horas,
    Meses,
    Minutos,
    Ignorado,
    CercaDeAnos,
    CercaDeDias,
    CercaDeHoras,
    CercaDeMeses,
    CercaDeMinutos
};
inline const QStringList tiposDeIdade{"anos",
                                      "dias",
                                      "horas",
                                      "meses",
                                      "minutos",
                                      "ignorado",
                                      "anos aproximadamente",
                                      "dias aproximadamente",
                                      "horas aproximadamente",
                                      "meses aproximadamente",
                                      "minutos aproximadamente"};
inline bool emAnos(TipoIdade tipo) { return tipo == TipoIdade::Anos || tipo == TipoIdade::CercaDeAnos; }
/// An entry of tiposDeIdade, for an age of 1.
inline QString noSingular(QString unidade)
{
    return unidade.replace("meses", "mês")
        .replace("anos", "ano")
        .replace("dias", "dia")
        .replace("horas", "hora")
        .replace("minutos", "minuto");
}

/// cd_duracao_gest of a stillbirth, in weeks
enum class Gestacao { Nenhuma = -1, Ignorada, MenosDe22, De22A27, De28A31, De32A36, De37A41, De42AMais };
inline const QStringList gestacoes{"Ignorada",   "menos de 22", "de 22 a 27",  "de 28 a 31",
                                   "de 32 a 36", "de 37 a 41",  "de 42 a mais"};
/// nu_gemeo of a stillbirth: the place is the number of co-twins.
inline const QStringList gemeos{"Não", "Dois", "Três", "Quatro", "Cinco", "Seis"};

/// cd_local_falecimento
enum class Local { Nenhum = -1, Hospital, ViaPublica, Domicilio, OutroLocal, OutroDeSaude, LocalIgnorado, Outros, Ignorado };
inline const QStringList locais{"Hospital",           "Via Pública",    "Domicílio", "Outro Local",
                                "Outros Estab.Saúde", "Local Ignorado", "Outros",    "Ignorado"};

enum class CausaMorte { Nenhuma = -1, EmBranco, Natural, Violenta, Ignorada }; ///< cd_causa_morte of OB_MOTIVO_MORTE
inline const QStringList causasMorte{" ", "Natural", "Violenta", "Ignorado"};

inline const QStringList fontes{" ", "Ocorrência Policial", "Hospital", "Família", "Ignorado", "Outra"}; ///< fonte_informacao

/// What stands in nu_guia in place of a number when no doctor has declared the death.
inline const QStringList semDeclaracao{"SENTENCA JUDICIAL", "TESTEMUNHAS QUALIFICADAS", "REGISTRO ADMINISTRATIVO DA FUNAI",
                                       "TESTEMUNHAS"};

enum class Resposta { Nenhuma = -1, Nao, Sim, Ignorado, EmBranco, BensReais, BensEmUsufruto };
/// cd_encontrado_morto, cd_cremado; cd_autorizacao, cd_emancipado and cd_procuracao of OB_DECLARANTE
inline const QStringList naoSim{"Não", "Sim"};
/// deixou_testamento, cd_eleitor, deixou_filhos; Null for a stillbirth
inline const QStringList respostas{"Não", "Sim", "Ignorado", " "};
inline const QStringList respostasDosBens{"Não", "Sim", "Ignorado", " ", "Deixa bens reais", "Deixa bens em usufruto"};

enum class Assistencia { Nenhuma = -1, Nao, PeloPai, PelaMae, PeloTutor }; ///< cd_tipo_declara of OB_DECLARANTE
inline const QStringList assistencias{"Não", "Assistido pelo pai", "Assistido pela mãe", "Assistido pelo Tutor(a)"};

} // namespace Ob
