#pragma once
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

/// Where each kind of book E record stands. Empty texts: no second name, no scanned pages, no window that shows their number.
struct DadosLivroE {
    const char *legenda, *tabela, *id, *termo, *livro, *folha, *nome, *nome2, *data, *imagens, *janela;
};
inline constexpr std::array<DadosLivroE, 9> tiposLivroE{{
    {"Ausência", "E_AUSENCIA", "ID_AUSENCIA", "TERMO", "LIVRO", "FOLHA", "NOAUSENTE", "", "DATAAUSENCIA", "IMA_AUSENCIA",
     "frmLivroE_Ausencia"},
    {"Emancipação", "E_EMANCIPACAO", "ID_EMAN", "TERMO", "LIVRO", "FOLHA", "NOEMAN", "", "DATAEMAN", "IMA_EMANCIPACAO",
     "frmLivroE_Emancipacao"},
    {"Interdição", "E_INTERDICAO", "ID_INTER", "TERMO", "LIVRO", "FOLHA", "NOINTER", "", "DATAINTER", "IMA_INTERDICAO",
     "frmLivroE_Interdicao"},
    {"Transcrição Nascimento", "E_TRANSCRICAO_NASCIMENTO", "ID_INTER", "TERMO", "LIVRO", "FOLHA", "NOINTER", "", "DATAINTER",
     "IMA_TNASCIMENTO", "frmLivroE_Transcricao_Nascimento"},
    {"Transcrição Casamento", "E_TRANSCRICAO_CASAMENTO", "nu_sequencia", "NU_REGISTRO", "NU_LIVRO", "NU_FOLHA", "NO_NOIVO",
     "NO_NOIVA", "dt_processo", "IMA_TCASAMENTO", "frmLivroE_TranscricaoCasamento"},
    {"Transcrição Óbito", "E_TRANSCRICAO_OBITO", "ID", "nu_registro", "NU_LIVRO", "NU_FOLHA", "NO_PESSOA", "", "dt_cadastro",
     "IMA_TOBITO", "frmLivroE_TranscricaoObito"},
    {"Registro de Sentença", "E_REGISTRO_SENTENCA", "ID_INTER", "TERMO", "LIVRO", "FOLHA", "NOINTER", "", "DATAINTER", "", ""},
    {"Transcrição Estado Civil", "E_TRANSCRICAO_ESTADOCIVIL", "ID", "TERMO", "LIVRO", "FOLHA", "NO_MARIDO", "NO_ESPOSA",
     "DT_REGISTRO", "", ""},
    {"Transcrição Opções de Nacionalidade", "E_TRANSCRICAO_OPCOESNACIONALIDADE", "nu_sequencia", "NU_REGISTRO", "NU_LIVRO",
     "NU_FOLHA", "NO_OPTANTE", "", "dt_registro", "IMA_TOPCOESNACIONALIDADE", "frmLivroE_TranscricaoOpcoesNacionalidade"},
}};
