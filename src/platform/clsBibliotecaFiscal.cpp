#include "clsBibliotecaFiscal.h"
#include "Ajustes.h"

clsBibliotecaFiscal::clsBibliotecaFiscal() : m_biblioteca(Ajustes::le("Fiscal/Biblioteca")) { m_biblioteca.load(); }

clsBibliotecaFiscal::Estado clsBibliotecaFiscal::estado()
{
    qint16 ack = 0, st1 = 0, st2 = 0;
    using Funcao = qint16(CHAMADA_FISCAL *)(qint16 *, qint16 *, qint16 *);
    if (const auto f = reinterpret_cast<Funcao>(funcao("RetornoImpressora"))) f(&ack, &st1, &st2);
    return {ack, st1, st2};
}
