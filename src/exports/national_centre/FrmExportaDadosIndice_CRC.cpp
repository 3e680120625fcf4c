#include "exports/national_centre/FrmExportaDadosIndice_CRC.h"
#include "core/Functions.h"
#include "core/mdFuncoes.h"
#include "exports/correcao.h"
#include "exports/periodo.h"
#include "platform/Caminhos.h"
#include "platform/Jet.h"
#include "platform/clsBaseRc.h"
#include "platform/estilo.h"

using namespace CargaCRC;

static QList<ctlGrade::Coluna> colunasDosErros(Livro livro)
{
    const QList<ctlGrade::Coluna> lugar{
        {"", 0}, {"Nº_do_Termo", 1095}, {"Nº_do_Livro", 1050}, {"Nº_da_Folha", 1050}, {"Nº_da_Matrícula", 2500}};
    if (livro == Casamentos)
        return lugar + QList<ctlGrade::Coluna>{{"Nome_do_Noivo", 2086},
                                               {"Nome_da_Noiva", 3000},
                                               {"Data_do_Casamento", 2086},
                                               {"Sexo_Noivo", 1000},
                                               {"Sexo_Noiva", 1000}};
    return lugar + QList<ctlGrade::Coluna>{{"Nome", 2086},
                                           {"Nome_da_Mãe", 3000},
                                           {livro == Nascimentos ? "Data_do_Nascimento" : "Data_do_Falecimento", 2086},
                                           {"Data_do_Registro", 2086}};
}

FrmExportaDadosIndice_CRC::FrmExportaDadosIndice_CRC()
    : clsJanela("FrmExportaDadosIndice_CRC", "Exportação de dados para CRC  - Central de Registro Civil")
{
    chkReprocessar->setText("Reprocessar Registros");
    chkReprocessar->setToolTip("Clique aqui se prcisar gerar novamente um período que já foi gerado!");
    cmdPesquisar->setText("&Pesquisar");
    cmdExportar->setText("&Gerar arquivo");
    cmdRetornar->setText("&Retornar");
    Frame1->setTitle(" Resumo dos Registros encontrados no Período");
    lblAguardDetalhes->setText("Aguarde... Processando Informações....");
    lblCliqueNaAba->setText("(*) Clique na aba correspondente ao módulo que precisa de ajuste!");
    lblCamposEmBranco->setText("(**) Os campos em branco deverão ser informados");
    lblPosicao->setText("0");
    lblBarra->setText("/");
    lblTotalReg->setText("0");

    abas(tabDados,
         {{"&1 Nascimento ", montaAba(Nascimentos)}, {"&2 Casamento", montaAba(Casamentos)}, {"&3 Óbito", montaAba(Obitos)}});
    quadro(Frame1, ficha({{"Total de Registros Encontrados para Inclusão", lblInclusao},
                          {"Total de Registros Encontrados para Alteração", lblAlteracao},
                          {"Total de Registros Encontrados para Exportação", lblTotal}}));
    monta(coluna(
        {linha({"Informe os Períodos de Pesquisa para os Registros Lavrados de: ", txtDtInicial, "até", txtDtFinal,
                chkReprocessar, cmdPesquisar, mola()}),
         estica(tabDados),
         linha({Frame1, estica(coluna({lblAguardDetalhes, lblCliqueNaAba, lblCamposEmBranco, mola(),
                                       linha({lblinformacao1, estica(ProgressBar1), lblPosicao, lblBarra, lblTotalReg})}))}),
         botoes({cmdExportar, cmdRetornar})}));
    for (QLabel *aviso : {lblAguardDetalhes, lblCliqueNaAba, lblCamposEmBranco}) aviso->hide();
    mostraAndamento(false);
    mostraResumo();
    cmdExportar->setEnabled(false);

    const auto pedeNovaPesquisa = [this] { cmdExportar->setEnabled(false); };
    for (ctlData *data : {txtDtInicial, txtDtFinal}) {
        data->semRegraDeSaida();
        ao(data, pedeNovaPesquisa);
    }
    ao(chkReprocessar, pedeNovaPesquisa);
    ao(tabDados, [this] { mostraResumo(); });
    ao(cmdPesquisar, [this] { cmdPesquisar_Click(); });
    ao(cmdExportar, [this] { cmdExportar_Click(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

QLayout *FrmExportaDadosIndice_CRC::montaAba(Livro livro)
{
    constexpr int larguraDeTodasAsColunas = 1100; // pixels: the clerk looks for the empty cell of a row
    const Aba &aba = m_abas[livro];
    aba.grade->setMinimumWidth(larguraDeTodasAsColunas);
    aba.grade->colunas(colunasDosErros(livro));
    aba.grade->hideColumn(Chave);
    aba.grade->altura(10);
    aba.grade->setToolTip("Duplo clique ou tecle \"ENTER\" para Abrir o Registro!");
    pinta(aba.quantidade, Tinta::alerta);
    aoEscolher(aba.grade, [=, this] { corrige(livro); });
    if (!aba.ausencias) return coluna({estica(aba.grade), aba.quantidade});
    ao(aba.grade, [=, this] { mostraAusencias(livro); });
    return coluna({estica(aba.grade), linha({aba.quantidade, aba.ausencias, mola()})});
}

/// A table that support leaves on the network drive goes into book E's database, once. Its file stays until it is copied whole.
static void subImportaTabelaBanco()
{
    const QString arquivo = clsBaseRc::DriveRede() + ":\\Vessora\\RegistroCivil\\BDIMPTBTEMP.mdb";
    clsBaseRc base(Banco::LivroE);
    if (!Caminhos::existe(arquivo) || base.TemEstaTabela("E_TEMP_OPC_DMAT")) return;
    Jet origem;
    if (!origem.abre(arquivo)) return;
    const clsRegistros linhas = origem.Executa("SELECT * FROM E_TEMP_OPC_DMAT");
    if (!linhas) return;
    QStringList colunas;
    for (QString nome : linhas.colunas()) colunas << '"' + nome.replace('"', "\"\"") + '"';
    const QString inclui = "INSERT INTO livroe.E_TEMP_OPC_DMAT VALUES (" + QStringList(colunas.size(), "?").join(", ") + ')';

    clsTransacao transacao({Banco::LivroE});
    base.ExeCommand("CREATE TABLE livroe.E_TEMP_OPC_DMAT (" + colunas.join(", ") + ')');
    for (int linha = 0; linha < linhas.RecordCount(); ++linha) {
        QVariantList valores;
        for (int c = 0; c < colunas.size(); ++c) valores << linhas.valor(linha, c);
        base.ExeCommand(inclui, valores);
    }
    if (transacao.grava()) Functions::ApagaArquivo(arquivo);
}

void FrmExportaDadosIndice_CRC::aoCarregar() { subImportaTabelaBanco(); }

Selecao FrmExportaDadosIndice_CRC::selecao() const
{
    return {txtDtInicial->data(), txtDtFinal->data(), chkReprocessar->isChecked()};
}

bool FrmExportaDadosIndice_CRC::confereLivros()
{
    const Ampulheta ampulheta;
    boolErroEncontrado = false;
    m_contagens = {};
    for (const Livro livro : livros) {
        cedeVez();
        const auto conferencia = confere(livro, selecao());
        if (!conferencia) return false;
        const int erros = conferencia->erros.RecordCount();
        m_contagens[livro] = conferencia->contagem;
        m_abas[livro].grade->dados(conferencia->erros);
        m_abas[livro].grade->hideColumn(Chave);
        m_abas[livro].quantidade->setText(erros ? QString("%1 Registro(s) Encontrado(s) com erro(s)!").arg(erros) : "");
        mostraAusencias(livro);
        if (erros) boolErroEncontrado = true;
    }
    return true;
}

void FrmExportaDadosIndice_CRC::cmdPesquisar_Click()
{
    cmdExportar->setEnabled(false);
    if (txtDtInicial->vazio() || txtDtFinal->vazio()) return mensagem("Informe o prazo!");
    if (!datasValidas(txtDtInicial, txtDtFinal)) return;
    lblAguardDetalhes->show();
    const bool conferidos = confereLivros();
    lblAguardDetalhes->hide();
    if (!conferidos) return;

    lblCamposEmBranco->setVisible(boolErroEncontrado);
    lblCliqueNaAba->setVisible(boolErroEncontrado);
    mostraResumo();
    if (boolErroEncontrado) {
        mensagem("Favor Ajustar Registros com Erros !!! ");
        foca(std::ranges::find_if(m_abas, [](const Aba &aba) { return aba.grade->linhas() > 0; })->grade);
    } else if (total(m_contagens)) {
        mensagem("Nenhum erro encontrado. Arquivo já pode ser Gerado !!! ");
        cmdExportar->setEnabled(true);
        foca(cmdExportar);
    } else {
        mensagem("Nenhum registro encontrado!!! ", Icone::Aviso);
    }
}

void FrmExportaDadosIndice_CRC::mostraResumo()
{
    const Contagem contagem = m_contagens[tabDados->currentIndex()];
    const int inclusoes = boolErroEncontrado ? 0 : contagem.inclusoes;
    lblInclusao->setNum(inclusoes);
    lblAlteracao->setNum(contagem.alteracoes);
    lblTotal->setNum(inclusoes + contagem.alteracoes);
}

void FrmExportaDadosIndice_CRC::mostraAusencias(Livro livro)
{
    constexpr int digitosDaMatricula = 32;
    const Aba &aba = m_abas[livro];
    if (!aba.ausencias) return;
    if (aba.grade->linha() < 0) return aba.ausencias->clear();
    const auto vazia = [&](int coluna) { return aba.grade->valor(coluna).trimmed().isEmpty(); };
    const auto digitos = [&](int coluna) { return mdFuncoes::SoNumeros(aba.grade->valor(coluna)).size(); };
    const std::pair<ColunaErro, bool> achados[] = {
        {Termo, Functions::Valor(aba.grade->valor(Termo)) == 0},
        {NumeroLivro, vazia(NumeroLivro)},
        {Folha, vazia(Folha)},
        {Matricula, digitos(Matricula) != digitosDaMatricula},
        {Nome, vazia(Nome)},
        {OutroNome, vazia(OutroNome)},
        {DataDoFato, vazia(DataDoFato)},
        {DataDoRegistro, vazia(DataDoRegistro)},
        {NumeroLivro, !vazia(NumeroLivro) && !digitos(NumeroLivro)},
        {Folha, !vazia(Folha) && !digitos(Folha)},
    };
    const QList<ctlGrade::Coluna> colunas = colunasDosErros(livro);
    QString ausentes;
    for (const auto &[coluna, falta] : achados)
        if (falta) ausentes += " | " + colunas[coluna].legenda;
    aba.ausencias->setText(ausentes.isEmpty() ? "" : "Ausência de: " + ausentes);
}

void FrmExportaDadosIndice_CRC::corrige(Livro livro)
{
    const ctlGrade *grade = m_abas[livro].grade;
    if (grade->linha() < 0) return;
    const qint64 chave = grade->valor(Chave).toLongLong();
    abreParaCorrigir(bancoDe(livro), chave, this);
    cmdPesquisar_Click();
}

void FrmExportaDadosIndice_CRC::mostraAndamento(bool sim)
{
    for (QLabel *rotulo : {lblinformacao1, lblPosicao, lblBarra, lblTotalReg}) rotulo->setVisible(sim);
    ProgressBar1->setVisible(sim);
    lblinformacao1->clear();
}

void FrmExportaDadosIndice_CRC::cmdExportar_Click()
{
    mostraAndamento(true);
    cedeVez();
    const auto enviados = gera(selecao(), [this](Livro livro, int feitos, int todos) {
        lblinformacao1->setText(QStringList{"NASCIMENTO", "CASAMENTO", "ÓBITO"}.at(livro));
        lblPosicao->setNum(feitos);
        lblTotalReg->setNum(todos);
        ProgressBar1->setMaximum(todos);
        ProgressBar1->setValue(feitos);
        layout()->activate();
        repaint(); // no other event runs while the books are locked
    });
    mostraAndamento(false);
    if (!enviados) return;
    m_contagens = *enviados;
    mostraResumo();
    mensagem(total(m_contagens) ? "Os arquivos foram salvos no diretório C:\\VESSORA\\CRC\\ENVIAR"
                                : "Não existem registros a serem exportados!");
}
