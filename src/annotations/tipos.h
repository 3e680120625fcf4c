#pragma once
#include <QList>
#include <QMap>
#include <QString>

/// A kind of annotation, as the office keeps it.
struct TipoAverbacao {
    int codigo = 0;
    QString nome, texto, auxiliar; ///< the second template is for a spouse's birth
};
QList<TipoAverbacao> tiposDeAverbacao(); ///< by their codes

enum { tipoComunicacaoDeCasamento = 14, tipoComunicacaoDeFalecimento = 15 };

/// What a type's code asks for and does. A type that the office added asks for nothing and fits any record.
struct RegraAverbacao {
    /// The details that the clerk is asked for.
    enum Detalhe {
        Processo = 1 << 0,
        JuizVara = 1 << 1,
        Cumprase = 1 << 2,
        CartRegistro = 1 << 3,
        CartEscritura = 1 << 4,
        Outorga = 1 << 5,
        Curador = 1 << 6,
        PeloGenitor = 1 << 7,
        DoGenitor = 1 << 8, ///< the same frame under another label
        NomeDoPai = 1 << 9,
        NovoNome = 1 << 10,
        Nacionalidade = 1 << 11,
        Modulo = 1 << 12,
        Pessoa = 1 << 13,
        Conjuge = 1 << 14,
        DataDoEvento = 1 << 15,
        VoltaNomes = 1 << 16,
    };
    /// Which of the chosen records it annotates. Where several may do, the marriage comes first and the death last.
    enum class Alvo { Casamento, Nascimento, CasamentoOuNascimento, PelaPessoa, PeloModulo, Qualquer };
    enum class Efeito { Nenhum, Filiacao, Cancela };

    int detalhes = Processo;
    Alvo alvo = Alvo::Qualquer;
    Efeito efeito = Efeito::Nenhum;
};
RegraAverbacao regraDoTipo(int codigo);

/// Each "<%name%>" becomes its value, which is not searched again. One without a value stays.
QString preencheAverbacao(const QString &modelo, const QMap<QString, QString> &valores);
