#pragma once
#include "core/records/registro.h"
#include "platform/clsJanela.h"

/// Finds a record by its place and takes it out of force, or deletes it, in one transaction with its seals and the audit row. It
/// acts on the grid's record as the database holds it then, and not while a workstation has it open.
class clsCancelamento : public clsJanela {
public:
    CONTROLES(ctlTexto, txtCdRegistro, txtNuLivro, txtNuFolha)
    CONTROLES(QGroupBox, fraRegistro)
    CONTROLES(ctlGrade, GridRegistros)
    CONTROLES(QPushButton, cmdLocalizar, cmdExcluir, cmdOmitir, cmdCancela, cmdRetornar)

protected:
    struct Assunto {
        const LivroRegistro &livro;
        const char *marca;                               ///< the column whose number names the record's mark
        const char *cancelado, *excluido, *omitido = ""; ///< the audit rows' texts
        const char *fimDoMotivo = "";                    ///< behind the reason that its seals get
    };
    clsCancelamento(const char *nome, const QString &legenda, const Assunto &assunto);
    /// `antes` are further boxes to search by, `abaixo` stands under the grid. "Omitir" stays hidden unless the window shows it.
    void monta(const QList<std::pair<QString, ctlTexto *>> &antes = {}, const QList<Item> &abaixo = {});

    /// The rows for the grid, each with its key as ID. No result: too little is typed.
    virtual clsRegistros procura() = 0;
    /// `sql` ends in WHERE or AND, and gets the typed place as its last condition.
    clsRegistros peloLugar(const QString &sql) const;
    virtual void Cancela();
    /// Deletes the record's rows in all of the book's tables, and writes the audit row. Inside the transaction.
    virtual bool exclui(qint64 id, const QString &movimento);

    /// Asks what else the record's withdrawal undoes, and gives what writes it in the transaction, if anything does.
    virtual std::function<void()> tambemDesfaz() { return {}; }

    void localiza();
    bool emVigor() const; ///< false: the clerk has been told
    qint64 id() const { return m_ato[assunto.livro.chave].toLongLong(); }

private:
    void libera(bool sim); ///< the buttons that need a record
    void comMarca(const std::function<void()> &acao);
    void Exclui();
    void Omite();
    qint64 termo() const { return m_ato[assunto.livro.termo].toLongLong(); }
    Condicao selosEmUso() const;
    bool confirmaSelos() const;
    void cancelaSelos(const char *fez) const; ///< "cancelou": what the clerk did to their record
    bool mudaSituacao(SituacaoRegistro situacao, const QString &movimento) const;
    void audita(const QString &movimento) const;
    void baixa(const QString &feito, const std::function<bool()> &grava); ///< "cancelado": what the record is afterwards

    const Assunto assunto;
    QVariantMap m_ato; ///< the record's row, read when a button is pressed
};
