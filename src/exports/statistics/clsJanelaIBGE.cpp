#include "exports/statistics/clsJanelaIBGE.h"
#include "core/Functions.h"
#include "core/campos.h"
#include "core/records/auditoria.h"
#include "core/serventia.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "core/windows/efeitos.h"
#include "exports/statistics/frmIBGEanaliza.h"
#include "exports/statistics/rptIBGE.h"
#include "platform/Ajustes.h"
#include "platform/estilo.h"
#include "platform/modAddZip.h"

using namespace Ibge;

clsJanelaIBGE::clsJanelaIBGE(const char *nome, const QString &legenda, Leiaute leiaute)
    : clsJanela(nome, legenda), m_leiaute(leiaute)
{
    cmbTriAtual->acrescenta(QStringList{"1", "2", "3", "4"});
    for (const Tipo tipo : tipos) {
        m_comecados[tipo]->setText(std::array{"Nascimento", "Casamento", "Óbito", "Óbito Fetal"}[tipo]);
        m_comecados[tipo]->setEnabled(false);
        m_comecados[tipo]->setFocusPolicy(Qt::NoFocus); // they only show how far the run has come
        m_comecados[tipo]->setAttribute(Qt::WA_TransparentForMouseEvents);
        m_prontos[tipo]->setMinimumWidth(32); // keeps the place of the tick, with the margin that a label gets
    }
    for (ctlTexto *caixa :
         {txtNuLivroAtu, txtPrimeiroTrimestre, txtUltimoTrimestre, txtRegValidos, txtAnulados, txtOmitidos, txtRepetidos}) {
        caixa->setText("00");
        caixa->largura(7);
        caixa->setReadOnly(true);
        caixa->setFocusPolicy(Qt::ClickFocus);
    }
    Label13->setText("ATENÇÃO:");
    pinta(Label13, Tinta::alerta);
    Label14->setText(
        "Devido as alterações do IBGE, todos arquivos gerado pelo Vessora, encontra-se no diretório C:\\Vessora\\IBGE");
    Label9->setText("Para enviar os arquivos eletrônicamente");
    Label8->setText(Ajustes::le("Enderecos/IBGE"));
    Label8->setTextInteractionFlags(Qt::TextSelectableByMouse);
    cmdImprimir->setText("&Imprimir Folha RC-10");
    cmdImprime->setText("&Imprime Registros");
    cmdAnaliza->setText("&Tela de Análise");
    cmdRetornar->setText("&Retornar");
    cmdImprimir->setEnabled(false);
    cmdImprime->setEnabled(false);

    ao(cmdImprime, [this] { cmdImprime_Click(); });
    ao(cmdImprimir, [this] { cmdImprimir_Click(); });
    ao(cmdAnaliza, [this] { janela<frmIBGEanaliza>()->mostraModal(this); });
    ao(cmdRetornar, [this] { descarrega(); });
    pisca(this, Label13, Timer1);
    Timer1->start(700);
}

void clsJanelaIBGE::montaJanela(const QList<Item> &comandos, const QList<Item> &avisos)
{
    QList<Item> andamento;
    for (const Tipo tipo : tipos) andamento << m_comecados[tipo] << m_prontos[tipo];
    quadro(fraTrimestre, linha(QList<Item>{"Trimestre", cmbTriAtual, "Ano", cmbAnoAtu} + comandos +
                               QList<Item>{mola(), "Layout", lblVersaoLayout}));
    monta(coluna({fraTrimestre,
                  quadro("Andamento", coluna({linha(andamento << mola() << lblAguarde),
                                              linha({acima("Livro", txtNuLivroAtu), acima("Primeiro termo", txtPrimeiroTrimestre),
                                                     acima("Último termo", txtUltimoTrimestre), acima("Válidos", txtRegValidos),
                                                     acima("Anulados", txtAnulados), acima("Omitidos", txtOmitidos),
                                                     acima("Repetidos", txtRepetidos), mola()}),
                                              ProgressBar1})),
                  coluna(QList<Item>{linha({Label13, Label14, mola()}), linha({Label9, Label8, mola()})} + avisos),
                  botoes({cmdCopiaDisquete, cmdImprimir, cmdImprime, cmdAnaliza, cmdRetornar})}));
    ProgressBar1->setRange(0, tipos.size());
}

Trimestre clsJanelaIBGE::escolhido() const
{
    if (cmbAnoAtu->indice() < 0) return {};
    return {cmbTriAtual->texto().toInt(), cmbAnoAtu->texto().toInt()};
}

bool clsJanelaIBGE::temPeriodo()
{
    if (escolhido().numero) return true;
    mensagem("Informe o Trimestre e o Ano corretamente", Icone::Critico, "Vessora-RC");
    foca(cmbTriAtual);
    return false;
}

bool clsJanelaIBGE::confirmaGeracao() { return pergunta("Confirma geração dos arquivos para IBGE?", "Vessora-RC"); }

void clsJanelaIBGE::audita(const QString &movimento) { auditaMovimento(Banco::RC, 0, movimento); }

void clsJanelaIBGE::mostraLivro(const clsTxtFiles &livro)
{
    txtNuLivroAtu->setText(comZeros(livro.NuLivro, 3));
    txtPrimeiroTrimestre->setText(QString::number(livro.PriTrimestre));
    txtUltimoTrimestre->setText(QString::number(livro.UltTrimestre));
    txtRegValidos->setText(QString::number(livro.linhas));
    txtAnulados->setText(QString::number(livro.TotalAnulado));
    txtOmitidos->setText("0");
    txtRepetidos->setText(QString::number(livro.TotalRepetid));
}

static void avisaSemAtos(Tipo tipo, Selecao selecao)
{
    const QString casamento = selecao == Selecao::Civis ? "no Casamento Civil" : "no Casamento Religioso com Efeito Civil";
    const QStringList onde{"em Nascimento", casamento, "no óbito", "no Óbito Fetal!"};
    QApplication::beep();
    mensagem("Nenhum registro encontrado para este período " + onde[tipo], Icone::Critico);
}

bool clsJanelaIBGE::apuraTipo(Tipo tipo, const Codigos &codigos, Apuracao &total)
{
    const bool de2015 = m_leiaute == Leiaute::De2015;
    const bool emDuasPassagens = tipo == Casamentos && !de2015;
    m_comecados[tipo]->setEnabled(true);
    if (de2015)
        lblAguarde->setText(QString("Aguarde... Verificando os Registros do %1.")
                                .arg(std::array{"Nascimento", "Casamento", "Óbito", "Natimorto"}[tipo]));
    cedeVez();
    for (const Selecao selecao : emDuasPassagens ? QList{Selecao::Civis, Selecao::Religiosos} : QList{Selecao::Todos}) {
        const clsRegistros atos = seleciona(tipo, selecao, escolhido());
        if (!atos) return false;
        if (de2015) {
            const clsRegistros termos = tipo == Casamentos ? seleciona(tipo, Selecao::Termos, escolhido()) : atos;
            if (!termos) return false;
            total.achados << VerificaTermosInexistentes(tipo, termos);
        }
        if (!atos.RecordCount()) avisaSemAtos(tipo, selecao);
        const Apuracao parte = apura(m_leiaute, tipo, atos, escolhido(), codigos);
        total.linhas << parte.linhas;
        total.livros << parte.livros;
        total.achados << parte.achados;
    }
    if (!total.livros.isEmpty()) mostraLivro(total.livros.last());
    m_prontos[tipo]->setText("✓");
    ProgressBar1->setValue(tipo + 1);
    return true;
}

bool clsJanelaIBGE::geraArquivos(const QStringList &anteriores)
{
    const auto fim = qScopeGuard([this] {
        lblAguarde->clear();
        ProgressBar1->setValue(0);
    });
    const Codigos codigos;
    if (!codigos) return false;
    QMap<QString, QStringList> arquivos{{arquivoDoResumo(m_leiaute), {}}};
    QList<Achado> achados;
    for (const Tipo tipo : tipos) {
        Apuracao apuracao;
        if (!apuraTipo(tipo, codigos, apuracao)) return false;
        arquivos[arquivoDosAtos(m_leiaute, tipo)] = apuracao.linhas;
        for (const clsTxtFiles &livro : apuracao.livros)
            arquivos[arquivoDoResumo(m_leiaute)] << GravaRc10(m_leiaute, escolhido(), livro);
        achados << apuracao.achados;
    }
    if (m_leiaute == Leiaute::De2015) {
        if (!GravaInconsistencias(achados)) return false;
        arquivos[pasta + "CONTROLE.SIS"] = {};
    }

    for (const QString &anterior : anteriores) Functions::ApagaArquivo(pasta + anterior);
    for (const auto &[caminho, linhas] : arquivos.asKeyValueRange()) {
        if (gravaLinhas(caminho, linhas)) continue;
        apagaArquivosDaRodada();
        return false;
    }
    return true;
}

void clsJanelaIBGE::apagaArquivosDaRodada() const
{
    for (const Tipo tipo : tipos) Functions::ApagaArquivo(arquivoDosAtos(m_leiaute, tipo));
    Functions::ApagaArquivo(arquivoDoResumo(m_leiaute));
    if (m_leiaute == Leiaute::De2015) Functions::ApagaArquivo(pasta + "CONTROLE.SIS");
}

bool clsJanelaIBGE::compacta(const QString &arquivo, const QString &padrao)
{
    fraTrimestre->setTitle("COMPACTANDO...");
    cedeVez();
    const bool feito = modAddZip::CompactaArquivos(pasta + arquivo, pasta + padrao);
    fraTrimestre->setTitle({});
    return feito;
}

void clsJanelaIBGE::cmdImprime_Click()
{
    const int resposta =
        digita("Selecione o tipo de registro a ser impresso:\n\n1 -> Nascimento\n2 -> Casamento\n3 -> Óbito\n4 -> Natimorto")
            .toInt();
    if (resposta >= 1 && resposta <= int(tipos.size())) mostraLista(tipos[resposta - 1], escolhido());
}

void clsJanelaIBGE::cmdImprimir_Click()
{
    const bool relatorio = m_leiaute == Leiaute::De2015 || Serventia::imprimeRC10AntigoPeloRelatorio();
    imprimeFolhaRC10(m_leiaute, escolhido(), relatorio ? Saida::Relatorio : Saida::Impressora, this);
}
