// Stands for the fiscal printer's library: each call becomes a line of the file that BEMAFI32_LOG names.
// The call whose line begins with the word in BEMAFI32_RECUSA is refused.
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <initializer_list>

static short anota(std::initializer_list<const char *> textos)
{
    FILE *log = std::fopen(std::getenv("BEMAFI32_LOG"), "a");
    for (const char *texto : textos) std::fprintf(log, "%s|", texto);
    std::fputc('\n', log);
    const char *recusada = std::getenv("BEMAFI32_RECUSA");
    if (recusada && !std::strcmp(recusada, *textos.begin())) return short(-2 - std::fclose(log));
    return short(1 - std::fclose(log));
}

using Texto = const char *;
extern "C" {
short Bematech_FI_AbreCupomMFD(Texto a, Texto b, Texto c) { return anota({"Abre", a, b, c}); }
short Bematech_FI_VendeItemDepartamento(Texto a, Texto b, Texto c, Texto d, Texto e, Texto f, Texto g, Texto h, Texto i)
{
    return anota({"Vende", a, b, c, d, e, f, g, h, i});
}
short Bematech_FI_IniciaFechamentoCupomMFD(Texto a, Texto b, Texto c, Texto d) { return anota({"Inicia", a, b, c, d}); }
short Bematech_FI_EfetuaFormaPagamentoMFD(Texto a, Texto b, Texto c, Texto d) { return anota({"Paga", a, b, c, d}); }
short Bematech_FI_FechaCupomResumido(Texto a, Texto b) { return anota({"Fecha", a, b}); }
short Bematech_FI_RetornoImpressora(short *ack, short *st1, short *st2)
{
    *ack = 6;
    *st1 = 64;
    *st2 = 0;
    return 1;
}
}
