#include "fees_seals/frmAtosGrupo.h"
#include "core/clsRotinas.h"
#include "core/printing/listagem.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "fees_seals/atos.h"
#include "fees_seals/frmAtos.h"
#include "fees_seals/frmAtosGrupoCad.h"
#include <QStyle>

namespace {
/// What a node of the tree keeps: its group's code, and the ID of its row in SE_ATOS_GRUPO. Groups and totals have no row; the
/// line of a group without acts has row 0.
enum Dado { Grupo = Qt::UserRole, Linha };
const QDate inicio(2005, 3, 31), semFim(9999, 12, 31);

enum Parcela { Emol, Farpen, Funepj, Fadespes, Funemp, Funcad, Final };
using Parcelas = std::array<double, Final + 1>;

Parcelas parcelas(const clsRegistros::Linha &ato)
{
    const auto valor = [&](const char *coluna) { return ato.valor(coluna).toDouble(); };
    return {valor("VALOR_EMOL"),         Config.ReterFARPEN == 1 ? valor("VR_RUDAVEL") : 0,
            valor("VALOR_FISCALIZACAO"), valor("VALOR_FADESPES"),
            valor("VALOR_FUNEMP"),       valor("VALOR_FUNCAD"),
            valor("valor_ato")};
}

void soma(Parcelas &total, const Parcelas &ato)
{
    for (size_t i = 0; i < total.size(); ++i) total[i] += ato[i];
}

QString emColunas(const Parcelas &p, const QList<std::pair<Parcela, int>> &quaisELarguras)
{
    QString linha;
    for (const auto &[qual, largura] : quaisELarguras) linha += emColuna(p[qual], largura);
    return linha;
}
QString naArvore(const Parcelas &p)
{
    return emColunas(p, {{Emol, 9}, {Farpen, 11}, {Funepj, 11}, {Fadespes, 11}, {Funemp, 8}, {Funcad, 8}, {Final, 10}});
}
QString noRelatorio(const Parcelas &p)
{
    return emColunas(p, {{Emol, 9}, {Funepj, 9}, {Farpen, 10}, {Fadespes, 10}, {Funemp, 10}, {Funcad, 10}, {Final, 10}});
}

/// A group that names no service is the notary's.
QString siglaDoGrupo(const QString &gravada)
{
    return gravada == siglaDe(Servico::RegistroCivil) ? gravada : siglaDe(Servico::Notas);
}

QString linhaDoAto(const clsRegistros::Linha &ato)
{
    static const QStringList tipos{"", "Padrão", "Isento", "Arquivamento", "Digital"};
    const int selos = ato["qtde_selo"].toInt();
    return (ato["no_descricao"] + ' ' + ato["CD_CORREGEDORIA"]).leftJustified(45, ' ', true) +
           tipos.value(ato["tipo_selo"].toInt()).leftJustified(13) + (selos > 0 ? comZeros(selos, 2) : "  ") + "  " +
           naArvore(parcelas(ato));
}

QString nomeMostrado(const QString &nome)
{
    bool numero = false;
    nome.toDouble(&numero);
    return numero ? "Nº " + nome : nome;
}
} // namespace

frmAtosGrupo::frmAtosGrupo() : clsJanela("frmAtosGrupo", "AGRUPANDO ATOS")
{
    const QFont letra("Courier New", 8);
    lblPainel->setFont(letra);
    lblPainel->setContentsMargins(60, 0, 0, 0); // above the acts, which stand indented
    lblPainel->setText(
        "    Nome Grupo / Atos                                Lote   Selos    Emol.   Farpen   Funepj   Fadespes   Funemp  "
        " Funcad  Final");
    trvGrupos->setFont(letra);
    trvGrupos->setHeaderHidden(true);
    trvGrupos->setMinimumSize(1080, 420);
    cmdExcluir->setText("Excluir Grupo/Ato");
    cmdNovoGrupo->setText("Novo Grupo");
    cmdNovoAto->setText("Inserir Ato");
    cmdImprimir->setText("&Imprimir");
    cmdEditaGrupoAto->setText("Editar Grupo");
    cmdRetornar->setText("&Retornar");
    monta(coluna({lblPainel, estica(trvGrupos),
                  botoes({cmdExcluir, cmdNovoGrupo, cmdNovoAto, cmdImprimir, cmdEditaGrupoAto, cmdRetornar})}));

    connect(trvGrupos, &QTreeWidget::currentItemChanged, this,
            [this](const QTreeWidgetItem *no) { cmdNovoAto->setEnabled(!no || !no->data(0, Linha).isValid()); });
    ao(cmdExcluir, [this] { Exclui(); });
    ao(cmdNovoGrupo, [this] { NovoGrupo(); });
    ao(cmdNovoAto, [this] { InsereAto(); });
    ao(cmdImprimir, [this] { Imprime(); });
    ao(cmdEditaGrupoAto, [this] { EditaGrupo(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

clsRegistros frmAtosGrupo::leGrupos()
{
    return base.Executa("SELECT G.ID, G.cd_grupo, G.nome_grupo, G.tipo_grupo, G.CD_ATO AS membro, A.* FROM SE_ATOS_GRUPO G "
                        "LEFT JOIN SE_ATOS A ON A.cd_ato = G.CD_ATO AND A.cd_ato > 0 "
                        "WHERE G.DT_VALINI >= ? AND G.DT_VALFIN >= ? ORDER BY G.cd_grupo, G.ID",
                        {inicio, QDate(2020, 1, 1)});
}

void frmAtosGrupo::MontaArvore(qint64 aberto)
{
    QIcon pasta = icone("pasta");
    pasta.addFile(":/icones/pasta_aberta.svg", {}, QIcon::Normal, QIcon::On);
    const QIcon arquivo = style()->standardIcon(QStyle::SP_FileIcon), total = style()->standardIcon(QStyle::SP_ArrowRight);

    const clsRegistros linhas = leGrupos();
    if (!linhas) return;
    trvGrupos->clear();
    QTreeWidgetItem *grupo = nullptr;
    Parcelas totais{};
    const auto acrescenta = [&](const QString &texto, const QIcon &figura, const QVariant &linha) {
        auto *no = new QTreeWidgetItem(grupo, {texto});
        no->setIcon(0, figura);
        no->setData(0, Grupo, grupo->data(0, Grupo));
        no->setData(0, Linha, linha);
    };
    for (const auto &linha : linhas) {
        if (!grupo || grupo->data(0, Grupo) != linha.valor("cd_grupo")) {
            grupo =
                new QTreeWidgetItem(trvGrupos, {nomeMostrado(linha["nome_grupo"]) + " --- " + siglaDoGrupo(linha["tipo_grupo"])});
            grupo->setIcon(0, pasta);
            grupo->setData(0, Grupo, linha.valor("cd_grupo"));
            totais = {};
        }
        const bool temAto = !linha.valor("cd_ato").isNull();
        acrescenta(temAto ? linhaDoAto(linha) : "Nenhum ato relacionado ", arquivo,
                   linha.valor("membro").toInt() ? linha.valor("ID") : 0); // an act that left the fee table can still be removed
        soma(totais, parcelas(linha));
        const clsRegistros::Linha seguinte{&linhas, linha.n + 1};
        if (seguinte.n == linhas.RecordCount() || seguinte.valor("cd_grupo") != linha.valor("cd_grupo"))
            acrescenta(" Total " + QString(53, '=') + ">>" + naArvore(totais), total, {});
    }
    trvGrupos->setCurrentItem(trvGrupos->topLevelItem(0));
    for (int i = 0; i < trvGrupos->topLevelItemCount(); ++i)
        if (auto *no = trvGrupos->topLevelItem(i); no->data(0, Grupo) == aberto) {
            trvGrupos->setCurrentItem(no);
            no->setExpanded(true);
            trvGrupos->scrollToItem(no, QTreeWidget::PositionAtTop);
        }
}

qint64 frmAtosGrupo::grupoAtual() const
{
    const auto *no = trvGrupos->currentItem();
    return no ? no->data(0, Grupo).toLongLong() : 0;
}

void frmAtosGrupo::conclui(bool achou, qint64 grupo)
{
    if (!achou) mensagem("Outro usuário excluiu este grupo. Nada foi gravado.", Icone::Critico);
    MontaArvore(grupo);
}

void frmAtosGrupo::NovoGrupo()
{
    const auto novo = nova<frmAtosGrupoCad>();
    novo->mostraModal(this);
    if (novo->strNomeGrupoNovo.isEmpty()) return;
    clsTransacao t({Banco::FI});
    qint64 grupo = proximoNumero(Banco::FI, "SE_CONTROLE", "cd_grupo");
    // The groups that came with the state's table did not move the counter.
    while (base.Executa("SELECT 1 FROM SE_ATOS_GRUPO WHERE cd_grupo = ? LIMIT 1", {grupo}).RecordCount())
        grupo = proximoNumero(Banco::FI, "SE_CONTROLE", "cd_grupo");
    base.ExeCommand("INSERT INTO SE_ATOS_GRUPO (ID, cd_grupo, nome_grupo, tipo_grupo, DT_VALINI, DT_VALFIN) "
                    "SELECT coalesce(max(ID), 0) + 1, ?, ?, ?, ?, ? FROM SE_ATOS_GRUPO",
                    {grupo, novo->strNomeGrupoNovo, novo->strTipoGrupoNovo, inicio, semFim});
    if (t.grava()) MontaArvore(grupo);
}

void frmAtosGrupo::InsereAto()
{
    const qint64 grupo = grupoAtual();
    if (!grupo) return;
    const std::optional<int> ato = frmAtos::escolhe(this);
    if (!ato) return;
    clsTransacao t({Banco::FI});
    const int inseridos =
        base.ExeCommand("INSERT INTO SE_ATOS_GRUPO (ID, cd_grupo, CD_ATO, nome_grupo, tipo_grupo, DT_VALINI, DT_VALFIN) "
                        "SELECT (SELECT max(ID) + 1 FROM SE_ATOS_GRUPO), cd_grupo, ?, nome_grupo, tipo_grupo, ?, ? "
                        "FROM SE_ATOS_GRUPO WHERE cd_grupo = ? LIMIT 1",
                        {*ato, inicio, semFim, grupo});
    base.ExeCommand("DELETE FROM SE_ATOS_GRUPO WHERE cd_grupo = ? AND coalesce(CD_ATO, 0) = 0", {grupo});
    if (t.grava()) conclui(inseridos, grupo);
}

void frmAtosGrupo::EditaGrupo()
{
    const qint64 grupo = grupoAtual();
    if (!grupo || !trvGrupos->currentItem()->childCount()) return;
    const clsRegistros antes = base.Executa("SELECT nome_grupo, tipo_grupo FROM SE_ATOS_GRUPO WHERE cd_grupo = ?", {grupo});
    const auto dados = nova<frmAtosGrupoCad>();
    dados->edita(grupo, antes["nome_grupo"], siglaDoGrupo(antes["tipo_grupo"]));
    dados->mostraModal(this);
    if (dados->strNomeGrupoNovo.isEmpty()) return;
    conclui(base.ExeCommand("UPDATE SE_ATOS_GRUPO SET nome_grupo = ?, tipo_grupo = ? WHERE cd_grupo = ?",
                            {dados->strNomeGrupoNovo, dados->strTipoGrupoNovo, grupo}),
            grupo);
}

void frmAtosGrupo::Exclui()
{
    const qint64 grupo = grupoAtual();
    if (!grupo) return;
    const auto *no = trvGrupos->currentItem();
    const qint64 linha = no->data(0, Linha).toLongLong();
    if (!linha && no->parent()) return; // a total, or a group without acts
    if (!pergunta(linha ? "Exclui Ato?" : "Exclui Grupo?", Padrao::Nao)) return;
    bool usado = false;
    {
        clsTransacao t({Banco::FI});
        const bool grupoFica =
            linha && base.Executa("SELECT 1 FROM SE_ATOS_GRUPO WHERE cd_grupo = ? AND ID <> ?", {grupo, linha}).RecordCount();
        usado = !grupoFica && base.Executa("SELECT 1 FROM SE_SELOS WHERE cd_grupo = ? LIMIT 1", {grupo}).RecordCount();
        if (!usado) base.ExeCommand("DELETE FROM SE_ATOS_GRUPO WHERE cd_grupo = ?1 AND (?2 = 0 OR ID = ?2)", {grupo, linha});
        t.grava();
    }
    if (usado) return mensagem("Há selos utilizados neste grupo. Nada foi excluído.", Icone::Critico);
    MontaArvore(linha ? grupo : 0);
}

void frmAtosGrupo::Imprime()
{
    if (!pergunta("Imprimir?")) return;
    const clsRegistros grupos = leGrupos();
    QStringList linhas;
    Parcelas totais{};
    QString grupo;
    const auto fecha = [&] {
        if (!grupo.isEmpty()) linhas << QString(89, ' ') + QString(67, '-') << QString(92, ' ') + noRelatorio(totais) << " ";
        totais = {};
    };
    for (const auto &ato : grupos) {
        if (ato.valor("cd_ato").isNull()) continue;
        if (ato["cd_grupo"] != grupo) {
            fecha();
            grupo = ato["cd_grupo"];
            linhas << grupo + ' ' + ato["nome_grupo"] << QString(155, '-');
        }
        const QString corregedoria = ato["CD_CORREGEDORIA"].rightJustified(2); // a longer code takes its room from the name
        linhas << "     " + clsRotinas::StrZero(ato["cd_ato"], 3) + ' ' +
                      ato["no_descricao"].leftJustified(82 - corregedoria.size(), ' ', true) + corregedoria + ' ' +
                      noRelatorio(parcelas(ato));
        soma(totais, parcelas(ato));
    }
    fecha();
    mostraListagem("Relatório de Atos Agrupados",
                   cabecaDaListagem({{0, "COD NOME DO ATO"},
                                     {86, "CD.CORREG."},
                                     {99, "EMOL."},
                                     {107, "FUNEPJ"},
                                     {116, "FARPEN"},
                                     {125, "FADESPES"},
                                     {136, "FUNEMP"},
                                     {145, "FUNCAD"},
                                     {154, "V.FINAL"}}),
                   linhas);
}
