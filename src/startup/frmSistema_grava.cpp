#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/mdFuncoes.h"
#include "core/records/auditoria.h"
#include "core/records/clsJanelaRegistro.h"
#include "core/records/codigos.h"
#include "marriage/casamento.h"
#include "startup/MDIStart.h"
#include "startup/frmSistema.h"
#include "startup/primeirasLinhas.h"

QVariant frmSistema::valor(const Grupo &grupo, const Campo &campo)
{
    const bool texto = grupo.linha.tipo(campo.coluna) == clsRegistros::Texto;
    const QString tela = textoDe(campo.controle);
    if (qobject_cast<QCheckBox *>(campo.controle)) return texto ? QVariant(tela) : QVariant(tela == "S" ? 1 : 0);
    if (auto *lista = qobject_cast<ctlCombo *>(campo.controle); lista && !texto) return lista->indice();
    if (!texto) return leNumero(tela).value_or(0);
    const bool linhas = qobject_cast<ctlTextoLongo *>(campo.controle);
    return (linhas ? tela : Functions::LimpaTextoSql(tela)) + QString(campo.brancos, ' ');
}

bool frmSistema::repeteTermo() const
{
    static const struct {
        Banco banco;
        const char *tabela, *termo, *livro, *serie = "";
    } registros[] = {
        {Banco::NA, "NASCIMENTO", "cd_registro", "nu_livro"}, // LivroA and so on
        {Banco::CA, "CASAMENTO", "nu_registro", "nu_livro"},      {Banco::CA, "CASAMENTO", "nu_registro", "nu_livro", " AUX"},
        {Banco::CA, "CASAMENTO", "nu_edital", "nu_livro_edital"}, {Banco::OB, "OBITO", "nu_registro", "nu_livro"},
        {Banco::OB, "OBITO", "nu_registro", "nu_livro", " AUX"}};
    for (int i = LivroA; i <= LivroCAux; ++i) {
        const auto &r = registros[i];
        const Campo &contador = m_grupos[i].campos[Termo];
        if (!mudou(m_grupos[i], contador)) continue;
        const QString termo = textoDe(contador.controle), livro = textoDe(m_grupos[i].campos[Livro].controle);
        const clsRegistros comOTermo = clsBaseRc(r.banco).Executa(
            QString("SELECT %1 FROM %2 WHERE %3 = ?").arg(r.livro, r.tabela, r.termo), {termo.toLongLong()});
        bool repete = false;
        for (const auto &registro : comOTermo)
            repete |= mdFuncoes::NumeroDoLivro(registro[r.livro]) == mdFuncoes::NumeroDoLivro(livro + r.serie);
        const QString aviso = "O termo %1 já existe no livro %2, e o próximo registro receberá o mesmo número. Continua?";
        if (repete && !pergunta(aviso.arg(termo, livro), "Configurações do Sistema", Padrao::Nao)) return true;
    }
    return false;
}

void frmSistema::confirma()
{
    QString nome = txtCartSISOBI->texto();
    txtCartSISOBI->setText(clsRotinas::RetiraCaracteresEspeciais(nome));
    if (const QString erros = Valida(); !erros.isEmpty()) return mensagem(erros, Icone::Critico, "Inconsistências");
    if (repeteTermo()) return;
    if (!pergunta("Confirma Alteração?\nO sistema irá fechar.", "Configurações do Sistema")) return;
    const QString anterior = m_grupos.last().linha["no_cartorio"];
    if (txtCartSISOBI->texto() == nomeNoSisobi(anterior)) txtCartSISOBI->setText(nomeNoSisobi(txtNoCartorio->texto()));

    QWidget *ultrapassado = nullptr;
    if (grava(ultrapassado)) {
        edita(false); // nothing is left to lose
        descarrega();
        principal()->close(); // ends the program
    } else if (ultrapassado) {
        mensagem("Outro computador alterou estes dados enquanto a janela estava aberta. Nada foi gravado.\n"
                 "A janela mostra agora os atuais: confira e confirme de novo.",
                 Icone::Aviso);
        const QSignalBlocker calado(ssAbas); // it would go to the first field of its page
        if (le()) foca(ultrapassado);
    } else {
        mensagem("Erro atualizando tabelas!!", Icone::Critico);
    }
}

void frmSistema::aoDescarregar(bool &cancela)
{
    const bool digitou = cmdConfirma->isEnabled() && std::ranges::any_of(m_grupos, [](const Grupo &g) {
                             return std::ranges::any_of(g.campos, [&](const Campo &c) { return mudou(g, c); });
                         });
    cancela = digitou && !desisteDoDigitado();
}

/// Couples whose ceremony is still to come marry before those in office by then, and where the office is by then. So do those who
/// put their civil wedding off: its term bears the day on which it is made. Who has married already, but waits for the term,
/// keeps whom and where it was.
static void mudaCasaisEmEspera(const clsRegistros &antes)
{
    const struct {
        const char *ajuste, *coluna;
        QString condicao = "";
    } copiados[] = {
        {"no_juiz", "no_juiz_paz"},
        {"no_titular", "no_escrivao"},
        {"no_ender", "local_casamento", QString(" AND cd_local_casamento = %1").arg(locaisDeCerimonia.indexOf("Cartório"))}};
    const clsRegistros ajustes = clsBaseRc(Banco::RC).Executa("SELECT no_juiz, no_titular, no_ender FROM SISTEMA_CONFIG");
    const QDateTime agora = Estacao::agora();
    for (const auto &c : copiados) {
        const QString era = antes[c.ajuste].trimmed(), ficou = ajustes[c.ajuste].trimmed();
        if (era.isEmpty() || ficou.isEmpty() || era == ficou) continue;
        clsBaseRc(Banco::CA).ExeCommand(
            QString("UPDATE CASAMENTO SET %1 = ?1 || ' ' WHERE %1 = ?2 COLLATE PT AND coalesce(nu_registro, 0) = 0 AND %2 "
                    "AND (dt_casamento >= ?3 OR (dt_casamento >= ?4 AND ho_casamento > ?5) OR (dt_casamento < ?4 AND %3))%4")
                .arg(c.coluna, Onde::casamentoEmVigor, Onde::casamento(TipoCasamento::Civil), c.condicao),
            {ficou, era, agora.date().addDays(1), agora.date(), agora.toString("HH:mm")});
    }
}

/// Only what the clerk has changed, so that counters which other workstations advance meanwhile are never put back.
bool frmSistema::grava(QWidget *&ultrapassado)
{
    clsBaseRc base(Banco::RC);
    clsTransacao t({Banco::RC, Banco::NA, Banco::CA, Banco::OB});
    for (const Grupo &g : m_grupos) {
        const clsRegistros agora = base.Executa(QString("SELECT * FROM %1 LIMIT 1").arg(g.tabela));
        QStringList colunas;
        QVariantList valores;
        const bool mudouLugar = std::ranges::any_of(g.campos, [&](const Campo &c) { return c.lugar && mudou(g, c); });
        for (const Campo &c : g.campos) {
            const bool conta = mudou(g, c) || (c.lugar && mudouLugar); // a book's place goes with its other columns
            if (conta && agora && !ultrapassado && agora.valor(c.coluna) != g.linha.valor(c.coluna)) ultrapassado = c.controle;
            if (!mudou(g, c)) continue;
            colunas << c.coluna + QString(" = ?");
            valores << valor(g, c);
        }
        if (!colunas.isEmpty()) base.ExeCommand(QString("UPDATE %1 SET %2").arg(g.tabela, colunas.join(", ")), valores);
    }
    if (ultrapassado) return false;

    // The address book's entry of this office.
    base.ExeCommand(R"(
        UPDATE SISTEMA_CARTORIOS
        SET (cd_atribuicao, no_cartorio, ender_cartorio, bairro_cartorio, cidade_cartorio, estado_cartorio, cep_cartorio,
            oficial_cartorio, substituto_cartorio, telefone_cartorio, fax_cartorio) = (
            SELECT '03', no_cartorio, no_ender, no_bairro, no_cidade, no_estado, no_cep,
                no_titular, no_substituto, nu_telefone, nu_fax
            FROM SISTEMA_CONFIG)
        WHERE ID = 1)");
    mudaCasaisEmEspera(m_grupos.last().linha);
    auditaMovimento(Banco::RC, 0, "ALT.PARAM.GLOBAIS");
    return t.grava();
}
