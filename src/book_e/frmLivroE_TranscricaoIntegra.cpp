#include "book_e/frmLivroE_TranscricaoIntegra.h"
#include "book_e/frmLivroE_TranscricaoIntegra_VisImp.h"
#include "core/records/ligacao.h"
#include "platform/Caminhos.h"
#include "platform/clsBaseRc.h"
#include <QAction>
#include <QPrinter>

static void avisaErro(const QString &numeroEDescricao) { mensagem("Ocorreu o erro: " + numeroEDescricao, Icone::Critico); }
static constexpr const char *semRegistro = "3021-Registro não encontrado!!";

static QString letraDaRede() { return clsBaseRc::DriveRede().isEmpty() ? "C" : clsBaseRc::DriveRede(); }

void frmLivroE_TranscricaoIntegra::edita(TipoLivroE tipo, qint64 id, QWidget *dono)
{
    const auto j = nova<frmLivroE_TranscricaoIntegra>(tipo, id);
    if (j->abreDocumento()) j->mostraModal(dono);
}

frmLivroE_TranscricaoIntegra::frmLivroE_TranscricaoIntegra(TipoLivroE tipo, qint64 id)
    : clsJanela("frmLivroE_TranscricaoIntegra", "Transcrição na Íntegra"), m_tipo(dadosLivroE(tipo)), m_id(id)
{
    const auto visualiza = [this] {
        frmLivroE_TranscricaoIntegra_VisImp::ShowPreview(
            ttxTexto, [this] { FilePrint(); }, this);
    };
    const struct {
        const char *chave, *texto, *dica, *figura;
        QList<QKeySequence> teclas;
        Faz faz;
    } botoes[] = {
        {"salvar", "Salvar", "Salvar o Documento", "confirmar", {Qt::Key_F6, QKeySequence::Save}, [this] { salva(); }},
        {"visualizar", "Visualizar", "Visualizar impressão", "uma_pagina", {Qt::ALT | Qt::Key_V}, visualiza},
        {"imprimir", "Imprimir", "Imprimir o Documento", "imprimir", {Qt::Key_F9, QKeySequence::Print}, [this] { FilePrint(); }},
        {"sair", "Sair", "Fechar a Tela", "fechar", {Qt::ALT | Qt::Key_X}, [this] { descarrega(); }}};
    tlbMenuInferior->setToolButtonStyle(Qt::ToolButtonTextUnderIcon);
    tlbMenuInferior->setIconSize({20, 20});
    for (const auto &botao : botoes) {
        QAction *acao = tlbMenuInferior->addAction(icone(botao.figura), botao.texto);
        acao->setObjectName(botao.chave);
        acao->setToolTip(botao.dica);
        acao->setShortcuts(botao.teclas);
        connect(acao, &QAction::triggered, this, [faz = botao.faz] { rotina(faz); });
    }
    ttxTexto->setMinimumSize(860, 480); // an A4 page's width
    monta(coluna({barraFormatacao(ttxTexto), estica(ttxTexto), tlbMenuInferior}));
    ttxTexto->setFocus();
}

bool frmLivroE_TranscricaoIntegra::abreDocumento()
{
    const QVariantMap linha = leLinha(m_tipo.tabela, m_id, m_tipo.id);
    if (linha.isEmpty()) {
        avisaErro(semRegistro);
        return false;
    }
    const QString gravado = linha["CAMINHO_DOCUMENTO"].toString().trimmed();
    if (gravado.isEmpty()) return true;
    const QString caminho = Caminhos::aqui(gravado, letraDaRede());
    if (Caminhos::existe(caminho))
        ttxTexto->carrega(caminho); // one that cannot be read locks the editor, which says so itself
    else
        mensagem("Documento não encontrado: " + gravado, Icone::Aviso);
    return true;
}

bool frmLivroE_TranscricaoIntegra::salva()
{
    const QString caminho = QString("%1:\\Vessora\\imagens\\%2\\%3.RTF").arg(letraDaRede(), m_tipo.integra).arg(m_id);
    if (!ttxTexto->salva(caminho)) {
        avisaErro("75-Não foi possível gravar o documento: " + caminho);
        return false;
    }
    clsBaseRc base(Banco::LivroE);
    const int linhas = base.ExeCommand(QString("UPDATE %1 SET CAMINHO_DOCUMENTO = ? WHERE %2 = ?").arg(m_tipo.tabela, m_tipo.id),
                                       {caminho, m_id});
    if (linhas != 1) {
        ttxTexto->document()->setModified(true);    // no act leads to the file
        if (base.DadosOK()) avisaErro(semRegistro); // she knows of a refused statement
        return false;
    }
    mensagem("Documento salvo com sucesso!", Icone::Nenhum);
    return true;
}

void frmLivroE_TranscricaoIntegra::FilePrint()
{
    QPrinter impressora(QPrinter::HighResolution);
    if (!dialogoImpressao(&impressora, ttxTexto->paginas())) return;
    if (!ttxTexto->imprime(&impressora, windowTitle())) mensagem("Não foi possível imprimir o documento.", Icone::Nenhum);
}

void frmLivroE_TranscricaoIntegra::aoDescarregar(bool &cancela)
{
    if (!ttxTexto->document()->isModified()) return;
    cancela = pergunta("Deseja salvar o documento?") && !salva();
}
