#pragma once
#include "core/condicao.h"
#include "platform/clsJanela.h"

/// The options by which a window selects records, each with its two boxes "de" and "até": their layout, checks and condition.
/// The controls are the window's; the first option is chosen at the start.
class clsFaixa {
public:
    struct Opcao {
        QRadioButton *botao;
        QString legenda;
        QString coluna;
        QLineEdit *de;                         ///< a ctlData makes it a period; any other box counts by its leading number
        QLineEdit *ate = nullptr;              ///< none: one number
        std::optional<QString> invertida = {}; ///< in place of numerosInvertidos, for this option
    };
    /// What the clerk is told. A check without a text is not made.
    struct Recusas {
        QString numerosInvertidos, zero, datasErradas, datasInvertidas;
    };
    /// What becomes of the other options' boxes when one is chosen.
    enum class Outras { Ficam, Desligam, DesligamEEsvaziam };

    clsFaixa(clsJanela *janela, const QList<Opcao> &opcoes, const Recusas &recusas, Outras outras = Outras::Desligam);
    clsFaixa(const clsFaixa &) = delete;

    /// One row an option; `mais` are rows of the window's own, such as an option with a name. The caller puts it into a frame.
    QLayout *disposicao(const QList<std::pair<QRadioButton *, QWidget *>> &mais = {}) const;
    bool confere() const;      ///< false: the clerk has been told, and the focus is in the first box
    Condicao condicao() const; ///< of the chosen option, after confere()

private:
    const Opcao &escolhida() const;
    QString motivoDaRecusa() const;
    void escolhe(const Opcao &opcao) const;

    const QList<Opcao> m_opcoes;
    const Recusas m_recusas;
    const Outras m_outras;
};
