#pragma once
#include "platform/clsLigacao.h"
#include "platform/queda.h"
#include <gtest/gtest.h>

/// The network fails once, at the next statement that holds the given text: Pane pane("COMMIT"), Pane pane("FROM NA_PAIS").
/// The test announces espera(Pane::aviso(queda::nadaGravado)). Only inside a procedure is that the one message: press the
/// window's button, or call the function in rotina().
class Pane {
public:
    enum Quando { AntesDeRodar, NaResposta }; ///< the second is for COMMIT: all is stored, and the answer is lost

    explicit Pane(const QString &trecho, Quando quando = AntesDeRodar, const std::function<void()> &depois = {})
    {
        falhaNoTeste = [=, this](const QString &sql) {
            if (m_houve || !sql.contains(trecho)) return SQLITE_OK;
            m_houve = true;
            if (quando == NaResposta) sqlite3_exec(lig.db, qUtf8Printable(sql), nullptr, nullptr, nullptr);
            if (depois) depois();
            return SQLITE_IOERR;
        };
    }
    ~Pane()
    {
        EXPECT_TRUE(m_houve) << "the statement that should fail never ran";
        falhaNoTeste = nullptr;
    }
    Pane(const Pane &) = delete;

    static QString aviso(const char *texto)
    {
        return QString(texto) + "\nO arquivo do banco de dados não foi encontrado ou não responde.";
    }

private:
    bool m_houve = false;
};
