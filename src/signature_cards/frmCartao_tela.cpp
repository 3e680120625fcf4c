#include "core/records/imagem.h"
#include "signature_cards/frmCartao.h"

QLayout *frmCartao::montaCliente()
{
    fmeDados->setTitle("Dados do Cliente");
    fmeFisica->setTitle("Documentos");
    fmeDadosComp->setTitle("Dados complementares");
    fmeEnder->setTitle("Endereco");
    fmeJuridica->setTitle("Empresa");
    optFisica->setText("Pessoa &Física");
    optJuridica->setText("Pessoa &Juridíca");
    lblFCL_REGIME_CASAMENTO->setText("Rg. Casamento:");
    cmdPesqNac->setText("...");
    cmdPesqNac->setFocusPolicy(Qt::ClickFocus); // Enter passes it by; F2 in the field presses it
    medFCL_CPF->setMascara("###.###.###-##");
    medFCL_CNPJ->setMascara("##.###.###/####-##");
    mskFCL_CEP->setMascara("#####-###");
    MskDataEmisRG->semRegraDeSaida();
    txtFCL_NUMERO->soDigitos();
    txtFCL_NUMERO->largura(7);
    cmbEmissIdentidade->setSizeAdjustPolicy(QComboBox::AdjustToMinimumContentsLengthWithIcon);
    cmbEmissIdentidade->setMinimumContentsLength(32);

    return coluna({
        quadro(fmeDados, ficha({{"Nome:", linha({estica(txtFCL_NO_CLIENTE), "Data cadastro:", medFCL_DT_CADASTRO, optFisica,
                                                 optJuridica})}})),
        quadro(fmeFisica, ficha({{"CPF:", medFCL_CPF},
                                 {"Tipo Doc.:", estica(cboFCL_TIPO_DOC)},
                                 {"Nº Documento:", estica(txtFCL_DOCUMENTO_CLIENTE)},
                                 {"Orgão Emissor:", linha({estica(cmbEmissIdentidade), cmbUFRG}), 2},
                                 {"Data emissão:", MskDataEmisRG}},
                                3)),
        quadro(fmeDadosComp, ficha({{"Sexo:", linha({cmbCLI_SEXO, "Data Nasc.:", medCLI_DT_NASCIMENTO, mola()})},
                                    {"Nacionalidade:", linha({estica(txtCLI_CO_NACIONALIDADE), cmdPesqNac})},
                                    {"Profissão:", estica(txtCLI_DE_PROFISSAO)},
                                    {"Estado Civil:", estica(cmbCLI_ESTADO_CIVIL)},
                                    {lblFCL_REGIME_CASAMENTO, estica(cboFCL_REGIME_CASAMENTO), 2},
                                    {"Nome Cônjuge:", estica(txtFCL_NOME_CONJUGUE)},
                                    {"Natural:", estica(txtFCL_NATURAL)},
                                    {"Pai:", estica(txtFCL_PAI)},
                                    {"Mãe:", estica(txtFCL_MAE)}},
                                   2)),
        quadro(fmeEnder, ficha({{"Logradouro:", linha({estica(txtFCL_ENDERECO), "Número:", txtFCL_NUMERO})},
                                {"Bairro:", estica(txtCLI_DE_BAIRRO)},
                                {"Complemento:", estica(txtCLI_COMPLEMENTO)},
                                {"Cidade:", linha({estica(txtCLI_DE_CIDADE), "Cep:", mskFCL_CEP, "Estado:", cmbCLI_CO_ESTADO})}},
                               2)),
        quadro(fmeJuridica, ficha({{"CNPJ:", linha({medFCL_CNPJ, "Insc. Estadual:", txtFCL_INSCRICAO_ESTADUAL, mola()})}})),
        mola(),
    });
}

QLayout *frmCartao::montaCartao()
{
    lblNumeroCartao->setText("Número do cartão:");
    txtCAR_NU_CARTAO->setValidator(new QRegularExpressionValidator(QRegularExpression("[0-9]{0,9}"), this));
    cmdAutoNumeracao->setText(" + ");
    cmdAutoNumeracao->setToolTip("Próximo número de cartão de assinatura");
    txtCAR_CAMINHO_IMAGEM->setReadOnly(true);
    txtCAR_CAMINHO_IMAGEM->setFocusPolicy(Qt::ClickFocus);
    cmdPathImagem->setText("...");
    chkCAR_CANCELADO->setText("Cartão cancelado");
    chkCAR_SINAL_PUBLICO->setText("Sinal Público");
    cmdImporta->setText("I&mportar Imagem");
    cmdAlterarImagem->setText("&Digitalizar Imagem");
    cmdExcluirImg->setText("&Excluir imagem");
    cmdTela->setText("&Tela Inteira");
    ligaZoom(this, cmbZoom, {imgX}, zoomDaPaginaInteira);
    cmbZoom->setItemText(zoomDaPaginaInteira, "Ajustar página!");

    return coluna(
        {ficha({{lblNumeroCartao, linha({txtCAR_NU_CARTAO, cmdAutoNumeracao, "Data abertura:", medCAR_DT_CADASTRO,
                                         chkCAR_CANCELADO, chkCAR_SINAL_PUBLICO, mola()})},
                {"Caminho da imagem:", linha({estica(txtCAR_CAMINHO_IMAGEM), cmdPathImagem})}}),
         estica(quadro("Imagem", coluna({linha({"Zoom:", cmbZoom, mola(), cmdImporta, cmdAlterarImagem, cmdExcluirImg, cmdTela}),
                                         estica(imgX)})))});
}
