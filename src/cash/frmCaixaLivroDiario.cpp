#include "cash/frmCaixaLivroDiario.h"
#include "cash/frmCaixaCadLivroAuxiliar.h"
#include "cash/livroDiario.h"
#include "cash/rptCaixa.h"
#include "core/sessao.h"
#include "core/windows/frmCalendario.h"
#include "core/windows/recusa.h"
#include "platform/clsBaseRc.h"
#include <QScopeGuard>

frmCaixaLivroDiario::frmCaixaLivroDiario() : clsJanela("frmCaixaLivroDiario", "Livro Diário Auxiliar")
{
    for (ctlData *data : {mskDtIni, mskDtFim}) data->semRegraDeSaida();
    ligaCalendario(this, cmdDtIni, mskDtIni);
    ligaCalendario(this, cmdDtFim, mskDtFim);
    cmdDtIni->setToolTip("Data inicial");
    cmdDtFim->setToolTip("Data Final");
    cmdGerar->setText("&Gerar Livro");
    cmdGerar->setToolTip("Gerar Livro Diário Auxiliar");
    cmdExcluir->setText("&Excluir");
    cmdIncluirLivro->setText("I&ncluir Livro");
    cmdImprimir->setText("&Imprimir");
    cmdRetornar->setText("&Retornar");
    lblAguarde->setText("Aguarde... Gerando o Livro Diário Auxiliar.");
    txtNuLivroImpressao->soDigitos();
    txtNuLivroImpressao->setMaxLength(6);
    grdLivroDiario->altura(8);
    grdLivroDiario->colunas({{"", 600},
                             {"Data Inicial:", 1500, formatoDeData},
                             {"Data Final:", 1500, formatoDeData},
                             {"Livro:", 900},
                             {"Ult.Folha:", 1100},
                             {"Qtde Registro(s):", 1500}});
    monta(coluna({destaca(new QLabel("Livro de Registro Diário Auxiliar de Receitas e Despesas")),
                  quadro("Período:", linha({"De:", mskDtIni, cmdDtIni, "Até:", mskDtFim, cmdDtFim, mola(), destaca(cmdGerar)})),
                  estica(grdLivroDiario), linha({lblRegistros, mola(), lblAguarde, barra}),
                  quadro("Impressão", linha({"Livros abertos:", cmbLivro, "Livro:", txtNuLivroImpressao, mola(), cmdImprimir})),
                  botoes({cmdExcluir, cmdIncluirLivro, cmdRetornar})}));
    mostraTrabalho(false);

    ao(grdLivroDiario, [this] { mostraPosicao(grdLivroDiario->linha() + 1); });
    connect(cmbLivro, &QComboBox::textActivated, txtNuLivroImpressao, &QLineEdit::setText);
    ao(cmdGerar, [this] { gera(); });
    ao(cmdExcluir, [this] { exclui(); });
    ao(cmdIncluirLivro, [this] { incluiLivro(); });
    ao(cmdImprimir, [this] { imprime(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmCaixaLivroDiario::aoCarregar() { CarregaGeracoes(); }

void frmCaixaLivroDiario::CarregaGeracoes()
{
    grdLivroDiario->dados(clsBaseRc(Banco::FI).Executa(
        "SELECT ID_GER, DT_INI_GER, DT_FIM_GER, NU_LIVRO, NU_FOLHA, QTDE_REG FROM SE_LIVRO_DIARIO_GERACAO ORDER BY ID_GER DESC"));
    mostraPosicao(0);
    CarregaLivrosAbertos(); // a generation may have run on into the next number
}

void frmCaixaLivroDiario::mostraPosicao(int linha)
{
    lblRegistros->setText(QString("Registro %1 de %2").arg(linha).arg(grdLivroDiario->linhas()));
}

void frmCaixaLivroDiario::CarregaLivrosAbertos()
{
    cmbLivro->limpa();
    for (const livroDiario::Livro &livro : livroDiario::livros())
        if (livro.aberto) cmbLivro->acrescenta(QString::number(livro.numero));
    cmbLivro->setIndice(0);
}

void frmCaixaLivroDiario::incluiLivro()
{
    nova<frmCaixaCadLivroAuxiliar>()->mostraModal(this);
    CarregaLivrosAbertos();
}

bool frmCaixaLivroDiario::podeGerar()
{
    const QDate de = mskDtIni->data(), ate = mskDtFim->data();
    if (!de.isValid()) return recusa("Data Inicial Inválida!", mskDtIni);
    if (!ate.isValid() || ate < de) return recusa("Data Final Inválida!", mskDtFim);
    CarregaLivrosAbertos(); // another workstation may have registered one
    if (!cmbLivro->count()) {
        mensagem("Favor realizar o Cadastro do Livro!", Icone::Critico);
        incluiLivro();
        return false;
    }
    if (livroDiario::periodoGerado(de, ate)) return recusa("Período informado já foi GERADO!", mskDtIni);
    return true;
}

void frmCaixaLivroDiario::mostraTrabalho(bool sim)
{
    lblAguarde->setVisible(sim);
    barra->setVisible(sim);
    for (QPushButton *botao : {cmdGerar, cmdExcluir, cmdIncluirLivro, cmdImprimir, cmdRetornar}) botao->setEnabled(!sim);
}

void frmCaixaLivroDiario::gera()
{
    if (!podeGerar()) return;
    foca(grdLivroDiario);
    mostraTrabalho(true);
    const auto libera = qScopeGuard([this] { mostraTrabalho(false); });
    const bool gerou = livroDiario::gera(mskDtIni->data(), mskDtFim->data(), [this](int feitos, int total) {
        barra->setMaximum(total);
        barra->setValue(feitos);
        cedeVez();
    });
    if (gerou) CarregaGeracoes();
}

void frmCaixaLivroDiario::exclui()
{
    if (grdLivroDiario->linha() < 0) return;
    const qint64 geracao = grdLivroDiario->registros().valor("ID_GER").toLongLong();
    if (const QString recusa = livroDiario::geracoesPosteriores(geracao); !recusa.isEmpty())
        return mensagem(recusa, Icone::Critico);
    if (!pergunta("Confirma a Exclusão?", Padrao::Nao)) return;
    livroDiario::desfaz(geracao);
    CarregaGeracoes();
}

void frmCaixaLivroDiario::imprime()
{
    if (txtNuLivroImpressao->texto().isEmpty())
        return avisaNoCampo("Informe o número do Livro a ser impresso!", txtNuLivroImpressao, Icone::Informacao);
    const clsRegistros linhas = livroDiario::linhasImpressas(txtNuLivroImpressao->texto().toLongLong());
    if (!linhas.RecordCount()) return;
    rptCaixaLivroDiarioAuxiliar livro;
    livro["lblCartorio"].texto =
        Config.NoCartorio.trimmed() + '\n' + Config.NoCidade.trimmed().toUpper() + " - " + Config.NoEstado.trimmed().toUpper();
    livro.dados(linhas);
    livro.mostraModal();
}
