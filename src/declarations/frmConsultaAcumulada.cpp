#include "declarations/frmConsultaAcumulada.h"
#include "core/dinheiro.h"
#include "core/windows/recusa.h"
#include "declarations/frmConsultaAcumuladaDetalhe.h"
#include "declarations/rptDae.h"
#include "fees_seals/frmSelos.h"

static constexpr int linhasPorGuia = 10;

static void avisaPeriodoVazio()
{
    QApplication::beep();
    mensagem("Nenhum selo foi ativado neste período!", Icone::Critico);
}

bool frmConsultaAcumulada::resume(QDate de, QDate ate)
{
    if (!de.isValid() || !ate.isValid()) return recusa("Datas incorretas!", nullptr);
    const QList<dae::Linha> todas = dae::linhas(de, ate);
    if (todas.isEmpty()) avisaPeriodoVazio();
    return dae::gravaImprimeDae(todas);
}

frmConsultaAcumulada::frmConsultaAcumulada() : clsJanela("frmConsultaAcumulada", "Impressão do DAE")
{
    for (ctlData *data : {mskDtInicial, mskDtFinal, mskVencto}) data->semRegraDeSaida();
    optPeriodo->setText("Período de Referência");
    chkMostraPeriodo->setText(" Imprime período de Referência");
    chkSomenteDae->setText("Somente  DAE");
    Option1->setText("Confome a Pesquisa");
    optQtdeFolha->setText("Cada quantidade de ato num DAE,  identificando Termo, Livro, Folha do registro");
    optAtoFolha->setText("Cada Ato numa folha");
    lblTitulo->setText("  Qtde            Descrição                   Vr.Recolher    Vr.Emol.");
    lblHelp->setText("Marque a linha desejada e Pressione F3 para detalhes.");
    for (QWidget *colunas : QList<QWidget *>{lblTitulo, lstMostra}) colunas->setFont(QFont("Courier New", 10));
    lstMostra->marcavel();
    lstMostra->linhas(12);
    lstMostra->setMinimumWidth(620);
    cmdPesquisar->setText("&Pesquisar");
    cmdMarcaTodos->setText("&Marca Todos");
    cmdImprimeDae->setText("&Imprimir");
    cmdIncluirDAE->setText("&Incluir no DAE");
    cmdRetornar->setText("&Retornar");
    destaca(cmdImprimeDae);
    monta(coluna({quadro("Período", coluna({linha({"de", mskDtInicial, "até", mskDtFinal, cmdPesquisar, mola()}),
                                            linha({optPeriodo, chkMostraPeriodo, chkSomenteDae, mola()})})),
                  lblTitulo, estica(lstMostra), linha({lblHelp, mola(), "Total", lblSomaDae}),
                  quadro("Impressão do DAE", coluna({Option1, optQtdeFolha, optAtoFolha, ficha({{"Vencimento", mskVencto}})})),
                  botoes({cmdMarcaTodos, cmdImprimeDae, cmdIncluirDAE, cmdRetornar})}));
    for (QAbstractButton *inicial : QList<QAbstractButton *>{optPeriodo, chkMostraPeriodo, Option1}) inicial->setChecked(true);

    // Else a document would name one period and hold the fees of another.
    for (ctlData *limite : {mskDtInicial, mskDtFinal}) ao(limite, [this] { esvazia(); });
    ao(cmdPesquisar, [this] { pesquisa(); });
    ao(cmdMarcaTodos, [this] { marcaTodos(); });
    ao(cmdImprimeDae, [this] { imprime(); });
    ao(cmdIncluirDAE, [this] { inclui(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

bool frmConsultaAcumulada::aoTeclar(QKeyEvent *tecla)
{
    if (tecla->key() != Qt::Key_F3 || lstMostra->indice() < 0) return false;
    nova<frmConsultaAcumuladaDetalhe>(linhas[lstMostra->indice()])->mostraModal(this);
    pesquisa();
    return true;
}

void frmConsultaAcumulada::esvazia()
{
    linhas.clear();
    lstMostra->limpa();
    lblSomaDae->clear();
}

void frmConsultaAcumulada::pesquisa()
{
    esvazia();
    if (!mskDtInicial->data().isValid() || !mskDtFinal->data().isValid()) return avisaNoCampo("Datas incorretas!", mskDtInicial);
    linhas = dae::linhas(mskDtInicial->data(), mskDtFinal->data());
    qint64 total = 0;
    for (const dae::Linha &linha : linhas) {
        lstMostra->acrescenta(linha.texto());
        total += linha.recolher;
    }
    lblSomaDae->setText(dinheiro::semMilhar(total));
    if (linhas.isEmpty()) return avisaPeriodoVazio();
    lstMostra->setIndice(0);
    foca(lstMostra);
}

void frmConsultaAcumulada::marcaTodos()
{
    if (!pergunta("Marca todos?")) return;
    for (int i = 0; i < lstMostra->count(); ++i) lstMostra->marca(i);
    lstMostra->setIndice(0);
}

bool frmConsultaAcumulada::podeImprimir(qsizetype marcadas)
{
    if (Option1->isChecked() && marcadas > linhasPorGuia) return recusa("O sistema imprime 10 atos por Guia!", lstMostra);
    if (chkMostraPeriodo->isChecked()) {
        const QDate de = mskDtInicial->data(), ate = mskDtFinal->data();
        if (!de.isValid() || !ate.isValid()) return recusa("Datas incorretas!", mskDtInicial);
        if (de.month() != ate.month() || de.year() != ate.year())
            return recusa("O período deverá ser do próprio mês!", mskDtInicial);
    }
    if (mskVencto->errada()) return recusa("Data de vencimento inválida!", mskVencto);
    return pergunta("Imprime DAE?");
}

QList<dae::Guia> frmConsultaAcumulada::guiasDe(const QList<dae::Linha> &marcadas) const
{
    if (optAtoFolha->isChecked()) return dae::porAto(marcadas);
    if (optQtdeFolha->isChecked()) return dae::porLancamento(marcadas);
    return dae::conformePesquisa(marcadas);
}

void frmConsultaAcumulada::imprime()
{
    QList<dae::Linha> marcadas;
    for (int i = 0; i < linhas.size(); ++i)
        if (lstMostra->marcado(i)) marcadas << linhas[i];
    lstMostra->setIndice(0);
    if (!podeImprimir(marcadas.size())) return;
    if (!dae::gravaImprimeDae(Option1->isChecked() ? marcadas : QList<dae::Linha>())) return;

    CamposDae campos = CamposDae::doCartorio();
    campos.vencimento = textoData(mskVencto->data());
    if (chkMostraPeriodo->isChecked()) campos.periodo = textoData(mskDtInicial->data()) + " a " + textoData(mskDtFinal->data());
    QList<CamposDae> folhas;
    for (const dae::Guia &guia : guiasDe(marcadas)) {
        campos.historico = guia.historico;
        campos.receita = dinheiro::semMilhar(guia.valor);
        campos.total = campos.receita;
        folhas << campos;
    }
    if (!folhas.isEmpty()) rptDae(folhas, rptDae::Vias::Duas).mostraModal();
}

void frmConsultaAcumulada::inclui() { frmSelos::incluiNoDae(this); }
