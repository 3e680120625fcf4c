#pragma once
#include <QDate>
#include <QStringList>
#include <QVariant>

/// Some offices keep a marriage's remark cut into these columns, each with a blank behind its piece; the others in no_obs.
inline const QStringList colunasDaObservacao{"no_observacao", "no_observacao_2", "no_observacao_3", "no_observacao_4",
                                             "no_observacao_5"};

/// The remark from where this office keeps it, or else from the other place. `guardado` gives a column as it is stored.
QString observacoesDoCasamento(const std::function<QString(const char *coluna)> &guardado);
void juntaObservacao(QVariantMap &ato); ///< a row of CASAMENTO gets it in no_obs

/// "Casamento celebrado em: 10/05/2019", which the program writes into the remark for a religious date; "" for none.
QString celebradoEm(QDate dia);
/// A remark in which that sentence, where it stands, tells the new date. Without one it goes.
QString comOutraCelebracao(const QString &observacao, QDate antes, QDate agora);

/// A second copy's witnesses go on in a second column, maybe in the middle of a word. A row of CA_TESTEMUNHAS gets them whole in
/// the first.
void juntaTestemunhas(QVariantMap &linha);
