#pragma once
#include "core/records/Pessoa.h"

/// Asks in which book somebody is to be looked for. Each button opens a search with the code that tells it whom it is for, and
/// the window closes with it.
class clsEscolha : public clsJanela {
public:
    std::optional<Pessoa> escolhe(QWidget *dono);

protected:
    using clsJanela::clsJanela;
    struct Opcao {
        QPushButton *botao;
        const char *legenda;
        Banco livro; ///< whose search the button opens
        QString codigo;
    };
    QLayout *opcoes(const QList<Opcao> &todas);
    bool aoTeclar(QKeyEvent *tecla) override; ///< Esc closes: there is no button for the way back

private:
    std::optional<Pessoa> m_pessoa;
};

/// The clerk chooses the book, then the record: escolhePessoa<frmQualPesquisaPais>("AUSMAE", this)
template <class Escolha>
std::optional<Pessoa> escolhePessoa(const QString &quem, QWidget *dono)
{
    return nova<Escolha>(quem)->escolhe(dono);
}
