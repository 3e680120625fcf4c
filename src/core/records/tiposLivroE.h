#pragma once
#include <QVariant>
#include <array>

enum class TipoLivroE {
    Ausencia,
    Emancipacao,
    Interdicao,
    TranscricaoNascimento,
    TranscricaoCasamento,
    TranscricaoObito,
    RegistroSentenca,
    TranscricaoEstadoCivil,
    OpcaoNacionalidade
};

/// Where each kind of book E record stands. Columns are spelt as in the schema; an empty text says that the kind has none.
struct DadosLivroE {
    const char *legenda, *tabela, *id, *termo, *livro, *folha, *nome, *nome2, *data, *matricula;
    const char *contador; ///< its column of E_PARAMETRO
    const char *imagens;  ///< the table of its scanned pages
    const char *janela, *titulo;
    const char *integra = ""; ///< the folder of a transcription's full text

    constexpr bool transcricao() const { return *integra != '\0'; }
};
inline constexpr std::array<DadosLivroE, 9> tiposLivroE{{
    {"Ausência", "E_AUSENCIA", "ID_AUSENCIA", "TERMO", "LIVRO", "FOLHA", "NOAUSENTE", "", "DATAAUSENCIA", "NU_MATRICULACNJ",
     "ID_AUSENCIA", "IMA_AUSENCIA", "frmLivroE_Ausencia", "Livro E - Ausência"},
    {"Emancipação", "E_EMANCIPACAO", "ID_EMAN", "TERMO", "LIVRO", "FOLHA", "NOEMAN", "", "DATAEMAN", "NU_MATRICULACNJ", "ID_EMAN",
     "IMA_EMANCIPACAO", "frmLivroE_Emancipacao", "Livro E -Emancipação"},
    {"Interdição", "E_INTERDICAO", "ID_INTER", "TERMO", "LIVRO", "FOLHA", "NOINTER", "", "DATAINTER", "NU_MATRICULACNJ",
     "ID_INTER", "IMA_INTERDICAO", "frmLivroE_Interdicao", "Livro E - Interdição"},
    {"Transcrição Nascimento", "E_TRANSCRICAO_NASCIMENTO", "ID_INTER", "TERMO", "LIVRO", "FOLHA", "NOINTER", "", "DATAINTER",
     "nu_matriculaCNJ", "ID_T_N", "IMA_TNASCIMENTO", "frmLivroE_Transcricao_Nascimento", "Livro E - Transcrição de Nascimento ",
     "TNASCIMENTO"},
    {"Transcrição Casamento", "E_TRANSCRICAO_CASAMENTO", "nu_sequencia", "nu_registro", "nu_livro", "nu_folha", "no_noivo",
     "no_noiva", "dt_processo", "nu_matriculaCNJ", "ID_T_C", "IMA_TCASAMENTO", "frmLivroE_TranscricaoCasamento",
     "Livro E - Transcrição de Casamento", "TCASAMENTO"},
    {"Transcrição Óbito", "E_TRANSCRICAO_OBITO", "ID", "nu_registro", "nu_livro", "nu_folha", "no_pessoa", "", "dt_cadastro",
     "nu_matriculaCNJ", "ID_T_O", "IMA_TOBITO", "frmLivroE_TranscricaoObito", "Livro E - Transcrição de Óbito", "TOBITO"},
    {"Registro de Sentença", "E_REGISTRO_SENTENCA", "ID_INTER", "TERMO", "LIVRO", "FOLHA", "NOINTER", "", "DATAINTER", "", "", "",
     "", ""},
    {"Transcrição Estado Civil", "E_TRANSCRICAO_ESTADOCIVIL", "ID", "TERMO", "LIVRO", "FOLHA", "NO_MARIDO", "NO_ESPOSA",
     "DT_REGISTRO", "NU_MATRICULACNJ", "ID_EC", "IMA_TESTADOCIVIL", "frmLivroE_TranscricaoEstadoCivil",
     "Livro E -Transcrição Estado Civil", "TESTADOCIVIL"},
    {"Transcrição Opções de Nacionalidade", "E_TRANSCRICAO_OPCOESNACIONALIDADE", "nu_sequencia", "nu_registro", "nu_livro",
     "nu_folha", "no_optante", "", "dt_registro", "nu_matriculaCNJ", "ID_T_ON", "IMA_TOPCOESNACIONALIDADE",
     "frmLivroE_TranscricaoOpcoesNacionalidade", "Livro E - Transcrição de Opções de Nacionalidade", "TOPCOESNACIONALIDADE"},
}};
constexpr const DadosLivroE &dadosLivroE(TipoLivroE tipo) { return tiposLivroE[std::size_t(tipo)]; }

/// The four spellings in which a term may be stored, by which an index is asked for it: "12", "000012", each also with a blank.
QVariantList grafiasDoTermo(const QString &termo);
