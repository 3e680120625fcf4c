#include "search/entregasPendentes.h"
#include "platform/porNome.h"

using PorNome = EntregaPendente::PorNome;

// Annotations

static CamposPessoa nascimentoDoNoivo(const PorNome &c, const QString &quem)
{
    return {.assento = {.id = c("txtIdNa" + quem),
                        .termo = c("txtTermoNa" + quem),
                        .livro = c("txtLivroNa" + quem),
                        .folha = c("txtFolhaNa" + quem)}};
}

static CamposPessoa averbado(const PorNome &c)
{
    return {.nome = c("txtNoPessoaNa"),
            .artigo = c("txtSexoOA"),
            .assento = {.id = c("txtIdNa"), .termo = c("txtTermoNa"), .livro = c("txtLivroNa"), .folha = c("txtFolhaNa")}};
}

QList<EntregaPendente> entregasPendentes()
{
    return {
        {"AVBNO", "frmAverbacoes", [](const PorNome &c) { return nascimentoDoNoivo(c, "Noivo"); }},
        {"AVBNA", "frmAverbacoes", [](const PorNome &c) { return nascimentoDoNoivo(c, "Noiva"); }},
        {"AVBNAS", "frmAverbacoes", averbado},
    };
}

void entregaPendente(const QString &codigo, const Pessoa &pessoa)
{
    QList<EntregaPendente> entregas = entregasPendentes();
    entregas.removeIf([&](const EntregaPendente &e) { return e.codigo != codigo; });
    if (entregas.isEmpty() || !carregada(entregas.first().janela)) return;
    for (const EntregaPendente &e : entregas) {
        const auto destino = janela(e.janela);
        if (!destino) continue;
        const ctlMascara *data = e.dataDoEvento.isEmpty() ? nullptr : controlePorNome<ctlMascara>(*destino, e.dataDoEvento);
        preenchePessoa(e.campos([&](const QString &nome) { return controlePorNome(*destino, nome); }), pessoa, data);
    }
}
