#pragma once
#include "platform/clsBaseRc.h"

/// A seal is known by number and year: the numbers return every year.
struct Selo {
    QString numero, ano; ///< "ABC00001", "19"
    qint64 lote = 0;
    QString codigo() const;          ///< on paper: "012345.ABC1907.00001"
    QString codigoExportado() const; ///< in the court's file: "ABC190700001"
};

Selo selo(const clsRegistros::Linha &linha); ///< a row of SE_SELOS

// The numbers of these three are stored, and are the places in their lists.
enum SituacaoSelo { seloLivre, seloUsado, seloCancelado, seloEstornado };
enum SituacaoLote { loteAtivo, loteBloqueado, loteCompleto };
enum class TipoSelo { Nenhum, Padrao, Isento, Arquivamento, Digital, Reconhecimento, Autenticacao };
inline const QStringList nomesDosTiposDeSelo{
    "", "Padrão", "Isento", "Arquivamento", "Selo Digital", "Reconhecimento", "Autenticação"};

/// What the use of a seal writes into SE_SELOS. Stamping, reuse, reversal and swap run over this list.
struct ColunaSelo {
    const char *nome;
    QVariant vazio; ///< after a reversal
    bool troca;     ///< goes along when two seals are swapped
};
const QList<ColunaSelo> &colunasDoSelo();

/// Writes the use of one seal; columns that `valores` leaves out are emptied. Inside a transaction on FI. False: the seal is not
/// in one of the states `de`, and the caller has to leave the transaction without grava(). A reversal is a use without values.
bool estampaSelo(const Selo &selo, const QVariantMap &valores, const QList<SituacaoSelo> &de = {seloLivre},
                 SituacaoSelo para = seloUsado);

/// The next free seals over all open lots of a type, oldest lot first; fewer than asked when the lots hold no more. Inside a
/// transaction on FI: lots that are found empty are closed.
QList<Selo> proximosSelos(TipoSelo tipo, int quantidade);
QString faltaSelo(TipoSelo tipo, int quantidade); ///< what to tell the clerk when the open lots do not hold as many; else ""

QString termoDoSelo(const QString &termo); ///< as seals carry it: "000012"
QString taxasDoSelo(const Selo &selo);     ///< the fee line of what was charged, zeros for a free act

/// The code and the fee line that a certificate prints: those of the term's first seal among the marked ones, or, when none is
/// marked, among all.
QString SeloDigitalDoTermo(const QString &termo, const QString &livro, const QString &folha, const QList<Selo> &marcados);
QString EmolumentosSeloDigital(const QString &termo, const QString &livro, const QString &folha, const QList<Selo> &marcados);
