#include "book_e/frmLivroE_TranscricaoOpcoesNacionalidade.h"
#include "book_e/frmQualPesquisaLivroE.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "models/documento.h"
#include "platform/Estacao.h"
#include <QTabBar>

frmLivroE_TranscricaoOpcoesNacionalidade::frmLivroE_TranscricaoOpcoesNacionalidade()
    : clsJanelaTranscricao(TipoLivroE::OpcaoNacionalidade)
{
    ligaControles();
    montaTela();
    descreveTranscricao({.modelo = ModeloDe::OpcaoNacionalidade,
                         .recibo = TipoRegistro::OpcaoNacionalidade,
                         .perguntaInclusao = "Confirma a Inclusão da Opção de Nacionalidade?",
                         .perguntaAlteracao = "Confirma a Alteração da Opção de Nacionalidade?",
                         .perguntaExclusao = "A exclusão deste registro implica na exclusão de todos os dados da Transcrição da "
                                             "Opção de Nacionalidade. Deseja confirmar a exclusão?",
                         .cobranca = "Transc. Opção Nasc. de: ",
                         .cobrados = {"no_optante", "no_conjuge"},
                         .imprimeSempre = true,
                         .saiSemPerguntar = true},
                        campos(), regras());
}

void frmLivroE_TranscricaoOpcoesNacionalidade::ligaControles()
{
    limita({txtNoOptante, txtNoConjuge, txtPaiOptante, txtMaeOptante, txtLocalCa, txtNoDeclarante, txtEnderecoResDec}, 100);
    limita({txtCidadeCa, txtCidadeResDec, txtProfissaoDec, txtNacionalidadeDec, txtNaturalidadeDec}, 50);
    limita({txtRGDec, txtCPFDec}, 20);
    limita({txtLivroCertidaoCa}, 10);
    limita({txtFolhaCertidaoCa}, 5);
    limita({txtUfCa, txtUfResDec, txtUfNatDec}, 2);
    limita({txtLetraCertidaoCa, txtVersoCertidaoCa}, 1);
    limitaDigitos(txtTermoCertidaoCa, 10);
    limitaDigitos(txtSubDistrito, 5);
    limitaDigitos(txtIdadeDec, 3);
    for (ctlTexto *caixa : {txtNoConjuge, txtPaiOptante, txtMaeOptante, txtLetraCertidaoCa, txtVersoCertidaoCa, txtUfCa,
                            txtNoDeclarante, txtUfResDec, txtRGDec, txtCPFDec, txtUfNatDec})
        caixa->maiusculas();
    for (ctlData *data : {mskDtCa, mskDtNascDec}) data->aceitaIgnorada();

    cmbSexoDec->acrescenta({" ", "Masculino", "Feminino"});
    BlocoSexo sexo = sexoDosAtos(cmbSexoDec, cmbEstCivilDec);
    sexo.nacionalidade = txtNacionalidadeDec;
    sexo.liga(this);

    ligaPesquisa(this, cmdPesquisaPessoa, txtNoOptante, "Pesquisa dados da Pessoa", [this] {
        const CamposPessoa optante{.nome = txtNoOptante,
                                   .pai = CamposPessoa{.nome = txtPaiOptante},
                                   .mae = CamposPessoa{.nome = txtMaeOptante},
                                   .conjuge = CamposPessoa{.nome = txtNoConjuge}};
        if (const auto achado = escolhePessoa<frmQualPesquisaLivroE>("TON", this)) preenchePessoa(optante, *achado);
    });
    regraDeSaida(mskDtRegistro, [this] {
        if (mskDtRegistro->vazio()) mskDtRegistro->setData(Estacao::hoje());
        return mskDtRegistro->AjustaAno();
    });
}

void frmLivroE_TranscricaoOpcoesNacionalidade::montaTela()
{
    QLayout *optante =
        coluna({linha({estica(acima("OPTANTE", linha({estica(txtNoOptante), cmdPesquisaPessoa}))),
                       estica(acima("Nome do Cônjuge", txtNoConjuge))}),
                linha({estica(acima("Nome do Pai", txtPaiOptante)), estica(acima("Nome da Mãe", txtMaeOptante))})});
    QLayout *certidao = coluna({linha({acima("Subdistrito", txtSubDistrito), acima("Livro", txtLivroCertidaoCa),
                                       acima("Letra", txtLetraCertidaoCa), acima("Folha", txtFolhaCertidaoCa),
                                       acima("Verso", txtVersoCertidaoCa), acima("Termo", txtTermoCertidaoCa), mola()}),
                                linha({estica(acima("Local", txtLocalCa)), acima("Data do Casamento", mskDtCa),
                                       acima("Cidade", txtCidadeCa), acima("UF", txtUfCa)}),
                                estica(acima("Obs.", txtObsCertidaoCa))});
    QLayout *declarante =
        coluna({linha({estica(acima("Declarante", txtNoDeclarante)), acima("Sexo", cmbSexoDec)}),
                linha({estica(acima("Endereço", txtEnderecoResDec)), acima("Cidade", txtCidadeResDec), acima("UF", txtUfResDec)}),
                linha({acima("R.G.", txtRGDec), acima("C.P.F.", txtCPFDec), acima("Data Nasc.", mskDtNascDec),
                       acima("Idade", txtIdadeDec), acima("Estado Civil", cmbEstCivilDec), mola()}),
                linha({estica(acima("Profissão", txtProfissaoDec)), acima("Nacionalidade", txtNacionalidadeDec),
                       acima("Naturalidade", txtNaturalidadeDec), acima("UF", txtUfNatDec)}),
                estica(acima("Certidão", txtCertidaoDec))});
    abas(tabDados, {{"&1-Dados do Optante", coluna({quadro("Informações do Optante", optante),
                                                    estica(quadro("Dados da Certidão de Casamento", certidao))})},
                    {"&2-Dados do Declarante", coluna({quadro("Informações do Declarante", declarante)})},
                    {"&3-Dados Adicionais", coluna({})}});
    montaAto(tabDados, {cmdIntegra});
    selosNaPrimeira(tabDados);
}

CamposLivroE frmLivroE_TranscricaoOpcoesNacionalidade::campos() const
{
    return {.colunas = comoTexto({{"no_optante", txtNoOptante},
                                  {"no_conjuge", txtNoConjuge},
                                  {"no_pai_optante", txtPaiOptante},
                                  {"no_mae_optante", txtMaeOptante},
                                  {"nu_livro_ca", txtLivroCertidaoCa},
                                  {"nu_letra_ca", txtLetraCertidaoCa},
                                  {"nu_folha_ca", txtFolhaCertidaoCa},
                                  {"nu_verso_ca", txtVersoCertidaoCa},
                                  {"nu_registro_ca", txtTermoCertidaoCa},
                                  {"local_ca", txtLocalCa},
                                  {"cidade_ca", txtCidadeCa},
                                  {"uf_ca", txtUfCa},
                                  {"no_obs_ca", txtObsCertidaoCa},
                                  {"no_declarante", txtNoDeclarante},
                                  {"sexo_dec", cmbSexoDec},
                                  {"endereco_dec", txtEnderecoResDec},
                                  {"cidade_dec", txtCidadeResDec},
                                  {"uf_dec", txtUfResDec},
                                  {"rg_dec", txtRGDec},
                                  {"cpf_dec", txtCPFDec},
                                  {"est_civil_dec", cmbEstCivilDec},
                                  {"profissao_dec", txtProfissaoDec},
                                  {"nacionalidade_dec", txtNacionalidadeDec},
                                  {"naturalidade_dec", txtNaturalidadeDec},
                                  {"uf_nat_dec", txtUfNatDec},
                                  {"certidao_dec", txtCertidaoDec}})
                       << Ligacoes{{"nu_subdistrito", txtSubDistrito, Forma::Numero},
                                   {"dt_casamento", mskDtCa, Forma::Data},
                                   {"dt_nasc_dec", mskDtNascDec, Forma::Data},
                                   {"idade_dec", txtIdadeDec, Forma::Numero}},
            .quadros = {tabDados}};
}

RegrasLivroE frmLivroE_TranscricaoOpcoesNacionalidade::regras() const
{
    QWidget *guias = tabDados->tabBar();
    const QList<QWidget *> primeiros{txtNoOptante, txtNoDeclarante, guias}; // of each page
    return {.conferencias = {emBranco(txtNoOptante, " O campo Nome do Optante está em Branco. Favor Informar!"),
                             emBranco(txtNoDeclarante, " O campo Nome do Declarante está em Branco. Favor Informar!"),
                             emBranco(cmbSexoDec, " O campo Sexo do Declarante está em Branco. Favor Informar!"),
                             emBranco(mskDtNascDec, " O campo Data do Nascimento está em Branco. Favor Informar!"),
                             emBranco(txtIdadeDec, " O campo Idade do Declarante está em Branco. Favor Informar!")},
            .datas = {{mskDtCa, "Data do Casamento inválida!", "Data do Casamento maior que atual!"},
                      {mskDtNascDec, "Data do nascimento inválida!", "Data de Nascimento maior que atual!", nullptr,
                       [this](QDate dia) { contaIdade(dia); }}},
            .saltos = {{mskDtRegistro, nullptr, [=, this] { return primeiros.value(tabDados->currentIndex()); }},
                       {txtObsCertidaoCa, guias},
                       {txtCertidaoDec, guias},
                       {guias, txtCdRegistro}}};
}

void frmLivroE_TranscricaoOpcoesNacionalidade::contaIdade(QDate nascimento) const
{
    if (!nascimento.isValid() || comoGravado(mskDtNascDec)) return; // the age at the time of the act
    const QDate hoje = Estacao::hoje();
    if (nascimento > hoje)
        txtIdadeDec->clear();
    else if (nascimento.year() != hoje.year())
        txtIdadeDec->setText(QString::number(Functions::CalculaIdade(nascimento, hoje)));
}

/// The term is always stored as a number, and shown with its six digits.
QVariantMap frmLivroE_TranscricaoOpcoesNacionalidade::linhaDaTela() const
{
    QVariantMap linha = clsJanelaTranscricao::linhaDaTela();
    linha["nu_registro"] = QString::number(Functions::Valor(txtCdRegistro->texto()));
    return linha;
}

void frmLivroE_TranscricaoOpcoesNacionalidade::mostraLinha(const QVariantMap &linha)
{
    QVariantMap mostrada = linha;
    if (!linha["nu_registro"].isNull())
        mostrada["nu_registro"] = clsRotinas::StrZero(linha["nu_registro"].toString().trimmed(), 6);
    for (const char *numero : {"nu_subdistrito", "idade_dec"}) mostrada[numero] = linha[numero].toInt();
    clsJanelaTranscricao::mostraLinha(mostrada);
}
