#pragma once
#include "fees_seals/selo.h"

// Corrections of stamped seals, each stored as a whole. False: nothing has changed, and the clerk has been told.

bool cancelaSelo(const Selo &selo, const QString &motivo); ///< the charge stays; the reason gets user, workstation and time
bool cancelaSelos(const QList<Selo> &selos, const QString &motivo); ///< free ones, too; they leave their launches, the cash stays
/// Takes back their launches and their share of the cash. Reversed seals may be reused; free ones go to the next charge.
bool estornaSelos(const QList<Selo> &selos, SituacaoSelo para = seloEstornado);
bool trocaSelos(const Selo &um, const Selo &outro,
                qint64 atoDeUm);            ///< each takes the other's use; the clerk may have corrected the first one's act
bool excluiSelos(const QList<Selo> &selos); ///< whatever they were used for; the launches stay
