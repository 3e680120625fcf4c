#pragma once
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

/// A pick list: the entries of one table. Enter writes the chosen one into the registration window that asked for it.
class clsLista : public clsJanela {
public:
    CONTROLES(ctlTexto, Text1) ///< what the entries begin with, accents or not; plain lists have none
    CONTROLES(ctlLista, ListBox1)
    CONTROLES(QPushButton, cmdInclui, cmdExclui, cmdRetorna)

    struct Destino {
        QString janela, tag; ///< who asks, and for which field
        QStringList campos;  ///< the controls that take the values of the entry
    };
    struct Assunto {
        Banco banco;
        QString tabela;
        QStringList colunas;              ///< shown with a dash between them; the list is sorted by them
        QString pede, jaExiste, exclusao; ///< question for a new entry, refusal of a second one, title of the last question
        QList<Destino> destinos;
    };
    const Assunto assunto;
    bool escolheu = false; ///< and a window took the choice

protected:
    clsLista(const char *nome, const QString &legenda, const Assunto &assunto);
    void monta();
    void monta(const char *pesquisa, const char *dica, QPushButton *importa); ///< with a search box

    void AlimentaCombo(); ///< reads the table again
    /// Replaces the whole table by a text file of this workstation. A line without an entry gives no values.
    void Importa(const QString &arquivo, const QString &colunas, QVariantList (*le)(const QString &linha));
    virtual void Inclui();
    virtual void Exclui();
    virtual QVariantMap novaLinha(const QString &nome) const { return {{assunto.colunas[0], nome}}; }
    virtual QStringList valores(const clsRegistros::Linha &linha) const; ///< in the order of a target's controls

    clsBaseRc base;

private:
    void aoAtivar() override;
    bool aoTeclar(QKeyEvent *tecla) override;
    void Filtra();
    void Escolhe();

    clsRegistros m_linhas;
    QList<std::pair<QString, QString>> m_entradas; ///< as shown, and as Text1 finds them
    QList<int> m_mostradas;
};

/// For F2 in a field: opens a pick list on what is typed there. After a choice the next field has the focus.
void escolheNaLista(const char *lista, QWidget *campo, const QString &tag = {});
