#include "book_e/frmLivroE_Transcricao_Nascimento.h"
#include "core/edicao.h"
#include "core/records/clsEscolha.h"
#include "core/sessao.h"
#include "models/documento.h"

frmLivroE_Transcricao_Nascimento::frmLivroE_Transcricao_Nascimento()
    : clsJanelaTranscricaoPessoa(TipoLivroE::TranscricaoNascimento)
{
    ligaControles();
    montaTela();
    descreveTranscricao({.modelo = ModeloDe::TranscricaoNascimento,
                         .recibo = TipoRegistro::TranscricaoNascimento,
                         .perguntaInclusao = "Confirma a Inclusão?",
                         .perguntaAlteracao = "Confirma Alteração?",
                         .cobranca = "Transcrição de: ",
                         .cobrados = {"NOINTER"},
                         .confereAntesDePerguntar = true,
                         .cancelaAposExcluir = true,
                         .incluiTermoSemZeros = true},
                        campos(), regras());
}

void frmLivroE_Transcricao_Nascimento::ligaControles()
{
    std::tie(pai.cpf, pai.natural, pai.ufNatural) = std::tuple(txtNumCPFPai, txtNaturalPai, txtUfNatPai);
    std::tie(mae.cpf, mae.natural, mae.ufNatural) = std::tuple(txtNumCPFMae, txtNaturalMae, txtUfNatMae);
    ligaPais("TN");
    ligaPesquisa(this, cmdPesquisaPessoa, txtNoPessoa, "Pesquisa dados da Pessoa", [this] {
        if (const auto achada = pesquisaPessoa(Banco::NA, "TN", this)) preenchePessoa(registrado(), *achada);
    });
    BlocoSexo{
        cmbSexo,
        cmbEstCivilPessoa,
        {"Ignorado", "casado", "desquitado", "divorciado", "viúvo", "solteiro", "separado judicialmente", " ", "ignorado", " "},
        {"Ignorado", "casada", "desquitada", "divorciada", "viúva", "solteira", "separada judicialmente", "  ", "ignorado", " "},
        {"Ignorado", " "},
        txtNacionalidade}
        .liga(this);
    ligaCidade(txtMunicipio, txtEstadoPessoa);
    ligaCpf(txtNumCPF);
    dtpHoNascimento->setMascara("AA:AA");
    mskDtNascimento->aceitaIgnorada();
    mskDtRegNotas->aceitaIgnorada();
    for (ctlTexto *caixa :
         {txtDeclarante, txtNaturalPessoa, txtEstadoResPessoa, txtPaidoPai, txtmaedopai, txtpaidamae, txtmaedamae, txtFolhaNotas})
        caixa->maiusculas();
}

void frmLivroE_Transcricao_Nascimento::montaTela()
{
    limita({txtEstadoResPessoa}, 2);
    for (ctlTexto *caixa : {txtNacionalidade, txtDistrito, txtNaturalPessoa, txtProfissPessoa}) caixa->largura(20);
    quadro(
        FraDadosTN,
        coluna(
            {linha({estica(acima("NOME:", linha({estica(txtNoPessoa), cmdPesquisaPessoa}))),
                    acima("Dt.Nascimento", mskDtNascimento), acima("às", dtpHoNascimento), acima("Sexo", cmbSexo),
                    acima("Idade", txtIdadePessoa), acima("Nacionalidade", txtNacionalidade)}),
             linha({estica(acima("Local  Nascimento", txtHospital)), acima("Municipio (F2)", txtMunicipio),
                    acima("Estado", txtEstadoPessoa), acima("Distrito", txtDistrito), acima("Natural de  ", txtNaturalPessoa)}),
             linha({acima("Profissão", txtProfissPessoa), acima("Estado Civil", cmbEstCivilPessoa), acima("CPF: ", txtNumCPF),
                    estica(acima("Cidade", txtCidadeResPessoa)), acima("UF", txtEstadoResPessoa)}),
             linha({estica(acima("Compareceu", txtCompareceu)), estica(acima("DECLARANTE", txtDeclarante))})}));
    abas(tabDados, {{"&1-Filiação", coluna({pai.tela(), mae.tela()})},
                    {"&2-Avós", ficha({{"Avô Paterno", estica(txtPaidoPai)},
                                       {"Avó Paterna", estica(txtmaedopai)},
                                       {"Avô Materno", estica(txtpaidamae)},
                                       {"Avó Materna", estica(txtmaedamae)}})},
                    {"&3-Mandado Judicial", telaMandado()},
                    {"&4-Comunicado", comunicado.tela()},
                    {"&5-Observações", coluna({txtob})}});
    lblLado->setText("LADO");
    montaAto(coluna({FraDadosTN, estica(tabDados)}), {cmdIntegra}, {coluna({lblLado, lblFrenteVerso})});
}

CamposPessoa frmLivroE_Transcricao_Nascimento::genitor(const BlocoGenitor &bloco) const
{
    const bool paterno = bloco.quem == BlocoGenitor::Pai;
    CamposPessoa campos = clsJanelaTranscricaoPessoa::genitor(bloco);
    campos.pai = CamposPessoa{.nome = paterno ? txtPaidoPai : txtpaidamae};
    campos.mae = CamposPessoa{.nome = paterno ? txtmaedopai : txtmaedamae};
    return campos;
}

CamposPessoa frmLivroE_Transcricao_Nascimento::registrado() const
{
    return {.nome = txtNoPessoa,
            .sexo = cmbSexo,
            .nascimento = mskDtNascimento,
            .hora = dtpHoNascimento,
            .local = txtHospital,
            .idade = txtIdadePessoa,
            .natural = txtMunicipio,
            .ufNatural = txtEstadoPessoa,
            .distrito = txtDistrito,
            .nacionalidade = txtNacionalidade,
            .peloPais = PeloPais::Brasileiro,
            .declarante = txtDeclarante,
            .testemunhas = txtCompareceu,
            .pai = genitor(pai),
            .mae = genitor(mae),
            .outros = {cmbEstCivilPessoa, txtNaturalPessoa, txtProfissPessoa, txtCidadeResPessoa, txtEstadoResPessoa, txtNumCPF}};
}

CamposLivroE frmLivroE_Transcricao_Nascimento::campos() const
{
    CamposLivroE c = camposComuns();
    c.colunas << comoTexto({{"NOINTER", txtNoPessoa},
                            {"HORANASCIMENTO", dtpHoNascimento},
                            {"SEXO", cmbSexo},
                            {"NACIONALIDADE", txtNacionalidade},
                            {"ESTADOCIVIL", cmbEstCivilPessoa},
                            {"HOSPITAL", txtHospital},
                            {"ENDERECO", txtMunicipio},
                            {"ESTADO", txtEstadoPessoa},
                            {"BAIRRO", txtDistrito},
                            {"NATURALIDADE", txtNaturalPessoa},
                            {"PROFISSAO", txtProfissPessoa},
                            {"CIDADE", txtCidadeResPessoa},
                            {"UF", txtEstadoResPessoa},
                            {"COMPARECEU", txtCompareceu},
                            {"DECLARANTE", txtDeclarante},
                            {"NATURAL_PAI", txtNaturalPai},
                            {"UF_NAT_PAI", txtUfNatPai},
                            {"NATURAL_MAE", txtNaturalMae},
                            {"UF_NAT_MAE", txtUfNatMae},
                            {"PAIDOPAI", txtPaidoPai},
                            {"MAEDOPAI", txtmaedopai},
                            {"PAIDAMAE", txtpaidamae},
                            {"MAEDAMAE", txtmaedamae},
                            {"MAND_NOMEJUIZ", txtNomeJuiz},
                            {"MAND_NOMEPROMOTOR", txtNomePromotor},
                            {"NU_PROCESSO", txtNumeroAutos},
                            {"TRADUTOR", txtTradutor},
                            {"CONSULADO", txtDadosConsulado},
                            {"OBS", txtob}})
              << Ligacoes{{"DATANASCIMENTO", mskDtNascimento, Forma::Data},
                          {"IDADE", txtIdadePessoa, Forma::Numero},
                          {"NU_CPF", txtNumCPF, Forma::Cpf},
                          {"MAND_DATA", mskDataMandado, Forma::Data}}
              << comunicado.colunas({"TERMOCOMUNICA", "LIVROCOMUNICA", "FOLHACOMUNICA", "DATACOMUNICANASCIMENTO",
                                     "CARTORIOCOMUNICA", "NOMECARTORIOCOMUNICA", "ENDERECOCARTORIOCOMUNICA",
                                     "CIDADECARTORIOCOMUNICA", "UFCARTORIOCOMUNICA"});
    c.codigos.append({{"cd_mun_pes", "ENDERECO", "ESTADO"},
                      {"cd_nat_pai", "NATURAL_PAI", "UF_NAT_PAI"},
                      {"cd_nat_mae", "NATURAL_MAE", "UF_NAT_MAE"}});
    c.propostas.append({{txtCidadeResPessoa, Config.NoCidade.trimmed()}, {txtEstadoPessoa, Edicao::uf}});
    c.lugares << LugarProposto{txtMunicipio, txtEstadoPessoa};
    c.quadros << FraDadosTN;
    return c;
}

RegrasLivroE frmLivroE_Transcricao_Nascimento::regras() const
{
    return {.conferencias = {emBranco(txtNoPessoa, " O campo Nome está em Branco. Favor Informar!"), naoEData(mskDtNascimento),
                             emBranco(mskDtNascimento, " O campo Data de Nascimento está em Branco. Favor Informar!"),
                             horaInvalida(dtpHoNascimento, " Hora do Nascimento inválida!"),
                             emBranco(cmbSexo, " O campo Sexo está em Branco. Favor Informar!"), naoEData(mskDataMandado),
                             naoEData(mskDtRegNotas)},
            .datas = datasComuns() << saidaDeNascimento(mskDtNascimento, txtIdadePessoa),
            .saltos = {{txtDeclarante, txtPai},
                       {txtUfCidadeResMae, txtPaidoPai},
                       {txtmaedamae, txtNomeJuiz},
                       {txtDadosConsulado, txtTermoNotas},
                       {txtob, txtPai}}};
}

QVariantMap frmLivroE_Transcricao_Nascimento::linhaDaTela() const
{
    QVariantMap linha = clsJanelaTranscricaoPessoa::linhaDaTela();
    linha["HORANASCIMENTO"] = horaGravada(dtpHoNascimento);
    return linha;
}
