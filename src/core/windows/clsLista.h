#pragma once
#include "core/windows/teclaF2.h"
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"
#include <QProgressBar>

/// A pick list: the entries of one table. Enter chooses one and closes the list.
class clsLista : public clsJanela {
public:
    CONTROLES(ctlTexto, Text1) ///< what the entries begin with, accents or not; plain lists have none
    CONTROLES(ctlLista, ListBox1)
    CONTROLES(QPushButton, cmdInclui, cmdExclui, cmdRetorna)
    CONTROLES(QProgressBar, ProgressBar1) ///< shown during an import

    bool escolhePara(const QList<QWidget *> &campos); ///< see escolheNaLista()

protected:
    enum class Ordem { Alfabetica, DeInclusao };
    struct Assunto {
        Banco banco;
        QString tabela;
        QStringList colunas;              ///< shown with a dash between them; the list is sorted by them
        QString pede, jaExiste, exclusao; ///< question for a new entry, refusal of a second one, title of the last question
        Ordem ordem = Ordem::Alfabetica;
    };
    clsLista(const char *nome, const QString &legenda, const Assunto &assunto);
    void monta();
    void monta(const char *pesquisa, const char *dica, QPushButton *importa); ///< with a search box

    bool aoTeclar(QKeyEvent *tecla) override;
    void AlimentaCombo(); ///< reads the table again
    /// Replaces the whole table by a text file of this workstation. A line without an entry gives no values.
    void Importa(const QString &arquivo, const QString &colunas, QVariantList (*le)(const QString &linha));
    virtual void Inclui();
    virtual void Exclui();
    virtual void preparaCampo(QWidget *) {} ///< the first field, before it takes the choice
    virtual QVariantMap novaLinha(const QString &nome) const { return {{assunto.colunas[0], nome}}; }
    virtual QStringList valores(const clsRegistros::Linha &linha) const; ///< in the order of the fields that ask

    const Assunto assunto;
    clsBaseRc base{assunto.banco};

private:
    void aoAtivar() override;
    bool substituiTabela(const QString &colunas, const QList<QVariantList> &linhas);
    void Filtra();
    int maisProxima(const QString &digitado) const;
    void Escolhe();

    clsRegistros m_linhas;
    QList<std::pair<QString, QString>> m_entradas; ///< as shown, and as Text1 finds them
    QList<int> m_mostradas;
    bool m_pedida = false; ///< by a field; opened from the menu, the list is only kept up
    QStringList m_escolha;
    QString m_aoLado; ///< what the second of the fields that ask holds: a town's state
};

/// Opens a pick list on what is typed in the first field, and writes the values of the chosen entry into the fields, as many as
/// there are. When the first field had the focus, it moves on. False: the clerk chose nothing, and the fields stay.
template <class Lista, class... Opcoes>
bool escolheNaLista(const QList<QWidget *> &campos, Opcoes... opcoes)
{
    return nova<Lista>(opcoes...)->escolhePara(campos);
}

/// The same on F2 in the first field: listaNoF2<frmCidade>({txtNoCidade, txtNoEstado})
template <class Lista, class... Opcoes>
void listaNoF2(const QList<QWidget *> &campos, Opcoes... opcoes)
{
    aoF2(campos.first(), [=] { escolheNaLista<Lista>(campos, opcoes...); });
}
