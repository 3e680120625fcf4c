#include "fees_seals/ListaSelos.h"
#include "core/Functions.h"
#include "core/globais.h"
#include "core/sessao.h"

namespace {
/// The office's setting ObrigaMarcarSelo: what happens to a certificate without a marked seal.
enum SemSeloMarcado { Permite, Avisa, Recusa, RecusaSalvoAdmin };
enum { DeAverbacao = Qt::UserRole + 1 }; ///< an item's further data: whether the seal was charged for an annotation
qint64 averbacaoLevada = 0;              ///< the key of the annotation whose record is about to be opened for its certificate
} // namespace

ListaSelos::ListaSelos(clsJanela *janela, ctlLista *lstSelo, ctlTexto *txtNuSelo, QPushButton *cmdRegistraAto,
                       std::function<std::optional<clsSelos::Ato>()> ato, const QString &junto)
    : janela(janela), lstSelo(lstSelo), txtNuSelo(txtNuSelo), ato(std::move(ato)), junto(junto)
{
    lstSelo->marcavel();
    lstSelo->setToolTip("Marque o(s) Selo(s) a ser(em) impresso(s)");
    if (cmdRegistraAto) janela->ao(cmdRegistraAto, [this] { registraAto(); });
    esvazia();
}

/// The numbers return every year.
static QString chave(const Selo &selo) { return selo.ano + ' ' + selo.numero; }

void ListaSelos::esvazia()
{
    if (lstSelo->count()) m_marcas.clear(); // else it was emptied already, and is about to be filled again
    for (int i = 0; i < lstSelo->count(); ++i) m_marcas[chave(lstSelo->dado(i).value<Selo>())] = lstSelo->marcado(i);
    m_lugares.clear();
    lstSelo->limpa();
    lstSelo->setFocusPolicy(Qt::ClickFocus); // Enter and Tab skip the list while it is empty
    txtNuSelo->clear();
}

void ListaSelos::mostra(const QString &termo, const QString &livro, const QString &folha) { lista({{termo, livro, folha}}); }

void ListaSelos::mostra(const clsSelos::Ato &ato)
{
    QList<Lugar> lugares{{ato.termo, ato.livro}};
    if (ato.processo) lugares.append({ato.processo->termoDaReserva, ato.processo->livroDaReserva});
    lista(lugares);
}

QScopedValueRollback<qint64> ListaSelos::levaSelosDa(qint64 averbacao)
{
    return QScopedValueRollback(averbacaoLevada, averbacao);
}

void ListaSelos::lista(const QList<Lugar> &lugares)
{
    esvazia();
    m_lugares = lugares;
    for (const Lugar &lugar : lugares) acrescenta(lugar);
    averbacaoLevada = 0;
}

void ListaSelos::acrescenta(const Lugar &lugar)
{
    if (Functions::Valor(lugar.termo) <= 0) return;
    clsBaseRc base(Banco::FI);
    for (const auto &linha : base.Executa(
             "SELECT NU_SELO, ANO_CAD, CD_LOTE, DT_LANCTO, id_avb FROM SE_SELOS WHERE NU_TERMO = ? "
             "AND NU_LIVRO = ? COLLATE PT AND (? OR NU_FOLHA = ? COLLATE PT) AND CD_SITUACAO = ? "
             "AND CD_LOTE <> 0 ORDER BY NU_SELO",
             {termoDoSelo(lugar.termo), lugar.livro.trimmed(), lugar.folha.isNull(), lugar.folha.trimmed(), seloUsado})) {
        const Selo s = selo(linha);
        const qint64 averbacao = linha.valor("id_avb").toLongLong();
        const bool deHoje = linha.valor("DT_LANCTO").toDate() == Estacao::hoje();
        const bool levado = averbacao > 0 && averbacao == averbacaoLevada;
        if (levado) m_doProximoPapel << chave(s);
        lstSelo->acrescenta(s.numero, QVariant::fromValue(s));
        lstSelo->item(lstSelo->count() - 1)->setData(DeAverbacao, averbacao > 0);
        lstSelo->setFocusPolicy(Qt::StrongFocus);
        lstSelo->marca(lstSelo->count() - 1, m_marcas.value(chave(s), deHoje || levado));
    }
}

void ListaSelos::registraAto()
{
    const auto cobrado = ato();
    if (!cobrado) return;
    if (!cobrado->id) return mensagem("Você não pode registrar um ato sem antes confirmar o cadastro.");
    if (cobrado->processo && !cobrado->processo->numero && !cobrado->processo->temTermo) return; // no number for its seals yet
    cobra(*cobrado);
}

void ListaSelos::cobra(const clsSelos::Ato &ato)
{
    mostra(ato); // what other workstations charged meanwhile is not new
    clsSelos::ChamaTeleDeAtivaSelo(ato);
    mostraCobrados();
}

QSet<QString> ListaSelos::listaDeNovo()
{
    lista(QList(m_lugares));
    QSet<QString> novos; // by m_marcas: a failed read has left the list empty, and no old seal is new for that
    for (const Selo &s : listados())
        if (!m_marcas.contains(chave(s))) novos << chave(s);
    return novos;
}

void ListaSelos::mostraCobrados() { marcaNovos(listaDeNovo()); }

void ListaSelos::marcaNovos(const QSet<QString> &novos)
{
    if (novos.isEmpty()) return;
    m_doProximoPapel += novos;
    for (int i = 0; i < lstSelo->count(); ++i) {
        const QString qual = chave(lstSelo->dado(i).value<Selo>());
        lstSelo->marca(i, novos.contains(qual) || (lstSelo->marcado(i) && m_doProximoPapel.contains(qual)));
    }
}

void ListaSelos::buscaDosColegas()
{
    const QSet<QString> novos = listaDeNovo();
    QSet<QString> deCertidao;
    QStringList numeros;
    bool cobradoAqui = false;
    for (int i = 0; i < lstSelo->count(); ++i) {
        const auto s = lstSelo->dado(i).value<Selo>();
        const bool deAverbacao = lstSelo->item(i)->data(DeAverbacao).toBool();
        if (!lstSelo->marcado(i)) continue; // one of another day is not marked on opening, either
        if (!novos.contains(chave(s))) {
            if (!deAverbacao && m_doProximoPapel.contains(chave(s))) cobradoAqui = true;
            continue;
        }
        lstSelo->marca(i, false);
        if (deAverbacao) continue;
        deCertidao << chave(s);
        numeros << s.numero;
    }
    if (numeros.isEmpty()) return;
    const Padrao provavel = cobradoAqui ? Padrao::Nao : Padrao::Sim;
    const QString texto = "Selo cobrado em outro computador: " + numeros.join(", ") + ".\nÉ deste documento?";
    if (marcados().isEmpty() || pergunta(texto, provavel)) marcaNovos(deCertidao);
}

QList<Selo> ListaSelos::paraPapel()
{
    buscaDosColegas();
    escreveMarcados();
    m_doUltimoPapel = std::exchange(m_doProximoPapel, {});
    return marcados();
}

QString ListaSelos::numerosParaPapel()
{
    m_doUltimoPapel = std::exchange(m_doProximoPapel, {});
    return txtNuSelo->texto();
}

QList<Selo> ListaSelos::marcados() const
{
    QList<Selo> selos;
    for (int i = 0; i < lstSelo->count(); ++i)
        if (lstSelo->marcado(i)) selos << lstSelo->dado(i).value<Selo>();
    return selos;
}

QList<Selo> ListaSelos::listados() const
{
    QList<Selo> selos;
    for (int i = 0; i < lstSelo->count(); ++i) selos << lstSelo->dado(i).value<Selo>();
    return selos;
}

void ListaSelos::escreveMarcados()
{
    QStringList numeros;
    for (const Selo &selo : marcados()) numeros << selo.numero;
    txtNuSelo->setText(numeros.join(junto));
}

bool ListaSelos::ValidaSelo()
{
    buscaDosColegas();
    escreveMarcados();
    if (!marcados().isEmpty() || imprimeSemSelo()) return true;
    if (ObrigaMarcarSelo == Recusa || ObrigaMarcarSelo == RecusaSalvoAdmin) clsJanela::foca(lstSelo);
    return false;
}

bool ListaSelos::imprimeSemSelo()
{
    switch (ObrigaMarcarSelo) {
    case Permite: return true;
    case Avisa: mensagem("Não há nenhum selo marcado!"); return true;
    case RecusaSalvoAdmin:
        if (Config.Usuario.toUpper() == "ADMIN") return true;
        [[fallthrough]];
    case Recusa: mensagem("Marque o(s) selo(s) a ser(em) impresso(s)!", Icone::Critico); return false;
    default: return false;
    }
}

void ListaSelos::descreveNoClique()
{
    QObject::connect(lstSelo, &QListWidget::itemClicked, janela, [this](const QListWidgetItem *item) {
        rotina(
            [&] {
                clsBaseRc base(Banco::FI);
                const auto s = item->data(Qt::UserRole).value<Selo>();
                const clsRegistros uso =
                    base.Executa("SELECT no_descricao, DT_LANCTO FROM SE_SELOS JOIN SE_ATOS USING (cd_ato) "
                                 "WHERE NU_SELO = ? AND ANO_CAD = ? AND no_descricao IS NOT NULL AND DT_LANCTO IS NOT NULL",
                                 {s.numero, s.ano});
                if (uso.RecordCount())
                    mensagem(uso["no_descricao"] + "-" + textoData(uso.valor("DT_LANCTO").toDate()), Icone::Nenhum);
            },
            {janela->objectName(), "lstSelo_Click"});
    });
}
