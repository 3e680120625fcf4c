#pragma once

/// The state's fee table: what the steps of the settings ladder do to it, each inside the ladder's transaction on its database.
///
/// Only some of the state's prices are known (dados/atos_precos.tsv). A step writes those, keeps the prices that the office has,
/// deletes nothing and adds what is missing, so that it may run twice.
namespace Eventual {
void AtualizaVersao105();       ///< prices of 2013
void AtualizaVersao106();       ///< the tables of 2011 and 2012
void AtualizaVersao108();       ///< prices of 2014, the tables of 2013
void AtualizaVersao111();       ///< prices of 2015, the tables of 2014
void AtualizaTabelaAtos2016();  ///< step 120
void CorrigeValorAto2016();     ///< step 121
void RecarregaTabelaAtos2016(); ///< step 123
void AtualizaTabelaAtos2017();  ///< step 129
void CorrigeTabelaAtos2017();   ///< step 130

void copiaTabelasAtos(int ano); ///< the live tables as they stand, frozen for a year; a copy that has rows already stays
void avancaContadorDeAtos();    ///< the next act that the clerk adds comes after the highest
void prolongaValidade();        ///< acts and groups that were valid at the end of 2016 have no end: no later table followed
void carregaTabelaAtos();       ///< the newest table, into a new office
} // namespace Eventual
