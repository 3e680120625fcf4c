#include "fees_seals/frmManutencaoSelos.h"
#include "core/windows/recusa.h"
#include "fees_seals/frmQualPesquisaReutilizaSelo.h"
#include "fees_seals/selo.h"
#include "signature_cards/clsJanelaEtiqueta.h"
#include <QApplication>

frmManutencaoSelos::frmManutencaoSelos()
    : clsJanela("frmManutencaoSelos", "Manutenção de Selos"),
      escolha(this,
              {optAtoIndividual1, optGrupo, txtCodAto1, txtCodGrupo, lblDescricaoAto1, lblDescricaoGrupo, cmdPesquisaAto1,
               cmdPesquisaGrupo, btnRetornar, txtQtdeOcorrencias, chkAtoGratuito, cboAtosGratuitos, txtValorRef, txtNuImoveis,
               txtValorAvaliacao, " não encontrado !"},
              [this] { return FLAG_TIPO_ATO == TipoAto::notas; })
{
    apostrofoViraAcento = false;
    preparaControles();
    montaTela();

    ao(txtNumSelo1, [this] { esquece(); });
    ao(txtAnoCad, [this] { esquece(); });
    ao(txtNumSelo2, [this] {
        RsSelo2 = {};
        frRegistro2->hide();
        btnConfirmar->setEnabled(false);
    });
    ao(cmdPesquisar, [this] { pesquisa(); });
    ao(cmdPesquisaSelo1, [this] {
        if (modo == Modo::Troca) return achaSelo1();
        escolheDestino();
    });
    ao(cmdPesquisaSelo2, [this] { achaSelo2(); });
    ao(cmdGerarEstampa, [this] { geraEstampa(); });
    ao(btnRetornar, [this] { descarrega(); });
    ao(btnConfirmar, [this] { confirma(); });
}

void frmManutencaoSelos::preparaControles()
{
    cmdPesquisar->setText("&Pesquisar");
    cmdPesquisar->setToolTip("Clique aqui para pesquisar o Selo");
    for (QPushButton *abre : {cmdPesquisaSelo1, cmdPesquisaSelo2}) abre->setText("...");
    for (QPushButton *abre : {cmdPesquisaSelo1, cmdPesquisaSelo2, cmdPesquisaAto1, cmdPesquisaGrupo}) abre->setMaximumWidth(34);
    cmdGerarEstampa->setText("&Gerar Estampa");
    btnRetornar->setText("&Retornar");
    btnRetornar->setToolTip("Clique aqui para fechar a tela");
    btnConfirmar->setText("&Confirmar");
    btnConfirmar->setToolTip("Clique aqui para confirmar a operação");
    optAtoIndividual2->setText("&Individual");
    for (ctlTexto *selo : {txtNumSelo1, txtNumSelo2, txtAnoCad}) {
        selo->setMaxLength(20);
        selo->largura(12);
    }
    for (ctlTexto *campo : {txtNumSelo1, txtNumSelo2}) campo->maiusculas();
    for (ctlTexto *campo : {txtNuTermo1, txtNuLivro1, txtNuFolha1, txtNuTermo2, txtNuLivro2, txtNuFolha2, txtCodAto2})
        campo->largura(9);
    for (QLineEdit *campo : QList<QLineEdit *>{txtNuTermo1, txtNuLivro1, txtNuFolha1, mskDtLancto2, txtNuTermo2, txtNuLivro2,
                                               txtNuFolha2, txtCodAto2, txtObs2})
        campo->setReadOnly(true);
    for (ctlData *data : {mskDtLancto1, mskDtLancto2}) data->semRegraDeSaida();
    for (QLabel *nome : {lblDescricaoAto1, lblDescricaoGrupo, lblDescricaoAto2})
        nome->setSizePolicy(QSizePolicy::Ignored, QSizePolicy::Preferred); // some are longer than the window
    txtQtdeOcorrencias->setToolTip("Informe a Quantidade de Ocorrências para o emolumento");
    txtValorRef->setToolTip("Informe o Valor de Referência para o emolumento");
    txtNuImoveis->setToolTip("Informe o Número de Imóveis para a escritura");
    txtValorAvaliacao->setToolTip("Informe o Valor de Avalia para a escritura");
    optGrupo->setMinimumWidth(optAtoIndividual1->sizeHint().width());
    DataGrid1->altura(14); // the frames that come up later take their room from it
    DataGrid1->setMinimumWidth(800);
}

void frmManutencaoSelos::montaTela()
{
    quadro(frReutiliza, coluna({linha({chkAtoGratuito, "Observação:", estica(cboAtosGratuitos)}),
                                ficha({{"Qtde Ocorrências:", txtQtdeOcorrencias},
                                       {"Número Imóveis:", txtNuImoveis},
                                       {"Valor Referência:", txtValorRef},
                                       {"Valor Avaliação:", txtValorAvaliacao}},
                                      4)}));
    quadro(
        frRegistro1,
        coluna(
            {ficha({{"Dt Lançamento:", mskDtLancto1}, {"Termo:", txtNuTermo1}, {"Livro:", txtNuLivro1}, {"Folha:", txtNuFolha1}},
                   4),
             ficha({{"Ato:", coluna({linha({optAtoIndividual1, txtCodAto1, cmdPesquisaAto1, estica(lblDescricaoAto1)}),
                                     linha({optGrupo, txtCodGrupo, cmdPesquisaGrupo, estica(lblDescricaoGrupo)})})},
                    {"Obs.:", estica(txtObs1)}}),
             frReutiliza}));
    quadro(
        frRegistro2,
        coluna(
            {ficha({{"Dt Lançamento:", mskDtLancto2}, {"Termo:", txtNuTermo2}, {"Livro:", txtNuLivro2}, {"Folha:", txtNuFolha2}},
                   4),
             ficha({{"Ato:", linha({optAtoIndividual2, txtCodAto2, estica(lblDescricaoAto2)})}, {"Obs.", estica(txtObs2)}})}));
    optAtoIndividual2->setChecked(true); // only now, in its own frame, does it leave the first seal's options alone
    quadro(frDadosPesquisa2, coluna({linha({"Nº do Selo:", txtNumSelo2, cmdPesquisaSelo2, mola()}), frRegistro2}));
    monta(coluna({linha({"Nº do Selo:", txtNumSelo1, "Ano Cad.", txtAnoCad, cmdPesquisaSelo1, cmdPesquisar, mola()}), frRegistro1,
                  frDadosPesquisa2, estica(DataGrid1), botoes({cmdGerarEstampa, btnRetornar, btnConfirmar})}));
    for (QWidget *depois : QList<QWidget *>{cmdPesquisaSelo1, frRegistro1, frDadosPesquisa2, frRegistro2, cmdGerarEstampa})
        depois->hide();
}

void frmManutencaoSelos::escolheDestino()
{
    const auto destino = frmQualPesquisaReutilizaSelo::escolheDestino(this);
    if (!destino) return;
    if (!destino->etiqueta) return reutilizaEm(destino->tipo, destino->assento);
    if (!RsSelo1.RecordCount()) return;
    const Selo reutilizado = selo(*RsSelo1.begin());
    descarrega();
    clsJanelaEtiqueta::abre(*destino->etiqueta, reutilizado, parentWidget());
}

void frmManutencaoSelos::aoCarregar() { escolha.CarregaComboAtosGratuitos(); }

void frmManutencaoSelos::prepara(Modo novo)
{
    modo = novo;
    esquece();
    btnConfirmar->setEnabled(modo == Modo::Cancela);
    if (modo != Modo::Troca) return;
    frDadosPesquisa2->show();
    for (QWidget *campo :
         QList<QWidget *>{DataGrid1, cmdPesquisaAto1, optGrupo, txtCodGrupo, cmdPesquisaGrupo, lblDescricaoGrupo, frReutiliza})
        campo->hide();
    mskDtLancto1->setReadOnly(true);
    txtObs1->setReadOnly(true);
    aoSair(txtCodAto1, [this] { mostraAto1(); });
}

void frmManutencaoSelos::esquece()
{
    RsSelo1 = {};
    DataGrid1->solta();
    frRegistro1->hide();
    txtNumSelo2->clear();
    for (QWidget *segundo : QList<QWidget *>{txtNumSelo2, cmdPesquisaSelo2}) segundo->setEnabled(false);
    btnConfirmar->setEnabled(false);
    cmdPesquisar->setVisible(modo != Modo::Troca);
    cmdPesquisaSelo1->setVisible(modo == Modo::Troca);
}

void frmManutencaoSelos::recusaSelo(const char *texto, Icone icone)
{
    QApplication::beep();
    mensagem(texto, icone);
    txtNumSelo1->clear();
    foca(txtNumSelo1);
}

clsRegistros frmManutencaoSelos::leSelo(const QString &numero, Ano ano)
{
    const char *selo = R"(
        SELECT S.NU_SELO AS SELO, S.NU_TERMO AS TERMO, S.NU_LIVRO AS LIVRO, S.NU_FOLHA AS FOLHA, A.cd_ato AS ATO,
            A.no_descricao AS DESCRICAO, S.*, L.CD_TIPO AS tipo_lote
        FROM SE_SELOS S
        LEFT JOIN SE_ATOS A ON A.cd_ato = S.CD_ATO
        LEFT JOIN SE_LOTES L ON L.cd_lote = S.CD_LOTE AND L.ano_cad = S.ANO_CAD
        WHERE S.NU_SELO = ?1 AND S.CD_LOTE <> 0 AND (?3 OR S.ANO_CAD = ?2)
        ORDER BY S.ANO_CAD = ?2 DESC, CAST(S.ANO_CAD AS INTEGER) % 100 DESC
        LIMIT 1)";
    return base.Executa(selo, {numero.trimmed(), txtAnoCad->texto().trimmed(), ano == Ano::Qualquer});
}

/// The checks that "&Pesquisar" and the first seal of a swap have in common.
bool frmManutencaoSelos::achaNumero()
{
    if (txtNumSelo1->texto().trimmed().isEmpty()) return recusa("Selo Incorreto!", txtNumSelo1);
    if (txtAnoCad->texto().trimmed().isEmpty()) return recusa("Informe o Ano de Cadastro do Lote!", txtAnoCad);
    RsSelo1 = leSelo(txtNumSelo1->texto(), Ano::Digitado);
    if (RsSelo1.RecordCount()) return true;
    return recusa("Este selo não existe no banco de dados !", txtNumSelo1);
}

void frmManutencaoSelos::pesquisa()
{
    esquece();
    if (!achaNumero()) return;
    const int situacao = RsSelo1.valor("CD_SITUACAO").toInt();
    if (modo == Modo::Reutiliza) {
        if (situacao != seloLivre && situacao != seloEstornado)
            return recusaSelo("Este selo não pode ser reutilizado, está cancelado ou ativo !", Icone::Critico);
        cmdPesquisaSelo1->show();
        mensagem("Selecione o registro para ativar o selo !");
        foca(cmdPesquisaSelo1);
    } else if (modo == Modo::Estorno) {
        if (situacao == seloLivre) return recusaSelo("Este selo ainda não foi usado !", Icone::Informacao);
        // a reversed seal may have been cancelled afterwards
        if (situacao == seloEstornado || (situacao == seloCancelado && RsSelo1.valor("id_lancto").isNull()))
            return recusaSelo("Este Selo já foi estornado anteriormente !", Icone::Informacao);
    }
    QList<ctlGrade::Coluna> colunas{{"Nº do Selo", 1500}, {"Termo", 900},   {"Livro", 700},
                                    {"Folha", 700},       {"Cod.Ato", 700}, {"Descrição do Ato", 5000}};
    const QStringList todas = RsSelo1.colunas(); // the seal's own columns follow; the last one, the lot's type, is not shown
    for (const QString &coluna : todas.mid(colunas.size(), todas.size() - colunas.size() - 1))
        colunas << ctlGrade::Coluna{coluna};
    DataGrid1->colunas(colunas);
    DataGrid1->dados(RsSelo1);
    btnConfirmar->setEnabled(modo != Modo::Reutiliza);
}

void frmManutencaoSelos::reutilizaEm(const QString &tipo, const Assento &assento)
{
    txtNuTermo1->setText(assento.termo.value_or(""));
    txtNuLivro1->setText(assento.livro.value_or(""));
    txtNuFolha1->setText(assento.folha.value_or(""));
    // Another record of the same kind keeps the act that the clerk has chosen.
    const bool mantemAto = FLAG_TIPO_ATO == tipo && visivel(frRegistro1);
    FLAG_TIPO_ATO = tipo;
    if (!mantemAto) mostraCamposReutiliza();
    btnConfirmar->setEnabled(true);
}

void frmManutencaoSelos::mostraCamposReutiliza()
{
    const bool notas = FLAG_TIPO_ATO == TipoAto::notas;
    frRegistro1->show();
    cmdPesquisar->hide();
    for (ctlTexto *posicao : {txtNuTermo1, txtNuLivro1, txtNuFolha1}) mostraCampo(posicao, !notas);
    for (QWidget *valor : {txtNuImoveis, txtValorRef, txtValorAvaliacao}) mostraCampo(valor, notas);
    chkAtoGratuito->setChecked(false);
    optAtoIndividual1->setChecked(true);
    escolha.limpa();
    foca(txtCodAto1);
}

/// What a seal was used for, into the fields of its side of a swap.
static void mostraUso(const clsRegistros &selo, ctlData *data, ctlTexto *termo, ctlTexto *livro, ctlTexto *folha, ctlTexto *ato,
                      QLabel *descricao, ctlTexto *obs)
{
    data->setData(selo.valor("DT_LANCTO").toDate());
    termo->setText(selo["TERMO"]);
    livro->setText(selo["LIVRO"]);
    folha->setText(selo["FOLHA"]);
    ato->setText(selo["CD_ATO"]);
    const bool atoSumiu = selo.valor("ATO").isNull() && selo.valor("CD_ATO").toLongLong() > 0;
    descricao->setText(atoSumiu ? "Descrição do ato não encontrada !" : selo["DESCRICAO"]);
    obs->setText(selo["no_observacao"]);
}

void frmManutencaoSelos::achaSelo1()
{
    esquece();
    if (!achaNumero()) return;
    if (RsSelo1.valor("CD_SITUACAO").toInt() != seloUsado)
        return recusaSelo("Este selo não foi ativado ou está cancelado !", Icone::Critico);
    optAtoIndividual1->setChecked(true);
    mostraUso(RsSelo1, mskDtLancto1, txtNuTermo1, txtNuLivro1, txtNuFolha1, txtCodAto1, lblDescricaoAto1, txtObs1);
    frRegistro1->show();
    for (QWidget *segundo : QList<QWidget *>{txtNumSelo2, cmdPesquisaSelo2}) segundo->setEnabled(true);
    foca(txtNumSelo2);
}

void frmManutencaoSelos::mostraAto1()
{
    lblDescricaoAto1->setText(
        base.Executa("SELECT no_descricao FROM SE_ATOS WHERE cd_ato = ?", {txtCodAto1->texto().toLongLong()})["no_descricao"]);
}

void frmManutencaoSelos::achaSelo2()
{
    const auto recusaEEsvazia = [this](const char *texto) {
        avisaNoCampo(texto, txtNumSelo2);
        txtNumSelo2->clear();
    };
    const QString numero = txtNumSelo2->texto().trimmed();
    if (numero.isEmpty()) return avisaNoCampo("Selo Incorreto!", txtNumSelo2);
    if (numero == txtNumSelo1->texto().trimmed()) return avisaNoCampo("O 2º selo não pode ser igual ao primeiro !", txtNumSelo2);
    const clsRegistros selo = leSelo(numero, Ano::Qualquer);
    if (!selo.RecordCount()) return avisaNoCampo("Este selo não existe no banco de dados !", txtNumSelo2);
    if (selo.valor("CD_SITUACAO").toInt() != seloUsado) return recusaEEsvazia("Este selo não foi ativado ou está cancelado !");
    if (selo.valor("tipo_lote") != RsSelo1.valor("tipo_lote"))
        return recusaEEsvazia("O tipo do lote do 1º Selo não corresponde ao do 2º !");

    RsSelo2 = selo;
    mostraUso(RsSelo2, mskDtLancto2, txtNuTermo2, txtNuLivro2, txtNuFolha2, txtCodAto2, lblDescricaoAto2, txtObs2);
    frRegistro2->show();
    btnConfirmar->setEnabled(true);
}
