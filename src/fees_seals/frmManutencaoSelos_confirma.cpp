#include "core/Functions.h"
#include "core/windows/recusa.h"
#include "fees_seals/frmEstampaSelos.h"
#include "fees_seals/frmManutencaoSelos.h"
#include "fees_seals/manutencaoSelos.h"
#include "platform/Estacao.h"
#include <QApplication>

static Selo selo(const clsRegistros &achado) { return selo(*achado.begin()); }

void frmManutencaoSelos::confirma()
{
    if (!RsSelo1.RecordCount()) {
        if (modo == Modo::Cancela) pesquisa(); // only here the button is enabled before any search
        return;
    }
    switch (modo) {
    case Modo::Cancela: return cancela();
    case Modo::Estorno: return estorna();
    case Modo::Reutiliza: return reutiliza();
    case Modo::Troca: return troca();
    }
}

void frmManutencaoSelos::cancela()
{
    const int situacao = RsSelo1.valor("CD_SITUACAO").toInt();
    if (situacao == seloCancelado) return recusaSelo("Este selo já está cancelado !", Icone::Critico);
    if (situacao == seloLivre) return recusaSelo("Este selo ainda não foi usado !", Icone::Critico);
    if (!pergunta("Confirma o cancelamento do selo nº " + txtNumSelo1->texto() + " ?", Padrao::Nao)) return;
    const QString motivo = digita("Digite o motivo do cancelamento:", "Cancelamento de Selos").trimmed();
    if (motivo.isEmpty()) {
        QApplication::beep();
        return mensagem("Não é possivel cancelar o selo sem digitar o motivo !", Icone::Critico);
    }
    const bool feito = cancelaSelo(selo(RsSelo1), motivo);
    txtNumSelo1->clear();
    foca(txtNumSelo1);
    if (!feito) return;
    QApplication::beep();
    mensagem("O Selo foi cancelado com sucesso !");
}

void frmManutencaoSelos::estorna()
{
    const QString numero = txtNumSelo1->texto().trimmed();
    if (!pergunta("Confirma o estorno do lançamento? Selo nº " + numero, Padrao::Nao)) return;
    const bool feito = estornaSelos({selo(RsSelo1)});
    esquece();
    if (!feito) return;
    QApplication::beep();
    mensagem("O Selo nº " + numero + " foi estornado com sucesso !");
}

bool frmManutencaoSelos::confereReutilizacao()
{
    const bool grupo = optGrupo->isChecked();
    ctlTexto *codigo = grupo ? txtCodGrupo : txtCodAto1;
    const struct {
        bool falta;
        const char *texto;
        QWidget *campo;
    } exigencias[] = {
        {!mskDtLancto1->data().isValid(), "O campo Data de Lançamento é obrigatório !", mskDtLancto1},
        {codigo->texto().isEmpty(), grupo ? "O campo Codigo do Grupo é obrigatório !" : "O campo Codigo do Ato é obrigatório !",
         codigo},
        {habilitado(txtValorRef) && txtValorRef->texto().toDouble() <= 0, "O campo Valor de Referência é obrigatório !",
         txtValorRef},
        {txtQtdeOcorrencias->texto().toInt() <= 0, "O campo Quantidade de Ocorrências é obrigatório !", txtQtdeOcorrencias},
        {chkAtoGratuito->isChecked() && cboAtosGratuitos->indice() < 0, "O campo Observação do Ato Gratuito é obrigatório !",
         cboAtosGratuitos},
        {escolha.descricao().isEmpty(), grupo ? "Selecione um Grupo válido !" : "Selecione um Ato válido !",
         grupo ? cmdPesquisaGrupo : cmdPesquisaAto1}};
    for (const auto &exigencia : exigencias)
        if (exigencia.falta) {
            QApplication::beep();
            return recusa(exigencia.texto, exigencia.campo);
        }
    return true;
}

void frmManutencaoSelos::reutiliza()
{
    if (!confereReutilizacao()) return;
    Cobranca cobranca;
    cobranca.termo = txtNuTermo1->texto();
    cobranca.livro = txtNuLivro1->texto();
    cobranca.folha = txtNuFolha1->texto();
    cobranca.observacao = txtObs1->texto();
    cobranca.dtRegistro = Estacao::hoje();
    cobranca.dtLancto = mskDtLancto1->data();
    if (FLAG_TIPO_ATO == TipoAto::nascimento) cobranca.tipoCertidao = "N";
    if (FLAG_TIPO_ATO == TipoAto::obito) cobranca.tipoCertidao = "O";
    escolha.entrega(cobranca);
    cobranca.reutiliza = {selo(RsSelo1)};
    if (!cobranca.confere()) return;
    if (const qint64 total = cobranca.aReceber(); total > 0)
        cobranca.parcelas = {
            {total, cobranca.dtLancto, cobranca.dtLancto, cobranca.observacao.trimmed(), {}, {}, {}}}; // paid at once
    if (!cobranca.grava()) return;

    DataGrid1->solta();
    frRegistro1->hide();
    cmdPesquisaSelo1->hide();
    btnConfirmar->setEnabled(false);
    txtNumSelo1->setEnabled(false); // the stamp is of this seal
    txtAnoCad->setEnabled(false);
    mensagem("O Selo foi reutilizado com sucesso !");
    cmdGerarEstampa->show();
    if (pergunta("Deseja gerar a Estampa do Selo?")) geraEstampa();
}

void frmManutencaoSelos::geraEstampa()
{
    frmEstampaSelos::mostraEstampa(selo(RsSelo1).codigo(), taxasDoSelo(selo(RsSelo1)), this);
}

void frmManutencaoSelos::troca()
{
    mostraAto1();
    if (lblDescricaoAto1->text().isEmpty() && txtCodAto1->texto() != RsSelo1["CD_ATO"])
        return avisaNoCampo("Ato não encontrado !", txtCodAto1);
    const bool feito = trocaSelos(selo(RsSelo1), selo(RsSelo2), txtCodAto1->texto().toLongLong());
    if (feito) mensagem("O Selo foi trocado com sucesso !");
    txtNumSelo1->clear();
    foca(txtNumSelo1);
}
