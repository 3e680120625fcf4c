#include "birth/frmNascimento.h"
#include "reference/CamposPessoa.h"
#include "reference/frmQualPesquisaPais.h"

CamposPessoa frmNascimento::camposDaMae() const
{
    return {.nome = txtNoMae,
            .falecido = chkFaleMae,
            .estadoCivil = cmbEstCivilMae,
            .nascimento = mskDtNasciMae,
            .idade = txtNuIdadeMae,
            .natural = txtNoNaturalMae,
            .ufNatural = txtEstMae,
            .nacionalidade = txtNacMae,
            .peloPais = PeloPais::Brasileira,
            .profissao = txtNoProfissMae,
            .grau = cmbGrauMae,
            .endereco = txtEnderMae,
            .cidade = txtCidadeResMae,
            .uf = txtUFResMae,
            .cep = txtCep,
            .telefone = txtTelefoneMae,
            .casados = cmbPaisCasados,
            .certidaoCasamento = txtDocCasa,
            .pai = CamposPessoa{.nome = txtNoPaiMae, .falecido = chkFaPaiMae},
            .mae = CamposPessoa{.nome = txtNoMaeMae, .falecido = chkFaMaeMae},
            .outros = {txtIdenMae, cmbTipoDocMae, txtDistritoNatMae, txtDistritoEnderMae, txtUfDistritoEnderMae, txtSupostoPai,
                       txtCidadeUFCasPais}};
}

CamposPessoa frmNascimento::camposDoPai() const
{
    return {.nome = txtNoPai,
            .falecido = chkFalePai,
            .estadoCivil = cmbEstCivilPai,
            .nascimento = mskDtNasciPai,
            .idade = txtNuIdadePai,
            .natural = txtNoNaturalPai,
            .ufNatural = txtEstPai,
            .nacionalidade = txtNacPai,
            .peloPais = PeloPais::Brasileira,
            .profissao = txtNoProfissPai,
            .grau = cmbGrauPai,
            .endereco = txtEnderPai,
            .cidade = txtCidadeResPai,
            .uf = txtUFResPai,
            .pai = CamposPessoa{.nome = txtNoPaiPai, .falecido = chkFaPaiPai},
            .mae = CamposPessoa{.nome = txtNoMaePai, .falecido = chkFaMaePai},
            .outros = {txtIdenPai, cmbTipoDocPai, txtDistritoNatPai, txtDistritoEnderPai}};
}

void frmNascimento::pesquisaGenitor(const QString &quem, const CamposPessoa &campos)
{
    const auto genitor = escolhePessoa<frmQualPesquisaPais>(quem, this);
    if (genitor) preenchePessoa(campos, *genitor, mskDtNascimento);
    foca(campos.nome);
}

void frmNascimento::pesquisaPais(Banco livro)
{
    const auto filho = pesquisaPessoa(livro, "NA", this);
    if (!filho) return;
    preenchePessoa({.pai = camposDoPai(), .mae = camposDaMae()}, *filho, mskDtNascimento);
    if (!filho->anotacoes.isEmpty()) txtAnoAve->setText(txtAnoAve->texto().trimmed() + filho->anotacoes);
}

void frmNascimento::ligaPesquisas()
{
    for (QPushButton *pesquisa : {cmdPesquisaNaCaMae, cmdPesquisaNaCaPai, cmdPesquisaCasamentoPais})
        pesquisa->setFocusPolicy(Qt::ClickFocus); // Enter goes from field to field
    ao(cmdPesquisaNaCaMae, [this] { pesquisaGenitor("MÃE", camposDaMae()); });
    ao(cmdPesquisaNaCaPai, [this] { pesquisaGenitor("PAI", camposDoPai()); });
    aoF2(txtNoMae, [this] { cmdPesquisaNaCaMae->click(); });
    aoF2(txtNoPai, [this] { cmdPesquisaNaCaPai->click(); });

    ao(Command1, [this] {
        pesquisaPais(Banco::NA); // a sibling's parents become this child's
        focusNextChild();
    });
    aoF2(cmbGemeo, [this] { Command1->click(); });

    ao(cmdPesquisaCasamentoPais, [this] {
        pesquisaPais(Banco::CA);
        foca(txtNoMae);
    });
    aoF2(cmbPaisCasados, [this] { cmdPesquisaCasamentoPais->click(); }); // the one field of its line that is always open
}
