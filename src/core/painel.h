#pragma once
class QLabel;
class QStatusBar;

/// The main window's status bar. Its panels: 1 user, 2 workstation, 3 "F2" (the field has a picker), 4 version, 5 address or,
/// while printing, the printer, 7 "Maiúsculo Desligado", 8 CAPS.
QStatusBar *StatusBar();
QLabel *painel(int n); ///< from 1
