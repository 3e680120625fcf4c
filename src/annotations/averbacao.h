#pragma once
#include <QString>

/// An annotation that the program writes by itself, without a question and without a place in the archive.
struct Averbacao {
    enum class Destino { Nascimento = 1, Casamento, Obito };     ///< as cd_destino keeps it
    enum class Quem { Ninguem = -1, Noivo, Noiva, Registrando }; ///< as id_quem keeps it

    Destino destino;
    qint64 id; ///< the annotated record's key
    Quem quem;
    QString titulo, texto;
};

inline constexpr const char *comunicacaoDeCasamento = "Comunicação de Casamento";
inline constexpr const char *comunicacaoDeFalecimento = "Comunicação de Falecimento";

/// Dated today and signed by this clerk. Inside the caller's bracket on the bank FI. Gives its identifier; 0: it failed.
qint64 gravaAverbacao(const Averbacao &averbacao);
