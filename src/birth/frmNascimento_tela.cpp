#include "birth/frmNascimento.h"

/// Widths on the screen, in letters; the longest text is the column's own.
static void mede(std::initializer_list<ctlTexto *> caixas, int letras, int maximo)
{
    for (ctlTexto *c : caixas) {
        c->setMaxLength(maximo);
        c->largura(letras);
    }
}

void frmNascimento::montaRegistro()
{
    fraDadosRegistro->setTitle("Dados do Registro");
    mede({txtCdRegistro, txtNuFolha}, 8, 8);
    mede({txtNuLivro}, 7, 10);
    txtId->setText("0");
    lblLado->setText("LADO");
    lblRegistroCancelado->setText("*Registro Cancelado*");
    lblRegistroCancelado->setStyleSheet("color: #b3261e; font-weight: bold");
    lblRegistroCancelado->hide();
    lblGemeos->setText("0");
    lblNuGemeos->setText("0/0");
    quadro(fraDadosRegistro, linha({"TERMO", txtCdRegistro, "LIVRO", txtNuLivro, "FOLHA", txtNuFolha, lblLado, lblFrenteVerso,
                                    cmbFrenteVerso, "Dt.Registro", mskDtRegistro, "Número de Matrícula:", txtNumeroMatricula,
                                    lblRegistroCancelado, mola(), "Mantém dados?", cmbMantemDados}));
}

void frmNascimento::montaRegistrando()
{
    mskDtRegistro->setMascara("##/##/####");
    mskDtNascimento->setMascara("AA/AA/AAAA");
    dtpHoNascimento->setMascara("AA:AA");
    txtNumCPF->setMascara("###.###.###-##");
    mede({txtNoPessoa}, 60, 250);
    mede({txtNoLocal, txtNoCidade}, 32, 100);
    mede({txtNoDistrito}, 22, 150);
    mede({txtNoEstado}, 3, 2);
    mede({txtDN}, 14, 30);
    mede({txtPeso, txtNuOrdFili}, 5, 10);
    mede({txtNumeroMatricula}, 40, 50);
    txtNuOrdFili->setText("1");
    lblCor->setText("Cor");
    lblPeso->setText("Peso");
    lblNuOrdFili->setText("Ordem de Filiação");
    chkDNVInexistente->setText("Inexistente?");
    cmdGemeos->setText("...");
    cmdGemeos->setMaximumWidth(30);
    Command1->setText("Irmão...");
    Command1->setToolTip("Pesquisa Nascimento de Irmão");
    lstSelo->setToolTip("Marque o(s) Selo(s) a ser(em) impresso(s)");
    lstSelo->setSelectionMode(QAbstractItemView::MultiSelection);
    lstSelo->linhas(4);
    lstDNV->hide();
    quadro(fraRegistrando,
           linha({estica(ficha({{"Nome", linha({txtNoPessoa, "Sexo", cmbSexo, lblCor, cmbCor, mola(), Command1})},
                                {"Data de Nascimento", linha({mskDtNascimento, "às", dtpHoNascimento, "Tipo", cmbTipoLocal,
                                                              "Local (F2)", txtNoLocal, "Registro Tardio?", cmbParto, mola()})},
                                {"Munic.(F2)", linha({txtNoCidade, "UF", txtNoEstado, "Distrito", txtNoDistrito, "Gêmeos",
                                                      cmbGemeo, cmdGemeos, mola()})},
                                {"D.N.V.", linha({txtDN, chkDNVInexistente, lstDNV, "CPF: ", txtNumCPF, lblPeso, txtPeso,
                                                  lblNuOrdFili, txtNuOrdFili, mola()})}})),
                  acima("Selo", lstSelo)}));
}

QLayout *frmNascimento::montaPais()
{
    mede({txtNoMae, txtNoPai}, 44, 250);
    mede({txtNuIdadeMae, txtNuIdadePai}, 4, 3);
    mede({txtNoProfissMae, txtNoProfissPai, txtNoNaturalMae, txtNoNaturalPai, txtCidadeResMae, txtCidadeResPai}, 24, 50);
    mede({txtNacMae, txtNacPai}, 14, 50);
    mede({txtEstMae, txtEstPai, txtUFResMae, txtUFResPai, txtUfDistritoEnderMae}, 3, 2);
    mede({txtTelefoneMae, txtCep}, 14, 100);
    mede({txtDistritoNatMae, txtDistritoNatPai, txtDistritoEnderMae, txtDistritoEnderPai}, 16, 150);
    mede({txtEnderMae, txtEnderPai}, 44, 200);
    mede({txtIdenMae, txtIdenPai, txtSupostoPai, txtDocCasa, txtCidadeUFCasPais}, 22, 100);
    for (ctlMascara *data : {mskDtNasciMae, mskDtNasciPai}) data->setMascara("##/##/####");
    for (ctlTexto *nacionalidade : {txtNacMae, txtNacPai}) nacionalidade->setText("Brasileira");
    txtDistritoEnderMae->setText(" ");
    chkFaleMae->setText("Falecida");
    chkFalePai->setText("Falecido");
    const auto busca = [](QPushButton *botao, const char *dica) {
        botao->setIcon(QIcon(":/icones/pesquisar.svg"));
        botao->setToolTip(dica);
        botao->setMaximumWidth(34);
    };
    busca(cmdPesquisaNaCaMae, "Pesquisa dados do Casamento ou Nascimento da Mãe");
    busca(cmdPesquisaNaCaPai, "Pesquisa dados do Casamento ou Nascimento do Pai");
    busca(cmdPesquisaCasamentoPais, "Pesquisa dados do Casamento dos Pais");
    txtCidadeUFCasPais->setToolTip("Informe aqui a cidade onde os pais da criança casaram");

    // The same block twice; the mother's has telephone and postal code besides.
    const auto genitor = [](QGroupBox *moldura, const char *titulo, const char *rotulo, QList<Item> nome, QList<Item> data,
                            QList<Item> natural, QList<Item> distrito, ctlTexto *endereco, QList<Item> cidade) {
        moldura->setTitle(titulo);
        return quadro(moldura, ficha({{rotulo, linha(nome)},
                                      {"Data de Nascimento", linha(data)},
                                      {"Natural de (F2)", linha(natural)},
                                      {"Distrito Naturalidade", linha(distrito)},
                                      {"Endereço", endereco},
                                      {"Cidade(F2)", linha(cidade)}}));
    };
    auto *mae = genitor(Frame3, "Mãe", "Mãe", {txtNoMae, chkFaleMae, cmdPesquisaNaCaMae},
                        {mskDtNasciMae, "Idade", txtNuIdadeMae, "Profissão (F2)", txtNoProfissMae},
                        {txtNoNaturalMae, "UF", txtEstMae, "Nacionalidade", txtNacMae},
                        {txtDistritoNatMae, "Telefone", txtTelefoneMae, "CEP", txtCep}, txtEnderMae,
                        {txtCidadeResMae, "UF", txtUFResMae, "Distrito", txtDistritoEnderMae});
    auto *pai = genitor(fraPais, "Pai", "Pai", {txtNoPai, chkFalePai, cmdPesquisaNaCaPai},
                        {mskDtNasciPai, "Idade", txtNuIdadePai, "Profissão (F2)", txtNoProfissPai},
                        {txtNoNaturalPai, "UF", txtEstPai, "Nacionalidade", txtNacPai}, {txtDistritoNatPai}, txtEnderPai,
                        {txtCidadeResPai, "UF", txtUFResPai, "Distrito", txtDistritoEnderPai});
    return coluna({linha({mae, pai}),
                   ficha({{"Documento do Pai", linha({txtIdenPai, cmbTipoDocPai})},
                          {"Documento da Mãe", linha({txtIdenMae, cmbTipoDocMae})}},
                         2),
                   linha({"Informar Suposto Pai ?", cmbPaisCasados, "Nome Suposto", txtSupostoPai, "Endereço Suposto Pai",
                          txtDocCasa, "Cidade/UF", txtCidadeUFCasPais, cmdPesquisaCasamentoPais, mola()}),
                   mola()});
}

QLayout *frmNascimento::montaAdicionais()
{
    mede({txtNoPaiPai, txtNoMaePai, txtNoPaiMae, txtNoMaeMae}, 44, 90);
    for (QCheckBox *avo : {chkFaPaiPai, chkFaPaiMae}) avo->setToolTip("Falecido");
    for (QCheckBox *avo : {chkFaMaePai, chkFaMaeMae}) avo->setToolTip("Falecida");
    mede({txtNomeDeclara}, 48, 240);
    mede({txtIdadeDeclara}, 4, 3);
    mede({txtDocDeclara}, 24, 49);
    mede({txtProfissDeclara, txtCidadeResiDeclara, txtDocEmancipacao, txtDocMae, txtNacionalidadeDeclara}, 24, 50);
    mede({txtResidDeclara, txtEndereco2}, 48, 200);
    mede({txtUfResiDeclara, txtEstado2}, 3, 2);
    mede({txtNome2}, 48, 100);
    mede({txtDocto2, txtprofisao2, txtNacionalidade2, txtCidade2}, 24, 50);
    mskDtNasciDeclara->setMascara("##/##/####");
    txtNacionalidade2->setText("Brasileiro");
    Label42->setText("Adoção");
    lblDocMae->setText("Documento da mãe");
    lblDocEmancipa->setText("Doc.Emancipação");
    frameAutorizador->setEnabled(false);
    quadro(frameAutorizador, ficha({{"Nome", linha({txtNome2, "Documento", txtDocto2, mola()})},
                                    {"Profissão", linha({txtprofisao2, "Nacionalidade", txtNacionalidade2, mola()})},
                                    {"Endereço", linha({txtEndereco2, "Cidade", txtCidade2, "Estado", txtEstado2, mola()})}}));
    abas(SSTab1,
         {{"&5 - Declarante",
           ficha({{"Nome", linha({txtNomeDeclara, "D.Nascimento", mskDtNasciDeclara, "Idade", txtIdadeDeclara, "Documento",
                                  txtDocDeclara, mola()})},
                  {"Profissão (F2)", linha({txtProfissDeclara, lblDocEmancipa, txtDocEmancipacao, mola()})},
                  {"Endereço", linha({txtResidDeclara, "Cidade (F2)", txtCidadeResiDeclara, "Estado", txtUfResiDeclara, mola()})},
                  {"Nacionalidade", linha({txtNacionalidadeDeclara, lblDocMae, txtDocMae, mola()})}})},
          {"&6 - Juiz/Tutor/Procurador", coluna({frameAutorizador, mola()})}});
    return coluna({quadro("Avós", ficha({{"Avô Paterno", linha({txtNoPaiPai, chkFaPaiPai})},
                                         {"Avô Materno", linha({txtNoPaiMae, chkFaPaiMae})},
                                         {"Avó Paterna", linha({txtNoMaePai, chkFaMaePai})},
                                         {"Avó Materna", linha({txtNoMaeMae, chkFaMaeMae})}},
                                        2)),
                   quadro("Classificação do Declarante", linha({"Pessoa Declarante", cmbPessoa, "Tipo de Declaração",
                                                                cmbTipoDeclara, Label42, cmbAdocao, mola()})),
                   SSTab1, mola()});
}

QLayout *frmNascimento::montaTestemunhas()
{
    mede({txtTestemunha1, txtTestemunha2}, 48, 90);
    mede({txtIdadeTest1, txtIdadeTest2}, 3, 2);
    mede({txtProfissTest1, txtProfissTest2, txtDocTest1, txtDocTest2, txtNacionalidadeTest1, txtNacionalidadeTest2}, 24, 50);
    mede({txtEnderTest1, txtEnderTest2}, 48, 200);
    for (ctlMascara *data : {mskDtTest1, mskDtTest2}) data->setMascara("##/##/####");
    lblDispensaTestemunhas->setText("Testemunhas Dispensadas");
    const auto testemunha = [](QGroupBox *moldura, const char *titulo, ctlTexto *nome, ctlMascara *data, ctlTexto *idade,
                               ctlCombo *estadoCivil, ctlTexto *profissao, ctlTexto *documento, ctlTexto *endereco,
                               ctlTexto *nacionalidade) {
        moldura->setTitle(titulo);
        moldura->setEnabled(false);
        return quadro(moldura,
                      ficha({{"Nome", linha({nome, "D.Nasc.", data, "Idade", idade, "Estado Civil", estadoCivil, mola()})},
                             {"Profissão (F2)", linha({profissao, "Documento", documento, mola()})},
                             {"Endereço", linha({endereco, "Nacionalidade", nacionalidade, mola()})}}));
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
    lstTipoAvb->setSelectionMode(QAbstractItemView::MultiSelection);
    cmdCriaNovaAVB->setText("Criar nova averbação");
    return coluna({estica(txtAnoAve),
                   quadro("Averbações pelo Sistema", linha({coluna({lstTipoAvb, cmdCriaNovaAVB}), estica(txtTextoAvb)}))});
}
