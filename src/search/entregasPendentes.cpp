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

// Book E: transcriptions

static CamposPessoa genitorTN(const PorNome &c, const QString &quem)
{
    const bool pai = quem == "Pai";
    return {.nome = c("txt" + quem),
            .natural = c("txtNatural" + quem),
            .ufNatural = c("txtUfNat" + quem),
            .nacionalidade = c("txtNacional" + quem),
            .peloPais = PeloPais::BrasileiroOuPais,
            .profissao = c("txtNoProfiss" + quem),
            .endereco = c("txtEnder" + quem),
            .cidade = c("txtCidadeRes" + quem),
            .uf = c("txtUfCidadeRes" + quem),
            .pai = CamposPessoa{.nome = c(pai ? "txtPaidoPai" : "txtpaidamae")},
            .mae = CamposPessoa{.nome = c(pai ? "txtmaedopai" : "txtmaedamae")},
            .outros = {c("txtNumCPF" + quem)}};
}

static CamposPessoa registradoTN(const PorNome &c)
{
    return {.nome = c("txtNoPessoa"),
            .sexo = c("cmbSexo"),
            .nascimento = c("mskDtNascimento"),
            .hora = c("dtpHoNascimento"),
            .local = c("txtHospital"),
            .idade = c("txtIdadePessoa"),
            .natural = c("txtMunicipio"),
            .ufNatural = c("txtEstadoPessoa"),
            .distrito = c("txtDistrito"),
            .nacionalidade = c("txtNacionalidade"),
            .peloPais = PeloPais::Brasileiro,
            .declarante = c("txtDeclarante"),
            .testemunhas = c("txtCompareceu"),
            .pai = genitorTN(c, "Pai"),
            .mae = genitorTN(c, "Mae"),
            .outros = {c("cmbEstCivilPessoa"), c("txtNaturalPessoa"), c("txtProfissPessoa"), c("txtCidadeResPessoa"),
                       c("txtEstadoResPessoa"), c("txtNumCPF")}};
}

static CamposPessoa noivoTC(const PorNome &c, const QString &quem)
{
    return {.nome = c("txtNo" + quem),
            .copiaDoNome = c("txtNomeAdotado" + quem),
            .nascimento = c("txtDtNas" + quem),
            .local = c("txtLocalNasc" + quem),
            .natural = c("txtNatural" + quem),
            .ufNatural = c("txtUfNatural" + quem),
            .nacionalidade = c("txtNacionalidade" + quem),
            .peloPais = PeloPais::BrasileiroOuVazio,
            .profissao = c("txtProfiss" + quem),
            .enderecoComBairro = c("txtEnder" + quem),
            .cidade = c("txtCidadeRes" + quem),
            .uf = c("txtEstadoRes" + quem),
            .assentoCasamento = {.termo = c("txtTermo" + quem + "2"),
                                 .livro = c("txtLivro" + quem + "2"),
                                 .folha = c("txtFolha" + quem + "2"),
                                 .data = c("mskDtRegis" + quem + "2"),
                                 .cartorio = {.forma = FormaCartorio::LivroE,
                                              .codigo = c("txtCdCart" + quem + "2"),
                                              .nome = c("txtCart" + quem),
                                              .endereco = c("txtEndCart" + quem),
                                              .cidade = c("txtCidadeCart" + quem),
                                              .uf = c("txtUfCart" + quem),
                                              .caixaPostal = c("txtCaixaPostal" + quem)}},
            .pai = CamposPessoa{.nome = c("txtPai" + quem)},
            .mae = CamposPessoa{.nome = c("txtMae" + quem)},
            .outros = {c("txtPaisRes" + quem), c(quem == "Noivo" ? "txtNumCPF1" : "txtNumCPF2")}};
}

static CamposPessoa genitorTO(const PorNome &c, const QString &quem)
{
    return {.nome = c("txt" + quem),
            .nacionalidade = c("txtNacional" + quem),
            .peloPais = PeloPais::BrasileiroOuPais,
            .profissao = c("txtNoProfiss" + quem),
            .endereco = c("txtEnder" + quem),
            .cidade = c("txtCidadeRes" + quem),
            .uf = c("txtUfCidadeRes" + quem)};
}

static CamposPessoa falecidoTO(const PorNome &c)
{
    return {.nome = c("txtNoPessoa"),
            .sexo = c("cmbSexo"),
            .nascimento = c("txtDtNascimento"),
            .idade = c("txtIdadePessoa"),
            .tipoIdade = c("cmbTipoIdade"),
            .anos = "Ano(s)",
            .natural = c("txtNoCidade"),
            .ufNatural = c("txtNoEstado"),
            .profissao = c("txtProfissPessoa"),
            .endereco = c("txtEnderPessoa"),
            .cidade = c("txtCidadeResPessoa"),
            .uf = c("txtEstadoResPessoa"),
            .pai = genitorTO(c, "Pai"),
            .mae = genitorTO(c, "Mae"),
            .conjuge = CamposPessoa{.nome = c("txtNoConjuge")},
            .outros = {c("cmbEstCivilPessoa")}};
}

static CamposPessoa optante(const PorNome &c)
{
    return {.nome = c("txtNoOptante"),
            .pai = CamposPessoa{.nome = c("txtPaiOptante")},
            .mae = CamposPessoa{.nome = c("txtMaeOptante")},
            .conjuge = CamposPessoa{.nome = c("txtNoConjuge")}};
}

QList<EntregaPendente> entregasPendentes()
{
    return {

        {"AVBNO", "frmAverbacoes", [](const PorNome &c) { return nascimentoDoNoivo(c, "Noivo"); }},
        {"AVBNA", "frmAverbacoes", [](const PorNome &c) { return nascimentoDoNoivo(c, "Noiva"); }},
        {"AVBNAS", "frmAverbacoes", averbado},

        {"TCHO", "frmLivroE_TranscricaoCasamento", [](const PorNome &c) { return noivoTC(c, "Noivo"); }},
        {"TCMU", "frmLivroE_TranscricaoCasamento", [](const PorNome &c) { return noivoTC(c, "Noiva"); }},
        {"TN", "frmLivroE_Transcricao_Nascimento", registradoTN},
        {"TNPAI", "frmLivroE_Transcricao_Nascimento", [](const PorNome &c) { return genitorTN(c, "Pai"); }},
        {"TNMAE", "frmLivroE_Transcricao_Nascimento", [](const PorNome &c) { return genitorTN(c, "Mae"); }},
        {"TONAS", "frmLivroE_TranscricaoObito", falecidoTO, "txtDtFalecimento"},
        {"TOPAI", "frmLivroE_TranscricaoObito", [](const PorNome &c) { return genitorTO(c, "Pai"); }},
        {"TOMAE", "frmLivroE_TranscricaoObito", [](const PorNome &c) { return genitorTO(c, "Mae"); }},
        {"TONNAS", "frmLivroE_TranscricaoOpcoesNacionalidade", optante},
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
