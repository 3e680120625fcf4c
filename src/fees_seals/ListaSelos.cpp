#include "fees_seals/ListaSelos.h"
#include "core/Functions.h"
#include "core/globais.h"
#include "core/sessao.h"

namespace {
/// The office's setting ObrigaMarcarSelo: what happens to a certificate without a marked seal.
enum SemSeloMarcado { Permite, Avisa, Recusa, RecusaSalvoAdmin };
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
    m_incompleta = false;
    m_antesDaCobranca.reset();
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

bool ListaSelos::lista(const QList<Lugar> &lugares)
{
    esvazia();
    m_lugares = lugares;
    m_incompleta = !std::ranges::all_of(lugares, [this](const Lugar &lugar) { return acrescenta(lugar); });
    return !m_incompleta;
}

bool ListaSelos::acrescenta(const Lugar &lugar)
{
    if (Functions::Valor(lugar.termo) <= 0) return true;
    const clsRegistros usados = clsBaseRc(Banco::FI).Executa(
        "SELECT NU_SELO, ANO_CAD, CD_LOTE, DT_LANCTO FROM SE_SELOS WHERE NU_TERMO = ? "
        "AND NU_LIVRO = ? COLLATE PT AND (? OR NU_FOLHA = ? COLLATE PT) AND CD_SITUACAO = ? "
        "AND CD_LOTE <> 0 ORDER BY NU_SELO",
        {termoDoSelo(lugar.termo), lugar.livro.trimmed(), lugar.folha.isNull(), lugar.folha.trimmed(), seloUsado});
    for (const auto &linha : usados) {
        const Selo s = selo(linha);
        const bool deHoje = linha.valor("DT_LANCTO").toDate() == Estacao::hoje();
        lstSelo->acrescenta(s.numero, QVariant::fromValue(s));
        lstSelo->setFocusPolicy(Qt::StrongFocus);
        lstSelo->marca(lstSelo->count() - 1, m_marcas.value(chave(s), deHoje));
    }
    return bool(usados);
}

void ListaSelos::registraAto()
{
    const auto cobrado = ato();
    if (!cobrado) return;
    if (!cobrado->id) return mensagem("Você não pode registrar um ato sem antes confirmar o cadastro.");
    if (cobrado->processo && !cobrado->processo->numero && !cobrado->processo->temTermo) return; // no number for its seals yet
    if (m_antesDaCobranca && mostraCobrados()) return; // she was told to try again, and has paid already
    cobra(*cobrado);
}

void ListaSelos::cobra(const clsSelos::Ato &ato)
{
    mostra(ato); // what other workstations charged meanwhile is not new
    clsSelos::ChamaTeleDeAtivaSelo(ato);
    mostraCobrados();
}

bool ListaSelos::mostraCobrados()
{
    QSet<QString> antes = m_antesDaCobranca.value_or(QSet<QString>()), novos;
    for (const Selo &s : listados()) antes << chave(s);
    if (!lista(QList(m_lugares))) {
        m_antesDaCobranca = antes;
        return false;
    }
    for (const Selo &s : listados())
        if (!antes.contains(chave(s))) novos << chave(s);
    if (novos.isEmpty()) return false;

    m_doProximoPapel += novos;
    for (int i = 0; i < lstSelo->count(); ++i) {
        const QString qual = chave(lstSelo->dado(i).value<Selo>());
        lstSelo->marca(i, novos.contains(qual) || (lstSelo->marcado(i) && m_doProximoPapel.contains(qual)));
    }
    return true;
}

QList<Selo> ListaSelos::paraPapel()
{
    m_doProximoPapel.clear();
    return marcados();
}

QString ListaSelos::numerosParaPapel()
{
    m_doProximoPapel.clear();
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

bool ListaSelos::ValidaSelo()
{
    if (m_antesDaCobranca)
        mostraCobrados();
    else if (m_incompleta)
        lista(QList(m_lugares));
    QStringList numeros;
    for (const Selo &selo : marcados()) numeros << selo.numero;
    txtNuSelo->setText(numeros.join(junto));
    if (!numeros.isEmpty() || imprimeSemSelo()) return true;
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
