#include "core/records/camposRegistro.h"
#include "core/serventia.h"
#include "core/windows/efeitos.h"
#include "marriage/frmSegundaViaCasamento.h"
#include "platform/estilo.h"

void frmSegundaViaCasamento::monta()
{
    montaRegistro();
    txtQualifTestemunhas->setMaxLength(letrasDasTestemunhas);
    abas(SSTab1, {{"&1-Noivo", montaContraente(m_noivo)},
                  {"&2-Noiva", montaContraente(m_noiva)},
                  {"&3 - Testemunhas do Ato", coluna({estica(txtQualifTestemunhas)})}});
    SSTab1->setFocusPolicy(Qt::ClickFocus);

    txtObs->linhas(2);
    txtTextoAvb->linhas(3);
    lstTipoAvb->linhas(2);
    lstTipoAvb->setToolTip("Tecle F3 para Alterar o Título da Averbação");
    lstSelo->linhas(3);
    lstSelo->setFixedWidth(170);
    cmdCriaNovaAVB->setText("Criar nova averbação");
    Frame1->setTitle("Observações Texto Livre");
    Frame3->setTitle("Averbações pelo Sistema");
    quadro(Frame1, coluna({txtObs}));
    quadro(Frame3, linha({coluna({lstTipoAvb, cmdCriaNovaAVB}), estica(txtTextoAvb)}));

    cmdRegistraAto->setText("&Registra At&o");
    cmdImprimeModelos->setText("&Imprimir Certidão");
    cmdImprimir->setText("&Imprimir");
    cmdExcluir->setText("&Excluir");
    cmdGravar->setText("&Gravar");
    cmdRetornar->setText("&Retornar");
    clsJanela::monta(
        coluna({fraDadosRegistro, fraDados, SSTab1, estica(Frame1), linha({estica(Frame3), quadro("Selos", coluna({lstSelo}))}),
                botoes({cmdGravar, cmdRegistraAto, cmdImprimeModelos, cmdImprimir, cmdExcluir, cmdRetornar})}));
    cmdExcluir->hide();
    ajustaAoCartorio();
    resize(1100, 680);
}

void frmSegundaViaCasamento::montaRegistro()
{
    txtID->setText("0");
    mede({txtCdRegistro, txtNuLivro, txtNuFolha}, 7, 50);
    mede({txtNumeroMatricula}, 36, 50);
    txtNumeroMatricula->setText(semMatricula);
    txtNumeroMatricula->setReadOnly(true); // it follows from the place, the date and the type
    txtNumeroMatricula->setFocusPolicy(Qt::ClickFocus);
    selecionaAoEntrar(this, txtNumeroMatricula);
    avisoDeCancelado(lblRegistroCancelado);
    fraDadosRegistro->setTitle("Dados do Registro");
    quadro(fraDadosRegistro,
           linha({"TERMO", destaca(txtCdRegistro), "LIVRO", destaca(txtNuLivro), "FOLHA", destaca(txtNuFolha), "DATA CASAM.",
                  txtDtCasamento, "Número de Matricula:", txtNumeroMatricula, lblRegistroCancelado, mola()}));

    cmbTipoCasamento->acrescenta("Somente Civil", int(TipoCasamento::Civil));
    cmbTipoCasamento->acrescenta("Religioso com Efeito Civil", int(TipoCasamento::Religioso));
    cmbTipoCasamento->acrescenta("Conversão de União Estável", int(TipoCasamento::Conversao));
    mede({txtNoRegime}, 36, 70); // as long as a regime of the list may be
    mede({txtJuizDePaz, txtRequerente}, 30, 50);
    lblRequerente->setText("Requerente");
    Label70->setText("Data do Edital");
    fraDados->setTitle("Casamento");
    quadro(fraDados, ficha({{"Tipo Casamento", cmbTipoCasamento},
                            {"Data da Celebração do Religioso", mskDtInscricao, 2},
                            {"Regime", estica(txtNoRegime)},
                            {"Juiz de Paz", estica(txtJuizDePaz)},
                            {Label70, txtDtEdital}},
                           3));
}

QLayout *frmSegundaViaCasamento::montaContraente(const Contraente &c)
{
    mede({c.nome, c.nomeAdotado, c.endereco}, 36, 100);
    mede({c.profissao, c.nacionalidade, c.cidade, c.natural, c.pai, c.mae}, 24, 50);
    mede({c.uf, c.ufNatural}, 3, 2);
    return coluna({ficha({{"Nome", estica(destaca(c.nome))},
                          {"Nascimento", c.nascimento, 2},
                          {"Profissão", estica(c.profissao)},
                          {"Nacionalidade", estica(c.nacionalidade), 2},
                          {"Endereço", estica(c.endereco)},
                          {"Muni.", estica(c.cidade)},
                          {"UF", c.uf},
                          {"Natural de", estica(c.natural)},
                          {"UF", c.ufNatural, 2},
                          {"Nome do Pai", estica(c.pai)},
                          {"Nome da Mãe", estica(c.mae), 2},
                          {"Nome Adotado", estica(destaca(c.nomeAdotado))}},
                         3)});
}

void frmSegundaViaCasamento::ajustaAoCartorio()
{
    constexpr int textoLongo = 200;
    const bool comEdital = Serventia::segundaViaComEditalSemEndereco();
    cmdImprimir->setVisible(Serventia::imprimeCasamentoSemModelo());
    mostraCampo(txtDtEdital, comEdital);
    if (comEdital) txtNoRegime->setMaxLength(textoLongo);
    for (const Contraente &c : {m_noivo, m_noiva}) {
        for (ctlTexto *residencia : {c.endereco, c.cidade, c.uf}) mostraCampo(residencia, !comEdital);
        if (comEdital) c.natural->setMaxLength(textoLongo);
        if (!Serventia::qualificaOsPaisNaSegundaVia()) continue;
        c.pai->setMaxLength(textoLongo);
        c.mae->setMaxLength(textoLongo);
    }
}
