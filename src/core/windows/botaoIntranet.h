#pragma once
class QAction;

/// The drop box's button in the main window's toolbar, for the windows that connect. Without a main window nothing happens.
namespace BotaoIntranet {
/// Its list, from the top. The program's site and the drop box's follow.
enum Entrada { Gerar, Enviar, Receber, LerCasamento, LerObito, Entradas };

void adota(QAction *botao);                                  ///< the main window hands it over, with its list
void mostraConexao(bool conectado, int entradas = Entradas); ///< its text, and so many entries on or off
void mostraAvisosNoServidor(int casamentos, int obitos);
inline void icoIntranetOnline() { mostraConexao(true); }
} // namespace BotaoIntranet
