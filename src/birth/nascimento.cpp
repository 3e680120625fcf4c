#include "birth/nascimento.h"
#include "annotations/averbacao.h"
#include "birth/ClassNas.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/records/contadores.h"
#include "core/records/gemeos.h"
#include "core/records/ligacao.h"
#include "core/records/paginas.h"
#include "core/records/sinais.h"
#include "core/sessao.h"
#include "platform/clsBaseRc.h"
#include "platform/ctlData.h"
#include "platform/mensagens.h"

/// A parent's birthplace is stored with its district in front.
static void juntaDistritos(TabelasRegistro &agora, const TabelasRegistro &antes)
{
    const auto texto = [](const QVariant &valor) { return Functions::LimpaTextoSql(valor.toString()).trimmed(); };
    for (const QString quem : {"pai", "mae"}) {
        const QString colunaDistrito = "no_distrito_nat_" + quem, colunaCidade = "no_natural_" + quem;
        const QVariant distrito = agora["NASCIMENTO"].value(colunaDistrito), distritoAntes = antes["NASCIMENTO"][colunaDistrito];
        const QVariant cidade = agora["NA_PAIS"].value(colunaCidade);
        if (cidade.isNull() || (distrito == distritoAntes && cidade == antes["NA_PAIS"][colunaCidade])) continue;
        agora["NA_PAIS"][colunaCidade] = comDistrito(texto(cidade), texto(distrito), texto(distritoAntes)) + ' ';
    }
}

/// Old births name co-twins without saying that there are any: only the clerk's own "Não" takes them away.
static bool atualizaGemeos(Nascimento &n, const TabelasRegistro &muda)
{
    const bool comGemeos = n.tabelas["NASCIMENTO"]["cd_gemeo"].toInt() > 0;
    if (!comGemeos && !muda["NASCIMENTO"].contains("cd_gemeo")) return true;
    // A list that the clerk has left alone may be older than a correction of a twin's name.
    const QStringList gravados = n.gemeos == n.gemeosLidos ? nomesNaLista(n.id) : QStringList();
    if (comGemeos && !gravados.isEmpty()) n.gemeos = gravados;
    return gravaGemeos(n.id, n.tabelas["NASCIMENTO"], n.tabelas["NA_PAIS"]["no_mae"], n.gemeos);
}

static bool insere(Nascimento &n, TabelasRegistro &muda, Lugar lugar)
{
    QVariantMap &na = n.tabelas["NASCIMENTO"];
    n.id = numeraRegistro(livroNascimentos(), {"NA_SISTEMA", "A"}, na, lugar);
    muda["NASCIMENTO"].insert(na);
    return n.id && gravaTabelas(livroNascimentos(), n.id, muda) && atualizaGemeos(n, muda);
}

bool incluiNascimento(Nascimento &n, Lugar lugar, const QString &movimento)
{
    Nascimento novo = n;
    QVariantMap &na = novo.tabelas["NASCIMENTO"];
    na = {{"tela", telaCompleta}, {"cd_posicao", 0}, {"no_pais", "Brasil"}};
    na.insert(n.tabelas["NASCIMENTO"]);
    na.insert({{"cd_situacao", registroEmVigor}, {"INDICE", 0}, {"status_crc", "I"}});
    constexpr int semGemeos = 0;
    if (na.value("cd_gemeo").toInt() < semGemeos) na["cd_gemeo"] = semGemeos; // an emptied list, too, says that there are none
    juntaDistritos(novo.tabelas, {});
    TabelasRegistro muda = mudancas(livroNascimentos(), novo.tabelas, {});
    // A new term closes the mother's address with a full stop.
    QVariant &endereco = muda["NA_PAIS"]["no_ender_mae"];
    if (const QString texto = endereco.toString().trimmed(); !texto.isEmpty() && !texto.endsWith('.')) endereco = texto + ". ";

    const bool gravou = incluiRegistro(livroNascimentos(), na, lugar, Banco::NA, [&] {
        if (!insere(novo, muda, lugar)) return false;
        ClassNas::GravaLog(na["cd_registro"].toLongLong(), movimento);
        return true;
    });
    if (gravou) n = novo;
    return gravou;
}

bool alteraNascimento(Nascimento &n, const TabelasRegistro &antes, const QString &movimento, const std::function<void()> &junto)
{
    Nascimento novo = n;
    novo.tabelas["NA_DECLARANTE"].insert(declaranteSemPai(n.id, n.tabelas, antes));
    juntaDistritos(novo.tabelas, antes);
    const TabelasRegistro muda = mudancas(livroNascimentos(), novo.tabelas, antes);
    const bool gravou = alteraRegistro(livroNascimentos(), n.id, novo.tabelas["NASCIMENTO"], muda, movimento, [&] {
        corrigeNosGemeos(antes["NASCIMENTO"], novo.tabelas["NASCIMENTO"]);
        if (!atualizaGemeos(novo, muda)) return false;
        if (junto) junto();
        return true;
    });
    if (gravou) n = novo;
    return gravou;
}

QVariantMap declaranteSemPai(qint64 id, const TabelasRegistro &agora, const TabelasRegistro &antes)
{
    const auto temPai = [](const TabelasRegistro &tabelas) {
        const QString pai = semRisco(tabelas["NA_PAIS"]["no_pai"].toString());
        return !pai.isEmpty() && !desconhecido(pai);
    };
    const bool escolhido = agora["NA_DECLARANTE"]["cd_pessoa"] != antes["NA_DECLARANTE"]["cd_pessoa"];
    if (escolhido || !temPai(antes) || temPai(agora)) return {};
    QVariantMap declarante = leLinha("NA_DECLARANTE", id);
    declarante.insert(agora["NA_DECLARANTE"]); // a name that she has typed stays
    return outroDeclarante(NovaFiliacao::Lado::Pai, declarante, leLinha("NA_PAIS", id));
}

bool excluiNascimento(qint64 id, const QString &movimento)
{
    clsTransacao t({Banco::NA, Banco::LivroE});
    if (!t.aberta()) return false;
    const QVariantMap na = leLinha("NASCIMENTO", id);
    if (na.isEmpty()) return erroGravando(livroNascimentos().tabelas[0].erro); // deleted meanwhile
    saiDosGemeos(id);
    clsBaseRc base(Banco::NA);
    for (const auto &[tabela, erro, textoLivre] : livroNascimentos().tabelas)
        base.ExeCommand(QString("DELETE FROM %1 WHERE ID = ?").arg(tabela), {id});
    base.ExeCommand("DELETE FROM NA_GEMEOS WHERE ID = ?", {id});
    devolvePaginas(livroNascimentos(), na);
    ClassNas::GravaLog(na["cd_registro"].toLongLong(), movimento);
    return t.grava();
}

Nascimento leNascimento(qint64 id)
{
    Nascimento n;
    for (const auto &[tabela, erro, textoLivre] : livroNascimentos().tabelas) n.tabelas[tabela] = leLinha(tabela, id);
    n.id = n.tabelas["NASCIMENTO"]["ID"].toLongLong();
    n.gemeos = nomesNaLista(id);
    return n;
}

void completaNascimento(Nascimento &n, const QString &semObservacoes)
{
    clsBaseRc base(Banco::NA);
    if (n.tabelas["NA_TESTEMUNHA"].isEmpty())
        base.ExeCommand("INSERT OR IGNORE INTO NA_TESTEMUNHA (ID) SELECT ID FROM NASCIMENTO WHERE ID = ?", {n.id});
    if (!n.tabelas["NA_ANOAVE"].isEmpty()) return;
    const QString antigas = n.tabelas["NASCIMENTO"]["no_observacao"].toString().trimmed(); // an empty new row would hide these
    const QString texto = antigas.isEmpty() ? semObservacoes : antigas;
    n.tabelas["NA_ANOAVE"]["texto"] = texto;
    base.ExeCommand("INSERT OR IGNORE INTO NA_ANOAVE (ID, texto) SELECT ID, ? FROM NASCIMENTO WHERE ID = ?", {texto, n.id});
}

Nascimento nascimentoEmBranco()
{
    Nascimento n;
    const auto poe = [&](const char *tabela, const QVariant &valor, const QStringList &colunas) {
        for (const QString &coluna : colunas) n.tabelas[tabela][coluna] = valor;
    };
    poe("NASCIMENTO", " ", {"no_local", "no_cor", "no_cidade", "no_estado"});
    poe("NASCIMENTO", -1, {"cd_sexo"});
    poe("NASCIMENTO", {}, {"no_pais", "cd_posicao"});
    for (const QString quem : {"pai", "mae"}) {
        poe("NA_PAIS", 0, {"nu_idade_" + quem, "cd_estcivil_" + quem, "cd_grau_" + quem});
        poe("NA_PAIS", " ",
            {"no_profiss_" + quem, "no_natural_" + quem, "no_estado_" + quem, "no_nac_" + quem, "no_ender_" + quem,
             "no_cidade_ender_" + quem, "no_uf_ender_" + quem});
        poe("NA_AVOS", " ", {"no_pai_" + quem, "no_mae_" + quem});
    }
    poe("NA_PAIS", " ", {"no_qualif_pais", "no_compl_qualif_pais"});
    poe("NA_DECLARANTE", " ", {"no_nome"});
    poe("NA_ANOAVE", " ", {"texto"});
    return n;
}

QString mesmoNome(const QString &nome, const QString &nascimento)
{
    if (nome.trimmed().isEmpty()) return {};
    constexpr int maisListados = 20; // the question must fit the screen
    const bool comData = leData(nascimento).isValid();
    clsBaseRc base(Banco::NA);
    const clsRegistros r = base.Executa("SELECT cd_registro, nu_livro, nu_folha FROM NASCIMENTO "
                                        "WHERE ID IN nome_igual('NASCIMENTO', 'no_pessoa', ?) AND (? OR dt_nascimento = ?)",
                                        {nome, !comData, nascimento});
    QStringList linhas;
    for (const auto &l : r)
        if (linhas.size() < maisListados)
            linhas << QString("Termo: %1, Livro: %2, Folha: %3").arg(l["cd_registro"], l["nu_livro"], l["nu_folha"]);
    return linhas.isEmpty() ? QString()
                            : QString("%1 já cadastrado(s)!!\n%2\n\nContinua?").arg(r.RecordCount()).arg(linhas.join('\n'));
}

void semTestemunha(TabelasRegistro &tabelas, int qual)
{
    QVariantMap &t = tabelas["NA_TESTEMUNHA"];
    const QString n = QString::number(qual);
    for (const char *coluna : {"nome_", "profissao_", "documento_", "ender_", "no_nacionalidadeTest"}) t[coluna + n] = " ";
    for (const char *coluna : {"cd_sexo_", "idade_", "cd_est_civil_"}) t[coluna + n] = -1;
    t["dt_nasci_" + n] = {};
}

QString comDistrito(const QString &cidade, const QString &distrito, const QString &antes)
{
    const QString primeiro = cidade.section('/', 0, 0).trimmed();
    if (cidade.isEmpty() || distrito.isEmpty() || primeiro == distrito) return cidade;
    const bool troca = !antes.isEmpty() && primeiro == antes && cidade.contains('/');
    return distrito + " / " + (troca ? cidade.section('/', 1).trimmed() : cidade);
}
