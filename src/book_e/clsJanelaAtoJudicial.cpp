#include "book_e/clsJanelaAtoJudicial.h"
#include "book_e/frmQualPesquisaLivroE.h"
#include "core/edicao.h"

void clsJanelaAtoJudicial::ligaPessoas(const QString &daPessoa, const QString &dosPais, ctlTexto *nacionalidade)
{
    ligaCidade(txtNaturalPessoa, txtEstadoPessoa);
    ligaCidade(txtCidadeResPessoa, txtEstadoResPessoa);
    ligaProfissao(txtProfissPessoa);
    ligaCpf(txtNumCPF);
    txtIdadePessoa->largura(4);
    txtBairroPessoa->largura(20);
    txtNumeroAutos->largura(28);
    txtNomeJuiz->maiusculas();
    txtNomePromotor->maiusculas();

    pai.liga(this, dosPais + "PAI", pai.pessoa());
    mae.liga(this, dosPais + "MAE", mae.pessoa());
    perguntaEnderecoDaMae(this, pai, mae);

    const CamposPessoa campos{.nome = txtNoPessoa,
                              .sexo = cmbSexo,
                              .nascimento = mskDtNascimento,
                              .idade = txtIdadePessoa,
                              .natural = txtNaturalPessoa,
                              .ufNatural = txtEstadoPessoa,
                              .nacionalidade = nacionalidade,
                              .peloPais = PeloPais::Brasileiro,
                              .profissao = txtProfissPessoa,
                              .endereco = txtEnderPessoa,
                              .bairro = txtBairroPessoa,
                              .cidade = txtCidadeResPessoa,
                              .uf = txtEstadoResPessoa,
                              .pai = pai.pessoa(),
                              .mae = mae.pessoa(),
                              .outros = {cmbEstCivilPessoa, txtNumCPF}};
    ligaPesquisa(this, cmdPesquisaPessoa, txtNoPessoa, "Pesquisa dados da Pessoa", [=, this] {
        if (const auto achada = escolhePessoa<frmQualPesquisaLivroE>(daPessoa, this)) poePessoa(campos, *achada);
    });
}

void clsJanelaAtoJudicial::poePessoa(const CamposPessoa &campos, const Pessoa &achada) { preenchePessoa(campos, achada); }

QLayout *clsJanelaAtoJudicial::telaPessoa(const QString &rotulo, ctlTexto *nacionalidade) const
{
    QList<Item> origem{acima("Natural de(F2)", txtNaturalPessoa), acima("Estado", txtEstadoPessoa)};
    if (nacionalidade) {
        nacionalidade->largura(16);
        origem << acima("Nacionalidade", nacionalidade);
    }
    origem << estica(acima("Profissão(F2)", txtProfissPessoa)) << acima("CPF: ", txtNumCPF);
    return coluna(
        {linha({estica(acima(rotulo, linha({estica(txtNoPessoa), cmdPesquisaPessoa}))), acima("Dt.Nascimento", mskDtNascimento),
                acima("Sexo", cmbSexo), acima("Idade", txtIdadePessoa), acima("Estado Civil", cmbEstCivilPessoa)}),
         linha(origem),
         linha({estica(acima("Endereço ", txtEnderPessoa)), acima("Bairro", txtBairroPessoa),
                acima("Cidade(F2)", txtCidadeResPessoa), acima("UF", txtEstadoResPessoa)})});
}

QLayout *clsJanelaAtoJudicial::telaMandado(const QString &autos) const
{
    return coluna(
        {linha({estica(acima("Nome do Juiz:", txtNomeJuiz)), acima("Data:", mskDataMandado), acima(autos, txtNumeroAutos)}),
         acima("Nome do Promotor:", txtNomePromotor)});
}

BlocoCartorio clsJanelaAtoJudicial::notas(ctlTexto *caixaPostal) const
{
    return {txtTermoNotas,          txtLivroNotas,      txtFolhaNotas,    mskDtRegNotas,
            txtCodCartorioNotas,    cmdCartorioNotas,   txtNomeCartNotas, txtEnderCartorioNotas,
            txtCidadeCartorioNotas, txtUFCartorioNotas, caixaPostal};
}

CamposLivroE clsJanelaAtoJudicial::camposComuns(Forma idade) const
{
    CamposLivroE campos{
        .colunas = comoTexto({{tipo().nome, txtNoPessoa},
                              {"SEXO", cmbSexo},
                              {"ESTADOCIVIL", cmbEstCivilPessoa},
                              {"NATURALIDADE", txtNaturalPessoa},
                              {"ESTADO", txtEstadoPessoa},
                              {"PROFISSAO", txtProfissPessoa},
                              {"ENDERECO", txtEnderPessoa},
                              {"BAIRRO", txtBairroPessoa},
                              {"CIDADE", txtCidadeResPessoa},
                              {"UF", txtEstadoResPessoa},
                              {"MAND_NOMEJUIZ", txtNomeJuiz},
                              {"MAND_NOMEPROMOTOR", txtNomePromotor},
                              {"NU_PROCESSO", txtNumeroAutos},
                              {"NO_OBS", txtObs}}),
        .codigos = {{"cd_nat_pes", "NATURALIDADE", "ESTADO"}, {"cd_mun_pes", "CIDADE", "UF"}, {"cd_profiss_pes", "PROFISSAO"}},
        .propostas = {{txtEstadoPessoa, Edicao::uf}, {txtEstadoResPessoa, Edicao::uf}},
        .quadros = {tabDados}};
    campos.colunas << Ligacoes{{"DATANASCIMENTO", mskDtNascimento, Forma::Data},
                               {"IDADE", txtIdadePessoa, idade},
                               {"NU_CPF", txtNumCPF, Forma::Cpf},
                               {"MAND_DATA", mskDataMandado, Forma::Data}};
    for (const BlocoGenitor &genitor : {pai, mae}) {
        campos.colunas << genitor.colunas();
        campos.codigos << genitor.codigos();
        campos.propostas << genitor.propostas();
    }
    return campos;
}

QList<SaidaDeData> clsJanelaAtoJudicial::datasComuns(const QString &notasInvalida) const
{
    return {saidaDeNascimento(mskDtNascimento, txtIdadePessoa),
            {mskDtRegNotas, notasInvalida, "Data do Registro maior que atual!"},
            {mskDataMandado, "Data do Mandado Judicial inválida!"}};
}
