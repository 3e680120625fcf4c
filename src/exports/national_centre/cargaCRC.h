#pragma once
#include "platform/clsBaseRc.h"
#include <QDate>
#include <array>
#include <optional>

/// The load files by which the national centre (CRC) gets the office's births, marriages and deaths.
///
/// A record's status_crc says where it stands: "I" or Null not sent yet, "A" altered since, "G" in a file.
namespace CargaCRC {
enum Livro { Nascimentos, Casamentos, Obitos }; ///< in the order of the window's tabs
inline constexpr std::array livros{Nascimentos, Casamentos, Obitos};
Banco bancoDe(Livro livro);
inline constexpr const char *pasta = "C:\\Vessora\\CRC\\ENVIAR\\";

struct Selecao {
    QDate inicio, fim;        ///< both days count whole; what was never sent goes along from one month before
    bool reprocessar = false; ///< records that were sent are included once more
};

struct Contagem {
    int inclusoes = 0, alteracoes = 0;
};
using Contagens = std::array<Contagem, livros.size()>;
int total(const Contagens &contagens);

/// Columns of Conferencia::erros. The last two are the dates of a birth or death; a marriage has its date and both sexes there.
enum ColunaErro { Chave, Termo, NumeroLivro, Folha, Matricula, Nome, OutroNome, DataDoFato, DataDoRegistro };
struct Conferencia {
    Contagem contagem;
    clsRegistros erros; ///< the inclusions that lack something which the centre requires
};
/// Counts what would be sent and finds the faulty records, which get INDICE 99 while the others lose it. Nothing: it failed, and
/// the clerk has been told.
std::optional<Conferencia> confere(Livro livro, const Selecao &selecao);

using Andamento = std::function<void(Livro livro, int feitos, int todos)>;
/// Writes the files and marks exactly their records as sent, all or nothing. The files of the last run go when there are new
/// ones. Nothing: it failed, and the clerk has been told; the files stay when their records may be marked. `andamento` runs
/// while the books are locked.
std::optional<Contagens> gera(const Selecao &selecao, const Andamento &andamento = {});
} // namespace CargaCRC
