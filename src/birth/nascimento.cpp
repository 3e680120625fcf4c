#include "birth/nascimento.h"
#include "birth/ClassNas.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/globais.h"
#include "core/ligacao.h"
#include "core/mdFuncoes.h"
#include "core/sessao.h"
#include "fees_seals/selo.h"
#include "platform/acao.h"
#include "platform/ctlData.h"
#include "platform/mensagens.h"
#include "reference/frmCodCRC.h"
#include <QApplication>

static const std::pair<const char *, const char *> tabelas[] = {
    {"NASCIMENTO", "Erro alterando tabela de Nascimento !! "},
    {"NA_PAIS", "Erro alterando tabela de Pais !! "},
    {"NA_TESTEMUNHA", "Erro alterando tabela de Testemunhas !! "},
    {"NA_AVOS", "Erro alterando tabela de Avôs !! "},
    {"NA_DECLARANTE", "Erro alterando tabela de Declarantes !! "},
    {"NA_ANOAVE", "Erro alterando tabela de Anotações/Averbações !! "},
};

struct Codigo {
    const char *tabela, *codigo, *nome, *uf; ///< a profession has no state
};
static const Codigo codigos[] = {
    {"NASCIMENTO", "cd_cidade", "no_cidade", "no_estado"},
    {"NA_PAIS", "cd_natural_pai", "no_natural_pai", "no_estado_pai"},
    {"NA_PAIS", "cd_cidade_ender_pai", "no_cidade_ender_pai", "no_uf_ender_pai"},
    {"NA_PAIS", "cd_profiss_pai", "no_profiss_pai", nullptr},
    {"NA_PAIS", "cd_natural_mae", "no_natural_mae", "no_estado_mae"},
    {"NA_PAIS", "cd_cidade_ender_mae", "no_cidade_ender_mae", "no_uf_ender_mae"},
    {"NA_PAIS", "cd_profiss_mae", "no_profiss_mae", nullptr},
    {"NA_TESTEMUNHA", "cd_profissao_1", "profissao_1", nullptr},
    {"NA_TESTEMUNHA", "cd_profissao_2", "profissao_2", nullptr},
    {"NA_DECLARANTE", "cd_cidade", "no_cidade", "cd_uf"},
    {"NA_DECLARANTE", "cd_profissao", "no_profissao", nullptr},
};

/// Without the characters that our files and look-ups don't bear; one blank behind stays.
static QVariant limpo(const QVariant &valor)
{
    if (valor.typeId() != QMetaType::QString) return valor;
    const QString texto = valor.toString();
    return Functions::LimpaTextoSql(texto) + (texto.endsWith(' ') ? " " : "");
}

/// The columns to write.
static TabelasNascimento mudancas(TabelasNascimento &agora, const TabelasNascimento &antes)
{
    const auto texto = [](const TabelasNascimento &t, const char *tabela, const QString &coluna) {
        return t[tabela][coluna].toString().trimmed();
    };
    TabelasNascimento muda;
    for (const auto &[nome, erro] : tabelas) {
        for (const QString &coluna : agora[nome].keys()) {
            QVariant &valor = agora[nome][coluna];
            if (antes[nome][coluna] == valor) continue;
            if (qstrcmp(nome, "NA_ANOAVE")) valor = limpo(valor); // free text has lines
            muda[nome][coluna] = valor;
        }
    }
    for (const char *quem : {"pai", "mae"}) {
        const QString distrito = QString("no_distrito_nat_") + quem, cidade = QString("no_natural_") + quem;
        if (!muda["NASCIMENTO"].contains(distrito) && !muda["NA_PAIS"].contains(cidade)) continue;
        const QString novo = comDistrito(texto(agora, "NA_PAIS", cidade), texto(agora, "NASCIMENTO", distrito),
                                         texto(antes, "NASCIMENTO", distrito));
        muda["NA_PAIS"][cidade] = agora["NA_PAIS"][cidade] = novo + ' ';
    }
    for (const auto &[tabela, codigo, nome, uf] : codigos) {
        if (!muda[tabela].contains(nome) && !(uf && muda[tabela].contains(uf))) continue;
        const QString procurado = texto(agora, tabela, nome);
        muda[tabela][codigo] = uf ? mdFuncoes::CodigoCidade(procurado.section(" / ", -1), texto(agora, tabela, uf))
                                  : mdFuncoes::CodigoProfissao(procurado);
    }
    return muda;
}

static QVariant matricula(const QVariantMap &na)
{
    const QDate dia = na["dt_registro"].toDate();
    if (!dia.isValid()) return {};
    return mdFuncoes::Matricula{.serventia = CodigoServentiaCNJ,
                                .acervo = "01",
                                .atribuicao = "55",
                                .ano = QString::number(dia.year()),
                                .tipo = "1",
                                .livro = mdFuncoes::SoNumeros(na["nu_livro"].toString()),
                                .folha = mdFuncoes::SoNumeros(na["nu_folha"].toString()),
                                .termo = na["cd_registro"].toString()}
        .texto();
}

static bool falhou(const QString &texto)
{
    desfazTransacao(); // before the clerk reads
    mensagem(texto + "\nErro gravando DADOS", Icone::Critico);
    return false;
}

/// Names the co-twins, and tells them this birth's number. Namesakes of other families have another mother or birth date.
static bool gravaGemeos(const Nascimento &n)
{
    clsBaseRc base(Banco::NA);
    QHash<QString, QVariant> antes;
    for (const auto &linha : base.Executa("SELECT no_irmao, nu_matriculaCNJ FROM NA_GEMEOS WHERE ID = ?", {n.id}))
        antes[linha["no_irmao"]] = linha.valor("nu_matriculaCNJ");
    base.ExeCommand("DELETE FROM NA_GEMEOS WHERE ID = ?", {n.id});
    if (!base.DadosOK()) return falhou("Erro limpando tabela de Irmãos Gêmeos !! ");
    const QVariantMap na = n.tabelas["NASCIMENTO"];
    if (na["cd_gemeo"].toInt() <= 0) return true;

    const QVariant dia = na["dt_nascimento"], mae = n.tabelas["NA_PAIS"]["no_mae"];
    const QString familia = "SELECT nu_matriculaCNJ || ' ' AS numero FROM NASCIMENTO AS n, NA_PAIS AS p WHERE p.ID = n.ID "
                            "AND dt_nascimento = ? AND no_mae = ? COLLATE PT AND n.ID ";
    for (const QString &nome : n.gemeos) {
        const QString irmao = Functions::LimpaTextoSql(nome);
        const QVariant achado =
            base.Executa(familia + "IN nome_igual('NASCIMENTO', 'no_pessoa', ?) AND n.ID <> ?", {dia, mae, irmao, n.id})
                .valor("numero");
        base.ExeCommand("INSERT INTO NA_GEMEOS (ID, no_irmao, nu_matriculaCNJ) VALUES (?, ?, ?)",
                        {n.id, irmao + ' ', achado.isNull() ? antes.value(irmao, "0") : achado});
    }
    base.ExeCommand("UPDATE NA_GEMEOS SET nu_matriculaCNJ = ? WHERE rowid IN nome_igual('NA_GEMEOS', 'no_irmao', ?) "
                    "AND EXISTS (" +
                        familia + "= NA_GEMEOS.ID)",
                    {na["nu_matriculaCNJ"].toString() + ' ', na["no_pessoa"], dia, mae});
    return true;
}

static bool gravaTabelas(const Nascimento &n, const TabelasNascimento &muda)
{
    for (const auto &[tabela, erro] : tabelas)
        if (!gravaLinha(tabela, n.id, muda[tabela])) return falhou(erro);
    // Old births name co-twins without saying that there are any: only the clerk's own "Não" takes them away.
    if (n.tabelas["NASCIMENTO"]["cd_gemeo"].toInt() <= 0 && !muda["NASCIMENTO"].contains("cd_gemeo")) return true;
    return gravaGemeos(n);
}

static bool insere(Nascimento &n, TabelasNascimento &muda, Lugar lugar)
{
    ClassNas contador;
    if (!contador.le()) return falhou("Não existem dados na tabela NA_SISTEMA!!\nNão consegui LER novos números de registro");
    QVariantMap &na = n.tabelas["NASCIMENTO"];
    const bool reserva = Config.ReservaTermos == "S";
    for (bool livre = lugar == Lugar::Digitado; !livre;) {
        na["cd_registro"] = contador.Registro;
        na["nu_livro"] = contador.livro();
        na["nu_folha"] = contador.folha();
        na["cd_frenteverso"] = contador.FrenteVerso;
        na["cd_posicao"] = contador.Posicao;
        livre = jaCadastrado(na).isEmpty();
        if (!livre) contador.avanca(reserva);
    }
    clsBaseRc base(Banco::NA);
    while (base.Executa("SELECT 1 FROM NASCIMENTO WHERE ID = ?", {contador.ID}).RecordCount()) ++contador.ID;
    n.id = contador.ID;
    na["nu_matriculaCNJ"] = matricula(na);
    muda["NASCIMENTO"].insert(na);
    if (!gravaTabelas(n, muda)) return false;
    lugar == Lugar::Proximo ? contador.avanca(reserva) : void(++contador.ID);
    return contador.grava() || falhou("Erro atualizando tabela de Números !! ");
}

bool incluiNascimento(Nascimento &n, Lugar lugar, const QString &movimento)
{
    if (lugar == Lugar::Digitado && !lugarCompleto(n.tabelas["NASCIMENTO"])) return false;
    Nascimento novo = n;
    QVariantMap &na = novo.tabelas["NASCIMENTO"] = {{"tela", 0}, {"cd_posicao", 0}, {"no_pais", "Brasil"}};
    na.insert(n.tabelas["NASCIMENTO"]);
    na.insert({{"cd_situacao", 0}, {"INDICE", 0}, {"status_crc", "I"}});
    TabelasNascimento muda = mudancas(novo.tabelas, {});
    QVariant &endereco = muda["NA_PAIS"]["no_ender_mae"];
    if (const QString texto = endereco.toString().trimmed(); !texto.isEmpty() && !texto.endsWith('.')) endereco = texto + ". ";

    for (bool repete = lugar == Lugar::Proximo;; repete = true) {
        QString ocupado;
        {
            clsTransacao t({Banco::NA});
            if (!t.aberta()) return false;
            if (!repete) ocupado = jaCadastrado(na);
            if (ocupado.isEmpty()) {
                if (!insere(novo, muda, lugar)) return false;
                ClassNas::GravaLog(na["cd_registro"].toLongLong(), movimento);
                if (!t.grava()) return false;
                n = novo;
                return true;
            }
        }
        if (!pergunta(ocupado + "\nContinua?")) return false;
    }
}

/// The seals know their act by its place alone: while another birth stands there, they stay.
static void mudaSelos(const QVariantMap &antes, const QVariantMap &agora)
{
    const auto lugar = [](const QVariantMap &na) {
        return QVariantList{termoDoSelo(QString::number(na["cd_registro"].toLongLong())), na["nu_livro"].toString().trimmed(),
                            na["nu_folha"].toString().trimmed()};
    };
    clsBaseRc base(Banco::NA);
    base.ExeCommand(
        "UPDATE SE_SELOS SET NU_TERMO = ?, NU_LIVRO = ?, NU_FOLHA = ? WHERE NU_TERMO = ? AND NU_LIVRO = ? AND NU_FOLHA = ?",
        lugar(agora) + lugar(antes));
}

bool alteraNascimento(Nascimento &n, const TabelasNascimento &antes, const QString &movimento, const std::function<void()> &junto)
{
    Nascimento novo = n;
    TabelasNascimento muda = mudancas(novo.tabelas, antes);
    QVariantMap &na = novo.tabelas["NASCIMENTO"], &mudaNa = muda["NASCIMENTO"];
    const bool outroLugar = mudaNa.contains("cd_registro") || mudaNa.contains("nu_livro") || mudaNa.contains("nu_folha");
    if (outroLugar && !lugarCompleto(na)) return false;
    mudaNa["tela"] = 0; // complete from now on

    int motivo = 0;
    for (bool repete = !outroLugar;; repete = true) {
        QString ocupado;
        bool exportado;
        {
            clsTransacao t({Banco::NA, Banco::FI});
            if (!t.aberta()) return false;
            const QVariantMap gravado = leLinha("NASCIMENTO", n.id);
            if (gravado.isEmpty()) return falhou(tabelas[0].second); // deleted meanwhile
            exportado = !gravado["dt_geracao_crc"].isNull();
            if (!repete) ocupado = jaCadastrado(na, n.id);
            if (ocupado.isEmpty() && (motivo || !exportado)) {
                const bool outroNumero =
                    outroLugar || mudaNa.contains("dt_registro") || gravado["nu_matriculaCNJ"].toString().trimmed().isEmpty();
                mudaNa["nu_matriculaCNJ"] = na["nu_matriculaCNJ"] = outroNumero ? matricula(na) : gravado["nu_matriculaCNJ"];
                if (exportado) mudaNa.insert({{"status_crc", "A"}, {"cod_alteracao_crc", motivo}});
                if (!gravaTabelas(novo, muda)) return false;
                if (outroLugar && jaCadastrado(gravado, n.id).isEmpty()) mudaSelos(gravado, na);
                if (junto) junto();
                ClassNas::GravaLog(na["cd_registro"].toLongLong(), movimento);
                if (!t.grava()) return false;
                n = novo;
                return true;
            }
        }
        if (!ocupado.isEmpty() && !pergunta(ocupado + "\nContinua?")) return false;
        if (exportado && !motivo && !(motivo = frmCodCRC::pede())) return false;
    }
}

bool excluiNascimento(qint64 id, const QString &movimento)
{
    clsTransacao t({Banco::NA});
    if (!t.aberta()) return false;
    const QVariantMap na = leLinha("NASCIMENTO", id);
    if (na.isEmpty()) return falhou(tabelas[0].second); // deleted meanwhile
    clsBaseRc base(Banco::NA);
    for (const auto &[tabela, erro] : tabelas) base.ExeCommand(QString("DELETE FROM %1 WHERE ID = ?").arg(tabela), {id});
    base.ExeCommand("DELETE FROM NA_GEMEOS WHERE ID = ?", {id});
    ClassNas::GravaLog(na["cd_registro"].toLongLong(), movimento);
    return t.grava();
}

Nascimento leNascimento(qint64 id)
{
    Nascimento n;
    clsBaseRc base(Banco::NA);
    for (const auto &[tabela, erro] : tabelas) n.tabelas[tabela] = leLinha(tabela, id);
    n.id = n.tabelas["NASCIMENTO"]["ID"].toLongLong();
    for (const auto &linha :
         base.Executa("SELECT no_irmao FROM NA_GEMEOS WHERE ID = ? AND no_irmao IS NOT NULL ORDER BY rowid", {id}))
        n.gemeos << linha["no_irmao"];
    acao::exige(base.DadosOK());
    return n;
}

void completaNascimento(Nascimento &n, const QString &semObservacoes)
{
    clsBaseRc base(Banco::NA);
    if (n.tabelas["NA_TESTEMUNHA"].isEmpty())
        base.ExeCommand("INSERT OR IGNORE INTO NA_TESTEMUNHA (ID) SELECT ID FROM NASCIMENTO WHERE ID = ?", {n.id});
    if (!n.tabelas["NA_ANOAVE"].isEmpty()) return;
    const QString antigas = n.tabelas["NASCIMENTO"]["no_observacao"].toString().trimmed(); // the row would hide them
    const QVariant texto = n.tabelas["NA_ANOAVE"]["texto"] = antigas.isEmpty() ? semObservacoes : antigas;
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

bool lugarCompleto(const QVariantMap &nascimento)
{
    const char *const falta = nascimento["nu_livro"].toString().trimmed().isEmpty()   ? "Livro em branco!"
                              : nascimento["nu_folha"].toString().trimmed().isEmpty() ? "Folha em branco!"
                              : nascimento["cd_registro"].toLongLong() <= 0           ? "Número do Registro em branco!"
                                                                                      : nullptr;
    if (!falta) return true;
    QApplication::beep();
    mensagem(falta, Icone::Critico);
    return false;
}

QString jaCadastrado(const QVariantMap &nascimento, qint64 menosEste)
{
    clsBaseRc base(Banco::NA);
    const clsRegistros r = base.Executa("SELECT no_pessoa FROM NASCIMENTO WHERE cd_registro = ? AND nu_livro = ? COLLATE PT "
                                        "AND nu_folha = ? COLLATE PT AND ID <> ?",
                                        {nascimento["cd_registro"], nascimento["nu_livro"], nascimento["nu_folha"], menosEste});
    return r.RecordCount() ? "Registro já cadastrado!\n=> " + r["no_pessoa"] : QString();
}

QString mesmoNome(const QString &nome, const QString &nascimento)
{
    if (nome.trimmed().isEmpty()) return {};
    const bool comData = leData(nascimento).isValid();
    clsBaseRc base(Banco::NA);
    const clsRegistros r = base.Executa("SELECT cd_registro, nu_livro, nu_folha FROM NASCIMENTO "
                                        "WHERE ID IN nome_igual('NASCIMENTO', 'no_pessoa', ?) AND (? OR dt_nascimento = ?)",
                                        {nome, !comData, nascimento});
    QStringList linhas;
    for (const auto &l : r)
        if (linhas.size() < 20)
            linhas << QString("Termo: %1, Livro: %2, Folha: %3").arg(l["cd_registro"], l["nu_livro"], l["nu_folha"]);
    return linhas.isEmpty() ? QString()
                            : QString("%1 já cadastrado(s)!!\n%2\n\nContinua?").arg(r.RecordCount()).arg(linhas.join('\n'));
}

void semTestemunha(TabelasNascimento &tabelas, int qual)
{
    QVariantMap &t = tabelas["NA_TESTEMUNHA"];
    const QString n = QString::number(qual);
    for (const char *coluna : {"nome_", "profissao_", "documento_", "ender_", "no_nacionalidadeTest"}) t[coluna + n] = " ";
    for (const char *coluna : {"cd_sexo_", "idade_", "cd_est_civil_"}) t[coluna + n] = -1;
    t["dt_nasci_" + n] = {};
}

QString comLetra(const QString &livro)
{
    return ForcaLetra == 1 && !livro.isEmpty() && !livro.contains('A') ? livro + " A" : livro;
}

QString comDistrito(const QString &cidade, const QString &distrito, const QString &antes)
{
    const QString primeiro = cidade.section('/', 0, 0).trimmed();
    if (cidade.isEmpty() || distrito.isEmpty() || primeiro == distrito) return cidade;
    const bool troca = !antes.isEmpty() && primeiro == antes && cidade.contains('/');
    return distrito + " / " + (troca ? cidade.section('/', 1).trimmed() : cidade);
}
