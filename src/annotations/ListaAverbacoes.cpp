#include "annotations/ListaAverbacoes.h"
#include "annotations/frmAlteraTituloAvb.h"
#include "annotations/frmAverbacoes.h"
#include "core/Functions.h"
#include "core/records/sinais.h"
#include "core/serventia.h"
#include "platform/clsBaseRc.h"
#include <QShortcut>

enum { Gravado = Qt::UserRole + 1, Nome }; ///< the annotation's text and title in the database

ListaAverbacoes::ListaAverbacoes(clsJanela *janela, Destino destino, ctlLista *lstTipoAvb, ctlTextoLongo *txtTextoAvb)
    : lstTipoAvb(lstTipoAvb), txtTextoAvb(txtTextoAvb), destino(destino)
{
    lstTipoAvb->marcavel();           // ticked, not selected: looking at a text must not take it from the print
    lstTipoAvb->setMinimumWidth(350); // a usual title with its date
    txtTextoAvb->setReadOnly(true);
    janela->ao(lstTipoAvb, [this] { mostraTexto(); });
}

ListaAverbacoes::ListaAverbacoes(clsJanela *janela, Destino destino, ctlLista *lstTipoAvb, ctlTextoLongo *txtTextoAvb,
                                 QPushButton *cmdCriaNovaAVB, std::function<qint64()> registro,
                                 std::function<void(const AverbacaoGravada &)> averbado)
    : ListaAverbacoes(janela, destino, lstTipoAvb, txtTextoAvb)
{
    alteravel = true;
    this->registro = std::move(registro);
    this->averbado = std::move(averbado);
    janela->ao(txtTextoAvb, [=, this] { corrigidos[lstTipoAvb->dado().toLongLong()] = txtTextoAvb->texto().trimmed(); });
    new QShortcut(
        Qt::Key_F3, lstTipoAvb, janela,
        [=, this] {
            rotina([this] { altera(); }, {janela->objectName(), "lstTipoAvb_KeyDown"});
        },
        Qt::WidgetShortcut);
    janela->ao(cmdCriaNovaAVB, [this] { cria(); });
}

void ListaAverbacoes::mostraTexto()
{
    const QSignalBlocker quieto(txtTextoAvb);
    txtTextoAvb->setText(texto(lstTipoAvb->indice()));
    permiteAlterar(alteravel);
}

void ListaAverbacoes::permiteAlterar(bool sim)
{
    alteravel = sim;
    txtTextoAvb->setReadOnly(!sim || lstTipoAvb->indice() < 0); // what she types without a choice belongs to none
}

static QString titulo(const QString &nome, const QString &data, const char *traco, const QString &caixa)
{
    return nome + " (" + data + ") " + traco + caixa;
}

QString ListaAverbacoes::texto(int i) const
{
    const QListWidgetItem *a = lstTipoAvb->item(i);
    return a ? corrigidos.value(lstTipoAvb->dado(i).toLongLong(), a->data(Gravado).toString()) : QString();
}

static bool marcaAoAbrir(Averbacao::Destino destino)
{
    return destino == Averbacao::Destino::Casamento || Serventia::marcaAverbacoesAoAbrir();
}

static clsRegistros doRegistro(Averbacao::Destino destino, qint64 id)
{
    // After a failed read a certificate would be printed as if the record had no annotation.
    return leituraExigida(Banco::FI,
                          "SELECT NOME_AVB, ID, DT_AVB, CAIXA_AVB, TEXTO_AVB FROM AV_CADASTRO "
                          "WHERE cd_destino = ? AND id_destino = ? ORDER BY DT_AVB, ID",
                          {int(destino), id});
}

/// A separation that ended in a reconciliation is not printed, nor is the reconciliation.
static bool superada(const QString &nome, const clsRegistros &doCasamento)
{
    static const QStringList reconciliacoes{"Reconciliação", "Restabelecimento da Sociedade Conjugal"};
    const auto comeca = [&](const QString &titulo) { return nome.startsWith(titulo); };
    const QString ultima = doCasamento.texto(doCasamento.RecordCount() - 1, 0);
    return reconciliacoes.contains(ultima) && (comeca("Separação Judicial") || std::ranges::any_of(reconciliacoes, comeca));
}

void ListaAverbacoes::mostra(qint64 id)
{
    corrigidos.clear();
    listado = id;
    if (!id) return lstTipoAvb->limpa();
    const clsRegistros todas = doRegistro(destino, id);
    lstTipoAvb->limpa();
    acrescenta(todas, marcaAoAbrir(destino));
}

void ListaAverbacoes::atualiza()
{
    const qint64 id = registro ? registro() : listado; // a record that was stored here has not been listed yet
    if (!id) return;
    const clsRegistros todas = doRegistro(destino, id);
    QHash<qint64, QVariant> textos;
    for (const auto &a : todas) textos[a.valor("ID").toLongLong()] = a.valor("TEXTO_AVB");
    for (int i = lstTipoAvb->count() - 1; i >= 0; --i) {
        const auto gravado = textos.constFind(lstTipoAvb->dado(i).toLongLong());
        if (gravado == textos.cend())
            lstTipoAvb->remove(i);
        else
            lstTipoAvb->item(i)->setData(Gravado, *gravado);
    }
    mostraTexto();
    acrescenta(todas, marcaAoAbrir(destino));
}

void ListaAverbacoes::acrescenta(const clsRegistros &todas, bool marcadas)
{
    QSet<qint64> listadas;
    for (int i = 0; i < lstTipoAvb->count(); ++i) listadas << lstTipoAvb->dado(i).toLongLong();
    const int antes = lstTipoAvb->count();
    for (const auto &a : todas) {
        if (listadas.contains(a.valor("ID").toLongLong())) continue;
        const int i = lstTipoAvb->count();
        lstTipoAvb->acrescenta(
            titulo(a["NOME_AVB"], textoData(a.valor("DT_AVB").toDate()), "- ", a.valor("CAIXA_AVB").toString()), a.valor("ID"));
        lstTipoAvb->item(i)->setData(Gravado, a.valor("TEXTO_AVB"));
        lstTipoAvb->item(i)->setData(Nome, a["NOME_AVB"]);
        lstTipoAvb->marca(i, marcadas);
    }
    if (destino != Destino::Casamento || lstTipoAvb->count() == antes) return;
    for (int i = 0; i < lstTipoAvb->count(); ++i) // a new reconciliation takes the listed separation along
        if (superada(lstTipoAvb->item(i)->data(Nome).toString(), todas)) lstTipoAvb->marca(i, false);
}

ListaAverbacoes::Impressas ListaAverbacoes::marcadasAoAbrir(Destino destino, qint64 id)
{
    Impressas impressas;
    if (!marcaAoAbrir(destino)) return impressas;
    const clsRegistros todas = doRegistro(destino, id);
    for (const auto &a : todas) {
        if (destino == Destino::Casamento && superada(a["NOME_AVB"], todas)) continue;
        impressas.textos << a.valor("TEXTO_AVB").toString();
        impressas.nomes << a["NOME_AVB"];
    }
    return impressas;
}

bool ListaAverbacoes::corrigidas() const
{
    for (int i = 0; i < lstTipoAvb->count(); ++i)
        if (texto(i).trimmed() != lstTipoAvb->item(i)->data(Gravado).toString().trimmed()) return true;
    return false;
}

void ListaAverbacoes::grava() const
{
    clsBaseRc base(Banco::FI);
    for (const auto &[id, texto] : corrigidos.asKeyValueRange())
        base.ExeCommand("UPDATE AV_CADASTRO SET TEXTO_AVB = ? WHERE ID = ?", {texto, id});
}

void ListaAverbacoes::gravadas()
{
    for (int i = 0; i < lstTipoAvb->count(); ++i) lstTipoAvb->item(i)->setData(Gravado, texto(i));
    corrigidos.clear();
}

QStringList ListaAverbacoes::marcadas()
{
    atualiza();
    QStringList textos;
    for (int i = 0; i < lstTipoAvb->count(); ++i)
        if (lstTipoAvb->marcado(i)) textos << texto(i);
    return textos;
}

QStringList ListaAverbacoes::nomesMarcadas() const
{
    QStringList nomes;
    for (int i = 0; i < lstTipoAvb->count(); ++i)
        if (lstTipoAvb->marcado(i)) nomes << lstTipoAvb->item(i)->data(Nome).toString();
    return nomes;
}

void ListaAverbacoes::altera()
{
    if (!alteravel) return clsPermissao::MsgDeNaoPermitido();
    clsBaseRc base(Banco::FI);
    const clsRegistros a =
        base.Executa("SELECT NOME_AVB, DT_AVB, CAIXA_AVB, TERMO_AVB FROM AV_CADASTRO WHERE ID = ?", {lstTipoAvb->dado()});
    if (!a.RecordCount()) return;
    const auto novo = frmAlteraTituloAvb::corrige(
        {a["NOME_AVB"], a.valor("DT_AVB").toDate(), a.valor("CAIXA_AVB").toString(), a.valor("TERMO_AVB").toString().trimmed()});
    if (!novo) return;
    const QString nome = QString(novo->nome).replace('\'', '`');
    const QString posicao = novo->posicao.isEmpty() ? "0" : novo->posicao;
    base.ExeCommand("UPDATE AV_CADASTRO SET DT_AVB = ?, NOME_AVB = ?, CAIXA_AVB = ?, TERMO_AVB = ? WHERE ID = ?",
                    {novo->data, nome, Functions::Valor(novo->caixa), posicao, lstTipoAvb->dado()});
    if (!base.DadosOK()) return;
    lstTipoAvb->currentItem()->setText(titulo(novo->nome, textoData(novo->data), "", novo->caixa));
    lstTipoAvb->currentItem()->setData(Nome, nome.trimmed());
}

void ListaAverbacoes::cria()
{
    const qint64 id = registro();
    if (!id) return;
    const auto nova = frmAverbacoes::averba(destino, id, lstTipoAvb->window());
    if (!nova) return;
    if (nova->averbacao.destino == destino && nova->averbacao.id == id) averbado(*nova);

    const clsRegistros todas = doRegistro(destino, id);
    const QSet<qint64> semAdocoes = adocoesDesmarcadas();
    lstTipoAvb->limpa();
    acrescenta(todas, true);
    for (int i = 0; i < lstTipoAvb->count(); ++i)
        if (semAdocoes.contains(lstTipoAvb->dado(i).toLongLong())) lstTipoAvb->marca(i, false);
}

QSet<qint64> ListaAverbacoes::adocoesDesmarcadas() const
{
    QSet<qint64> chaves;
    for (int i = 0; i < lstTipoAvb->count(); ++i) {
        const QListWidgetItem *linha = lstTipoAvb->item(i);
        const bool adocao = falaDeAdocao(linha->data(Nome).toString() + ' ' + linha->data(Gravado).toString());
        if (adocao && !lstTipoAvb->marcado(i)) chaves << lstTipoAvb->dado(i).toLongLong();
    }
    return chaves;
}
