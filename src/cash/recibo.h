#pragma once
#include <QStringList>

class QWidget;
struct Pedido;

enum class FormaRecibo { Bobina, Previa }; ///< the 40 columns of the receipt printer, or the wider preview
QStringList linhasDoRecibo(const Pedido &pedido, FormaRecibo forma);

namespace modCaixa {
/// Shows the receipt of the ticket's order and, when the clerk confirms, sends it where ConfigRecibo.ini says.
void ImprimeReciboTicket(qint64 ticket, QWidget *dono);
void ImprimeCupomFiscal(qint64 ticket); ///< on the fiscal printer; a refused step ends it with its message
} // namespace modCaixa
