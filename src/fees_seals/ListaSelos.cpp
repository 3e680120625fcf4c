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

void ListaSelos::esvazia()
{
    lstSelo->limpa();
    lstSelo->setFocusPolicy(Qt::ClickFocus); // Enter and Tab skip the list while it is empty
    txtNuSelo->clear();
}

void ListaSelos::mostra(const QString &termo, const QString &livro, const QString &folha)
{
    esvazia();
    acrescenta(termo, livro, folha);
}

void ListaSelos::mostra(const clsSelos::Ato &ato)
{
    mostra(ato.termo, ato.livro);
    if (ato.processo) acrescenta(ato.processo->termoDaReserva, ato.processo->livroDaReserva);
}

void ListaSelos::acrescenta(const QString &termo, const QString &livro, const QString &folha)
{
    if (Functions::Valor(termo) <= 0) return;
    clsBaseRc base(Banco::FI);
    for (const auto &linha : base.Executa("SELECT NU_SELO, ANO_CAD, CD_LOTE, DT_LANCTO FROM SE_SELOS WHERE NU_TERMO = ? "
                                          "AND NU_LIVRO = ? COLLATE PT AND (? OR NU_FOLHA = ? COLLATE PT) AND CD_SITUACAO = ? "
                                          "AND CD_LOTE <> 0 ORDER BY NU_SELO",
                                          {termoDoSelo(termo), livro.trimmed(), folha.isNull(), folha.trimmed(), seloUsado})) {
        const Selo s = selo(linha);
        lstSelo->acrescenta(s.numero, QVariant::fromValue(s));
        lstSelo->setFocusPolicy(Qt::StrongFocus);
        lstSelo->marca(lstSelo->count() - 1, linha.valor("DT_LANCTO").toDate() == Estacao::hoje());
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
    const auto numeros = [](const QList<Selo> &selos) {
        QSet<QString> todos; // the numbers return every year
        for (const Selo &s : selos) todos << s.ano + ' ' + s.numero;
        return todos;
    };
    const auto marcadosAntes = numeros(marcados());
    mostra(ato);
    const auto jaUsados = numeros(listados());
    clsSelos::ChamaTeleDeAtivaSelo(ato);
    mostra(ato);
    const QList<Selo> agora = listados();
    for (int i = 0; i < agora.size(); ++i) {
        const QString numero = agora[i].ano + ' ' + agora[i].numero;
        lstSelo->marca(i, !jaUsados.contains(numero) || marcadosAntes.contains(numero));
    }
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
