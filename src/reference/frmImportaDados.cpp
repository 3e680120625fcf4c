#include "reference/frmImportaDados.h"
#include "core/windows/efeitos.h"
#include "platform/Caminhos.h"
#include "platform/Estacao.h"
#include "platform/clsArquivoTexto.h"
#include "reference/frmMigracaoBanco.h"
#include "reference/importacao.h"
#include <QElapsedTimer>
#include <QKeyEvent>

static const QString pastaImportacao = "C:\\Vessora\\import\\";

frmImportaDados::frmImportaDados() : clsJanela("frmImportaDados", "Importação de Dados")
{
    Frame1->setTitle("Escolha o Bando de Dados para Importar");
    Frame2->setTitle("Mensagens");
    chkNA->setText("Nascimento (NA)");
    chkCA->setText("Casamento (CA)");
    chkOB->setText("Óbito / Natimorto (OB)");
    chkFI->setText("Averbações (FI)");
    lblStatusMsg->setText("Vessora  - Importação de Arquivos");
    cmdSalvar->setText("Salvar mensagens");
    cmdImportar->setText("Importar Dados");
    cmdRetornar->setText("&Retornar");
    lstMensagem->setFont(QFont("Courier New", 9));
    lstMensagem->setUniformItemSizes(true); // there may be hundreds of thousands
    lstMensagem->linhas(22);
    lstMensagem->setMinimumWidth(106 * lstMensagem->fontMetrics().averageCharWidth()); // the longest message without a name
    ProgressBar1->setValue(0);

    QList<Item> opcoes;
    for (const auto &[opcao, feito] :
         {std::pair(chkNA, picNascimento), std::pair(chkCA, picCasamento), std::pair(chkOB, PicObito), std::pair(chkFI, PicFI)}) {
        feito->setPixmap(icone("confirmar").pixmap(16, 16));
        feito->setMinimumWidth(40);
        guardaLugar(feito);
        feito->hide();
        opcoes << linha({opcao, feito, mola()});
    }
    monta(
        coluna({quadro(Frame1, linha({coluna({opcoes[0], opcoes[1]}), coluna({opcoes[2], opcoes[3]}), mola(), cmdSalvar})),
                estica(quadro(Frame2, coluna({lstMensagem}))), lblStatusMsg, ProgressBar1, botoes({cmdImportar, cmdRetornar})}));

    ao(cmdImportar, [this] {
        const bool registros = chkNA->isChecked() || chkCA->isChecked() || chkOB->isChecked();
        if (registros && !chkFI->isChecked() && Caminhos::existe(pastaImportacao + "FI.mdb") &&
            !pergunta(
                "As averbações (FI.mdb) estão na pasta de importação, mas não foram marcadas. Os registros ficarão sem elas, "
                "e não será possível importá-las depois. Importa assim mesmo?",
                Padrao::Nao))
            return;
        if (!perguntaPelosCartorios()) return m_origens.clear();
        cmdImportar->setEnabled(false);
        if (chkNA->isChecked()) ImportaNA();
        if (chkCA->isChecked()) ImportaCA();
        if (chkOB->isChecked()) ImportaOB();
        m_origens.clear();
    });
    ao(cmdSalvar, [this] { salvaMensagens(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

bool frmImportaDados::aoTeclar(QKeyEvent *tecla)
{
    if (tecla->key() != Qt::Key_F2) return false;
    janela<frmMigracaoBanco>()->mostraModal(this);
    return true;
}

clsImport *frmImportaDados::abre(const QString &arquivo)
{
    clsImport &banco = m_origens[arquivo];
    banco.StringConnection = pastaImportacao;
    return banco.status() || banco.Conecta(arquivo) ? &banco : nullptr;
}

bool frmImportaDados::perguntaPelosCartorios()
{
    if (Caminhos::existe(pastaImportacao + "RC.mdb")) return true;
    const auto cita = [this](const QCheckBox *opcao, const QString &arquivo, Banco banco) {
        const Ampulheta ampulheta;
        clsImport *origem = opcao->isChecked() ? abre(arquivo) : nullptr;
        return origem && citaCartorios(*origem, banco);
    };
    if (!cita(chkCA, "CA.mdb", Banco::CA) && !cita(chkOB, "OB.mdb", Banco::OB)) return true;
    return pergunta(
        "Há casamentos ou óbitos com registros de outros cartórios, mas o cadastro destes (RC.mdb) não está na pasta de "
        "importação. Os registros ficarão sem eles, e não será possível importá-los depois. Importa assim mesmo?",
        Padrao::Nao);
}

void frmImportaDados::ImportaNA()
{
    rotina([&] { importa(especieNascimento, picNascimento); });
}
void frmImportaDados::ImportaCA()
{
    rotina([&] { importa(especieCasamento, picCasamento); });
}
void frmImportaDados::ImportaOB()
{
    rotina([&] { importa(especieObito, PicObito); });
}

std::optional<CodigosDeCartorio> frmImportaDados::importaCitados(clsImport &atos, Banco banco)
{
    if (!Caminhos::existe(pastaImportacao + "RC.mdb") || !citaCartorios(atos, banco)) return CodigosDeCartorio();
    clsImport *cadastro = abre("RC.mdb");
    if (!cadastro) {
        informa({"Erro: Não abriu Arquivo RC.mdb"});
        return {};
    }
    QStringList incluidos;
    auto codigos = importaCartorios(*cadastro, incluidos);
    if (codigos) informa(QStringList("Arquivo RC aberto OK") + incluidos);
    return codigos;
}

void frmImportaDados::importa(const EspecieRegistro &especie, QLabel *feito)
{
    const Ampulheta ampulheta;
    const QString sigla = especie.sigla;
    const LivroRegistro &livro = especie.livro();
    clsImport *origem = abre(sigla + ".mdb");
    if (!origem) return informa({"Erro: Não abriu Arquivo " + sigla});
    informa({"Arquivo " + sigla + " aberto OK"});
    // Records that came without their annotations or offices would be skipped by the next run.
    const bool temFI = chkFI->isChecked();
    clsImport *averbacoes = temFI ? abre("FI.mdb") : nullptr;
    if (temFI && !averbacoes) return informa({"Erro: Não abriu Arquivo FI.mdb"});
    if (temFI) informa({"Arquivo FI aberto OK"});
    const auto cartorios = importaCitados(*origem, livro.banco);
    if (!cartorios) return;

    // Of a large database only the places of its records stay in memory.
    const clsRegistros linhas = origem->Executa(QString("SELECT rowid FROM %1 ORDER BY %2").arg(livro.tabela(), livro.chave));
    Importacao importacao(especie, *origem, averbacoes, *cartorios);
    if (!linhas || !importacao.prepara()) return;
    clsBaseRc base(livro.banco);
    const int total = linhas.RecordCount();
    informa({"id " + sigla + ": " + base.Executa(QString("SELECT %1 AS n FROM %2_SISTEMA").arg(especie.contador, sigla))["n"],
             QString("Arquivo %1 de Origem: %2 registros").arg(sigla).arg(total)});
    informa(std::exchange(importacao.mensagens, {}));

    ProgressBar1->setMaximum(std::max(total, 1)); // 0 would show it as busy
    constexpr int msPorLote = 500;                // each transaction is short, so that the other workstations can go on working
    for (int lidos = 0; lidos < total;) {
        {
            clsTransacao t({livro.banco, Banco::LivroE, temFI ? Banco::FI : livro.banco});
            QElapsedTimer relogio;
            for (relogio.start(); lidos < total && t.aberta() && relogio.elapsed() < msPorLote; ++lidos)
                importacao.registro(linhas.valor(lidos, 0).toLongLong());
            if (!t.grava()) return;
        }
        informa(std::exchange(importacao.mensagens, {}));
        ProgressBar1->setValue(lidos);
        Estacao::aguarda(0.15); // a workstation that waits for the database tries every tenth of a second: let it in
    }
    informa({especie.fim,
             QString("Nº de Registros lidos: %1 Data: %2").arg(total).arg(Estacao::agora().toString("dd/MM/yyyy HH:mm:ss"))});
    feito->show();
    if (temFI) PicFI->show();
}

void frmImportaDados::informa(const QStringList &linhas)
{
    lstMensagem->addItems(linhas);
    if (lstMensagem->count() > 1) lstMensagem->setIndice(lstMensagem->count() - 1);
    cedeVez();
}

void frmImportaDados::salvaMensagens()
{
    if (!pergunta("Salva mensagens da migração?")) return;
    const QString caminho = "C:\\Vessora\\RegistroCivil\\IMPORTA" + Estacao::agora().toString("HHmmssddMM") + ".TXT";
    clsArquivoTexto arquivo(caminho, clsArquivoTexto::Cria);
    for (int i = 0; i < lstMensagem->count(); ++i) arquivo.linha(lstMensagem->texto(i));
    if (arquivo.fecha())
        mensagem("Arquivo gerado: " + caminho);
    else
        mensagem("Não foi possível gravar " + caminho, Icone::Critico);
}
