#pragma once
#include "models/mescla.h"
#include "platform/clsBaseRc.h"

/// What a model is filled with.
enum class ModeloDe {
    Nascimento,
    Casamento,
    Obito,
    TermoDeLivro, ///< a book's opening or closing term
    Ausencia,
    Interdicao,
    Emancipacao,
    TranscricaoNascimento,
    TranscricaoCasamento,
    TranscricaoObito,
    RegistroSentenca,
    TranscricaoEstadoCivil,
    OpcaoNacionalidade,
    SemRegistro, ///< the models beside the folders, such as a book's label
};

/// One kind of record that models print.
struct TipoModelo {
    /// Where the record's rows go; without a place, among those of book E.
    struct Fonte {
        RegistroModelo FontesModelo::*fonte;
        QStringList tabelas;
    };
    /// A registry office of the record: its name in models, and the column with its code.
    struct Cartorio {
        QString nome, codigo;
    };

    ModeloDe de;
    QString pasta; ///< under that of all models
    Banco banco = Banco::RC;
    QString chave = {};                 ///< of all its tables
    QStringList lugar = {}, nomes = {}; ///< columns: term, book and page; the person or the couple
    QList<Fonte> fontes = {};           ///< its own table first, the only one that must have a row; then the parents'
    QList<Cartorio> cartorios = {};
    QString apelidos = {}; ///< SQL that gives columns a second name, which models may use; it begins with a comma
};
const TipoModelo &tipoModelo(ModeloDe de);

/// Puts the record into the sources and returns it; not open: there is none.
RegistroModelo carregaRegistro(const TipoModelo &tipo, qint64 id, FontesModelo &fontes);
/// The models filled in, as one document. Throws RecusaModelo, or ErroModelo, whose field then names the model, too.
/// `quebraPagina` puts a page break between two models, `quebraNoFim` one after the last.
QString mesclaModelos(const QStringList &caminhos, const FontesModelo &fontes, int posicaoNaFolha, bool quebraPagina,
                      bool quebraNoFim = false);
