#pragma once
#include "core/windows/clsJanelaModos.h"
#include "platform/clsBaseRc.h"
#include <QTabWidget>
#include <QToolButton>

/// A record window with a toolbar: all rows on one page, the fields of one row on the other.
///
/// A combo whose items carry codes stores the code; a row that has none of them shows the first item.
class clsCadastro : public clsJanelaModos {
public:
    CONTROLES(QTabWidget, paginas)
    CONTROLES(QWidget, fmegrid, fmecadastro)
    CONTROLES(QToolButton, cmdAutoNumeracao) ///< beside a numeric key: the highest code plus 1

protected:
    struct Campo {
        QString coluna;
        QWidget *controle;
        QString rotulo;
        int largura;        ///< in the grid, in twips
        QString falta = {}; ///< refuses an empty field; a number is empty at 0
    };

    clsCadastro(const char *nome, const QString &legenda, Banco banco, const QString &tabela);
    void monta(ctlGrade *grade, const QList<Campo> &campos);       ///< the first field is the key
    void lista(const QString &tabela, const QList<Campo> &campos); ///< another table with some of the same controls
    void pesquisaPor(std::function<QString()> codigo); ///< "pesquisar" shows the row of this code, or all; F5 shows all again
    QLabel *rotulo(const QWidget *campo) const;
    void AlimentaGrid(const QString &codigo = {}); ///< and back to browsing
    void mostraGrade();                            ///< on its first row
    virtual void aoGravar() {}                     ///< what else stands in the same transaction, by modo()
    virtual void mostraGravado();                  ///< in the grid, where a new row stands last until it is read again
    void aoCarregar() override;

    clsBaseRc base;

private:
    void muda(Modo modo);
    void Inclui();
    void Altera();
    void Exclui();
    void Confirma();
    bool valida();
    QVariantMap naTela() const; ///< by the columns, for the database
    bool grava();
    bool apaga();

    const Banco m_banco;
    QString m_tabela;
    ctlGrade *m_grade = nullptr;
    QList<Campo> m_campos;
    QVariantMap m_antes; ///< naTela() when the alteration began
    std::function<QString()> m_pesquisa;
};
