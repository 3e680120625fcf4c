#include "fees_seals/frmLotes.h"
#include "core/Functions.h"
#include "core/Seguranca.h"
#include "core/dinheiro.h"
#include "core/globais.h"
#include "core/mdFuncoes.h"
#include "core/windows/frmSenhaMestre.h"
#include "core/windows/recusa.h"
#include "fees_seals/frmSplashCriaSelos.h"
#include "fees_seals/selo.h"
#include "platform/Estacao.h"
#include <QRegularExpressionValidator>

static void completa(ctlTexto *campo, int casas)
{
    campo->setText(Seguranca::CompletaEsquerda(mdFuncoes::SoNumeros(campo->texto()), casas, '0'));
}

frmLotes::frmLotes() : clsJanela("frmLotes", "Cadastro de Lote de Selo Digital")
{
    cmbTipoLote->acrescenta({"", "Padrão", "Isento", "Arquivamento", "Selo Digital", "Reconhecimento de Firma", "Autenticação"});
    cmbSituacao->acrescenta({"Ativo", "Bloqueado", "Completo"});
    for (ctlData *data : {mskDtCadastro, mskDtCompra}) data->semRegraDeSaida();
    for (const auto &[campo, letras] : std::initializer_list<std::pair<ctlTexto *, int>>{{txtHora, 5},
                                                                                         {txtNuGuia, 20},
                                                                                         {txtCNS, 6},
                                                                                         {txtCCL, 3},
                                                                                         {txtAno, 2},
                                                                                         {txtNuLote, 2},
                                                                                         {txtNuInicial, 5},
                                                                                         {txtNuFinal, 5}})
        campo->setMaxLength(letras);
    for (ctlTexto *campo : {txtAno, txtNuLote, txtNuInicial, txtNuFinal}) campo->soDigitos();
    txtValor->monetario();
    txtNuSelos->largura(7);
    txtCCL->maiusculas();
    txtCCL->setValidator(new QRegularExpressionValidator(QRegularExpression("\\D*"), txtCCL));
    GridLotes->altura(10);
    cmdIncluir->setText("&Incluir");
    cmdAlterar->setText("&Alterar");
    cmdExcluir->setText("&Excluir");
    cmdConfirmar->setText("&Confirmar");
    cmdRetornar->setText("&Retornar");
    monta(coluna({estica(GridLotes),
                  quadro("Detalhes do Registro",
                         coluna({linha({"Data:", mskDtCadastro, "Compra:", mskDtCompra, "Hora:", txtHora,
                                        "Nº da Guia:", txtNuGuia, "Valor:", txtValor, mola()}),
                                 linha({"CNS:", txtCNS,      ".",        "CCL:",         txtCCL,     ".",           "Ano:",
                                        txtAno, ".",         "Seq:",     txtNuLote,      ".",        "Nº Inicial:", txtNuInicial,
                                        "/",    "Nº Final:", txtNuFinal, "Nº de Selos:", txtNuSelos, mola()}),
                                 linha({"Tipo:", cmbTipoLote, "Situação:", cmbSituacao, mola()})})),
                  botoes({cmdIncluir, cmdAlterar, cmdExcluir, cmdConfirmar, cmdRetornar})}));

    ao(GridLotes, [this] { mostraLote(); });
    aoSair(mskDtCompra, [this] {
        if (mskDtCompra->vazio() || mskDtCompra->data().isValid() || vaiPara(cmdRetornar)) return;
        mensagem("Data da compra inválida!");
        voltaFoco(mskDtCompra);
    });
    for (ctlTexto *campo : {txtAno, txtNuLote, txtNuInicial, txtNuFinal}) aoSair(campo, [this] { formata(); });
    ao(cmdIncluir, [this] { Inclui(); });
    ao(cmdAlterar, [this] {
        if (GridLotes->linha() < 0) return;
        muda(Alteracao);
        foca(cmbSituacao);
    });
    ao(cmdExcluir, [this] { Exclui(); });
    ao(cmdConfirmar, [this] { Confirma(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmLotes::CarregaLotes(const QString &lote, const QString &ano)
{
    muda(Consulta);
    cmbTipoLote->setIndice(int(TipoSelo::Digital));
    const clsRegistros lotes = AbreDados.Executa(
        "SELECT dt_cad, dt_compra, hora_compra, nu_guia, valor, cd_cns, cd_ccl, ano_cad, cd_lote, selo_inicial, "
        "selo_final, cd_tipo, cd_situacao FROM SE_LOTES ORDER BY cd_registro, dt_cad, ano_cad, cd_lote");
    GridLotes->dados(lotes);
    if (!lotes.RecordCount()) mostraLote(); // nothing stays of a deleted one
    GridLotes->resizeColumnsToContents();
    for (const auto &linha : lotes)
        if (linha["cd_lote"] == lote && linha["ano_cad"] == ano) GridLotes->setLinha(linha.n);
}

void frmLotes::muda(Modo modo)
{
    ModoEdicao = modo;
    for (const auto &[coluna, campo] : campos) campo->setEnabled(modo == Inclusao && campo != mskDtCadastro && campo != txtCNS);
    for (QWidget *campo : QList<QWidget *>{txtNuSelos, cmbTipoLote}) campo->setEnabled(false);
    cmbSituacao->setEnabled(modo != Consulta);
    GridLotes->setEnabled(modo == Consulta); // another row would take the place of what was typed
    for (QPushButton *botao : {cmdIncluir, cmdAlterar, cmdExcluir}) botao->setEnabled(modo == Consulta);
    cmdConfirmar->setEnabled(modo != Consulta);
}

void frmLotes::mostraLote()
{
    const clsRegistros &lote = GridLotes->registros();
    txtNuSelos->clear();
    for (const auto &[coluna, campo] : campos) escreve(campo, lote.valor(coluna).isNull() ? "" : lote[coluna]);
    formata();
    const auto indice = [&](const char *coluna) { return lote.valor(coluna).isNull() ? -1 : lote.valor(coluna).toInt(); };
    cmbTipoLote->setIndice(indice("cd_tipo"));
    cmbSituacao->setIndice(indice("cd_situacao"));
}

void frmLotes::formata()
{
    for (ctlTexto *campo : {txtAno, txtNuLote})
        if (!campo->texto().isEmpty()) completa(campo, 2);
    for (ctlTexto *campo : {txtNuInicial, txtNuFinal})
        if (!campo->texto().isEmpty()) completa(campo, 5);
    if (!txtNuInicial->texto().isEmpty() && !txtNuFinal->texto().isEmpty())
        txtNuSelos->setText(QString::number(txtNuFinal->texto().toInt() - txtNuInicial->texto().toInt() + 1));
}

void frmLotes::Inclui()
{
    muda(Inclusao);
    for (const auto &[coluna, campo] : campos) escreve(campo, "");
    txtNuSelos->clear();
    mskDtCadastro->setData(Estacao::hoje());
    txtCNS->setText(CodigoServentiaCNJ.trimmed());
    txtAno->setText(Estacao::hoje().toString("yy"));
    cmbTipoLote->setIndice(int(TipoSelo::Digital));
    cmbSituacao->setIndice(loteAtivo);
    foca(mskDtCompra);
}

void frmLotes::Exclui()
{
    if (GridLotes->linha() < 0 || !pergunta("Confirma exclusão do lote?", "Controle de Selos", Padrao::Nao)) return;
    const auto senha = nova<frmSenhaMestre>();
    senha->mostraModal(this);
    if (!senha->SenhaCorreta ||
        !pergunta("A exclusão do lote também irá excluir todos os selos, confirma? ", "Controle de Selos", Padrao::Nao))
        return;
    // the oldest lots have no year
    const QVariantList lote{GridLotes->registros().valor("cd_lote"), GridLotes->registros().valor("ano_cad")};
    const bool excluido = gravaOuRecusa({Banco::FI}, [&]() -> QString {
        if (AbreDados
                .Executa("SELECT 1 FROM SE_SELOS WHERE CD_LOTE = ? AND ANO_CAD IS ? AND CD_SITUACAO IN (?, ?) LIMIT 1",
                         lote + QVariantList{seloUsado, seloCancelado})
                .RecordCount())
            return "Há selos utilizados ou cancelados neste lote. Ele não pode ser excluído.\n"
                   "Para tirá-lo de uso, altere a situação para \"Bloqueado\".";
        AbreDados.ExeCommand("DELETE FROM SE_LOTES WHERE cd_lote = ? AND ano_cad IS ?", lote);
        AbreDados.ExeCommand("DELETE FROM SE_SELOS WHERE CD_LOTE = ? AND ANO_CAD IS ?", lote);
        return "";
    });
    if (excluido) CarregaLotes();
}

void frmLotes::Confirma()
{
    if (txtNuLote->texto().toInt() <= 0) {
        recusa("O campo CCL (Número do Lote) está em branco. Favor informar!", txtNuLote);
        return;
    }
    if (ModoEdicao == Alteracao) return alteraSituacao();
    if (pergunta("Confirma inclusão do lote?") && ValidaFormulario()) grava();
}

bool frmLotes::ValidaFormulario()
{
    static const QRegularExpression tresLetras("^[A-Z]{3}$");
    if (mskDtCompra->vazio()) return recusa(" O campo data da compra está em branco. Favor informar!", mskDtCompra);
    if (!mskDtCompra->data().isValid()) return recusa("Data da compra inválida,informe uma data válida!", mskDtCompra);
    for (const auto &[campo, nome] :
         std::initializer_list<std::pair<QLineEdit *, const char *>>{{txtHora, "hora da compra"},
                                                                     {txtNuGuia, "número da guia"},
                                                                     {txtValor, "valor"},
                                                                     {txtAno, "ano"},
                                                                     {txtCCL, "Seq (Código de Controle)"},
                                                                     {txtNuInicial, "número inicial"},
                                                                     {txtNuFinal, "número final"}})
        if (campo->text().isEmpty()) return recusa(QString("O campo %1 está em branco. Favor informar!").arg(nome), campo);
    if (!Functions::HoraValida(txtHora->texto())) return recusa("Hora da compra inválida,informe uma hora válida!", txtHora);
    if (!dinheiro::digitadoOuZero(txtValor->texto())) return recusa("Informe um valor válido em Valor.", txtValor);
    if (!tresLetras.match(txtCCL->texto().trimmed()).hasMatch())
        return recusa("A série do lote deverá conter 3 letras maiúsculas", txtCCL);
    if (txtNuFinal->texto().toInt() <= txtNuInicial->texto().toInt())
        return recusa("Número inicial maior ou igual que o número final", txtNuInicial);
    return true;
}

void frmLotes::grava()
{
    const auto criacao = nova<frmSplashCriaSelos>();
    for (const auto &[coluna, campo] : campos) criacao->lote[coluna] = textoDe(campo).trimmed();
    criacao->lote.insert({{"dt_cad", mskDtCadastro->data()},
                          {"dt_compra", mskDtCompra->data()},
                          {"valor", dinheiro::digitadoOuZero(txtValor->texto()).value_or(0) / 100.0},
                          {"cd_lote", txtNuLote->texto().toInt()},
                          {"selo_inicial", txtNuInicial->texto().toInt()},
                          {"selo_final", txtNuFinal->texto().toInt()},
                          {"cd_tipo", cmbTipoLote->indice()},
                          {"cd_situacao", cmbSituacao->indice()}});
    criacao->mostraModal(this);
    if (!criacao->motivo.isEmpty()) {
        recusa(criacao->motivo, txtNuLote);
        return;
    }
    if (!criacao->criado) return mensagem("Um erro grave ocorreu!", Icone::Critico, "LOTE NÃO CADASTRADO!");
    mensagem("Lote criado com sucesso!");
    CarregaLotes(QString::number(txtNuLote->texto().toInt()), txtAno->texto());
}

void frmLotes::alteraSituacao()
{
    if (!pergunta("Confirma alteração do lote?")) return;
    if (cmbSituacao->indice() < 0) {
        recusa("O campo situação está em branco. Favor informar!", cmbSituacao);
        return;
    }
    const clsRegistros lote = GridLotes->registros();
    const int linhas = AbreDados.ExeCommand("UPDATE SE_LOTES SET cd_situacao = ? WHERE cd_lote = ? AND ano_cad IS ?",
                                            {cmbSituacao->indice(), lote.valor("cd_lote"), lote.valor("ano_cad")});
    if (!AbreDados.DadosOK()) return;
    if (linhas)
        mensagem("Lote alterado com sucesso!");
    else
        mensagem(outroExcluiu, Icone::Critico);
    CarregaLotes(lote["cd_lote"], lote["ano_cad"]);
}
