#pragma once
class QLabel;
class QStatusBar;

/// The panels of the status bar, from left to right.
enum class Painel {
    Usuario,
    Micro,
    F2, ///< shown while the field has a picker
    Versao,
    Endereco, ///< of the workstation or, while printing, the printer
    Livre,
    MaiusculoDesligado,
    Caps
};

QStatusBar *StatusBar(); ///< of the main window
QLabel *painel(Painel qual);
