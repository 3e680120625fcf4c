#include "communications/frmIntranetComunicRecebidas.h"
#include "core/Functions.h"
#include "core/campos.h"
#include "platform/Caminhos.h"
#include "platform/acao.h"
#include "platform/clsArquivoTexto.h"

using namespace Comunicacao;

static const QString pastaDosTratados = "C:\\Vessora\\Tratados\\";

void frmIntranetComunicRecebidas::abre(Ato ato, QWidget *dono)
{
    const auto f = janela<frmIntranetComunicRecebidas>();
    f->escolhe(ato);
    f->mostra(dono);
}

frmIntranetComunicRecebidas::frmIntranetComunicRecebidas()
    : clsJanela("frmIntranetComunicRecebidas", "Leitura das  Comunicações Via Intranet")
{
    using Colunas = QList<ctlGrade::Coluna>;
    const Colunas comuns{{"id", 600},          {"Cart.Origem", 2400},  {"Tipo Destino", 600},  {"Distr. Origem"},
                         {"Munic.Origem"},     {"Cart.Destino", 2400}, {"Termo Orig.", 900},   {"Livro Orig.", 900},
                         {"Folha Orig.", 900}, {"Termo Destino", 900}, {"Livro Destino", 900}, {"Folha Destino", 900},
                         {"Data Reg", 1300}};
    lsvResultado->colunas(comuns + Colunas{{"Nome Noivo", 3000},
                                           {"Nome Noiva", 3000},
                                           {"Nome Noivo Casado", 3000},
                                           {"Nome Noiva Casada", 3000},
                                           {"Data Casamento"}});
    lsvResultado1->colunas(comuns + Colunas{{"Nome da Pessoa", 3000}, {"Data do Óbito"}});
    // The names, by which the clerk knows a notice, come into sight first; the columns keep their numbers.
    constexpr int primeiroNome = 13;
    for (ctlGrade *grade : {lsvResultado, lsvResultado1})
        for (const int nome : {0, 1}) grade->horizontalHeader()->moveSection(primeiroNome + nome, 1 + nome);
    Command1->setText("&Ler Arquivos Intranet");
    cmdAnotar->setText("&Anotar Comunicações");
    cmdRetornar->setText("&Retornar");
    monta(coluna({lblTipoAnotacao, "Lista os arquivos da Intranet conforme o layout definido", estica(lsvResultado),
                  estica(lsvResultado1), botoes({Command1, destaca(cmdAnotar), cmdRetornar})}));
    escolhe(m_ato);
    ao(Command1, [this] { CarregaDados(); });
    ao(cmdAnotar, [this] { anotaEscolhida(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmIntranetComunicRecebidas::escolhe(Ato ato)
{
    m_ato = ato;
    Tag = livro(ato).sigla;
    const bool casamento = ato == Ato::Casamento;
    lblTipoAnotacao->setText(casamento ? "- Comunicações de Casamento recebidas via Intranet -"
                                       : "- Comunicações de Óbito recebidas via Intranet -");
    lsvResultado->setVisible(casamento);
    lsvResultado1->setVisible(!casamento);
    Command1->setEnabled(true);
}

void frmIntranetComunicRecebidas::aoDescarregar(bool &cancela)
{
    if (m_casamentos.linhas.isEmpty() && m_obitos.linhas.isEmpty()) return;
    cancela = !pergunta("Há comunicações lidas que ainda não foram anotadas. Deseja fechar assim mesmo?", Padrao::Nao);
}

static std::optional<QStringList> linhasDe(const QString &caminho)
{
    clsArquivoTexto arquivo(caminho, clsArquivoTexto::Le);
    if (!arquivo.aberto()) return {};
    QStringList linhas = arquivo.leLinhas();
    linhas.removeAll("");
    return linhas;
}

void frmIntranetComunicRecebidas::CarregaDados()
{
    const QString pasta = pastaDeEntrada(m_ato);
    if (Caminhos::lista(pasta + "*.txt").isEmpty()) return mensagem("Não exitem arquivos para serem lidos.", Icone::Aviso);
    if (!pergunta("A T E N Ç Ã O!\nApos efetuar a leitura do(s) arquivo(s). Os arquivos serão\n"
                  "movidos para o diretorio de   'C:\\Vessora\\Tratados'.\nNão será permitida a leitura dos mesmo novamente.\n"
                  "caso sua rotina seja interrompida,favor comunicar o remetente do(s) \n"
                  "arquivos para reenviar. Deseja continuar ?"))
        return;
    Caminhos::criaPasta(pastaDosTratados);
    QStringList estranhos;
    for (const QString &nome : Caminhos::lista(pasta + '*')) {
        const auto linhas = linhasDe(pasta + nome);
        if (!linhas || !listaLinhas(nome, *linhas)) estranhos << nome;
        const QString copia = pastaDosTratados + "T_" + nome;
        if (linhas && !Functions::CopiaArquivo(pasta + nome, copia, true)) avisaArquivoNaoGravado(copia);
    }
    foca(lista(m_ato).grade);
    Command1->setEnabled(false);
    if (!estranhos.isEmpty())
        mensagem("Estes arquivos têm linhas que não são comunicações e não foram listadas:\n" + estranhos.join('\n'),
                 Icone::Aviso);
}

bool frmIntranetComunicRecebidas::listaLinhas(const QString &nome, const QStringList &linhas)
{
    const auto arquivo = NomeDoAviso::le(nome);
    if (!arquivo || linhas.isEmpty()) return false;
    const clsRegistros remetente = clsBaseRc(Banco::RC).Executa(
        "SELECT distrito_cart, municipio_cart FROM SISTEMA_INTRANET_CARTORIOS WHERE id_cart = ?", {arquivo->remetente});
    const QString origem = nomeNaIntranet(arquivo->remetente), destino = nomeNaIntranet(arquivo->destinatario);
    acao::exigeViva(); // the file stays in the inbox
    bool todas = true;
    for (const QString &linha : linhas) {
        const auto a = Aviso::le(arquivo->ato, linha);
        if (!a) {
            todas = false;
            continue;
        }
        QStringList celulas{QString::number(arquivo->sequencia),
                            origem,
                            a->letra,
                            remetente["distrito_cart"],
                            remetente["municipio_cart"],
                            destino,
                            a->termoDoAto,
                            a->livroDoAto,
                            a->folhaDoAto,
                            a->termo,
                            a->livro,
                            a->folha,
                            a->data};
        if (arquivo->ato == Ato::Casamento)
            celulas << a->noivo << a->noiva << a->noivoCasado << a->noivaCasada;
        else
            celulas << a->falecido;
        lista(arquivo->ato).linhas << Recebido{*arquivo, *a, origem};
        lista(arquivo->ato).grade->acrescenta(celulas << a->dataDoAto);
    }
    return todas;
}

static void ofereceFolha(const Recebido &recebido)
{
    const Aviso &a = recebido.aviso;
    const bool nossoLugar = recebido.arquivo.ato == Ato::Obito && a.letra == "C";
    mensagem(QString("Informações não encontrada:  %1\nLivro: %2\nFolha: %3\nTermo: %4")
                 .arg(recebido.nome(), nossoLugar ? a.livro : a.livroDoAto, nossoLugar ? a.folha : a.folhaDoAto,
                      nossoLugar ? a.termo : a.termoDoAto),
             Icone::Nenhum);
    if (pergunta("Deseja imprimir os dados para efetuar uma\nComunicação manual ?")) imprimeParaAnotar(recebido);
}

void frmIntranetComunicRecebidas::anotaEscolhida()
{
    auto &[grade, linhas] = lista(m_ato);
    const int escolhida = grade->linha();
    if (escolhida < 0 || escolhida >= linhas.size()) return mensagem("Não existe registro selecionado", Icone::Nenhum);
    const Anotacao resultado = anota(linhas[escolhida]);
    if (resultado == Anotacao::Falhou) return;
    if (resultado == Anotacao::SemRegistro)
        ofereceFolha(linhas[escolhida]);
    else
        mensagem("Anotações efetuada com Sucesso.");
    linhas.removeAt(escolhida);
    grade->remove(escolhida);
    grade->setLinha(std::min(escolhida, grade->linhas() - 1));
    foca(grade);
}
