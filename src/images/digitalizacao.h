#pragma once
#include <QString>
#include <array>

enum class TipoImagem {
    Nascimento,
    Casamento,
    Obito,
    Ausencia,
    Emancipacao,
    Interdicao,
    TranscricaoNascimento,
    TranscricaoCasamento,
    TranscricaoObito,
    TranscricaoEstadoCivil,
    OpcaoNacionalidade,
};

/// Where the images of a kind of record lie. Stored files carry these spellings, slips included.
struct DadosImagem {
    const char *legenda, *pasta;
    const char *pagina, *documento; ///< how their files' names begin
    QString tabela() const { return QString("IMA_") + pasta; }
};
inline constexpr std::array<DadosImagem, 11> tiposImagem{{
    {"Nascimento", "NASCIMENTO", "Nascimento", "Nascimento"},
    {"Casamento", "CASAMENTO", "CASAMENTO", "Casamento"},
    {"Óbito", "OBITO", "OBITO", "Obito"},
    {"Ausência", "AUSENCIA", "Ausencia", "Ausencia"},
    {"Emancipação", "EMANCIPACAO", "Emancipacao", "Emancipacao"},
    {"Interdição", "INTERDICAO", "Interdicao", "Interdicao"},
    {"Transc. Nascimento", "TNASCIMENTO", "Trans_Nascimetnto", "TNASCIMENTO"},
    {"Transc. Casamento", "TCASAMENTO", "Trans_Casamento", "TCASAMENTO"},
    {"Transc. Obito", "TOBITO", "Trans_Obito", "TOBITO"},
    {"Transc. Estado Civil", "TESTADOCIVIL", "Trans_Estado_Civil", "TESTADOCIVIL"},
    {"Transc. Opção Nacionalidade", "TOPCOESNACIONALIDADE", "Trans_OpcoesNacionalidade", "TOPCOESNACIONALIDADE"},
}};
TipoImagem tipoImagemDe(const QString &tabela); ///< "IMA_AUSENCIA"

/// A record whose page and documents are scanned. Without a key it is a place whose act is not there.
struct Digitalizado {
    enum class Lado { Frente, Verso };

    TipoImagem tipo = TipoImagem::Nascimento;
    qint64 id = 0; ///< 0: not stored
    QString termo = {}, livro = {}, folha = {}, pessoa = {};

    const DadosImagem &dados() const { return tiposImagem[std::size_t(tipo)]; }
    bool temLugar() const;
    qint64 chave() const; ///< of what lies under its place
    int contaImagens() const;
    /// For a typed place: the act that stands there, as its own window gives it, or the place itself. Of several in that term and
    /// book it is the one on that page. A cancelled one, or a single one on another page, gets no first scan.
    Digitalizado comoGravado() const;

    // Paths on the network drive.
    QString pasta() const;
    QString paginaAntiga(Lado lado) const; ///< a scan from before the tables, found by its name alone
    QString pagina(Lado lado, bool importada) const;
    QString documento(qint64 numero, bool importado) const;
};
