#include "clsBibliotecaFiscal.h"
#include "Ajustes.h"

clsBibliotecaFiscal::clsBibliotecaFiscal() : m_biblioteca(Ajustes::le("Fiscal/Biblioteca")) { m_biblioteca.load(); }

clsBibliotecaFiscal::Estado clsBibliotecaFiscal::estado()
{
    Estado e; // the library writes 16 bits of each
    using Funcao = qint16(CHAMADA_FISCAL *)(int *, int *, int *);
    if (const auto f = reinterpret_cast<Funcao>(funcao("RetornoImpressora"))) f(&e.ack, &e.st1, &e.st2);
    return e;
}
