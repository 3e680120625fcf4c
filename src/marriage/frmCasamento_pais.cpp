#include "core/records/codigos.h"
#include "core/records/copias.h"
#include "marriage/frmCasamento.h"
#include "reference/CamposPessoa.h"
#include "reference/frmCidade.h"
#include "reference/frmProfissao.h"

static SituacaoGenitor situacaoEm(const ctlCombo *lista) { return SituacaoGenitor(lista->indice()); }

/// The answer that Enter gives. A yes copies the father's box over the mother's: Enter must not drop what was typed there.
static Padrao paraCopiar(const ctlTexto *doPai, const ctlTexto *daMae)
{
    const QString dela = daMae->texto().trimmed();
    return dela.isEmpty() || dela == doPai->texto().trimmed() ? Padrao::Sim : Padrao::Nao;
}

void frmCasamento::ligaPais(Contraente &c)
{
    ligaGenitor(c, c.pai);
    ligaGenitor(c, c.mae);
    aoChegar(c.mae.natural, [&] {
        if (situacaoEm(c.pai.situacao) == SituacaoGenitor::Falecido || vazio(c.pai.natural) || !mudou(c.pai.natural)) return;
        if (!c.ele && !m_perguntaNaturalidade) return;
        if (!pergunta("A naturalidade da mãe é a mesma do Pai?", paraCopiar(c.pai.natural, c.mae.natural))) return;
        copiaEAcompanha({{c.pai.natural, c.mae.natural}, {c.pai.ufNatural, c.mae.ufNatural}});
    });
    aoChegar(c.mae.endereco, [&] {
        const SituacaoGenitor situacao = situacaoEm(c.pai.situacao);
        const bool oferece = c.ele ? !vazio(c.pai.endereco) : situacao != SituacaoGenitor::Nenhuma;
        if (!oferece || situacao == SituacaoGenitor::Falecido || !mudou(c.pai.endereco)) return;
        if (!pergunta("O endereço da mãe é o mesmo do Pai?", paraCopiar(c.pai.endereco, c.mae.endereco))) return;
        copiaEAcompanha({{c.pai.endereco, c.mae.endereco}, {c.pai.cidade, c.mae.cidade}, {c.pai.uf, c.mae.uf}});
    });
    if (c.ele) return;
    aoDeixar(c.mae.situacao, [this] {
        if (pergunta("Abre tela Dados Adicionais?")) voltaFoco(cmdEscrituraPacto);
    });
}

void frmCasamento::ligaGenitor(const Contraente &c, const Genitor &g)
{
    listaNoF2<frmProfissao>({g.profissao}, frmProfissao::Outra::ComoNaLista);
    aoF2(g.natural, [&] {
        if (g.natural == txtNaturalMaeNoiva) m_perguntaNaturalidade = false;
        escolheNaLista<frmCidade>({g.natural, g.ufNatural});
    });
    const auto completa = [&] { g.nascimento->setData(g.nascimento->data()); }; // a short year; half a date is none
    const auto errada = [&]() -> QString {
        const bool inteira = !g.nascimento->texto().contains('_');
        return inteira && g.nascimento->errada() ? "Data de Nascimento inválida!!!" : "";
    };
    confere(g.nascimento, errada, "", completa);
    aoMudar(g.situacao, [&] {
        habilitaPelaSituacao(c, g);
        if (!isVisible() || m_pelasSetas) return;
        if (situacaoEm(g.situacao) > SituacaoGenitor::Vivo)
            foca(g.tempo);
        else if (g.situacao != cmbSituacaoPaiNoivo)
            foca(g.nacionalidade);
    });
}

void frmCasamento::habilitaPelaSituacao(const Contraente &c, const Genitor &g)
{
    const SituacaoGenitor situacao = situacaoEm(g.situacao);
    if (g.situacao == cmbSituacaoPaiNoivo && situacao <= SituacaoGenitor::NaoInformada) return;
    const bool vivo = situacao <= SituacaoGenitor::Vivo;
    habilita({g.estadoCivil, g.idade, g.nacionalidade, g.endereco, g.cidade, g.uf}, vivo);
    if (!c.ele) g.profissao->setEnabled(vivo);
    g.tempo->setEnabled(!vivo);
    habilita({g.onde, g.ondeUf}, situacao == SituacaoGenitor::Falecido);
    if (!vivo) g.lblTempo->setText(situacao == SituacaoGenitor::Falecido ? "Dt.Falecimento?" : "Quanto tempo?");
}

CamposPessoa frmCasamento::camposDe(const Genitor &g)
{
    return {.nome = g.nome,
            .situacao = g.situacao,
            .estadoCivil = g.estadoCivil,
            .nascimento = g.nascimento,
            .idade = g.idade,
            .natural = g.natural,
            .ufNatural = g.ufNatural,
            .nacionalidade = g.nacionalidade,
            .profissao = g.profissao,
            .endereco = g.endereco,
            .cidade = g.cidade,
            .uf = g.uf,
            .outros = {g.tempo, g.onde, g.ondeUf}};
}
