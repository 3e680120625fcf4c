#pragma once
#include <exception>
#include <functional>

/// An action is what one key or click sets off: the outermost procedure and all that it calls. The first failure of the databases
/// interrupts it. From then on its statements do not run and its messages stay unsaid, and it ends where it would ask, show a
/// window or print. Outside a procedure there is no action, and each failure is told by itself.
namespace acao {
/// Ends the procedure that it leaves, without a report: the clerk has been told.
struct Interrompida : std::exception {};

void interrompe(); ///< after the clerk has read why
bool interrompida();
void exigeViva();      ///< throws in an interrupted action
void exige(bool lido); ///< a read that failed, and was told, ends the action here: nobody takes it for "no row"

void notaGravacao();
bool gravouAlgo(); ///< then a later failure must not say that nothing was stored

void seInterrompida(std::function<void()> desfaz); ///< runs at the end of this action, if that was interrupted

void entra(); ///< the procedure stack counts its procedures with these two
void sai();

/// While a modal window waits, each thing that the clerk does there is an action of its own.
struct Pausa {
    Pausa();
    ~Pausa();
    Pausa(const Pausa &) = delete;
};
} // namespace acao
