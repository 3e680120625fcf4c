#include "book_e/clsJanelaTranscricao.h"
#include "book_e/frmLivroE_TranscricaoIntegra.h"
#include "core/Functions.h"
#include "core/edicao.h"
#include "core/mdFuncoes.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include <QTabBar>

Conferencia naoEData(ctlData *caixa) { return dataInvalida(caixa, "Data inválida, informe uma data válida!"); }

Conferencia horaInvalida(ctlMascara *caixa, const QString &mensagem)
{
    return {caixa, [=] { return !caixa->vazio() && !Functions::HoraValida(caixa->texto()); }, mensagem};
}

QString horaGravada(const ctlMascara *caixa) { return caixa->vazio() ? "" : caixa->texto(); }

/// A page's tab or letter leads to its first field, also when that page is shown already.
static void entraSeAberta(QTabWidget *paginas, int pagina)
{
    if (pagina == paginas->currentIndex()) emit paginas->currentChanged(pagina);
}

clsJanelaTranscricao::clsJanelaTranscricao(TipoLivroE tipo) : clsJanelaLivroE(tipo)
{
    cmdIntegra->setText("Transcrição na Íntegra");
    ao(cmdIntegra, [this, tipo] {
        if (!txtCdRegistro->texto().trimmed().isEmpty()) frmLivroE_TranscricaoIntegra::edita(tipo, chave(), this);
    });
    regraDeSaida(mskDtRegistro, [this] {
        if (mskDtRegistro->AjustaAno() && !mskDtRegistro->vazio()) return true;
        mskDtRegistro->setData(Estacao::hoje());
        return false;
    });
}

void clsJanelaTranscricao::descreveTranscricao(DescricaoLivroE descricao, const CamposLivroE &campos, RegrasLivroE regras)
{
    descricao.dicaImagens = "Digitaliza mais de uma imagem";
    descricao.dicaSair = "Sair da Tela";
    if (descricao.perguntaExclusao.isEmpty())
        descricao.perguntaExclusao = "A exclusão deste registro implica na exclusão de todos os dados da transcrição.\n"
                                     "Deseja confirmar a exclusão?";
    regras.conferencias.prepend(emBranco(mskDtRegistro, " O campo Data do Registro está em Branco. Favor Informar!"));
    regras.conferencias.prepend(naoEData(mskDtRegistro));
    descreve(descricao, campos, regras);
    for (const LugarProposto &lugar : campos.lugares) ligaLugarProposto(lugar);

    for (QTabWidget *paginas : findChildren<QTabWidget *>()) {
        paginas->tabBar()->installEventFilter(this); // some pages end on it, and Enter leaves it
        connect(paginas, &QTabWidget::tabBarClicked, this, [paginas](int pagina) { entraSeAberta(paginas, pagina); });
    }
}

static bool cidadeBrasileira(const QString &cidade)
{
    const QString sql = "SELECT 1 FROM SISTEMA_CIDADE WHERE rowid IN nome_igual('SISTEMA_CIDADE', 'no_cidade', ?) LIMIT 1";
    return clsBaseRc(Banco::RC).Executa(sql, {cidade}).RecordCount() > 0;
}

/// A certificate must not read "Lisboa - ES, Brasil". The boxes follow the town's, so the clerk sees them empty and may fill
/// them.
void clsJanelaTranscricao::ligaLugarProposto(const LugarProposto &lugar)
{
    const auto anterior = std::make_shared<QString>();
    aoEntrar(lugar.cidade, [=] { *anterior = lugar.cidade->texto().trimmed(); });
    regraDeSaida(lugar.cidade, [=, this] {
        const QString cidade = lugar.cidade->texto().trimmed();
        const bool mudou = std::exchange(*anterior, cidade) != cidade;
        if (!mudou || cidade.isEmpty() || estado() != Estado::Incluindo) return true;
        if (lugar.uf->texto() == Edicao::uf && mdFuncoes::CodigoCidade(cidade, Edicao::uf).isEmpty()) lugar.uf->clear();
        if (lugar.pais && lugar.pais->texto() == "Brasil" && !cidadeBrasileira(cidade)) lugar.pais->clear();
        return true;
    });
}

bool clsJanelaTranscricao::eventFilter(QObject *controle, QEvent *evento)
{
    if (clsJanelaLivroE::eventFilter(controle, evento)) return true;
    auto *paginas = evento->type() == QEvent::Shortcut ? qobject_cast<QTabWidget *>(controle->parent()) : nullptr;
    for (int i = 0; paginas && i < paginas->count(); ++i)
        if (QKeySequence::mnemonic(paginas->tabText(i)) == static_cast<QShortcutEvent *>(evento)->key())
            entraSeAberta(paginas, i);
    return false;
}

void clsJanelaTranscricao::aoMudarEstado()
{
    const bool gravado = estado() == Estado::Mostrado || estado() == Estado::Alterando;
    cmdIntegra->setEnabled(gravado); // a text saved before the row exists would never be found
    funcDesabHabilButtons(gravado);
}
