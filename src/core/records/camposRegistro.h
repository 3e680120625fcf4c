#pragma once
#include "core/records/ligacao.h"
#include "core/records/registro.h"
#include "platform/clsJanela.h"

// Fields that the registration windows of several books have, and what they do.

/// The registration number and its two check digits follow from place and date: they are only shown.
void ligaMatricula(clsJanela *janela, ctlTexto *numero, ctlTexto *digito1, ctlTexto *digito2);

/// Term, book and page lose the points that clerks type. A book gets the `letras` of its series; "": it stays as typed.
void ligaLugar(clsJanela *janela, ctlTexto *termo, ctlTexto *livro, ctlTexto *folha, std::function<QString()> letras);

void avisoDeCancelado(QLabel *aviso); ///< hidden until a record that is out of force is loaded

enum class TipoDeclaracao { NascidoVivo, Obito }; ///< as SISTEMA_DNV_DO keeps it
/// The ways in which a record may hold a declaration's number: as it is typed, without marks, as the form prints it.
QStringList grafiasDaDeclaracao(const QString &numero);
/// While a declaration's number is typed, the lost ones that hold it pop up below.
void ligaExtraviadas(clsJanela *janela, ctlTexto *numero, ctlLista *lista, TipoDeclaracao tipo);

void botaoDeBusca(QPushButton *botao, const char *dica); ///< the small one beside a field

/// Dates and hours that old records keep as texts like "1/3/2020" and "8:30" become what their masks take.
void ajustaAMascara(QVariant &data);
void ajustaHoraAMascara(QVariant &hora);

/// Whether a field differs from `antes`, its window's tables right after loading.
bool campoMudou(const Tabelas &tabelas, const TabelasRegistro &antes, const QWidget *campo);

/// Tab and Enter lead from the last field of a page to the first one of the next; the page `porEscolha` is only opened by the
/// clerk. For a window's focusNextPrevChild(); false: Qt moves the focus as usual.
bool avancaPelasAbas(const QTabWidget *abas, int porEscolha, bool adiante);
