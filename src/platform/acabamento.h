#pragma once
#include <QString>

class QPushButton;
class QWidget;

/// What every window gets just before it shows, without asking: the accent on its confirming button, letters that work, one
/// label column for its frames, and term, book and page in bold.
void daAcabamento(QWidget *janela);

/// Makes a control stand out: a button carries the accent, anything else is bold.
QWidget *destaca(QWidget *controle);
bool destacado(const QWidget *controle);

bool retorna(const QWidget *controle);              ///< a button that reads "Retorna", "Fechar", "Sair" or the like
QPushButton *botaoDeRetorno(const QWidget *janela); ///< the one that the clerk can press now, if any

/// Of buttons that share a letter the confirming one keeps it, then the way back; the others get a free letter of their caption.
/// The captions stay as they were written.
void acertaAtalhos(QWidget *janela);
QString legendaComAtalho(const QPushButton *botao); ///< with "&" before the letter that really presses it

int larguraDoTitulo(const QWidget *janela); ///< of a window whose frame shows its title whole
