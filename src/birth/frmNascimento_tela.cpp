#include "birth/frmNascimento.h"
#include "core/records/camposRegistro.h"

void frmNascimento::montaRegistro()
{
    lblLado->setText("LADO");
    for (QWidget *campo : std::initializer_list<QWidget *>{txtCdRegistro, txtNuLivro, txtNuFolha, mskDtRegistro})
        campo->setEnabled(false); // the counters and the calendar give them to a new term
    for (QWidget *lado : std::initializer_list<QWidget *>{lblLado, lblFrenteVerso, cmbFrenteVerso}) lado->hide();
    lblGemeos->setText("Gêmeos:");
    lblNuGemeos->setText("0/0");
    quadro(fraDadosRegistro, linha({"TERMO", txtCdRegistro, "LIVRO", txtNuLivro, "FOLHA", txtNuFolha, lblLado, lblFrenteVerso,
                                    cmbFrenteVerso, "Dt.Registro", mskDtRegistro, "Número de Matrícula:", txtNumeroMatricula,
                                    txtDigito1, txtDigito2, mola(), lblGemeos, lblNuGemeos}));
}

void frmNascimento::montaRegistrando()
{
    mede({txtDN}, 14, 30);
    chkDNVInexistente->setText("Inexistente?");
    txtNumCPF->setMascara("###.###.###-##");
    mede({txtNoPessoa}, 60, 250);
    mede({txtNoLocal, txtNoCidade}, 26, 100);
    mede({txtNoEstado}, 3, 2);
    mede({txtNoDistrito}, 12, 150);
    mede({txtPeso, txtNuOrdFili}, 6, 10);
    txtNuOrdFili->setText("1");
    lblCor->setText("Cor");
    lblPeso->setText("Peso");
    lblPeso->setBuddy(txtPeso);
    lblNuOrdFili->setText("Ordem de Filiação");
    botaoDeBusca(Command1, "Pesquisa Nascimento de Irmão");
    Command1->setFocusPolicy(Qt::ClickFocus); // Enter goes from field to field
    lstSelo->linhas(3);
    lstSelo->setFixedWidth(110);
    quadro(fraRegistrando, ficha({{"D.N.V.", linha({txtDN, chkDNVInexistente})},
                                  {"CPF: ", estica(txtNumCPF)},
                                  {"Registro Tardio?", cmbParto},
                                  {lblNuOrdFili, txtNuOrdFili},
                                  {"Nome", estica(txtNoPessoa), 2},
                                  {"Sexo", estica(linha({cmbSexo, mola()}))},
                                  {lblCor, cmbCor},
                                  {"Data de Nascimento", linha({mskDtNascimento, "às", dtpHoNascimento})},
                                  {"Tipo", estica(cmbTipoLocal)},
                                  {"Local (F2)", estica(txtNoLocal), 2},
                                  {"Gêmeos", linha({cmbGemeo, cmdGemeos, Command1})},
                                  {"Munic.(F2)", estica(txtNoCidade)},
                                  {"UF", estica(linha({txtNoEstado, "Distrito", estica(txtNoDistrito), lblPeso, txtPeso})), 2}},
                                 4));
}

QLayout *frmNascimento::montaPais()
{
    mede({txtNoMae, txtNoPai}, 44, 250);
    mede({txtNuIdadeMae, txtNuIdadePai}, 4, 3);
    mede({txtNoNaturalMae, txtNoNaturalPai, txtCidadeResMae, txtCidadeResPai}, 18, 50);
    mede({txtNoProfissMae, txtNoProfissPai, txtNacMae, txtNacPai}, 18, 50);
    mede({txtEstMae, txtEstPai, txtUFResMae, txtUFResPai, txtUfDistritoEnderMae}, 3, 2);
    mede({txtTelefoneMae, txtCep}, 18, 100);
    mede({txtDistritoNatMae, txtDistritoNatPai, txtDistritoEnderMae, txtDistritoEnderPai}, 18, 150);
    mede({txtEnderMae, txtEnderPai}, 40, 200);
    mede({txtIdenMae, txtIdenPai}, 18, 100);
    mede({txtSupostoPai, txtDocCasa, txtCidadeUFCasPais}, 24, 100);
    for (ctlTexto *nacionalidade : {txtNacMae, txtNacPai}) nacionalidade->setText("Brasileira");
    txtDistritoEnderMae->setText(" ");
    chkFaleMae->setText("Falecida");
    chkFalePai->setText("Falecido");
    botaoDeBusca(cmdPesquisaNaCaMae, "Pesquisa dados do Casamento ou Nascimento da Mãe");
    botaoDeBusca(cmdPesquisaNaCaPai, "Pesquisa dados do Casamento ou Nascimento do Pai");
    botaoDeBusca(cmdPesquisaCasamentoPais, "Pesquisa dados do Casamento dos Pais");
    txtCidadeUFCasPais->setToolTip("Informe aqui a cidade onde os pais da criança casaram");

    // The same block twice; the mother's has telephone and postal code besides.
    Frame3->setTitle("Dados da Mãe");
    quadro(Frame3,
           ficha({{"Mãe", estica(linha({estica(txtNoMae), chkFaleMae, cmdPesquisaNaCaMae}))},
                  {"Data de Nascimento",
                   estica(linha({mskDtNasciMae, "Idade", txtNuIdadeMae, "Profissão (F2)", estica(txtNoProfissMae)}))},
                  {"Nacionalidade", estica(linha({estica(txtNacMae), "Telefone", txtTelefoneMae}))},
                  {"Natural de (F2)", estica(linha({estica(txtNoNaturalMae), "UF", txtEstMae, "CEP", txtCep}))},
                  {"Distrito Naturalidade", estica(txtDistritoNatMae)},
                  {"Endereço", estica(txtEnderMae)},
                  {"Cidade(F2)", estica(linha({estica(txtCidadeResMae), "UF", txtUFResMae, "Distrito", txtDistritoEnderMae}))}}));
    fraPais->setTitle("Dados do Pai");
    quadro(fraPais,
           ficha({{"Pai", estica(linha({estica(txtNoPai), chkFalePai, cmdPesquisaNaCaPai}))},
                  {"Data de Nascimento",
                   estica(linha({mskDtNasciPai, "Idade", txtNuIdadePai, "Profissão (F2)", estica(txtNoProfissPai)}))},
                  {"Nacionalidade", estica(txtNacPai)},
                  {"Natural de (F2)", estica(linha({estica(txtNoNaturalPai), "UF", txtEstPai}))},
                  {"Distrito Naturalidade", estica(txtDistritoNatPai)},
                  {"Endereço", estica(txtEnderPai)},
                  {"Cidade(F2)", estica(linha({estica(txtCidadeResPai), "UF", txtUFResPai, "Distrito", txtDistritoEnderPai}))}}));
    const auto documentos = linha(
        {estica(ficha({{"Documento da Mãe", estica(txtIdenMae)}, {"Tipo de Documento Civil Mãe", estica(cmbTipoDocMae)}})),
         estica(ficha({{"Documento do Pai", estica(txtIdenPai)}, {"Tipo de Documento Civil Pai", estica(cmbTipoDocPai)}}))});
    const auto suposto =
        linha({"Informar Suposto Pai ?", cmbPaisCasados, "Nome Suposto", estica(txtSupostoPai), "Endereço Suposto Pai",
               estica(txtDocCasa), "Cidade/UF", estica(txtCidadeUFCasPais), cmdPesquisaCasamentoPais});
    return coluna(
        {linha({estica(Frame3), estica(fraPais)}), quadro("Documentos", documentos), quadro("Suposto Pai", suposto), mola()});
}

QLayout *frmNascimento::montaAdicionais()
{
    mede({txtNoPaiPai, txtNoMaePai, txtNoPaiMae, txtNoMaeMae}, 44, 90);
    for (QCheckBox *avo : {chkFaPaiPai, chkFaPaiMae}) avo->setToolTip("Falecido");
    for (QCheckBox *avo : {chkFaMaePai, chkFaMaeMae}) avo->setToolTip("Falecida");
    for (QCheckBox *avo : {chkFaPaiPai, chkFaPaiMae, chkFaMaePai, chkFaMaeMae}) avo->setText(avo->toolTip());
    mede({txtNomeDeclara}, 44, 240);
    mede({txtIdadeDeclara}, 4, 3);
    mede({txtDocDeclara}, 24, 49);
    mede({txtProfissDeclara, txtCidadeResiDeclara, txtDocEmancipacao, txtDocMae, txtNacionalidadeDeclara}, 24, 50);
    mede({txtResidDeclara, txtEndereco2}, 44, 200);
    mede({txtUfResiDeclara, txtEstado2}, 3, 2);
    mede({txtNome2}, 44, 100);
    mede({txtDocto2, txtprofisao2, txtNacionalidade2, txtCidade2}, 24, 50);
    txtNacionalidade2->setText("Brasileiro");
    Label42->setText("Adoção");
    lblDocMae->setText("Documento da mãe");
    lblDocEmancipa->setText("Doc.Emancipação");
    frameAutorizador->setEnabled(false);
    Frame1->setTitle("Avós");
    Frame2->setTitle("Classificação do Declarante");
    quadro(Frame1, ficha({{"Avô Paterno", estica(linha({estica(txtNoPaiPai), chkFaPaiPai}))},
                          {"Avô Materno", estica(linha({estica(txtNoPaiMae), chkFaPaiMae}))},
                          {"Avó Paterna", estica(linha({estica(txtNoMaePai), chkFaMaePai}))},
                          {"Avó Materna", estica(linha({estica(txtNoMaeMae), chkFaMaeMae}))}},
                         2));
    quadro(Frame2, linha({"Pessoa Declarante", cmbPessoa, "Tipo de Declaração", cmbTipoDeclara, Label42, cmbAdocao, mola()}));
    quadro(frameAutorizador, ficha({{"Nome", estica(txtNome2)},
                                    {"Documento", estica(txtDocto2), 2},
                                    {"Profissão", estica(txtprofisao2)},
                                    {"Nacionalidade", estica(txtNacionalidade2), 2},
                                    {"Endereço", estica(txtEndereco2)},
                                    {"Cidade", txtCidade2},
                                    {"Estado", txtEstado2}},
                                   3));
    abas(SSTab1, {{"&5 - Declarante", ficha({{"Nome", estica(txtNomeDeclara)},
                                             {"D.Nascimento", linha({mskDtNasciDeclara, "Idade", txtIdadeDeclara})},
                                             {"Documento", txtDocDeclara},
                                             {"Profissão (F2)", estica(txtProfissDeclara)},
                                             {lblDocEmancipa, txtDocEmancipacao, 2},
                                             {"Endereço", estica(txtResidDeclara)},
                                             {"Cidade (F2)", txtCidadeResiDeclara},
                                             {"Estado", txtUfResiDeclara},
                                             {"Nacionalidade", estica(txtNacionalidadeDeclara)},
                                             {lblDocMae, txtDocMae, 2}},
                                            3)},
                  {"&6 - Juiz/Tutor/Procurador", coluna({frameAutorizador, mola()})}});
    return coluna({Frame1, Frame2, SSTab1, mola()});
}

/// The paternal grandparents stand in the left column and come first, although one reads across.
void frmNascimento::ordenaAvos()
{
    const QList<QWidget *> ordem{txtNoPaiPai, txtNoMaePai, chkFaPaiPai, txtNoPaiMae,
                                 chkFaPaiMae, chkFaMaePai, txtNoMaeMae, chkFaMaeMae};
    for (int i = 1; i < ordem.size(); ++i) setTabOrder(ordem[i - 1], ordem[i]);
}

QLayout *frmNascimento::montaTestemunhas()
{
    mede({txtTestemunha1, txtTestemunha2}, 44, 90);
    mede({txtIdadeTest1, txtIdadeTest2}, 3, 2);
    mede({txtProfissTest1, txtProfissTest2, txtDocTest1, txtDocTest2, txtNacionalidadeTest1, txtNacionalidadeTest2}, 24, 50);
    mede({txtEnderTest1, txtEnderTest2}, 44, 200);
    lblDispensaTestemunhas->setText("Testemunhas Dispensadas");
    const auto testemunha = [](QGroupBox *moldura, const char *titulo, ctlTexto *nome, ctlData *data, ctlTexto *idade,
                               ctlCombo *estadoCivil, ctlTexto *profissao, ctlTexto *documento, ctlTexto *endereco,
                               ctlTexto *nacionalidade) {
        moldura->setTitle(titulo);
        moldura->setEnabled(false);
        return quadro(moldura, ficha({{"Nome", estica(nome)},
                                      {"D.Nasc.", linha({data, "Idade", idade})},
                                      {"Estado Civil", estadoCivil},
                                      {"Profissão (F2)", estica(profissao)},
                                      {"Documento", estica(documento), 2},
                                      {"Endereço", estica(endereco)},
                                      {"Nacionalidade", estica(nacionalidade), 2}},
                                     3));
    };
    return coluna({lblDispensaTestemunhas,
                   testemunha(fraPrimeira, "Primeira", txtTestemunha1, mskDtTest1, txtIdadeTest1, cmbEstCivilTest1,
                              txtProfissTest1, txtDocTest1, txtEnderTest1, txtNacionalidadeTest1),
                   testemunha(fraSegunda, "Segunda", txtTestemunha2, mskDtTest2, txtIdadeTest2, cmbEstCivilTest2, txtProfissTest2,
                              txtDocTest2, txtEnderTest2, txtNacionalidadeTest2),
                   mola()});
}

QLayout *frmNascimento::montaAverbacoes()
{
    lstTipoAvb->setToolTip("Tecle F3 para alterar o Título da Averbação");
    return coluna({estica(txtAnoAve),
                   quadro("Averbações pelo Sistema", linha({coluna({lstTipoAvb, cmdCriaNovaAVB}), estica(txtTextoAvb)}))});
}
