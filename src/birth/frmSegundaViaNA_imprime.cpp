#include "birth/frmSegundaViaNA.h"
#include "birth/papers/termoNascimento.h"
#include "birth/papers/valoresNascimento.h"
#include "core/sessao.h"

Valores frmSegundaViaNA::valoresImpressos()
{
    return valoresNascimento({id(), paraPapel(valores(tabelas)), gemeos()}, selos.numerosParaPapel(), averbacoes.marcadas());
}

void frmSegundaViaNA::ImprimeCertidaoSegundaVia()
{
    rotina([&] {
        if (!podeImprimir(Acesso.NaImpriCertidao, Banco::NA, id()) || !selos.ValidaSelo()) return;
        const Valores v = valoresImpressos();
        if (!datasImprimiveis(v)) return;
        const LeiauteNascimento *leiaute = leiauteNascimento();
        segundaViaNascimento(v, leiaute ? *leiaute : LeiauteNascimento(), Impressora.somenteTexto()).imprime();
    });
}
