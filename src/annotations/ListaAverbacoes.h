#pragma once
#include "annotations/averbacao.h"
#include "platform/clsJanela.h"

/// A record's annotations: listed in lstTipoAvb, where the marked ones are printed. txtTextoAvb shows the current one's text. In
/// a registration window it may be corrected there and is stored with the record, and F3 corrects title, date and archive place.
class ListaAverbacoes {
public:
    using Destino = Averbacao::Destino;
    /// For a window where they are only read and ticked.
    ListaAverbacoes(clsJanela *janela, Destino destino, ctlLista *lstTipoAvb, ctlTextoLongo *txtTextoAvb);
    /// `registro` gives the window's key, 0 while it is not stored. `averbado` takes over what a new annotation did to that
    /// record.
    ListaAverbacoes(clsJanela *janela, Destino destino, ctlLista *lstTipoAvb, ctlTextoLongo *txtTextoAvb,
                    QPushButton *cmdCriaNovaAVB, std::function<qint64()> registro,
                    std::function<void(const AverbacaoGravada &)> averbado);

    void mostra(qint64 id);        ///< those of the record; 0: none
    void permiteAlterar(bool sim); ///< else she reads and ticks them, and neither text nor title changes
    bool corrigidas() const;       ///< a text differs from the stored one
    void grava() const;            ///< the corrected texts; inside the caller's transaction on FI
    void gravadas();               ///< once they are stored: later stores leave these texts to other workstations
    /// Texts as the clerk sees them, for a paper. What a colleague has done meanwhile is listed first: a new note marked as on
    /// opening, a corrected one with its new text, none that was deleted.
    QStringList marcadas();
    QStringList nomesMarcadas() const; ///< titles of what marcadas() gave, without date and archive place

    struct Impressas {
        QStringList textos, nomes;
    };
    /// For a record that is printed without its window: those that the window would have marked on opening.
    static Impressas marcadasAoAbrir(Destino destino, qint64 id);

private:
    void atualiza();                                           ///< what colleagues have noted, corrected or deleted since
    void acrescenta(const clsRegistros &todas, bool marcadas); ///< those that are not listed yet
    QString texto(int i) const;
    void mostraTexto(); ///< the current one's
    void altera();
    void cria(); ///< marks all for the next certificate, but no adoption that she has taken out
    QSet<qint64> adocoesDesmarcadas() const;

    ctlLista *lstTipoAvb;
    ctlTextoLongo *txtTextoAvb;
    bool alteravel = false;
    const Destino destino;
    std::function<qint64()> registro;
    qint64 listado = 0; ///< the record's key
    std::function<void(const AverbacaoGravada &)> averbado;
    QMap<qint64, QString> corrigidos; ///< texts by the annotations' identifiers
};
